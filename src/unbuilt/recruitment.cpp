/*
 * Opens the recruiting screens through showUnwritten, and leaves the recruiting animations and
 * their stored records with empty bodies. Since addRecuritDates keeps nothing, clearRecuritDates
 * has nothing to clear and the two may be called in any order.
 */
#include "api/recruitment.h"

#include "unbuilt/unwritten.h"

namespace game {

StaffRecruitInteface* UIHelp::showStaffRecruit() { return showUnwritten("Staff/StaffRecruit", "招募", "icon_ticket"); }
void UIHelp::showRollProcentDialog(int) { showUnwritten("Staff/RollProcentDialog", "招募", "icon_ticket"); }
StaffRecruitShowInteface* UIHelp::showStaffRecruitShow(const List<Ref<Record>>&) {
  return showUnwritten("Staff/StaffRecruit10Show", "招募", "icon_ticket");
}
void UIHelp::addRecuritDates(const List<Ref<Record>>&, bool) {}
void UIHelp::showRecuritAnimation(bool) {}
RecuritAnimation* UIHelp::showRecuritAnimation(const Ref<RecuritAnimation_Data>&) { return nullptr; }
void UIHelp::clearRecuritDates() {}
// Returns the records in the order given, with none drawn or removed; an empty list gives an empty
// list.
List<Ref<Record>> UIHelp::ListRandom(const List<Ref<Record>>& myList) { return myList; }
void UIHelp::showStaffRecruitStaffAnimation(const Ref<StaffRecruitStaffAnimationData>&) {}
// The callback is not run, so it cannot serve as the signal that an animation has ended.
void UIHelp::showStaffRecruitStaffAnimation(const Ref<StaffBean>&, callbackInt, bool, const Ref<Record>&) {}
void UIHelp::showRemainStaffAniBufs() {}

void Recruitment::clearLimaflag() {}

Node* Recruitment::resultScreen() { return nullptr; }

}  // namespace game
