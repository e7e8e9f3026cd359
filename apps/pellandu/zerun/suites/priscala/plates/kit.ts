import {
  BoxGeometry,
  BufferAttribute,
  BufferGeometry,
  CatmullRomCurve3,
  type ColorRepresentation,
  ConeGeometry,
  CylinderGeometry,
  ExtrudeGeometry,
  Group,
  LatheGeometry,
  type Material,
  Mesh,
  MeshStandardMaterial,
  type MeshStandardMaterialParameters,
  type Object3D,
  Path,
  Shape,
  SphereGeometry,
  TorusGeometry,
  TubeGeometry,
  Vector2,
  Vector3,
} from "three";

export type Triple = readonly [x: number, y: number, z: number];
export type Pair = readonly [x: number, y: number];

/** A part's name, and where it is on the model. */
export interface LabelSpec {
  text: string;
  pos: Triple;
}

/**
 * Puts one kind of model together in its group and answers the names of its parts. The ground lies at a height of 0, and
 * the front looks towards +z.
 */
export type Builder = (group: Group, variant?: string) => readonly LabelSpec[];

export const MODEL_COLORS = {
  sand: "#c8a06a",
  soil: "#8a6a45",
  mudBrick: "#a5764b",
  gilt: "#e8b64a",
  terracotta: "#d97b4f",
  jade: "#6fbf8f",
  /** Openings and shadows. */
  hollow: "#0b0906",
  fieldStone: "#9a8f7d",
  paleStone: "#cfc3a8",
  bronze: "#9a7a3a",
  timber: "#6e4a2a",
  crop: "#7aa94f",
  water: "#2e6f8e",
  sailcloth: "#d8cbb0",
  ash: "#554e44",
} as const;

export const material = (color: ColorRepresentation, options?: MeshStandardMaterialParameters): MeshStandardMaterial =>
  new MeshStandardMaterial({ color, roughness: 0.7, metalness: 0.12, ...options });

/** Stone, clay, earth and wood: nothing on them shines. */
export const dull = (color: ColorRepresentation, options?: MeshStandardMaterialParameters): MeshStandardMaterial =>
  material(color, { roughness: 0.92, metalness: 0, ...options });

export const water = (opacity = 0.55): MeshStandardMaterial =>
  material(MODEL_COLORS.water, {
    roughness: 0.12,
    metalness: 0.45,
    emissive: "#07202e",
    transparent: opacity < 1,
    opacity,
  });

function placed(mesh: Mesh, x = 0, y = 0, z = 0): Mesh {
  mesh.position.set(x, y, z);
  return mesh;
}

/** Turned about x, y and z, the last one first. */
export function turned<Part extends Object3D>(part: Part, x: number, y = 0, z = 0): Part {
  part.rotation.set(x, y, z);
  return part;
}

export const box = (width: number, height: number, depth: number, of: Material, ...at: Partial<Triple>): Mesh =>
  placed(new Mesh(new BoxGeometry(width, height, depth), of), ...at);

export const cylinder = (
  top: number,
  bottom: number,
  height: number,
  of: Material,
  [x, y, z]: Partial<Triple> = [],
  segments = 24,
): Mesh => placed(new Mesh(new CylinderGeometry(top, bottom, height, segments), of), x, y, z);

/** Its point is up. With four segments it is a pyramid. */
export const cone = (
  radius: number,
  height: number,
  of: Material,
  [x, y, z]: Partial<Triple> = [],
  segments = 24,
): Mesh => placed(new Mesh(new ConeGeometry(radius, height, segments), of), x, y, z);

export const sphere = (
  radius: number,
  of: Material,
  [x, y, z]: Partial<Triple> = [],
  [around, down]: readonly [number, number] = [20, 14],
): Mesh => placed(new Mesh(new SphereGeometry(radius, around, down), of), x, y, z);

const UP = new Vector3(0, 1, 0);

/** A thin round bar from one point to another. */
export function rod(from: Triple, to: Triple, radius: number, of: Material, segments = 10): Mesh {
  const [a, b] = [new Vector3(...from), new Vector3(...to)];
  const bar = new Mesh(new CylinderGeometry(radius, radius, a.distanceTo(b), segments), of);
  bar.position.lerpVectors(a, b, 0.5);
  bar.quaternion.setFromUnitVectors(UP, b.sub(a).normalize());
  return bar;
}

/** A round bar bent through all the points. */
export function cord(points: readonly Triple[], radius: number, of: Material, steps = 24, segments = 6): Mesh {
  const line = new CatmullRomCurve3(points.map((point) => new Vector3(...point)));
  return new Mesh(new TubeGeometry(line, steps, radius, segments), of);
}

/** A ring in the x–y plane, or a part of one. */
export const ring = (
  radius: number,
  tube: number,
  of: Material,
  [x, y, z]: Partial<Triple> = [],
  arc = 2 * Math.PI,
  segments: readonly [number, number] = [8, 40],
): Mesh => placed(new Mesh(new TorusGeometry(radius, tube, ...segments, arc), of), x, y, z);

