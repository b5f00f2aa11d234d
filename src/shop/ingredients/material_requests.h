// Requests of the ingredient shop. Each reply contains all slots of the shop; open screens are refreshed with them.
#pragma once
#include "api/callback.h"

namespace game {

struct ItemDefBean;
struct MainIngreCommodityBean;
struct PomMatshopItemBean;

namespace NetSender {

void sendMaterial_Update(callbackInt callInt);  // called only on success
void sendMaterial_Buy(const Ref<ItemDefBean>& def, const Ref<PomMatshopItemBean>& itemBean);
void sendMaterial_BuyAll(int64_t agreedAt);
void sendMaterial_Supply(int itemId);  // restocks a slot at once, for crystals
void sendMaterial_UpgradeShop(const Ref<MainIngreCommodityBean>& def);

}  // namespace NetSender

}  // namespace game
