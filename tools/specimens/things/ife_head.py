"""
A head of brass in the manner of Ife, life-size, 30 cm high: fine lines from the brow to the neck, small holes along the hair
and around the mouth (F. Willett, Ife in the History of West African Sculpture, 1967). The face is nobody's.
"""
import sys

import numpy as np
from faces import face, sculpted
from field import Shape
from shade import hand_over, openness
from sheets import around

STEP = 0.00165
s = Shape(STEP)
face(s)
s.bone((0, -0.055, -0.016), (0, -0.15, -0.02), 0.046, 0.05, k=0.02, flat=((0, 0, 1), 1.06))
# Creases of a well-fed neck.
for y in (-0.088, -0.106, -0.124):
    s.rope([(0.051 * np.sin(a), y + 0.004 * np.cos(a), -0.018 + 0.054 * np.cos(a)) for a in np.linspace(-2.2, 2.2, 15)], [0.0012, 0.0017, 0.0012], k=0.003, how="cut")
s.bone((0, -0.03, -0.016), (0, -0.2, -0.02), 0.036, 0.043, k=0.004, how="cut")
s.half((0, -0.148, 0), (0, -1, 0), k=0.002)
d, lo, h, v, f, n = sculpted(s)
shade = np.minimum(openness(d, lo, h, v, n, 0.012), 0.25 + openness(d, lo, h, v, n, 0.035))
c = np.repeat((0.34 + 0.66 * np.clip(1.2 * shade, 0, 1))[:, None], 3, 1)
v, f, n, c, u = around(v, f, n, c, 0.13, -0.15)
hand_over(
    sys.argv[1],
    [(v, f, n, c, 10500, u)],
    roughness=0.4,
    facing=0.25,
    metal=0.55,
    labels=[("lines over the whole face", (0.04, -0.02, 0.072)), ("holes along the hair", (-0.03, 0.083, 0.06)), ("holes around the mouth", (-0.024, -0.058, 0.07)), ("creased neck", (0.03, -0.107, 0.03))],
)
