"""Shapes as distance fields on a grid, turned into surfaces; and tubes swept along curves.

Everything is in metres in the frame of the finished file: x to the person's left, y up, z to the front.
A wide smooth minimum welds neighbors, so each part says how far it melts into what stands already (`k`).
"""
import math

import numpy as np

F = np.float32


def unit(v):
    v = np.asarray(v, float)
    return v / max(np.linalg.norm(v), 1e-12)


def turned(*steps):
    """A rotation from steps like ("y", 20): degrees about an axis, the first one applied first."""
    m = np.eye(3)
    for axis, degrees in steps:
        c, s = math.cos(math.radians(degrees)), math.sin(math.radians(degrees))
        r = {
            "x": [[1, 0, 0], [0, c, -s], [0, s, c]],
            "y": [[c, 0, s], [0, 1, 0], [-s, 0, c]],
            "z": [[c, -s, 0], [s, c, 0], [0, 0, 1]],
        }[axis]
        m = np.array(r) @ m
    return m


def along(direction, up=(0, 0, 1)):
    """A rotation whose columns are: across, `direction`, and the side nearest to `up`."""
    y = unit(direction)
    x = unit(np.cross(y, up))
    return np.stack([x, y, np.cross(x, y)], 1)


def melt(a, b, k):
    """The smaller of two distances, rounded where they meet over a width of `k`."""
    if np.ndim(k) == 0 and k <= 0:
        return np.minimum(a, b)
    q = np.clip(0.5 + 0.5 * (b - a) / k, 0, 1)
    return b * (1 - q) + a * q - k * q * (1 - q)


def smoothstep(a, b, x):
    t = np.clip((x - a) / (b - a), 0, 1)
    return t * t * (3 - 2 * t)


def curve(points, count):
    """Centripetal Catmull-Rom through the points, as the atlas draws its paths; evenly spaced samples."""
    p = np.asarray(points, float)
    p = np.concatenate([[2 * p[0] - p[1]], p, [2 * p[-1] - p[-2]]])
    out = []
    for i in range(1, len(p) - 2):
        a, b, c, d = p[i - 1 : i + 3]
        t0, t1, t2 = (max(np.linalg.norm(q - r), 1e-6) ** 0.5 for q, r in ((b, a), (c, b), (d, c)))
        m1 = ((b - a) / t0 - (c - a) / (t0 + t1) + (c - b) / t1) * t1
        m2 = ((c - b) / t1 - (d - b) / (t1 + t2) + (d - c) / t2) * t1
        t = np.linspace(0, 1, 40, endpoint=False)[:, None]
        out.append(b + m1 * t + (-3 * b + 3 * c - 2 * m1 - m2) * t**2 + (2 * b - 2 * c + m1 + m2) * t**3)
    q = np.concatenate(out + [p[-2:-1]])
    s = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(q, axis=0), axis=1))])
    at = np.linspace(0, s[-1], count)
    return np.stack([np.interp(at, s, q[:, i]) for i in range(3)], 1)


def bends(points, count, care=0.35):
    """Like `curve`, but with more of the samples where the line turns: `care` is their share for that."""
    p = curve(points, 300)
    t = np.diff(p, axis=0)
    t /= np.linalg.norm(t, axis=1, keepdims=True)
    turn = np.concatenate([[0], np.arccos(np.clip((t[1:] * t[:-1]).sum(1), -1, 1)), [0]])
    turn = np.convolve(turn, np.ones(9) / 9, "same")
    weight = (1 - care) / len(turn) + care * turn / max(turn.sum(), 1e-9)
    at = np.concatenate([[0], np.cumsum((weight[1:] + weight[:-1]) / 2)])
    place = np.interp(np.linspace(0, at[-1], count), at, np.arange(300))
    return np.stack([np.interp(place, np.arange(300), p[:, i]) for i in range(3)], 1), place / 299


def length(points):
    return float(np.linalg.norm(np.diff(curve(points, 400), axis=0), axis=1).sum())


