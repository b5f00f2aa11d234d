/*
 * Finds and replaces forbidden words in players' texts. The checks of a single text first bring it
 * to a plain form and then search it for each word of the table; the check of several texts and
 * `replaceIllegalWord` skip that step. The table's words are compared as stored, so a word is
 * found in a plain text only if it is written in plain form itself.
 */
#include "defs/rows/sensitive_words.h"

#include <array>

#include "engine/values/texts.h"

namespace game {

// Signs that players write between the letters of a forbidden word, and figures that they write instead of plain
// digits. Capitals count as small letters.
static const std::u32string removedSigns = U"*&-+= \u3000#~,%，。（）():：";
// A sign's index in its set is its value, so each set must run from zero to nine: "③" stands at
// index 3.
static const std::array<std::u32string, 8> digits = {
    U"0123456789", U"⑩①②③④⑤⑥⑦⑧⑨",           U"㈩㈠㈡㈢㈣㈤㈥㈦㈧㈨", U"⑽⑴⑵⑶⑷⑸⑹⑺⑻⑼",
    U"⒑⒈⒉⒊⒋⒌⒍⒎⒏⒐", U"０１２３４５６７８９", U"零一二三四五六七八九", U"零壹贰叁肆伍陆柒捌玖"};

static std::string plain(const std::string& text, bool joinsAtFullWidthAnd) {
  std::string result;
  for (size_t at = 0; at < text.size();) {
    char32_t sign = nextCharacter(text, at);
    if (removedSigns.find(sign) != std::u32string::npos || (joinsAtFullWidthAnd && sign == U'＆')) continue;
    // Capitals come before the "o" below, so that "O" also ends as "0". "A-１ O" becomes "a10".
    if (sign >= U'A' && sign <= U'Z') sign += U'a' - U'A';
    if (sign == U'o') sign = U'0';
    for (auto& set : digits) {
      const size_t digit = set.find(sign);
      if (digit != std::u32string::npos) sign = U'0' + char32_t(digit);
    }
    append(result, sign);
  }
  return result;
}

static Ref<SensitiveWordsBean> firstIn(const std::string& text) {
  return firstRow(SensitiveWords::datas, [&](auto& word) { return text.find(word.Word) != std::string::npos; });
}
static bool holdsWord(const std::string& text) { return bool(firstIn(text)); }

std::string SensitiveWords::wordIn(const std::string& content) {
  const Ref<SensitiveWordsBean> word = firstIn(plain(content, true));
  return word ? word->Word : "";
}
bool SensitiveWords::containIllegalWord(const std::string& content) { return holdsWord(plain(content, true)); }
bool SensitiveWords::containIllegalWord2(const std::string& content) { return holdsWord(plain(content, false)); }
bool SensitiveWords::containIllegalWord(const Array<std::string>& contents) {
  for (auto& content : contents)
    if (holdsWord(content)) return true;
  return false;
}

std::string SensitiveWords::replaceIllegalWord(const std::string& content) {
  std::string text = content;
  // Words are replaced in table order, so later ones search a text that may already hold "***".
  for (auto& word : datas)
    if (!word->Word.empty()) text = replaced(text, word->Word, "***");
  return text;
}

// After a hit the whole message comes back in plain form, without its spaces and capitals, and not
// just with the word replaced.
std::string SensitiveWords::replaceIllegalWord2Level(const std::string& content) {
  return containIllegalWord(content) ? replaceIllegalWord(plain(content, true)) : content;
}

}  // namespace game
