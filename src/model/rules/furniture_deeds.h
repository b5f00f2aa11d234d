// What goals and the restaurant's books hear of furniture, in the game and on the server alike.
#pragma once
#include "defs/numbers/item_types.h"
#include "defs/numbers/monitors.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/lists.h"
#include "model/player/game_data.h"

namespace game::FurnitureDeeds {

// Links a type of furniture to the monitors that hear of buying and of arranging it.
// `Monitor::nothing` stands where no monitor does.
struct OfType {
  int type, bought, arranged;
};
// `ofType` takes the first row that fits, so a second row for the same type would have no effect.
inline constexpr OfType byType[] = {
    {Statics::TYPE_TABLE, 40, 70},
    {Statics::TYPE_CHAIR, 41, 71},
    {Statics::TYPE_KITCHEN, 42, 72},
    {Statics::TYPE_CONTAINER, 43, 73},
    {Statics::TYPE_FLOOR, 44, 74},
    {Statics::TYPE_WALL, 45, 75},
    {Statics::TYPE_DECO, 46, 76},
    {Statics::TYPE_WALLDECO, 47, 77},
    {Statics::TYPE_F_SECONDFLOOR, Monitor::nothing, 191},
    {16, Monitor::nothing, 80},  // outdoors
    {Statics::TYPE_SHELF, 48, 78},
    {Statics::TYPE_F_OUTWALL, 49, 79},
    {57, 50, Monitor::nothing},  // outer windows
};

inline OfType ofType(int type) {
  // A type without a row gets `Monitor::nothing` for both deeds, so callers may ask about any
  // type.
  const OfType* row = std::ranges::find(byType, type, &OfType::type);
  return row == std::end(byType) ? OfType{type, Monitor::nothing, Monitor::nothing} : *row;
}
inline int ofBuying(int type) { return ofType(type).bought; }
inline int ofArranging(int type) { return ofType(type).arranged; }

// How many of a type stand on a floor.
struct Total {
  int monitor, type;
  // The default lets a row in `totals` leave the floor out; just the last one names another.
  byte floor = StorageFurniture::USE_IN_CAFE;

  // Counts pieces, not designs: two equal tables on the floor make 2. A piece with another
  // `useType` does not count.
  int of(const GameData& data) const {
    return countWith(data.storageFurnitureList,
                     [&](auto& piece) { return piece.type == type && piece.useType == floor; });
  }
};
inline constexpr Total totals[] = {
    {156, Statics::TYPE_TABLE},    {157, Statics::TYPE_CHAIR},
    {158, Statics::TYPE_KITCHEN},  {159, Statics::TYPE_CONTAINER},
    {160, Statics::TYPE_WALLDECO}, {161, Statics::TYPE_DECO, StorageFurniture::USE_IN_STAFFROOM},
};

}  // namespace game::FurnitureDeeds
