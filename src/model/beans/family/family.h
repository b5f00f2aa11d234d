// All that the game knows of the player's own family.
#pragma once
#include "model/beans/family/buildings.h"
#include "model/beans/family/contest.h"
#include "model/beans/family/members.h"
#include "model/beans/family/missions.h"
#include "model/beans/family/property.h"

namespace game {

// Returns the level of a building, which can be changed. The family hall has the level of the family itself.
int& levelOfBuilding(PomFamily& family, PomFamilyBuilding& buildings, int type);

// All data of the player's own family.
struct PomFamilyData : PomBaseBean {
  Ref<PomFamily> family = make<PomFamily>();
  Ref<PomFamilyMember> selfMember = make<PomFamilyMember>();    // the player's own entry in `memberList`
  List<Ref<PomFamilyMember>> memberList;                        // all members, including the player
  Ref<PomFamilyBuilding> building = make<PomFamilyBuilding>();  // levels of the buildings, and the work under way
  List<Ref<PomFamilyMail>> mails;
  List<Ref<PomFamilyStorageItem>> storage;  // what is in the family's warehouse
  List<Ref<PomFamilyShop>> shopList;        // what the family's shop offers now
  Ref<PomFamilyContest> contest = make<PomFamilyContest>();
  List<Ref<PomFamilyContestRec>> contestRecList;        // the records of all members in this contest
  List<Ref<PomFamilyMissionNotice>> missionNoticeList;  // the missions that members can take
  Ref<PomFamilyContestRank> contestRank = make<PomFamilyContestRank>();
  // How often the family was among the first three in past contests.
  Ref<PomFamilyAnalysis> analysis = make<PomFamilyAnalysis>();

  int& levelOf(int buildingType) const;

  // These functions tell the player about each building whose level has risen. They ignore new records of the buildings
  // during the family tutorial, because it changes the buildings by itself.
  void renew(PomFamily& news);  // copies the new values into the existing record
  void renew(PomFamilyBuilding& news);
  void setFamily(const Ref<PomFamily>& newFamily);              // for scripts
  void setBuilding(const Ref<PomFamilyBuilding>& newBuilding);  // for scripts

  Ref<PomFamily> getFamily() const { return family; }
  Ref<PomFamilyMember> getSelfMember() const { return selfMember; }
  void setSelfMember(const Ref<PomFamilyMember>& value) { selfMember = value; }
  List<Ref<PomFamilyMember>> getMemberList() const { return memberList; }
  void setMemberList(const List<Ref<PomFamilyMember>>& value) { memberList = value; }
  Ref<PomFamilyBuilding> getBuilding() const { return building; }
  List<Ref<PomFamilyMail>> getMails() const { return mails; }
  void setMails(const List<Ref<PomFamilyMail>>& value) { mails = value; }
  List<Ref<PomFamilyContestRec>> getContestRecList() const { return contestRecList; }
  void setContestRecList(const List<Ref<PomFamilyContestRec>>& value) { contestRecList = value; }
  List<Ref<PomFamilyMissionNotice>> getMissionNoticeList() const { return missionNoticeList; }
  void setMissionNoticeList(const List<Ref<PomFamilyMissionNotice>>& value) { missionNoticeList = value; }
};

}  // namespace game
