// @ts-nocheck -- runs in the page that make.mjs opens, without modules.
// A drawing has two sheets: `relief` (grey is the surface, darker is cut in, lighter stands out) and `paint`. From both
// come the color, with dirt in the hollows, and the map of normals that the light plays on.
const DRAWINGS = {};

const TAU = 2 * Math.PI;
/** Always the same numbers for the same seed. */
const dice = (seed) => () => {
  seed = (seed + 0x6d2b79f5) | 0;
  let t = Math.imul(seed ^ (seed >>> 15), 1 | seed);
  t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
  return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
};

function sheet(width, height, fill) {
  const canvas = new OffscreenCanvas(width, height);
  const pen = canvas.getContext("2d", { willReadFrequently: true });
  pen.fillStyle = fill;
  pen.fillRect(0, 0, width, height);
  pen.lineCap = pen.lineJoin = "round";
  return pen;
}

/** Patches of a color, as large as `size`, over everything. */
function mottle(pen, color, strength, size, seed = 1) {
  const { width, height } = pen.canvas;
  const roll = dice(seed);
  for (const part of [1, 0.4, 0.15]) {
    const [w, h] = [Math.max(2, Math.round(width / (size * part))), Math.max(2, Math.round(height / (size * part)))];
    const spots = new OffscreenCanvas(w + 2, h);
    const own = spots.getContext("2d");
    own.fillStyle = color;
    for (let y = 0; y < h; y++)
      for (let x = 0; x < w; x++) {
        own.globalAlpha = Math.max(0, roll() * 2 - 0.8) * strength * part ** 0.3;
        // What runs around a thing meets itself: its first column comes again after the last one.
        for (const column of [x + 1, x === 0 ? w + 1 : -1, x === w - 1 ? 0 : -1]) own.fillRect(column, y, 1, 1);
      }
    pen.imageSmoothingQuality = "high";
    pen.drawImage(spots, -width / w, 0, (width * (w + 2)) / w, height);
  }
}

/** A line through points, on as many sheets as are given with their colors. */
function trace(points, width, ...sheets) {
  for (const [pen, color] of sheets) {
    pen.strokeStyle = color;
    pen.lineWidth = width;
    pen.beginPath();
    for (const [at, [x, y]] of points.entries()) at ? pen.lineTo(x, y) : pen.moveTo(x, y);
    pen.stroke();
  }
}

/** A soft line: through the middles between the points. */
function bend(points, width, isClosed, ...sheets) {
  for (const [pen, color, fill] of sheets) {
    pen.beginPath();
    const all = isClosed ? [...points, points[0], points[1]] : points;
    if (points.length === 2) {
      trace(points, width, [pen, color]);
      continue;
    }
    const middle = (a, b) => [(a[0] + b[0]) / 2, (a[1] + b[1]) / 2];
    pen.moveTo(...(isClosed ? middle(all[0], all[1]) : all[0]));
    for (let at = 1; at < all.length - 1; at++) {
      const end = !isClosed && at === all.length - 2 ? all[at + 1] : middle(all[at], all[at + 1]);
      pen.quadraticCurveTo(...all[at], ...end);
    }
    if (fill) {
      pen.fillStyle = fill;
      pen.fill();
    }
    if (color && width) {
      pen.strokeStyle = color;
      pen.lineWidth = width;
      pen.stroke();
    }
  }
}

function disk(x, y, radius, ...sheets) {
  for (const [pen, color] of sheets) {
    pen.fillStyle = color;
    pen.beginPath();
    pen.arc(x, y, radius, 0, TAU);
    pen.fill();
  }
}

function hoop(x, y, radius, width, ...sheets) {
  for (const [pen, color] of sheets) {
    pen.strokeStyle = color;
    pen.lineWidth = width;
    pen.beginPath();
    pen.arc(x, y, radius, 0, TAU);
    pen.stroke();
  }
}

/** A patch with a broken edge. */
function chip(x, y, size, roll, ...sheets) {
  const count = 7 + Math.floor(roll() * 5);
  const edge = Array.from({ length: count }, (_, at) => {
    const [angle, far] = [((at + 0.6 * roll()) / count) * TAU, size * (0.55 + 0.6 * roll())];
    return [x + far * Math.cos(angle), y + far * Math.sin(angle)];
  });
  for (const [pen, color] of sheets) {
    pen.fillStyle = color;
    pen.beginPath();
    for (const point of edge) pen.lineTo(...point);
    pen.fill();
  }
}

function blurred(pen, radius) {
  const { width, height } = pen.canvas;
  const copy = new OffscreenCanvas(width, height);
  const own = copy.getContext("2d");
  own.filter = `blur(${radius}px)`;
  own.drawImage(pen.canvas, 0, 0);
  // The edges must not fade into nothing.
  const data = own.getImageData(0, 0, width, height).data;
  const out = new Float32Array(width * height);
  for (let at = 0; at < out.length; at++) out[at] = data[4 * at] / 255;
  return out;
}

const asAddress = async (canvas, size, quality) => {
  const small = new OffscreenCanvas(Math.round(canvas.width * size), Math.round(canvas.height * size));
  const pen = small.getContext("2d");
  pen.imageSmoothingQuality = "high";
  pen.drawImage(canvas, 0, 0, small.width, small.height);
  const bytes = new Uint8Array(await (await small.convertToBlob({ type: "image/jpeg", quality })).arrayBuffer());
  let text = "";
  for (const byte of bytes) text += String.fromCharCode(byte);
  return `data:image/jpeg;base64,${btoa(text)}`;
};

// The drawings stand in scripts of their own, where no linter sees that they use these.
Object.assign(globalThis, { bend, chip, disk, hoop, mottle });

/** What make.mjs asks for: both pictures of a thing, or nothing for a thing without a drawing. */
globalThis.drawingOf = async (name) => {
  const drawing = DRAWINGS[name];
  if (!drawing) return undefined;
  await Promise.all(
    ["40px 'Noto Sans Cuneiform'", "40px Alkalami", "40px 'Noto Kufi Arabic'"].map((font) => document.fonts.load(font)),
  );
  const { width, height, stone, depth = 6, dirt = 1.6, hollow = 9, size = 1, draw } = drawing;
  const [relief, paint] = [sheet(width, height, "#808080"), sheet(width, height, stone)];
  draw({ relief, paint, width, height });
  const [fine, broad] = [blurred(relief, 0.8), blurred(relief, hollow)];
  const colors = paint.getImageData(0, 0, width, height);
  const normals = new ImageData(width, height);
  const at = (x, y) => fine[Math.min(height - 1, Math.max(0, y)) * width + Math.min(width - 1, Math.max(0, x))];
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      const own = y * width + x;
      const [dx, dy] = [(at(x + 1, y) - at(x - 1, y)) * depth, (at(x, y + 1) - at(x, y - 1)) * depth];
      const long = Math.hypot(dx, dy, 1);
      normals.data.set([127.5 * (1 - dx / long), 127.5 * (1 + dy / long), 127.5 * (1 + 1 / long), 255], 4 * own);
      const light = Math.min(1.25, Math.max(0.28, 1 + (fine[own] - broad[own]) * dirt * 2));
      for (let channel = 0; channel < 3; channel++) colors.data[4 * own + channel] *= light;
    }
  paint.putImageData(colors, 0, 0);
  relief.putImageData(normals, 0, 0);
  return { color: await asAddress(paint.canvas, size, 0.74), relief: await asAddress(relief.canvas, size, 0.66) };
};
