// A text on the screen. Its size is known as soon as the text is set, even if it was never drawn.
#pragma once
#include "engine/draw/widget.h"
#include "engine/text/font.h"
#include "engine/text/markup.h"

namespace game {

enum class LabelFit {
  grow,        // the size follows the text; lines break only at "\n"
  growHeight,  // fixed width; lines also break between any two Chinese characters
  shrink,      // fixed size; the letters shrink until the text fits
  cut          // fixed size; what doesn't fit is left out
};
enum class LabelEffect { none, shadow, outline };
enum class TextAlign { automatic, left, centre, right };  // automatic: as the pivot

class Label : public Widget {
 public:
  // ---- text and layout
  const std::string& text() const { return text_; }
  void setText(const std::string& text);
  Ref<Font> font() const { return font_ ? font_ : Font::standard(); }
  void setFont(Ref<Font> font);
  int fontSize() const { return fontSize_; }
  void setFontSize(int size);
  int spacing() const { return spacing_; }  // between letters
  void setSpacing(int units);               // for templates
  bool marks() const { return marks_; }     // whether [..] are marks or plain text
  void setMarks(bool on);
  int lineSpacing() const { return lineSpacing_; }
  void setLineSpacing(int units);
  TextAlign align() const { return align_; }
  void setAlign(TextAlign align);

  // ---- look
  LabelEffect effect() const { return effect_; }
  void setEffect(LabelEffect effect);
  Colour effectColour() const { return effectColour_; }
  void setEffectColour(Colour colour);
  Vec2 effectDistance() const { return effectDistance_; }
  void setEffectDistance(Vec2 distance);
  bool gradient() const { return gradient_; }
  void setGradient(bool on);
  Colour gradientTop() const { return gradientTop_; }
  void setGradientTop(Colour colour);
  Colour gradientBottom() const { return gradientBottom_; }
  void setGradientBottom(Colour colour);

  // ---- size
  LabelFit fit() const { return fit_; }
  void setFit(LabelFit fit);
  int width() const override;
  int height() const override;
  void setWidth(int width) override;
  void setHeight(int height) override;
  Vec2 printedSize() const;     // of the text itself
  int printedFontSize() const;  // smaller than fontSize() if the text had to shrink

  // ---- parts
  std::string linkAt(Vec2 pixel) const;    // the x of [url=x] at this pixel, or ""
  int letterCount() const;                 // without marks
  int widthOf(int from, int count) const;  // of some letters in one line
  Vec2 placeOf(int letter) const;          // left end of the letter on the base line, in the widget's units
  void setShownLetters(int count);         // shows only the first letters; -1 = all. Sizes stay those of the whole text
  static std::string plain(const std::string& text) { return withoutMarks(text); }

  // Writes one quad for each visible letter, in the order of the text, lower left corner first. A blank has none;
  // U+2001 has one, as wide as the font size. Pictures in texts are placed by counting these quads. Lines under and
  // through letters come last.
  void onFill(Geometry& quads) override;
  void emit(Batch& batch) override;
  void copyFrom(const Component& source) override;

 private:
  struct Line {
    int first = 0, end = 0, width = 0;
  };
  struct Printed {  // what a quad shows
    char32_t letter = 0;
    Font::Style style;
    const Glyph* glyph = nullptr;  // null for a line and for the place of a picture
  };
  void relayout();
  void readText() const;
  void layOut() const;
  int layOutAt(int size, int limit) const;  // breaks the text into lines; returns the width of the widest
  int breakAt(int first, int at) const;
  int advance(int index, int size) const;
  Rect textArea() const;
  Vec2 lineStart(int line) const;
  void printLine(Geometry& quads, const Line& line, Vec2 pen);
  void printStrokes(Geometry& quads, const Line& line, Vec2 pen);
  void printQuad(Geometry& quads, Rect area, const MarkedLetter& letter, float baseLine);
  void followScale(const Placing& placing);
  void emitQuads(Batch& batch, Vec2 shift, float outline) const;

  std::string text_;
  Ref<Font> font_;
  int fontSize_ = 24;
  int spacing_ = 0;
  int lineSpacing_ = 0;
  TextAlign align_ = TextAlign::automatic;
  LabelFit fit_ = LabelFit::grow;
  LabelEffect effect_ = LabelEffect::none;
  Colour effectColour_{0, 0, 0, 1};
  Vec2 effectDistance_{1, 1};
  bool gradient_ = false;
  Colour gradientTop_;
  Colour gradientBottom_{0.7f, 0.7f, 0.7f, 1};
  int shownLetters_ = -1;
  bool marks_ = true;

  // ---- computed from the above when it is needed
  mutable bool marksRead_ = false;
  mutable bool laidOut_ = false;
  mutable MarkedText marked_;
  mutable Face face_ = Face::letters;
  mutable std::vector<Line> lines_;
  mutable int printedFontSize_ = 24;
  mutable int printedWidth_ = 0;
  mutable int printedHeight_ = 0;
  std::vector<Printed> printed_;
  float seenScale_ = 1;  // scale at which the text was seen in the last frame
  float zoom_ = 1;       // scale for which the letters' pictures were made
};

}  // namespace game
