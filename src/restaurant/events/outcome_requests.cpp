// Requests about meals, skills and the party. They aren't repeated: if one is lost, the restaurant still stays as it
// was shown.
#include "api/main_screen.h"
#include "api/restaurant.h"
#include "common/tool.h"
#include "defs/booking_time.h"
#include "defs/numbers/outcomes.h"
#include "defs/numbers/skills.h"
#include "defs/rules/service.h"
#include "engine/core/log.h"
#include "model/beans/people/friends.h"
#include "model/beans/people/user.h"
#include "model/girls/girl_care.h"
#include "model/player/blocks/various.h"
#include "protocol/restaurant.h"
#include "protocol/staff.h"
#include "requests/net_sender.h"
#include "restaurant/events/event_helpers.h"
#include "text/lan.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "wire/flow.h"

namespace game::NetSender {

// ---- what happens in the restaurant

// Takes over the server's record of a kind of guest. All guests of the kind have to share the one in the player's
// record, even if several of them came before the first had paid.
static void takeCustomer(Ref<PomCustomer>& now, People* guest) {
  GameDataBlock& block = *user->gameData->baseBlock;
  Ref<PomCustomer> known = block.getpomcustom(now->resId, true);
  const bool isFonder = known && known->favorability < now->favorability;
  if (known)
    wire::updateInPlace(known, now);
  else if (now->resId >= 0)
    block.customerList.add(now);
  if (!guest) return;
  guest->visit.piaoxinflag = isFonder;
  guest->visit.pomcustomer = block.getpomcustom(now->resId, true);
}

static void takePayment(const X11501Request& meal, X11501Response& reply, People* guest) {
  takeCustomer(reply.customer, guest);
  addReward(reply.rewards, false);
  if (!guest) return NotifyMessage::showPresents(reply.rewards);
  guest->visit.customrewards = reply.rewards;
  if (!guest->sitflag) guest->visit.leavePresents(guest);  // the reply is late, and she is on her way out
}

static void undoHelp(List<Ref<HandleAction>> helps, int64_t uid) {
  helps.remove(firstRow(helps, [&](auto& help) { return help.uid == uid; }));
}

// While the player rearranges the room, the server's limit may be higher than that of the room which the game shows.
void takePopularity(int onServer) {
  const int limit = std::max(onServer, user->getGpLimit());
  user->gameData->userData->gp = std::clamp(onServer + user->reportedGp, 0, limit);
}

static void takeFever(int onServer) {
  user->resetFeverProgress();
  user->addFeverProgress(onServer + user->reportedFever);
}

// Takes over the server's totals, and adds what has been reported since.
static void takePoints(const X11501Request& gained, const X11501Response& reply) {
  user->reportedGp -= gained.gp;
  user->reportedFever -= gained.partyValue;
  const bool isBooked = reply.code == Response::SUCCESS;
  if (gained.type == popularityGained) {
    if (isBooked)
      takePopularity(reply.gp);
    else
      user->addGp(-gained.gp);
  }
  if (gained.type == feverGained) {
    if (isBooked)
      takeFever(reply.partyValue);
    else
      user->addFeverProgress(-gained.partyValue);
  }
}

static void eatAsVisitor(People& guest) {
  guest.visit.piaoxinflag = false;
  guest.visit.customrewards = RewardList();
  guest.visit.pomcustomer = make<PomCustomer>();
}

static void report(const Ref<X11501Request>& request, Ptr<People> guest, callbackInt callInt, callbackInt callObj) {
  user->reportedGp += request->gp;
  user->reportedFever += request->partyValue;
  ask(request, [=](X11501Response& reply) {
    const int type = request->type;
    takePoints(*request, reply);
    if (reply.code != Response::SUCCESS && type == mealEaten) callBack(callInt, Callback::FAILED);
    if (reply.code != Response::SUCCESS) return;
    if (type == stoveHelped) undoHelp(user->help.beHandleActions->kitchenActions, request->furnitureUid);
    if (type == girlHelped) undoHelp(user->help.beHandleActions->staffActions, request->staffUid);
    if (type == mealEaten) {
      // If the reply is late, the guest may have gone, and her figure may represent another one.
      const bool isThere = guest && guest->useflag && guest->visit.gukeid == request->customerId;
      takePayment(*request, reply, isThere ? guest.get() : nullptr);
    }
    callBack(callObj, reply.coins);
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendTPDAction(int type, int dishid, int64_t furnitureUid, int combo, int popularity, int partyPoints,
                   int64_t staffuid, int skillid, Ptr<People> guest, callbackInt callInt, callbackInt callObj) {
  if (isVisiting()) {
    if (type != mealEaten) return;
    eatAsVisitor(*guest);
    return callBack(callInt, Callback::SUCCESS);
  }
  const auto request = make<X11501Request>();
  request->type = type;
  request->dishId = dishid;
  request->furnitureUid = furnitureUid;
  request->combo = combo;
  request->gp = popularity;
  request->partyValue = partyPoints;
  request->staffUid = staffuid;
  request->skillId = skillid;
  request->customerId = guest ? guest->visit.gukeid : -1;
  report(request, guest, std::move(callInt), std::move(callObj));
}

// What has happened. Each kind of outcome needs only some of the fields.
struct Happening {
  Outcome type;
  int dishId = 0;
  int64_t furnitureUid = -1;
  int helping = 0;
  int64_t girlUid = -1;
  int skillId = -1;
  Ptr<People> guest = nullptr;
};

static void reportOutcome(const Happening& what, callbackInt earned, callbackInt done = {}) {
  sendTPDAction(what.type, what.dishId, what.furnitureUid, what.helping, 0, 0, what.girlUid, what.skillId, what.guest,
                std::move(done), std::move(earned));
}

void reportMeal(int dishId, int64_t tableUid, Ptr<People> guest, callbackInt earned, callbackInt done) {
  reportOutcome({.type = mealEaten, .dishId = dishId, .furnitureUid = tableUid, .guest = guest}, std::move(earned),
                std::move(done));
}

void reportCombo(int dishId, int64_t shelfUid, int helping, callbackInt earned) {
  reportOutcome({.type = comboServed, .dishId = dishId, .furnitureUid = shelfUid, .helping = helping},
                std::move(earned));
}

// These points belong to the player's own restaurant, so they are also reported during a visit.
static void reportPoints(Outcome type, int X11501Request::* amount, int points) {
  while (points != 0) {
    const auto gain = make<X11501Request>();
    gain->type = type;
    gain->furnitureUid = gain->staffUid = gain->skillId = -1;
    (*gain).*amount = std::clamp(points, -kMostPointsAtOnce, kMostPointsAtOnce);
    points -= (*gain).*amount;
    report(gain, nullptr, {}, {});
  }
}

void gainPopularity(int points) {
  user->addGp(points);
  reportPoints(popularityGained, &X11501Request::gp, points);
}

void gainFever(int points) {
  user->addFeverProgress(points);
  reportPoints(feverGained, &X11501Request::partyValue, points);
}

void reportLuck(int64_t girlUid, int skillId, callbackInt earned) {
  reportOutcome({.type = skillFired, .girlUid = girlUid, .skillId = skillId}, std::move(earned));
}

void reportHelpAtStove(int64_t stoveUid, callbackInt earned) {
  reportOutcome({.type = stoveHelped, .furnitureUid = stoveUid}, std::move(earned));
}

void reportHelpForGirl(int64_t girlUid, callbackInt earned) {
  reportOutcome({.type = girlHelped, .girlUid = girlUid}, std::move(earned));
}

// ---- skills

static Ref<PomStaffSkill> skillOf(const Ref<StaffBean>& girl, int skillId) {
  if (!girl) return nullptr;
  const Ref<PomStaffSkill> passive = girl->bean->getSkillsNew(UserStaff::SKILL_PASSIVE);
  return passive && passive->templateId == skillId ? passive : girl->bean->getSkillsNew(UserStaff::SKILL_ACTIVE);
}

static void correctCoolDown(PomStaffSkill& skill, const X10327Response& reply, bool tell) {
  const int64_t error = reply.nextCDOverTime - skill.nextCDOverTime;
  skill.nextCDOverTime = reply.nextCDOverTime;
  if (tell) explain(reply, filled("CD还没有结束({0})", skill.templateId));
  if (error == 0) return;  // over a slow connection, the girl has used the skill again before the first reply
  Log::write(Log::error,
             filled("CD还没有结束  {0}  {1}  {2}", skill.templateId, Tool::mmToTimeHHMMSS(error, false), error));
}

static void explainRefusedSkill(const X10327Response& reply, const Ref<PomStaffSkill>& skill, bool byHand) {
  switch (reply.code) {
    case X10327Response::ERROR_100: return explain(reply, "找不到店员");
    case X10327Response::ERROR_101: return explain(reply, "找不到技能");
    case X10327Response::ERROR_102:
      if (skill) correctCoolDown(*skill, reply, byHand);
      return;
    default: return explain(reply);
  }
}

void sendUseNewSkill(int64_t staffuid, int skillid, bool byHand, SkillRewards callObj) {
  if (isVisiting()) return;
  const Ref<StaffBean> girl = user->girls.getStaff(staffuid);
  const Ref<PomStaffSkill> skill = skillOf(girl, skillid);
  const auto request = make<X10327Request>();
  request->staffUid = staffuid;
  request->skillId = skillid;
  ask(request, byHand ? whileBooked : inBackground, [=](X10327Response& reply) {
    if (reply.code != Response::SUCCESS) {
      callBack(callObj, false, nullptr);
      return explainRefusedSkill(reply, skill, byHand);
    }
    if (skill) {
      skill->nextCDOverTime = reply.nextCDOverTime;
      if (applyWorkSkill(*user->gameData, *girl->bean, *skill, ServerTime::bookingTimeOrNow()))
        StaffFigures::showLevelUp(staffuid);
    }
    // The pay of all other skills pops out of the girl, and is credited by that effect.
    if (byHand || WorkSkill::bringsPresents(skillid) || skillid == WorkSkill::ringsTheBell) addReward(reply.rewards);
    if (skill && skill == girl->bean->getSkillsNew(UserStaff::SKILL_ACTIVE) && MainScreen::exists())
      MainScreen::refreshSkillicon(girl);
    callBack(callObj, true, reply.rewards);
  });
}

// ---- the party

void sendPartyAction(int coin, int exp, callbackInt earned) {
  const auto request = make<X11502Request>();
  request->coins = coin;
  request->exp = exp;
  ask(request, [=](X11502Response& reply) {
    if (reply.code == Response::SUCCESS) callBack(earned, coin);
  });
}

void sendAddFeverProgress(int type) {
  const auto request = make<AddFeverProgressRequest>();
  request->type = type;
  ask(request, [=](AddFeverProgressResponse& reply) {
    if (reply.code == Response::SUCCESS) user->addFeverProgress(UpdateUserDataRequest::partyPt[type]);
  });
}

void sendResetFever() {
  const int before = user->getFeverProgress();
  user->resetFeverProgress();
  user->reportedFever -= before;
  ask(make<ResetFeverRequest>(), [before](ResetFeverResponse& reply) {
    user->reportedFever += before;
    if (reply.code != Response::SUCCESS) return user->addFeverProgress(before);
  });
}

// ---- guests whom the player meets elsewhere

void sendFoundSpecialCustomer(int customerId) {
  if (user->gameData->getSpCustomerRecord(customerId)) return;
  const auto request = make<FoundSpecialCustomerRequest>();
  request->custumerId = customerId;
  ask(request, [](FoundSpecialCustomerResponse& reply) {
    if (reply.code == Response::SUCCESS) user->gameData->addNewUnlockedSpCustomer(reply.rec);
  });
}

}  // namespace game::NetSender
