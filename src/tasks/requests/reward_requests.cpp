#include "api/pop_ups.h"
#include "defs/rows/global.h"
#include "engine/core/log.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/rewards.h"
#include "model/player/blocks/contract.h"
#include "protocol/gifts.h"
#include "protocol/tasks.h"
#include "restaurant/scene/map_layer.h"
#include "tasks/achievements.h"
#include "tasks/requests/task_requests.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "text/names/goals.h"
#include "ui/core/ui_feedback.h"
#include "wire/flow.h"

namespace game::NetSender {

static constexpr Busy kLoadingReward{.delayTime = 0, .tipsId = Busy::LOADING};

template <class Asked>
static Ref<Asked> withOwnUserId() {
  const auto request = make<Asked>();
  request->userId = user->getUserId();
  return request;
}

// Tells the player if there was no room for a reward. The older replies have a code for each kind: furniture, items,
// girls.
static bool explainsFullStore(const Response& reply) {
  const bool isFull = reply.code >= CheckInResponse::ERROR_FURNITURE_OUT_OF_LIMIT &&
                      reply.code <= CheckInResponse::ERROR_STAFF_OUT_OF_LIMIT;
  if (isFull) explain(reply, Lan::vipLimitOut[reply.code]);
  return isFull;
}

template <class Lists>
static void takeAllOf(const Lists& lists) {
  addGoods(lists.furnitures, lists.costumes, lists.staffs);
  addAndShowRewards(lists.rewards);
}

// ---- achievements

void sendCheckAchievement(const Ref<PomTaskAchievement>& achievement, callbackInt callInt) {
  const auto request = make<X11210Request>();
  request->achiTaskId = achievement->templateId;
  ask(request, upToTenSeconds, [=](X11210Response& reply) {
    const auto& words = rowOf(AchievementText::notFinished);
    if (!accepted(reply, {{reply.ERROR_NO_TASK, words[3]},
                          {reply.ERROR_TASK_NOT_FINISH, words[0]},
                          {reply.ERROR_IS_REWARDED, words[1]},
                          {reply.ERROR_IS_LOCK, words[2]}}))
      return;
    achievement->setStatus(PomTask::REWARDED);
    // A reply may have replaced the record since the row was filled, so mark the present one, too.
    if (const auto listed = user->getAchievement(achievement->templateId)) listed->setStatus(PomTask::REWARDED);
    addAndShowRewards(reply.rewards);
    callBack(callInt, Callback::SUCCESS);
  });
}

// Takes over furniture from a reply. A higher crown can turn a piece that the player has into a finer one.
static void takeCrownFurniture(const FurnitureList& pieces) {
  FurnitureList added;
  for (const auto& piece : pieces) {
    if (const auto own = user->furniture.getStorageFurniture(piece->uid)) {
      own->id = piece->id;
      own->type = piece->type;
    } else {
      added.add(piece);
    }
  }
  if (!added.empty()) user->furniture.addFurnitures(added);
  if (MapLayer* map = MapLayer::own()) map->refreshChengJiuJJ(pieces);
}

void sendAchieve_GroupReward(int groundId, callbackInt callInt) {
  const auto request = make<X11211Request>();
  request->achiGroupId = groundId;
  ask(request, [=](X11211Response& reply) {
    if (!accepted(reply, {{reply.ERROR_NO_TASK, textOf(TaskText::noSuchTask)},
                          {reply.ERROR_TASK_NOT_FINISH, textOf(TaskText::isNotFinished)},
                          {reply.ERROR_IS_REWARDED, textOf(TaskText::isRewarded)}}))
      return;
    takeCrownFurniture(reply.modifyFurnitures);
    user->getAchievementGroupMaxLevel(groundId)->level = reply.achiGroupLevel;
    addAndShowRewards(reply.rewards);
    if (AchieveInteface* window = AchieveInteface::getInstance()) window->refreshReward();
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- the check-in

static void takeSheet(const std::string& status) {
  user->getUserData()->checkin_status = status;
  user->setLoginRewardStatus(status);
  Log::write(Log::normal, "checkinStatus = " + status);
}

void sendCheckIn(callbackInt callInt) {
  ask(withOwnUserId<CheckInRequest>(), upToTenSeconds, [=](CheckInResponse& reply) {
    if (reply.code == Response::FAILED && reply.codeInfo.empty()) Log::write(Log::normal, "签到失败，今天已经签到过了");
    if (explainsFullStore(reply) || !accepted(reply, {{Response::FAILED, textOf(CheckInText::doneToday)}}))
      return callBack(callInt, Callback::FAILED);
    showNewGirls(reply.staffs);
    takeAllOf(reply);
    takeSheet(reply.checkinStatus);
    callBack(callInt, Callback::SUCCESS);
  });
}

static void takeMakeUp(const ReCheckInResponse& reply) {
  takeAllOf(reply);
  Log::write(Log::normal, filled("cost cat = {0} crystals = {1}", reply.subCatSum, reply.subCrystals));
  if (reply.subCatSum > 0) user->subItem(Statics::TYPE_CONSUMABLE, PellixStatic::ID_CARD_CHECKUP, reply.subCatSum);
  if (reply.subCrystals > 0) user->subCrystals(reply.subCrystals);
  user->reCheckIn(reply.subCatSum < 1);
  takeSheet(reply.checkinStatus);
}

void sendReCheckIn(int type, callbackInt callInt) {
  const auto request = withOwnUserId<ReCheckInRequest>();
  request->type = type;
  ask(request, upToTenSeconds, [=](ReCheckInResponse& reply) {
    switch (reply.code) {
      case Response::SUCCESS: takeMakeUp(reply); return callBack(callInt, Callback::SUCCESS);
      case ReCheckInResponse::ERROR_NO_TIME_CAT: explain(reply, textOf(CheckInText::noCardLeft)); break;
      case ReCheckInResponse::ERROR_NO_DAY_TO_RECHECK: explain(reply, textOf(CheckInText::monthIsFull)); break;
      case ReCheckInResponse::ERROR_NO_CRYSTALST:
        reply.wasExplained = true;
        UIHelp::showCrystalLassTip();
        break;
      default: explainsFullStore(reply); return;
    }
    callBack(callInt, Callback::FAILED);
  });
}

// ---- rewards for levels and for daily activity

void sendGetLevelReward(int id, callbackInt callInt) {
  const auto request = withOwnUserId<GetLevelRewardRequest>();
  request->rewardId = id;
  ask(request, kLoadingReward, [=](GetLevelRewardResponse& reply) {
    if (explainsFullStore(reply)) return;
    if (reply.code != Response::SUCCESS) return callBack(callInt, Callback::FAILED);
    user->setLevelRewardGetted(id);
    takeAllOf(reply);
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendGetDailyActiveReward(int rewardId) {
  const auto request = withOwnUserId<GetDailyActiveRewardRequest>();
  request->rewardId = rewardId;
  ask(request, kLoadingReward, [=](GetDailyActiveRewardResponse& reply) {
    if (explainsFullStore(reply)) return;
    if (reply.code != Response::SUCCESS) return;
    user->gameData->dailyRewardGetted[rewardId] = true;
    takeAllOf(reply);
  });
}

// ---- the contract. A reply that arrives between two seasons changes nothing.

static GameDataContractBlock* runningContracts() {
  GameDataContractBlock* block = user->gameData->contractBlock.get();
  return block->getnowindex() == -1 ? nullptr : block;
}

// Sends a request about the contract. If it is refused, `callInt` is called before the player is told.
template <class Reply>
static void askOfContract(const Ref<Request>& request, callbackInt callInt, std::map<int, std::string> toasts,
                          std::function<void(Reply&)> take) {
  ask(request, upToTenSeconds, [=](Reply& reply) {
    if (reply.code != Response::SUCCESS) callBack(callInt, Callback::FAILED);
    if (!accepted(reply, toasts)) return;
    take(reply);
    callBack(callInt, Callback::SUCCESS);
  });
}

template <class Reply>
static void takeContractTasks(Reply& reply) {
  auto* block = runningContracts();
  if (!block) return;
  wire::updateInPlace(block->taskList, reply.tasks);
  wire::updateInPlace(block->expWeekLimit, reply.expWeekLimit);
}

// Takes over contracts and tasks. The contracts already contain the experience of finished tasks that ended before the
// player claimed it.
static void takeContracts(X11531Response& reply) {
  wire::updateInPlace(user->gameData->contractBlock->contractList, reply.contracts);
  takeContractTasks(reply);
}

void sendContractTask(callbackInt callInt) {
  askOfContract<X11531Response>(make<X11531Request>(), callInt, {}, takeContracts);
}

void renewContractTasks() {
  ask(make<X11531Request>(), [](X11531Response& reply) {
    if (!accepted(reply)) return;
    takeContracts(reply);
    Tasks::forgetContractRewards();
  });
}

static void takeContractExp(X11532Response& reply) {
  if (!runningContracts()) return;
  addAndShowRewards(reply.rewards);
  takeContractTasks(reply);
}

void sendContractTaskReward(int taskId, callbackInt callInt) {
  const auto request = make<X11532Request>();
  request->taskId = taskId;
  askOfContract<X11532Response>(request, callInt,
                                {{X11532Response::ERROR_101, "任务没完成"}, {X11532Response::ERROR_100, "任务不存在"}},
                                takeContractExp);
}

static void takeContractRewards(X11534Response& reply) {
  if (auto* block = runningContracts()) wire::updateInPlace(block->contractList[block->getnowindex()], reply.contract);
  takeAllOf(*reply.rewardResult);
  showNewGirls(reply.rewardResult->staffs);
}

void sendContractReward(int rewardId, int type, callbackInt callInt) {
  const auto request = make<X11534Request>();
  request->rewardId = rewardId;
  request->type = type;
  askOfContract<X11534Response>(
      request, callInt, {{X11534Response::ERROR_101, "契约等级不足"}, {X11534Response::ERROR_100, "奖励已领取"}},
      takeContractRewards);
}

void sendContractBuyExp(int levelCount, callbackInt callInt, int agreedLevel) {
  const auto request = make<X11533Request>();
  request->levelCount = levelCount;
  request->agreedLevel = agreedLevel;
  askOfContract<X11533Response>(request, callInt, {}, [=](X11533Response& reply) {
    user->subCrystals(levelCount * GlobalDef::getValue("CONTRACT_PRICE_PELV_VALUE"));
    if (runningContracts()) addAndShowRewards(reply.rewards);
  });
}

}  // namespace game::NetSender
