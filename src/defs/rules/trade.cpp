#include "defs/rules/trade.h"

#include <cmath>

#include "common/durations.h"
#include "defs/numbers/statics.h"
#include "defs/rows/global.h"
#include "defs/rows/items.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/shops.h"
#include "defs/rules/formulas.h"
#include "defs/rules/supplies.h"
#include "engine/values/numbers.h"

namespace game::Trade {

// ---- goods

bool isTraded(int type, int id) {
  if (id < 0) return false;
  switch (type) {
    case Statics::TYPE_STORAGE_DISH: return id < MenuDef::datas.size();
    case Statics::TYPE_DISH_MATERIAL: return id < M_MainIngreDef::datas.size();
    case Statics::TYPE_BUILDMATERIAL: return id < P_Article::datas.size() && P_Article::datas[id]->Type == type;
    default: return false;
  }
}

int basePrice(int type, int id) {
  constexpr float shopsMarkUp = 2.5f;
  if (!isTraded(type, id)) return 0;
  if (type == Statics::TYPE_STORAGE_DISH) return MenuDef::datas[id]->Price[0];
  if (type == Statics::TYPE_DISH_MATERIAL) return M_MainIngreDef::datas[id]->Price;
  const P_ArticleBean& article = *P_Article::datas[id];
  const bool isInCrystals = article.CurrencyType == Statics::TYPE_CRYSTALS;
  return toInt(float(isInCrystals ? FormulaHandle::crystalToCoins(article.Price) : article.Price) / shopsMarkUp);
}

int suggestedPrice(int type, int id, int sellersVipLevel) {
  constexpr int pieces = 1000;  // the price of a single one would be rounded up
  const int price = basePrice(type, id);
  if (type != Statics::TYPE_DISH_MATERIAL) return price;
  return Supplies::priceForVip(price * pieces, sellersVipLevel) / pieces;
}

List<int> lotSizes(int type, int id) {
  int quality = 0;
  if (type == Statics::TYPE_DISH_MATERIAL) quality = M_MainIngreDef::datas[id]->Quality;
  if (type == Statics::TYPE_BUILDMATERIAL) quality = P_Article::datas[id]->Quality;
  return GlobalDef::getMarket_PullNum(type, quality);
}

// ---- stalls

float taxRate() { return GlobalDef::getValueF("MARKET_BUY_TAX_VALUE"); }

float taxRate(int buyersVipLevel, int sellerId) {
  constexpr int taxFreeVipLevel = 12;
  return buyersVipLevel >= taxFreeVipLevel || sellerId == Statics::DEVELOPER_USER_ID ? 0 : taxRate();
}

int withTax(float rate, int price, int count) { return toInt((rate + 1) * float(int64_t(price) * count)); }

int priceOfNextPlace(int placesBought) { return 50 * placesBought - 50; }

// ---- buy orders

List<int> orderSizes(int type, int id) {
  List<int> sizes;
  for (const int size : lotSizes(type, id)) sizes.add(size * GlobalDef::getValue("MARKET_BUY_NUMBERMULTIPLE_VALUE"));
  return sizes;
}

static int bidAt(const char* factor, int basePrice) {
  return toInt(std::ceil(GlobalDef::getValueF(factor) * float(basePrice)));
}
int lowestBid(int basePrice) { return bidAt("MARKET_BUY_PRICEMIN_VALUE", basePrice); }
int highestBid(int basePrice) { return bidAt("MARKET_BUY_PRICEMAX_VALUE", basePrice); }

int64_t orderLifetime() { return int64_t(GlobalDef::getValue("MARKET_BUY_TIMELENGTH_VALUE")) * kMinute; }

int orderSlots(int vipLevel) { return VIP::datas[vipLevel < VIP::datas.size() ? vipLevel : 0]->MarketPlace; }

}  // namespace game::Trade
