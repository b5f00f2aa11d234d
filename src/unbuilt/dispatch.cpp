#include "api/dispatch.h"

#include "unbuilt/unwritten.h"

namespace game {

void UIHelp::showTakeOut() { showUnwritten("TakeOut/TakeOut", "外卖", "icon_scooter"); }
TakeOutCarDialog* UIHelp::showTakeOutCarDialog() {
  return showUnwritten("TakeOut/TakeOutCarDialog", "外卖", "icon_scooter");
}
TakeOutAllcGoods* UIHelp::showTakeOutAllocateGood(TakeOut_MenuItem*, Node*) {
  return showUnwritten("TakeOut/TakeOutAllcGoods", "外卖", "icon_scooter");
}
TakeHelpInteface* UIHelp::showTakeOutHelpList(const List<Ref<PomTakeoutFriendOrderItemBean>>&) { return nullptr; }
void UIHelp::showVechielOutTime(const Ref<PomTakeoutOrderRide>&) {
  showUnwritten("TakeOut/VechielOutTime", "外卖", "icon_scooter");
}
void UIHelp::showPublicity() { showUnwritten("Publicity/Publicity", "宣传", "icon_horn"); }
PublicityReadyInteface* UIHelp::showPublicityReadyDialog(const Ref<ExploreSequence>&, const Ref<ExploreBean>&) {
  return showUnwritten("Publicity/PublicityReady", "宣传", "icon_horn");
}

void NetSender::sendTakeOut_BuyVchieve(int, bool, callbackInt, bool) {}
void NetSender::sendExploreIsComplete(const Ref<ExploreSequence>&, callbackInt) {}

}  // namespace game
