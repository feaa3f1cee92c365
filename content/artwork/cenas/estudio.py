"""The photo studio of the instrument: one set of lights, one camera, one way to turn a render into artwork.

Every scene imports this file, so that all parts look as if they stood in the same room:
a large soft box at the upper left, a long strip behind the instrument, a weak fill from the player's side.

A theme paints a part in its own colour or texture first and lays the part's picture over it. So a picture holds
no colour of its own, only what light does to the part: shade as transparent black, reflections as transparent white.
`relevo` works that out from the separate light passes of a neutral render.

Lengths are logical pixels; x runs right, y runs up the screen (away from the player), z towards the viewer.
"""
import math
import os
import sys

import bpy
import numpy as np

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
from arquivo import GERAL, PIANO, TECLADO, TEMP, fechar, gravar, pedidos, srgb  # noqa: E402,F401

UN = 0.01  # Blender units in a logical pixel


# ---------------------------------------------------------------- lights

def _caixa(d, centro, abertura, borda, forca):
    """A soft box in the sky: direction, half opening and edge softness in degrees."""
    c = np.array(centro, float)
    c /= np.linalg.norm(c)
    # tangent frame, so that the box is a rounded rectangle and not a round spot
    u = np.cross([0, 0, 1.0] if abs(c[2]) < 0.95 else [0, 1.0, 0], c)
    u /= np.linalg.norm(u)
    v = np.cross(c, u)
    frente = np.clip(d @ c, 1e-3, None)
    ax = np.degrees(np.arctan2(d @ u, frente))
    ay = np.degrees(np.arctan2(d @ v, frente))
    rampa = lambda a, lim: np.clip((lim + borda / 2 - np.abs(a)) / borda, 0, 1)
    s = rampa(ax, abertura[0]) * rampa(ay, abertura[1]) * (d @ c > 0)
    return forca * s * s * (3 - 2 * s)


def luzes(ambiente=0.42):
    """The sky as an equirectangular picture."""
    h, w = 512, 1024
    az = (np.arange(w) + 0.5) / w * 2 * np.pi - np.pi
    el = (np.arange(h) + 0.5) / h * np.pi - np.pi / 2
    az, el = np.meshgrid(az, el)
    d = np.stack([np.cos(el) * np.cos(-az), np.cos(el) * np.sin(-az), np.sin(el)], -1)
    luz = ambiente * (0.35 + 0.65 * np.clip(d[..., 2], 0, 1))
    luz = luz + _caixa(d, (-0.46, 0.42, 0.85), (21, 15), 15, 7.0)
    luz = luz + _caixa(d, (0.05, 0.93, 0.42), (58, 7), 9, 3.6)
    luz = luz + _caixa(d, (0.1, -0.93, 0.40), (55, 10), 16, 2.6)
    luz = luz + _caixa(d, (0.95, 0.1, 0.45), (9, 30), 10, 1.6)
    rgba = np.ones((h, w, 4), np.float32)
    rgba[..., :3] = luz[..., None]
    img = bpy.data.images.new('ceu', w, h, float_buffer=True)
    img.colorspace_settings.name = 'Linear'
    img.pixels.foreach_set(rgba.ravel())
    img.pack()
    return img


def abrir(amostras=384, inclinacao=0.0, ambiente=0.42):
    """An empty studio. The camera looks straight down, or leans towards the player by some degrees."""
    bpy.ops.wm.read_factory_settings(use_empty=True)
    s = bpy.context.scene
    s.render.engine = 'CYCLES'
    s.cycles.device = 'CPU'
    s.cycles.samples = amostras
    s.cycles.use_adaptive_sampling = False
    s.cycles.use_denoising = False
    s.cycles.max_bounces = 6
    s.cycles.sample_clamp_indirect = 4
    s.cycles.caustics_reflective = False
    s.cycles.pixel_filter_type = 'BLACKMAN_HARRIS'
    s.render.threads_mode = 'FIXED'
    s.render.threads = 4
    s.render.film_transparent = True
    mundo = bpy.data.worlds.new('mundo')
    s.world = mundo
    mundo.use_nodes = True
    mundo.cycles.sampling_method = 'MANUAL'
    mundo.cycles.sample_map_resolution = 1024
    nt = mundo.node_tree
    amb = nt.nodes.new('ShaderNodeTexEnvironment')
    amb.image = luzes(ambiente)
    nt.links.new(amb.outputs['Color'], nt.nodes['Background'].inputs['Color'])
    s['inclinacao'] = inclinacao
    return s


