"""The sprites of the interface: "NUI/ui". README.md lists them."""
from atlas import Atlas
from drawing.dishes import DISHES
from drawing.icons import ICONS, STAR
from drawing.palette import HONEY, LEAF, LILAC, LINE, MINT, PINK, RED, SKY, STONE, WOOD, Tones
from drawing.shapes import group
from groups_of_icons import round_bubble
from symbols import SIGNS
import arranging
import battle
import celebrations
import chat
import contests
import goods
import family
import fight_screens
import goals
import market
import moments
import people
import pieces as p
import shops
import staff_cards
import staff_room

FIGURES = "Noto Sans CJK SC"
# For going on, for losing something, and for looking at something.
BUTTONS = {"yellow": HONEY, "red": p.BUTTON_RED, "mint": MINT}
PLATES = {"pink": PINK, "lilac": LILAC, "blue": SKY, "green": LEAF, "mint": MINT, "stone": STONE}
ICING_WIDTHS = (436, 516, 576, 696, 828, 1016, 1216, 1542)
SMALL_ICING_WIDTHS = (354, 432, 512)
LARGE_SYMBOLS = "brush camera cat chat crown forum mail moon parfait party_cake present_hand scooter task".split()


def interface():
    atlas = Atlas("NUI/ui", 2048)
    panels(atlas)
    buttons(atlas)
    tabs_and_fields(atlas)
    bars(atlas)
    cells(atlas)
    main_screen(atlas)
    symbols(atlas)
    arranging.add_sprites(atlas)
    shops.add_sprites(atlas)
    contests.add_sprites(atlas)
    market.add_sprites(atlas)
    chat.add_sprites(atlas)
    staff_cards.add_sprites(atlas)
    staff_room.add_sprites(atlas)
    family.add_sprites(atlas)
    battle.add_sprites(atlas)
    fight_screens.add_sprites(atlas)
    moments.add_sprites(atlas)
    pop_ups(atlas)
    goals.add_sprites(atlas)
    return atlas


def stretched(atlas, name, width, height, drawing, side, above=None, below=None):
    """Adds a sprite whose rim keeps its shape when the sprite grows."""
    above = side if above is None else above
    atlas.add(name, width, height, drawing, (side, above if below is None else below, side, above))


def panels(atlas):
    for name, ring in (("", WOOD), ("_pink", PINK), ("_mint", MINT)):
        stretched(atlas, "panel" + name, 96, 100, p.panel(96, 100, ring), 40, below=44)
    stretched(atlas, "panel_small", 80, 84, p.panel(80, 84, radius=20), 32, below=36)
    stretched(atlas, "panel_due", 96, 100, p.panel(96, 100, HONEY, "#FFF3C9"), 40, below=44)
    stretched(atlas, "panel_closed", 96, 100, p.card(92, 95, p.FLAT, p.FLAT_EDGE, 28), 40, below=44)
    for width in ICING_WIDTHS:
        atlas.add(f"title_{width}", width, 90, p.icing(width, 90), (40, 0, 70, 0))
    for width in ICING_WIDTHS[:3]:
        atlas.add(f"title_mint_{width}", width, 90, p.icing(width, 90, MINT), (40, 0, 70, 0))
    for width in SMALL_ICING_WIDTHS:
        atlas.add(f"title_small_{width}", width, 76, p.icing(width, 76, PINK, 40), (40, 0, 70, 0))
        atlas.add(f"title_small_mint_{width}", width, 76, p.icing(width, 76, MINT, 40), (40, 0, 70, 0))
    for name, fill, line in (
        ("row", "#fff", WOOD.shade),
        ("row_warm", "#FFF1DC", WOOD.shade),
        ("row_grey", "#EFE6DB", WOOD.shade),
        ("row_chosen", "#FFF3C9", HONEY.shade),
        ("row_pink", "#FFEDED", PINK.shade),
        ("row_mint", "#EAF8F1", MINT.shade),
    ):
        stretched(atlas, name, 56, 56, p.card(56, 56, fill, line), 24)
    stretched(atlas, "well", 56, 56, p.box(0, 0, 56, 56, 20, "#F7E8D2"), 24)
    stretched(atlas, "bubble", 64, 68, p.bubble(64, 68), 24, below=28)
    atlas.add("bubble_tail", 26, 24, p.bubble_tail())
    stretched(atlas, "toast", 52, 48, p.dark_pill(52, 48), 24, 0)
    stretched(atlas, "shade", 52, 48, p.dark_pill(52, 48, 0.6), 24, 0)
    for width in (96, 152, 320, 430, 960):  # one sprite for each width, because stretching would smear the dots
        atlas.add(f"dots_{width}", width, 6, p.path(f"M3,3 H{width}", "none", "#EBD3B4", 3, 'stroke-dasharray="2 9"'))
    atlas.rename(dots="dots_96")
    atlas.add("white", 12, 12, p.box(0, 0, 12, 12, 0, "#fff"), inset=4)
    atlas.rename(new_poplistdi="panel_small")  # the sheet of a drop-down list


