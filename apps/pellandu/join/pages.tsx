import { SiteFrame } from "../frame/site-frame.tsx";
import { Register } from "./register.tsx";
import { SignIn } from "./sign-in.tsx";

export const SignInPage = () => (
  <SiteFrame here="login.html">
    <div className="joining">
      <header>
        <p className="label">One funnel · read, register, enroll</p>
        <h1 className="title">
          Registration <em>Is</em> Tier 0
        </h1>
        <p className="soft">
          There is no subscriber list here. Whoever registers stands on the ladder, as Crew, and climbs by learning and
          service. Fraternity standing (“Bredren”) is given only through The Call, in the application.
        </p>
      </header>
      <SignIn />
    </div>
  </SiteFrame>
);

export const RegisterPage = () => (
  <SiteFrame here="register.html">
    <div className="joining narrow">
      <Register />
    </div>
  </SiteFrame>
);
