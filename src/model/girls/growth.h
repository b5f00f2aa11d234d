// How a girl is trained, by rules that the screens and the server share.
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
  int cook = 0, speed = 0, charm = 0;  // points that training adds to the attributes
};
bool isStone(int type, int id);  // whether the item trains attributes; it gives no experience then
void addMaterial(Gain& gain, const PomItem& item, int count = 1);  // adds what books or stones give
void addSpareGirl(Gain& gain, const Ref<UserStaff>& girl);
bool isProtected(const GameData& data, const UserStaff& girl);  // whether she can't be given away

// ---- the next step. Null at the limit of her rarity, and for common girls.
Ref<StaffStarBean> nextStar(const UserStaff& girl);
Ref<StaffQualityBean> nextQuality(const UserStaff& girl);
Ref<StaffStarUpBean> starRule(const UserStaff& girl);  // requirements for her next star
int starPrice(const UserStaff& girl);
// Adds the girl to the album of all girls that the player ever had. It notes the most stars that one of her name has
// had.
void addToAlbum(GameData& data, const UserStaff& girl);

// ---- skills and free points
inline constexpr int NORMAL_GROUP = 1, AWAKENING_GROUP = 2;  // groups of `UserStaff::skills`
int topOldSkillLevel();
int unplacedPoints(const UserStaff& girl);

// ---- totals over all girls that goals count
using Report = std::function<void(int monitor, int count)>;
void reportOldSkills(const GameData& data, const Report& report);
void reportWorkSkills(const GameData& data, const Report& report);
void reportFightLevels(const GameData& data, const Report& report);
inline bool isFightSkillWatched(int slot) { return slot == 1 || slot == 2; }
void reportFightSkills(const GameData& data, int slot, const Report& report);
void reportWeapons(const GameData& data, const Report& report);

}  // namespace game::Growth
