// The contest between families.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

struct PomFamilyContestRec;

// A contest between families.
struct PomFamilyContest : PomBaseBean {
  static constexpr int DAN_LEVEL_0 = 0;  // dan: a league
  static constexpr int DAN_LEVEL_1 = 1;
  static constexpr int DAN_LEVEL_2 = 2;
  static constexpr int DAN_LEVEL_3 = 3;
  static constexpr int DAN_LEVEL_4 = 4;

  int id = -1;
  int dan0GroupId = 1;
  int dan0GroupCount = 0;
  int dan1GroupId = 1;
  int dan1GroupCount = 0;
  int dan2GroupId = 1;
  int dan2GroupCount = 0;
  int dan3GroupId = 1;
  int dan3GroupCount = 0;
  int dan4GroupId = 1;
  int dan4GroupCount = 0;
  int64_t startTime = 0;
  int64_t endTime = 999999999999999999;
  int64_t nextTime = 999999999999999999;  // when the next contest starts
  bool rewarded = false;                  // whether the family has got its reward for the contest; stored, no effect

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getDan0GroupId() const { return dan0GroupId; }
  void setDan0GroupId(int value) { dan0GroupId = value; }
  int getDan0GroupCount() const { return dan0GroupCount; }
  void setDan0GroupCount(int value) { dan0GroupCount = value; }
  int getDan1GroupId() const { return dan1GroupId; }
  void setDan1GroupId(int value) { dan1GroupId = value; }
  int getDan1GroupCount() const { return dan1GroupCount; }
  void setDan1GroupCount(int value) { dan1GroupCount = value; }
  int getDan2GroupId() const { return dan2GroupId; }
  void setDan2GroupId(int value) { dan2GroupId = value; }
  int getDan2GroupCount() const { return dan2GroupCount; }
  void setDan2GroupCount(int value) { dan2GroupCount = value; }
  int getDan3GroupId() const { return dan3GroupId; }
  void setDan3GroupId(int value) { dan3GroupId = value; }
  int getDan3GroupCount() const { return dan3GroupCount; }
  void setDan3GroupCount(int value) { dan3GroupCount = value; }
  int getDan4GroupId() const { return dan4GroupId; }
  void setDan4GroupId(int value) { dan4GroupId = value; }
  int getDan4GroupCount() const { return dan4GroupCount; }
  void setDan4GroupCount(int value) { dan4GroupCount = value; }
  int64_t getStartTime() const { return startTime; }
  void setStartTime(int64_t value) { startTime = value; }
  int64_t getEndTime() const { return endTime; }
  void setEndTime(int64_t value) { endTime = value; }
  int64_t getNextTime() const { return nextTime; }
  void setNextTime(int64_t value) { nextTime = value; }
  bool isRewarded() const { return rewarded; }
  void setRewarded(bool value) { rewarded = value; }
};

// A family's rank in a contest.
struct PomFamilyContestRank : PomBaseBean {
  int contestId = -1;
  int groupId = 0;  // the group of families in its league with which it competes
  int familyId = -1;
  int danLevel = 0;
  int score = 0;
  std::string familyIcon;  // name of the family's emblem
  std::string familyName;
  int familyLevel = -1;

  PomFamilyContestRank() = default;
  PomFamilyContestRank(int contestId, int groupId, int familyId, int danLevel, int score, const std::string& familyIcon,
                       const std::string& familyName, int familyLevel)
      : contestId(contestId),
        groupId(groupId),
        familyId(familyId),
        danLevel(danLevel),
        score(score),
        familyIcon(familyIcon),
        familyName(familyName),
        familyLevel(familyLevel) {}

  int getContestId() const { return contestId; }
  void setContestId(int value) { contestId = value; }
  int getGroupId() const { return groupId; }
  void setGroupId(int value) { groupId = value; }
  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int getDanLevel() const { return danLevel; }
  void setDanLevel(int value) { danLevel = value; }
  int getScore() const { return score; }
  void setScore(int value) { score = value; }
  std::string getFamilyIcon() const { return familyIcon; }
  void setFamilyIcon(const std::string& value) { familyIcon = value; }
  std::string getFamilyName() const { return familyName; }
  void setFamilyName(const std::string& value) { familyName = value; }
  int getFamilyLevel() const { return familyLevel; }
  void setFamilyLevel(int value) { familyLevel = value; }
  List<Ref<PomFamilyContestRec>> getRecList() const { return recList; }
  void setRecList(const List<Ref<PomFamilyContestRec>>& value) { recList = value; }

 private:
  List<Ref<PomFamilyContestRec>> recList;
};

