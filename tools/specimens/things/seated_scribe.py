"""
The Seated Scribe: painted limestone, 53.7 cm high, 44 cm wide, 35 cm deep, eyes of white stone and rock crystal in copper
(measures of the Louvre, E 3023).
"""
import sys

import numpy as np
from faces import face, put, sculpted
from field import Shape
from shade import color, grain, hand_over, mix, openness

s = Shape(0.0036)
s.ball((0, 0.095, -0.062), (0.118, 0.075, 0.088))
s.bone((0, 0.12, -0.06), (0, 0.25, -0.058), 0.078, 0.082, k=0.05, flat=((0, 0, 1), 0.84))
s.ball((0, 0.155, -0.022), (0.085, 0.06, 0.05), k=0.04)
# Shoulders, a chest that sags a little.
s.bone((-0.108, 0.312, -0.062), (0.108, 0.312, -0.062), 0.04, 0.04, k=0.05)
for side in (1, -1):
    s.ball((side * 0.05, 0.262, -0.006), (0.046, 0.036, 0.028), k=0.025)
    s.ball((side * 0.05, 0.256, 0.021), 0.0048, k=0.004)
    # Arms come forward and rest on the lap.
    s.bone((side * 0.136, 0.302, -0.06), (side * 0.168, 0.19, -0.05), 0.036, 0.029, k=0.02)
    s.bone((side * 0.168, 0.19, -0.05), (side * 0.085, 0.134, 0.062), 0.029, 0.019, k=0.012)
    # Legs, crossed under the kilt.
    s.bone((side * 0.07, 0.062, -0.04), (side * 0.182, 0.052, 0.058), 0.056, 0.046, k=0.03)
    s.bone((side * 0.182, 0.052, 0.058), (side * -0.02, 0.036, 0.122), 0.044, 0.032, k=0.02)
    s.ball((side * -0.075, 0.03, 0.105), (0.045, 0.022, 0.026), k=0.012)
s.bone((0, 0.32, -0.058), (0, 0.385, -0.05), 0.036, 0.034, k=0.02)
s.ball((0, 0.302, -0.02), (0.05, 0.008, 0.02), k=0.012)
# The kilt is stretched from knee to knee and carries the papyrus.
s.ball((0, 0.088, 0.03), (0.19, 0.026, 0.1), k=0.03)
s.block((0.004, 0.117, 0.06), (0.088, 0.0042, 0.047), 0.003, k=0.004)
s.bone((0.092, 0.122, 0.014), (0.092, 0.122, 0.108), 0.0125, k=0.003)
s.ball((0.086, 0.135, 0.074), (0.021, 0.015, 0.033), k=0.008)
for finger in range(4):
    s.bone((0.074 + 0.008 * finger, 0.136, 0.09), (0.07 + 0.0085 * finger, 0.126, 0.112), 0.0056, k=0.002)
# The right hand once held a reed.
s.ball((-0.078, 0.136, 0.074), (0.02, 0.017, 0.027), k=0.008)
for finger in range(4):
    s.rope([(-0.093 + 0.009 * finger, 0.142, 0.09), (-0.089 + 0.009 * finger, 0.141, 0.107), (-0.083 + 0.008 * finger, 0.128, 0.106)], [0.0056, 0.005], k=0.002)
