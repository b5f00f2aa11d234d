// How purchases and sales in the shops count for the player's goals and revenue.
#include "protocol/shop.h"

#include "defs/numbers/monitors.h"
#include "defs/rows/items.h"
#include "defs/rows/shops.h"
#include "defs/rules/furniture_traits.h"
#include "model/beans/records.h"
#include "model/girls/outfits.h"
#include "model/player/game_data.h"
#include "model/player/player.h"

namespace game {

static void countPrice(Player& player, int currencyType, int64_t price) {
  if (currencyType == Statics::TYPE_COINS) player.reportAction({Monitor::coinsSpentInShops, price});
}

// ---- furniture

const List<Ref<PomPrice>>& BuyFurnitureRequest::pricesPaid(const BuyFurnitureResponse& reply) const {
  return reply.priceList.empty() ? agreedPrices : reply.priceList;
}

void BuyFurnitureRequest::countFor(Player& player, const Response& reply) const {
  for (const auto& price : pricesPaid(reply.as<BuyFurnitureResponse>()))
    countPrice(player, price->currencyType, price->price);
  for (int line = 0; line < types.size(); ++line)
    player.reportAction({traitsOf(types[line])->bought, numList[line], furnitureIds[line]});
}

void X11108Request::countFor(Player& player, const Response&) const {
  player.reportAction({Monitor::themeDraws, numType == ThemePoolTypeDef::tenDraws ? 10 : 1, themeType});
}

void VendingSellRequest::countFor(Player& player, const Response& reply) const {
  player.record().addRevenue(Revenue::R_VENDING, reply.as<VendingSellResponse>().coins);
}

// ---- coins and items

void BuyCurrencyRequest::countFor(Player& player, const Response& reply) const {
  player.record().addRevenue(Revenue::R_EXCHANGE, reply.as<BuyCurrencyResponse>().sum);
}

void BuyItemsRequest::countFor(Player& player, const Response&) const {
  const P_ArticleBean& article = *P_Article::isArticle(itemType, itemId);
  player.reportAction({.monitorType = Monitor::itemsBought, .amount = num, .id = itemId, .itemType = itemType});
  countPrice(player, article.CurrencyType, article.priceOf(num));
}

void X11101Request::countFor(Player& player, const Response&) const {
  player.reportAction({.monitorType = Monitor::itemsSold, .amount = num, .id = itemId, .itemType = itemType});
}

// ---- for the girls

static void countCostume(Player& player, int type, int id) {
  const WearKind* worn = wearKindOf(type);
  if (!worn) return;
  player.reportAction({.monitorType = worn->boughtMonitor, .id = id, .itemType = type});
  player.reportAction({Monitor::costumesBought});
}

void X11102Request::countFor(Player& player, const Response&) const {
  for (const auto& piece : buyItems) countCostume(player, piece->type, piece->id);
}

void X11104Request::countFor(Player& player, const Response&) const {
  for (const auto& item : buyItems) player.reportAction({Monitor::roomItemsBought, 1, item->id});
}

void X11106Request::countFor(Player& player, const Response&) const {
  const MysticShopDefBean& goods = *MysticShopDef::datas[itemId];
  player.reportAction({Monitor::mysticPurchases});
  countCostume(player, goods.type, goods.ItemID);
}

}  // namespace game
