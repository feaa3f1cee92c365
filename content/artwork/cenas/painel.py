"""Panel: push-button faces, LED, display frames and glass, screw and pin.   blender -b -P painel.py [-- name …]"""
import os
import sys

sys.path.insert(0, os.path.dirname(os.path.abspath(__file__)))
from estudio import *  # noqa: F403

PASSO = 0.125

# A button stands in a socket: 6 pixels of panel around it catch its shadow. All faces share one canvas and slice.
BW, BH, ESC = 49.0, 45.5, 4  # 196 x 182 image pixels
E, B, D, T = 6.0, 7.2, 43.0, 39.4  # the button's outline, y up


def botao(pasta, arquivo, abre_esq=False, abre_dir=False, press=False):
    abrir(560)
    plastico = material('plastico', (0.4, 0.4, 0.4), aspereza=0.38, especular=0.45, verniz=0.35, aspereza_verniz=0.2)
    x, y = grade(BW, BH, PASSO, 2)
    e, d = (-40 if abre_esq else E), (90 if abre_dir else D)
    soquete = dist_caixa(x, y, (e - 0.9, B - 0.9, d + 0.9, T + 0.9), 5.8)
    corpo = dist_caixa(x, y, (e + 0.35, B + 0.35, d - 0.35, T - 0.35), 4.8)
    alto = 1.0 if press else 3.2
    # panel with the socket's rim turned softly inwards
    z = np.where(soquete > 0, -4.0, -0.8 * np.exp(np.minimum(soquete, 0) / 0.9))
    # cap: rounded edge and a shallow dish for the finger
    cy = (B + T) / 2
    prato = ((y - cy) / 16) ** 2
    topo = alto + ombro(corpo, 1.9, 2.2) + 1.1 * np.clip(prato, 0, 1.2)
    z = np.where(corpo > 0, topo, z)
    # a fine seam between joined buttons
    for aberto, xs in ((abre_esq, 0.0), (abre_dir, BW)):
        if aberto:
            z = np.where(corpo > 0, z - 2.6 * np.exp(-((x - xs) / 0.42) ** 2) - 0.55 * np.exp(-((x - xs) / 1.3) ** 2), z)
    campo(x, y, z, plastico)
    f = fotografar(BW, BH, ESC)
    h, w = f['alfa'].shape
    dentro = slice(int(h * 0.42), int(h * 0.58)), slice(int(w * 0.42), int(w * 0.58))
    # the middle is stretched both ways: even it out across, keep the dish's sweep from top to bottom
    for k in ('difuso', 'brilho'):
        f[k] = esticavel(f[k], 1, 60, 136)
    ref, base = np.median(f['difuso'][dentro]), np.percentile(f['brilho'][dentro], 10)
    c, a = relevo(f, ref, forca_brilho=0.45 if not press else 0.28, base_brilho=base, forca_luz=0.35)
    # outside, only shade remains: the panel keeps its own finish
    yy, xx = np.mgrid[0:h, 0:w]
    xl, yl = (xx + 0.5) / ESC, BH - (yy + 0.5) / ESC
    fora = dist_caixa(xl, yl, (e - 0.6, B - 0.6, d + 0.6, T + 0.6), 5.5)
    solo = np.clip(-fora, 0, 1)
    plano_ref = np.median(f['difuso'][:3])
    sombra = np.clip(1 - srgb(f['difuso'] / plano_ref) / srgb(1.0), 0, 1)
    borda = np.clip(np.minimum.reduce([yy, h - 1 - yy] + ([] if abre_esq else [xx]) + ([] if abre_dir else [w - 1 - xx])) / 10.0, 0, 1)
    luz = np.clip(srgb(f['difuso'] / plano_ref) - 1.05, 0, 0.5) * 0.7 * np.exp(np.clip(fora, None, 0) / 0.8)
    sombra = np.clip(sombra - 0.02, 0, 1)
    a_fora = np.clip(sombra + luz, 0, 1) * borda
    c_fora = np.where(a_fora > 1e-3, luz / np.maximum(sombra + luz, 1e-3), 0)
    am = a * (1 - solo) + a_fora * solo
    cm = np.where(am > 1e-4, (c * a * (1 - solo) + c_fora * a_fora * solo) / np.maximum(am, 1e-4), 0)
    if press:
        funda = 0.16 + 0.34 * np.exp(-np.clip(T - yl, 0, None) / 2.2)
        cm, am = sobre((cm, am), (np.zeros_like(cm), funda * (1 - solo)))
    gravar(pasta, 'pc/' + arquivo, (cm, am))


