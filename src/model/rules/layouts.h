// Room layouts ("blueprints"): which pieces they contain, where these may stand, and how the picture is framed.
#pragma once
#include "engine/scene/values.h"
#include "model/beans/belongings/blueprint.h"
#include "model/rules/room_plan.h"

namespace game {

namespace Layouts {

inline constexpr int pageSize = 6;  // layouts on a page of the public lists
enum Order { byRating, byTime };

// ---- from a player's record

bool isShareable(int type, int id);  // false for counters, trees and prizes, which can't be copied
// A layout with author, floor and size, but without furniture.
Ref<PomBlueprint> blankOf(const GameData& data, bool upstairs);

Ref<PomBlueprint> of(const GameData& data, bool upstairs);  // the upper floor's layout includes the front of the house

// ---- reading a layout. It comes from another player, so anything in it can be wrong.

bool isUpstairs(const PomBlueprint& layout);
byte floorOf(const PomBlueprint& layout);
RoomPlan planOf(const PomBlueprint& layout);
PiecePlace placeOf(const PomSimpleFurniture& line);
bool hasPlaceFor(const PomBlueprint& layout, const PomSimpleFurniture& line);

// ---- the picture

inline constexpr int pictureWidth = 680, pictureHeight = 450;
inline constexpr float viewHeight = 900;  // height that the picture shows, in units of the map

struct Framing {
  int cellX, cellY;  // the cell nearest to the middle of the picture
  Vec2 shift;        // from that cell to the middle of the picture, in pixels of the map
  float scale;
};
Framing framingOf(const RoomPlan& plan, bool upstairs);

}  // namespace Layouts

}  // namespace game
