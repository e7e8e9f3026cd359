"""
A khipu: cords of cotton on a main cord, with numbers in knots. Hundreds hang highest, then tens, then ones in long knots, a
single one as a figure of eight (L. L. Locke, The Ancient Quipu, 1923). Each cord that rises holds the sum of its group.
"""
import sys

import numpy as np
from field import curve, sweep, together
from shade import color, grain, hand_over

GROUPS = [(32, 115, 24, 61), (213, 8, 140, 53), (70, 121, 36, 12), (45, 304, 17, 122), (6, 58, 231, 90)]
COLORS = ["#e9dcc0", "#b98a58", "#6f4528", "#8c9a8e", "#d3b184"]
rng = np.random.default_rng(7)
pieces = {}


def add(mesh, shade):
    pieces.setdefault(shade, []).append(mesh)


def main(t):
    """The main cord hangs in a bow, and bends towards whoever holds it."""
    x = (t - 0.35) * 0.4
    return np.array([x, 0.24 - 0.03 * np.cos(x * 6), 0.06 * np.cos(x * 5.6)])


spine = np.array([main(t) for t in np.linspace(-0.05, 0.82, 60)])
for ply in range(3):
    a = np.linspace(0, 24, 110) + ply * 2.094
    line = curve(spine, 110)
    add(sweep(line + np.stack([0 * a, 0.0022 * np.cos(a), 0.0022 * np.sin(a)], 1), [0.003, 0.003], sides=5, ready=True), "#d8c39a")


def knots(at, digits, shade):
    """`at(distance)`: the cord's place so far from the main cord."""
    for place, digit in enumerate(digits):
        from_ = (0.045, 0.1, 0.165)[place]
        if not digit:
            continue
        if place < 2:
            for knot in range(digit):
                p = at(from_ + 0.0066 * knot)
                v, f, n = sweep([p + [0, 0.003, 0], p, p - [0, 0.003, 0]], [0.0026, 0.0052, 0.0026], sides=6, count=4)
                add((v, f, n), shade)
        else:
            # One turn more for each number; a single one can't be a long knot.
            turns = max(digit, 2)
            long = 0.0042 * turns + 0.003
            s = np.linspace(0, 1, 7 * turns)
            a = s * turns * 2 * np.pi
            core = np.array([at(from_ + long * q) for q in s])
            wide = 0.0042 if digit > 1 else 0.0056
            add(sweep(core + np.stack([wide * np.cos(a), 0 * a, wide * np.sin(a)], 1), [0.0023, 0.0023], sides=4, ready=True), shade)


for group, numbers in enumerate(GROUPS):
    for cord, number in enumerate((*numbers, sum(numbers))):
        is_sum = cord == 4
        t = 0.05 + 0.14 * group + 0.03 * (cord if not is_sum else 1.5)
        top = main(t)
        shade = COLORS[(group + cord) % 4] if not is_sum else "#7a2f2a"
        long = rng.uniform(0.27, 0.36) if not is_sum else 0.31
        if is_sum:
            # It goes up, bends over and hangs behind the others.
            path = [top, top + [0, 0.026, 0.004], top + [0.0, 0.03, -0.014], top + [0.0, 0.0, -0.026], top + [0.0, -0.14, -0.03], top + [0.003, -long, -0.034]]
        else:
            # Cotton keeps the bends in which it was rolled up.
            sway, bend = rng.normal(0, 0.006, 2), rng.choice([-1, 1]) * rng.uniform(0.003, 0.006)
            path = [top + [0, 0.004, 0], top + [0, -0.02, 0.003], top + [bend, -0.35 * long, bend], top + [sway[0] * 0.6 - bend, -0.7 * long, sway[1] * 0.6], top + [sway[0], -long, sway[1]]]
        line = curve(path, 60)
        far = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(line, axis=0), axis=1))])
        offset = 0.06 if is_sum else 0

        def at(distance, line=line, far=far, offset=offset):
            return np.array([np.interp(distance + offset, far, line[:, i]) for i in range(3)])

        add(sweep(line, [0.0024, 0.0024], sides=4, count=16), shade)
        add(sweep([top + [0.003 * np.cos(a), 0.0068 * np.sin(a), 0.0068 * np.cos(a)] for a in np.linspace(0, 6.28, 9)], [0.0024, 0.0024], sides=4, count=9), shade)
        knots(at, [number // 100, number // 10 % 10, number % 10], shade)

parts = []
for shade, meshes in pieces.items():
    v, f, n = together(*meshes)
    fiber = 0.5 + 0.5 * np.sin(v[:, 1] * 2600 + v[:, 0] * 900)
    c = color(shade) * (0.72 + 0.28 * fiber + 0.2 * (grain(v, 60, 2) - 0.4))[:, None]
    parts.append((v, f, n, c, 10**6))
hand_over(
    sys.argv[1],
    parts,
    roughness=0.95,
    facing=0.35,
    labels=[("main cord", tuple(main(0.8))), ("2 hundreds, 1 ten, 3 ones", tuple(main(0.19) - [0, 0.1, 0])), ("red cords: sums of their group", tuple(main(0.375) + [0, 0.03, 0])), ("long knots count ones", tuple(main(0.5) - [0, 0.17, 0]))],
)
