// Explorations. The rewards are drawn when the girls leave. So they match what the game has announced, and a player
// can't draw again by having a full store.
#include "protocol/exploration.h"
#include "defs/numbers/skills.h"
#include "defs/numbers/unlock_levels.h"
#include "defs/rows/tasks.h"
#include "defs/rules/formulas.h"
#include "defs/rules/furniture_traits.h"
#include "model/girls/staff_formulas.h"
#include "model/girls/user_staff.h"
#include "model/rules/dispatch_rules.h"
#include "server/dispatch/errands.h"

namespace game::server {

// ---- leaving

static RewardList drawFindings(const Account& account, const ExploreSequence& run) {
  const ExploreBean& area = *Explore::datas[run.placeId];
  const int level = ExploreRules::levelOf(*account.data, run.placeId);
  float bonus = 0;
  for (const auto& girl : ExploreRules::teamOf(run)) {
    bonus += ExploreRules::bonusOfCharm(girl->getCharm(true));
    if (account.data->getStaff(girl->uid)) bonus += skillValue(girl, WorkSkill::moreExploreRewards, 0);
  }

  RewardList found;
  const auto find = [&](const RewardBean& reward) {
    found.add(make<RewardBean>(reward.type, reward.id, ExploreRules::countOf(reward, level, bonus)));
  };
  for (const auto& reward : area.reward_Normal) find(*reward);
  for (const auto& reward : area.reward_Procent)
    if (Random::unit() < ExploreRules::chanceOf(*reward, level, bonus)) find(*reward);
  if (area.reward_Sp)
    for (const Item& treasure : drawn({area.reward_Sp})) found.add(rewardOf(treasure));
  return found;
}

static Ref<ExploreSequence> startRun(Account& account, int area, const List<Ref<UserStaff>>& own,
                                     const List<Ref<UserStaff>>& borrowed) {
  const auto run = make<ExploreSequence>(account.nextUid(), area, List<Ref<UserStaff>>(), borrowed, Clock::now());
  for (const auto& girl : own) {
    need(isAtHome(*girl));  // refuses a girl who is named twice
    run->staffList.add(make<UserStaff>(*girl));
    sendAway(account, *girl, UserStaff::TYPE_EXPLORE, Explore::datas[area]->APCost,
             X10201Response::ERROR_NOT_ENOUGH_ENERGY);
  }
  run->rewards = drawFindings(account, *run);
  account.data->addExploreSequence(run);
  return run;
}

static const ExploreBean& needFreeArea(const Account& account, int id) {
  using Reply = X10201Response;
  const ExploreBean& area = needRow(Explore::datas, id, Reply::ERROR_EXPLORE_UNLOCK);
  need(account.level() >= PellixStatic::LOCK_LV_EXPULISH && ExploreRules::isOpen(*account.data, area),
       Reply::ERROR_EXPLORE_UNLOCK);
  need(!firstRow(account.data->exploreSequenceList, [&](auto& run) { return run.placeId == area.Id; }),
       Reply::ERROR_HAS_SAME_EXPLORE);
  return area;
}

// A girl who goes alone may be in either slot, so the lower charm is enough for her.
static List<Ref<UserStaff>> needCharmingGirls(Account& account, const List<Ref<UserStaff>>& named,
                                              const ExploreBean& area, bool hasSecondSlot) {
  List<Ref<UserStaff>> girls;
  for (const auto& one : named) {
    const auto girl = needGirlAtHome(account, need(one).uid, "她现在不在店里，换一位店员吧。");
    const int least = hasSecondSlot && named.size() == 1 ? std::min(area.UnlockCharm, area.UnlockCharm2)
                                                         : ExploreRules::charmForSlot(area, girls.size());
    need(girl->getCharm(true) >= least, X10201Response::ERROR_NOT_ENOUGH_LOVE);
    girls.add(girl);
  }
  return girls;
}

// Only the area and the ids of the girls are taken from the request.
static void explore(Account& account, X10201Request& request, X10201Response& reply) {
  const ExploreSequence& asked = need(request.exploreSequence);
  const ExploreBean& area = needFreeArea(account, asked.placeId);
  const int level = ExploreRules::levelOf(*account.data, area.Id);
  const bool hasSecondSlot = level >= area.Slot1;
  const int slotsOfOwn = hasSecondSlot ? 2 : 1;
  const int slotsOfFriends = level >= area.Slot2 ? 1 : 0;
  need(!ExploreRules::teamOf(asked).empty());
  need(asked.staffList.size() <= slotsOfOwn);
  need(asked.borrowedStaffList.size() <= slotsOfFriends);

  const List<Ref<UserStaff>> own = needCharmingGirls(account, asked.staffList, area, hasSecondSlot);
  List<Ref<UserStaff>> borrowed;
  for (const auto& named : asked.borrowedStaffList) borrowed.add(useBorrowedGirl(account, need(named).uid));

  reply.sequenceUid = startRun(account, area.Id, own, borrowed)->uid;
}

// ---- ending

static int64_t timeLeftOf(const ExploreSequence& run) {
  return run.status == ExploreSequence::EXPLORE_DONE ? 0 : std::max<int64_t>(run.getFinishTime() - Clock::now(), 0);
}

static void checkRun(Account& account, X10202Request& request, X10202Response& reply) {
  ExploreSequence& run =
      need(account.data->getExploreSequence(request.exploreSequenceUid), X10202Response::ERROR_EXPLORE_NOT_EXIST);
  reply.timeDifference = timeLeftOf(run);
  need(reply.timeDifference == 0, X10202Response::ERROR_EXPLORE_UNDONE);
  run.status = ExploreSequence::EXPLORE_DONE;
}

// If the exploration has ended while the player looked at the price, it costs nothing.
static void hurryRun(Account& account, X10204Request& request, X10204Response& reply) {
  ExploreSequence& run = need(account.data->getExploreSequence(request.exploreSequenceUid));
  const int64_t left = timeLeftOf(run);
  reply.price =
      payPrice(account, Statics::TYPE_CRYSTALS, left > 0 ? FormulaHandle::get_NeedCrystal_ImPublity(left) : 0)->price;
  run.startTime = Clock::now() - run.getExploreTimeMM();
  run.status = ExploreSequence::EXPLORE_DONE;
}

// ---- collecting

static int codeForFullStore(int type) {
  if (type == Statics::TYPE_STAFF) return X10203Response::ERROR_STAFF_OUT_OF_LIMIT;
  return isFurniture(type) ? X10203Response::ERROR_FURNITURE_OUT_OF_LIMIT : X10203Response::ERROR_ITEM_OUT_OF_LIMIT;
}

// Refuses if a store is full. Ingredients are sent by mail instead, because the game has no message for that case.
static Granted storeFindings(Account& account, const RewardList& findings) {
  const Granted granted = grant(account, costsOf(findings));
  for (const auto& reward : granted.rewards)
    if (!reward->addStorageSuccess && reward->type != Statics::TYPE_DISH_MATERIAL)
      refuse(codeForFullStore(reward->type));
  return granted;
}

// Afterwards the game asks for the girls' posts itself. They return to them here already, in case it never does.
static void collectRun(Account& account, X10203Request& request, X10203Response& reply) {
  const Ref<ExploreSequence> run = account.data->getExploreSequence(request.exploreSequenceUid);
  reply.timeDifference = timeLeftOf(need(run, X10203Response::ERROR_NOT_EXIST));
  need(reply.timeDifference == 0, X10203Response::ERROR_NOT_COMPLETE);
  ExploreRules::finishRun(*account.data, *run);
  for (const auto& record : run->staffList)
    if (const auto girl = account.data->getStaff(record->uid)) returnToPost(account, *girl);

  fillIn(reply, storeFindings(account, run->rewards));
  reply.placeId = run->placeId;
  reply.newSpCustomerId = -1;
}

// ---- prepared players

static void prepareExploration(Account& account) {
  const auto reach = [&](int area, int level) {
    ExploreRules::mapOf(*account.data, area)->mapExp = Explore_AreaLv::datas[level - 2]->AreaEXP[area];
  };
  if (account.role() == Role::rich)
    for (const auto& area : Explore::datas) reach(area->Id, Explore_AreaLv::datas.size());
  if (account.role() != Role::settled) return;
  reach(0, 5);
  reach(1, 3);
  reach(2, 2);

  // Friends' girls are exploring, so that all of the player's own are at home.
  const std::vector<int> town = neighbourIds();
  for (const int area : {1, 2}) {
    const auto helper = make<UserStaff>(*player(town.at(size_t(area)))->data->staffList.first());
    const auto run = startRun(account, area, {}, {helper});
    if (area == 1) run->startTime -= run->getExploreTimeMM() + kMinute;
  }
}

static const Answers exploration = {
    serve(explore), serve(checkRun), serve(hurryRun), serve(collectRun), prepare("exploration", prepareExploration),
};

}  // namespace game::server
