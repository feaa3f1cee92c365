"""The opening picture: a grand piano in a dark studio, one low light along the keys.

blender -b -P abertura.py [-- celular|tablet [samples]]

The logo, the icon and the progress mark stand in the middle of the screen, so the light stays at the lower edge and at the sides.
"""
import os
import sys
import tempfile

sys.path.insert(0, os.path.join(os.path.dirname(os.path.dirname(os.path.abspath(__file__))), 'cenas'))
from estudio import *  # noqa: F403
from mathutils import Vector

FOTOS = os.path.join(tempfile.gettempdir(), 'marca')

# Millimetres, as on a real keyboard
PASSO, VAO_TECLA, BRANCA, PRETA, ALTO_PRETA = 23.5, 0.9, 150.0, 95.0, 12.0
PE_PRETA, TOPO_PRETA = 13.7, 9.6
# Where the black keys of an octave stand: the white key on their left, and how far they lean from the gap
PRETAS = {0: -2.4, 1: 2.4, 3: -3.4, 4: 0.0, 5: 3.4}


def bloco(verts, faces, mat, bisel, segmentos=4, nome='bloco'):
    me = bpy.data.meshes.new(nome)
    me.from_pydata([tuple(c * UN for c in v) for v in verts], [], faces)
    me.materials.append(mat)
    for p in me.polygons:
        p.use_smooth = True
    me.use_auto_smooth = True
    me.auto_smooth_angle = math.radians(35)
    o = bpy.data.objects.new(nome, me)
    bpy.context.scene.collection.objects.link(o)
    m = o.modifiers.new('bisel', 'BEVEL')
    m.width, m.segments, m.limit_method, m.harden_normals = bisel * UN, segmentos, 'ANGLE', True
    return o


def prisma(pts, z0, z1, mat, bisel, **resto):
    n = len(pts)
    faces = [tuple(range(n, 2 * n)), tuple(reversed(range(n)))]
    faces += [(i, (i + 1) % n, n + (i + 1) % n, n + i) for i in range(n)]
    return bloco([(x, y, z0) for x, y in pts] + [(x, y, z1) for x, y in pts], faces, mat, bisel, **resto)


def tecla_branca(i, mat):
    nota = i % 7
    e, d = i * PASSO + VAO_TECLA / 2, (i + 1) * PASSO - VAO_TECLA / 2
    meia, corte = PE_PRETA / 2 + 0.7, BRANCA - PRETA - 1.0
    te = i * PASSO + PRETAS[(nota - 1) % 7] + meia if (nota - 1) % 7 in PRETAS else e
    td = (i + 1) * PASSO + PRETAS[nota] - meia if nota in PRETAS else d
    pts = [(e, 0), (d, 0), (d, corte), (td, corte), (td, BRANCA), (te, BRANCA), (te, corte), (e, corte)]
    limpos = [p for k, p in enumerate(pts) if p != pts[k - 1]]
    prisma(limpos, -19, 0, mat, 0.85, nome=f'branca{i}')


def tecla_preta(i, mat):
    c = (i + 1) * PASSO + PRETAS[i % 7]
    b, t, y0, y1, h = PE_PRETA / 2, TOPO_PRETA / 2, BRANCA - PRETA, BRANCA + 4, ALTO_PRETA
    v = [(c - b, y0, -8), (c + b, y0, -8), (c + b, y1, -8), (c - b, y1, -8),
         (c - t, y0 + 5.5, h), (c + t, y0 + 5.5, h), (c + t, y1, h + 0.4), (c - t, y1, h + 0.4)]
    f = [(4, 5, 6, 7), (3, 2, 1, 0), (0, 1, 5, 4), (1, 2, 6, 5), (2, 3, 7, 6), (3, 0, 4, 7)]
    bloco(v, f, mat, 1.7, 5, nome=f'preta{i}')


def painel_luz(onde, alvo, largura, altura, forca, cor=(1, 1, 1)):
    luz = bpy.data.lights.new('luz', 'AREA')
    luz.shape, luz.size, luz.size_y, luz.energy, luz.color = 'RECTANGLE', largura * UN, altura * UN, forca, cor
    o = bpy.data.objects.new('luz', luz)
    o.location = Vector(onde) * UN
    o.rotation_euler = (Vector(alvo) * UN - o.location).to_track_quat('-Z', 'Y').to_euler()
    bpy.context.scene.collection.objects.link(o)


