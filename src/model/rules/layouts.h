// The house in a blueprint: which pieces a layout holds, where they may lie, and how its picture is framed.
#pragma once
#include "engine/scene/values.h"
#include "model/beans/belongings/blueprint.h"
#include "model/rules/room_plan.h"

namespace game {

namespace Layouts {

inline constexpr int pageSize = 6;  // of the public lists
enum Order { byRating, byTime };

// ---- from a player's record

bool isShareable(int type, int id);                              // counters, trees and prizes are their owner's alone
Ref<PomBlueprint> blankOf(const GameData& data, bool upstairs);  // author, floor and size
Ref<PomSimpleFurniture> lineOf(const StorageFurniture& piece);
Ref<PomBlueprint> of(const GameData& data, bool upstairs);  // the front of the house goes with the upper floor

// ---- a layout is another player's word

bool isUpstairs(const PomBlueprint& layout);
byte floorOf(const PomBlueprint& layout);
RoomPlan planOf(const PomBlueprint& layout);
PiecePlace placeOf(const PomSimpleFurniture& line);
bool hasPlaceFor(const PomBlueprint& layout, const PomSimpleFurniture& line);

// ---- the picture

inline constexpr int pictureWidth = 680, pictureHeight = 450;
inline constexpr float viewHeight = 900;  // units that it shows

struct Framing {
  int cellX, cellY;  // the middle of the picture lies beside this cell,
  Vec2 shift;        // by so many of the map's pixels
  float scale;
};
Framing framingOf(const RoomPlan& plan, bool upstairs);

}  // namespace Layouts

}  // namespace game
