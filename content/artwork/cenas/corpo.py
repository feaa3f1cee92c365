"""The instrument's body: cheeks, plates, key slip, felt and shadows.   blender -b -P corpo.py [-- name …]"""
import os
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
from estudio import *  # noqa: F403
from scipy.ndimage import gaussian_filter, gaussian_filter1d

NEUTRO = dict(cor=(0.42, 0.42, 0.42), aspereza=0.22, especular=0.5, verniz=1.0, aspereza_verniz=0.06)


def camada(f, ref=None, base=None, **k):
    h, w = f['alfa'].shape
    meio = slice(int(h * 0.4), int(h * 0.6)), slice(int(w * 0.4), int(w * 0.6))
    ref = np.median(f['difuso'][meio]) if ref is None else ref
    base = np.median(f['brilho'][meio]) if base is None else base
    return relevo(f, ref, base_brilho=base, **k)


# ---------------------------------------------------------------- shadows, by arithmetic: a blur of the key's outline

def campo_sombra(x, y, corpo, fim, dx, dy, sigma, raio=9.0):
    """The black key's shadow on the white keys, at logical points; the key's body is `corpo` wide and ends at y = 0 (y down)."""
    passo = 0.25
    gx, gy = np.meshgrid(np.arange(-30, corpo + 60, passo), np.arange(-90, 40, passo))
    m = np.clip(dist_caixa(gx, gy, (dx, -400, corpo + dx, dy), raio) / passo + 0.5, 0, 1)
    s = gaussian_filter(m, sigma / passo, mode='nearest')
    i, j = np.clip((y + 90) / passo, 0, gy.shape[0] - 1), np.clip((x + 30) / passo, 0, gx.shape[1] - 1)
    from scipy.ndimage import map_coordinates
    s = map_coordinates(s, [i, j], order=1, mode='nearest')
    # the strips that show it end 25 beside and 7.4 below the key
    return s * np.clip((corpo + 24.6 - x) / 7, 0, 1) * np.clip((fim - y) / 4.5, 0, 1)


SOMBRA = {False: dict(dx=9.5, dy=2.6, sigma=4.2, fim=7.3), True: dict(dx=5.0, dy=1.6, sigma=2.8, fim=7.3)}
FORCA = {False: 0.66, True: 0.55}


def sombras():
    preta = 'teclado/tecla_preta/'
    # beside the key: 25 wide, from the top down to 7.4 below the key's front
    for press, arq in ((False, 'tecla_preta_solta_sombra.webp'), (True, 'tecla_preta_press_sombra_5.webp')):
        w, h, k = 75, 426, 3
        y, x = np.mgrid[0:h, 0:w] + 0.5
        larg = 25 if not press else 20
        s = campo_sombra(55 + x / w * larg, (y - h) / k + 7.4, 55, **SOMBRA[press])
        gravar(TECLADO, preta + arq, (np.zeros_like(s), s * FORCA[press]), qualidade=90)
    # under the key's front: as wide as the key, 15 high
    w, h = 198, 45
    y, x = np.mgrid[0:h, 0:w] + 0.5
    s = campo_sombra(x / w * 55, y / 3, 55, **SOMBRA[False])
    gravar(TECLADO, preta + 'tecla_preta_sombra_bottom_1.webp', (np.zeros_like(s), s * FORCA[False]), qualidade=90)


def sombra_topo():
    """Shadow of the panel on the keys; stretched across them."""
    y = np.linspace(0, 1, 64)[:, None].repeat(16, 1)
    s = 0.72 * (1 - y) ** 2.2
    gravar(GERAL, 'teclado/bg/bg_teclado_sombra_top_pc.webp', (np.zeros_like(s), s), sem_perda=True)


