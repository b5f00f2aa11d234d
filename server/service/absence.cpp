#include "server/service/absence.h"

#include "defs/numbers/monitors.h"
#include "defs/rules/supplies.h"
#include "model/beans/belongings/items.h"
#include "model/beans/belongings/menu.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/storage.h"
#include "protocol/account.h"
#include "protocol/pushes.h"
#include "protocol/restaurant.h"
#include "server/core/pushes.h"
#include "server/service/service.h"

namespace game::server {

static int portionPrice(GameData& data, const StorageDish& stack) {
  const Ref<Menu> known = data.getMenu(stack.id);
  const int price = known ? known->getDishPrice() : Menu::getDishPrice(stack.id, stack.star);
  return Supplies::priceForGuests(price, data.dishPricePercent);
}

namespace {

struct Sales {
  int portions = 0, coins = 0;
};

}  // namespace

// Sells one portion after the other, of each dish in turn, until the cabinets are empty. Nothing is sold before the end
// of the tutorial, whose lessons need the cake.
static Sales sellFor(Account& account, int64_t time) {
  Sales sales;
  GameData& data = *account.data;
  if (!data.allowOfflineBusiness || !data.autoOfflineSellOn || !hasFinishedTutorial(account)) return sales;
  const auto& stacks = account.storage().container;
  const int64_t portions = std::min<int64_t>(time / kSaleWhileAway, account.storage().getShelfCapacity());
  for (; sales.portions < portions; ++sales.portions) {
    const Ref<StorageDish> stack = stacks[sales.portions % stacks.size()];
    sales.coins += portionPrice(data, *stack);
    account.storage().subShelfDish(stack->id, 1);
  }
  if (sales.coins > 0) grant(account, coins(sales.coins));
  return sales;
}

// What was sold while the player was away. The reply may get lost, so these sums are kept until the game has confirmed
// them.
static const std::string kUnheardTime = "unheard time", kUnheardPortions = "unheard portions",
                         kUnheardCoins = "unheard coins";

static void sellWhileAway(Account& account, X10102Response& reply) {
  const int64_t time = std::max<int64_t>(Clock::now() - account.user().last_logout_time, 0);
  const Sales sales = sellFor(account, time);
  if (sales.coins > 0) account.reportAction({Monitor::mealCoins, sales.coins});
  account.notes[kUnheardTime] += time;
  account.notes[kUnheardPortions] += sales.portions;
  account.notes[kUnheardCoins] += sales.coins;
  reply.offlineTotalTime = account.notes[kUnheardTime];
  reply.offlineOperateSellNum = int(account.notes[kUnheardPortions]);
  reply.offlineOperateCoins = int(account.notes[kUnheardCoins]);
}

void confirmSales(Account& account) {
  for (const std::string& unheard : {kUnheardTime, kUnheardPortions, kUnheardCoins}) account.notes.erase(unheard);
}

// ---- while the player is elsewhere in the game, or the device sleeps. These sales are booked at the return

static const std::string kWentOut = "went out", kSlept = "slept";

static int64_t take(Account& account, const std::string& note) {
  const int64_t value = account.note(note);
  account.notes.erase(note);
  return value;
}

int64_t takeStartOfAbsence(Account& account) {
  const int64_t wentOut = take(account, kWentOut), slept = take(account, kSlept);
  // A logout may go unnoticed, and over a slow connection a player may log in twice.
  const int64_t lastHere =
      std::max({account.user().last_logout_time, account.lastSeen(), account.user().last_login_time});
  return (wentOut ? wentOut : lastHere) - slept;
}

// A running game sends several requests a minute. After a longer silence, its device has slept or had no connection,
// and the restaurant has sold dishes by itself.
void countSilenceAsAbsence(Account& account) {
  constexpr int64_t shortest = 3 * kMinute;
  const int64_t silence = Clock::now() - std::max(account.lastSeen(), account.user().last_login_time);
  if (silence < shortest || account.note(kWentOut) || !hasFinishedTutorial(account)) return;
  account.notes[kSlept] += silence - kMinute;  // `lastSeen` can be up to a minute too early
  sendPush(account, notice(X11309Response::SOLD_ALONE));
}

// Notes when the player leaves the restaurant. At the return, sells dishes for the time since then. If the player goes
// from one friend directly to the next, the first departure counts.
static void goOutOrComeHome(Account& account, X10109Request& request, X10109Response& reply) {
  if (!request.isHome) {
    account.notes.emplace(kWentOut, Clock::now());
    return;
  }
  const int64_t wentOut = take(account, kWentOut);
  const Sales sales = sellFor(account, take(account, kSlept) + (wentOut ? Clock::now() - wentOut : 0));
  reply.soldPortions = sales.portions;
  reply.coins = sales.coins;
  if (sales.portions > 0) reply.container = account.storage().container;
}

static const Answers absence = {atLogin(sellWhileAway), serve(goOutOrComeHome)};

}  // namespace game::server
