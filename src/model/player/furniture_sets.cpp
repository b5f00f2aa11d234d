/*
 * Groups pieces of furniture into sets, first by type and then by design id. The other methods
 * find their list through getFurnitureSetList, so a new type needs a case there. A set is made
 * with the first piece of a design and dropped with the last.
 */
#include "model/player/furniture_sets.h"

#include "defs/furniture.h"
#include "defs/item_types.h"
#include "model/player/game_data.h"

namespace game {

// Callers add and remove sets through the returned list, so it has to share its contents with the
// member and must not become a separate copy.
FurnitureSetList FurnitureSets::getFurnitureSetList(int type) const {
  switch (type) {
    case Statics::TYPE_TABLE: return tables;
    case Statics::TYPE_CHAIR: return chairs;
    case Statics::TYPE_KITCHEN: return kitchens;
    case Statics::TYPE_CONTAINER: return containers;
    case Statics::TYPE_VENDING: return vendings;
    case Statics::TYPE_FLOOR: return floors;
    case Statics::TYPE_WALL: return walls;
    case Statics::TYPE_DECO: return decos;
    case Statics::TYPE_WALLDECO: return wallDecos;
    case Statics::TYPE_F_SECONDFLOOR: return secondfloor;
    case Statics::TYPE_SHELF: return shelfs;
    case Statics::TYPE_MONTHCARD: return monthcards;
    case Statics::TYPE_F_OUTWALL: return f_out_wall;
    case Statics::TYPE_F_RAIL: return rails;
    case Statics::TYPE_F_CARPET: return f_Carpet;
    case Statics::TYPE_FUNCTION: return functions;
    default: return nullptr;
  }
}

Ref<StorageFurnitureSet> FurnitureSets::getFurnitureSet(int type, int id) const {
  return firstRow(getFurnitureSetList(type), [=](auto& set) { return set.id == id; });
}

int FurnitureSets::getFurnitureSum(int type, int id) const {
  const auto set = getFurnitureSet(type, id);
  return set ? set->getAvailableSum() : 0;
}

int FurnitureSets::getFurnitureSumShop(int type, int id) const {
  const auto set = getFurnitureSet(type, id);
  return set ? set->getSum() : 0;
}

void FurnitureSets::fillFurnitureSet(const Ref<StorageFurniture>& piece) {
  FurnitureSetList sets = getFurnitureSetList(piece->type);
  // A type without a list is ignored, so such a piece gets no set.
  if (sets.isNull()) return;
  if (const auto set = getFurnitureSet(piece->type, piece->id)) return set->addItem(piece);
  sets.add(make<StorageFurnitureSet>(piece));
}

void FurnitureSets::removeFromSet(const Ref<StorageFurniture>& piece) {
  const auto set = getFurnitureSet(piece->type, piece->id);
  if (!set) return;
  set->removeItem(piece);
  // Counts after the piece is gone, and with getSum, which includes placed pieces. A set whose
  // pieces all stand in the restaurant therefore stays.
  if (set->getSum() == 0) getFurnitureSetList(piece->type).remove(set);
}

// Month cards and function furniture stay in the order in which they came.
void FurnitureSets::sortFurnitureSets() {
  for (const FurnitureSetList& sets : {chairs, containers, decos, floors, kitchens, tables, vendings, shelfs, walls,
                                       rails, f_Carpet, secondfloor, wallDecos, f_out_wall}) {
    // The first pass brings new designs to the front. The second compares sequenceId just between
    // sets that are equally new, so it can't mix the two groups again. New 7, old 2, new 3 ends as
    // new 3, new 7, old 2.
    exchangeSort(sets, [](auto& a, auto& b) { return a->isNewed() && !b->isNewed(); });
    exchangeSort(sets, [](auto& a, auto& b) { return a->isNewed() == b->isNewed() && a->sequenceId < b->sequenceId; });
  }
}

}  // namespace game
