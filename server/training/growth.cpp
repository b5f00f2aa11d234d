// A girl's level, quality, stars, awakening and free points, and girls made from pieces.
#include "defs/rows/items.h"
#include "defs/rows/staff.h"
#include "defs/rules/formulas.h"
#include "engine/scene/clock.h"
#include "model/beans/lists.h"
#include "model/girls/girl_limits.h"
#include "model/player/blocks/storage.h"
#include "protocol/recruitment.h"
#include "protocol/training.h"
#include "server/core/item_storage.h"
#include "server/service/posts.h"
#include "server/staff/room.h"
#include "server/training/training.h"
#include "text/lan.h"

namespace game::server {

Ref<StaffBean> withTableRows(const Ref<UserStaff>& girl) {
  const auto whole = make<StaffBean>();
  whole->setUserStaff(girl);
  return whole;
}

void payMaterials(Account& account, const RewardList& materials, int codeWhenLacking) {
  for (const Item& cost : costsOf(materials)) {
    need(held(account, cost.type, cost.id) >= cost.count, codeWhenLacking);
    pay(account, cost);
  }
}

template <class Reply>
static void charge(Account& account, Reply& reply, int currencyType, int amount) {
  reply.currencyType = currencyType;
  reply.price = payPrice(account, currencyType, amount)->price;
}

// ---- girls who are used up

// Returns a girl who may be used up. One who is named twice is gone by the second time, so this refuses.
static Ref<UserStaff> needSpareGirl(Account& account, const UserStaff& trained, const PomItem& unit) {
  const GameData& data = *account.data;
  const Ref<UserStaff> spare = data.getStaff(unit.bean_id);
  need(spare && spare->id == unit.id && unit.sum == 1 && spare->uid != trained.uid, Response::ERROR_NO_ENOUGH_ITEMS);
  need(!Growth::isProtected(data, *spare) && isAtHome(*spare), Response::ERROR_NO_ENOUGH_ITEMS);
  return spare;
}

// ---- the level

static Growth::Gain useUpForLevel(Account& account, const UserStaff& girl, const List<Ref<PomItem>>& costs, int books) {
  Growth::Gain gain;
  const bool forWork = books == Statics::TYPE_EXP_BOOK;
  for (const auto& cost : costs) {
    if (forWork && need(cost).type == Statics::TYPE_STAFF) {
      const Ref<UserStaff> spare = needSpareGirl(account, girl, *cost);
      need(StaffDef::getRare(spare->id) == StaffRareDef::STAFF_RARE_N, Response::ERROR_NO_ENOUGH_ITEMS);
      account.data->removeStaff(spare->uid);
      Growth::addSpareGirl(gain, spare);
      continue;
    }
    need(need(cost).type == books || (forWork && Growth::isStone(cost->type, cost->id)));
    pay(account, Item{cost->type, cost->id, cost->sum});
    Growth::addMaterial(gain, *cost, cost->sum);
  }
  return gain;
}

static void raiseWorkLevel(Account& account, UserStaff& girl, const List<Ref<PomItem>>& costs, X10311Response& reply) {
  const Growth::Gain gain = useUpForLevel(account, girl, costs, Statics::TYPE_EXP_BOOK);
  need(gain.exp < 1 || girl.getLevel() < girl.getLevelLimit(), Response::ERROR_OUT_OF_LIMIT);
  charge(account, reply, Statics::TYPE_COINS, FormulaHandle::expBook2Coins(gain.exp));
  if (girl.isRest()) girl.syncRestEnergy(Clock::now());
  girl.addExp(gain.exp);
  Growth::addTrainedPoints(girl, gain);
}

static void raiseFightLevel(Account& account, UserStaff& girl, const List<Ref<PomItem>>& costs, X10311Response& reply) {
  need(girl.getFightLevel() < girl.getFightLevelLimit(), Response::ERROR_OUT_OF_LIMIT);
  const int exp = useUpForLevel(account, girl, costs, Statics::TYPE_EXP_BOOK_FIGHT).exp;
  charge(account, reply, Statics::TYPE_COINS, FormulaHandle::fightexpBook2Coins(exp));
  girl.addFightExp(exp);
}

// A girl has a level for work and one for fights. Only the kind of book tells which is meant.
static void raiseLevel(Account& account, X10311Request& request, X10311Response& reply) {
  constexpr int slots = 5;
  reply.staff = Ref(&need(account.data->getStaff(request.staffUid), reply.ERROR_STAFF_NOT_EXISTS));
  const auto& costs = request.costItems;
  need(!costs.empty() && costs.size() <= slots);
  if (need(costs.first()).type == Statics::TYPE_EXP_BOOK_FIGHT)
    raiseFightLevel(account, *reply.staff, costs, reply);
  else
    raiseWorkLevel(account, *reply.staff, costs, reply);
}

// ---- quality

template <class Reply>
static void takeNextQuality(Account& account, const Ref<UserStaff>& girl, Reply& reply, int codeIfLacking) {
  const StaffQualityBean& next = need(Growth::nextQuality(*girl), X10312Response::ERROR_BEYOND_MAX_QUALITY);
  const Ref<RewardBean> price = next.getNeedCurrency(withTableRows(girl));
  payMaterials(account, next.getNeedMaterials(withTableRows(girl)), codeIfLacking);
  charge(account, reply, price ? price->type : Statics::TYPE_COINS, price ? price->getSum() : 0);
  Growth::setQuality(*girl, girl->quality + 1);
}

static void raiseQuality(Account& account, X10312Request& request, X10312Response& reply) {
  UserStaff& girl = need(account.data->getStaff(request.staffUid), reply.ERROR_STAFF_NOT_EXISTS);
  takeNextQuality(account, Ref(&girl), reply, reply.ERROR_NO_ENOUGH_ITEMS);
  reply.nowQuality = girl.quality;
}

// ---- stars

static void useUpForStar(Account& account, const UserStaff& girl, const StaffStarUpBean& rule, const PomItem& unit,
                         X10313Response& reply) {
  if (unit.type != Statics::TYPE_STAFF) {
    need(unit.type == rule.rb->type && unit.id == rule.rb->id && unit.sum == 1, Response::ERROR_NO_ENOUGH_ITEMS);
    return pay(account, Item{unit.type, unit.id});
  }
  const Ref<UserStaff> spare = needSpareGirl(account, girl, unit);
  need(StaffDef::getRare(spare->id) == rule.rare && spare->star == rule.star && spare->workType == UserStaff::TYPE_REST,
       Response::ERROR_NO_ENOUGH_ITEMS);
  reply.roomHearts.add(make<PomItem>(Statics::TYPE_STAFF, spare->id, bringHeartsOver(account, *spare)));
  account.data->removeStaff(spare->uid);
  need(account.data->getStaffById(spare->id), X10313Response::ERROR_MUST_KEEP_A_STAFF);
}

static void raiseStar(Account& account, X10313Request& request, X10313Response& reply) {
  UserStaff& girl = need(account.data->getStaff(request.staffUid), reply.ERROR_STAFF_NOT_EXISTS);
  need(Growth::nextStar(girl), reply.ERROR_BEYOND_MAX_STAR);
  need(request.nextStar == girl.star + 1, "她的星级已经变了，请重新打开升星界面。");
  const StaffStarUpBean& rule = *Growth::starRule(girl);
  need(rule.rb, reply.ERROR_NO_TEMPLATE);
  need(request.costItems.size() == rule.num, Response::ERROR_NO_ENOUGH_ITEMS);
  reply.roomHearts = List<Ref<PomItem>>();
  for (const auto& unit : request.costItems) useUpForStar(account, girl, rule, need(unit), reply);
  charge(account, reply, Statics::TYPE_COINS, Growth::starPrice(girl));

  Growth::setStar(*account.data, girl, request.nextStar);
  reply.nowStar = girl.star;
  reply.staff = Ref(&girl);
}

// ---- awakening

// Returns the price in coins.
static int awaken(Account& account, UserStaff& girl) {
  need(!girl.isWakeUp(), X10314Response::ERROR_STAFF_IS_WAKEUP);
  const StaffAwakeningBean& row = need(StaffAwakening::getStaffAwakeBean(girl.id), "这位店员不能觉醒。");
  need(girl.getFavorabilityHeartSum() >= row.Favor, filled("好感达到{0}颗心，她才能觉醒。", row.Favor));
  pay(account, row.materialList);
  payPrice(account, Statics::TYPE_COINS, row.AwakeningGold);
  girl.wakeuped();
  giveSkills(girl);
  return row.AwakeningGold;
}

static void awakenGirl(Account& account, X10314Request& request, X10314Response& reply) {
  UserStaff& girl = need(account.data->getStaff(request.staffUid), reply.ERROR_STAFF_NOT_EXISTS);
  reply.currencyType = Statics::TYPE_COINS;
  reply.price = awaken(account, girl);
  reply.skill = girl.getSkills(Growth::AWAKENING_GROUP);
}

// ---- pieces

// Unlike a draw, this also gives a rare girl whom the player already has, because stars need such copies.
static void makeGirlsOfPieces(Account& account, X10315Request& request, X10315Response& reply) {
  const StaffDefBean& row = needRow(StaffDef::datas, request.staffId);
  pay(account, times({{Statics::TYPE_STAFF_PIECE, need(P_Chip::getChip(row.Id)).ID, row.ComposePiece}}, request.num));
  need(request.num <= roomFor(account, Statics::TYPE_STAFF), Response::ERROR_OUT_OF_LIMIT);
  reply.staffList = List<Ref<UserStaff>>();
  for (int i = 0; i < request.num; ++i) reply.staffList.add(hire(*account.data, row.Id, account.nextUid()));
  reply.staff = reply.staffList.first();
}

// ---- free points

static void placeFreePoints(Account& account, X10322Request& request, X10322Response& reply) {
  UserStaff& girl = need(account.data->getStaff(request.staffUid), reply.ERROR_100);
  const int64_t asked = int64_t(request.addCook) + request.addCharm + request.addSpeed;
  need(std::min({request.addCook, request.addCharm, request.addSpeed}) >= 0 && asked > 0);
  need(asked <= Growth::unplacedPoints(girl), reply.ERROR_101);
  Growth::placePoints(girl, request.addCook, request.addCharm, request.addSpeed);
  reply.freeAttrPoint = Growth::unplacedPoints(girl);
}

static void takeFreePointsBack(Account& account, X10323Request& request, X10323Response& reply) {
  UserStaff& girl = need(account.data->getStaff(request.staffUid), reply.ERROR_100);
  need(girl.getFreUserd() > 0, "她还没有分配过属性点。");
  pay(account, Item{PellixStatic::TYPE_RESET_FREEPOINT, PellixStatic::ID_RESET_FREEPOINT});
  Growth::takePointsBack(girl);
  reply.freeAttrPoint = Growth::unplacedPoints(girl);
}

// ---- older forms of these requests, with the same rules and tables

static void raiseQualityAsOfOld(Account& account, DTAddStaffQualityRequest& request, DTAddStaffQualityResponse& reply) {
  reply.staff = Ref(&needGirl(account, request.staffUid));
  need(Growth::nextQuality(*reply.staff), "她的品质已经最高了。");
  takeNextQuality(account, reply.staff, reply, Response::ERROR_NO_ENOUGH_ITEMS);
}

static void awakenAsOfOld(Account& account, DTWakeupStaffRequest& request, DTWakeupStaffResponse& reply) {
  reply.staff = Ref(&needGirl(account, request.staffUid));
  reply.priceType = Statics::TYPE_COINS;
  reply.price = awaken(account, *reply.staff);
}

// Has the same effect and price as the training stone for this ability.
static void drill(Account& account, DTTrainStaffRequest& request, DTTrainStaffResponse& reply) {
  using namespace PellixStatic;
  constexpr int stones[] = {ID_PERPROTY_SPEED, ID_PERPROTY_COOK, ID_PERPROTY_CHARM, ID_PERPROTY_OMNIP};
  reply.staff = Ref(&needGirl(account, request.staffUid));
  UserStaff& girl = *reply.staff;
  need(request.trainType >= 0 && request.trainType < std::ssize(stones));
  need(girl.couldTrain(), "她的锻炼次数已经用完了。");
  const P_ArticleBean& stone = *P_Article::datas[stones[request.trainType]];
  charge(account, reply, stone.CurrencyType, stone.Price);
  Growth::Gain gain;
  Growth::addMaterial(gain, *make<PomItem>(stone.Type, stone.ID, 1));
  Growth::practise(girl, gain);
}

// ---- the role `rich` has girls to spare, and one with enough favour to be awakened

static void prepareForTraining(Account& account) {
  constexpr int legend = 12, spare = 12;
  if (account.role() != Role::rich) return;
  const auto& girls = account.data->staffList;
  for (int place = girls.size() - spare; place < girls.size(); ++place)
    setWork(account, *girls[place], UserStaff::TYPE_REST);
  const int hearts = StaffAwakening::getStaffAwakeBean(legend)->Favor;
  account.data->getStaffById(legend)->favorability = PellixStatic::FAVOR_TOTLE_HEART[size_t(hearts - 1)];
}

static const Answers growth = {prepare("training", prepareForTraining),
                               serve(raiseLevel),
                               serve(raiseQuality),
                               serve(raiseStar),
                               serve(awakenGirl),
                               serve(makeGirlsOfPieces),
                               serve(placeFreePoints),
                               serve(takeFreePointsBack),
                               serve(drill),
                               serve(awakenAsOfOld),
                               serve(raiseQualityAsOfOld)};

}  // namespace game::server
