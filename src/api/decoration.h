// Arranging furniture, floor and walls.
#pragma once

namespace game::Decoration {

void begin();  // with the furniture

}  // namespace game::Decoration
