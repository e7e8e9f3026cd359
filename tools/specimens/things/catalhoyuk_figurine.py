"""
The Seated Woman of Catalhoyuk: fired clay, 16.5 cm high without the head, which is a modern guess. Her hands rest on two
large cats, whose tails run up over her back (after Mellaart, Anatolian Studies 13, 1963).
"""
import sys

import numpy as np
from faces import sculpted
from field import F, Shape
from shade import grain, hand_over, weathered

s = Shape(0.00145)
# A heavy body that rests in itself.
s.ball((0, 0.03, -0.006), (0.05, 0.036, 0.042)).ball((0, 0.062, 0.0), (0.041, 0.032, 0.033), k=0.014)
s.ball((0, 0.056, 0.022), (0.034, 0.025, 0.021), k=0.008).ball((0, 0.1, -0.006), (0.037, 0.029, 0.026), k=0.02)
s.bone((-0.031, 0.121, -0.008), (0.031, 0.121, -0.008), 0.0155, k=0.012)
for side in (1, -1):
    s.rope([(side * 0.014, 0.103, 0.012), (side * 0.019, 0.084, 0.026), (side * 0.018, 0.074, 0.031)], [0.0125, 0.0165, 0.0135], k=0.005)
    # Thighs and knees; small feet.
    s.bone((side * 0.02, 0.03, 0.008), (side * 0.024, 0.03, 0.052), 0.0265, 0.0205, k=0.006)
    s.bone((side * 0.024, 0.03, 0.054), (side * 0.021, 0.008, 0.057), 0.019, 0.0135, k=0.006)
    s.ball((side * 0.021, 0.0045, 0.067), (0.0105, 0.006, 0.0145), k=0.004)
    for toe in range(4):
        s.bone((side * 0.0145 + 0.0042 * toe - (0.0 if side > 0 else -0.0), 0.004, 0.075), (side * 0.0145 + 0.0042 * toe, 0.004, 0.0805), 0.0024, k=0.0012)
    # The cat: it looks ahead.
    x = side * 0.0635
    s.bone((x, 0.044, -0.028), (x, 0.05, 0.026), 0.0155, 0.015, k=0.004, flat=((1, 0, 0), 0.85))
    for z in (-0.03, 0.028):
        s.bone((x, 0.04, z), (x + side * 0.002, 0.006, z + 0.002), 0.0105, 0.0075, k=0.004)
        s.ball((x + side * 0.002, 0.0045, z + 0.006), (0.0085, 0.0052, 0.0105), k=0.002)
    s.ball((x, 0.067, 0.037), (0.0145, 0.0135, 0.0145), k=0.005)
    s.ball((x, 0.0625, 0.0505), (0.0088, 0.0072, 0.0085), k=0.003)
    for ear in (-1, 1):
        s.ball((x + ear * 0.0095, 0.079, 0.034), (0.0044, 0.0055, 0.0034), k=0.0015)
        s.ball((x + ear * 0.0058, 0.0695, 0.0505), 0.0019, k=0.0007, how="cut")
    s.rope([(x - 0.005, 0.0585, 0.0565), (x, 0.0602, 0.0596), (x + 0.005, 0.0585, 0.0565)], [0.0007, 0.0009, 0.0007], k=0.0006, how="cut")
    s.rope([(x, 0.046, -0.042), (side * 0.052, 0.07, -0.045), (side * 0.034, 0.095, -0.037), (side * 0.026, 0.118, -0.026)], [0.0055, 0.005, 0.0045, 0.0035], k=0.003)
    # Her arm, and the hand on its head.
    s.bone((side * 0.041, 0.119, -0.008), (side * 0.062, 0.092, 0.002), 0.0145, 0.0125, k=0.007)
    s.bone((side * 0.062, 0.092, 0.002), (side * 0.0635, 0.083, 0.027), 0.0118, 0.0085, k=0.004)
    s.ball((side * 0.0635, 0.0805, 0.036), (0.0088, 0.0048, 0.0105), k=0.003)
    # Rolls and folds.
    s.rope([(side * 0.036, 0.051, 0.016), (side * 0.018, 0.044, 0.036), (0, 0.0425, 0.041)], [0.0016, 0.0018, 0.0016], k=0.003, how="cut")
    s.ball((side * 0.024, 0.036, 0.0735), (0.008, 0.007, 0.003), k=0.004)
s.ball((0, 0.0575, 0.0445), 0.0024, k=0.002, how="cut")
# The head that was added.
s.bone((0, 0.125, -0.008), (0, 0.142, -0.006), 0.0125, 0.0115, k=0.008)
s.ball((0, 0.16, -0.004), (0.0165, 0.0205, 0.0175), k=0.006).ball((0, 0.174, -0.011), (0.0165, 0.013, 0.016), k=0.005)
s.bone((0, 0.164, 0.012), (0, 0.156, 0.0165), 0.0022, 0.0032, k=0.003)
for side in (1, -1):
    s.ball((side * 0.0066, 0.1628, 0.0128), (0.0034, 0.0018, 0.0028), k=0.0012, how="cut")
s.rope([(-0.005, 0.149, 0.0122), (0, 0.1485, 0.0138), (0.005, 0.149, 0.0122)], [0.0008, 0.0011, 0.0008], k=0.0008, how="cut")
# The seat.
s.ball((0, 0.008, -0.008), (0.058, 0.014, 0.046), k=0.006).half((0, 0, 0), (0, -1, 0), k=0.002)


def worn(d, x, y, z):
    q = np.stack(np.broadcast_arrays(x, y, z), -1)
    near = np.abs(d) < 0.004
    e = np.zeros(d.shape, F)
    e[near] = 0.0011 * (grain(q[near], 130, 3) - 0.45)
    return d + e


d, lo, h, v, f, n = sculpted(s.whole(worn))
c = weathered(d, lo, h, v, n, ("#a98a68", "#c9ab84"), "#e3cba6", 0.022, "#7a614a", 45)
new = v[:, 1] > 0.1415 + 0.002 * np.sin(v[:, 0] * 300)
c = np.where(new[:, None], c * [1.08, 1.1, 1.16], c)
hand_over(
    sys.argv[1],
    [(v, f, n, c, 12000)],
    roughness=0.9,
    facing=0.35,
    labels=[("the head is a modern guess", (0, 0.176, 0.002)), ("a large cat, perhaps a leopard", (-0.0635, 0.067, 0.052)), ("and another one", (0.0635, 0.067, 0.052)), ("tail over her back", (0.034, 0.097, -0.042))],
)
