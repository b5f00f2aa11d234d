// The names that players give themselves and what is theirs. Others read them in the middle of the game's own texts.
#pragma once
#include <string>

namespace game::server {

bool isPlainName(const std::string& name);     // one line, and no marks that would colour it or put pictures into it
std::string looksOf(const std::string& name);  // without blanks and what has no width: equal if the eye takes them so
bool isTakenForTheTown(const std::string& name);  // whose people sign their mails with nothing but theirs

}  // namespace game::server
