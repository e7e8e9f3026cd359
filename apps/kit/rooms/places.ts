import { create } from "zustand";
import { closeMenu } from "../notices/menu.tsx";

/** Where somebody is. */
export interface Place {
  readonly room: string;
  /** What the link said that led there. */
  readonly params: object;
  /** Two visits of one room are two places: each keeps what was done in it. */
  readonly visit: number;
}

/** Nothing has to be said where all of it is optional. */
type Said<Params> = Partial<Params> extends Params ? [params?: Params] : [params: Params];

/** A link as a value, for findings and search results: `follow(["plant", { id }])`. */
export type LinkTo<Places extends object> = {
  readonly [Room in keyof Places & string]: readonly [room: Room, ...said: Said<Places[Room]>];
}[keyof Places & string];

export interface PlacesApi<Places extends object> {
  /** Follows a link: a step that Back takes back. */
  go<Room extends keyof Places & string>(room: Room, ...said: Said<Places[Room]>): void;
  follow(link: LinkTo<Places>): void;
  /** Tells the room on screen something else, without a step back. Whoever has left it meanwhile stays where they are. */
  change<Room extends keyof Places & string>(room: Room, ...said: Said<Places[Room]>): void;
  /** Takes the place of the one on screen: Back does not return to what is done, such as a form that was sent. */
  replace<Room extends keyof Places & string>(room: Room, ...said: Said<Places[Room]>): void;
  /** Goes through a door of the navigation: nobody came from anywhere, and Back leads home. */
  enter(room: keyof Places & string): void;
  /** To where one came from. */
  back(): void;
  /** A link of another page has led to the place on screen: Back leads there again, and not home. */
  cameFrom(leave: () => void): void;
  /** To a place that was kept; nowhere when it is the one on screen. */
  goTo(place: Pick<Place, "room" | "params">): void;
  /**
   * For a place that has something to finish first: whoever wants to leave it does so once `ask` has answered true.
   * Answers the way to be asked no more.
   */
  beforeLeaving(ask: () => Promise<boolean>): () => void;
  readonly home: keyof Places & string;
  /** On screen is what the application opens with. */
  isHome(): boolean;
  /** The way here, its last place on screen. */
  readonly useTrail: ReturnType<typeof createTrail>;
}

const createTrail = (home: string) =>
  create<{ trail: readonly Place[] }>()(() => ({ trail: [{ room: home, params: {}, visit: 0 }] }));

const isSame = (params: object, others: object) => JSON.stringify(params) === JSON.stringify(others);

/** Longer ways are walked back only so far. */
const LONGEST_TRAIL = 40;

/** The places of an application. `Places` says for each room what a link to it can say. */
export function createPlaces<Places extends object>(home: keyof Places & string): PlacesApi<Places> {
  const useTrail = createTrail(home);
  let visits = 0;
  let entrance: { visit: number; leave: () => void } | undefined;
  let mayLeave: (() => Promise<boolean>) | undefined;
  let asked: Promise<boolean> | undefined;
  const onceFree = (leave: () => void) => {
    if (!mayLeave) return leave();
    // Whoever is impatient and presses again is not asked again.
    asked ??= mayLeave().finally(() => {
      asked = undefined;
    });
    void asked.then((isFree) => isFree && leave());
  };
  const show = (trail: readonly Place[]) => {
    closeMenu();
    const put = () => useTrail.setState({ trail: trail.slice(-LONGEST_TRAIL) });
    if (trail.at(-1)!.visit === now().at(-1)!.visit) put();
    else onceFree(put);
  };
  const visit = (room: string, params: object = {}): Place => ({ room, params, visit: ++visits });
  const now = () => useTrail.getState().trail;

  const api: PlacesApi<Places> = {
    home,
    useTrail,
    isHome: () => now().length === 1 && now()[0]!.room === home,
    go: (room, ...[params]) => show([...now(), visit(room, params as object)]),
    follow: ([room, params]) => show([...now(), visit(room, params as object)]),
    change(room, ...[params]) {
      const last = now().at(-1)!;
      if (last.room === room) show(now().with(-1, { ...last, params: params ?? {} }));
    },
    replace(room, ...[params]) {
      const way = now().slice(0, -1);
      const before = way.at(-1);
      // Two visits of one room in a row would need two steps back.
      if (before?.room === room && (!params || isSame(before.params, params))) show(way);
      else show([...way, visit(room, params as object)]);
    },
    goTo({ room, params }) {
      const last = now().at(-1)!;
      if (last.room !== room || !isSame(last.params, params)) show([...now(), visit(room, params)]);
    },
    enter: (room) => show([visit(room)]),
    cameFrom(leave) {
      entrance = { visit: now().at(-1)!.visit, leave };
    },
    back() {
      if (now().at(-1)!.visit === entrance?.visit) onceFree(entrance.leave);
      else if (now().length > 1) show(now().slice(0, -1));
      else if (now()[0]!.room !== home) api.enter(home);
    },
    beforeLeaving(ask) {
      mayLeave = ask;
      return () => {
        if (mayLeave === ask) mayLeave = undefined;
      };
    },
  };
  return api;
}