# ---------------------------------------------------------------- materials

def material(nome, cor=(0.5, 0.5, 0.5), aspereza=0.25, verniz=0.0, metal=0.0, especular=0.5, aspereza_verniz=0.04):
    m = bpy.data.materials.new(nome)
    m.use_nodes = True
    b = m.node_tree.nodes['Principled BSDF']
    b.inputs['Base Color'].default_value = (*cor, 1)
    b.inputs['Roughness'].default_value = aspereza
    b.inputs['Clearcoat'].default_value = verniz
    b.inputs['Clearcoat Roughness'].default_value = aspereza_verniz
    b.inputs['Metallic'].default_value = metal
    b.inputs['Specular'].default_value = especular
    return m


# ---------------------------------------------------------------- shapes

def contorno(esq, base, dir_, topo, raios, passos=10):
    """Points of a rounded rectangle; radii: bottom left, bottom right, top right, top left."""
    pts = []
    cantos = [(esq, base, 180), (dir_, base, 270), (dir_, topo, 0), (esq, topo, 90)]
    sinal = [(1, 1), (-1, 1), (-1, -1), (1, -1)]
    for (x, y, ang), (sx, sy), r in zip(cantos, sinal, raios):
        r = max(r, 1e-4)
        for i in range(passos + 1):
            a = math.radians(ang + 90 * i / passos)
            pts.append((x + sx * r + r * math.cos(a), y + sy * r + r * math.sin(a)))
    return pts


def casca(aneis, mat, fundo=False, tampa=True, nome='peca'):
    """A smooth skin over rings of points; every ring is (points, z). The last one is closed."""
    verts, faces = [], []
    n = len(aneis[0][0])
    for pts, z in aneis:
        zs = z if hasattr(z, '__len__') else [z] * n
        verts += [(x * UN, y * UN, zz * UN) for (x, y), zz in zip(pts, zs)]
    for k in range(len(aneis) - 1):
        a, b = k * n, (k + 1) * n
        for i in range(n):
            j = (i + 1) % n
            faces.append((a + i, a + j, b + j, b + i))
    if tampa:
        faces.append(tuple(range((len(aneis) - 1) * n, len(aneis) * n)))
    if fundo:
        faces.append(tuple(reversed(range(n))))
    me = bpy.data.meshes.new(nome)
    me.from_pydata(verts, [], faces)
    me.update()
    for p in me.polygons:
        p.use_smooth = True
    me.use_auto_smooth = True
    me.auto_smooth_angle = math.radians(40)
    o = bpy.data.objects.new(nome, me)
    me.materials.append(mat)
    bpy.context.scene.collection.objects.link(o)
    return o


def chanfro(raio, passos=8, ate=90):
    """(inset, drop) pairs of a rounded edge, from the outside in."""
    return [(raio * (1 - math.sin(math.radians(a))), raio * (1 - math.cos(math.radians(a))))
            for a in np.linspace(ate, 0, passos + 1)]


def almofada(caixa, raios, z0, z1, borda, mat, passos=8, raio_min=0.3, nome='almofada', tampa=True):
    """A slab with softly rounded upper edges: box (left, bottom, right, top), edge radius `borda`."""
    e, b, d, t = caixa
    aneis = [(contorno(e, b, d, t, raios), z0)]
    for recuo, queda in chanfro(borda, passos):
        rr = [max(r - recuo, raio_min) for r in raios]
        aneis.append((contorno(e + recuo, b + recuo, d - recuo, t - recuo, rr), z1 - queda))
    return casca(aneis, mat, nome=nome, tampa=tampa)


def plano(caixa, z, mat, nome='plano'):
    e, b, d, t = caixa
    return casca([([(e, b), (d, b), (d, t), (e, t)], z)], mat, nome=nome)


