"""What makes a shape look like a thing: grain, wear, and the shadow in its hollows, as a color at each point."""
import json
import struct
import sys
from pathlib import Path

import numpy as np
from field import F, sample


def openness(d, lo, h, v, n, reach):
    """How open the surface is, read from the field itself: 1 in the open, less in a hollow."""
    steps = (0.15, 0.3, 0.55, 0.8, 1.0)
    weights = [0.75**i for i in range(len(steps))]
    seen = sum(w * np.clip(sample(d, lo, h, v + n * reach * s) / (reach * s), 0, 1) for w, s in zip(weights, steps))
    return seen / sum(weights)


def hashed(i):
    x = np.sin(i * 12.9898) * 43758.5453
    return x - np.floor(x)


def noise(p):
    """Value noise, 0 to 1."""
    i = np.floor(p).astype(np.int64)
    f = p - i
    f = f * f * (3 - 2 * f)
    out = 0
    for a in (0, 1):
        for b in (0, 1):
            for c in (0, 1):
                k = (i[..., 0] + a) * 157 + (i[..., 1] + b) * 113 + (i[..., 2] + c) * 271
                w = (f[..., 0] if a else 1 - f[..., 0]) * (f[..., 1] if b else 1 - f[..., 1]) * (f[..., 2] if c else 1 - f[..., 2])
                out = out + w * hashed(k % 65521)
    return out


def grain(p, scale, octaves=4):
    """Noise of several sizes, about 0.5 in the middle; `scale` is how many of the coarsest lie in a meter."""
    return sum(0.5 ** (o + 1) * noise(p * scale * 2**o + 17.3 * o) for o in range(octaves))


def worn(reach, change):
    """For `Shape.whole`: `change(points)` says how far the surface goes in, and is asked only nearer to it than `reach`."""

    def apply(d, x, y, z):
        near = np.abs(d) < reach
        e = np.zeros(d.shape, F)
        e[near] = change(np.stack(np.broadcast_arrays(x, y, z), -1)[near])
        return d + e

    return apply


def mix(a, b, t):
    return np.asarray(a) * (1 - t[:, None]) + np.asarray(b) * t[:, None]


def color(text):
    """A color of the page as light, which is what adds up."""
    c = np.array([int(text[i : i + 2], 16) / 255 for i in (1, 3, 5)])
    return np.where(c <= 0.04045, c / 12.92, ((c + 0.055) / 1.055) ** 2.4)


def weathered(d, lo, h, v, n, colors, pale, reach, stain=None, scale=30):
    """
    Two colors in patches, `stain` in a few more; ridges are rubbed `pale`, hollows lie in shade. `reach` is how far the
    shade of one part falls on another, `scale` how many patches lie in a meter.
    """
    c = mix(color(colors[0]), color(colors[1]), np.clip(2.2 * grain(v, scale) - 0.65, 0, 1))
    if stain:
        c = mix(c, color(stain), np.clip(3 * grain(v + 2, 0.6 * scale, 3) - 1.75, 0, 1) * 0.6)
    e = 0.08 * reach
    bend = (sample(d, lo, h, v + n * e) + sample(d, lo, h, v - n * e)) / e
    c = mix(c, color(pale), np.clip(1.3 * bend, 0, 1) * 0.55)
    shade = np.minimum(openness(d, lo, h, v, n, reach / 3), 0.22 + openness(d, lo, h, v, n, reach))
    return c * (0.84 + 0.32 * grain(v + 5, 10 * scale, 3)[:, None]) * (0.3 + 0.7 * np.clip(1.2 * shade, 0, 1))[:, None]


def hand_over(file, parts, roughness, labels, metal=0, facing=0):
    """
    `parts`: (v, f, n, c, triangles) each, `triangles` being how many shall be left of them, and for what the specimen's
    picture covers the places on it as a sixth. `labels`: texts with their places. The plate is first seen a little from
    the right: what has a face turns it there by `facing` radians. What is written is for pack.mjs.
    """
    turn = np.array([[np.cos(facing), 0, np.sin(facing)], [0, 1, 0], [-np.sin(facing), 0, np.cos(facing)]])
    labels = [(text, turn @ np.asarray(place, float)) for text, place in labels]
    # What it is and after which works goes with it.
    about = " ".join(sys.modules["__main__"].__doc__.split())
    head = {"about": about, "roughness": roughness, "metal": metal, "labels": [{"text": t, "pos": [float(q) for q in p]} for t, p in labels], "parts": []}
    data = b""
    for v, f, n, c, triangles, *picture in parts:
        head["parts"].append({"points": len(v), "corners": 3 * len(f), "triangles": triangles, "pictured": bool(picture)})
        v, n, c = v @ turn.T, n @ turn.T, np.broadcast_to(c, v.shape)
        data += v.astype("<f4").tobytes() + n.astype("<f4").tobytes() + np.clip(c, 0, 1).astype("<f4").tobytes()
        data += picture[0].astype("<f4").tobytes() if picture else b""
        data += f.astype("<u4").tobytes()
    text = json.dumps(head).encode()
    text += b" " * (-len(text) % 4)
    Path(file).write_bytes(struct.pack("<I", len(text)) + text + data)
