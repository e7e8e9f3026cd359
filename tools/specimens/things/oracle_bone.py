"""
The shoulder blade of an ox, trimmed for the fire: its spine sawn off, hollows in rows behind, cracks and signs in front (after
D. N. Keightley, Sources of Shang History, 1978).
"""
import sys

import numpy as np
from shade import color, grain, hand_over, mix
from sheets import grid

ROWS, COLUMNS = 64, 27
down = np.linspace(0, 1, ROWS)[:, None]
y = 0.175 - 0.35 * down
# Narrow at the joint, wide and thin below.
left = np.interp(down, [0, 0.06, 0.14, 0.24, 0.4, 0.6, 0.8, 0.93, 1], [0.019, 0.026, 0.024, 0.024, 0.038, 0.059, 0.079, 0.086, 0.07])
right = np.interp(down, [0, 0.06, 0.14, 0.24, 0.4, 0.6, 0.8, 0.93, 1], [0.014, 0.021, 0.019, 0.021, 0.033, 0.05, 0.066, 0.075, 0.062])
thick = np.interp(down, [0, 0.07, 0.16, 0.26, 0.45, 0.7, 1], [0.012, 0.014, 0.0105, 0.008, 0.0055, 0.0042, 0.0022])
across = np.linspace(0, 1, COLUMNS)[None]
rough = 0.0016 * (grain(np.stack([0 * down, y, 0 * y], -1), 55, 3) - 0.45)
x = -(left + rough) * (1 - across) + (right - rough) * across
body = np.clip(1 - np.abs(2 * across - 1) ** 5, 0, 1) ** 0.5 * thick
ridge = 0.0035 * np.exp(-(((x + 0.42 * left) / 0.008) ** 2)) * np.clip(1.2 - down, 0, 1)
bent = 0.012 * (down - 0.5) ** 2 + 0.004 * (across - 0.5) ** 2
low = y - 0.008 * np.clip(down - 0.93, 0, 1) * 14 * (across - 0.4) ** 2 * 4
front = np.stack([x, low + 0 * x, bent + body], -1)

# Hollows in two rows: a long one, and beside it a round one; the hot stick went in there.
back = np.stack([x, low + 0 * x, bent - 0.5 * body - ridge], -1)
v, f, n, u = grid(front)


def finer(p, k):
    """The same sheet with k times as many points."""
    for axis in (0, 1):
        m = p.shape[axis]
        at = np.linspace(0, m - 1, (m - 1) * k + 1)
        i = np.clip(at.astype(int), 0, m - 2)
        w = (at - i).reshape([-1, 1, 1] if axis == 0 else [1, -1, 1])
        p = np.take(p, i, axis) * (1 - w) + np.take(p, i + 1, axis) * w
    return p


back = finer(back, 3)
dent, scorch = np.zeros(back.shape[:2]), np.zeros(back.shape[:2])
for row in range(7):
    for side in (-1, 1):
        cx, cy = 0.0 + side * 0.022, 0.065 - 0.031 * row
        if abs(cx) > 0.8 * np.interp(0.5 - cy / 0.35, down[:, 0], right[:, 0]):
            continue
        long = np.hypot((back[..., 0] - cx) / 0.0052, (back[..., 1] - cy) / 0.0115)
        drilled = np.hypot(back[..., 0] - cx + side * 0.0078, back[..., 1] - cy) / 0.0058
        dent = np.maximum(dent, np.clip(1.15 - np.minimum(long, drilled) ** 2, 0, 1))
        scorch = np.maximum(scorch, np.clip(1.9 - drilled, 0, 1))
back[..., 2] += 0.0034 * dent
back = back[:, ::-1]
w, g, m, _ = grid(back)
bone = mix(color("#c9a76f"), color("#e6d3a6"), np.clip(2 * grain(w, 45) - 0.5, 0, 1)) * (0.8 + 0.35 * grain(w, 500, 2)[:, None])
bone = bone * (1 - 0.5 * dent[:, ::-1].reshape(-1, 1))
bone = mix(bone, color("#2c1a0e"), 0.85 * scorch[:, ::-1].ravel())
hand_over(
    sys.argv[1],
    [(v, f, n, 1.0, 10**6, u), (w, g, m, bone, 5000)],
    roughness=0.6,
    facing=0.45,
    labels=[("“Today it rains.”", (0.024, 0.02, 0.006)), ("“Today it does not rain.”", (-0.028, -0.02, 0.006)), ("cracks from the heat", (0, -0.05, 0.005)), ("hollows behind, burnt one by one", (0.03, -0.09, -0.003))],
)
