/*
 * Moves tasks from one list to the next as the player takes and finishes them. A finished side
 * task leaves the open list and remains as an id, while a commission goes from the pool of offers
 * to the claimed ones.
 */
#include "model/player/blocks/tasks.h"

#include "defs/numbers/pellix_static.h"
#include "defs/reading/cells.h"
#include "model/beans/lists.h"

namespace game {

void GameDataTaskBlock::addBranchTask(const Ref<PomTask>& task) {
  if (!anyWith(branchTaskList, [&](auto& open) { return open.templateId == task->templateId; }))
    branchTaskList.add(task);
}

void GameDataTaskBlock::finishBranchTask(const Ref<PomTask>& task) {
  const int templateId = task->templateId;  // a copy, because `task` can be in the list from which it is removed
  removeFirstWith(branchTaskList, [=](auto& open) { return open.templateId == templateId; });
  overBranchTaskIdList.add(templateId);
}

void GameDataTaskBlock::takeCommission(Ref<PomTaskStaff> offer, int64_t now) {
  // Clearing both lists before the offer is added leaves one commission for this girl. `offer` is
  // a Ref of its own, so the commission outlives its removal from the pool.
  for (List<Ref<PomTaskStaff>>* list : {&staffTaskPool, &claimStaffTaskList})
    removeAllWith(*list, [&](auto& commission) { return commission.staffId == offer->staffId; });
  offer->overtime = now + PellixStatic::entrust_OverTime;
  claimStaffTaskList.add(offer);
}

Ref<PomTaskStaff> GameDataTaskBlock::getClaimStaffTaskbyId(int staffId) const {
  return firstRow(claimStaffTaskList, [=](auto& commission) { return commission.staffId == staffId; });
}

Ref<PomTaskCustomer> GameDataTaskBlock::getCustomerTask(int customerId) const {
  return firstRow(customerTaskList, [=](auto& wishes) { return wishes.customerId == customerId; });
}

}  // namespace game
