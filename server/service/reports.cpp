// What the running restaurant reports: meals, combos, popularity, popped bubbles, skills that work by chance, and the
// party.
#include "defs/numbers/monitors.h"
#include "defs/numbers/outcomes.h"
#include "defs/numbers/skills.h"
#include "defs/rows/furniture.h"
#include "defs/rows/global.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/skills.h"
#include "defs/rows/stories.h"
#include "defs/rules/supplies.h"
#include "engine/values/numbers.h"
#include "model/beans/belongings/menu.h"
#include "model/beans/people/user.h"
#include "model/beans/records.h"
#include "model/booking/money.h"
#include "model/girls/staff_bean.h"
#include "model/girls/staff_formulas.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/various.h"
#include "model/rules/dish_stock.h"
#include "protocol/account.h"
#include "protocol/restaurant.h"
#include "server/core/budgets.h"
#include "server/core/new_accounts.h"
#include "server/records/help_received.h"
#include "server/service/service.h"
#include "text/names/general.h"

namespace game::server {

void limitRate(Account& account, const std::string& what, int64_t interval, int burst, int amount, Here here) {
  need(Budget{burst, interval}.spend(account.notes["pace of " + what], amount), textOf(GeneralText::tooFast), here);
}

static bool isPlaced(const StorageFurniture& piece, int type) { return piece.type == type && piece.isPutUp(); }

StorageFurniture& needPlaced(Account& account, int64_t uid, int type, const Reason& why) {
  StorageFurniture& piece = need(account.data->getStorageFurniture(uid), why);
  need(isPlaced(piece, type), why);
  return piece;
}

int tablesOf(const Account& account) {
  return rowsWith(account.data->storageFurnitureList, [](auto& one) { return isPlaced(one, Statics::TYPE_TABLE); })
      .size();
}

int capacityOfCabinets(const Account& account) {
  int room = 0;
  for (const auto& piece : account.data->storageFurnitureList)
    if (piece->type == Statics::TYPE_CONTAINER && piece->useType == StorageFurniture::USE_IN_CAFE)
      room += F_ContainerDef::datas[piece->id]->ContainerCapacity;
  for (const auto& girl : account.data->staffList)
    if (girl->workType != UserStaff::TYPE_REST) room += toInt(skillValue(girl, WorkSkill::moreShelfRoom, 0));
  return room;
}

int roomInCabinets(const Account& account) {
  return std::max(capacityOfCabinets(account) - account.storage().getShelfCapacity(), 0);
}

// ---- guests

static PomCustomer& customerOf(Account& account, int row) {
  GameDataBlock& block = *account.data->baseBlock;
  if (!block.getpomcustom(row, true)) {
    block.customerList.add(make<PomCustomer>());
    block.customerList.last()->resId = row;
  }
  return *block.getpomcustom(row, true);
}

static bool leavesPresent(PomCustomer& guest, const Staff_CustomerBean& row) {
  const int mostADay = GlobalDef::getValue("SERVER_CUSTOMER_PRESENTS_VALUE");
  if (!guest.unlock || !row.dropItem || usesOf(*guest.rewardTimes) >= mostADay) return false;
  if (Random::unit() >= GlobalDef::getValueF("SERVER_CUSTOMER_PRESENT_CHANCE_VALUE")) return false;
  useUp(*guest.rewardTimes, mostADay);
  return true;
}

// Only a guest's favourite dish raises her favour.
static void pleaseGuest(Account& account, const X11501Request& meal, X11501Response& reply) {
  const Staff_CustomerBean& row = needRow(Staff_CustomerDef::datas, meal.customerId, Response::FAILED);
  PomCustomer& guest = customerOf(account, meal.customerId);
  reply.customer = Ref<PomCustomer>(&guest);
  if (row.LikeSweet != meal.dishId) return;
  ++guest.likeSweetTimes;
  useUp(*guest.likeSweetDailyTimes, INT32_MAX);
  guest.favorability =
      std::min(guest.favorability + GlobalDef::getValue("SERVER_CUSTOMER_FAVOUR_VALUE"), int(PellixStatic::FAVOR_MAX));
  if (leavesPresent(guest, row)) reply.rewards = grant(account, RewardList{row.dropItem}).rewards;
}

// ---- meals. Each helping allows one more, but never more at a time than there are tables

// Things that are reported while a guest still eats, and so before her meal. The meal then allows `ofAMeal` more of
// them. Some guests leave earlier, so this is more than one meal brings.
namespace {
struct Advance {
  std::string note;
  int ofAMeal;

