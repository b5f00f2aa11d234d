// Makes the entries of the shop's lists.
#pragma once
#include "defs/rows/furniture.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game::ShopLists {

inline constexpr int mixed = 0;  // instead of a type: for lists with several types of furniture

GridAdapter::Entries furniture(const FurnitureRows& designs, int type);  // designs on sale, an entry for each group
GridAdapter::Entries themes();
GridAdapter::Entries expansions(int width, int depth);  // the next two steps from a room of this size
GridAdapter::Entries props();

}  // namespace game::ShopLists
