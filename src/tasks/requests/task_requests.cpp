#include "tasks/requests/task_requests.h"

#include "api/pop_ups.h"
#include "api/restaurant.h"
#include "api/teaching.h"
#include "device/jni_handler.h"
#include "device/sound_eventer.h"
#include "engine/core/analytics.h"
#include "model/beans/records.h"
#include "model/beans/tasks/goals.h"
#include "protocol/tasks.h"
#include "restaurant/actors/people.h"
#include "restaurant/scene/map_layer.h"
#include "tasks/window/task_window.h"
#include "ui/core/ui_feedback.h"
#include "wire/flow.h"

namespace game::NetSender {

using GoalScreens::ownTasks;

template <class Asked>
static Ref<Asked> aboutTask(int taskId) {
  const auto request = make<Asked>();
  request->taskId = taskId;
  return request;
}

// ---- fetching

void sendTask_Common(callbackInt callInt) {
  ask(make<X11202Request>(), [=](X11202Response& reply) {
    if (!accepted(reply)) return;
    wire::updateInPlace(user->gameData->taskBlock, reply.taskBlock);
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendTask_Common2(callbackInt callInt) {
  ask(make<X11224Request>(), [=](X11224Response& reply) {
    if (!accepted(reply)) return;
    GameDataTaskBlock& tasks = ownTasks();
    wire::updateInPlace(tasks.mainline, reply.mainline);
    wire::updateInPlace(tasks.branchTaskList, reply.branchTaskList);
    wire::updateInPlace(tasks.dailies, reply.dailies);
    wire::updateInPlace(tasks.claimStaffTaskList, reply.claimStaffTaskList);
    wire::updateInPlace(tasks.customerTaskList, reply.customerTaskList);
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendTask_CommonDailyTask(bool dayChange) {
  ask(make<X11205Request>(), [=](X11205Response& reply) {
    if (!accepted(reply)) return;
    GameDataTaskBlock& tasks = ownTasks();
    wire::updateInPlace(tasks.dailies, reply.dailies);
    tasks.setLastSyncDailyTaskTime(reply.lastSyncDailyTaskTime);
    tasks.clearActiveTaskIds = reply.clearActiveTaskIds;
    tasks.activeNum = reply.activeNum;

    TaskInteface* window = TaskInteface::getInstance();
    if (window && window->selectTaskType == PellixStatic::TYPE_DAILY) {
      start(window, window->updataTaskItem(PellixStatic::TYPE_DAILY, 0));
      UIHelp::showToast("日常任务已更新");
    } else if (dayChange) {
      TaskInteface::haveNewDailyThread = true;
    }
  });
}

// ---- the main line

// Claims the tutorial's task without a request, because the server doesn't know it.
static void claimTutorialTask(PomTaskMainline& task, callbackInt callInt, callbackInt callScript) {
  addReward(task.rewards);
  UIHelp::showReward(task.rewards, callScript, "");
  callBack(callInt, Callback::SUCCESS);
}

static void reportThread(int thread) {
  constexpr int milestone = 4;
  if (thread == milestone) JniHandler::getInstance()->ReyunReport("event_6");
  Analytics::event("mission", std::to_string(thread));
}

void sendTask_getMainTaskReward(const Ref<PomTaskMainline>& mailLine, callbackInt callInt, callbackInt callScript) {
  if (Teaching::isTutorialAt(TutorialStep::claimsTask)) return claimTutorialTask(*mailLine, callInt, callScript);
  ask(make<X11203Request>(), [=](X11203Response& reply) {
    if (!accepted(reply, {{reply.ERROR_TASK_NOT_FINISH, "这个任务还没有完成。"},
                          {reply.ERROR_NO_TASK_TEMPLATE, "获取不到任务模板。"},
                          {reply.ERROR_IS_REWARDED, "已经领取了任务奖励。"}}))
      return;
    wire::updateInPlace(ownTasks().mainline, reply.nextMainline);
    callBack(callInt, Callback::SUCCESS);
    reportThread(mailLine->templateId);
    SoundEventer::play(SoundEventer::snd_open_box);
    addReward(reply.rewards);
    UIHelp::showGreatReward(reply.rewards, callScript);
    if (reply.staffs.empty()) return;
    user->girls.addStaffs(reply.staffs, true);
    showNewGirls(reply.staffs);
  });
}

void sendTask_ImFinishMissionTask(const Ref<PomTask>& taskBean) {
  ask(aboutTask<X11209Request>(taskBean->templateId), [=](X11209Response& reply) {
    if (!accepted(reply, {{reply.ERROR_NO_TASK, "没有这个任务"},
                          {reply.ERROR_TASK_IS_FINISH, "这个任务已经完成了。"},
                          {reply.ERROR_NO_TASK_TEMPLATE, "获取不到任务模板"},
                          {reply.ERROR_CANT_SKIP, "此任务不允许跳过"}}))
      return;
    GoalRules::finishGoal(*taskBean);  // before the payment, which counts the red dots anew
    user->subCurrendy(reply.currencyType, reply.price);
  });
}

// ---- daily tasks

void sendTask_getActiveReward(int taskId, callbackInt callInt) {
  ask(aboutTask<X11204Request>(taskId), [=](X11204Response& reply) {
    if (!accepted(reply, {{reply.ERROR_LOW_LIVENESS, "活跃度没有达到。"},
                          {reply.ERROR_NO_TASK, "没有这个活跃任务。"},
                          {reply.ERROR_IS_REWARDED, "已经领取了任务奖励。"}}))
      return;
    addAndShowRewards(reply.rewards);
    ownTasks().clearActiveTaskIds.add(taskId);
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendTask_getDailyTaskReward(const Ref<PomTask>& pomBean, callbackInt callInt) {
  ask(aboutTask<X11206Request>(pomBean->templateId), [=](X11206Response& reply) {
    if (reply.code == reply.ERROR_NO_TASK) sendTask_CommonDailyTask(false);
    if (!accepted(reply, {{reply.ERROR_NO_TASK, "没有这个日常任务。"},
                          {reply.ERROR_TASK_NOT_FINISH, "这个任务还没有完成。"},
                          {reply.ERROR_NO_TASK_TEMPLATE, "获取不到任务模板。"}}))
      return;
    addAndShowRewards(reply.rewards);
    pomBean->setStatus(PomTask::REWARDED);
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- branches

void sendTask_ImFinishBranchTask(const Ref<PomTask>& task, callbackInt callInt) {
  ask(aboutTask<X11216Request>(task->templateId), [=](X11216Response& reply) {
    if (!accepted(reply, {{reply.ERROR_100, "没有这个任务"},
                          {reply.ERROR_101, "这个任务已经完成了。"},
                          {reply.ERROR_102, "该任务不允许跳过"}}))
      return;
    GoalRules::finishGoal(*task);
    user->subCurrency(reply.costPrice);
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendTask_getBranchTaskReward(const Ref<PomTask>& pomTask, BranchesOpened callObj) {
  ask(aboutTask<X11217Request>(pomTask->templateId), [=](X11217Response& reply) {
    if (!accepted(reply, {{reply.ERROR_100, "该任务还没有完成"}})) return;
    addAndShowRewards(reply.rewards);
    for (const auto& branch : reply.newBranchTaskList) ownTasks().addBranchTask(branch);
    ownTasks().finishBranchTask(pomTask);
    pomTask->setStatus(PomTask::REWARDED);
    callBack(callObj, reply.newBranchTaskList);
  });
}

// ---- special guests

void sendTask_Customer(const Ref<PomCustomer>& customer) {
  const auto request = make<X11218Request>();
  request->customerId = customer->resId;
  ask(request, [=](X11218Response& reply) {
    if (!accepted(reply, {{reply.ERROR_100, "没有达到顾客解锁条件"}, {reply.ERROR_101, "有没做完的顾客任务"}})) return;
    customer->unlock = true;
    for (const auto& wishes : reply.customerTaskList)
      if (!ownTasks().getCustomerTask(wishes->customerId)) wishes->setNew(true);
    wire::updateInPlace(ownTasks().customerTaskList, reply.customerTaskList);
    UIHelp::showNewFriend();
  });
}

void sendTask_CustomerReward(const Ref<PomTaskCustomer>& taskStaff, callbackInt callInt) {
  const auto request = make<X11219Request>();
  request->customerTaskId = taskStaff->resId;
  ask(request, [=](X11219Response& reply) {
    if (!accepted(reply, {{reply.ERROR_100, "该任务还没有完成"},
                          {reply.ERROR_101, "任务没有找到"},
                          {reply.ERROR_102, "已经领取任务奖励"}}))
      return;
    addAndShowRewards(reply.rewards);
    wire::updateInPlace(ownTasks().customerTaskList, reply.customerTaskList);
    MapLayer* map = MapLayer::own();
    if (map && map->scenery.shenmiren && !map->scenery.shenmiren->node->active())
      map->scenery.setshenmirenvisible(true);
    callBack(callInt, Callback::SUCCESS);
  });
}

}  // namespace game::NetSender
