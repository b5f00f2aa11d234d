// The rankings of all players. A week's score is the growth of a total since Monday, so nothing has to be counted for
// it.
#include "engine/values/texts.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "model/rules/activity_rules.h"
#include "protocol/friends.h"
#include "server/activities/activities.h"
#include "server/friends/friends.h"
#include "server/settings.h"
#include "text/lan.h"
#include "text/names/goals.h"

namespace game::server {

static constexpr int kPlacesShown = 100;

namespace {

struct WeeklyRanking {
  RankKind allTime, thisWeek;
  std::string atMonday;  // name of the note that has the total on Monday
  int townsBest;
};

}  // namespace

static const WeeklyRanking kWeeklyRankings[] = {
    {{0}, {1}, "flowers on Monday", 24},
    {{3}, {4}, "likes on Monday", 18},
    {{6}, {7}, "social points on Monday", 480},
};

// ---- weeks

static Ranking rankingOfWeek(const WeeklyRanking& weekly, int week) {
  return Ranking({"week", week, weekly.thisWeek.number});
}

static Ranking standingsOfWeek(const WeeklyRanking& weekly, int week) {
  scoreForNeighbours(rankingOfWeek(weekly, week), startOfWeek(week), startOfWeek(week + 1), weekly.townsBest);
  return rankingOfWeek(weekly, week);
}

// Returns the player's place, or 0 for a banned player. Equal scores share a place, as the game shows them.
static int sharedPlaceOf(const Ranking& standings, int userId) {
  if (isBanned(userId)) return 0;
  return 1 + int(placesIn(standings, standings.scoreOf(userId) + 1).size());
}

// Updates the player's scores in the rankings of the week. Deleted accounts are taken out, so that they keep no place
// from others.
static void updateWeeklyScores(const Account& account) {
  if (account.isOfTheTown()) return;
  for (const WeeklyRanking& weekly : kWeeklyRankings) {
    const Ranking standings = rankingOfWeek(weekly, weekOf(lastDayOf(account)));
    const int64_t grown = account.user().*scoreInRecord(weekly.allTime) - account.note(weekly.atMonday);
    if (account.user().nick_name == kDeletedName)
      standings.remove(account.id);
    else if (grown > 0)
      standings.set(account.id, grown);
  }
}

static void payWeek(const Account& account, const WeeklyRanking& weekly, int week) {
  if (account.isOfTheTown() || rankingOfWeek(weekly, week).scoreOf(account.id) == 0) return;
  const int group = weekly.thisWeek.group();
  const int place = sharedPlaceOf(standingsOfWeek(weekly, week), account.id);
  const std::string& name = textOf(RankText::groups, group);
  if (const RewardList rewards = weeklyRankReward(group, place); !rewards.empty())
    sendMail(account.id, name + "的奖励", filled("上周的{0}上，店长排在第{1}名。大家都很喜欢你的店呢！", name, place),
             rewards);
}

static void beginWeekOfRankings(Account& account) {
  for (const WeeklyRanking& weekly : kWeeklyRankings) {
    payWeek(account, weekly, weekOf(lastDayOf(account)));
    account.notes[weekly.atMonday] = account.user().*scoreInRecord(weekly.allTime);
  }
}

static void rateForRankings(Account& account) { account.user().cafeScore = account.data->getCafeTotalScore(); }

// ---- lists

static Profiles withScoresOfTheWeek(const Profiles& profiles, RankKind kind) {
  const Ranking standings = standingsOfWeek(kWeeklyRankings[kind.group()], weekOf(today()));
  for (const auto& profile : profiles) *profile.*scoreInLine(kind) = int(standings.scoreOf(profile->userId));
  return profiles;
}

static ProfileOrder orderOfAllTime(RankKind kind) {
  using enum ProfileOrder;
  return std::array{flowers, likes, socialScore, cafeScore}[size_t(kind.group())];
}

static Profiles bestOfAll(RankKind kind) {
  if (!kind.countsTheWeek()) return profilesBy(orderOfAllTime(kind), {.most = kPlacesShown});
  List<int> ids;
  for (const auto [id, score] :
       standingsOfWeek(kWeeklyRankings[kind.group()], weekOf(today())).list({.most = kPlacesShown}))
    ids.add(id);
  return profilesOf(ids);
}

// The game sends the ids of the player's friends. A false list is harmless, because profiles are public.
static Profiles friendsNamed(const Account& account, const List<int>& named) {
  constexpr int mostFriends = 1000;
  need(named.size() <= mostFriends);
  List<int> ids = {account.id};
  for (const int id : named)
    if (!ids.contains(id)) ids.add(id);
  return profilesOf(ids);
}

// Returns the place of a player who is far behind those shown.
static int placeBehind(const Account& account, RankKind kind, int score) {
  if (kind.countsTheWeek())
    return sharedPlaceOf(rankingOfWeek(kWeeklyRankings[kind.group()], weekOf(today())), account.id);
  const auto isBannedBefore = [=](const int id) {
    const Ref<UserInfo> profile = profileOf(id);
    return profile && *profile.*scoreInLine(kind) > score;
  };
  return 1 + countAbove(orderOfAllTime(kind), score) - int(std::ranges::count_if(bannedPlayers(), isBannedBefore));
}

static void showRanking(Account& account, RankRequest& request, RankResponse& reply) {
  need(request.type >= 0 && request.type < RankKind::count);
  const RankKind kind{request.type};
  const auto score = scoreInLine(kind);
  rateForRankings(account);
  Profiles lines = kind.scope() == RankKind::friends ? friendsNamed(account, request.friends) : bestOfAll(kind);
  removeAllWith(lines, [](auto& line) { return isBanned(line.userId); });
  Profiles own = profilesOf({account.id});
  if (kind.countsTheWeek()) {
    lines = withScoresOfTheWeek(lines, kind);
    own = withScoresOfTheWeek(own, kind);
  }

  exchangeSort(lines, [=](auto& one, auto& other) { return *one.*score > *other.*score; });
  for (int i = 0; i < lines.size(); ++i) {
    const bool isEqual = i > 0 && *lines[i].*score == *lines[i - 1].*score;
    lines[i]->rank_count = isEqual ? lines[i - 1]->rank_count : i + 1;
  }
  const UserInfo& profile = *own.first();
  const auto ownLine = firstRow(lines, [&](auto& line) { return line.userId == account.id; });
  reply.rankData = asSeenBy(account, lines);
  reply.myRank = ownLine ? ownLine->rank_count : placeBehind(account, kind, profile.*score);
  reply.flower_score = profile.flower_score;
  reply.like_sum = profile.like_sum;
  reply.dislike_sum = kind.countsTheWeek() ? account.user().dislike_week : profile.dislike_sum;
  reply.social_score = profile.social_score;
  reply.cafe_score = profile.cafe_score;
}

// For the town and prepared players: the higher the level, the higher the totals. All of them have some points this
// week, too.
static void prepareRankings(Account& account) {
  rateForRankings(account);
  if (account.role() == Role::ordinary) return;
  for (const WeeklyRanking& weekly : kWeeklyRankings) {
    const int before = weekly.townsBest * (account.level() + 4) / 3 + account.id % 7;
    account.notes[weekly.atMonday] = before;
    account.user().*scoreInRecord(weekly.allTime) = before + weekly.townsBest / 4;
  }
}

static const Answers rankings = {
    serve(showRanking),
    withProfile(updateWeeklyScores),
    when(Moment::newWeek, beginWeekOfRankings),
    when(Moment::left, rateForRankings),
    prepare("rankings", prepareRankings, 100),
};

}  // namespace game::server
