#include "model/rules/room_plan.h"

#include "defs/numbers/facings.h"
#include "defs/rules/furniture_traits.h"
#include "model/beans/lists.h"

namespace game {

using Place = FurnitureTraits::Place;

// Cells of the front corners. They stay the same when the house grows.
static constexpr int kRestaurantRight = 25, kRestaurantFront = 25, kStaffRoomRight = 17, kStaffRoomFront = 33;

CellArea PiecePlace::footprint() const {
  const FurnitureDefBean& design = *GameData::getFurnitureDef(type, id);
  const bool turned = isTurned(facing);
  return {x, x + (turned ? design.YTile : design.XTile) - 1, y, y + (turned ? design.XTile : design.YTile) - 1};
}

std::vector<PiecePlace::Claim> PiecePlace::claims(byte floor) const {
  if (floor == StorageFurniture::NOT_IN_USE || !GameData::getFurnitureDef(type, id)) return {};
  const Place place = traitsOf(type)->place;
  if (place == Place::front) return {{floor, int(place), 0, 0}};
  const int stratum = place == Place::screen ? -1 - facing % 2 : int(place);
  std::vector<Claim> all;
  const CellArea cells = footprint();
  for (int cellX = cells.left; cellX <= cells.right; ++cellX)
    for (int cellY = cells.front; cellY <= cells.back; ++cellY) all.push_back({floor, stratum, cellX, cellY});
  return all;
}

// ---- the rooms

static CellArea fromCorner(int x, int y, int width, int depth) { return {x - width + 1, x, y, y + depth - 1}; }

RoomPlan::RoomPlan(int width, int depth)
    : below_(fromCorner(kRestaurantRight, kRestaurantFront, width, depth)),
      above_(fromCorner(kStaffRoomRight, kStaffRoomFront, width - balconyWidth, depth - balconyWidth)),
      counters_(0) {}

RoomPlan::RoomPlan(const GameData& data) {
  below_ = fromCorner(kRestaurantRight, kRestaurantFront, data.restaurantXTileSum, data.restaurantYTileSum);
  above_ = fromCorner(kStaffRoomRight, kStaffRoomFront, data.staffRoomXTileSum, data.staffRoomYTileSum);
  counters_ = countWith(data.storageFurnitureList,
                        [](auto& piece) { return piece.type == Statics::TYPE_VENDING && piece.isPutUp(); });
}

CellArea RoomPlan::room(byte floor) const { return floor == StorageFurniture::USE_IN_CAFE ? below_ : above_; }

CellArea RoomPlan::withBalcony(byte floor) const {
  if (floor == StorageFurniture::USE_IN_CAFE) return below_;
  return {above_.left, above_.right + balconyWidth, above_.front - balconyWidth, above_.back};
}

CellArea RoomPlan::leftWall(byte floor) const {
  const CellArea inside = room(floor);
  return {inside.left - 1, inside.left - 1, inside.front, inside.back};
}

CellArea RoomPlan::rightWall(byte floor) const {
  const CellArea inside = room(floor);
  const int door = floor == StorageFurniture::USE_IN_CAFE ? 0 : doorWidth;
  return {inside.left + door, inside.right, inside.back + 1, inside.back + 1};
}

// ---- where a piece may stand

static bool belongsOn(byte floor, const FurnitureTraits& traits) {
  if (floor == StorageFurniture::USE_IN_CAFE) return traits.floors & FurnitureTraits::below;
  return floor == StorageFurniture::USE_IN_STAFFROOM && traits.floors & FurnitureTraits::above;
}

bool RoomPlan::hasPlaceFor(const PiecePlace& piece, byte floor) const {
  constexpr int farthest = 255;
  if (!GameData::getFurnitureDef(piece.type, piece.id) || piece.facing < lowerLeft || piece.facing > lowerRight)
    return false;
  const FurnitureTraits& traits = *traitsOf(piece.type);
  if (!belongsOn(floor, traits)) return false;
  if (std::min(piece.x, piece.y) < 0 || std::max(piece.x, piece.y) > farthest) return false;
  const CellArea cells = piece.footprint(), anchor{piece.x, piece.x, piece.y, piece.y};
  switch (traits.place) {
    case Place::tile: return room(floor).has(anchor);
    case Place::wallpaper: return leftWall(floor).has(anchor) || rightWall(floor).has(anchor);
    case Place::onWall:
      return (piece.facing == upperLeft && leftWall(floor).has(cells)) ||
             (piece.facing == upperRight && rightWall(floor).has(cells));
    case Place::counter: return piece.y % 2 == 0 && counters(counters_).has(anchor);
    case Place::front: return true;
    case Place::beforeHouse: return false;
    default: return withBalcony(floor).has(cells);
  }
}

// ---- enlarging the house

void RoomPlan::enlarge(GameData& data, bool alongX) {
  ++(alongX ? data.restaurantXTileSum : data.restaurantYTileSum);
  ++(alongX ? data.staffRoomXTileSum : data.staffRoomYTileSum);
  for (const Ref<StorageFurniture>& piece : data.storageFurnitureList) moveWithWall(*piece, alongX);
}

// The same rules as in `JiaJu::kuojian`, which moves the pieces of the restaurant scene.
bool RoomPlan::movesWithWall(const StorageFurniture& piece) {
  if (!piece.isPutUp()) return false;
  const FurnitureTraits* traits = traitsOf(piece.type);
  const bool isOnBalcony = piece.useType == StorageFurniture::USE_IN_STAFFROOM &&
                           (piece.tileX > kStaffRoomRight || piece.tileY < kStaffRoomFront);
  return !traits || !(traits->liesOutside() || (isOnBalcony && traits->staysOnBalcony()));
}

void RoomPlan::moveWithWall(StorageFurniture& piece, bool alongX) {
  if (movesWithWall(piece)) {
    if (alongX)
      --piece.tileX;
    else
      ++piece.tileY;
  }
}

}  // namespace game
