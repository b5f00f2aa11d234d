// Every resting girl asks in every tick how good the staff room is, and the answer takes a walk through all furniture.
// No piece moves while ticks run: as long as one of these lives, the first answer holds. See map_queries.cpp.
#pragma once

namespace game {

struct StillFurniture {
  StillFurniture();
  StillFurniture(const StillFurniture&) = delete;
  ~StillFurniture();
};

}  // namespace game
