import { SiteFrame } from "../frame/site-frame.tsx";
import { Door } from "../site/door.tsx";
import { Greeting } from "./greeting.tsx";

export const InnerOrder = () => (
  <SiteFrame here="fraternity.html">
    <section className="inner-order">
      <p className="label">Osmera Pellandu · The Inner Order</p>
      <h1 className="title">This door checks standing.</h1>
      <Greeting />
      <p>
        Everything you do on this side — courses sealed, coins earned, exhibits read — is banked in full, and awards at{" "}
        <b>half credit</b> if you join. Platform tokens never convert to Merit; the bridge runs one way.
      </p>
      <p>
        The lodge itself lives in the native application — never on this website. What stands here is the door, and the
        record that walks through it.
      </p>
      <p className="row">
        <Door className="btn primary" to="portal.html">
          The App Portal →
        </Door>
        <Door className="btn outline" to="university.html">
          Keep climbing
        </Door>
      </p>
    </section>
  </SiteFrame>
);
