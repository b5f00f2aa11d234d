#include "api/decoration.h"

#include "unbuilt/unwritten.h"

namespace game {

void Decoration::begin() { showUnwritten("Prefabs/vjjconfignode", "装修", "icon_brush"); }

}  // namespace game
