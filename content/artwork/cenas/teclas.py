"""Black and white keys, and the shadows that black keys cast.   blender -b -P teclas.py [-- name …]"""
import os
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
from arquivo import SAIDA
from estudio import *  # noqa: F403
from PIL import Image

PRETA = 'teclado/tecla_preta/'
BRANCA = 'teclado/tecla_branca/'

# ---------------------------------------------------------------- black keys

LP, ESC_P = 126 / 1.9, 3.8  # width in logical pixels; image pixels for each


def corpo_preto(lado, frente, alto, raio_pe, raio_topo, fillet, coroa, mat, achatar=1.0):
    """A black key from above: feet wide, sides and front leaning in, edge rounded, top slightly arched.

    A key is drawn narrower than its picture; `achatar` flattens a round front beforehand, so that it ends up round.
    """
    aneis = []
    z_ombro = alto - fillet * 0.8

    def anel(f, z, extra=0.0):
        e = lado * f + extra
        b = frente * f + extra * 0.9
        r = max(min(raio_pe + (raio_topo - raio_pe) * f - extra * 0.15, (LP / 2 - e) * 0.96), 0.4)
        return [(px, py * achatar) for px, py in contorno(e, b, LP - e, 480, (r, r, 0.1, 0.1), 14)], z

    aneis.append(anel(-0.02, -2))
    for f in np.linspace(0, 1, 7):
        # the flank bulges a little, so that its reflection fades towards the foot
        aneis.append(anel(f, z_ombro * (f ** 0.7)))
    for a in np.linspace(0, 1, 9)[1:]:
        g = math.radians(90 * a)
        aneis.append(anel(1, z_ombro + fillet * 0.8 * math.sin(g), extra=fillet * (1 - math.cos(g))))
    resto = LP / 2 - lado - fillet
    for k in np.linspace(0, 0.93, 12)[1:]:
        aneis.append(anel(1, alto + coroa * (1 - (1 - k) ** 2), extra=fillet + resto * k))
    return casca(aneis, mat)


