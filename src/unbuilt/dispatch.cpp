#include "api/dispatch.h"

#include "restaurant/actors/che.h"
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
void NetSender::sendImmediatelyCompleteExplore(const Ref<ExploreSequence>&, callbackInt) {}
void NetSender::sendGetExploreReward(const Ref<ExploreSequence>&, const Ref<ExploreBean>&, callbackInt, callbackObj) {}
void NetSender::sendTakeOut_FinishOrder(const Ref<PomTakeoutOrderBean>&, callbackInt) {}
void NetSender::sendExploreIsComplete(const Ref<ExploreSequence>&, callbackInt) {}

// ---- che.cpp
void Che::create(int id, MapLayer* mapLayer, Node* target) { Role::create(id, mapLayer, target); }
void Che::iinit(int k, int sk, int ok) {}
void Che::gohome(int sk, bool flag) {}
void Che::gogogo(const Ref<StaffBean>& ppbean, int ok) {}
void Che::logic() {}
bool Che::exMove() { return true; }
void Che::setdepth(int v) {}

}  // namespace game