def grade(largura, altura, passo, margem=0.0):
    """Coordinates of a height field in logical pixels; y runs up, row 0 is the lowest."""
    x = np.arange(-margem, largura + margem + passo * 0.5, passo)
    y = np.arange(-margem, altura + margem + passo * 0.5, passo)
    return np.meshgrid(x, y)


def dist_caixa(x, y, caixa, raio=0.0):
    """Distance to the outline of a rounded box, positive inside. `raio` may hold one radius a corner (bl, br, tr, tl)."""
    e, b, d, t = caixa
    cx, cy, mx, my = (e + d) / 2, (b + t) / 2, (d - e) / 2, (t - b) / 2
    if hasattr(raio, '__len__'):
        r = np.where(y < cy, np.where(x < cx, raio[0], raio[1]), np.where(x < cx, raio[3], raio[2]))
    else:
        r = raio
    qx, qy = np.abs(x - cx) - mx + r, np.abs(y - cy) - my + r
    return -(np.hypot(np.maximum(qx, 0), np.maximum(qy, 0)) + np.minimum(np.maximum(qx, qy), 0) - r)


def ombro(d, r, forma=2.0):
    """Height of a rounded edge: -r at the outline, 0 from the depth r on. forma 2 is a quarter circle, 1 a chamfer."""
    k = np.clip(1 - d / r, 0, 1)
    return r * (np.power(1 - np.power(k, forma), 1 / forma) - 1)


def suave(a, b, x):
    k = np.clip((x - a) / (b - a), 0, 1)
    return k * k * (3 - 2 * k)


def campo(x, y, z, mat, nome='campo'):
    """A surface from heights over a grid."""
    h, w = z.shape
    v = np.stack([x, y, z], -1).reshape(-1, 3) * UN
    i = np.arange(h * w).reshape(h, w)
    f = np.stack([i[:-1, :-1], i[:-1, 1:], i[1:, 1:], i[1:, :-1]], -1).reshape(-1, 4)
    me = bpy.data.meshes.new(nome)
    me.vertices.add(len(v))
    me.vertices.foreach_set('co', v.ravel())
    me.loops.add(f.size)
    me.loops.foreach_set('vertex_index', f.ravel().astype(np.int32))
    me.polygons.add(len(f))
    me.polygons.foreach_set('loop_start', np.arange(0, f.size, 4, dtype=np.int32))
    me.polygons.foreach_set('loop_total', np.full(len(f), 4, np.int32))
    me.polygons.foreach_set('use_smooth', np.ones(len(f), bool))
    me.update(calc_edges=True)
    o = bpy.data.objects.new(nome, me)
    me.materials.append(mat)
    bpy.context.scene.collection.objects.link(o)
    return o


# ---------------------------------------------------------------- camera and passes

PASSES = {'DiffDir': 'diffuse_direct', 'DiffInd': 'diffuse_indirect', 'GlossDir': 'glossy_direct', 'GlossInd': 'glossy_indirect', 'GlossCol': 'glossy_color'}


