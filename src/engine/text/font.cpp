/*
 * Finds letters in a few font files through FreeType, measures them and makes their pictures. A
 * letter first goes through find(), which keeps the font and glyph that search() chose; advance()
 * then turns the result into a width, while glyph() has it drawn and put on a shared page.
 * lettering() starts with the same find() but stamps a whole line into one picture and keeps
 * nothing. PictureFont asks its atlas first and falls back to Font. The caches in faces() are
 * shared by the Font objects whatever their name, and nothing locks them, so calls must not
 * overlap between threads.
 */
#include "engine/text/font.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_ADVANCES_H
#include FT_OUTLINE_H

#include <algorithm>
#include <cmath>
#include <filesystem>

#include "engine/core/log.h"
#include "engine/draw/window.h"
#include "engine/text/lettering.h"
#include "engine/values/texts.h"

namespace game {

// ---- faces, in the order in which they are searched for a letter

namespace {
struct FaceFile {
  const char* path;
  long index;
};
constexpr FaceFile kWenKai{"/usr/share/fonts/truetype/lxgw-wenkai/LXGWWenKai-Bold.ttf", 0};
constexpr FaceFile kWenKaiMedium{"/usr/share/fonts/truetype/lxgw-wenkai/LXGWWenKai-Medium.ttf", 0};  // in Debian 13
// Index of its simplified Chinese font.
constexpr FaceFile kPlain{"/usr/share/fonts/opentype/noto/NotoSansCJK-Bold.ttc", 2};
constexpr FaceFile kEmoji = {"/usr/share/fonts/truetype/noto/NotoColorEmoji.ttf", 0};

constexpr float kEmojiAdvance = 1.2f;    // in font sizes
constexpr char32_t kWideBlank = 0x2001;  // reserves the place of a picture in a text
constexpr unsigned kBox = 0;  // for letters that no font has. Without it two different names could look alike

// Result of a search. Without a face nothing is drawn, but the pen still moves on by `advance`;
// blanks rely on this.
struct Found {
  FT_Face face = nullptr;
  unsigned glyph = 0;
  float advance = 0;  // in font sizes
  bool emoji = false;
};

// Both sizes are needed: size 20 at scale 2 and size 40 at scale 1 have the same height in pixels,
// but their Glyphs differ, because corner and size are in units.
struct GlyphKey {
  char32_t letter;
  int size;     // font size in units
  int pixels;   // height in 64ths of a pixel
  int outline;  // thickness in 64ths of a pixel
  Face face;
  bool operator==(const GlyphKey&) const = default;
};
struct GlyphKeyHash {
  // Leaves out `size`. Keys that differ only there share a hash, and operator== still tells them
  // apart.
  size_t operator()(const GlyphKey& key) const {
    return (size_t(key.letter) * 0x9E3779B97F4A7C15u) ^ (size_t(key.pixels) << 20) ^ (size_t(key.outline) << 1) ^
           size_t(key.face);
  }
};

// FreeType has one glyph slot per face, so loading a glyph overwrites the one loaded before from
// that face.
struct Faces {
  FT_Library library = nullptr;
  std::vector<FT_Face> searched[2];  // for each Face, the fonts to search, in this order
  FT_Face brush = nullptr, emoji = nullptr;
  // One map for each Face, because the order of the search can give the same letter another font.
  std::unordered_map<char32_t, Found> found[2];
  std::unordered_map<GlyphKey, Glyph, GlyphKeyHash> glyphs;

