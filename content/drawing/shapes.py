"""The few SVG shapes everything is made of."""
from .palette import LINE

HEART = "M0,20 C-16,10 -26,-2 -22,-13 C-18,-23 -5,-22 0,-11 C5,-22 18,-23 22,-13 C26,-2 16,10 0,20Z"
SMALL_HEART = "M0,9 C-8,4 -12,-1 -10,-6 C-8,-11 -2,-10 0,-5 C2,-10 8,-11 10,-6 C12,-1 8,4 0,9Z"  # 20 wide
SMALL_STAR = "M0,-11 L3.2,-4 L10.5,-3.2 L5,1.8 L6.8,9.5 L0,5.5 L-6.8,9.5 L-5,1.8 L-10.5,-3.2 L-3.2,-4Z"
STAR = "M0,-24 L7,-9 L23,-7 L11,4 L15,21 L0,12 L-15,21 L-11,4 L-23,-7 L-7,-9Z"


def pen(width, oval_line=None):
    """Returns path() and oval() with this outline width: 2.2 for things on the map, 3 for icons, 4 for figures."""

    def path(d, fill="none", line=LINE, width=width, extra="", opacity=1):
        stroke = (
            f' stroke="{line}" stroke-width="{width}" stroke-linejoin="round" stroke-linecap="round"' if line else ""
        )
        return f'<path d="{d}" fill="{fill}"{stroke}{see_through(fill, line, opacity)} {extra}/>'

    def oval(x, y, rx, ry, fill, line=oval_line, width=width, extra="", opacity=1):
        stroke = f' stroke="{line}" stroke-width="{width}"' if line else ""
        return (
            f'<ellipse cx="{short(x)}" cy="{short(y)}" rx="{short(rx)}" ry="{short(ry)}" fill="{fill}"{stroke}'
            f"{see_through(fill, line, opacity)} {extra}/>"
        )

    def see_through(fill, line, opacity):
        """Returns the attributes for a transparent shape. Plain `opacity` makes the renderer lay a new sheet over the
        whole picture, so only shapes with fill and outline use it."""
        if opacity == 1:
            return ""
        return f' {"fill-opacity" if not line else "stroke-opacity" if fill == "none" else "opacity"}="{round(opacity, 3)}"'

    return path, oval


def short(number):
    return f"{number:.1f}".rstrip("0").rstrip(".")


def group(drawing, transform="", extra=""):
    return f'<g transform="{transform}" {extra}>{drawing}</g>' if transform else f"<g {extra}>{drawing}</g>"


def text(words, x, y, size, fill, extra=""):
    """Writes words, centred on x."""
    # Computed here, because "text-anchor" is wrong on slanted faces.
    width = size * sum(1 if ord(letter) > 0x2000 else 0.5 for letter in words)
    return (
        f'<text x="{short(x - width / 2)}" y="{short(y)}" font-family="LXGW WenKai" font-weight="bold" '
        f'font-size="{size}" fill="{fill}" {extra}>{words}</text>'
    )
