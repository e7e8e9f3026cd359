"""
A pyramid of Meroe: sandstone, steep, with smooth edges and a chapel behind two gate towers (after F. W. Hinkel, The Royal
Pyramids of Meroe, Sudan & Nubia 4, 2000).
"""
import sys

import numpy as np
from field import normals
from shade import color, grain, hand_over, hashed, mix
from sheets import grid

rng = np.random.default_rng(4)
HIGH, HALF, COURSES = 10.5, 4.1, 26
boxes = []


def block(lo, hi, lean=(0, 0), shade=1.0, kind=0):
    """A stone; its upper side may be drawn in by `lean` on each side."""
    (x0, y0, z0), (x1, y1, z1) = lo, hi
    a, b = lean
    p = np.array([(x0, y0, z0), (x1, y0, z0), (x1, y0, z1), (x0, y0, z1), (x0 + a, y1, z0 + b), (x1 - a, y1, z0 + b), (x1 - a, y1, z1 - b), (x0 + a, y1, z1 - b)])
    q = [(0, 1, 2, 3), (7, 6, 5, 4), (0, 4, 5, 1), (1, 5, 6, 2), (2, 6, 7, 3), (3, 7, 4, 0)]
    boxes.append((p, q, shade, kind))


rise = HIGH / COURSES
for course in range(COURSES):
    up = course / COURSES
    half = HALF * (1 - up) + 0.18
    y0, y1 = rise * course, rise * (course + 1)
    # Each course steps back a little; the edges are trimmed smooth.
    count = max(2, round(half * 2 / 0.85))
    size = 2 * half / count
    for side in range(4):
        for stone in range(count):
            a = -half + size * stone
            out = half + 0.03 * rng.random()
            gap = 0.012
            lo, hi = [a + gap, y0, half - 0.55], [a + size - gap, y1 - 0.012, out]
            if side % 2:
                lo, hi = [lo[2], lo[1], lo[0]], [hi[2], hi[1], hi[0]]
            if side > 1:
                lo, hi = [-hi[0], lo[1], -hi[2]], [-lo[0], hi[1], -lo[2]]
            block(np.minimum(lo, hi), np.maximum(lo, hi), (0, 0), rng.uniform(0.86, 1.06))
    for x in (-1, 1):
        for z in (-1, 1):
            c = half - 0.1
            block((x * c - 0.2, y0, z * c - 0.2), (x * c + 0.2, y1, z * c + 0.2), (0, 0), 1.12, 1)
    if half > 0.6:
        block((-half + 0.5, y0, -half + 0.5), (half - 0.5, y1, half - 0.5), (0, 0), 0.8)
# The tip, put back.
block((-0.2, HIGH, -0.2), (0.2, HIGH + 0.5, 0.2), (0.19, 0.19), 1.15, 1)
# The chapel and its gate.
z0 = HALF + 0.1
block((-1.05, 0, z0 - 0.6), (1.05, 2.0, z0 + 1.9), (0.05, 0), 1.0)
block((-1.15, 2.0, z0 - 0.6), (1.15, 2.16, z0 + 1.95), (0, 0), 1.1, 1)
for side in (-1, 1):
    lo, hi = (side * 0.42, 0, z0 + 1.8), (side * 1.95, 2.95, z0 + 2.6)
    block(np.minimum(lo, hi), np.maximum(lo, hi), (0.13, 0.13), 1.04)
    lo, hi = (side * 0.5, 2.95, z0 + 1.86), (side * 1.9, 3.14, z0 + 2.54)
    block(np.minimum(lo, hi), np.maximum(lo, hi), (-0.04, -0.04), 1.14, 1)
block((-0.5, 1.95, z0 + 1.95), (0.5, 2.3, z0 + 2.5), (0, 0), 1.1, 1)
block((-0.42, 0, z0 + 1.9), (0.42, 1.95, z0 + 2.2), (0, 0), 0.14, 2)

p, f, shade, kind = [], [], [], []
for corners, squares, light, what in boxes:
    for square in squares:
        k = len(p)
        p += [corners[i] for i in square]
        f += [(k, k + 1, k + 2), (k, k + 2, k + 3)]
        shade += [light] * 4
        kind += [what] * 4
v, f, shade, kind = np.array(p), np.array(f), np.array(shade), np.array(kind)
n = normals(v, f)
# Stones that nobody can see are left out.
inside = (np.abs(v[f].mean(1)[:, [0, 2]]).max(1) < (HALF * (1 - v[f].mean(1)[:, 1] / HIGH) - 0.3)) & (v[f].mean(1)[:, 2] < HALF)
# Nor what lies between two stones.
middle, look = v[f].mean(1), n[f[:, 0]]
between = (kind[f[:, 0]] == 0) & (middle[:, 2] < HALF) & ((look * middle)[:, [0, 2]].sum(1) < 0.72 * np.abs(middle[:, [0, 2]]).max(1)) & (look[:, 1] < 0.5)
f = f[~inside & ~between & (look[:, 1] > -0.5)]
used, again = np.unique(f, return_inverse=True)
v, n, shade, f = v[used], n[used], shade[used], again.reshape(-1, 3)
c = mix(color("#a5734c"), color("#c4946a"), np.clip(2 * grain(v, 0.5) - 0.5, 0, 1))
c = c * shade[:, None] * (0.9 + 0.2 * hashed(np.floor(v[:, 1] / rise) * 3.1))[:, None]
# Queens and gods stand in relief on the gate towers: seen from here, rows of darker lines.
c = c * np.clip(0.62 + 0.14 * v[:, 1:2], 0.62, 1)

turn = np.linspace(0, 2 * np.pi, 65)
far = np.linspace(0, 1, 16)[:, None]
x, z = 8.4 * far * np.sin(turn), 8.4 * far * np.cos(turn) + 0.8
drift = 0.55 * np.exp(-(((np.maximum(np.abs(x), np.abs(z)) - 4.4) / 0.8) ** 2)) * (0.4 + 0.8 * grain(np.stack([x, 0 * x, z], -1), 0.35, 3)) * (z < 4)
sand = np.stack([x, 0.02 + drift + 0.05 * np.sin(2.2 * x + 0.7 * z) - 0.25 * far**8, z], -1)
w, g, m, _ = grid(sand, closed=True)
up = m[:, 1].mean() < 0
if up:
    g, m = g[:, ::-1].copy(), -m
ground = mix(color("#d3a068"), color("#e3b880"), np.clip(2 * grain(w, 0.7) - 0.5, 0, 1))
near = np.clip((np.maximum(np.abs(w[:, 0]), np.abs(w[:, 2])) - 4.1) / 1.3, 0.45, 1)
hand_over(
    sys.argv[1],
    [(v, f, n, c, 10**6), (w, g, m, ground * near[:, None], 10**6)],
    roughness=0.92,
    labels=[("steeper than those of Giza", (2.2, 5, 2.2)), ("chapel for offerings", (0.8, 1.6, 5.6)), ("gate towers", (-1.2, 2.9, 6.8)), ("the tip, put back", (0, 10.9, 0))],
)
