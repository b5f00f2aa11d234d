// Each player has six offers. They are replaced every four hours, or at once for crystals.
#include "defs/numbers/unlock_levels.h"
#include "defs/rows/shops.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/counters.h"
#include "model/player/blocks/shop.h"
#include "protocol/shop.h"
#include "server/answers.h"
#include "server/core/chance.h"

namespace game::server {

static constexpr int kMysticGoods = 6;
static constexpr int64_t kMysticShift = 4 * kHour;

static List<Ref<PomMysticShopItem>> chooseMysticGoods(int vipLevel) {
  auto rows = rowsWith(MysticShopDef::datas,
                       [=](auto& row) { return row.Weight > 0 && row.VipMin <= vipLevel && vipLevel <= row.VipMax; });
  List<Ref<PomMysticShopItem>> goods;
  while (goods.size() < kMysticGoods && !rows.empty()) {
    const Ref<MysticShopDefBean> row = rowByWeight(rows, &MysticShopDefBean::Weight);
    rows.remove(row);
    goods.add(make<PomMysticShopItem>());
    goods.last()->itemId = row->Id;
  }
  return goods;
}

static GameDataShopBlock& enterMysticShop(Account& account) {
  need(account.level() >= PellixStatic::LOCK_LV_LIMITSHOP, Response::ERROR_NOT_AVAILABLE);
  return *account.data->shopBlock;
}

static void listMysticGoods(Account& account, X11105Request&, X11105Response& reply) {
  GameDataShopBlock& shop = enterMysticShop(account);
  if (const int64_t now = Clock::now(); now >= shop.mysticShopRefreshTime) {
    shop.mysticShopItemList = chooseMysticGoods(account.data->getVipLevel());
    shop.mysticShopRefreshTime = now + kMysticShift - (now - startOfDay(today())) % kMysticShift;
  }
  reply.itemList = shop.mysticShopItemList;
  reply.nextRefreshTime = shop.mysticShopRefreshTime;
}

static void renewMysticGoods(Account& account, X11107Request&, X11107Response& reply) {
  GameDataShopBlock& shop = enterMysticShop(account);
  // After that time new offers are due, and free.
  need(Clock::now() < shop.mysticShopRefreshTime, Response::ERROR_NOT_AVAILABLE);
  PomDailyTimes& renewals = *shop.mysticShopForceRefreshTimes;
  reply.price = payPrice(account, Statics::TYPE_CRYSTALS, MysticShopDef::renewalPrice(usesOf(renewals)));
  useUp(renewals, INT_MAX);
  reply.itemList = shop.mysticShopItemList = chooseMysticGoods(account.data->getVipLevel());
}

static void buyMysticGoods(Account& account, X11106Request& request, X11106Response& reply) {
  GameDataShopBlock& shop = enterMysticShop(account);
  const auto isWanted = [&](auto& offer) { return offer.itemId == request.itemId && !offer.isSold; };
  need(Clock::now() < shop.mysticShopRefreshTime, reply.ERROR_NO_ITEM);
  need(firstRow(shop.mysticShopItemList, isWanted), reply.ERROR_NO_ITEM).isSold = true;
  const MysticShopDefBean& row = needRow(MysticShopDef::datas, request.itemId, reply.ERROR_NO_ITEM);
  reply.price = payPrice(account, row.CurrencyType, row.priceFor(account.data->getVipLevel()));
  grant(account, Item{row.type, row.ItemID, row.Number}, IfFull::refuse);
}

static const Answers mysticShop = {serve(listMysticGoods), serve(renewMysticGoods), serve(buyMysticGoods)};

}  // namespace game::server
