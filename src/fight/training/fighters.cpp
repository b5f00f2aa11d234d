/*
 * Answers questions about the player's girls as fighters: which of them take part, what their
 * attributes and power are now, and when the remembered powers have to be worked out anew.
 */
#include "fight/training/fighters.h"

#include "defs/rules/visiting_girls.h"
#include "engine/values/numbers.h"
#include "player/user_bean.h"
#include "restaurant/scene/cached_comfort.h"

namespace game::Fighters {

StaffList among(const StaffList& girls) {
  return rowsWith(girls, [](auto& girl) { return !isFromAnotherGame(girl.getId()); });
}

void renewPowers() {
  // Has to be a named variable: a temporary would be destroyed before the loop starts.
  const CachedComfort meanwhile;
  for (const Ref<StaffBean>& girl : UserBean::own()->girls.getStaffList()) girl->renewFightPower();
}

Ref<FightAttr> attributesOf(const Ref<StaffBean>& girl) {
  // Takes the weapon's level at the moment of the call.
  return make<FightAttr>(girl, -1, -1, girl->bean->weapon->level, nullptr);
}

int powerOf(const Ref<StaffBean>& girl) { return toInt(attributesOf(girl)->getzhanli(true)); }

}  // namespace game::Fighters