def ellipsoid(p, c, r, turn=None):
    """How far places lie from a ball with the half-axes `r`. `p` is x, y and z, each an array, of any shapes that go together."""
    r = np.broadcast_to(np.asarray(r, float), 3)
    d = [p[i] - F(c[i]) for i in range(3)]
    q = d if turn is None else [sum(d[j] * F(turn[j, i]) for j in range(3)) for i in range(3)]
    a = sum((q[i] * F(1 / r[i])) ** 2 for i in range(3)) ** F(0.5)
    b = sum((q[i] * F(1 / r[i] ** 2)) ** 2 for i in range(3)) ** F(0.5)
    return a * (a - 1) / np.maximum(b, F(1e-4))


def limb(p, a, b, ra, rb, flat=None):
    """The same from a rod with round ends, from radius `ra` to `rb`; `flat` = (direction, factor) as for `Shape.bone`."""
    a, d = np.asarray(a, float), np.asarray(b, float) - np.asarray(a, float)
    p = [p[i] - F(a[i]) for i in range(3)]
    t = np.clip((p[0] * F(d[0]) + p[1] * F(d[1]) + p[2] * F(d[2])) / F(max(d @ d, 1e-9)), 0, 1)
    q = [p[i] - t * F(d[i]) for i in range(3)]
    e = q[0] * q[0] + q[1] * q[1] + q[2] * q[2]
    r = F(ra) + F(rb - ra) * t
    if flat is None:
        return np.sqrt(e) - r
    w, f = unit(flat[0]), flat[1]
    g = q[0] * F(w[0]) + q[1] * F(w[1]) + q[2] * F(w[2])
    return (np.sqrt(np.maximum(e + g * g * F(1 / f**2 - 1), 0)) - r) * F(min(1, f))


