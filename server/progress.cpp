// New levels, and actions that only the game can see.
#include "defs/numbers/monitors.h"
#include "defs/rows/restaurant.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "model/rules/goal_rules.h"
#include "protocol/restaurant.h"
#include "protocol/tasks.h"
#include "server/service/service.h"
#include "server/town/counters.h"

namespace game::server {

// ---- levels

// Gives the player the counters for this level. They are put up at once, because the game finds a counter by its cell.
static void giveCountersUpTo(int level, Account& account, RestaurantLevelUpResponse& reply) {
  const auto isCounter = [](auto& piece) { return piece.type == Statics::TYPE_VENDING && piece.isPutUp(); };
  const int designs = int(idsOf(Statics::TYPE_VENDING).size());
  const auto due = int(std::ranges::count_if(kCounterLevels, [=](int from) { return from <= level; }));
  for (int counters = countWith(account.data->storageFurnitureList, isCounter); counters < due; ++counters) {
    const Granted granted = grant(account, Item{Statics::TYPE_VENDING, counters % designs});
    StorageFurniture& counter = *granted.furnitures.first();
    counter.useType = StorageFurniture::USE_IN_CAFE;
    counter.tileX = kCounterX;
    counter.tileY = rowOfCounter(counters);
    account.user().vending_sum = account.data->vendingSum = counters + 1;
    reply.furnitures.addAll(granted.furnitures);
    reply.rewards.addAll(granted.rewards);
  }
}

// If the player rises several levels at once, the game asks only for the first one. The next request pays for those
// that were left out.
static void confirmLevel(Account& account, RestaurantLevelUpRequest& request, RestaurantLevelUpResponse& reply) {
  int& rewarded = account.data->lastRewardLevel;
  need(request.thisLevel > rewarded && request.thisLevel <= account.level(), Response::FAILED);
  need(request.lastLevel == request.thisLevel - 1, Response::FAILED);
  RewardList due;
  for (; rewarded < request.thisLevel; ++rewarded) due.addAll(Restaurant::datas[rewarded]->rewards);
  fillIn(reply, grant(account, due));
  giveCountersUpTo(request.thisLevel, account, reply);
}

// ---- actions that the game reports

// Actions that leave no trace on the server. It counts all others itself, and accepts no reports of them.
static constexpr int kSingleActions[] = {
    Monitor::boardsRead,        Monitor::rankingsSeen,   Monitor::randomVisits,        Monitor::visitsNearby,
    Monitor::linesLeftOnVisits, Monitor::picturesShared, Monitor::groupJoined,         Monitor::gameRated,
    Monitor::followedInChat,    Monitor::followedOnBlog, Monitor::tablesClearedByHand, Monitor::pats,
    Monitor::welcomePats,       Monitor::unwelcomePats,
};
static constexpr int kMostMails = 100;

// Returns the highest total that could be true; -1 if this type isn't reported as a total.
static int highestTotal(const Account& account, int monitorType) {
  if (monitorType == Monitor::girlsWithAllStories) return account.data->staffList.size();
  const int pieces = GoalRules::piecesOfOutfit(monitorType);
  return pieces > 0 ? pieces : -1;
}

static bool isCredible(const Account& account, const X11201Request& report) {
  if (report.statisticsType == Statics::MTYPE_DOTYPE_MAXVALUE)
    return report.value >= 0 && report.value <= highestTotal(account, report.type);
  if (report.statisticsType != Statics::MTYPE_DOTYPE_ADD) return false;
  if (report.type == Monitor::invitationsAnswered || report.type == Monitor::applicationsAccepted)
    return report.value >= 1 && report.value <= kMostMails;
  return report.value == 1 && std::ranges::count(kSingleActions, report.type) > 0;
}

static void takeReport(Account& account, X11201Request& request, X11201Response&) {
  constexpr int64_t interval = kSecond / 2;
  constexpr int inARow = 200;
  if (request.isCombo()) return;
  need(isCredible(account, request), Response::FAILED);
  const bool addsUp = request.statisticsType == Statics::MTYPE_DOTYPE_ADD;
  limitRate(account, "deed " + std::to_string(request.type), interval, inARow, addsUp ? request.value : 1);
}

static const Answers progress = {serve(confirmLevel), serve(takeReport)};

}  // namespace game::server
