"""
A rider of fired clay from the Inner Niger Delta, long straight limbs, a beard, a cap, a quiver, and a horse with
bridle and bells. 70.5 × 15.2 × 45.7 cm, as the one in the National Museum of African Art, Washington.
"""
import sys

import numpy as np
from faces import sculpted
from field import Shape
from shade import grain, hand_over, weathered, worn

s = Shape(0.0046)
# The horse: a barrel on four posts, a neck straight up, a long narrow head.
s.bone((0, 0.25, -0.15), (0, 0.26, 0.13), 0.066, 0.062, flat=((1, 0, 0), 0.88))
for side in (1, -1):
    for z in (-0.17, 0.135):
        s.bone((side * 0.036, 0.23, z), (side * 0.042, 0.02, z + 0.004), 0.031, 0.0215, k=0.016)
        s.drum((side * 0.042, 0.014, z + 0.008), (0.028, 0.032), 0.014, 0.006, k=0.004)
        for y in (0.075, 0.09):
            s.drum((side * 0.041, y, z + 0.003), (0.0275, 0.0275), 0.005, 0.003, k=0.002)
s.bone((0, 0.27, 0.14), (0, 0.45, 0.205), 0.054, 0.036, k=0.03, flat=((1, 0, 0), 0.8))
s.bone((0, 0.455, 0.2), (0, 0.385, 0.32), 0.036, 0.021, k=0.014, flat=((1, 0, 0), 0.82))
s.rope([(0, 0.5, 0.195), (0, 0.44, 0.155), (0, 0.35, 0.115)], [0.013, 0.014, 0.01], k=0.008)
for side in (1, -1):
    s.bone((side * 0.02, 0.478, 0.2), (side * 0.026, 0.52, 0.2), 0.0115, 0.006, k=0.004)
    s.ball((side * 0.0305, 0.438, 0.238), 0.0095, k=0.002)
    s.ball((side * 0.014, 0.392, 0.336), 0.005, k=0.002, how="cut")
s.rope([(-0.019, 0.376, 0.325), (0, 0.371, 0.342), (0.019, 0.376, 0.325)], [0.0028, 0.0028], k=0.002, how="cut")
# Bridle, breast strap with bells, saddle cloth.
for z, r in ((0.288, 0.0335), (0.225, 0.043)):
    y = 0.45 - (z - 0.2) * 0.58
    s.rope([(r * np.sin(a), y + r * 0.92 * np.cos(a), z + r * 0.5 * np.cos(a)) for a in np.linspace(0, 2 * np.pi, 11)], [0.0052, 0.0052], k=0.002, count=32)
s.rope([(0.064 * np.sin(a), 0.3 + 0.045 * np.cos(a), 0.158 - 0.052 * np.cos(a)) for a in np.linspace(0, 2 * np.pi, 15)], [0.0075, 0.0075], k=0.002, count=44)
for a in np.linspace(2.0, 4.28, 7):
    s.ball((0.069 * np.sin(a), 0.292 + 0.045 * np.cos(a), 0.166 - 0.052 * np.cos(a)), 0.0115, k=0.002)
s.rope([(0, 0.27, -0.21), (0, 0.2, -0.24), (0, 0.1, -0.238)], [0.017, 0.015, 0.011], k=0.008)
s.block((0, 0.292, -0.02), (0.072, 0.05, 0.062), 0.02, k=0.004)
# The rider sits stiff and long.
s.bone((0, 0.32, -0.02), (0, 0.52, -0.022), 0.043, 0.046, k=0.012, flat=((0, 0, 1), 0.8))
s.bone((-0.05, 0.522, -0.022), (0.05, 0.522, -0.022), 0.026, k=0.018)
s.bone((0, 0.53, -0.02), (0, 0.592, -0.014), 0.0245, 0.0225, k=0.008)
s.ball((0, 0.632, -0.002), (0.032, 0.046, 0.037), k=0.008)
for side in (1, -1):
    # Swelling eyes in a rim, as they all have.
    s.ball((side * 0.0155, 0.636, 0.0315), (0.0122, 0.0074, 0.0072), k=0.0015)
    s.rope([(side * 0.003, 0.636, 0.036), (side * 0.015, 0.6455, 0.037), (side * 0.0285, 0.636, 0.0265), (side * 0.015, 0.627, 0.037), (side * 0.003, 0.636, 0.036)], [0.002, 0.002], k=0.001, count=26)
    s.ball((side * 0.0325, 0.627, -0.002), (0.0065, 0.013, 0.008), k=0.003)
    # Arms with bracelets hold the reins.
    s.bone((side * 0.066, 0.515, -0.02), (side * 0.082, 0.415, 0.0), 0.0205, 0.017, k=0.01)
    s.bone((side * 0.082, 0.415, 0.0), (side * 0.026, 0.395, 0.088), 0.0165, 0.0125, k=0.006)
    s.ball((side * 0.022, 0.393, 0.099), (0.0135, 0.012, 0.0145), k=0.003)
    for t in (0.62, 0.74, 0.86):
        s.ball((side * (0.082 - 0.056 * t), 0.415 - 0.02 * t, 0.088 * t), 0.0185, k=0.002)
    s.rope([(side * 0.02, 0.392, 0.108), (side * 0.032, 0.4, 0.2), (side * 0.028, 0.41, 0.285)], [0.0042, 0.0042], k=0.002)
    # Legs hang straight, with rings around the ankles.
    s.bone((side * 0.045, 0.322, -0.012), (side * 0.083, 0.262, 0.03), 0.029, 0.023, k=0.012)
    s.bone((side * 0.083, 0.262, 0.03), (side * 0.084, 0.13, 0.022), 0.022, 0.0155, k=0.006)
    s.ball((side * 0.084, 0.117, 0.042), (0.0145, 0.0105, 0.031), k=0.005)
    for y in (0.148, 0.162):
        s.drum((side * 0.084, y, 0.024), (0.0215, 0.0215), 0.0045, 0.003, k=0.001)
