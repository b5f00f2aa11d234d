// Methods of records that need the own player's data.
#include "api/progress.h"
#include "defs/rows/restaurant.h"
#include "defs/rows/shops.h"
#include "defs/rows/staff.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/takeout.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/takeout.h"
#include "model/player/blocks/work.h"
#include "model/rules/dispatch_rules.h"
#include "player/user_bean.h"

namespace game {

int GameData::getMaxStaffSum() const { return StaffLimit::datas[UserBean::own()->gameData->staffExpandSum]->Limit; }

int GameData::getNextMaxStaffSum() const {
  return StaffLimit::datas[UserBean::own()->gameData->staffExpandSum + 1]->Limit;
}

namespace {

// A batch of dishes, divided into the portions that fit into a store and the rest. Each part has as few shining dishes
// as possible.
struct SplitBatch {
  Ref<StorageDish> fitting, overflow;  // null if there are no such portions

  SplitBatch(const StorageDish& batch, int room) {
    const auto part = [&](int count) {
      const int shining = std::max(batch.shinningDishSum - (batch.sum - count), 0);
      return make<StorageDish>(batch.id, UserBean::own()->gameData->getNextUID(), batch.furnitureUid, count,
                               batch.baseRate, batch.cook, shining, batch.comboRate, batch.doubleDish);
    };
    const int fits = std::min(std::max(room, 0), batch.sum);
    if (fits < batch.sum) overflow = part(batch.sum - fits);
    if (fits > 0) fitting = part(fits);
  }
};

}  // namespace

void GameDataStorageBlock::addDishSplit(const Ref<StorageDish>& dish, int shelved) {
  const SplitBatch batch(*dish, shelved);
  if (batch.overflow) addStorageDish(batch.overflow);
  if (batch.fitting) addShelfDish(batch.fitting);
}

void GameDataStorageBlock::addDish(const Ref<StorageDish>& dish) {
  addDishSplit(dish, UserBean::own()->kitchen.getShelfCapacity() - getShelfCapacity());
}

void GameDataStorageBlock::addDish2(const Ref<StorageDish>& dish) {
  const Ref<UserBean> player = UserBean::own();
  const SplitBatch batch(*dish, player->kitchen.getShelfStoreCapacity() - player->kitchen.getStorageSheflAllCount());
  if (batch.overflow) addShelfDish(batch.overflow);
  if (batch.fitting) addStorageDish(batch.fitting);
}

int GameDataWorkBlock::getWrokTimes() const { return VIP::datas[UserBean::own()->getVipLevel()]->VendingNumber; }

bool PomTakeoutOrderBean::isDisPatch() const {
  return allWith(
      items, [](auto& good) { return good.clear || NetSender::fill_OrderMenu(good.type, good.id) >= good.getSum(); });
}

int GameDataTakeoutBlock::getMaxHelpCount() const {
  const int level = UserBean::own()->getVipLevel();
  return VIP::datas[level < VIP::datas.size() ? level : 0]->HelpTimes;
}

}  // namespace game
