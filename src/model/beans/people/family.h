// The family, the players' guild.
#pragma once
#include "defs/server_time.h"
#include "model/beans/counters.h"
#include "model/beans/deeds/goals.h"
#include "model/beans/people/user.h"
#include "wire/pom_base_bean.h"

namespace game {

struct PomFamilyContestRec;
struct PomItem;

// A family.
struct PomFamily : PomBaseBean {
  int id = -1;
  std::string name;
  int createUserId = 0;  // user id of the founder
  int patriarchUserId = 0;
  int level = 1;
  int playerSum = 0;                             // number of members, as the family lists show it
  int activeSum = 0;                             // the family's total activity points
  std::string notice;                            // notice-board text
  std::string intro;                             // introduction text
  std::string familyIcon;                        // key of the family's emblem picture
  int residentLevel = 1;                         // level of the residential area as the family record carries it
  int gold = 0;                                  // family funds
  int64_t lastMaintainTime = ServerTime::now();  // time of the last upkeep
  int danLevel = 0;                              // league (dan) level of the family in the family contest, 0 to 4
  int lastDanLevel = 0;        // dan level of the previous contest, shown beside the new one when the level changes
  int lastActiveDay = 0;       // day number of the last activity
  int64_t disappearTime = -1;  // time at which the family dissolves
  int day7ActiveNum = 0;       // activity points of the last seven days
  std::string qqgroup;         // the family's QQ group number, as text

  int getId() const { return id; }
  void setId(int value) { id = value; }
  std::string getName() const { return name; }
  void setName(const std::string& value) { name = value; }
  int getCreateUserId() const { return createUserId; }
  void setCreateUserId(int value) { createUserId = value; }
  int getPatriarchUserId() const { return patriarchUserId; }
  void setPatriarchUserId(int value) { patriarchUserId = value; }
  int getLevel() const { return level; }
  void setLevel(int value) { level = value; }
  int getPlayerSum() const { return playerSum; }
  void setPlayerSum(int value) { playerSum = value; }
  int getActiveSum() const { return activeSum; }
  void setActiveSum(int value) { activeSum = value; }
  std::string getNotice() const { return notice; }
  void setNotice(const std::string& value) { notice = value; }
  std::string getIntro() const { return intro; }
  void setIntro(const std::string& value) { intro = value; }
  std::string getFamilyIcon() const { return familyIcon; }
  void setFamilyIcon(const std::string& value) { familyIcon = value; }
};

// One of its members.
struct PomFamilyMember : PomBaseBean {
  static constexpr int FAMILY_ROLE_PATRIARCH = 1;
  static constexpr int FAMILY_ROLE_ADMIN = 2;
  static constexpr int FAMILY_ROLE_NORMAL = 3;
  static constexpr int FAMILY_AUTH_MAIL = 0;  // places in `auth`
  static constexpr int FAMILY_AUTH_MEMBER = 1;
  static constexpr int FAMILY_AUTH_INTRO = 2;
  static constexpr int FAMILY_AUTH_BUILDING = 3;
  static constexpr int FAMILY_AUTH_TASK = 4;

  int64_t createTime = 0;  // creation time of the membership record
  int familyId = 0;
  int userId = 0;
  std::string nickname;
  int level = 0;
  int activeNum = 0;                           // the member's activity points
  int weekActiveNum = 0;                       // the member's activity points of the current week
  int roleType = FAMILY_ROLE_NORMAL;           // role, one of the `FAMILY_ROLE_` values
  std::string auth = std::string(20, '0');     // permission string
  int64_t lastAuthTime = 0;                    // time of the member's last promotion
  int reputation = 0;                          // the member's prestige in the family, shown in member lists
  int lastActiveWeek = 0;                      // week of the last activity
  int lastActiveMonth = 0;                     // month of the last activity
  std::string checkin = std::string(31, '0');  // check-in calendar of the current month
  bool toImpeach = false;            // the member has voted to impeach the patriarch while a dissolution is pending
  int64_t lastActiveTime = 0;        // time of the last activity
  int userAvatarFrame = 0;           // id of the member's profile-picture frame
  int64_t lastModifyAvatarTime = 0;  // time the member last changed the profile picture
  int gender = 0;

