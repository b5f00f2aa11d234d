// How a girl is trained. The screens and the server reckon with the same rules.
#pragma once
#include <functional>

#include "defs/rows/skills.h"
#include "model/girls/user_staff.h"
#include "model/player/game_data.h"

namespace game {
struct StaffQualityBean;
struct StaffStarBean;
struct StaffStarUpBean;
}  // namespace game

namespace game::Growth {

// ---- the level
struct Gain {
  int exp = 0;
  int cook = 0, speed = 0, charm = 0;  // trained points
};
bool isStone(int type, int id);                                    // it trains attributes, and gives no experience
void addMaterial(Gain& gain, const PomItem& item, int count = 1);  // a book or a stone
void addSpareGirl(Gain& gain, const Ref<UserStaff>& girl);
bool isProtected(const GameData& data, const UserStaff& girl);  // never given away

// ---- the next step; none at her rarity's limit, and for a common girl
Ref<StaffStarBean> nextStar(const UserStaff& girl);
Ref<StaffQualityBean> nextQuality(const UserStaff& girl);
Ref<StaffStarUpBean> starRule(const UserStaff& girl);  // what leads from her star to the next
int starPrice(const UserStaff& girl);
void keepInBook(GameData& data, const UserStaff& girl);  // of all girls he ever had, with the most stars of each name

// ---- skills and free points
inline constexpr int NORMAL_GROUP = 1, AWAKENING_GROUP = 2;  // of the skills of the first kind
int topOldSkillLevel();
int unplacedPoints(const UserStaff& girl);

// ---- what goals hear of all girls together
using Report = std::function<void(int monitor, int count)>;
void reportOldSkills(const GameData& data, const Report& report);
void reportWorkSkills(const GameData& data, const Report& report);
void reportFightLevels(const GameData& data, const Report& report);
inline bool isFightSkillWatched(int slot) { return slot == 1 || slot == 2; }
void reportFightSkills(const GameData& data, int slot, const Report& report);
void reportWeapons(const GameData& data, const Report& report);

}  // namespace game::Growth
