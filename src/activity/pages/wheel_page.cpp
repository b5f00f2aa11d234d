#include "activity/pages/wheel_page.h"

#include "activity/window/activity_requests.h"
#include "anim/ui_dov_player.h"
#include "api/feedback.h"
#include "api/pop_ups.h"
#include "engine/touch/touch.h"
#include "model/beans/lists.h"
#include "player/user_bean.h"
#include "text/names/goals.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/dialogs/reward_dialog.h"
#include "ui/blocks/resources/prefab_loader.h"

namespace game {

static constexpr int kRingSlots = 16;
static constexpr int kRing[kRingSlots][2] = {
    {-310, 70},  {-186, 70},  {-62, 70},  {62, 70},    {186, 70},    {310, 70},    {310, -54},   {310, -178},
    {310, -302}, {186, -302}, {62, -302}, {-62, -302}, {-186, -302}, {-310, -302}, {-310, -178}, {-310, -54}};

static Ref<RewardBean> noPrize() { return make<RewardBean>(Statics::TYPE_RESTAURANT_EXP, 0, 0); }

void Mode_RollWheel::onCreate() {
  ActivityPage::onCreate();
  obj_Rewards = node->child("Rewards");
  for (const auto& [x, y] : kRing)
    rewardObjects.add(PrefabLoader::add<RewardItem_Count>(obj_Rewards.get(), "Tip/RewardItem_Count", x, y));
  rect = obj_Rewards->child("Rect");
  addTopDetails();
  label_TotleTip = node->child<Label>("label_ConsumeTip");
  sprite_Totle = label_TotleTip->node->child<Sprite>("sprite_Consume");
  but_Consume = node->child("But_Start");
  label_But = but_Consume->child<Label>("Label");
  label_Price = but_Consume->child<Label>("Price");
  touch(but_Consume.get()).click.add(this, &Mode_RollWheel::onEvent_but_Start);
  player = PrefabLoader::addUIDovPlayer(but_Consume.get(), false);
  player->node->setPosition({-75, 0});
  but_Free = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, "抽奖", 0, -82,
                                     [this](Node* clicked) { onEvent_but_Start(clicked); });
}

void Mode_RollWheel::setData(const Ref<PomActive>& activity) {
  ActivityPage::setData(activity);
  const Ref<PomActiveReward> row = firstRow();
  for (int slot = 0; slot < kRingSlots; ++slot)
    rewardObjects[slot]->setReward(row && slot < row->reward_items.size() ? row->reward_items[slot] : noPrize(), {});
  if (!pomActive->isCouldJoin())
    label_But->setText("等级不足");
  else if (pomActive->isRewarded())
    label_But->setText("已领取");
  else if (pomActive->isCouldGetReward())
    label_But->setText("抽奖");
  showPrice(row);
  rect->setActive(false);
}

void Mode_RollWheel::showPrice(const Ref<PomActiveReward>& row) {
  but_Free->node->setActive(!row);
  but_Consume->setActive(bool(row));
  if (row) {
    const Ref<PomItem> cost = row->getRewardUseItem(pomActive);
    if (cost->type > 0) showItemIcon(player, *make<RewardBean>(cost->type, cost->id, cost->sum), 40, 6);
    label_Price->setText(std::to_string(cost->sum));
  }
  label_TotleTip->setText(row ? row->getRewardHadeInfo(pomActive) : "不消耗任何物品");
  sprite_Totle->setWidth(label_TotleTip->width() + 30);
  const bool isAffordable = !row || row->isCouldGetReward(pomActive);
  ButtonState::of(but_Consume).readyIf(isAffordable, textOf(ActivityText::tooFewItems));
}

void Mode_RollWheel::onEvent_but_Start(Node*) {
  if (isAnnounced() || isRolling) return;
  const auto isLacking = [](auto& item) { return UserBean::own()->getItemSum(item.type, item.id) < item.getSum(); };
  if (anyWith(pomActive->getExchangeItemList(), isLacking)) return UIHelp::showToast(textOf(ActivityText::tooFewItems));
  const auto spin = [page = Ptr(this)](const RewardList& granted) {
    if (page)
      page->spinTo(granted);
    else
      announceRewards(granted);
  };
  NetSender::send_Activity_GetActiveReward(pomActive, firstRow(), {}, spin, 1);
}

// ---- the spin

void Mode_RollWheel::spinTo(const RewardList& granted) {
  rewardBean = nullptr;
  rewardIndex = 0;
  for (int slot = 0; slot < kRingSlots; ++slot) {
    if (granted.empty() || !rewardObjects[slot]->bean->sameAs(granted.first())) continue;
    rewardBean = rewardObjects[slot]->bean;
    rewardIndex = slot;
    startRoll(rewardIndex);
    break;
  }
  if (!rewardBean) announceRewards(granted.empty() ? RewardList{noPrize()} : granted);
  setData(pomActive);
  if (!node->activeInScene()) showRewardFinish();  // the player has chosen another page meanwhile
}

void Mode_RollWheel::startRoll(int index) {
  isRolling = true;
  unseen_ = UIHelp::showRewardIfCutShort({rewardBean}, this);
  speed = 1;
  curIndex = 0;
  stepIndex = index + 2 * kRingSlots;
}

void Mode_RollWheel::onFrame() {
  ActivityPage::onFrame();
  runRoll();
}

// Moves the light. The nearer it is to the end, the longer a step takes: from one frame to four.
void Mode_RollWheel::runRoll() {
  if (!isRolling) return;
  speed -= 0.3f;
  if (speed <= 0) speed = 1 - 0.7f * (float(stepIndex - curIndex++) / float(stepIndex));
  showSelectRect(curIndex);
  if (curIndex >= stepIndex) showRewardFinish();
}

void Mode_RollWheel::showSelectRect(int) {
  rect->setActive(true);
  rect->setPosition(rewardObjects[curIndex % kRingSlots]->node->position());
}

void Mode_RollWheel::showRewardFinish() {
  if (!isRolling) return;
  isRolling = false;
  DialogPool::removeDialog(unseen_);
  announceRewards({rewardBean});
}

}  // namespace game
