#include "family/missions/contest_window.h"

#include "api/pop_ups.h"
#include "defs/server_time.h"
#include "engine/touch/touch.h"
#include "family/missions/mission_requests.h"
#include "requests/at_logout.h"
#include "text/lan.h"
#include "text/names/family.h"
#include "ui/blocks/buttons/tab_lists.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/core/ui_untils.h"

namespace game {

FamilyTaskBarInteface* UIHelp::showFamilyTaskBarInteface() {
  return open<FamilyTaskBarInteface>("TavrFamily/FamilyTask");
}

static const AtLogout forgetMissionJump([] { FamilyTaskBarInteface::familymissionjumpid = -1; });
int FamilyScene::takeMissionJump() { return std::exchange(FamilyTaskBarInteface::familymissionjumpid, -1); }

// ---- the window

void FamilyTaskBarInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(616, 397);
  TopTab = TopTabItem::getTopTabPrefab(topTable.get());
  initTopTab();
}

void FamilyTaskBarInteface::initTopTab() {
  const TabList tabs = plainTabs(Lan::familytaskTab, {.offsetX = -7, .scale = 0.9f});
  topTable->setGridItems(tabs, TopTab.get(), [this](int index) { onToggle_TopEvent(index); }, 0);
}

void FamilyTaskBarInteface::switchTab(int index) {
  tabIndex = index;
  for (int i = 0; i < panelList.size(); ++i) panelList[i]->setActive(i == index);
  refreshPage();
}

// Does nothing until the contest is known. The mission board is requesting it.
void FamilyTaskBarInteface::refreshPage() {
  if (ownFamily().contest->id < 0) return;
  if (auto* ranking = panelList[tabIndex]->get<FamilyTaskPanel1>()) ranking->refresh();
  if (auto* honours = panelList[tabIndex]->get<FamilyTaskPanel2>()) honours->refresh();
}

void FamilyTaskBarInteface::onFrame() {
  DialogBehaviour::onFrame();
  if (UserBean::own()->getFamilyId() < 1) return closeDialog(nullptr);  // the player may have been expelled
  const PomFamilyContest& contest = *ownFamily().contest;
  const int64_t now = ServerTime::now();
  lasttimenode->setActive(contest.startTime < now && now < contest.endTime);
  if (lasttimenode->active())
    lasttimelabel->setText(textOf(FamilyText::contestEndsIn) + UIUntils::timeText(contest.endTime - now));
}

// ---- points and boxes

void FamilyTaskPanel1::onCreate() {
  for (int i = 0; i < Fm_RangeBean::boxes; ++i)
    touch(addRow(*baogrid, baoitem.get())).press.add(this, &FamilyTaskPanel1::onEvent_BoxPress);
}

void FamilyTaskPanel1::refresh() {
  const PomFamilyData& family = ownFamily();
  fenlabel->setText(std::to_string(family.contestRank->score));
  showBoxes(family.contestRank->score);
  showRanking({});
  const auto received = [panel = Ptr(this)](const List<Ref<PomFamilyContestRank>>& ranking) {
    if (panel && !ranking.isNull()) panel->showRanking(ranking);
  };
  FamilyNetSender::send_MissionRank(family.family->id, family.contest->id, family.contestRank->groupId, received);
}

void FamilyTaskPanel1::showBoxes(int score) {
  const Fm_RangeBean& league = ownLeague();
  const List<int> thresholds = wholeNumbers(league.Score);
  const RewardList rewards = league.rewards();
  for (int i = 0; Node * box : baogrid->node->children()) {
    const Colour tint = i < league.boxesReached(score) ? Colour{1, 1, 1, 1} : UIUntils::kGrey;
    box->get<Sprite>()->setColour(tint);
    box->child<Label>("num")->setColour(tint);
    box->child<Label>("num")->setText(std::to_string(rewards[i]->getItemSum()));
    box->child<Label>("Label")->setText(std::to_string(thresholds[i]));
    box->child("Sprite")->setActive(i++ >= league.RewardNumber);
  }
  jindutiao->setValue(league.progress(score));
}

void FamilyTaskPanel1::onEvent_BoxPress(Node* box, bool isDown) {
  // Number of boxes that are open in every league. Each higher league opens one more.
  constexpr int kOpenInAllLeagues = 3;
  const int place = box->siblingIndex();
  if (box->child("Sprite")->active()) {
    if (isDown && place >= kOpenInAllLeagues)
      UIHelp::showToast("达到" + Fm_Range::datas[place - kOpenInAllLeagues + 1]->Name + "后解锁");
  } else if (isDown) {
    UIHelp::showPlayerPushShow(ownLeague().rewards()[place], box, true);
  } else {
    PlayerPushShow::closeDialog();
  }
}

// ---- the ranking

void FamilyTaskPanel1::showRanking(const List<Ref<PomFamilyContestRank>>& ranking) {
  for (Node* row : rankgrid->node->children()) destroy(row);
  for (int i = 0; i < ranking.size(); ++i)
    addRow(*rankgrid, rankitem.get())->get<FamilyTaskRankItem>()->setdata(i, ranking);
}

void FamilyTaskRankItem::setdata(int index, const List<Ref<PomFamilyContestRank>>& list) {
  const PomFamilyContestRank& entry = *list[index];
  const PomFamily& own = *ownFamily().family;
  namelabel->setText(entry.familyName);
  fenlabel->setText(std::to_string(entry.getScore()));
  levellabel->setText(UIUntils::levelText(entry.familyLevel));
  baolabel->setText(std::to_string(ownLeague().boxesReached(entry.getScore())));
  familyAvatar = FamilyAvatarManager::getFamilyAvatar(entry.familyId == own.id ? own.familyIcon : entry.familyIcon);
  danLevel = entry.danLevel;
  imgNode->show(familyAvatar, danLevel);
  showPlace(index + 1);
  paizinode->setSprite("fm_bs_ji" + std::to_string(1 + FamilyRules::leagueStep(index, list.size(), own.danLevel)));
}

void FamilyTaskRankItem::showPlace(int place) {
  constexpr int kPlain = 4, kStyle = 48, kSize = 50;
  for (int i = 0; i < iconarray.size(); ++i) iconarray[i]->setActive(i == std::min(place, kPlain));
  auto* number = iconarray[kPlain]->child<Label>("Label");
  if (place >= kPlain) UIUntils::setLabelEffect(number, kStyle, kSize);
  number->setText(std::to_string(place));
}

// ---- honours

void FamilyTaskPanel2::refresh() {
  constexpr int kPlaces = PomFamilyAnalysis::honouredPlaces;
  for (int row = 0; row < duannamelabel.size(); ++row) {
    const int league = PomFamilyContest::DAN_LEVEL_4 - row;
    duannamelabel[row]->setText(Fm_Range::datas[league]->Name);
    for (int place = 0; place < kPlaces; ++place)
      label[row * kPlaces + place]->setText(std::to_string(ownFamily().analysis->timesAt(league, place)));
  }
  onFrame();
}

void FamilyTaskPanel2::onFrame() {
  for (int row = 0; row < imgNode.size(); ++row)
    imgNode[row]->show(TavrFamilyData::getInstance()->familyAvatar, PomFamilyContest::DAN_LEVEL_4 - row);
}

}  // namespace game
