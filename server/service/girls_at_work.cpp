// Girls get tired, use their skills, and train upstairs.
#include "defs/numbers/skills.h"
#include "defs/rows/furniture.h"
#include "defs/rows/global.h"
#include "defs/rows/skills.h"
#include "engine/values/numbers.h"
#include "model/beans/tasks/jobs.h"
#include "model/girls/girl_care.h"
#include "model/girls/growth.h"
#include "model/girls/staff_bean.h"
#include "model/player/blocks/staff.h"
#include "protocol/staff.h"
#include "protocol/training.h"
#include "server/core/budgets.h"
#include "server/core/calendar.h"
#include "server/service/posts.h"

namespace game::server {

static void doService(Account& account, StaffServiceRequest& request, StaffServiceResponse& reply) {
  static constexpr int64_t interval = 100;
  static constexpr int burst = 300;
  UserStaff& girl = needGirl(account, request.uid);
  need(request.actionType >= 0 && request.actionType < std::ssize(StaffServiceRequest::actionEnergy));
  need(girl.workType == UserStaff::TYPE_WAITER || girl.workType == UserStaff::TYPE_PROMOTER,
       "她现在不在接待和宣传的岗位上。");
  limitRate(account, "service", interval, burst);
  reply.levelUp = tire(*account.data, girl, StaffServiceRequest::actionEnergy[request.actionType]);
  reply.currExp = girl.exp;
  reply.energy = girl.energy;
}

// ---- work skills

static Items payoutOf(const PomStaffSkill& skill, Item (*kind)(int64_t)) {
  return valueOf(skill, 1) >= 1 ? Items{kind(toInt(valueOf(skill, 1)))} : Items();
}

static Items yieldOf(const PomStaffSkill& skill) {
  using namespace WorkSkill;
  const int id = skill.templateId;
  if (bringsPresents(id))
    return drawn({RewardBean::decode(GlobalDef::getValueString("SERVER_SKILL" + std::to_string(id) + "_VALUE"))});
  switch (id) {
    case leafletCoins:
    case clearingCoins:
    case ringsTheBell: return payoutOf(skill, coins);
    case servingTip: return Random::unit() < valueOf(skill, 0) ? payoutOf(skill, coins) : Items();
    case leafletFriendship:
    case servingFriendship: return payoutOf(skill, friendship);
    default: return {};
  }
}

static PomStaffSkill& needSkill(const UserStaff& girl, int skillId) {
  for (const int slot : {UserStaff::SKILL_PASSIVE, UserStaff::SKILL_ACTIVE})
    if (const auto skill = girl.getSkillsNew(slot); skill && skill->templateId == skillId) return *skill;
  refuse(X10327Response::ERROR_101);
}

static void useWorkSkill(Account& account, X10327Request& request, X10327Response& reply) {
  static constexpr int burst = 60, luckInARow = 20;
  UserStaff& girl = need(account.data->getStaff(request.staffUid), X10327Response::ERROR_100);
  const int work = needRow(Skill_workDef::datas, request.skillId, X10327Response::ERROR_101).Position;
  PomStaffSkill& skill = needSkill(girl, request.skillId);
  need(work == -1 || work == girl.workType, X10327Response::ERROR_101);

  reply.nextCDOverTime = skill.nextCDOverTime;
  limitRate(account, "skills", kSecond, burst);
  if (request.skillId == WorkSkill::servingTip) takeTip(account);
  const Items yield = yieldOf(skill);
  if (!WorkSkill::needsNoPause(request.skillId)) {
    need(hasCome(skill.nextCDOverTime), X10327Response::ERROR_102);
    const int minutes = toInt(valueOf(skill, Skill_workBean::minutesBetweenUses));
    // The game itself rolls the chance of a skill without cool-down. The server can only limit how often it finds
    // something.
    if (minutes == 0 && !yield.empty())
      limitRate(account, "luck of " + std::to_string(girl.uid), kMinute / 2, luckInARow);
    reply.nextCDOverTime = skill.nextCDOverTime = Clock::now() + minutes * kMinute;
  }
  applyWorkSkill(*account.data, girl, skill, Clock::now());
  reply.rewards = grant(account, yield).rewards;
}

// ---- training

static const FurnitureDefBean& designOf(const StorageFurniture& piece) {
  return need(GameData::getFurnitureDef(piece.type, piece.id));
}

static constexpr const char* kNoTraining = "这件家具不能用来锻炼。";

static const Furniture_EventBean& useOf(const StorageFurniture& piece) {
  return need(firstRow(Furniture_EventDef::datas, [&](auto& row) { return row.Id == designOf(piece).eventId; }),
              kNoTraining);
}

// Practice gives a point while the girl can still learn, rest gives energy, and play raises her favour. If it is
// repeated too soon, it gives nothing.
static void endPlay(Account& account, X10321Request& request, X10321Response& reply) {
  enum Group { practice = 1, rest, play };
  enum Design { treadmill, counter, danceMachine };
  UserStaff& girl = needGirl(account, request.staffUid);
  const StorageFurniture& piece = needPlaced(account, request.furnitureUid, Statics::TYPE_F_SECONDFLOOR);
  need(girl.isRest(), Response::FAILED);
  const Budget gains{.atOnce = 1, .refill = GlobalDef::getValue("SERVER_TRAINING_INTERVAL_VALUE") * kMinute};
  if (!gains.spend(account.notes["next gain of " + std::to_string(girl.uid)])) return;

  const int group = designOf(piece).upfloorgroupId;
  if (group == practice && girl.couldTrain()) {
    if (piece.id == treadmill)
      reply.speed = 1;
    else if (piece.id == danceMachine)
      reply.charm = 1;
    else
      reply.cook = 1;
  } else if (group == play) {
    reply.favorabilityPoint = 1;
  } else {
    reply.energy = 1;
  }
  Growth::practise(girl, {.cook = reply.cook, .speed = reply.speed, .charm = reply.charm});
  girl.addEnergy(float(reply.energy));
  addFavour(account, girl, float(reply.favorabilityPoint));
}

static void beginTraining(Account& account, X10305Request& request, X10305Response& reply) {
  need(needGirl(account, request.staffUid).isRest(), "她现在不在楼上。");
  const Furniture_EventBean& use =
      useOf(needPlaced(account, request.furnitureUid, Statics::TYPE_F_SECONDFLOOR, kNoTraining));
  auto& trains = account.data->staffBlock->trains;
  for (const auto& running : trains) {
    need(running->staffUid != request.staffUid, "她正在锻炼。");
    need(running->furnitureUid != request.furnitureUid, "这里已经有人在锻炼了。");
  }
  const auto training = make<UserStaffTrain>();
  training->staffUid = request.staffUid;
  training->furnitureUid = request.furnitureUid;
  training->eventId = use.Id;
  training->createTime = Clock::now();
  training->overTime = Clock::now() + use.Time * kSecond;
  trains.add(training);
  reply.trains = trains;
}

static void endTraining(Account& account, X10306Request& request, X10306Response& reply) {
  static constexpr const char* kHasEnded = "她的锻炼已经结束了。";
  auto& trains = account.data->staffBlock->trains;
  const auto training = account.data->staffBlock->getTraining(request.staffUid, request.furnitureUid);
  need(Clock::now() >= need(training, kHasEnded).overTime, "锻炼还没有结束。");
  trains.remove(training);
  UserStaff& girl = need(account.data->getStaff(request.staffUid), kHasEnded);
  reply.lastEnergy = girl.energy;
  reply.trains = trains;
  Growth::endTraining(account, girl, *training, Clock::now());
}

static const Answers girlsAtWork = {
    serve(doService), serve(useWorkSkill), serve(endPlay), serve(beginTraining), serve(endTraining),
};

}  // namespace game::server
