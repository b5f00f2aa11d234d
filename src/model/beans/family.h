// The family, the players' guild.
#pragma once
#include "defs/server_time.h"
#include "model/beans/counters.h"
#include "model/beans/goals.h"
#include "wire/pom_base_bean.h"

namespace game {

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
};

// Three counts for each league, shown as a table.
struct PomFamilyAnalysis : PomBaseBean {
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
};

// The mission a player has taken.
struct PomFamilyMission : PomTask {
  int id = 0;
  int familyId = 0;
  int contestId = 0;            // contest the mission counts for
  int64_t overTime = 0;         // deadline of the mission
  int64_t contestOverTime = 0;  // end of that contest

  PomFamilyMission() { templateId = -1; }
};

// How often a member took a mission off the board.
struct PomFamilyMissionRemoveLog : PomBaseBean {
  int missionId = -1;
  int sum = 0;
};

// A stack in the family's warehouse.
struct PomFamilyStorageItem : PomBaseBean {
  int id = 0;  // record id
  int familyId = -1;
  int itemType = -1;  // item type code
  int itemId = -1;    // item id within its type
  int itemSum = -1;   // count held
};

// The same in a form that nothing sends.
struct PomFamilyStorage : PomBaseBean {
  int id = 0;
  int familyId = -1;
  int itemType = -1;
  int itemId = -1;
  int itemSum = -1;
};

// Who moved what there.
struct PomFamilyStorageHistory : PomBaseBean {
  int id = 0;
  int familyId = -1;
  int itemType = -1;
  int itemId = -1;
  int itemSum = 0;
  int handlerUserId = -1;
};

// An offer of the family's shop.
struct PomFamilyShop : PomBaseBean {
  static constexpr int SHOP_ITEM_LIMIT = 8;

  int id = 0;  // id of the offer
  int familyId = -1;
  int shopItemId = -1;  // the offered row, as its position in the family shop design table `Fm_ShopDef`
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
};

// News for the family, or somebody who wants to join.
struct PomFamilyMail : PomBaseBean {
  static constexpr int FAMILY_MAIL_TYPE_NOTICE = 0;
  static constexpr int FAMILY_MAIL_TYPE_REQUEST = 1;
  static constexpr int FAMILY_MAIL_STATUS_OK = 0;  // not yet answered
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
};

// A family's activity on one day.
struct PomFamilyDailyActive : PomBaseBean {
  int familyId = 0;
  int dayNum = 0;
  int activeNum = 0;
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
};

}  // namespace game
