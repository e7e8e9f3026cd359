// The content policy lets no form leave a page by itself.
for (const form of document.querySelectorAll<HTMLFormElement>(".head-search"))
  form.addEventListener("submit", (event) => {
    event.preventDefault();
    const words = String(new FormData(form).get("q") ?? "").trim();
    if (words) location.assign(`${form.getAttribute("action")}?q=${encodeURIComponent(words)}`);
  });
