// The nameless visitor (神秘访客). She has one order at a time, and rests after it.
#include "defs/rows/global.h"
#include "defs/rows/shops.h"
#include "defs/rules/formulas.h"
#include "model/player/blocks/tasks.h"
#include "protocol/tasks.h"
#include "server/tasks/goals.h"

namespace game::server {

static PomSecretOrder& orderOf(Account& account) { return *tasksOf(account).secretOrder; }
static int64_t visitorMinutes(const char* key) { return Clock::now() + GlobalDef::getValue(key) * kMinute; }

// Draws an order by weight. If there is another one, the last order doesn't come again. Null if the player's level is
// too low for any.
static Ref<MysticThreadDefBean> drawOrder(Account& account) {
  auto rows = rowsWith(MysticThreadDef::datas, [&](auto& row) { return row.UnlockLv <= account.level(); });
  if (rows.size() > 1) rows.remove(MysticThreadDef::getMysticThread(orderOf(account).resId));
  Ref<MysticThreadDefBean> chosen;
  int weights = 0;
  for (const auto& row : rows) {
    weights += row->Weight;
    if (Random::range(0, weights) < row->Weight) chosen = row;
  }
  return chosen;
}

// Gives the visitor an order whose time has come, so that the game lets her call the player.
static void letVisitorArrive(Account& account) {
  PomSecretOrder& order = orderOf(account);
  if (order.resId >= 0) return;
  if (const auto row = drawOrder(account)) {
    order.resId = row->Id;
    order.refreshTime = Clock::now();
  }
}

static void makeOrder(Account& account) {
  PomSecretOrder& order = orderOf(account);
  order.resId = need(drawOrder(account), Response::ERROR_RES).Id;
  order.show = true;
  order.refreshTime = visitorMinutes("SERVER_MYSTICTHREAD_OFFER_VALUE");
}

static void letVisitorRest(Account& account) {
  orderOf(account).show = false;
  orderOf(account).refreshTime = visitorMinutes("SERVER_MYSTICTHREAD_REST_VALUE");
}

static void sendOrder(Account& account, X11220Request&, X11220Response& reply) {
  if (orderOf(account).resId >= 0 && Clock::now() >= orderOf(account).refreshTime) makeOrder(account);
  reply.secretOrder = tasksOf(account).secretOrder;
}

static void refuseOrder(Account& account, X11221Request&, X11221Response& reply) {
  need(orderOf(account).show, "神秘访客已经离开了。");
  letVisitorRest(account);
  reply.secretOrder = tasksOf(account).secretOrder;
}

static void deliverOrder(Account& account, X11222Request& request, X11222Response& reply) {
  const PomSecretOrder& order = orderOf(account);
  need(order.show, X11222Response::ERROR_101);
  need(order.resId == request.resId && Clock::now() < order.refreshTime, X11222Response::ERROR_100);
  const MysticThreadDefBean& row = need(MysticThreadDef::getMysticThread(order.resId), Response::ERROR_RES);
  pay(account, row.threadItems);
  for (const auto& item : row.threadItems) reply.costItems.add(make<PomItem>(item->type, item->id, item->finalSum));
  reply.rewards = grant(account, row.rewards).rewards;
  letVisitorRest(account);
  reply.secretOrder = tasksOf(account).secretOrder;
}

static void endVisitorsRest(Account& account, X11223Request&, X11223Response& reply) {
  const PomSecretOrder& order = orderOf(account);
  need(order.resId >= 0 && !order.show && Clock::now() < order.refreshTime, X11223Response::ERROR_100);
  const int price = FormulaHandle::get_NeedCrystal_Secret(order.refreshTime - Clock::now());
  reply.costPrice = payPrice(account, Statics::TYPE_CRYSTALS, price);
  makeOrder(account);
  reply.secretOrder = tasksOf(account).secretOrder;
}

static const Answers visitor = {
    serve(sendOrder),
    serve(refuseOrder),
    serve(deliverOrder),
    serve(endVisitorsRest),
    when(Moment::fetched, forPlayers(letVisitorArrive)),
};

}  // namespace game::server