  void take(Account& account, const Reason& ifTooMuch) const {
    need(++account.notes[note] <= ofAMeal * tablesOf(account), ifTooMuch);
  }
  void makeUpFor(Account& account) const {
    int64_t& ahead = account.notes[note];
    ahead = std::max<int64_t>(ahead - ofAMeal, 0);
  }
};
const Advance tipsAhead{"tips ahead of their meals", 2};
const Advance pointsAhead{"party points ahead of their meals", 10};  // a meal brings six
}  // namespace

void takeTip(Account& account) { tipsAhead.take(account, Response::FAILED); }

static int64_t& helpingsAllowed(Account& account, int helping) {
  return account.notes["may serve helping " + std::to_string(helping)];
}

// The game draws which guests want more. In the long run the server accepts twice as many as expected, because skills
// raise the chance.
static constexpr int kSure = 100, kLuckiest = 2, kLuckyStreak = 20;

static int64_t& luckWithHelping(Account& account, int helping) {
  return account.notes["luck with helping " + std::to_string(helping)];
}

static void allowHelping(Account& account, int helping) {
  int64_t& allowed = helpingsAllowed(account, helping);
  allowed = std::min<int64_t>(allowed + 1, tablesOf(account));
  int64_t& luck = luckWithHelping(account, helping);
  luck = std::max<int64_t>(luck - kLuckiest * kComboChances.at(size_t(helping - 2)), 0);
}

static void useHelping(Account& account, int helping) {
  need(--helpingsAllowed(account, helping) >= 0, Response::FAILED);
  auto& luck = luckWithHelping(account, helping);
  luck += kSure;
  need(luck <= kLuckyStreak * kSure, Response::FAILED);
}

static void sellMeal(Account& account, X11501Request& meal, X11501Response& reply) {
  static constexpr int64_t quickestMeal = 10 * kSecond;  // on average; a guest eats for 20 seconds
  static constexpr int mealsAtOnce = 4;                  // for each table, at a party
  needPlaced(account, meal.furnitureUid, Statics::TYPE_TABLE);
  limitRate(account, "meals", quickestMeal / tablesOf(account), mealsAtOnce * tablesOf(account));
  // While the guest was eating, a delivery may have used up her portion in the server's cabinets. The game has taken
  // one from the store for it, so here the meal comes from the store.
  need(held(account, Statics::TYPE_STORAGE_DISH, meal.dishId) > 0, Response::FAILED);
  takeDish(account.storage(), meal.dishId, 1);

  const Menu& dish = need(account.data->getMenu(meal.dishId), Response::FAILED);
  reply.coins = Supplies::priceForGuests(dish.getDishPrice(), account.data->dishPricePercent);
  if (reply.coins > 0) grant(account, coins(reply.coins));
  reply.rewards = RewardList();
  reply.customer = make<PomCustomer>();
  if (meal.customerId != -1) pleaseGuest(account, meal, reply);
  allowHelping(account, 2);
  tipsAhead.makeUpFor(account);
  pointsAhead.makeUpFor(account);
  noteGuest(account);
}

static void sellCombo(Account& account, int helping, X11501Response& reply) {
  need(helping >= 2 && helping <= int(kComboCoins.size()), Response::FAILED);
  useHelping(account, helping);
  if (helping < int(kComboCoins.size())) allowHelping(account, helping + 1);
  pointsAhead.makeUpFor(account);
  reply.coins = kComboCoins.at(size_t(helping - 1));
  grant(account, coins(reply.coins));
}

// ---- points. They come in small amounts, and each kind has an upper limit

static constexpr int kPointsBurst = 1000;

static void gainPopularity(Account& account, int points, X11501Response& reply) {
  need(points >= -kMostPointsAtOnce && points <= kMostPointsAtOnce, Response::FAILED);
  constexpr int64_t interval = 200;
  if (points > 0) limitRate(account, "popularity", interval, kPointsBurst, points);
  reply.gp = account.user().gp = std::max(std::min(account.user().gp + points, account.data->getGpLimit()), 0);
  countMoney(account, Statics::TYPE_POPULARITY, points);
}

static int gainFever(Account& account, int points) {
  need(points >= 0 && points <= kMostPointsAtOnce, Response::FAILED);
  constexpr int64_t interval = kSecond / 2;  // allows a party every four minutes at most
  limitRate(account, "fever", interval, kPointsBurst, points);
  return account.data->feverProgress = std::min(account.data->feverProgress + points, kFullFever);
}

static void addFever(Account& account, AddFeverProgressRequest& request, AddFeverProgressResponse&) {
  const Array<int>& points = UpdateUserDataRequest::partyPt;
  need(request.type >= 0 && request.type < points.size());
  gainFever(account, points[request.type]);
}

// ---- bubbles, which show what friends have done

static void popBubble(Account& account, List<Ref<HandleAction>> HandleActionSet::* kind, int64_t uid, Item reward) {
  static constexpr const char* kIsTaken = "这份帮助已经领过了。";
  auto& helps = need(helpReceived.find(account.id), kIsTaken).*kind;
  need(helps.remove(firstRow(helps, [&](auto& help) { return help.uid == uid; })), kIsTaken);
  grant(account, reward);
}

static void bringHelpReceived(Account& account, X10102Response& reply) {
  if (const auto helps = helpReceived.find(account.id)) reply.actions = helps;
}

// ---- skills that work by chance

static void useLuck(Account& account, int64_t staffUid, int skillId) {
  static constexpr int burst = 30;
  UserStaff& girl = needGirl(account, staffUid);
  const UserStaffSkill& skill =
      need(firstRow(girl.skills, [&](auto& one) { return one.templateId == skillId; }), Response::FAILED);
  limitRate(account, "luck", 2 * kSecond, burst);
  if (skillId == ChanceSkill::trainsSpeed) girl.addTrainSpeed(1);
  if (skillId == ChanceSkill::trainsCharm) girl.addTrainCharm(1);
  if (skillId != ChanceSkill::leafletFriendship) return;
  const auto values = needRow(Staff_SkillDef::datas, skillId).getLvProperty(skill.skillLevel);
  grant(account, friendship(toInt(Staff_SkillBean::getValueF(values, 1))));
}

static void takeOutcome(Account& account, X11501Request& request, X11501Response& reply) {
  switch (request.type) {
    case NetSender::mealEaten: return sellMeal(account, request, reply);
    case NetSender::stoveHelped:
      return popBubble(account, &HandleActionSet::kitchenActions, request.furnitureUid, coins(kStoveHelpCoins));
    case NetSender::girlHelped:
      return popBubble(account, &HandleActionSet::staffActions, request.staffUid, friendship(1));
    case NetSender::comboServed: return sellCombo(account, request.combo, reply);
    case NetSender::popularityGained: return gainPopularity(account, request.gp, reply);
    case NetSender::skillFired: return useLuck(account, request.staffUid, request.skillId);
    case NetSender::feverGained: reply.partyValue = gainFever(account, request.partyValue); return;
    default: refuse(Response::ERROR_WRONG_PARAM);
  }
}

// ---- the party. Its length is counted in frames, so its gain is limited by the number of tables and not by time

static const std::string kPartyPoints = "party points left";

static void startParty(Account& account, ResetFeverRequest&, ResetFeverResponse&) {
  static constexpr int pointsOfATable = 50;  // one in 100 ticks; a party has 4,800
  need(account.data->feverProgress >= kFullFever, Response::FAILED);
  account.data->feverProgress = 0;
  account.notes[kPartyPoints] = pointsOfATable * tablesOf(account);
}

static void earnAtParty(Account& account, X11502Request& request, X11502Response& reply) {
  reply.now_coins2 = account.user().coinsPro;
  reply.now_exp2 = account.user().exp2;
  const bool isCoin = request.coins == 1 && request.exp == 0;
  const bool isExp = request.coins == 0 && request.exp == 1;
  static constexpr const char* kIsOver = "派对已经结束了。";
  need(isCoin || isExp, kIsOver);
  need(--account.notes[kPartyPoints] >= 0, kIsOver);
  pointsAhead.take(account, kIsOver);
  grant(account, isCoin ? coins(1) : experience(1));
  if (isCoin) account.data->addRevenue(Revenue::R_DISH, 1);
}

// ---- prepared players

// Fills the cabinets with the player's five most expensive dishes, with as many portions as before.
static void stockForBusiness(Account& account) {
  static constexpr int kinds = 5;
  auto known = rowsWith(account.data->menuList, [&](auto& dish) { return dish.isUnlocked(account.level()); });
  exchangeSort(known, [](auto& a, auto& b) { return a->getDishPrice() > b->getDishPrice(); });
  GameDataStorageBlock& storage = account.storage();
  const int ofEach = storage.getShelfCapacity() / kinds;
  storage.container.clear();
  for (int i = 0; i < kinds; ++i) storage.container.add(make<StorageDish>(known[i]->id, ofEach, account.nextUid()));
}

static void winRegulars(Account& account) {
  static constexpr int favourOfTheLast = 180;
  if (account.role() != Role::settled && account.role() != Role::rich) return;
  const int regulars = account.role() == Role::rich ? Staff_CustomerDef::datas.size() : 3;
  for (int row = 0; row < regulars; ++row) {
    customerOf(account, row).unlock = true;
    customerOf(account, row).favorability = favourOfTheLast * (regulars - row);
  }
  if (account.role() == Role::settled) stockForBusiness(account);
}

static const Answers reports = {
    prepare("regular guests", winRegulars),
    serve(takeOutcome),
    serve(addFever),
    serve(startParty),
    serve(earnAtParty),
    atLogin(bringHelpReceived),
};

}  // namespace game::server
