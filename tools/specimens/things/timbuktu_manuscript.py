"""A loose sheaf of paper, 23 × 17 cm, in a folder of goatskin: leaves lie one on the other, and nothing is sewn."""
import sys

import numpy as np
from field import turned
from shade import color, grain, hand_over, mix
from sheets import grid

WIDE, DEEP = 0.168, 0.226
rng = np.random.default_rng(5)
parts = []


def leaf(y, turn, shift, shown, seed):
    """A leaf that lies a little askew and waves at its edges."""
    fine = 2 if shown else 1
    x, z = np.meshgrid(np.linspace(-0.5, 0.5, 10 * fine + 1), np.linspace(-0.5, 0.5, 12 * fine + 1))
    edge = np.clip(np.maximum(np.abs(x), np.abs(z)) * 2, 0, 1) ** 4
    wave = 0.0035 * edge * np.sin(9 * x + 7 * z + seed) * np.sin(5 * z - 4 * x + 2 * seed)
    lift = 0.012 * np.clip(x + z - 0.62, 0, 1) ** 1.5 * 6 if shown else 0
    torn = 1 + 0.012 * (grain(np.stack([x + seed, 0 * x, z], -1), 14, 3) - 0.45) * edge
    p = np.stack([x * WIDE * torn, y + wave + lift, z * DEEP * torn], -1) @ turned(("y", turn)).T + [shift[0], 0, shift[1]]
    v, f, n, u = grid(p)
    if shown:
        parts.append((v, f, n, 1.0, 10**6, u))
    else:
        c = mix(color("#d8bf8e"), color("#9c7440"), np.clip(edge.ravel() * 1.2 * grain(v, 40), 0, 1))
        parts.append((v, f, n, c * rng.uniform(0.82, 1), 10**6))
    # Paper has an edge.
    low = p.copy()
    low[..., 1] -= 0.0011
    for a, b in ((p[0], low[0]), (low[-1], p[-1]), (low[:, 0], p[:, 0]), (p[:, -1], low[:, -1])):
        v, f, n, _ = grid(np.stack([a, b])[:, ::-1] if a is p[0] or a is low[-1] else np.stack([a, b]))
        parts.append((v, f, n, color("#c3a26a") * rng.uniform(0.7, 1), 10**6))


for number in range(9):
    leaf(0.006 + 0.0024 * number, rng.uniform(-3.5, 3.5), rng.uniform(-0.003, 0.003, 2), False, number)
leaf(0.0305, 1.5, (0, 0), True, 11)

# The folder: a lower board, and a flap that lies open.
for x0, x1, y in ((-0.097, 0.095, 0.0), (0.095, 0.2, -0.0005)):
    x, z = np.meshgrid(np.linspace(x0, x1, 12), np.linspace(-0.128, 0.128, 16))
    if x0 > 0:
        z = z * (1 - 0.75 * np.clip((x - 0.12) / 0.08, 0, 1))
    top = np.stack([x, y + 0.003 + 0.0012 * np.sin(60 * x + 30 * z), z], -1)
    for points, turn in ((top, False), (top - [0, 0.004, 0], True)):
        v, f, n, _ = grid(points[::-1] if turn else points)
        own = mix(color("#5c2c1a"), color("#7c4227"), np.clip(2 * grain(v, 50) - 0.5, 0, 1))
        parts.append((v, f, n, own, 10**6))
hand_over(
    sys.argv[1],
    parts,
    roughness=0.9,
    labels=[("leaves that were never sewn", (-0.07, 0.02, 0.112)), ("a grammar for pupils", (0.02, 0.032, -0.03)), ("folder of goatskin", (0.15, 0.004, 0.02))],
)
