// Marks in texts. [rrggbb] and [rrggbbaa] set the colour until the next one or [-], [aa] the opacity. [i], [u] and [s]
// mean italic, underlined and struck through; they end with [/i], [/u] and [/s]. [b] and [c] have no effect (all
// letters are bold). [url=x]...[/url] is a link. Any other bracket is text.
#pragma once
#include <string>
#include <vector>

#include "engine/scene/values.h"

namespace game {

struct MarkedLetter {
  char32_t letter = 0;
  Colour colour;           // set by marks; its alpha is multiplied with that of the label
  bool ownColour = false;  // `colour` replaces the label's colour
  bool italic = false, underlined = false, struck = false;
  int link = -1;
};

struct MarkedText {
  std::vector<MarkedLetter> letters;
  std::vector<std::string> links;
};

MarkedText readMarks(std::string_view text, bool marks = true);  // with `marks` off, brackets are text
std::string withoutMarks(std::string_view text);

}  // namespace game
