"""The icon: three keys from above, the middle one gold under an unseen finger.   blender -b -P icone.py [-- samples pixels]"""
import os
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
import abertura as a
from abertura import *  # noqa: F403

# Shorter and stouter than life, so that the black keys still read at the size of a fingertip
a.PRETA, a.PE_PRETA, a.TOPO_PRETA = 124.0, 17.0, 13.8
a.PRETAS = {0: -1.6, 1: 1.6}
LADO, INCLINA = PASSO * 3, 24


def icone(amostras=500, pixels=1024):
    s = abrir(amostras, inclinacao=INCLINA, ambiente=0.25)
    s.render.film_transparent = False
    s.render.threads = 3
    s.cycles.use_adaptive_sampling = True
    s.cycles.adaptive_threshold = 0.006
    s.world.node_tree.nodes['Background'].inputs['Strength'].default_value = 0.13
    marfim = material('marfim', (0.86, 0.83, 0.77), aspereza=0.2, verniz=0.6, aspereza_verniz=0.05)
    ebano = material('ebano', (0.010, 0.010, 0.011), aspereza=0.25, verniz=1.0, aspereza_verniz=0.06)
    ouro = material('ouro', (1.0, 0.56, 0.13), aspereza=0.34, metal=0.35, verniz=0.8, aspereza_verniz=0.05)
    b = ouro.node_tree.nodes['Principled BSDF']
    b.inputs['Emission'].default_value = (1.0, 0.45, 0.06, 1)
    b.inputs['Emission Strength'].default_value = 0.3
    for i in range(3):
        antes = set(bpy.data.objects)
        a.tecla_branca(i, ouro if i == 1 else marfim)
        if i == 1:
            for o in set(bpy.data.objects) - antes:
                o.location.z -= 4.5 * UN
    for i in a.PRETAS:
        a.tecla_preta(i, ebano)
    plano((-200, -200, 300, 300), -24, ebano)
    painel_luz((-110, 170, 190), (30, 50, 0), 90, 70, 190, (1.0, 0.95, 0.88))
    painel_luz((60, 330, 170), (35, 40, 0), 260, 30, 36, (0.9, 0.95, 1.0))
    s.view_settings.view_transform = 'Filmic'
    s.view_settings.look = 'High Contrast'
    inc = math.radians(INCLINA)
    cam = bpy.data.cameras.new('camera')
    cam.type, cam.ortho_scale, cam.clip_end = 'ORTHO', (LADO - 1.4) * UN, 1000
    o = bpy.data.objects.new('camera', cam)
    # The front edge of the keys stands a little above the lower border.
    meio = (LADO / 2 - 4.5) / math.cos(inc)
    o.location = (LADO / 2 * UN, meio * UN - 20 * math.sin(inc), 20 * math.cos(inc))
    o.rotation_euler = (inc, 0, 0)
    s.collection.objects.link(o)
    s.camera = o
    s.render.resolution_x = s.render.resolution_y = pixels
    s.render.filepath = os.path.join(FOTOS, 'icone.png')
    bpy.ops.render.render(write_still=True)


if __name__ == '__main__':
    icone(*map(int, pedidos()))
    fechar()
