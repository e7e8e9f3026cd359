"""The three soft forms of the keepsake, each a distance function around its own origin, z up."""

import field
import numpy as np
from field import melt


def ellipsoid(p, centre, radii):
    return field.ellipsoid(np.moveaxis(p, -1, 0), centre, radii)


def limb(p, a, b, ra, rb):
    return field.limb(np.moveaxis(p, -1, 0), a, b, ra, rb)


def tube(p, points, radii):
    line = field.curve(points, 6 * len(points))
    r = np.interp(np.linspace(0, 1, len(line)), np.linspace(0, 1, len(radii)), radii)
    return np.min([limb(p, line[i], line[i + 1], r[i], r[i + 1]) for i in range(len(line) - 1)], 0)


def carve(a, b, k):
    """a without b, with soft edges."""
    return -melt(-a, b, k)


def turn(p, centre, axis, degrees):
    """The points as seen by a part that is turned about an axis through centre."""
    return ((p - centre) @ field.turned((axis, degrees)) + centre).astype("f4")


def surface(form, low, high, step):
    """The points and triangles where form(points) is 0."""
    grid = np.stack(np.meshgrid(*[np.arange(a, b + step, step, dtype="f4") for a, b in zip(low, high)], indexing="ij"), -1)
    d = np.concatenate([form(part) for part in np.array_split(grid, max(1, grid.size // 6_000_000))])
    return field.surface(d.astype("f4"), np.asarray(low, float), step)[:2]


# ---- the lion: rests along x, looks towards +x, and turns its head to the reader


def lion(p):
    body = ellipsoid(p, (-0.02, 0, 0.165), (0.33, 0.135, 0.135))
    body = melt(body, ellipsoid(p, (0.20, 0, 0.20), (0.15, 0.14, 0.17)), 0.08)
    body = melt(body, ellipsoid(p, (-0.27, 0, 0.155), (0.14, 0.145, 0.15)), 0.07)
    for side in (-1, 1):
        thigh = ellipsoid(p, (-0.23, side * 0.125, 0.13), (0.155, 0.06, 0.125))
        body = melt(body, thigh, 0.025)
        body = melt(body, limb(p, (-0.17, side * 0.175, 0.035), (0.02, side * 0.19, 0.03), 0.04, 0.036), 0.02)
        body = melt(body, ellipsoid(p, (0.05, side * 0.19, 0.032), (0.055, 0.04, 0.034)), 0.015)
        shoulder = ellipsoid(p, (0.21, side * 0.115, 0.16), (0.095, 0.055, 0.13))
        body = melt(body, shoulder, 0.03)
        body = melt(body, limb(p, (0.19, side * 0.125, 0.05), (0.47, side * 0.105, 0.04), 0.05, 0.04), 0.025)
        paw = ellipsoid(p, (0.52, side * 0.105, 0.038), (0.065, 0.05, 0.04))
        for toe in (-0.026, 0, 0.026):
            paw = melt(paw, ellipsoid(p, (0.562, side * 0.105 + toe, 0.03), (0.022, 0.013, 0.024)), 0.008)
        body = melt(body, paw, 0.015)
    tail = tube(p, [(-0.38, 0, 0.12), (-0.5, -0.05, 0.05), (-0.5, -0.2, 0.035), (-0.36, -0.29, 0.035), (-0.2, -0.3, 0.04)], [0.034, 0.022, 0.02, 0.02, 0.02])
    tail = melt(tail, ellipsoid(p, (-0.13, -0.3, 0.046), (0.085, 0.04, 0.042)), 0.02)
    body = melt(body, tail, 0.02)
    return melt(body, head(p), 0.015)


HEAD = (0.30, 0, 0.43)


def turned(p):
    return turn(turn(p, HEAD, "z", -38), HEAD, "y", 6)


def head(p):
    return melt(mane(p), face(p), 0.018)


def mane(p):
    q = turned(p)
    r = q - np.asarray(HEAD, "f4")
    # The mane: a broad ruff behind the face and a collar around the cheeks, combed into locks.
    around = np.arctan2(r[..., 2] + 0.02, r[..., 1])
    reach = np.clip(np.sqrt(r[..., 1] ** 2 + r[..., 2] ** 2) / 0.13, 0, 1)
    locks = 0.012 * np.sin(around * 17 + 14 * r[..., 0]) + 0.007 * np.sin(around * 29 + 2 - 20 * r[..., 0])
    ruff = ellipsoid(q, (0.215, 0, 0.41), (0.15, 0.205, 0.235))
    ruff = melt(ruff, ellipsoid(q, (0.315, 0, 0.42), (0.065, 0.165, 0.185)), 0.03) + locks * reach
    chest = ellipsoid(p, (0.285, -0.02, 0.25), (0.155, 0.15, 0.19))
    chest = chest + 0.011 * np.sin(p[..., 1] * 70 + 14 * p[..., 2]) * np.clip((0.42 - p[..., 2]) / 0.1, 0, 1)
    return melt(ruff, chest, 0.04)


def face(p):
    q = turned(p)
    face = ellipsoid(q, (0.355, 0, 0.445), (0.105, 0.108, 0.112))
    face = melt(face, ellipsoid(q, (0.43, 0, 0.402), (0.078, 0.066, 0.058)), 0.03)
    face = melt(face, ellipsoid(q, (0.43, 0, 0.355), (0.06, 0.046, 0.034)), 0.02)
    face = melt(face, limb(q, (0.40, 0, 0.505), (0.488, 0, 0.437), 0.034, 0.032), 0.025)
    for side in (-1, 1):
        face = melt(face, ellipsoid(q, (0.483, side * 0.03, 0.388), (0.034, 0.034, 0.029)), 0.012)
        face = melt(face, limb(q, (0.438, side * 0.03, 0.495), (0.405, side * 0.085, 0.497), 0.013, 0.008), 0.02)
        face = melt(face, ellipsoid(q, (0.439, side * 0.056, 0.468), (0.015, 0.021, 0.013)), 0.002)
        ear = ellipsoid(q, (0.315, side * 0.125, 0.575), (0.03, 0.046, 0.046))
        ear = carve(ear, ellipsoid(q, (0.35, side * 0.127, 0.575), (0.024, 0.028, 0.028)), 0.008)
        face = melt(face, ear, 0.015)
    nose = ellipsoid(q, (0.515, 0, 0.424), (0.018, 0.032, 0.017))
    face = melt(face, nose, 0.005)
    return carve(face, limb(q, (0.53, 0, 0.405), (0.515, 0, 0.372), 0.005, 0.005), 0.006)


LION_BOX = ((-0.58, -0.42, -0.02), (0.68, 0.28, 0.74))


def lion_shade(p):
    """How dark the metal is: 0 rubbed bright, 1 in the hair, 2 in eyes and nose."""
    q = turned(p)
    hair = np.clip(1 - mane(p) / 0.012, 0, 1) * np.clip(face(p) / 0.012, 0, 1)
    tuft = np.clip(4 - 3 * np.linalg.norm((p - (-0.12, -0.3, 0.046)) / (0.1, 0.055, 0.06), axis=-1), 0, 1)
    dark = np.clip(3 - 2.4 * np.linalg.norm((q - (0.515, 0, 0.424)) / (0.022, 0.036, 0.021), axis=-1), 0, 1)
    for side in (-1, 1):
        eye = np.linalg.norm((q - (0.447, side * 0.056, 0.468)) / (0.018, 0.023, 0.015), axis=-1)
        dark = np.maximum(dark, np.clip(3 - 2.4 * eye, 0, 1))
    return np.maximum(np.maximum(hair, tuft), 2 * dark)


# ---- the baobab: a trunk like a bottle, a few stout boughs, a thin crown

BOUGHS = [
    # first bend, second bend, end; thickness at the start
    [(-0.10, 0.02, 0.80), (-0.30, -0.02, 0.96), (-0.56, -0.05, 1.02)],
    [(-0.08, 0.00, 0.86), (-0.20, 0.05, 1.08), (-0.36, 0.06, 1.26)],
    [(0.00, 0.04, 0.90), (-0.02, 0.08, 1.12), (-0.06, 0.05, 1.36)],
    [(0.08, 0.00, 0.86), (0.17, -0.03, 1.08), (0.25, -0.03, 1.28)],
    [(0.10, 0.02, 0.80), (0.30, 0.04, 0.97), (0.53, 0.03, 1.06)],
    [(0.02, -0.08, 0.82), (0.03, -0.24, 0.98), (0.06, -0.36, 1.09)],
    [(0.00, 0.10, 0.82), (-0.04, 0.26, 1.00), (0.02, 0.38, 1.12)],
]


def trunk(p):
    height = p[..., 2]
    around = np.arctan2(p[..., 1], p[..., 0])
    folds = 0.016 * np.sin(around * 7 + 1.5 * np.sin(height * 4)) + 0.008 * np.sin(around * 13 + 2)
    column = limb(p, (0, 0, 0.05), (0, 0, 0.50), 0.265, 0.255)
    column = melt(column, limb(p, (0, 0, 0.5), (0.0, 0, 0.80), 0.25, 0.165), 0.06) + folds
    for angle in np.radians([10, 68, 125, 190, 250, 305]):
        foot = np.array([np.cos(angle), np.sin(angle)])
        column = melt(column, limb(p, (*(foot * 0.18), 0.14), (*(foot * 0.42), -0.02), 0.095, 0.03), 0.06)
    for a, b, c in BOUGHS:
        column = melt(column, tube(p, [(a[0] * 0.5, a[1] * 0.5, 0.70), a, b, c], [0.12, 0.085, 0.055, 0.022]), 0.04)
        away = np.array(c) - np.array(b)
        for side, lift in ((0.7, 0.10), (-0.7, 0.13)):
            twig = np.array(b) + away * 0.35
            tip = twig + np.array([away[0] * 0.4 - side * away[1] * 0.6 - side * 0.10, away[1] * 0.4 + side * away[0] * 0.6, lift + away[2] * 0.3])
            column = melt(column, limb(p, twig, tip, 0.034, 0.014), 0.02)
    return column


TRUNK_BOX = ((-0.72, -0.55, -0.1), (0.72, 0.55, 1.5))


def leaves():
    """Centres and radii of the leaf cushions at the ends of the boughs."""
    rng = np.random.default_rng(11)
    cushions = []
    for a, b, c in BOUGHS:
        end, before = np.array(c), np.array(b)
        away = end - before
        spots = [(end + (0, 0, 0.03), 0.185)]
        for side, lift in ((0.7, 0.10), (-0.7, 0.13)):
            twig = before + away * 0.35
            spots.append((twig + np.array([away[0] * 0.4 - side * away[1] * 0.6 - side * 0.10, away[1] * 0.4 + side * away[0] * 0.6, lift + away[2] * 0.3 + 0.02]), 0.135))
        for centre, size in spots:
            cushions.append((centre, size * rng.uniform(0.92, 1.1)))
    return cushions


def crown(p):
    d = np.full(p.shape[:-1], 1e3, "f4")
    for centre, size in leaves():
        d = melt(d, ellipsoid(p, centre, (size, size * 0.92, size * 0.52)), 0.04)
    # Tufts: a lattice of small bumps reads as foliage from where one stands.
    bumps = np.sin(p[..., 0] * 62) * np.sin(p[..., 1] * 58 + 1) * np.sin(p[..., 2] * 66 + 2)
    fine = np.sin(p[..., 0] * 23 + 1) * np.sin(p[..., 1] * 27) * np.sin(p[..., 2] * 31)
    return d + 0.011 * bumps + 0.012 * fine


CROWN_BOX = ((-0.85, -0.65, 0.8), (0.85, 0.65, 1.6))
