// Names that players give themselves and what is theirs, and lines that all can read. They stand in the middle of the
// game's own texts.
#pragma once
#include <string>

namespace game {

inline constexpr const char* kUnnamedCafe = "绒铃";  // until its owner gives it a name

bool isPlainName(const std::string& name);       // one line, and no marks that colour it or put pictures into it
std::string lettersOf(const std::string& name);  // without signs and ornaments
std::string onOneLine(const std::string& text);  // as a host may read it: it can't pass for more than one

// What is wrong, in the player's words; empty if nothing is. Lines of text may have marks.
std::string faultOfName(const std::string& name);
std::string faultOfText(const std::string& text);

}  // namespace game