class Shape:
    """A list of parts, joined, cut or carved in order, on a grid that is as large as they are."""

    def __init__(self, h, far=0.0):
        """`far`: how far outside its distance must still be true, because it will melt into another shape."""
        self.h, self.parts, self.far = h, [], far

    def add(self, distance, lo, hi, k, how):
        self.parts.append((distance, np.asarray(lo, float), np.asarray(hi, float), k, how))
        return self

    def ball(self, c, r, k=0.0, turn=None, how="join"):
        """An ellipsoid with the half-axes `r`."""
        c = np.asarray(c, float)
        r = np.broadcast_to(np.asarray(r, float), 3)
        t = np.eye(3) if turn is None else turn
        reach = np.sqrt((t**2) @ (r**2))
        return self.add(lambda *p: ellipsoid(p, c, r, turn), c - reach, c + reach, k, how)

    def bone(self, a, b, ra, rb=None, k=0.0, flat=None, how="join"):
        """A rod with round ends, from radius `ra` to `rb`; `flat` = (direction, factor) makes it thinner or wider that way."""
        a, b = np.asarray(a, float), np.asarray(b, float)
        rb = ra if rb is None else rb
        m = max(ra, rb) * max(1, flat[1] if flat else 1)
        return self.add(lambda *p: limb(p, a, b, ra, rb, flat), np.minimum(a, b) - m, np.maximum(a, b) + m, k, how)

    def rope(self, points, radii, k=0.0, count=None, flat=None, how="join"):
        """A rod bent through the points, its radius following `radii` from end to end."""
        p = curve(points, count or 6 * len(points))
        at = np.linspace(0, 1, len(radii))
        r = np.interp(np.linspace(0, 1, len(p)), at, radii)
        pieces = Shape(self.h, far=1.5 * k)
        for i in range(len(p) - 1):
            pieces.bone(p[i], p[i + 1], r[i], r[i + 1], flat=flat)
        lo = np.min([q[1] for q in pieces.parts], 0)
        hi = np.max([q[2] for q in pieces.parts], 0)
        return self.add(pieces, lo, hi, k, how)

    def block(self, c, half, round_, k=0.0, turn=None, how="join"):
        """A box with rounded edges."""
        c, half = np.asarray(c, float), np.asarray(half, float)
        t = np.eye(3) if turn is None else turn
        reach = np.abs(t) @ half

        def distance(x, y, z):
            d = (x - F(c[0]), y - F(c[1]), z - F(c[2]))
            q = [np.abs(d[0] * F(t[0, i]) + d[1] * F(t[1, i]) + d[2] * F(t[2, i])) - F(half[i] - round_) for i in range(3)]
            out = np.sqrt(sum(np.maximum(v, 0) ** 2 for v in q))
            return out + np.minimum(np.maximum(np.maximum(q[0], q[1]), q[2]), 0) - F(round_)

        return self.add(distance, c - reach, c + reach, k, how)

    def drum(self, c, r, half, round_, k=0.0, turn=None, waist=0.0, how="join"):
        """A short column of elliptic section (half-axes `r` across and to the front), slimmer at its `waist`."""
        c = np.asarray(c, float)
        t = np.eye(3) if turn is None else turn
        reach = np.abs(t) @ np.array([r[0], half, r[1]])

        def distance(x, y, z):
            d = (x - F(c[0]), y - F(c[1]), z - F(c[2]))
            q = [d[0] * F(t[0, i]) + d[1] * F(t[1, i]) + d[2] * F(t[2, i]) for i in range(3)]
            slim = F(1) - F(waist) * np.clip(1 - (q[1] / F(half)) ** 2, 0, 1)
            a = np.sqrt((q[0] / F(r[0])) ** 2 + (q[2] / F(r[1])) ** 2)
            side = (a - slim) * F(min(r)) + F(round_)
            up = np.abs(q[1]) - F(half - round_)
            return np.sqrt(np.maximum(side, 0) ** 2 + np.maximum(up, 0) ** 2) + np.minimum(np.maximum(side, up), 0) - F(round_)

        return self.add(distance, c - reach, c + reach, k, how)

    def half(self, point, normal, k=0.0, how="keep"):
        """Keeps what lies behind the plane (or, with `how="cut"`, what lies before it)."""
        n, p = unit(normal), np.asarray(point, float)
        s = 1 if how == "keep" else -1
        return self.whole(lambda d, x, y, z: -melt(-d, -(s * ((x - F(p[0])) * F(n[0]) + (y - F(p[1])) * F(n[1]) + (z - F(p[2])) * F(n[2]))), k))

    def whole(self, change):
        """Any change of the whole field: change(distance, x, y, z)."""
        self.parts.append((change, None, None, 0, "whole"))
        return self

    def grow(self, by):
        return self.whole(lambda d, x, y, z: d - F(by))

    def field(self, lo=None, hi=None, h=None):
        h = h or self.h
        if lo is None:
            solid = [p for p in self.parts if p[4] == "join"]
            lo = np.min([p[1] for p in solid], 0) - self.far - 4 * h
            hi = np.max([p[2] for p in solid], 0) + self.far + 4 * h
        n = np.ceil((hi - lo) / h).astype(int) + 1
        axes = [(lo[i] + h * np.arange(n[i])).astype(F) for i in range(3)]
        d = np.full(n, 1.0, F)
        self.fill(d, axes, h)
        return d, lo, h

    def fill(self, d, axes, h):
        for distance, a, b, k, how in self.parts:
            if how == "whole":
                x, y, z = axes[0][:, None, None], axes[1][None, :, None], axes[2][None, None, :]
                d[...] = distance(d, x, y, z)
                continue
            m = max(1.5 * k, self.far) + 4 * h
            s = tuple(slice(max(0, np.searchsorted(axes[i], a[i] - m) - 1), np.searchsorted(axes[i], b[i] + m) + 1) for i in range(3))
            if any(q.stop <= q.start for q in s):
                continue
            part = [axes[i][s[i]] for i in range(3)]
            if isinstance(distance, Shape):
                e = np.full([len(q) for q in part], 1.0, F)
                distance.fill(e, part, h)
            else:
                e = distance(part[0][:, None, None], part[1][None, :, None], part[2][None, None, :])
            old = d[s]
            d[s] = melt(old, e, k) if how == "join" else -melt(-old, e, k) if how == "cut" else -melt(-old, -e, k)

    def surface(self, soften=1):
        d, lo, h = self.field()
        return surface(blur(d, soften), lo, h)


def blur(d, times=1):
    for _ in range(times):
        for a in range(3):
            lo, hi = [slice(None)] * 3, [slice(None)] * 3
            mid = [slice(None)] * 3
            lo[a], mid[a], hi[a] = slice(0, -2), slice(1, -1), slice(2, None)
            e = d.copy()
            e[tuple(mid)] = 0.5 * d[tuple(mid)] + 0.25 * (d[tuple(lo)] + d[tuple(hi)])
            d = e
    return d


