/*
 * Shows an activity's trades, in which the player gives items and gets others. The page fills its
 * list with one row per reward record, and each row's `setBean` lays out the cells once.
 * `refreshShow` then updates only the holdings, the lights and the button, both at once and on
 * each later refresh by the base class. `labelCost` runs parallel to the record's costs, so the
 * layout has to be rebuilt whenever the row gets another record.
 */
#include "activity/pages/item_exchange.h"

#include "activity/window/activity_window.h"
#include "anim/ui_dov_player.h"
#include "api/activity.h"
#include "api/progress.h"
#include "model/beans/tasks/activity.h"
#include "player/user_bean.h"
#include "text/lan.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/holdings.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/resources/prefab_loader.h"

namespace game {

void Mode_CovertMore::setData(const Ref<PomActive>& activity) {
  // The base class stores `pomActive`, which the list needs, so it has to go first.
  ActivityPage::setData(activity);
  initConvertList();
}

void Mode_CovertMore::initConvertList() {
  listRewardRows<Activity_RewardItemMore_Data>(*gridAdapter, pomActive, obj_RewardConvertItem);
  scrollToNextReward(*gridAdapter, pomActive);
}

// ---- the row of a trade

int64_t Activity_RewardItemMore::getSum(int type, int id, const Ref<PomActive>& pomActive) {
  // Currencies are looked up first, then gifts, then the activity's own score. Without an
  // activity, a score is treated like a stored item. An item the player doesn't have in storage
  // falls through to `fill_OrderMenu`.
  if (const auto held = heldCurrency(type)) return *held;
  const Ref<UserBean> user = UserBean::own();
  if (type == Statics::TYPE_GIFT) return user->getItemSum(type, id);
  if (type == Statics::TYPE_SCORE && pomActive) return pomActive->score;
  const Ref<StorageItem> stored = user->getItem(type, id);
  return stored ? stored->getSum() : NetSender::fill_OrderMenu(type, id);
}

int64_t Activities::getSum(int type, int id) { return Activity_RewardItemMore::getSum(type, id, nullptr); }

void Activity_RewardItemMore::onCreate() {
  grid = node->child("Grid");
  obj_Arrow = grid->child("Arrow");
  label_Time = grid->child<Label>("Times");
  obj_Finish = node->child("hadReward");
  obj_Add = node->child("Add");
  HadLabel = node->child("HadLabel");
  obj_Light = node->child("Light");
  obj_Reward = PrefabLoader::getPrefab("Tip/RewardItem_Count");
  trade_ = PellixButton::addButton(node.get(), BUTTON_SIZE::SMALL104, BUTTON_COLOR::YELLOR, Lan::but_covert, 312, 0,
                                   [this](Node* button) { onEvent_but_Click(button); });
}

void Activity_RewardItemMore::setBean(const Ref<PomActive>& activity, const Ref<PomActiveReward>& reward) {
  ActivityRow::setBean(activity, reward);
  // The labels must exist before `refreshShow` writes the holdings into them.
  initRewardList();
  refreshShow();
}

Node* Activity_RewardItemMore::lay(const Ptr<Node>& original, int x, int y) {
  Node* copy = addChild(grid.get(), original.get());
  copy->setActive(true);
  copy->setPosition({float(x), float(y)});
  // Remembers each copy, so that the next layout can remove it.
  laid_.add(copy);
  return copy;
}

void Activity_RewardItemMore::initRewardList() {
  constexpr int pitch = 170, cellY = 10, labelY = -77;  // `labelY` is below the light around a cell
  // A row can be given another record, so the old copies go first. The two lists below point into
  // those copies and must be emptied along with them.
  for (const Ptr<Node>& part : std::exchange(laid_, {})) destroy(part.get());
  labelCost.clear();
  lights.clear();

  int x = 0;
  for (const Ref<PomItem>& cost : activeReward->reward_type_cost_items) {
    // A plus sign stands before each cost but the first. With two costs the cells lie at 60 and
    // 230, the plus at 145, the arrow at 340 and the first reward at 440.
    if (x > 0) lay(obj_Add, x - 25, cellY);
    auto* cell = lay(obj_Reward, x + 60, cellY)->get<RewardItem_Count>();
    cell->setReward(make<RewardBean>(cost->type, cost->id, cost->sum), {});
    // The cell's own count is hidden because the label below shows both the amount held and the
    // amount needed.
    cell->setShowCount(false);
    labelCost.add(lay(HadLabel, x + 60, labelY)->get<Label>());
    x += pitch;
  }
  obj_Arrow->setPosition({float(x), cellY});
  for (const Ref<RewardBean>& item : activeReward->reward_items) {
    auto* cell = lay(obj_Reward, x + 100, cellY)->get<RewardItem_Count>();
    cell->setReward(item, [this](int, const Ref<Record>&) { onEvent_but_Click(node.get()); });
    cell->paintNode->setDepth(9);
    lights.add(lay(obj_Light, x + 100, cellY));
    // Moved along with each reward, so it ends up below the last one.
    label_Time->node->setPosition({float(x + 100), labelY});
    x += pitch;
  }
}

// Writes all labels even after one cost has turned out too high, hence no early return. Holding 3
// of 5 gives a red 3 before "/5". A trade without costs counts as affordable.
bool Activity_RewardItemMore::showHoldings() {
  bool enough = true;
  for (int i = 0; i < labelCost.size(); ++i) {
    const PomItem& cost = *activeReward->reward_type_cost_items[i];
    const int64_t held = getSum(cost.type, cost.id, pomActive);
    labelCost[i]->setText(filled("{0}{1}[535353]/{2}", held < cost.sum ? "[ff0000]" : "[0a9d14]", held, cost.sum));
    enough = enough && held >= cost.sum;
  }
  return enough;
}

bool Activity_RewardItemMore::isOnOffer(bool hasEnough) const {
  // Passes false, unlike `isAnnounced`, because this runs on each refresh and mustn't show the
  // player a message.
  if (activeReward->isReward() || ActivityInterface::isInActivePreTime(pomActive, false)) return false;
  // A reward that the record calls claimable is on offer whatever the player holds; otherwise
  // holdings and the reward's own period decide.
  return activeReward->isCouldGetReward(pomActive) || (hasEnough && !isTooEarly() && !isTooLate());
}

void Activity_RewardItemMore::refreshShow() {
  // `showHoldings` has to stand first: it also writes the labels, and behind a false condition it
  // would be skipped, leaving old amounts on show.
  const bool glows = isOnOffer(showHoldings() && activeReward->isHavaRemainTime());
  label_Time->setText(exchangesLeft());
  for (const Ptr<Node>& light : lights) light->setActive(glows);
  // The button disappears only once the reward is claimed; a trade that is merely out of reach
  // keeps it, in grey.
  trade_->node->setActive(!activeReward->isReward());
  trade_->setColor(glows ? BUTTON_COLOR::YELLOR : BUTTON_COLOR::GRAY);
}

}  // namespace game
