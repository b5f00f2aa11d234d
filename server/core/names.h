// Checks for the names that players give themselves and what they own. Other players read them in the middle of the
// game's own texts.
#pragma once
#include "defs/rules/names.h"
#include "server/core/refusal.h"

namespace game::server {

void needGoodName(const std::string& name, Here here = Here::current());
// Returns what a name looks like, so that two names which players could confuse compare equal: 店长1003 and 店長l0O3.
// Blanks, punctuation and invisible letters are left out. A name of nothing but punctuation keeps it. Profiles are
// listed by it, so after a change of it `renewProfileLists` has to list them anew.
std::string looksOf(const std::string& name);
// Whether the name belongs to the town's characters, to the game itself or to deleted players. Their mails and chat
// lines are signed with nothing but a name, so no player may take it.
bool isTakenForTheTown(const std::string& name);

}  // namespace game::server
