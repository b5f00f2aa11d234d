// The twelve rankings, as the game last fetched them. Their numbers are explained at `RankKind`.
#pragma once
#include "api/activity.h"
#include "wire/pom_base_bean.h"

namespace game {

struct RankResponse;
struct UserInfo;

struct RankListBean : PomBaseBean {
  List<Ref<UserInfo>> userInfos;  // the best first; the player is always among them
  int64_t lastRefreshTime = 0;
  int64_t rfreshInteval = 0;
  List<int> players;  // ids of those who are ranked, sorted; empty if everybody is

  RankListBean() = default;
  explicit RankListBean(int64_t interval) : rfreshInteval(interval) {}

  bool needRefresh() const;
  void setUserInfos(const List<Ref<UserInfo>>& list);
};

// Puts the player's own line at its place in the reply's list. The line has the newest score; the list can be older.
void placeInRanking(const RankResponse& reply, const Ref<UserInfo>& own, int UserInfo::* score);

namespace NetSender {

extern const Array<Ref<RankListBean>> ranks;
extern const Ref<RankListBean> rankFlowerGlobal, rankFlowerWeek, rankFlowerFriend, rankRateGlobal, rankRateWeek,
    rankRateFriend, rankActivityGlobal, rankActivityWeek, rankActivityFriend, rankScoreGlobal, rankScoreWeek,
    rankScoreFriend;

// Calls `action` at once if the list is fresh. A friends' ranking isn't if the player follows others by now.
void sendRank(int type, std::function<void(const Ref<RankListBean>&)> action);
// "jz" is short for jiaozheng, correct. Corrects the player's rank if the player's line comes first (`place` 0).
// `iScore` is the score of the line that was first before.
void jz_rank(int place, const Ref<UserInfo>& userInfo, const RankResponse& response, int selfScore, int iScore);
void send_Contest_GetTask(callbackInt callInt);

}  // namespace NetSender

}  // namespace game
