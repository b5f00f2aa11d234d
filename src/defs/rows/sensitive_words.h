// The filter that every text of a player passes before others see it.
#pragma once
#include "defs/reading/cells.h"

namespace game {

struct SensitiveWordsBean : Record {
  std::string Word;
  int Lv = 0;
};

struct SensitiveWords {
  static inline Rows<SensitiveWordsBean> datas;

  // Names are refused; signs between the letters and disguised digits don't help.
  static bool containIllegalWord(const std::string& content);
  static std::string wordIn(const std::string& content);               // the one for which it is refused, if it is
  static bool containIllegalWord2(const std::string& content);         // for scripts; "＆" still parts words
  static bool containIllegalWord(const Array<std::string>& contents);  // as they are written

  // Messages are masked with "***".
  static std::string replaceIllegalWord(const std::string& content);        // as they are written
  static std::string replaceIllegalWord2Level(const std::string& content);  // untouched if it holds no such word
};

}  // namespace game