def pop_ups(atlas):
    stretched(atlas, "banner", 64, 60, p.banner(64, 60), 28)
    stretched(atlas, "count_badge", 42, 38, p.box(2, 2, 38, 34, 15, p.PAPER, LINE, 2.6), 19, 0)
    stretched(atlas, "band", 52, 50, p.box(0, 0, 52, 50, 14, PINK.light), 16, 0)
    atlas.centred("rays", 420, 420, celebrations.rays(208))
    for name in celebrations.ORNAMENTS:
        atlas.add(name, 460, 130, group(celebrations.ornament(name), "translate(230,130)"))
    atlas.add("sweet_air", 460, 190, group(celebrations.sweet_air(), "translate(230,188)"))


def buttons(atlas):
    for name, tones in BUTTONS.items():
        stretched(atlas, f"button_{name}", 72, 69, p.button(72, 69, tones), 30, 28, 36)
        stretched(atlas, f"button_{name}_pressed", 72, 69, p.button(72, 69, tones, True), 30, 32, 32)
    for name, drawing in (
        ("button_grey", p.flat_button(72, 69)),
        ("button_paper", p.paper_button(72, 69)),
        ("button_paper_pressed", p.paper_button(72, 69, pressed=True)),
        ("button_dear", p.paper_button(72, 69, HONEY.shade, "#FFF6DF")),
    ):
        stretched(atlas, name, 72, 69, drawing, 30, 28, 36)
    for name in ("yellow", "red"):
        atlas.add(f"small_{name}", 56, 55, p.button(56, 55, BUTTONS[name]))
    atlas.add("small_paper", 56, 55, p.paper_button(56, 55))
    atlas.add("small_grey", 56, 55, p.flat_button(56, 55))
    stretched(atlas, "button_ring", 88, 80, p.button_ring(88, 80), 38)
    atlas.add("button_rays", 18, 60, p.button_rays())
    stretched(atlas, "button_groove", 64, 56, p.button_groove(64, 56), 26)
    stretched(atlas, "button_filling", 44, 46, p.button_filling(44, 46), 20)
    atlas.add("done", 34, 34, p.done())
    stretched(atlas, "slip_red", 34, 34, p.slip(34, 34, RED.shade), 15)
    stretched(atlas, "slip_grey", 34, 34, p.slip(34, 34, STONE.shade), 15)
    for name, tones in PLATES.items():
        stretched(atlas, f"plate_{name}", 72, 69, p.plate(72, 69, tones), 30, 28, 36)
    atlas.add("close", 62, 66, p.close_button())
    atlas.add("close_pressed", 62, 66, p.close_button(True))
    # What the game calls buttons that it recolours itself: grey, gold, green, pink, jewel.
    atlas.rename(
        hui_zhengchang="button_grey",
        anjiu_huise="button_grey",
        chongzhi_jinbi="button_yellow",
        anniu_lvse="button_mint",
        anniu_fense="button_mint",
        anniu_zuanshi="button_mint",
        anniu_1="button_mint",
    )


