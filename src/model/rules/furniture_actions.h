// What arranging furniture counts for, in the game and on the server alike.
#pragma once
#include "defs/rules/furniture_traits.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/lists.h"
#include "model/player/game_data.h"
#include "model/player/player.h"

namespace game::FurnitureActions {

// Counts a piece that was put up or moved. Taking a piece to the warehouse counts for nothing.
inline void countArranged(Player& player, const StorageFurniture& piece) {
  if (piece.isPutUp()) player.reportAction({traitsOf(piece.type)->arranged, 1, piece.id});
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
