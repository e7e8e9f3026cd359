import "#kit/host/hosted.ts";
import "#kit/look/look.css";
import "./coming-soon.css";
import * as v from "valibot";
import { remembered } from "#common/remembered.ts";

const waiting = remembered("theosmera-notify", v.array(v.string()), []);

const form = document.querySelector("form")!;
const note = document.querySelector<HTMLElement>(".note")!;
form.addEventListener("submit", (event) => {
  event.preventDefault();
  const field = form.querySelector("input")!;
  const address = field.value.trim();
  const isAddress = /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(address);
  note.classList.toggle("wrong", !isAddress);
  if (!isAddress) {
    note.textContent = "Please enter a valid email address.";
    return;
  }
  const isKept = waiting.write([...new Set([...waiting.read(), address])]);
  note.classList.toggle("wrong", !isKept);
  note.textContent = isKept
    ? "Your address is kept on this phone. Nobody can write to you from here yet, so look in again."
    : "This phone has no room left, so the address was not kept.";
  if (isKept) form.reset();
});

// --- Stars that breathe, while somebody sees them.

const canvas = document.querySelector("canvas")!;
const paint = canvas.getContext("2d")!;
canvas.width = innerWidth;
canvas.height = innerHeight;
const stars = Array.from({ length: Math.floor((innerWidth * innerHeight) / 4500) }, () => ({
  x: Math.random() * innerWidth,
  y: Math.random() * innerHeight,
  radius: 0.3 + 1.4 * Math.random(),
  phase: Math.random() * 2 * Math.PI,
  speed: 0.5 + 1.5 * Math.random(),
}));

function draw(time: number) {
  paint.clearRect(0, 0, canvas.width, canvas.height);
  paint.fillStyle = "#fff";
  for (const { x, y, radius, phase, speed } of stars) {
    paint.globalAlpha = 0.25 + 0.55 * (0.5 + 0.5 * Math.sin((time / 1000) * speed + phase));
    paint.beginPath();
    paint.arc(x, y, radius, 0, 2 * Math.PI);
    paint.fill();
  }
}

let frame = 0;
const turn = (time: number) => {
  draw(time);
  frame = requestAnimationFrame(turn);
};
draw(0);
if (!matchMedia("(prefers-reduced-motion: reduce)").matches)
  new IntersectionObserver(([seen]) => {
    cancelAnimationFrame(frame);
    if (seen?.isIntersecting) frame = requestAnimationFrame(turn);
  }).observe(canvas);