def soften(d, axes, reach):
    """Rounds off all that is finer than `reach`: three running means along each axis, whose steps may be uneven."""
    d = np.clip(d, -0.06, 0.06)
    for _ in range(3):
        for a, x in enumerate(axes):
            x = x.astype(float)
            edge = np.concatenate([[2 * x[0] - x[1]], x, [2 * x[-1] - x[-2]]])
            edge = (edge[1:] + edge[:-1]) / 2
            shape = [1, 1, 1]
            shape[a] = -1
            sums = np.cumsum(d * np.diff(edge).reshape(shape), axis=a, dtype=np.float64)
            sums = np.concatenate([np.zeros_like(np.take(sums, [0], axis=a)), sums], axis=a)

            def up_to(place):
                i = np.clip(np.searchsorted(edge, place, "right") - 1, 0, len(x) - 1)
                part = ((place - edge[i]) / (edge[i + 1] - edge[i])).reshape(shape)
                return np.take(sums, i, axis=a) * (1 - part) + np.take(sums, i + 1, axis=a) * part

            low, high = np.maximum(x - reach, edge[0]), np.minimum(x + reach, edge[-1])
            d = ((up_to(high) - up_to(low)) / (high - low).reshape(shape)).astype(F)
    return d


def sample(d, lo, h, points):
    """The field between its grid points. `lo` may be the three axes of a grid of uneven steps."""
    q = (points - lo) / h if isinstance(lo, np.ndarray) else np.stack([np.interp(points[:, i], lo[i], np.arange(len(lo[i]))) for i in range(3)], 1)
    i = np.clip(np.floor(q).astype(int), 0, np.array(d.shape) - 2)
    f = np.clip(q - i, 0, 1)
    out = 0
    for a in (0, 1):
        for b in (0, 1):
            for c in (0, 1):
                w = (f[:, 0] if a else 1 - f[:, 0]) * (f[:, 1] if b else 1 - f[:, 1]) * (f[:, 2] if c else 1 - f[:, 2])
                out = out + w * d[i[:, 0] + a, i[:, 1] + b, i[:, 2] + c]
    return out


def slope(d, lo, h, points):
    g = np.stack([sample(d, lo, h, points + e) - sample(d, lo, h, points - e) for e in np.eye(3) * h], 1)
    return g / np.maximum(np.linalg.norm(g, axis=1, keepdims=True), 1e-9)


def surface(d, lo, h):
    """Surface nets: one vertex in each cell that the surface crosses, one square for each crossed edge."""
    n = np.array(d.shape)
    inside = d < 0
    corners = [(i, j, k) for i in (0, 1) for j in (0, 1) for k in (0, 1)]
    count = sum(inside[i : n[0] - 1 + i, j : n[1] - 1 + j, k : n[2] - 1 + k].astype(np.uint8) for i, j, k in corners)
    cells = np.argwhere((count > 0) & (count < 8))
    index = np.full(count.shape, -1, np.int64)
    index[tuple(cells.T)] = np.arange(len(cells))
    total, hits = np.zeros((len(cells), 3)), np.zeros(len(cells))
    values = [d[tuple((cells + c).T)].astype(float) for c in corners]
    for a in range(8):
        for b in range(a + 1, 8):
            if sum(abs(corners[a][q] - corners[b][q]) for q in range(3)) != 1:
                continue
            m = (values[a] < 0) != (values[b] < 0)
            t = np.where(m, values[a] / np.where(m, values[a] - values[b], 1), 0)[:, None]
            total += np.where(m[:, None], np.array(corners[a]) + (np.array(corners[b]) - corners[a]) * t, 0)
            hits += m
    v = cells + total / hits[:, None]
    v = lo + h * v if isinstance(lo, np.ndarray) else np.stack([np.interp(v[:, i], np.arange(n[i]), lo[i]) for i in range(3)], 1)
    faces = []
    for axis in range(3):
        p, q = [(1, 2), (2, 0), (0, 1)][axis]
        one, two = [slice(None)] * 3, [slice(None)] * 3
        one[axis], two[axis] = slice(0, -1), slice(1, None)
        e = np.argwhere(inside[tuple(one)] != inside[tuple(two)])
        e = e[(e[:, p] > 0) & (e[:, q] > 0) & (e[:, p] < n[p] - 1) & (e[:, q] < n[q] - 1)]
        u, w = np.zeros(3, int), np.zeros(3, int)
        u[p], w[q] = 1, 1
        f = np.stack([index[tuple((e - s).T)] for s in (u + w, w, 0 * u, u)], 1)
        away = ~inside[tuple(e.T)]
        f[away] = f[away][:, ::-1]
        faces.append(f)
    f = np.concatenate(faces)
    f = np.concatenate([f[:, [0, 1, 2]], f[:, [0, 2, 3]]])
    return v, f, slope(d, lo, h, v)


