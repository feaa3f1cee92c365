"""Contact sheets for looking at the artwork: parts laid over the colours of a theme, as the instrument does it.

    /usr/bin/python3 folha.py teclado|texturas|brancas|laterais [out.png]        (needs numpy and Pillow)
"""
import os
import sys
import tempfile

import numpy as np
from PIL import Image, ImageFilter

AQUI = os.path.dirname(os.path.abspath(__file__))
TECLADO = 'assets_common_teclado_piano/images/'
PIANO = 'assets_flavor_piano_zefra/images/'
GERAL = 'assets/images/'
DPR = 3


def abrir(caminho):
    return np.asarray(Image.open(os.path.join(AQUI, caminho)).convert('RGBA')).astype(np.float32) / 255


def esticar(a, w, h):
    if w <= 0 or h <= 0 or not a.size:
        return np.zeros((max(h, 0), max(w, 0), 4), np.float32)
    pre = a.copy()
    pre[..., :3] *= pre[..., 3:]
    canais = [np.asarray(Image.fromarray(np.ascontiguousarray(pre[..., k])).resize((w, h), Image.BILINEAR)) for k in range(4)]
    r = np.stack(canais, -1)
    r[..., :3] /= np.maximum(r[..., 3:], 1e-5)
    return r


def nove(a, w, h, escala=1.0, corte=None):
    """Nine-patch: w and h in logical pixels, the slice in image pixels."""
    W, H = round(w * DPR), round(h * DPR)
    if corte is None:
        return esticar(a, W, H)
    e, t, d, b = (int(v) for v in corte)
    ih, iw = a.shape[:2]
    k = DPR / escala
    xe, xd = round(e * k), W - round((iw - d) * k)
    yt, yb = round(t * k), H - round((ih - b) * k)
    linhas = []
    for (y0, y1, s0, s1) in ((0, yt, 0, t), (yt, yb, t, b), (yb, H, b, ih)):
        linhas.append(np.concatenate([esticar(a[s0:s1, q0:q1], x1 - x0, y1 - y0)
                                      for (x0, x1, q0, q1) in ((0, xe, 0, e), (xe, xd, e, d), (xd, W, d, iw))], 1))
    return np.concatenate(linhas, 0)


def cor(argb):
    return np.array([(argb >> 16 & 255) / 255, (argb >> 8 & 255) / 255, (argb & 255) / 255, (argb >> 24 & 255) / 255], np.float32)


class Tela:
    def __init__(self, w, h, fundo=0xFF202226):
        self.a = np.ones((round(h * DPR), round(w * DPR), 4), np.float32) * cor(fundo)

    def por(self, im, x, y, alfa=1.0, modular=None):
        """Lays a picture down at logical coordinates."""
        x, y = round(x * DPR), round(y * DPR)
        h, w = im.shape[:2]
        y0, x0 = max(0, -y), max(0, -x)
        alvo = self.a[max(y, 0):y + h, max(x, 0):x + w]
        im = im[y0:y0 + alvo.shape[0], x0:x0 + alvo.shape[1]]
        al = im[..., 3:] * alfa
        rgb = im[..., :3] if modular is None else im[..., :3] * cor(modular)[:3]
        alvo[..., :3] = rgb * al + alvo[..., :3] * (1 - al)

    def caixa(self, x, y, w, h, c, raios=None):
        im = np.ones((round(h * DPR), round(w * DPR), 4), np.float32) * cor(c)
        if raios:
            im[..., 3] *= mascara(im.shape[1], im.shape[0], [r * DPR for r in raios])
        self.por(im, x, y)

    def degrade(self, x, y, w, h, a, b, horizontal=False):
        W, H = round(w * DPR), round(h * DPR)
        t = np.linspace(0, 1, W if horizontal else H, dtype=np.float32)
        t = t[None, :, None] if horizontal else t[:, None, None]
        self.por(np.broadcast_to(cor(a) * (1 - t) + cor(b) * t, (H, W, 4)).copy(), x, y)

    def salvar(self, caminho):
        Image.fromarray((np.clip(self.a[..., :3], 0, 1) * 255 + 0.5).astype(np.uint8)).save(caminho)


