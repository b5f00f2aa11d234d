// Letters: their widths, for which nothing is drawn, and their pictures on the shared sheets.
#pragma once
#include <map>
#include <string>

#include "engine/core/core.h"
#include "engine/draw/atlas.h"

namespace game {

struct Glyph {
  Region picture;  // without a sheet there is nothing to draw
  Vec2 corner;     // lower left, from the pen's position on the base line, in units
  Vec2 size;
  bool coloured = false;  // has colours of its own (e.g. emoji), so draw it in white
};

// All text is bold. Labels without Chinese letters use a plainer font, `figures`.
enum class Face : uint8_t { letters, figures };

class Font : public Record {
 public:
  struct Style {
    int size = 24;
    Face face = Face::letters;
    float outline = 0;  // thickness in units, for the picture of the outline; 0 = the letter itself
    float zoom = 1;     // scale at which the letter is seen; its picture gets enough pixels for that
    bool operator==(const Style&) const = default;
  };

  explicit Font(std::string name = "default") : name(std::move(name)) {}
  static Ref<Font> standard();

  std::string name;

  // The width of a letter, in whole units, so that letters stand on whole pixels.
  virtual int advance(char32_t letter, int size, Face face = Face::letters) const;
  virtual const Glyph& glyph(char32_t letter, const Style& style) const;
  static int lineHeight(int size) { return (size * 5 + 3) / 4; }  // the same for all fonts; their own heights differ
  static int baseLine(int size) { return (size + 2) / 4; }        // height above the lower edge of the line
  void prepare(const std::string& text, int size) {}  // does nothing: letters are made when they are first drawn
};

// A font whose letters are sprites of an atlas, for the numbers of damage and scores. Each sprite is named `prefix` and
// the letter. It is shown as high as the font size, in its own colours.
class PictureFont : public Font {
 public:
  PictureFont(Ref<Atlas> atlas, std::string prefix);
  int advance(char32_t letter, int size, Face face = Face::letters) const override;
  const Glyph& glyph(char32_t letter, const Style& style) const override;

 private:
  Ref<AtlasSprite> find(char32_t letter) const;
  Ref<Atlas> atlas_;
  std::string prefix_;
  mutable std::map<std::pair<char32_t, int>, Glyph> glyphs_;
};

}  // namespace game
