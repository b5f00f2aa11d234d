// Families of players.
#pragma once
#include "model/beans/family/family.h"
#include "protocol/message.h"

namespace game {

struct PomItem;
struct PomPrice;
struct RewardBean;
struct StorageDish;
struct UserStaff;

// Founds a family with a name and an introduction.
struct X12101Request : Request {
  static constexpr int TYPE_NUMBER = 0x12101;
  std::string name;
  std::string intro;
  X12101Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the new family, the price paid, and the family medals that the founder gets (`addBadge`).
struct X12101Response : Response {
  static constexpr int TYPE_NUMBER = 0x12101;
  static constexpr int ERROR_100 = 12101100;  // the family name exists already
  static constexpr int ERROR_101 = 12101101;  // the player's level is too low
  Ref<PomFamilyData> familyData;
  Ref<PomPrice> costPrice;
  int addBadge = 0;
  X12101Response() { msgType = TYPE_NUMBER; }
};

// Searches families by text, one page at a time.
struct X12102Request : Request {
  static constexpr int TYPE_NUMBER = 0x12102;
  std::string searchStr;
  int pageNum = 0;
  X12102Request() { msgType = TYPE_NUMBER; }
};

struct X12102Response : Response {
  static constexpr int TYPE_NUMBER = 0x12102;
  List<Ref<PomFamily>> familyList = nullptr;
  List<Ref<PomFamilyMail>> requestMailList = nullptr;
};

// Asks for a family's details.
struct X12103Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x12103;
  int familyId = 0;
  X12103Request() { msgType = TYPE_NUMBER; }
};

struct X12103Response : Response {
  static constexpr int TYPE_NUMBER = 0x12103;
  static constexpr int ERROR_100 = 12103100;  // the family does not exist
  std::string familyIcon;
  std::string intro;
  List<Ref<PomFamilyMember>> memberList;
  Ref<PomFamilyBuilding> building;
};

// Uploads the family's icon image.
struct X12104Request : Request {
  static constexpr int TYPE_NUMBER = 0x12104;
  int familyId = 0;
  Array<byte> familyIconImg;
  X12104Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the name under which the server stores the icon.
struct X12104Response : Response {
  static constexpr int TYPE_NUMBER = 0x12104;
  std::string familyIcon;
  X12104Response() { msgType = TYPE_NUMBER; }
};

// Downloads a family icon by its stored name.
struct X12105Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x12105;
  std::string familyIcon;
  X12105Request() { msgType = TYPE_NUMBER; }
};

struct X12105Response : Response {
  static constexpr int TYPE_NUMBER = 0x12105;
  static constexpr int ERROR_100 = 12105100;  // the icon does not exist
  Array<byte> familyIconImg;
};

// Applies to join a family.
struct X12106Request : Request {
  static constexpr int TYPE_NUMBER = 0x12106;
  int familyId = 0;
  X12106Request() { msgType = TYPE_NUMBER; }
};

struct X12106Response : Response {
  static constexpr int TYPE_NUMBER = 0x12106;
  static constexpr int ERROR_100 = 12106100;  // the family does not exist
  static constexpr int ERROR_101 = 12106101;  // the family is full
  static constexpr int ERROR_102 = 12106102;  // the player has applied already
  static constexpr int ERROR_103 = 12106103;  // the player left a family too recently
  static constexpr int ERROR_104 = 12106104;  // the player's level is too low
  X12106Response() { msgType = TYPE_NUMBER; }
};

// Leaves the family.
struct X12107Request : Request {
  static constexpr int TYPE_NUMBER = 0x12107;
  X12107Request() { msgType = TYPE_NUMBER; }
};

struct X12107Response : Response {
  static constexpr int TYPE_NUMBER = 0x12107;
  X12107Response() { msgType = TYPE_NUMBER; }
};

// Asks for the player's own family.
struct X12108Request : Request {
  static constexpr int TYPE_NUMBER = 0x12108;
  X12108Request() { msgType = TYPE_NUMBER; }
};

struct X12108Response : Response {
  static constexpr int TYPE_NUMBER = 0x12108;
  int familyId = 0;
  Ref<PomFamilyData> familyData;
  X12108Response() { msgType = TYPE_NUMBER; }
};

// Answers an application to join the family, which has come as a family mail.
struct X12109Request : Request {
  static constexpr int TYPE_NUMBER = 0x12109;
  int familyId = 0;
  int familyMailId = 0;
  int status = 0;
  X12109Request() { msgType = TYPE_NUMBER; }
};

struct X12109Response : Response {
  static constexpr int TYPE_NUMBER = 0x12109;
  static constexpr int ERROR_100 = 12109100;  // no permission
  static constexpr int ERROR_101 = 12109101;  // the application was handled already
  static constexpr int ERROR_102 = 12109102;  // the family is full
  static constexpr int ERROR_103 = 12109103;  // the family can't accept more players today
  X12109Response() { msgType = TYPE_NUMBER; }
};

// Fetches one family mail.
struct X12110Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x12110;
  int familyMailId = 0;
  X12110Request() { msgType = TYPE_NUMBER; }
};

