// A page that only leads on doesn't join the way back.
import "#kit/look/look.css";
import "./lead-on.css";

location.replace(
  document.querySelector<HTMLLinkElement>('link[rel="canonical"]')!.href + location.search + location.hash,
);
