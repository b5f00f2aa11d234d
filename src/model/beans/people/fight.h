// Stages and teams of the fights.
#pragma once
#include "model/beans/counters.h"
#include "wire/pom_base_bean.h"

namespace game {

// A stage that the player has fought.
struct PomFightPoint : PomBaseBean {
  int templateId = -1;                                    // the stage's `ID` in its table
  int point = -1;                                         // number of the chapter
  int pointChild = -1;                                    // number of the stage in its chapter
  bool star1 = false;                                     // whether the condition for the first star was met
  bool star2 = false;                                     // whether the condition for the second star was met
  bool star3 = false;                                     // whether the condition for the third star was met
  Ref<PomDailyTimes> dailyTimes = make<PomDailyTimes>();  // fights here today; stored, no effect

  bool hasStar(int index) const {
    if (index == 0) return star1;
    return index == 1 ? star2 : star3;
  }
  bool hasAllStars() const { return star1 && star2 && star3; }

  int getTemplateId() const { return templateId; }
  void setTemplateId(int value) { templateId = value; }
  int getPoint() const { return point; }
  void setPoint(int value) { point = value; }
  int getPointChild() const { return pointChild; }
  void setPointChild(int value) { pointChild = value; }
  bool isStar1() const { return star1; }
  void setStar1(bool value) { star1 = value; }
  bool isStar2() const { return star2; }
  void setStar2(bool value) { star2 = value; }
  bool isStar3() const { return star3; }
  void setStar3(bool value) { star3 = value; }
  Ref<PomDailyTimes> getDailyTimes() const { return dailyTimes; }
  void setDailyTimes(const Ref<PomDailyTimes>& value) { dailyTimes = value; }
};

// A team: the uids of its girls, by slot.
struct PomFightTeam : PomBaseBean {
  List<int64_t> staffUidList;

  List<int64_t> getStaffUidList() const { return staffUidList; }
  void setStaffUidList(const List<int64_t>& value) { staffUidList = value; }
};

}  // namespace game
