"""
A winged jar in gold luster and blue: 135 cm high, as the jar of the gazelles in the Alhambra's museum. Its foot is too narrow
to stand on: it leaned in a niche or stood in a ring.
"""
import sys

import numpy as np
from field import Shape, blur, surface
from shade import color, grain, hand_over, mix
from sheets import evenly, grid, round_, wrap

BODY = [(0.135, 0.675), (0.128, 0.655), (0.098, 0.6), (0.083, 0.5), (0.079, 0.4), (0.095, 0.335), (0.15, 0.28), (0.235, 0.2), (0.298, 0.09), (0.315, -0.02), (0.3, -0.14), (0.255, -0.28), (0.19, -0.42), (0.13, -0.54), (0.098, -0.62), (0.1, -0.655), (0.118, -0.675)]
profile = evenly(BODY, 46)
points = wrap(round_(1, 1), profile, 57)
v, f, n, u = grid(points, closed=True)
# The neck has eight flat sides.
neck = np.clip((v[:, 1] - 0.33) / 0.06, 0, 1) * np.clip((0.66 - v[:, 1]) / 0.04, 0, 1)
angle = np.arctan2(v[:, 0], v[:, 2])
v[:, [0, 2]] *= (1 - 0.07 * neck * np.abs(np.sin(4 * angle)))[:, None]
u[:, 1] = (0.675 - v[:, 1]) / 1.35
u[:, 1] = np.interp(u[:, 1], [0, 0.25, 0.36, 0.74, 1], [0, 0.235, 0.32, 0.74, 1])

h = 0.0055
s = Shape(h)
for side in (1, -1):
    # Flat as wings, with a point above and a long foot on the shoulder.
    edge = [(0.075, 0.52), (0.15, 0.575), (0.225, 0.57), (0.262, 0.5), (0.268, 0.4), (0.262, 0.3), (0.25, 0.2)]
    s.rope([(side * x, y, 0) for x, y in edge], [0.012, 0.019, 0.026, 0.03, 0.029, 0.03, 0.034], k=0.01, count=40, flat=((0, 0, 1), 0.55))
    inner = [(0.085, 0.46), (0.15, 0.515), (0.2, 0.49), (0.222, 0.41), (0.222, 0.3), (0.205, 0.225)]
    s.rope([(side * x, y, 0) for x, y in inner], [0.016, 0.024, 0.03, 0.03, 0.03, 0.036], k=0.012, count=36, flat=((0, 0, 1), 0.42))
d, lo, h = s.field()
d = blur(d, 1)
w, g, m = surface(d, lo, h)
x = np.abs(w[:, 0])
gold, blue, white = color("#a8742c"), color("#2c4f86"), color("#ede0c4")
stem = 0.5 + 0.5 * np.sin(w[:, 1] * 95 + 14 * np.sin(x * 40))
c = mix(mix(white, gold, np.clip(5 * stem - 2.6, 0, 1)), blue, np.clip(5 * (0.5 + 0.5 * np.sin(w[:, 1] * 95 + 2 + x * 60)) - 3.7, 0, 1))
rim = np.abs(m[:, 2]) < 0.55
c = np.where(rim[:, None], gold, c) * (0.9 + 0.2 * grain(w, 60)[:, None])
hand_over(
    sys.argv[1],
    [(v, f, n, 1.0, 10**6, u), (w, g, m, c, 3600)],
    roughness=0.28,
    facing=0.35,
    metal=0.1,
    labels=[("handles like wings", (0.262, 0.45, 0.01)), ("“good fortune and prosperity”", (0.0, 0.19, 0.245)), ("gazelles", (0.14, -0.03, 0.285)), ("gold luster, fired a third time", (-0.2, -0.2, 0.19))],
)
