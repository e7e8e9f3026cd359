"""
A jar with a stirrup handle and a lid that locks by a turn, stuccoed and painted: after vessel 15 of tomb 19 at Rio Azul (Hall
et al., American Antiquity 55, 1990).
"""
import sys

import numpy as np
from field import Shape, blur, surface
from shade import color, grain, hand_over, mix, weathered
from sheets import evenly, grid, round_, wrap

BODY = [(0.046, 0.062), (0.058, 0.056), (0.076, 0.042), (0.0865, 0.016), (0.086, -0.012), (0.077, -0.04), (0.062, -0.06), (0.052, -0.066), (0.001, -0.067)]
profile = evenly(BODY, 28)
points = wrap(round_(1, 1), profile, 57)
v, f, n, u = grid(points, closed=True)
u[:, 1] = np.clip((0.066 - v[:, 1]) / 0.13, 0, 1)

h = 0.0013
s = Shape(h)
# The lid: a knob with two lugs that slide under catches, and the handle that both share.
s.drum((0, 0.068, 0), (0.05, 0.05), 0.008, 0.003).drum((0, 0.0795, 0), (0.041, 0.041), 0.0055, 0.003, k=0.003)
s.rope([(-0.043, 0.076, 0), (-0.049, 0.106, 0), (-0.033, 0.137, 0), (0, 0.148, 0), (0.033, 0.137, 0), (0.049, 0.106, 0), (0.043, 0.076, 0)], [0.0098, 0.0092, 0.0092, 0.0098], k=0.006, flat=((0, 0, 1), 1.35))
for side in (1, -1):
    s.block((side * 0.012, 0.068, side * 0.053), (0.013, 0.0055, 0.007), 0.002, k=0.002)
    s.block((side * -0.012, 0.0615, side * 0.0545), (0.013, 0.005, 0.006), 0.002, k=0.002)
d, lo, h = s.field()
d = blur(d, 1)
w, g, m = surface(d, lo, h)
c = weathered(d, lo, h, w, m, ("#b2754b", "#cf9468"), "#e6c49c", 0.03, "#8f5433", 40)
# Spots like a jaguar's on the handle, on what is left of the stucco.
left = np.clip(4 * grain(w + 3, 34) - 1.5, 0, 1) * (w[:, 1] > 0.083)
c = mix(c, color("#ead9b4"), left)
spots = np.clip(9 * (grain(w, 150, 1) - 0.32), 0, 1) * left
c = mix(c, color("#4a2418"), spots * 0.9)
hand_over(
    sys.argv[1],
    [(v, f, n, 1.0, 10**6, u), (w, g, m, c, 6000)],
    roughness=0.75,
    labels=[("the lid locks by a turn", (0.012, 0.068, 0.058)), ("this sign says “kakaw”: cacao", (0.043, -0.004, 0.075)), ("handle with a jaguar’s spots", (-0.035, 0.138, 0.008)), ("stucco, flaking off", (-0.06, -0.02, 0.06))],
)
