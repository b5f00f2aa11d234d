#include "server/footing/names.h"

#include "engine/text/markup.h"
#include "engine/values/texts.h"
#include "server/town/town.h"

namespace game::server {

// Line breaks, and what turns the direction of the text round it.
static bool isControl(char32_t letter) {
  return letter < U' ' || (letter >= 0x7F && letter < 0xA0) || (letter >= 0x2028 && letter <= 0x202E) ||
         (letter >= 0x2066 && letter <= 0x2069);
}

bool isPlainName(const std::string& name) {
  constexpr char beforeAPicture = '@';
  if (withoutMarks(name) != name || name.find(beforeAPicture) != std::string::npos) return false;
  for (size_t at = 0; at < name.size();)
    if (isControl(nextCharacter(name, at))) return false;
  return true;
}

// Without blanks, signs and ornaments, seen or unseen.
static std::string lettersOf(const std::string& name) {
  const auto isBetween = [](char32_t letter, char32_t first, char32_t last) {
    return letter >= first && letter <= last;
  };
  std::string letters;
  for (size_t at = 0; at < name.size();) {
    const char32_t letter = nextCharacter(name, at);
    const bool isChinese = isBetween(letter, 0x3400, 0x9FFF) || isBetween(letter, 0x20000, 0x3FFFF);
    const bool isLatin = letter < 0x80 && std::isalnum(int(letter));
    if (isChinese || isLatin) append(letters, letter);
  }
  return letters;
}

bool isTakenForTheTown(const std::string& name) {
  return std::ranges::any_of(residents(), [letters = lettersOf(name)](auto& one) { return letters == one.name; });
}

}  // namespace game::server