def instrumento(de=-14, ate=24):
    marfim = material('marfim', (0.78, 0.755, 0.70), aspereza=0.24, especular=0.5, verniz=0.5, aspereza_verniz=0.09)
    ebano = material('ebano', (0.012, 0.012, 0.013), aspereza=0.3, especular=0.5, verniz=0.6, aspereza_verniz=0.14)
    laca = material('laca', (0.004, 0.004, 0.005), aspereza=0.16, especular=1.0, verniz=1.0, aspereza_verniz=0.03)
    feltro = material('feltro', (0.30, 0.012, 0.012), aspereza=1.0, especular=0.1)
    feltro.node_tree.nodes['Principled BSDF'].inputs['Sheen'].default_value = 0.8
    for i in range(de, ate):
        tecla_branca(i, marfim)
        if i % 7 in PRETAS:
            tecla_preta(i, ebano)
    e, d = de * PASSO, ate * PASSO
    prisma([(e, BRANCA - 3), (d, BRANCA - 3), (d, BRANCA + 8), (e, BRANCA + 8)], -4, 3.2, feltro, 1.4, nome='feltro')
    # the fall board stands behind the keys and leans back a little; its lower edge is round
    y = BRANCA + 1
    bloco([(e, y, 16), (d, y, 16), (d, y + 30, 16), (e, y + 30, 16), (e, y + 26, 190), (d, y + 26, 190), (d, y + 56, 190), (e, y + 56, 190)],
          [(3, 2, 1, 0), (4, 5, 6, 7), (0, 1, 5, 4), (1, 2, 6, 5), (2, 3, 7, 6), (3, 0, 4, 7)], laca, 7, 8, nome='tampo')
    # the rail before the keys
    prisma([(e, -38), (d, -38), (d, -4), (e, -4)], -70, -9, laca, 5, segmentos=8, nome='regua')


def camera(onde, alvo, lente, foco, abertura):
    cam = bpy.data.cameras.new('camera')
    cam.lens, cam.clip_end = lente, 1000
    cam.dof.use_dof, cam.dof.aperture_fstop = True, abertura
    o = bpy.data.objects.new('camera', cam)
    o.location = Vector(onde) * UN
    o.rotation_euler = (Vector(alvo) * UN - o.location).to_track_quat('-Z', 'Y').to_euler()
    frente = o.rotation_euler.to_matrix() @ Vector((0, 0, -1))
    cam.dof.focus_distance = (Vector(foco) * UN - o.location).dot(frente)
    s = bpy.context.scene
    s.collection.objects.link(o)
    s.camera = o


QUADROS = {
    'celular': dict(arquivo='gerais/windowbackground_splashscreen.webp', tamanho=(1280, 592), lente=50, onde=(300, -215, 105), alvo=(120, 90, 30), foco=(110, 50, 6)),
    'tablet': dict(arquivo='gerais/windowbackground_splashscreen_tablet.webp', tamanho=(1320, 880), lente=50, onde=(330, -330, 165), alvo=(150, 96, 22), foco=(95, 60, 4)),
}


def abertura(nome, amostras=500, reducao=1.0):
    q = QUADROS[nome]
    s = abrir(amostras)
    s.render.film_transparent = False
    s.render.threads = 3
    s.cycles.use_adaptive_sampling = True
    s.cycles.adaptive_threshold = 0.006
    s.cycles.adaptive_min_samples = 96
    s.cycles.sample_clamp_indirect = 1.0
    s.cycles.sample_clamp_direct = 8
    s.world.node_tree.nodes['Background'].inputs['Strength'].default_value = 0.02
    instrumento()
    # a soft box low beyond the left end rakes over the keys and dies away to the right; a strip above draws the edges
    painel_luz((-270, 118, 105), (30, 40, 0), 60, 60, 130, (1.0, 0.82, 0.60))
    painel_luz((-120, 120, 520), (-60, 90, 0), 420, 7, 46, (0.80, 0.92, 1.0))
    camera(q['onde'], q['alvo'], q['lente'], q['foco'], 0.5)
    s.view_settings.view_transform = 'Filmic'
    s.view_settings.look = 'High Contrast'
    s.render.resolution_x, s.render.resolution_y = (round(v * reducao) for v in q['tamanho'])
    s.render.image_settings.file_format = 'PNG'
    s.render.image_settings.color_depth = '16'
    s.render.filepath = os.path.join(FOTOS, f'abertura_{nome}.png')
    bpy.ops.render.render(write_still=True)


if __name__ == '__main__':
    ped = pedidos()
    abertura(ped[0] if ped else 'celular', int(ped[1]) if len(ped) > 1 else 500, float(ped[2]) if len(ped) > 2 else 1)
    fechar()
