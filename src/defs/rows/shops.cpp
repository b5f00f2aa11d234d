/*
 * Works out prices, sale periods and rewards for shops, draws, rankings and VIP levels. Row
 * readers decode texts into lists and numbers first, and the lookups then rely on those results.
 * Prices combine a table value with a discount, a factor from `GlobalDef` or a formula. Some
 * lookups take an index and others an id, so the two kinds of argument can't be swapped freely.
 */
#include "defs/rows/shops.h"

#include <cmath>

#include "common/tool.h"
#include "defs/rows/global.h"
#include "defs/rules/formulas.h"
#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

// ---- shops

void CurrencyBean::onRead() { Price = Tool::scaleNum(2, Price); }
void Currency::onLoaded() {
  refill(dataCoins, datas, [](auto& row) { return row.Type == CurrencyBean::TYPE_COIN_PACK; });
}

// Up to VIP 12 the price is full. From 13 on the factor has a key for each level, such as
// `PRIVILEGE_MYSTICSHOP_VIP13_VALUE`, and the result is rounded up: 0.85 of 99 is 84.15, so 85.
int MysticShopDefBean::priceFor(int vipLevel) const {
  constexpr int lastAtFullPrice = 12;
  if (vipLevel <= lastAtFullPrice) return Price;
  const float factor = GlobalDef::getValueF("PRIVILEGE_MYSTICSHOP_VIP" + std::to_string(vipLevel) + "_VALUE");
  return toInt(std::ceil(factor * float(Price)));
}

int MysticShopDef::renewalPrice(int renewalsToday) {
  // The formula counts from 1, so with no renewal yet today it is asked for number 1.
  return std::min(FormulaHandle::getLimitShop_ReflushPrice(renewalsToday + 1),
                  GlobalDef::getValue(GlobalDef::MYSTICSHOP_REFRESH_MAX_VALUE));
}

// Has to run before `isOffered`, which compares these times. -1 stands for no limit on that side.
void DiscountPackageDefBean::readSaleTimes() {
  const auto read = [](const std::string& text) {
    int64_t time = -1;
    if (text != "-1") logIfFails(text, [&] { time = Date::parseDate(text, true); });
    return time;
  };
  staTime = read(StartTime);
  endTime = read(FinishTime);
}

bool DiscountPackageDefBean::isOffered(int64_t now, int vipLevel) const {
  const bool isInSale = (staTime == -1 || staTime < now) && (endTime == -1 || now < endTime);
  // An `UnlockVIPLv` of -1 withdraws the package from everyone. It needs its own test, because
  // every level from 0 up would pass the comparison after it.
  return isInSale && (Times == -1 || isLimited()) && UnlockVIPLv != -1 && vipLevel >= UnlockVIPLv;
}

void MysticThreadDefBean::onRead() {
  threadItems = RewardBean::decodeList(ThreadItem);
  rewards = RewardBean::decodeList(Reward);
}

int MainIngreShopDef::unlockLv(int id) {
  // Takes the first row whose ID isn't below `id`, so rows must be in ascending order. With rows
  // 10 and 20, id 15 uses row 20, and so does 25, through the fallback to the last row. The table
  // must not be empty.
  const auto row = firstRow(datas, [=](auto& row) { return row.ID >= id; });
  return (row ? row : datas.last())->UnlockLv;
}

void GiftDef::onLoaded() {
  // Without this, loading the table again would list each gift twice.
  for (auto& gifts : dataByQuality) gifts.clear();
  for (auto& gift : datas) getGiftDefs(gift->Quality).add(gift);
}
Rows<GiftDefBean> GiftDef::getGiftDefs(const Array<int>& qualities) {
  Rows<GiftDefBean> gifts;
  for (int quality : qualities) gifts.addAll(getGiftDefs(quality));
  return gifts;
}

// ---- draws

int PoolTypeDef::getActualPrice(int type) {
  // `type` is an index here, while `getPoolTypeBean` searches by id. Past the end the price is 0.
  if (type >= datas.size()) return 0;
  const PoolTypeBean& pool = *datas[type];
  return isBetween(pool.StartTime, pool.EndTime) ? discounted(pool.Discount, pool.Price) : pool.Price;
}
Ref<PoolTypeBean> PoolTypeDef::getPoolTypeBean(int id) {
  const auto pool = rowById(datas, id);
  if (!pool) Log::write(Log::error, "没有找到该抽卡类型？？？？");
  return pool;
}
int PoolTypeDef::getPoolTypeBeanGroup(int id) {
  const auto pool = rowById(datas, id);
  return pool ? pool->grounp : -1;
}
// One draw and its partner are the rows `idOfOne` and `idOfOne + 1`; either is enough. `Display`
// opens a row whatever its times say, and for the rest the caller's `isNow` decides.
bool PoolTypeDef::isOpenByTable(int idOfOne, std::function<bool(const std::string&, const std::string&)> isNow) {
  const auto rows = rowsWith(datas, [=](auto& row) { return row.ID == idOfOne || row.ID == idOfOne + 1; });
  return bool(firstRow(rows, [&](auto& row) { return row.Display || isNow(row.StartTime, row.EndTime); }));
}

