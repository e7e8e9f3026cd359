/** A place on the Earth. A route that crosses the date line counts on: −190 is 170° east. */
export type Position = readonly [lat: number, lon: number];

/** A point of a figure's drawing, which is 720 wide and 400 high. */
export type Point = readonly [x: number, y: number];

interface Told {
  name: string;
  note: string;
}

/** What each kind of figure plays with. Numbers are counted by somebody or belong to a game; the note says which. */
export interface FigureData {
  /** Layers of a dig, the top one first. */
  stratdig: { site: string; layers: readonly { name: string; finds: string; depth: string }[] };
  mapplot: {
    title: string;
    routes: readonly (readonly [Position, Position, ...Position[]])[];
    sites: readonly (Told & { at: Position })[];
  };
  calendar: { title: string; center: string; months: readonly Told[] };
  cropfield: { title: string; crop: string; plant: "maize" | "sisters" | "manioc"; note: string };
  /** `courses` are widths from the base up, as parts of the widest. */
  buildstack: {
    title: string;
    monument: string;
    stone: string;
    of: "brick" | "granite" | "sandstone" | "earth";
    courses: readonly number[];
  };
  furnace: {
    title: string;
    hearth: "pit" | "shaft";
    metal: string;
    /** In °C. */
    smeltPoint: number;
    /** What happens at that heat, for the thermometer's mark: "copper melts". */
    mark: string;
    /** What lies in the hearth then: "a pool of copper". */
    product: string;
    note: string;
  };
  script: { title: string; glyphs: readonly { mark: string; sound: string; meaning: string }[] };
  council: {
    title: string;
    scenario: string;
    voices: readonly { name: string; lean: string }[];
    resolution: string;
  };
  /** Years before the common era are negative. */
  timeline: {
    title: string;
    span: readonly [from: number, to: number];
    events: readonly (Told & { year: number })[];
  };
  tradesim: {
    title: string;
    from: string;
    to: string;
    /** What carries the goods; two of them share the way. */
    by: readonly Carrier[];
    startGold: number;
    goods: readonly { name: string; buy: number; sell: number; risk: number }[];
    note: string;
  };
  numeral: { title: string; base: 10 | 20; symbols: "dots" | "bars" | "cunei"; note: string };
  network: {
    title: string;
    nodes: readonly (Told & { at: Point; big?: true })[];
    edges: readonly (readonly [a: number, b: number, goods: string])[];
  };
  /** Each gate waters the field of the same place in the list. */
  waterflow: {
    title: string;
    source: string;
    gates: readonly { name: string }[];
    fields: readonly { name: string }[];
  };
  demography: { title: string; city: string; note: string };
  /** Only what somebody counted; `source` says who. The longer bar of a row fills its track. */
  matchup: {
    title: string;
    a: string;
    b: string;
    stats: readonly { name: string; a: number; b: number; source: string }[];
  };
  /** Groups of stars, each joined in the order of its points. */
  stars: { title: string; groups: readonly (Told & { pts: readonly Point[] })[] };
}

export type Carrier = "ship" | "junk" | "canoe" | "camel";

export type FigureKind = keyof FigureData;

/** A figure of one kind with the data that this kind reads. */
export type Figure = {
  [Kind in FigureKind]: { id: Kind; caption: string; cfg: FigureData[Kind] };
}[FigureKind];

/** A network whose edges name their places, so that none can lead nowhere. */
export const network = <Place extends string>(
  title: string,
  places: Readonly<Record<Place, readonly [x: number, y: number, note: string, size?: "big"]>>,
  edges: readonly (readonly [from: NoInfer<Place>, to: NoInfer<Place>, goods: string])[],
): FigureData["network"] => {
  const names = Object.keys(places) as Place[];
  return {
    title,
    nodes: names.map((name) => {
      const [x, y, note, size] = places[name];
      return { name, note, at: [x, y], ...(size && { big: true }) };
    }),
    edges: edges.map(([from, to, goods]) => [names.indexOf(from), names.indexOf(to), goods]),
  };
};

/** Four gates on one canal and the field that each one waters. */
export const gates = (
  title: string,
  source: string,
  channels: readonly [Channel, Channel, Channel, Channel],
): FigureData["waterflow"] => ({
  title,
  source,
  gates: channels.map(([name]) => ({ name })),
  fields: channels.map(([, name]) => ({ name })),
});
type Channel = readonly [gate: string, field: string];
