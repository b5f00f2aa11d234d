// A player's take-out orders.
#pragma once
#include "defs/numbers/statics.h"
#include "model/beans/tasks/takeout.h"
#include "model/player/blocks/takeout.h"
#include "server/answers.h"

namespace game::server {

inline GameDataTakeoutBlock& takeOutOf(const Account& account) { return *account.data->takeoutBlock; }
inline Item goodsOf(const PomItem& item) { return {item.type, item.id, item.sum}; }
inline bool hasInStock(Account& account, const PomItem& item) { return held(account, item.type, item.id) >= item.sum; }

// ---- new_orders.cpp
Ref<PomTakeoutOrderBean> newOrder(Account& account);
void fillOrderList(Account& account);  // up to the number that the player's level allows

// ---- orders.cpp: finds an item in an order that is still open, or refuses
struct OpenItem {
  Ref<PomTakeoutOrderBean> order;
  Ref<PomTakeoutOrderItemBean> item;
};
OpenItem needOpenItem(const Account& account, int64_t uid, int code);

}  // namespace game::server