def sunburst():
    """The dark rim of a burst finish, tinted by the theme: opaque at the edges, clear in the middle."""
    w, h = 200, 100
    y, x = np.mgrid[0:h, 0:w] + 0.5
    dx, dy = np.minimum(x, w - x) / 26, np.minimum(y, h - y) / 10
    # distance from the border measured in slice widths, with round corners
    ux, uy = np.clip(1 - dx / 1.9, 0, 1), np.clip(1 - dy / 3.4, 0, 1)
    d = np.clip(np.sqrt(ux ** 2 + uy ** 2), 0, 1)
    a = d * d * (3 - 2 * d)
    gravar(GERAL, 'gerais/grad_sunburst_via_img_12.webp', (np.ones_like(a), a), sem_perda=True)


def gradientes():
    """Fades one pixel thick, stretched and tinted everywhere, and the round glow. Only their opacity counts."""
    t = np.linspace(1, 0, 256)
    t = t * t * (3 - 2 * t) * 0.35 + t * 0.65
    for nome, a in (('vert_2', t[:, None]), ('vert_inv', t[::-1, None]), ('hor', t[None, :]), ('hor_inv', t[None, ::-1])):
        gravar(GERAL, f'gerais/gradiente_propositos_gerais_{nome}.png', (np.ones_like(a), a))
    y, x = (np.mgrid[0:30, 0:30] + 0.5) / 15 - 1
    a = np.clip(1 - np.hypot(x, y), 0, 1)
    a = a * a * (3 - 2 * a)
    gravar(GERAL, 'gerais/glow_radial_img_2.png', (np.ones_like(a), a))


# ---------------------------------------------------------------- felt

def feltro():
    """The red strip above the keys, tinted by the theme: pressed wool, 6 logical pixels high, tiles sideways."""
    rng = np.random.default_rng(7)
    w, h = 256, 6
    W, H = w * 3, h * 3 + 18
    S = 2
    campo = np.zeros((H * S, W * S))
    # short curled fibres, drawn as small arcs, wrapping round the sides
    n = 26000
    x0, y0 = rng.uniform(0, W * S, n), rng.uniform(0, H * S, n)
    ang, curva, luz = rng.normal(0, 0.9, n), rng.normal(0, 0.25, n), rng.normal(0, 1, n)
    px, py, a = x0.copy(), y0.copy(), ang.copy()
    for _ in range(16):
        np.add.at(campo, (py.astype(int) % (H * S), px.astype(int) % (W * S)), luz)
        px, py, a = px + np.cos(a) * 0.8, py + np.sin(a) * 0.8, a + curva
    campo = gaussian_filter(campo, 0.9, mode='wrap').reshape(H, S, W, S).mean((1, 3))
    campo /= campo.std()
    baixo = gaussian_filter(rng.normal(0, 1, (H, W)), (3, 9), mode='wrap')
    baixo /= baixo.std()
    campo = campo[9:9 + h * 3]
    baixo = baixo[9:9 + h * 3]
    y = np.linspace(0, 1, h * 3)[:, None]
    # a rolled edge: bright on the upper shoulder, dark under the belly
    rolo = 0.80 + 0.20 * np.sin(np.pi * (y * 0.95 + 0.18)) - 0.45 * y ** 4
    c = rolo * (1 + 0.085 * campo + 0.05 * baixo)
    gravar(PIANO, 'teclado/bg/feltro_top_teclado_4.webp', np.clip(c * 0.97, 0, 1), qualidade=86)


# ---------------------------------------------------------------- key slip (bottom border)

def borda_baixo():
    """Shown only 7 to 9 logical pixels high: a rounded wooden lip with a fine gap to the keys above it."""
    L, A = 482, 303
    w, h = 100, 40
    abrir(512)
    m = material('lacre', **NEUTRO)
    casca([(contorno(-60, -20, w + 60, h - 3, (1, 1, 1, 1)), -14)] +
          [(contorno(-60, -20 + r, w + 60, h - 3 - r * 1.6, (1, 1, 1, 1)), -q) for r, q in chanfro(11, 14)], m)
    f = fotografar(w, h, 3)
    f = {k: esticavel(v, 1, 0, v.shape[1]) for k, v in f.items()}
    c = camada(f, forca_brilho=0.8, forca_luz=0.4)
    c = recortar(c, f['alfa'], 0.02)
    col = [v[:, 0] for v in c]
    ys = np.linspace(0, len(col[0]) - 1, A)
    c = [np.interp(ys, np.arange(len(v)), v)[:, None].repeat(L, 1) for v in col]
    # the ends disappear under the cheeks
    x = np.arange(L)
    ponta = np.clip(np.minimum(x, L - 1 - x) / 70, 0, 1)[None, :]
    c = sobre((c[0], c[1]), (np.zeros((A, L)), (0.45 * (1 - ponta) ** 2).repeat(A, 0)))
    gravar(TECLADO, 'teclado/bg/bg_teclado_borda_bottom_forma_2.webp', c)


