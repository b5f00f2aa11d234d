#include "api/training.h"

#include "unbuilt/unwritten.h"

namespace game {

TrainInstance* UIHelp::showStaffTrain(const Ref<StaffBean>&) {
  return showUnwritten("StaffTrain/StaffTrain", "店员培养", "icon_up");
}
StaffAdjustProDialog* UIHelp::showStaffAdjustProDialog(const Ref<StaffBean>&) {
  return showUnwritten("Staff/StaffAdjustProDialog", "店员培养", "icon_up");
}
ExpBookSelector* UIHelp::showExpBookSelector(callbackObj, const List<Ref<PomItem>>&, int, const Ref<StaffBean>&, int) {
  return showUnwritten("ExpBookSelector", "店员培养", "icon_up");
}
StaffTrainAnimation* UIHelp::showStaffTrainAnimation() { return nullptr; }

}  // namespace game
