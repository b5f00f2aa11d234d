#include "activity/ranks/rank_window.h"

#include "activity/ranks/rank_requests.h"
#include "anim/ui_dov_player.h"
#include "api/progress.h"
#include "api/visits.h"
#include "defs/numbers/monitors.h"
#include "device/sound_eventer.h"
#include "engine/core/log.h"
#include "engine/touch/touch.h"
#include "model/beans/people/user.h"
#include "model/beans/people/user_info.h"
#include "model/rules/activity_rules.h"
#include "player/user_bean.h"
#include "text/lan.h"
#include "text/names/goals.h"
#include "ui/blocks/buttons/tab_lists.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/buttons/top_title.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

int Activities::lastRankType() { return RankInteface::rankType; }

void Activities::renewRanking() {
  if (RankInteface* window = RankInteface::getInstance()) window->sendRankingRequest();
}

static constexpr int kWeekTab = 0, kRewardsTab = 3;

static RankKind kindAt(int group, int tab) { return {RankInteface::rankListType[group][tab]}; }

// ---- the window

RankInteface* UIHelp::showRanking() {
  NetSender::reportAction(Monitor::rankingsSeen);
  return open<RankInteface>("Rank/Ranking");
}

void RankInteface::onCreate() {
  instance = this;
  setFullState(true);
  setClickOutZoneClose(false);
  TopTitle::addTopTitle(this, "排行榜");
  goodGrid = node->child<GridAdapter>("RankScroll/GridList/GridList");
  const auto renewFriends = [this] {
    if (kindAt(groupIndex, typeIndex).scope() == RankKind::friends) sendRankingRequest();
  };
  goodGrid->refillOnChange(renewFriends, UserBean::own()->friends.follow);
  iconTable = node->child<IconTable>("IconGroup");
  iconGroup = node->child<IconGroup>("TopIcon");
  topTable = node->child<IconTable>("TopTable");
  userRank = node->child<RankItem>("RankScroll/SelfRank");
  userRankFont = node->child("RankScroll/SelfRankFont");
  userRankFontLabel = userRankFont->child<Label>("RewardTip/nameLabel");
  iconTab = PrefabLoader::getPrefab("Unit/IconItem");
  TopTab = TopTabItem::getTopTabPrefab(topTable.get());
  fitToScreen();
}

// Fits the window to the screen. A taller screen shows more rows.
void RankInteface::fitToScreen() {
  const auto adapt = [this](const std::string& part, AdaptiveType how) {
    AdaptiveUI::adjustAdapter(node->child(part), how);
  };
  adapt("bg/bg_wenli", AdaptiveType::TYPE_BG);
  adapt("bg/shangcengdi", AdaptiveType::TYPE_IMG_HEIGHT);
  for (const char* high : {"bg/shangcengdi/Line", "IconGroup", "TopIcon", "TopTable"})
    adapt(high, AdaptiveType::TYPE_TOP);
  for (const char* low : {"RankScroll/SelfRank", "RankScroll/SelfRankFont"}) adapt(low, AdaptiveType::TYPE_DOWN);
  if (AdaptiveScreen::isFixWidth()) adapt("RankScroll/GridList", AdaptiveType::TYPE_PANELCLIP);
}

void RankInteface::onStart() {
  const TabList groups = namedIcons(rowOf(RankText::groups), *iconGroup);
  iconTable->setGridItems(groups, iconTab.get(), [this](int id) { onToggle_IconEvent(id); }, 0);
}

Routine RankInteface::setShowTabIndex(int index) {
  co_await frameDrawn();
  co_await until([this] { return !iconTable->GetChildList().empty(); });
  iconTable->setShowItemIndex(index);
}

void RankInteface::onEvent_ButtonClose() { UIHelp::removeNotification(this); }

void RankInteface::onToggle_IconEvent(int id) {
  groupIndex = id;
  topTable->clear();
  topTable->setGridItems(
      plainTabs(rowOf(RankText::firstTabs, groupIndex)), TopTab.get(), [this](int tab) { onToggle_TopEvent(tab); }, 0);
}

void RankInteface::onToggle_TopEvent(int id) {
  typeIndex = id;
  sendRankingRequest();
}

void RankInteface::sendRankingRequest() {
  const int group = groupIndex, tab = typeIndex;
  goodGrid->clear();
  goodGrid->resetPosition();
  userRank->node->setActive(false);
  userRankFont->setActive(false);
  setNetReadyFlag(tab == kRewardsTab);
  if (tab == kRewardsTab) return initListTip(group, tab);
  NetSender::sendRank(kindAt(group, tab).number, [=, window = Ptr(this)](const Ref<RankListBean>& list) {
    if (!window || window->groupIndex != group || window->typeIndex != tab) return;  // another list was chosen
    window->initList(group, tab, list);
    window->setNetReadyFlag(true);
  });
}

// Shows a ranking. Equal scores share a place. If the player's line is the last one, others can be missing before it,
// so it keeps the rank that the server has sent.
void RankInteface::initList(int group, int tab, const Ref<RankListBean>& bean) {
  const RankKind kind = kindAt(group, tab);
  const Ref<UserBean> user = UserBean::own();
  const List<Ref<UserInfo>> lines = bean->userInfos;
  int& ownRank = user->myRank[kind.number];
  int rank = 0;
  const auto entries = entriesFor<RankItem_Data>(lines, [&](RankItem_Data& entry, const Ref<UserInfo>& line) {
    if (entry.id == 0 || *line.*scoreInLine(kind) != *lines[entry.id - 1].*scoreInLine(kind))
      rank = lines[0]->rank_count + entry.id;
    const bool isOwn = line->userId == user->getUserId();
    if (isOwn && line != lines.last()) ownRank = rank;
    entry.listType = group;
    entry.subListType = tab;
    entry.rankid = isOwn ? ownRank : rank;
    entry.data = line;
  });
  refill(*goodGrid, entries, PrefabLoader::getPrefab("Rank/RankItem"), GRID_TYPE_READLOAD);
  userRankFont->setActive(false);
  userRank->node->setActive(true);
  userRank->setUserInfoSelf(group, tab, ownRank, user);
}

