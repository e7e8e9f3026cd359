import {
  AmbientLight,
  CanvasTexture,
  DirectionalLight,
  Group,
  Mesh,
  MeshBasicMaterial,
  MeshPhongMaterial,
  NoToneMapping,
  RingGeometry,
  SphereGeometry,
  SRGBColorSpace,
} from "three";
import { Marks } from "#common/earth/marks.ts";
import { pointOf } from "#common/earth/place.ts";
import { Air, makeStars } from "#common/earth/sky.ts";
import { followAims, meantAt, seenAt } from "#common/earth/under-finger.ts";
import { LIVING_LOOK } from "#common/planet/looks.ts";
import { PlaceNames } from "#common/planet/names.ts";
import { paintPlanet } from "#common/planet/paint.ts";
import { openStage } from "#common/stage/stage.ts";
import { followTurns } from "#common/stage/turns.ts";
import { REGIONS } from "#content/world/regions.ts";

const RADIUS = 5;
/** Where marks stand, and how high their dots are above that. */
const LIFT = 0.05;
const DOT = 0.12;
/** How far the eye is from the nearest ground. */
const AWAY = 10.5;
/** How far it can be tipped over, in radians. */
const STEEPEST = 1.1;
/** Radians in a millisecond: one round takes 70 seconds. */
const IDLE = 0.0015 / 16.7;
/** What is left of a fling after each of the screen's pictures. */
const GLIDE = 0.96;
/** A finger that has rested so long before it lets go flings nothing. */
const RESTED_MS = 80;
/** What `three` takes for one unit of light is a third of what it was when these lights were set. */
const LIGHT = Math.PI;
/** A thumb that slips further turns the planet. */
const LOOSE = 7.9;

/** How the planet lies: it comes back as it was left. */
export interface Turned {
  yaw: number;
  tilt: number;
}

interface Events {
  /** The regions that may be meant, the nearest first. */
  onPick(ids: readonly string[], x: number, y: number): void;
  onLost(): void;
}

/** Shows the painted planet, which turns under a finger and by itself. Answers the way to close it; none without 3D. */
export function openPlanet(host: HTMLElement, turned: Turned, { onPick, onLost }: Events): (() => void) | undefined {
  const stage = openStage(host, { field: 38, still: STILL.matches, onLost });
  if (!stage) return undefined;
  const { scene, camera, canvas } = stage;
  // The land looks as it was painted.
  stage.renderer.toneMapping = NoToneMapping;
  camera.position.set(0, 0.6, 15.5);

  const map = new CanvasTexture(paintPlanet(REGIONS, LIVING_LOOK, 2));
  map.colorSpace = SRGBColorSpace;
  map.anisotropy = 4;
  const planet = new Group();
  const rings = { time: 0 };
  const marks = new Marks(
    REGIONS,
    [
      { shape: new SphereGeometry(0.13, 12, 12).translate(0, DOT, 0), material: new MeshBasicMaterial() },
      {
        shape: new RingGeometry(0.2, 0.3, 24).rotateX(-Math.PI / 2),
        material: new MeshBasicMaterial({ color: "#f2d98c", transparent: true, opacity: 0.5, depthWrite: false }),
        isPlain: true,
        wide: (region) => 1 + 0.25 * Math.sin(2 * rings.time + region),
      },
    ],
    { radius: RADIUS + LIFT, natural: AWAY },
  );
  planet.add(new Mesh(new SphereGeometry(RADIUS, 48, 48), new MeshPhongMaterial({ map, shininess: 8 })), marks);
  const key = new DirectionalLight("#fff1cf", 1.25 * LIGHT);
  key.position.set(-8, 6, 10);
  const stars = makeStars({ count: 600, from: 40, to: 70, size: 0.18, opacity: 0.7, color: "#f2d98c" });
  scene.add(planet, new Air(RADIUS, "#d9b85c", 0.35), new AmbientLight("#ffffff", 0.55 * LIGHT), key, stars);
  const names = new PlaceNames(
    stage,
    planet,
    REGIONS.map((region) => ({ name: region.name, at: pointOf(region, RADIUS) })),
  );

  let isHeld = false;
  let spin = IDLE;
  let lastTurn = 0;
  const hold = () => {
    isHeld = true;
    spin = 0;
  };
  const letGo = () => {
    if (!isHeld) return;
    isHeld = false;
    if (performance.now() - lastTurn > RESTED_MS || Math.abs(spin) < IDLE) spin = IDLE;
  };
  const stopTurns = followTurns(host, {
    perPixel: [0.006, 0.004],
    turn(yaw, tilt) {
      const now = performance.now();
      if (isHeld) spin = yaw / Math.max(8, Math.min(RESTED_MS, now - lastTurn));
      lastTurn = now;
      turned.yaw += yaw;
      turned.tilt = Math.max(-STEEPEST, Math.min(STEEPEST, turned.tilt + tilt));
      stage.draw();
    },
  });
  const stop = new AbortController();
  const { signal } = stop;
  host.addEventListener("pointerdown", hold, { signal });
  for (const end of ["pointerup", "pointercancel", "lostpointercapture"] as const)
    host.addEventListener(end, letGo, { signal });

  const stopAims = followAims(stage, {
    loose: LOOSE,
    tap(x, y, aim) {
      const picture = canvas.getBoundingClientRect();
      const seen = REGIONS.flatMap((region, at) => {
        const place = seenAt(planet.localToWorld(marks.pointOf(at, DOT)), camera, picture, RADIUS);
        return place ? [{ thing: region.id, ...place }] : [];
      });
      const meant = meantAt(seen, x, y, aim);
      if (meant.length) onPick(meant, x, y);
    },
  });

  const stopFrames = stage.onFrame(() => {
    planet.rotation.set(turned.tilt, turned.yaw, 0);
    planet.updateMatrixWorld();
    marks.lay(planet.worldToLocal(camera.position.clone()));
    names.lay();
    return false;
  });
  let last = 0;
  stage.animate((time) => {
    const passed = time - last;
    last = time;
    rings.time = (time / 1000) * 0.96;
    if (isHeld || passed <= 0) return;
    turned.yaw += spin * passed;
    spin = IDLE + (spin - IDLE) * GLIDE ** (passed / 16.7);
  });

  return () => {
    stop.abort();
    stopTurns();
    stopAims();
    stopFrames();
    names.close();
    stage.close();
  };
}

const STILL = matchMedia("(prefers-reduced-motion: reduce)");
