#include "tasks/secret_dialog.h"

#include "api/activity.h"
#include "common/tool.h"
#include "defs/rows/global.h"
#include "defs/rules/formulas.h"
#include "defs/server_time.h"
#include "engine/scene/clock.h"
#include "engine/values/texts.h"
#include "restaurant/scene/map_layer.h"
#include "tasks/requests/task_requests.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/resources/texture_manager.h"
#include "ui/core/request_origin.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

using namespace GoalScreens;

static const PomSecretOrder& visitorsOrder() { return *ownTasks().secretOrder; }
static int64_t timeLeftOfOrder() { return visitorsOrder().refreshTime - ServerTime::now(); }

void UIHelp::showSecretDialog() {
  NetSender::send_SecretCommon([](int) {
    if (ReplyScope::isStale()) return;
    if (MapLayer* map = MapLayer::shown()) map->scenery.hideVisitorsCall();
    if (SecretDialog::instance) return;
    if (visitorsOrder().resId < 0) return showToast("神秘人不想说话~ 等他心情好的时候会再找他吧~");
    open<SecretDialog>("Unit/SecretDialog");
  });
}

void SecretDialog::checkOrder() {
  if (visitorsOrder().resId >= 0 || !instance) return;
  UIHelp::removeNotification(instance.get());
  UIHelp::showToast("神秘人想休息一下了~");
}

// ---- set-up

void SecretDialog::onCreate() {
  instance = this;
  setShowAnim(true);
  auto* picture = node->child<Picture>("Texture");
  tex_Bg = TextureManager::loadImagePng(bg_Path + ".png");
  picture->setTexture(tex_Bg);
  picture->pixelPerfect();
  label_Desc = node->child<Label>("Content/Label");
  label_CDTime = node->child<Label>("CdTime");
  label_RemainTime = node->child<Label>("RemainTime");
  obj_Content = node->child("Arrow");
  label_Count0 = obj_Content->child<Label>("RemainTime0");
  label_Count1 = obj_Content->child<Label>("RemainTime1");
  obj_Item0 = addRewardCell(obj_Content.get(), -167, 0);
  obj_Reward0 = addRewardCell(obj_Content.get(), 167, 0);
  for (const auto& cell : {obj_Item0, obj_Reward0}) cell->node->setScale(1);
  addButtons();
}

void SecretDialog::addButtons() {
  Node* root = node.get();
  PellixButtonClose::addButton(root, 505, 263, clickOf(this, &SecretDialog::closeDialog));
  but_Adjust = PellixButton::addButton(root, BUTTON_SIZE::BIG, BUTTON_COLOR::PAPER, "拒绝", -30, -225,
                                       clickOf(this, &SecretDialog::onEvent_Adjust));
  but_Finish = PellixButton::addButton(root, BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, "交付", 286, -225,
                                       clickOf(this, &SecretDialog::onEvent_Finish));
  but_Flush = PellixButtonCurrency::addButton(root, BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::CRYSTALS, "刷新", 138, -236,
                                              clickOf(this, &SecretDialog::onEvent_Flush));
}

void SecretDialog::onStart() {
  if (!UserBean::own()) return;  // `--show` displays the template alone
  if (GlobalDef::has(GlobalDef::MYSTICTHREAD_TEXT_CDTIME_VALUE))
    infos.raw() = split(GlobalDef::getValueString(GlobalDef::MYSTICTHREAD_TEXT_CDTIME_VALUE), "|");
  refreshAll();
}

void SecretDialog::uiUpdate() {
  if (UserBean::own()) refreshInfo();
}

void SecretDialog::onDestroy() { TextureManager::releaseTexture(tex_Bg); }

// ---- what it shows

void SecretDialog::refreshAll() {
  wish_ = visitorsOrder().show ? MysticThreadDef::getMysticThread(visitorsOrder().resId) : nullptr;
  if (wish_) {
    const Ref<RewardBean> wanted = wish_->threadItems.first();
    obj_Item0->setReward(wanted, {});
    obj_Reward0->setReward(wish_->rewards.first(), {});
    for (const auto& cell : {obj_Item0, obj_Reward0}) cell->setShowCount(false);
    label_Desc->setText(replaced(wish_->Desc, textOf(LabelText::wantedDish), "【" + wanted->getItemName() + "】"));
  } else {
    label_Desc->setText(infos.empty() ? "CD中。" : infos[Tool::getRandom(infos.size())]);
  }
  isSendProtocal = false;
  refreshInfo();
}

// An order that the tables don't know can only be refused.
void SecretDialog::refreshInfo() {
  const bool isOffered = visitorsOrder().show;
  obj_Content->setActive(isOffered && wish_);
  but_Finish->node->setActive(isOffered && wish_);
  but_Adjust->node->setActive(isOffered);
  label_RemainTime->node->setActive(isOffered);
  label_CDTime->node->setActive(!isOffered);
  but_Flush->node->setActive(!isOffered);
  const int64_t left = timeLeftOfOrder();
  if (isOffered)
    showOffer(left);
  else
    showRest(left);
  if (left < 1) askForNext();
}

void SecretDialog::showOffer(int64_t left) {
  label_RemainTime->setText(left < 1 ? textOf(LabelText::taskIsComing) : UIUntils::timeText(left));
  if (!wish_) return;
  const RewardBean& wanted = *wish_->threadItems.first();
  const int64_t owned = Activities::getSum(wanted.type, wanted.id);
  label_Count0->setText((owned < wanted.finalSum ? "[ff0000]" : "[0a9d14]") + std::to_string(owned) + "[535353]/" +
                        std::to_string(wanted.finalSum));
  ButtonState::of(but_Finish).lack("", owned, wanted.finalSum);
  label_Count1->setText("[0a9d14]" + std::to_string(wish_->rewards.first()->finalSum));
}

void SecretDialog::showRest(int64_t left) {
  label_CDTime->setText(left < 1 ? textOf(LabelText::taskIsComing)
                                 : textOf(LabelText::nextTaskIn) + UIUntils::timeText(left));
  but_Flush->setPrice(left < 1 ? 0 : float(FormulaHandle::get_NeedCrystal_Secret(left)));
}

// Requests the next order when the offer has expired or the rest is over. By the server's clock that can be a little
// later, so this is repeated every second.
void SecretDialog::askForNext() {
  constexpr int64_t pause = 1000;
  if (isSendProtocal || Clock::now() - askedAt_ < pause) return;
  isSendProtocal = true;
  askedAt_ = Clock::now();
  NetSender::send_SecretCommon(thenRefresh());
}

// ---- buttons

callbackInt SecretDialog::thenRefresh() {
  return [dialog = Ptr(this)](int) {
    if (dialog && dialog->stage == Stage::open) dialog->refreshAll();
  };
}

void SecretDialog::onEvent_Adjust(Node*) { NetSender::send_SecretAdjustTask(thenRefresh()); }

void SecretDialog::onEvent_Finish(Node*) {
  if (ButtonState::of(but_Finish).refuses()) return;
  if (visitorsOrder().show) NetSender::send_SecretFinish(visitorsOrder().resId, thenRefresh());
}

void SecretDialog::onEvent_Flush(Node*) {
  if (visitorsOrder().show || timeLeftOfOrder() < 1) return;
  const int price = FormulaHandle::get_NeedCrystal_Secret(timeLeftOfOrder());
  UIHelp::showTip_NoTitle("是否花费" + std::to_string(price) + "钻石立即刷新？", Lan::but_confirm, Lan::but_contle,
                          ifConfirmed(std::bind_front(NetSender::send_SecretImmFinish, thenRefresh())));
}

}  // namespace game
