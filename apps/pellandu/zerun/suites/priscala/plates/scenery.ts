import { Group, type Material, type Mesh, MeshBasicMaterial } from "three";
import {
  around,
  box,
  chance,
  cone,
  cylinder,
  dull,
  lathe,
  MODEL_COLORS,
  rod,
  sheet,
  sphere,
  type Triple,
  turned,
} from "./kit.ts";

/** The disc that a model stands on, its top at a height of 0. */
export const ground = (radius: number, color: string = MODEL_COLORS.sand): Mesh =>
  cylinder(radius, radius + 0.08, 0.1, dull(color), [0, -0.05, 0], 56);

const SKINS = ["#6b4630", "#57361f", "#7d5236"];
const CLOTHS = ["#b5502f", "#d9c9a3", "#3f6a78", "#c9973b", "#7b4a5e", "#5f7347"];

/** Somebody, so that one sees how large the rest is. Stands, or sits, and looks to the front until turned. */
export function person([x, y, z]: Triple, tall: number, one: number, sits = false): Group {
  const somebody = new Group();
  const cloth = dull(CLOTHS[one % CLOTHS.length]!);
  const skin = dull(SKINS[one % SKINS.length]!);
  const top = sits ? 0.5 : 0.78;
  const body = sits
    ? ([
        [0.001, 0],
        [0.24, 0.01],
        [0.25, 0.1],
        [0.15, 0.34],
        [0.12, 0.46],
        [0.04, 0.52],
      ] as const)
    : ([
        [0.001, 0],
        [0.13, 0.01],
        [0.1, 0.35],
        [0.12, 0.66],
        [0.11, 0.76],
        [0.04, 0.82],
      ] as const);
  somebody.add(lathe(body, cloth, [], 9), sphere(0.085, skin, [0, top + 0.13, 0], [9, 7]));
  for (const side of [-1, 1])
    somebody.add(rod([side * 0.12, top - 0.06, 0], [side * 0.12, top - 0.28, sits ? 0.17 : 0.05], 0.035, cloth, 5));
  somebody.position.set(x, y, z);
  somebody.scale.setScalar(tall);
  return somebody;
}

/** Several on one level: where each stands, and which one it is. */
export function people(
  group: Group,
  tall: number,
  y: number,
  all: readonly (readonly [x: number, z: number, one: number])[],
): void {
  for (const [x, z, one] of all) group.add(person([x, y, z], tall, one));
}

/** A broad tree, or one that tapers. */
export function tree(
  [x, y, z]: Triple,
  tall: number,
  leaves: Material,
  bark: Material,
  one: number,
  tapers = false,
): Group {
  const grown = new Group();
  grown.add(cylinder(0.03, 0.05, 0.5, bark, [0, 0.25, 0], 6));
  if (tapers)
    for (let tier = 0; tier < 3; tier++)
      grown.add(cone(0.26 - 0.06 * tier, 0.34, leaves, [0, 0.42 + 0.2 * tier, 0], 8));
  else
    for (let tuft = 0; tuft < 4; tuft++) {
      const angle = tuft * 1.9 + one;
      const [far, size] = [tuft ? 0.14 : 0, tuft ? 0.17 : 0.22];
      const crown = sphere(
        size,
        leaves,
        [far * Math.cos(angle), 0.62 + 0.1 * chance(one + tuft), far * Math.sin(angle)],
        [8, 6],
      );
      crown.scale.y = 0.75;
      grown.add(crown);
    }
  grown.position.set(x, y, z);
  grown.scale.setScalar(tall * (0.85 + 0.3 * chance(one)));
  grown.rotation.y = 6 * chance(one + 5);
  return grown;
}

/** Corn: a stalk, bent leaves and a cob. */
export function corn([x, y, z]: Triple, tall: number, leaf: Material, cob: Material, one: number): Group {
  const plant = new Group();
  plant.add(cylinder(0.015, 0.03, 1, leaf, [0, 0.5, 0], 5));
  for (let blade = 0; blade < 5; blade++) {
    const from = 0.25 + 0.16 * blade;
    const bent = sheet(
      (across, along) => [
        0.42 * along,
        from + 0.42 * along - 0.62 * along * along,
        (across - 0.5) * 0.13 * (1 - along * along),
      ],
      [1, 4],
      leaf,
    );
    plant.add(turned(bent, 0, blade * 2.5 + one));
  }
  const ripe = cylinder(0.03, 0.06, 0.24, cob, [0.07, 0.6, 0.02], 6);
  plant.add(turned(ripe, 0, 0, -0.4), cone(0.05, 0.16, cob, [0, 1.06, 0], 5));
  plant.position.set(x, y, z);
  plant.scale.setScalar(tall * (0.85 + 0.3 * chance(one)));
  return plant;
}

/** A heap of earth, round and a little uneven. Its foot lies on its place. */
export function mound(
  [x, y, z]: Triple,
  [wide, high, deep]: Triple,
  of: Material,
  profile = (far: number) => (1 - far * far) ** 1.4,
): Mesh {
  const heap = sheet(
    (across, along) => {
      const angle = across * 2 * Math.PI;
      const uneven = 1 + 0.03 * Math.sin(3 * angle + x) + 0.02 * Math.sin(7 * angle + z);
      return [Math.cos(angle) * along * wide * uneven, high * profile(along), Math.sin(angle) * along * deep * uneven];
    },
    [36, 12],
    of,
  );
  heap.position.set(x, y, z);
  return heap;
}

/** Steps that lead up towards −z, the first one at the place. */
export function stairs(
  [x, y, z]: Triple,
  width: number,
  rise: number,
  run: number,
  count: number,
  of: Material,
): Group {
  const flight = new Group();
  for (let step = 0; step < count; step++) {
    const height = (rise / count) * (step + 1);
    flight.add(box(width, height, run / count, of, 0, height / 2, -(run / count) * (step + 0.5)));
  }
  flight.position.set(x, y, z);
  return flight;
}

/** A fire: logs that meet in the middle, and flames. */
export function fire(): Group {
  const hearth = new Group();
  const wood = dull(MODEL_COLORS.timber);
  const flames = ["#ff9a3a", "#ffcf5e"].map((color) => new MeshBasicMaterial({ color }));
  around(hearth, 7, 0.3, (x, z) => rod([x, 0.05, z], [x * 0.1, 0.2, z * 0.1], 0.05, wood, 6));
  for (let tongue = 0; tongue < 6; tongue++) {
    const [angle, far] = [tongue * 2.4, tongue ? 0.12 : 0];
    const tall = tongue ? 0.34 + 0.2 * chance(tongue) : 0.75;
    const flame = lathe(
      [
        [0.001, 0],
        [0.1, 0.12],
        [0.11, 0.25],
        [0.05, 0.62],
        [0.001, 1],
      ],
      flames[tongue % 2]!,
      [far * Math.cos(angle), 0.08, far * Math.sin(angle)],
      7,
    );
    flame.scale.set(1, tall, 1);
    hearth.add(flame);
  }
  return hearth;
}
