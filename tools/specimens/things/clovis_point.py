"""
A Clovis point of red chert, 118 × 36 × 8 mm: within the range of measured points (Bradley, Collins and Hemmings, Clovis
Technology, 2010). Its base is hollow, and a long flake was taken from it on each side for the shaft.
"""
import sys

import numpy as np
from knapping import Face, ridges, stone
from shade import color, grain, hand_over, hashed, mix, openness

STEP = 0.00042
LONG, WIDE, THICK = 0.118, 0.036, 0.0084
axes = [np.arange(-m, m + STEP, STEP) for m in (0.0205, 0.0625, 0.0062)]
X, Y = np.meshgrid(axes[0], axes[1], indexing="ij")


def half(y):
    """Half its width: straight sides below, bent in to the tip."""
    s = np.clip((y + LONG / 2) / LONG, 0, 1)
    return 0.5 * WIDE * np.clip(0.84 + 0.5 * s - 0.62 * s**2 - 0.72 * np.clip(s - 0.42, 0, 1) ** 2 * 2.2, 0, 1) * np.clip((1 - s) / 0.06, 0, 1) ** 0.55


def face(seed):
    r = np.random.default_rng(seed)
    w = np.maximum(half(Y), 1e-5)
    q = np.abs(X) / w
    body = THICK / 2 * np.sign(1 - q) * np.abs(1 - np.minimum(q, 2) ** 2.2) ** 0.62
    # The base curves up between two ears.
    hollow = Y + LONG / 2 - 0.0052 * np.clip(1 - (X / 0.0135) ** 2, 0, 1)
    own = Face(X, Y, np.minimum(body, 1.1 * hollow))
    number = 1
    # Flakes from each edge reach the middle and beyond, evenly, one beside the other.
    for side in (-1, 1):
        y = -LONG / 2 + 0.006
        while y < LONG / 2 - 0.006:
            p = np.array([side * half(np.array(y)), y])
            own.strike(p, (p[0] - side * 0.02, p[1] + 0.004 * r.uniform(-1, 1.4)), 0.9 * half(np.array(y)) + 0.003, r.uniform(0.2, 0.27), r.uniform(0.011, 0.019), r.uniform(-0.12, 0.12), 0.0002, number, 0.00003)
            number += 1
            y += r.uniform(0.0062, 0.0095)
    for side in (-1, 1):
        for i in range(52):
            y = -LONG / 2 + 0.004 + i * 0.0021 + r.uniform(-0.0006, 0.0006)
            p = np.array([side * half(np.array(y)), y])
            own.strike(p, (0, y), r.uniform(0.001, 0.0024), r.uniform(0.4, 0.6), r.uniform(0.003, 0.007), 0, 0, 300 + i, 0)
    # The flute, from the base to a third of the length.
    own.strike(np.array([0.0005, -LONG / 2 + 0.0035]), (0, 0), 0.037, 0.012, 0.0145, 0, 0.0003, 900, 0.00004)
    return own


d, lo, v, f, n, by = stone(face(5), face(12), axes, STEP)
c = mix(color("#8c3b24"), color("#b5653c"), np.clip(2.4 * grain(v, 60) - 0.7, 0, 1))
c = mix(c, color("#d9b08a"), np.clip(3.4 * grain(v * [1, 0.3, 1] + 3, 90) - 1.95, 0, 1) * 0.75)
# Red ocher has stayed in the scars.
c = c * (0.82 + 0.34 * hashed(by * 5.3 + 1)[:, None]) * (0.9 + 0.2 * grain(v, 900, 2)[:, None])
c = mix(c, color("#e6c3a0"), np.clip(1.5 * ridges(d, lo, STEP, v, n, 0.0009), 0, 1) * 0.5)
c = mix(c, color("#7a1f14"), np.clip(0.75 - openness(d, lo, STEP, v, n, 0.004), 0, 1) * 0.8)
hand_over(
    sys.argv[1],
    [(v, f, n, c, 10500)],
    roughness=0.42,
    facing=0.35,
    labels=[("groove for the shaft", (0.001, -0.04, 0.002)), ("hollow base", (0, -0.054, 0)), ("flakes from both edges", (0.01, 0.014, 0.003))],
)
