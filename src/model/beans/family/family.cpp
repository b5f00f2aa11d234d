#include "model/beans/family/family.h"

#include "api/family.h"
#include "api/story.h"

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
  fail("a family has no building " + std::to_string(type));
}

int& PomFamilyData::levelOf(int buildingType) const { return levelOfBuilding(*family, *building, buildingType); }

static void announceIfRisen(int buildingType, int oldLevel, int newLevel) {
  if (oldLevel < newLevel) UIHelp::showFamilyBuildUpgrade(buildingType, oldLevel, newLevel, true, nullptr);
}

static void announceRisen(const PomFamily& before, const PomFamily& now) {
  announceIfRisen(PomFamilyBuilding::FAMILY_BUILDING_TYPE_CHAMBER, before.level, now.level);
}

static void announceRisen(const PomFamilyBuilding& before, const PomFamilyBuilding& now) {
  for (const auto& [type, level] : kLevelFields) announceIfRisen(type, before.*level, now.*level);
}

void PomFamilyData::setFamily(const Ref<PomFamily>& newFamily) {
  announceRisen(*family, *newFamily);
  family = newFamily;
}

void PomFamilyData::setBuilding(const Ref<PomFamilyBuilding>& newBuilding) {
  if (Story::isFamilyLessonDue()) return;
  announceRisen(*building, *newBuilding);
  building = newBuilding;
}

void PomFamilyData::renew(PomFamily& news) {
  announceRisen(*family, news);
  family->takeOver(news);
}

void PomFamilyData::renew(PomFamilyBuilding& news) {
  if (Story::isFamilyLessonDue()) return;
  announceRisen(*building, news);
  building->takeOver(news);
}

}  // namespace game
