"""
Builds the keepsake: an open parchment book with a baobab and a resting lion, on a wooden base.

    node tools/keepsake/draw-pages.mjs /tmp/pages.jpg
    blender -b -P tools/keepsake/build.py -- /tmp/pages.jpg public/assets/keepsake

Needs Blender 3.4 or later and pngquant. Writes the model (binary glTF) and its still picture.
"""

import math
import os
import subprocess
import sys

import bmesh
import bpy
import numpy as np
from mathutils import Matrix, Vector

sys.dont_write_bytecode = True
HERE = os.path.dirname(os.path.abspath(__file__))
sys.path[:0] = [HERE, os.path.join(HERE, "../body-model")]
import figures  # noqa: E402

PAGES, OUT, *OPTIONS = sys.argv[sys.argv.index("--") + 1 :]
DRAFT = "draft" in OPTIONS
NAME = "osmera-archival-keepsake"

bpy.ops.wm.read_factory_settings(use_empty=True)
scene = bpy.context.scene

# ---- materials: a colour for each vertex, a picture where there is grain or writing


def rgb(hexa):
    v = np.array([int(hexa[i : i + 2], 16) / 255 for i in (1, 3, 5)])
    return np.where(v <= 0.04045, v / 12.92, ((v + 0.055) / 1.055) ** 2.4)


def picture(name, pixels):
    """pixels: rows from the bottom, 0 to 1."""
    h, w, _ = pixels.shape
    image = bpy.data.images.new(name, w, h)
    image.pixels = np.concatenate([pixels, np.ones((h, w, 1))], -1).astype("f4").ravel()
    image.filepath_raw = os.path.join(bpy.app.tempdir, f"{name}.jpg")
    image.file_format = "JPEG"
    image.save()
    return bpy.data.images.load(image.filepath_raw)


def wood_grain():
    rng = np.random.default_rng(3)
    h, w = 256, 512
    y, x = np.mgrid[0:h, 0:w].astype("f4")
    bend = 9 * np.sin(x / w * 2 * np.pi + 0.7) + 4 * np.sin(x / w * 4 * np.pi + y / 37)
    rings = 0.5 + 0.5 * np.sin((y + bend) * 2 * np.pi / 32 + 1.3 * np.sin((y + bend) * 2 * np.pi / 128))
    pores = rng.random((h, w))
    for _ in range(5):
        pores = (pores + np.roll(pores, 3, 1) + np.roll(pores, -7, 1)) / 3
    pores = (pores - pores.min()) / (pores.max() - pores.min())
    tone = (0.62 * rings + 0.38 * pores)[..., None]
    dark, light = np.array([0.22, 0.06, 0.075]), np.array([0.49, 0.165, 0.155])
    return dark + (light - dark) * tone


def paper_edges():
    rng = np.random.default_rng(5)
    rows = np.repeat(rng.uniform(0.0, 1.0, 64), 2)[:, None, None] * np.ones((1, 16, 1))
    return np.array([0.72, 0.56, 0.36]) + rows * np.array([0.22, 0.25, 0.27])


def material(name, roughness, metallic=0.0, image=None):
    m = bpy.data.materials.new(name)
    m.use_nodes = True
    nodes, links = m.node_tree.nodes, m.node_tree.links
    shader = nodes["Principled BSDF"]
    shader.inputs["Roughness"].default_value = roughness
    shader.inputs["Metallic"].default_value = metallic
    shader.inputs["Base Color"].default_value = (1, 1, 1, 1)
    if image:
        texture = nodes.new("ShaderNodeTexImage")
        texture.image = image
        links.new(texture.outputs["Color"], shader.inputs["Base Color"])
    return m


PARCHMENT = material("parchment", 0.85, image=bpy.data.images.load(os.path.abspath(PAGES)))
EDGES = material("page edges", 0.9, image=picture("edges", paper_edges()))
WOOD = material("maroon wood", 0.5, image=picture("wood", wood_grain()))
METAL = material("antique metal", 0.4, 0.45)
ENAMEL = material("forest enamel", 0.42, 0.05)
FOLIAGE = material("foliage", 0.75)
BARK = material("baobab", 0.8)

