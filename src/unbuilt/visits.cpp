#include "api/visits.h"

#include "unbuilt/unwritten.h"

namespace game {

void UIHelp::showVisitTakeOut(int) { showUnwritten("TakeOut/VisitTakeOut", "拜访", "icon_friend"); }
PkDialogInterface* UIHelp::showPkDialog() { return showUnwritten("Visit/PkDialog", "拜访", "icon_friend"); }
GiveFlowerInterface* UIHelp::showGiveFlower(const Ref<UserInfo>&) {
  return showUnwritten("Visit/GiveFlower", "拜访", "icon_friend");
}
GiveGiftInterface* UIHelp::showGiveGift(int) { return showUnwritten("Visit/GiveGift", "拜访", "icon_friend"); }
GiveGiftPickDialog* UIHelp::showGiveGiftPickDialog() {
  return showUnwritten("Visit/GiveGiftPickDialog", "拜访", "icon_friend");
}
BorrowStaffInterface* UIHelp::showBorrowStaff(const List<Ref<StaffBean>>&) {
  return showUnwritten("Visit/BorrowStaff", "拜访", "icon_friend");
}
void UIHelp::showDoWorkDialog(const Ref<UserInfo>&) { showUnwritten("Tip/Dialog_DoWork", "拜访", "icon_friend"); }

}  // namespace game
