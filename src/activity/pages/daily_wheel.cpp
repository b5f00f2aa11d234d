/*
 * Runs the dialog of the prize wheel. `setData` turns row ids into prizes and hangs one item per
 * field on the disc. A tap on the button sends a request, and the first reward in the answer
 * decides where `turnTo` stops the disc; the end of the tween then shows the prize. The rewards
 * are added to the player's holdings before the disc moves, so the turning is only a display.
 * `rolling` spans the tween and blocks closing and further requests meanwhile, while `curIndex`
 * remembers the field reached for the next turn.
 */
#include "activity/pages/daily_wheel.h"

#include <numbers>

#include "activity/pages/activity_page.h"
#include "activity/window/activity_requests.h"
#include "anim/ui_dov_player.h"
#include "api/pop_ups.h"
#include "defs/rows/shops.h"
#include "device/sound_eventer.h"
#include "engine/core/log.h"
#include "engine/host/resources.h"
#include "engine/motion/tween.h"
#include "engine/touch/touch.h"
#include "model/beans/lists.h"
#include "requests/net_sender.h"
#include "text/lan.h"
#include "text/names/goals.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/dialogs/reward_dialog.h"
#include "ui/core/refresh_pace.h"
#include "ui/core/small_widgets.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

static constexpr int kWheelFields = 12, kWheelLights = 24, kLightColours = 4;
// Twelve fields give 30 degrees each.
static constexpr float kFieldAngle = 360.0f / kWheelFields;

RollRewardInteface* UIHelp::showRollWheelDialog() { return open<RollRewardInteface>("RollReward"); }
DialogBehaviour* Activities::popUpWheel() { return UIHelp::showRollWheelDialog(); }
// Uses the dialog without a null check, so the wheel must have been opened first.
bool Activities::fillWheel(const List<int>& ids) { return UIHelp::find<RollRewardInteface>()->setData(ids); }

bool Activities::isWheelTurning() {
  const auto* wheel = UIHelp::find<RollRewardInteface>();
  return wheel && wheel->rolling;
}

static int turnsLeft() {
  const GameData& data = *UserBean::own()->gameData;
  // Stops at 0 when more turns are used than the current VIP row allows: 3 allowed and 5 used
  // gives 0, not -2.
  return std::max(data.getVipDef()->Turntable - data.rollTime, 0);
}

void RollRewardInteface::onCreate() {
  setShowAnim(true);
  behavourMaxLoop = 5;
  bg0 = node->child<Picture>("BG/Texture");
  bg0->setTexture(load<Texture>("NUI/bg_rollReward"));
  bg0->pixelPerfect();
  rollPan = node->child("RollPan");
  rollPan->get<Picture>()->setTexture(load<Texture>("NUI/bg_rolldraw"));
  // The disc's tween stays off until `startRolling` enables it for the first turn.
  rollPan->get<RotationTween>()->setEnabled(false);
  rollItem = node->child("Item");
  // The item serves only as the pattern for the fields; `setData` switches its copies on.
  rollItem->setActive(false);
  label_RollTip = node->child<Label>("But/Label");
  touch(node->child("close")).click.add(this, &RollRewardInteface::closeDialog);
  touch(node->child("But")).click.add(this, &RollRewardInteface::onEvent_butRoll);
  addLights();
}

bool RollRewardInteface::setData(const List<int>& ids) {
  beans = RewardList();
  for (const int id : ids) {
    // A bad id ends the call before a field is drawn, whereas a wrong number of prizes is reported
    // only after drawing.
    if (id < 0 || id >= RollWheelData::datas.size()) return false;
    const RollWheelDataBean& row = *RollWheelData::datas[id];
    beans.add(make<RewardBean>(row.Type, row.ItemID, row.Sum));
  }
  for (int field = 0; field < beans.size(); ++field) {
    Node* item = addChild(rollPan.get(), rollItem.get());
    item->setActive(true);
    // Each field is turned back by its own angle, so turning the disc forward by the same angle
    // brings it to the pointer: field 3 sits at -90 and arrives when the disc stands at 90.
    item->setRotation({0, 0, -kFieldAngle * float(field)});
    item->get<RollRewardItem>()->setRollBean(beans[field], false);
  }
  refreshState();
  return beans.size() == kWheelFields;
}

void RollRewardInteface::refreshState() { label_RollTip->setText(filled(textOf(WheelText::turnsLeft), turnsLeft())); }

void RollRewardInteface::closeDialog(Node* obj) {
  if (!rolling) DialogBehaviour::closeDialog(obj);
}

// While turns are left, a tap beside the wheel doesn't close it. Otherwise the player could miss today's turns by
// accident.
void RollRewardInteface::clickNullZone(Node* obj) {
  if (turnsLeft() == 0) DialogBehaviour::clickNullZone(obj);
}

// Goes through `closeDialog`, so the key doesn't close the dialog during a turn either. It returns
// true in both cases.
bool RollRewardInteface::handleBackKey() {
  closeDialog(nullptr);
  return true;
}

// ---- the lights