# ---- meshes


def thing(name, vertices, faces, look, colour="#ffffff", smooth=True):
    mesh = bpy.data.meshes.new(name)
    mesh.from_pydata([tuple(map(float, v)) for v in vertices], [], [tuple(map(int, f)) for f in faces])
    mesh.update()
    mesh.materials.append(look)
    mesh.polygons.foreach_set("use_smooth", [smooth] * len(mesh.polygons))
    made = bpy.data.objects.new(name, mesh)
    scene.collection.objects.link(made)
    made["colour"] = colour
    return made


def positions(mesh):
    v = np.zeros(len(mesh.vertices) * 3, "f4")
    mesh.vertices.foreach_get("co", v)
    return v.reshape(-1, 3)


def apply_modifiers(made):
    graph = bpy.context.evaluated_depsgraph_get()
    made.data = bpy.data.meshes.new_from_object(made.evaluated_get(graph))
    made.modifiers.clear()


def sculpture(name, form, box, step, look, keep, place=(0, 0, 0), size=1.0, heading=0.0, paint=None):
    """A soft form at its place; keep is the share of its triangles that stays."""
    vertices, faces = figures.surface(form, *box, step * (1.6 if DRAFT else 1))
    made = thing(name, vertices, faces, look)
    if not DRAFT:
        made.modifiers.new("fewer", "DECIMATE").ratio = keep
        apply_modifiers(made)
    if paint:
        store_colours(made, paint(positions(made.data)))
    made.data.transform(Matrix.Translation(place) @ Matrix.Rotation(math.radians(heading), 4, "Z") @ Matrix.Scale(size, 4))
    return made


def block(name, low, high, look, colour="#ffffff", bevel=0.02, cuts=10, grain=1.1, taper=None):
    """A board with soft edges. taper moves its corners; the grain runs along x."""
    shape = bmesh.new()
    bmesh.ops.create_cube(shape, size=1)
    middle, size = (Vector(low) + Vector(high)) / 2, Vector(high) - Vector(low)
    for v in shape.verts:
        v.co = Vector(c * s for c, s in zip(v.co, size)) + middle
        if taper:
            v.co = taper(v.co)
    bmesh.ops.bevel(shape, geom=shape.edges[:], offset=bevel, segments=3, profile=0.6, affect="EDGES")
    for axis in (0, 1):
        for i in range(1, cuts):
            at = low[axis] + (high[axis] - low[axis]) * i / cuts
            normal = [0, 0, 0]
            normal[axis] = 1
            co = [0, 0, 0]
            co[axis] = at
            bmesh.ops.bisect_plane(shape, geom=shape.verts[:] + shape.edges[:] + shape.faces[:], plane_co=co, plane_no=normal)
    layer = shape.loops.layers.uv.new("UVMap")
    for face in shape.faces:
        n = [abs(c) for c in face.normal]
        for loop in face.loops:
            x, y, z = loop.vert.co
            loop[layer].uv = (y * grain, z * grain * 1.7) if n[0] > max(n[1], n[2]) else (x * grain * 0.6, (z if n[1] > n[2] else y) * grain * 1.7)
    mesh = bpy.data.meshes.new(name)
    shape.to_mesh(mesh)
    shape.free()
    mesh.materials.append(look)
    mesh.polygons.foreach_set("use_smooth", [True] * len(mesh.polygons))
    mesh.use_auto_smooth = True
    mesh.auto_smooth_angle = math.radians(40)
    made = bpy.data.objects.new(name, mesh)
    scene.collection.objects.link(made)
    made["colour"] = colour
    return made


def store_colours(made, colours):
    mesh = made.data
    attribute = mesh.color_attributes.get("Paint") or mesh.color_attributes.new("Paint", "FLOAT_COLOR", "POINT")
    attribute.data.foreach_set("color", np.concatenate([colours, np.ones((len(colours), 1))], 1).astype("f4").ravel())


