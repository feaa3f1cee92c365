"""Surface textures, every one seamless in both directions.   python3 texturas.py [-- name …]

Woods keep their own colours. All others are neutral and lie around middle grey, so that a theme's tint comes out true.
"""
import os
import sys

import numpy as np

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
from arquivo import GERAL, PIANO, fechar, gravar, pedidos
from scipy.ndimage import gaussian_filter, map_coordinates
from scipy.spatial import cKDTree

N = 512


# ---------------------------------------------------------------- periodic building blocks

def ruido(semente, sy, sx=None, h=N, w=N):
    """Smooth noise with features of about sy x sx pixels; mean 0, deviation 1."""
    sx = sy if sx is None else sx
    r = np.random.default_rng(semente).normal(0, 1, (h, w))
    f = np.fft.rfft2(r)
    ky, kx = np.fft.fftfreq(h)[:, None], np.fft.rfftfreq(w)[None, :]
    f *= np.exp(-2 * np.pi ** 2 * ((ky * sy) ** 2 + (kx * sx) ** 2))
    f[0, 0] = 0
    a = np.fft.irfft2(f, (h, w))
    return a / a.std()


def nuvens(semente, expoente=1.8, minimo=1, h=N, w=N, ay=1.0, ax=1.0):
    """Fractal noise; a larger exponent is softer, `ay` and `ax` stretch it."""
    r = np.random.default_rng(semente).normal(0, 1, (h, w))
    f = np.fft.rfft2(r)
    ky, kx = np.fft.fftfreq(h)[:, None] * h, np.fft.rfftfreq(w)[None, :] * w
    k = np.hypot(ky * ay, kx * ax)
    f *= np.where(k < minimo, 0, 1 / np.maximum(k, 1) ** expoente)
    a = np.fft.irfft2(f, (h, w))
    return a / a.std()


def torcer(a, dy, dx):
    """Reads a picture at displaced places."""
    h, w = a.shape[:2]
    y, x = np.mgrid[0:h, 0:w].astype(float)
    return map_coordinates(a, [(y + dy) % h, (x + dx) % w], order=1, mode='grid-wrap')


def celulas(semente, n, h=N, w=N, k=2, esticar=1.0, pontos=None):
    """Distances to the k nearest of n random points, and which one is nearest."""
    g = np.random.default_rng(semente)
    p = g.uniform(0, 1, (n, 2)) * (h, w * esticar) if pontos is None else pontos
    t = cKDTree(p, boxsize=(h, w * esticar))
    y, x = np.mgrid[0:h, 0:w] + 0.5
    d, i = t.query(np.stack([y.ravel(), x.ravel() * esticar], -1), k=k)
    return d.reshape(h, w, k), i.reshape(h, w, k), p


def iluminar(z, forca=1.0, brilho=0.35, polimento=24, cor=0.5, difuso=0.75):
    """Light on a relief: the same soft box at the upper left as on the whole instrument."""
    dx = (np.roll(z, -1, 1) - np.roll(z, 1, 1)) / 2 * forca
    dy = (np.roll(z, -1, 0) - np.roll(z, 1, 0)) / 2 * forca
    n = 1 / np.sqrt(dx * dx + dy * dy + 1)
    nx, ny, nz = -dx * n, -dy * n, n
    luz = lambda l: np.clip((nx * l[0] + ny * l[1] + nz * l[2]) / np.linalg.norm(l), 0, 1)
    d = luz((-0.46, -0.42, 0.85)) / (0.85 / np.linalg.norm((0.46, 0.42, 0.85)))
    s = luz((-0.24, -0.22, 0.97)) ** polimento + 0.4 * luz((0.0, -0.45, 0.9)) ** polimento
    s0 = (0.97 / np.linalg.norm((0.24, 0.22, 0.97))) ** polimento + 0.4 * (0.9 / np.linalg.norm((0.45, 0.9))) ** polimento
    return cor * (1 - difuso + difuso * d) + brilho * (s - s0)


def neutro(a, media=0.5, desvio=None, minimo=0.04, maximo=0.98):
    """Brings a picture to a mean (and spread) without clipping hard."""
    a = a - a.mean()
    if desvio:
        a = a / a.std() * desvio
    a = media + a
    # soft knees
    alto, baixo = maximo - 0.12, minimo + 0.08
    a = np.where(a > alto, alto + 0.12 * np.tanh((a - alto) / 0.12), a)
    return np.where(a < baixo, baixo - 0.08 * np.tanh((baixo - a) / 0.08), a)


def rampa(v, cores):
    """Colour of a value 0 to 1 along hexadecimal stops, mixed in linear light."""
    c = np.array([[(int(q, 16) >> s & 255) / 255 for s in (16, 8, 0)] for q in cores]) ** 2.2
    p = np.linspace(0, 1, len(c))
    v = np.clip(v, 0, 1)
    return np.stack([np.interp(v, p, c[:, k]) for k in range(3)], -1) ** (1 / 2.2)


