import { SITE } from "#common/members/server.ts";

export const ComingSoon = () => (
  <div className="soon">
    <main>
      <canvas />
      <div className="moon" aria-hidden="true">
        <i />
      </div>
      <p className="badge">Coming soon</p>
      <h1>{SITE ?? "The Osmera Pellandu"}</h1>
      <p>
        A new light is rising. <b>Osmera Pellandu</b> is on its way — a home for stories, heritage, and ideas worth
        orbiting.
      </p>
      <form noValidate>
        <input className="input" name="email" type="email" aria-label="Email address" placeholder="ama@example.org" />
        <button type="submit" className="btn primary">
          Notify me
        </button>
      </form>
      <p className="note" role="status" />
      <a href="./index.html">← Back to the KELMORA globe</a>
    </main>
  </div>
);
