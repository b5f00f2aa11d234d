// What a played test may do to the server inside the game. tests/play/README.md lists the words.
#pragma once
#include "engine/script/script.h"

namespace game::server {

void teachWords(ScriptState& script);
void teachWordsElsewhere(ScriptState& script);  // those that a game at a server elsewhere can have

}  // namespace game::server
