#include "model/rules/layouts.h"

#include "defs/rules/furniture_traits.h"
#include "model/beans/people/user.h"

namespace game::Layouts {

// ---- from a player's record

bool isShareable(int type, int id) {
  using namespace Statics;
  if (type != TYPE_DECO) return !traitsOf(type) || traitsOf(type)->isInBlueprints;
  const Ref<FurnitureDefBean> design = GameData::getFurnitureDef(type, id);
  return design && (design->salesType || design->zhutiid != -1);
}

Ref<PomBlueprint> blankOf(const GameData& data, bool upstairs) {
  const auto layout = make<PomBlueprint>();
  layout->userId = data.userData->userId;
  layout->userNickname = data.userData->nick_name;
  layout->type = upstairs ? PomBlueprint::BLUEPRINT_TYPE_STAFFROOM : PomBlueprint::BLUEPRINT_TYPE_CAFE;
  layout->area_x = upstairs ? data.staffRoomXTileSum : data.restaurantXTileSum;
  layout->area_y = upstairs ? data.staffRoomYTileSum : data.restaurantYTileSum;
  return layout;
}

static Ref<PomSimpleFurniture> simplePieceOf(const StorageFurniture& piece) {
  const auto line = make<PomSimpleFurniture>();
  line->type = piece.type;
  line->id = piece.id;
  line->tileX = piece.tileX;
  line->tileY = piece.tileY;
  line->direct = piece.direct;
  return line;
}

Ref<PomBlueprint> of(const GameData& data, bool upstairs) {
  const Ref<PomBlueprint> layout = blankOf(data, upstairs);
  const auto take = [&](byte floor, bool fronts) {
    for (const Ref<StorageFurniture>& piece : data.storageFurnitureList) {
      const bool isFront = piece->type == Statics::TYPE_F_OUTWALL;
      if (piece->useType != floor || isFront != fronts) continue;
      if (isShareable(piece->type, piece->id)) layout->furnitures.add(simplePieceOf(*piece));
    }
  };
  take(floorOf(*layout), false);
  if (upstairs) take(StorageFurniture::USE_IN_CAFE, true);
  return layout;
}

// ---- reading a layout. It comes from another player, so anything in it can be wrong.

bool isUpstairs(const PomBlueprint& layout) { return layout.type != PomBlueprint::BLUEPRINT_TYPE_CAFE; }

byte floorOf(const PomBlueprint& layout) { return RoomPlan::floor(isUpstairs(layout)); }

RoomPlan planOf(const PomBlueprint& layout) {
  const int around = isUpstairs(layout) ? RoomPlan::balconyWidth : 0;
  return {layout.area_x + around, layout.area_y + around};
}

PiecePlace placeOf(const PomSimpleFurniture& line) { return {line.type, line.id, line.tileX, line.tileY, line.direct}; }

bool hasPlaceFor(const PomBlueprint& layout, const PomSimpleFurniture& line) {
  if (line.type == Statics::TYPE_F_OUTWALL) return isUpstairs(layout) && GameData::getFurnitureDef(line.type, line.id);
  return planOf(layout).hasPlaceFor(placeOf(line), floorOf(layout));
}

// ---- the picture

Framing framingOf(const RoomPlan& plan, bool upstairs) {
  constexpr float filledHeight = 800, filledWidth = 1320, cellHeight = 60, halfCellWidth = 60;
  const CellArea house = plan.room(StorageFurniture::USE_IN_CAFE);
  const CellArea room = upstairs ? plan.room(StorageFurniture::USE_IN_STAFFROOM) : house;
  const int columns = house.right - house.left + 1, rows = house.back - house.front + 1;
  const float walls = upstairs ? 360 : 180;  // above the floor; upstairs the house below adds its own
  const float height = float(rows) * cellHeight + walls;
  const float width = float(columns + rows) * halfCellWidth;
  const int cellX = room.left - 1 + (room.right - room.left + 1) / 2;
  const int cellY = room.front + (room.back - room.front + 1) / 2;
  const float cellsAside = float(room.left + room.right + room.front + room.back) / 2 - float(cellX + cellY);
  const float upwards = upstairs ? -150 : 100;
  return {.cellX = cellX,
          .cellY = cellY,
          .shift = {cellsAside * halfCellWidth, upwards},
          .scale = std::min(filledHeight / height, filledWidth / width)};
}

}  // namespace game::Layouts
