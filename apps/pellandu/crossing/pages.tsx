import { hrefOf } from "../site/addresses.ts";

/** What is seen for a moment on the way to the sister house, and where a browser without scripts goes on by hand. */
export const ToKelmora = () => (
  <main className="lead-on" data-lead-on="">
    <p className="label">Sister house</p>
    <h1>Kelmora</h1>
    <p>
      The Lorvane, the Market and the living planet live on Kelmora. Your record travels with you, and so does your
      sign-in.
    </p>
    <a id="go" className="btn primary" href="../kelmora/index.html">
      Continue to Kelmora →
    </a>
    <a href={hrefOf("index.html")}>← Stay on The Osmera</a>
  </main>
);

export const ToLorvane = () => (
  <main className="lead-on" data-lead-on="lorvane/index.html">
    <p>The Lorvane now lives on Kelmora, beside the Market and the living planet.</p>
    <a id="go" href={hrefOf("kelmora-link.html", "?to=lorvane/index.html")}>
      Entering the Lorvane…
    </a>
  </main>
);