# ---- the base: a plinth and a sloping rest, so that the pages face the reader

SLOPE = math.radians(24)
FRONT, FLOOR = -0.80, 0.22
WIDTH, LENGTH = 0.99, 1.40  # of a page, across and up the slope

on_rest = Matrix.Translation((0, FRONT, FLOOR)) @ Matrix.Rotation(SLOPE, 4, "X")

block("foot", (-1.26, -1.00, 0), (1.26, 0.62, 0.075), WOOD, bevel=0.03)
block("plinth", (-1.20, -0.94, 0.075), (1.20, 0.56, 0.19), WOOD, "#e8d6cf", bevel=0.02)


def wedge(co):
    return Vector((co.x, co.y, FLOOR - 0.02 + (co.y - FRONT) * math.tan(SLOPE))) if co.z > 0.2 else co


block("rest", (-1.04, FRONT + 0.02, 0.18), (1.04, 0.47, 0.3), WOOD, "#d8c4bd", bevel=0.015, taper=wedge)
block("ledge", (-1.11, FRONT - 0.075, 0.17), (1.11, FRONT - 0.015, 0.29), WOOD, bevel=0.02)

# A plate with the family's star on the front of the plinth.
block("plate", (-0.2, -0.955, 0.092), (0.2, -0.93, 0.172), METAL, "#c79238", bevel=0.008, cuts=2)
text = bpy.data.curves.new("number", "FONT")
text.body, text.size, text.extrude, text.align_x, text.align_y = "No. 01", 0.062, 0.002, "CENTER", "CENTER"
text.resolution_u = 3
written = bpy.data.objects.new("number", text)
scene.collection.objects.link(written)
engraved = thing("number", [], [], METAL, "#2a1710")
engraved.data = bpy.data.meshes.new_from_object(written)
engraved.data.materials.clear()
engraved.data.materials.append(METAL)
engraved.data.transform(Matrix.Translation((0, -0.956, 0.132)) @ Matrix.Rotation(math.pi / 2, 4, "X"))
bpy.data.objects.remove(written)

for x in (-1.15, 1.15):
    for y in (-0.89, 0.5):
        block("stud", (x - 0.035, y - 0.035, 0.18), (x + 0.035, y + 0.035, 0.215), METAL, "#c79238", bevel=0.016, cuts=2)

# ---- the book

for side in (-1, 1):
    low, high = sorted((side * 0.01, side * (WIDTH + 0.09)))
    cover = block("cover", (low, -0.012, 0.0), (high, LENGTH + 0.035, 0.045), ENAMEL, "#1d5b41", bevel=0.012)
    cover.data.transform(on_rest)
    for y in (-0.018, LENGTH - 0.065):
        corner = block("corner", (side * (WIDTH + 0.045) - 0.05, y, -0.004), (side * (WIDTH + 0.045) + 0.051, y + 0.106, 0.05), METAL, "#c79238", bevel=0.006, cuts=2)
        corner.data.transform(on_rest)


def rise(t):
    """Height of the open page above the cover, t from the gutter (0) to the fore edge (1)."""
    return 0.05 + 0.135 * (1 - np.exp(-t / 0.07)) - 0.075 * t**2


def leaf(side, lift=0.0, curl=0.0, columns=32, rows=24, name="page"):
    t, v = np.meshgrid(np.linspace(0, 1, columns) ** 1.4, np.linspace(0, 1, rows))
    height = rise(t) + lift * np.sin(np.pi * t**0.8) + curl * t**5 * (0.35 + 0.65 * (1 - v))
    x = side * (0.006 + (WIDTH - 0.25 * curl * t**5) * t)
    vertices = np.stack([x, v * LENGTH, height], -1).reshape(-1, 3)
    faces = []
    for i in range(rows - 1):
        for j in range(columns - 1):
            a = i * columns + j
            quad = [a, a + 1, a + columns + 1, a + columns]
            faces.append(quad if side > 0 else quad[::-1])
    made = thing(name, vertices, faces, PARCHMENT)
    uv = made.data.uv_layers.new(name="UVMap")
    flat = np.stack([0.5 + side * 0.5 * t, v], -1).reshape(-1, 2)
    index = np.zeros(len(made.data.loops), "i4")
    made.data.loops.foreach_get("vertex_index", index)
    uv.data.foreach_set("uv", flat[index].astype("f4").ravel())
    made.data.transform(on_rest)
    return made


