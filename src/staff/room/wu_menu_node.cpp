#include "staff/room/wu_menu_node.h"

#include "api/help.h"
#include "api/staff.h"
#include "device/sound_eventer.h"
#include "engine/touch/touch.h"
#include "model/beans/lists.h"
#include "model/player/user_bean.h"
#include "resources/res_manager.h"
#include "restaurant/effects/jump_to.h"
#include "restaurant/scene/map_layer.h"
#include "staff/room/room_hearts.h"
#include "staff/room/wu_layer.h"
#include "text/ctu_tools.h"
#include "text/lan.h"
#include "ui/blocks/buttons/top_title.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/core/ui_untils.h"

namespace game {

enum MenuText { showHer, hideHer, showButtons, hideButtons, roomOf = 10 };  // in Lan::xxstrings

static Label* captionOf(const Ptr<Node>& button) { return button->all<Label>(true).at(0); }

// ---- set-up

void WuMenuNode::onCreate() {
  titlenode = WuLayer::instance->addTopTitle(this, "店员房间",
                                             [](int) { WuLayer::instance->showChooser(WuChooser::kEntrance); });
}

void WuMenuNode::onStart() {
  for (const auto& button : {huanrenbut, cangrenbut, canguibut, canguibut1, xxbut, zsbut, ycbut, ygbut, helpbut,
                             leftbut, rightbut, shengribut, huixinbut}) {
    touch(button.get()).click.add(this, &WuMenuNode::onEvent_button);
    if (button != canguibut1) SoundEventer::add_But_ClickSound(button.get());
  }
  touch(xinnode.get()).click.add(this, &WuMenuNode::onEvent_buttonxin);
  SoundEventer::add_But_ClickSound(xinnode.get());
  for (const auto& button : {huanrenbut, cangrenbut, canguibut}) UIUntils::setLabelEffect(captionOf(button), 4, 30);
  UIUntils::setLabelEffect(dhzi.get(), 9);
  adaptToScreen();
  CTUTools::tofan(node.get());
}

void WuMenuNode::adaptToScreen() {
  const auto pin = [](AdaptiveType edge, std::initializer_list<Ptr<Node>> nodes) {
    for (const auto& one : nodes) AdaptiveUI::adjustAdapter(one.get(), edge);
  };
  pin(AdaptiveType::TYPE_RIGHT, {helpbut, rightbut});
  pin(AdaptiveType::TYPE_LEFT, {leftbut, leftnode});
  if (!AdaptiveScreen::isFixWidth()) return;
  pin(AdaptiveType::TYPE_TOP, {helpbut, xinnode});
  pin(AdaptiveType::TYPE_DOWN, {huanrenbut, cangrenbut, canguibut, shengribut, huixinbut});
  WuLayer::instance->scaleandto(xgpanel.get(), 0);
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
  titlenode->get<TopTitle1>()->label_Title->setText(staff->getName() + Lan::xxstrings[roomOf]);
  mark(hongdian[2], yczi, bool(MapLayer::haveweituo(staff)), "yangcheng1", "yangcheng4");
  mark(hongdian[0], xxzi, user->getNewStaffStory(staff), "shoucang1", "xinxi4");
  huixinbut->setActive(staff->isbirthday() && user->gameData->staffBlock->getBirthday(staff->getId()));
  shengribut->setActive(staff->isbirthmonth());
  CTUTools::tofan(node.get());
}

void WuMenuNode::labelHideButton() {
  captionOf(cangrenbut)->setText(Lan::xxstrings[WuLayer::instance->rennode->active() ? hideHer : showHer]);
}

void WuMenuNode::setdh() {
  dhdi->setActive(true);
  delay = 130;
}

bool WuMenuNode::youmeiyong(const Ref<StaffBean>&) const {
  return anyWith(UserBean::own()->getStorageStaffRoomItemList(), [&](const auto& part) {
    return part.ownerStaffId == staffBean->getId() && WuLayer::instance->getcundang(part.type, part.id);
  });
}

bool WuMenuNode::youmeichuan(const Ref<StaffBean>& staff) const {
  return anyWith(UserBean::own()->gameData->storageBlock->storageCostumeList, [&](const auto& piece) {
    return piece.ownerStaffId == staff->getId() && WuLayer::instance->getcundang(piece.type, piece.id);
  });
}

void WuMenuNode::onFrame() {
  constexpr int kBeatFrames = 150, kSwellsFrom = 120, kLargest = 14;  // hundredths
  showWaitingHearts(staffBean, *xinsprite, *xinlabel);
  const int swelling = std::min({xindelay - kSwellsFrom + 1, kLargest, kBeatFrames - 1 - xindelay});
  if (swelling > 0) xinnode->setScale(1 + float(swelling) / 100);
  xindelay = (xindelay + 1) % kBeatFrames;
}

// ---- buttons

void WuMenuNode::onEvent_button(Node* button) {
  constexpr int kHelpOnTheRoom = 24;
  WuLayer& room = *WuLayer::instance;
  const auto is = [button](const Ptr<Node>& one) { return one.get() == button; };
  if (is(huanrenbut)) room.showChooser(WuLayer::menu);
  if (is(cangrenbut)) {
    room.rennode->setActive(!room.rennode->active());
    labelHideButton();
  }
  if (is(canguibut) || is(canguibut1)) toggleButtons();
  if (is(xxbut)) {
    RoomPages::setWayBackFromInformation(WuLayer::menu);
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
  captionOf(canguibut)->setText(Lan::xxstrings[hide ? showButtons : hideButtons]);
  canguibut1->setActive(hide);
  for (const auto& one :
       {canguibut, huanrenbut, cangrenbut, xxbut, zsbut, ycbut, ygbut, titlenode, helpbut, leftbut, rightbut, xinnode})
    one->setActive(!hide);
  WuLayer::instance->canguiflag = hide;
  if (hide) WuLayer::instance->dhnode->setActive(false);
}

void WuMenuNode::visitNeighbour(int step) {
  if (const Ref<StaffBean> next = WuLayer::instance->selectrennode->stepFrom(staffBean, step))
    WuLayer::instance->jinwuani(next, WuLayer::menu, -step);
}

// ---- the heart

void WuMenuNode::onEvent_buttonxin(Node*) {
  const int waiting = collectHearts(staffBean, this, [this] {
    if (WuLayer::instance->nowdhkind == WuLayer::idle) WuLayer::instance->setrandomdh(WuLayer::pleased);
    sendHeartFlying();
  });
  if (waiting > 0) xinnum = waiting;  // a second tap mustn't empty the heart that is in the air
}

void WuMenuNode::sendHeartFlying() {
  constexpr float kHeight = 100, kSeconds = 1.2f;
  Node* heart = PlatformTools::setPresent(node.get(), ResManager::getGameObject("allpre", "vxinspr"));
  heart->setPosition(xinnode->position());
  auto* flight = heart->ensure<JumpTo>();
  flight->creat(xgpanel->position(), kHeight, 1, kSeconds, true, false);
  flight->mycallback = [this, girl = staffBean](int) { GiftEffect::playUnder(xgpanel.get(), girl, xinnum); };
}

}  // namespace game
