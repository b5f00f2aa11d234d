/*
 * Sets up a player's record and answers for the account: identity, balances, experience, levels
 * and the limits that follow from them. The constructor makes the parts first, because the
 * accessors go straight through userData without a null check. Levels are not stored here but
 * worked out from experience and the tables' thresholds. The VIP level in turn picks the table row
 * that gives the limits on friends, borrowing and popularity.
 */
#include "model/player/game_data.h"

#include "defs/rows/furniture.h"
#include "defs/rows/restaurant.h"
#include "defs/rows/shops.h"
#include "defs/rules/uids.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/counters.h"
#include "model/beans/people/friends.h"
#include "model/beans/people/manager_settings.h"
#include "model/beans/people/statistics.h"
#include "model/beans/people/user.h"
#include "model/beans/people/user_block_status.h"
#include "model/beans/records.h"
#include "model/player/blocks/blueprints.h"
#include "model/player/blocks/contest.h"
#include "model/player/blocks/contract.h"
#include "model/player/blocks/family.h"
#include "model/player/blocks/fight.h"
#include "model/player/blocks/market.h"
#include "model/player/blocks/material_shop.h"
#include "model/player/blocks/shop.h"
#include "model/player/blocks/staff.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/takeout.h"
#include "model/player/blocks/tasks.h"
#include "model/player/blocks/various.h"
#include "model/player/blocks/work.h"
#include "model/rules/new_day.h"

