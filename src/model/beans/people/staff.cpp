/*
 * Builds one line of text from a scene's favour, experience, id and reward codes, which are joined
 * by "|".
 */
#include "model/beans/people/staff.h"

#include "defs/reward_bean.h"

namespace game {

std::string PomStaffShoppingBranch::toString() const {
  std::string codes;
  for (const auto& reward : rewards) codes += (codes.empty() ? "" : "|") + reward->getCode();
  return "逛街 [好感度:" + std::to_string(favorabilityPoint) + " ,店员经验:" + std::to_string(staffExp) +
         ",分支ID:" + std::to_string(shoppingBranchId) + ",奖励列表" + codes + "]";
}

}  // namespace game
