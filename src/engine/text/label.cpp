#include "engine/text/label.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/batch.h"
#include "engine/draw/camera.h"
#include "engine/draw/texture.h"
#include "engine/draw/window.h"
#include "engine/text/inks.h"
#include "engine/text/zoomed_by_hand.h"

namespace game {

constexpr char32_t kPicturePlace = 0x2001;  // a blank as wide as the font size, over which the game lays a picture
constexpr int kSmallestSize = 6;

// ---- text and layout

void Label::relayout() {
  laidOut_ = false;
  changed_ = true;
}

void Label::setText(const std::string& text) {
  if (text_ == text) return;
  text_ = text;
  marksRead_ = false;
  relayout();
}

template <class Value>
static bool change(Value& field, const Value& value) {
  if (field == value) return false;
  field = value;
  return true;
}

void Label::setFont(Ref<Font> font) {
  if (change(font_, font)) relayout();
}
void Label::setFontSize(int size) {
  if (change(fontSize_, std::clamp(size, 1, 400))) relayout();
}
void Label::setSpacing(int units) {
  if (change(spacing_, units)) relayout();
}
void Label::setMarks(bool on) {
  if (!change(marks_, on)) return;
  marksRead_ = false;
  relayout();
}
void Label::setLineSpacing(int units) {
  if (change(lineSpacing_, units)) relayout();
}
void Label::setFit(LabelFit fit) {
  if (change(fit_, fit)) relayout();
}
void Label::setEffect(LabelEffect effect) {
  if (change(effect_, effect)) relayout();
}
void Label::setAlign(TextAlign align) {
  if (change(align_, align)) changed_ = true;
}
void Label::setEffectColour(Colour colour) {
  if (change(effectColour_, colour)) changed_ = true;  // the colour of the letters depends on it
}
void Label::setEffectDistance(Vec2 distance) { effectDistance_ = distance; }
void Label::setGradient(bool on) {
  if (change(gradient_, on)) changed_ = true;
}
void Label::setGradientTop(Colour colour) {
  if (change(gradientTop_, colour)) changed_ = true;
}
void Label::setGradientBottom(Colour colour) {
  if (change(gradientBottom_, colour)) changed_ = true;
}
void Label::setShownLetters(int count) {
  if (change(shownLetters_, count)) changed_ = true;
}

void Label::copyFrom(const Component& source) {
  Widget::copyFrom(source);
  const auto& from = dynamic_cast<const Label&>(source);
  text_ = from.text_;
  font_ = from.font_;
  fontSize_ = from.fontSize_;
  spacing_ = from.spacing_;
  lineSpacing_ = from.lineSpacing_;
  marks_ = from.marks_;
  align_ = from.align_;
  fit_ = from.fit_;
  effect_ = from.effect_;
  effectColour_ = from.effectColour_;
  effectDistance_ = from.effectDistance_;
  gradient_ = from.gradient_;
  gradientTop_ = from.gradientTop_;
  gradientBottom_ = from.gradientBottom_;
  marksRead_ = false;
  relayout();
}

// ---- size

int Label::width() const {
  if (fit_ != LabelFit::grow) return width_;
  layOut();
  return printedWidth_;
}

int Label::height() const {
  if (fit_ == LabelFit::shrink || fit_ == LabelFit::cut) return height_;
  layOut();
  return printedHeight_;
}

void Label::setWidth(int width) {
  if (change(width_, width)) relayout();
}
void Label::setHeight(int height) {
  if (change(height_, height)) relayout();
}

Vec2 Label::printedSize() const {
  layOut();
  return {float(printedWidth_), float(printedHeight_)};
}

int Label::printedFontSize() const {
  layOut();
  return printedFontSize_;
}

int Label::letterCount() const {
  layOut();
  return int(marked_.letters.size());
}

// ---- lines

int Label::advance(int index, int size) const {
  const MarkedLetter& letter = marked_.letters[size_t(index)];
  return font()->advance(letter.letter, size, face_) + spacing_;
}

static bool isWide(char32_t c) { return c >= 0x2E80 || c == kPicturePlace; }

// Whether no line may begin with this character, e.g. closing punctuation.
static bool startsNoLine(char32_t c) {
  return std::u32string_view(U",.!?:;)%-~，。！？：；、）》」』】”’…").find(c) != std::u32string_view::npos;
}

// Where to break a line that has become too long at `at`: behind a blank or beside a Chinese character, else right
// there.
int Label::breakAt(int first, int at) const {
  const auto& letters = marked_.letters;
  for (int i = at; i > first; --i) {
    const char32_t before = letters[size_t(i) - 1].letter, after = letters[size_t(i)].letter;
    if (before == ' ' || ((isWide(before) || isWide(after)) && !startsNoLine(after))) return i;
  }
  return std::max(at, first + 1);
}

// If a Chinese character would stand alone on the last line of a paragraph: how many characters join it from the line
// above.
static int charactersJoining(const std::vector<MarkedLetter>& letters, int lineAbove, int first, int end) {
  constexpr int shortLine = 4;  // shorter lines are intended, e.g. a column of single letters
  const auto isSign = [&](int at) { return startsNoLine(letters[size_t(at)].letter); };
  const auto isChinese = [&](int at) { return isWide(letters[size_t(at)].letter); };
  if (first == end || first - lineAbove < shortLine || !isChinese(first)) return 0;
  for (int i = first + 1; i < end; ++i)
    if (!isSign(i)) return 0;
  int joining = 1;
  while (isSign(first - joining) && joining < shortLine) ++joining;
  return isChinese(first - joining) ? joining : 0;
}

int Label::layOutAt(int size, int limit) const {
  lines_.clear();
  const int count = int(marked_.letters.size());
  Line line;
  const auto endLine = [&](int end, int next) {
    line.end = end;
    line.width = std::max(0, line.width - spacing_);
    lines_.push_back(line);
    line = {next, next, 0};
  };
  const auto endParagraph = [&](int end, int next) {
    const bool wasBroken = !lines_.empty() && lines_.back().end == line.first;
    const int joining = wasBroken ? charactersJoining(marked_.letters, lines_.back().first, line.first, end) : 0;
    for (int i = 0; i < joining; ++i) {
      const int step = advance(--line.first, size);
      line.width += step;
      lines_.back().width -= step;
      --lines_.back().end;
    }
    endLine(end, next);
  };
  for (int i = 0; i < count; ++i) {
    const char32_t letter = marked_.letters[size_t(i)].letter;
    if (letter == '\n') {
      endParagraph(i, i + 1);
      continue;
    }
    const int step = advance(i, size);
    if (limit > 0 && line.width + step - spacing_ > limit && i > line.first && letter != ' ') {
      const int broken = breakAt(line.first, i);
      for (int k = broken; k < i; ++k) line.width -= advance(k, size);
      endLine(broken, broken);
      i = broken - 1;
      continue;
    }
    line.width += step;
  }
  endParagraph(count, count);
  return std::ranges::max(lines_, {}, &Line::width).width;
}

void Label::readText() const {
  if (marksRead_) return;
  marksRead_ = true;
  marked_ = readMarks(text_, marks_);
  const bool chinese = std::ranges::any_of(
      marked_.letters, [](const MarkedLetter& one) { return one.letter >= 0x2E80 && one.letter < 0x10000; });
  face_ = chinese ? Face::letters : Face::figures;
}

int Label::widthOf(int from, int count) const {
  layOut();
  int width = 0;
  for (int i = std::max(from, 0); i < std::min(from + count, int(marked_.letters.size())); ++i)
    width += advance(i, printedFontSize_);
  return width;
}

void Label::layOut() const {
  if (laidOut_) return;
  laidOut_ = true;
  readText();
  const auto heightAt = [&](int size) {
    const int lines = int(lines_.size());
    return lines * Font::lineHeight(size) + (lines - 1) * lineSpacing_;
  };
  int size = fontSize_;
  // If the label is only one line high, keep one line: smaller letters in two lines look worse.
  const bool oneLine = fit_ == LabelFit::shrink && height_ < 2 * Font::lineHeight(size);
  const int limit = fit_ == LabelFit::grow || oneLine ? 0 : width_;
  printedWidth_ = layOutAt(size, limit);
  if (fit_ == LabelFit::shrink)
    while (size > kSmallestSize && (printedWidth_ > width_ || heightAt(size) > std::max(height_, size * 5 / 4)))
      printedWidth_ = layOutAt(--size, limit);
  if (fit_ == LabelFit::cut)
    while (lines_.size() > 1 && heightAt(size) > height_) lines_.pop_back();
  printedFontSize_ = size;
  printedHeight_ = heightAt(size);
}

// ---- quads

// The area of the text inside the widget. The pivot tells whether it is at the top, in the middle or at the bottom.
Rect Label::textArea() const {
  layOut();
  const Rect all = area();
  const float spare = all.height - float(printedHeight_);
  const int row = int(pivot_) / 3;  // from the top
  return {all.x, all.y + std::round(spare * float(2 - row) / 2), all.width, float(printedHeight_)};
}

// Where a line begins, on its base line.
Vec2 Label::lineStart(int line) const {
  const Rect all = textArea();
  const int column = align_ == TextAlign::automatic ? int(pivot_) % 3 : int(align_) - 1;
  const int down = (line + 1) * Font::lineHeight(printedFontSize_) + line * lineSpacing_;
  return {all.x + std::round((all.width - float(lines_[size_t(line)].width)) * float(column) / 2),
          all.top() - float(down - Font::baseLine(printedFontSize_))};
}

Vec2 Label::placeOf(int letter) const {
  layOut();
  int line = 0;
  while (line + 1 < int(lines_.size()) && lines_[size_t(line) + 1].first <= letter) ++line;
  const Vec2 start = lineStart(line);
  const int first = lines_[size_t(line)].first;
  return {start.x + float(widthOf(first, letter - first)), start.y};
}

// The scale for which the pictures of letters are made. It is the scale at which they are seen: stretched pictures
// blur.
static float zoomAt(const Node& node, const Placing& placing) {
  if (!placing.upright() || placing.a != placing.d) return 1;
  constexpr float kSteps = 20, kLeast = 0.5f, kMost = 3;
  const float seen = node.nearest<ZoomedByHand>() ? std::round(placing.a * kSteps) / kSteps : placing.a;
  return std::clamp(seen, kLeast, kMost);
}

void Label::onFill(Geometry& quads) {
  layOut();
  zoom_ = zoomAt(*node, node->placing());
  printed_.clear();
  for (int line = 0; line < int(lines_.size()); ++line) printLine(quads, lines_[size_t(line)], lineStart(line));
  for (int line = 0; line < int(lines_.size()); ++line) printStrokes(quads, lines_[size_t(line)], lineStart(line));
}

static Colour between(Colour a, Colour b, float t) {
  return {a.r + (b.r - a.r) * t, a.g + (b.g - a.g) * t, a.b + (b.b - a.b) * t, a.a + (b.a - a.a) * t};
}

static bool hasDarkRim(const Label& label) {
  constexpr float kDark = 0.7f;
  const Colour rim = label.effectColour();
  return label.effect() == LabelEffect::outline && (rim.r + rim.g + rim.b) / 3 < kDark;
}

void Label::printQuad(Geometry& quads, Rect area, const MarkedLetter& letter, float baseLine) {
  quads.quad(area, {0, 0, 1, 1}, {1, 1, 1, 1});
  const float size = float(printedFontSize_);
  const Colour& mark = letter.colour;
  const Colour own = inked(letter.ownColour ? Colour{mark.r, mark.g, mark.b, colour_.a} : colour_, hasDarkRim(*this));
  const bool coloured = printed_.back().glyph && printed_.back().glyph->coloured;
  for (size_t i = quads.vertices.size() - 4; i < quads.vertices.size(); ++i) {
    Colour colour = coloured ? Colour{1, 1, 1, colour_.a} : own;
    if (gradient_ && !coloured) {
      // From the lower end of the letters, in font sizes.
      const float height = (quads.vertices[i].y - baseLine) / size + 0.12f;
      colour = colour * between(gradientBottom_, gradientTop_, std::clamp(height, 0.0f, 1.0f));
    }
    colour.a *= letter.colour.a;
    quads.colours[i] = colour;
    if (letter.italic) quads.vertices[i].x += (quads.vertices[i].y - baseLine) * 0.2f;
  }
}

void Label::printLine(Geometry& quads, const Line& line, Vec2 pen) {
  const int size = printedFontSize_;
  const int end = shownLetters_ < 0 ? line.end : std::min(line.end, shownLetters_);
  for (int i = line.first; i < end; ++i) {
    const MarkedLetter& letter = marked_.letters[size_t(i)];
    const Font::Style style{size, face_, 0, zoom_};
    if (letter.letter == kPicturePlace) {
      printed_.push_back({letter.letter, style, nullptr});
      printQuad(quads, {pen.x, pen.y - float(size) * 0.12f, float(size), float(size)}, letter, pen.y);
    } else if (const Glyph& glyph = font()->glyph(letter.letter, style); glyph.picture.sheet) {
      printed_.push_back({letter.letter, style, &glyph});
      printQuad(quads, {pen.x + glyph.corner.x, pen.y + glyph.corner.y, glyph.size.x, glyph.size.y}, letter, pen.y);
    }
    pen.x += float(advance(i, size));
  }
}

// Draws lines under and through the letters, one quad for each run.
void Label::printStrokes(Geometry& quads, const Line& line, Vec2 pen) {
  const float size = float(printedFontSize_);
  const float thick = std::max(1.0f, std::round(size / 16));
  for (const bool through : {false, true}) {
    float x = pen.x, start = pen.x;
    int from = -1;
    for (int i = line.first; i <= line.end; ++i) {
      const bool shown = i < line.end && (shownLetters_ < 0 || i < shownLetters_);
      const MarkedLetter* letter = shown ? &marked_.letters[size_t(i)] : nullptr;
      const bool marked = letter && (through ? letter->struck : letter->underlined);
      const bool continues = marked && from >= 0 && letter->colour == marked_.letters[size_t(from)].colour;
      if (from >= 0 && !continues) {
        const float y = std::round(pen.y + (through ? size * 0.33f : -size * 0.16f));
        printed_.push_back({});
        printQuad(quads, {start, y, x - start, thick}, marked_.letters[size_t(from)], pen.y);
        from = -1;
      }
      if (marked && from < 0) {
        from = i;
        start = x;
      }
      if (i < line.end) x += float(advance(i, printedFontSize_));
    }
  }
}

// ---- drawing

// Returns the way to the nearest whole pixel, between which letters blur. 0 for turned or stretched text.
static Vec2 ontoPixel(const Placing& placing, float zoom, Vec2 corner) {
  if (!placing.upright() || placing.a != placing.d || std::abs(placing.a - zoom) > 0.001f) return {};
  const float scale = Window::pixelsPerUnit();
  const float ownScale = scale * placing.a;
  const Vec2 world = placing(corner);
  const Vec2 pixel{world.x * scale + float(Window::pixelWidth()) / 2,
                   world.y * scale + float(Window::pixelHeight()) / 2};
  return {(std::round(pixel.x) - pixel.x) / ownScale, (std::round(pixel.y) - pixel.y) / ownScale};
}

// Makes new pictures of the letters when the text has come to rest at another scale.
void Label::followScale(const Placing& placing) {
  const bool rests = seenScale_ == placing.a;
  seenScale_ = placing.a;
  if (rests && placing.a != zoom_ && zoomAt(*node, placing) != zoom_) fill();
}

void Label::emit(Batch& batch) {
  if (printed_.empty()) return;
  followScale(batch.placing());
  if (effect_ == LabelEffect::shadow) emitQuads(batch, {effectDistance_.x, -effectDistance_.y}, -1);
  const float thickness = std::max(std::abs(effectDistance_.x), std::abs(effectDistance_.y));
  if (effect_ == LabelEffect::outline && thickness > 0) emitQuads(batch, {}, thickness);
  emitQuads(batch, {}, 0);
}

// Widens the corners of a letter to those of its outline, which is a picture of its own. For an underline, this is the
// line itself, wider.
static void widen(Vec2 (&corners)[4], const Glyph* letter, const Glyph* rim, float outline) {
  float left = outline, bottom = outline, right = outline, top = outline;
  if (letter) {
    left = letter->corner.x - rim->corner.x;
    bottom = letter->corner.y - rim->corner.y;
    right = rim->size.x - letter->size.x - left;
    top = rim->size.y - letter->size.y - bottom;
  }
  corners[0] = corners[0] - Vec2{left, bottom};
  corners[1] = corners[1] + Vec2{-left, top};
  corners[2] = corners[2] + Vec2{right, top};
  corners[3] = corners[3] + Vec2{right, -bottom};
}

// Draws the letters (outline 0) or what lies beneath all of them: their shadow (-1) or their outlines (thickness).
void Label::emitQuads(Batch& batch, Vec2 shift, float outline) const {
  const bool beneath = outline != 0;
  const Colour under = inked(effectColour_, false);
  const size_t count = std::min({printed_.size(), quads_.vertices.size() / 4, quads_.places.size() / 4});
  for (size_t i = 0; i < count; ++i) {
    const Printed& printed = printed_[i];
    const Glyph* glyph = printed.glyph;
    if (printed.letter == kPicturePlace || (beneath && glyph && glyph->coloured)) continue;
    const Vec2* from = &quads_.vertices[i * 4];
    const Vec2* places = &quads_.places[i * 4];
    Vec2 corners[4] = {from[0], from[1], from[2], from[3]};
    Vec2 moved = shift;
    if (glyph) moved = moved + ontoPixel(batch.placing(), printed.style.zoom, from[0]);
    const Glyph* drawn = glyph;
    if (outline > 0) {
      if (glyph)
        drawn = &font()->glyph(printed.letter, {printed.style.size, printed.style.face, outline, printed.style.zoom});
      if (drawn && !drawn->picture.sheet) continue;
      widen(corners, glyph, drawn, outline);
    }
    batch.setTexture(drawn ? drawn->picture : Texture::white()->region());
    Vertex vertices[4];
    for (size_t k = 0; k < 4; ++k) {
      Colour colour = quads_.colours[i * 4 + k];
      if (beneath) colour = {under.r, under.g, under.b, under.a * colour.a};
      vertices[k] = {corners[k] + moved, glyph ? places[k] : Vec2{0.5f, 0.5f}, batch.ink(colour)};
    }
    batch.quad(vertices);
  }
}

// ---- links

std::string Label::linkAt(Vec2 pixel) const {
  const Vec2 point = node->toLocal(Camera::worldAt(pixel));
  const Rect all = textArea();
  const float lineHeight = float(Font::lineHeight(printedFontSize_) + lineSpacing_);
  const int row = int(std::floor((all.top() - point.y) / lineHeight));
  if (row < 0 || row >= int(lines_.size())) return "";
  const Line& line = lines_[size_t(row)];
  float x = lineStart(row).x;
  for (int i = line.first; i < line.end; ++i) {
    const float next = x + float(advance(i, printedFontSize_));
    const int link = marked_.letters[size_t(i)].link;
    if (point.x >= x && point.x < next) return link < 0 ? "" : marked_.links[size_t(link)];
    x = next;
  }
  return "";
}

}  // namespace game