def edge(side, columns=40):
    """The cut edges of the pages: front, fore edge and back in one strip."""
    t = np.linspace(0, 1, columns) ** 1.4
    line = [(side * (0.006 + WIDTH * a), 0.0, rise(a)) for a in t]
    line += [(side * (0.006 + WIDTH), v * LENGTH, rise(1.0)) for v in np.linspace(0, 1, 12)[1:]]
    line += [(side * (0.006 + WIDTH * a), LENGTH, rise(a)) for a in t[::-1][1:]]
    rows = 4
    vertices, uvs = [], []
    for k in range(rows):
        for i, (x, y, top) in enumerate(line):
            # Lower pages reach a little farther out, as in a book that lies open.
            out = 0.03 * (1 - k / (rows - 1)) * min(1, abs(x) / WIDTH) ** 6
            vertices.append((x + side * out, y, 0.04 + (top - 0.04) * k / (rows - 1)))
            uvs.append((i / 10, (vertices[-1][2] - 0.04) / 0.16))
    n = len(line)
    faces = []
    for k in range(rows - 1):
        for i in range(n - 1):
            a = k * n + i
            quad = [a, a + 1, a + n + 1, a + n]
            faces.append(quad if side > 0 else quad[::-1])
    made = thing("edges", vertices, faces, EDGES)
    uv = made.data.uv_layers.new(name="UVMap")
    index = np.zeros(len(made.data.loops), "i4")
    made.data.loops.foreach_get("vertex_index", index)
    uv.data.foreach_set("uv", np.array(uvs)[index].astype("f4").ravel())
    made.data.transform(on_rest)


for side in (-1, 1):
    leaf(side)
    edge(side)
leaf(1, lift=0.018, curl=0.11, name="loose page")
leaf(-1, lift=0.012, curl=0.07, name="loose page")

# ---- what rises from the pages

# Level ground on sloping pages: terraces, each as far to the front as the pages lie below it, edged with metal
# like the fields of an enamel.

GROUND, TERRACE = 0.88, 0.06


def terrace(k):
    top = GROUND - TERRACE * k
    page = FLOOR + 0.255
    front = FRONT + (top - TERRACE - page) / math.tan(SLOPE)
    back = 0.32
    across, middle, deep = 0.84 + 0.035 * k, (front + back) / 2, (back - front) / 2
    around = 120
    vertices, faces = [], []
    rings = [(1.0, -0.22), (1.0, -0.017), (1.0, -0.016), (0.997, -0.005), (0.988, 0.0), (0.978, 0.0), (0.976, 0.0), (0.7, 0.002), (0.4, 0.004)]
    for inset, lift in rings:
        for i in range(around):
            a = 2 * math.pi * i / around
            wave = 1 + 0.035 * math.sin(3 * a + 1 + k * 0.5) + 0.022 * math.sin(5 * a + 2 * k) + 0.012 * math.sin(8 * a + k)
            c, s = (math.copysign(abs(f(a)) ** 0.8, f(a)) for f in (math.cos, math.sin))
            vertices.append((0.05 + across * c * wave * inset, middle + deep * s * (1 + (wave - 1) * 0.4) * inset, top + lift))
    for r in range(len(rings) - 1):
        for i in range(around):
            j = (i + 1) % around
            faces.append((r * around + i, r * around + j, (r + 1) * around + j, (r + 1) * around + i))
    faces.append(range((len(rings) - 1) * around, len(rings) * around))
    made = thing("terrace", vertices, faces, ENAMEL)
    greens = [rgb(c) for c in ("#4c8a5c", "#35754f", "#276447", "#1c523a", "#164431")]
    colours = np.tile(greens[min(k, 4)], (len(vertices), 1))
    colours[2 * around : 6 * around] = rgb("#cf9a45")
    store_colours(made, colours)