  Faces() {
    FT_Init_FreeType(&library);
    // Checks for the bold file first, so that the fallback to the medium one isn't logged as an
    // error.
    open(std::filesystem::exists(kWenKai.path) ? kWenKai : kWenKaiMedium, searched[0]);
    // Must come before the lists are joined: if the brush font is missing, searched[0][0] would
    // then be the plain font, and render() would thicken it. A null brush matches no letter.
    if (!searched[0].empty()) brush = searched[0][0];
    open(kPlain, searched[1]);
    // Copies, because the first insert changes searched[0]; without them searched[1] would get its
    // own fonts a second time.
    const auto letters = searched[0], figures = searched[1];  // each list ends with the fonts of the other
    searched[0].insert(searched[0].end(), figures.begin(), figures.end());
    searched[1].insert(searched[1].end(), letters.begin(), letters.end());
    std::vector<FT_Face> last;  // searched last, because it has digits, too
    open(kEmoji, last);
    if (!last.empty()) emoji = last[0];
    if (emoji) FT_Select_Size(emoji, 0);  // the emoji font has only one size
  }
  // A font that can't be opened is logged and left out, so the search goes on with the remaining
  // ones.
  void open(const FaceFile& file, std::vector<FT_Face>& into) {
    FT_Face face = nullptr;
    if (FT_New_Face(library, file.path, file.index, &face) == 0)
      into.push_back(face);
    else
      Log::write(Log::error, std::string("no font ") + file.path);
  }
};
Faces& faces() {
  // Made at the first call and never destroyed, so references into the caches stay valid until the
  // program ends.
  static auto* all = new Faces;
  return *all;
}
}  // namespace

// Whether the character is invisible and only controls its neighbours: breaks, joins or turns them, or chooses their
// picture.
static bool isInvisibleControl(char32_t letter) {
  // Both ends of a range belong to it.
  static constexpr std::pair<char32_t, char32_t> ranges[] = {
      {0x200B, 0x200F}, {0x2028, 0x202F}, {0x2060, 0x206F}, {0xFE00, 0xFE0F}, {0xFEFF, 0xFEFF}};
  return std::ranges::any_of(ranges, [=](auto& range) { return letter >= range.first && letter <= range.second; });
}

// Tries the special characters, then the fonts in the order for `wanted`, then the emoji font, and
// at last falls back to a blank or a box. The order matters: a control character that reached the
// fonts could end as a visible box.
static Found search(char32_t letter, Face wanted) {
  if (letter == kWideBlank) return {.advance = 1};
  if (isInvisibleControl(letter)) return {};
  const std::vector<FT_Face>& known = faces().searched[int(wanted)];
  for (FT_Face face : known) {
    // Glyph 0 means that the font lacks the letter.
    const unsigned glyph = FT_Get_Char_Index(face, letter);
    FT_Fixed advance = 0;
    // With FT_LOAD_NO_SCALE the advance is in the font's own units, whatever size is set on the
    // face. For example, 500 of 1000 units per em gives 0.5 font sizes.
    if (glyph && FT_Get_Advance(face, glyph, FT_LOAD_NO_SCALE, &advance) == 0)
      return {face, glyph, float(advance) / float(face->units_per_EM), false};
  }
  if (FT_Face face = faces().emoji)
    if (const unsigned glyph = FT_Get_Char_Index(face, letter)) return {face, glyph, kEmojiAdvance, true};
  // Control characters that no font has, such as a tab, become a blank of half a font size.
  if (letter < ' ') return {.advance = 0.5f};
  Log::warnMissing("glyph " + std::to_string(uint32_t(letter)));
  // With no font at all the face is null: nothing is drawn, but the letter still takes up one font
  // size.
  return {known.empty() ? nullptr : known[0], kBox, 1};
}

// Remembers failed searches too, so a missing letter is searched only once for each Face. The
// reference stays valid, because an unordered_map doesn't move its elements when it grows.
static const Found& find(char32_t letter, Face wanted) {
  auto& known = faces().found[int(wanted)];
  auto at = known.find(letter);
  if (at == known.end()) at = known.emplace(letter, search(letter, wanted)).first;
  return at->second;
}

Ref<Font> Font::standard() {
  static const Ref<Font> font = make<Font>();
  return font;
}

// Rounds each letter by itself: 0.55 font sizes at size 24 are 13.2, so 13 units. The width of a
// text is thus the sum of rounded widths, not the rounded sum.
int Font::advance(char32_t letter, int size, Face face) const {
  return int(std::lround(find(letter, face).advance * float(size)));
}

// ---- pictures of letters

// How much of each pixel a letter covers, row by row from below.
namespace {
// Starts with zeros. Row 0 is the lowest, the reverse of FreeType's bitmaps as they are read here.
struct Coverage {
  Coverage(int width, int height) : width(width), height(height), shares(size_t(width) * size_t(height)) {}
  uint8_t* row(int y) { return &shares[size_t(y) * size_t(width)]; }
  const uint8_t* row(int y) const { return &shares[size_t(y) * size_t(width)]; }

