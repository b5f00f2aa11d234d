#include "activity/ranks/rank_requests.h"

#include "activity/ranks/match_window.h"
#include "api/main_screen.h"
#include "common/durations.h"
#include "defs/calendar.h"
#include "defs/server_time.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/contest.h"
#include "model/rules/activity_rules.h"
#include "player/timed_jobs.h"
#include "player/user_info_bean.h"
#include "protocol/activities.h"
#include "protocol/friends.h"
#include "requests/at_logout.h"
#include "requests/net_sender.h"
#include "wire/flow.h"

namespace game {

// Also true on a new day, because a new week may have begun, whose lists are empty.
bool RankListBean::needRefresh() const {
  const int64_t now = ServerTime::now();
  return lastRefreshTime + rfreshInteval < now || dayOf(lastRefreshTime) != dayOf(now);
}

void RankListBean::setUserInfos(const List<Ref<UserInfo>>& list) {
  userInfos = list;
  lastRefreshTime = ServerTime::now();
}

void NetSender::jz_rank(int place, const Ref<UserInfo>& userInfo, const RankResponse& response, int selfScore,
                        int iScore) {
  if (place != 0 || response.rankData.size() < 2) return;
  userInfo->rank_count = std::max(response.rankData[0]->rank_count - (selfScore > iScore), 1);
}

void placeInRanking(const RankResponse& reply, const Ref<UserInfo>& own, int UserInfo::* score) {
  List<Ref<UserInfo>> list = reply.rankData;
  const int ownScore = *own.*score;
  removeFirstWith(list, [&](auto& line) { return line.userId == own->userId; });
  const int place = firstIndexWith(list, [&](auto& line) { return line.*score <= ownScore; });
  if (place < 0) return list.add(own);
  NetSender::jz_rank(place, own, reply, ownScore, *list[place].*score);
  list.insert(place, own);
}

List<Ref<UserInfo>> Activities::rankedUsers(int rankType) { return NetSender::ranks[rankType]->userInfos; }

static const AtLogout forgetRanks([] {
  for (const Ref<RankListBean>& list : NetSender::ranks) list->lastRefreshTime = 0;
});

namespace NetSender {

// ---- rankings

static Array<Ref<RankListBean>> emptyRankings() {
  Array<Ref<RankListBean>> lists(RankKind::count);
  for (Ref<RankListBean>& list : lists) list = make<RankListBean>(kHour);
  return lists;
}

const Array<Ref<RankListBean>> ranks = emptyRankings();
const Ref<RankListBean> rankFlowerGlobal = ranks[0], rankFlowerWeek = ranks[1], rankFlowerFriend = ranks[2];
const Ref<RankListBean> rankRateGlobal = ranks[3], rankRateWeek = ranks[4], rankRateFriend = ranks[5];
const Ref<RankListBean> rankActivityGlobal = ranks[6], rankActivityWeek = ranks[7], rankActivityFriend = ranks[8];
const Ref<RankListBean> rankScoreGlobal = ranks[9], rankScoreWeek = ranks[10], rankScoreFriend = ranks[11];

static void takeOwnScore(RankKind kind, const RankResponse& reply) {
  UserData& own = *user->getUserData();
  const int scores[] = {reply.flower_score, reply.like_sum, reply.social_score, reply.cafe_score};
  if (kind.group() == RankKind::flowers && !kind.countsTheWeek()) return user->setFlower(reply.flower_score);
  own.*scoreInRecord(kind) = scores[kind.group()];
  if (kind.group() == RankKind::likes) (kind.countsTheWeek() ? own.dislike_week : own.dislike_sum) = reply.dislike_sum;
}

static List<int> followedAndSelf() {
  List<int> ids = {user->getUserId()};
  for (const auto& followed : user->friends.follow) ids.add(followed->getUserId());
  std::ranges::sort(ids.raw());
  return ids;
}

void sendRank(int type, std::function<void(const Ref<RankListBean>&)> action) {
  const RankKind kind{type};
  const auto request = make<RankRequest>();
  request->type = type;
  if (kind.scope() == RankKind::friends) request->friends = followedAndSelf();
  const bool isOfTheSame = ranks[type]->players.raw() == request->friends.raw();
  if (isOfTheSame && !ranks[type]->needRefresh()) return callBack(action, ranks[type]);
  ask(request, [=](RankResponse& reply) {
    if (!accepted(reply)) return;
    user->myRank[type] = reply.myRank;
    takeOwnScore(kind, reply);
    const Ref<UserInfo> own = user->getUserData()->getUserInfo();
    *own.*scoreInLine(kind) = *user->getUserData().*scoreInRecord(kind);
    own->rank_count = reply.myRank;
    placeInRanking(reply, own, scoreInLine(kind));
    ranks[type]->setUserInfos(reply.rankData);
    ranks[type]->players = request->friends;
    callBack(action, ranks[type]);
  });
}

// ---- the contest

void send_Contest_GetContest(callbackInt callInt) {
  ask(make<X11801Request>(), [=](X11801Response& reply) {
    const bool isAccepted = accepted(reply);
    if (isAccepted) wire::updateInPlace(user->gameData->contestBlock, reply.contestBlock);
    Activities::timeContest(*user);  // also after a refusal, to ask again
    if (!isAccepted) return;
    MainScreen::showContestScore();
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_Contest_GetTask(callbackInt callInt) {
  ask(make<X11802Request>(), [=](X11802Response& reply) {
    if (!accepted(reply)) return;
    wire::updateInPlace(user->gameData->contestBlock->taskList, reply.taskList);
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_Contest_GetRank(MatchInteface* screen, std::function<void(const List<Ref<PomContestRank>>&)> callObj) {
  ask(make<X11803Request>(), screen ? whileBooked : inBackground, [=, window = Ptr(screen)](X11803Response& reply) {
    if (!accepted(reply)) return;
    if (window) window->chengjiuzhi = {reply.countFirst, reply.countAu, reply.countAg, reply.countCu};
    callBack(callObj, reply.rankList);
  });
}

}  // namespace NetSender

void Activities::timeContest(UserBean& player) {
  const GameDataContestBlock& contest = *player.gameData->getContestBlock();
  const int64_t now = ServerTime::now();
  if (contest.createTime == 0 || player.jobs.getBiSaiTask()) return;
  auto job = make<BiSaiTask>();
  job->startTime = now;
  // If the next contest has begun already, the server has refused to send it, or the request came a moment too early.
  // Then the game soon asks again.
  constexpr int64_t soon = 10 * kSecond;
  job->finishTime = now < contest.end_time ? contest.end_time : std::max(contest.next_time, now + soon);
  job->setFinishCallback([](int) {
    UserBean::own()->jobs.removeEvent(UserBean::own()->jobs.getBiSaiTask());
    NetSender::send_Contest_GetContest(nullptr);
  });
  player.jobs.addEvent(job);
}

}  // namespace game