struct X12110Response : Response {
  static constexpr int TYPE_NUMBER = 0x12110;
  Ref<PomFamilyMail> mail;
};

// Gives members of the family other posts. `memberList` has their changed records.
struct X12111Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x12111;
  int familyId = 0;
  List<Ref<PomFamilyMember>> memberList = nullptr;
  X12111Request() { msgType = TYPE_NUMBER; }
};

struct X12111Response : Response {
  static constexpr int TYPE_NUMBER = 0x12111;
  static constexpr int ERROR_100 = 12111100;  // no permission: only the leader may do this
  X12111Response() { msgType = TYPE_NUMBER; }
};

// Expels a member.
struct X12112Request : Request {
  static constexpr int TYPE_NUMBER = 0x12112;
  int familyId = 0;
  int memberUserId = 0;
  X12112Request() { msgType = TYPE_NUMBER; }
};

struct X12112Response : Response {
  static constexpr int TYPE_NUMBER = 0x12112;
  static constexpr int ERROR_100 = 12112100;  // no permission
  static constexpr int ERROR_101 = 12112101;  // the member has left already
  X12112Response() { msgType = TYPE_NUMBER; }
};

// Contributes items to the family.
struct X12113Request : FormRequest {
  static constexpr int TYPE_NUMBER = 0x12113;
  int familyId = 0;
  List<Ref<PomItem>> itemList = nullptr;
  X12113Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the activity points and the rewards for what the player has contributed.
struct X12113Response : Response {
  static constexpr int TYPE_NUMBER = 0x12113;
  static constexpr int ERROR_100 = 12113100;
  static constexpr int ERROR_101 = 12113101;  // the family storage is too small
  int activeNum = 0;
  List<Ref<RewardBean>> rewards = nullptr;
  X12113Response() { msgType = TYPE_NUMBER; }
};

// Marks family mails as read.
struct X12114Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x12114;
  List<int> familyMailReadIds = nullptr;
  X12114Request() { msgType = TYPE_NUMBER; }
};

struct X12114Response : Response {
  static constexpr int TYPE_NUMBER = 0x12114;
  X12114Response() { msgType = TYPE_NUMBER; }
};

// Renames the family.
struct X12115Request : Request {
  static constexpr int TYPE_NUMBER = 0x12115;
  int familyId = 0;
  std::string name;
  X12115Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the price paid for the family's new name.
struct X12115Response : Response {
  static constexpr int TYPE_NUMBER = 0x12115;
  Ref<PomPrice> costPrice;
  X12115Response() { msgType = TYPE_NUMBER; }
};

// Changes the family's introduction.
struct X12116Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x12116;
  int familyId = 0;
  std::string intro;
  X12116Request() { msgType = TYPE_NUMBER; }
};

