// Letters: how wide they are, which needs no drawing, and their pictures on the shared sheets.
#pragma once
#include <map>
#include <string>

#include "engine/core/core.h"
#include "engine/draw/atlas.h"

namespace game {

struct Glyph {
  Region picture;  // no sheet: nothing to be seen
  Vec2 corner;     // lower left, from the pen on the base line, in units of the font size asked for
  Vec2 size;
  bool coloured = false;  // a small picture of its own colours: drawn in white
};

// The house style: everything in bold, and labels without Chinese letters in a plainer face.
enum class Face : uint8_t { letters, figures };

class Font : public Record {
 public:
  struct Style {
    int size = 24;
    Face face = Face::letters;
    float outline = 0;  // thickness of the rim round the letter, in units; 0 = the letter itself
    float zoom = 1;     // how large it is seen: its picture has the pixels for that
    bool operator==(const Style&) const = default;
  };

  explicit Font(std::string name = "default") : name(std::move(name)) {}
  static Ref<Font> standard();

  std::string name;

  // In whole units, so that letters stand on whole pixels.
  virtual int advance(char32_t letter, int size, Face face = Face::letters) const;
  virtual const Glyph& glyph(char32_t letter, const Style& style) const;
  static int lineHeight(int size) { return (size * 5 + 3) / 4; }  // fonts disagree on theirs
  static int baseLine(int size) { return (size + 2) / 4; }        // above the lower edge of the line
  void prepare(const std::string& text, int size) {}              // letters are made when first drawn
};

// Letters that are sprites of an atlas, each named `prefix` and the letter: the numbers of blows and scores. As high as
// the font size, in their own colours.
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
