// Taking part in an activity: its goals and points, its rewards, its ranking.
#include "server/activities/activities.h"
#include "defs/numbers/monitors.h"

#include "common/codecs.h"
#include "defs/rows/activities.h"
#include "engine/host/files.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "model/beans/belongings/items.h"
#include "model/beans/counters.h"
#include "model/beans/lists.h"
#include "model/beans/people/user_info.h"
#include "protocol/account.h"
#include "protocol/activities.h"
#include "server/core/chance.h"
#include "server/settings.h"
#include "server/tasks/goals.h"
#include "text/lan.h"

namespace game::server {

void scoreForNeighbours(const Ranking& ranking, int64_t start, int64_t end, int best) {
  const double elapsed = std::clamp(double(Clock::now() - start) / double(end - start), 0.0, 1.0);
  const std::vector<int> ids = neighbourIds();
  for (size_t i = 0; i < ids.size(); ++i) {
    const size_t place = (i * 5 + size_t(weekOf(dayOf(start)))) % ids.size();
    ranking.set(ids[i], int64_t(best * elapsed * double(ids.size() - place) / double(ids.size())));
  }
}

std::vector<Ranking::Entry> placesIn(const Ranking& ranking, int64_t lowestScore) {
  std::vector<Ranking::Entry> places = ranking.list({.from = lowestScore});
  std::erase_if(places, [](auto& entry) { return isBanned(entry.id); });
  return places;
}

int placeOf(int userId, const Ranking& ranking) {
  const auto places = placesIn(ranking, ranking.scoreOf(userId));
  const auto own = std::ranges::find(places, userId, &Ranking::Entry::id);
  return own == places.end() ? 0 : int(own - places.begin()) + 1;
}

// ---- counting

static Ranking rankingOf(const PomActive& activity) { return Ranking({"activity", activity.uid}); }

Ranking standingsOf(const PomActive& activity) {
  scoreForNeighbours(rankingOf(activity), activity.activeStartTime, activity.activeEndTime,
                     calendarRowOf(activity).Pace);
  return rankingOf(activity);
}

static int earnPoints(const List<Ref<PomActiveMonitor>>& sources, const Action& action) {
  const auto source = firstRow(sources, [&](auto& one) { return one.monitorType == action.monitorType; });
  if (!source || action.amount <= 0) return 0;
  const int limit = source->dailyScoreMax > 0 ? source->dailyScoreMax : INT_MAX;
  const int points = int(std::min<int64_t>(action.amount * source->multiple, limit - usesOf(*source->dailyScoreCount)));
  if (points > 0) useUp(*source->dailyScoreCount, limit, Response::FAILED, points);
  return points;
}

static void earnPointsFor(Account& account, const Action& action) {
  for (const auto& activity : activitiesOf(account)) {
    if (!isRunning(*activity)) continue;
    activity->score += earnPoints(activity->scoreMonitorList, action);
    const int points = earnPoints(activity->rankMonitorList, action);
    if (points > 0 && account.level() >= activity->activeLevel) rankingOf(*activity).add(account.id, points);
  }
}

// ---- the player's account in another game. Here the town's characters lend theirs: the code is "XL" and their id

static const std::string kLinkedTo = "linked to";

static std::string linkCodeOf(const Resident& resident) { return "XL" + std::to_string(resident.id); }

static void showLink(Account& account, X10115Request&, X10115Response& reply) {
  const Resident& other = need(residentOf(int(account.note(kLinkedTo))), reply.ERROR_NOT_LINKED);
  reply.pomvaleInvite = linkCodeOf(other);
  reply.pvNickname = other.name;
  reply.level = other.level;
}

static void bindLink(Account& account, X10114Request& request, X10114Response& reply) {
  need(anyWith(activitiesOf(account), [](auto& one) { return one.getFirstMonitType() == Monitor::linkedLevel; }),
       Response::FAILED);
  need(account.note(kLinkedTo) == 0, reply.ERROR_LINKED);
  const auto other = std::ranges::find(residents(), request.pomvaleInvite, linkCodeOf);
  need(other != residents().end(), reply.ERROR_NO_SUCH_CODE);
  need(firstTime({"link code", other->id}), reply.ERROR_CODE_TAKEN);
  account.notes[kLinkedTo] = other->id;
  reply.pvNickname = other->name;
  reply.level = other->level;
}

// ---- showing

static Ref<PomActiveRank> placeInActivity(int userId, int place, int64_t points) {
  const Ref<UserInfo> profile = profileOf(userId);
  const auto line = make<PomActiveRank>();
  line->rankCount = place;
  line->integral = int(points);
  line->userId = userId;
  line->userNickname = profile->nick_name;
  line->cafeExp2 = profile->exp2;
  line->avatar_frame = profile->avatar_frame;
  line->last_modify_avatar_time = profile->last_modify_avatar_time;
  return line;
}

// Updates goals that count no actions: they ask for a total in the player's record, or for a level in the other game.
static void readGoals(const Account& account, const PomActive& activity) {
  const Resident* linked = residentOf(int(account.note(kLinkedTo)));
  for (const auto& row : activity.rewardList)
    for (const auto& goal : row->monitors) {
      GoalRules::updateTotal(*goal, *account.data);
      if (linked && goal->monitorType == Monitor::linkedLevel) goal->nowValue = linked->level;
    }
}

static void bringUpToDate(Account& account, PomActive& activity) {
  readGoals(account, activity);
  for (const auto& source : activity.scoreMonitorList) usesOf(*source->dailyScoreCount);
  if (activity.rankMonitorList.empty()) return;
  const Ranking standings = standingsOf(activity);
  activity.selfRank = placeInActivity(account.id, placeOf(account.id, standings), standings.scoreOf(account.id));
}

static Ref<PomActive> activityNamed(const Account& account, const std::string& uid) {
  return firstRow(activitiesOf(account), [&](auto& one) { return one.uid == uid; });
}

static void listActivities(Account& account, X11701Request&, X11701Response& reply) {
  reply.actives = activitiesOf(account);
  for (const auto& activity : reply.actives) bringUpToDate(account, *activity);
}

static void showActivity(Account& account, X11702Request& request, X11702Response& reply) {
  reply.active = activityNamed(account, request.uid);
  bringUpToDate(account, need(reply.active));
}

// Without pictures the reply is empty. A refusal would make the game show a message for each tab.
static void giveActivityPictures(Account& account, X11703Request& request, X11703Response& reply) {
  const Ref<PomActive> activity = activityNamed(account, request.uid);
  if (!activity) return;
  const auto file = [&](const char* ending) {
    return asBytes(Files::read(Files::packaged + "activities/" + picturesOf(*activity) + ending).value_or(""));
  };
  reply.activeImg = make<PomActiveImg>();
  reply.activeImg->activeTitleImg = file("_tab.png");
  reply.activeImg->activeExplainImg = file("_page.png");
}

static void markActivitySeen(Account& account, X11706Request& request, X11706Response&) {
  if (const Ref<PomActive> activity = activityNamed(account, request.uid)) activity->isNew = false;
}

// ---- rewards

static bool hasReached(const PomActiveReward& row) {
  return allWith(row.monitors, [](auto& goal) { return goal.nowValue >= goal.monitorValue; });
}

static void payForClaims(Account& account, PomActive& activity, PomActiveReward& row, int count) {
  using Reply = X11704Response;
  if (row.reward_type == row.REWARD_TYPE_MONITOR) {
    need(count == 1, Reply::ERROR_CANT_GET);
    markOnce(row.rewarded, Reply::ERROR_CANT_GET);
    return need(hasReached(row), Reply::ERROR_ACTIVE_TASK);
  }
  need(row.reward_type != row.REWARD_TYPE_RANK, Reply::ERROR_CANT_GET);
  if (row.reward_type_cost_times > 0) {
    need(count <= row.residue_cost_times, Reply::ERROR_NO_REWARD_TIMES);
    row.residue_cost_times -= count;
  }
  Items costs;
  for (const auto& cost : row.reward_type_cost_items) costs.push_back({cost->type, cost->id, cost->sum});
  if (row.reward_type_cost_score > 0)
    costs.push_back({Statics::TYPE_SCORE, activity.scoreId, row.reward_type_cost_score});
  for (const Item& cost : times(costs, count)) {
    need(held(account, cost.type, cost.id) >= cost.count, Reply::ERROR_NO_ENOUGH_ITEMS);
    pay(account, cost);
  }
}

static void claimActivityReward(Account& account, X11704Request& request, X11704Response& reply) {
  PomActive& activity = need(activityNamed(account, request.activeUid), reply.ERROR_NOT_FOUND);
  need(isRunning(activity), reply.ERROR_NOT_FOUND);
  need(account.level() >= activity.activeLevel, reply.ERROR_LEVEL);
  PomActiveReward& row = need(firstRow(activity.rewardList, [&](auto& one) { return one.uid == request.rewardUid; }),
                              reply.ERROR_CANT_GET);
  const bool isWheel = activity.activeType == PomActive::ACTIVE_TYPE_2;
  need(request.sum == 1 || (request.sum > 1 && !isWheel), reply.ERROR_CANT_GET);
  bringUpToDate(account, activity);
  payForClaims(account, activity, row, request.sum);

  const RewardList won =
      isWheel ? RewardList{row.reward_items[indexByWeight(activity.rewardWeightList)]} : row.reward_items;
  fillIn(reply, grant(account, times(drawn(won), request.sum)));
}

// ---- the activity's ranking

static void listActivityRanks(Account& account, X11705Request& request, X11705Response& reply) {
  constexpr int longestPage = 100, mostPages = 1000;
  const PomActive& activity = need(activityNamed(account, request.activeUid), reply.ERROR_NOT_FOUND);
  need(!activity.rankMonitorList.empty(), reply.ERROR_NOT_FOUND);
  need(request.pageNum >= 1 && request.pageNum <= mostPages);
  need(request.pageCount >= 1 && request.pageCount <= longestPage);
  const auto places = placesIn(standingsOf(activity));
  const int first = (request.pageNum - 1) * request.pageCount;
  for (int i = first; i < std::min(first + request.pageCount, int(places.size())); ++i)
    reply.rankList.add(placeInActivity(places[size_t(i)].id, i + 1, places[size_t(i)].score));
}

void payRankOf(Account& account, const PomActive& activity) {
  if (activity.rankMonitorList.empty() || rankingOf(activity).scoreOf(account.id) == 0) return;
  const int place = placeOf(account.id, standingsOf(activity));
  const auto row = firstRow(activity.rewardList, [=](auto& one) {
    return one.reward_type_min_rank_count <= place && place <= one.reward_type_max_rank_count;
  });
  if (row)
    sendMail(account.id, activity.activeTitle + "的奖励",
             filled("「{0}」结束啦，店长排在第{1}名。辛苦了，请收下奖励！", activity.activeTitle, place),
             row->reward_items);
}

void payGoalsOf(Account& account, const PomActive& activity) {
  if (account.level() < activity.activeLevel) return;
  readGoals(account, activity);  // totals may have risen since the player's last request, e.g. by new fans
  Items due;
  for (const auto& row : activity.rewardList)
    if (row->reward_type == row->REWARD_TYPE_MONITOR && !row->rewarded && hasReached(*row))
      addUp(due, drawn(row->reward_items));
  sendUnfetched(account, "「" + activity.activeTitle + "」", due);
}

static void leaveRankings(Account& account) {
  for (const auto& activity : activitiesOf(account)) rankingOf(*activity).remove(account.id);
}

static const Answers activityAnswers = {
    onAction(earnPointsFor),
    serve(listActivities),
    serve(showActivity),
    serve(giveActivityPictures),
    serve(markActivitySeen),
    serve(claimActivityReward),
    serve(listActivityRanks),
    serve(showLink),
    serve(bindLink),
    accept<X11709Request, X11709Response>(),
    when(Moment::deleted, leaveRankings),
};

}  // namespace game::server
