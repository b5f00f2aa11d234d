// The player's counters: currencies, popularity, experience.
#include "api/pop_ups.h"
#include "api/progress.h"
#include "api/store.h"
#include "api/tasks.h"
#include "api/teaching.h"
#include "defs/booking_time.h"
#include "defs/numbers/pellix_static.h"
#include "defs/numbers/statics.h"
#include "defs/rows/furniture.h"
#include "defs/rows/restaurant.h"
#include "defs/rows/shops.h"
#include "defs/rows/staff.h"
#include "engine/core/log.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/people/user.h"
#include "model/booking/money.h"
#include "model/player/blocks/family.h"
#include "player/family_data.h"
#include "player/user_bean.h"

namespace game {

// ---- currencies

// Logs a warning if a counter rises outside a reply. Each reply sets coins, crystals, friendship and experience to the
// server's values, so anything added before the server has it disappears with the next reply.
static void warnIfOutsideReply(const UserBean& user, const char* counter) {
  if (UserBean::own().get() != &user || Teaching::teachflag || ServerTime::bookingTime()) return;
  Log::write(Log::warning, std::string(counter) + " are counted before the server has them");
}

int64_t UserBean::getCoins() const { return std::max<int64_t>(data().coinsPro, 0); }
void UserBean::setCoins(int64_t coins) { data().coinsPro = coins; }

void UserBean::addCoins(int coins) {
  warnIfOutsideReply(*this, "coins");
  data().coinsPro += coins;
  countMoney(*this, Statics::TYPE_COINS, coins);
}

void UserBean::subCoins(int coins) {
  data().coinsPro -= coins;
  // The tutorial's coins aren't real, so no goal counts them.
  if (!Teaching::teachflag) countMoney(*this, Statics::TYPE_COINS, -int64_t(coins));
}

void UserBean::setRewardCrystals(int crystals) { data().reward_crystals = crystals; }
void UserBean::setBoughtCrystals(int crystals) { data().bought_crystals = crystals; }
void UserBean::addRewardCrystals(int crystals) {
  warnIfOutsideReply(*this, "crystals");
  data().reward_crystals += crystals;
}

void UserBean::subCrystals(int crystals) {
  const int earned = std::min(crystals, data().reward_crystals);
  data().reward_crystals -= earned;
  data().bought_crystals -= crystals - earned;
  countMoney(*this, Statics::TYPE_CRYSTALS, -int64_t(crystals));
}

void UserBean::subBoughtCrystals(int crystals) {
  data().bought_crystals -= crystals;
  countMoney(*this, Statics::TYPE_CRYSTALS, -int64_t(crystals));
}

int UserBean::getFriendshipValue() const { return data().friendship; }
void UserBean::setFriendshipValue(int points) { data().friendship = points; }

void UserBean::addFriendshipValue(int points) {
  warnIfOutsideReply(*this, "hearts");
  data().friendship += points;
  countMoney(*this, Statics::TYPE_FRIENDSHIP, points);
}

void UserBean::subFriendshipValue(int points) { data().friendship -= points; }
void UserBean::addMedal(int medals) { gameData->familyBlock->badge += medals; }
void UserBean::subMedal(int medals) { gameData->familyBlock->badge -= medals; }

void UserBean::addCurrendy(int type, int amount) {
  switch (type) {
    case Statics::TYPE_COINS: return addCoins(amount);
    case Statics::TYPE_CRYSTALS: return addRewardCrystals(amount);
    case Statics::TYPE_FRIENDSHIP: return addFriendshipValue(amount);
    case Statics::TYPE_FAMILY_MEDAL: return addMedal(amount);
  }
}

void UserBean::subCurrendy(int type, int amount) {
  switch (type) {
    case Statics::TYPE_COINS: return subCoins(amount);
    case Statics::TYPE_CRYSTALS: return subCrystals(amount);
    case Statics::TYPE_FRIENDSHIP: return subFriendshipValue(amount);
    case Statics::TYPE_FAMILY_MEDAL: return subMedal(amount);
    case Statics::TYPE_FAMILY_Funds:
      if (getFamilyId() > 0) TavrFamilyData::getInstance()->subFamilyCoins(amount);
  }
}

bool UserBean::consumeCurrency(int currencyType, int price) {
  if (price < 0) return false;
  if (currencyType >= Statics::TYPE_COINS && currencyType <= Statics::TYPE_FRIENDSHIP) subCurrendy(currencyType, price);
  return currencyType == Statics::TYPE_DOLLAR;
}

// ---- popularity

int UserBean::getGp() const { return data().gp; }

void UserBean::setGp(int points) { data().gp = std::min(std::max(points, 0), getGpLimit()); }

void UserBean::addGp(int points) {
  data().gp = std::max(std::min(getGp() + points, getGpLimit()), 0);
  countMoney(*this, Statics::TYPE_POPULARITY, points);
}

float UserBean::getkeliuliang() const {
  const int pause = pauseBetweenGuests(ownPlayer().getGp());
  float persuaded = 0;
  for (const auto& girl : girls.staffList)
    if (girl->getWorkType() == UserStaff::TYPE_PROMOTER)
      persuaded += float(girl->getCharm(true)) / 1050 + float(StaffDef::getRareValue(girl->getId())) / 50;
  return persuaded * float(kMinute / pause);
}

// ---- experience

int64_t UserBean::getExp() const { return data().exp2; }

static void announceMainLine() {
  Tasks::addNotify(make<TaskNotify_Data>(TaskNotify_Data::TYPE_NEW, PellixStatic::TYPE_MAIN));
  NetSender::sendTask_Common({});
  Tasks::setHaveNewMainThread();
}

// Calls `change` and returns the level from before it.
template <class Change>
static int changeExp(const UserBean& user, Change change) {
  const int from = user.getRestaurantLevel();
  const bool wasOpen = user.isThreadTaskUnlock();
  change();
  if (user.getRestaurantLevel() > from && !wasOpen && user.isThreadTaskUnlock()) announceMainLine();
  return from;
}

void UserBean::addExp(int exp) {
  constexpr int mostAtOnce = 51;
  if (isOwn() && Teaching::teachflag) return;  // the level only rises when the tutorial celebrates it
  warnIfOutsideReply(*this, "points of experience");
  const int from = changeExp(*this, [&] { gameData->addExp(exp); });
  const int to = getRestaurantLevel();
  if (isOwn() && to > from) afterLevelUp(from, std::min(to - from, mostAtOnce));
}

void UserBean::setExp(int64_t exp) {
  const int from = changeExp(*this, [&] { gameData->setExp(exp); });
  const int to = getRestaurantLevel();
  if (isOwn() && to > from) afterLevelUp(from, 1);
}

void UserBean::afterLevelUp(int from, int levels) {
  for (int level = from; level < from + levels; ++level) upgradeLevel(level);
  PellixStatic::sendPlayerToStore();
}

void UserBean::upgradeLevel(int packageLevel) {
  NetSender::sendRestaurantLevelUp(getExp(), packageLevel, packageLevel + 1, [=](int code) {
    if (code == Callback::SUCCESS) UIHelp::showLevelUp(Restaurant::datas[packageLevel]->rewards, packageLevel + 1);
  });
}

int UserBean::getRestaurantLevel(int64_t exp) { return GameData::getRestaurantLevel(exp); }

int UserBean::getRestaurantLevelPercent() const {
  const int level = getRestaurantLevel();
  if (level >= Restaurant::datas.size()) return 100;
  const int64_t low = level >= 2 ? Restaurant::datas[level - 1]->Exp2 : 0;
  const int64_t span = Restaurant::datas[level]->Exp2 - low;
  return int((getExp() - low) * 100 / (span == 0 ? 1 : span));
}

bool UserBean::allLevelRewardGetted() const {
  for (int id = 0; id < Statics::CURR_AVAILABLE_LEVEL_REWAWRD; ++id)
    if (!isLevelRewardGetted(id)) return false;
  return true;
}

}  // namespace game