# ---------------------------------------------------------------- cheeks

def reamostrar(m, linhas):
    """Rows of `m` (top first) at fractional positions."""
    i = np.clip(linhas, 0, m.shape[0] - 1)
    a = np.floor(i).astype(int)
    b = np.minimum(a + 1, m.shape[0] - 1)
    t = (i - a)[:, None]
    return m[a] * (1 - t) + m[b] * t


def nove_linhas(px, topo, fim, escala, altura):
    """Where each image row of a nine-patch lands on a part `altura` logical pixels high."""
    cima, baixo = topo / escala, (px - fim) / escala
    y = np.arange(px) + 0.5
    return np.where(y < topo, y / escala,
                    np.where(y < fim, cima + (y - topo) / (fim - topo) * (altura - cima - baixo), altura - (px - y) / escala))


def lateral_1():
    """The case's arm with the key block beside it; stands only beside the keys and continues the plate's own side parts."""
    L, A, esc = 80 / 2.3, 92.0, 2.3
    abrir(420)
    m = material('lacre', **NEUTRO)
    x, y = grade(L, A, 0.2, 3)
    braco = dist_caixa(x, y, (0.1, 4.5, 24.6, 200), (5, 3, 0, 0))
    bloco = dist_caixa(x, y, (25.3, 8.5, L + 0.2, 200), (1.5, 2.5, 0, 0))
    z = np.full(x.shape, -16.0)
    frente = np.clip((15 - y) / 11, 0, 1)
    zb = ombro(braco, 3.4) * 1.2 - 5.5 * frente ** 2.2 + 0.9 * (1 - ((x - 11) / 13) ** 2)
    zk = -5.0 + ombro(bloco, 1.7) - 3.0 * np.clip((17 - y) / 9, 0, 1) ** 2.2
    z = np.where(braco > 0, zb, z)
    z = np.where(bloco > 0, zk, z)
    campo(x, y, z, m)
    f = fotografar(L, A, esc * 2)
    f = {k: alongar(v, 76, 1280, 60) for k, v in f.items()}
    f = {k: v.reshape(640, 2, 80, 2).mean((1, 3)) for k, v in f.items()}
    ref, base = np.median(f['difuso'][200:400, 20:40]), np.percentile(f['brilho'][200:400, 20:40], 10)
    c = relevo(f, ref, forca_brilho=0.6, base_brilho=base, forca_luz=0.4, contraste=1.4)
    gravar(PIANO, 'teclado/bg/lateral_teclado_pianokorvel_forma_1_9.webp', c)


def suave_max(a, b, k):
    """The larger of two distances, with the inner corner between the shapes rounded by about k."""
    h = np.clip(k - np.abs(a - b), 0, None) / k
    return np.maximum(a, b) + h ** 3 * k / 6


