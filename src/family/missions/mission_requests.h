// What the contest's window asks of the server. A notice is the board's own object: the reply changes it in place.
#pragma once
#include "family/family_requests.h"

namespace game::FamilyNetSender {

using Notice = Ref<PomFamilyMissionNotice>;
template <class Entry>
using callbackList = std::function<void(const List<Ref<Entry>>& entries)>;  // the null list after a failure

void send_MissionSyncList(int familyId, callbackInt callInt);  // the board
void send_MissionSyncAll(int familyId, callbackInt callInt);   // and all else of the contest

// ---- a notice. If another member was quicker, the board is fetched again
void send_MissionNoticeMark(int familyId, const Notice& oldMission, callbackInt callInt);  // locks it for him
void send_MissionNoticeMarkCancel(int familyId, const Notice& oldMission, callbackInt callInt);
void send_MissionNoticeAccept(int familyId, const Notice& oldMission, callbackInt callInt);
void send_MissionNoticeDel(int familyId, const Notice& oldMission, callbackInt callInt);
void send_MissionNoticeImmediately(int familyId, const Notice& oldMission, callbackInt callInt);  // uncovers it

// ---- his own mission
void send_MissionFinish(int familyId, callbackInt callInt);
void send_MissionDel(int familyId, callbackInt callInt);

// ---- how it stands
void send_MissionRank(int familyId, int contestId, int groupId, callbackList<PomFamilyContestRank> callObj);
void send_MissionRecord(int familyId, int contestId, callbackList<PomFamilyContestRec> callObj);
void send_MissionLog(int userid, callbackList<PomFamilyMissionRemoveLog> callObj);

}  // namespace game::FamilyNetSender
