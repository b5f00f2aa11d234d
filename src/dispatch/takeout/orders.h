// What all of take-out needs: the player's orders, and the words about them.
#pragma once
#include "api/progress.h"
#include "defs/numbers/statics.h"
#include "defs/rows/tasks.h"
#include "model/beans/deeds/takeout.h"
#include "model/player/blocks.h"
#include "model/player/user_bean.h"
#include "text/lan.h"

namespace game {

inline GameDataTakeoutBlock& ownTakeOut() { return *UserBean::own()->gameData->takeoutBlock; }
inline bool isShortOf(const PomItem& item) { return NetSender::fill_OrderMenu(item.type, item.id) < item.getSum(); }

// Places in `Lan::orderInfo`.
enum class OrderText {
  // ---- refusals
  isOver,
  noSuchGirl,
  noSuchVehicle,
  isIncomplete,
  girlIsTired,
  isNotOver,
  enoughForToday,
  askedAlready = 8,
  needsNoHelp,
  noMoreHelpToday,
  helpedAlready,
  needsNoFilling,
  filledAlready,
  noSuchPlayer = 15,
  notFollowed,
  lacksGoods,
  lacksGoodsForHim = 31,
  hasVehicle = 37,
  hisIsOver,
  vehicleRanOut,
  // ---- on the screens
  filled = 14,
  isFilled = 23,
  cancel,
  addVehicle,
  addGirl,
  takeOtherVehicle = 28,
  sendBusyGirl,
  rent = 32,
  useNow,
  timeSaved,
  bonuses,
  buyInShop = 40,
  cook
};
inline std::string textOf(OrderText text) { return Lan::orderInfo[int(text)]; }

}  // namespace game
