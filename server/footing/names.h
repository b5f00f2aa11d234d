// Checks for the names that players give themselves and what they own. Other players read them in the middle of the
// game's own texts.
#pragma once
#include "defs/rules/names.h"
#include "server/footing/refusal.h"

namespace game::server {

void needGoodName(const std::string& name, Here here = Here::current());
// Equal for names that the eye takes for one: without blanks, punctuation and what has no width, and with all letters
// of one width. A name of nothing but punctuation keeps it.
std::string looksOf(const std::string& name);
// The town's people and the game itself sign their mails and lines with nothing but a name. And a player who is called
// like the deleted ones seems to be gone.
bool isTakenForTheTown(const std::string& name);

}  // namespace game::server