# Cross-sections of the tall cheeks: height over the distance from the edge (and the place).
PERFIS = {
    'redondo': lambda d, x, y: ombro(d, 5.0) * 0.9 + 0.05 * np.clip(d, 0, 18),
    'chanfro': lambda d, x, y: np.minimum(0, (d - 5.2) * 0.85) + ombro(d, 0.9) * 0.4,
    'friso': lambda d, x, y: ombro(d, 3.0) - 1.9 * np.exp(-((d - 6.2) / 0.75) ** 2) + 0.03 * np.clip(d, 0, 18),
    'cilindro': lambda d, x, y: ombro(d, 13.0, 2.0) * 0.62,
    'laje': lambda d, x, y: ombro(d, 2.2) - 0.9 * np.exp(-((d - 3.6) / 0.5) ** 2),
    'ogiva': lambda d, x, y: ombro(d, 1.8) - 2.6 * (1 - suave(4.2, 8.0, d)) * suave(2.4, 3.0, d),
    'contas': lambda d, x, y: ombro(d, 1.5) - 1.8 * suave(2.6, 3.0, d) + 2.2 * np.sqrt(np.clip(1 - ((d - 5.0) / 1.9) ** 2, 0, 1)) + 1.8 * suave(7.2, 7.6, d),
    'canelado': lambda d, x, y: ombro(d, 2.2) - 1.5 * suave(3.0, 3.6, d) * np.sqrt(np.clip(1 - ((x % 3.6 - 1.8) / 1.5) ** 2, 0, 1)),
    'degraus': lambda d, x, y: ombro(d, 1.1) + 1.6 * suave(3.4, 3.9, d) + 1.6 * suave(6.8, 7.3, d),
    'almofada': lambda d, x, y: ombro(d, 2.0) - 2.0 * suave(3.0, 3.5, d) * (1 - suave(3.9, 7.0, d)) + 0.6 * suave(3.9, 8.0, d),
    'gola': lambda d, x, y: ombro(d, 2.4) - 1.6 * np.exp(-((d - 4.2) / 0.6) ** 2) - 1.2 * np.exp(-((d - 6.4) / 0.6) ** 2),
}


def lateral_alta(arquivo, px, perfil, margem, canto, linhas, largura=36.0, altura=390.0, dobra=124.0, esfera=False, amostras=300):
    """A cheek as tall as the screen: a narrow arm beside the plate, widening into the key block at the fold.

    `linhas` = (top, end, scale) of the nine-patch on a phone, or None when the picture is stretched as a whole.
    """
    W, H = px
    abrir(amostras)
    m = material('lacre', **NEUTRO)
    passo = 0.2 * largura / 36
    # a short cheek is enough: its two straight stretches are lengthened afterwards
    k = largura / 36
    curta, dobra_curta = 150 * k, 70 * k
    x, y = grade(largura, curta, passo, 2)
    yf = curta - dobra_curta
    braco = dist_caixa(x, y, (-90, -90, margem - 0.2, curta + 90))
    bloco = dist_caixa(x, y, (-90, -90, largura - 0.25, yf), (0, 0, canto * 0.6, 0))
    d = np.minimum(suave_max(braco, bloco, canto), dist_caixa(x, y, (0.05, 4.5, largura - 0.25, curta + 90), (6, 5, 0, 0)))
    z = PERFIS[perfil](d, x, y) - 5.0 * np.clip((16 - y) / 11, 0, 1) ** 2.2
    if esfera:
        r = np.hypot(x - margem * 0.52, y - yf + 14) / (margem * 0.36)
        z = np.where(r < 1, np.maximum(z, 0.2 + 2.6 * np.sqrt(np.clip(1 - r ** 2, 0, 1))), z - 1.2 * np.exp(-((r - 1.12) / 0.10) ** 2))
    z = np.where(d > 0, z, -13.0)
    campo(x, y, z, m)
    esc = W / largura
    f = fotografar(largura, curta, esc)
    total = round(altura * esc)
    baixo, cima = round((dobra_curta + 38 * k) * esc), round((dobra_curta - canto - 18 * k) * esc / 2)
    for n, v in f.items():
        v = alongar(v, baixo, v.shape[0] + round((altura - dobra - curta + dobra_curta) * esc), round(5 * k * esc))
        f[n] = alongar(v, cima, total, round(min(7, cima / esc / 2) * esc))
    h = total
    meio = slice(int(h * 0.55), int(h * 0.85)), slice(int(W * 0.3), int(W * 0.55))
    ref, base = np.percentile(f['difuso'][meio], 60), np.percentile(f['brilho'][meio], 55 if perfil == 'canelado' else 10)
    c, a = relevo(f, ref, forca_brilho=0.6, base_brilho=base, forca_luz=0.4, contraste=1.5)
    ys = nove_linhas(H, *linhas, altura) if linhas else (np.arange(H) + 0.5) / H * altura
    lin = ys * esc - 0.5
    amplia = max(1.0, np.median(np.diff(lin)))
    pre = gaussian_filter1d(c * a, 0.35 * amplia, axis=0)
    aa = gaussian_filter1d(a, 0.35 * amplia, axis=0)
    pre, aa = reamostrar(pre, lin), reamostrar(aa, lin)
    gravar(PIANO, 'teclado/bg/' + arquivo, (np.where(aa > 1e-4, pre / np.maximum(aa, 1e-4), 0), aa))


