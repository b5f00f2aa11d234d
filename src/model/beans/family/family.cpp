/*
 * Finds the field that holds a building's level and returns a reference, so that callers read and
 * change it the same way. The hall uses the family's own level; the other types are looked up in a
 * table of member pointers.
 */
#include "model/beans/family/family.h"

namespace game {

using Building = PomFamilyBuilding;
static constexpr std::pair<int, int Building::*> kLevelFields[] = {
    {Building::FAMILY_BUILDING_TYPE_CONTRIBUTION, &Building::contributionLevel},
    {Building::FAMILY_BUILDING_TYPE_SHOP, &Building::shopLevel},
    {Building::FAMILY_BUILDING_TYPE_STORE, &Building::storeLevel},
    {Building::FAMILY_BUILDING_TYPE_KITCHEN, &Building::kitchenLevel},
    {Building::FAMILY_BUILDING_TYPE_WISH, &Building::wishLevel},
    {Building::FAMILY_BUILDING_TYPE_PEOPLE, &Building::residentLevel},
};

int& levelOfBuilding(PomFamily& family, PomFamilyBuilding& buildings, int type) {
  if (type == Building::FAMILY_BUILDING_TYPE_CHAMBER) return family.level;
  for (const auto& [known, level] : kLevelFields)
    if (known == type) return buildings.*level;
  // Types outside the table, such as 7, have no field to refer to.
  fail("a family has no building " + std::to_string(type));
}

int& PomFamilyData::levelOf(int buildingType) const { return levelOfBuilding(*family, *building, buildingType); }

}  // namespace game
