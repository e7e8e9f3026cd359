import { Group } from "three";
import {
  arc,
  around,
  type Builder,
  battered,
  box,
  chance,
  cord,
  cylinder,
  dull,
  floor,
  type LabelSpec,
  lathe,
  type Pair,
  rectangle,
  sides,
  slab,
  sphere,
  type Triple,
  turned,
  water,
} from "../kit.ts";
import { person } from "../scenery.ts";

/** A hall that a spring runs through: from the wall over a slope, and along the floor to a basin. */
function zisa(group: Group): readonly LabelSpec[] {
  const [plaster, marble, shade, gold] = [
    dull("#dcc49a"),
    dull("#ece4d4", { roughness: 0.5 }),
    dull("#6a4c33"),
    dull("#c79a3f", { roughness: 0.5 }),
  ];
  const [half, deep, tall] = [1.75, 1.1, 2.7];
  group.add(floor(rectangle(4.2, 4.3), 0.1, dull("#b9a27c"), [0, -0.1, 0.35]));
  for (let a = 0; a < 13; a++)
    for (let b = 0; b < 13; b++)
      if (Math.abs(a - 6) > 0)
        group.add(
          box(0.28, 0.02, 0.3, (a + b) % 2 ? marble : dull("#a87860"), -1.74 + 0.29 * a, 0.008, -1.45 + 0.31 * b),
        );
  // Back wall with its niche, and two side walls.
  const niche: Pair[] = [
    [-0.92, 0],
    [-0.92, 1.3],
    ...arc([0, 1.3], 0.92, [Math.PI, 0], 20, 0.95),
    [0.92, 1.3],
    [0.92, 0],
  ];
  group.add(
    slab(
      [
        [-half - 0.2, 0],
        [half + 0.2, 0],
        [half + 0.2, tall],
        [-half - 0.2, tall],
      ],
      0.55,
      plaster,
      [0, 0, -deep - 0.55],
      [niche],
    ),
    box(2.1, tall, 0.08, dull("#a5875c"), 0, tall / 2, -deep - 0.58),
  );
  group.add(
    cord(
      niche.slice(1, -1).map(([x, y]): Triple => [x, y, -deep + 0.01]),
      0.045,
      gold,
      40,
      6,
    ),
  );
  for (const side of [-1, 1]) {
    const wall = slab(
      [
        [-deep, 0],
        [1.1, 0],
        [1.1, 1.3],
        [0.4, tall],
        [-deep, tall],
      ],
      0.2,
      plaster,
      [],
      [[[-0.55, 0.01], ...arc([-0.05, 1.1], 0.5, [Math.PI, 0], 12), [0.45, 0.01]]],
    );
    wall.position.x = side > 0 ? half + 0.2 : -half;
    group.add(turned(wall, 0, -Math.PI / 2));
    group.add(box(0.03, 1.7, 1.1, shade, side * (half + 0.22), 0.85, -0.05));
    for (const x of [1.06, 1.58])
      group.add(
        lathe(
          [
            [0.07, 0],
            [0.07, 0.05],
            [0.05, 0.08],
            [0.045, 1.05],
            [0.09, 1.2],
            [0.09, 1.25],
          ],
          marble,
          [side * x, 0, -deep + 0.1],
          14,
        ),
      );
  }
  // A honeycomb of small niches closes the top: each row stands out over the one below.
  for (let row = 0; row < 7; row++) {
    const y = 1.34 + 0.125 * row;
    const reach = 0.86 * Math.sqrt(Math.max(0, 1 - (row / 7.4) ** 2));
    const count = 11 - row;
    for (let cell = 0; cell < count; cell++) {
      const angle = Math.PI * ((cell + 0.5) / count);
      const [x, z] = [reach * Math.cos(angle), -deep - 0.04 - 0.42 * Math.sin(angle) * (1 - row / 8)];
      const pocket = new Group();
      // A little vault, open below and to the front.
      pocket.add(
        lathe(
          [
            [0.1, 0],
            [0.1, 0.07],
            [0.06, 0.13],
            [0.001, 0.16],
          ],
          (cell + row) % 2 ? marble : plaster,
          [],
          10,
          [1.4, 3.5],
        ),
        lathe(
          [
            [0.095, 0],
            [0.05, 0.1],
            [0.001, 0.13],
          ],
          (cell + row) % 2 ? gold : dull("#8a3f2c"),
          [],
          8,
          [-1.6, 3.2],
        ),
      );
      pocket.position.set(x, y, z);
      group.add(turned(pocket, 0, angle - Math.PI / 2));
    }
  }
  // Three rounds of mosaic over the spring.
  for (const x of [-0.42, 0, 0.42])
    group.add(
      turned(cylinder(0.17, 0.17, 0.02, gold, [x, 1.02, -deep - 0.48], 20), Math.PI / 2),
      turned(cylinder(0.13, 0.13, 0.03, dull("#4f7a52"), [x, 1.02, -deep - 0.48], 16), Math.PI / 2),
    );
  const stream = water(1);
  const slope = box(0.66, 0.03, 0.7, stream, 0, 0.36, -deep - 0.2);
  group.add(turned(slope, 0.72), box(0.9, 0.14, 0.5, marble, 0, 0.06, -deep - 0.3));
  for (let fold = 0; fold < 7; fold++)
    group.add(turned(box(0.62, 0.012, 0.03, marble, 0, 0.55 - 0.06 * fold, -deep - 0.39 + 0.07 * fold), 0.72));
  group.add(box(0.22, 0.02, 3.4, stream, 0, 0.012, 0.75));
  for (const side of [-0.14, 0.14]) group.add(box(0.05, 0.035, 3.4, marble, side, 0.014, 0.75));
  for (const z of [-0.25, 0.85])
    group.add(
      floor(rectangle(0.72, 0.72, [0, z]), 0.045, marble, [], [rectangle(0.56, 0.56, [0, z])]),
      box(0.56, 0.02, 0.56, stream, 0, 0.02, z),
      sphere(0.03, marble, [0, 0.05, z], [8, 6]),
    );
  group.add(
    floor(rectangle(3, 0.62, [0, 2.05]), 0.06, marble, [], [rectangle(2.86, 0.48, [0, 2.05])]),
    box(2.86, 0.02, 0.48, stream, 0, 0.025, 2.05),
    person([-0.95, 0.02, 0.4], 0.62, 1),
    person([0.85, 0.02, 1.25], 0.62, 2),
  );
  return [
    { text: "honeycomb of small niches", pos: [0.2, 1.75, -deep] },
    { text: "fountain in the wall", pos: [0, 0.45, -deep - 0.1] },
    { text: "water runs through the room", pos: [0, 0.03, 1.35] },
    { text: "pool", pos: [1, 0.04, 2.05] },
  ];
}

