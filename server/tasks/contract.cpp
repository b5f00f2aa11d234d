// The contract. A season is a quarter of the year, and its tasks are renewed every day and every week.
#include "model/player/blocks/contract.h"
#include "defs/rows/global.h"
#include "model/beans/lists.h"
#include "protocol/tasks.h"
#include "server/tasks/goals.h"

namespace game::server {

static constexpr int kMonthsOfASeason = 3, kSeasons = 4, kEverything = -1;

static GameDataContractBlock& contractsOf(Account& account) { return *account.data->contractBlock; }
static PomContract& runningContract(Account& account) {
  return needRow(contractsOf(account).contractList, 0, Response::ERROR_NOT_AVAILABLE);
}

static Item contractExp(int64_t count) { return {Statics::TYPE_MIC, kContractExp, count}; }

using ContractTasks = List<Ref<PomTaskContract>>;

// Marks finished tasks as claimed, and returns their experience. The task that reaches the week's limit gives only what
// is left of it, and those after it stay unclaimed. The counter is read as it is: it belongs to the week in which the
// tasks were done, until `turnContractWeek` begins the next one.
static int earnExp(GameDataContractBlock& block, const ContractTasks& tasks) {
  PomDailyTimes& week = *block.expWeekLimit;
  const int left = GlobalDef::getValue("CONTRACT_TASKEXPLIMIT_WEEKLY_VALUE") - week.times;
  int earned = 0;
  for (const auto& task : tasks) {
    if (!task->isFinish() || earned >= left) continue;
    earned = std::min(earned + Contract_TaskDef::getTaskDef(task->templateId)->Contract, left);
    task->status = PomTask::REWARDED;
  }
  week.times += earned;
  week.totalTimes += earned;
  return earned;
}

// ---- rewards

static void takeFromTrack(PomContract& contract, const Contract_RewardBean& level, int track, Items& due) {
  GoalRules::claimedOnTrack(contract, track).add(level.Id);
  addUp(due, drawn({GoalRules::rewardOnTrack(level, track)}));
}

// Players who have signed get the rewards twice.
static Items asSigned(const PomContract& contract, const Items& due) {
  return contract.signType == PomContract::SIGN_TYPE_FREE || due.empty() ? due : times(due, 2);
}

static Items takeAllRewards(PomContract& contract) {
  Items due;
  for (const auto& level : GoalRules::levelsOf(contract))
    for (int track = 0; track < GoalRules::kTracks; ++track)
      if (GoalRules::isClaimable(contract, *level, track)) takeFromTrack(contract, *level, track, due);
  return asSigned(contract, due);
}

// ---- days, weeks and seasons

static void setDays(PomContract& season, int quarter) {
  season.startTime = startOfMonth(quarter * kMonthsOfASeason) - 1;  // neither end belongs to it
  season.endTime = startOfMonth((quarter + 1) * kMonthsOfASeason);
}

static Ref<PomContract> contractOfQuarter(int quarter) {
  const auto contract = make<PomContract>();
  contract->phase = quarter % kSeasons + 1;
  setDays(*contract, quarter);
  return contract;
}

static void dealContractTasks(Account& account, byte type) {
  GameDataContractBlock& block = contractsOf(account);
  const auto isOver = [=](const PomTaskContract& task) { return task.type == type; };
  runningContract(account).exp += earnExp(block, rowsWith(block.taskList, isOver));  // also for unclaimed tasks
  removeAllWith(block.taskList, isOver);
  for (const auto& row : rowsWith(Contract_TaskDef::datas, [=](auto& one) { return one.Type == type; })) {
    block.taskList.add(goalFrom<PomTaskContract>(*row, row->Id));
    block.taskList.last()->type = type;
    block.taskList.last()->phase = runningContract(account).phase;
  }
  block.lastTaskUpdateTime = Clock::now();
}

static void turnContractDay(Account& account) { dealContractTasks(account, PomTaskContract::TASK_CONTRACT_TYPE_DAY); }

static void turnContractWeek(Account& account) {
  turnContractDay(account);  // first, so that the last day counts for the old week
  dealContractTasks(account, PomTaskContract::TASK_CONTRACT_TYPE_WEEK);
  const auto earned = contractsOf(account).expWeekLimit = make<PomDailyTimes>(PomDailyTimes::RECOVER_TYPE_WEEK, 0);
  earned->recoverTimestamp = startOfWeek(weekOf(today()) + 1);
}

static void endSeason(Account& account) {
  GameDataContractBlock& block = contractsOf(account);
  PomContract& ended = runningContract(account);
  ended.exp += earnExp(block, block.taskList);
  sendUnfetched(account, "上一季契约", takeAllRewards(ended));
}

static bool isSameSeason(const PomContract& one, const PomContract& other) {
  constexpr int64_t halfAYear = 182 * kDay;
  return one.phase == other.phase && std::abs(one.startTime - other.startTime) < halfAYear;
}

// The next season is listed, too. So a game that runs across the change finds it without asking.
static void turnSeason(Account& account) {
  auto& seasons = contractsOf(account).contractList;
  const int quarter = monthOf(today()) / kMonthsOfASeason;
  const Ref<PomContract> current = contractOfQuarter(quarter);
  if (!seasons.empty()) {
    PomContract& running = runningContract(account);
    if (isSameSeason(running, *current)) setDays(running, quarter);  // the clock may have been corrected
    if (Clock::now() < running.endTime) return;
    endSeason(account);
  }
  seasons = {current, contractOfQuarter(quarter + 1)};
  turnContractWeek(account);
}

// ---- experience

static void sendContractTasks(Account& account, X11531Request&, X11531Response& reply) {
  reply.tasks = contractsOf(account).taskList;
  reply.expWeekLimit = contractsOf(account).expWeekLimit;
  reply.contracts = contractsOf(account).contractList;
}

static void claimContractTasks(Account& account, X11532Request& request, X11532Response& reply) {
  GameDataContractBlock& block = contractsOf(account);
  const auto asked = rowsWith(
      block.taskList, [&](auto& task) { return request.taskId == kEverything || task.templateId == request.taskId; });
  need(!asked.empty(), X11532Response::ERROR_100);
  need(anyWith(asked, [](auto& task) { return task.isFinish(); }), X11532Response::ERROR_101);
  const int earned = earnExp(block, asked);
  need(earned > 0, Response::ERROR_OUT_OF_LIMIT);
  reply.rewards = grant(account, contractExp(earned)).rewards;
  reply.tasks = block.taskList;
  reply.expWeekLimit = block.expWeekLimit;
}

static void buyContractLevels(Account& account, X11533Request& request, X11533Response& reply) {
  const int levels = request.levelCount, level = runningContract(account).getLevel();
  needAsRead(request.agreedLevel, level, "契约等级刚刚变了，再看看吧。");
  need(levels <= GlobalDef::getValue("CONTRACT_LV_LIMIT_VALUE") - level, Response::ERROR_OUT_OF_LIMIT);
  pay(account, times({crystals(GlobalDef::getValue("CONTRACT_PRICE_PELV_VALUE"))}, levels));
  reply.rewards = grant(account, times({contractExp(GlobalDef::getValue("CONTRACT_EXP_PELV_VALUE"))}, levels)).rewards;
}

// ---- claiming

static Items takeOneReward(PomContract& contract, int levelId, int track) {
  const Contract_RewardBean& level =
      need(rowById(GoalRules::levelsOf(contract), levelId), "上一季契约刚刚结束，没领的奖励已经寄到邮箱了。");
  need(track >= 0 && track < GoalRules::kTracks && GoalRules::rewardOnTrack(level, track));
  need(contract.getLevel() >= level.Lv, X11534Response::ERROR_101);
  need(GoalRules::isClaimable(contract, level, track), X11534Response::ERROR_100);
  Items due;
  takeFromTrack(contract, level, track, due);
  return asSigned(contract, due);
}

// All players can claim from all tracks, as the window shows it.
static void claimContractRewards(Account& account, X11534Request& request, X11534Response& reply) {
  PomContract& contract = runningContract(account);
  const Items due = request.rewardId == kEverything ? takeAllRewards(contract)
                                                    : takeOneReward(contract, request.rewardId, request.type);
  need(!due.empty(), contract.getLevel() == 0 ? X11534Response::ERROR_101 : X11534Response::ERROR_100);
  const Granted granted = grant(account, due);
  reply.contract = Ref<PomContract>(&contract);
  reply.rewardResult = resultOf(granted);
}

static const Answers contracts = {
    serve(sendContractTasks),
    serve(claimContractTasks),
    serve(buyContractLevels),
    serve(claimContractRewards),
    when(Moment::loaded, forPlayers(turnSeason)),
    when(Moment::newMonth, forPlayers(turnSeason)),
    when(Moment::newWeek, forPlayers(turnContractWeek)),
    when(Moment::newDay, forPlayers(turnContractDay)),
};

}  // namespace game::server