// A member's part in the contest.
struct PomFamilyContestRec : PomBaseBean {
  int64_t createTime = 0;
  int contestId = 0;
  int familyId = 0;
  int memberUserId = 0;
  std::string nickname;
  int userAvatarFrame = 0;  // frame of the member's picture
  // When the member last changed the profile picture; stored, no effect.
  int64_t lastModifyAvatarTime = 0;
  int takeMissionTimes = 0;      // missions that the member has taken in this contest
  int completeMissionTimes = 0;  // missions that the member has completed in this contest
  int removeMissionTimes = 0;    // missions that the member has removed in this contest
  int refreshMissionTimes = 0;   // missions that the member has made appear sooner in this contest
  int score = 0;                 // points that the member has won for the family

  int64_t getCreateTime() const { return createTime; }
  void setCreateTime(int64_t value) { createTime = value; }
  int getContestId() const { return contestId; }
  void setContestId(int value) { contestId = value; }
  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int getMemberUserId() const { return memberUserId; }
  void setMemberUserId(int value) { memberUserId = value; }
  std::string getNickname() const { return nickname; }
  void setNickname(const std::string& value) { nickname = value; }
  int getUserAvatarFrame() const { return userAvatarFrame; }
  void setUserAvatarFrame(int value) { userAvatarFrame = value; }
  int64_t getLastModifyAvatarTime() const { return lastModifyAvatarTime; }
  void setLastModifyAvatarTime(int64_t value) { lastModifyAvatarTime = value; }
  int getTakeMissionTimes() const { return takeMissionTimes; }
  void setTakeMissionTimes(int value) { takeMissionTimes = value; }
  int getRemoveMissionTimes() const { return removeMissionTimes; }
  void setRemoveMissionTimes(int value) { removeMissionTimes = value; }
  int getRefreshMissionTimes() const { return refreshMissionTimes; }
  void setRefreshMissionTimes(int value) { refreshMissionTimes = value; }
  int getScore() const { return score; }
  void setScore(int value) { score = value; }
};

// How often a family has come first, second and third in each league.
struct PomFamilyAnalysis : PomBaseBean {
  static constexpr int honouredPlaces = 3;

  int familyId = 0;
  int dan_0_1 = 0;  // league 0: how often the family came first, second, third
  int dan_0_2 = 0;
  int dan_0_3 = 0;
  int dan_1_1 = 0;  // the same for league 1
  int dan_1_2 = 0;
  int dan_1_3 = 0;
  int dan_2_1 = 0;  // the same for league 2
  int dan_2_2 = 0;
  int dan_2_3 = 0;
  int dan_3_1 = 0;  // the same for league 3
  int dan_3_2 = 0;
  int dan_3_3 = 0;
  int dan_4_1 = 0;  // the same for league 4
  int dan_4_2 = 0;
  int dan_4_3 = 0;

  int& timesAt(int danLevel, int place);  // `danLevel` and `place` count from 0

  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int getDan_0_1() const { return dan_0_1; }
  void setDan_0_1(int value) { dan_0_1 = value; }
  int getDan_0_2() const { return dan_0_2; }
  void setDan_0_2(int value) { dan_0_2 = value; }
  int getDan_0_3() const { return dan_0_3; }
  void setDan_0_3(int value) { dan_0_3 = value; }
  int getDan_1_1() const { return dan_1_1; }
  void setDan_1_1(int value) { dan_1_1 = value; }
  int getDan_1_2() const { return dan_1_2; }
  void setDan_1_2(int value) { dan_1_2 = value; }
  int getDan_1_3() const { return dan_1_3; }
  void setDan_1_3(int value) { dan_1_3 = value; }
  int getDan_2_1() const { return dan_2_1; }
  void setDan_2_1(int value) { dan_2_1 = value; }
  int getDan_2_2() const { return dan_2_2; }
  void setDan_2_2(int value) { dan_2_2 = value; }
  int getDan_2_3() const { return dan_2_3; }
  void setDan_2_3(int value) { dan_2_3 = value; }
  int getDan_3_1() const { return dan_3_1; }
  void setDan_3_1(int value) { dan_3_1 = value; }
  int getDan_3_2() const { return dan_3_2; }
  void setDan_3_2(int value) { dan_3_2 = value; }
  int getDan_3_3() const { return dan_3_3; }
  void setDan_3_3(int value) { dan_3_3 = value; }
  int getDan_4_1() const { return dan_4_1; }
  void setDan_4_1(int value) { dan_4_1 = value; }
  int getDan_4_2() const { return dan_4_2; }
  void setDan_4_2(int value) { dan_4_2 = value; }
  int getDan_4_3() const { return dan_4_3; }
  void setDan_4_3(int value) { dan_4_3 = value; }
};

}  // namespace game