  int width, height;
  std::vector<uint8_t> shares;
};
}  // namespace

// Copies the bitmap, so the result outlives the glyph slot. It goes by `pitch`, since a bitmap's
// rows can be longer than its width, and turns the rows upside down.
static Coverage coverageOf(const FT_Bitmap& bitmap) {
  Coverage coverage(int(bitmap.width), int(bitmap.rows));
  for (int y = 0; y < coverage.height; ++y)
    std::copy_n(bitmap.buffer + y * bitmap.pitch, coverage.width, coverage.row(coverage.height - 1 - y));
  return coverage;
}

// Puts the coverage into the colour parts as well as into alpha, which is white with premultiplied
// alpha.
static Pixels inWhite(const Coverage& coverage) {
  Pixels pixels(coverage.width, coverage.height);
  std::ranges::transform(coverage.shares, pixels.data.begin(), [](uint8_t a) { return Pixel{a, a, a, a}; });
  return pixels;
}

// Makes the outline of a letter, by spreading it with a round brush. Such an outline is smoother than shifted copies of
// the letter, and needs one quad instead of eight.
static Coverage outlineOf(const Coverage& letter, float radius) {
  // The picture grows by r on each side; drawLetter() moves the corner by the same rounded amount,
  // and the two must agree or the outline slips off its letter.
  const int r = int(std::ceil(radius));
  Coverage wide(letter.width + 2 * r, letter.height + 2 * r);
  for (int dy = -r; dy <= r; ++dy)
    for (int dx = -r; dx <= r; ++dx) {
      // The brush has a soft edge. With radius 1.5, r is 2: a shift of (2, 0) counts 0.5, (2, 1)
      // about 0.26 and (2, 2) nothing.
      const float share = std::clamp(radius + 1 - std::hypot(float(dx), float(dy)), 0.0f, 1.0f);
      const int k = int(share * 256);
      if (k == 0) continue;
      for (int y = 0; y < letter.height; ++y) {
        const uint8_t* from = letter.row(y);
        uint8_t* to = wide.row(y + dy + r) + dx + r;
        // Takes the strongest coverage instead of a sum, so overlapping copies can't overflow a
        // byte. A full share gives k = 256, which leaves the value as it was.
        for (int x = 0; x < letter.width; ++x) to[x] = std::max(to[x], uint8_t(from[x] * k >> 8));
      }
    }
  return wide;
}

// The emoji font has pictures of one size only. This shrinks one by averaging its pixels.
static Pixels emojiPixels(const FT_Bitmap& bitmap, int width, int height) {
  Pixels pixels(width, height);
  const int fullWidth = int(bitmap.width), fullHeight = int(bitmap.rows);
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x) {
      // Each target pixel averages its own block of the source. From 10 pixels to 4, the blocks
      // are 0-1, 2-4, 5-6 and 7-9. The max() with left + 1 keeps a block from being empty when the
      // target is larger than the source.
      const int left = x * fullWidth / width;
      const int right = std::max(left + 1, (x + 1) * fullWidth / width);
      const int top = y * fullHeight / height;
      const int bottom = std::max(top + 1, (y + 1) * fullHeight / height);
      int sum[4] = {}, count = 0;
      for (int sy = top; sy < std::min(bottom, fullHeight); ++sy)
        for (int sx = left; sx < std::min(right, fullWidth); ++sx, ++count)
          for (int part = 0; part < 4; ++part) sum[part] += bitmap.buffer[sy * bitmap.pitch + sx * 4 + part];
      if (!count) continue;
      // FreeType stores blue, green, red, alpha from the top row down, so the parts change places
      // and the rows are turned. Its colours are premultiplied, which is why plain averages are
      // right at transparent edges.
      pixels.at(x, height - 1 - y) = {uint8_t(sum[2] / count), uint8_t(sum[1] / count), uint8_t(sum[0] / count),
                                      uint8_t(sum[3] / count)};
    }
  return pixels;
}

