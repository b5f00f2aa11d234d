// Friends can supply what a player lacks for an order.
#include "defs/rows/shops.h"
#include "defs/rows/tasks.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/takeout.h"
#include "model/rules/dispatch_rules.h"
#include "protocol/pushes.h"
#include "protocol/takeout.h"
#include "server/dispatch/orders.h"
#include "server/friends/friends.h"

namespace game::server {

// By player; the score is the time of the last request. With it a list of requests loads only the accounts of those who
// have asked.
static const Ranking askedForOrderHelp({"asked for help with an order"});
// Key of the note that holds the time when the town steps in. askForHelp sets it, and
// letTheTownHelp erases it once it has acted.
static const std::string kTownHelpsAt = "the town helps with an order";
static constexpr int64_t kTownTakes = 25 * kMinute;  // how long friends have the chance to help before the town does

// The items are the orders' own, not copies, so supply() on one of them changes the order itself.
static List<Ref<PomTakeoutOrderItemBean>> itemsAskedFor(const Account& account) {
  List<Ref<PomTakeoutOrderItemBean>> items;
  for (const auto& order : takeOutOf(account).orders)
    items.addAll(rowsWith(order->items, [](auto& item) { return item.seekHelp; }));
  return items;
}

// Fills the item and withdraws its request in one step. `player_id` is left alone: cancelOrder
// gives back only goods whose `player_id` is the owner's, so a helper's goods aren't paid out to
// the owner.
static void supply(PomTakeoutOrderItemBean& item, int helperId, const std::string& name) {
  item.clear = true;
  item.seekHelp = false;
  item.assistUserId = helperId;
  item.assistNickname = name;
}

// ---- asking

static void askForHelp(Account& account, X10511Request& request, X10511Response& reply) {
  using Reply = X10511Response;
  const auto item = needOpenItem(account, request.orderItemId, Reply::ERROR_ORDER_ITEM_NOT_FOUND).item;
  need(!item->clear, Reply::ERROR_IS_CLEAR);
  need(!item->seekHelp, Reply::ERROR_ALREADY_SEEK_HELP);
  need(!hasInStock(account, *item), Reply::ERROR_HAS_ENOUGH_ITEM);
  // Counted after the checks above, so a request that they refuse doesn't use up one of the day's,
  // whose number depends on the VIP level.
  useUp(*takeOutOf(account).seekHelpDailyTimes, VIP::datas[account.data->getVipLevel()]->HelpTimes,
        Reply::ERROR_TODAY_MAX_SEEK_HELP);
  item->seekHelp = true;
  takeOutOf(account).lastSeekHelpTime = Clock::now();
  // There is one time for each player, not for each item. A second request 10 minutes after the
  // first moves the town's help for both from minute 25 to minute 35, and keeps both listed for
  // friends until then.
  askedForOrderHelp.set(account.id, Clock::now());
  account.notes[kTownHelpsAt] = Clock::now() + kTownTakes;
  reply.orderItem = item;
}

// ---- the town helps if no friend was quicker, and has requests of its own

static void letTheTownHelp(Account& account) {
  // No timer runs for this. The town acts the first time the player's data is fetched after the
  // noted time.
  if (!account.note(kTownHelpsAt) || Clock::now() < account.note(kTownHelpsAt)) return;
  account.notes.erase(kTownHelpsAt);
  askedForOrderHelp.remove(account.id);
  const std::vector<int> helpers = neighboursOfTheDay(account);
  size_t turn = 0;
  const auto items = itemsAskedFor(account);
  // One push covers all the items, and none is sent if friends have already supplied everything.
  if (!items.empty()) sendPush(account, notice(X11309Response::ORDER_HELPED));
  for (const auto& item : items) {
    // The helpers take turns: with two of them, three items go to helpers 0, 1 and 0.
    const Resident& helper = *residentOf(helpers.at(turn++ % helpers.size()));
    supply(*item, helper.id, helper.name);
  }
}

// Gives a neighbour new orders the first time they are looked at each day. Accounts in other roles
// pass through unchanged, so callers can wrap any host in it.
static Account& withOrdersOfToday(Account& account) {
  const std::string dayOfOrders = "orders of the day";
  if (account.role() != Role::neighbour || account.note(dayOfOrders) == today()) return account;
  account.notes[dayOfOrders] = today();
  // Must come before fillOrderList, which only tops the list up and would keep yesterday's orders.
  takeOutOf(account).orders.clear();
  fillOrderList(account);
  // Leaves one open request, so that there is something to help the neighbour with.
  takeOutOf(account).orders.first()->items.last()->seekHelp = true;
  return account;
}

// ---- helping

static void showOrdersOfHost(Account& account, X10512Request& request, X10512Response& reply) {
  need(player(request.targetUserId), X10512Response::ERROR_USER_NOT_FOUND);
  Account& host = needHost(account, request.targetUserId, X10512Response::ERROR_NOT_FAN);
  reply.takeoutOrders = takeOutOf(withOrdersOfToday(host)).orders;
}

// The key holds the viewer's id too, so an ignored request disappears for that player only.
static Key ignoring(const Account& account, int64_t itemUid) { return {"ignored order item", account.id, itemUid}; }

static Ref<PomTakeoutFriendOrderItemBean> asRequestOf(int userId, const Account& viewer,
                                                      const PomTakeoutOrderItemBean& item) {
  const auto request = make<PomTakeoutFriendOrderItemBean>();
  // Copies the fields that both types share; the two lines below add who is asking.
  static_cast<PomTakeoutOrderItemBean&>(*request) = item;
  request->userId = userId;
  request->info = asSeenBy(viewer, {profileOf(userId)}).first();
  return request;
}

// Only the day's two neighbours are listed beside the friends. The other neighbours' requests can be seen on a visit.
static void listRequestsOfFriends(Account& account, X10513Request& request, X10513Response& reply) {
  need(request.pageNum >= 1 && request.pageCount >= 1);
  std::vector<int> askers = neighboursOfTheDay(account);
  for (const auto& asker : askedForOrderHelp.list({.from = Clock::now() - kTownTakes})) askers.push_back(asker.id);
  // Pages count from 1: page 3 with 10 a page starts at place 20 and ends at 29. The product is
  // taken in 64 bits, because large numbers from the request could overflow an int.
  const int64_t first = int64_t(request.pageNum - 1) * request.pageCount;
  int64_t place = 0;
  for (const int id : askers) {
    Account* friendInNeed = id != account.id && follows(account, id) ? playerIfReadable(id) : nullptr;
    if (!friendInNeed) continue;
    for (const auto& item : itemsAskedFor(withOrdersOfToday(*friendInNeed))) {
      // Skipped before `place` advances, so ignored requests leave no gaps in a page.
      if (counted(ignoring(account, item->bean_id))) continue;
      const bool isOnPage = place >= first && place < first + request.pageCount;
      if (isOnPage) reply.friendOrderItems.add(asRequestOf(id, account, *item));
      ++place;
    }
  }
}

// Every refusal has the same code, whether the host, the item or the request is gone. An item that
// someone else has just supplied is refused here, so it can't be paid for twice.
static OpenItem needRequestOf(const Account& account, int hostId, int64_t itemUid) {
  constexpr int isGone = X10514Response::ERROR_ORDER_ITEM_NOT_FOUND;
  const OpenItem asked = needOpenItem(needHost(account, hostId, isGone), itemUid, isGone);
  need(asked.item->seekHelp, isGone);
  return asked;
}

static void helpWithOrder(Account& account, X10514Request& request, X10514Response& reply) {
  const auto [order, item] = needRequestOf(account, request.targetUserId, request.orderItemId);
  useUp(*takeOutOf(account).helpDailyTimes, Statics::TAKEOUT_HELP_MAX, X10514Response::ERROR_TODAY_MAX_HELP);
  need(hasInStock(account, *item), X10514Response::ERROR_NO_ENOUGH_ITEMS);
  pay(account, goodsOf(*item));
  supply(*item, account.id, account.user().nick_name);
  sendPush(request.targetUserId, notice(X11309Response::ORDER_HELPED));
  takeOutOf(account).lastHelpTime = Clock::now();

  Items thanks = drawn(RewardBean::decodeList(Order::datas[order->order_template_id]->AssistReward));
  // Added to the drawn goods: 3 pieces at a price of 20 bring the helper 60 coins.
  thanks.push_back(coins(item->sum * TakeOutRules::priceOfOne(item->type, item->id)));
  reply.rewards = grant(account, thanks).rewards;
  reply.orderItem = item;
}

static void ignoreRequest(Account& account, X10515Request& request, X10515Response&) {
  countUp(ignoring(account, needRequestOf(account, request.targetUserId, request.orderItemId).item->bean_id));
}

// ---- a friend's orders in their older format

static int statusInOlderForm(const PomTakeoutOrderItemBean& item) {
  // Filled wins over asking, and 0 means neither.
  if (item.clear) return TakeoutOrderBean::STATUS_FILLED;
  return item.seekHelp ? TakeoutOrderBean::STATUS_NEED_HELP : 0;
}

// `items`, `status` and `friendsNames` run in parallel: entry i of each describes the same item,
// so all three must grow together.
static Ref<TakeoutOrderBean> inOlderForm(const Account& owner, const PomTakeoutOrderBean& order) {
  using Older = TakeoutOrderBean;
  const auto older = make<Older>();
  older->order_id = order.order_template_id;
  older->user_id = owner.id;
  older->nick_name = owner.user().nick_name;
  older->vehicle_uid = order.vehicle_uid;
  older->expire_time = INT64_MAX;
  older->finish_time = order.send_over;
  older->ap_cost = Order::datas[order.order_template_id]->APCost;
  older->rewards = order.rewards;
  // An order that has arrived still counts as sending until it is collected, because `send_time`
  // stays set.
  older->total_status = order.send_time > 0 ? Older::STATUS_TOTAL_SENDING : Older::STATUS_NOT_FINISH;
  for (const auto& item : order.items) {
    older->items.add(make<RewardBean>(item->type, item->id, item->sum));
    older->status.add(statusInOlderForm(*item));
    older->friendsNames.add(item->assistNickname);
    // Becomes true as soon as one item asks for help.
    older->contain_request |= item->seekHelp;
  }
  return older;
}

static void showOlderOrders(Account& account, GetFriendsTakeoutOrdersRequest& request,
                            GetFriendsTakeoutOrdersResponse& reply) {
  const Account& host = withOrdersOfToday(needHost(account, request.friendId, "互相关注之后，才能给他的外卖帮忙。"));
  for (const auto& order : takeOutOf(host).orders) reply.orders.add(inOlderForm(host, *order));
}

static const Answers orderHelp = {
    serve(askForHelp),    serve(showOrdersOfHost), serve(listRequestsOfFriends),          serve(helpWithOrder),
    serve(ignoreRequest), serve(showOlderOrders),  when(Moment::fetched, letTheTownHelp),
};

}  // namespace game::server
