#include "activity/ranks/match_window.h"

#include "activity/ranks/rank_requests.h"
#include "activity/ranks/ranked_row.h"
#include "activity/trees/tree_parts.h"
#include "api/visits.h"
#include "defs/rows/activities.h"
#include "defs/server_time.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/contest.h"
#include "player/user_bean.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/blocks/buttons/tab_lists.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

static constexpr float kTaskPitch = 70, kPlayerPitch = 125, kTierPitch = 150, kGapInRanks = 30;

static GameDataContestBlock& ownContest() { return *UserBean::own()->gameData->contestBlock; }

// Adds copies of the template's row, one below the other, until there are `count` rows.
template <class Row>
static void growRows(List<Ptr<Row>> rows, int count, const Ptr<Node>& original, float pitch) {
  while (rows.size() < count) {
    Node* row = addChild(original->parent(), original.get());
    row->setActive(true);
    row->setPosition(original->position() - Vec3(0, pitch * float(rows.size())));
    rows.add(row->template get<Row>());
  }
}

// ---- the window

MatchInteface* UIHelp::showMatch() { return open<MatchInteface>("Match"); }

void MatchInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(531, 379);
  topTable = node->child<IconTable>("TopTable");
  TopTab = TopTabItem::getTopTabPrefab(topTable.get());
  UIUntils::setLabelEffect(panel0timelabel.get(), 21, 24);
  LimitLabel = matchlasttimenode->all<Label>(true).front();
  for (const Ptr<Node>& panel : panelList) panel->setActive(false);
  fetch();
}

void MatchInteface::fetch() {
  const Ptr window = this;
  NetSender::send_Contest_GetRank(this, [=](const ContestRanks& list) {
    if (!window) return;
    window->sortranks(list);
    if (window->tabIndex != 0) window->switchTab(window->tabIndex);
  });
  NetSender::send_Contest_GetTask([=](int) {
    if (window) window->panel0refresh();
  });
}

void MatchInteface::onStart() {
  topTable->setGridItems(
      plainTabs(Lan::matchTab, {.offsetX = -7, .scale = 0.9f}), TopTab.get(), [this](int tab) { switchTab(tab); }, 0);
}

void MatchInteface::switchTab(int index) {
  static constexpr std::array refreshes = {&MatchInteface::panel0refresh, &MatchInteface::panel1refresh,
                                           &MatchInteface::panel2refresh, &MatchInteface::panel3refresh};
  tabIndex = index;
  for (int tab = 0; tab < panelList.size(); ++tab) panelList[tab]->setActive(tab == index);
  (this->*refreshes.at(size_t(index)))();
}

Routine MatchInteface::setShowTabIndex(int index) {
  co_await frameDrawn();
  co_await until([this] { return !topTable->GetChildList().empty(); });
  switchTab(index);
}

void MatchInteface::onFrame() {
  DialogBehaviour::onFrame();
  updateLimitLabel();
}

void MatchInteface::updateLimitLabel() {
  const GameDataContestBlock& contest = ownContest();
  const int64_t now = ServerTime::now();
  const bool isRunning = contest.createTime < now && now < contest.end_time;
  const bool isPausing = contest.createTime < now && contest.end_time < now && now < contest.next_time;
  const auto countDown = [=](LabelText words, int64_t end) { return textOf(words) + UIUntils::timeText(end - now); };
  const bool hasNextBegun = wasPausing_ && !isPausing;
  wasPausing_ = isPausing;
  if (hasNextBegun)
    NetSender::send_Contest_GetContest([window = Ptr(this)](int) {
      if (window) window->fetch();
    });
  matchlasttimenode->setActive(isRunning);
  panel0timenode->setActive(isPausing);
  panel0normalnode->setActive(!isPausing);
  if (isRunning) LimitLabel->setText(countDown(LabelText::contestEndsIn, contest.end_time));
  if (isPausing) panel0timelabel->setText(countDown(LabelText::nextContestIn, contest.next_time));
}

// ---- tasks

void MatchInteface::panel0refresh() {
  growRows(panel0itemarray, Contest::tasks, tempitem0, kTaskPitch);
  for (int row = 0; row < Contest::tasks; ++row) panel0itemarray[row]->setdata(row, ownContest().taskList);
  updateLimitLabel();
}

static std::string bonusText(const PomTaskContest& task) {
  using namespace Statics;
  constexpr int bringLuck[] = {TYPE_VEHICLE, TYPE_STAFF, TYPE_DRESS, TYPE_HEADWEAR, TYPE_FACEWEAR};
  if (task.typeId == -1 || std::ranges::count(bringLuck, task.type) == 0) return "";
  return replaced(replaced(task.effectDesc, "[#1]", RewardBean::getItemName(task.type, task.typeId)), "[#2]",
                  std::to_string(toInt(task.effect * 100)) + "%");
}

void MatchItem0::setdata(int index, const List<Ref<PomTaskContest>>& tasks) {
  node->setActive(index < tasks.size());
  if (index >= tasks.size()) return;
  const PomTaskContest& task = *tasks[index];
  const std::string again = task.total_score != 0 && task.monitorValue != 1 ? textOf(LabelText::again) : "";
  label0->setText(again + replaced(task.desc, "[#1]", std::to_string(task.monitorValue - task.nowValue)));
  label1->setText(std::to_string(task.score) + textOf(LabelText::points));
  label2->setText(std::to_string(task.total_score) + textOf(LabelText::points));
  label3->setText(bonusText(task));
}

