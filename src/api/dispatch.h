// Beyond the door: take-out and exploration.
#pragma once
#include "engine/core/core.h"

namespace game {

class Node;
class PublicityReadyInteface;
class TakeHelpInteface;
class TakeOutAllcGoods;
class TakeOutCarDialog;
class TakeOut_MenuItem;
struct ExploreBean;
struct ExploreSequence;
struct PomTakeoutFriendOrderItemBean;
struct PomTakeoutOrderRide;

namespace UIHelp {

// ---- take-out
void showTakeOut();
TakeOutCarDialog* showTakeOutCarDialog();
TakeOutAllcGoods* showTakeOutAllocateGood(TakeOut_MenuItem* bean, Node* obj);
TakeHelpInteface* showTakeOutHelpList(const List<Ref<PomTakeoutFriendOrderItemBean>>& takeoutOrderItems);
void showVechielOutTime(const Ref<PomTakeoutOrderRide>& ride);

// ---- exploration
void showPublicity();
PublicityReadyInteface* showPublicityReadyDialog(const Ref<ExploreSequence>& esBean, const Ref<ExploreBean>& def);

}  // namespace UIHelp

}  // namespace game
