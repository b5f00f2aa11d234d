// How fast girls rest in the own player's staff room.
#include "api/restaurant.h"
#include "model/girls/staff_formulas.h"
#include "model/rules/rest.h"
#include "player/own_formulas.h"
#include "player/user_bean.h"

namespace game {

static std::optional<float> heldShare, heldEnergy, heldExperience;
static bool roomIsStill = false;

void FormulaHandle::cacheRoomValues(bool still) {
  roomIsStill = still;
  heldShare = heldEnergy = heldExperience = std::nullopt;
}

static float roomValue(float& kept, std::optional<float>& held, bool isUseUI, const std::function<float()>& measure) {
  if (!UserBean::own()) return 0;  // before the login
  if (!isUseUI && RestaurantScene::isBeingRearranged()) return kept;
  const float value = held ? *held : measure();
  if (roomIsStill) held = value;
  if (!isUseUI) kept = value;
  return value;
}

float FormulaHandle::get_Shushidu(bool isUseUI) {
  return roomValue(sourceShushidu, heldShare, isUseUI,
                   [] { return Rest::coveredFraction(*UserBean::own()->gameData); });
}

float FormulaHandle::get_ShushiduEffect(bool isUseUI) { return Rest::recoveryFactor(get_Shushidu(isUseUI)); }

float FormulaHandle::get_ReviseSpeed(bool isUseUI) {
  return roomValue(sourceRevisePower, heldEnergy, isUseUI, [=] { return caleReviseSpeed(isUseUI); });
}

float FormulaHandle::get_ReviseExp(bool isUseUI) {
  return roomValue(sourceReviseExp, heldExperience, isUseUI, [=] { return caleReviseExp(isUseUI); });
}

float FormulaHandle::caleReviseSpeed(bool isUseUI) {
  return Rest::energyAnHour(*UserBean::own()->gameData, get_ShushiduEffect(isUseUI));
}

float FormulaHandle::caleReviseExp(bool isUseUI) {
  return Rest::experienceAnHour(*UserBean::own()->gameData, get_ShushiduEffect(isUseUI));
}

void PomFormula::fixFinish(int64_t time) {
  for (const auto& girl : UserBean::own()->girls.staffList)
    if (girl->bean->isRest()) girl->bean->syncRestEnergy(time);
}

}  // namespace game
