#include "staff/room/wu_yang_node.h"

#include "api/help.h"
#include "api/staff.h"
#include "model/girls/girl_care.h"
#include "restaurant/scene/map_layer.h"
#include "staff/cards/staff_show.h"
#include "staff/room/dates/wu_ju_qing_node.h"
#include "staff/room/room_requests.h"
#include "staff/room/room_widgets.h"
#include "staff/room/wu_layer.h"
#include "text/ctu_tools.h"
#include "text/lan.h"
#include "text/names/restaurant.h"
#include "ui/core/ui_help.h"

namespace game {

// Leaves the page. The tasks of a girl can open it even if she has no room. In that case the room is closed, because
// the player would never find again what was bought for her there.
static void leave() {
  WuLayer& room = *WuLayer::instance;
  if (hasWardrobe(*room.nowppbean))
    room.setSta(WuLayer::menu);
  else
    room.clear();
}

void WuYangNode::onCreate() {
  WuLayer::instance->addTopTitle(this, "养成", [](int) { leave(); });
}

void WuYangNode::onStart() {
  CTUTools::tofan(node.get());
  styleCaption(huanrenbut, 2);
  addClickHandler(this, &WuYangNode::onEvent_button, {gjbut, wtbut, slbut, huanrenbut, helpbut});
  pinTo(AdaptiveType::TYPE_RIGHT, {rightnode});
}

std::string WuYangNode::gettimestringbyint(int64_t seconds) { return WuJuQingNode::gettimestringbyint(seconds); }

// ---- showing

void WuYangNode::refresh(const Ref<StaffBean>& staff) {
  nowppbean = staff;
  refreshxin(staff);
  refreshweituobut();
}

void WuYangNode::setFavor(const Ref<StaffBean>& bean) {
  goalYLove = StaffShow::heightOfFilling(bean->getFavorablityProgress());
  heart1->setPosition({goalXLove, goalYLove});
  label_HeartValue->setText("x" + std::to_string(bean->getFavorabilityHeartSum()));
}

void WuYangNode::refreshweituobut() {
  const bool hasOne = bool(MapLayer::haveweituo(nowppbean));
  wtbut->get<Collider>()->setEnabled(hasOne);
  wtdisablenode->setActive(!hasOne);
  weituotishilabel->setText(textOf(hasOne ? RestaurantText::hasCommission : RestaurantText::noCommission));
}

void WuYangNode::onFrame() {
  if (nowppbean) refreshweituobut();  // a commission ends with its day
}

// ---- buttons

void WuYangNode::onEvent_button(Node* button) {
  constexpr int kHelpOnNurture = 25;
  if (button == gjbut.get()) openDates();
  if (button == wtbut.get()) UIHelp::showStaffEntrust(MapLayer::haveweituo(nowppbean));
  if (button == slbut.get()) openPresents();
  if (button == huanrenbut.get()) WuLayer::instance->showChooser(WuLayer::nurture);
  if (button == helpbut.get()) HelpJumper::jumpTo(kHelpOnNurture);
}

void WuYangNode::openDates() {
  NetSender::sendGetShoppingState([page = Ptr(this)](int code) {
    if (code == Callback::SUCCESS && page && page->node->activeInScene()) WuLayer::instance->setSta(WuLayer::dating);
  });
}

void WuYangNode::openPresents() {
  constexpr float kBesideGirl = 340;
  const auto given = [page = Ptr(this)](int present) {
    if (present == -1 || !page) return;
    page->refreshxin(page->nowppbean);
    if (WuLayer::instance->nowdhkind == WuLayer::idle) WuLayer::instance->setrandomdh(WuLayer::pleased);
  };
  UIHelp::showGiftList(nowppbean, given, true);
  UIHelp::getNotifyArray().last()->node->setPosition({kBesideGirl, 0});
}

}  // namespace game