def tecla_preta(arquivo, altura_px=366, brilho=0.55, luz=0.25, escurecer=0.0, quadro=86, pressionada=False, **forma):
    abrir(640)
    ebano = material('ebano', (0.35, 0.35, 0.35), aspereza=0.3, especular=0.55, verniz=0.7, aspereza_verniz=0.12)
    p = dict(lado=5.0, frente=19.0, alto=14.0, raio_pe=9.0, raio_topo=6.5, fillet=3.4, coroa=2.4)
    p.update(forma)
    corpo_preto(mat=ebano, **p)
    f = fotografar(LP, quadro, ESC_P)
    f = {k: alongar(v, 40, altura_px * 2, 36) for k, v in f.items()}
    h, w = f['alfa'].shape
    topo = slice(0, h // 3), slice(int(w * 0.4), int(w * 0.62))
    ref, base = np.median(f['difuso'][topo]), np.percentile(f['brilho'][topo], 5) * 0.8
    # the strip light fades towards the fall board
    y = np.clip(np.arange(h)[:, None] / (h * 0.85), 0, 1)
    f['brilho'] = base + np.clip(f['brilho'] - base, 0, None) * (0.55 + 0.45 * y)
    c = relevo(f, ref, forca_brilho=brilho, base_brilho=base, forca_luz=luz)
    if escurecer:
        c = sobre(c, (np.zeros_like(c[0]), np.full_like(c[1], escurecer)))
    c = recortar(c, f['alfa'])
    gravar(TECLADO, PRETA + arquivo, c)


def pontas():
    """The two front corners of a pressed black key by themselves."""
    im = np.asarray(Image.open(os.path.join(SAIDA, TECLADO, 'images', PRETA, 'tecla_preta_press_forma_4_2.webp')).convert('RGBA')) / 255
    im = im.reshape(366, 2, 126, 2, 4).mean((1, 3))[-30:]
    gravar(TECLADO, PRETA + 'tecla_preta_press_ponta_dir_1.webp', im[:, -64:])
    gravar(TECLADO, PRETA + 'tecla_preta_press_ponta_esq_1.webp', im[:, :64])


# ---------------------------------------------------------------- white keys

LB, ESC_B, HB = 72, 3, 478  # the key's front face is the lowest 13 to 16 logical pixels
VAO = 0x0F / 255  # the gap between the keys


def tecla_branca(arquivo, raio=2.5, labio=13.0, fillet=2.2, aba=0.0, almofada_=None, raio_almofada=None, topo=9, pe=19, lados=1.3, fundo=11.0):
    """`aba` lets the top plate stand out over the front; `almofada_` = (inset, height) raises a pad on the top."""
    quadro = topo + 46 + pe
    abrir(640)
    marfim = material('marfim', (0.72, 0.72, 0.72), aspereza=0.28, especular=0.5, verniz=0.5, aspereza_verniz=0.1)
    aneis = []
    cima = quadro + 30 if not almofada_ else quadro + 12

    def anel(lat, fr, r, z):
        r = min(r, (LB / 2 - lat) * 0.985)
        return contorno(lat, fr, LB - lat, cima, (max(r, 0.3),) * 2 + (0.2, 0.2), 20), z

    aneis.append(anel(0.1, 0.25, raio, -fundo - 3))
    ombro = -fillet if not aba else -fillet - 1.6
    for k in np.linspace(0, 1, 6):
        aneis.append(anel(0.1 + (lados - 0.1) * 0.3 * k, 0.25 + (labio + aba) * k, max(raio - labio * 0.12 * k, 0.6), -fundo + (fundo + ombro) * k))
    fr = labio + 0.25
    if aba:
        aneis.append(anel(lados * 0.3, fr, raio, ombro))
        aneis.append(anel(lados * 0.3, fr, raio, -fillet))
    for a in np.linspace(0, 1, 10)[1:]:
        g = math.radians(90 * a)
        aneis.append(anel(lados * 0.3 + lados * (1 - math.cos(g)), fr + fillet * (1 - math.cos(g)), max(raio - fillet * 0.5 * a, 0.5), -fillet * (1 - math.sin(g))))
    casca(aneis, marfim)
    if almofada_:
        recuo, alto = almofada_
        r = raio_almofada if raio_almofada is not None else max(raio - 3, 1.5)
        topo_r = r if topo > 25 else min(r, 4)
        # the pad's flank is a slow S, so that it grows out of the key
        aa = []
        for k in np.linspace(0, 1, 12):
            e = recuo + 4.5 * k
            b = fr + fillet + recuo * 0.9 + 4.5 * k
            t = quadro - 4.0 - 4.5 * k
            rr = [max(min(v - 2.5 * k, (LB / 2 - e) * 0.985), 0.8) for v in (r, r, topo_r, topo_r)]
            aa.append((contorno(e, b, LB - e, t, rr, 20), 0.02 + alto * (k * k * (3 - 2 * k))))
        casca(aa, marfim)
    f = fotografar(LB, quadro, ESC_B)
    linha, media = (topo + 23) * ESC_B, 17 * ESC_B
    f = {k: alongar(v, linha, HB * ESC_B, media) for k, v in f.items()}
    h, w = f['alfa'].shape
    meio = slice(h // 3, h // 2), slice(int(w * 0.35), int(w * 0.65))
    ref, base = np.median(f['difuso'][meio]), np.median(f['brilho'][meio])
    c = relevo(f, ref, forca_brilho=0.5, base_brilho=base, forca_luz=0.5, contraste=1.25)
    gravar(TECLADO, BRANCA + arquivo, recortar(c, f['alfa'], VAO))


CENAS = {
    'preta1': lambda: tecla_preta('tecla_preta_solta_forma_4_5.webp'),
    'preta1p': lambda: tecla_preta('tecla_preta_press_forma_4_2.webp', pressionada=True, brilho=0.3, escurecer=0.12, frente=11.0, alto=9.0, lado=4.0),
    'preta2': lambda: tecla_preta('tecla_preta_solta_forma_2_4.webp', raio_pe=9.0, raio_topo=5.0, lado=3.2, frente=11.0, fillet=6.0, coroa=3.4, alto=13.0),
    'preta2p': lambda: tecla_preta('tecla_preta_press_forma_2_1.webp', pressionada=True, brilho=0.3, escurecer=0.12, raio_pe=9.0, raio_topo=5.5, lado=2.6, frente=7.0, fillet=5.0, coroa=3.0, alto=9.0),
    'preta3': lambda: tecla_preta('tecla_preta_solta_forma_3_9.webp', raio_pe=33.0, raio_topo=27.5, lado=5.0, frente=7.5, quadro=120, achatar=0.833),
    'preta3p': lambda: tecla_preta('tecla_preta_press_forma_3_2.webp', pressionada=True, brilho=0.3, escurecer=0.12, raio_pe=33.0, raio_topo=29.0, lado=4.0, frente=5.0, alto=9.0, quadro=120, achatar=0.833),
    'pontas': pontas,
    'b8': lambda: tecla_branca('tecla_branca_forma8pianozefra_plana_2_2.webp', raio=3.2, labio=13, fillet=3.0),
    'b5': lambda: tecla_branca('tecla_branca_forma5pianokorvel_plana.webp', raio=2.2, labio=12, fillet=1.5, aba=1.6),
    'b7': lambda: tecla_branca('tecla_branca_forma7pianokorvel_plana_1.webp', raio=4.5, labio=7, fillet=9.0, fundo=13),
    'b1': lambda: tecla_branca('tecla_branca_forma1quadrada_plana_5.webp', raio=0.8, labio=14, fillet=1.4),
    'b1r': lambda: tecla_branca('tecla_branca_forma1quadrada_relevada_5.webp', raio=1.2, labio=9, fillet=1.6, almofada_=(3.0, 1.8), topo=19),
    'b2': lambda: tecla_branca('tecla_branca_forma2media_plana_7.webp', raio=8, labio=11, fillet=2.4, pe=28),
    'b2r': lambda: tecla_branca('tecla_branca_forma2media_relevada_4.webp', raio=8, labio=9, fillet=2.4, almofada_=(3.4, 2.0), raio_almofada=9, pe=48),
    'b3': lambda: tecla_branca('tecla_branca_forma3redonda_plana_4.webp', raio=35.5, labio=7, fillet=2.6, pe=49, topo=7),
    'b3r': lambda: tecla_branca('tecla_branca_forma3redonda_relevada_5.webp', raio=35.5, labio=6, fillet=2.6, almofada_=(4.5, 2.4), raio_almofada=30, pe=49, topo=34),
    'b4': lambda: tecla_branca('tecla_branca_forma4semiredonda_plana.webp', raio=18, labio=9, fillet=2.6, pe=33),
    'b4r': lambda: tecla_branca('tecla_branca_forma4semiredonda_relevada.webp', raio=18, labio=8, fillet=2.6, almofada_=(3.6, 2.0), raio_almofada=16, pe=33, topo=19),
}

if __name__ == '__main__':
    for nome in pedidos() or CENAS:
        CENAS[nome]()
    fechar()
