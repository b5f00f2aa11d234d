// Requests that change the jobs of the player's girls.
#include "api/kitchen.h"
#include "api/pop_ups.h"
#include "api/staff.h"
#include "api/staff_work.h"
#include "api/story.h"
#include "api/teaching.h"
#include "defs/rows/staff.h"
#include "engine/core/log.h"
#include "model/beans/belongings/storage_furniture.h"
#include "protocol/account.h"
#include "protocol/staff.h"
#include "requests/client_helper.h"
#include "requests/optimistic_update.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/posts.h"
#include "text/lan.h"
#include "text/names/staff.h"
#include "ui/core/ui_feedback.h"

namespace game {

namespace {

struct WorkChange {
  int64_t uid;
  int to;
};
std::vector<WorkChange> waitingChanges;  // not sent yet; one for each girl, in the order of the player's last changes

void showWhyNobodyMoved(const X10301Response& reply) {
  NetSender::accepted(reply, {{reply.ERROR_STAFF_NOT_EXISTS, textOf(WorkText::noSuchGirl)},
                              {reply.ERROR_STAFF_LOCKING, textOf(WorkText::girlIsLocked)},
                              {reply.ERROR_TOO_MANY_COOK, textOf(WorkText::tooManyCooks)}});
}

int formAtWork(const StaffBean& girl, int workType) {
  const bool needsHumanForm = workType == UserStaff::TYPE_COOK || workType == UserStaff::TYPE_REST;
  return needsHumanForm ? UserStaff::FORM_PERSON : girl.getUserStaff()->form;
}

// First take over the girl's record from the server, which has the energy that she regained at her old post.
void putToWork(StaffBean& girl, int workType) {
  Posts::clearStoveOf(girl.getUid());
  girl.getUserStaff()->form = formAtWork(girl, workType);
  girl.setWorkType(workType);
}

void moveOnMap(const Ref<StaffBean>& girl, int workType) {
  if (MapLayer* map = MapLayer::own()) map->zhuanhang(girl, workType);
}

Ref<PomChangeWorkParam> paramOf(const StaffBean& girl, int workType) {
  const MapLayer* map = MapLayer::own();
  const bool hasStove = workType == UserStaff::TYPE_COOK && map && map->nowchufangnochushi;
  Log::write(Log::normal, "[" + girl.getName() + "]从" + UserStaff::typeName[girl.getWorkType()] + "到" +
                              UserStaff::typeName[workType]);
  const int64_t stoveUid = hasStove ? map->nowchufangnochushi->jjbean->uid : -1;
  return make<PomChangeWorkParam>(girl.getUid(), workType, stoveUid, /*force=*/false, /*isAuto=*/false,
                                  formAtWork(girl, workType));
}

void takeOverChanges(const List<Ref<PomChangeWorkParam>>& changes, const List<Ref<UserStaff>>& changedStaffs) {
  UserBean& player = *UserBean::own();
  player.girls.syncUserStaffs(changedStaffs);
  for (const Ref<UserStaff>& record : changedStaffs)
    if (const Ref<StaffBean> girl = player.girls.getStaff(record->uid))
      Log::write(Log::normal, "[" + girl->getDef()->Name + "]" + UserStaff::typeName[girl->getWorkType()]);
  for (const Ref<PomChangeWorkParam>& change : changes) {
    const Ref<StaffBean> girl = player.girls.getStaff(change->staffUid);
    if (!girl) {
      Log::write(Log::error, "切换职位没有找到该店员 可能已经被吃掉了 ");
      continue;
    }
    putToWork(*girl, change->staffWorkType);
    moveOnMap(girl, change->staffWorkType);
  }
}

bool isBooked(const PomChangeWorkParam& change, const List<Ref<UserStaff>>& changedStaffs) {
  return anyWith(changedStaffs, [&](auto& girl) { return girl.uid == change.staffUid; });
}

// Names the girls whose change was refused. They may have been called away meanwhile, or their new post was taken.
void showRefusedChanges(const List<Ref<PomChangeWorkParam>>& refused) {
  std::string names;
  for (const Ref<PomChangeWorkParam>& change : refused)
    if (const Ref<StaffBean> girl = UserBean::own()->girls.getStaff(change->staffUid))
      names += (names.empty() ? "" : "、") + girl->getName();
  if (!names.empty()) UIHelp::showToast(names + "没能换岗");
}

}  // namespace

// ---- several girls at once

void NetSender::pushWorkChange(int64_t uid, int oldWorkType, int targetWorkType) {
  if (Teaching::teachflag) return;
  std::erase_if(waitingChanges, [=](auto& change) { return change.uid == uid; });
  const bool isChanging = anyWith(ClientHelper::getInstance()->pending<X10301Request>(), [=](auto& request) {
    return anyWith(request.paramList, [=](auto& change) { return change.staffUid == uid; });
  });
  if (isChanging || oldWorkType != targetWorkType) waitingChanges.push_back({uid, targetWorkType});
}

void NetSender::clearWorkChange() { waitingChanges.clear(); }

static void showJob(int64_t uid, int workType) {
  if (const Ref<StaffBean> girl = UserBean::own()->girls.getStaff(uid)) girl->setWorkTypeOnShow(workType);
}

// Shows each girl with the job that the player chose last, whether or not the server has replied.
static void showWorkChanges() {
  for (const auto& request : ClientHelper::getInstance()->pending<X10301Request>())
    for (const auto& change : request->paramList) showJob(change->staffUid, change->staffWorkType);
  for (const WorkChange& change : waitingChanges) showJob(change.uid, change.to);
}

// Shows the girls with the jobs of their records again, except for those whom the player has given another job since.
static void showJobsAgain(const List<Ref<PomChangeWorkParam>>& answered) {
  for (const auto& change : answered)
    if (const Ref<StaffBean> girl = UserBean::own()->girls.getStaff(change->staffUid))
      girl->setWorkTypeOnShow(girl->getWorkType());
  showWorkChanges();
}

static List<Ref<PomChangeWorkParam>> paramsOf(const std::vector<WorkChange>& changes) {
  List<Ref<PomChangeWorkParam>> params;
  for (const WorkChange& change : changes)
    if (const Ref<StaffBean> girl = UserBean::own()->girls.getStaff(change.uid))
      params.add(paramOf(*girl, change.to));
    else
      Log::write(Log::error, "该店员可能已经被吃掉了");
  return params;
}

// Only takes over the changes of girls whom the server has moved.
static void takeOverBooked(const List<Ref<PomChangeWorkParam>>& changes, const List<Ref<UserStaff>>& changedStaffs) {
  const auto isDone = [&](const PomChangeWorkParam& change) { return isBooked(change, changedStaffs); };
  Kitchen::refreshKitchen();
  takeOverChanges(rowsWith(changes, isDone), changedStaffs);
}

void NetSender::sendChangeStaffWorkTypeNew(callbackInt callInt, bool showNotify, int walkType, int64_t) {
  if (Teaching::isTutorialAt(TutorialStep::givesJobs) || Teaching::isTutorialAt(TutorialStep::handsOutFlyers))
    Story::jiaxieyi(Teaching::teachstep, true);
  if (Teaching::teachflag || waitingChanges.empty()) return callBack(callInt, Callback::SUCCESS);

  Log::write(Log::normal, "更换职业数量：" + std::to_string(waitingChanges.size()) + " 详情：");
  const auto changes = paramsOf(std::exchange(waitingChanges, {}));
  if (changes.empty()) return callBack(callInt, Callback::SUCCESS);
  auto request = make<X10301Request>();
  request->paramList = changes;
  const Busy busy = walkType == WALK_TYPE_NO ? Busy{.delayTime = 0, .couldCancel = false} : inBackground;
  ask(request, busy, [=](X10301Response& reply) {
    const bool isGranted = reply.code == Response::SUCCESS;
    if (isGranted) takeOverBooked(changes, reply.changedStaffs);
    showJobsAgain(changes);
    if (!isGranted) {
      showWhyNobodyMoved(reply);
      sendSyncStaffWork();
      return callBack(callInt, Callback::FAILED);
    }
    callBack(callInt, Callback::SUCCESS);
    const auto refused = rowsWith(changes, [&](auto& change) { return !isBooked(change, reply.changedStaffs); });
    if (!refused.empty()) {
      showRefusedChanges(refused);
      sendSyncStaffWork();
    } else if (showNotify) {
      UIHelp::showToast(textOf(WorkText::jobsWereChanged));
    }
  });
}

// ---- one girl

void NetSender::sendChangeStaffWorkTypeOne(int64_t uid, int workType, int64_t kitchenUid, bool force, bool isAuto,
                                           callbackInt callInt) {
  const Ref<StaffBean> girl = user->girls.getStaff(uid);
  if (!girl) return callBack(callInt, Callback::FAILED);  // a borrowed girl
  auto request = make<X10301Request>();
  request->paramList = {
      make<PomChangeWorkParam>(uid, workType, kitchenUid, force, isAuto, formAtWork(*girl, workType))};
  ask(request, inBackground, [=](X10301Response& reply) {
    if (reply.code != Response::SUCCESS) {
      showJobsAgain(request->paramList);
      showWhyNobodyMoved(reply);
      sendSyncStaffWork();
      return callBack(callInt, Callback::FAILED);
    }
    user->girls.syncUserStaffs(reply.changedStaffs);
    putToWork(*girl, workType);
    showJobsAgain(request->paramList);
    callBack(callInt, Callback::SUCCESS);
    Kitchen::refreshKitchen();
  });
  showWorkChanges();
}

void NetSender::sendSendStaffToWork(const Ref<UserStaff>& staff, int workType, callbackInt callInt) {
  using Reply = SendStaffToWorkResponse;
  auto request = make<SendStaffToWorkRequest>();
  request->userId = user->getUserId();
  request->uid = staff->uid;
  request->type = workType;
  ask(request, upToTenSeconds, [=](Reply& reply) {
    if (reply.code >= Reply::ERROR_FURNITURE_OUT_OF_LIMIT && reply.code <= Reply::ERROR_STAFF_OUT_OF_LIMIT)
      explain(reply, Lan::vipLimitOut[reply.code]);
    if (reply.code != Response::SUCCESS) return;
    addGoods(reply.furnitures, reply.costumes, reply.staffs);
    addReward(reply.rewards);
    if (!reply.rewards.empty()) UIHelp::showReward(reply.rewards, "");
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- the jobs of all girls, as the server has them

// Whether the map agrees with the girl's record. It may not after a reconnection, which only renews the records, or if
// a girl has come downstairs and was refused her work there. Cats aren't checked, because they are created together
// with the scene.
static bool isFigureInPlace(const StaffBean& girl) {
  const MapLayer* map = MapLayer::own();
  if (!map || !map->zijiflag || !map->loadingover || girl.getUserStaff()->form != UserStaff::FORM_PERSON) return true;
  const People* figure = map->getFuWuYuanByUid(girl.getUid());
  if (!figure || !UserStaff::isOnMap(girl.getWorkType())) return UserStaff::isOnMap(girl.getWorkType()) == bool(figure);
  return figure->autoflag || figure->upflag == (girl.getWorkType() == UserStaff::TYPE_STAFFROOM);
}

static bool isAtPost(const StaffBean& girl, int workType, int64_t stoveUid) {
  return girl.getWorkType() == workType && girl.getUserStaff()->furnitureUid == stoveUid && isFigureInPlace(girl);
}

void NetSender::sendSyncStaffWork() {
  auto request = make<SyncStaffWorkRequest>();
  request->userId = user->getUserId();
  ask(request, [](SyncStaffWorkResponse& reply) {
    if (reply.code != Response::SUCCESS) return;
    if (reply.staffUids.size() < user->girls.staffList.size())
      for (const Ref<StaffBean>& girl : user->girls.staffList.copy())
        if (!reply.staffUids.contains(girl->getUid())) {
          moveOnMap(girl, UserStaff::TYPE_REST);
          user->girls.removeStaff(girl->getUid());
        }
    const bool namesStoves = !reply.furnitureUids.empty();  // false for servers that don't send them
    for (int i = 0; i < reply.staffUids.size(); ++i) {
      const Ref<StaffBean> girl = user->girls.getStaff(reply.staffUids[i]);
      if (!girl) continue;
      const int64_t stove = namesStoves ? reply.furnitureUids[i] : girl->getUserStaff()->furnitureUid;
      if (isAtPost(*girl, reply.workTypes[i], stove)) continue;
      girl->setWorkType(reply.workTypes[i]);
      girl->getUserStaff()->furnitureUid = stove;
      moveOnMap(girl, reply.workTypes[i]);
    }
    showWorkChanges();
    StaffScreen::refreshShowStaff();
    Kitchen::refreshKitchen();
  });
}

// ---- who may write on the player's board

void NetSender::send_LevelWordPremission(int messageAuthType) {
  auto request = make<X10110Request>();
  request->messageAuthType = messageAuthType;
  askToSet(request, user->gameData, &GameData::messageAuthType, messageAuthType, [](int code) {
    if (code == Callback::SUCCESS) UIHelp::showToast("留言权限已更改");
  });
}

}  // namespace game
