// All that the game knows of the player's own family.
#pragma once
#include "model/beans/family/buildings.h"
#include "model/beans/family/contest.h"
#include "model/beans/family/members.h"
#include "model/beans/family/missions.h"
#include "model/beans/family/property.h"

namespace game {

// The hall's level is that of the family itself.
int& levelOfBuilding(PomFamily& family, PomFamilyBuilding& buildings, int type);

// All data of the player's own family.
struct PomFamilyData : PomBaseBean {
  Ref<PomFamily> family = make<PomFamily>();
  Ref<PomFamilyMember> selfMember = make<PomFamilyMember>();    // the player as a member
  List<Ref<PomFamilyMember>> memberList;                        // all members, with the player
  Ref<PomFamilyBuilding> building = make<PomFamilyBuilding>();  // levels of the buildings, and the work under way
  List<Ref<PomFamilyMail>> mails;
  List<Ref<PomFamilyStorageItem>> storage;  // what is in the family's warehouse
  List<Ref<PomFamilyShop>> shopList;        // what the family's shop offers now
  Ref<PomFamilyContest> contest = make<PomFamilyContest>();
  List<Ref<PomFamilyContestRec>> contestRecList;        // the records of all members in this contest
  List<Ref<PomFamilyMissionNotice>> missionNoticeList;  // the missions that members can take
  Ref<PomFamilyContestRank> contestRank = make<PomFamilyContestRank>();
  Ref<PomFamilyAnalysis> analysis = make<PomFamilyAnalysis>();  // how well the family did in past contests

  int& levelOf(int buildingType) const;

  // These functions announce each building whose level rose. Records of buildings are ignored during the family
  // tutorial, which changes the buildings by itself.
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