  void addActiveNum(int num);
  bool leads() const { return roleType == FAMILY_ROLE_PATRIARCH; }
  bool isOfficer() const { return leads() || roleType == FAMILY_ROLE_ADMIN; }
  bool may(int authType) const { return leads() || (size_t(authType) < auth.size() && auth[authType] == '1'); }
  bool mayTouchLockOf(int holder) const {
    return holder == userId || (isOfficer() && may(FAMILY_AUTH_TASK));
  }  // on a mission
  bool ranksBefore(const PomFamilyMember& other) const {
    return roleType != other.roleType ? roleType < other.roleType : activeNum > other.activeNum;
  }
  int donationMultiple(int64_t now) const;  // of the most that may be given, by his post
  void setPermission(int authType, bool isEnable);
  static std::string getRoleType(int roleType);  // its name
  static int getRoleTypeID(int roleType);        // the number of its badge's picture
  Ref<DetailedUserInfo> getUserInfo() const;     // with the member's own picture, frame and gender

  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int getUserId() const { return userId; }
  void setUserId(int value) { userId = value; }
  std::string getNickname() const { return nickname; }
  void setNickname(const std::string& value) { nickname = value; }
  int getLevel() const { return level; }
  void setLevel(int value) { level = value; }
  int getActiveNum() const { return activeNum; }
  void setActiveNum(int value) { activeNum = value; }
  int getRoleType() const { return roleType; }
  void setRoleType(int value) { roleType = value; }
  std::string getAuth() const { return auth; }
  void setAuth(const std::string& value) { auth = value; }
  int getReputation() const { return reputation; }
  void setReputation(int value) { reputation = value; }
  void setUserInfo(const Ref<DetailedUserInfo>& value) { userInfo = value; }

 private:
  Ref<DetailedUserInfo> userInfo = make<DetailedUserInfo>();
};

// Its buildings and kitchens.
struct PomFamilyBuilding : PomBaseBean {
  static constexpr int FAMILY_BUILDING_TYPE_CHAMBER = 1;
  static constexpr int FAMILY_BUILDING_TYPE_CONTRIBUTION = 2;
  static constexpr int FAMILY_BUILDING_TYPE_SHOP = 3;
  static constexpr int FAMILY_BUILDING_TYPE_STORE = 4;
  static constexpr int FAMILY_BUILDING_TYPE_KITCHEN = 5;
  static constexpr int FAMILY_BUILDING_TYPE_WISH = 6;
  static constexpr int FAMILY_BUILDING_TYPE_PEOPLE = 10;
  static constexpr int FAMILY_KITCHEN_TYPE_CAKE = 1;
  static constexpr int FAMILY_KITCHEN_TYPE_BREAD = 2;
  static constexpr int FAMILY_KITCHEN_TYPE_DESSERT = 3;
  static constexpr int FAMILY_KITCHEN_TYPE_DRINKS = 4;

  int familyId = -1;
  int upgradeType = -1;            // building type under construction or upgrade
  int64_t upgradeOverTime = -1;    // time at which that upgrade finishes
  int contributionLevel = 1;       // bank level (type 2)
  int shopLevel = 1;               // shop level (type 3)
  int storeLevel = 1;              // warehouse level (type 4)
  int kitchenLevel = 0;            // kitchen building level (type 5)
  int wishLevel = 0;               // wish pool level (type 6)
  int residentLevel = 1;           // residential-area level (type 10)
  int64_t shopNextUpdateTime = 0;  // time of the family shop's next refresh
  int kitchen1Type = -1;           // kitchen type of kitchen place 1
  int kitchen2Type = -1;
  int kitchen3Type = -1;
  int kitchen4Type = -1;
  int64_t kitchenUpdateOverTime = -1;  // time at which a pending change of a place's kitchen type
  int kitchenUpdateIndex = -1;         // the kitchen place (1 to 4) being rebuilt
  int kitchenUpdateType = -1;          // the kitchen type that place will have
  int kitchenNextType = -1;            // the type of the place that the upgrade under way opens, if it opens one

