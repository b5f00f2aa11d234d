/*
 * Answers calls about staff, gifts, birthdays and the collection. Most openers show a notice
 * through showUnwritten and return null, while the screen updates and requests do nothing. The
 * queries give empty results, so code that loops over them or tests them simply finds nothing to
 * do.
 */
#include "api/staff.h"

#include "unbuilt/unwritten.h"

namespace game {

StaffInteface* UIHelp::showStaff() { return showUnwritten("Staff/Staff", "店员安排", "icon_staff"); }
// The switch type and the number don't alter the notice, and the callback isn't called, so no
// choice of staff comes back.
StaffSwitchDialog* UIHelp::showStaffSwitch(SWITCHTYPE, int, callbackInt) {
  return showUnwritten("Staff/StaffSwitchDialog", "店员安排", "icon_staff");
}
StaffAssignDialog* UIHelp::showStaffAssign(const Ref<StaffBean>&) {
  return showUnwritten("Staff/StaffAssign", "店员安排", "icon_staff");
}
void UIHelp::showStaffEntrust(const Ref<PomTaskStaff>&) {
  showUnwritten("Staff/StaffEntrustDialog", "店员安排", "icon_staff");
}
void UIHelp::showStaffCombine(const Ref<StaffThumb_Data>&, callbackInt) {
  showUnwritten("Staff/StaffCombine", "店员安排", "icon_staff");
}
GiftListInteface* UIHelp::showGiftList(const Ref<StaffBean>&, callbackInt, bool) {
  return showUnwritten("GiftList", "店员安排", "icon_staff");
}
// Returns null without opening a window, unlike the openers around it, so a gift isn't interrupted
// by a notice.
Effect_Gift* UIHelp::showGiftEffect(const Ref<StaffBean>&, int, bool) { return nullptr; }
void UIHelp::showBirthDayInfo(const Ref<StaffBean>&) {
  showUnwritten("Birthday/birthdayinfo", "店员安排", "icon_staff");
}
void UIHelp::showBirthDayXin(const Ref<StaffBean>&) { showUnwritten("Birthday/birthdayxin", "店员安排", "icon_staff"); }
void UIHelp::showBirthDayHuiXin(const Ref<StaffBean>&) {
  showUnwritten("Birthday/birthdayhuixin", "店员安排", "icon_staff");
}
ArtInterface* UIHelp::showArt() { return showUnwritten("Art/Art", "收藏", "icon_star"); }
ArtShowInterface* UIHelp::showArtShow(int, bool, bool) { return showUnwritten("Art/ArtShow", "收藏", "icon_star"); }

void NetSender::updateStaffHeart() {}
void NetSender::entrust_getInfo(const Ref<PomTaskStaff>&) {}
void NetSender::sendStaffStoryUnlock(callbackInt, int) {}

// Null goes with isUI answering false: a caller must check before it uses the grid.
GridAdapter* GiftList::uiGrid() { return nullptr; }
bool GiftList::isUI() { return false; }

void GiftEffect::playUnder(Node*, const Ref<StaffBean>&, int) {}

void StaffScreen::setShowStaff(const Ref<StaffBean>&) {}
void StaffScreen::closeGiftList() {}
void StaffScreen::refreshShowStaff() {}
void StaffScreen::delBorrowStaff(int64_t) {}
// Neither the callback nor the response handler is called, so no collection data arrives through
// this request.
void NetSender::send_GetCollect(int, callbackInt, std::function<void(const Ref<X11405Response>&)>) {}
void Collection::setRewards(ArtShowInterface*, const List<Ref<RewardBean>>&) {}

// Gives a new empty list on each call, so a loop over it runs zero times.
List<Ref<StaffBean>> StaffScreen::listedGirls() { return {}; }

}  // namespace game