def normals(v, f):
    c = np.cross(v[f[:, 1]] - v[f[:, 0]], v[f[:, 2]] - v[f[:, 0]])
    n = np.zeros_like(v)
    for i in range(3):
        np.add.at(n, f[:, i], c)
    length_ = np.linalg.norm(n, axis=1, keepdims=True)
    return np.where(length_ > 1e-18, n / np.maximum(length_, 1e-18), [0, 0, 1])


def sweep(points, radius, sides=8, count=None, wide=None, ends=True, ready=False, cap=0.5):
    """A tube along a curve. `radius` is a list from end to end, or a function of (part of the way, angle).

    `wide` = (direction or one direction for each sample, factor): the section is that much wider that way.
    """
    p = np.asarray(points, float) if ready else curve(points, count or 6 * len(points))
    m = len(p)
    t = np.gradient(p, axis=0)
    t /= np.linalg.norm(t, axis=1, keepdims=True)
    if wide is not None:
        w = np.broadcast_to(np.asarray(wide[0], float), (m, 3))
        a = w - (w * t).sum(1, keepdims=True) * t
        a /= np.linalg.norm(a, axis=1, keepdims=True)
        factor = np.broadcast_to(np.asarray(wide[1], float), m)
    else:
        a = np.zeros((m, 3))
        a[0] = unit(np.cross(t[0], [0.3, 0.2, 1] if abs(t[0][2]) < 0.9 else [1, 0.2, 0]))
        for i in range(1, m):
            a[i] = unit(a[i - 1] - (a[i - 1] @ t[i]) * t[i])
        factor = np.ones(m)
    b = np.cross(t, a)
    u = np.linspace(0, 1, m)[:, None]
    angle = (np.arange(sides) * 2 * math.pi / sides)[None]
    r = radius(u, angle) if callable(radius) else np.interp(u, np.linspace(0, 1, len(radius)), radius) + 0 * angle
    v = p[:, None] + r[..., None] * (np.cos(angle)[..., None] * a[:, None] * factor[:, None, None] + np.sin(angle)[..., None] * b[:, None])
    i, j = np.meshgrid(np.arange(m - 1), np.arange(sides), indexing="ij")
    k = (j + 1) % sides
    q = np.stack([i * sides + j, i * sides + k, (i + 1) * sides + k, (i + 1) * sides + j], -1).reshape(-1, 4)
    v = v.reshape(-1, 3)
    f = np.concatenate([q[:, [0, 1, 2]], q[:, [0, 2, 3]]])
    if ends:
        v = np.concatenate([v, [p[0] - t[0] * r[0].mean() * cap, p[-1] + t[-1] * r[-1].mean() * cap]])
        j = np.arange(sides)
        k = (j + 1) % sides
        last = (m - 1) * sides
        f = np.concatenate([f, np.stack([k, j, 0 * j + m * sides], 1), np.stack([last + j, last + k, 0 * j + m * sides + 1], 1)])
    return v, f, normals(v, f)


def together(*pieces):
    v, f, n, at = [], [], [], 0
    for a, b, c in pieces:
        v.append(a)
        f.append(b + at)
        n.append(c)
        at += len(a)
    return np.concatenate(v), np.concatenate(f), np.concatenate(n)


def mirrored(mesh):
    v, f, n = mesh
    s = np.array([-1, 1, 1])
    return v * s, f[:, ::-1].copy(), np.concatenate([n[:, :3] * s, n[:, 3:]], 1)