namespace game {

// A part that gets its object here can be used at once by the methods that dereference it. Only
// the storage and material shop blocks have getters below that make them again if they are
// missing.
GameData::GameData() {
  userData = make<UserData>();
  rateRecord = make<RateRecord>();
  managerSettings = make<ManagerSettings>();
  socialRecords = make<SocialActivityRecord>();
  myHandleAction = make<HandleActionSet>();
  revenueRec = make<RevenueRecBean>();
  activitySakura = make<ActivitySakuraBean>();
  baseBlock = make<GameDataBlock>();
  takeoutBlock = make<GameDataTakeoutBlock>();
  matshopBlock = make<GameDataMatshopBlock>();
  storageBlock = make<GameDataStorageBlock>();
  marketBlock = make<GameDataMarketBlock>();
  staffBlock = make<GameDataStaffBlock>();
  taskBlock = make<GameDataTaskBlock>();
  workBlock = make<GameDataWorkBlock>();
  shopBlock = make<GameDataShopBlock>();
  contestBlock = make<GameDataContestBlock>();
  blueprintBlock = make<GameDataBlueprintBlock>();
  familyBlock = make<GameDataFamilyBlock>();
  fightBlock = make<GameDataFightBlock>();
  contractBlock = make<GameDataContractBlock>();
  freeCoinRollTimes = make<PomDailyTimes>();
  handleStaffDailyTimes = make<PomDailyTimes>();
  handleKitchenDailyTimes = make<PomDailyTimes>();
  rollItemDailyTimes = make<PomDailyTimes>();
  reapFriendMonthCardTimes = make<PomDailyTimes>();
  adjustHelpTimes = make<PomDailyTimes>();
  followList = make<UserIdListBean>();
  blockBean = make<UserBlockStatusBean>();
  userLog = make<UserLogBean>();
}

// The default constructor runs first, so the parts exist before the starting values go in. These
// are the given dishes and the sides of three square rooms, such as 3 by 3 for the staff room.
GameData::GameData(const List<Ref<Menu>>& menuList) : GameData() {
  this->menuList = menuList;
  restaurantXTileSum = restaurantYTileSum = firstRestaurantSide;
  staffRoomXTileSum = staffRoomYTileSum = 3;
  familyRoomXTileSum = familyRoomYTileSum = 10;
}

// ---- blocks

Ref<GameDataStorageBlock> GameData::getStorageBlock() {
  // The new block is stored before it is returned, so later calls get the same one and what is
  // written to it is kept. Callers need no null check.
  if (!storageBlock) storageBlock = make<GameDataStorageBlock>();
  return storageBlock;
}

Ref<GameDataMatshopBlock> GameData::getMatshopBlock() {
  if (!matshopBlock) matshopBlock = make<GameDataMatshopBlock>();
  return matshopBlock;
}

// ---- identity

int GameData::getUserId() const { return userData->userId; }
int GameData::getUserSource() const { return userData->source; }
std::string GameData::getNickName() const { return userData->nick_name; }
void GameData::setNickName(const std::string& name) { userData->nick_name = name; }
std::string GameData::getCafeName() const { return userData->cafe_name; }
void GameData::setCafeName(const std::string& name) { userData->cafe_name = name; }
std::string GameData::getSign() const { return userData->sign; }
void GameData::setSign(const std::string& sign) { userData->sign = sign; }
int GameData::getAvatar() const { return userData->avatar; }
void GameData::setAvatar(int avatar) { userData->avatar = avatar; }
int GameData::getGender() const { return userData->gender; }
void GameData::setGender(int gender) { userData->gender = gender; }
int GameData::getTimeZone() const { return userData->timeZone; }
int GameData::getLan() const { return userData->lan; }
void GameData::setLan(int language) { userData->lan = language; }
Ref<UserStatus> GameData::getUserStatus() const { return userData->userStatus; }
void GameData::setUserStats(const Ref<UserStatus>& userStatus) { userData->userStatus = userStatus; }
void GameData::setUsetExtraInfo(const Ref<UserExtraInfo>& info) { userData->userExtraInfo = info; }
// The status is a text in which each checked day is the character '1', so "1101" gives 3.
int GameData::getCheckInDaySum() const { return int(std::ranges::count(userData->checkin_status, '1')); }
int64_t GameData::getActiveTime() const { return userData->getStatistics()->us_total_active_time; }
void GameData::addActiveTime(int64_t milliseconds) { userData->getStatistics()->us_total_active_time += milliseconds; }

// Each player owns a range of uids that starts at the user id times ofOnePlayer. If that were
// 1000, player 7 with uid at 4 would get 7005. The counter is raised before use and must not be
// set back, or uids would repeat; they stay apart between players only while it is below
// ofOnePlayer.
int64_t GameData::getNextUID() { return getUserId() * Uids::ofOnePlayer + ++uid; }

// ---- counters and levels

int GameData::getRewardCrystals() const { return userData->reward_crystals; }
void GameData::setRewardCrystals(int crystals) { userData->reward_crystals = crystals; }
int GameData::getBoughtCrystals() const { return userData->bought_crystals; }
void GameData::setBoughtCrystals(int crystals) { userData->bought_crystals = crystals; }
int GameData::getFriendshipValue() const { return userData->friendship; }
void GameData::setFriendshipValue(int value) { userData->friendship = value; }
int GameData::getSocialPt() const { return userData->socialPt; }
void GameData::setSocialPt(int value) { userData->socialPt = value; }
void GameData::addSocialPt(int value) { userData->socialPt += value; }
int64_t GameData::getExp() const { return userData->exp2; }
void GameData::setExp(int64_t exp) { userData->exp2 = exp; }
void GameData::addExp(int exp) { userData->exp2 += exp; }

// Counts the rows reached, stopping at the first threshold above exp, so the table must be in
// rising order. With thresholds 0, 100 and 300, exp 99 gives 1 and exp 100 gives 2. At the top the
// level equals the number of rows, which is one past the last index.
int GameData::getRestaurantLevel(int64_t exp) {
  int level = 0;
  while (level < Restaurant::datas.size() && Restaurant::datas[level]->Exp2 <= exp) ++level;
  return level;
}

int GameData::getVipExp() const { return userData->vip_exp; }

// The loop does not stop at a match, so the last row whose threshold is reached decides. That
// gives the row's index, except for the final row, which gives its ID. With thresholds 0, 100 and
// 300, exp 150 gives 1. The result is capped at 20 however long the table is.
int GameData::getVipLevel(int exp) {
  constexpr int highest = 20;
  const Rows<VIPBean>& levels = VIP::datas;
  int level = 0;
  for (int i = 0; i < levels.size(); ++i)
    if (levels[i]->Exp <= exp) level = i == levels.size() - 1 ? levels[i]->ID : i;
  return std::min(level, highest);
}

void GameData::addVipExp(int exp) {
  // The level must be read before the points are added, since raiseAllowancesForVip is given the
  // old one; read afterwards, it would hide a rise.
  const int level = getVipLevel();
  userData->vip_exp += exp;
  raiseAllowancesForVip(*this, level);
}

int GameData::getVIPPercent() const {
  const int level = getVipLevel();
  const int low = level >= 2 ? VIP::datas[level - 1]->Exp : 0;
  const int span = VIP::datas[level]->Exp - low;
  // Equal thresholds would make the span 0, so 1 stands in to avoid a division by zero. The
  // division is in whole numbers and drops the fraction.
  return (getVipExp() - low) * 100 / (span == 0 ? 1 : span);
}

Ref<VIPBean> GameData::getVipDef() const { return VIP::datas[getVipLevel()]; }
int GameData::getFollowLimit() const { return getVipDef()->Friends; }
int GameData::getBorrowLimit() const { return getVipDef()->Borrow; }

// The VIP share counts from level 1 on. Only furniture standing in the restaurant adds its GP, and
// a piece without a row in the tables is passed over. A share of 100 with two placed pieces of 5
// and a third in storage gives 110; at level 0 it would be 10.
int GameData::getGpLimit() const {
  int limit = getVipLevel() >= 1 ? getVipDef()->Popular : 0;
  for (const auto& piece : storageFurnitureList) {
    if (piece->useType != StorageFurniture::USE_IN_CAFE) continue;
    if (const auto row = getFurnitureDef(piece->type, piece->id)) limit += row->GP;
  }
  return limit;
}

}  // namespace game