# The slices that the instrument works out for a phone 390 high.
L2, L3, L6 = (20.8, 282.6, 2.3), (25, 325, 2.3), (130, 220, 2.3)
HARM = (20.8, 600, 1.0)
LATERAIS = {
    'lat2': lambda: lateral_alta('lateral_teclado_pianokorvel_forma_2_12.webp', (141, 333), 'redondo', 16, 11, L2),
    'lat3': lambda: lateral_alta('lateral_teclado_pianokorvel_forma_3_4.webp', (141, 350), 'chanfro', 19, 4, L3),
    'lat4': lambda: lateral_alta('lateral_teclado_pianokorvel_forma_4_1.webp', (141, 350), 'friso', 19, 22, L3),
    'lat5': lambda: lateral_alta('lateral_teclado_pianokorvel_forma_5_1.webp', (141, 350), 'cilindro', 22, 12, L3),
    'lat6': lambda: lateral_alta('lateral_teclado_pianokorvel_forma_6_3.webp', (141, 350), 'laje', 29, 3, L6),
    'lat2v': lambda: lateral_alta('lateral_teclado_pianokorvel_forma_2_12_accordion_preview_2.webp', (141, 600), 'redondo', 21, 14, (100, 490, 2.3), 50, 560, 297),
}
for _n, (_perfil, _m, _c, _arq, _prev) in {
    1: ('ogiva', 17, 10, 'forma1_pianokorvel_acc_real', 'forma1_10_acc_preview'),
    2: ('contas', 17, 8, 'forma2_pianokorvel_acc_real', 'forma2_7_acc_preview_pianokorvel'),
    3: ('canelado', 14, 6, 'forma3_pianokorvel_acc_real', 'forma3_4_acc_preview_pianokorvel'),
    4: ('degraus', 14, 4, 'forma4_pianokorvel_acc_real', 'forma4_3_acc_preview_pianokorvel'),
    5: ('almofada', 13, 14, 'forma5_3', None),
    6: ('gola', 13, 9, 'forma6_4', None),
}.items():
    LATERAIS[f'har{_n}'] = lambda p=_perfil, m=_m, c=_c, a=_arq, n=_n: lateral_alta(
        f'lados/lateral_teclado_harmonium_{a}.webp', (80, 620 if n < 5 else 780), p, m, c, HARM if n < 5 else None, esfera=n == 6)
    if _prev:
        LATERAIS[f'har{_n}v'] = lambda p=_perfil, m=_m, c=_c, a=_prev: lateral_alta(
            f'lados/lateral_teclado_harmonium_{a}.webp', (40, 360), p, {17: 22, 14: 19}[m], c, (60, 300, 1.0), 50, 560, 297, amostras=500)


# ---------------------------------------------------------------- plates (the panel's body)

