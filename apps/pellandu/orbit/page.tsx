import { SiteFrame } from "../frame/site-frame.tsx";
import { HomeOrbit } from "./home-orbit.tsx";
import { WorldCard } from "./world-card.tsx";

export const HousePage = () => (
  <SiteFrame here="house.html">
    <div className="the-house page-column">
      <header>
        <p className="label">One home</p>
        <h1 className="title">The House Around You</h1>
        <p className="soft">Each world of the house, and what goes on there. Touch one.</p>
      </header>
      <HomeOrbit />
      <WorldCard />
    </div>
  </SiteFrame>
);
