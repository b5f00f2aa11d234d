#include "staff/training/spare_materials.h"

#include <map>

#include "model/girls/growth.h"
#include "model/player/user_bean.h"
#include "staff/cards/material_cells.h"

namespace game::Spare {

static Units idleAmong(const StaffList& girls) {
  Units units;
  for (const auto& girl : girls)
    if (girl->getWorkType() == UserStaff::TYPE_REST && !Growth::isProtected(*UserBean::own()->gameData, *girl->bean))
      units.add(unitOf(*girl));
  return units;
}

Units stones() {
  return unitsOf(rowsWith(UserBean::own()->getItems(Statics::TYPE_CONSUMABLE),
                          [](auto& stack) { return Growth::isStone(stack.type, stack.id); }));
}

Units books() { return unitsOfBooks(Statics::TYPE_EXP_BOOK); }

Units commonGirls() { return idleAmong(UserBean::own()->getStaffListRare(StaffRareDef::STAFF_RARE_N)); }

Units secondGirls() {
  std::map<int, int> taken;
  return rowsWith(commonGirls(), [&](auto& girl) {
    return ++taken[girl.id] < UserBean::own()->getStaffListById(girl.id, false).size();
  });
}

Units itemsForStar(const StaffBean& girl) {
  const Ref<StorageItem> stack = UserBean::own()->getItem(Growth::starRule(*girl.bean)->rb);
  return stack ? unitsOf({stack}) : Units();
}

Units girlsForStar(const StaffBean& girl) {
  const UserBean& player = *UserBean::own();
  const StaffStarUpBean& rule = *Growth::starRule(*girl.bean);
  return idleAmong(rowsWith(player.getStaffListRareStar(rule.rare, rule.star), [&](auto& other) {
    return other.getUid() != girl.getUid() && player.getStaffListById(other.getId(), false).size() != 1;
  }));
}

}  // namespace game::Spare
