// The twelve rankings, as the game last fetched them. They are numbered as `RankKind` says.
#pragma once
#include "api/activity.h"
#include "wire/pom_base_bean.h"

namespace game {

struct RankResponse;
struct UserInfo;

struct RankListBean : PomBaseBean {
  List<Ref<UserInfo>> userInfos;  // the best first; he is always among them
  int64_t lastRefreshTime = 0;
  int64_t rfreshInteval = 0;

  RankListBean() = default;
  explicit RankListBean(int64_t interval) : rfreshInteval(interval) {}

  bool needRefresh() const;
  void setUserInfos(const List<Ref<UserInfo>>& list);
};

// Puts the player's own line, with his newest score, where it belongs in a list that may be older.
void placeInRanking(const RankResponse& reply, const Ref<UserInfo>& own, int UserInfo::*score);

namespace NetSender {

extern const Array<Ref<RankListBean>> ranks;
extern const Ref<RankListBean> rankFlowerGlobal, rankFlowerWeek, rankFlowerFriend, rankRateGlobal, rankRateWeek,
    rankRateFriend, rankActivityGlobal, rankActivityWeek, rankActivityFriend, rankScoreGlobal, rankScoreWeek,
    rankScoreFriend;

void sendRank(int type, std::function<void(const Ref<RankListBean>&)> action);  // at once, while its list is fresh
// "Jiaozheng", to correct: his rank, if `place` is the first and he takes it from a score of `iScore`.
void jz_rank(int place, const Ref<UserInfo>& userInfo, const RankResponse& response, int selfScore, int iScore);
void send_Contest_GetTask(callbackInt callInt);

}  // namespace NetSender

}  // namespace game