bool ThemePoolTypeDef::isShow(const Ref<ThemePoolTypeBean>& theme) {
  // The show time is required in any case; `Display` only stands in for the activity time.
  return isInShowTime(theme) && (isInActivityTime(theme) || theme->Display);
}
int ThemePoolTypeDef::getPrice(int id, bool ten) {
  if (id >= datas.size()) return 0;
  return ten ? datas[id]->tenPrice : datas[id]->onePrice;
}
int ThemePoolTypeDef::priceInSale(int id, bool ten, double activity) {
  if (id >= datas.size()) return 0;
  const int price = getPrice(id, ten);
  // A positive `activity` replaces the table's own discount and applies outside the activity time
  // too. The two are never combined.
  if (activity > 0) return discounted(float(activity), price);
  return isInActivityTime(datas[id]) ? discounted(datas[id]->Discount, price) : price;
}
Ref<ThemePoolTypeBean> ThemePoolTypeDef::getPoolTypeBean(int id) {
  const auto theme = rowById(datas, id);
  if (!theme)
    Log::write(Log::error, "没有找到该？？？？   " + std::to_string(datas.size()) + "    theme=" + std::to_string(id));
  return theme;
}
Rows<ThemePoolCardBean> ThemePoolCardDef::cardsOf(int themeType) {
  return rowsWith(datas, [=](auto& card) { return card.ThemeType == themeType; });
}
int ThemePoolCardDef::getThemeType(int type, int id) {
  const auto card = firstRow(datas, [=](auto& row) { return row.ItemType == type && row.ItemID == id; });
  return card ? card->ThemeType : -1;
}

// ---- rankings, invitations, stores

void RankRewardBean::onRead() { Reward = countedRewards(rewardText); }

RewardList rankReward(const Rows<RankRewardBean>& ranks, int rank) {
  // `rank` counts from 0 and the limits from 1: a row from 4 to 10 covers ranks 3 to 9. A rank
  // without a row gives a null list.
  const auto row = firstRow(ranks, [=](auto& row) { return row.LowerLimit <= rank + 1 && rank + 1 <= row.UpperLimit; });
  return row ? row->Reward : RewardList(nullptr);
}

void InviteBean::onRead() {
  reward1 = RewardBean::decode(Reward1);
  reward2 = RewardBean::decode(Reward2);
}

Ref<ChannelsDefBean> ChannelsDef::getChannelsDefBean(int channelID) {
  return firstRow(datas, [=](auto& row) { return row.channelID == channelID; });
}

// ---- VIP levels and the daily check-in

void VIPBean::onRead() {
  // Rounds before multiplying, so `Exp` is a multiple of 10: 6.4 becomes 60.
  Exp = int(roundEven(Number)) * 10;
  // Each character is the factor of one day: in "1121" the third day, index 2, counts double.
  for (int day = 0; day < int(MonthReward.size()); ++day)
    MonthRewardMulti[day] = parseInt(MonthReward.substr(size_t(day), 1));
  Reward = RewardBean::decodeList(Package);
  // "null" must be caught before decoding, and any other text must decode, as the result is used
  // at once.
  const float item = EverydayItem == "null" ? 0 : float(RewardBean::decode(EverydayItem)->getSum());
  // Readers can only tell these values apart by position, so keep the order. Index 5 is a
  // placeholder of -1 that keeps `Borrow` at 6. The last three are multiplied by ten, so 0.8 is
  // stored as 8.
  valueUpper = {float(HeadPortrait), float(AvatarBox),
                float(Message),      float(Popular),
                float(Friends),      -1,
                float(Borrow),       float(FreeFlower),
                float(EverydayGold), float(Turntable),
                float(Vending),      float(VendingNumber),
                float(HelpTimes),    item,
                float(MarketPlace),  float(ThumbsUp),
                MarketCharge * 10,   MainIngreDisc * 10,
                MysticShop * 10};
}

void MonthRewardBean::onRead() {
  Reward = Array<Ref<RewardBean>>(rewardTexts.size());
  for (int day = 0; day < rewardTexts.size(); ++day) Reward[day] = countedReward(rewardTexts[day]);
}

}  // namespace game
