/*
 * Builds lists of spendable units from what the player owns at the moment of the call. Stacks and
 * girls are first filtered, then split into single units that fit a slot each. The two lists for a
 * star follow the girl's rule from Growth::starRule, so she must have one. withoutTheBest is a
 * separate second pass, meant for a finished list of girls.
 */
#include "staff/training/spare_materials.h"

#include <tuple>

#include "defs/rows/staff.h"
#include "model/girls/growth.h"
#include "model/player/blocks/fight.h"
#include "player/user_bean.h"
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

Units commonGirls() { return idleAmong(UserBean::own()->girls.getStaffListRare(StaffRareDef::STAFF_RARE_N)); }

Units itemsForStar(const StaffBean& girl) {
  const Ref<StorageItem> stack = UserBean::own()->getItem(Growth::starRule(*girl.bean)->rb);
  return stack ? unitsOf({stack}) : Units();
}

Units girlsForStar(const StaffBean& girl) {
  const UserBean& player = *UserBean::own();
  const StaffStarUpBean& rule = *Growth::starRule(*girl.bean);
  // The girl who is to get the star counts as a namesake too: if the player has her and one other
  // of that name, the count is 2 and the other is offered.
  return idleAmong(rowsWith(player.girls.getStaffListRareStar(rule.rare, rule.star), [&](auto& other) {
    return other.getUid() != girl.getUid() && player.girls.getStaffListById(other.getId(), false).size() != 1;
  }));
}

// Measures how much the player has invested in a girl, to compare namesakes. If all else is equal, the larger uid
// counts as better.
static auto growthOf(const UserStaff& girl) {
  // Compared from left to right: star 3 with quality 1 beats star 2 with quality 4. Without the
  // uid, two equal namesakes would both count as best and neither would be offered.
  return std::tuple(girl.star, girl.quality, girl.exp, girl.fightExp, girl.uid);
}

Units withoutTheBest(const Units& girls) {
  const GameData& data = *UserBean::own()->gameData;
  // Reads bean_id as the uid of a girl, so the list must not contain items.
  const auto growth = [&](const PomItem& unit) { return growthOf(*data.getStaff(unit.bean_id)); };
  Units rest = rowsWith(girls, [&](const PomItem& unit) {
    const bool isFighter = data.fightBlock->getTeamByUid(unit.bean_id) > 0;
    // Namesakes are sought among the player's girls, not just in the list. If the best one is busy
    // and so isn't listed, her idle namesakes all remain on offer.
    return !isFighter && anyWith(data.getStaffByTemplateId(unit.id),
                                 [&](const UserStaff& namesake) { return growthOf(namesake) > growth(unit); });
  });
  exchangeSort(rest, [&](const auto& a, const auto& b) { return growth(*a) < growth(*b); });
  return rest;
}

}  // namespace game::Spare
