// Texts about goods: dishes, shops, stores, the market, orders and areas.
#pragma once
#include "text/names/text_of.h"

namespace game {

// Cabinets and the stores.
enum class ShelfText {
  noSuchCabinet,
  cabinetIsTaken,
  tooFewDishes,
  // Indices 3 and 4 have no name. An explicit value restarts the count after such a gap:
  // storeIsLargest is 6 and isLargest is 9, before soldOut jumps to 13.
  storeCapacity = 5,
  storeIsLargest,
  needsLevel,
  growsTo,
  isLargest,
  soldOut = 13,
  cabinetCapacity,
  storeIsFull,
  cabinetsAreFull,
  isDearest = 19,
  isCheapest,
  priceFits,
  bestPrice,
  noDishes
};
// This is a plain array and not one of rows, so textOf() uses the value itself as the index:
// bestPrice reads entry 22.
inline const Texts& listOf(ShelfText) { return Lan::shelfInfo; }

// Dishes, and how they are unlocked.
enum class DishText {
  cookingTitle,
  byStory = 2,
  // byStory is 2, so entries 3 to 5 have no name of their own. They can be reached only with
  // `further`, as in textOf(DishText::byStory, 1).
  byAchievement = 6,
  byGuest,
  byUnknownWay,
  afterLevel,
  afterStory,
  afterGuest = 13,
  afterAchievement,
  toIngredientShop,
  byMysticShop,
  isCooked,
  isResearched
};
inline const Texts& listOf(DishText) { return Lan::menuInfo; }

// toIngredientShop is in DishText, too, but there it is 15 and here 5. The enums are scoped, so
// the type of the name decides which table is read.
enum class ResearchText {
  title,
  atTopLevel,
  hurried = 3,
  tooLittleExperience,
  toIngredientShop,
  cookItFirst,
  askTheGuest
};
inline const Texts& listOf(ResearchText) { return Lan::menuStudyInfo; }

// The shop for ingredients.
enum class IngredientText {
  // Counts from 0 to wantsMoreRoom = 15 without a gap. A name that is inserted in between moves
  // all later ones to other texts, unless the array gets an entry at the same place.
  lotIsGone,
  notYetSold,
  shopHasGrown,
  levelTooLow,
  shopIsLargest,
  cannotRestock,
  coinsRanOut,
  roomRanOut,
  restock,
  needsHigherShop,
  buyAll,
  reallyBuyAll,
  needsLevel,
  newIngredients,
  largerLots,
  wantsMoreRoom
};
inline const Texts& listOf(IngredientText) { return Lan::materialShopInfo; }

// The furniture shop: what a piece or a larger restaurant needs.
enum class ShopText {
  needsPopularity,
  needsLevel,
  needsStepBefore,
  notYet,
  hasGrown,
  hasNotGrown,
  title,
  tooManyStoves,
  noTakeoutYet,
  tooManyCabinets
};
inline const Texts& listOf(ShopText) { return Lan::shopInfo; }

// The warehouse. The names of its tabs are in the rows between.
enum class StoreText {
  title = 0,
  groups = 100,
  // Row 10, place 3. The names below begin rows 11 and 12, where isLargest and roomIsRearranged
  // are at place 1.
  put = 1003,
  isEnlarged = 1100,
  isLargest = 1101,
  restIsInMail = 1200,
  roomIsRearranged = 1201
};
// The return type matters: because it isn't `const Texts&`, textOf() splits the value into row and
// place instead of using 1003 as an index.
inline const TextRows& listOf(StoreText) { return Lan::storage; }

enum class MarketText {
  // No name in this list has an explicit value, so the position alone decides, up to
  // onlyForFriends = 41.
  highestLevel,
  restaurantTooLow,
  tooFewGoods,
  stallIsFull,
  malformedPassword,
  advertNotReady,
  noSuchSeller,
  lotNotFound,
  lotIsSold,
  userNotFound,
  wrongPassword,
  lotIsUnsold,
  notOwnLot,
  stallOf,
  soldAlready,
  enterPassword,
  ownStall,
  fullyGrown,
  needsRestaurantLevel,
  listIt,
  nothingChosen,
  countTooHigh,
  wasListed,
  noPlaceLeft,
  collectAll,
  theMarket,
  advertReadyIn,
  advertIsReady,
  putOn,
  pullOff,
  reallyUnlock,
  reallyPullOff,
  priceAtCeiling,
  lockedOut,
  orderIt,
  opensAtVip,
  orderIsFilled,
  orderHasExpired,
  withdraw,
  plainPassword,
  friendsPassword,
  onlyForFriends
};
inline const Texts& listOf(MarketText) { return Lan::marketInfo; }

enum class OrderText {
  isOver,
  noSuchGirl,
  noSuchVehicle,
  isIncomplete,
  girlIsTired,
  isNotOver,
  enoughForToday,
  // Index 7 is passed over. The same happens before 23, 28 and 31, so these four values must stay
  // when names are added above them.
  askedAlready = 8,
  needsNoHelp,
  noMoreHelpToday,
  helpedAlready,
  needsNoFilling,
  filledAlready,
  filled,
  noSuchPlayer,
  notFollowed,
  lacksGoods,
  isUnderWay,
  isNotOnOrder,
  isFilled = 23,
  cancel,
  addVehicle,
  addGirl,
  takeOtherVehicle = 28,
  sendBusyGirl,
  lacksGoodsForFriend = 31,
  rent,
  useNow,
  timeSaved,
  bonuses,
  noOrders,
  hasVehicle,
  friendsOrderIsOver,
  vehicleRanOut,
  buyInShop,
  cook,
  hasCooledDown
};
inline const Texts& listOf(OrderText) { return Lan::orderInfo; }

// Sending an order off.
enum class TakeoutText { noVehicle = 6, noDriver = 10 };
// These are rows as well, but both values are below 100. They mean places 6 and 10 of row 0.
inline const TextRows& listOf(TakeoutText) { return Lan::takeout; }

// Areas that are explored.
enum class AreaText {
  isUnknown,
  isTaken,
  girlsAreBack = 4,
  finishAtOnce = 7,
  isLocked,
  isIdle,
  opensAt,
  duration,
  isUnderWay,
  slotIsLocked,
  needsAGirl,
  // needsAGirl is 14, so 15 is passed over here and 17 before the next name. That makes catchingUp
  // 19.
  addGirl = 16,
  addFriendsGirl = 18,
  catchingUp
};
inline const Texts& listOf(AreaText) { return Lan::publicityInfo; }

// The shop for currency: its tabs, and how often a pack may be bought.
enum class CurrencyTabText { crystals, coins, monthCards, packages };
inline const Texts& listOf(CurrencyTabText) { return Lan::shopRechange; }
// The values are 0 to 3 in the order of the array, so textOf(PackageText::everyDay, 2) gives the
// same text as everyMonth.
enum class PackageText { everyDay, everyWeek, everyMonth, onlyOnce };
inline const Texts& listOf(PackageText) { return Lan::shopMonthItem; }

// Entry 0 has no name here. Without the explicit value, vipHelps would read that entry.
enum class MysticShopText { vipHelps = 1 };
inline const Texts& listOf(MysticShopText) { return Lan::limitCode; }

}  // namespace game
