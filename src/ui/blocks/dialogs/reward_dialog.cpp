#include "ui/blocks/dialogs/reward_dialog.h"

#include "api/pop_ups.h"
#include "api/story.h"
#include "defs/numbers/item_types.h"
#include "defs/rows/shops.h"
#include "device/sound_eventer.h"
#include "model/beans/lists.h"
#include "text/lan.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- openers

void UIHelp::showReward(const List<Ref<RewardBean>>& reward, const std::string& title) {
  showReward(reward, {}, title);
}

static void queueReward(const RewardList& reward, callbackInt callInt, const std::string& title, bool isGreat) {
  if (reward.empty()) return;
  const auto waiting = make<RewardDialogLoopDat>();
  waiting->rewardList = reward;
  waiting->callInt = std::move(callInt);
  waiting->title = title;
  waiting->isGreat = isGreat;
  DialogPool::addDialog(waiting);
}

void UIHelp::showReward(const List<Ref<RewardBean>>& reward, callbackInt callInt, const std::string& title) {
  queueReward(reward, std::move(callInt), title, false);
}

void UIHelp::showGreatReward(const List<Ref<RewardBean>>& reward, callbackInt callInt) {
  queueReward(reward, std::move(callInt), "", true);
}

Ref<UnseenReward> UIHelp::showRewardIfCutShort(const List<Ref<RewardBean>>& rewards, Component* show) {
  const auto waiting = make<UnseenReward>();
  waiting->rewardList = rewards;
  waiting->show = show;
  DialogPool::addDialog(waiting);
  return waiting;
}

void RewardDialogLoopDat::open() { UIHelp::showReward(Ref<RewardDialogLoopDat>(this)); }

void UIHelp::showReward(const Ref<RewardDialogLoopDat>& poolDat) {
  open<UIRewardInteface>("Tip/Reward")->setRewardData(poolDat);
  SoundEventer::play_reward_get();
}

void UIHelp::showShowReward(const Ref<RewardDialogLoopDat>& poolDat, const std::string& title) {
  auto* dialog = open<UIRewardInteface>("Tip/Reward");
  dialog->setTitle(title);
  dialog->setJustShow();
  dialog->setRewardData(poolDat);
}

// ---- the dialog

void UIRewardInteface::onCreate() {
  setShowAnim(true);
  grid = node->child<GridAdapter>("GridList/GridList");
  label_title = node->child<Label>("Title/Label");
  obj_Light = node->child("Light");
  obj_Decro = node->child("Decro");
  itemReward = PrefabLoader::getPrefab("Tip/RewardItem");
  button = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0, -146,
                                   [this](Node* clicked) { closeDialog(clicked); });
  touch(button->node.get()).series = "back";
}

void UIRewardInteface::setTitle(const std::string& text) { label_title->setText(text); }

void UIRewardInteface::setJustShow() {
  obj_Light->setActive(false);
  obj_Decro->setActive(false);
  button->setText(Lan::close);
}

void UIRewardInteface::setRewardData(const Ref<RewardDialogLoopDat>& waiting) {
  constexpr int centredUpTo = 3;
  loopDat = waiting;
  loopDat->setDialogBehaviour(this);
  if (!loopDat->title.empty()) setTitle(loopDat->title);
  obj_Decro->child("Confetti")->setActive(loopDat->isGreat);
  reward = UIUntils::getAllRewards(loopDat->rewardList);
  showRewardRow<RewardItem_Data>(*grid, reward, itemReward.get());
  if (reward.size() <= centredUpTo) centreRow(*grid);
}

void UIRewardInteface::closeDialog(Node*) {
  if (stage != Stage::open) return;
  DialogPool::removeDialog(loopDat);
  if (loopDat->callInt) loopDat->callInt(Callback::SUCCESS);
  if (bringsMonthCardLesson()) Story::loadluajq("edu_MonthCard.lua");
}

bool UIRewardInteface::bringsMonthCardLesson() const {
  const auto isMonthCard = [](const RewardBean& item) { return item.type == Statics::TYPE_MONTHCARD; };
  return anyWith(reward, isMonthCard) && Server_MonthCardDef::datas.first()->ReapTimes != -1;
}

}  // namespace game
