import { SITE } from "#common/members/server.ts";
import { GUIDELINES } from "#content/house-pages/guidelines.ts";
import { SOFTWARE } from "#content/house-pages/software.ts";
import { TERMS } from "#content/house-pages/terms.ts";
import { SiteFrame } from "../frame/site-frame.tsx";
import { Door } from "../site/door.tsx";
import { Blocks, LedParagraphs, ProsePage } from "./prose.tsx";

export const Terms = () => (
  <ProsePage here="legal/terms.html" eyebrow="The floor of the house · v1.0" title="Terms of the House">
    <LedParagraphs page={TERMS} />
  </ProsePage>
);

export const Guidelines = () => (
  <ProsePage here="legal/guidelines.html" eyebrow="The peace of the Agora" title="Community Guidelines">
    <LedParagraphs page={GUIDELINES} />
    <p>
      <Door to="legal/terms.html">Terms of the House</Door> · <Door to="legal/privacy.html">Privacy</Door>
    </p>
  </ProsePage>
);

export const Privacy = () => (
  <ProsePage here="legal/privacy.html" eyebrow="The record keeps confidences" title="Privacy">
    <div className="house-card">
      <p className="soft">
        Last updated 29 November 2026. One account covers The Osmera Pellandu, Kelmora and the phone application around
        them.
      </p>
      <p>
        <b>Our own house.</b> The pages and the record are kept on a server of our own. There are no advertisements
        here, and nothing follows you from page to page.
      </p>
      <p>
        <b>When you join.</b> You give an e-mail address, a user name, a display name and a passphrase. Of the
        passphrase only a hash is kept. Who joins without the server has all of it on their own phone, and nowhere else.
      </p>
      <p>
        <b>When you take part.</b> Your record keeps your rank, your coins, the courses you have sealed, and what you
        publish.
      </p>
      <p>
        <b>When you sign in.</b> The server notes the time and the network address of each sign-in, so that a strange
        one can be found.
      </p>
      <p>
        <b>Who sees what.</b> What you publish, and your name and rank beside it, can be read by anyone. Your address
        and your sign-ins can’t.
      </p>
      <p>
        <b>The applications.</b> They keep copies on your device, so that they work without a network. They hold no code
        for advertisements or for counting what you do.
      </p>
      <p>
        <b>Your choices.</b> On <Door to="account.html">your account page</Door> you can take your record home as a
        file. An account on the server also gets a new passphrase there, and can be closed.
      </p>
      <p>
        <b>Your age.</b> An account is for people from 13 years on.
      </p>
      <p>
        <b>Questions.</b> Write to the editors through the members’ desk of the paper.
      </p>
    </div>
  </ProsePage>
);

const RELEASES = { "Osmera Lite": "osx", "Varnhollow: Embric Dusken": "embric", "Choose an edition": "collection" };

export const Downloads = () => (
  <ProsePage here="downloads/index.html" eyebrow="For a computer of your own" title="The Tavrin Qelvane Collection">
    <div className="house-card">
      <Blocks blocks={SOFTWARE.blocks.slice(1, 3)} />
      <p>
        {SITE ? (
          <a href={`https://${SITE}/software/`}>Open the software page ↗</a>
        ) : (
          "This app isn’t connected to the community’s server yet, so it can’t lead you there."
        )}
      </p>
      <Blocks blocks={SOFTWARE.blocks.slice(3)} anchors={RELEASES} />
    </div>
  </ProsePage>
);

export const NotFound = () => (
  <SiteFrame>
    <section className="record-head">
      <p className="label">404 · A missing square</p>
      <h1 className="title">The record has no page by that name.</h1>
      <p>This square is not stitched into the quilt. The link may be old, or the page has moved to a better door.</p>
      <p className="row">
        <Door className="btn primary" to="index.html">
          Return to the Home Wire →
        </Door>
        <Door className="btn outline" to="search.html">
          Search the record
        </Door>
      </p>
    </section>
  </SiteFrame>
);
