const PHONE = matchMedia("(width < 820px)");

for (const button of document.querySelectorAll<HTMLButtonElement>(".zerun-stage button"))
  button.addEventListener("click", () => {
    // A map in a page that scrolls leaves a thumb neither.
    if (PHONE.matches) return location.assign(button.dataset.href!);
    const frame = document.createElement("iframe");
    frame.title = "Zerun · Then and Now: the Historical and Current Earths";
    frame.allow = "fullscreen";
    frame.src = button.dataset.href!;
    button.replaceWith(frame);
    frame.focus();
  });
