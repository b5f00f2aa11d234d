// Batches on stoves: beginning, heating, hurrying or giving up, and taking them out.
#include "server/kitchen/cooking.h"

#include "defs/numbers/skills.h"
#include "defs/rows/global.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/skills.h"
#include "defs/rules/cooking.h"
#include "defs/rules/formulas.h"
#include "engine/values/numbers.h"
#include "model/beans/lists.h"
#include "model/girls/girl_care.h"
#include "model/girls/staff_bean.h"
#include "model/girls/staff_formulas.h"
#include "model/player/blocks/storage.h"
#include "model/rules/stove_rules.h"
#include "protocol/account.h"
#include "protocol/kitchen.h"
#include "server/core/relations.h"
#include "server/records/heat_help.h"
#include "server/service/posts.h"
#include "server/visits/hosts.h"

namespace game::server {

// ---- a cook's skills

using SkillsUsed = List<Ref<UserStaffSkillTouch>>;

static void noteUse(const UserStaff& cook, int skill, SkillsUsed& used) {
  const auto use = make<UserStaffSkillTouch>();
  use->staffUid = cook.uid;
  use->skillId = skill;
  use->isTouch = true;
  used.add(use);
}

// Whether the skill works this time. The first value of such a skill is its chance.
static bool isLucky(const Ref<UserStaff>& cook, int skill, SkillsUsed& used) {
  if (Random::unit() >= skillValue(cook, skill, 0)) return false;
  noteUse(*cook, skill, used);
  return true;
}

// ---- a batch

static CookingSequence& needBatch(Account& account, int64_t uid, const Reason& why) {
  return need(account.data->getCookingSequence(uid), why);
}

static bool isCooked(const CookingSequence& batch) {
  return batch.isStateFinish() || Clock::now() >= batch.getFinishTime();
}

static Ref<CookingSequence> putOnStove(Account& account, const Menu& dish, const UserStaff& cook, int64_t stoveUid) {
  const auto batch = make<CookingSequence>(dish.id, cook.uid, stoveUid, dish.star, Clock::now(), 0, 0,
                                           cook.getCook(true), kComboRateOfBatch, false);
  batch->uid = account.nextUid();
  batch->speed = float(cook.getSpeed(true));
  batch->endTime = batch->getFinishTime();
  batch->nextAdjustTime = Clock::now();
  batch->randomSum = Random::range(FormulaHandle::takeMenu_BaseCountLowLimit(0, dish.id, dish.star, 0, 0),
                                   FormulaHandle::takeMenu_BaseCountUpLimit(0, dish.id, dish.star, 0, 0) + 1);
  account.data->addCookSequence(batch);
  return batch;
}

static void finishNow(CookingSequence& batch) {
  batch.status = CookingSequence::DISH_DONE;
  batch.endTime = std::min(batch.endTime, Clock::now());
}

// ---- beginning

bool isKitchenFree(const GameData& data, const UserStaff& cook, int64_t stoveUid) {
  return !anyWith(data.cookSequenceList, [&](auto& job) {
    return job.furnitureUid == stoveUid || (job.staffUid == cook.uid && !isCooked(job));
  }) && !anyWith(data.dishUpgradeSequenceList, [&](auto& job) {
    return job.kitchenUid == stoveUid || (job.staffUid == cook.uid && !job.isStateFinish());
  });
}

static void useCookingSkills(const Ref<UserStaff>& cook, CookingSequence& batch, SkillsUsed& used) {
  using namespace WorkSkill;
  batch.isNoCost = isLucky(cook, needsNoIngredients, used);
  batch.saveMatMultiple = isLucky(cook, savesIngredients, used) ? 1 - skillValue(cook, savesIngredients, 1) : 1;
  if (isLucky(cook, multipliesBatch, used)) batch.addDishMultiple = skillValue(cook, multipliesBatch, 1);
  for (const int skill : {addsPortions, addsPortionsToo})
    if (isLucky(cook, skill, used)) batch.addDish += toInt(skillValue(cook, skill, 1));
  if (cook->instantaneousCookingTimes < 1) return;
  --cook->instantaneousCookingTimes;
  batch.isMoment = true;
  finishNow(batch);
  noteUse(*cook, WorkSkill::instantCooking, used);
}

// The player must have all ingredients, even if the cook's skill then saves some of them.
static void useIngredients(Account& account, const CookingSequence& batch) {
  for (Item item : costsOf(MenuDef::datas[batch.dishId]->materials)) {
    need(held(account, item.type, item.id) >= item.count, CookingResponse::ERROR_NO_MATERIAL);
    item.count -= toInt(float(item.count) * savedShareOf(batch.saveMatMultiple));
    if (!batch.isNoCost && item.count > 0) pay(account, item);
  }
}

static void beginCooking(Account& account, CookingRequest& request, CookingResponse& reply) {
  using Reply = CookingResponse;
  const CookingSequence& wish = need(request.sequence);
  Menu& dish = need(account.data->getMenu(wish.dishId), Reply::ERROR_MENU_LOCK);
  need(dish.isUnlocked(account.level()), Reply::ERROR_MENU_LOCK);
  const Ref<UserStaff> cook = account.data->getStaff(wish.staffUid);
  need(need(cook, Reply::ERROR_NO_STAFF).isCooker(), Reply::ERROR_NOT_COOK);
  needPlaced(account, wish.furnitureUid, Statics::TYPE_KITCHEN, Reply::ERROR_NOT_COOK);
  need(isKitchenFree(*account.data, *cook, wish.furnitureUid), Reply::ERROR_108);
  need(cook->getCook(true) >= dish.getTakeNeedCook(), Reply::ERROR_LOW_COOK_ATTR);
  need(cook->getEnergy(Clock::now()) >= float(dish.getDishApCost()), Reply::ERROR_NO_AP);

  const Ref<CookingSequence> batch = putOnStove(account, dish, *cook, wish.furnitureUid);
  useCookingSkills(cook, *batch, reply.skillTouchList);
  useIngredients(account, *batch);
  tire(*account.data, *cook, float(dish.getDishApCost()));
  reply.uid = batch->uid;
  reply.sequence = batch;
  reply.categorey = account.storage().materialCategory;
  reply.energy = cook->energy;
}

// ---- the heat

static int64_t pauseAfterHeating(const CookingSequence& batch) {
  const List<int>& pauses = MenuDef::datas[batch.dishId]->interval[batch.star - 1];
  return pauses[std::min(batch.adjustTimes, pauses.size()) - 1] * kSecond;
}

// The game sets the heat for the first time by itself, also for a batch that was finished at once.
static void setHeat(Account& account, X10906Request& request, X10906Response& reply) {
  constexpr int64_t clocksDiffer = 2 * kSecond;
  CookingSequence& batch = needBatch(account, request.seqUid, X10906Response::ERROR_100);
  need(!isCooked(batch) || (batch.isMoment && batch.adjustTimes == 0), X10906Response::ERROR_101);
  need(batch.adjustTimes < MenuDef::getTempMaxCount(batch.dishId, batch.star) &&
           Clock::now() + clocksDiffer >= batch.nextAdjustTime,
       X10906Response::ERROR_102);
  ++batch.adjustTimes;
  batch.nextAdjustTime = Clock::now() + pauseAfterHeating(batch);
  reply.seq = Ref<CookingSequence>(&batch);
  reply.skillTouchList = SkillsUsed();

  const Ref<UserStaff> cook = account.data->getStaff(batch.staffUid);
  if (!isLucky(cook, WorkSkill::sharesEnergy, reply.skillTouchList)) return;
  for (const auto& girl : account.data->staffList)
    if (isAtStove(*girl)) girl->addEnergy(std::trunc(skillValue(cook, WorkSkill::sharesEnergy, 1)));
}

// A friend sets the heat. This adds a portion, and uses up none of the owner's own turns. Each batch takes one such
// help, but a stranger's doesn't keep out players who are close to the owner.
static void helpWithHeat(Account& helper, X10909Request& request, X10909Response& reply) {
  constexpr int remembered = 30;
  need(request.friendUserId != helper.id);
  Account& owner = needAccount(request.friendUserId);
  need(!hasBlocked(owner, helper.id), "这锅甜品现在不用帮忙。");
  CookingSequence& batch = needBatch(owner, request.seqUid, "这锅甜品已经做好了。");
  need(!isCooked(batch), "这锅甜品已经做好了。");
  need(!anyWith(heatHelps.list({"at", owner.id}, {.from = startOfDay(today())}),
                [&](auto& help) { return help.helper_id == helper.id; }),
       X10909Response::ERROR_101);
  const Ref<PomAdjustHelp> before = heatHelps.find({owner.id, batch.uid});
  need(!before || losesPlaceTo(owner, before->helper_id, helper.id), X10909Response::ERROR_100);
  useUp(*helper.data->adjustHelpTimes, GlobalDef::getValue("HEAT_HELPS_VALUE"));

  PomAdjustHelp& help = heatHelps.findOrAdd({owner.id, batch.uid});
  help.id = heatHelps.nextId();
  help.createTime = Clock::now();
  help.user_id = owner.id;
  help.helper_id = helper.id;
  help.seq_uid = batch.uid;
  help.addDish = ++batch.addDish;
  heatHelps.keepOnly({"at", owner.id}, remembered);
  pushVisitorNotice(owner);
  reply.rewardList = grant(helper, friendship(GlobalDef::getValue("SERVER_HEAT_HELP_FRIENDSHIP_VALUE"))).rewards;
}

List<Ref<PomAdjustHelp>> helpWithHeatFor(const Account& account) {
  List<Ref<PomAdjustHelp>> helps;
  for (const auto& batch : account.data->cookSequenceList)
    if (const auto help = heatHelps.find({account.id, batch->uid})) helps.add(help);
  return helps;
}

static void bringHelpWithHeat(Account& account, X10102Response& reply) {
  reply.adjustHelpList = helpWithHeatFor(account);
}

// ---- ending a batch early

static void hurryCooking(Account& account, ImmediatelyCompleteCookingRequest& request,
                         ImmediatelyCompleteCookingResponse& reply) {
  CookingSequence& batch = needBatch(account, request.sequenceUid, "这锅甜品已经收走了。");
  need(!isCooked(batch), "这锅甜品已经做好了。");
  const int cost = hourglassesFor(batch.getFinishTime() - Clock::now());
  need(held(account, Statics::TYPE_CONSUMABLE, kHourglass) >= cost, Response::ERROR_NO_ENOUGH_ITEMS);
  pay(account, Item{Statics::TYPE_CONSUMABLE, kHourglass, cost});
  reply.costItem = make<PomItem>(Statics::TYPE_CONSUMABLE, kHourglass, cost);
  batch.adjustTimes = MenuDef::getTempMaxCount(batch.dishId, batch.star);
  finishNow(batch);
}

static void giveUpCooking(Account& account, CancelCookingRequest& request, CancelCookingResponse&) {
  need(account.data->removeCookSequence(request.sequenceUid), "这锅甜品已经收走了。");
}

// ---- taking it out

static void confirmCooked(Account& account, X10907Request& request, X10907Response& reply) {
  CookingSequence& batch = needBatch(account, request.seqUid, X10907Response::ERROR_100);
  reply.timeLeft = isCooked(batch) ? 0 : batch.getFinishTime() - Clock::now();
  need(isCooked(batch), X10907Response::ERROR_101);
  finishNow(batch);
}

static Ref<StorageDish> dishesOf(const CookingSequence& batch, int64_t uid, int portions) {
  return make<StorageDish>(batch.dishId, uid, -1, portions, batch.baseRate, batch.cook, 0, batch.comboRate, false);
}

int stowDishes(Account& account, const StorageDish& dishes) {
  const int keptBack = account.data->dishToContainerOn ? 0 : int(roomFor(account, Statics::TYPE_STORAGE_DISH));
  const auto shelved = make<StorageDish>(dishes);
  shelved->uid = account.nextUid();
  shelved->sum = std::clamp(dishes.sum - keptBack, 0, roomInCabinets(account));
  const auto stored = make<StorageDish>(dishes);
  stored->sum = dishes.sum - shelved->sum;
  if (shelved->sum > 0) account.storage().addShelfDish(shelved);
  if (stored->sum == 0) return shelved->sum;
  need(stored->sum <= roomFor(account, Statics::TYPE_STORAGE_DISH), Response::ERROR_NO_STORAGE_SPACE);
  account.storage().addStorageDish(stored);
  return shelved->sum;
}

namespace {
struct Harvest {
  int portions = 0;
  int menuExp = -1;  // the dish's new experience; -1 if it hasn't gained any
};
}  // namespace

static Harvest takeOut(Account& account, const Ref<CookingSequence>& batch) {
  need(isCooked(need(batch, X10907Response::ERROR_100)), X10907Response::ERROR_101);
  const Ref<UserStaff> cook = account.data->getStaff(batch->staffUid);
  Menu& dish = need(account.data->getMenu(batch->dishId));
  Harvest harvest;
  harvest.portions = portionsOf(batch, cook);
  stowDishes(account, *dishesOf(*batch, batch->uid, harvest.portions));
  const bool earnsPoint = harvest.portions >= portionsForPoint(dish.id, dish.star, cook);
  if (earnsPoint && dish.star < Menu::MAX_STAR && !dish.isExpFull()) harvest.menuExp = ++dish.exp;
  grant(account, experience(dish.getDishExp()));
  account.data->removeCookSequence(batch->uid);
  return harvest;
}

template <class Reply>
static void takeOutFor(Reply& reply, Account& account, const Ref<CookingSequence>& batch) {
  const int shelvedBefore = account.storage().getShelfCapacity();
  const Harvest harvest = takeOut(account, batch);
  reply.shelved = account.storage().getShelfCapacity() - shelvedBefore;
  reply.dish = dishesOf(*batch, batch->uid, harvest.portions);
  reply.menuExp = harvest.menuExp;
}

static void collectBatch(Account& account, X10908Request& request, X10908Response& reply) {
  reply.seq = account.data->getCookingSequence(request.seqUid);
  takeOutFor(reply, account, reply.seq);
  reply.dishToContainer = account.data->dishToContainerOn;
}

// Like collectBatch(), but finds the batch by its stove.
static void moveBatch(Account& account, MoveDishRequest& request, MoveDishResponse& reply) {
  takeOutFor(reply, account, account.data->getCookingSequenceByKitchen(request.furnitureUid));
  reply.container = account.storage().container;
}

static void listStoveJobs(Account& account, X10911Request&, X10911Response& reply) {
  reply.c_seqList = account.data->cookSequenceList;
  reply.du_seqList = account.data->dishUpgradeSequenceList;
}

// ---- stoves of neighbours and prepared players

// Lets the cook at index `place` make the most expensive dish that she can, without using ingredients.
static Ref<CookingSequence> cookForShow(Account& account, int place) {
  const auto cooks = rowsWith(account.data->staffList, [](auto& girl) { return girl.isCooker(); });
  if (place >= cooks.size()) return nullptr;
  const UserStaff& cook = *cooks[place];
  if (!isKitchenFree(*account.data, cook, cook.furnitureUid)) return nullptr;
  Ref<Menu> best;
  for (const auto& dish : account.data->menuList) {
    if (!dish->isUnlocked(account.level()) || dish->getTakeNeedCook() > cook.getCook(true)) continue;
    if (!best || dish->getDishPrice() > best->getDishPrice()) best = dish;
  }
  return best ? putOnStove(account, *best, cook, cook.furnitureUid) : nullptr;
}

static void lightPreparedStoves(Account& account) {
  if (account.role() != Role::settled) return;
  cookForShow(account, 0);
  if (const auto ready = cookForShow(account, 1)) finishNow(*ready);
}

static void keepNeighbourCooking(Account& account) {
  if (account.role() != Role::neighbour) return;
  auto& batches = account.data->cookSequenceList;
  if (!batches.empty() && !isCooked(*batches.first())) return;
  batches.clear();
  cookForShow(account, 0);
}

static const Answers cookingAnswers = {
    serve(beginCooking),
    serve(setHeat),
    serve(helpWithHeat),
    serve(hurryCooking),
    serve(giveUpCooking),
    serve(confirmCooked),
    serve(collectBatch),
    serve(moveBatch),
    serve(listStoveJobs),
    atLogin(bringHelpWithHeat),
    prepare("cooking", lightPreparedStoves),
    when(Moment::fetched, keepNeighbourCooking),
};

}  // namespace game::server
