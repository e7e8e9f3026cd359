"""
A box of red cedar, about 50 cm high: its four sides are one plank, notched, steamed and bent at three corners, and sewn at
the fourth; bottom and lid are pieces of their own (the way of making after H. Stewart, Cedar, 1984).
"""
import sys

import numpy as np
from field import Shape, blur, surface
from shade import color, grain, hand_over, weathered
from sheets import grid

HALF, HIGH = 0.2, 0.225
t = np.linspace(0, 1, 17)
side = []
# From the sewn corner, behind at the left, around over the left side, the front and the right side.
for a, b in (((-1, -1), (-1, 1)), ((-1, 1), (1, 1)), ((1, 1), (1, -1)), ((1, -1), (-1, -1))):
    p = np.array(a) * (1 - t[:, None]) + np.array(b) * t[:, None]
    side.append(p[:-1] if len(side) < 3 else p)
section = np.concatenate(side) * HALF
square = np.abs(section) / HALF
round_off = np.clip((square.min(1) - 0.9) / 0.1, 0, 1) ** 2
section *= (1 - 0.045 * round_off)[:, None]
up = np.linspace(1, -1, 13)
profile = np.stack([1 + 0.02 * (1 - up**2), up * HIGH], 1)
points = np.zeros((len(up), len(section), 3))
points[..., 0], points[..., 2], points[..., 1] = profile[:, :1] * section[:, 0], profile[:, :1] * section[:, 1], profile[:, 1:]
v, f, n, u = grid(points)
h = 0.0042
s = Shape(h).block((0, HIGH + 0.022, 0), (HALF + 0.022, 0.024, HALF + 0.022), 0.008).block((0, HIGH + 0.046, 0), (HALF - 0.012, 0.012, HALF - 0.012), 0.008, k=0.012)
s.block((0, -HIGH - 0.012, 0), (HALF + 0.014, 0.02, HALF + 0.014), 0.006)
d, lo, h = s.field()
d = blur(d, 1)
w, g, m = surface(d, lo, h)
c = weathered(d, lo, h, w, m, ("#7d4a2c", "#a9714a"), "#cf9d72", 0.05, "#5f361f", 14)
lines = 0.5 + 0.5 * np.sin(w[:, 2] * 420 + 5 * grain(w * [0.2, 1, 1], 22))
c = c * (0.86 + 0.2 * lines[:, None])
# White snail shells are set into the front of the lid.
for at in np.linspace(-0.17, 0.17, 9):
    c = np.where(((np.hypot(w[:, 0] - at, (w[:, 1] - HIGH - 0.022) * 1.1) < 0.0085) & (w[:, 2] > HALF + 0.016))[:, None], color("#f2ead8"), c)
hand_over(
    sys.argv[1],
    [(v, f, n, 1.0, 10**6, u), (w, g, m, c, 4500)],
    roughness=0.7,
    facing=0.12,
    labels=[("one plank, bent at the corners", (0.2, 0.08, 0.198)), ("face in black and red", (-0.04, -0.02, 0.205)), ("sewn at this corner", (-0.198, 0.02, -0.198)), ("lid", (0.06, 0.28, 0.1))],
)
