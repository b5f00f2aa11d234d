// Adds rewards to the player's data.
#include "api/dispatch.h"
#include "api/feedback.h"
#include "defs/rows/tasks.h"
#include "engine/core/log.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/activity.h"
#include "model/player/blocks/contract.h"
#include "model/player/blocks/tasks.h"
#include "player/family_data.h"
#include "player/user_bean.h"
#include "player/user_call_monitor.h"
#include "player/user_info_bean.h"
#include "text/lan.h"

namespace game {

// Adds a reward that belongs to one of the main screen's five counters. False for any other reward.
static bool addToCounter(UserBean& user, int type, int count, bool showNotify, bool isBoughtCrystals) {
  using namespace Statics;
  // In the same order as `Lan::obtains`.
  constexpr int counters[] = {TYPE_COINS, TYPE_CRYSTALS, TYPE_FRIENDSHIP, TYPE_POPULARITY, TYPE_RESTAURANT_EXP};
  const auto counter = std::ranges::find(counters, type);
  if (counter == std::end(counters)) return false;
  if (type == TYPE_POPULARITY)
    user.addGp(count);
  else if (type == TYPE_RESTAURANT_EXP)
    user.addExp(count);
  else if (type == TYPE_CRYSTALS && isBoughtCrystals)
    user.getUserData()->bought_crystals += count;
  else
    user.addCurrendy(type, count);
  if (showNotify) UIHelp::showToast(filled(Lan::obtains[counter - counters], count));
  return true;
}

// A vehicle is sent as a voucher, which is redeemed at once.
static void redeemVehicles(int rideTemplateId, int count) {
  const auto done = [](int code) {
    if (code == Callback::SUCCESS) UIHelp::showToast("载具使用成功");
  };
  for (int i = 0; i < count; ++i)
    NetSender::sendTakeOut_BuyVchieve(rideTemplateId, /*useItem=*/true, done, /*autouse=*/true);
}

static void addCookedDishes(UserBean& user, const RewardBean& reward) {
  auto dish = make<StorageDish>(reward.id, reward.getDishCount(), user.gameData->getNextUID());
  if (dish->sum != reward.getItemSum()) dish->star = reward.getItemStar();
  user.kitchen.addStorageDish(dish);
}

static void addActivityScore(const GameData& data, int scoreId, int count) {
  for (const auto& activity : data.taskBlock->actives)
    if (activity->scoreId != 0 && activity->scoreId == scoreId) activity->score += count;
}

static void addForFamily(const UserBean& user, int type, int id, int count) {
  if (user.getFamilyId() <= 0) return;
  const auto family = TavrFamilyData::getInstance();
  if (type == Statics::TYPE_FAMILY_Funds) return family->addFamilyCoins(count);
  family->addFamilyItemToStore(type, id, count);
}

// Adds an item of type `TYPE_MIC`. Two ids aren't items: they belong to the season of the contract, and are lost
// between two seasons.
static void addOddsAndEnds(UserBean& user, int id, int count) {
  if (id != kContractExp && id != kContractSignature) {
    user.addItem(Statics::TYPE_MIC, id, count, false);
    return;
  }
  const GameDataContractBlock& contracts = *user.gameData->contractBlock;
  const int season = contracts.getnowindex();
  if (season == -1) return;
  if (id == kContractExp)
    contracts.contractList[season]->exp += count;
  else
    contracts.contractList[season]->signType = PomContract::SIGN_TYPE_SACRED;
}

static void earnVipExp(UserBean& user, int exp) {
  const int level = user.getVipLevel();
  user.gameData->addVipExp(exp);
  if (user.getVipLevel() != level) updateHelpButtonsOfFriends(user);
}

static void book(UserBean& user, const RewardBean& reward, int count) {
  using namespace Statics;
  const int type = reward.type, id = reward.id;
  switch (type) {
    case TYPE_ROLL_CARD:
    case TYPE_EXP_BOOK:
    case TYPE_STAFF_PIECE:
    case TYPE_FORTUNE_CAT:
    case TYPE_GIFT_PACKAGE:
    case TYPE_POTION:
    case TYPE_CONSUMABLE:
    case TYPE_BUILDMATERIAL:
    case TYPE_HEADRECT:
    case TYPE_EXP_BOOK_FIGHT:
    case TYPE_CATBOX: user.addItem(type, id, count, false); return;
    case TYPE_STAFF_ROOM_ITEM:
    case TYPE_FIREWORKS: user.addItem(type, id, count, true); return;
    case TYPE_DRESS:
    case TYPE_HEADWEAR:
    case TYPE_FACEWEAR: user.addItem(type, id, count, true); return UserCallMonitor::check_MTYPE298();
    case TYPE_VEHICLE: return redeemVehicles(id, count);
    case TYPE_STORAGE_DISH: return addCookedDishes(user, reward);
    case TYPE_DISH_MATERIAL: return user.kitchen.addStorageMaterial(make<StorageMaterial>(type, id, count));
    case TYPE_UNLOCK_DISH: return user.gameData->unlockMenu(id);
    case TYPE_GIFT: return user.gameData->addGift(id, count);
    // Despite its name, the field counts the flowers that the player has sent.
    case TYPE_FLOWER: user.getUserStatus()->send_free_flower_available_sum -= count; return;
    case TYPE_VIP: return earnVipExp(user, count);
    case TYPE_SCORE: return addActivityScore(*user.gameData, id, count);
    case TYPE_FAMILY_MEDAL: return user.addMedal(count);
    case TYPE_FAMILY_Funds:
    case TYPE_FAMILY_ITEM: return addForFamily(user, type, id, count);
    case TYPE_MIC: return addOddsAndEnds(user, id, count);
    // Girls and furniture come as records of their own in the same reply. The others are only counted on the server.
    case TYPE_STAFF:
    case TYPE_SP_CUSTOMER_FAVOR:
    case TYPE_DISH_SUM_BUFF_VALUE_EXPIRED:
    case TYPE_DISH_ROTTEN_BUFF_VALUE_EXPIRED:
    case TYPE_SOCIAL_SCORE:
    case TYPE_PARTY_SCORE:
    case TYPE_FAMOUS_SCORE_EXPIRED: return;
  }
  if (user.furniture.getFurnitureSetList(type).isNull())
    Log::write(Log::error, "没有找到 添加的项     " + std::to_string(type) + "     " + std::to_string(id));
}

void UserBean::addRewards(const Ref<RewardBean>& reward, bool showNotify, bool isBoughtCrystals) {
  const int type = reward->type, count = reward->getSum();
  if (count < 1) return Log::write(Log::error, "addRewards 增加了  sum<1的物品  忽略");
  Log::write(Log::normal, "奖励" + reward->getDescription());
  if (!addToCounter(*this, type, count, showNotify, isBoughtCrystals)) book(*this, *reward, count);
}

}  // namespace game