def fotografar(largura, altura, escala, centro=None, colorida=False):
    """Renders the box (0, 0, largura, altura) of logical pixels and returns the light passes as arrays, top row first."""
    s = bpy.context.scene
    px, py = round(largura * escala), round(altura * escala)
    s.render.resolution_x, s.render.resolution_y, s.render.resolution_percentage = px, py, 100
    inc = math.radians(s['inclinacao'])
    cam = bpy.data.cameras.new('camera')
    cam.type = 'ORTHO'
    cam.sensor_fit = 'HORIZONTAL'
    cam.ortho_scale = largura * UN
    cam.clip_end = 1000
    o = bpy.data.objects.new('camera', cam)
    cx, cy = centro or (largura / 2, altura / 2)
    dist = 20
    o.location = (cx * UN, cy * UN - dist * math.sin(inc), dist * math.cos(inc))
    o.rotation_euler = (inc, 0, 0)
    s.collection.objects.link(o)
    s.camera = o
    # a leaning camera shortens the surface; the pixel's shape gives the length back
    esticar = 1 / math.cos(inc)
    s.render.pixel_aspect_x, s.render.pixel_aspect_y = esticar, 1
    camada = s.view_layers[0]
    for p in PASSES.values():
        setattr(camada, 'use_pass_' + p, True)
    s.use_nodes = True
    nt = s.node_tree
    nt.nodes.clear()
    rl = nt.nodes.new('CompositorNodeRLayers')
    comp = nt.nodes.new('CompositorNodeComposite')
    nt.links.new(rl.outputs['Image'], comp.inputs['Image'])
    saida = nt.nodes.new('CompositorNodeOutputFile')
    saida.base_path = TEMP
    saida.format.file_format = 'OPEN_EXR'
    saida.format.color_depth = '32'
    saida.format.color_mode = 'RGBA'
    saida.file_slots.clear()
    for nome in ['Image', *PASSES]:
        saida.file_slots.new(nome)
        nt.links.new(rl.outputs[nome], saida.inputs[nome])
    s.render.filepath = os.path.join(TEMP, 'quadro')
    bpy.ops.render.render(write_still=False)
    r = {}
    for nome in ['Image', *PASSES]:
        arq = os.path.join(TEMP, f'{nome}{s.frame_current:04d}.exr')
        img = bpy.data.images.load(arq)
        img.colorspace_settings.name = 'Non-Color'
        a = np.empty(px * py * 4, np.float32)
        img.pixels.foreach_get(a)
        bpy.data.images.remove(img)
        r[nome] = a.reshape(py, px, 4)[::-1].astype(np.float64)
    alfa = np.clip(r['Image'][..., 3], 0, 1)
    cob = np.maximum(alfa, 1e-3)
    if colorida:
        return r['Image'][..., :3] / cob[..., None], alfa
    return {
        'alfa': alfa,
        'difuso': (r['DiffDir'] + r['DiffInd'])[..., :3].mean(-1) / cob,
        'brilho': ((r['GlossDir'] + r['GlossInd']) * r['GlossCol'])[..., :3].mean(-1) / cob,
    }


# ---------------------------------------------------------------- from light to artwork

def relevo(f, referencia, forca_brilho=1.0, base_brilho=0.0, forca_luz=0.55, contraste=1.0):
    """Shade and reflections of a neutral part as (grey, alpha), to be laid over any colour.

    `referencia` is the diffuse light of the surface that must stay as it is; `base_brilho` the reflection to leave out.
    """
    d = srgb(np.power(np.maximum(f['difuso'] / referencia, 0), contraste)) / srgb(1.0)
    s = srgb(np.clip(f['brilho'] - base_brilho, 0, None) * forca_brilho)
    s = np.clip(s + np.clip(d - 1, 0, None) * forca_luz, 0, 0.97)
    d = np.clip(d, 0, 1)
    fica = d * (1 - s)
    alfa = 1 - fica
    cinza = np.where(alfa > 1e-4, s / np.maximum(alfa, 1e-4), 0)
    return np.clip(cinza, 0, 1), np.clip(alfa, 0, 1)


def sobre(fundo, cima):
    """Lays one (grey, alpha) picture over another."""
    (cf, af), (cc, ac) = fundo, cima
    a = ac + af * (1 - ac)
    c = np.where(a > 1e-4, (cc * ac + cf * af * (1 - ac)) / np.maximum(a, 1e-4), 0)
    return c, a


def recortar(camada, cobertura, cor_fora=None):
    """Cuts a picture to a silhouette; with a colour, paints the surroundings opaquely."""
    c, a = camada
    if cor_fora is None:
        return c, a * cobertura
    k = cobertura
    pre = c * a * k + cor_fora * (1 - k)
    alfa = a * k + (1 - k)
    return np.where(alfa > 1e-4, pre / np.maximum(alfa, 1e-4), 0), alfa


def esticavel(m, eixo, ini, fim):
    """Makes the stretched zone exactly even along the axis by averaging it."""
    m = m.copy()
    fatia = [slice(None)] * m.ndim
    fatia[eixo] = slice(ini, fim)
    m[tuple(fatia)] = m[tuple(fatia)].mean(axis=eixo, keepdims=True)
    return m


def alongar(m, linha, total, media=0):
    """Fills a nine-patch up to its full height: repeats the row at `linha`, evened over `media` rows on both sides."""
    fila = m[linha - media:linha + media + 1].mean(axis=0, keepdims=True)
    return np.concatenate([m[:linha], np.repeat(fila, total - m.shape[0] + 1, 0), m[linha + 1:]], 0)
