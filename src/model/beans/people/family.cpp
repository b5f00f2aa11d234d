/*
 * Holds the rules for a family's members, kitchen places, contest counts and building levels.
 * Rebuilding a kitchen place takes two steps: `startRebuilding` notes place, type and time, and
 * `finishRebuilding` later applies them. One table ties building types to level fields, and both
 * the level lookup and the announcements of `setBuilding` go through it.
 */
#include "model/beans/people/family.h"

#include "api/family.h"
#include "api/story.h"
#include "defs/rows/global.h"
#include "text/lan.h"

namespace game {

// ---- members

void PomFamilyMember::addActiveNum(int num) {
  activeNum += num;
  weekActiveNum += num;
}

void PomFamilyMember::setPermission(int authType, bool isEnable) {
  if (authType < 0 || authType >= int(auth.size())) return;
  char& mark = auth[size_t(authType)];
  // Only a place that holds '0' or '1' is switched; another character stays. A patriarch passes
  // `may` whatever is written here.
  if (mark == '0' || mark == '1') mark = isEnable ? '1' : '0';
}

// A post handed round for the day gains nothing.
int PomFamilyMember::donationMultiple(int64_t now) const {
  constexpr int64_t day = 86'400'000;
  // The leader must be tested first, because `isOfficer` is true for him as well.
  if (leads()) return GlobalDef::getValue("CONTRIBUTION_CHIEFTAIN_MULTIPLE_VALUE");
  if (!isOfficer()) return GlobalDef::getValue("CONTRIBUTION_MEMBER_MULTIPLE_VALUE");
  // Times are in milliseconds. A deputy promoted exactly 24 hours ago still gets 1; the higher
  // multiple starts just after that.
  return now - lastAuthTime > day ? GlobalDef::getValue("CONTRIBUTION_DEPUTY_MULTIPLE_VALUE") : 1;
}

std::string PomFamilyMember::getRoleType(int roleType) {
  constexpr int wordsPatriarch = 13;  // in `Lan::family`; the other roles follow
  if (roleType < FAMILY_ROLE_PATRIARCH || roleType > FAMILY_ROLE_NORMAL) return "???";
  // Roles 1, 2 and 3 give the words 13, 14 and 15.
  return Lan::family[wordsPatriarch + roleType - FAMILY_ROLE_PATRIARCH];
}

int PomFamilyMember::getRoleTypeID(int roleType) {
  switch (roleType) {
    case FAMILY_ROLE_ADMIN: return 0;
    case FAMILY_ROLE_PATRIARCH: return 1;
    default: return 2;
  }
}

Ref<DetailedUserInfo> PomFamilyMember::getUserInfo() const {
  // Fills in the object the member holds and returns that same one, so a caller who keeps it sees
  // later changes.
  userInfo->avatar_frame = userAvatarFrame;
  userInfo->gender = gender;
  userInfo->last_modify_avatar_time = lastModifyAvatarTime;
  return userInfo;
}

// ---- the kitchen

// Each level of the building raises one place, but for the fourth, which opens with three levels at once.
int PomFamilyBuilding::getKitchenLevel(int kitchenIndex) const {
  static const std::vector<int> risesAt[] = {{1, 2, 3, 11}, {4, 5, 6, 12}, {7, 8, 9}, {10, 10, 10}};
  if (kitchenIndex < 1 || kitchenIndex > int(std::size(risesAt))) return 0;
  // The place's level is the number of its thresholds reached. At building level 5, place 1 has
  // passed 1, 2 and 3 and is at 3, place 2 has passed 4 and 5 and is at 2, and place 3 is still
  // closed at 0.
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
  // Places count from 1, the array from 0. An index of -1 means nothing is pending; one above 4
  // makes `at` throw.
  if (kitchenUpdateIndex >= 1) this->*workbenchTypes().at(kitchenUpdateIndex - 1) = kitchenUpdateType;
  startRebuilding(-1, -1, -1);
}

void PomFamilyBuilding::openNextWorkbench() {
  // The waiting type is cleared as it is taken, so a second call can't open another place.
  const int type = std::exchange(kitchenNextType, -1);
  if (type < 1) return;
  for (const auto place : workbenchTypes())
    if (this->*place < 1) return void(this->*place = type);
}

// ---- the contest, its board, the shop, the log

int& PomFamilyAnalysis::timesAt(int danLevel, int place) {
  const std::array counts = {&dan_0_1, &dan_0_2, &dan_0_3, &dan_1_1, &dan_1_2, &dan_1_3, &dan_2_1, &dan_2_2,
                             &dan_2_3, &dan_3_1, &dan_3_2, &dan_3_3, &dan_4_1, &dan_4_2, &dan_4_3};
  // The list runs league by league, three places each: league 2, place 1 gives 2 * 3 + 1 = 7,
  // which is `dan_2_2`. `place` must be 0 to 2, since 3 would run into the next league. Callers
  // can change the count through the reference.
  return *counts.at(danLevel * honouredPlaces + place);
}

void PomFamilyMissionNotice::copyfrom(const Ref<PomFamilyMissionNotice>& newMission) {
  const int64_t created = createTime;
  *this = *newMission;
  createTime = created;
}

std::string PomFamilyShop::toString() const {
  return "(PomFamilyShop [id=" + std::to_string(id) + ", familyId=" + std::to_string(familyId) +
         ", shopItemId=" + std::to_string(shopItemId) + "])";
}

std::string PomFamilyLog::toString() const {
  return "(PomFamilyLog [id=" + std::to_string(id) + ", familyId=" + std::to_string(familyId) +
         ", type=" + std::to_string(type) + ", userId=" + std::to_string(userId) + ", nickname=" + nickname +
         ", costItems=" + costItems + ", rewards=" + rewards + "])";
}

// ---- the player's own family

using Building = PomFamilyBuilding;
// The chamber is absent because its level is stored in the family itself; `levelOfBuilding`
// handles it separately.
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

void PomFamilyData::setFamily(const Ref<PomFamily>& newFamily) {
  // Must come before the replacement, while the old level can still be compared.
  announceIfRisen(PomFamilyBuilding::FAMILY_BUILDING_TYPE_CHAMBER, family->level, newFamily->level);
  family = newFamily;
}

void PomFamilyData::setBuilding(const Ref<PomFamilyBuilding>& newBuilding) {
  // During the lesson the new buildings are dropped entirely, neither announced nor stored.
  if (Story::isFamilyLessonDue()) return;
  for (const auto& [type, level] : kLevelFields) announceIfRisen(type, *building.*level, *newBuilding.*level);
  building = newBuilding;
}

}  // namespace game