s.bone((-0.064, 0.144, 0.078), (-0.068, 0.14, 0.104), 0.0058, k=0.002)
s.drum((0, 0.008, 0.015), (0.218, 0.152), 0.016, 0.005)
d, lo, h, v, f, n = sculpted(s)
open_ = 0.36 + 0.64 * np.clip(1.25 * np.minimum(openness(d, lo, h, v, n, 0.015), 0.25 + openness(d, lo, h, v, n, 0.05)), 0, 1)
skin = mix(color("#93492b"), color("#b4683f"), np.clip(2 * grain(v, 30) - 0.5, 0, 1))
linen, stone = color("#e9dec8"), color("#cbb894")
paper = (v[:, 1] > 0.108) & (np.abs(v[:, 0]) < 0.107) & (v[:, 2] > 0.009) & (v[:, 1] < 0.138) & (np.abs(n[:, 1]) + (v[:, 0] > 0.076) > 0.6)
hands = (np.hypot(v[:, 0] - 0.08, v[:, 2] - 0.086) < 0.034) & (v[:, 1] > 0.1215) | (np.hypot(v[:, 0] + 0.078, v[:, 2] - 0.086) < 0.036) & (v[:, 1] > 0.1215)
front = 0.112 + 0.3 * np.clip(np.abs(v[:, 0]) - 0.1, 0, 1)
kilt = (v[:, 1] < np.where(v[:, 2] < -0.02, 0.158 - 0.28 * (v[:, 2] + 0.11), front)) & (v[:, 1] > 0.028) & (np.hypot(v[:, 0] / 0.235, (v[:, 2] - 0.0) / 0.118) < 1) & ((v[:, 1] > 0.066) | (v[:, 2] < 0.03))
c = skin.copy()
c = np.where(kilt[:, None], linen * (0.94 + 0.1 * np.sin(v[:, 0] * 420))[:, None], c)
c = np.where((paper & ~hands)[:, None], color("#d9bd83"), c)
c = np.where((v[:, 1] < 0.0245)[:, None], stone, c)
c = mix(c, color("#dccdb0"), np.clip(8 * grain(v + 4, 110, 3) - 5.2, 0, 1) * 0.5)
c = c * open_[:, None] * (0.92 + 0.16 * grain(v, 300, 2)[:, None])

t = Shape(0.0021)
face(t, eyes=1.12, lips=0.72, nose=0.86)
t.ball((0, 0.052, -0.016), (0.0725, 0.084, 0.09), k=0.003)
t.half((0, -0.072, -0.03), (0, -1, -0.5), k=0.01)
d, lo, h, w, g, m = sculpted(t)
open_ = 0.4 + 0.6 * np.clip(1.25 * np.minimum(openness(d, lo, h, w, m, 0.012), 0.25 + openness(d, lo, h, w, m, 0.035)), 0, 1)
e = mix(color("#9a4e2f"), color("#b4683f"), np.clip(2 * grain(w, 60) - 0.5, 0, 1))
ear = np.hypot((np.abs(w[:, 0]) - 0.072) / 0.012, (w[:, 1] - 0.01) / 0.024) < 1
hair = (w[:, 1] > 0.061 - 0.55 * np.clip(np.abs(w[:, 0]) - 0.045, 0, 1)) | ((w[:, 2] < 0.012) & (w[:, 1] > -0.03 - 0.3 * w[:, 2])) | ((np.abs(w[:, 0]) > 0.061) & (w[:, 1] > 0.0) & (w[:, 2] < 0.03))
e = np.where((hair & ~ear)[:, None], color("#1d1512"), e)
e = e * open_[:, None]
x, y = np.abs(w[:, 0]) - 0.0292, w[:, 1] - 0.0128
look = w[:, 2] > 0.05
rim = (np.hypot(x / 0.0188, y / 0.0115) < 1) & look
ball = (np.hypot(x / 0.0142, y / 0.0082) < 1) & look
iris, pupil = np.hypot(x, y) < 0.0071, np.hypot(x, y) < 0.003
e = np.where(rim[:, None], color("#3d2416"), e)
e = np.where(ball[:, None], color("#fbf6ec"), e)
e = np.where((ball & iris)[:, None], color("#5a3a22"), e)
e = np.where((ball & pupil)[:, None], color("#0c0806"), e)
brow = (np.abs(y - 0.0225 + 0.25 * np.clip(x, 0, 1) ** 1.2) < 0.0024) & (np.abs(x) < 0.02) & look
e = np.where(brow[:, None], color("#2a1a14"), e)
size = 0.66
w = put(w, size, (0, 0.437, -0.042))
hand_over(
    sys.argv[1],
    [(v, f, n, c, 7000), (w, g, m, e, 6500)],
    roughness=0.72,
    facing=0.25,
    labels=[("eyes of rock crystal", (0.0195, 0.446, 0.004)), ("papyrus, half unrolled", (0.03, 0.122, 0.09)), ("this hand held a reed", (-0.08, 0.145, 0.1)), ("kilt, stretched over the knees", (-0.15, 0.1, 0.05))],
)
