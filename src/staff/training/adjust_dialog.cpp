#include "staff/training/adjust_dialog.h"

#include "api/feedback.h"
#include "defs/rows/staff.h"
#include "device/sound_eventer.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"
#include "model/girls/growth.h"
#include "player/user_bean.h"
#include "staff/training/growth_requests.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/buttons/count_stepper.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/close_after_success.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

StaffAdjustProDialog* UIHelp::showStaffAdjustProDialog(const Ref<StaffBean>& staffBean) {
  auto* dialog = open<StaffAdjustProDialog>("Staff/StaffAdjustProDialog", true, 0.22f);
  if (dialog) dialog->setInfo(staffBean);
  return dialog;
}

static const std::string kNoPointsLeft = "没有自由点数分配";

// ---- set-up

void StaffAdjustProDialog::onCreate() {
  using Self = StaffAdjustProDialog;
  setShowAnim(true);
  label_RemainPoint = node->child<Label>("RemainPoint");
  label_CookAdd = node->child<Label>("Cook/Label");
  label_SpeedAdd = node->child<Label>("Speed/Label");
  label_CharmAdd = node->child<Label>("Charm/Label");
  sprite_AddCook = bindRepeating("Cook/Add", &Self::onEvent_AddCook);
  sprite_AddSpeed = bindRepeating("Speed/Add", &Self::onEvent_AddServer);
  sprite_AddCharm = bindRepeating("Charm/Add", &Self::onEvent_AddCharm);
  sprite_ReduceCook = bindRepeating("Cook/Reduce", &Self::onEvent_ReduceCook);
  sprite_ReduceSpeed = bindRepeating("Speed/Reduce", &Self::onEvent_ReduceServer);
  sprite_ReduceCharm = bindRepeating("Charm/Reduce", &Self::onEvent_ReduceCharm);
  sprite_maxCook = bindButton("Cook/Max", &Self::onEvent_MaxCook);
  sprite_maxSpeed = bindButton("Speed/Max", &Self::onEvent_MaxSpeed);
  sprite_maxCharm = bindButton("Charm/Max", &Self::onEvent_MaxCharm);
  bindButton("But_Reset", &Self::onEvent_RestPoint);

  // The buttons have medium size, because two large ones would overlap.
  const auto addButton = [this](const char* name, BUTTON_COLOR colour, const std::string& caption, int x, Tap tap) {
    PellixButton::addButton(node.get(), BUTTON_SIZE::NORMAL, colour, caption, x, -220, [=, this](Node* obj) {
      (this->*tap)(obj);
    })->node->name = name;
  };
  addButton("Confirm", BUTTON_COLOR::YELLOR, Lan::but_confirm, 200, &Self::onEvent_Contrim);
  addButton("Auto", BUTTON_COLOR::NEW, Lan::but_autoAdjust, 17, &Self::onEvent_AutoAdjust);
  addCloseButton(309, 260);
}

Sprite* StaffAdjustProDialog::bindButton(const char* path, Tap tap) {
  Node* button = node->child(path);
  SoundEventer::add_But_ClickSound(button);
  touch(button).click.add(this, tap);
  return button->get<Sprite>();
}

Sprite* StaffAdjustProDialog::bindRepeating(const char* path, Tap tap) {
  Sprite* button = bindButton(path, tap);
  button->node->add<HoldToRepeat>();
  return button;
}

void StaffAdjustProDialog::setInfo(const Ref<StaffBean>& staff) {
  staffBean = staff;
  addCook = addSpeed = addCharm = 0;
  remainPoint = Growth::unplacedPoints(*staff->bean);
  refresh();
}

void StaffAdjustProDialog::refresh() {
  const UserStaff& girl = *staffBean->bean;
  const int left = Growth::unplacedPoints(girl) - pending();
  label_RemainPoint->setText(textOf(LabelText::attributePointsLeft) + std::to_string(left));
  const auto show = [](const Ptr<Label>& label, int placed, int more, const Ptr<Sprite>& reduce) {
    label->setText("[4c6379]" + std::to_string(placed) + (more < 1 ? "" : " [0a9d14]+" + std::to_string(more)));
    showStep(*reduce, more > 0);
  };
  show(label_CookAdd, girl.getFreeCook(), addCook, sprite_ReduceCook);
  show(label_SpeedAdd, girl.getFreeSpeed(), addSpeed, sprite_ReduceSpeed);
  show(label_CharmAdd, girl.getFreeCharm(), addCharm, sprite_ReduceCharm);
  for (const Ptr<Sprite>& more : {sprite_AddCook, sprite_AddSpeed, sprite_AddCharm}) showStep(*more, left > 0);
  for (const Ptr<Sprite>& all : {sprite_maxCook, sprite_maxSpeed, sprite_maxCharm}) {
    ButtonState::of(all).readyIf(left > 0, kNoPointsLeft);
  }
}

// ---- distributing the points

void StaffAdjustProDialog::placeAll(int& points) {
  if (!ButtonState::of(sprite_maxCook).refuses()) change(points, remainPoint);
}

void StaffAdjustProDialog::change(int& points, int by) {
  points = std::max(points + std::min(by, remainPoint - pending()), 0);
  refresh();
}

// Rounding can leave some points over. They go to the girl's best attribute; if two are equally good, they are left for
// the player.
void StaffAdjustProDialog::onEvent_AutoAdjust(Node*) {
  const StaffDefBean& row = *staffBean->def;
  const float all = float(row.Knife + row.Speed + row.Charm);
  const auto shareOf = [&](int weight) { return all == 0 ? 0 : toInt(float(weight) / all * float(remainPoint)); };
  addCook = shareOf(row.Knife);
  addSpeed = shareOf(row.Speed);
  addCharm = shareOf(row.Charm);

  const int over = remainPoint - pending();
  if (over < 0)
    addCook = addSpeed = addCharm = 0;
  else if (row.Knife > std::max(row.Speed, row.Charm))
    addCook += over;
  else if (row.Speed > std::max(row.Knife, row.Charm))
    addSpeed += over;
  else if (row.Charm > std::max(row.Knife, row.Speed))
    addCharm += over;
  refresh();
}

// ---- asking the server

void StaffAdjustProDialog::onEvent_Contrim(Node*) {
  if (Growth::unplacedPoints(*staffBean->bean) < 1) return UIHelp::showToast(kNoPointsLeft);
  if (pending() < 1) return UIHelp::showToast("没有分配自由点数");
  NetSender::sendAddStaffProperity(staffBean, addCook, addCharm, addSpeed, closeAfterSuccess(this));
}

void StaffAdjustProDialog::onEvent_RestPoint(Node*) {
  using namespace PellixStatic;
  if (staffBean->bean->getFreUserd() < 1) return UIHelp::showToast("没有分配过自由属性，不需要重置自由属性点。");
  const std::string item = RewardBean::getItemName(TYPE_RESET_FREEPOINT, ID_RESET_FREEPOINT);
  if (UserBean::own()->getItemSum(TYPE_RESET_FREEPOINT, ID_RESET_FREEPOINT) < 1)
    return UIHelp::showToast("需要" + item + "道具才可以重置已分配的自由属性哦");

  const auto refresh = [dialog = Ptr(this)](int) {
    if (dialog) dialog->setInfo(dialog->staffBean);
  };
  UIHelp::showTip("是否消耗一个" + item + "道具重置所有已分配的自由属性？", Lan::but_confirm, Lan::but_contle,
                  ifConfirmed([girl = staffBean, refresh] { NetSender::sendResetStaffProperity(girl, refresh); }));
}

}  // namespace game
