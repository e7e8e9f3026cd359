"""
A head of fired clay in the manner of Nok: eyes that swell in a triangle with a pierced pupil, arched brows, hair in buns
(features after Breunig, ed., Nok: African Sculpture in Archaeological Context, 2014). 26 cm high.
"""
import math
import sys

import numpy as np
from field import F, Shape, along, blur, melt, surface, unit
from shade import color, grain, hand_over, mix, weathered, worn

V = np.array
STEP = 0.00125
s = Shape(STEP)
# A tall head on a hollow neck.
s.ball((0, 0.020, -0.004), (0.058, 0.078, 0.062)).ball((0, -0.030, 0.010), (0.050, 0.056, 0.050), k=0.03)
s.ball((0, -0.070, 0.036), (0.026, 0.019, 0.022), k=0.022)
s.bone((0, -0.070, -0.008), (0, -0.150, -0.012), 0.041, 0.046, k=0.018)
for side in (1, -1):
    s.ball((side * 0.030, -0.030, 0.036), (0.024, 0.026, 0.022), k=0.02)
    # The eye: a swelling triangle, its point down, in a raised rim.
    s.ball((side * 0.027, 0.002, 0.0515), (0.0185, 0.0145, 0.0085), k=0.005)
    brow = [(0.0050, 0.0215, 0.0605), (0.0160, 0.0330, 0.0585), (0.0320, 0.0350, 0.0500), (0.0490, 0.0225, 0.0350)]
    s.rope([(side * x, y, z) for x, y, z in brow], [0.0022, 0.0030, 0.0030, 0.0016], k=0.0025)
    # The ear: a ring, low on the head.
    ear = [(0.0545, 0.0080, -0.004), (0.0640, 0.0040, -0.010), (0.0645, -0.0130, -0.010), (0.0560, -0.0220, -0.002)]
    s.rope([(side * x, y, z) for x, y, z in ear], [0.0042, 0.0048, 0.0046, 0.0040], k=0.005)
s.bone((0, 0.0170, 0.0570), (0, -0.0180, 0.0680), 0.0062, 0.0098, k=0.008)
for side in (1, -1):
    s.ball((side * 0.0105, -0.0205, 0.0640), (0.0080, 0.0062, 0.0080), k=0.005)
# The lips, thick and parted.
s.ball((0, -0.0440, 0.0530), (0.0270, 0.0150, 0.0120), k=0.010)
s.rope([(-0.0230, -0.0430, 0.0530), (-0.0100, -0.0375, 0.0640), (0, -0.0385, 0.0655), (0.0100, -0.0375, 0.0640), (0.0230, -0.0430, 0.0530)], [0.0030, 0.0048, 0.0044, 0.0048, 0.0030], k=0.003)
s.rope([(-0.0220, -0.0460, 0.0530), (0, -0.0525, 0.0640), (0.0220, -0.0460, 0.0530)], [0.0030, 0.0056, 0.0030], k=0.003)
s.rope([(-0.0190, -0.0440, 0.0590), (0, -0.0450, 0.0700), (0.0190, -0.0440, 0.0590)], [0.0012, 0.0019, 0.0012], k=0.0015, how="cut")
# A band around the hair, and the hair in coiled buns.
ring = [(0.0600 * math.sin(a), 0.0440 + 0.0050 * math.cos(a), -0.004 + 0.0640 * math.cos(a)) for a in np.linspace(0, 2 * math.pi, 15)]
s.rope(ring, [0.0046, 0.0046], k=0.003, count=60)
buns = [((0, 0.098, -0.002), 0.0265, 0.030), ((0.044, 0.078, 0.010), 0.0185, 0.021), ((-0.044, 0.078, 0.010), 0.0185, 0.021), ((0.030, 0.076, -0.044), 0.0185, 0.021), ((-0.030, 0.076, -0.044), 0.0185, 0.021), ((0, 0.078, 0.044), 0.0165, 0.019)]
for c, r, up in buns:
    c = V(c)
    out = unit(c - V([0, 0.03, -0.004]))
    s.ball(c, (r, up, r), k=0.005, turn=along(out)).ball(c + out * up * 0.95, r * 0.34, k=0.004)
    a = unit(np.cross(out, [0.2, 0.1, 1]))
    b = np.cross(out, a)
    for q in (-0.45, 0.0, 0.42):
        rr = r * math.sqrt(1 - q * q) * 1.02
        s.rope([c + out * up * q + rr * (math.cos(t) * a + math.sin(t) * b) for t in np.linspace(0, 2 * math.pi, 11)], [0.0013, 0.0013], k=0.0016, count=33, how="cut")
for i in range(20):
    a = 2 * math.pi * i / 20
    s.ball((0.0445 * math.sin(a), -0.108 + 0.004 * math.cos(a), -0.010 + 0.0445 * math.cos(a)), (0.0078, 0.0062, 0.0062), k=0.0015)
# Pierced: pupils, nostrils, ears. Hollow inside, broken below.
for side in (1, -1):
    s.bone((side * 0.0275, 0.0035, 0.075), (side * 0.025, 0.0035, 0.030), 0.005, k=0.001, how="cut")
    s.bone((side * 0.0060, -0.034, 0.070), (side * 0.0055, -0.010, 0.060), 0.0026, k=0.001, how="cut")
    s.bone((side * 0.080, -0.0045, -0.008), (side * 0.050, -0.0045, -0.006), 0.0036, k=0.002, how="cut")
s.bone((0, -0.02, -0.006), (0, -0.20, -0.012), 0.026, 0.036, k=0.004, how="cut")


EYE = V([(0.0065, 0.0150), (0.0460, 0.0140), (0.0270, -0.0180)])


def rim(p):
    """1 on the three straight lines around an eye, wherever the face is there."""
    q = np.stack([np.abs(p[..., 0]), p[..., 1]], -1)
    away = 1.0
    for a, b in zip(EYE, np.roll(EYE, -1, 0)):
        t = np.clip(((q - a) @ (b - a)) / ((b - a) @ (b - a)), 0, 1)[..., None]
        away = np.minimum(away, np.linalg.norm(q - a - t * (b - a), axis=-1))
    return np.exp(-((away / 0.0017) ** 2)) * (p[..., 2] > 0.025)


def broken(d, x, y, z):
    edge = -0.134 + 0.010 * np.sin(x * 70 + 1) + 0.007 * np.sin(z * 95 + 2) + 0.0025 * np.sin(x * 260 + z * 190)
    return -melt(-d, (y - edge).astype(F) * F(0.8), F(0.0015))


def rough(p):
    return -0.0034 * rim(p) + 0.0011 * (grain(p, 150, 3) - 0.45) + 0.0035 * np.clip(grain(p, 330, 2) - 0.52, 0, 1)


d, lo, h = s.whole(broken).whole(worn(0.006, rough)).field()
d = blur(d, 1)
v, f, n = surface(d, lo, h)
c = weathered(d, lo, h, v, n, ("#74391f", "#945535"), "#a8754e", 0.035, "#33231b")
c = mix(c, color("#b99a74"), np.clip(8 * (grain(v + 9, 700, 1) - 0.4), 0, 1) * 0.3)
hand_over(
    sys.argv[1],
    [(v, f, n, c, 12000)],
    roughness=0.85,
    facing=0.2,
    labels=[("eye like a triangle, its pupil pierced", (0.0255, 0.004, 0.060)), ("hair in buns", (-0.044, 0.092, 0.014)), ("hollow neck, broken off", (0.03, -0.125, 0.03))],
)
