// Formulas for girls that depend on more than the tables: on skills, clothes or the staff room.
#pragma once
#include "defs/rules/formulas.h"
#include "engine/core/record.h"

namespace game {

struct GameData;
struct StaffBean;
struct UserStaff;

// Answers what a girl's record can't tell: whether she belongs to a known player, and how fast she recovers in that
// player's staff room. The game sets `staffOwner` to its own player (player/own_girls.cpp). While a server serves a
// request, it answers for the players whom that request has fetched.
struct StaffOwner {
  virtual Ref<StaffBean> ownStaff(const Ref<UserStaff>& staff) const = 0;  // null for other players' girls
  // What a girl regains in an hour of rest. `staff` may be null: the rate of the own player's room.
  virtual float energyAnHour(const UserStaff* staff) const = 0;
  virtual float experienceAnHour(const UserStaff* staff) const = 0;

 protected:
  ~StaffOwner() = default;
};
inline const StaffOwner* staffOwner = nullptr;

// Returns the girl if the skill takes effect now, else null. Skills only work for the player's own girls.
Ref<StaffBean> ownGirlWithSkill(const Ref<UserStaff>& staff, int skill);

// Returns value `index` of this work skill, whatever work the girl does. 0 if she doesn't have the skill or `girl` is
// null.
float skillValue(const Ref<UserStaff>& girl, int skill, int index);

namespace FormulaHandle {

// ---- charm, cooking and speed, as they are or as another level or star would make them
int getStaff_Property(const Ref<UserStaff>& staff, STAFF_PROPERTYPE type);
int getStaff_Property(const Ref<UserStaff>& staff, int staffLevel, STAFF_PROPERTYPE type);
int getStaff_PropertyStar(const Ref<UserStaff>& staff, int star, STAFF_PROPERTYPE type);
// Charm, cooking or speed, as `type` says, if the girl had this level and this star.
int getStaff_CookValue(const Ref<UserStaff>& staff, int level, int star, STAFF_PROPERTYPE type);
int getStaff_QualityUpgradeValue(const Ref<UserStaff>& staff);
int getStaff_FavorAdd(const Ref<UserStaff>& staff, STAFF_PROPERTYPE type);
int getStaff_PerprotyTotle(const Ref<StaffBean>& girl);  // all points that the player may spend on her
int getStaff_PerprotyTotle(const Ref<StaffBean>& girl, int lv);

// ---- energy and experience
int getStaff_PowerLimit(const Ref<UserStaff>& staff);
int getStaff_PowerLimit2(const Ref<StaffBean>& girl, int staffQuality, int staffstar);
int getStaff_LevelLimit(const Ref<UserStaff>& staff);
int staff2Exp(const Ref<StaffBean>& girl);  // experience that another girl gains when this one is given away

}  // namespace FormulaHandle

// What a girl has regained since her work changed; without a girl, in the room of the game's own player. Only whole
// minutes count, and cats regain nothing.
namespace PomFormula {

float energy_recover(int64_t now, int64_t since, int workType, int form, const UserStaff* staff = nullptr);
int exp_recover(int64_t now, int64_t since, int workType, int form, const UserStaff* staff = nullptr);

}  // namespace PomFormula

}  // namespace game
