#include "model/player/game_data.h"

#include "model/beans/counters.h"
#include "model/beans/records.h"
#include "model/beans/user.h"
#include "model/player/blocks.h"

namespace game {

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

}  // namespace game