// ---- players

ContestRanks MatchInteface::shownOf(ContestRanks& all, int userId) {
  constexpr int best = 11, around = 5;
  exchangeSort(all, [](auto& later, auto& earlier) { return earlier->score < later->score; });
  int own = 0;
  for (int place = 0; place < all.size(); ++place) {
    all[place]->rank = place + 1;
    if (all[place]->user_id == userId) own = place + 1;
  }
  return rowsWith(all, [=](auto& line) { return line.rank <= best || std::abs(line.rank - own) <= around; });
}

void MatchInteface::sortranks(ContestRanks list) {
  ranks = shownOf(list, UserBean::own()->getUserId());
  UserBean::own()->friends.matchUsers = list;
}

void MatchInteface::panel1refresh() {
  constexpr int rowsInView = 4;
  if (panel1itemarray.size() != ranks.size())
    for (const Ptr<MatchItem1>& row : std::exchange(panel1itemarray, {})) destroy(row->node.get());
  growRows(panel1itemarray, ranks.size(), tempitem1, kPlayerPitch);

  int gap = -1;
  for (int index = 0; index < ranks.size(); ++index) {
    if (gap < 0 && ranks[index]->rank != index + 1) gap = index;
    MatchItem1& row = *panel1itemarray[index];
    row.backupy = tempitem1->position().y - kPlayerPitch * float(index);
    row.node->setPosition({0, row.backupy - (gap < 0 ? 0 : kGapInRanks)});
    row.setdata(index, ranks);
  }
  UIUntils::setActive(panel1diannode.get(), false);
  if (gap >= 0) showDots(panel1diannode, gap, 0);
  if (ranks.size() > rowsInView) showDots(panel1diannode2, ranks.size(), gap < 0 ? 0 : kGapInRanks);
}

void MatchInteface::showDots(Ptr<Node>& dots, int row, float lower) {
  if (!dots) dots = addChild(panel1scollview->node.get(), tempitemdian.get());
  dots->setActive(true);
  dots->setPosition(tempitem1->position() + Vec3(0, 47 - kPlayerPitch * float(row) - lower));
}

void MatchItem1::setdata(int index, const ContestRanks& ranks) {
  node->setActive(index < ranks.size());
  if (index >= ranks.size()) return;
  const PomContestRank& line = *ranks[index];
  const Ref<UserBean> user = UserBean::own();
  userid = line.user_id;
  namelabel->setText(line.user_nickname);
  fenlabel->setText(std::to_string(line.score));
  const bool isOwn = userid == user->getUserId();
  PlayerHead& head = PlayerHead::in(*headicon);
  if (isOwn)
    head.showOwn(user->getAvatar(), user->getUserData()->avatar_frame);
  else
    head.show(userid, user->friends.tryGetModifyAvatarTime(userid), Avatar::SIZE_SMALL, line.user_avatar_frame);
  node->get<Sprite>()->setSprite(isOwn ? "bisai_22" : "bisai_11");
  showBadge(line);
}

void MatchItem1::showBadge(const PomContestRank& line) {
  constexpr int plainStyle = 48;  // text style; those of gold, silver and bronze follow
  const int tier = Contest::tierOf(line.rank, line.score);
  for (int badge = 0; badge < Contest::tiers; ++badge) iconarray[badge]->setActive(badge == tier);
  auto* number = iconarray[Contest::tiers]->get<Label>();
  number->node->setActive(tier != 0);
  number->setText(std::to_string(line.rank));
  UIUntils::setLabelEffect(number, plainStyle + std::max(tier, 0), tier < 0 ? 50 : 28);
}

void MatchItem1::onEvent_ClickHead() {
  if (userid != UserBean::own()->getUserId()) showPlayerCard(userid, NetSender::VISIT_MATCH);
}

// ---- tiers

void MatchInteface::panel2refresh() {
  const GameDataContestBlock& contest = ownContest();
  const RewardList rewards[] = {contest.rewardFirst, contest.rewardAu, contest.rewardAg, contest.rewardCu};
  growRows(panel2itemarray, Contest::tiers, tempitem2, kTierPitch);
  for (int tier = 0; tier < Contest::tiers; ++tier) panel2itemarray[tier]->setdata(tier, rewards[tier]);
}

void MatchInteface::panel3refresh() {
  growRows(panel3itemarray, Contest::tiers, tempitem3, kTierPitch);
  for (int tier = 0; tier < Contest::tiers; ++tier) panel3itemarray[tier]->setdata(tier, chengjiuzhi[tier]);
}

void MatchTierRow::showTier(int tier) {
  for (int icon = 0; icon < iconarray.size(); ++icon) iconarray[icon]->setActive(icon == tier);
  namelabel->setText(Lan::matchnametemp[tier]);
  node->get<Sprite>()->setSprite("bisai_" + std::to_string(tier + 1));
}

// The cells are ordered from right to left.
void MatchItem2::setdata(int tier, const RewardList& rewards) {
  showTier(tier);
  for (int cell = 0; cell < reward.size(); ++cell) {
    reward[cell]->node->setActive(cell < rewards.size());
    if (cell < rewards.size()) reward[cell]->setReward(rewards[rewards.size() - 1 - cell], {});
  }
}

void MatchItem3::setdata(int tier, int count) {
  showTier(tier);
  fenlabel->setText(std::to_string(count) + "次");
}

}  // namespace game
