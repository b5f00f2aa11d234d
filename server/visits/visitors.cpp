// Who has visited a player's restaurant. Two neighbours come every day, and do what friends do.
#include "common/tool.h"
#include "defs/numbers/unlock_levels.h"
#include "defs/reading/cells.h"
#include "defs/rows/furniture.h"
#include "model/beans/lists.h"
#include "model/beans/messages/mail.h"
#include "model/beans/people/user.h"
#include "protocol/account.h"
#include "protocol/pushes.h"
#include "protocol/visits.h"
#include "server/core/relations.h"
#include "server/kitchen/cooking.h"
#include "server/mail/mail.h"
#include "server/records/help_received.h"
#include "server/service/posts.h"
#include "server/visits/hosts.h"

namespace game::server {

static const Shared<VisitorListBean> visitorLists("visitors");

void noteVisit(Account& host, int visitorId) {
  constexpr int remembered = 30;
  VisitorListBean& visitors = visitorLists.findOrAdd(host.id);
  if (!visitors.isVisitedToday(visitorId, startOfDay(today()), INT64_MAX)) ++host.user().visitor_count;
  visitors.add(visitorId, Clock::now());
  visitors.cut(remembered);
  pushVisitorNotice(host);
}

void pushVisitorNotice(const Account& host) { sendPush(host, notice(X11309Response::VISITOR)); }

// Newest last: the game reverses the list.
Ref<VisitorListBean> visitorsOf(int hostId) {
  const auto shown = make<VisitorListBean>();
  if (const auto visitors = visitorLists.find(hostId))
    for (int i = 0; i < visitors->userDatas.size(); ++i)
      if (hasAccount(visitors->userDatas[i])) shown->add(visitors->userDatas[i], visitors->visitTime[i]);
  return shown;
}

void leaveBubble(const Account& host, const Ref<HandleAction>& help) {
  if (host.isOfTheTown()) return;
  HandleActionSet& bubbles = helpReceived.findOrAdd(host.id);
  for (auto kind : {bubbles.kitchenActions, bubbles.staffActions})
    removeAllWith(kind, [&](auto& earlier) { return earlier.type == help->type && earlier.uid == help->uid; });
  bubbles.addRec(help);
  pushVisitorNotice(host);
}

// ---- the neighbours

static Ref<StorageFurniture> pieceInUse(const Account& owner, int type, auto fits) {
  return firstRow(owner.data->storageFurnitureList,
                  [&](auto& piece) { return piece.type == type && piece.isPutUp() && fits(piece); });
}

static void lendAHand(const Account& host, int atStove, int withGirl) {
  if (const auto stove = pieceInUse(host, F_KitchenDef::type, [](auto&) { return true; }))
    leaveBubble(host, make<HandleAction>(HandleAction::HANDLE_KITCHEN, atStove, host.id, stove->uid));
  const auto waits = [](auto& girl) { return girl.workType == UserStaff::TYPE_WAITER; };
  if (const auto girl = firstRow(host.data->staffList, waits))
    leaveBubble(host, make<HandleAction>(HandleAction::HANDLE_STAFF, withGirl, host.id, girl->uid));
}

// Returns whether a girl went. Girls who work in their own restaurant stay there.
static bool sendWorker(Account& neighbour, Account& host) {
  const List<Ref<PomWork>> taken = worksAt(host.id);
  const auto counter = pieceInUse(host, Statics::TYPE_VENDING, [&](auto& piece) {
    return !anyWith(taken, [&](auto& work) { return work.furniture_y == piece.tileY; });
  });
  const auto girl = firstRow(neighbour.data->staffList,
                             [](auto& one) { return isAtHome(one) && !UserStaff::isInShopWork(one.workType); });
  if (!counter || !girl || host.level() < PellixStatic::LOCK_LV_DOWORK) return false;
  applyAtCounter(neighbour, *girl, host, *counter);
  return true;
}

// Players only give packs in return. So a neighbour begins now and then, once the player has pocket money for an
// answer.
static void bringGiftNowAndThen(const Account& giver, const Account& host) {
  constexpr int daysApart = 5;
  if (host.level() < PellixStatic::LOCK_LV_DOWORK || (host.id + today()) % daysApart != 0) return;
  const Ref<Mail> pack = mailFrom(giver, Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND, giver.user().nick_name + "送你一份礼物",
                                  "家里新做的糖果，分给店员们尝尝吧。");
  pack->attachment->reward = countedRewards("32_4_1");
  Batch().book([&] { sendLetter(giver, host, pack); });  // the player's mailbox may be full
}

// Neighbours don't come on a player's first day, when there is enough that is new.
static void letNeighboursLookIn(Account& host) {
  const std::vector<int> callers = neighboursOfTheDay(host);
  if (callers.empty() || !lastDayOf(host) || std::ranges::any_of(callers, [&](int id) { return hasBlocked(host, id); }))
    return;
  for (const int caller : callers) {
    noteVisit(host, caller);
    ++host.user().like_sum;
  }
  lendAHand(host, callers[0], callers[1]);
  bringGiftNowAndThen(*player(callers[1]), host);
  Account& giver = *player(callers[0]);
  if (today() % 2 == 0 || !sendWorker(giver, host)) deliverFlowers(giver, host, 1);
}

static void prepareVisitors(Account& account) {
  if (account.role() != Role::settled && account.role() != Role::rich) return;
  for (const int neighbour : {13, 21, 16, 12}) noteVisit(account, neighbour);
}

static const Answers visitorAnswers = {
    serve([](Account& account, GetRecentVisitRequest&, GetRecentVisitResponse& reply) {
      reply.userList = visitorsOf(account.id);
      reply.visitorCount = account.user().visitor_count;
      if (const auto helps = helpReceived.find(account.id)) reply.actions = helps;
      reply.adjustHelpList = helpWithHeatFor(account);
    }),
    atLogin([](Account& account, X10102Response& reply) { reply.visitor = visitorsOf(account.id); }),
    when(Moment::newDay, [](Account& host) { guarded("the neighbours' visit", [&] { letNeighboursLookIn(host); }); }),
    when(Moment::deleted, [](Account& account) { visitorLists.remove(account.id); }),
    prepare("visitors", prepareVisitors),
};

}  // namespace game::server
