// Drawing girls: what a draw costs, and what it gives.
#include "protocol/recruitment.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/draws.h"
#include "defs/rows/global.h"
#include "defs/rows/shops.h"
#include "defs/rows/staff.h"
#include "model/beans/counters.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/activity.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/tasks.h"
#include "model/rules/draw_kind.h"
#include "server/answers.h"
#include "server/core/chance.h"

namespace game::server {

// ---- whether the pool is open

static bool opensPool(const PomActive& activity, int group) {
  return activity.isShow && activity.hasExPool && activity.exPoolId == group &&
         activity.activeStartTime <= Clock::now() && Clock::now() <= activity.activeEndTime;
}

static bool isPoolOpenFor(const Account& account, DrawKind kind) {
  if (!kind.isEvent()) return true;
  const int single = kind.type - kind.isTen();
  const int group = PoolTypeDef::getPoolTypeBeanGroup(single);
  return PoolTypeDef::isOpenByTable(single) ||
         anyWith(account.data->taskBlock->actives, [=](auto& activity) { return opensPool(activity, group); });
}

// ---- paying

static void useFreeDraw(GameData& data, DrawKind kind) {
  if (kind.type == DrawKind::CRYSTALS_1) {
    need(DrawKind::untilFreeCrystalDraw(data, Clock::now()) < 0, RecruitResponse::ERROR_100);
    data.lastFreeCrystalsRollTime = Clock::now();
    return;
  }
  need(kind.type == DrawKind::COINS_1, RecruitResponse::ERROR_100);
  useUp(*data.freeCoinRollTimes, PellixStatic::FREE_COINS_ROLL_ONE_TIMES, RecruitResponse::ERROR_DAILY_TIMES);
  need(data.todayFreeCoinRollCD + PellixStatic::FREE_COINS_ROLL_ONE_CD < Clock::now(), RecruitResponse::ERROR_100);
  data.todayFreeCoinRollCD = Clock::now();
}

static void payTickets(Account& account, DrawKind kind) {
  const Item tickets{Statics::TYPE_CONSUMABLE, DrawKind::kTicket, kind.draws()};
  need(kind.takesTickets(), Response::FAILED);
  need(held(account, tickets.type, tickets.id) >= tickets.count, RecruitResponse::ERROR_102);
  pay(account, tickets);
}

// The request also says how much money the player has. This isn't checked: while guests are paying, the two sides
// seldom have the same number.
static void payForDraw(Account& account, DrawKind kind, int agreedPrice) {
  const int currency = kind.costsCoins() ? Statics::TYPE_COINS : Statics::TYPE_CRYSTALS;
  const int price = PoolTypeDef::getActualPrice(kind.type);
  needPriceAsRead(agreedPrice, price, kSaleIsOver);
  need(held(account, currency) >= price, Response::FAILED);
  payPrice(account, currency, price);
}

// ---- the prizes

static bool hasGirl(const GameData& data, int id) {
  return anyWith(data.staffList, [=](auto& girl) { return girl.id == id; });
}

static Item oneOf(const RewardList& prizes) {
  const RewardBean& prize = *prizes[Random::range(0, prizes.size())];
  return {prize.type, prize.id, prize.finalSum};
}

static Item prizeOfRow(const PoolPrizeBean& row) { return oneOf(row.prizesAt(Clock::now())); }

// Returns a girl from this row for a guaranteed draw. If the player already has her, a new girl of the same rarity
// takes her place, as long as the pool has one.
static Item guaranteedGirl(const GameData& data, const PoolPrizeBean& row) {
  const Item drawn = prizeOfRow(row);
  if (!hasGirl(data, drawn.id)) return drawn;
  RewardList newGirls;
  for (const auto& other : PoolPrizeDef::ofPool(row.grounp))
    for (const auto& prize : other->prizesAt(Clock::now()))
      if (prize->type == Statics::TYPE_STAFF && StaffDef::getRare(prize->id) == StaffDef::getRare(drawn.id) &&
          !hasGirl(data, prize->id))
        newGirls.add(prize);
  return newGirls.empty() ? drawn : oneOf(newGirls);
}

// Draws the prizes. `RareStaff` is the rarity that a pool guarantees: once in ten draws at a time, and in every tenth
// single draw.
static Items drawPrizes(GameData& data, DrawKind kind, const PoolTypeBean& pool) {
  const auto rows = PoolPrizeDef::ofPool(pool.grounp);
  const auto keepsPromise = [&](const PoolPrizeBean& row) { return row.holdsGirlsFrom(pool.RareStaff); };
  bool isOwed = pool.RareStaff > 0 && (kind.isTen() || kind.drawsBeforeGuarantee(data) < 1);
  Items prizes;
  for (int left = kind.draws(); left > 0; --left) {
    const bool isGuaranteed = isOwed && left == 1;
    const PoolPrizeBean& row = *rowByWeight(isGuaranteed ? rowsWith(rows, keepsPromise) : rows, &PoolPrizeBean::Weight);
    prizes.push_back(isGuaranteed ? guaranteedGirl(data, row) : prizeOfRow(row));
    isOwed = isOwed && !keepsPromise(row);
  }
  return prizes;
}

static bool isFirstFreeDraw(const GameData& data, DrawKind kind) {
  return (kind.costsCoins() ? data.todayFreeCoinRollCD : data.lastFreeCrystalsRollTime) == 0;
}

// Whether the first free draw of a new player is repeated, because its prize is disappointing. That is a girl whom the
// player already has from the tutorial, or no girl at all in a draw for crystals.
static bool isPoorWelcome(const GameData& data, DrawKind kind, const Item& prize) {
  return prize.type == Statics::TYPE_STAFF ? hasGirl(data, prize.id) : !kind.costsCoins();
}

static Items drawForNewcomer(GameData& data, DrawKind kind, const PoolTypeBean& pool) {
  constexpr int patience = 100;  // the pool may have no new girl
  Items prizes = drawPrizes(data, kind, pool);
  for (int again = 0; again < patience && isPoorWelcome(data, kind, prizes.front()); ++again)
    prizes = drawPrizes(data, kind, pool);
  return prizes;
}

// A girl who has been added to the staff is listed only by her record. One for whom there was no room is listed like
// any item that was mailed.
static void listPrizes(const Granted& granted, RecruitResponse& reply) {
  reply.userStaffs = granted.staffs;
  for (const auto& reward : granted.rewards) {
    if (reward->type == Statics::TYPE_STAFF && reward->addStorageSuccess) continue;
    if (reward->addStorageSuccess) reply.addStorageList.add(reply.rewards.size());
    reply.rewards.add(reward);
  }
}

static RewardList grantDrawExtras(Account& account, DrawKind kind) {
  if (kind.costsCoins()) return {};
  const Items extras = costsOf(countedRewards(GlobalDef::getValueString("SERVER_DRAW_EXTRA_VALUE")));
  return grant(account, times(extras, kind.draws())).rewards;
}

// ---- the answer

// If the draw fails, the game takes its money from these fields.
static void fillInMoney(Account& account, RecruitResponse& reply) {
  reply.coins = int(std::min<int64_t>(held(account, Statics::TYPE_COINS), INT_MAX));
  reply.boughtCrystals = account.data->getBoughtCrystals();
  reply.rewardCrystals = account.data->getRewardCrystals();
  reply.friendship = account.user().friendship;
}

static void recruit(Account& account, RecruitRequest& request, RecruitResponse& reply) {
  GameData& data = *account.data;
  const DrawKind kind{request.type};
  fillInMoney(account, reply);
  need(kind.exists() && !(request.isFree && request.subItem), Response::FAILED);
  need(isPoolOpenFor(account, kind), "这期召唤已经结束了，去看看别的吧。");
  need(roomFor(account, Statics::TYPE_STAFF) > 0, "店员已经住满了，先扩大上限吧。");
  const PoolTypeBean& pool = needRow(PoolTypeDef::datas, kind.type, Response::FAILED);
  const bool isWelcome = request.isFree && isFirstFreeDraw(data, kind);
  const Items prizes = isWelcome ? drawForNewcomer(data, kind, pool) : drawPrizes(data, kind, pool);

  if (request.isFree)
    useFreeDraw(data, kind);
  else if (request.subItem)
    payTickets(account, kind);
  else
    payForDraw(account, kind, request.agreedPrice);
  kind.advanceGuarantee(data);

  listPrizes(grant(account, prizes, IfFull::mailWhole), reply);
  reply.hiddenRewards = grantDrawExtras(account, kind);
  reply.isFree = request.isFree;
  reply.subItem = request.subItem;
  reply.coinsFreeTimes = usesOf(*data.freeCoinRollTimes);
  reply.coinsFreeCD = data.todayFreeCoinRollCD;
  fillInMoney(account, reply);
}

static const Answers recruitment = {serve(recruit)};

}  // namespace game::server
