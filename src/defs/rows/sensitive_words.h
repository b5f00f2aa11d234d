// The filter for forbidden words. Every text of a player passes it before others see it.
#pragma once
#include "defs/reading/cells.h"

namespace game {

struct SensitiveWordsBean : Record {
  std::string Word;
  int Lv = 0;
};

struct SensitiveWords {
  static inline Rows<SensitiveWordsBean> datas;

  // For names, which are then refused. Signs between the letters and disguised digits don't help.
  static bool containIllegalWord(const std::string& content);
  static std::string wordIn(const std::string& content);  // the forbidden word; empty if there is none
  // For scripts; finds no word that has a "＆" between its letters.
  static bool containIllegalWord2(const std::string& content);
  static bool containIllegalWord(const Array<std::string>& contents);  // compares the texts exactly as they are

  // For messages: replaces forbidden words by "***".
  static std::string replaceIllegalWord(const std::string& content);        // compares the text exactly as it is
  static std::string replaceIllegalWord2Level(const std::string& content);  // unchanged if it has no forbidden word
};

}  // namespace game
