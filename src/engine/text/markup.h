// Marks inside texts: [rrggbb] [rrggbbaa] colour until the next or [-], [aa] opacity, [i] [u] [s] with [/i] ..., [b]
// and [c] without effect (all letters are bold), [url=x]...[/url]. Any other bracket is text.
#pragma once
#include <string>
#include <vector>

#include "engine/scene/values.h"

namespace game {

struct MarkedLetter {
  char32_t letter = 0;
  Colour colour;           // of the marks; alpha multiplies with the label's
  bool ownColour = false;  // takes the place of the label's colour
  bool italic = false, underlined = false, struck = false;
  int link = -1;
};

struct MarkedText {
  std::vector<MarkedLetter> letters;
  std::vector<std::string> links;
};

MarkedText readMarks(std::string_view text, bool marks = true);  // without marks all is text
std::string withoutMarks(std::string_view text);

}  // namespace game