void RollRewardInteface::addLights() {
  for (int i = 0; i < kLightColours; ++i) lightPrefab.add(node->child("BG/Lights/0" + std::to_string(i)));
  for (int i = 0; i < kWheelLights; ++i) {
    // The first four lights are the originals themselves and the rest are copies, so colours
    // repeat in fours: light 5 is a copy of original 1.
    Node* original = lightPrefab[i % kLightColours].get();
    lightButtons.add((i < kLightColours ? original : addChild(original->parent(), original))->get<UISwitchButton>());
  }
  placeLights();
}

void RollRewardInteface::placeLights() {
  for (int i = 0; i < kWheelLights; ++i) {
    // The lights stand 15 degrees apart, and the minus sign makes them advance clockwise. With
    // `liangIndex` 2, light 0 stands at -30 degrees.
    const float angle = -2 * std::numbers::pi_v<float> * float(liangIndex + i) / kWheelLights;
    lightButtons[i]->node->setPosition({float(radius) * std::cos(angle), float(radius) * std::sin(angle)});
  }
}

void RollRewardInteface::onFrame() {
  if (!isRefreshDue(behavDelay, behavourMaxLoop)) return;
  // Four steps are enough for an endless run: after four, each light would stand where one of the
  // same colour stood at step 0, so going back to 0 can't be seen.
  liangIndex = (liangIndex + 1) % kLightColours;
  placeLights();
  if (!beans.empty()) refreshState();  // midnight brings new turns
}

// ---- a turn

void RollRewardInteface::onEvent_butRoll(Node*) {
  if (turnsLeft() == 0) {
    SoundEventer::play(SoundEventer::snd_dont_allow);
    UIHelp::showTip(textOf(WheelText::noTurnLeft), textOf(WheelText::understood), {}, {});
    return;
  }
  if (rolling) return;
  // The answer may come after the dialog has gone. The rewards are then still added, and announced
  // directly instead of after a turn.
  const Ptr dialog = this;
  NetSender::sendRollWheel(
      [=](const RewardList& granted) {
        NetSender::addReward(granted);
        Log::write(Log::normal, "本次物品：" + granted.first()->getItemName());
        if (dialog)
          dialog->turnTo(granted);
        else
          announceRewards(granted);
      },
      [=](int) {
        if (dialog) dialog->refreshState();
      });
}

// Turns the wheel to the prize. If the prize isn't on the wheel, it stops at the first field, but the right prize is
// shown.
void RollRewardInteface::turnTo(const RewardList& granted) {
  rewards = granted;
  const int field = std::max(firstIndexWith(beans, [&](auto& one) { return one.sameAs(granted.first()); }), 0);
  // Adding 12 keeps the distance from being negative, so the disc always turns forward. From field
  // 10 to field 2 it is (2 - 10 + 12) % 12 = 4 fields, or 120 degrees. With the disc at 300, the
  // target is 300 + 120 + 360 = 780, which is the same position as 60, the angle of field 2. The
  // extra 360 gives a full turn even if the field stays the same.
  const int fieldsOn = (field - curIndex + kWheelFields) % kWheelFields;
  curIndex = field;
  startRolling(granted.first(), std::fmod(rollPan->rotation().z, 360.0f) + float(fieldsOn) * kFieldAngle + 360);
}

void RollRewardInteface::startRolling(const Ref<RewardBean>& prize, float angle) {
  showRewardBean = prize;
  unseen_ = UIHelp::showRewardIfCutShort({prize}, this);
  rolling = true;
  // The target was calculated from the angle below 360, so the disc must start there too. Left at
  // 780, it would turn backwards to a target of 480.
  rollPan->setRotation({0, 0, std::fmod(rollPan->rotation().z, 360.0f)});
  rollPan->get<RotationTween>()->setEnabled(true);
  tween<RotationTween>(rollPan.get(), 2, Vec3(0, 0, angle))->finished.set(this, [this] {
    rolling = false;
    showFinishReward();
  });
}

void RollRewardInteface::showFinishReward() {
  // Both values are cleared below, so a second call shows nothing.
  if (rewards.empty() || !showRewardBean) return;
  rewards = RewardList();
  DialogPool::removeDialog(unseen_);
  const Ref<RewardBean> won = std::exchange(showRewardBean, nullptr);
  showReward(won);
}

void RollRewardInteface::showReward(const Ref<RewardBean>& reward) {
  rolling = false;
  announceRewards({reward});
  refreshState();
}

// ---- a field

void RollRewardItem::onCreate() {
  label_Count = node->child<Label>("Count");
  paintNode = node->child<UIDovPlayer>("Icon");
}

void RollRewardItem::setRollBean(const Ref<RewardBean>& prize, bool onArrow) {
  // The same record again leaves the item as it is, whatever `onArrow` says.
  if (bean == prize) return;
  bean = prize;
  isArrow = onArrow;
  label_Count->setText("x" + std::to_string(bean->getSum()));
  label_Count->setFontSize(isArrow ? 30 : 26);
  showItemIcon(paintNode, *bean, 90, isArrow ? 35 : 4);
}

}  // namespace game
