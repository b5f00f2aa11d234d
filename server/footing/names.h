// The names that players give themselves and what is theirs. Others read them in the middle of the game's own texts.
#pragma once
#include "defs/rules/names.h"
#include "server/footing/refusal.h"

namespace game::server {

void needGoodName(const std::string& name, Here here = Here::current());
std::string looksOf(const std::string& name);  // without blanks and what has no width: equal if the eye takes them so
bool isTakenForTheTown(const std::string& name);  // whose people sign their mails with nothing but theirs

}  // namespace game::server
