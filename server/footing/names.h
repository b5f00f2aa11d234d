// The names that players give themselves and what is theirs. Others read them in the middle of the game's own texts.
#pragma once
#include "defs/rules/names.h"
#include "server/footing/refusal.h"

namespace game::server {

void needGoodName(const std::string& name, Here here = Here::current());
// Without blanks and what has no width, and with all letters of one width: equal if the eye takes them so.
std::string looksOf(const std::string& name);
// Its people sign their mails with nothing but their names. And who is called like deleted players seems to be gone.
bool isTakenForTheTown(const std::string& name);

}  // namespace game::server
