/*
 * Shows a notice for the staff picker and the power window, and nothing at all for the two skill
 * pop-ups. A null result therefore doesn't tell whether a window opened.
 */
#include "api/staff_cards.h"

#include "unbuilt/unwritten.h"

namespace game {

// callbackObj isn't called, so no picked staff is reported.
StaffListGiven* UIHelp::showStaffListGiven(const List<Ref<StaffBean>>&, int, GIVEN_TYPE, SHOW_TYPE, callbackObj) {
  return showUnwritten("Staff/StaffListGiven", "店员", "icon_staff");
}
PowerDialogInteface* UIHelp::showPowerDialog(const Ref<StaffBean>&, callbackInt) {
  return showUnwritten("Unit/PowerDialog", "店员", "icon_staff");
}
SkillPushShow* UIHelp::showSkillPushShow(const Ref<PomStaffSkill>&, const Ref<StaffBean>&, Node*) { return nullptr; }
SkillPushShow* UIHelp::showFightSkillPushShow(const Ref<StaffBean>&, int, Node*) { return nullptr; }
void StaffCards::closePicker() {}

}  // namespace game
