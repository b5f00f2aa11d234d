#include "server/town/furnisher.h"

#include "defs/rows/furniture.h"
#include "server/core/item_storage.h"

namespace game::server {

void setRoomSize(GameData& data, const Expand_RestaurantBean& size) {
  data.restaurantXTileSum = size.AreaXTileSum;
  data.restaurantYTileSum = size.AreaYTileSum;
  data.staffRoomXTileSum = size.StaffRoomAreaXTileSum;
  data.staffRoomYTileSum = size.StaffRoomAreaYTileSum;
}

Furnisher::Furnisher(GameData& data, byte floor) : room(RoomPlan(data).room(floor)), data_(data), floor_(floor) {}

void Furnisher::shell(Design tile, Design otherTile, Design wall) {
  for (int x = room.left; x <= room.right; ++x)
    for (int y = room.front; y <= room.back; ++y) put({(x + y) % 2 == 0 ? tile : otherTile, x, y});
  for (int y = room.front; y <= room.back; ++y) put({wall, room.left - 1, y, upperLeft});
  for (int x = RoomPlan(data_).rightWall(floor_).left; x <= room.right; ++x) put({wall, x, room.back + 1, upperRight});
}

void Furnisher::put(const Placed& piece) {
  data_.storageFurnitureList.add(make<StorageFurniture>(piece.design.id, data_.getNextUID(), byte(piece.design.type),
                                                        floor_, byte(piece.x), byte(piece.y), piece.facing));
  giveLastingCard(*data_.storageFurnitureList.last());
}

bool Furnisher::putIfFree(const Placed& piece, const Area& within) {
  const std::vector<Cell> cells = cellsOf(piece);
  const auto isTaken = [&](const Cell& cell) { return taken_.contains(cell); };
  if (!within.has(footprintOf(piece)) || std::ranges::any_of(cells, isTaken)) return false;
  taken_.insert(cells.begin(), cells.end());
  put(piece);
  return true;
}

Area Furnisher::footprintOf(const Placed& piece) {
  return PiecePlace{piece.design.type, piece.design.id, piece.x, piece.y, piece.facing}.footprint();
}

std::vector<Furnisher::Cell> Furnisher::cellsOf(const Placed& piece) {
  const Area area = footprintOf(piece);
  std::vector<Cell> cells;
  for (int x = area.left; x <= area.right; ++x)
    for (int y = area.front; y <= area.back; ++y) cells.push_back({x, y, piece.design.type == Statics::TYPE_F_CARPET});
  return cells;
}

}  // namespace game::server
