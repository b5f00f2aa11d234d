/*
 * Shows a notice for the training windows and reports that no skill can be upgraded. The skill and
 * chip calls change nothing.
 */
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
// Null without a notice, so a caller must go on without the animation.
StaffTrainAnimation* UIHelp::showStaffTrainAnimation() { return nullptr; }

// False for any staff, as is couldUpgrade2, so a hint that depends on either stays off.
bool SkillTraining::couldUpgrade1(const Ref<StaffBean>&) { return false; }
bool SkillTraining::couldUpgrade2(const Ref<StaffBean>&) { return false; }
void SkillTraining::changeskill(int) {}
StaffAttrCard* SkillTraining::cardBesideIt() { return nullptr; }

// The callback isn't called, neither for success nor for failure.
void NetSender::sendChipSwitchStaff(int, int, int, callbackObj) {}

}  // namespace game
