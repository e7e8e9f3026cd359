"""Stone that was shaped by blows: each takes off a flake from the edge inward, and leaves a shallow trough."""
import numpy as np
from field import F, blur, sample, surface


class Face:
    """One side of a stone as heights over x and y, and which blow has left each place (0: none)."""

    def __init__(self, x, y, heights):
        self.x, self.y, self.z = x, y, heights
        self.by = np.zeros(x.shape, int)

    def strike(self, at, towards, length, rise, round_, turn=0.0, bulb=0.0, one=1, ripple=0.00009):
        """
        From the edge at `at`, about `towards`: how far the flake runs, how steeply it goes in, how round its trough is.
        `bulb`: the small hollow where the blow fell.
        """
        to = np.asarray(towards, float) - at
        to /= np.linalg.norm(to)
        c, s = np.cos(turn), np.sin(turn)
        to = np.array([c * to[0] - s * to[1], s * to[0] + c * to[1]])
        u = (self.x - at[0]) * to[0] + (self.y - at[1]) * to[1]
        v = -(self.x - at[0]) * to[1] + (self.y - at[1]) * to[0]
        left = 0.0009 + rise * u - bulb * np.exp(-(((u - 0.004) / 0.004) ** 2) - (v / 0.006) ** 2)
        left = left + v**2 / (2 * round_) * (1 + 10 * np.clip(0.02 - u, 0, 0.02)) + 24 * np.clip(u - length, 0, 1) ** 2
        away = np.hypot(u + 0.003, v)
        left = left + ripple * np.sin(away * 2 * np.pi / 0.0042) * np.clip(away / 0.02, 0, 1)
        taken = left < self.z
        self.z = np.where(taken, left, self.z)
        self.by = np.where(taken, one, self.by)


def stone(front, back, axes, step):
    """The solid between two faces: field, its corner, points, triangles, normals, and which blow left each point."""
    lo = np.array([a[0] for a in axes])
    z = axes[2][None, None, :]
    d = (0.8 * np.maximum(z - front.z[..., None], -z - back.z[..., None])).astype(F)
    # No blade is sharper than the grid: a hair's breadth of rounding.
    d = blur(d, 1) - F(0.22 * step)
    v, f, n = surface(d, lo, step)
    near = [np.clip(((v[:, i] - lo[i]) / step).round().astype(int), 0, front.x.shape[i] - 1) for i in (0, 1)]
    by = np.where(v[:, 2] > 0, front.by[near[0], near[1]], 1000 + back.by[near[0], near[1]])
    return d, lo, v, f, n, by


def ridges(d, lo, step, v, n, width):
    """More than 0 on a ridge, less in a trough."""
    return (sample(d, lo, step, v + n * width) + sample(d, lo, step, v - n * width)) / width
