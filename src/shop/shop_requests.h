// The requests that only the shops' own screens send; those for other features are in api/shop.h. Callbacks are called
// only on success.
#pragma once
#include "api/callback.h"
#include "defs/rows/shops.h"

namespace game {

struct PomMysticShopItem;

namespace NetSender {

void sendBuyCurrency(const Ref<CurrencyBean>& bean);
void sendBuy_PlayerPackage(const Ref<DiscountPackageDefBean>& bean, int sum, callbackInt callInt);
void sendGetVipReward(int vipLevel, callbackInt callInt);

inline constexpr int ROLL_FURNITURE_ONE = ThemePoolTypeDef::oneDraw, ROLL_FURNITURE_TEN = ThemePoolTypeDef::tenDraws;
void sendRollFurniture(const Ref<ThemePoolTypeBean>& typeBean, int themeType, int numType, bool useItem);

// ---- the mystic shop
void send_LimitShop_GetList(callbackInt callInt);
void send_LimitShop_Buy(const Ref<PomMysticShopItem>& item, callbackInt callInt);
void send_LimitShopReflush();

}  // namespace NetSender

}  // namespace game