# ---------------------------------------------------------------- woods

def madeira(arquivo, semente, cores, aneis=26, figura=5.0, tardio=0.55, poros=0.35, comprimento=16, densidade=0.006, raios=0.0,
            listra=0.0, chama=0.0, fibra=0.10, veios=0.0, vertical=False, h=512, w=1024):
    """A sawn board, grain from left to right: growth rings cut by the saw, fibres, pores, rays, figure."""
    g = np.random.default_rng(semente)
    # one growth ring after another, each with its own width and darkness; the last meets the first
    larg = g.lognormal(0, 0.38, aneis)
    larg /= larg.sum()
    m = 128
    t = np.linspace(0, 1, m, endpoint=False)
    perfil = []
    for i in range(aneis):
        esc = tardio * g.uniform(0.55, 1.25)
        perfil.append(0.30 * t * esc + esc * np.exp(-((t - 0.9) / 0.085) ** 2) * (t < 0.9) + esc * np.exp(-((t - 0.9) / 0.04) ** 2) * (t >= 0.9))
    perfil = np.concatenate(perfil)
    pos = np.concatenate([np.linspace(a, b, m, endpoint=False) for a, b in zip(np.cumsum(larg) - larg, np.cumsum(larg))])
    # the saw: rings bend slowly along the board and open into arches
    y = np.mgrid[0:h, 0:w][0] / h
    onda = ruido(semente + 1, 60, 330, h, w) * figura + ruido(semente + 2, 22, 150, h, w) * figura * 0.16
    miudo = ruido(semente + 3, 1.2, 55, h, w) * 0.10 + ruido(semente + 4, 3, 26, h, w) * 0.07
    fase = (y + (onda + miudo) / aneis) % 1
    anel = np.interp(fase, pos, perfil, period=1)
    fib = ruido(semente + 5, 0.55, 70, h, w) * 0.65 + ruido(semente + 6, 0.8, 22, h, w) * 0.35
    largo = ruido(semente + 7, 40, 260, h, w)
    v = 0.76 - anel * 0.66 + fib * fibra + largo * 0.06
    if listra:
        # ribbon figure of quarter-sawn wood: bands whose fibres lean either way
        v += listra * np.tanh(1.5 * ruido(semente + 8, 16, 400, h, w)) * (1 + 0.5 * ruido(semente + 9, 8, 60, h, w))
    if veios:
        # dark mineral lines
        k = ruido(semente + 10, 34, 420, h, w) * 2.6 + miudo * 2
        v -= veios * np.exp(-((k % 1 - 0.5) / 0.07) ** 2) * np.clip(0.6 + 0.6 * ruido(semente + 11, 30, 200, h, w), 0, 1.3)
    # pores: short dark strokes, most of them in the early wood
    p = np.zeros((h, w))
    for comp, d in ((comprimento, densidade), (comprimento * 0.45, densidade * 1.6)):
        imp = (g.uniform(0, 1, (h, w)) < d * np.clip(1.5 - 1.6 * anel / max(tardio, 0.1), 0.25, 1.5)) * g.uniform(0.4, 1, (h, w))
        s = gaussian_filter(imp, (0.62, comp), mode='wrap')
        p += s * comp * 3.2
    v -= poros * np.clip(p, 0, 1)
    if raios:
        imp = (g.uniform(0, 1, (h, w)) < 0.0016) * g.uniform(0.3, 1, (h, w))
        v += raios * np.clip(gaussian_filter(imp, (5.5, 1.6), mode='wrap') * 26, 0, 1)
    if chama:
        # flame: fibres weave up and down and catch the light by turns
        f = ruido(semente + 13, 46, 5.5, h, w) + 0.5 * ruido(semente + 15, 70, 11, h, w)
        f = torcer(f, 0 * f, 9 * ruido(semente + 14, 40, 60, h, w))
        v += chama * np.tanh(0.9 * f) * (0.75 + 0.35 * ruido(semente + 16, 60, 90, h, w))
    im = rampa(v, cores)
    im = np.clip(im * (1 + 0.025 * ruido(semente + 12, 70, 120, h, w))[..., None], 0, 1)
    gravar(GERAL, f'temas/texturas/{arquivo}.webp', im.transpose(1, 0, 2) if vertical else im, qualidade=82)


