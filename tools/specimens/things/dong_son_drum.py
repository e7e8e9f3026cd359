"""
A bronze drum of Dong Son type: plate 79 cm across, 63 cm high, a bulging shoulder, a straight waist, a foot that widens, and
four double handles (measures of the drum from Ngoc Lu, National Museum of History, Hanoi).
"""
import sys

import numpy as np
from field import sweep, together
from shade import color, grain, hand_over, mix
from sheets import evenly, grid, placed

turn = np.linspace(0, 2 * np.pi, 97)[None]
far = np.linspace(0, 1, 9)[:, None]
plate = np.stack([0.395 * far * np.sin(turn), 0.315 + 0 * far * turn, 0.395 * far * np.cos(turn)], -1)
v, f, n, _ = grid(plate[::-1], closed=True)
n = np.tile([0.0, 1, 0], (len(v), 1))
f = f[:, ::-1].copy()
r = far[::-1]
u = np.stack([0.5 + 0.496 * r * np.sin(turn), 0.375 + 0.372 * r * np.cos(turn)], -1).reshape(-1, 2)
# Does a triangle look up?
a, b, c = v[f[:, 0]], v[f[:, 1]], v[f[:, 2]]
down = np.cross(b - a, c - a)[:, 1] < 0
f[down] = f[down][:, ::-1]
parts = [(v, f, n, 1.0, 10**6, u)]

PROFILE = [(0.395, 0.315), (0.405, 0.302), (0.424, 0.26), (0.432, 0.21), (0.42, 0.15), (0.385, 0.1), (0.345, 0.075), (0.33, 0.055), (0.325, -0.05), (0.328, -0.15), (0.338, -0.17), (0.37, -0.235), (0.402, -0.3), (0.405, -0.315)]
line = evenly(PROFILE, 25)
for quarter in range(4):
    t = np.linspace(quarter, quarter + 1, 19)[None] * np.pi / 2
    p = np.stack([line[:, :1] * np.sin(t), line[:, 1:] + 0 * t, line[:, :1] * np.cos(t)], -1)
    v, f, n, u = grid(p)
    parts.append((v, f, n, 1.0, 10**6, placed(u, quarter / 4, 0.757, quarter / 4 + 0.25, 0.998)))
# Inside it is hollow and dark.
t = np.linspace(0, 2 * np.pi, 41)[None]
p = np.stack([(line[::3, :1] - 0.012) * np.sin(t), line[::3, 1:] - 0.004 + 0 * t, (line[::3, :1] - 0.012) * np.cos(t)], -1)
v, f, n, _ = grid(p[:, ::-1], closed=True)
parts.append((v, f, n, color("#38402c"), 10**6))

loops = []
for middle in (0.5, 2.64, 3.64, 5.78):
    for off in (-0.055, 0.055):
        a = middle + off
        out = np.array([np.sin(a), 0, np.cos(a)])
        path = [out * 0.412 + [0, 0.14, 0], out * 0.455 + [0, 0.115, 0], out * 0.452 + [0, 0.03, 0], out * 0.405 + [0, -0.035, 0], out * 0.325 + [0, -0.05, 0]]
        loops.append(sweep(path, [0.0095, 0.0095], sides=6, count=16, wide=(np.cross(out, [0, 1, 0]), 1.7)))
v, f, n = together(*loops)
parts.append((v, f, n, mix(color("#6d8a5c"), color("#a58a4a"), np.clip(2 * grain(v, 20) - 0.5, 0, 1)), 10**6))
hand_over(
    sys.argv[1],
    parts,
    roughness=0.45,
    metal=0.55,
    labels=[("star of fourteen rays", (0, 0.317, 0.03)), ("bulging shoulder", (0.38, 0.2, 0.2)), ("double handles", (0.25, 0.04, 0.42)), ("open below", (-0.28, -0.31, 0.28))],
)