def botao_simples(arquivo, raio, fundo, escala=2.6, px=(152, 141), pasta=PIANO):
    """FORMA_1 and FORMA_2: a button without a socket."""
    abrir(480)
    m = material('plastico', (0.4, 0.4, 0.4), aspereza=0.3, especular=0.5, verniz=0.6, aspereza_verniz=0.1)
    w, h = px[0] / escala, px[1] / escala
    x, y = grade(w, h, 0.15, 1)
    c = dist_caixa(x, y, (3.2, 3.4, w - 3.2, h - 3.2), raio)
    z = np.where(c > 0, 3.0 + ombro(c, fundo, 2.0) + 1.6 * (1 - ((y - h / 2) / h * 2) ** 2), -1.5)
    campo(x, y, z, m)
    f = fotografar(w, h, escala * 2)
    f = {k: v.reshape(px[1], 2, px[0], 2).mean((1, 3)) for k, v in f.items()}
    for k in ('difuso', 'brilho'):
        f[k] = esticavel(f[k], 1, 45, 108)
    dentro = slice(60, 80), slice(60, 90)
    r = relevo(f, np.median(f['difuso'][dentro]), base_brilho=np.median(f['brilho'][dentro]) * 0.85, forca_brilho=0.6, forca_luz=0.45, contraste=1.6)
    yy, xx = np.mgrid[0:px[1], 0:px[0]]
    d = dist_caixa((xx + 0.5) / escala, h - (yy + 0.5) / escala, (3.2, 3.4, w - 3.2, h - 3.2), raio) * escala
    cob = np.clip(d + 0.5, 0, 1)
    sombra = 0.5 * np.exp(np.minimum(d + 2 * suave(0.3, 1.0, yy / px[1]), 0) / 3.0)
    r = recortar(r, cob)
    gravar(pasta, 'pc/' + arquivo, sobre((np.zeros_like(sombra), sombra * (1 - cob)), r))


def led():
    """A small lens, tinted while lit: 20 x 10 pixels, the middle column is stretched."""
    S = 8
    y, x = (np.mgrid[0:10 * S, 0:20 * S] + 0.5) / S
    d = dist_caixa(x, y, (0.6, 0.9, 19.4, 9.1), 4.0)
    cob = np.clip(d * S / 2 + 0.5, 0, 1)
    luz = 0.72 + 0.28 * suave(0, 3.4, d)
    luz = luz + 0.25 * np.exp(-((y - 3.3) / 1.0) ** 2) * suave(1.0, 3.0, d)
    aro = np.exp(-((d - 0.2) / 0.7) ** 2)
    luz = luz * (1 - 0.55 * aro)
    m = lambda v: v.reshape(10, S, 20, S).mean((1, 3))
    cob_, l = m(cob), m(luz * cob)
    l = np.clip(l / np.maximum(cob_, 1e-3), 0, 1)
    gravar(PIANO, 'pc/luz_led_botoes_pc2.webp', (esticavel(l, 1, 9, 11), esticavel(cob_, 1, 9, 11)), sem_perda=True)