void RankInteface::initListTip(int group, int tab) {
  const auto entries = entriesFor<RankItemReward_Data>(weeklyRankRewards(group), [=](auto& entry, auto& bracket) {
    entry.groundIndex = group;
    entry.typeIndex = tab;
    entry.bean = bracket;
  });
  refill(*goodGrid, entries, PrefabLoader::getPrefab("Rank/RankItemReward"));
  userRank->node->setActive(false);
  userRankFont->setActive(true);
  userRankFontLabel->setText(textOf(RankText::rewardTips, group));
}

RewardList RankInteface::getRankInTypeReward(int group, int tab, int rank) {
  return tab == kWeekTab ? weeklyRankReward(group, rank) : RewardList();
}

// ---- the row of a player

void RankItem::onCreate() {
  RankedRow::onCreate();
  Tran_flower = node->child("Flower");
  label_Flower = Tran_flower->child<Label>("numLabel");
  Tran_Rate = node->child("Rate");
  label_Rate_Up = Tran_Rate->child<Label>("numLabel");
  Tran_Social = node->child("Social");
  label_Social = Tran_Social->child<Label>("numLabel");
  Tran_Cafe = node->child("Cafe");
  label_Cafe = Tran_Cafe->child<Label>("numLabel");
  obj_Rewards = node->child("Rewards");
  SoundEventer::add_But_ClickSound(node.get());
  touch(node.get()).click.add(this, &RankItem::onEvent_Click);
}

void RankItem::initItem(const Ref<GridItem_Data>& data) {
  const RankItem_Data& line = *data.as<RankItem_Data>();
  setUserInfo(line.listType, line.subListType, line.rankid, line.data);
}

void RankItem::setUserInfo(int group, int tab, int rank, const Ref<UserInfo>& player) {
  groundIndex = group;
  typeIndex = tab;
  data = player;
  head->show(data->userId, data->last_modify_avatar_time, Avatar::SIZE_MEDIUM, data->avatar_frame);
  showLine(rank, UserBean::getRestaurantLevel(data->exp2), data->nick_name, *data.*scoreInLine(kindAt(group, tab)));
}

void RankItem::setUserInfoSelf(int group, int tab, int rank, const Ref<UserBean>& user) {
  groundIndex = group;
  typeIndex = tab;
  data = nullptr;
  const UserData& own = *user->getUserData();
  head->showOwn(user->getAvatar(), own.avatar_frame);
  showLine(rank, user->getRestaurantLevel(), user->getNickName(), own.*scoreInRecord(kindAt(group, tab)));
}

void RankItem::showLine(int rank, int level, const std::string& name, int score) {
  showRankNum(rank);
  label_UserName->setText(UIUntils::levelText(level) + "  " + name);
  const std::array scores = {label_Flower, label_Rate_Up, label_Social, label_Cafe};
  for (const Ptr<Label>& label : scores) label->node->parent()->setActive(label == scores.at(size_t(groundIndex)));
  scores.at(size_t(groundIndex))->setText(std::to_string(score));
  constexpr int noPlace = 0;  // players without points win nothing
  initRewards(groundIndex, typeIndex, score > 0 ? rank : noPlace);
}

void RankItem::initRewards(int group, int tab, int rank) {
  RankReward::showAll(obj_Rewards.get(), RankInteface::getRankInTypeReward(group, tab, rank));
}

void RankItem::onEvent_Click(Node*) {
  RankInteface::rankType = kindAt(groundIndex, typeIndex).number;
  if (!data) return;
  const auto log = [id = data->userId](int) { Log::write(Log::normal, "访问 店铺======" + std::to_string(id)); };
  NetSender::sendVisit(data->userId, NetSender::VISIT_RANK, 0, log, false);
}

// ---- rewards

void RankItemReward::onCreate() {
  label_UserName = node->child<Label>("userName");
  obj_Rewards = node->child("Rewards");
}

void RankItemReward::initItem(const Ref<GridItem_Data>& data) {
  const RankItemReward_Data& entry = *data.as<RankItemReward_Data>();
  setUserInfo(entry.groundIndex, entry.typeIndex, entry.id, entry.bean->LowerLimit, entry.bean->UpperLimit,
              entry.bean->Reward);
}

void RankItemReward::setUserInfo(int group, int tab, int, int lowerLimit, int upperLimit, const RewardList& rewards) {
  groundIndex = group;
  typeIndex = tab;
  label_UserName->setText(
      filled(textOf(lowerLimit == upperLimit ? RankText::aPlace : RankText::places), lowerLimit, upperLimit));
  RankReward::showAll(obj_Rewards.get(), rewards);
}

void RankReward::showAll(Node* parent, const RewardList& rewards) {
  PlatformTools::clearChildImmediate(parent, true);
  parent->setActive(!rewards.empty());
  for (int i = 0; i < rewards.size(); ++i)
    PrefabLoader::add<RankReward>(parent, "Rank/RankReward", i * 150 - 120, 0)->setBean(rewards[i]);
}

void RankReward::onCreate() {
  player = node->child<UIDovPlayer>("player");
  label_Count = node->child<Label>("Label");
}

void RankReward::setBean(const Ref<RewardBean>& bean) {
  node->setActive(bool(bean));
  if (!bean) return;
  showItemIcon(player, *bean, 60, 10);
  label_Count->setText("x" + std::to_string(bean->getSum()));
}

}  // namespace game
