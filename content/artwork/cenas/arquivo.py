"""Where artwork is written and how: WEBP files below the asset folders."""
import os
import shutil
import subprocess
import sys
import tempfile

import numpy as np
from PIL import Image

SAIDA = os.path.dirname(os.path.dirname(os.path.abspath(__file__)))
TEMP = tempfile.mkdtemp(prefix='estudio_')

TECLADO = 'assets_common_teclado_piano'
PIANO = 'assets_flavor_piano_zefra'
GERAL = 'assets'


def srgb(x):
    x = np.clip(x, 0, None)
    return np.where(x <= 0.0031308, 12.92 * x, 1.055 * np.power(np.maximum(x, 1e-9), 1 / 2.4) - 0.055)


def gravar(pasta, arquivo, imagem, qualidade=88, alfa=None, sem_perda=False):
    """Writes (grey, alpha), grey, RGB or RGBA values 0 to 1 as WEBP (or PNG) into the asset folder."""
    if isinstance(imagem, tuple):
        c, a = imagem
        rgba = np.stack([c, c, c, a], -1)
    elif imagem.ndim == 2:
        rgba = np.stack([imagem] * 3 + [np.ones_like(imagem)], -1)
    elif imagem.shape[-1] == 3:
        rgba = np.concatenate([imagem, np.ones_like(imagem[..., :1])], -1)
    else:
        rgba = imagem
    dados = (np.clip(rgba, 0, 1) * 255 + 0.5).astype(np.uint8)
    opaca = bool((dados[..., 3] == 255).all())
    im = Image.fromarray(dados[..., :3] if opaca else dados)
    destino = os.path.join(SAIDA, pasta, 'images', arquivo)
    os.makedirs(os.path.dirname(destino), exist_ok=True)
    if destino.endswith('.png'):
        im.save(destino, optimize=True)
    else:
        png = os.path.join(TEMP, 'x.png')
        im.save(png)
        ops = ['-lossless', '-z', '9'] if sem_perda else ['-q', str(qualidade), '-alpha_q', '100', '-m', '6', '-sharp_yuv']
        subprocess.run(['cwebp', '-quiet', *ops, png, '-o', destino], check=True)
    print(f'{arquivo}  {dados.shape[1]}x{dados.shape[0]}  {os.path.getsize(destino) / 1024:.1f} kB', flush=True)


def fechar():
    shutil.rmtree(TEMP, ignore_errors=True)


def pedidos():
    """Names given after `--` (Blender) or on the command line; none means everything."""
    return sys.argv[sys.argv.index('--') + 1:] if '--' in sys.argv else []
