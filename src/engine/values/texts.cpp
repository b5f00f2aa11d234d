#include "engine/values/texts.h"

#include <map>

#include "engine/core/failure.h"

namespace game {

char32_t nextCharacter(std::string_view text, size_t& at) {
  const auto byteAt = [&](size_t i) { return i < text.size() ? uint8_t(text[i]) : 0; };
  const uint8_t first = byteAt(at++);
  if (first < 0x80) return first;
  if (first < 0xC2 || first >= 0xF5) return 0xFFFD;
  int more = 1;  // how many bytes follow the first
  if (first >= 0xE0) more = 2;
  if (first >= 0xF0) more = 3;
  char32_t character = first & (0x3F >> more);
  for (int i = 0; i < more; ++i) {
    const uint8_t next = byteAt(at);
    if ((next & 0xC0) != 0x80) return 0xFFFD;
    character = character << 6 | (next & 0x3F);
    ++at;
  }
  static constexpr char32_t least[] = {0, 0x80, 0x800, 0x10000};
  const bool half = character >= 0xD800 && character < 0xE000;
  return character < least[more] || character > 0x10FFFF || half ? 0xFFFD : character;
}

void append(std::string& text, char32_t character) {
  if (character < 0x80) {
    text += char(character);
  } else if (character < 0x800) {
    text += {char(0xC0 | character >> 6), char(0x80 | (character & 0x3F))};
  } else if (character < 0x10000) {
    text += {char(0xE0 | character >> 12), char(0x80 | (character >> 6 & 0x3F)), char(0x80 | (character & 0x3F))};
  } else {
    text += {char(0xF0 | character >> 18), char(0x80 | (character >> 12 & 0x3F)), char(0x80 | (character >> 6 & 0x3F)),
             char(0x80 | (character & 0x3F))};
  }
}

std::string repaired(std::string_view text) {
  std::string result;
  for (size_t at = 0; at < text.size();) append(result, nextCharacter(text, at));
  return result;
}

static int units(char32_t c) { return c > 0xFFFF ? 2 : 1; }

int length16(std::string_view text) {
  int length = 0;
  for (size_t at = 0; at < text.size();) length += units(nextCharacter(text, at));
  return length;
}

std::string cut16(std::string_view text, int from, int count) {
  std::string result;
  int unit = 0;
  for (size_t at = 0; at < text.size();) {
    const char32_t c = nextCharacter(text, at);
    if (unit >= from && unit + units(c) <= from + count) append(result, c);
    unit += units(c);
  }
  return result;
}

std::vector<std::string> split(std::string_view text, std::string_view separator) {
  std::vector<std::string> pieces;
  for (size_t at = 0;;) {
    const size_t end = text.find(separator, at);
    pieces.emplace_back(text.substr(at, end - at));
    if (end == text.npos) return pieces;
    at = end + separator.size();
  }
}

std::string replaced(std::string text, std::string_view from, std::string_view to) {
  if (from.empty()) return text;
  for (size_t at = text.find(from); at != text.npos; at = text.find(from, at + to.size()))
    text.replace(at, from.size(), to);
  return text;
}

std::string trimmed(std::string_view text) {
  const size_t first = text.find_first_not_of(" \t\r\n");
  if (first == text.npos) return "";
  return std::string(text.substr(first, text.find_last_not_of(" \t\r\n") - first + 1));
}

Colour parseColour(std::string_view text) {
  static const std::map<std::string_view, std::string_view> names = {
      {"red", "ff0000"},    {"cyan", "00ffff"},   {"blue", "0000ff"},  {"darkblue", "0000a0"}, {"lightblue", "add8e6"},
      {"purple", "800080"}, {"yellow", "ffff00"}, {"lime", "00ff00"},  {"fuchsia", "ff00ff"},  {"white", "ffffff"},
      {"silver", "c0c0c0"}, {"grey", "808080"},   {"black", "000000"}, {"orange", "ffa500"},   {"brown", "a52a2a"},
      {"maroon", "800000"}, {"green", "008000"},  {"olive", "808000"}, {"navy", "000080"},     {"teal", "008080"},
      {"aqua", "00ffff"},   {"magenta", "ff00ff"}};
  std::string digits;
  if (const auto found = names.find(text); found != names.end())
    digits = found->second;
  else
    digits = text.starts_with('#') ? text.substr(1) : text;
  if (text.starts_with('#') && (digits.size() == 3 || digits.size() == 4)) {
    std::string doubled;
    for (char c : digits) doubled += {c, c};
    digits = doubled;
  }
  if (digits.size() == 6) digits += "ff";
  if (digits.size() != 8 || digits.find_first_not_of("0123456789abcdefABCDEF") != digits.npos)
    fail("\"" + std::string(text) + "\" is no colour");
  const auto part = [&](size_t i) { return float(std::stoi(digits.substr(i, 2), nullptr, 16)) / 255; };
  return {part(0), part(2), part(4), part(6)};
}

}  // namespace game