def tabs_and_fields(atlas):
    for name, chosen in (("tab_open", True), ("tab", False)):
        atlas.add(name, 72, 56, p.tab(72, 56, chosen), (26, 8, 26, 30))
    for name, tones in (("side_tab_open", PINK), ("side_tab", SKY), ("side_tab_wood", WOOD)):
        stretched(atlas, name, 64, 68, p.side_tab(64, 68, tones), 26, below=30)
    # tabs of the full screens (yeqian), plain and chosen (xuanzhong), and those of the shop (shangdian)
    atlas.rename(
        quanping_yeqian="side_tab_wood",
        quanping_xuanzhongyeqian="side_tab_open",
        shangdian_yeqian="side_tab_wood",
        shangdian_yeqianz="side_tab_open",
        shangdian_zongxiang_weixuanzhong="side_tab",
        shangdian_zongxiang_weixuanzhong2="side_tab_open",
    )
    # Name plates for the player and for others.
    for name, fill in (("juqingduihua1", PINK.shade), ("juqingduihua2", MINT.deep)):
        stretched(atlas, name, 72, 69, p.raised(72, 69, 24, fill)[0], 30, below=34)
    atlas.add("toggle_on", 82, 44, p.toggle(True))
    atlas.add("toggle_off", 82, 44, p.toggle(False))
    stretched(atlas, "input", 56, 54, p.field(56, 54), 24, 24)
    stretched(atlas, "input_chosen", 56, 54, p.field(56, 54, PINK.shade), 24, 24)
    atlas.add("checkbox", 44, 44, p.checkbox())
    atlas.add("tick", 44, 44, p.tick())
    stretched(atlas, "scroll_groove", 14, 40, p.box(0, 0, 14, 40, 7, "#EBD8BE"), 0, 10)
    stretched(
        atlas, "scroll_thumb", 14, 40, p.box(0, 0, 14, 40, 7, WOOD.mid) + p.box(3, 4, 3, 32, 1.5, WOOD.light), 0, 10
    )


def bars(atlas):
    stretched(atlas, "bar", 52, 32, p.groove(52, 32), 18, 0)
    stretched(atlas, "bar_small", 40, 24, p.groove(40, 24), 13, 0)
    for name, tones in (
        ("honey", HONEY),
        ("pink", PINK),
        ("mint", MINT),
        ("leaf", LEAF),
        ("sky", SKY),
        ("lilac", LILAC),
        ("red", p.BUTTON_RED),
    ):
        stretched(atlas, f"fill_{name}", 44, 25, p.filling(44, 25, tones), 14, 0)
    atlas.add("glint", 22, 25, p.glint(22, 25))
    atlas.add("stripes", 312, 25, p.stripes(312, 25))
    ring = lambda colour, width: p.disc(40, 40, 32, "none", colour, width)
    atlas.add("ring", 80, 80, ring(LINE, 17) + ring(p.GROOVE, 11))
    for name, tones in (("honey", HONEY), ("pink", PINK), ("leaf", LEAF)):
        atlas.add(f"ring_{name}", 80, 80, ring(tones.mid, 11))
    atlas.add("ring_work", 92, 92, p.disc(46, 46, 40, "none", LEAF.mid, 7))  # ring just inside a bubble's rim
    # steps of a dish's cooking: done and to come
    atlas.add("tw_after", 22, 22, p.disc(11, 11, 8.5, LEAF.mid, LINE, 2.6) + p.disc(8.5, 8.5, 2.4, "#fff"))
    atlas.add("tw_before", 22, 22, p.disc(11, 11, 8.5, "#F3E6D6", LINE, 2.6))
    for i in range(8):  # the busy sign: eight sweets in a ring, each a little smaller
        atlas.centred(f"busy_{i}", 24, 24, p.disc(0, 0, 10 - i * 0.9, (PINK, HONEY, MINT, LILAC)[i % 4].mid, LINE, 2.4))


