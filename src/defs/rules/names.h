// Checks the names that players choose, and lines that others can read. They are shown in the middle of the game's own
// texts.
#pragma once
#include <string>

namespace game {

inline constexpr const char* kUnnamedCafe = "绒铃";  // the name of a restaurant until its owner chooses one

bool isPlainName(const std::string& name);       // one line, without marks that colour it or insert pictures
std::string lettersOf(const std::string& name);  // only its letters and digits
// For the server's log, where a line break would make it look like several lines.
std::string onOneLine(const std::string& text);

// What is wrong with a text, in words for the player; empty if nothing is. Lines of text may have marks.
std::string faultOfName(const std::string& name);
std::string faultOfText(const std::string& text);

}  // namespace game
