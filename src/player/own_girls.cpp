// Changes of the own player's girls that banners or figures on the map show.
#include "api/fight.h"
#include "api/pop_ups.h"
#include "api/restaurant.h"
#include "defs/rows/kitchen.h"
#include "engine/values/numbers.h"
#include "model/girls/girl_care.h"
#include "model/girls/staff_formulas.h"
#include "player/own_formulas.h"
#include "player/user_bean.h"

namespace game {

// ---- the formulas for girls ask this

struct OwnPlayer : StaffOwner {
  OwnPlayer() { staffOwner = this; }

  Ref<StaffBean> ownStaff(const Ref<UserStaff>& staff) const override {
    return UserBean::own() ? UserBean::own()->girls.getStaff(staff->uid) : nullptr;
  }
  float energyAnHour(const UserStaff*) const override { return FormulaHandle::get_ReviseSpeed(false); }
  float experienceAnHour(const UserStaff*) const override { return FormulaHandle::get_ReviseExp(false); }
};
static const OwnPlayer ownPlayer;

// ---- changes

void UserStaff::setExp(int value, bool fromServer) {
  if (fromServer || exp == 0)
    exp = value;
  else
    addExp(value - exp, false);
}

void UserStaff::subEnergy(float amount) {
  if (tire(*UserBean::own()->gameData, *this, amount)) StaffFigures::showLevelUp(uid);
}

void UserStaff::addSubEnergy2Exp(float spent) {
  if (addExp(std::max(toInt(spent), 1), false)) StaffFigures::showLevelUp(uid);
}

void StaffBean::addFavorabilityPoint(float points) {
  const int before = getFavorabilityHeartSum();
  addFavour(*UserBean::own(), *bean, points);
  const int hearts = getFavorabilityHeartSum();
  if (hearts > before)
    Banners::showNotifyNoIcon(getName() + "的好感度到" + std::to_string(hearts) + "颗心了" +
                              (before == 0 && !hasOneLook(*this) ? "，能变成猫咪啦" : ""));
}

int MenuDef::getCouldAddExpMenuCount(int dishId, int dishStar, int64_t staffuid) {
  return getCouldAddExpMenuCount(dishId, dishStar,
                                 staffuid == -1 ? nullptr : UserBean::own()->girls.getStaff(staffuid));
}

int StaffBean::getFightPower(bool refresh) {
  if (!attr) attr = Fight::attributesOf(*this);
  return toInt(Fight::powerOf(attr, refresh));
}

void StaffBean::renewFightPower() {
  clearattr();
  getFightPower(true);
}

}  // namespace game
