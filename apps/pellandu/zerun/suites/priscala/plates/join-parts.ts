import {
  BufferAttribute,
  BufferGeometry,
  DataTexture,
  type Group,
  LinearFilter,
  Matrix3,
  Mesh,
  type MeshStandardMaterial,
  RedFormat,
  Vector4,
} from "three";
import { chance } from "./kit.ts";
import type { Skyline } from "./wear.ts";

const SIDE = 160;

interface Bunch {
  of: MeshStandardMaterial;
  /** Throws no shade. */
  isSky: boolean;
  parts: Mesh[];
  points: number;
  corners: number;
}

interface Joined {
  places: Float32Array;
  corners: Uint32Array;
}

/** Materials that differ in nothing but their color are one. */
const kindOf = (
  isSky: boolean,
  { type, side, opacity, roughness, metalness, emissive }: MeshStandardMaterial,
): string => `${isSky} ${type} ${side} ${opacity} ${roughness} ${metalness} ${emissive?.getHex()}`;

const cornersOf = ({ geometry }: Mesh): number => geometry.getIndex()?.count ?? geometry.getAttribute("position").count;

/**
 * Makes one shape of all parts of one kind of surface, each a little lighter or darker than its neighbors: a phone draws
 * three hundred bricks as quickly as one. Answers how high the solid parts stand.
 */
export function joinParts(group: Group): Skyline {
  group.updateMatrixWorld(true);
  const bunches = new Map<string, Bunch>();
  group.traverse((part) => {
    if (!(part instanceof Mesh)) return;
    const of = part.material as MeshStandardMaterial;
    const isSky = of.transparent || Boolean(part.userData.isSky);
    const kind = kindOf(isSky, of);
    const bunch = bunches.get(kind) ?? { of, isSky, parts: [], points: 0, corners: 0 };
    bunches.set(kind, bunch);
    bunch.parts.push(part);
    bunch.points += part.geometry.getAttribute("position").count;
    bunch.corners += cornersOf(part);
  });
  group.clear();
  const solid: Joined[] = [];
  for (const bunch of bunches.values()) {
    const { mesh, ...joined } = join(bunch);
    group.add(mesh);
    if (!bunch.isSky) solid.push(joined);
  }
  return skylineOf(solid);
}

function join({ of, isSky, parts, points, corners }: Bunch): Joined & { mesh: Mesh } {
  const [places, normals, colors] = [0, 0, 0].map(() => new Float32Array(points * 3)) as [
    Float32Array,
    Float32Array,
    Float32Array,
  ];
  const index = new Uint32Array(corners);
  const turn = new Matrix3();
  let [point, corner] = [0, 0];
  for (const [at, { geometry, matrixWorld, material }] of parts.entries()) {
    const { r, g, b } = (material as MeshStandardMaterial).color;
    const light = 1 + 0.16 * (chance(at) - 0.5);
    const [from, facing] = [geometry.getAttribute("position"), geometry.getAttribute("normal")];
    const [m, t] = [matrixWorld.elements, turn.getNormalMatrix(matrixWorld).elements];
    const first = point;
    for (let own = 0; own < from.count; own++, point++) {
      const to = 3 * point;
      const [x, y, z] = [from.getX(own), from.getY(own), from.getZ(own)];
      const [u, v, w] = [facing.getX(own), facing.getY(own), facing.getZ(own)];
      places[to] = m[0]! * x + m[4]! * y + m[8]! * z + m[12]!;
      places[to + 1] = m[1]! * x + m[5]! * y + m[9]! * z + m[13]!;
      places[to + 2] = m[2]! * x + m[6]! * y + m[10]! * z + m[14]!;
      const [nx, ny, nz] = [
        t[0]! * u + t[3]! * v + t[6]! * w,
        t[1]! * u + t[4]! * v + t[7]! * w,
        t[2]! * u + t[5]! * v + t[8]! * w,
      ];
      const long = Math.hypot(nx, ny, nz) || 1;
      normals[to] = nx / long;
      normals[to + 1] = ny / long;
      normals[to + 2] = nz / long;
      colors[to] = r * light;
      colors[to + 1] = g * light;
      colors[to + 2] = b * light;
    }
    const order = geometry.getIndex();
    const count = order?.count ?? from.count;
    const isMirrored = matrixWorld.determinant() < 0;
    for (let own = 0; own < count; own++, corner++) {
      // A mirrored triangle runs the other way around.
      const next = isMirrored && own % 3 ? own + (own % 3 === 1 ? 1 : -1) : own;
      index[corner] = first + (order ? order.getX(next) : next);
    }
  }
  const shape = new BufferGeometry();
  shape.setAttribute("position", new BufferAttribute(places, 3));
  shape.setAttribute("normal", new BufferAttribute(normals, 3));
  shape.setAttribute("color", new BufferAttribute(colors, 3));
  shape.setIndex(new BufferAttribute(index, 1));
  // What throws no shade may look like what does: it needs a material of its own.
  const own = isSky ? of.clone() : of;
  own.vertexColors = true;
  own.color.set("#fff");
  return { mesh: new Mesh(shape, own), places, corners: index };
}

