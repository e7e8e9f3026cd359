"""Cuts the signs that the book's figures show out of faces that phones may lack: python3 tools/signs/cut.py

Needs Debian's fonts-noto-core, fonts-noto-cjk, python3-fonttools and python3-brotli. A face keeps its license in itself.
"""

import re
from pathlib import Path

from fontTools import subset
from fontTools.ttLib import TTFont

FONTS = Path("/usr/share/fonts")
BOOK = Path("apps/pellandu/zerun/suites/priscala/figures/signs")
CHINESE, KOREAN = 2, 1
FACES = {
    "cuneiform": (FONTS / "truetype/noto/NotoSansCuneiform-Regular.ttf", 0x12000, 0x1254F, -1),
    "ethiopic": (FONTS / "truetype/noto/NotoSerifEthiopic-Regular.ttf", 0x1200, 0x137F, -1),
    "chinese": (FONTS / "opentype/noto/NotoSerifCJK-Regular.ttc", 0x4E00, 0x9FFF, CHINESE),
    "korean": (FONTS / "opentype/noto/NotoSerifCJK-Regular.ttc", 0x3130, 0x318F, KOREAN),
}

texts = "".join(file.read_text() for file in Path("content/book/schools").glob("*.ts"))
marks = {ord(sign) for text in re.findall(r'(?:mark|title): "(.*?)"', texts) for sign in text}
for name, (file, first, last, number) in FACES.items():
    signs = sorted(sign for sign in marks if first <= sign <= last)
    options = subset.Options(flavor="woff2", name_IDs=["*"], layout_features=[], notdef_outline=True)
    face = TTFont(file, fontNumber=number)
    cutter = subset.Subsetter(options)
    cutter.populate(unicodes=signs)
    cutter.subset(face)
    subset.save_font(face, BOOK / f"{name}.woff2", options)
    print(name, ", ".join(f"U+{sign:X}" for sign in signs))
