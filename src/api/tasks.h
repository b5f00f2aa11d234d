// Tasks, achievements, check-in, the contract and the mystery visitor.
#pragma once
#include "engine/core/core.h"

namespace game {

class AchieveInteface;
class CheckInteface;
class ContractBuyDialog;
class ContractInteface;
class ContractLevelup;
class TaskInteface;
class TaskRewardDialog;
struct PomContract;

namespace UIHelp {

void showTask(std::function<void(TaskInteface*)> callObj);
TaskRewardDialog* showTaskRewardDialog(int type);
AchieveInteface* showAchieve();
CheckInteface* showCheckIn();
void showSecretDialog();
ContractInteface* showContract();
ContractBuyDialog* showContractDialog();
ContractLevelup* showContractLevelupDialog(const Ref<PomContract>& bean);

}  // namespace UIHelp

}  // namespace game
