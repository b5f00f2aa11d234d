#include "community/visits/visit_requests.h"

#include "api/friends.h"
#include "api/main_screen.h"
#include "api/progress.h"
#include "api/restaurant.h"
#include "common/logger.h"
#include "community/visits/visit_loading.h"
#include "community/visits/visit_screen.h"
#include "defs/booking_time.h"
#include "defs/calendar.h"
#include "defs/server_time.h"
#include "engine/core/analytics.h"
#include "engine/values/texts.h"
#include "model/beans/people/user.h"
#include "model/rules/visit_rules.h"
#include "player/user_info_bean.h"
#include "protocol/friends.h"
#include "protocol/visits.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/map_manager.h"
#include "text/names/community.h"
#include "ui/core/request_origin.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "wire/flow.h"

namespace game {

namespace NetSender {

// ---- arriving

static void changeHost(const Ref<UserBean>& next) {
  Visits::sendWaitingHelp();
  if (const Ref<UserBean> last = Visits::host()) last->clear();
  BeanInstance::getInstance()->setVisitUserBean(next);
}

static void learnOfDiamondTree(UserBean& host, const VisitResponse& reply) {
  host.hosting.canReapMonthCard = reply.canReapMonthCard;
  host.hosting.nextReapMonthCardTime = host.hosting.nextReapMonthCardTimeTree = reply.nextReapMonthCardTimeTree;
  host.hosting.nextReapMonthCardTimeUser = reply.nextReapMonthCardTimeUser;
  host.hosting.monthCardOverTime = reply.monthCardOverTime;
  for (const std::string& harvester : split(reply.monthCard->todayReapFriendIds, "|"))
    if (harvester == std::to_string(user->getUserId())) host.hosting.geleflag = true;
}

static void storeHost(const Ref<UserBean>& host, VisitResponse& reply) {
  changeHost(host);
  host->mail.addMails(reply.borrowMail);
  host->friends.setVisitor(reply.visitor->userDatas);
  host->friends.checkIsMyFollow(user->friends.follow);
  wire::updateInPlace(host->help.workBeans, reply.works);
  wire::updateInPlace(host->help.adjustHelpList, reply.adjustHelpList);
  host->hosting.isonline = reply.isOnline;
  host->hosting.isBlocked = reply.isBlocked;
  host->hosting.isFan = reply.isFan;
  host->gameData->setBlockInfo(reply.block);
  learnOfDiamondTree(*host, reply);
  sendGetSignBoard(host->getUserId(), [host](const Ref<Texture>& picture) {
    if (picture) host->signBoard = picture;
  });
}

static void enterRestaurantOf(const Ref<UserBean>& host) {
  MainScreen::destoryGameUI();
  UIHelp::removeAllNotification(true);
  if (!isFromFamily) return VisitLoading::leadTo(host);
  MapManager::fromfamilyvisit = true;
  MapManager::fromfamilyvisitbean = host;
  BaseLoading::getInstance(BaseLoading::TYPE_Family, true);
}

// Switches off the help that the player can't give here today. Each kind is possible once a day in each friend's
// restaurant, and there is a limit for all friends together.
static void limitHelp(UserBean& host) {
  GameData& own = *user->gameData;
  const int hostId = host.getUserId();
  const int limit = VisitRules::helpsADay(own);
  if (user->help.staffHandledTime(hostId) > 0 || own.handleStaffDailyTimes->getTimes() >= limit)
    host.hosting.dontAllowHandleStaff();
  if (user->help.kitchenHandledTime(hostId) > 0 || own.handleKitchenDailyTimes->getTimes() >= limit)
    host.hosting.dontAllowHandleKitchen();
  const bool hasGirlToLend =
      anyWith(host.girls.staffList, [&](auto& girl) { return !host.hosting.getBorrowMail(girl.getUid()); });
  user->help.updateFriendsListStatus(hostId, host.hosting.couldHandleStaff(), host.hosting.couldHandleKitchen(),
                                     hasGirlToLend, true);
  // The host may still allow help when the player has used up today's limits elsewhere.
  if (const auto profile = user->friends.getUserInfoBean(hostId)) user->help.checkAllHandleStatus(profile);
}

// Remembers how the visit began, for the way to the next restaurant and home. If a visit is refused, the one before
// still counts.
static void rememberVisitType(const VisitRequest& visit, int type) {
  isFromFamily = UIUntils::isFamily();
  isVisitRandom = visit.isRandom;
  currVisitType = type;
  currVisitUserId = visit.toUserId;
}

static void enterVisit(VisitResponse& reply, const VisitRequest& visit, int type, const callbackInt& callInt) {
  if (reply.code == Response::FAILED || !accepted(reply)) return callBack(callInt, Callback::FAILED);
  if (!reply.codeInfo.empty()) UIHelp::showToast(reply.codeInfo);  // what the visitor has got
  const auto host = make<UserBean>(reply.bean);
  if (type == VISIT_NEARBY) reportAction(Monitor::visitsNearby);
  if (ReplyScope::isStale()) return callBack(callInt, Callback::FAILED);
  getFriendshipSum = getcoinsSum = 0;
  user->help.actions->cutRec(ServerTime::now(), user->gameData->getTimeZone());
  storeHost(host, reply);
  rememberVisitType(visit, type);
  enterRestaurantOf(host);
  limitHelp(*host);
  callBack(callInt, Callback::SUCCESS);
}

static void requestVisit(int visitId, int type, const callbackInt& callInt, bool isRandom) {
  RequestOrigin::makeAllStale();
  auto request = make<VisitRequest>();
  request->toUserId = visitId;
  request->isRandom = isRandom;
  ask(request, Busy{.delayTime = 0, .lastTime = 10'000, .tipsId = Busy::LOADING, .couldCancel = false},
      [=](VisitResponse& reply) { enterVisit(reply, *request, type, callInt); });
}

void sendVisit(int visitId, int type, int, callbackInt callInt, bool isRandom) {
  if (visitId == user->getUserId()) return UIHelp::showToast(textOf(VisitorText::isOwnRestaurant));
  visitFriendTime = ServerTime::now();
  if (Visits::host() && visitId == Visits::host()->getUserId())
    return UIHelp::showToast(textOf(VisitorText::isThereAlready));
  Analytics::event("friends_visit");
  Logger::Log("visit " + std::to_string(visitId));
  RestaurantScene::leave([=] { requestVisit(visitId, type, callInt, isRandom); });
}

void comeBack() {
  RestaurantScene::leave([] {
    RequestOrigin::makeAllStale();
    VisitUIInteface::destoryGameUI();
    UIHelp::removeAllNotification(true);
    VisitLoading::leadTo(user);
    changeHost(nullptr);
  });
}

// ---- help

// Adds what the player gets for one help. The screen has shown it already.
static void addRewardForHelp(const HandleAction& help) {
  if (help.type == HandleAction::HANDLE_KITCHEN) user->addCoins(1);
  if (help.type == HandleAction::HANDLE_STAFF) user->addFriendshipValue(help.crit ? VisitRules::kLuckyHelp : 1);
}

static Ref<PomDailyTimes>& timesHelped(const HandleAction& help) {
  GameData& own = *user->gameData;
  return help.type == HandleAction::HANDLE_STAFF ? own.handleStaffDailyTimes : own.handleKitchenDailyTimes;
}

// Undoes a help that the server didn't book, so that it doesn't count towards the player's daily limit.
static void undoHelp(const Ref<HandleAction>& help) {
  HandleActionSet& given = *user->help.actions;
  const bool wasForGirl = help->type == HandleAction::HANDLE_STAFF;
  if ((wasForGirl ? given.staffActions : given.kitchenActions).remove(help)) timesHelped(*help)->addTimes(-1);
}

// Counts a help that the server has booked, if a new day has begun since the game counted it. The server counts it for
// the day on which it learns of it.
static void countForNewDay(const Ref<HandleAction>& help) {
  PlayerHelp& known = user->help;
  if (known.checkStaffActionStatus(help->uid) || known.checkKitchenActionStatus(help->uid)) return;
  help->time = ServerTime::bookingTimeOrNow();
  if (dayOf(help->time) != dayOf(ServerTime::now())) return;  // a late reply can be of yesterday
  known.countAction(help);
  PomDailyTimes& times = *timesHelped(*help);
  times.takeTimes(times.getTimes() + 1);  // `totalTimes` has it already
}

void sendUploadHandle(int visitId, const List<Ref<HandleAction>>& actions, int kitchenLimit, int staffLimit) {
  auto request = make<UploadHandleRequest>();
  request->beHandledUserId = visitId;
  request->actions = actions.copy();
  request->kitchenLimit = kitchenLimit;
  request->staffLimit = staffLimit;
  user->help.tempActions.clear();  // help given before the reply arrives belongs to the next report
  const auto helps = rowsWith(request->actions, [&](auto& action) { return request->isHelp(action); });
  ask(request, [helps](UploadHandleResponse& reply) {
    const bool isRefused = reply.code != Response::SUCCESS;
    for (const Ref<HandleAction>& help : helps) {
      if (isRefused || reply.refusedUids.contains(help->uid)) {
        undoHelp(help);
      } else {
        addRewardForHelp(*help);
        countForNewDay(help);
      }
    }
    if (isRefused) return;
    addAndShowRewards(reply.rewards);
    user->getUserStatus()->handle_staff_available_sum = reply.staffHandleAvailable;
    user->setSocial(reply.socialPt);
    // This function is static, because the player may have left the restaurant.
    if (reply.collectId != -1) MapLayer::diaoart(reply.collectId);
  });
}

void sendClearHandle() {
  ask(make<ClearHandleRequest>(), [](ClearHandleResponse&) {});
  user->help.beHandleActions->kitchenActions.clear();
  user->help.beHandleActions->staffActions.clear();
}

void sendGetFriendValue(int friendId, int type, int) {
  using Asked = GetFriendValueRequest;
  if (type == Asked::FRIENDSHIP && ++getFriendshipSum > VisitRules::kHelpsAVisit) return;
  if (type == Asked::COINS && ++getcoinsSum > VisitRules::kHelpsAVisit) return;
  auto request = make<Asked>();
  request->friendId = friendId;
  request->type = type;
  ask(request, [type](GetFriendValueResponse& reply) {
    if (reply.code != Response::SUCCESS) return;
    if (type == Asked::FRIENDSHIP)
      user->addFriendshipValue(reply.friendship);
    else
      user->addCoins(reply.coins);
  });
}

void sendAddFriendshipValue(int type) {
  auto request = make<AddFriendshipValueRequest>();
  request->type = type;
  ask(request, [](AddFriendshipValueResponse& reply) {
    if (reply.code != Response::FAILED) accepted(reply);
  });
}

}  // namespace NetSender

}  // namespace game