def placa_1():
    """The fascia behind plate and panel: a lacquered board between two thin edges. With and without the case's arms."""
    H = 173.0
    for arms, arquivo in ((True, 'bg_plate_forma_1_com_laterais.webp'), (False, 'bg_plate_forma_1_10.webp')):
        abrir(900)
        m = material('lacre', **NEUTRO)
        L = 80.0
        passo = 0.25
        x, y = grade(L, H, passo, 3)
        # board, slightly arched from top to bottom; a rounded rail below, an edge above
        z = np.full(x.shape, -9.0)
        tabua = dist_caixa(x, y, (-99 if not arms else 25.6, 9.5, 300, H - 5.2), (1.2, 0, 0, 1.2))
        z = np.where(tabua > 0, ombro(tabua, 1.6) + 5.0 * (1 - ((y - H * 0.42) / (H * 0.62)) ** 2) - 5, z)
        trilho = dist_caixa(x, y, (-99 if not arms else 25.6, 1.6, 300, 8.6), 1.5)
        z = np.where(trilho > 0, 0.6 + ombro(trilho, 3.2), z)
        aba = dist_caixa(x, y, (-99 if not arms else 25.6, H - 4.4, 300, H + 9), 1.2)
        z = np.where(aba > 0, 1.0 + ombro(aba, 2.6), z)
        if arms:
            braco = dist_caixa(x, y, (0.1, -30, 24.6, H + 30), 0)
            z = np.where(braco > 0, 3.5 + ombro(braco, 3.4) * 1.2 + 0.9 * (1 - ((x - 11) / 13) ** 2), z)
        campo(x, y, z, m)
        f = fotografar(L, H, 2)
        px = 536 if arms else 446
        if arms:
            # the middle is the same everywhere; the right arm is the left one, mirrored as the cheek is
            esq = {k: v[:, :50] for k, v in f.items()}
            meio = {k: v[:, 84:150].mean(1, keepdims=True) for k, v in f.items()}
            f = {k: np.concatenate([esq[k], f[k][:, 50:84], np.repeat(meio[k], 536 - 168, 1), f[k][:, 50:84][:, ::-1], esq[k][:, ::-1]], 1) for k in f}
        else:
            f = {k: np.repeat(v[:, 20:140].mean(1, keepdims=True), px, 1) for k, v in f.items()}
        zona = slice(int(346 * 0.45), int(346 * 0.7)), slice(px // 3, px // 2)
        ref, base = np.median(f['difuso'][zona]), np.percentile(f['brilho'][zona], 5)
        for k in ('difuso', 'brilho'):
            f[k][40:300] = gaussian_filter1d(f[k], 5, axis=0)[40:300]
        if arms:
            for k in ('difuso', 'brilho'):
                f[k][30:316, :50] = f[k][30:316, :50].mean(0, keepdims=True)
                f[k][30:316, -50:] = f[k][30:316, -50:].mean(0, keepdims=True)
        c = relevo(f, ref, forca_brilho=0.5, base_brilho=base, forca_luz=0.4, contraste=1.4)
        gravar(PIANO, 'baixaria/bg/' + arquivo, c)


def placa_moldura(arquivo, tipo):
    """Plates that stand between tall cheeks: a frame all round (3) or a bevelled board (4)."""
    px, py, t, esc = 536, 346, 30, 2
    abrir(520)
    m = material('lacre', **NEUTRO)
    L, A = 70.0, 92.0
    # only the left half of a smaller board is needed; the rest is mirrored and stretched
    x, y = grade(L, A, 0.2, 2)
    fora = dist_caixa(x, y, (0.3, 0.4, 300, A - 0.4), (5, 0, 0, 5) if tipo == 3 else (2, 0, 0, 2))
    if tipo == 3:
        dentro = dist_caixa(x, y, (8.5, 7.5, 300, A - 7.0), (3.4, 0, 0, 3.4))
        z = ombro(fora, 2.6) + 0.8
        z = np.where(dentro > 0, -3.2 + 2.2 * (1 - suave(0, 0.7, dentro)), z)
    else:
        z = np.minimum(0, (fora - 6.5) * 0.42) + 0.35 * ombro(fora, 0.8) - 0.8 * np.exp(-((fora - 7.6) / 0.45) ** 2)
    z = np.where(fora > 0, z, -8.0)
    campo(x, y, z, m)
    f = fotografar(L, A, esc)
    cheio = {}
    for k, v in f.items():
        lin = np.concatenate([v[:t + 8], np.repeat(v[60:124].mean(0, keepdims=True), py - 2 * (t + 8), 0), v[-(t + 8):]], 0)
        meio = lin[:, 96:136].mean(1, keepdims=True)
        cheio[k] = np.concatenate([lin[:, :70], np.repeat(meio, px - 140, 1), lin[:, :70][:, ::-1]], 1)
    # the light comes from the left: the mirrored side takes the shade of the lower edge instead of the shine
    f = cheio
    zona = slice(140, 200), slice(200, 330)
    ref, base = np.median(f['difuso'][zona]), np.median(f['brilho'][zona])
    c, a = relevo(f, ref, forca_brilho=0.55, base_brilho=base * 0.9, forca_luz=0.4, contraste=1.7)
    # a soft sweep of the room over the board
    yy = np.linspace(0, 1, py)[:, None].repeat(px, 1)
    c, a = sobre((c, a), (np.ones_like(a), 0.055 * np.exp(-((yy - 0.22) / 0.16) ** 2)))
    c, a = sobre((c, a), (np.zeros_like(a), 0.10 * suave(0.45, 1.0, yy)))
    gravar(PIANO, 'baixaria/bg/' + arquivo, (c, a))


def placa_7():
    """The full-width console: a hood above, a flat field, a sill along the keys."""
    k = 2.4
    px, py = 1608, 519
    H = py / k
    abrir(420)
    m = material('lacre', **NEUTRO)
    L = 60.0
    x, y = grade(L, H, 0.25, 3)
    fora = dist_caixa(x, y, (0.2, 0.6, 300, H - 0.6), (3, 0, 0, 9))
    capo = ombro(np.clip(H - 0.6 - y, 0, None), 6.5) * 0.9
    z = capo + ombro(np.clip(x - 0.2, 0, None), 2.6)
    z = z - 1.3 * np.exp(-((H - y - 8.6) / 0.6) ** 2)
    # the field leans back a little, so that the room's light fades over it
    z = z - 1.1 * ((y - H * 0.62) / (H * 0.5)) ** 2
    # sill: a step out, then rounded down
    z = z + 1.6 * (1 - suave(7.6, 8.6, y)) + ombro(np.clip(y - 0.6, 0, None), 5.0) * 0.9
    z = np.where(fora > 0, z, -9.0)
    campo(x, y, z, m)
    f = fotografar(L, H, k)
    g = {}
    for n, v in f.items():
        meio = v[:, 70:136].mean(1, keepdims=True)
        esq = v[:, :39]
        # blend the cap into the even middle
        t = suave(20, 39, np.arange(39) + 0.5)[None, :]
        esq = esq * (1 - t) + meio * t
        r = np.concatenate([esq, np.repeat(meio, px - 78, 1), esq[:, ::-1]], 1)
        g[n] = r
    zona = slice(200, 300), slice(300, 900)
    ref, base = np.median(g['difuso'][zona]), np.percentile(g['brilho'][zona], 20)
    c = relevo(g, ref, forca_brilho=0.5, base_brilho=base, forca_luz=0.4, contraste=1.5)
    gravar(PIANO, 'baixaria/bg/bg_plate_forma_7_3.webp', c)


CENAS = {'lateral_1': lateral_1, 'placa_1': placa_1, 'placa_3': lambda: placa_moldura('bg_plate_forma_3_5.webp', 3),
         'placa_4': lambda: placa_moldura('bg_plate_forma_4_2.webp', 4), 'placa_7': placa_7, **LATERAIS,
         'sombras': sombras, 'sombra_topo': sombra_topo, 'sunburst': sunburst, 'feltro': feltro, 'gradientes': gradientes, 'borda_baixo': borda_baixo}

if __name__ == '__main__':
    for nome in pedidos() or CENAS:
        CENAS[nome]()
    fechar()
