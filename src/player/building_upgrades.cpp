// Shows a window for each building of the own player's family that has reached a new level.
#include "api/family.h"
#include "api/story.h"
#include "model/beans/family/family.h"

namespace game {

static void announceIfRisen(int buildingType, int oldLevel, int newLevel) {
  if (oldLevel < newLevel) UIHelp::showFamilyBuildUpgrade(buildingType, oldLevel, newLevel, true, nullptr);
}

static void announceRisen(const PomFamily& before, const PomFamily& now) {
  announceIfRisen(PomFamilyBuilding::FAMILY_BUILDING_TYPE_CHAMBER, before.level, now.level);
}

static void announceRisen(PomFamilyData& family, PomFamilyBuilding& now) {
  using Building = PomFamilyBuilding;
  for (const int type : {Building::FAMILY_BUILDING_TYPE_CONTRIBUTION, Building::FAMILY_BUILDING_TYPE_SHOP,
                         Building::FAMILY_BUILDING_TYPE_STORE, Building::FAMILY_BUILDING_TYPE_KITCHEN,
                         Building::FAMILY_BUILDING_TYPE_WISH, Building::FAMILY_BUILDING_TYPE_PEOPLE})
    announceIfRisen(type, family.levelOf(type), levelOfBuilding(*family.family, now, type));
}

void PomFamilyData::setFamily(const Ref<PomFamily>& newFamily) {
  announceRisen(*family, *newFamily);
  family = newFamily;
}

void PomFamilyData::setBuilding(const Ref<PomFamilyBuilding>& newBuilding) {
  if (Story::isFamilyLessonDue()) return;
  announceRisen(*this, *newBuilding);
  building = newBuilding;
}

void PomFamilyData::renew(PomFamily& news) {
  announceRisen(*family, news);
  family->takeOver(news);
}

void PomFamilyData::renew(PomFamilyBuilding& news) {
  if (Story::isFamilyLessonDue()) return;
  announceRisen(*this, news);
  building->takeOver(news);
}

}  // namespace game
