// Arranging furniture, floor and walls.
#pragma once

namespace game::Decoration {

void begin();        // with the furniture
bool dragtest();     // `JJConfigNode::dragtest`: the finger moves a piece, not the map
void endTeaching();  // `JJConfigNode`: setteach(false), and clearall() if `jinguoconfig`

}  // namespace game::Decoration
