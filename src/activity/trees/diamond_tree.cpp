#include "activity/trees/diamond_tree.h"

#include "activity/trees/tree_requests.h"
#include "defs/rules/trees.h"
#include "model/player/blocks/various.h"
#include "player/user_bean.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/core/ui_help.h"

namespace game {

void UIHelp::showTreeDialog() { open<TreeDialog>("Tree/TreeDialog"); }

int TreeDialog::getlv() const { return Trees::levelIn(lvzhiarray, ownTrees().selfMonthCard->exp); }

std::pair<int, int> TreeDialog::wayToNextLevel() const {
  const int level = getlv();
  const int from = level == 0 ? 0 : lvzhiarray[level - 1];
  return {ownTrees().selfMonthCard->exp - from, lvzhiarray[level] - from};
}

float TreeDialog::getvalue() const {
  if (getlv() == Trees::topLevel) return 1;
  const auto [gained, whole] = wayToNextLevel();
  return whole == 0 ? 0 : float(100 * gained / whole) / 100;
}

void TreeDialog::onCreate() {
  setShowAnim(true);
  addCloseButton(338, 274);
  but = PellixButton::addButton(butgen.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::YELLOR, "领取", 0, 0,
                                [this](Node*) { onEvent_Claim(); });
  lvzhiarray = Trees::levelEnds(Trees::diamondExpFor);
  lvzuanarray = Trees::forEachLevel(Trees::diamondsADay);
}

void TreeDialog::onStart() { refresh(); }

void TreeDialog::refresh() {
  levellabel->setText(std::to_string(getlv()));
  zuanlabel->setText(std::to_string(getlv() == 0 ? 0 : lvzuanarray[getlv() - 1]));
  const auto [gained, whole] = wayToNextLevel();
  jingyan->setValue(getvalue());
  jingyan->showText(getlv() == Trees::topLevel ? "Max" : filled("{0}/{1}", gained, whole));
  showPoints();
  listHarvesters();
}

void TreeDialog::showPoints() {
  const int points = ownTrees().selfMonthCard->heapReapTimes;
  const int needed = Trees::pointsForBonus();
  leiji->showCount(std::min(points, needed), needed);
  but->setText(points >= needed ? Lan::but_getReward : "累计中");
  if (points >= needed)
    ButtonState::of(but).claim();
  else
    ButtonState::of(but).lack("", points, needed);
}

void TreeDialog::listHarvesters() {
  const UserBean& player = *UserBean::own();
  infolabel->setText(textOf(LabelText::yesterday) + std::to_string(player.friends.monthcardUsers.size()) +
                     textOf(LabelText::friendsHarvested));
  GridAdapter::Entries entries;
  for (const Ref<UserInfoBean>& harvester : player.friends.monthcardUsers) {
    if (player.friends.isBlockUser(harvester->getUserId())) continue;
    const auto entry = make<TreeTouItem_Data>();
    FriendTouItem_Data::offerCard(*entry, harvester, visitOfHarvester);
    entries.add(entry);
  }
  fill(*grid, entries, rewardItem.get());
}

void TreeDialog::onEvent_Claim() {
  if (ButtonState::of(but).refuses()) return;
  NetSender::sendGetMonthCardRewardEX([dialog = Ptr(this)](int) {
    if (dialog) dialog->showPoints();
  });
}

void TreeTouItem::initItem(const Ref<GridItem_Data>& data) {
  FriendTouItem::initItem(data);
  refreshFlag();
}

void TreeTouItem::refreshFlag() {
  const Array<bool>& cards = userInfoBean->getUserInfo()->monthCardAvailable;
  zuan->setActive(!cards.empty() && cards[0]);
}

}  // namespace game
