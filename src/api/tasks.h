// Tasks, achievements, check-in, the contract and the mystery visitor.
#pragma once
#include "api/callback.h"

namespace game {

class AchieveInteface;
class CheckInteface;
class ContractBuyDialog;
class ContractInteface;
class ContractLevelup;
class DialogBehaviour;
class Sprite;
class TaskIconItem;
class TaskInteface;
class TaskRewardDialog;
struct PomContract;
struct PomCustomer;

namespace UIHelp {

void showTask(std::function<void(TaskInteface*)> callObj);
TaskRewardDialog* showTaskRewardDialog(int type);
AchieveInteface* showAchieve();
CheckInteface* showCheckIn();
void showSecretDialog();
ContractInteface* showContract();
ContractBuyDialog* showContractDialog();  // for scripts
ContractLevelup* showContractLevelupDialog(const Ref<PomContract>& bean);

}  // namespace UIHelp

namespace Tasks {

void setIcon(TaskIconItem* item, Sprite* icon);  // moves the picture into the row

}  // namespace Tasks

namespace NetSender {

void sendTask_Common(callbackInt callInt);  // fetches all tasks anew
// The player has heard this guest's story, so her tasks begin.
void sendTask_Customer(const Ref<PomCustomer>& customer);
void sendTask_CommonDailyTask(bool dayChange);
void renewContractTasks();

}  // namespace NetSender

// A small notice about tasks, shown above the restaurant.
struct TaskNotify_Data : Record {
  static constexpr int TYPE_PROGRESS = 1, TYPE_FINISH = 2, TYPE_NEW = 3;  // finish: all tasks of this type are done

  int notifyType = 0;
  int taskType = 0;
  int StaffId = 0, CustomerId = 0;  // the girl or guest who has asked for it
  int showNum = 0;
  int goal = 0;  // the number that `showNum` has to reach; 0 leaves it out

  TaskNotify_Data() = default;
  TaskNotify_Data(int notifyType, int taskType, int staffId = 0, int customerId = 0, int showNum = 0, int goal = 0)
      : notifyType(notifyType),
        taskType(taskType),
        StaffId(staffId),
        CustomerId(customerId),
        showNum(showNum),
        goal(goal) {}
};

namespace Tasks {

void addNotify(const Ref<TaskNotify_Data>& data);  // queues the notice; ignored while the restaurant is being loaded
void try_ShowCustomerTask(TaskInteface* tasks, int customerId);
void clearNotify();  // drops all notices that wait
// Called when the main line has a new task: the red dot stays until the player has seen it.
void setHaveNewMainThread();
int getTipCount();          // the number in the red dot of the tasks' button
int getContractTipCount();  // the number in the red dot of the contract's button
void showFirstTabNext();    // lets the window of tasks open at its first tab the next time
// Opens the dialog for the daily check-in, as one of the pop-ups after a login. If it returns null, the next one
// follows.
DialogBehaviour* popUpCheckIn();
// Called when a new season may have begun: red dot and window check the rewards anew.
void forgetContractRewards();
int countDailyChests();  // how many chests for today's activity points can be opened

}  // namespace Tasks

}  // namespace game
