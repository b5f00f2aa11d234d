/*
 * Lists the costumes offered to one girl and turns button presses into steps on her trial outfit
 * and basket. refresh() takes the girl, starts from her saved outfit and opens the first tab,
 * which fills the grid through setlisttype() and initBuyList(). Most buttons then lead to the
 * methods for trying on, buying and saving, which work on the same outfits and basket. Buttons
 * that leave the page call resetcloths() before they switch.
 */
#include "staff/room/clothes/wu_shop_node.h"

#include "api/feedback.h"
#include "api/restaurant.h"
#include "player/user_bean.h"
#include "requests/optimistic_update.h"
#include "staff/room/room_widgets.h"
#include "staff/room/wu_layer.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/core/ui_launcher.h"

namespace game {

// ---- the page

void WuShopNode::onCreate() {
  instance = this;
  WuLayer::instance->addTopTitle(this, "衣橱", [this](int) { goBack(); });
  styleCaption(lanbut, 12, 30);
  styleCaption(huanrenbut, 2);
  styleCaption(tuoyibut, 31);
  styleCaption(tipqkbut, 3);
  styleCaption(yichubut, 38, 30);
  int index = 0;
  for (const auto& tab : {typecheck0, typecheck1, typecheck2})
    whenSwitchedOn(this, tab, [this, v = index++] {
      // The first opening is silent: tab 0 is switched on while listtypeshow is still -1.
      // setlisttype() then stores the index, so a later return to tab 0 does sound.
      if (v > 0 || listtypeshow != -1) SoundEventer::play_Tab();
      setlisttype(v);
    });
  addClickHandler(this, &WuShopNode::onEvent_button,
                  {lanbut, huanrenbut, tuoyibut, yichubut, visiblebut0, visiblebut1, visiblebut2, tipqdbut, tipqkbut});
  addClickHandler(this, &WuShopNode::onEvent_button, {tipqxbut}, SoundEventer::add_But_ClickClose);
  prepare(lanbut);
}

void WuShopNode::refresh(const Ref<StaffBean>& staff) {
  // Must run before staffBean changes, because it puts the saved pieces back on the girl that the
  // page showed until now.
  takeOffTrials();
  staffBean = staff;
  startFromSavedOutfit();
  if (!expaintnode) {
    addCard("Staff/ShopStaffShow");
    expaintnode->node->child("ExpBar")->setPosition({83, -235});
  }
  // The list needs staffBean and selectDef from above: one filters the rows, the other marks the
  // selected card.
  openFirstTab();
  refreshvisiblebuts(staff, true);
}

void WuShopNode::onFrame() {
  // Both are checked, because trying on an owned costume or taking one off changes nowcloths
  // without filling the basket.
  const bool hasChanged = !lanItems.empty() || nowcloths != nowclothsbackup;
  ButtonState::of(lanbut).readyIf(hasChanged, "先给她试穿一件吧");
}

void WuShopNode::goBack() {
  resetcloths();
  WuLayer::instance->setSta(WuLayer::menu);
}

void WuShopNode::onEvent_button(Node* button) {
  if (button == lanbut.get() && ButtonState::of(lanbut).refuses()) return;
  WuLayer& room = *WuLayer::instance;
  const auto is = [button](const Ptr<Node>& one) { return one.get() == button; };
  if (is(lanbut) && !lanItems.empty()) {
    tipnode->setActive(true);
    room.addtan(tipnode.get(), true);
    initlanlist();
  } else if (is(lanbut)) {
    // The busy sign waits 1000 ms here, so a quick reply shows none.
    saveOutfit(ownCopiesOfOutfit(), kBusySignDelay);
  }
  if (is(huanrenbut)) {
    // The order matters: startFromSavedOutfit() reads the girl's record, so a trial still on her
    // would be taken for the saved outfit.
    resetcloths();
    startFromSavedOutfit();  // the player may close the chooser without choosing another girl
    shopGrid->refreshItemsData();
    refreshCard();
    room.showChooser(WuLayer::clothesShop);
  }
  if (is(tuoyibut)) isTrying_ ? undo() : UIHelp::showToast("她还没有试穿衣服哦");
  if (is(yichubut)) {
    // onHide() takes the trials off too, but only resetcloths() also redresses the large figure.
    resetcloths();
    room.setSta(WuLayer::wardrobe);
  }
  if (is(visiblebut0)) flipVisibility(0);
  if (is(visiblebut1)) flipVisibility(1);
  if (is(visiblebut2)) flipVisibility(2);
  if (is(tipqxbut)) room.addtan(tipnode.get(), false);
  if (is(tipqdbut)) buyBasket();
  if (is(tipqkbut)) emptyBasket();
}

// ---- the goods

void WuShopNode::setlisttype(int type) {
  listtypeshow = type;
  initBuyList(type + StaffBean::WEAR_CLOTHES);
}

void WuShopNode::initBuyList(int type) {
  // Set before the rows are built, because shownKind() picks the goods by it and entryOf() copies
  // it into each card.
  listType = type;
  clearBuyList();
  GridAdapter::Entries cards;
  for (const auto& row : initC_OrderDef(GameData::getCostomeDefList(shownKind().type)))
    cards.add(entryOf(row, TYPE_BUY, cards.size()));
  shopGrid->setListData(cards, crossItem.get(), GRID_TYPE_NONE, true);
}

Rows<DressDefBean> WuShopNode::initC_OrderDef(const Rows<DressDefBean>& source) const {
  Rows<DressDefBean> offered = rowsWith(source, [&](const DressDefBean& row) {
    // A row on show depends on isFor() alone, even if she owns it. A row not on show is listed
    // only for an owner.
    return row.isShow() ? row.isFor(staffBean->getId()) : owns(*staffBean, row);
  });
  exchangeSort(offered, [](const auto& a, const auto& b) { return a->Order < b->Order; });
  return offered;
}

// ---- hiding what the girl wears

void WuShopNode::flipVisibility(size_t slot) {
  static constexpr const char* kNames[kWearSlots] = {"衣服", "帽子", "饰品"};
  const Ref<UserStaff> girl = staffBean->bean;
  const bool isShown = !((*girl).*kWearKinds[slot].shown);
  // Comes before the request, which reads all three flags from the girl's record.
  const auto settle = NetSender::setAtOnce(girl, kWearKinds[slot].shown, isShown);
  UIHelp::showToast(std::string(isShown ? "已显示穿戴的" : "已隐藏穿戴的") + kNames[slot]);
  const auto answered = [page = Ptr(this), settle](int code) {
    // Settled before the page is checked, so the flag gets its outcome even if the player has
    // left.
    settle(code == Callback::SUCCESS);
    if (page && page->node->activeInScene()) page->refreshvisiblebuts(page->staffBean, true);
  };
  NetSender::sendStaffWearShow(staffBean, girl->showBodyWear, girl->showHeadWear, girl->showFaceWear, answered);
}

void WuShopNode::refreshvisiblebuts(const Ref<StaffBean>& staff, bool refreshren) {
  const Ptr<Node> buttons[kWearSlots] = {visiblebut0, visiblebut1, visiblebut2};
  for (int slot = 0; slot < kWearSlots; ++slot)
    setvisiblebutcolor(buttons[slot].get(),
                       *staff->bean.*kWearKinds[slot].shown ? UILauncher::normalColor32 : UILauncher::grayColor32);
  // setCloth() passes false, because by then it has refreshed the card, and select() has passed
  // the change to the room.
  if (!refreshren) return;
  StaffFigures::redraw(staff->getUid());
  refreshCard();
  dressLargeFigure();
}

void WuShopNode::setvisiblebutcolor(Node* button, Colour colour) {
  for (Widget* part : button->all<Widget>(true)) part->setColour(colour);
}

void WuShopNode::dressLargeFigure() { WuLayer::instance->dressAs(staffBean); }

}  // namespace game