def plain(*stops):
    """Colours from the foot (first) to the top (last) of a form."""

    def paint(p):
        z = (p[:, 2] - p[:, 2].min()) / np.ptp(p[:, 2])
        return np.stack([np.interp(z, np.linspace(0, 1, len(stops)), [rgb(s)[i] for s in stops]) for i in range(3)], -1)

    return paint


def bark(p):
    colours = plain("#77543c", "#a98463", "#b58f6d", "#8d6a4d")(p)
    around = np.arctan2(p[:, 1], p[:, 0])
    streaks = 0.5 + 0.5 * np.sin(around * 21 + 2 * np.sin(p[:, 2] * 9) + np.sin(around * 5) * 2)
    return colours * (1 - 0.2 * streaks[:, None])


def foliage(p):
    light = np.clip(0.5 + 3.2 * (p[:, 2] - np.array([min((c for c, _ in figures.leaves()), key=lambda c: np.sum((c - q) ** 2))[2] for q in p])), 0, 1)
    return rgb("#17402e") + (rgb("#5d8c54") - rgb("#17402e")) * light[:, None]


def gilt(p):
    shade = figures.lion_shade(p)[:, None]
    colours = rgb("#d9a44a") + (rgb("#8a4f26") - rgb("#d9a44a")) * np.clip(shade, 0, 1)
    return colours + (rgb("#1c0f0a") - colours) * np.clip(shade - 1, 0, 1)


for k in range(4):
    terrace(k)
sculpture("trunk", figures.trunk, figures.TRUNK_BOX, 0.012, BARK, 0.2, (-0.28, 0.06, GROUND - 0.03), 1.06, paint=bark)
sculpture("crown", figures.crown, figures.CROWN_BOX, 0.0125, FOLIAGE, 0.3, (-0.28, 0.06, GROUND - 0.03), 1.06, paint=foliage)
sculpture("lion", figures.lion, figures.LION_BOX, 0.0065, METAL, 0.2, (0.31, -0.20, GROUND - 0.004), 0.94, heading=-6, paint=gilt)

things = [o for o in scene.objects if o.type == "MESH"]
for o in things:
    if not o.data.color_attributes.get("Paint"):
        store_colours(o, np.tile(rgb(o["colour"]), (len(o.data.vertices), 1)))

# ---- light that does not reach the corners goes into the vertex colours: the viewer has no shadows

scene.render.engine = "CYCLES"
scene.cycles.use_denoising = False
scene.cycles.samples = 24 if DRAFT else 160
world = scene.world = bpy.data.worlds.new("world")
world.use_nodes = True
world.light_settings.distance = 0.7
scene.render.bake.target = "VERTEX_COLORS"
for o in things:
    o.data.color_attributes.active_color = o.data.color_attributes.new("Shade", "FLOAT_COLOR", "POINT")
    bpy.ops.object.select_all(action="DESELECT")
    o.select_set(True)
    bpy.context.view_layer.objects.active = o
    bpy.ops.object.bake(type="AO")


def colours_of(o, name):
    c = np.zeros(len(o.data.vertices) * 4, "f4")
    o.data.color_attributes[name].data.foreach_get("color", c)
    return c.reshape(-1, 4)[:, :3]


for o in things:
    shade = np.clip(colours_of(o, "Shade"), 0, 1) ** 1.15
    # What the dark corners keep is warm, as if lit by their neighbours.
    mixed = colours_of(o, "Paint") * (np.array([0.20, 0.15, 0.13]) + np.array([0.80, 0.85, 0.87]) * shade)
    o.data.color_attributes.remove(o.data.color_attributes["Shade"])
    store = o.data.color_attributes.new("Color", "FLOAT_COLOR", "POINT")
    store.data.foreach_set("color", np.concatenate([mixed, np.ones((len(mixed), 1))], 1).astype("f4").ravel())

# ---- the model

