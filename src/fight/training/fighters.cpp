#include "fight/training/fighters.h"

#include "engine/values/numbers.h"
#include "model/player/user_bean.h"

namespace game::Fighters {

StaffList among(const StaffList& girls) {
  static const Array<int> peaceful = {49, 50};
  return rowsWith(girls, [](auto& girl) { return !peaceful.contains(girl.getId()); });
}

void renewPowers() {
  for (const Ref<StaffBean>& girl : UserBean::own()->getStaffList()) girl->renewFightPower();
}

Ref<FightAttr> attributesOf(const Ref<StaffBean>& girl) {
  return make<FightAttr>(girl, -1, -1, girl->bean->weapon->level, nullptr);
}

int powerOf(const Ref<StaffBean>& girl) { return toInt(attributesOf(girl)->getzhanli(true)); }

}  // namespace game::Fighters