  int getKitchenLevel(int kitchenIndex) const;  // of the place 1 to 4; 0 while it's closed
  static constexpr auto workbenchTypes() {
    using Building = PomFamilyBuilding;
    return std::array{&Building::kitchen1Type, &Building::kitchen2Type, &Building::kitchen3Type,
                      &Building::kitchen4Type};
  }
  bool havekitchentype(int i) const;
  int getselectkitchenbuildtype() const;  // the first type that no place has; 0 if all are taken
  void startRebuilding(int kitchenIndex, int type, int64_t overTime);
  void finishRebuilding();   // if there is any
  void openNextWorkbench();  // if the upgrade that has ended brings one

  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int getUpgradeType() const { return upgradeType; }
  void setUpgradeType(int value) { upgradeType = value; }
  int64_t getUpgradeOverTime() const { return upgradeOverTime; }
  void setUpgradeOverTime(int64_t value) { upgradeOverTime = value; }
  int getContributionLevel() const { return contributionLevel; }
  void setContributionLevel(int value) { contributionLevel = value; }
  int getShopLevel() const { return shopLevel; }
  void setShopLevel(int value) { shopLevel = value; }
  int getStoreLevel() const { return storeLevel; }
  void setStoreLevel(int value) { storeLevel = value; }
  int getKitchenLevel() const { return kitchenLevel; }
  void setKitchenLevel(int value) { kitchenLevel = value; }
  int getWishLevel() const { return wishLevel; }
  void setWishLevel(int value) { wishLevel = value; }
};

int& levelOfBuilding(PomFamily& family, PomFamilyBuilding& buildings, int type);

// What an upgrade costs and when it ends. It never travels.
struct PomFamilyBuildingLevelUp : Record {
  int getType() const { return type; }
  void setType(int value) { type = value; }
  List<Ref<PomItem>> getCostItems() const { return costItems; }
  void setCostItems(const List<Ref<PomItem>>& value) { costItems = value; }
  int64_t getOvertime() const { return overtime; }
  void setOvertime(int64_t value) { overtime = value; }

 private:
  int type = 0;
  List<Ref<PomItem>> costItems;
  int64_t overtime = 0;
};

// A batch in the family's kitchen.
struct PomFamilyCookingSequence : PomBaseBean {
  int64_t uid = 0;       // id of the job
  int familyId = 0;      // family whose kitchen is used
  int64_t staffUid = 0;  // uid of the staff girl who cooks
  int cook = 0;          // her cooking attribute when the job started
  int speed = 0;         // her speed attribute when the job started
  int charm = 0;         // her charm attribute when the job started
  int kitchenIndex = 0;  // kitchen place, 1 to 4
  int kitchenType = 0;   // the place's kitchen type, 1 to 4
  int kitchenLevel = 0;  // the place's level when the job started
  int menuId = 0;        // the dish, as its position in the dish design table
  int64_t overTime = 0;  // time at which the dishes are ready
  int dishSum = 0;       // number of dishes the job yields, as the server computed it

  PomFamilyCookingSequence() = default;
  PomFamilyCookingSequence(int64_t uid, int familyId, int64_t staffUid, int cook, int speed, int charm,
                           int kitchenIndex, int kitchenType, int kitchenLevel, int menuId, int64_t overTime)
      : uid(uid),
        familyId(familyId),
        staffUid(staffUid),
        cook(cook),
        speed(speed),
        charm(charm),
        kitchenIndex(kitchenIndex),
        kitchenType(kitchenType),
        kitchenLevel(kitchenLevel),
        menuId(menuId),
        overTime(overTime) {}

