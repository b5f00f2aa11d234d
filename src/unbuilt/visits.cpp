/*
 * Answers calls about visits to friends and part-time work. Windows that the player asks for lead
 * to a notice through showUnwritten, as does the visit itself. The map, counter and screen
 * functions do nothing or give false, null or an empty list, so the player stays in their own
 * restaurant.
 */
#include "api/visits.h"

#include "restaurant/actors/jia_ju.h"
#include "restaurant/scene/map_layer.h"
#include "unbuilt/unwritten.h"

namespace game {

void Visits::refreshFollowState() {}
void Visits::refreshTakeOut() {}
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

// Null without a notice, because no button of the player stands behind this call.
VisitUIInteface* UIHelp::addFriendUI() { return nullptr; }  // "Visit/GameUI_Friend"

// Shows the notice instead of starting a visit. The callback isn't called, so steps that belong to
// the arrival don't run.
void NetSender::sendVisit(int, int, int, callbackInt, bool) { showUnwritten("Friend/Visit", "拜访", "icon_friend"); }
void Visits::addFreeGift(GiveGiftInterface*, const Ref<Mail>&) {}
// Null, so a caller must not take it that a visit screen exists after this call.
Ptr<VisitUIInteface> Visits::renewScreen() { return nullptr; }

// ---- community/friends/map_visiting.cpp
bool MapLayer::onPressInOther(Vec3 position1) { return false; }
// False, and autoshouinother below does nothing, so no automatic action takes place at a friend's.
bool MapLayer::onPressInOtherAuto() { return false; }
void MapLayer::autoshouinother() {}
void MapLayer::addshejiaoaction(Ptr<People> staff, Ptr<JiaJu> stove, int count) {}

// ---- community/friends/map_part_time.cpp
List<Ref<StaffBean>> MapLayer::getStaffListNoDaGong() { return {}; }
// Starts no work: the counter and the staff stay as they are. qudagong and quxiaodagong likewise
// change nothing, so calling them in any order is harmless to the state.
void MapLayer::dagong(Ptr<JiaJu> counter, const Ref<StaffBean>& staff) {}
void MapLayer::qudagong(Ptr<JiaJu> counter, const Ref<StaffBean>& staff) {}
void MapLayer::quxiaodagong(Ptr<JiaJu> counter) {}
void MapLayer::setwaimaipao(bool show) {}
void MapLayer::resetdagongpao() {}
void MapLayer::bierenjiadagongreset(const Ref<PomWork>& work) {}

// ---- jia_ju_counter.cpp
void JiaJu::setdagongpao(bool f, int qid, const Ref<Avatar>& touicon, bool iconvisible) {}
void JiaJu::setdagongren(const Ref<PomWork>& dgb) {}
// There is no list of workers behind this: setdagongren and removedagongbean don't store or remove
// anything either.
void JiaJu::nextdagongbean() {}
void JiaJu::removedagongbean(const Ref<PomWork>& pomWork) {}
void JiaJu::stepWork() {}
void NetSender::comeBack() {}

}  // namespace game
