import { AmbientLight, DirectionalLight, MeshBasicMaterial, SphereGeometry, Vector3 } from "three";
import { loadEarth } from "#common/earth/earth.ts";
import { Marks } from "#common/earth/marks.ts";
import { type EarthPlace, fieldOf } from "#common/earth/place.ts";
import { Air, makeStars } from "#common/earth/sky.ts";
import { followAims, meantAt } from "#common/earth/under-finger.ts";
import { freeModel } from "#common/stage/free.ts";
import { openStage, type Stage } from "#common/stage/stage.ts";
import { followTurns } from "#common/stage/turns.ts";

const RADIUS = 5;
const AWAY = 15.5;
const NEAREST = 8;
const FURTHEST = 22;
/** From the pole: whoever scrolls past it turns it about its axis alone. */
const TILT = (75 * Math.PI) / 180;
/** Radians a second. */
const SPIN = 0.068;
const CHOSEN = 1.5;

const wrapped = (angle: number) => Math.atan2(Math.sin(angle), Math.cos(angle));

/** A small Earth with a pin for each place, on a page that is read. */
export class SmallEarth {
  readonly #stage: Stage;
  readonly #places: readonly EarthPlace[];
  readonly #leave: (() => void)[];
  #marks?: Marks;
  #yaw = 0;
  #away = AWAY;
  #wanted: number | undefined;
  #isPaused = false;
  #isPointed = false;
  #chosen = -1;

  /**
   * `onPick` gets all places that a thumb may mean, nearest first. The pins come with `paint`. Null where the device has
   * no 3D.
   */
  static open(
    host: HTMLElement,
    places: readonly EarthPlace[],
    onPick: (places: number[]) => void,
    onLost: () => void,
  ) {
    const still = matchMedia("(prefers-reduced-motion: reduce)").matches;
    const stage = openStage(host, { still, onLost });
    return stage && new SmallEarth(stage, places, onPick);
  }

  private constructor(stage: Stage, places: readonly EarthPlace[], onPick: (places: number[]) => void) {
    this.#stage = stage;
    this.#places = places;
    const { host, scene, camera } = stage;
    camera.far = 2000;
    const sun = new DirectionalLight("#ffeedd", 3.2);
    const rim = new DirectionalLight("#88aaff", 0.6);
    // They go round with the eye: whatever one looks at is lit.
    sun.position.set(10, 6, 8);
    rim.position.set(-6, -2, -10);
    camera.add(sun, rim);
    scene.add(camera, new AmbientLight("#a8a8c0", 2), makeStars({ count: 1200, from: 500, to: 900, size: 0.7 }));
    const onlyPinch = (event: WheelEvent) => {
      if (!event.ctrlKey) event.stopImmediatePropagation();
    };
    host.addEventListener("wheel", onlyPinch, { capture: true });
    const point = (isPointed: boolean) => () => {
      this.#isPointed = isPointed;
    };
    const [enter, leave] = [point(true), point(false)];
    host.addEventListener("pointerenter", enter);
    host.addEventListener("pointerleave", leave);
    this.#leave = [
      followTurns(host, {
        turn: (yaw) => {
          this.#wanted = undefined;
          this.#yaw -= yaw;
          stage.draw();
        },
        zoom: (factor) => {
          this.#away = Math.min(FURTHEST, Math.max(NEAREST, this.#away / factor));
          stage.draw();
        },
      }),
      followAims(stage, {
        tap: (x, y, aim) => {
          const seen = this.#marks?.seen(0, camera, stage.canvas.getBoundingClientRect());
          const meant = meantAt(seen ?? [], x, y, aim);
          if (meant.length) onPick(meant);
        },
      }),
      stage.onFrame((passed) => this.#step(passed / 1000)),
      () => host.removeEventListener("wheel", onlyPinch, { capture: true }),
      () => host.removeEventListener("pointerenter", enter),
      () => host.removeEventListener("pointerleave", leave),
    ];
    void loadEarth(RADIUS).then((earth) => {
      if (stage.closed) return;
      earth.clouds.visible = false;
      scene.add(earth, new Air(RADIUS, "#c9a84c", 0.3));
      let last = 0;
      stage.animate((time) => {
        if (!this.#isPaused && !this.#isPointed && this.#wanted === undefined)
          this.#yaw += ((time - last) / 1000) * SPIN;
        last = time;
      });
    });
  }

  set paused(isPaused: boolean) {
    this.#isPaused = isPaused;
  }

  /** Pins all places, each in its color. */
  paint(colors: readonly string[]): void {
    if (this.#marks) {
      this.#marks.removeFromParent();
      freeModel(this.#marks);
    }
    const plain = { toneMapped: false } as const;
    this.#marks = new Marks(
      this.#places.map((place, at) => ({ ...place, color: colors[at]! })),
      [
        { shape: new SphereGeometry(0.08, 12, 12), material: new MeshBasicMaterial(plain) },
        {
          shape: new SphereGeometry(0.15, 12, 12),
          material: new MeshBasicMaterial({ ...plain, transparent: true, opacity: 0.28, depthWrite: false }),
        },
      ],
      { radius: RADIUS, natural: AWAY - RADIUS, lift: 0.02 },
    );
    this.#stage.scene.add(this.#marks);
    this.#stage.draw();
  }

  /** Turns to a place, whose pin then stands out. */
  choose(place: number): void {
    this.#chosen = place;
    const chosen = this.#places[place];
    if (chosen) this.#wanted = ((chosen.lng + 90) * Math.PI) / 180;
    this.#stage.draw();
  }

  close(): void {
    for (const leave of this.#leave) leave();
    this.#stage.close();
  }

  #step(passed: number): boolean {
    const { camera, host } = this.#stage;
    let isMoving = false;
    if (this.#wanted !== undefined) {
      const rest = wrapped(this.#wanted - this.#yaw);
      isMoving = Math.abs(rest) > 0.002;
      this.#yaw += this.#stage.still ? rest : rest * Math.min(1, passed * 5);
    }
    camera.fov = fieldOf(host.clientWidth / host.clientHeight || 1, 43);
    camera.updateProjectionMatrix();
    camera.position.copy(new Vector3().setFromSphericalCoords(this.#away, TILT, this.#yaw));
    camera.lookAt(0, 0, 0);
    if (this.#marks) {
      this.#marks.sizes.fill(1);
      if (this.#chosen >= 0) this.#marks.sizes[this.#chosen] = CHOSEN;
      this.#marks.lay(camera.position);
    }
    return isMoving;
  }
}
