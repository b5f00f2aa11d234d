// A player comes back: what his girls have sold meanwhile, and the one who greets him.
#include <cmath>

#include "engine/values/numbers.h"
#include "model/beans/belongings/items.h"
#include "model/beans/belongings/menu.h"
#include "model/girls/user_staff.h"
#include "protocol/account.h"
#include "protocol/staff.h"
#include "server/answers.h"

namespace game::server {

static int portionPrice(GameData& data, const StorageDish& stack) {
  const Ref<Menu> known = data.getMenu(stack.id);
  const int price = known ? known->getDishPrice() : Menu::getDishPrice(stack.id, stack.star);
  return toInt(std::ceil(data.dishPricePercent * float(price)));
}

// A portion a minute, of each dish in turn, until the cabinets are empty.
static void sellWhileAway(Account& account, X10102Response& reply) {
  GameData& data = *account.data;
  reply.offlineTotalTime = std::max<int64_t>(Clock::now() - account.user().last_logout_time, 0);
  if (!data.allowOfflineBusiness || !data.autoOfflineSellOn) return;
  const auto& stacks = account.storage().container;
  const int64_t portions = std::min<int64_t>(reply.offlineTotalTime / kMinute, account.storage().getShelfCapacity());
  for (; reply.offlineOperateSellNum < portions; ++reply.offlineOperateSellNum) {
    const Ref<StorageDish> stack = stacks[reply.offlineOperateSellNum % stacks.size()];
    reply.offlineOperateCoins += portionPrice(data, *stack);
    account.storage().subShelfDish(stack->id, 1);
  }
  if (reply.offlineOperateCoins > 0) grant(account, coins(reply.offlineOperateCoins));
}

static void chooseReceptionist(Account& account, X10340Request& request, X10340Response&) {
  account.data->baseBlock->favStaffUid = need(account.data->getStaff(request.staffUid), Response::FAILED).uid;
}

// Until he has chosen, and when the chosen one has left, the girl who came first does it.
static void findReceptionist(Account& account, X10102Response&) {
  GameData& data = *account.data;
  if (!data.getStaff(data.baseBlock->favStaffUid) && !data.staffList.empty())
    data.baseBlock->favStaffUid = data.staffList.first()->uid;
}

static const Answers reception = {atLogin(sellWhileAway), atLogin(findReceptionist), serve(chooseReceptionist)};

}  // namespace game::server