s.bone((0, 0.645, 0.036), (0, 0.615, 0.0465), 0.0052, 0.008, k=0.003)
s.ball((0, 0.598, 0.034), (0.0155, 0.0055, 0.0075), k=0.002)
s.rope([(0, 0.585, 0.034), (0, 0.556, 0.044), (0, 0.53, 0.046)], [0.0145, 0.0125, 0.006], k=0.005)
# A close cap with its strap, a necklace, a knife tied to the left arm, a quiver across the back.
s.ball((0, 0.668, -0.006), (0.0395, 0.037, 0.042), k=0.002)
s.rope([(0, 0.69, 0.034), (0, 0.71, -0.004), (0, 0.69, -0.046)], [0.0055, 0.0065, 0.0055], k=0.003)
for side in (1, -1):
    s.rope([(side * 0.037, 0.655, -0.004), (side * 0.033, 0.615, 0.008), (side * 0.018, 0.589, 0.026)], [0.0038, 0.0038], k=0.002)
s.bone((-0.052, 0.545, -0.07), (0.045, 0.37, -0.068), 0.0175, 0.0145, k=0.004)
s.rope([(0.05, 0.54, -0.05), (0.03, 0.53, 0.018), (-0.01, 0.48, 0.036), (-0.05, 0.42, 0.01)], [0.0045, 0.0045], k=0.002)
s.rope([(0.04 * np.sin(a), 0.661, -0.004 + 0.043 * np.cos(a)) for a in np.linspace(0, 2 * np.pi, 13)], [0.0068, 0.0068], k=0.002, count=36)
s.rope([(0.039 * np.sin(a), 0.53 - 0.024 * np.cos(a), -0.012 + 0.04 * np.cos(a)) for a in np.linspace(0, 2 * np.pi, 13)], [0.0055, 0.0055], k=0.002, count=40)
s.bone((0.098, 0.5, -0.012), (0.105, 0.425, 0.002), 0.0075, 0.004, k=0.002)


def rough(p):
    # The saddle cloth is quilted.
    cloth = (np.abs(p[:, 2] + 0.02) < 0.064) & (p[:, 1] < 0.33) & (np.abs(p[:, 0]) > 0.06) & (np.abs(p[:, 0]) < 0.078)
    return 0.0022 * (grain(p, 42, 3) - 0.45) + cloth * 0.0022 * np.clip(np.sin(p[:, 2] * 260) * np.sin(p[:, 1] * 260), 0, 1)


d, lo, h, v, f, n = sculpted(s.whole(worn(0.012, rough)))
c = weathered(d, lo, h, v, n, ("#8a4a2c", "#a9653f"), "#d3a077", 0.05, "#4a2f22", 9)
hand_over(
    sys.argv[1],
    [(v, f, n, c, 12800)],
    roughness=0.88,
    facing=-0.5,
    labels=[("close cap with a strap", (0, 0.705, 0.01)), ("swelling eyes", (0.016, 0.637, 0.04)), ("bells on the breast strap", (0.02, 0.25, 0.21)), ("knife tied to his arm", (0.106, 0.46, 0.0))],
)
