// The missions that bring a family points in its contest.
#pragma once
#include <algorithm>

#include "model/beans/tasks/goals.h"

namespace game {

// A mission that members can take.
struct PomFamilyMissionNotice : PomBaseBean {
  int64_t createTime = 0;
  int id = 0;
  int familyId = 0;
  int contestId = 0;
  int resId = 0;             // row in the table `Fm_Mission`
  int markUserId = 0;        // the member who has reserved the mission; 0 for none
  int64_t markOverTime = 0;  // when the reservation ends
  int64_t showTime = 0;      // from when the mission can be taken

  PomFamilyMissionNotice() = default;
  PomFamilyMissionNotice(int id, int familyId, int contestId, int resId, int markUserId, int64_t markOverTime,
                         int64_t showTime)
      : id(id),
        familyId(familyId),
        contestId(contestId),
        resId(resId),
        markUserId(markUserId),
        markOverTime(markOverTime),
        showTime(showTime) {}
  // Copies all fields but `createTime`.
  void copyfrom(const Ref<PomFamilyMissionNotice>& newMission);

  int64_t getCreateTime() const { return createTime; }
  void setCreateTime(int64_t value) { createTime = value; }
  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int getContestId() const { return contestId; }
  void setContestId(int value) { contestId = value; }
  int getResId() const { return resId; }
  void setResId(int value) { resId = value; }
  int getMarkUserId() const { return markUserId; }
  void setMarkUserId(int value) { markUserId = value; }
  int64_t getMarkOverTime() const { return markOverTime; }
  void setMarkOverTime(int64_t value) { markOverTime = value; }
  int64_t getShowTime() const { return showTime; }
  void setShowTime(int64_t value) { showTime = value; }
};

// The mission that a player has taken. `templateId` is -1 if there is none.
struct PomFamilyMission : PomTask {
  int id = 0;
  int familyId = 0;
  int contestId = 0;            // the contest for which the mission counts
  int64_t overTime = 0;         // when the time for the mission ends
  int64_t contestOverTime = 0;  // when the contest ends

  bool isOverAt(int64_t time) const { return time >= std::min(overTime, contestOverTime); }
  int64_t getCreateTime() const { return createTime; }
  void setCreateTime(int64_t value) { createTime = value; }

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int getContestId() const { return contestId; }
  void setContestId(int value) { contestId = value; }
  int64_t getOverTime() const { return overTime; }
  void setOverTime(int64_t value) { overTime = value; }
};

// How often a member has removed a mission.
struct PomFamilyMissionRemoveLog : PomBaseBean {
  int missionId = -1;
  int sum = 0;

  int getMissionId() const { return missionId; }
  void setMissionId(int value) { missionId = value; }
  int getSum() const { return sum; }
  void setSum(int value) { sum = value; }
};

}  // namespace game
