// The small lists in a player's record: gifts, wishes, special guests, income, and counts of exchanges, purchases and
// draws.
#include "defs/booking_time.h"
#include "defs/rows/shops.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "model/beans/belongings/wish.h"
#include "model/beans/lists.h"
#include "model/beans/records.h"
#include "model/player/game_data.h"

namespace game {

// ---- gifts

Ref<GiftBean> GameData::getGift(int giftId) const {
  return firstRow(gifts, [=](auto& gift) { return gift.id == giftId; });
}

void GameData::addGift(const Ref<GiftBean>& gift) { addGift(gift->id, gift->sum); }

void GameData::addGift(int giftId, int sum) {
  auto gift = getGift(giftId);
  if (!gift) {
    gift = make<GiftBean>();
    gifts.add(gift);
  }
  gift->id = giftId;
  gift->sum += sum;
}

bool GameData::subGift(int giftId) {
  const auto gift = firstRow(gifts, [=](auto& held) { return held.id == giftId && held.sum > 0; });
  if (!gift) return false;
  if (--gift->sum == 0) gifts.remove(gift);
  return true;
}

// ---- wishes

// "type_id_count", then "_1" if friends can see the wish.
static Ref<WishBean> parseWish(const std::string& code) {
  const std::vector<std::string> parts = split(code, "_");
  if (parts.size() < 3) fail("\"" + code + "\" is no wish");
  auto wish = make<WishBean>();
  wish->item = make<RewardBean>(parseInt(parts[0]), parseInt(parts[1]), parseInt(parts[2]));
  wish->send = parts.size() > 3 && parts[3] != "0";
  return wish;
}

void GameData::setWishes(const std::string& text) {
  if (text.empty()) return myWish.clear();
  List<Ref<WishBean>> wishes;
  for (const std::string& code : split(replaced(text, "|", " "), " ")) wishes.add(parseWish(code));
  myWish = wishes;
}

void GameData::setWishSend(const Ref<WishBean>& wish) {
  for (const auto& held : myWish)
    if (held->item == wish->item) held->send = true;
}

void GameData::removeMyWish(const Ref<RewardBean>& reward) {
  removeFirstWith(myWish, [&](auto& wish) { return wish.item->sameAs(reward); });
}

std::string GameData::getMyWishStr() const {
  std::string text;
  for (const auto& wish : myWish) text += (text.empty() ? "" : "|") + wish->getCode();
  return text;
}

// ---- special guests

static bool isOneOfTheVisitors(const SpCustomerRecord& guest) {
  return 86 <= guest.customerId && guest.customerId <= 89;
}

void GameData::addSpCustomerRec(const Ref<SpCustomerRecord>& record) {
  if (const auto known = getSpCustomerRecord(record->customerId)) return known->loadFrom(record);
  foundSpCustomers.add(record);
}

Ref<SpCustomerRecord> GameData::getSpCustomerRecord(int customerId) const {
  return firstRow(foundSpCustomers, [=](auto& guest) { return guest.customerId == customerId; });
}

List<Ref<SpCustomerRecord>> GameData::getUnlockedSpCustomer(int placeId) const {
  return rowsWith(foundSpCustomers, [=](auto& guest) { return guest.placeId == placeId; });
}

List<Ref<SpCustomerRecord>> GameData::getUnlockedSpCustomers() const {
  return rowsWith(foundSpCustomers, [](auto& guest) { return guest.isUnlocked() && !isOneOfTheVisitors(guest); });
}

List<Ref<SpCustomerRecord>> GameData::getUnlockedSpecialCustomers() const {
  return rowsWith(foundSpCustomers, isOneOfTheVisitors);
}

int GameData::getExchangeSpCustomerSum() const {
  return countWith(foundSpCustomers, [](auto& guest) { return guest.isUnlocked(); });
}

// ---- exchanges and income

Ref<ExchangeRecBean> GameData::getExchangeRecord(int exchangeId) const {
  return firstRow(exchangeRec, [=](auto& count) { return count.id == exchangeId; });
}

Ref<ExchangeRecBean> GameData::addExchangeRecord(int exchangeId) {
  auto count = make<ExchangeRecBean>();
  count->id = exchangeId;
  exchangeRec.add(count);
  return count;
}

void GameData::addRevenue(int64_t time, int type, int amount) {
  revenueRec->addRevenue(time, getTimeZone(), type, amount);
}

void GameData::addRevenue(int type, int amount) { addRevenue(ServerTime::bookingTimeOrNow(), type, amount); }

List<Ref<Revenue>> GameData::getRevenues(int fromDay, int toDay) {
  const auto booked = revenueRec->getRevenues(fromDay, toDay);
  List<Ref<Revenue>> days;
  for (int day = fromDay; day <= toDay; ++day) {
    auto income = firstRow(booked, [=](auto& entry) { return entry.day == day; });
    if (!income) {
      income = make<Revenue>(day);
      revenueRec->revenues.add(income);
    }
    days.add(income);
  }
  return days;
}

// ---- purchases and draws

static Ref<PomBuyPackageTimes> purchasesOf(const GameData& data, int packageId) {
  return firstRow(data.packageTimesList, [=](auto& count) { return count.packageId == packageId; });
}

static int periodOfPackage(int unlockType) {
  switch (unlockType) {
    case DiscountPackageDefBean::daily: return PomDailyTimes::RECOVER_TYPE_DAY;
    case DiscountPackageDefBean::weekly: return PomDailyTimes::RECOVER_TYPE_WEEK;
    case DiscountPackageDefBean::monthly: return PomDailyTimes::RECOVER_TYPE_MONTH;
    default: return PomDailyTimes::RECOVER_TYPE_NONE;
  }
}

int GameData::getPackAgeBuyTime(int packageId) {
  const auto purchases = purchasesOf(*this, packageId);
  return purchases ? purchases->getTimes() : 0;
}

Ref<PomBuyPackageTimes> GameData::getPackAgeBuyTime(const Ref<DiscountPackageDefBean>& package) {
  if (const auto known = purchasesOf(*this, package->ID)) return known;
  auto purchases = make<PomBuyPackageTimes>();
  purchases->packageId = package->ID;
  purchases->recoverType = periodOfPackage(package->UnlockType);
  packageTimesList.add(purchases);
  return purchases;
}

int GameData::getRollSpec(int index) {
  while (crystalsGuaranteeCountPro.size() <= index) crystalsGuaranteeCountPro.add(1);
  return crystalsGuaranteeCountPro[index];
}

void GameData::addRollSpecTimes(int index) {
  constexpr int drawsToGuarantee = 10;
  const int drawn = getRollSpec(index);
  crystalsGuaranteeCountPro[index] = drawn >= drawsToGuarantee ? 1 : drawn + 1;
}

}  // namespace game