  int64_t getUid() const { return uid; }
  void setUid(int64_t value) { uid = value; }
  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int64_t getStaffUid() const { return staffUid; }
  void setStaffUid(int64_t value) { staffUid = value; }
  int getCook() const { return cook; }
  void setCook(int value) { cook = value; }
  int getSpeed() const { return speed; }
  void setSpeed(int value) { speed = value; }
  int getCharm() const { return charm; }
  void setCharm(int value) { charm = value; }
  int getKitchenIndex() const { return kitchenIndex; }
  void setKitchenIndex(int value) { kitchenIndex = value; }
  int getKitchenType() const { return kitchenType; }
  void setKitchenType(int value) { kitchenType = value; }
  int getKitchenLevel() const { return kitchenLevel; }
  void setKitchenLevel(int value) { kitchenLevel = value; }
  int getMenuId() const { return menuId; }
  void setMenuId(int value) { menuId = value; }
  int64_t getOverTime() const { return overTime; }
  void setOverTime(int64_t value) { overTime = value; }
};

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
  int64_t nextTime = 999999999999999999;  // start of the next contest
  bool rewarded = false;                  // the contest's reward has been handed out

  PomFamilyContest() = default;
  PomFamilyContest(int id, int dan0GroupId, int dan0GroupCount, int dan1GroupId, int dan1GroupCount, int dan2GroupId,
                   int dan2GroupCount, int dan3GroupId, int dan3GroupCount, int dan4GroupId, int dan4GroupCount,
                   int64_t startTime, int64_t endTime, int64_t nextTime, bool rewarded)
      : id(id),
        dan0GroupId(dan0GroupId),
        dan0GroupCount(dan0GroupCount),
        dan1GroupId(dan1GroupId),
        dan1GroupCount(dan1GroupCount),
        dan2GroupId(dan2GroupId),
        dan2GroupCount(dan2GroupCount),
        dan3GroupId(dan3GroupId),
        dan3GroupCount(dan3GroupCount),
        dan4GroupId(dan4GroupId),
        dan4GroupCount(dan4GroupCount),
        startTime(startTime),
        endTime(endTime),
        nextTime(nextTime),
        rewarded(rewarded) {}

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

// A family's place in it.
struct PomFamilyContestRank : PomBaseBean {
  int contestId = -1;
  int groupId = 0;  // the family's group within its dan level
  int familyId = -1;
  int danLevel = 0;
  int score = 0;
  std::string familyIcon;  // key of the family's emblem picture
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

// A member's part in it.
struct PomFamilyContestRec : PomBaseBean {
  int64_t createTime = 0;  // creation time of the record
  int contestId = 0;
  int familyId = 0;
  int memberUserId = 0;
  std::string nickname;              // the member's nickname
  int userAvatarFrame = 0;           // id of the member's profile-picture frame
  int64_t lastModifyAvatarTime = 0;  // time the member last changed the profile picture
  int takeMissionTimes = 0;          // missions taken in this contest
  int completeMissionTimes = 0;      // missions completed in this contest
  int removeMissionTimes = 0;        // missions removed from the board in this contest
  int refreshMissionTimes = 0;       // board refreshes in this contest
  int score = 0;                     // score the member earned for the family

  PomFamilyContestRec() = default;
  PomFamilyContestRec(int contestId, int familyId, int memberUserId, const std::string& nickname, int userAvatarFrame,
                      int64_t lastModifyAvatarTime, int takeMissionTimes, int completeMissionTimes,
                      int removeMissionTimes, int refreshMissionTimes, int score)
      : contestId(contestId),
        familyId(familyId),
        memberUserId(memberUserId),
        nickname(nickname),
        userAvatarFrame(userAvatarFrame),
        lastModifyAvatarTime(lastModifyAvatarTime),
        takeMissionTimes(takeMissionTimes),
        completeMissionTimes(completeMissionTimes),
        removeMissionTimes(removeMissionTimes),
        refreshMissionTimes(refreshMissionTimes),
        score(score) {}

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

// How often it has come first, second and third in each league.
struct PomFamilyAnalysis : PomBaseBean {
  static constexpr int honouredPlaces = 3;