/** A profile of radius and height, turned about the upright axis: wholly, or from one angle over so much. */
export const lathe = (
  profile: readonly Pair[],
  of: Material,
  [x, y, z]: Partial<Triple> = [],
  segments = 28,
  [from, over]: Pair = [0, 2 * Math.PI],
): Mesh => {
  const points = profile.map((point) => new Vector2(...point));
  return placed(new Mesh(new LatheGeometry(points, segments, from, over), of), x, y, z);
};

/** A flat outline with openings in it, `depth` thick towards the front. */
export function slab(
  outline: readonly Pair[],
  depth: number,
  of: Material,
  [x, y, z]: Partial<Triple> = [],
  openings: readonly (readonly Pair[])[] = [],
): Mesh {
  const shape = new Shape(outline.map((point) => new Vector2(...point)));
  for (const opening of openings) shape.holes.push(new Path(opening.map((point) => new Vector2(...point))));
  return placed(new Mesh(new ExtrudeGeometry(shape, { depth, bevelEnabled: false }), of), x, y, z);
}

/** A level outline (x and z) with openings in it, `thick` upwards from its place. */
export function floor(
  outline: readonly Pair[],
  thick: number,
  of: Material,
  at: Partial<Triple> = [],
  openings: readonly (readonly Pair[])[] = [],
): Mesh {
  const lying = (points: readonly Pair[]) => points.map(([x, z]) => [x, -z] as const);
  return turned(slab(lying(outline), thick, of, at, openings.map(lying)), -Math.PI / 2);
}

/** A soft closed outline through all the points. */
export function smooth(points: readonly Pair[], steps = 4): Pair[] {
  const line = new CatmullRomCurve3(
    points.map(([x, y]) => new Vector3(x, y)),
    true,
  );
  return line
    .getPoints(steps * points.length)
    .slice(1)
    .map(({ x, y }) => [x, y] as const);
}

export const rectangle = (width: number, depth: number, [x, z]: Pair = [0, 0]): Pair[] => [
  [x - width / 2, z - depth / 2],
  [x + width / 2, z - depth / 2],
  [x + width / 2, z + depth / 2],
  [x - width / 2, z + depth / 2],
];

/** A block whose sides lean in: its size at the foot and at the top. It stands on its place. */
export function battered(
  [width, depth]: Pair,
  [above, behind]: Pair,
  height: number,
  of: Material,
  [x, y, z]: Partial<Triple> = [],
): Mesh {
  const block = new BoxGeometry(1, 1, 1);
  const places = block.getAttribute("position");
  for (let corner = 0; corner < places.count; corner++) {
    const isTop = places.getY(corner) > 0;
    places.setXYZ(
      corner,
      places.getX(corner) * (isTop ? above : width),
      isTop ? height : 0,
      places.getZ(corner) * (isTop ? behind : depth),
    );
  }
  const flat = block.toNonIndexed();
  flat.computeVertexNormals();
  return placed(new Mesh(flat, of), x, y, z);
}

/** A bent sheet: where its points lie, across and along from 0 to 1. */
export function sheet(
  at: (across: number, along: number) => Triple,
  [columns, rows]: readonly [number, number],
  of: Material,
): Mesh {
  const places: number[] = [];
  const corners: number[] = [];
  for (let row = 0; row <= rows; row++)
    for (let column = 0; column <= columns; column++) {
      places.push(...at(column / columns, row / rows));
      if (row === rows || column === columns) continue;
      const first = row * (columns + 1) + column;
      const above = first + columns + 1;
      corners.push(first, first + 1, above, first + 1, above + 1, above);
    }
  const shape = new BufferGeometry();
  shape.setAttribute("position", new BufferAttribute(new Float32Array(places), 3));
  shape.setIndex(corners);
  shape.computeVertexNormals();
  return new Mesh(shape, of);
}

/** As many parts as wanted, evenly on a circle round the middle. */
export function around<Part extends Object3D>(
  group: Object3D,
  count: number,
  radius: number,
  make: (x: number, z: number, angle: number) => Part,
): void {
  for (let part = 0; part < count; part++) {
    const angle = (part / count) * 2 * Math.PI;
    group.add(make(Math.cos(angle) * radius, Math.sin(angle) * radius, angle));
  }
}

/** Makes each side of something that has so many equal ones; `make` draws it as it looks to the front. */
export function sides(group: Object3D, count: number, make: (face: Group, side: number) => void): void {
  for (let side = 0; side < count; side++) {
    const face = new Group();
    make(face, side);
    group.add(turned(face, 0, (side / count) * 2 * Math.PI));
  }
}

/** The points of a round arch, from its right foot to its left one. */
export function arc([x, y]: Pair, radius: number, [from, to]: Pair = [0, Math.PI], steps = 16, rise = radius): Pair[] {
  return Array.from({ length: steps + 1 }, (_, step) => {
    const angle = from + ((to - from) * step) / steps;
    return [x + radius * Math.cos(angle), y + rise * Math.sin(angle)] as const;
  });
}

export const circle = (radius: number, steps = 48, middle: Pair = [0, 0]): Pair[] =>
  arc(middle, radius, [0, 2 * Math.PI], steps).slice(1);

/** Always the same number between 0 and 1 for the same place in a row: no two stones are alike, and no two views differ. */
export function chance(at: number): number {
  const far = Math.sin(at * 12.9898 + 4.1414) * 43_758.5453;
  return far - Math.floor(far);
}
