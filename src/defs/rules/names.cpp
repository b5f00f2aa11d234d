#include "defs/rules/names.h"

#include "defs/rows/sensitive_words.h"
#include "engine/text/markup.h"
#include "engine/values/texts.h"
#include "text/names/account.h"

namespace game {

// Line breaks, and characters that change the direction of the text around them.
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

// Whether the name has characters that no keyboard types, but that look just like common ones. With them somebody could
// imitate the name of another player or of an official.
static bool hasTwinLetters(const std::string& name) {
  static constexpr std::pair<char32_t, char32_t> twins[] = {{0x2E80, 0x2FDF}, {0xF900, 0xFAFF}, {0x2F800, 0x2FA1F}};
  for (size_t at = 0; at < name.size();) {
    const char32_t letter = nextCharacter(name, at);
    if (std::ranges::any_of(twins, [=](auto& range) { return letter >= range.first && letter <= range.second; }))
      return true;
  }
  return false;
}

std::string onOneLine(const std::string& text) {
  std::string line;
  for (size_t at = 0; at < text.size();) {
    const char32_t letter = nextCharacter(text, at);
    append(line, isControl(letter) ? U' ' : letter);
  }
  return line;
}

std::string lettersOf(const std::string& name) {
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

// Finds "customer service" or "official" in a name. Players would believe somebody with such a name who asks for their
// password. In messages the words are harmless. 客服务 is allowed: it is only a part of "serving guests".
static std::string officeIn(const std::string& name) {
  const std::string letters = replaced(lettersOf(name), "客服务", "");
  for (const char* office : {"客服", "官方"})
    if (letters.find(office) != std::string::npos) return office;
  return "";
}

static std::string refusalOf(const std::string& word) {
  return word.empty() ? "" : textOf(SettingText::sensitiveWord) + "“" + word + "”";
}

std::string faultOfName(const std::string& name) {
  if (!isPlainName(name)) return "不能使用@、颜色标记和换行";
  if (hasTwinLetters(name)) return "有的字不能用在名字里，换一个吧";
  const std::string office = officeIn(name);
  return office.empty() ? faultOfText(name) : refusalOf(office);
}

std::string faultOfText(const std::string& text) { return refusalOf(SensitiveWords::wordIn(text)); }

}  // namespace game