  int familyId = 0;
  int dan_0_1 = 0;  // the three counts of dan level 0
  int dan_0_2 = 0;
  int dan_0_3 = 0;
  int dan_1_1 = 0;  // the three counts of dan level 1
  int dan_1_2 = 0;
  int dan_1_3 = 0;
  int dan_2_1 = 0;  // the three counts of dan level 2
  int dan_2_2 = 0;
  int dan_2_3 = 0;
  int dan_3_1 = 0;  // the three counts of dan level 3
  int dan_3_2 = 0;
  int dan_3_3 = 0;
  int dan_4_1 = 0;  // the three counts of dan level 4
  int dan_4_2 = 0;
  int dan_4_3 = 0;

  int& timesAt(int danLevel, int place);  // both from 0

  PomFamilyAnalysis() = default;
  PomFamilyAnalysis(int familyId, int dan_0_1, int dan_0_2, int dan_0_3, int dan_1_1, int dan_1_2, int dan_1_3,
                    int dan_2_1, int dan_2_2, int dan_2_3, int dan_3_1, int dan_3_2, int dan_3_3, int dan_4_1,
                    int dan_4_2, int dan_4_3)
      : familyId(familyId),
        dan_0_1(dan_0_1),
        dan_0_2(dan_0_2),
        dan_0_3(dan_0_3),
        dan_1_1(dan_1_1),
        dan_1_2(dan_1_2),
        dan_1_3(dan_1_3),
        dan_2_1(dan_2_1),
        dan_2_2(dan_2_2),
        dan_2_3(dan_2_3),
        dan_3_1(dan_3_1),
        dan_3_2(dan_3_2),
        dan_3_3(dan_3_3),
        dan_4_1(dan_4_1),
        dan_4_2(dan_4_2),
        dan_4_3(dan_4_3) {}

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

// A mission on the family's board.
struct PomFamilyMissionNotice : PomBaseBean {
  int64_t createTime = 0;  // creation time of the notice
  int id = 0;
  int familyId = 0;
  int contestId = 0;
  int resId = 0;             // id of the offered mission in the family mission design table `Fm_Mission`
  int markUserId = 0;        // user id of the member who marked (reserved) the notice
  int64_t markOverTime = 0;  // end of the mark
  int64_t showTime = 0;      // time from which the notice can be taken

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
  void copyfrom(const Ref<PomFamilyMissionNotice>& newMission);  // all but `createTime`; the board keeps its notice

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

// The mission a player has taken; he has none while `templateId` is -1.
struct PomFamilyMission : PomTask {
  int id = 0;
  int familyId = 0;
  int contestId = 0;            // contest the mission counts for
  int64_t overTime = 0;         // deadline of the mission
  int64_t contestOverTime = 0;  // end of that contest

  PomFamilyMission() = default;
  PomFamilyMission(int id, int familyId, int contestId, int64_t overTime)
      : id(id), familyId(familyId), contestId(contestId), overTime(overTime) {}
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

// How often a member took a mission off the board.
struct PomFamilyMissionRemoveLog : PomBaseBean {
  int missionId = -1;
  int sum = 0;

