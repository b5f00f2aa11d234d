/*
 * Works out the levels of the four kitchen places and changes their types. A rebuild is held in
 * the three `kitchenUpdate` fields from `startRebuilding` until `finishRebuilding` writes the type
 * and resets them to -1. A newly opened place takes its type from `kitchenNextType` instead.
 */
#include "model/beans/family/buildings.h"

namespace game {

// Each level of the building raises one kitchen place by a level. Only the fourth place opens with three levels at
// once.
int PomFamilyBuilding::getKitchenLevel(int kitchenIndex) const {
  static const std::vector<int> risesAt[] = {{1, 2, 3, 11}, {4, 5, 6, 12}, {7, 8, 9}, {10, 10, 10}};
  if (kitchenIndex < 1 || kitchenIndex > int(std::size(risesAt))) return 0;
  // Counts the thresholds reached: at kitchen level 5, place 1 has level 3, place 2 has level 2,
  // and the others have 0.
  return int(std::ranges::count_if(risesAt[kitchenIndex - 1], [&](int level) { return kitchenLevel >= level; }));
}

bool PomFamilyBuilding::havekitchentype(int i) const {
  return kitchen1Type == i || kitchen2Type == i || kitchen3Type == i || kitchen4Type == i;
}

int PomFamilyBuilding::getselectkitchenbuildtype() const {
  for (int type = FAMILY_KITCHEN_TYPE_CAKE; type <= FAMILY_KITCHEN_TYPE_DRINKS; ++type)
    if (!havekitchentype(type)) return type;
  return 0;
}

void PomFamilyBuilding::startRebuilding(int kitchenIndex, int type, int64_t overTime) {
  kitchenUpdateIndex = kitchenIndex;
  kitchenUpdateType = type;
  kitchenUpdateOverTime = overTime;
}

void PomFamilyBuilding::finishRebuilding() {
  if (kitchenUpdateIndex >= 1) this->*workbenchTypes().at(kitchenUpdateIndex - 1) = kitchenUpdateType;
  startRebuilding(-1, -1, -1);
}

void PomFamilyBuilding::openNextWorkbench() {
  // Reading also clears the field, so a second call opens nothing more.
  const int type = std::exchange(kitchenNextType, -1);
  if (type < 1) return;
  for (const auto place : workbenchTypes())
    if (this->*place < 1) {
      this->*place = type;
      return;
    }
}

}  // namespace game
