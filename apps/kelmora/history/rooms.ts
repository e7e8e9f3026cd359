export { EraRoom } from "./era-room.tsx";
export { LivesRoom } from "./lives-room.tsx";
export { WingRoom } from "./wing-room.tsx";
