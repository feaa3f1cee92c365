"""Develops the photographs of abertura.py and icone.py: more contrast, and a quiet middle where logo and progress stand.

python3 revelar.py [celular|tablet|icone …]     then  node gerar.mjs icones  cuts the icon into its sizes
"""
import os
import sys
import tempfile

import numpy as np
from PIL import Image
from scipy.ndimage import uniform_filter

sys.path.insert(0, os.path.join(os.path.dirname(os.path.dirname(os.path.abspath(__file__))), 'cenas'))
from arquivo import PIANO, fechar, gravar  # noqa: E402

FOTOS = os.path.join(tempfile.gettempdir(), 'marca')
QUADROS = {
    'celular': ('gerais/windowbackground_splashscreen.webp', (0.5, 0.80, 0.22, 0.26), 1.22, 93),
    'tablet': ('gerais/windowbackground_splashscreen_tablet.webp', (0.5, 0.72, 0.20, 0.20), 1.6, 93),
}


def alisar(im, forca=0.035, alcance=5):
    """Takes the renderer's noise out: every pixel becomes the mean of those near it whose surroundings look the same."""
    h, w, _ = im.shape
    margem = np.pad(im, ((alcance,) * 2, (alcance,) * 2, (0, 0)), 'reflect')
    soma, pesos = np.zeros_like(im), np.zeros((h, w, 1))
    for dy in range(-alcance, alcance + 1):
        for dx in range(-alcance, alcance + 1):
            outro = margem[alcance + dy:alcance + dy + h, alcance + dx:alcance + dx + w]
            longe = uniform_filter(((im - outro) ** 2).mean(-1), 5)[..., None]
            peso = np.exp(-longe / forca ** 2)
            soma += outro * peso
            pesos += peso
    return soma / pesos


def revelar(nome):
    arquivo, (cx, cy, lx, ly), ganho, qualidade = QUADROS[nome]
    im = np.asarray(Image.open(os.path.join(FOTOS, f'abertura_{nome}.png')).convert('RGB')).astype(float) / 255
    h, w, _ = im.shape
    y, x = (np.mgrid[0:h, 0:w] + 0.5) / np.array([h, w])[:, None, None]
    im = alisar(im)
    calma = np.exp(-(((x - cx) / lx) ** 2 + ((y - cy) / ly) ** 2) ** 1.5)
    canto = np.clip(1 - 0.35 * (np.abs(x - 0.5) * 2) ** 4 * y, 0, 1)
    im = np.power(im, 1.12) * ganho
    im = im * np.array([1.03, 1.0, 0.96])
    im = im * ((1 - 0.55 * calma) * canto)[..., None]
    # A breath of grain keeps the dark slopes from breaking into steps.
    im = im + np.random.default_rng(5).normal(0, 1.1 / 255, (h, w, 1))
    gravar(PIANO, arquivo, np.clip(im, 0, 1), qualidade)


def revelar_icone():
    """One photograph for all sizes. Deeper blacks, and a gold that leans to the red of the inlay on the panel."""
    im = np.asarray(Image.open(os.path.join(FOTOS, 'icone.png')).convert('RGB')).astype(float) / 255
    cor = im.max(-1, keepdims=True) - im.min(-1, keepdims=True)
    im = im * (1 - np.array([0.0, 0.10, 0.12]) * np.clip(cor * 2, 0, 1))
    im = np.power(im, 1 + 0.5 * (1 - im) ** 2) * 1.05
    aqui = os.path.dirname(os.path.abspath(__file__))
    Image.fromarray((np.clip(im, 0, 1) * 255 + 0.5).astype(np.uint8)).save(os.path.join(aqui, 'icone.webp'), quality=94, method=6)


if __name__ == '__main__':
    for nome in sys.argv[1:] or [*QUADROS, 'icone']:
        revelar_icone() if nome == 'icone' else revelar(nome)
    fechar()