struct X12116Response : Response {
  static constexpr int TYPE_NUMBER = 0x12116;
  static constexpr int ERROR_100 = 12116100;  // no permission
  X12116Response() { msgType = TYPE_NUMBER; }
};

// Asks for the contribution log.
struct X12117Request : Request {
  static constexpr int TYPE_NUMBER = 0x12117;
  int familyId = 0;
  X12117Request() { msgType = TYPE_NUMBER; }
};

struct X12117Response : Response {
  static constexpr int TYPE_NUMBER = 0x12117;
  List<Ref<PomFamilyLog>> logs = nullptr;
  X12117Response() { msgType = TYPE_NUMBER; }
};

// Raises the level of a building of the family. With `autoRoundUp`, the family's funds pay for missing materials.
struct X12118Request : Request {
  static constexpr int TYPE_NUMBER = 0x12118;
  int type = 0;
  bool autoRoundUp = false;
  int kitchenType = -1;
  int agreedLevel = -1;  // level of the building when the player agreed to raise it; -1 = any
  int agreedFunds = -1;  // the most that the player has agreed to pay from the funds for missing materials; -1 = any
  X12118Request() { msgType = TYPE_NUMBER; }
};

struct X12118Response : Response {
  static constexpr int TYPE_NUMBER = 0x12118;
  static constexpr int ERROR_100 = 12118100;  // no permission
  static constexpr int ERROR_101 = 12118101;  // not enough upgrade materials
  static constexpr int ERROR_102 = 12118102;  // the building can't be upgraded, e.g. at its highest level
  static constexpr int ERROR_103 = 12118103;  // another kitchen place already has the chosen kind
  static constexpr int ERROR_104 = 12118104;  // a facility may not rise above the family hall's level
  Ref<PomFamilyBuilding> building;
  X12118Response() { msgType = TYPE_NUMBER; }
};

// Draws once at the wish pool of the family.
struct X12119Request : Request {
  static constexpr int TYPE_NUMBER = 0x12119;
  int familyId = 0;
  X12119Request() { msgType = TYPE_NUMBER; }
};

struct X12119Response : Response {
  static constexpr int TYPE_NUMBER = 0x12119;
  static constexpr int ERROR_100 = 12119100;
  static constexpr int ERROR_101 = 12119101;
  Ref<PomPrice> costPrice;
  List<Ref<RewardBean>> rewards = nullptr;
  X12119Response() { msgType = TYPE_NUMBER; }
};

// Asks for the log of draws at the family's wish pool.
struct X12120Request : Request {
  static constexpr int TYPE_NUMBER = 0x12120;
  int familyId = 0;
  X12120Request() { msgType = TYPE_NUMBER; }
};

struct X12120Response : Response {
  static constexpr int TYPE_NUMBER = 0x12120;
  List<Ref<PomFamilyLog>> logs = nullptr;
  X12120Response() { msgType = TYPE_NUMBER; }
};

// Buys the family-shop entry `dataId`.
struct X12121Request : Request {
  static constexpr int TYPE_NUMBER = 0x12121;
  int familyId = 0;
  int dataId = 0;
  X12121Request() { msgType = TYPE_NUMBER; }
};

struct X12121Response : Response {
  static constexpr int TYPE_NUMBER = 0x12121;
  static constexpr int ERROR_100 = 12121100;
  static constexpr int ERROR_101 = 12121101;
  Ref<PomPrice> costPrice;
  List<Ref<RewardBean>> rewards = nullptr;
  X12121Response() { msgType = TYPE_NUMBER; }
};

