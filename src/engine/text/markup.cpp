#include "engine/text/markup.h"

#include <algorithm>
#include <cctype>

#include "engine/values/texts.h"

namespace game {

static bool isHex(std::string_view text) {
  return std::ranges::all_of(text, [](char c) { return std::isxdigit(uint8_t(c)) != 0; });
}

// Applies a mark to `style`; false if it isn't a mark.
static bool readMark(std::string_view mark, MarkedLetter& style, std::vector<std::string>& links) {
  if (mark == "-") {
    style.colour = {};
    style.ownColour = false;
    return true;
  }
  if (mark.starts_with("url=")) {
    style.link = int(links.size());
    links.emplace_back(mark.substr(4));
    return true;
  }
  if (mark == "/url") {
    style.link = -1;
    return true;
  }
  const bool on = !mark.starts_with("/");
  const std::string_view name = on ? mark : mark.substr(1);
  if (name.size() == 1) {
    switch (name[0]) {
      case 'b':
      case 'i': style.italic = on; return true;
      case 'u': style.underlined = on; return true;
      case 's': style.struck = on; return true;
      case 'c': return true;
      default: return false;
    }
  }
  if (!on || !isHex(mark)) return false;
  if (mark.size() == 2) {
    style.colour.a = float(std::stoi(std::string(mark), nullptr, 16)) / 255;
    return true;
  }
  if (mark.size() != 6 && mark.size() != 8) return false;
  const float alpha = style.colour.a;
  style.colour = parseColour(mark);
  if (mark.size() == 6) style.colour.a = alpha;
  style.ownColour = true;
  return true;
}

MarkedText readMarks(std::string_view text, bool marks) {
  MarkedText result;
  MarkedLetter style;
  for (size_t at = 0; at < text.size();) {
    if (marks && text[at] == '[') {
      const size_t end = text.find(']', at);
      if (end != text.npos && readMark(text.substr(at + 1, end - at - 1), style, result.links)) {
        at = end + 1;
        continue;
      }
    }
    style.letter = nextCharacter(text, at);
    if (style.letter != '\r') result.letters.push_back(style);
  }
  return result;
}

std::string withoutMarks(std::string_view text) {
  std::string result;
  for (const MarkedLetter& letter : readMarks(text).letters) append(result, letter.letter);
  return result;
}

}  // namespace game