// Turns the place on the sheet from pixels into shares of the sheet: x = 256 on a sheet 1024 wide
// becomes 0.25.
static Region onPage(const Pixels& pixels) {
  const Pages::Place place = Pages::add(pixels, Pages::interface);
  const float width = float(place.sheet->width), height = float(place.sheet->height);
  return {place.sheet, float(place.x) / width, float(place.y) / height, float(place.width) / width,
          float(place.height) / height};
}

static Glyph drawEmoji(const Found& found, float size, float scale) {
  if (FT_Load_Glyph(found.face, found.glyph, FT_LOAD_COLOR | FT_LOAD_RENDER) != 0) return {};
  const FT_Bitmap& bitmap = found.face->glyph->bitmap;
  // emojiPixels() reads four bytes per pixel, so any other kind of bitmap must stop here. An empty
  // one would lead to a division by zero.
  if (bitmap.pixel_mode != FT_PIXEL_MODE_BGRA || !bitmap.width || !bitmap.rows) return {};
  const int width = std::max(1, int(std::lround(size * scale * 1.16f)));
  const int height = std::max(1, int(std::lround(float(width) * float(bitmap.rows) / float(bitmap.width))));
  Glyph glyph;
  glyph.picture = onPage(emojiPixels(bitmap, width, height));
  glyph.size = {float(width) / scale, float(height) / scale};
  // The picture is about 1.16 font sizes wide and starts at 0.02, so it fits into kEmojiAdvance.
  // Its middle lies 0.38 font sizes above the base line.
  glyph.corner = {size * 0.02f, size * 0.38f - glyph.size.y / 2};
  glyph.coloured = true;
  return glyph;
}

// Makes letters of the brush font thicker: even its bold version looks faint beside the plain font, and an outline
// would swallow it.
static void thicken(FT_Outline& outline, float pixels) {
  constexpr float kMoreInk = 1 / 40.0f;  // in font sizes
  // In 64ths of a pixel: at 40 pixels this is 64, one whole pixel. Emboldening grows the outline
  // to the right and upwards, so shifting it back by half keeps the letter centred.
  const FT_Pos more = std::lround(pixels * kMoreInk * 64);
  FT_Outline_Embolden(&outline, more);
  FT_Outline_Translate(&outline, -more / 2, -more / 2);
}

// Null for a letter that shows nothing.
static FT_GlyphSlot render(const Found& found, float pixels) {
  if (!found.face) return nullptr;
  // At 72 dpi a point is one pixel, so the size is simply the height in 64ths of a pixel. It is
  // set each time, because the face is shared by letters of many sizes.
  FT_Set_Char_Size(found.face, 0, FT_F26Dot6(std::lround(pixels * 64)), 72, 72);
  if (FT_Load_Glyph(found.face, found.glyph, FT_LOAD_NO_BITMAP | FT_LOAD_NO_HINTING) != 0) return nullptr;
  const FT_GlyphSlot slot = found.face->glyph;
  if (found.face == faces().brush) thicken(slot->outline, pixels);
  return FT_Render_Glyph(slot, FT_RENDER_MODE_NORMAL) == 0 && slot->bitmap.width && slot->bitmap.rows ? slot : nullptr;
}

// Works in pixels and divides by `scale` at the end, as a Glyph is in units. An emoji has no
// outline, so a style with one gets an empty Glyph.
static Glyph drawLetter(const Found& found, const Font::Style& style, float scale) {
  if (found.emoji) return style.outline > 0 ? Glyph() : drawEmoji(found, float(style.size), scale);
  const FT_GlyphSlot slot = render(found, float(style.size) * scale);
  if (!slot) return {};
  Coverage coverage = coverageOf(slot->bitmap);
  int left = slot->bitmap_left, bottom = slot->bitmap_top - int(slot->bitmap.rows);
  if (style.outline > 0) {
    const float radius = style.outline * scale;
    coverage = outlineOf(coverage, radius);
    left -= int(std::ceil(radius));
    bottom -= int(std::ceil(radius));
  }
  Glyph glyph;
  glyph.picture = onPage(inWhite(coverage));
  glyph.size = {float(coverage.width) / scale, float(coverage.height) / scale};
  glyph.corner = {float(left) / scale, float(bottom) / scale};
  return glyph;
}

