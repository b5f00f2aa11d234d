// The functions with which test scripts control the server inside the game. tests/play/lib/server.lua gives them the
// names that tests/play/README.md lists.
#pragma once
#include "engine/script/script.h"

namespace game::server {

void defineServerFunctions(ScriptState& script);
void defineComparing(ScriptState& script);  // only what also works in a game at a server elsewhere

}  // namespace game::server
