#include "fight/stages/stage_requests.h"

#include "api/feedback.h"
#include "api/fight.h"
#include "api/pop_ups.h"
#include "defs/server_time.h"
#include "fight/stages/stage_map.h"
#include "fight/stages/stage_parts.h"
#include "model/player/blocks/fight.h"
#include "protocol/fight.h"
#include "requests/optimistic_update.h"
#include "ui/core/ui_help.h"
#include "wire/flow.h"

namespace game::NetSender {

// ---- wins

template <class Asked>
static Ref<Asked> requestAboutStage(const FightPointDefBean& stage) {
  const auto request = make<Asked>();
  request->point = stage.Point;
  request->pointChild = stage.PointChild;
  return request;
}

template <class Reply>
static std::map<int, std::string> refusalsOfAStage(const Reply& reply) {
  return {{reply.ERROR_100, "关卡不存在"}, {reply.ERROR_101, "关卡没有解锁"}, {reply.ERROR_102, "挑战次数不足"}};
}

static void takeCost(const List<Ref<PomItem>>& cost) {
  RewardList items;
  for (const auto& item : cost) items.add(make<RewardBean>(item->type, item->id, item->sum));
  user->kitchen.subMaterials(items);
}

using BattleAnswer = std::function<void(Ref<X12201Response>)>;

void sendFightResult(const Ref<FightPointDefBean>& stage, bool star1, bool star2, bool star3, int64_t mvpUid, int time,
                     const List<int64_t>& staffUidList, BattleAnswer callObject) {
  const auto request = requestAboutStage<X12201Request>(*stage);
  request->star1 = star1;
  request->star2 = star2;
  request->star3 = star3;
  request->mvpUid = mvpUid;
  request->timeLength = time;
  request->staffUidList = staffUidList;
  request->wonAt = ServerTime::now();
  ask(request, upToTenSeconds, [=](X12201Response& reply) {
    const auto refusals = refusalsOfAStage(reply);
    if (!accepted(reply, refusals)) return callBack(callObject, refusals.contains(reply.code) ? Ref(&reply) : nullptr);
    request->bookWin(*user->gameData, *stage);
    addReward(reply.rewards);
    takeCost(reply.cost);
    // The map is open if the player has left the battle before the reply.
    if (SelectStage* map = SelectStage::getInstance()) map->refresh();
    callBack(callObject, Ref(&reply));
  });
}

void sendFightResultQuick(int count, const Ref<FightPointDefBean>& stage, callbackObj callObject) {
  const auto request = requestAboutStage<X12205Request>(*stage);
  request->fightCount = count;
  ask(request, visibleAtOnceUpToTenSeconds, [=](X12205Response& reply) {
    if (!accepted(reply, refusalsOfAStage(reply))) return callBack(callObject, nullptr);
    addReward(reply.rewards);
    UIHelp::showReward(reply.rewards, "");
    takeCost(reply.cost);
    callBack(callObject, Ref(&reply));
  });
}

// ---- chests

void sendFightBoxOpen(int boxindex, callbackInt callInt) {
  const auto request = make<X12203Request>();
  request->templateId = boxindex;
  ask(request, visibleAtOnceUpToTenSeconds, [=](X12203Response& reply) {
    if (!accepted(reply, {{reply.ERROR_101, "星星不足"}, {reply.ERROR_100, "领取过这个奖励"}}))
      return callBack(callInt, Callback::FAILED);
    ownFights().fightBoxRecord.add(boxindex);
    addReward(reply.rewards);
    UIHelp::showReward(reply.rewards, "");
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- teams

static void keepTeams(const Response& reply, List<Ref<PomFightTeam>>& teams, const callbackInt& callInt) {
  if (!accepted(reply)) return callBack(callInt, Callback::FAILED);
  wire::updateInPlace(ownFights().fightTeamList, teams);
  callBack(callInt, Callback::SUCCESS);
}

void sendFightTeam(int teamNum, const Ref<PomFightTeam>& team, callbackInt callInt) {
  const auto request = make<X12202Request>();
  request->teamNum = teamNum;
  request->team = team;
  ask(request, visibleAtOnceUpToTenSeconds, [=](X12202Response& reply) { keepTeams(reply, reply.teamList, callInt); });
}

// Changes the teams at once: the player may begin a battle or change them again before the reply arrives.
void sendFightTeamNew(const List<Ref<PomFightTeam>>& teamList, callbackInt callInt) {
  const auto request = make<X12204Request>();
  request->teamList = teamList;
  askToSet(request, Ref(&ownFights()), &GameDataFightBlock::fightTeamList, teamList, callInt);
}

}  // namespace game::NetSender