NOGUEIRA = ('2e1a10', '54341f', '7f5534', 'a67a50')
MADEIRAS = {
    'madeira1_2': lambda n: madeira(n, 103, NOGUEIRA, aneis=15, figura=2.6, tardio=0.62, fibra=0.075, poros=0.30, densidade=0.005, comprimento=12, veios=0.10),
    'madeira2': lambda n: madeira(n, 117, NOGUEIRA, aneis=15, figura=2.0, tardio=0.60, fibra=0.075, poros=0.30, densidade=0.005, comprimento=12, veios=0.10, vertical=True),
    'madeira3_2': lambda n: madeira(n, 131, ('140807', '3d170e', '70301c', '9c5532'), aneis=18, figura=2.6, tardio=0.62, fibra=0.07, veios=0.42, densidade=0.004, comprimento=14, poros=0.25),
    'madeira4': lambda n: madeira(n, 149, ('481a10', '7a3320', 'a2502f', 'c0714a'), aneis=16, figura=2.0, tardio=0.16, listra=0.085, densidade=0.010, comprimento=10, poros=0.30),
    'madeira5': lambda n: madeira(n, 163, ('7a5530', 'ab8250', 'd2aa72', 'e8cc99'), aneis=14, figura=2.6, tardio=0.50, fibra=0.06, densidade=0.005, comprimento=12, poros=0.36, raios=0.09),
    'madeira6': lambda n: madeira(n, 179, ('9a6430', 'cb9850', 'e6bd7c', 'f6dca8'), aneis=10, figura=2.0, tardio=0.14, poros=0.04, chama=0.17, fibra=0.04),
    'madeira7': lambda n: madeira(n, 191, ('0d0908', '1d1411', '3a2920', '6b4e3a'), aneis=24, figura=2.2, tardio=0.70, fibra=0.06, veios=0.25, densidade=0.003, poros=0.2, comprimento=14),
    'madeira8': lambda n: madeira(n, 211, ('b07d42', 'd9ae6d', 'edcb93', 'f6deb2'), aneis=40, figura=0.9, tardio=0.55, poros=0.0, fibra=0.05, raios=0.05, vertical=True),
    'madeira9': lambda n: madeira(n, 223, ('3a2212', '8a6037', 'c79b62', 'e0bd88'), aneis=17, figura=1.4, tardio=1.15, fibra=0.06, densidade=0.004, comprimento=14, poros=0.28),
}


# ---------------------------------------------------------------- pearl, lacquer and other celluloids

def perola(semente, n, contraste=0.13, esticar=1.0, dobra=14, seda=0.05, fino=0.02):
    """Mother-of-pearl sheet: scales that lie at different angles, each with a sweep of light across it."""
    g = np.random.default_rng(semente)
    d, i, p = celulas(semente, n, k=2, esticar=esticar)
    y, x = np.mgrid[0:N, 0:N] + 0.5
    q = i[..., 0]
    ang = g.uniform(0, 2 * np.pi, n)
    passo = np.sqrt(N * N * esticar / n)
    dy = (y - p[q, 0] + N / 2) % N - N / 2
    dx = (x * esticar - p[q, 1] + N * esticar / 2) % (N * esticar) - N * esticar / 2
    varre = (dy * np.sin(ang)[q] + dx * np.cos(ang)[q]) / passo
    a = g.normal(0, 1, n)[q] * 0.7 + varre * 1.5
    a = torcer(a, dobra * ruido(semente + 1, 18), dobra * ruido(semente + 2, 18))
    a = gaussian_filter(a, 1.1, mode='wrap')
    # light that wanders through the sheet, and a very fine grain
    luz = torcer(nuvens(semente + 3, 1.7, 3), 14 * ruido(semente + 4, 30), 14 * ruido(semente + 5, 30))
    a = 0.5 * (a + np.abs(a) * 0.9)
    return a * contraste * 1.5 + seda * luz + fino * 0.5 * ruido(semente + 6, 0.8)


def marmore(semente, voltas=2.6, torcao=46, fundo=1.7):
    """Swirled sheet: folded clouds."""
    a = nuvens(semente, fundo, 2)
    for k in range(3):
        a = torcer(a, torcao * nuvens(semente + 5 + k, 2.2, 1), torcao * nuvens(semente + 9 + k, 2.2, 1))
    return np.sin(a * voltas)


def celuloide(nome, a, media=0.56, desvio=0.12, cores=None, qualidade=84):
    a = neutro(a, media, desvio)
    gravar(GERAL, f'temas/texturas/{nome}.webp', a if cores is None else rampa(a, cores), qualidade=qualidade)


def laca(nome):
    """Polished lacquer: the room's softest reflection and a breath of orange peel."""
    z = ruido(5, 9) * 0.5 + ruido(6, 28)
    a = iluminar(z, 0.05, brilho=0.5, polimento=30) + 0.02 * ruido(7, 90)
    celuloide(nome, a, 0.5, 0.028, qualidade=90)


