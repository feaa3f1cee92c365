"""Decorations of the plate: frames, fill, divider and the loudspeaker grilles.   blender -b -P distintivos.py [-- name …]

Grilles are opaque and light grey where the theme's colour belongs (it multiplies them) and black in their openings.
"""
import os
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
from estudio import *  # noqa: F403

DIST = 'baixaria/badges/dividerbadges/'
AA = 4


def tela_px(w, h):
    """Sub-sampled pixel centres of an image, y down."""
    y, x = np.mgrid[0:h * AA, 0:w * AA]
    return (x + 0.5) / AA, (y + 0.5) / AA


def media_px(a, w, h):
    return a.reshape(h, AA, w, AA).mean((1, 3))


def simetrica(a):
    """Exactly even in its stretched middle."""
    h, w = a.shape
    return esticavel(esticavel(a, 0, h // 2 - 1, h // 2 + 2), 1, w // 2 - 1, w // 2 + 2)


# ---------------------------------------------------------------- frames, drawn by their opacity: the theme may recolour them whole

def borda_relevo():
    """A raised rim. 75 pixels for 25 logical ones; the light sits in the upper left half of the opacity."""
    n = 75
    x, y = tela_px(n, n)
    d = dist_caixa(x / 3, y / 3, (0.4, 0.4, 24.6, 24.6), 8.4)
    aro = np.clip(d * 3 + 0.5, 0, 1) * np.clip((3.0 - d) * 3 + 0.5, 0, 1)
    perfil = np.sin(np.pi * np.clip(d / 3.0, 0, 1))
    lado = np.clip(0.5 + (12.5 - (x + y) / 6) / 9, 0, 1)
    a = aro * (0.62 + 0.33 * perfil)
    luz = np.clip(0.40 + 0.50 * perfil * (0.35 + 0.65 * lado) - 0.30 * (1 - lado) * (1 - perfil), 0, 1)
    sombra = 0.42 * np.exp(-np.clip(d - 3.0, 0, None) / 1.1) * (d > 2.9) + 0.5 * np.exp(np.clip(d, None, 0) / 0.5) * (d < 0.1)
    a_t = np.clip(a + sombra * (1 - aro), 0, 1)
    c = np.where(a_t > 1e-3, luz * a / np.maximum(a_t, 1e-3), 0)
    pre, at = simetrica(media_px(c * a_t, n, n)), simetrica(media_px(a_t, n, n))
    gravar(PIANO, DIST + 'badge_divider_tipo_2_5.webp', (pre / np.maximum(at, 1e-4), at), sem_perda=True)


def borda_traco():
    """A fine inlaid line: 40 pixels for 20 logical ones."""
    n = 40
    x, y = tela_px(n, n)
    d = dist_caixa(x / 2, y / 2, (0.8, 0.8, 19.2, 19.2), 4.2)
    a = media_px(np.clip(d * 2 + 0.5, 0, 1) * np.clip((1.15 - d) * 2 + 0.5, 0, 1), n, n)
    a = simetrica(a)
    gravar(PIANO, DIST + 'badge_divider_tipo_2_borda_traco_1.webp', (np.full_like(a, 0.86), a), sem_perda=True)


def preenchimento():
    """Light on the sunken field inside a frame: 108 pixels for 36 logical ones, the middle third is stretched."""
    n = 108
    x, y = tela_px(n, n)
    d = dist_caixa(x / 3, y / 3, (0.2, 0.2, 35.8, 35.8), 5.5)
    cob = np.clip(d * 3 + 0.5, 0, 1)
    cima = np.clip(1 - y / n, 0, 1)
    esq = np.clip(1 - x / n, 0, 1)
    s = (0.62 * cima ** 1.3 + 0.22 * esq + 0.14) * np.exp(-np.clip(d, 0, None) / 2.4)
    luz = 0.34 * np.exp(-((d - 0.7) / 0.55) ** 2) * np.clip((y / n - 0.55) * 2.4, 0, 1)
    brilho = 0.05 * suave(0.5, 0.0, np.clip(y / n, 0, 1))
    a = 1 - (1 - np.clip(s, 0, 1)) * (1 - luz) * (1 - brilho)
    pre = 1 - (1 - luz) * (1 - brilho)
    pre, a = media_px(np.minimum(pre, a) * cob, n, n), media_px(a * cob, n, n)
    pre, a = (esticavel(esticavel(v, 1, 33, 75), 0, 40, 68) for v in (pre, a))
    gravar(PIANO, DIST + 'badge_divider_tipo_2_preenchimento_1_2.webp', (pre / np.maximum(a, 1e-4), a), qualidade=92)


def divisor():
    """A milled groove across the plate, 2 logical pixels high."""
    w, h = 640, 8
    x, y = np.mgrid[0:h, 0:w][::-1] + 0.5
    t = y / h
    escuro = np.exp(-((t - 0.34) / 0.20) ** 2) * 0.85
    claro = np.exp(-((t - 0.80) / 0.14) ** 2) * 0.42
    ponta = suave(0, 60, np.minimum(x, w - x))
    a = np.clip(escuro + claro, 0, 1) * ponta
    c = claro / np.maximum(escuro + claro, 1e-3)
    gravar(PIANO, DIST + 'badge_divider_tipo_1_8.webp', (c, a), sem_perda=True)


def malha_mascara():
    """Perforated sheet as an opacity tile: the plate's own finish shows where it is opaque."""
    w, h = 84, 98
    x, y = tela_px(w, h)
    px, py = 14.0, 98 / 8
    i = np.floor(y / py)
    dx = (x + (i % 2) * px / 2) % px - px / 2
    dy = y % py - py / 2
    # neighbours above and below reach into this row
    r = np.hypot(dx, dy)
    for s in (-1, 1):
        dx2 = (x + ((i + s) % 2) * px / 2) % px - px / 2
        r = np.minimum(r, np.hypot(dx2, dy - s * py))
    a = media_px(np.clip(r - 4.3 + 0.5, 0, 1), w, h)
    gravar(PIANO, DIST + 'malha_speaker_tipo1_1.webp', (np.ones_like(a), a), sem_perda=True)


# ---------------------------------------------------------------- grilles in relief

def retratar(arquivo, w, h, esc, montar, cobertura, amostras=260, passo=0.25, sombra=0.5):
    """Photographs a grille in its own light grey; `cobertura` is its silhouette (logical x, y up)."""
    abrir(amostras)
    tinta = material('tinta', (0.74, 0.74, 0.74), aspereza=0.34, especular=0.5, verniz=0.3, aspereza_verniz=0.15)
    preto = material('preto', (0.004, 0.004, 0.004), aspereza=0.9, especular=0.05)
    x, y = grade(w, h, passo, 1)
    montar(x, y, tinta, preto)
    plano((-5, -5, w + 5, h + 5), -9, preto)
    cor_, _ = fotografar(w, h, esc, colorida=True)
    px, py = round(w * esc), round(h * esc)
    im = srgb(cor_.mean(-1) * 0.92)
    yy, xx = np.mgrid[0:py, 0:px] + 0.5
    d = cobertura(xx / esc, h - yy / esc)
    cob = np.clip(d * esc + 0.5, 0, 1)
    s = sombra * np.exp(np.clip(d, None, 0) / 1.6) * (1 - cob)
    a = cob + s
    gravar(PIANO, DIST + arquivo, (np.clip(im * cob / np.maximum(a, 1e-4), 0, 1), np.clip(a, 0, 1)), qualidade=84)


def quadro(arquivo, w, h, raio, aro):
    """The frame round a perforated sheet: a rim, then darkness behind the holes."""
    def montar(x, y, tinta, preto):
        d = dist_caixa(x, y, (0.6, 0.6, w - 0.6, h - 0.6), raio)
        z = 2.0 + ombro(d, aro * 0.45) - 6.0 * suave(aro * 0.72, aro, d)
        campo(x, y, np.where(d > 0, z, -12.0), tinta)
        e = aro + 0.2
        plano((e, e, w - e, h - e), -3.6, preto)
    retratar(arquivo, w, h, 3, montar, lambda x, y: dist_caixa(x, y, (0.6, 0.6, w - 0.6, h - 0.6), raio))


def barras(x, y, passo, largura, altura, vertical=False):
    """Rounded slats over nothing: height, and whether a slat is there."""
    t = (x if vertical else y) % passo - passo / 2
    d = largura / 2 - np.abs(t)
    return altura + ombro(d, largura / 2) * 0.8, d


def lamelas():
    """Slats in a panel whose inner end is cut aslant towards the display."""
    w, h = 272.0, 118.0
    corte = lambda x, y: (w - 8 - (h - y) * 0.42 - x) / 1.085
    forma = lambda x, y: np.minimum(dist_caixa(x, y, (5, 8, w + 60, h - 8), 5), corte(x, y))

    def montar(x, y, tinta, preto):
        f = forma(x, y)
        z, d = barras(x, y + 4.5, 9.0, 5.6, 0.0)
        aro = 2.2
        z = np.where(d > 0, z, -12.0)
        z = np.where(f < aro + 0.2, 1.5 + ombro(np.minimum(f, aro + 0.2 - f) + 0.15, 1.1), z)
        campo(x, y, np.where(f > 0, z, -12.0), tinta)
    retratar('speaker_tipo3_1.webp', w, h, 3, montar, forma)


def grelha_curva():
    """Upright ribs, their row closed by a wide arc."""
    w, h = 272.0, 118.0
    forma = lambda x, y: np.minimum(dist_caixa(x, y, (5, 8, w + 60, h - 8), 5), 205 - np.hypot(x - 40, (y - h / 2) * 1.0))

    def montar(x, y, tinta, preto):
        f = forma(x, y)
        z, d = barras(x, y, 7.4, 4.4, 0.0, vertical=True)
        z = np.where(d > 0, z, -12.0)
        trava = 1.6 - np.abs(y - h / 2)
        z = np.where(trava > 0, np.maximum(z, -2.2 + ombro(trava, 1.6)), z)
        z = np.where(f < 2.6, 1.6 + ombro(np.minimum(f, 2.6 - f) + 0.1, 1.2), z)
        campo(x, y, np.where(f > 0, z, -12.0), tinta)
    retratar('speaker_tipo4_1.webp', w, h, 3, montar, forma)


def pontos():
    """A sheet with round holes that shrink towards the display."""
    w, h = 210.0, 94.0
    forma = lambda x, y: dist_caixa(x, y, (1.5, 1.5, w - 1.5, h - 1.5), 9)

    def montar(x, y, tinta, preto):
        f = forma(x, y)
        p, q = 7.0, 7.0 * 3 ** 0.5 / 2
        yc = y - h / 2 + q * 40.5
        i = np.floor(yc / q)
        dx = (x + (i % 2) * p / 2 - 0.2) % p - p / 2
        xc = x - dx
        dy = yc % q - q / 2
        raio = 2.55 * (1 - 0.62 * suave(0.25, 1.0, xc / w))
        dentro = (forma(xc, y - dy) > 6.5)
        furo = np.where(dentro, raio - np.hypot(dx, dy), -9)
        z = 0.8 + ombro(np.clip(f, 0, None), 2.2) - 0.8 * np.exp(-((f - 3.6) / 0.5) ** 2)
        z = np.where(furo > -0.5, z - 0.5 * np.clip(1 + furo / 0.5, 0, 1) ** 2, z)
        z = np.where(furo > 0, -12.0, z)
        campo(x, y, np.where(f > 0, z, -12.0), tinta)
    retratar('malha_speaker_tipo2_1.webp', w, h, 3, montar, forma, passo=0.18)


def alto_falante():
    """A round loudspeaker behind a ring with screws: cone, dust cap and surround."""
    n = 96.0
    c = n / 2
    forma = lambda x, y: 46.5 - np.hypot(x - c, y - c)

    def montar(x, y, tinta, preto):
        r = np.hypot(x - c, y - c)
        aro = 2.2 + ombro(np.minimum(46.5 - r, r - 38.5) + 0.05, 2.4)
        borda = -1.4 + 2.0 * np.sqrt(np.clip(1 - ((r - 35.0) / 3.4) ** 2, 0, 1))
        cone = -8.0 + (r - 10) * 0.235 + 0.10 * np.cos(r * 2.1)
        tampa = -6.4 + 4.4 * np.sqrt(np.clip(1 - (r / 11.2) ** 2, 0, 1))
        z = np.where(r > 38.5, aro, np.where(r > 31.6, borda, np.where(r > 11, cone, tampa)))
        for k in range(6):
            a = math.radians(30 + 60 * k)
            q = np.hypot(x - c - 42.5 * math.cos(a), y - c - 42.5 * math.sin(a))
            fenda = np.abs((x - c - 42.5 * math.cos(a)) * math.cos(a * 2.3) + (y - c - 42.5 * math.sin(a)) * math.sin(a * 2.3)) < 0.34
            z = np.where(q < 2.3, 2.6 + ombro(2.3 - q, 0.8) * 0.8 - 0.8 * fenda, np.where(q < 2.7, 0.9, z))
        campo(x, y, np.where(r < 46.5, z, -12.0), tinta)
        # the cone is dark paper whatever the ring's colour is
        papel = material('papel', (0.011, 0.011, 0.012), aspereza=0.55, especular=0.3)
        zc = np.where(r > 31.6, borda, np.where(r > 11, cone, tampa)) + 0.06
        campo(x, y, np.where(r < 38.2, zc, -9.5), papel)
    retratar('speaker_tipo5_1.webp', n, n, 3.5, montar, forma, passo=0.13)


def tecido():
    """Woven cloth in a rounded frame with two bright bars, as on old amplifiers."""
    w, h = 272.0, 106.0
    forma = lambda x, y: dist_caixa(x, y, (5, 3, w - 5, h - 3), 14)

    def montar(x, y, tinta, preto):
        f = forma(x, y)
        p = 3.2
        i, j = np.floor(x / p), np.floor(y / p)
        u, v = x % p / p - 0.5, y % p / p - 0.5
        fio = np.where((i + j) % 2 == 0, np.sqrt(np.clip(1 - (2 * v * 0.96) ** 2, 0, 1)) * np.cos(np.pi * u * 0.9), np.sqrt(np.clip(1 - (2 * u * 0.96) ** 2, 0, 1)) * np.cos(np.pi * v * 0.9))
        z = np.where(f < 4.4, 1.6 + ombro(np.minimum(f, 4.4 - f) + 0.05, 2.0), -12.0)
        for k in (1, 2):
            b = 1.5 - np.abs(y - h * k / 3)
            z = np.where((b > 0) & (f > 4.0), np.maximum(z, -0.3 + ombro(b, 1.5)), z)
        campo(x, y, np.where(f > 0, z, -12.0), tinta)
        pano = material('pano', (0.17, 0.17, 0.17), aspereza=0.8, especular=0.2)
        campo(x, y, np.where(f > 3.0, -3.4 + 1.3 * fio, -12.0), pano)
    retratar('speaker_tipo6_1.webp', w, h, 3, montar, forma)


CENAS = {
    'borda_relevo': borda_relevo, 'borda_traco': borda_traco, 'preenchimento': preenchimento, 'divisor': divisor, 'malha_mascara': malha_mascara,
    'falante1': lambda: quadro('speaker1_1.webp', 250.0, 112.0, 9, 4.6), 'falante2': lambda: quadro('speaker2_1.webp', 230.0, 112.0, 4, 4.6),
    'lamelas': lamelas, 'grelha_curva': grelha_curva, 'pontos': pontos, 'alto_falante': alto_falante, 'tecido': tecido,
}

if __name__ == '__main__':
    for nome in pedidos() or CENAS:
        CENAS[nome]()
    fechar()
