#include "server/service/absence.h"

#include <cmath>

#include "engine/values/numbers.h"
#include "model/beans/belongings/items.h"
#include "model/beans/belongings/menu.h"
#include "protocol/account.h"
#include "protocol/restaurant.h"
#include "server/answers.h"

namespace game::server {

static int portionPrice(GameData& data, const StorageDish& stack) {
  const Ref<Menu> known = data.getMenu(stack.id);
  const int price = known ? known->getDishPrice() : Menu::getDishPrice(stack.id, stack.star);
  return toInt(std::ceil(data.dishPricePercent * float(price)));
}

namespace {

struct Sales {
  int portions = 0, coins = 0;
};

}  // namespace

// A portion a minute, of each dish in turn, until the cabinets are empty.
static Sales sellFor(Account& account, int64_t time) {
  Sales sales;
  GameData& data = *account.data;
  if (!data.allowOfflineBusiness || !data.autoOfflineSellOn) return sales;
  const auto& stacks = account.storage().container;
  const int64_t portions = std::min<int64_t>(time / kMinute, account.storage().getShelfCapacity());
  for (; sales.portions < portions; ++sales.portions) {
    const Ref<StorageDish> stack = stacks[sales.portions % stacks.size()];
    sales.coins += portionPrice(data, *stack);
    account.storage().subShelfDish(stack->id, 1);
  }
  if (sales.coins > 0) grant(account, coins(sales.coins));
  return sales;
}

static void sellWhileAway(Account& account, X10102Response& reply) {
  reply.offlineTotalTime = std::max<int64_t>(Clock::now() - account.user().last_logout_time, 0);
  const Sales sales = sellFor(account, reply.offlineTotalTime);
  reply.offlineOperateSellNum = sales.portions;
  reply.offlineOperateCoins = sales.coins;
}

// ---- elsewhere in the game

static const std::string kWentOut = "went out";

int64_t takeTimeOfGoingOut(Account& account) {
  const int64_t time = account.note(kWentOut);
  account.notes.erase(kWentOut);
  return time;
}

// From one friend he may go on to the next.
static void goOutOrComeHome(Account& account, X10109Request& request, X10109Response& reply) {
  if (!request.isHome) return void(account.notes.emplace(kWentOut, Clock::now()));
  const int64_t wentOut = takeTimeOfGoingOut(account);
  if (!wentOut) return;
  const Sales sales = sellFor(account, Clock::now() - wentOut);
  reply.soldPortions = sales.portions;
  reply.coins = sales.coins;
  if (sales.portions > 0) reply.container = account.storage().container;
}

static const Answers absence = {atLogin(sellWhileAway), serve(goOutOrComeHome)};

}  // namespace game::server