def moldura(arquivo, px, escala, fora, largura, raio, fundo=2.4, metal=False):
    """A display frame: rim, slope down to the glass, shadow on the glass. The middle stays clear."""
    L = px / escala
    abrir(900)
    mat = material('aro', (0.012, 0.012, 0.014), aspereza=0.3, especular=0.5, verniz=0.8, aspereza_verniz=0.1) if not metal \
        else material('aro', (0.62, 0.62, 0.64), aspereza=0.28, metal=1.0)
    x, y = grade(L, L, 0.05, 1)
    d = dist_caixa(x, y, (fora + 0.1, fora + 0.1, L - fora - 0.1, L - fora - 0.1), raio)
    z = ombro(d, largura * 0.5, 2.0) + 0.6
    dentro = suave(largura * 0.62, largura, d)
    z = z - fundo * dentro
    z = np.where(d > 0, z, -0.6)
    campo(x, y, z, mat)
    k = 2
    cor_, alfa = fotografar(L, L, escala * k, colorida=True)
    im = srgb(cor_.reshape(px, k, px, k, 3).mean((1, 3)))
    yy, xx = np.mgrid[0:px * 4, 0:px * 4]
    dd = dist_caixa((xx + 0.5) / escala / 4, L - (yy + 0.5) / escala / 4, (fora, fora, L - fora, L - fora), raio)
    cob = np.clip(dd * escala * 4 + 0.5, 0, 1) * np.clip((largura - dd) * escala * 4 / 3 + 0.5, 0, 1)
    cob = cob.reshape(px, 4, px, 4).mean((1, 3))
    dist = dd.reshape(px, 4, px, 4).mean((1, 3))
    # the frame's shadow on the glass, deeper under the upper edge, and its own on the panel
    cima = np.clip(1 - (np.mgrid[0:px, 0:px][0] / px), 0, 1)
    dentro = np.exp(-np.clip(dist - largura, 0, None) / (0.55 + 0.9 * cima)) * (0.45 + 0.4 * cima) * (dist > largura * 0.8)
    fora_s = np.exp(np.clip(dist, None, 0) / 0.8) * 0.5 * (dist <= 0.2) if fora > 0.5 else 0 * dist
    meio = px // 2
    s = np.clip(dentro + fora_s, 0, 1)
    a = cob + s * (1 - cob)
    rgb = im * (cob / np.maximum(a, 1e-4))[..., None]
    r = np.concatenate([rgb, a[..., None]], -1)
    for eixo in (0, 1):
        r = esticavel(r, eixo, meio - 1, meio + 1)
    gravar(PIANO, 'gerais/' + arquivo, r, sem_perda=True)


def vidro():
    """Two slanted reflections on the display's glass; only their opacity counts."""
    w, h = 600, 96
    y, x = (np.mgrid[0:h, 0:w] + 0.5)
    u = x + (y - h) * -0.62
    faixa = lambda a, b, m: suave(a - m, a + m, u) * (1 - suave(b - m, b + m, u))
    a = 0.105 * faixa(40, 250, 3) + 0.07 * faixa(286, 352, 3) + 0.03 * faixa(390, 410, 2.5)
    a = a * (1 - 0.65 * y / h) * suave(0, 14, np.minimum(x + 8, w - x)) + 0.10 * np.exp(-y / 5) * suave(0, 60, np.minimum(x, w - x))
    gravar(PIANO, 'gerais/display_lcd_glass_1_2.webp', (np.ones_like(a), np.clip(a, 0, 1)), qualidade=80)