/** Twelve lions carry a basin; four streams meet under them. */
function alhambra(group: Group): readonly LabelSpec[] {
  const [marble, plaster, tile, wood, shade] = [
    dull("#efe8d8", { roughness: 0.5 }),
    dull("#e3c79a"),
    dull("#a85f40", { side: 2 }),
    dull("#8a5a35"),
    dull("#6b4f36"),
  ];
  const stream = water(1);
  const [half, deep] = [2.35, 1.55];
  group.add(
    floor(rectangle(6, 4.4), 0.12, dull("#cbb792"), [0, -0.12, 0]),
    floor(rectangle(2 * half - 0.2, 2 * deep - 0.2), 0.02, marble),
  );
  group.add(box(2 * half + 0.6, 0.02, 0.07, stream, 0, 0.015, 0), box(0.07, 0.02, 2 * deep + 0.4, stream, 0, 0.015, 0));
  // The lions look outward, each a little different.
  const lion = (one: number) => {
    const cat = new Group();
    const body = sphere(0.095, marble, [0, 0.17, -0.02], [10, 8]);
    body.scale.set(0.85, 1, 1.45);
    const mane = sphere(0.085, marble, [0, 0.27, 0.1], [10, 8]);
    cat.add(body, mane, box(0.06, 0.05, 0.07, marble, 0, 0.25, 0.18));
    for (const x of [-0.045, 0.045])
      cat.add(
        cylinder(0.022, 0.026, 0.17, marble, [x, 0.085, 0.1], 6),
        cylinder(0.026, 0.03, 0.13, marble, [x, 0.065, -0.1], 6),
        sphere(0.02, marble, [x * 1.2, 0.345, 0.08], [5, 4]),
        sphere(0.009, shade, [x * 0.6, 0.285, 0.178], [5, 4]),
      );
    cat.scale.setScalar(1.06 + 0.05 * chance(one));
    return cat;
  };
  around(group, 12, 0.52, (x, z, angle) => {
    const cat = lion(angle);
    cat.position.set(x, 0.03, z);
    return turned(cat, 0, Math.PI / 2 - angle);
  });
  group.add(
    cylinder(0.78, 0.82, 0.03, marble, [0, 0.015, 0], 12),
    lathe(
      [
        [0.12, 0],
        [0.12, 0.38],
        [0.4, 0.42],
        [0.56, 0.55],
        [0.56, 0.6],
        [0.5, 0.6],
        [0.42, 0.52],
      ],
      marble,
      [],
      12,
    ),
    cylinder(0.5, 0.5, 0.01, stream, [0, 0.57, 0], 24),
    lathe(
      [
        [0.05, 0.55],
        [0.04, 0.72],
        [0.09, 0.78],
        [0.07, 0.78],
      ],
      marble,
      [],
      12,
    ),
  );
  for (let jet = 0; jet < 8; jet++) {
    const [c, s] = [Math.cos(jet * 0.785), Math.sin(jet * 0.785)];
    group.add(
      cord(
        [
          [0, 0.78, 0],
          [0.09 * c, 0.95, 0.09 * s],
          [0.2 * c, 0.85, 0.2 * s],
          [0.27 * c, 0.59, 0.27 * s],
        ],
        0.008,
        dull("#cfe6ee"),
        12,
        4,
      ),
    );
  }
  /** An arch of pierced plaster over two columns. */
  const open = 0.36;
  const arch = (isWide = false): Group => {
    const [wide, built] = [isWide ? 1.4 * open : open, new Group()];
    const outline: Pair[] = [
      [-wide / 2, 0.86],
      [-wide / 2, 1.32],
      [wide / 2, 1.32],
      [wide / 2, 0.86],
      ...arc([0, 0.86], wide / 2 - 0.035, [0, Math.PI], 12, isWide ? 0.34 : 0.27),
    ];
    built.add(slab(outline, 0.07, plaster, [0, 0, -0.035]));
    for (let knob = 1; knob < 8; knob++) {
      const angle = (knob / 8) * Math.PI;
      built.add(
        sphere(
          0.02,
          plaster,
          [(wide / 2 - 0.045) * Math.cos(angle), 0.86 + (isWide ? 0.32 : 0.255) * Math.sin(angle), 0],
          [6, 5],
        ),
      );
    }
    return built;
  };
  const column = (x: number, z: number) =>
    lathe(
      [
        [0.045, 0],
        [0.045, 0.03],
        [0.022, 0.06],
        [0.02, 0.7],
        [0.032, 0.72],
        [0.028, 0.75],
        [0.05, 0.82],
        [0.05, 0.87],
      ],
      marble,
      [x, 0, z],
      9,
    );
  const row = (count: number, place: (part: Group) => void) => {
    const walk = new Group();
    for (let at = 0; at < count; at++) {
      const part = arch();
      part.position.x = (at - (count - 1) / 2) * open;
      walk.add(part);
    }
    for (let at = 0; at <= count; at++) {
      const x = (at - count / 2) * open;
      walk.add(column(x, 0));
      if (at % 3 === 0) walk.add(column(x + 0.07, 0));
    }
    const long = count * open;
    walk.add(
      box(long, 0.05, 0.12, wood, 0, 1.34, 0),
      turned(box(long + 0.1, 0.04, 0.75, tile, 0, 1.51, -0.3), 0.36),
      box(long, 1.7, 0.06, plaster, 0, 0.85, -0.66),
    );
    place(walk);
    group.add(walk);
  };
  // Open towards the front, so that one sees the fountain.
  row(13, (walk) => walk.position.set(0, 0, -deep));
  for (const side of [-1, 1]) row(8, (walk) => turned(walk, 0, -side * (Math.PI / 2)).position.set(side * half, 0, 0));
  for (const side of [-1, 1]) {
    const house = new Group();
    sides(house, 4, (wall) => {
      for (const x of [-open, 0, open]) {
        const part = arch();
        part.position.set(x, 0, 1.5 * open);
        wall.add(part);
      }
      for (const x of [-1.5, -0.5, 0.5, 1.5]) wall.add(column(x * open, 1.5 * open));
    });
    house.add(box(1.24, 0.06, 1.24, wood, 0, 1.35, 0), battered([1.34, 1.34], [0.08, 0.08], 0.52, tile, [0, 1.38, 0]));
    house.position.x = side * (half - 0.56);
    group.add(house);
  }
  group.add(person([0.95, 0.02, 1.05], 0.5, 2), person([-0.8, 0.02, 1.15], 0.5, 1));
  return [
    { text: "twelve lions", pos: [0.35, 0.3, 0.45] },
    { text: "pavilion", pos: [half - 0.56, 1.75, 0] },
    { text: "slender columns of marble", pos: [-0.9, 0.7, -deep] },
    { text: "four streams meet", pos: [0, 0.03, 1.2] },
  ];
}

const courtyard: Builder = (group, variant) => (variant === "alhambra" ? alhambra(group) : zisa(group));
export default courtyard;
