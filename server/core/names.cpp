#include "server/core/names.h"

#include <unicode/translit.h>
#include <unicode/uspoof.h>

#include "defs/rules/names.h"
#include "server/core/account.h"
#include "server/town/town.h"

namespace game::server {

void needGoodName(const std::string& name, Here here) {
  if (const std::string fault = faultOfName(name); !fault.empty()) refuse(fault + "。", here);
}

// ---- what a name looks like. ICU knows the characters of all scripts

static void failIfWrong(UErrorCode code) {
  if (U_FAILURE(code)) fail(std::string("ICU: ") + u_errorName(code));
}

// Returns a conversion of ICU, e.g. "Hant-Hans" from traditional to simplified characters.
static std::unique_ptr<icu::Transliterator> conversion(const std::string& steps) {
  UErrorCode code = U_ZERO_ERROR;
  UParseError place;
  std::unique_ptr<icu::Transliterator> made(
      icu::Transliterator::createInstance(icu::UnicodeString::fromUTF8(steps), UTRANS_FORWARD, place, code));
  failIfWrong(code);
  return made;
}

// Replaces traditional characters by simplified ones and wide letters by narrow ones, and leaves out accents and what
// can't be seen. The marks of Japanese letters stay, because they make another letter.
static icu::UnicodeString plain(const std::string& name) {
  static const auto steps = conversion(
      "Hant-Hans; NFKD; [[:C:][:Z:][:Mn:][:Default_Ignorable_Code_Point:][\\u2800]-[\\u3099\\u309A]] Remove; NFKC");
  icu::UnicodeString text = icu::UnicodeString::fromUTF8(name);
  steps->transliterate(text);
  return text;
}

// Stars, hearts and similar signs don't count as punctuation, because they make two names look different.
static void removePunctuation(icu::UnicodeString& text) {
  static const auto step = conversion("[[:P:][:S:]-[:So:]] Remove");
  step->transliterate(text);
}

// Replaces letters that look alike by the same one, e.g. 0 by O and Cyrillic А by Latin A.
static icu::UnicodeString withoutTwins(const icu::UnicodeString& text) {
  UErrorCode code = U_ZERO_ERROR;
  static USpoofChecker* const checker = uspoof_open(&code);
  icu::UnicodeString same;
  uspoof_getSkeletonUnicodeString(checker, 0, text, same, &code);
  failIfWrong(code);
  return same;
}

std::string looksOf(const std::string& name) {
  const icu::UnicodeString seen = plain(name);
  icu::UnicodeString letters = seen;
  removePunctuation(letters);
  letters = withoutTwins(letters);
  removePunctuation(letters);  // some letters look like punctuation, e.g. 丶
  std::string looks;
  return (letters.isEmpty() ? seen : letters).toUTF8String(looks);
}

bool isTakenForTheTown(const std::string& name) {
  // 栗子 shows newcomers round.
  static const std::vector<std::string> others = {kDeletedName, "系统", "管理员", "栗子"};
  const auto lettersSeen = [](const std::string& one) { return lettersOf(looksOf(one)); };
  const auto isSame = [&, letters = lettersSeen(name)](const std::string& taken) {
    return lettersSeen(taken) == letters;
  };
  return std::ranges::any_of(others, isSame) || std::ranges::any_of(residents(), isSame, &Resident::name);
}

}  // namespace game::server
