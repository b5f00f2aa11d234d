// The requests of the contest's window. A `Notice` is the board's own object, which is changed when the reply arrives.
#pragma once
#include "family/family_requests.h"

namespace game::FamilyNetSender {

using Notice = Ref<PomFamilyMissionNotice>;
template <class Entry>
using callbackList = std::function<void(const List<Ref<Entry>>& entries)>;  // called with a null list after a failure

void send_MissionSyncList(int familyId, callbackInt callInt);  // fetches only the board
void send_MissionSyncAll(int familyId, callbackInt callInt);   // fetches everything about the contest

// ---- notices. If another member was faster, the board is requested again.
// Locks the notice for the player.
void send_MissionNoticeMark(int familyId, const Notice& oldMission, callbackInt callInt);
void send_MissionNoticeMarkCancel(int familyId, const Notice& oldMission, callbackInt callInt);
void send_MissionNoticeAccept(int familyId, const Notice& oldMission, callbackInt callInt);
void send_MissionNoticeDel(int familyId, const Notice& oldMission, callbackInt callInt);
// Uncovers the notice at once.
void send_MissionNoticeImmediately(int familyId, const Notice& oldMission, callbackInt callInt);

// ---- the player's own mission
void send_MissionFinish(int familyId, callbackInt callInt);
void send_MissionDel(int familyId, callbackInt callInt);

// ---- ranking and records
void send_MissionRank(int familyId, int contestId, int groupId, callbackList<PomFamilyContestRank> callObj);
void send_MissionRecord(int familyId, int contestId, callbackList<PomFamilyContestRec> callObj);
void send_MissionLog(int userid, callbackList<PomFamilyMissionRemoveLog> callObj);

}  // namespace game::FamilyNetSender