def mosaico(nome):
    """Square pearl tiles with fine joints."""
    n, lado = 16, N // 16
    g = np.random.default_rng(41)
    y, x = np.mgrid[0:N, 0:N] + 0.5
    i, j = (y // lado).astype(int), (x // lado).astype(int)
    a = g.normal(0, 1, (n, n))[i, j] * 0.06
    ang = g.uniform(0, 2 * np.pi, (n, n))[i, j]
    u, v = y % lado - lado / 2, x % lado - lado / 2
    a = a + (u * np.sin(ang) + v * np.cos(ang)) / lado * 0.22 + 0.045 * np.sin(6 * ruido(42, 14))
    borda = np.minimum(lado / 2 - np.abs(u), lado / 2 - np.abs(v))
    a = a - 0.34 * np.exp(-(borda / 1.1) ** 2) + 0.05 * np.exp(-((borda - 2.6) / 0.9) ** 2)
    celuloide(nome, a, 0.55, 0.13)


def ondas(semente, faixas=9):
    """Folded silk."""
    x = np.mgrid[0:N, 0:N][1] * 2 * np.pi * faixas / N
    f = x + 2.4 * ruido(semente, 60, 70) + 0.9 * ruido(semente + 1, 24)
    return np.sin(f) * 0.7 + 0.5 * np.sin(2 * f + 1) * np.clip(ruido(semente + 2, 70), -1, 1) + 2.2 * perola(semente + 3, 700)


CELULOIDES = {
    'celuloide1_2': lambda n: celuloide(n, perola(11, 190), 0.62, 0.11),
    'celuloide2': lambda n: celuloide(n, perola(12, 900, dobra=7), 0.60, 0.10),
    'celuloide3_2': lambda n: celuloide(n, gaussian_filter(marmore(13, 1.3, 34, 2.0), 1.2, mode='wrap') + 4 * perola(14, 260), 0.60, 0.12),
    'celuloide4': lambda n: celuloide(n, perola(15, 110, dobra=26, contraste=0.2), 0.42, 0.15),
    'celuloide5': lambda n: celuloide(n, gaussian_filter(marmore(16, 1.1, 22, 2.3), 1.5, mode='wrap') + 0.25 * ruido(17, 9) + 0.06 * ruido(19, 1.2), 0.46, 0.27, ('1c0d06', '5a2a0d', 'b0641c', 'eab35a')),
    'celuloide6': lambda n: celuloide(n, gaussian_filter(marmore(21, 1.7, 44, 2.1), 1.0, mode='wrap') + 0.35 * nuvens(22, 1.6, 3), 0.56, 0.13),
    'celuloide7': lambda n: celuloide(n, perola(23, 260, esticar=6.0, dobra=9, contraste=0.16), 0.58, 0.11),
    'celuloide8': mosaico,
    'celuloide9': lambda n: celuloide(n, gaussian_filter(marmore(25, 1.8, 30, 2.2), 1.6, mode='wrap') + 3.2 * perola(26, 420, dobra=9), 0.5, 0.20, ('16323f', '2f7f86', '86bfae', 'e3d7bd', 'd3a0b4', '7c70ae')),
    'celuloide10_2': lambda n: celuloide(n, perola(27, 420, contraste=0.2, dobra=2, seda=0.02), 0.58, 0.13),
    'celuloide11_2': lambda n: celuloide(n, perola(29, 70, contraste=0.14, dobra=40, seda=0.07), 0.62, 0.11),
    'celuloide12': lambda n: celuloide(n, torcer(nuvens(31, 2.0, 2), 30 * ruido(32, 50), 30 * ruido(33, 50)) + 1.2 * perola(34, 1500), 0.58, 0.09),
    'celuloide13': laca,
    'celuloide14': lambda n: celuloide(n, np.cos(np.add(*np.mgrid[0:N, 0:N]) * 2 * np.pi * 6 / N) * np.cos(np.subtract(*np.mgrid[0:N, 0:N]) * 2 * np.pi * 6 / N) * 0.9 + 3.5 * perola(35, 500), 0.57, 0.11),
    'celuloide15': lambda n: celuloide(n, ondas(36), 0.58, 0.11),
    'celuloide16': lambda n: celuloide(n, perola(38, 2600, dobra=3, contraste=0.22, seda=0.03), 0.56, 0.12),
}


# ---------------------------------------------------------------- glitter

def purpurina(nome, semente, n, faisca=0.06, media=0.46, redondo=False, fundo=0.22):
    """Loose flakes, each a tiny mirror; few of them look straight into the light."""
    g = np.random.default_rng(semente)
    S = 2
    d, i, _ = celulas(semente, n, N * S, N * S, k=2)
    tam = np.sqrt((N * S) ** 2 / n)
    q = i[..., 0]
    tom = np.clip(g.gamma(2.0, 0.16, n), 0, 1)
    estrela = g.uniform(0, 1, n) < faisca
    tom = np.where(estrela, g.uniform(0.85, 1.35, n), tom)[q]
    borda = d[..., 1] - d[..., 0]
    corpo = np.clip(borda / (0.22 * tam), 0, 1)
    if redondo:
        corpo = np.clip((0.46 * tam - d[..., 0]) / (0.10 * tam), 0, 1)
    a = fundo * (1 - corpo) * 0.5 + tom * corpo
    a = a.reshape(N, S, N, S).mean((1, 3))
    luz = gaussian_filter(np.clip(a - 0.8, 0, 1), 1.6 if n < 9000 else 1.0, mode='wrap')
    a = a + luz * 1.2
    gravar(GERAL, f'temas/texturas/{nome}.webp', neutro(a, media, 0.20), qualidade=80)


PURPURINAS = {
    'glitter1': lambda n: purpurina(n, 51, 11000),
    'glitter2': lambda n: purpurina(n, 52, 5200, 0.05),
    'glitter3': lambda n: purpurina(n, 53, 1500, 0.07),
    'glitter4': lambda n: purpurina(n, 54, 900, 0.10, redondo=True, fundo=0.30),
    'glitter5': lambda n: purpurina(n, 55, 3600, 0.10),
}


# ---------------------------------------------------------------- carbon fibre

def carbono(nome, padrao, fios, semente):
    """A woven laminate: tows pass over and under, each a bundle of fibres with its own sheen."""
    S = 2
    M = N * S
    y, x = np.mgrid[0:M, 0:M] + 0.5
    t = M / fios
    i, j = np.floor(y / t), np.floor(x / t)
    v, u = y / t - i - 0.5, x / t - j - 0.5
    salto = 2 if padrao == 'sarja' else 1
    ciclo = 2 * salto
    cima = (i + j) % ciclo < salto
    # how far along its float a tow has come, 0 to 1: weft runs left to right, warp up and down
    longo_h = ((x / t + i) % ciclo) / salto
    longo_v = ((y / t + j - salto) % ciclo) / salto
    g = np.random.default_rng(semente)
    fibra_h = gaussian_filter(g.normal(0, 1, (M, M)), (0.8, 40), mode='wrap') * 13
    fibra_v = gaussian_filter(g.normal(0, 1, (M, M)), (40, 0.8), mode='wrap') * 13
    arco = lambda q: np.sin(np.pi * np.clip(q, 0, 1)) ** 0.35
    largo = lambda q: np.clip(1 - (np.abs(q) / 0.5) ** 6, 0, 1) ** 0.5
    # the bundle bends under its neighbours, so the shine sits in the middle of the float
    trama = (0.30 + 0.42 * np.exp(-((longo_h - 0.42) / 0.30) ** 2) + 0.07 * fibra_h) * arco(longo_h) * largo(v)
    urdume = (0.16 + 0.17 * np.exp(-((longo_v - 0.42) / 0.30) ** 2) + 0.045 * fibra_v) * arco(longo_v) * largo(u)
    a = np.where(cima, trama, urdume)
    a = a.reshape(N, S, N, S).mean((1, 3)) + 0.015 * ruido(semente + 1, 60)
    gravar(GERAL, f'temas/texturas/{nome}.webp', neutro(a, 0.42, 0.155), qualidade=82)


def carbono_forjado(nome):
    """Chopped fibres pressed in a mould."""
    g = np.random.default_rng(71)
    n = 420
    d, i, p = celulas(71, n, k=2)
    q = i[..., 0]
    ang = g.uniform(0, np.pi, n)
    y, x = np.mgrid[0:N, 0:N] + 0.5
    direcoes = 12
    fibras = []
    base = g.normal(0, 1, (N, N))
    F = np.fft.rfft2(base)
    ky, kx = np.fft.fftfreq(N)[:, None], np.fft.rfftfreq(N)[None, :]
    for k in range(direcoes):
        a = np.pi * k / direcoes
        ao_longo, atraves = ky * np.sin(a) + kx * np.cos(a), -ky * np.cos(a) + kx * np.sin(a)
        f = np.fft.irfft2(F * np.exp(-2 * np.pi ** 2 * ((ao_longo * 22) ** 2 + (atraves * 0.7) ** 2)), (N, N))
        fibras.append(f / f.std())
    k = (ang / np.pi * direcoes).astype(int) % direcoes
    fib = np.stack(fibras)[k[q], y.astype(int), x.astype(int)]
    tom = (0.5 + 0.5 * np.cos(2 * (ang - 0.7))) * 0.8 + g.uniform(0, 0.2, n)
    a = tom[q] * (1 + 0.28 * fib)
    gravar(GERAL, f'temas/texturas/{nome}.webp', neutro(gaussian_filter(a, 0.5, mode='wrap'), 0.42, 0.15), qualidade=82)


# ---------------------------------------------------------------- camouflage

def camuflagem(nome, semente, cores, quadrado=0):
    passos = [nuvens(semente + k, 1.9, 3, ay=1.6) for k in range(4)]
    lim = (None, 0.1, 0.45, 0.85)
    im = np.broadcast_to(rampa(np.zeros((N, N)), (cores[0], cores[0])), (N, N, 3)).copy()
    S = quadrado or 1
    for k in (1, 2, 3):
        a = passos[k]
        if quadrado:
            a = a.reshape(N // S, S, N // S, S).mean((1, 3)) + 0.30 * np.random.default_rng(semente + 9 + k).normal(0, 1, (N // S, N // S))
            m = np.repeat(np.repeat((a > lim[k]).astype(float), S, 0), S, 1)
        else:
            m = np.clip((gaussian_filter(a, 2.5, mode='wrap') - lim[k]) * 22 + 0.5, 0, 1)
        im = im * (1 - m[..., None]) + rampa(m * 0, (cores[k], cores[k])) * m[..., None]
    # printed on cloth
    y, x = np.mgrid[0:N, 0:N]
    pano = 1 + 0.045 * (((x + y) % 4 < 2) * 2 - 1) * (1 + 0.5 * ruido(semente + 20, 1)) + 0.035 * ruido(semente + 21, 30)
    gravar(GERAL, f'temas/texturas/{nome}.webp', np.clip(im * pano[..., None], 0, 1), qualidade=80)


# ---------------------------------------------------------------- leather and suede

def escamas(semente, linhas, colunas):
    """Points in rows that are set off like bricks."""
    g = np.random.default_rng(semente)
    i, j = np.mgrid[0:linhas, 0:colunas]
    y = (i + 0.5 + g.normal(0, 0.10, i.shape)) / linhas * N
    x = (j + 0.5 * (i % 2) + g.normal(0, 0.13, i.shape)) / colunas * N
    return np.stack([y.ravel() % N, x.ravel() % N], -1)


def couro(nome, semente, n, vinco=1.0, liso=2.0, esticar=1.0, poros=0.0, altura=2.6, pasta=GERAL, media=0.48, desvio=0.11, brilho=0.30, pontos=None):
    """Grained hide: soft pillows between creases, two sizes of them."""
    d, i, _ = celulas(semente, n, k=3, esticar=esticar, pontos=pontos)
    tam = np.sqrt(N * N * esticar / n)
    borda = (d[..., 1] - d[..., 0]) / tam
    borda = torcer(borda, 2.5 * ruido(semente + 1, 7), 2.5 * ruido(semente + 2, 7))
    g = np.random.default_rng(semente + 3)
    almofada_ = 1 - np.exp(-borda * 3.4)
    d2, _, _ = celulas(semente + 4, n * 5, k=2, esticar=esticar)
    fino = 1 - np.exp(-(d2[..., 1] - d2[..., 0]) / (tam / 5 ** 0.5) * 4)
    z = almofada_ * vinco + 0.22 * fino * almofada_ + 0.10 * g.uniform(0, 1, n)[i[..., 0]] * almofada_ + 0.25 * ruido(semente + 5, 26) * 0.5
    if poros:
        imp = (g.uniform(0, 1, (N, N)) < 0.004).astype(float)
        z = z - poros * np.clip(gaussian_filter(imp, 0.9, mode='wrap') * 5, 0, 1)
    z = gaussian_filter(z, liso * 0.45, mode='wrap') * tam / 10
    a = iluminar(z, altura, brilho=brilho, polimento=18) - 0.10 * (1 - almofada_)
    gravar(pasta, f'temas/texturas/{nome}.webp', neutro(a, media, desvio), qualidade=82)


def matelasse(nome):
    """Padded leather sewn in diamonds."""
    n = 4
    y, x = np.mgrid[0:N, 0:N] + 0.5
    a, b = ((x + y) * n / N) % 1, ((x - y) * n / N) % 1
    da, db = np.minimum(a, 1 - a), np.minimum(b, 1 - b)
    z = (np.sin(np.pi * np.clip(a, 0, 1)) * np.sin(np.pi * np.clip(b, 0, 1))) ** 0.42 * 24
    d, _, _ = celulas(90, 5200, k=2)
    z = z + 0.55 * (1 - np.exp(-(d[..., 1] - d[..., 0]) / 2.4))
    t = iluminar(gaussian_filter(z, 0.8, mode='wrap'), 0.75, brilho=0.30, polimento=14)
    # stitches beside the seams
    lado = N / n / 2 ** 0.5
    for perto, ao_longo in ((da, b), (db, a)):
        dist = perto * lado
        ponto = ((ao_longo * 14) % 1)
        fio = np.exp(-(dist / 1.5) ** 2) * np.clip(np.sin(np.pi * np.clip((ponto - 0.12) / 0.76, 0, 1)) * 2, 0, 1)
        t = t - 0.18 * np.exp(-(dist / 2.6) ** 2) + 0.42 * fio
    gravar(GERAL, f'temas/texturas/{nome}.webp', neutro(t, 0.47, 0.13), qualidade=84)


def camurca(nome):
    """Suede: a short nap, brushed here and there."""
    g = np.random.default_rng(95)
    dirx = 7 * ruido(96, 50)
    fib = gaussian_filter(g.normal(0, 1, (N, N)), (2.2, 0.7), mode='wrap')
    fib = torcer(fib / fib.std(), 0 * dirx, dirx)
    a = 0.8 * fib + 0.5 * ruido(97, 30, 44) + 0.4 * ruido(98, 9, 13)
    gravar(PIANO, f'temas/texturas/{nome}.webp', neutro(a, 0.5, 0.065), qualidade=80)


# ---------------------------------------------------------------- metals and meshes

def escovado(nome, semente, vertical=False, longo=190, desvio=0.075, media=0.56):
    """Brushed sheet metal."""
    a = 0.55 * ruido(semente, 0.5, longo) + 0.45 * ruido(semente + 1, 0.8, longo * 0.35) + 0.5 * ruido(semente + 2, 5, longo * 2) + 0.25 * ruido(semente + 3, 0.45, 12)
    a = neutro(a, media, desvio)
    gravar(GERAL, f'temas/texturas/{nome}.webp', a.T if vertical else a, qualidade=84)


def perolado_metal(nome):
    """Engine-turned plate: overlapping polished spots in rows."""
    n = 8
    passo = N / n
    y, x = np.mgrid[0:N, 0:N] + 0.5
    a = np.zeros((N, N))
    for i in range(-1, n + 2):
        for j in range(-1, n + 2):
            cy, cx = i * passo * 0.999999, (j + 0.5 * (i % 2)) * passo
            r = np.hypot(y - cy, x - cx)
            m = r < passo * 0.66
            ang = np.arctan2(y - cy, x - cx)
            risco = np.cos(2 * (ang - 0.8)) * 0.55 + 0.35 * np.sin(r * 2.1 + (i % n) * 1.7 + (j % n) * 2.9) * 0.6
            a = np.where(m, risco - 0.8 * np.exp(-((r - passo * 0.66) / 1.1) ** 2), a)
    gravar(GERAL, f'temas/texturas/{nome}.webp', neutro(gaussian_filter(a, 0.6, mode='wrap'), 0.52, 0.12), qualidade=84)


def martelado(nome):
    d, _, _ = celulas(112, 260, k=2)
    z = gaussian_filter(d[..., 0] ** 2 / 30, 1.6, mode='wrap')
    gravar(GERAL, f'temas/texturas/{nome}.webp', neutro(iluminar(z, 0.36, brilho=0.55, polimento=26), 0.5, 0.12), qualidade=84)


def xadrez_metal(nome):
    """Tread plate: raised lens-shaped bars, turned by a right angle from one to the next."""
    S = 2
    M = N * S
    n = 6
    p = M / n
    y, x = np.mgrid[0:M, 0:M] + 0.5
    z = np.zeros((M, M))
    for i in range(n):
        for j in range(n):
            cy, cx = (i + 0.5) * p, (j + 0.5) * p
            dy, dx = (y - cy + M / 2) % M - M / 2, (x - cx + M / 2) % M - M / 2
            s = 1 if (i + j) % 2 else -1
            u, v = (dx + s * dy) / 2 ** 0.5, (dx - s * dy) / 2 ** 0.5
            lente = 1 - np.abs(v) / (0.15 * p) - (u / (0.50 * p)) ** 2
            z = np.maximum(z, np.clip(lente, 0, 1) ** 0.5 * 6)
    z = gaussian_filter(z, 1.6, mode='wrap')
    a = iluminar(z, 0.5, brilho=0.55, polimento=22)
    a = a.reshape(N, S, N, S).mean((1, 3)) + 0.03 * ruido(121, 0.5, 60)
    gravar(GERAL, f'temas/texturas/{nome}.webp', neutro(a, 0.52, 0.12), qualidade=84)


def chapa_furada(nome, pasta, n, raio, hexagonal=True, tela=False, media=0.47):
    """A speaker grille: punched sheet, or woven wire, over darkness."""
    S = 3
    M = N * S
    y, x = np.mgrid[0:M, 0:M] + 0.5
    p = M / n
    if tela:
        i, j = np.floor(y / p).astype(int), np.floor(x / p).astype(int)
        u, v = y % p / p - 0.5, x % p / p - 0.5
        fio = raio
        fase = lambda k: np.where(k % 2 == 0, 1.0, -1.0)
        hh = np.where(np.abs(u) < fio, np.sqrt(np.clip(1 - (u / fio) ** 2, 0, 1)), -3) * fio + 0.5 * fio * fase(i) * np.cos(np.pi * (x / p))
        hv = np.where(np.abs(v) < fio, np.sqrt(np.clip(1 - (v / fio) ** 2, 0, 1)), -3) * fio - 0.5 * fio * fase(j) * np.cos(np.pi * (y / p))
        z = np.maximum(hh, hv)
        dentro = (np.abs(u) < fio) | (np.abs(v) < fio)
        z = np.where(dentro, z, -fio) * p
        a = iluminar(gaussian_filter(z, 1.2, mode='wrap'), 0.7, brilho=0.5, polimento=20)
        a = np.where(dentro, a, 0.05)
    else:
        linhas = 2 * round(n / 3 ** 0.5) if hexagonal else n
        py = M / linhas
        i = np.floor(y / py)
        dx = (x + (i % 2) * p / 2 * hexagonal) % p - p / 2
        dy = y % py - py / 2
        r = np.hypot(dx, dy) / p
        borda = (r - raio) * p
        a = 0.58
        luz = (-dx * 0.74 - dy * 0.67) / (p * np.maximum(r, 0.05))
        labio = np.exp(-(borda / (0.055 * p)) ** 2)
        a = a - 0.30 * luz * labio
        furo = np.clip(0.5 - borda / 1.5, 0, 1)
        # a little light reaches the lower wall of each hole
        parede = 0.05 + 0.20 * np.clip((dy * 0.67 + dx * 0.5) / (raio * p) - 0.45, 0, 1)
        a = a * (1 - furo) + parede * furo
    a = a.reshape(N, S, N, S).mean((1, 3)) + 0.012 * ruido(131, 1.0)
    gravar(pasta, f'temas/texturas/{nome}.webp', neutro(a, media, None), qualidade=84)


# ---------------------------------------------------------------- stripes

def listras(nome, n, perfil, angulo='diagonal', media=0.5, tecido=0.02):
    """`perfil` gives the tone over one stripe, 0 to 1."""
    S = 4
    M = N * S
    y, x = np.mgrid[0:M, 0:M] + 0.5
    t = {'diagonal': x + y, 'contra': x - y, 'horizontal': y, 'vertical': x}[angulo] * n / M
    a = perfil(t % 1).reshape(N, S, N, S).mean((1, 3))
    a = a + tecido * ruido(141, 0.8) + 0.012 * ruido(142, 40)
    gravar(PIANO, f'temas/texturas/{nome}.webp', neutro(a, media, None), qualidade=84)


def friso(t):
    """A fluted groove under the upper light."""
    return 0.5 + 0.15 * np.cos(2 * np.pi * (t - 0.18)) - 0.24 * np.exp(-((t - 0.72) / 0.07) ** 2) + 0.10 * np.exp(-((t - 0.14) / 0.05) ** 2)


LISTRAS = {
    'listras_diagonais1_3': lambda n: listras(n, 16, lambda t: np.where(t < 0.5, 0.62, 0.38)),
    'listras_diagonais2_1': lambda n: listras(n, 32, lambda t: np.where(t < 0.16, 0.80, 0.42)),
    'listras_diagonais3': lambda n: listras(n, 20, friso, 'contra', tecido=0.008),
    'listras_diagonais4_1': lambda n: listras(n, 8, lambda t: np.select([t < 0.40, t < 0.46, t < 0.54, t < 0.60], [0.60, 0.36, 0.78, 0.36], 0.44)),
    'listras_diagonais5_1': lambda n: listras(n, 40, lambda t: 0.5 + 0.16 * np.sin(2 * np.pi * t), 'contra'),
    'listras_hor1_4': lambda n: listras(n, 24, friso, 'horizontal', tecido=0.008),
    'listras_ver1_3': lambda n: listras(n, 24, friso, 'vertical', tecido=0.008),
}

CENAS = {
    **MADEIRAS, **CELULOIDES, **PURPURINAS, **LISTRAS,
    'carbonfiber1': lambda n: carbono(n, 'sarja', 32, 61),
    'carbonfiber2': lambda n: carbono(n, 'tela', 24, 65),
    'carbonfiber3': carbono_forjado,
    'camuflagem1_2': lambda n: camuflagem(n, 81, ('5d6140', '3c4a2c', '7d6a49', '20231c')),
    'camuflagem2': lambda n: camuflagem(n, 101, ('9a9c98', '6e7274', 'c4c5c0', '3b3f43'), 8),
    'leather1': lambda n: couro(n, 301, 2600, liso=1.6),
    'leather2': lambda n: couro(n, 311, 620, liso=2.6, altura=2.2, brilho=0.34),
    'leather3': matelasse,
    'leather4': lambda n: couro(n, 331, 112, liso=4.5, altura=0.85, desvio=0.12, brilho=0.45, pontos=escamas(331, 14, 8)),
    'leather5': lambda n: couro(n, 341, 7800, liso=1.2, altura=3.2, pasta=PIANO, media=0.44, brilho=0.2),
    'sued_1_2': camurca,
    'metallic1': lambda n: escovado(n, 401),
    'metallic2': lambda n: escovado(n, 411, vertical=True),
    'metallic3': perolado_metal,
    'metallic4': martelado,
    'metallic5': xadrez_metal,
    'malha1_2': lambda n: chapa_furada(n, GERAL, 24, 0.17, tela=True),
    'metallic_mesh1_4': lambda n: chapa_furada(n, PIANO, 26, 0.30),
    'metallic_mesh2_1': lambda n: chapa_furada(n, PIANO, 14, 0.38, media=0.42),
}

if __name__ == '__main__':
    for nome in pedidos() or CENAS:
        CENAS[nome](nome)
    fechar()