def parafuso():
    """A slotted raised-head screw in a countersink, 12 logical pixels across; nickel, tinted by the theme."""
    abrir(900)
    m = material('niquel', (0.72, 0.72, 0.73), aspereza=0.24, metal=1.0)
    L = 12.0
    x, y = grade(L, L, 0.03, 0.3)
    r = np.hypot(x - 6, y - 6)
    z = 1.9 - 0.052 * r ** 2 + ombro(5.0 - r, 0.7) * 0.8
    fenda = np.abs(x - 6)
    z = np.where(fenda < 0.72, np.minimum(z, 0.35), z)
    z = np.where((fenda < 1.0) & (fenda >= 0.72), np.minimum(z, z - (1.0 - fenda) * 0.9), z)
    z = np.where(r > 5.0, -1.2, z)
    campo(x, y, z, m)
    cor_, _ = fotografar(L, L, 8, colorida=True)
    im = srgb(cor_ * 1.15)
    yy, xx = (np.mgrid[0:96, 0:96] + 0.5) / 8
    r = np.hypot(xx - 6, yy - 6)
    cob = np.clip((5.05 - r) * 8 + 0.5, 0, 1)
    halo = np.exp(-np.clip(r - 5.0, 0, None) / 0.35) * 0.7 * np.clip((5.95 - r) * 4, 0, 1)
    a = cob + halo * (1 - cob)
    rgb = im.mean(-1, keepdims=True).repeat(3, -1) * (cob / np.maximum(a, 1e-4))[..., None]
    gravar(GERAL, 'gerais/parafuso_1_3.webp', np.concatenate([rgb, a[..., None]], -1), qualidade=90)


def pino():
    """A domed rivet."""
    abrir(900)
    m = material('niquel', (0.78, 0.78, 0.79), aspereza=0.14, metal=1.0)
    x, y = grade(12.0, 12.0, 0.03, 0.3)
    r = np.hypot(x - 6, y - 6)
    z = np.sqrt(np.clip(5.6 ** 2 - r ** 2, 0, None)) * 0.85 - 0.6
    z = np.where(r > 5.0, -1.5, z)
    campo(x, y, z, m)
    cor_, _ = fotografar(12.0, 12.0, 8, colorida=True)
    im = srgb(cor_ * 1.1)
    yy, xx = (np.mgrid[0:96, 0:96] + 0.5) / 8
    r = np.hypot(xx - 6, yy - 6)
    cob = np.clip((5.0 - r) * 8 + 0.5, 0, 1)
    halo = np.exp(-np.clip(r - 5.0, 0, None) / 0.4) * 0.65 * np.clip((5.95 - r) * 4, 0, 1)
    a = cob + halo * (1 - cob)
    rgb = im.mean(-1, keepdims=True).repeat(3, -1) * (cob / np.maximum(a, 1e-4))[..., None]
    gravar(GERAL, 'gerais/pino_1.webp', np.concatenate([rgb, a[..., None]], -1), qualidade=90)


CENAS = {
    'b3n': lambda: botao(PIANO, 'btn_pc_normal_forma3_5.webp'),
    'b3e': lambda: botao(PIANO, 'btn_pc_aggesq_forma3_4.webp', abre_dir=True),
    'b3m': lambda: botao(PIANO, 'btn_pc_aggmeio_forma3_2.webp', abre_esq=True, abre_dir=True),
    'b3np': lambda: botao(GERAL, 'btn_pc_normal_skin_press_2.webp', press=True),
    'b3ep': lambda: botao(GERAL, 'btn_pc_aggesq_skin_press_2.webp', abre_dir=True, press=True),
    'b3mp': lambda: botao(GERAL, 'btn_pc_aggmeio_skin_press_2.webp', abre_esq=True, abre_dir=True, press=True),
    'f1': lambda: botao_simples('btnpc_normal_1.webp', 6.0, 2.2),
    'f2': lambda: botao_simples('btn_pc_normal_forma2.webp', 12.0, 6.0, px=(176, 157)),
    'solto': lambda: botao_simples('btn_pc_normal_solto_2.webp', 6.0, 3.0, px=(138, 126), pasta=GERAL),
    'led': led,
    'lcd1': lambda: moldura('display_lcd_bg_1_3.webp', 50, 2.3, 0.0, 2.6, 5.6),
    'lcd2': lambda: moldura('display_lcd_bg_2_2.webp', 50, 4, 0.0, 2.5, 3.6),
    'lcd3': lambda: moldura('display_lcd_bg_3_1.webp', 77, 2.3, 3.4, 5.6, 5.0, metal=True),
    'vidro': vidro,
    'parafuso': parafuso,
    'pino': pino,
}

if __name__ == '__main__':
    for nome in pedidos() or CENAS:
        CENAS[nome]()
    fechar()
