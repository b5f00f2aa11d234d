#include "defs/rules/names.h"

#include "defs/rows/sensitive_words.h"
#include "engine/text/markup.h"
#include "engine/values/texts.h"
#include "text/names/account.h"

namespace game {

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

// No keyboard types them, but they look just like letters that everybody has: with them somebody could take another's
// name, or an office's.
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

// "Customer service" and "official": who is called so is believed when he asks for a password. In a line the words are
// harmless, and 客服务 is only a part of serving guests.
static std::string officeIn(const std::string& name) {
  const std::string letters = replaced(lettersOf(name), "客服务", "");
  for (const char* office : {"客服", "官方"})
    if (letters.find(office) != std::string::npos) return office;
  return "";
}

static std::string refusalOf(const std::string& word) {
  return word.empty() ? "" : wordsOf(SettingText::sensitiveWord) + "“" + word + "”";
}

std::string faultOfName(const std::string& name) {
  if (!isPlainName(name)) return "不能使用@、颜色标记和换行";
  if (hasTwinLetters(name)) return "有的字不能用在名字里，换一个吧";
  const std::string office = officeIn(name);
  return office.empty() ? faultOfText(name) : refusalOf(office);
}

std::string faultOfText(const std::string& text) { return refusalOf(SensitiveWords::wordIn(text)); }

}  // namespace game