  int getMissionId() const { return missionId; }
  void setMissionId(int value) { missionId = value; }
  int getSum() const { return sum; }
  void setSum(int value) { sum = value; }
};

// A stack in the family's warehouse.
struct PomFamilyStorageItem : PomBaseBean {
  int id = 0;  // record id
  int familyId = -1;
  int itemType = -1;  // item type code
  int itemId = -1;    // item id within its type
  int itemSum = -1;   // count held

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int getItemType() const { return itemType; }
  void setItemType(int value) { itemType = value; }
  int getItemId() const { return itemId; }
  void setItemId(int value) { itemId = value; }
  int getItemSum() const { return itemSum; }
  void setItemSum(int value) { itemSum = value; }
};

// The same in a form that nothing sends.
struct PomFamilyStorage : PomBaseBean {
  int id = 0;
  int familyId = -1;
  int itemType = -1;
  int itemId = -1;
  int itemSum = -1;

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int getItemType() const { return itemType; }
  void setItemType(int value) { itemType = value; }
  int getItemId() const { return itemId; }
  void setItemId(int value) { itemId = value; }
  int getItemSum() const { return itemSum; }
  void setItemSum(int value) { itemSum = value; }
};

// Who moved what there.
struct PomFamilyStorageHistory : PomBaseBean {
  int id = 0;
  int familyId = -1;
  int itemType = -1;
  int itemId = -1;
  int itemSum = 0;
  int handlerUserId = -1;

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int getItemType() const { return itemType; }
  void setItemType(int value) { itemType = value; }
  int getItemId() const { return itemId; }
  void setItemId(int value) { itemId = value; }
  int getItemSum() const { return itemSum; }
  void setItemSum(int value) { itemSum = value; }
  int getHandlerUserId() const { return handlerUserId; }
  void setHandlerUserId(int value) { handlerUserId = value; }
};

// Whether it holds a list of items, and which are missing. It never travels.
struct PomFamilyStorageEnough : Record {
  bool isEnough() const { return enough; }
  void setEnough(bool value) { enough = value; }
  List<Ref<PomItem>> getHaveList() const { return haveList; }
  void setHaveList(const List<Ref<PomItem>>& value) { haveList = value; }
  List<Ref<PomItem>> getNotHaveList() const { return notHaveList; }
  void setNotHaveList(const List<Ref<PomItem>>& value) { notHaveList = value; }

 private:
  bool enough = false;
  List<Ref<PomItem>> haveList;
  List<Ref<PomItem>> notHaveList;
};

// An offer of the family's shop.
struct PomFamilyShop : PomBaseBean {
  static constexpr int SHOP_ITEM_LIMIT = 8;

  int id = 0;  // id of the offer
  int familyId = -1;
  int shopItemId = -1;  // the offered row, as its position in the family shop design table `Fm_ShopDef`

  std::string toString() const;

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int getShopItemId() const { return shopItemId; }
  void setShopItemId(int value) { shopItemId = value; }
};

// Exchanges of one offer for badges.
struct PomFamilyPShopTimes : PomDailyTimes {
  int resId = 0;          // id of the offer's row in the badge-shop design table `Fm_PShopDef`
  int64_t startTime = 0;  // start of the period
  int64_t endTime = 0;    // end of the period
};

// A gift to the bank or a draw at the wish pool.
struct PomFamilyLog : PomBaseBean {
  static constexpr int FAMILY_LOG_TYPE_DONATE = 0;
  static constexpr int FAMILY_LOG_TYPE_WISH = 1;

  int64_t createTime = 0;  // time of the entry
  int id = 0;              // entry id
  int familyId = -1;
  int type = 0;           // one of the `FAMILY_LOG_TYPE_` values
  int userId = -1;        // the member's user id
  std::string nickname;   // the member's nickname
  std::string costItems;  // what the member gave, as a reward string of one item
  std::string rewards;    // what the member received, as a reward string of one item

  std::string toString() const;

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int getType() const { return type; }
  void setType(int value) { type = value; }
  int getUserId() const { return userId; }
  void setUserId(int value) { userId = value; }
  std::string getNickname() const { return nickname; }
  void setNickname(const std::string& value) { nickname = value; }
  std::string getCostItems() const { return costItems; }
  void setCostItems(const std::string& value) { costItems = value; }
  std::string getRewards() const { return rewards; }
  void setRewards(const std::string& value) { rewards = value; }
};

// News for the family, or somebody who wants to join.
struct PomFamilyMail : PomBaseBean {
  static constexpr int FAMILY_MAIL_TYPE_NOTICE = 0;
  static constexpr int FAMILY_MAIL_TYPE_REQUEST = 1;
  static constexpr int FAMILY_MAIL_STATUS_WAITING = -1;  // an application
  static constexpr int FAMILY_MAIL_STATUS_OK = 0;        // a notice that nobody has put away
  static constexpr int FAMILY_MAIL_STATUS_AGREED = 1;
  static constexpr int FAMILY_MAIL_STATUS_REFUSED = 2;

