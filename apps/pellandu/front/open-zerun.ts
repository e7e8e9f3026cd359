for (const button of document.querySelectorAll<HTMLButtonElement>(".zerun-stage button"))
  button.addEventListener("click", () => {
    const frame = document.createElement("iframe");
    frame.title = "Zerun · Then and Now: the Historical and Current Earths";
    frame.allow = "fullscreen";
    frame.src = button.dataset.href!;
    button.replaceWith(frame);
    frame.focus();
  });
