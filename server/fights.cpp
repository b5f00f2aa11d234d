// Fights in the ruins. The game plays the battle, and reports it. The report counts as far as the stage, the player's
// girls and tickets, and the clock allow.
#include "defs/rows/fight.h"
#include "defs/rows/global.h"
#include "defs/rules/formulas.h"
#include "model/beans/belongings/items.h"
#include "model/beans/lists.h"
#include "model/beans/people/fight.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/fight.h"
#include "protocol/fight.h"
#include "server/answers.h"
#include "server/service/service.h"

namespace game::server {

static GameDataFightBlock& fightsOf(const Account& account) { return *account.data->fightBlock; }

// ---- teams

static void needTeam(const Account& account, const List<int64_t>& uids) {
  need(!uids.isNull() && uids.size() <= kGirlsInATeam);
  for (int slot = 0; slot < uids.size(); ++slot)
    need(account.data->getStaff(uids[slot]) && uids.indexOf(uids[slot]) == slot);
}

static void keepTeams(Account& account, const List<Ref<PomFightTeam>>& teams) {
  need(!teams.isNull() && teams.size() <= kFightTeams);
  GameDataFightBlock& fights = fightsOf(account);
  fights.fightTeamList = teams;
  for (int team = 0; team < teams.size(); ++team) {
    needTeam(account, need(teams[team]).staffUidList);
    for (const int64_t uid : teams[team]->staffUidList) need(fights.getTeamByUid(uid) == team + 1);
  }
}

static void addMissingTeams(Account& account) {
  auto& teams = fightsOf(account).fightTeamList;
  while (teams.size() < kFightTeams) teams.add(make<PomFightTeam>());
}

static void saveTeams(Account& account, X12204Request& request, X12204Response&) {
  keepTeams(account, request.teamList);
}

static void saveTeam(Account& account, X12202Request& request, X12202Response& reply) {
  addMissingTeams(account);
  reply.teamList = fightsOf(account).fightTeamList;
  needRow(reply.teamList, request.teamNum).staffUidList = need(request.team).staffUidList;
  keepTeams(account, reply.teamList);
}

// ---- wins

template <class Asked, class Reply>
static const FightPointDefBean& needOpenStage(const Account& account, const Asked& request, const Reply& reply) {
  const auto isAsked = [&](auto& row) { return row.Point == request.point && row.PointChild == request.pointChild; };
  const FightPointDefBean& stage = need(firstRow(FightPointDef::datas, isAsked), reply.ERROR_100);
  need(GlobalDef::isFightOpenAt(account.level()), reply.ERROR_101);
  need(stage.ID <= fightsOf(account).nextStage(), reply.ERROR_101);
  need(stage.Chapter - 1 <= GlobalDef::getValue("FIGHT_OPEN_CHAPTER_VALUE"), reply.ERROR_101);
  return stage;
}

template <class Reply>
static void payEntry(Account& account, const std::string& tickets, int count, Reply& reply) {
  const Items cost = times(costsOf(countedRewards(tickets)), count);
  reply.cost = List<Ref<PomItem>>();
  for (const Item& item : cost) {
    need(held(account, item.type, item.id) >= item.count, reply.ERROR_102);
    reply.cost.add(make<PomItem>(item.type, item.id, int(item.count)));
  }
  pay(account, cost);
}

// Every win is drawn separately; equal items are added together.
static Items lootOf(const FightPointDefBean& stage, int wins, bool isFirst) {
  std::string text = stage.Gold + "|" + stage.RestaurantEXP;
  const std::string& finds = isFirst ? stage.FirstReward : stage.NomalReward;
  if (finds != "null") text += "|" + finds;
  Items loot;
  for (int win = 0; win < wins; ++win) addUp(loot, drawn(RewardBean::decodeList(text)));
  return loot;
}

// Refuses battles that run more than three times as fast as the clock. After a lost connection, the reports of several
// battles can arrive together: six minutes of battles are accepted at once.
static void needTimeForBattle(Account& account, const FightPointDefBean& stage, int seconds) {
  constexpr int leastMsOfASecond = 333, shortest = 3, secondsAtOnce = 360;
  need(seconds >= 0 && seconds <= stage.TimeLimit);
  limitRate(account, "battles", leastMsOfASecond, secondsAtOnce, std::max(seconds, shortest));
}

// Refuses new stars that the player can't have earned. There are three kinds of goals. Only the one with a time limit
// can be checked here.
static void needPossibleStars(const Ref<PomFightPoint>& earlier, const FightPointDefBean& stage,
                              const X12201Request& report) {
  constexpr int withinSeconds = 3;
  const bool claimed[] = {report.star1, report.star2, report.star3};
  for (int i = 0; i < kStarsOfAStage; ++i) {
    if (!claimed[i] || (earlier && earlier->hasStar(i))) continue;
    need(stage.StarsDesc != "null");
    need(wholeNumbers(stage.StarsCondition)[i] != withinSeconds ||
         report.timeLength <= wholeNumbers(stage.StarsValue)[i]);
  }
}

static void winStage(Account& account, X12201Request& request, X12201Response& reply) {
  const FightPointDefBean& stage = needOpenStage(account, request, reply);
  const auto earlier = fightsOf(account).getFightPoint(stage.Point, stage.PointChild);
  reply.isFirst = !earlier;
  need(reply.isFirst || stage.Repeat, reply.ERROR_102);
  payEntry(account, stage.Spend, 1, reply);
  needTimeForBattle(account, stage, request.timeLength);
  needPossibleStars(earlier, stage, request);
  needTeam(account, request.staffUidList);
  need(request.staffUidList.contains(request.mvpUid));
  request.bookWin(*account.data, stage);
  reply.rewards = grant(account, lootOf(stage, 1, reply.isFirst)).rewards;
}

static void winAtOnce(Account& account, X12205Request& request, X12205Response& reply) {
  constexpr int mostAtOnce = 5;
  const FightPointDefBean& stage = needOpenStage(account, request, reply);
  const auto record = fightsOf(account).getFightPoint(stage.Point, stage.PointChild);
  need(stage.Repeat && record && record->hasAllStars(), reply.ERROR_101);
  need(request.fightCount <= mostAtOnce);
  payEntry(account, stage.Spend + "|" + stage.ClearCost, request.fightCount, reply);
  reply.rewards = grant(account, lootOf(stage, request.fightCount, false)).rewards;
}

// ---- chests

static void openChest(Account& account, X12203Request& request, X12203Response& reply) {
  const FightBoxDefBean& box = need(rowById(FightBoxDef::datas, request.templateId));
  GameDataFightBlock& fights = fightsOf(account);
  need(!fights.havefightBoxRecord(box.ID), reply.ERROR_100);
  need(fights.getFightPointStarNum(box.PointID) >= box.PreStars, reply.ERROR_101);
  fights.fightBoxRecord.add(box.ID);
  reply.rewards = grant(account, countedRewards(box.Reward)).rewards;
}

// ---- accounts

static void openTheRuins(Account& account) {
  fightsOf(account).fightOpen = true;
  addMissingTeams(account);
}

// For the role `settled` a star is missing in every third stage, so the chapter's last chest can still be won.
static void prepareFighters(Account& account) {
  const bool isRich = account.role() == Role::rich;
  if (!isRich && account.role() != Role::settled) return;
  GameDataFightBlock& fights = fightsOf(account);
  for (const auto& stage : isRich ? FightPointDef::datas : FightPointDef::getdatabyChapter(1)) {
    PomFightPoint& record = fights.recordOfWonStage(*stage);
    record.star1 = record.star2 = stage->Repeat;
    record.star3 = stage->Repeat && (isRich || stage->PointChild % 3 != 0);
  }
  addMissingTeams(account);
  for (const int id : {0, 3, 4, 5, 6}) {
    UserStaff& girl = *account.data->getStaffById(id);
    girl.fightExp = FormulaHandle::getArriveFightLvExp(isRich ? 40 : 10);
    fights.fightTeamList.first()->staffUidList.add(girl.uid);
  }
}

static const Answers fights = {serve(winStage),
                               serve(winAtOnce),
                               serve(openChest),
                               serve(saveTeams),
                               serve(saveTeam),
                               when(Moment::loaded, openTheRuins),
                               prepare("fights", prepareFighters)};

}  // namespace game::server
