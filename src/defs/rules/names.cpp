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

std::string faultOfName(const std::string& name) {
  return isPlainName(name) ? faultOfText(name) : "不能使用@、颜色标记和换行";
}

std::string faultOfText(const std::string& text) {
  const std::string word = SensitiveWords::wordIn(text);
  return word.empty() ? "" : wordsOf(SettingText::sensitiveWord) + "“" + word + "”";
}

}  // namespace game