// Refreshes the family shop.
struct X12122Request : Request {
  static constexpr int TYPE_NUMBER = 0x12122;
  int familyId = 0;
  X12122Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the goods of the family's shop, and the time at which it gets new ones.
struct X12122Response : Response {
  static constexpr int TYPE_NUMBER = 0x12122;
  List<Ref<PomFamilyShop>> shopList = nullptr;
  int64_t shopNextUpdateTime = 0;
  X12122Response() { msgType = TYPE_NUMBER; }
};

// Finishes what the family is building at once, for a price.
struct X12123Request : Request {
  static constexpr int TYPE_NUMBER = 0x12123;
  int64_t agreedOverTime = -1;  // end of the construction that the player has agreed to speed up; -1 = any
  X12123Request() { msgType = TYPE_NUMBER; }
};

struct X12123Response : Response {
  static constexpr int TYPE_NUMBER = 0x12123;
  static constexpr int ERROR_100 = 12123100;  // no building is under construction
  static constexpr int ERROR_101 = 12123101;  // no permission
  Ref<PomPrice> costPrice;
  Ref<PomFamilyBuilding> building;
  Ref<PomFamily> family;
  X12123Response() { msgType = TYPE_NUMBER; }
};

// Fetches the family's buildings again.
struct X12124Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x12124;
  int familyId = 0;
  X12124Request() { msgType = TYPE_NUMBER; }
};

struct X12124Response : Response {
  static constexpr int TYPE_NUMBER = 0x12124;
  Ref<PomFamilyBuilding> building;
  Ref<PomFamily> family;
  X12124Response() { msgType = TYPE_NUMBER; }
};

// Turns the family's kitchen place `kitchenIndex` into another kind.
struct X12125Request : Request {
  static constexpr int TYPE_NUMBER = 0x12125;
  int kitchenIndex = 1;
  int kitchenType = 1;
  bool autoRoundUp = false;
  int agreedFunds = -1;  // the most that the player has agreed to pay from the funds for missing materials; -1 = any
  X12125Request() { msgType = TYPE_NUMBER; }
};

struct X12125Response : Response {
  static constexpr int TYPE_NUMBER = 0x12125;
  static constexpr int ERROR_100 = 12125100;
  static constexpr int ERROR_101 = 12125101;
  static constexpr int ERROR_102 = 12125102;
  Ref<PomFamilyBuilding> building;
  X12125Response() { msgType = TYPE_NUMBER; }
};

// Finishes the change of a kitchen place at once, for a price.
struct X12126Request : Request {
  static constexpr int TYPE_NUMBER = 0x12126;
  int64_t agreedOverTime = -1;  // end of the change that the player has agreed to speed up; -1 = any
  X12126Request() { msgType = TYPE_NUMBER; }
};

struct X12126Response : Response {
  static constexpr int TYPE_NUMBER = 0x12126;
  static constexpr int ERROR_100 = 12126100;
  static constexpr int ERROR_101 = 12126101;
  Ref<PomPrice> costPrice;
  Ref<PomFamilyBuilding> building;
  X12126Response() { msgType = TYPE_NUMBER; }
};