// An empty Glyph is kept as well, so a letter that shows nothing isn't rendered again. A change of
// the window's scale leads to new keys and so to new, sharp pictures.
const Glyph& Font::glyph(char32_t letter, const Style& style) const {
  const float scale = Window::pixelsPerUnit() * style.zoom;
  const GlyphKey key{letter, style.size, int(std::lround(float(style.size) * scale * 64)),
                     int(std::lround(style.outline * scale * 64)), style.face};
  auto& glyphs = faces().glyphs;
  auto at = glyphs.find(key);
  if (at == glyphs.end()) at = glyphs.emplace(key, drawLetter(find(letter, style.face), style, scale)).first;
  return at->second;
}

// ---- a line as one picture

static void stamp(Pixels& sheet, const Coverage& letter, int left, int bottom) {
  // The limits cut off what lies outside the sheet: with left = -3 the first column taken from the
  // letter is 3.
  for (int y = std::max(0, -bottom); y < std::min(letter.height, sheet.height - bottom); ++y)
    for (int x = std::max(0, -left); x < std::min(letter.width, sheet.width - left); ++x) {
      uint8_t& coverage = sheet.at(left + x, bottom + y).a;
      coverage = std::max(coverage, letter.row(y)[x]);
    }
}

Pixels lettering(std::string_view text, int width, int height, int size, Pixel ink) {
  constexpr float kMiddleAboveBaseLine = 0.36f;  // in font sizes
  std::vector<Found> letters;
  float length = 0;
  for (size_t at = 0; at < text.size(); length += letters.back().advance)
    letters.push_back(find(nextCharacter(text, at), Face::letters));
  // Shrinks the line if it is too long. Eight font sizes in a width of 200 allow 25 pixels even if
  // `size` is 40; three leave it at 40, and the line then starts at 40.
  const float pixels = std::min(float(size), float(width) / std::max(length, 1.f));
  const int baseLine = int(float(height) / 2 - pixels * kMiddleAboveBaseLine);

  // The whole sheet already has the ink's colour and is transparent; stamp() changes only alpha.
  Pixels sheet(width, height, {ink.r, ink.g, ink.b, 0});
  float pen = (float(width) - length * pixels) / 2;
  for (const Found& letter : letters) {
    // Emoji are left out, but their width stays free.
    if (const FT_GlyphSlot slot = letter.emoji ? nullptr : render(letter, pixels))
      stamp(sheet, coverageOf(slot->bitmap), int(pen) + slot->bitmap_left,
            baseLine + slot->bitmap_top - int(slot->bitmap.rows));
    pen += letter.advance * pixels;
  }
  return sheet;
}

// ---- letters that are sprites

PictureFont::PictureFont(Ref<Atlas> atlas, std::string prefix) : atlas_(atlas), prefix_(std::move(prefix)) {}

Ref<AtlasSprite> PictureFont::find(char32_t letter) const {
  std::string name = prefix_;
  append(name, letter);
  return atlas_->find(name);
}

int PictureFont::advance(char32_t letter, int size, Face face) const {
  const Ref<AtlasSprite> sprite = find(letter);
  // Keeps the sprite's proportions: 30 by 40 at size 24 gives a width of 18.
  return sprite ? size * sprite->width() / sprite->height() : Font::advance(letter, size, face);
}

const Glyph& PictureFont::glyph(char32_t letter, const Style& style) const {
  const Ref<AtlasSprite> sprite = find(letter);
  if (!sprite) return Font::glyph(letter, style);
  Glyph& glyph = glyphs_[{letter, style.outline > 0 ? 0 : style.size}];  // no outline: these pictures have their own
  // A Glyph with a sheet has been filled before. For an outline the new, empty Glyph is the
  // answer, under size 0 for all sizes.
  if (style.outline > 0 || glyph.picture.sheet) return glyph;
  const float height = float(style.size);
  // The picture reaches below the base line by 12% of its height, 6 units at size 50.
  return glyph = {sprite->texture->region(), {0, height * -0.12f}, {float(advance(letter, style.size)), height}, true};
}

}  // namespace game
