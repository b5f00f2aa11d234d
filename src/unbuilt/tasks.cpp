/*
 * Answers for tasks, achievements, check-in and contracts. The UIHelp openers show a notice
 * through showUnwritten, whereas the Tasks functions and the requests stay silent and keep no
 * state. Counts are 0 and dialog pointers are null.
 */
#include "api/tasks.h"

#include "api/staff.h"
#include "unbuilt/unwritten.h"

namespace game {

// The function that would receive the task window isn't called, so whatever the caller put in it
// is skipped.
void UIHelp::showTask(std::function<void(TaskInteface*)>) { showUnwritten("Task/Task", "任务", "icon_task"); }
TaskRewardDialog* UIHelp::showTaskRewardDialog(int) {
  return showUnwritten("Task/TaskRewardDialog", "任务", "icon_task");
}
AchieveInteface* UIHelp::showAchieve() { return showUnwritten("Achieve", "成就", "icon_medal"); }
CheckInteface* UIHelp::showCheckIn() { return showUnwritten("CheckIn", "签到", "icon_date_book"); }
void UIHelp::showSecretDialog() { showUnwritten("Unit/SecretDialog", "神秘人", "icon_question"); }
ContractInteface* UIHelp::showContract() { return showUnwritten("Contract/ContractInteface", "契约", "icon_badge"); }
ContractBuyDialog* UIHelp::showContractDialog() {
  return showUnwritten("Contract/ContractBuyDialog", "契约", "icon_badge");
}
ContractLevelup* UIHelp::showContractLevelupDialog(const Ref<PomContract>&) {
  return showUnwritten("Contract/ContractLevelupDialog", "契约", "icon_badge");
}

void NetSender::sendTask_Common(callbackInt) {}
void NetSender::sendTask_CommonDailyTask(bool) {}
// Null and no window, in contrast to showCheckIn, which puts up a notice.
DialogBehaviour* Tasks::popUpCheckIn() { return nullptr; }
// Stores nothing, so clearNotify has nothing to remove and getTipCount stays at 0.
void Tasks::addNotify(const Ref<TaskNotify_Data>&) {}
void Tasks::try_ShowCustomerTask(TaskInteface*, int) {}
int Tasks::getTipCount() { return 0; }
int Tasks::getContractTipCount() { return 0; }
void Tasks::showFirstTabNext() {}
void Tasks::clearNotify() {}
void Tasks::setHaveNewMainThread() {}
int Tasks::countDailyChests() { return 0; }
void Tasks::setIcon(TaskIconItem*, Sprite*) {}
void Tasks::forgetContractRewards() {}
void NetSender::sendTask_Customer(const Ref<PomCustomer>&) {}

void NetSender::entrust_getInfo(const Ref<PomTaskStaff>&) {}
void NetSender::entrust_Revise(const Ref<PomTaskStaff>&) {}
void NetSender::entrust_Refuse(const Ref<PomTaskStaff>&) {}

}  // namespace game
