/*
 * Opens the menu and TakeTempeDialog screens through showUnwritten, whichever JiaJu is given. The
 * cooking requests, the Kitchen calls and the MapLayer stove actions have empty bodies, so they
 * leave stove, dish and task as they were.
 */
#include "api/kitchen.h"

#include "restaurant/scene/map_layer.h"
#include "unbuilt/unwritten.h"

namespace game {

MenuTakeInteface* UIHelp::showMenu(JiaJu*) { return showUnwritten("Menu/Menu", "菜谱", "icon_book"); }
TakeTempeDialog* UIHelp::showTakeTempeDialog(JiaJu*) {
  return showUnwritten("Menu/TakeTempeDialog", "菜谱", "icon_book");
}

// Starts no cooking and runs neither callback, so a caller gets no sign of success or failure.
void NetSender::sendCooking(Ptr<JiaJu>, const Ref<DishBean>&, Ptr<People>, int, float, bool, callbackInt, callbackObj) {
}
void NetSender::sendCookingIsComplete10907(const Ref<CookingTask>&, callbackInt) {}

void Kitchen::closeTakeTempeDialog(Ptr<JiaJu>) {}
void Kitchen::refreshKitchen() {}
void Kitchen::addxg(const Ptr<UICF>&, int, int, int) {}

// ---- kitchen/map_kitchen.cpp
void MapLayer::zuocai(Ptr<JiaJu> stove, const Ref<DishBean>& dish) {}
void MapLayer::yanfa(Ptr<JiaJu> stove, const Ref<DishBean>& dish) {}
void MapLayer::movecai(Ptr<JiaJu> stove) {}
void MapLayer::qicai(Ptr<JiaJu> stove) {}
void MapLayer::rengcai() {}
void MapLayer::jiasucook(Ptr<JiaJu> stove) {}
void MapLayer::tiaowen(Ptr<JiaJu> stove) {}
void MapLayer::tiaowen100100(Ptr<JiaJu> stove) {}
void MapLayer::tiaowennewskill(Ptr<JiaJu> stove) {}
void MapLayer::resetchufangsta() {}
// False for any sequence: job is not read, so the answer cannot change with its state.
bool MapLayer::chuguicangkuyaoman(const Ref<CookingSequence>& job) { return false; }

}  // namespace game