  int64_t createTime = 0;  // time the mail was sent
  int id = -1;
  int familyId = -1;
  std::string title;
  std::string content;
  int fromUserId = -1;       // sender's user id (for a request: the applicant)
  std::string fromNickname;  // sender's nickname
  int fromAvatarFrame = 0;   // id of the sender's profile-picture frame
  int type = 0;              // one of the `FAMILY_MAIL_TYPE_` values
  int status = 0;            // one of the `FAMILY_MAIL_STATUS_` values
  int handlerUserId = 0;     // user id of the member who handled the request
  std::string extra = "{}";  // further data as the text of a JSON object

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  std::string getTitle() const { return title; }
  void setTitle(const std::string& value) { title = value; }
  std::string getContent() const { return content; }
  void setContent(const std::string& value) { content = value; }
  int getFromUserId() const { return fromUserId; }
  void setFromUserId(int value) { fromUserId = value; }
  std::string getFromNickname() const { return fromNickname; }
  void setFromNickname(const std::string& value) { fromNickname = value; }
  int getFromAvatarFrame() const { return fromAvatarFrame; }
  void setFromAvatarFrame(int value) { fromAvatarFrame = value; }
  int getType() const { return type; }
  void setType(int value) { type = value; }
  int getStatus() const { return status; }
  void setStatus(int value) { status = value; }
  int getHandlerUserId() const { return handlerUserId; }
  void setHandlerUserId(int value) { handlerUserId = value; }
  std::string getExtra() const { return extra; }
  void setExtra(const std::string& value) { extra = value; }
};

// A family's activity on one day.
struct PomFamilyDailyActive : PomBaseBean {
  int familyId = 0;
  int dayNum = 0;
  int activeNum = 0;

  PomFamilyDailyActive() = default;
  PomFamilyDailyActive(int familyId, int dayNum, int activeNum)
      : familyId(familyId), dayNum(dayNum), activeNum(activeNum) {}

  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int getDayNum() const { return dayNum; }
  void setDayNum(int value) { dayNum = value; }
  int getActiveNum() const { return activeNum; }
  void setActiveNum(int value) { activeNum = value; }
};

// All of the player's own family.
struct PomFamilyData : PomBaseBean {
  Ref<PomFamily> family = make<PomFamily>();
  Ref<PomFamilyMember> selfMember = make<PomFamilyMember>();    // the player's own membership
  List<Ref<PomFamilyMember>> memberList;                        // all members, the player included
  Ref<PomFamilyBuilding> building = make<PomFamilyBuilding>();  // building levels, upgrade in progress, kitchen places
  List<Ref<PomFamilyMail>> mails;
  List<Ref<PomFamilyStorageItem>> storage;  // the family warehouse, one stack per item
  List<Ref<PomFamilyShop>> shopList;        // the family shop's current slots
  Ref<PomFamilyContest> contest = make<PomFamilyContest>();
  List<Ref<PomFamilyContestRec>> contestRecList;        // every member's record in the current contest
  List<Ref<PomFamilyMissionNotice>> missionNoticeList;  // the mission board
  Ref<PomFamilyContestRank> contestRank = make<PomFamilyContestRank>();
  Ref<PomFamilyAnalysis> analysis = make<PomFamilyAnalysis>();  // counts per dan level

  int& levelOf(int buildingType) const;  // the hall's is the family's own

  // Both announce each building whose level rose.
  void setFamily(const Ref<PomFamily>& newFamily);
  void setBuilding(
      const Ref<PomFamilyBuilding>& newBuilding);  // not during the family's lesson, which builds by itself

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
