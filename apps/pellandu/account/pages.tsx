import type { ReactNode } from "react";
import { SiteFrame } from "../frame/site-frame.tsx";
import type { Address } from "../site/addresses.ts";
import { Account } from "./account.tsx";
import { Admin } from "./admin.tsx";
import { Recover, Verify } from "./recover.tsx";

const Care = ({ here, title, lead, children }: { here: Address; title: string; lead: string; children: ReactNode }) => (
  <SiteFrame here={here}>
    <div className="record-page page-column">
      <header>
        <p className="label">
          {here === "admin.html" ? "House desk · admins only" : "One account for the whole family"}
        </p>
        <h1 className="title">{title}</h1>
        <p className="soft">{lead}</p>
      </header>
      {children}
    </div>
  </SiteFrame>
);

export const AccountPage = () => (
  <Care
    here="account.html"
    title="Your Account"
    lead="The same account opens Kelmora, The Osmera Pellandu and the Lorvane. What you change here changes on all of them."
  >
    <Account />
  </Care>
);

export const RecoverPage = () => (
  <Care
    here="recover.html"
    title="Lost Your Key?"
    lead="Kelmora, The Osmera Pellandu and the Lorvane share one account, so one reset works on all of them."
  >
    <Recover />
  </Care>
);

export const VerifyPage = () => (
  <Care
    here="verify.html"
    title="Confirm your email"
    lead="One confirmed email for Kelmora, The Osmera Pellandu and the Lorvane."
  >
    <Verify />
  </Care>
);

export const AdminPage = () => (
  <Care
    here="admin.html"
    title="Members Desk"
    lead="One database for Kelmora and The Osmera Pellandu, so this desk shows everyone on both sites."
  >
    <Admin />
  </Care>
);
