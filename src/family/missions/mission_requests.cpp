#include "family/missions/mission_requests.h"

#include "family/missions/mission_board.h"
#include "family/property/property_requests.h"
#include "protocol/family.h"
#include "requests/net_sender.h"
#include "wire/flow.h"

namespace game::FamilyNetSender {

using NetSender::ask;
using NetSender::user;

void send_MissionSyncList(int familyId, callbackInt callInt) {
  ask(about<X12130Request>(familyId), [=](X12130Response& reply) {
    if (!succeeded(reply, callInt)) return;
    wire::updateInPlace(ownFamily().missionNoticeList, reply.missionList);
    if (FamilyTaskPanel0::instance) FamilyTaskPanel0::instance->refreshlist1();
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_MissionSyncAll(int familyId, callbackInt callInt) {
  ask(about<X12140Request>(familyId), [=](X12140Response& reply) {
    if (!succeeded(reply, callInt)) return;
    PomFamilyData& held = ownFamily();
    wire::updateInPlace(held.family, reply.family);
    TavrFamilyData::getInstance()->renewEmblem();
    wire::updateInPlace(held.contest, reply.contest);
    wire::updateInPlace(held.missionNoticeList, reply.missionNoticeList);
    wire::updateInPlace(held.contestRecList, reply.contestRecList);
    wire::updateInPlace(held.contestRank, reply.contestRank);
    wire::updateInPlace(held.memberList, reply.memberList);
    wire::updateInPlace(held.analysis, reply.analysis);
    wire::updateInPlace(ownMission(), reply.mission);
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- a notice

template <class Asked>
static Ref<Asked> aboutNotice(int familyId, const Notice& notice) {
  const auto request = about<Asked>(familyId);
  request->missionId = notice->id;
  return request;
}

// Whether the request succeeded. `conflicts` has the codes that mean that the board is out of date, with their toasts.
// Then the board is requested again.
static bool acceptedOrBoardRenewed(const Response& reply, int familyId, const callbackInt& callInt,
                                   const std::map<int, std::string>& conflicts) {
  if (NetSender::accepted(reply, conflicts)) return true;
  if (conflicts.contains(reply.code)) send_MissionSyncList(familyId, {});
  callBack(callInt, Callback::FAILED);
  return false;
}

void send_MissionNoticeMark(int familyId, const Notice& oldMission, callbackInt callInt) {
  ask(aboutNotice<X12131Request>(familyId, oldMission), [=](X12131Response& reply) {
    if (!acceptedOrBoardRenewed(reply, familyId, callInt, {{reply.ERROR_100, "任务已经被标记"}})) return;
    for (const Notice& notice : ownFamily().missionNoticeList)
      if (notice->markUserId == user->getUserId()) notice->markUserId = 0;
    oldMission->markOverTime = reply.mark_over_time;
    oldMission->markUserId = user->getUserId();
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_MissionNoticeMarkCancel(int familyId, const Notice& oldMission, callbackInt callInt) {
  ask(aboutNotice<X12132Request>(familyId, oldMission), [=](X12132Response& reply) {
    if (!acceptedOrBoardRenewed(reply, familyId, callInt, {{reply.ERROR_100, "标记已经过期了"}})) return;
    oldMission->markOverTime = oldMission->markUserId = 0;
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_MissionNoticeAccept(int familyId, const Notice& oldMission, callbackInt callInt) {
  ask(aboutNotice<X12133Request>(familyId, oldMission), [=](X12133Response& reply) {
    if (!acceptedOrBoardRenewed(reply, familyId, callInt,
                                {{reply.ERROR_100, "领取次数不足"},
                                 {reply.ERROR_101, "任务已经被抢走了"},
                                 {reply.ERROR_102, "任务不存在"}}))
      return;
    oldMission->copyfrom(reply.newMission);
    wire::updateInPlace(ownMission(), reply.mission);
    if (!ownContestRecord()) {
      ownFamily().contestRecList.add(make<PomFamilyContestRec>());
      ownFamily().contestRecList.last()->memberUserId = user->getUserId();
    }
    ++ownContestRecord()->takeMissionTimes;
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_MissionNoticeDel(int familyId, const Notice& oldMission, callbackInt callInt) {
  ask(aboutNotice<X12134Request>(familyId, oldMission), [=](X12134Response& reply) {
    if (!acceptedOrBoardRenewed(reply, familyId, callInt,
                                {{reply.ERROR_100, "该任务已被别人标记"}, {reply.ERROR_101, "该任务已消失"}}))
      return;
    oldMission->copyfrom(reply.newMission);
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_MissionNoticeImmediately(int familyId, const Notice& oldMission, callbackInt callInt) {
  ask(aboutNotice<X12136Request>(familyId, oldMission), [=](X12136Response& reply) {
    if (!NetSender::accepted(reply, {{reply.ERROR_100, "任务已经被刷新"}})) return callBack(callInt, Callback::FAILED);
    oldMission->showTime = 0;
    user->subCurrency(reply.costPrice);
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- the player's own mission

void send_MissionFinish(int familyId, callbackInt callInt) {
  const auto request = about<X12135Request>(familyId);
  request->missionId = -1;
  ask(request, [=](X12135Response& reply) {
    if (!succeeded(reply, callInt)) return;
    ownFamily().contestRank->score += reply.score;
    addRewards(reply.rewards, reply.activeNum);
    dropOwnMission();
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_MissionDel(int, callbackInt callInt) {
  ask(make<X12137Request>(), [=](X12137Response& reply) {
    if (!succeeded(reply, callInt)) return;
    dropOwnMission();
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- ranking and records

template <class Entry>
static void callBackWithList(const Response& reply, const List<Ref<Entry>>& entries,
                             const callbackList<Entry>& callObj) {
  callBack(callObj, reply.code == Response::SUCCESS ? entries : nullptr);
  NetSender::accepted(reply);
}

void send_MissionRank(int familyId, int contestId, int, callbackList<PomFamilyContestRank> callObj) {
  const auto request = about<X12138Request>(familyId);
  request->contestId = contestId;
  ask(request, [=](X12138Response& reply) { callBackWithList(reply, reply.rankList, callObj); });
}

void send_MissionRecord(int familyId, int contestId, callbackList<PomFamilyContestRec> callObj) {
  const auto request = about<X12139Request>(familyId);
  request->contestId = contestId;
  ask(request, [=](X12139Response& reply) {
    if (reply.code == Response::SUCCESS) wire::updateInPlace(ownFamily().contestRecList, reply.recList);
    callBackWithList(reply, reply.recList, callObj);
  });
}

void send_MissionLog(int userid, callbackList<PomFamilyMissionRemoveLog> callObj) {
  const auto request = make<X12152Request>();
  request->targetUserId = userid;
  ask(request, [=](X12152Response& reply) { callBackWithList(reply, reply.logs, callObj); });
}

void send_MissionLastId(int, int contestId, callbackObj) {
  const auto request = make<X12151Request>();
  request->contestId = contestId;
  ask(request, [](X12151Response&) {});
}

}  // namespace game::FamilyNetSender
