// The contest runs from Monday morning to Sunday night. Players are put into groups, and the town's twelve neighbours
// compete in each.
#include "model/player/blocks/contest.h"
#include "defs/numbers/monitors.h"
#include "defs/numbers/unlock_levels.h"
#include "defs/rows/global.h"
#include "defs/rows/staff.h"
#include "engine/values/texts.h"
#include "model/beans/messages/mail.h"
#include "model/beans/people/user_info.h"
#include "model/rules/activity_rules.h"
#include "protocol/activities.h"
#include "server/activities/activities.h"
#include "server/tasks/goals.h"
#include "text/lan.h"

namespace game::server {

// From the beginning of the week.
static constexpr int64_t kContestBegins = 6 * kHour, kContestEnds = 6 * kDay + 22 * kHour;
static constexpr int kPlayersInAGroup = 38;
static const std::string kContestPaid = "contest paid";

static GameDataContestBlock& contestOf(const Account& account) { return *account.data->contestBlock; }

static std::array<int*, Contest::tiers> tierCountsOf(GameDataContestBlock& contest) {
  return {&contest.countFirst, &contest.countAu, &contest.countAg, &contest.countCu};
}

static RewardList rewardsOfTier(int tier) { return countedRewards(ContestTierDef::datas[tier]->Rewards); }

static Ranking groupOf(const GameDataContestBlock& contest) {
  return Ranking({"contest", contest.contestId, contest.group});
}

static Ranking groupByNow(const GameDataContestBlock& contest) {
  scoreForNeighbours(groupOf(contest), contest.start_time, contest.end_time,
                     GlobalDef::getValue("SERVER_CONTEST_PACE_VALUE"));
  return groupOf(contest);
}

// ---- the contest of a week

// The girl who brings a bonus is another one each week.
static Ref<PomTaskContest> contestTaskFrom(const ContestTaskBean& row, int week) {
  const auto task = goalFrom<PomTaskContest>(row, row.ID);
  task->desc = row.Desc;
  task->score = row.Score;
  task->type = Statics::TYPE_STAFF;
  task->typeId = row.Bonus > 0 ? (week + row.ID) % StaffDef::datas.size() : -1;
  task->effect = row.Bonus;
  task->effectDesc = row.BonusDesc;
  return task;
}

static void enterContest(Account& account) {
  GameDataContestBlock& contest = contestOf(account);
  const int week = contest.contestId = weekOf(dayOf(Clock::now() - kContestBegins));
  contest.group = int((countUp({"contest entrants", week}) - 1) / kPlayersInAGroup);
  contest.start_time = startOfWeek(week) + kContestBegins;
  contest.createTime = contest.start_time - 1;  // the game shows a contest only after this time
  contest.end_time = startOfWeek(week) + kContestEnds;
  contest.next_time = contest.start_time + kWeek;
  contest.taskList.clear();
  for (const auto& row : ContestTaskDef::datas) contest.taskList.add(contestTaskFrom(*row, week));
  contest.rewardFirst = rewardsOfTier(0);
  contest.rewardAu = rewardsOfTier(1);
  contest.rewardAg = rewardsOfTier(2);
  contest.rewardCu = rewardsOfTier(3);
  groupOf(contest).set(account.id, 0);
}

static void payContest(Account& account) {
  GameDataContestBlock& contest = contestOf(account);
  account.notes[kContestPaid] = contest.end_time;
  const Ranking group = groupByNow(contest);
  const int place = placeOf(account.id, group);
  const int tier = Contest::tierOf(place, int(group.scoreOf(account.id)));
  if (tier < 0) return;
  ++*tierCountsOf(contest)[size_t(tier)];
  Mail& mail = sendMail(account.id, "餐厅比赛的奖励",
                        filled("比赛结束啦！店长排在第{0}名，这是「{1}」的奖励。", place, Lan::matchnametemp[tier]),
                        rewardsOfTier(tier));
  if (tier == 0) mail.appendExtraInfo("CONTEST_TOP_ONE", "1");
}

static void keepContestGoing(Account& account) {
  const GameDataContestBlock& contest = contestOf(account);
  if (Clock::now() < contest.end_time || account.isOfTheTown()) return;
  if (account.note(kContestPaid) != contest.end_time) payContest(account);
  if (Clock::now() >= contest.next_time && account.level() >= PellixStatic::LOCK_LV_MATCH) enterContest(account);
}

// ---- taking part

static void countForContest(Account& account, const Action& action) {
  const int score = ActivityRules::countForContest(*account.data, action, {action.staffId, action.secondStaffId});
  if (score > 0) groupOf(contestOf(account)).add(account.id, score);
}

static void showContestRanks(Account& account, X11803Request&, X11803Response& reply) {
  const GameDataContestBlock& contest = contestOf(account);
  reply.countFirst = contest.countFirst;
  reply.countAu = contest.countAu;
  reply.countAg = contest.countAg;
  reply.countCu = contest.countCu;
  reply.rankList = List<Ref<PomContestRank>>();
  if (contest.taskList.empty()) return;
  for (const auto [id, score] : placesIn(groupByNow(contest))) {
    const Ref<UserInfo> profile = profileOf(id);
    const int place = reply.rankList.size() + 1;
    reply.rankList.add(make<PomContestRank>(place, contest.contestId, id, contest.group, int(score), profile->nick_name,
                                            profile->last_modify_avatar_time, place));
    reply.rankList.last()->user_avatar_frame = profile->avatar_frame;
  }
}

static void prepareContest(Account& account) {
  keepContestGoing(account);
  if (contestOf(account).taskList.empty()) return;
  contestOf(account).countAu = 2;
  contestOf(account).countAg = 1;
  countForContest(account, {Monitor::guests, 1230});
}

static const Answers contests = {
    when(Moment::fetched, keepContestGoing),
    when(Moment::deleted, [](Account& account) { groupOf(contestOf(account)).remove(account.id); }),
    onAction(countForContest),
    serve([](Account& account, X11801Request&, X11801Response& reply) {
      reply.contestBlock = account.data->contestBlock;
    }),
    serve(
        [](Account& account, X11802Request&, X11802Response& reply) { reply.taskList = contestOf(account).taskList; }),
    serve(showContestRanks),
    prepare("contest", prepareContest),
};

}  // namespace game::server
