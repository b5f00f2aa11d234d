// What a played test may do to the server inside the game. tests/play/README.md lists the words.
#pragma once
#include "engine/script/script.h"

namespace game::server {

void teachWords(ScriptState& script);

}  // namespace game::server
