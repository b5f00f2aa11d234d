// Which actions with furniture count for goals and statistics, in the game and on the server alike.
#pragma once
#include "defs/rules/furniture_traits.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/lists.h"
#include "model/player/game_data.h"

namespace game::FurnitureActions {

inline int monitorOfBuying(int type) { return traitsOf(type) ? traitsOf(type)->bought : Monitor::nothing; }

// Returns the goal that counts putting up or moving a piece. Taking it to the warehouse counts for none.
inline int monitorOfArranging(const StorageFurniture& piece) {
  const bool isPutUp = piece.useType != StorageFurniture::NOT_IN_USE;
  return isPutUp && traitsOf(piece.type) ? traitsOf(piece.type)->arranged : Monitor::nothing;
}

// A goal that counts the pieces of a type on a floor.
struct Total {
  int monitor, type;
  byte floor = StorageFurniture::USE_IN_CAFE;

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

}  // namespace game::FurnitureActions
