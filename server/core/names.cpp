#include "server/core/names.h"

#include <set>

#include "defs/rules/names.h"
#include "engine/values/texts.h"
#include "server/core/account.h"
#include "server/town/town.h"

namespace game::server {

void needGoodName(const std::string& name, Here here) {
  if (const std::string fault = faultOfName(name); !fault.empty()) refuse(fault + "。", here);
}

using Ranges = std::initializer_list<std::pair<char32_t, char32_t>>;

static bool isWithin(const Ranges& ranges, char32_t letter) {
  return std::ranges::any_of(ranges, [=](auto& range) { return letter >= range.first && letter <= range.second; });
}

// Whether the letter can't be seen: blanks, letters without width, and those that no font has a picture of.
static bool isUnseen(char32_t letter) {
  static constexpr Ranges ranges = {
      {0, U' '},        {0x7F, 0xA0},     {0xAD, 0xAD},       {0x300, 0x36F},   {0x61C, 0x61C},   {0x115F, 0x1160},
      {0x1680, 0x1680}, {0x17B4, 0x17B5}, {0x180B, 0x180F},   {0x2000, 0x200F}, {0x2028, 0x202F}, {0x205F, 0x206F},
      {0x2800, 0x2800}, {0x3000, 0x3000}, {0x3164, 0x3164},   {0xE000, 0xF8FF}, {0xFE00, 0xFE0F}, {0xFEFF, 0xFEFF},
      {0xFFA0, 0xFFA0}, {0xFFF0, 0xFFFB}, {0xE0000, 0x10FFFF}};
  return isWithin(ranges, letter);
}

// Stars, hearts and similar signs don't count as punctuation, because they make two names look different.
static bool isPunctuation(char32_t letter) {
  static constexpr Ranges ranges = {{U'!', U'/'},     {U':', U'@'},     {U'[', U'`'},     {U'{', U'~'},
                                    {0xA1, 0xA9},     {0xAB, 0xB1},     {0xB4, 0xB8},     {0xBB, 0xBF},
                                    {0x2C2, 0x2DF},   {0x2010, 0x205E}, {0x2200, 0x22FF}, {0x3001, 0x3003},
                                    {0x3008, 0x301F}, {0x30FB, 0x30FB}, {0xFE30, 0xFE6F}, {0xFF5F, 0xFF65}};
  return isWithin(ranges, letter);
}

// Chinese keyboards also have a wide form of each Latin letter and sign. Returns the usual form.
static char32_t narrow(char32_t letter) {
  constexpr char32_t firstWide = 0xFF01, lastWide = 0xFF5E, firstNarrow = U'!';
  return letter >= firstWide && letter <= lastWide ? letter - firstWide + firstNarrow : letter;
}

std::string looksOf(const std::string& name) {
  std::string seen, withoutPunctuation;
  for (size_t at = 0; at < name.size();) {
    const char32_t letter = narrow(nextCharacter(name, at));
    if (isUnseen(letter)) continue;
    append(seen, letter);
    if (!isPunctuation(letter)) append(withoutPunctuation, letter);
  }
  return withoutPunctuation.empty() ? seen : withoutPunctuation;
}

bool isTakenForTheTown(const std::string& name) {
  static const std::set<std::string> others = {kDeletedName, "系统", "管理员", "栗子"};  // 栗子 shows newcomers round
  const std::string letters = lettersOf(name);
  return others.contains(letters) || std::ranges::any_of(residents(), [&](auto& one) { return letters == one.name; });
}

}  // namespace game::server