function skylineOf(solid: readonly Joined[]): Skyline {
  const [low, high] = [
    [1e9, 1e9, 1e9],
    [-1e9, -1e9, -1e9],
  ] as [number[], number[]];
  for (const { places } of solid)
    for (let at = 0; at < places.length; at++) {
      const axis = at % 3;
      if (places[at]! < low[axis]!) low[axis] = places[at]!;
      if (places[at]! > high[axis]!) high[axis] = places[at]!;
    }
  const [x, y, z] = low as [number, number, number];
  const [right, top, front] = high as [number, number, number];
  const across = 1.1 * Math.max(right - x, front - z);
  const [left, back] = [(x + right - across) / 2, (z + front - across) / 2];
  const tall = Math.max(top - y, 0.01);
  const heights = new Uint8Array(SIDE * SIDE);
  const scale = SIDE / across;
  for (const { places, corners } of solid) {
    const place = (corner: number): Place => {
      const at = 3 * corners[corner]!;
      return [
        (places[at]! - left) * scale - 0.5,
        (places[at + 2]! - back) * scale - 0.5,
        ((places[at + 1]! - y) / tall) * 255,
      ];
    };
    for (let corner = 0; corner < corners.length; corner += 3)
      raise(heights, place(corner), place(corner + 1), place(corner + 2));
  }
  const picture = new DataTexture(heights, SIDE, SIDE, RedFormat);
  picture.magFilter = picture.minFilter = LinearFilter;
  picture.needsUpdate = true;
  return { picture, area: new Vector4(left, back, across, tall), ground: y };
}

type Place = readonly [x: number, z: number, height: number];

/** Raises the places under a triangle to its height. */
function raise(heights: Uint8Array, [ax, az, ah]: Place, [bx, bz, bh]: Place, [cx, cz, ch]: Place): void {
  const whole = (bx - ax) * (cz - az) - (cx - ax) * (bz - az);
  // It stands upright: what lies on top of it covers its places.
  if (Math.abs(whole) < 1e-6) return;
  const [left, right] = [
    Math.max(0, Math.ceil(Math.min(ax, bx, cx))),
    Math.min(SIDE - 1, Math.floor(Math.max(ax, bx, cx))),
  ];
  const [back, front] = [
    Math.max(0, Math.ceil(Math.min(az, bz, cz))),
    Math.min(SIDE - 1, Math.floor(Math.max(az, bz, cz))),
  ];
  for (let z = back; z <= front; z++)
    for (let x = left; x <= right; x++) {
      const p = ((bx - x) * (cz - z) - (cx - x) * (bz - z)) / whole;
      const q = ((cx - x) * (az - z) - (ax - x) * (cz - z)) / whole;
      if (p < 0 || q < 0 || p + q > 1) continue;
      const height = p * ah + q * bh + (1 - p - q) * ch;
      const at = z * SIDE + x;
      if (height > heights[at]!) heights[at] = height;
    }
}
