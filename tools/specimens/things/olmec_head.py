"""
A colossal head of basalt, 2.85 m high, its back flat, as the first one from San Lorenzo (measures after Coe and Diehl, In the
Land of the Olmec, 1980). The face is nobody's.
"""
import sys

import numpy as np
from field import Shape, blur, surface
from shade import grain, hand_over, weathered, worn

STEP = 0.02
s = Shape(STEP)
s.ball((0, 0.02, -0.05), (0.98, 1.24, 0.92)).ball((0, -0.55, 0.12), (0.93, 0.78, 0.84), k=0.25)
for side in (1, -1):
    # Full cheeks, and folds from the nose to the mouth.
    s.ball((side * 0.5, -0.36, 0.56), (0.4, 0.42, 0.36), k=0.2)
s.ball((0, -1.06, 0.55), (0.42, 0.24, 0.3), k=0.2)
s.ball((0, -0.62, 0.66), (0.52, 0.3, 0.28), k=0.18)
# The brow hangs over the eyes.
s.rope([(-0.82, 0.12, 0.5), (-0.46, 0.26, 0.8), (-0.14, 0.2, 0.93), (0, 0.12, 0.95), (0.14, 0.2, 0.93), (0.46, 0.26, 0.8), (0.82, 0.12, 0.5)], [0.09, 0.12, 0.11, 0.12, 0.09], k=0.1)
for side in (1, -1):
    s.ball((side * 0.4, 0.0, 0.96), (0.3, 0.17, 0.17), k=0.1, how="cut")
    s.ball((side * 0.4, -0.01, 0.735), (0.235, 0.125, 0.135), k=0.03)
    upper = [(0.14, -0.04, 0.86), (0.28, 0.085, 0.88), (0.46, 0.09, 0.84), (0.64, -0.01, 0.68)]
    lower = [(0.14, -0.05, 0.86), (0.3, -0.14, 0.87), (0.48, -0.125, 0.81), (0.64, -0.02, 0.68)]
    s.rope([(side * x, y, z) for x, y, z in upper], [0.03, 0.05, 0.052, 0.032], k=0.03)
    s.rope([(side * x, y, z) for x, y, z in lower], [0.025, 0.034, 0.034, 0.025], k=0.03)
    s.ball((side * 0.38, -0.01, 0.885), (0.075, 0.075, 0.03), k=0.012, how="cut")
# A broad flat nose.
s.bone((0, 0.1, 0.9), (0, -0.22, 1.0), 0.1, 0.16, k=0.09)
for side in (1, -1):
    s.ball((side * 0.185, -0.3, 0.94), (0.16, 0.125, 0.14), k=0.06)
    s.ball((side * 0.115, -0.385, 1.04), (0.062, 0.04, 0.07), k=0.03, how="cut")
# The lips: thick, the upper one arched, the corners drawn down.
s.rope([(-0.46, -0.79, 0.74), (-0.26, -0.62, 0.92), (-0.08, -0.575, 1.0), (0, -0.6, 1.0), (0.08, -0.575, 1.0), (0.26, -0.62, 0.92), (0.46, -0.79, 0.74)], [0.06, 0.105, 0.11, 0.105, 0.06], k=0.04)
s.rope([(-0.42, -0.83, 0.75), (-0.2, -0.85, 0.91), (0, -0.85, 0.95), (0.2, -0.85, 0.91), (0.42, -0.83, 0.75)], [0.06, 0.11, 0.12, 0.11, 0.06], k=0.04)
s.rope([(-0.43, -0.81, 0.83), (-0.2, -0.72, 1.03), (0, -0.71, 1.08), (0.2, -0.72, 1.03), (0.43, -0.81, 0.83)], [0.024, 0.036, 0.024], k=0.025, how="cut")
# The helmet: a cap, a band around it, flaps over the ears.
cap = Shape(STEP).ball((0, 0.42, -0.05), (1.06, 1.03, 1.0)).half((0, 0.36, 0), (0, -1, 0.0), k=0.04)
s.add(cap, [-1.1, 0.3, -1.1], [1.1, 1.5, 1.0], 0.03, "join")
ring = [(1.06 * np.sin(a), 0.46 + 0.03 * np.cos(a), -0.04 + 1.0 * np.cos(a)) for a in np.linspace(0, 2 * np.pi, 25)]
s.rope(ring, [0.1, 0.1], k=0.03, count=72, flat=((0, 1, 0), 1.35))
for side in (1, -1):
    s.block((side * 0.985, -0.08, 0.1), (0.1, 0.5, 0.24), 0.07, k=0.06)
    s.drum((side * 1.06, -0.34, 0.12), (0.15, 0.15), 0.06, 0.03, k=0.02, turn=np.array([[0, 1, 0], [1, 0, 0], [0, 0, 1]], float))
    s.ball((side * 1.13, -0.34, 0.12), 0.055, k=0.01, how="cut")
    s.rope([(side * 0.5, 0.6, 0.86), (side * 0.46, 1.0, 0.66), (side * 0.3, 1.32, 0.3)], [0.045, 0.045], k=0.03)
# On its front a knot of cords.
s.ball((0, 0.78, 0.88), (0.24, 0.21, 0.1), k=0.04)
s.ball((0, 0.78, 0.97), (0.1, 0.09, 0.06), k=0.03, how="cut")
s.half((0, 0, -0.66), (0, 0, -1), k=0.08).half((0, -1.27, 0), (0, -1, 0), k=0.06)


def rough(p):
    return 0.022 * (grain(p, 7, 4) - 0.45) + 0.05 * np.clip(grain(p, 4, 2) - 0.55, 0, 1)


d, lo, h = s.whole(worn(0.09, rough)).field()
d = blur(d, 1)
v, f, n = surface(d, lo, h)
c = weathered(d, lo, h, v, n, ("#6b645a", "#857c6f"), "#a89e8e", 0.5, "#4f4a41", 1.6)
hand_over(
    sys.argv[1],
    [(v, f, n, c, 11500)],
    roughness=0.88,
    facing=0.25,
    labels=[("helmet with a band", (0.55, 0.5, 0.86)), ("heavy lids", (-0.4, 0.07, 0.88)), ("corners of the mouth drawn down", (0.44, -0.8, 0.82)), ("flat behind", (-0.5, -0.2, -0.66))],
)
