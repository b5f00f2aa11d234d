// The functions with which test scripts control the server inside the game. tests/play/README.md lists them.
#pragma once
#include "engine/script/script.h"

namespace game::server {

void defineServerFunctions(ScriptState& script);
void defineFunctionsOfJoinedServer(ScriptState& script);  // those for a game that plays on a server elsewhere

}  // namespace game::server
