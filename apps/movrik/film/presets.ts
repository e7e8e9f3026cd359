import type { Card } from "./card.ts";
import type { Title } from "./title.ts";

export const TITLES: readonly (Title & { name: string })[] = [
  { name: "Big title", text: "Your Title", size: 11, weight: 800, font: "Segoe UI", anim: "pop", color: "#ffffff" },
  {
    ...{ name: "Lower third", text: "Name Surname\nTitle · Organization", size: 4.6, weight: 600, font: "Segoe UI" },
    ...{ anim: "rise", color: "#ffffff", align: "left", x: -0.22, y: 0.33, box: true, bar: true },
  },
  {
    ...{ name: "Subtitle", text: "A line of dialogue goes here", size: 4.4, weight: 500, font: "Segoe UI" },
    ...{ anim: "fade", color: "#ffffff", y: 0.38, box: true, boxColor: "rgba(0,0,0,.6)" },
  },
  {
    ...{ name: "Tavrin gold", text: "TAVRIN", size: 10, weight: 700, font: "Palatino Linotype" },
    ...{ anim: "rise", color: "#e7bb70" },
  },
  {
    ...{ name: "Quote", text: "“Make it unforgettable.”", size: 7, weight: 400, font: "Palatino Linotype" },
    ...{ anim: "fade", color: "#f3d79a", italic: true },
  },
  {
    ...{ name: "Typewriter", text: "Once upon a time…", size: 6, weight: 500, font: "Consolas" },
    ...{ anim: "type", color: "#ebe3d0" },
  },
  {
    ...{ name: "Street script", text: "Stay Wild", size: 12, weight: 400, font: "Kaushan Script" },
    ...{ anim: "pop", color: "#e7bb70", stroke: true },
  },
  {
    ...{ name: "Impact", text: "WATCH THIS", size: 12, weight: 400, font: "Impact" },
    ...{ anim: "pop", color: "#ffffff", stroke: true },
  },
  {
    ...{ name: "Credits roll", size: 5, weight: 500, font: "Segoe UI", anim: "scroll", color: "#ffffff", dur: 10 },
    text: "Directed by\nYOU\n\nEdited in\nTavrin Movrik\n\nThank you for watching",
  },
];

export const CARDS: readonly (Card & { name: string })[] = [
  { name: "Black", c1: "#000000" },
  { name: "Tavrin coal", c1: "#17150f" },
  { name: "Gold", c1: "#e7bb70" },
  { name: "Ember", c1: "#17150f", gradient: true, c2: "#6e2a1f", angle: 120 },
  { name: "Roots", c1: "#0f2a1d", gradient: true, c2: "#17150f", angle: 90 },
  { name: "Sunrise", c1: "#e7bb70", gradient: true, c2: "#c8302c", angle: 45 },
  { name: "Ocean", c1: "#24456e", gradient: true, c2: "#0d0905", angle: 90 },
  { name: "White", c1: "#ffffff" },
];

/** The faces that a title can have. */
export const FONTS = [
  ...["Segoe UI", "Segoe UI Light", "Arial Black", "Impact", "Palatino Linotype", "Georgia", "Trebuchet MS"],
  ...["Consolas", "Kaushan Script", "Segoe Print", "Ink Free"],
];
