// What the lists of the shop hold.
#pragma once
#include "defs/rows/furniture.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game::ShopLists {

inline constexpr int mixed = 0;  // in place of a type of furniture

GridAdapter::Entries furniture(const FurnitureRows& designs, int type);  // those on sale, an entry for each group
GridAdapter::Entries themes();
GridAdapter::Entries expansions(int width, int depth);  // the next two from this size
GridAdapter::Entries props();

}  // namespace game::ShopLists
