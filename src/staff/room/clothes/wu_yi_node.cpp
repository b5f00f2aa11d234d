#include "staff/room/clothes/wu_yi_node.h"

#include "player/user_bean.h"
#include "staff/room/room_widgets.h"
#include "staff/room/wu_layer.h"

namespace game {

void WuYiNode::onCreate() {
  instance = this;
  WuLayer::instance->addTopTitle(this, "衣橱", [](int) { WuLayer::instance->setSta(WuLayer::menu); });
  styleCaption(shopbut, 38, 30);
  styleCaption(tuoyibut, 2);
  int index = 0;
  for (const auto& tab : {typecheck0, typecheck1, typecheck2}) {
    styleCaption(tab->node, 12);
    whenSwitchedOn(this, tab, [this, v = index++] { setlisttype(v); });
  }
  addClickHandler(this, &WuYiNode::onEvent_button, {shopbut, tuoyibut});
  prepare(tuoyibut);
}

void WuYiNode::refresh(const Ref<StaffBean>& staff) {
  staffBean = staff;
  if (!expaintnode) addCard("Staff/StaffShow");
  refreshCard();
  nowcloths = outfitOf(*staff);
  openFirstTab();
}

void WuYiNode::initStoreList(int type) {
  listType = type;
  clearStoreList();
  CostumeSetList sets = UserBean::own()->wardrobe.getCostumeSetList(shownKind().type).copy();
  exchangeSort(sets, [](const auto& a, const auto& b) { return a->getOrder() < b->getOrder(); });
  GridAdapter::Entries cards;
  for (int i = 0; i < sets.size(); ++i) {
    const Ref<DressDefBean> row = GameData::getCostumeDef(shownKind().type, sets[i]->getId());
    if (sets[i]->getAvailableSum(staffBean) <= 0 || !row->isFor(staffBean->getId())) continue;
    const auto card = entryOf(row, TYPE_STORE, i);
    card->costumeBean = sets[i];
    cards.add(card);
  }
  storeGrid->setListData(cards, crossItem.get(), GRID_TYPE_NONE, true);
}

void WuYiNode::setCloth(const Ref<DressDefBean>& def) {
  if (def)
    nowcloths[slotOf(listType)] = UserBean::own()->wardrobe.getCostume(def->type, def->Id, staffBean->getId());
  else
    nowcloths = {};
  saveOutfit(ownCopiesOfOutfit(), kBusySignDelay);
}

void WuYiNode::outfitAnswered(bool isSaved) {
  nowcloths = outfitOf(*staffBean);
  if (!isSaved) return;
  refreshCard();
  initStoreList(listType);
}

void WuYiNode::onEvent_button(Node* button) {
  if (button == shopbut.get())
    WuLayer::instance->setSta(WuLayer::clothesShop);
  else
    setCloth(nullptr);
}

}  // namespace game
