"""Meshes that a picture covers: rows of points from the top down, each row from left to right as one sees it."""
import numpy as np


def evenly(points, count):
    """So many points along a line, as far from each other everywhere."""
    p = np.asarray(points, float)
    far = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(p, axis=0), axis=1))])
    at = np.linspace(0, far[-1], count)
    return np.stack([np.interp(at, far, p[:, i]) for i in range(p.shape[1])], 1)


def round_(wide, deep, power=2.0, steps=240):
    """An outline of x and z, from behind over the left side to the front and back: 2 is an ellipse, more is squarer."""
    t = np.linspace(-np.pi, np.pi, steps + 1)
    c, s = np.cos(t), np.sin(t)
    r = (np.abs(s) ** power + np.abs(c) ** power) ** (-1 / power)
    return np.stack([wide * r * s, deep * r * c], 1)


def wrap(section, profile, columns):
    """A closed sheet around the upright axis. `profile`: how large the section is at each height, from the top down."""
    s = evenly(section, columns)
    profile = np.asarray(profile, float)
    p = np.zeros((len(profile), columns, 3))
    p[..., 0], p[..., 2] = profile[:, :1] * s[:, 0], profile[:, :1] * s[:, 1]
    p[..., 1] = profile[:, 1:]
    return p


def grid(points, closed=False):
    """
    A sheet of points, `points[row, column]`, as a mesh for a picture that covers it from the upper left. `closed`: its
    last column lies on the first.
    """
    rows, columns = points.shape[:2]
    i, j = np.meshgrid(np.arange(rows - 1), np.arange(columns - 1), indexing="ij")
    a = (i * columns + j).ravel()
    f = np.concatenate([np.stack([a, a + columns, a + columns + 1], 1), np.stack([a, a + columns + 1, a + 1], 1)])
    if closed:
        wide = np.concatenate([points[:, -2:-1], points, points[:, 1:2]], 1)
        across = (wide[:, 2:] - wide[:, :-2]) / 2
    else:
        across = np.gradient(points, axis=1)
    n = np.cross(np.gradient(points, axis=0), across)
    long = np.linalg.norm(n, axis=-1, keepdims=True)
    n = np.where(long > 1e-15, n / np.maximum(long, 1e-15), 0)
    # At a pole all points of a row are one.
    for row, near in ((0, 1), (-1, -2)):
        if np.ptp(points[row], axis=0).max() < 1e-9:
            pole = n[near].mean(0)
            n[row] = pole / max(np.linalg.norm(pole), 1e-9)
    u = np.stack(np.meshgrid(np.linspace(0, 1, columns), np.linspace(0, 1, rows)), -1)
    return points.reshape(-1, 3), f, n.reshape(-1, 3), u.reshape(-1, 2)


def placed(uv, left, top, right, bottom):
    """The same, on a part of the picture."""
    return np.array([left, top]) + uv * np.array([right - left, bottom - top])


def around(v, f, n, c, top, bottom):
    """Puts a picture around something sculpted, from behind over its left side to the front and back again."""
    u = np.stack([np.arctan2(v[:, 0], v[:, 2]) / (2 * np.pi) + 0.5, np.clip((top - v[:, 1]) / (top - bottom), 0, 1)], 1)
    # Behind, where the picture ends, its first points stand once more at its end.
    across = u[f, 0]
    ends = (across.max(1) - across.min(1) > 0.5)[:, None] & (across < 0.5)
    twin, again = np.unique(f[ends], return_inverse=True)
    f = f.copy()
    f[ends] = len(v) + again
    w = u[twin].copy()
    w[:, 0] = 1
    both = [np.concatenate([q, q[twin]]) for q in (v, n, c)]
    return both[0], f, both[1], both[2], np.concatenate([u, w])
