// How a girl is trained, by rules that the screens and the server share.
#pragma once
#include "defs/rows/skills.h"
#include "model/girls/user_staff.h"
#include "model/player/game_data.h"

namespace game {
struct Player;
struct StaffQualityBean;
struct StaffStarBean;
struct StaffStarUpBean;
struct UserStaffTrain;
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

// ---- changes of the girl herself
void setQuality(UserStaff& girl, int quality);             // also refills her energy
void setStar(GameData& data, UserStaff& girl, int star);   // the same, and notes it in the album
void addTrainedPoints(UserStaff& girl, const Gain& gain);  // leaves her experience as it is
void practise(UserStaff& girl, const Gain& gain);  // also uses up one of her training times, if she gains points
// Gives her what she has gained in a training for which the server measured the time, and tells the goals.
void endTraining(Player& player, UserStaff& girl, const UserStaffTrain& training, int64_t now);
int unplacedPoints(const UserStaff& girl);  // free points that the player can still place
void placePoints(UserStaff& girl, int cook, int charm, int speed);
void takePointsBack(UserStaff& girl);

// ---- skills
inline constexpr int NORMAL_GROUP = 1, AWAKENING_GROUP = 2;  // groups of `UserStaff::skills`
int topOldSkillLevel();

}  // namespace game::Growth