def cells(atlas):
    for name in p.QUALITIES:
        atlas.add(f"cell_{name}", 114, 117, p.cell(114, name), (34, 38, 36, 34))
        # A size of its own, because stretching would bend the rays.
        atlas.add(f"cell_large_{name}", 176, 179, p.cell(176, name, 26))
        atlas.add(f"cell_small_{name}", 88, 91, p.cell(88, name, 17), (28, 32, 30, 28))
    atlas.add("cell_empty", 114, 114, p.empty_cell(114))
    atlas.add("place_free", 160, 160, p.free_place(160))
    stretched(atlas, "board", 72, 52, p.board(72, 52), 26, 0)
    # Marks for what a lesson points at: the corners of the hole in the darkened screen, and the light round it.
    stretched(atlas, "hole_rim", 56, 56, p.hole_rim(56), 26)
    stretched(atlas, "hole_glow", 56, 56, p.box(4, 4, 48, 48, 20, "none", HONEY.light, 7), 26)
    atlas.centred("pointing_hand", 124, 84, p.pointing_hand())
    stretched(atlas, "cell_chosen", 126, 126, p.chosen_frame(126), 36)
    stretched(atlas, "cell_shade", 56, 56, p.box(0, 0, 56, 56, 18, "#5A3A2E", extra='opacity=".42"'), 24)
    for letters in ("N", "R", "SR", "SSR", "UR"):
        width, drawing = p.badge(letters, letters.lower(), FIGURES)
        atlas.add(f"rare_{letters.lower()}", width, 31, drawing)
    # grounds by quality: common, silver, green, blue, purple, gold
    atlas.rename(
        chengjiu_tongyongkuang="cell_plain", yin="cell_n", lv="cell_green", lan="cell_r", zi="cell_sr", jin="cell_ssr"
    )
    rainbow = Tones("#FFE3F3", "#F7A6D8", "#D873B4", "#B04F90")
    for name, tones in (("star", HONEY), ("star_high", rainbow), ("star_empty", STONE)):
        atlas.centred(name, 52, 52, star(tones))
    # stars of dishes (caidan) and girls (dianyuan); "0" is the second round, "kong" and "2" are empty
    atlas.rename(
        caidan_xingji="star",
        caidan_xingji0="star_high",
        caidan_xingjikong="star_empty",
        menu_title_di2="plate_lilac",  # behind the name of a dish for parties
        dianyuan_juesebiaotixing="star",
        dianyuan_juesebiaotixing0="star_high",
        dianyuan_juesebiaotixingkong="star_empty",
        blueprint_Starnew="star",
        blueprint_Starnew0="star_high",
        blueprint_Starnew2="star_empty",
    )


def star(tones):
    shadow = p.path("M0,-24 L7,-9 L23,-7 L11,4 L15,21 L0,12Z", tones.shade, None, extra='opacity=".55"')
    return (
        p.path(STAR, tones.mid, LINE, 3.4)
        + shadow
        + p.path("M-15,-4 L-6,-6 L-1,-16", "none", tones.light, 3.4)
        + p.path(STAR, "none", LINE, 3.4)
    )


