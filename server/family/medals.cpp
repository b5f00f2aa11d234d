// Members earn medals at the family's bank, and spend them at the wish pool and in two shops.
#include "model/beans/belongings/items.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/family.h"
#include "protocol/family.h"
#include "server/core/chance.h"
#include "server/family/guild.h"
#include "text/lan.h"

namespace game::server {

static Item medals(int64_t count) { return {Statics::TYPE_FAMILY_MEDAL, 0, count}; }

static Ref<PomPrice> payMedals(Account& account, int price, int codeIfShort) {
  need(account.data->familyBlock->badge >= price, codeIfShort);
  return payPrice(account, Statics::TYPE_FAMILY_MEDAL, price);
}

// ---- the logs of bank and pool

static const Shared<PomFamilyLog> guildLogs("guild log", [](const PomFamilyLog& entry) -> Listings {
  return {{{"of", entry.familyId, entry.type}, entry.id}};
});

static std::string written(const Item& item) { return filled("{0}_{1}_{2}", item.type, item.id, item.count); }

static void writeLog(const Guild& guild, const Account& member, int type, const Item& given, const Item& got) {
  constexpr int kMostEntries = 30;
  const auto entry = make<PomFamilyLog>();
  entry->id = guildLogs.nextId();
  entry->createTime = Clock::now();
  entry->familyId = guild.id();
  entry->type = type;
  entry->userId = member.id;
  entry->nickname = member.user().nick_name;
  entry->costItems = written(given);
  entry->rewards = written(got);
  guildLogs.put(entry->id, entry);
  guildLogs.keepOnly({"of", guild.id(), type}, kMostEntries);
}

template <class Asked, class Reply, int type>
static void readLog(Account& account, Asked& request, Reply& reply) {
  reply.logs = guildLogs.list({"of", needGuild(account, request.familyId).id(), type}, {.lowestFirst = true});
  for (const auto& entry : reply.logs)
    if (const auto member = profileOf(entry->userId)) entry->nickname = member->nick_name;
}

// ---- the bank

namespace {
struct Thanks {
  Item forTheGuild;
  int medals;
};
}  // namespace

static Thanks thanksForMoney(const Fm_ContributionBean& terms, const PomFamilyMember& donor, const Item& gift) {
  const int kind = gift.type == Statics::TYPE_COINS ? terms.coins : terms.crystals;
  need(gift.id == 0 && gift.count >= terms.gifts(kind).first()->getItemSum());
  need(gift.count <= terms.most(kind) * donor.donationMultiple(Clock::now()),  // the donor may have just lost a post
       "您现在能捐的没有这么多，请重新选择数量。");
  const FamilyRules::Gain gain = FamilyRules::gainFromMoney(gift.type, int(gift.count));
  return {{Statics::TYPE_FAMILY_Funds, 0, gain.funds}, gain.medals};
}

// Plain materials become timber for the family, fine ones become stones. `Contribute` says how many for each piece.
static Thanks thanksForMaterials(const Fm_ContributionBean& terms, const Item& gift) {
  constexpr int kTimber = 57, kStones = 58;
  for (const auto& [kind, made, medalsEach] : {std::tuple{terms.plainMaterials, kTimber, FamilyRules::medalsForPlain},
                                               {terms.fineMaterials, kStones, FamilyRules::medalsForFine}})
    for (const auto& bundle : terms.gifts(kind))
      if (bundle->type == gift.type && bundle->id == gift.id && bundle->getItemSum() == gift.count)
        return {{Statics::TYPE_FAMILY_ITEM, made, terms.Contribute[kind] * gift.count}, int(medalsEach * gift.count)};
  refuse(Response::ERROR_WRONG_PARAM);
}

static void donate(Account& account, X12113Request& request, X12113Response& reply) {
  const Guild guild = needGuild(account, request.familyId);
  need(request.itemList.size() == 1);
  const PomItem& named = need(request.itemList[0]);
  const Item gift{named.type, named.id, named.sum};
  const Fm_ContributionBean& terms = needRow(Fm_Contribution::datas, guild.building->contributionLevel - 1);
  const bool isMoney = gift.type == Statics::TYPE_COINS || gift.type == Statics::TYPE_CRYSTALS;
  const Thanks thanks =
      isMoney ? thanksForMoney(terms, *guild.memberOf(account.id), gift) : thanksForMaterials(terms, gift);
  useUp(account.data->familyBlock->donationsOf(gift.type, gift.id), 1, "今天已经捐过这种物品了，明天再来吧。");
  need(isMoney || thanks.forTheGuild.count <= guild.roomInStore(), reply.ERROR_101);

  pay(account, gift);
  reply.rewards = grant(account, {thanks.forTheGuild, medals(thanks.medals)}).rewards;
  reply.activeNum = thanks.medals;
  guild.addActivity(account.id, reply.activeNum);
  writeLog(guild, account, PomFamilyLog::FAMILY_LOG_TYPE_DONATE, gift, thanks.forTheGuild);
}

// ---- the wish pool

static void wish(Account& account, X12119Request& request, X12119Response& reply) {
  const Guild guild = needGuild(account, request.familyId);
  const int level = guild.building->wishLevel;
  need(level >= 1, Response::ERROR_NOT_AVAILABLE);
  PomDailyTimes& today = *account.data->familyBlock->wishDailyTimes;
  const int price = needRow(Fm_WishDef::datas, level).priceAfter(usesOf(today));
  reply.costPrice = payMedals(account, price, Response::ERROR_NO_ENOUGH_FAMILY_ITEM);
  useUp(today, INT_MAX);

  const auto prizes = rowsWith(Fm_WishReward::datas, [=](auto& row) { return row.Stage <= level; });
  const Fm_WishRewardBean& row = *rowByWeight(prizes, &Fm_WishRewardBean::Weight);
  const Item prize{row.Type, row.ItemID, row.Number};
  reply.rewards = grant(account, prize).rewards;
  writeLog(guild, account, PomFamilyLog::FAMILY_LOG_TYPE_WISH, medals(price), prize);
}

// ---- the family's shop. All members have the same offers, and each can buy each offer once

static const Shared<PomFamilyShop> guildOffers("guild offer", [](const PomFamilyShop& offer) -> Listings {
  return {{{"of", offer.familyId}, offer.id}};
});

static void drawOffers(const Guild& guild) {
  const int level = guild.building->shopLevel;
  auto rows = rowsWith(Fm_ShopDef::datas, [=](auto& row) { return row.LvMin <= level && level <= row.LvMax; });
  guildOffers.keepOnly({"of", guild.id()}, 0);
  for (int count = 0; count < PomFamilyShop::SHOP_ITEM_LIMIT && !rows.empty(); ++count) {
    const Ref<Fm_ShopDefBean> row = rowByWeight(rows, &Fm_ShopDefBean::Weight);
    rows.remove(row);
    const auto offer = make<PomFamilyShop>();
    offer->id = guildOffers.nextId();
    offer->familyId = guild.id();
    offer->shopItemId = row->ID;
    guildOffers.put(offer->id, offer);
  }
}

static List<Ref<PomFamilyShop>> offersOf(const Guild& guild) {
  return guildOffers.list({"of", guild.id()}, {.lowestFirst = true});
}

// When the offers' time is over, the first member who opens the shop renews them for all.
static void renewOffers(Account& account, X12122Request& request, X12122Response& reply) {
  constexpr int64_t kPeriod = 4 * kHour;
  const Guild guild = needGuild(account, request.familyId);
  if (Clock::now() >= guild.building->shopNextUpdateTime) {
    guild.building->shopNextUpdateTime = (Clock::now() / kPeriod + 1) * kPeriod;
    drawOffers(guild);
  }
  reply.shopList = offersOf(guild);
  reply.shopNextUpdateTime = guild.building->shopNextUpdateTime;
  account.data->familyBlock->keepPurchasesOf(reply.shopList);
}

static void buyOffer(Account& account, X12121Request& request, X12121Response& reply) {
  const PomFamilyShop& offer = need(guildOffers.find(request.dataId), reply.ERROR_100);
  need(offer.familyId == needGuild(account, request.familyId).id(), reply.ERROR_100);
  List<int>& bought = account.data->familyBlock->shopBuyHistory;
  need(!bought.contains(offer.id), "这件商品已经买过了，等商店更新后再来吧。");
  const Fm_ShopDefBean& row = needRow(Fm_ShopDef::datas, offer.shopItemId);
  reply.costPrice = payMedals(account, row.price, Response::ERROR_NO_CONTRIBUTION_VALUE);
  reply.rewards = grant(account, Item{row.Type, row.ItemId, row.Number}, IfFull::refuse).rewards;
  bought.add(offer.id);
}

// ---- the medal shop

static int renewalOf(const Fm_PShopDefBean& goods) {
  if (goods.UnlockType == goods.daily) return PomDailyTimes::RECOVER_TYPE_DAY;
  if (goods.UnlockType == goods.weekly) return PomDailyTimes::RECOVER_TYPE_WEEK;
  if (goods.UnlockType == goods.monthly) return PomDailyTimes::RECOVER_TYPE_MONTH;
  return PomDailyTimes::RECOVER_TYPE_NONE;
}

static PomFamilyPShopTimes& purchasesOf(GameDataFamilyBlock& block, const Fm_PShopDefBean& goods) {
  if (const auto known = firstRow(block.familyPShopTimesList, [&](auto& one) { return one.resId == goods.ID; }))
    return *known;
  const auto counter = make<PomFamilyPShopTimes>();
  counter->resId = goods.ID;
  counter->recoverType = renewalOf(goods);
  block.familyPShopTimesList.add(counter);
  return *counter;
}

static void exchangeMedals(Account& account, X12145Request& request, X12145Response& reply) {
  const Fm_PShopDefBean& goods = needRow(Fm_PShopDef::datas, request.resId);
  need(needGuild(account).family->danLevel >= goods.UnlockRange && goods.isOnSale(Clock::now()),
       Response::ERROR_NOT_AVAILABLE);
  const Item cost = times({medals(int(goods.Price))}, request.sum).front();
  PomFamilyPShopTimes& bought = purchasesOf(*account.data->familyBlock, goods);
  useUp(bought, goods.Times < 1 ? INT_MAX : goods.Times, reply.ERROR_100, request.sum);
  pay(account, cost);
  reply.rewards =
      grant(account, times({{goods.ItemType, goods.ItemID, goods.ItemNumber}}, request.sum), IfFull::refuse).rewards;
  reply.costItems = {make<StorageItem>(cost.type, cost.id, int(cost.count))};
  reply.timesList = account.data->familyBlock->familyPShopTimesList;
}

static void forgetLogsAndOffers(const Guild& guild) {
  guildOffers.keepOnly({"of", guild.id()}, 0);
  for (const int type : {PomFamilyLog::FAMILY_LOG_TYPE_DONATE, PomFamilyLog::FAMILY_LOG_TYPE_WISH})
    guildLogs.keepOnly({"of", guild.id(), type}, 0);
}

static const Answers guildMedals = {
    serve(donate),
    serve(readLog<X12117Request, X12117Response, PomFamilyLog::FAMILY_LOG_TYPE_DONATE>),
    serve(wish),
    serve(readLog<X12120Request, X12120Response, PomFamilyLog::FAMILY_LOG_TYPE_WISH>),
    serve(renewOffers),
    serve(buyOffer),
    serve(exchangeMedals),
    inGuildData([](const Guild& guild, Account&, PomFamilyData& data) { data.shopList = offersOf(guild); }),
    onGuildDissolved(forgetLogsAndOffers),
};

}  // namespace game::server
