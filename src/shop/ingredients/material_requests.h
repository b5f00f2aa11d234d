// Requests of the ingredient shop. Each reply brings all slots anew, and the open screens follow.
#pragma once
#include "api/callback.h"

namespace game {

struct ItemDefBean;
struct MainIngreCommodityBean;
struct PomMatshopItemBean;

namespace NetSender {

void sendMaterial_Update(callbackInt callInt);  // it hears only of success
void sendMaterial_Buy(const Ref<ItemDefBean>& def, const Ref<PomMatshopItemBean>& itemBean);
void sendMaterial_BuyAll(int64_t agreedAt);
void sendMaterial_Supply(int itemId);  // ends a slot's wait, for crystals
void sendMaterial_UpgradeShop(const Ref<MainIngreCommodityBean>& def);

}  // namespace NetSender

}  // namespace game
