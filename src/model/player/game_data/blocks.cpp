/*
 * Lookups and small updates over the row lists that make up a player's record: guests, tasks,
 * girls, family, take-out, shop and fights. The searches go through a list by its key and give a
 * null Ref, a zero or an index of -1 when nothing matches, so callers must be ready for that.
 * Updates usually look for the row first and add one only if none is there, which keeps one row to
 * a key. Take-out has an order of steps: the chosen driver is dropped, the new state comes in,
 * then a vehicle is proposed to the orders that now stand.
 */
#include "model/player/blocks.h"

#include "defs/date.h"
#include "defs/rows/fight.h"
#include "defs/rows/restaurant.h"
#include "defs/rows/shops.h"
#include "defs/rows/staff.h"
#include "model/beans/deeds/takeout.h"
#include "model/beans/family/buildings.h"
#include "model/beans/family/property.h"
#include "model/beans/lists.h"
#include "model/beans/people/fight.h"
#include "model/beans/people/staff.h"
#include "model/beans/records.h"
#include "model/player/user_bean.h"
#include "model/rules/dispatch_rules.h"
#include "wire/flow.h"

namespace game {

// ---- special guests, the material shop

Ref<PomCustomer> GameDataBlock::getpomcustom(int cid, bool cankong) const {
  // With cankong set, an unknown guest gives null. Without it the caller gets a blank PomCustomer
  // that is not put into customerList, so changes made to it do not reach the record.
  const auto met = firstRow(customerList, [=](auto& customer) { return customer.resId == cid; });
  return met || cankong ? met : make<PomCustomer>();
}

bool GameDataBlock::geticonvisible() const {
  return anyWith(customerList, [](auto& customer) { return customer.unlock; });
}

Ref<PomMatshopItemBean> GameDataMatshopBlock::getMatShopItem_ById(int id) const {
  return firstRow(items, [=](auto& slot) { return slot.itemId == id; });
}

// ---- tasks, the contract

void GameDataTaskBlock::addBranchTask(const Ref<PomTask>& task) {
  // Tasks are told apart by templateId alone. If one with the same id is open, the new object is
  // dropped and the open one stays as it is.
  if (!anyWith(branchTaskList, [&](auto& open) { return open.templateId == task->templateId; }))
    branchTaskList.add(task);
}

// The id goes into the finished list even if no open task had it, so a task can be marked as
// finished without having been opened here.
void GameDataTaskBlock::finishBranchTask(const Ref<PomTask>& task) {
  const int templateId = task->templateId;  // `task` may lie in the very list
  removeFirstWith(branchTaskList, [=](auto& open) { return open.templateId == templateId; });
  overBranchTaskIdList.add(templateId);
}

Ref<PomTaskStaff> GameDataTaskBlock::getClaimStaffTaskbyId(int staffId) const {
  return firstRow(claimStaffTaskList, [=](auto& commission) { return commission.staffId == staffId; });
}

Ref<PomTaskCustomer> GameDataTaskBlock::getCustomerTask(int customerId) const {
  return firstRow(customerTaskList, [=](auto& wishes) { return wishes.customerId == customerId; });
}

// Both ends are exclusive: a season from 1000 to 2000 runs at 1001 and 1999, but not at 1000 or
// 2000. If seasons overlap, the earlier one in the list wins; -1 means that none is running.
int GameDataContractBlock::getnowindex() const {
  const int64_t now = UserBean::getCurrTimeMM();
  return firstIndexWith(contractList, [=](auto& season) { return season.startTime < now && now < season.endTime; });
}

// ---- the girls

Ref<PomStaffBirthday> GameDataStaffBlock::getBirthday(int staffid) const {
  // The rows are kept by year, so a row from last year does not count and the answer becomes null
  // again when the year turns.
  const int year = Date(UserBean::getCurrTimeMM(), true).getYear();
  return firstRow(birthdayList, [=](auto& birthday) { return birthday.year == year && birthday.staffId == staffid; });
}

// The ids are captured by value because the returned predicate outlives this call's parameters.
static auto isOuting(int staffId, int shoppingId) {
  return [=](const PomStaffShopping& outing) { return outing.staffId == staffId && outing.shoppingId == shoppingId; };
}

int GameDataStaffBlock::getshoppingstar(int staffid, int shopid) const {
  const auto outing = firstRow(shoppingList, isOuting(staffid, shopid));
  return outing ? outing->shoppingStar : 0;
}

// Stars can only go up for a known outing: a held 3 stays 3 when 2 comes in, and becomes 4 when 4
// does. Only a pair of girl and shop without a row gets a new one, with the star as given.
void GameDataStaffBlock::setshoppingstar(int staffid, int shopid, int star) {
  const auto known = rowsWith(shoppingList, isOuting(staffid, shopid));
  for (const auto& outing : known) outing->shoppingStar = std::max(outing->shoppingStar, star);
  if (!known.empty()) return;
  auto outing = make<PomStaffShopping>();
  outing->staffId = staffid;
  outing->shoppingId = shopid;
  outing->shoppingStar = star;
  shoppingList.add(outing);
}

// ---- the family

Ref<PomDailyTimes> GameDataFamilyBlock::piecesGiven(int rare) const {
  // The Ref is the block's own counter, so counting on it changes the record. A rarity outside
  // these four gives null, which the caller must check.
  switch (rare) {
    case StaffRareDef::STAFF_RARE_R: return rareRHelpDailyTime;
    case StaffRareDef::STAFF_RARE_SR: return rareSRHelpDailyTime;
    case StaffRareDef::STAFF_RARE_SSR: return rareSSRHelpDailyTime;
    case StaffRareDef::STAFF_RARE_UR: return rareURHelpDailyTime;
    default: return nullptr;
  }
}

// Finding a row is not enough, because donationsOf adds one as soon as it is asked about a pair,
// before anything has been given.
bool GameDataFamilyBlock::hasDonated(int type, int id) const {
  const auto counter = firstRow(donateTimesList, [=](auto& one) { return one.type == type && one.id == id; });
  return counter && counter->getTimes() > 0;
}

PomDailyTimesForItem& GameDataFamilyBlock::donationsOf(int type, int id) {
  auto counter = firstRow(donateTimesList, [=](auto& one) { return one.type == type && one.id == id; });
  // The assignment inside the call sets counter as well as the list entry; without it the lines
  // below would go through a null Ref.
  if (!counter) donateTimesList.add(counter = make<PomDailyTimesForItem>());
  counter->type = type;
  counter->id = id;
  return *counter;
}

// Keeps the bought ids that are still on offer, in the order of the offers. With offers 3, 5 and 9
// and a history of 5 and 7, only 5 is left; an empty offer list clears the history.
void GameDataFamilyBlock::forgetPurchasesBut(const List<Ref<PomFamilyShop>>& offers) {
  List<int> kept;
  for (const auto& offer : offers)
    if (shopBuyHistory.contains(offer->id)) kept.add(offer->id);
  shopBuyHistory = kept;
}

int GameDataFamilyBlock::getFamilyPShopBuyTime(int id) const {
  const auto bought = firstRow(familyPShopTimesList, [=](auto& counter) { return counter.resId == id; });
  return bought ? bought->getTimes() : 0;
}

void GameDataFamilyBlock::addId(int mailId) {
  if (!Contains(mailId)) familyMailReadIds.add(mailId);
}

void GameDataFamilyBlock::removecookseq(int64_t uid) {
  removeFirstWith(dishSeqList, [=](auto& batch) { return batch.uid == uid; });
}

Ref<PomFamilyCookingSequence> GameDataFamilyBlock::getCookSeq(int64_t staffuid) const {
  return firstRow(dishSeqList, [=](auto& batch) { return batch.staffUid == staffuid; });
}

// ---- take-out

// The girl whom he has chosen for one is his own; the server tells how she was when she left.
static void letGoOfDriver(PomTakeoutOrderBean& order) { order.staff = nullptr; }

// The drivers must go before the new orders flow in, or an earlier choice could live on in an
// order that stays. The vehicle comes last so that it reaches the orders as they are after the
// update.
void GameDataTakeoutBlock::setOrders(const List<Ref<PomTakeoutOrderBean>>& newOrders) {
  for (const auto& order : orders) letGoOfDriver(*order);
  List<Ref<PomTakeoutOrderBean>> news = newOrders;
  wire::flow(orders, news);
  proposeVehicle();
}

void GameDataTakeoutBlock::setOrder(const Ref<PomTakeoutOrderBean>& order) {
  // An order whose bean_id is not held is ignored, not added; new orders come in through
  // setOrders. The held object keeps its place in the list and takes over the new state.
  const int place = firstIndexWith(orders, [&](auto& held) { return held.bean_id == order->bean_id; });
  if (place >= 0) {
    letGoOfDriver(*orders[place]);
    orders[place]->takeOver(*order);
  }
  proposeVehicle();
}

void GameDataTakeoutBlock::proposeVehicle() {
  // The rules are asked once, so all orders still being taken get the same vehicle, in place of
  // what they had. The other orders keep theirs.
  const int vehicle = TakeOutRules::getNewVechileId();
  for (const auto& order : orders)
    if (order->isOrdertaking()) order->vehicle_uid = vehicle;
}

// One ride is held for each template_id. Unlike setOrder, this adds a ride that is not known yet.
void GameDataTakeoutBlock::setRide(const Ref<PomTakeoutOrderRide>& ride) {
  const int index = firstIndexWith(rides, [&](auto& held) { return held.template_id == ride->template_id; });
  index < 0 ? rides.add(ride) : rides[index]->takeOver(*ride);
}

Ref<PomTakeoutOrderRide> GameDataTakeoutBlock::getRides(int64_t template_id) const {
  return firstRow(rides, [=](auto& ride) { return ride.template_id == template_id; });
}

// The measure is a pointer to the field to compare, so one loop serves both getters below. Rides
// that have timed out are skipped, and the strict comparison lets the first of equals win. With
// measures 5, 9 and 9, where the first 9 has timed out, the last ride is found; null means that
// none is usable.
static Ref<PomTakeoutOrderRide> usableRideWithMost(const List<Ref<PomTakeoutOrderRide>>& rides,
                                                   int64_t PomTakeoutOrderRide::*measure) {
  Ref<PomTakeoutOrderRide> found;
  for (const auto& ride : rides)
    if (!ride->isTimeOut() && (!found || *ride.*measure > *found.*measure)) found = ride;
  return found;
}

Ref<PomTakeoutOrderRide> GameDataTakeoutBlock::getNewestRide() const {
  return usableRideWithMost(rides, &PomTakeoutOrderRide::createTime);
}
Ref<PomTakeoutOrderRide> GameDataTakeoutBlock::getBestRide() const {
  return usableRideWithMost(rides, &PomTakeoutOrderRide::template_id);
}

int GameDataTakeoutBlock::getMaxHelpCount() const {
  // A level past the end of the table falls back to row 0: with 15 rows, level 14 reads the last
  // row and level 15 reads the first.
  const int level = UserBean::own()->getVipLevel();
  return VIP::datas[level < VIP::datas.size() ? level : 0]->HelpTimes;
}

// ---- layouts, the melting pot, work at friends'

void GameDataBlueprintBlock::addLevel() { level = std::min(level + 1, BlueprintLimitDef::datas.last()->ID); }

int GameDataShopBlock::getHadSmeltTimes(int id) const {
  const auto melted = firstRow(smeltTimesList, [=](auto& counter) { return counter.id == id; });
  return melted ? melted->times : 0;
}

// The first melt of an id creates its counter; until then getHadSmeltTimes reports 0 for it.
void GameDataShopBlock::addHadSmeltTimes(int id, int num) {
  auto melted = firstRow(smeltTimesList, [=](auto& counter) { return counter.id == id; });
  if (!melted) {
    melted = make<PomTimes>();
    melted->id = id;
    smeltTimesList.add(melted);
  }
  melted->times += num;
}

int GameDataWorkBlock::getWrokTimes() const { return VIP::datas[UserBean::own()->getVipLevel()]->VendingNumber; }

// ---- fights

Ref<PomFightPoint> GameDataFightBlock::getFightPoint(int big, int small) const {
  return firstRow(fightPointList, [=](auto& stage) { return stage.point == big && stage.pointChild == small; });
}

// Stages without a record add nothing. Two stages with 1, 1, 0 and 1, 1, 1 give 5.
int GameDataFightBlock::getFightPointStarNum(int big) const {
  int stars = 0;
  for (const auto& stage : fightPointList)
    if (stage->point == big) stars += stage->star1 + stage->star2 + stage->star3;
  return stars;
}

// A stage that is already recorded comes back untouched, so a repeated win does not wipe its
// stars. The caller gets the listed record itself and can write the result into it.
PomFightPoint& GameDataFightBlock::noteWin(const FightPointDefBean& stage) {
  if (const auto known = getFightPoint(stage.Point, stage.PointChild)) return *known;
  const auto record = make<PomFightPoint>();
  record->templateId = stage.ID;
  record->point = stage.Point;
  record->pointChild = stage.PointChild;
  fightPointList.add(record);
  return *record;
}

// One past the highest recorded templateId, whatever gaps lie below: records 0, 1 and 4 give 5.
// Without records the answer is 0.
int GameDataFightBlock::nextStage() const {
  int next = 0;
  for (const auto& stage : fightPointList) next = std::max(next, stage->templateId + 1);
  return next;
}

// Teams count from 1. A girl in no team has the index -1, which the added 1 turns into 0.
int GameDataFightBlock::getTeamByUid(int64_t v) const {
  return 1 + firstIndexWith(fightTeamList, [=](auto& team) { return team.staffUidList.contains(v); });
}

}  // namespace game