def mascara(w, h, raios):
    """Rounded box; radii: top left, top right, bottom right, bottom left."""
    y, x = np.mgrid[0:h, 0:w] + 0.5
    m = np.ones((h, w), np.float32)
    for r, cx, cy, dentro in ((raios[0], raios[0], raios[0], (x < raios[0]) & (y < raios[0])),
                              (raios[1], w - raios[1], raios[1], (x > w - raios[1]) & (y < raios[1])),
                              (raios[2], w - raios[2], h - raios[2], (x > w - raios[2]) & (y > h - raios[2])),
                              (raios[3], raios[3], h - raios[3], (x < raios[3]) & (y > h - raios[3]))):
        d = np.clip(r + 0.5 - np.hypot(x - cx, y - cy), 0, 1)
        m = np.where(dentro, d, m)
    return m


def ladrilhar(tex, w, h, escala, multiplicar=0xFFFFFFFF):
    """A texture repeated over a box."""
    W, H = round(w * DPR), round(h * DPR)
    k = DPR / escala
    t = esticar(tex, round(tex.shape[1] * k), round(tex.shape[0] * k)) * cor(multiplicar)
    return np.tile(t, (H // t.shape[0] + 1, W // t.shape[1] + 1, 1))[:H, :W]


BRANCAS = {
    'tecla_branca_forma1quadrada_plana_5': (16, 9, 56, 459), 'tecla_branca_forma1quadrada_relevada_5': (16, 19, 56, 459),
    'tecla_branca_forma2media_plana_7': (0, 9, 71, 450), 'tecla_branca_forma2media_relevada_4': (0, 9, 71, 430),
    'tecla_branca_forma3redonda_plana_4': (0, 7, 71, 429), 'tecla_branca_forma3redonda_relevada_5': (0, 34, 71, 429),
    'tecla_branca_forma4semiredonda_plana': (0, 9, 71, 445), 'tecla_branca_forma4semiredonda_relevada': (0, 19, 71, 445),
    'tecla_branca_forma5pianokorvel_plana': (16, 9, 56, 459), 'tecla_branca_forma8pianozefra_plana_2_2': (16, 9, 56, 459),
    'tecla_branca_forma7pianokorvel_plana_1': (16, 9, 56, 459),
}
KB = 3  # pixels for each logical pixel in the white keys


def branca(t, x, y, w, h, forma, face, pressionada=False, borda=7):
    B = borda - (1 if pressionada else 2)
    s = 2 if pressionada else 1.7
    t.caixa(x, y, w, h, 0xFF0F0F0F)
    t.caixa(x + s, y, w - 2 * s, h - (B - 12 if pressionada else B), face)
    if pressionada:
        t.degrade(x + s, y, w - 2 * s, h, 0x7E000000, 0x4F000000)
    else:
        t.degrade(x + s, y, w - 2 * s, h / 2, 0x28000000, 0x00000000)
    im = abrir(TECLADO + 'teclado/tecla_branca/' + forma + '.webp')
    t.por(nove(im, w - 2 * s, h - B + (7 if pressionada else 0), KB, [v * KB for v in BRANCAS[forma]]), x + s, y)
    t.degrade(x + s, y + 10, w - 2 * s, 41, 0x7B000000, 0)


PRETAS = {'td': ('tecla_preta_solta_forma_4_5', 'tecla_preta_press_forma_4_2', (45, 0, 81, 326)),
          'f2': ('tecla_preta_solta_forma_2_4', 'tecla_preta_press_forma_2_1', (45, 0, 81, 326)),
          'f3': ('tecla_preta_solta_forma_3_9', 'tecla_preta_press_forma_3_2', (10, 0, 116, 288))}


def preta(t, x, y, w, h, forma, face, pressionada=False, cor2=0xFFFFFFFF):
    a, b = 25, 15
    p = TECLADO + 'teclado/tecla_preta/'
    q = forma == 'f3'
    solta, press, corte = PRETAS[forma]
    W, H = w - a, h - b
    r = W / 2 if q else 10
    # the key's shadow, as the instrument draws it: its outline, shifted and blurred
    dx, dy, blur, forca = (5, 1.6, 2.8, 0.55) if pressionada else (9.5, 2.6, 4.2, 0.66)
    som = np.zeros((round(h * DPR), round(w * DPR)), np.float32)
    m = mascara(round(W * DPR), round(H * DPR), [0, 0, r * DPR, r * DPR])[:, :som.shape[1] - round(dx * DPR)]
    som[round(dy * DPR):round(dy * DPR) + m.shape[0], round(dx * DPR):round(dx * DPR) + m.shape[1]] = m[:som.shape[0] - round(dy * DPR)]
    som[:round(dy * DPR)] = som[round(dy * DPR)]
    som = np.asarray(Image.fromarray((som * 255).astype(np.uint8)).filter(ImageFilter.GaussianBlur(blur * DPR)), np.float32) / 255
    t.por(np.stack([som * 0] * 3 + [som * forca], -1), x, y)
    t.caixa(x, y, W, H, face, (0, 0, r, r))
    im = abrir(p + (press if pressionada else solta) + '.webp')
    t.por(nove(im, W, H, 3.8, [v * 2 for v in corte]), x, y, modular=None if pressionada else cor2)
    t.degrade(x, y + 10, W, 40, 0x50000000 if pressionada else 0x78000000, 0)


def textura(nome):
    for p in (GERAL, PIANO):
        c = p + f'temas/texturas/{nome}.webp'
        if os.path.exists(os.path.join(AQUI, c)):
            return abrir(c)
    raise FileNotFoundError(nome)


def pele(w, h, c, tex=None, escala=2.5):
    """A part's surface: plain colour, or a texture multiplied by it."""
    if tex is None:
        return np.ones((round(h * DPR), round(w * DPR), 4), np.float32) * cor(c)
    return ladrilhar(textura(tex), w, h, escala, c)


_H = 'lados/lateral_teclado_harmonium_forma'
LATERAIS = {
    1: ('lateral_teclado_pianokorvel_forma_1_9', 2.3, (0, 50, 80, 558)), 2: ('lateral_teclado_pianokorvel_forma_2_12', 2.3, (0, 21, 141, 281)),
    3: ('lateral_teclado_pianokorvel_forma_3_4', 2.3, (0, 25, 141, 325)), 4: ('lateral_teclado_pianokorvel_forma_4_1', 2.3, (0, 25, 141, 325)),
    5: ('lateral_teclado_pianokorvel_forma_5_1', 2.3, (0, 25, 141, 325)), 6: ('lateral_teclado_pianokorvel_forma_6_3', 2.3, (0, 130, 141, 220)),
    11: (_H + '1_pianokorvel_acc_real', 1, (0, 21, 80, 600)), 12: (_H + '2_pianokorvel_acc_real', 1, (0, 21, 80, 600)),
    13: (_H + '3_pianokorvel_acc_real', 1, (0, 21, 80, 600)), 14: (_H + '4_pianokorvel_acc_real', 1, (0, 21, 80, 600)),
    15: (_H + '5_3', 1, None), 16: (_H + '6_4', 1, None),
}
PLACAS = {'1c': ('bg_plate_forma_1_com_laterais', 2, (50, 30, 486, 316)), '1': ('bg_plate_forma_1_10', 2, (0, 30, 446, 313)),
          '3': ('bg_plate_forma_3_5', 2, (50, 30, 486, 316)), '4': ('bg_plate_forma_4_2', 2, (50, 30, 486, 316)),
          '7': ('bg_plate_forma_7_3', 2.4, (39, 99, 1569, 420))}


def botao(t, x, y, w, h, tipo, c, press=False):
    nomes = {'n': (PIANO + 'pc/btn_pc_normal_forma3_5', GERAL + 'pc/btn_pc_normal_skin_press_2'),
             'e': (PIANO + 'pc/btn_pc_aggesq_forma3_4', GERAL + 'pc/btn_pc_aggesq_skin_press_2'),
             'm': (PIANO + 'pc/btn_pc_aggmeio_forma3_2', GERAL + 'pc/btn_pc_aggmeio_skin_press_2')}
    ae, ad = tipo in 'md', tipo in 'me'
    fe, fd = 0 if ae else 0.7, 0 if ad else 1
    raios = {'n': (5, 5, 5, 5), 'e': (5, 0, 0, 5), 'd': (0, 5, 5, 0), 'm': (0, 0, 0, 0)}[tipo]
    t.caixa(x + fe, y + 1.5, w - fe - fd, h - 2.7, c, raios)
    e, d = 0 if ae else -6, (0.1 if tipo == 'e' else 0 if tipo == 'm' else -6)
    im = abrir(nomes['e' if tipo == 'd' else tipo][press] + '.webp')
    if tipo == 'd':
        e, d = 0.1, -6
        im = im[:, ::-1]
        corte = (im.shape[1] - 136, 60, im.shape[1] - 60, 122)
    else:
        corte = (60, 60, 136, 122)
    t.por(nove(im, w - e - d, h + 6.1 + 7.2, 4, corte), x + e, y - 6.1, modular=0xFFDADADA)


def display(t, x, y, w, h, fundo=0xFF10222A):
    t.caixa(x + 2.3, y + 2.3, w - 4.6, h - 4.6, fundo, (3, 3, 3, 3))
    v = abrir(PIANO + 'gerais/display_lcd_glass_1_2.webp')
    v = v.copy()
    v[..., :3] = 0xEE / 255
    t.por(esticar(v, round((w * 0.7 - 2) * DPR), round((h - 4) * DPR)), x + 2, y + 2)
    t.degrade(x + 2.3, y + 2.3, w - 4.6, h - 4.6, 0x4A252525, 0x00252525)
    t.por(nove(abrir(PIANO + 'gerais/display_lcd_bg_2_2.webp'), w, h, 4, (24, 24, 26, 26)), x, y)


def teclado(saida, forma_b='tecla_branca_forma8pianozefra_plana_2_2', forma_p='td', face_b='FFF7F3EA', face_p='FF141416',
            corpo='FF151517', tex='-', lateral='1', placa='1c', tex_lateral='-', corpo_lateral=None, botoes='FF2A2B2E', altura=252, larg=80, W=844):
    face_b, face_p, corpo, botoes = (int(v, 16) for v in (face_b, face_p, corpo, botoes))
    corpo_lateral = int(corpo_lateral, 16) if corpo_lateral else corpo
    tex, tex_lateral = (None if v == '-' else v for v in (tex, tex_lateral))
    S = altura + 124
    t = Tela(W, S, 0xFF000000)
    y0 = 124
    x0 = -34
    n = int((W - x0) / larg) + 1
    for i in range(n):
        branca(t, x0 + i * larg, y0, larg, altura, forma_b, face_b, pressionada=i == 3)
    feltro = ladrilhar(abrir(PIANO + 'teclado/bg/feltro_top_teclado_4.webp'), W, 6, 3) * cor(0xFF9B1A13)
    t.por(feltro, 0, y0 + 10)
    t.degrade(0, y0 + 10, W, 6, 0xB3000000, 0)
    corpo_p = larg - 25
    for i in reversed(range(n - 1)):
        g = i % 7
        if g in (2, 6):
            continue
        f = {0: 0.6, 1: 0.4, 3: 0.7, 4: 0.5, 5: 0.3}[g]
        preta(t, x0 + (i + 1) * larg - f * corpo_p, y0, larg, altura * 0.6, forma_p, face_p, pressionada=i == 5)
    t.por(feltro[:9], 0, y0 + 10)
    t.degrade(0, y0 + 10, W, 6, 0xB3000000, 0)
    # key slip
    t.por(pele(W - 35, 7, corpo, tex), 17.5, S - 7)
    t.por(nove(abrir(TECLADO + 'teclado/bg/bg_teclado_borda_bottom_forma_2.webp'), W - 35, 7, 1, (90, 0, 392, 303)), 17.5, S - 7)
    # cheeks
    arq, esc, corte = LATERAIS[int(lateral)]
    yl = y0 if int(lateral) == 1 else 0
    for lado in (0, 1):
        w = 37
        im = pele(w, S - yl, corpo_lateral, tex_lateral)
        x = -1 if lado == 0 else W - 36
        c = nove(abrir(PIANO + 'teclado/bg/' + arq + '.webp'), w, S - yl, esc, corte)
        if lado:
            c = c[:, ::-1]
            t.degrade(W - 36 - 19, y0, 20, altura, 0x00000000, 0x33000000, True)
        else:
            t.degrade(35, y0, 20, altura, 0x66000000, 0x00000000, True)
        t.por(im, x, yl)
        t.por(c, x, yl)
    # fall board: the body's finish, darkened
    t.por(pele(W - 72, 10, corpo, tex), 36, y0)
    t.caixa(36, y0, W - 72, 10, 0x37000000)
    t.degrade(36, y0, W - 72, 10, 0x91000000, 0)
    # plate and panel
    mg = 0 if int(lateral) == 1 or placa == '7' else {2: 16, 3: 19, 4: 19, 5: 22, 6: 29, 11: 17, 12: 17, 13: 14, 14: 14}.get(int(lateral), 13)
    t.por(pele(W - 2 * mg, y0, corpo, tex), mg, 0)
    arq, esc, corte = PLACAS[placa]
    t.por(nove(abrir(PIANO + 'baixaria/bg/' + arq + '.webp'), W - 2 * mg, y0, esc, corte), mg, 0)
    if os.path.exists(os.path.join(AQUI, PIANO, 'pc/btn_pc_normal_forma3_5.webp')):
        for i, tp in enumerate('emdnn'):
            botao(t, 38 + i * 44 + (6 if i > 2 else 0) + (6 if i > 3 else 0), 74, 44, 38, tp, botoes, press=i == 4)
            botao(t, 38 + i * 44 + (6 if i > 2 else 0) + (6 if i > 3 else 0), 14, 44, 38, tp, botoes)
        display(t, 284, 72, 300, 42)
        for i in range(4):
            botao(t, 600 + i * 50, 74, 44, 38, 'n', botoes)
    t.salvar(saida)


def texturas(saida, filtro='', lado='300', colunas='6'):
    """Every texture one and a half times over, so that a seam would show."""
    from PIL import ImageDraw
    lado, colunas = int(lado), int(colunas)
    nomes = []
    for p in (GERAL, PIANO):
        d = os.path.join(AQUI, p, 'temas/texturas')
        nomes += [(p, n) for n in sorted(os.listdir(d)) if any(q in n for q in filtro.split(','))] if os.path.isdir(d) else []
    linhas = -(-len(nomes) // colunas)
    folha = Image.new('RGB', (colunas * (lado + 8), linhas * (lado + 22)), 0x303030)
    for k, (p, n) in enumerate(nomes):
        im = Image.open(os.path.join(AQUI, p, 'temas/texturas', n)).convert('RGB')
        t = Image.new('RGB', (lado * 2, lado * 2))
        dx, dy = im.width // 2, im.height // 2
        for y in range(-dy, lado * 2, im.height):
            for x in range(-dx, lado * 2, im.width):
                t.paste(im, (x, y))
        x, y = k % colunas * (lado + 8), k // colunas * (lado + 22)
        folha.paste(t.resize((lado, lado), Image.LANCZOS), (x, y + 16))
        ImageDraw.Draw(folha).text((x + 2, y + 2), n[:-5], 0xFFFFFF)
    folha.save(saida)


def brancas(saida, face='FFF7F3EA'):
    """All white faces, and the black ones."""
    t = Tela(11 * 84 + 3 * 170, 250, 0xFF0F0F0F)
    for i, nome in enumerate(BRANCAS):
        if os.path.exists(os.path.join(AQUI, TECLADO, 'teclado/tecla_branca', nome + '.webp')):
            branca(t, 2 + i * 84, 0, 80, 250, nome, int(face, 16))
    for i, nome in enumerate(PRETAS):
        if os.path.exists(os.path.join(AQUI, TECLADO, 'teclado/tecla_preta', PRETAS[nome][1] + '.webp')):
            for j in (0, 1):
                t.caixa(926 + i * 170 + j * 84, 0, 82, 250, 0xFFF7F3EA)
                preta(t, 932 + i * 170 + j * 84, 0, 80, 152, nome, 0xFF141416, pressionada=j == 1)
    t.salvar(saida)


def laterais(saida, face='FF6B4428', tex='-'):
    """All tall cheeks beside a strip of plate and keys."""
    t = Tela(12 * 76, 390, 0xFF17181B)
    for k, n in enumerate([1, 2, 3, 4, 5, 6, 11, 12, 13, 14, 15, 16]):
        arq, esc, corte = LATERAIS[n]
        if not os.path.exists(os.path.join(AQUI, PIANO, 'teclado/bg', arq + '.webp')):
            continue
        y = 124 if n == 1 else 0
        t.caixa(k * 76 + 8, 124, 64, 266, 0xFFF4F0E6)
        t.por(pele(36, 390 - y, int(face, 16), None if tex == '-' else tex), k * 76 + 8, y)
        t.por(nove(abrir(PIANO + 'teclado/bg/' + arq + '.webp'), 36, 390 - y, esc, corte), k * 76 + 8, y)
        mg = {1: 0, 2: 16, 3: 19, 4: 19, 5: 22, 6: 29, 11: 17, 12: 17, 13: 14, 14: 14}.get(n, 13)
        t.caixa(k * 76 + 8 + mg, 0, 64 - mg, 124, 0xFF2A2B2E)
    t.salvar(saida)


if __name__ == '__main__':
    qual = sys.argv[1] if len(sys.argv) > 1 else 'teclado'
    saida = sys.argv[2] if len(sys.argv) > 2 else os.path.join(tempfile.gettempdir(), f'folha_{qual}.png')
    globals()[qual](saida, *sys.argv[3:])
    print(saida)
