import { Room } from "#kit/rooms/room.tsx";
import { go, places } from "../frame/places.ts";
import { FIVE_DOORS } from "../home/five-doors.ts";
import { Row, Rows, Section } from "../parts/row.tsx";
import { NATIVE_APPS } from "./native-apps.tsx";
import "./hub.css";

const [WORLD, , MARKET, HISTORY] = FIVE_DOORS;

const EXPLORE = [
  { title: "History Globe", sub: "Colonial & Black History in 3D", icon: WORLD.icon, to: ["app", { app: "globe" }] },
  { title: "The History Wing", sub: "Five eras · thirty lives", icon: HISTORY.icon, to: HISTORY.to },
  { title: "The Market", sub: "Member enterprises · DuskenPages finder", icon: MARKET.icon, to: MARKET.to },
] as const;

export default function HubRoom() {
  return (
    <Room title="Apps">
      <div className="hub">
        <header className="hub-hero">
          <p className="label">Tavrin Systems · in your pocket</p>
          <h2 className="title">
            Make, study, <em>keep.</em>
          </h2>
          <p className="soft">
            Native creative tools that live inside Kelmora. Your work stays on this phone and saves to your Documents.
          </p>
        </header>
        <Section label="Native apps">
          <div className="hub-apps">
            {NATIVE_APPS.map(({ name, icon, line, desc, color, opens }) => (
              <button
                key={name}
                type="button"
                className="card"
                style={{ "--own": color }}
                onClick={() => places.follow(opens)}
              >
                <span className="hub-tile" aria-hidden="true">
                  {icon}
                </span>
                <b>{name}</b>
                <span className="hub-line">{line}</span>
                <small>{desc}</small>
              </button>
            ))}
          </div>
        </Section>
        <Section label="Explore">
          <Rows>
            {EXPLORE.map(({ to, ...row }) => (
              <Row key={row.title} {...row} onClick={() => places.follow(to)} />
            ))}
          </Rows>
        </Section>
        <Section label="The family">
          <Rows>
            <Row
              title="Tavrin Systems"
              sub="Kelmora, The Osmera Pellandu, the Lorvane and more"
              onClick={() => go("page", { id: "family" })}
            />
            <Row
              title="Desktop software"
              sub="Osmera Lite and Embric Dusken for Windows"
              onClick={() => go("page", { id: "software" })}
            />
          </Rows>
        </Section>
      </div>
    </Room>
  );
}