def main_screen(atlas):
    for name, ring in (("round", WOOD), ("round_pink", PINK), ("round_mint", MINT)):
        atlas.add(name, 82, 86, p.round_button(ring))
        atlas.add(name + "_pressed", 82, 86, p.round_button(ring, True))
    stretched(atlas, "pill", 52, 49, p.pill(52, 49), 24, 0)
    stretched(atlas, "tray", 64, 59, p.pill(64, 59), 30, 0)
    for name, lip, face in (("pill_button", WOOD.mid, p.PAPER), ("pill_button_pink", PINK.shade, PINK.light)):
        stretched(atlas, name, 64, 55, p.paper_button(64, 55, lip, face), 28, 0)
    stretched(atlas, "price", 44, 45, p.box(2, 2, 40, 36, 18, p.PAPER, WOOD.deep, 2.6), 20, 0)
    stretched(atlas, "price_dear", 44, 45, p.box(2, 2, 40, 36, 18, "#FFE9E6", RED.shade, 2.6), 20, 0)
    atlas.add("dot", 22, 22, p.red_dot(22))
    stretched(atlas, "dot_number", 38, 38, p.red_dot(38), 18)
    atlas.rename(zhujiemian_tip_roll="dot_number")
    for size in (64, 96, 120):
        atlas.add(f"head_{size}", size, size, p.head_frame(size))
    atlas.add("head_gold", 120, 120, p.head_frame(120, HONEY))
    atlas.add("level", 64, 64, p.level_star())
    atlas.add(
        "add",
        30,
        30,
        p.disc(15, 15, 12.5, LEAF.shade, LEAF.deep, 2.4) + p.path("M9,15 h12 M15,9 v12", "none", "#fff", 4.2),
    )
    for count in range(1, 8):
        atlas.add(f"combo{count}", 76, 64, combo(count))
    atlas.centred("combo_ground", 124, 140, round_bubble("#FFF6DD"))
    sparkles = ((-52, -40, 0.42), (54, -30, 0.32), (-50, 32, 0.26), (40, -56, 0.22))
    glow = "".join(group(SIGNS["sparkle"](), f"translate({x},{y}) scale({size})") for x, y, size in sparkles)
    atlas.centred("combo_glow", 140, 140, glow)


def combo(count):
    """Draws the number of helpings in a row, for the badge over a guest's chair."""
    colour = (HONEY, HONEY, MINT, SKY, LILAC, PINK, RED)[count - 1]
    words = f'<text x="37" y="45" font-family="{FIGURES}" font-weight="bold" font-size="40" text-anchor="middle" '
    words += 'transform="rotate(-6 37 32)" stroke-linejoin="round" '
    return "".join(
        f"{words}{look}>×{count}</text>"
        for look in (
            f'fill="{LINE}" stroke="{LINE}" stroke-width="13"',
            'fill="#fff" stroke="#fff" stroke-width="7"',
            f'fill="{colour.shade}"',
        )
    )


def symbols(atlas):
    """Adds everything that the game shows as an icon, 64 x 64. The most frequent ones are also added at half the size,
    ornaments at twice the size."""
    symbols = ICONS | DISHES | SIGNS
    for name, drawing in symbols.items():
        atlas.centred(f"icon_{name}", 68, 68, drawing())
    for name in LARGE_SYMBOLS:
        atlas.centred(f"large_{name}", 136, 136, group(symbols[name](), "scale(2)"))
    girl = people.SKINS[1]
    head = people.put(people.hair.hair_behind(girl) + people.head(girl, "open"), 0, 27, sx=0.38)
    atlas.centred("icon_staff", 68, 68, head)
    atlas.centred("icon_scroll", 68, 68, goods.scroll())
    atlas.centred("icon_arrow_left", 68, 68, group(SIGNS["arrow"](), "scale(-1,1)"))
    for name in ("coin", "crystal", "heart", "star", "smile", "flower", "clock", "lock", "plus", "energy"):
        atlas.centred(f"mini_{name}", 36, 36, group((ICONS | SIGNS)[name](), "scale(.52)"))


def emoji():
    """Writes the pictures that texts can contain, named by "@" and two letters."""
    atlas = Atlas("NUI/emoji", 512)
    signs = ICONS | DISHES | SIGNS
    currencies = {
        "zs": "crystal",
        "jb": "coin",
        "hg": "heart",
        "js": "speedup",
        "yh": "date_book",
        "xz": "medal",
        "jz": "bank",
    }
    moods = {
        "wx": "smile",
        "le": "tired",
        "za": "thumb",
        "xx": "star",
        "hu": "flower",
        "mm": "cat",
        "lw": "gift",
        "ty": "sun",
        "yl": "moon",
        "yf": "music",
        "wh": "question",
        "cm": "strawberry",
        "ca": "tea",
        "dg": "cake",
        "bd": "pudding",
        "tq": "donut",
    }
    for token, name in (currencies | moods).items():
        atlas.centred(token, 60, 60, group(signs[name](), "scale(.94)"))
    for token, face in chat.faces().items():
        atlas.centred(token, 60, 60, face)
    return atlas