// Lets a girl cook the dish `menuId` at a kitchen place of the family.
struct X12127Request : Request {
  static constexpr int TYPE_NUMBER = 0x12127;
  int64_t staffUid = 0;
  int kitchenIndex = 0;
  int kitchenType = 0;
  int menuId = 0;
  X12127Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the girl who cooks, the new cooking job, and the ingredients used.
struct X12127Response : Response {
  static constexpr int TYPE_NUMBER = 0x12127;
  static constexpr int ERROR_100 = 12127100;  // the kitchen place has been turned into another kind
  static constexpr int ERROR_101 = 12127101;  // a dish is already being cooked at this kitchen place
  static constexpr int ERROR_102 = 12127102;
  static constexpr int ERROR_103 = 12127103;
  static constexpr int ERROR_104 = 12127104;  // the girl's attributes are too low
  static constexpr int ERROR_105 = 12127105;  // not enough ingredients
  Ref<UserStaff> staff;
  Ref<PomFamilyCookingSequence> seq;
  List<Ref<PomItem>> costItems = nullptr;
  X12127Response() { msgType = TYPE_NUMBER; }
};

// Collects a dish that was cooked in a kitchen of the family.
struct X12128Request : Request {
  static constexpr int TYPE_NUMBER = 0x12128;
  int64_t seqUid = 0;
  X12128Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the dish that was collected. `dishToContainer` is the player's setting that new dishes go into the
// cabinets.
struct X12128Response : Response {
  static constexpr int TYPE_NUMBER = 0x12128;
  static constexpr int ERROR_100 = 12128100;
  static constexpr int ERROR_101 = 12128101;
  Ref<UserStaff> staff;
  Ref<StorageDish> dish;
  bool dishToContainer = false;
  int shelved = -1;  // how many portions the server has put into the cabinets; -1 from servers that don't send it
  X12128Response() { msgType = TYPE_NUMBER; }
};

// Sells `sum` pieces of an item from the family's warehouse.
struct X12129Request : Request {
  static constexpr int TYPE_NUMBER = 0x12129;
  int type = 0;
  int id = 0;
  int sum = 0;
  X12129Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the family's warehouse after the sale, and the funds gained.
struct X12129Response : Response {
  static constexpr int TYPE_NUMBER = 0x12129;
  static constexpr int ERROR_100 = 12129100;  // no permission
  List<Ref<PomFamilyStorageItem>> storage;
  int addGold = 0;
  X12129Response() { msgType = TYPE_NUMBER; }
};

// Fetches the missions that the family can choose from.
struct X12130Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x12130;
  int familyId = 0;
  X12130Request() { msgType = TYPE_NUMBER; }
};

struct X12130Response : Response {
  static constexpr int TYPE_NUMBER = 0x12130;
  static constexpr int ERROR_100 = 12130100;
  List<Ref<PomFamilyMissionNotice>> missionList = nullptr;
  X12130Response() { msgType = TYPE_NUMBER; }
};

// Reserves a mission for the player.
struct X12131Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x12131;
  int familyId = 0;
  int missionId = 0;
  X12131Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the time at which the reservation of the mission ends.
struct X12131Response : Response {
  static constexpr int TYPE_NUMBER = 0x12131;
  static constexpr int ERROR_100 = 12131100;  // the mission is already reserved
  int64_t mark_over_time = 0;
  X12131Response() { msgType = TYPE_NUMBER; }
};

// Cancels the player's reservation of a mission.
struct X12132Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x12132;
  int familyId = 0;
  int missionId = 0;
  X12132Request() { msgType = TYPE_NUMBER; }
};

struct X12132Response : Response {
  static constexpr int TYPE_NUMBER = 0x12132;
  static constexpr int ERROR_100 = 12132100;  // the list of missions is out of date
  X12132Response() { msgType = TYPE_NUMBER; }
};

// Accepts a mission.
struct X12133Request : Request {
  static constexpr int TYPE_NUMBER = 0x12133;
  int familyId = 0;
  int missionId = 0;
  X12133Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the accepted mission, and the one that replaces it in the list.
struct X12133Response : Response {
  static constexpr int TYPE_NUMBER = 0x12133;
  static constexpr int ERROR_100 = 12133100;  // the player can't accept more missions
  static constexpr int ERROR_101 = 12133101;  // another member took the mission first
  static constexpr int ERROR_102 = 12133102;  // the mission does not exist
  static constexpr int ERROR_103 = 12133103;
  Ref<PomFamilyMission> mission;
  Ref<PomFamilyMissionNotice> newMission;
  X12133Response() { msgType = TYPE_NUMBER; }
};

// Removes a mission from the list.
struct X12134Request : Request {
  static constexpr int TYPE_NUMBER = 0x12134;
  int familyId = 0;
  int missionId = 0;
  X12134Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the mission that replaces the removed one in the list.
struct X12134Response : Response {
  static constexpr int TYPE_NUMBER = 0x12134;
  static constexpr int ERROR_100 = 12134100;  // another member has reserved the mission
  static constexpr int ERROR_101 = 12134101;  // the mission has disappeared
  Ref<PomFamilyMissionNotice> newMission;
  X12134Response() { msgType = TYPE_NUMBER; }
};

// Hands in the player's current mission.
struct X12135Request : Request {
  static constexpr int TYPE_NUMBER = 0x12135;
  int familyId = 0;
  int missionId = 0;
  X12135Request() { msgType = TYPE_NUMBER; }
};

// The reply contains what the completed mission has brought: points for the contest, rewards and activity points.
struct X12135Response : Response {
  static constexpr int TYPE_NUMBER = 0x12135;
  static constexpr int ERROR_100 = 12135100;
  static constexpr int ERROR_101 = 12135101;
  int score = 0;
  List<Ref<RewardBean>> rewards = nullptr;
  Ref<PomFamilyContestRec> selfRec;
  int activeNum = 0;
  X12135Response() { msgType = TYPE_NUMBER; }
};

// Makes a mission appear at once that would appear later, for a price.
struct X12136Request : Request {
  static constexpr int TYPE_NUMBER = 0x12136;
  int familyId = 0;
  int missionId = 0;
  X12136Request() { msgType = TYPE_NUMBER; }
};

struct X12136Response : Response {
  static constexpr int TYPE_NUMBER = 0x12136;
  static constexpr int ERROR_100 = 12136100;  // the mission has already appeared
  Ref<PomPrice> costPrice;
  X12136Response() { msgType = TYPE_NUMBER; }
};

// Abandons the player's current mission.
struct X12137Request : Request {
  static constexpr int TYPE_NUMBER = 0x12137;
  X12137Request() { msgType = TYPE_NUMBER; }
};

struct X12137Response : Response {
  static constexpr int TYPE_NUMBER = 0x12137;
  X12137Response() { msgType = TYPE_NUMBER; }
};

// Asks for the ranking of a family contest.
struct X12138Request : Request {
  static constexpr int TYPE_NUMBER = 0x12138;
  int familyId = 0;
  int contestId = 0;
  X12138Request() { msgType = TYPE_NUMBER; }
};

struct X12138Response : Response {
  static constexpr int TYPE_NUMBER = 0x12138;
  List<Ref<PomFamilyContestRank>> rankList = nullptr;
  X12138Response() { msgType = TYPE_NUMBER; }
};

// Asks for the records of a family contest.
struct X12139Request : Request {
  static constexpr int TYPE_NUMBER = 0x12139;
  int familyId = 0;
  int contestId = 0;
  X12139Request() { msgType = TYPE_NUMBER; }
};

struct X12139Response : Response {
  static constexpr int TYPE_NUMBER = 0x12139;
  List<Ref<PomFamilyContestRec>> recList = nullptr;
  X12139Response() { msgType = TYPE_NUMBER; }
};

// Fetches everything about the missions and the contest.
struct X12140Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x12140;
  int familyId = 0;
  X12140Request() { msgType = TYPE_NUMBER; }
};

struct X12140Response : Response {
  static constexpr int TYPE_NUMBER = 0x12140;
  Ref<PomFamily> family;
  Ref<PomFamilyContest> contest;
  List<Ref<PomFamilyMissionNotice>> missionNoticeList = nullptr;
  List<Ref<PomFamilyContestRec>> contestRecList = nullptr;
  Ref<PomFamilyMission> mission;
  Ref<PomFamilyContestRank> contestRank;
  List<Ref<PomFamilyMember>> memberList = nullptr;
  Ref<PomFamilyAnalysis> analysis = make<PomFamilyAnalysis>();
  X12140Response() { msgType = TYPE_NUMBER; }
};

// Dissolves the family.
struct X12141Request : Request {
  static constexpr int TYPE_NUMBER = 0x12141;
  X12141Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the time at which the family ends.
struct X12141Response : Response {
  static constexpr int TYPE_NUMBER = 0x12141;
  static constexpr int ERROR_100 = 12141100;
  int64_t disappearTime = 0;
  X12141Response() { msgType = TYPE_NUMBER; }
};

// Votes for removing the family's leader.
struct X12142Request : Request {
  static constexpr int TYPE_NUMBER = 0x12142;
  X12142Request() { msgType = TYPE_NUMBER; }
};

// The reply tells whether the family's leader has been removed.
struct X12142Response : Response {
  static constexpr int TYPE_NUMBER = 0x12142;
  bool impeachSuccess = false;
  X12142Response() { msgType = TYPE_NUMBER; }
};

// Cancels the dissolution of the family.
struct X12143Request : Request {
  static constexpr int TYPE_NUMBER = 0x12143;
  X12143Request() { msgType = TYPE_NUMBER; }
};

struct X12143Response : Response {
  static constexpr int TYPE_NUMBER = 0x12143;
  static constexpr int ERROR_100 = 12143100;
  X12143Response() { msgType = TYPE_NUMBER; }
};

// Gives pieces of a girl to a member who has asked for them in the family's chat. `chatId` is the id of that message.
struct X12144Request : Request {
  static constexpr int TYPE_NUMBER = 0x12144;
  int chatId = 0;
  X12144Request() { msgType = TYPE_NUMBER; }
};

struct X12144Response : Response {
  static constexpr int TYPE_NUMBER = 0x12144;
  static constexpr int ERROR_100 = 12144100;  // the chat message does not exist
  static constexpr int ERROR_101 = 12144101;  // other players have completed the request already
  static constexpr int ERROR_102 = 12144102;  // the player has helped someone today already
  static constexpr int ERROR_103 = 12144103;  // a player cannot complete their own request
  static constexpr int ERROR_104 = 12144104;  // the player has donated to this request already
  List<Ref<PomItem>> costItems;
  List<Ref<RewardBean>> rewards;
  std::string attach;
};

// Buys the entry `resId` of the family's exchange shop `sum` times. The player pays with items, such as medals.
struct X12145Request : Request {
  static constexpr int TYPE_NUMBER = 0x12145;
  int resId = 0;
  int sum = 0;
  X12145Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the items paid at the exchange shop, the rewards, and how often the player has bought each entry.
struct X12145Response : Response {
  static constexpr int TYPE_NUMBER = 0x12145;
  static constexpr int ERROR_100 = 12145100;  // the player can't buy this entry more often
  List<Ref<PomFamilyPShopTimes>> timesList = nullptr;
  List<Ref<PomItem>> costItems = nullptr;
  List<Ref<RewardBean>> rewards = nullptr;
  X12145Response() { msgType = TYPE_NUMBER; }
};

// Sets the family's QQ group number.
struct X12150Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x12150;
  int familyId = 0;
  std::string qqgroup;
  X12150Request() { msgType = TYPE_NUMBER; }
};

struct X12150Response : Response {
  static constexpr int TYPE_NUMBER = 0x12150;
};

// Stores the id of the last family contest that the player has seen; -1 for none.
struct X12151Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x12151;
  int contestId = 0;
  X12151Request() { msgType = TYPE_NUMBER; }
};

struct X12151Response : Response {
  static constexpr int TYPE_NUMBER = 0x12151;
  X12151Response() { msgType = TYPE_NUMBER; }
};

// Asks which missions a member has removed from the list.
struct X12152Request : Request {
  static constexpr int TYPE_NUMBER = 0x12152;
  int targetUserId = 0;
  X12152Request() { msgType = TYPE_NUMBER; }
};

struct X12152Response : Response {
  static constexpr int TYPE_NUMBER = 0x12152;
  List<Ref<PomFamilyMissionRemoveLog>> logs = nullptr;
  X12152Response() { msgType = TYPE_NUMBER; }
};

}  // namespace game
