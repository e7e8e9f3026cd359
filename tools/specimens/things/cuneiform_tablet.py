"""A letter on clay, 116 × 50 × 26 mm, as the museum that keeps Nanni's letter measured it (UET V 81)."""
import sys

import numpy as np
from shade import grain, hand_over
from sheets import evenly, grid, round_, wrap

t = np.linspace(0, np.pi, 200)
c, s = np.cos(t), np.sin(t)
r = (np.abs(s) ** 4.6 + np.abs(c) ** 4.6) ** (-1 / 4.6)
profile = evenly(np.stack([0.03 * r * s, 0.058 * r * c], 1), 44)
profile[:, 0] /= 0.03
points = wrap(round_(0.025, 0.013, 3.8), profile, 61)
# A hand shaped it.
points *= 1 + 0.035 * (grain(points + 1, 26, 2) - 0.4)[..., None]
points[:, -1] = points[:, 0]
v, f, n, u = grid(points, closed=True)
hand_over(
    sys.argv[1],
    [(v, f, n, 1.0, 10**6, u)],
    roughness=0.85,
    facing=0.4,
    labels=[("to Ea-nasir", (0.012, 0.047, 0.011)), ("Nanni, who complains", (-0.006, 0.029, 0.013)), ("lines run on over the edge", (0.024, -0.018, 0.004))],
)
