// What all files of take-out need: the player's orders, and whether the stock is too small for an item.
#pragma once
#include "api/progress.h"
#include "defs/numbers/statics.h"
#include "defs/rows/tasks.h"
#include "model/beans/tasks/takeout.h"
#include "model/player/blocks/takeout.h"
#include "player/user_bean.h"

namespace game {

inline GameDataTakeoutBlock& ownTakeOut() { return *UserBean::own()->gameData->takeoutBlock; }
inline bool isShortOf(const PomItem& item) { return NetSender::fill_OrderMenu(item.type, item.id) < item.getSum(); }

}  // namespace game
