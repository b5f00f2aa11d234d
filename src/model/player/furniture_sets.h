// Owned furniture as the warehouse shows it: a list for each type, in it a set for each design.
#pragma once
#include "model/beans/storage_furniture.h"

namespace game {

using FurnitureSetList = List<Ref<StorageFurnitureSet>>;

struct FurnitureSets : Record {
  FurnitureSetList kitchens, containers, tables, chairs, vendings, shelfs, floors, walls, wallDecos, decos, monthcards,
      functions, secondfloor, rails, f_Carpet, f_out_wall;

  FurnitureSetList getFurnitureSetList(int type) const;  // the null list for a type that has none
  Ref<StorageFurnitureSet> getFurnitureSet(int type, int id) const;
  int getFurnitureSum(int type, int id) const;      // in the warehouse
  int getFurnitureSumShop(int type, int id) const;  // placed ones too

  void fillFurnitureSet(const Ref<StorageFurniture>& piece);
  void removeFromSet(const Ref<StorageFurniture>& piece);  // the set goes with its last piece
  void sortFurnitureSets();                                // new designs first, then as in the shop
};

}  // namespace game
