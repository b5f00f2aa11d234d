#include "staff/room/wu_menu_node.h"

#include "api/help.h"
#include "api/staff.h"
#include "model/beans/lists.h"
#include "model/player/blocks/staff.h"
#include "model/player/blocks/storage.h"
#include "player/user_bean.h"
#include "restaurant/scene/map_layer.h"
#include "staff/room/facts/wu_xin_xi_node.h"
#include "staff/room/room_hearts.h"
#include "staff/room/room_widgets.h"
#include "staff/room/wu_layer.h"
#include "text/ctu_tools.h"
#include "text/names/staff.h"
#include "ui/blocks/buttons/top_title.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- set-up

void WuMenuNode::onCreate() {
  titlenode = WuLayer::instance->addTopTitle(this, "店员房间",
                                             [](int) { WuLayer::instance->showChooser(WuChooser::kEntrance); });
}

void WuMenuNode::onStart() {
  addClickHandler(this, &WuMenuNode::onEvent_button,
                  {huanrenbut, cangrenbut, canguibut, xxbut, zsbut, ycbut, ygbut, helpbut, leftbut, rightbut,
                   shengribut, huixinbut});
  addClickHandler(this, &WuMenuNode::onEvent_button, {canguibut1}, nullptr);
  addClickHandler(this, &WuMenuNode::onEvent_buttonxin, {xinnode});
  for (const auto& button : {huanrenbut, cangrenbut, canguibut}) styleCaption(button, 4, 30);
  UIUntils::setLabelEffect(dhzi.get(), 9);
  adaptToScreen();
  CTUTools::tofan(node.get());
}

void WuMenuNode::adaptToScreen() {
  pinTo(AdaptiveType::TYPE_RIGHT,
        {helpbut, rightbut, xinnode, huanrenbut, cangrenbut, canguibut, canguibut1, shengribut, huixinbut});
  pinTo(AdaptiveType::TYPE_LEFT, {leftbut, leftnode});
  if (!AdaptiveScreen::isFixWidth()) return;
  pinTo(AdaptiveType::TYPE_TOP, {helpbut, xinnode});
  pinTo(AdaptiveType::TYPE_DOWN, {huanrenbut, cangrenbut, canguibut, shengribut, huixinbut});
  WuLayer::instance->growOnCarpet(xgpanel.get());
}

// ---- showing

void WuMenuNode::refresh(const Ref<StaffBean>& staff) {
  const auto mark = [](const Ptr<Node>& dot, const Ptr<Sprite>& word, bool news, const char* plain, const char* lit) {
    dot->setActive(news);
    word->setSprite(std::string("dianyuanfangjian_") + (news ? lit : plain));
    word->pixelPerfect();
  };
  const Ref<UserBean> user = UserBean::own();
  staffBean = staff;
  titlenode->get<TopTitle1>()->label_Title->setText(staff->getName() + textOf(RoomText::roomOf));
  mark(hongdian[2], yczi, bool(MapLayer::haveweituo(staff)), "yangcheng1", "yangcheng4");
  mark(hongdian[0], xxzi, user->girls.getNewStaffStory(staff), "shoucang1", "xinxi4");
  const Ref<PomStaffBirthday> thisYear = user->gameData->staffBlock->getBirthday(staff->getId());
  huixinbut->setActive(staff->isbirthday() && thisYear && thisYear->hasReply);
  shengribut->setActive(staff->isbirthmonth());
  CTUTools::tofan(node.get());
}

void WuMenuNode::labelHideButton() { captionHideButton(cangrenbut, *WuLayer::instance->rennode); }

void WuMenuNode::setdh() {
  dhdi->setActive(true);
  delay = 130;
}

bool WuMenuNode::youmeiyong(const Ref<StaffBean>&) const {
  return anyWith(UserBean::own()->wardrobe.getStorageStaffRoomItemList(), [&](const auto& part) {
    return part.ownerStaffId == staffBean->getId() && WuLayer::instance->getcundang(part.type, part.id);
  });
}

bool WuMenuNode::youmeichuan(const Ref<StaffBean>& staff) const {
  return anyWith(UserBean::own()->gameData->storageBlock->storageCostumeList, [&](const auto& piece) {
    return piece.ownerStaffId == staff->getId() && WuLayer::instance->getcundang(piece.type, piece.id);
  });
}

void WuMenuNode::onFrame() {
  showWaitingHearts(staffBean, *xinsprite, *xinlabel);
  beatHeart(*xinnode, xindelay);
}

// ---- buttons

void WuMenuNode::onEvent_button(Node* button) {
  constexpr int kHelpOnTheRoom = 24;
  WuLayer& room = *WuLayer::instance;
  const auto is = [button](const Ptr<Node>& one) { return one.get() == button; };
  if (is(huanrenbut)) room.showChooser(WuLayer::menu);
  if (is(cangrenbut)) toggleGirl(cangrenbut, *room.rennode);
  if (is(canguibut) || is(canguibut1)) toggleButtons();
  if (is(xxbut)) {
    WuXinXiNode::backtowhere = WuLayer::menu;
    room.setSta(WuLayer::information);
  }
  if (is(ycbut)) room.setSta(WuLayer::nurture);
  if (is(ygbut)) room.setSta(WuLayer::clothesShop);
  if (is(zsbut)) room.setSta(WuLayer::furnitureShop);
  if (is(helpbut)) HelpJumper::jumpTo(kHelpOnTheRoom);
  if (is(leftbut)) visitNeighbour(-1);
  if (is(rightbut)) visitNeighbour(1);
  if (is(shengribut)) UIHelp::showBirthDayInfo(staffBean);
  if (is(huixinbut)) UIHelp::showBirthDayHuiXin(staffBean);
}

void WuMenuNode::toggleButtons() {
  const bool hide = huanrenbut->active();
  captionOf(canguibut)->setText(textOf(hide ? RoomText::showButtons : RoomText::hideButtons));
  canguibut1->setActive(hide);
  for (const auto& one :
       {canguibut, huanrenbut, cangrenbut, xxbut, zsbut, ycbut, ygbut, titlenode, helpbut, leftbut, rightbut, xinnode})
    one->setActive(!hide);
  WuLayer::instance->setButtonsHidden(hide);
}

void WuMenuNode::visitNeighbour(int step) {
  if (const Ref<StaffBean> next = WuLayer::instance->selectrennode->stepFrom(staffBean, step))
    WuLayer::instance->jinwuani(next, WuLayer::menu, -step);
}

// ---- the heart

void WuMenuNode::onEvent_buttonxin(Node*) {
  const int waiting = collectHearts(staffBean, this, [this] {
    if (WuLayer::instance->nowdhkind == WuLayer::idle) WuLayer::instance->setrandomdh(WuLayer::pleased);
    sendHeartFlying(*xinnode, xgpanel, staffBean, xinnum);
  });
  // Keep the number if a second tap finds no hearts: the heart that is still flying shows it.
  if (waiting > 0) xinnum = waiting;
}

}  // namespace game