paints = {o.name: 0.45 * colours_of(o, "Paint") + 0.55 * colours_of(o, "Color") for o in things}
for o in things:
    o.data.color_attributes.remove(o.data.color_attributes["Paint"])
    o.data.color_attributes.active_color = o.data.color_attributes["Color"]
os.makedirs(OUT, exist_ok=True)
bpy.ops.export_scene.gltf(
    filepath=os.path.join(os.path.abspath(OUT), f"{NAME}.glb"),
    export_format="GLB",
    export_colors=True,
    export_extras=False,
    export_animations=False,
)

# ---- its still picture, taken from where the viewer's camera stands

for o in things:
    store_colours(o, paints[o.name])
for m in (PARCHMENT, EDGES, WOOD, METAL, ENAMEL, FOLIAGE, BARK):
    nodes, links = m.node_tree.nodes, m.node_tree.links
    base = nodes["Principled BSDF"].inputs["Base Color"]
    paint = nodes.new("ShaderNodeVertexColor")
    paint.layer_name = "Paint"
    if base.is_linked:
        mix = nodes.new("ShaderNodeMixRGB")
        mix.blend_type = "MULTIPLY"
        mix.inputs[0].default_value = 1
        links.new(base.links[0].from_socket, mix.inputs[1])
        links.new(paint.outputs[0], mix.inputs[2])
        links.new(mix.outputs[0], base)
    else:
        links.new(paint.outputs[0], base)
METAL.node_tree.nodes["Principled BSDF"].inputs["Metallic"].default_value = 0.7

everything = np.concatenate([positions(o.data) for o in things])
low, high = everything.min(0), everything.max(0)
scale = 2.65 / (high - low).max()
middle = Vector((low + high) / 2)
for o in things:
    o.data.transform(Matrix.Rotation(-0.18, 4, "Z") @ Matrix.Scale(scale, 4) @ Matrix.Translation(-middle))
width, depth, height = (high - low) * scale
field = math.radians(32)
away = 1.24 * max(width, height) / (2 * math.tan(field / 2)) + 0.65 * depth

camera = bpy.data.objects.new("camera", bpy.data.cameras.new("camera"))
scene.collection.objects.link(camera)
scene.camera = camera
camera.data.angle = field
camera.location = (0.18 * away, -away, 0.18 * height)
camera.rotation_euler = (Vector((0, 0, 0.03 * height)) - camera.location).to_track_quat("-Z", "Y").to_euler()


def lamp(place, colour, power, size):
    light = bpy.data.lights.new("lamp", "AREA")
    light.energy, light.size, light.color = power, size, rgb(colour)
    made = bpy.data.objects.new("lamp", light)
    scene.collection.objects.link(made)
    made.location = place
    made.rotation_euler = (-Vector(place)).to_track_quat("-Z", "Y").to_euler()


lamp((-3, -4.5, 4.5), "#ffe0b0", 520, 1.6)
lamp((4.5, -3, 1.5), "#d5e4d0", 110, 3)
lamp((1.5, 4, 3.5), "#ffb98a", 420, 1.5)
background = world.node_tree.nodes["Background"]
background.inputs[0].default_value = (*rgb("#e8dcc8"), 1)
background.inputs[1].default_value = 0.42

scene.render.film_transparent = True
scene.view_settings.view_transform = "Filmic"
scene.view_settings.look = "Medium High Contrast"
scene.view_settings.exposure = 0.5
scene.cycles.samples = 48 if DRAFT else 900
scene.render.resolution_x = scene.render.resolution_y = 700 if DRAFT else 1080
scene.render.image_settings.file_format = "PNG"
scene.render.image_settings.compression = 100
scene.render.filepath = os.path.join(os.path.abspath(OUT), f"{NAME}.png")
bpy.ops.render.render(write_still=True)
# A palette is a fifth of the size and looks the same.
STILL = scene.render.filepath
subprocess.run(["pngquant", "--force", "--skip-if-larger", "--output", STILL, "256", STILL], check=True)
print("corners", low, high, "vertices", len(everything))
