"""
The bone from Ishango: 10 cm long, a chip of quartz in one end, 168 cuts in three columns, in the groups that de Heinzelin
read (Scientific American, June 1962).
"""
import sys

import numpy as np
from field import Shape, curve, surface
from shade import color, grain, hand_over, mix
from sheets import grid

ROWS, COLUMNS = 60, 33
up = np.linspace(0, 1, ROWS)
# Thicker at both ends, a little bent, flattened behind.
thick = np.interp(up, [0, 0.03, 0.1, 0.3, 0.55, 0.8, 0.93, 0.98, 1], [0.0032, 0.0052, 0.0062, 0.0055, 0.0053, 0.0059, 0.0072, 0.0066, 0.003])
line = curve([(0.0008, 0.047, 0), (-0.0006, 0.016, 0.0008), (0.0006, -0.018, 0.0008), (-0.0008, -0.048, -0.0004)], ROWS)
t = np.linspace(-np.pi, np.pi, COLUMNS)
uneven = 1 + 0.05 * np.sin(2 * t + 0.6) + 0.03 * np.sin(3 * t + 4 * up[:, None])
flat = np.where(np.cos(t) < 0, 0.8, 0.94)
points = line[:, None] + np.stack([thick[:, None] * uneven * np.sin(t), 0 * uneven, thick[:, None] * uneven * flat * np.cos(t)], -1)
v, f, n, u = grid(points, closed=True)
caps = []
for row, turn in ((0, 1), (ROWS - 1, -1)):
    rim = points[row, :-1]
    w = np.concatenate([rim, [rim.mean(0) + [0, 0.0006 * turn, 0]]])
    k = np.arange(len(rim))
    g = np.stack([k, (k + 1) % len(rim), 0 * k + len(rim)], 1)
    caps.append((w, g if turn > 0 else g[:, ::-1], np.tile([0.0, turn, 0], (len(w), 1)), color("#4f3520"), 10**6))
tip = Shape(0.0003).block((0.0006, 0.0482, 0), (0.0027, 0.003, 0.0014), 0.0003)
tip.half((0.0026, 0.0502, 0), (0.9, 0.6, 0.2)).half((-0.0012, 0.0504, 0), (-0.8, 0.7, -0.3))
d, lo, h = tip.field()
w, g, m = surface(d, lo, h)
quartz = mix(color("#f1ede6"), color("#c7c2bb"), grain(w, 700)) * (0.8 + 0.3 * np.clip(m[:, 1:2], 0, 1))
hand_over(
    sys.argv[1],
    [(v, f, n, 1.0, 10**6, u), *caps, (w, g, m, quartz, 400)],
    roughness=0.55,
    facing=0.45,
    labels=[("chip of quartz", (0.0006, 0.051, 0)), ("3 cuts, then 6", (0, 0.036, 0.006)), ("11, 21, 19, 9", (0.0045, 0.0, 0.0035)), ("11, 13, 17, 19", (-0.0045, -0.014, 0.0035))],
)
