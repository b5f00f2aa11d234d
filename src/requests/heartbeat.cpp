#include "requests/heartbeat.h"

#include "api/activity.h"
#include "api/chat.h"
#include "api/friends.h"
#include "api/mail.h"
#include "api/main_screen.h"
#include "api/tasks.h"
#include "api/trees.h"
#include "common/durations.h"
#include "defs/calendar.h"
#include "defs/date.h"
#include "defs/server_time.h"
#include "device/jni_handler.h"
#include "engine/core/log.h"
#include "engine/scene/clock.h"
#include "engine/scene/scene.h"
#include "model/beans/messages/chat.h"
#include "model/beans/messages/mail.h"
#include "model/beans/people/friends.h"
#include "model/beans/people/user.h"
#include "model/rules/new_day.h"
#include "player/user_info_bean.h"
#include "protocol/chat.h"
#include "protocol/servers.h"
#include "requests/client_helper.h"
#include "requests/login.h"
#include "requests/pushes.h"
#include "text/lan.h"
#include "ui/core/scene_switches.h"
#include "ui/core/time_events.h"
#include "ui/core/ui_help.h"
#include "wire/flow.h"

namespace game::NetSender {

static bool isPlaying() { return isOnlogin && MainScreen::isLoadFinished(); }

// ---- what the game fetches by itself, spread over the ticks

static void fetchPublicChat() { fetchNewLines(ChatRecordBean::CHANNEL_PUBLIC, Chat::fixedPublicChannel()); }
static void fetchPrivateChat() { sendGetPrivateChatMessage(-1); }
static void fetchFamilyChat() { sendGetFamilyChatRecord(user->getFamilyId(), GetChatRecRequest::TYPE_ID, 0, 0, 0); }

static void pollChat(int tick) {
  if (!Chat::isDialogVisible()) {
    if (tick % 10 == 1) fetchPrivateChat();
    if (tick % 10 == 3) fetchPublicChat();
    if (tick % 10 == 8) fetchFamilyChat();
  } else if (tick % 3 == 0) {
    fetchPublicChat();
    fetchPrivateChat();
    fetchNewLines(ChatRecordBean::CHANNEL_SYSTEM, Chat::selectedChannel());
    fetchFamilyChat();
  }
}

static void pollNewsAtHome(int tick) {
  if (isVisiting()) return;
  if (tick % 60 == 40) syncMessage();
  if (tick % 300 == 10) sendMailList();
  if (tick % 300 == 40) updateFollowStateList();
}

void syncMessage() {
  sendGetMessage(user->getUserId(), true, user->mail.getCurrMsgUUIDs(), [](const Ref<UserMessageBean>& board) {
    if (!board || !isOnlogin || isVisiting()) return;
    MainScreen::refresh_Tip_LeaveWord(true, user->mail.addMessageList(board).size());
    // Outside the restaurant the new messages wait. They move across the screen when the player returns.
    if (!user->gameData->danmuOn || sceneName() != UIUntils::kRestaurantScene) return;
    UserMessageBean& lines = *user->mail.messageBean;
    for (const Ref<Message>& line : lines.checkCouldScrollMessage(lines.messageList)) Chat::addBullet(line);
  });
}

// ---- the ticks

// Whether a heartbeat is due. At midnight one is sent at once, because until then game and server apply the limits of
// different days.
static bool isBeatDue(int tick) {
  constexpr int every = 30;
  static int lastSeen = 0;
  const int day = dayOf(ServerTime::now());
  const bool isNewDay = lastSeen != day;
  lastSeen = day;
  return isNewDay || tick % every == 0;
}

static void watchCalendar() {
  static std::optional<Date> lastSeen;
  const Date now(ServerTime::now(), true);
  const std::optional<Date> before = std::exchange(lastSeen, now);
  if (!before) return;
  if (now.getMonth() != before->getMonth()) UIUntils::monthEvent();
  if (now.getDay() > before->getDay()) UIUntils::dayEvent();
  if (now.getHours() > before->getHours()) UIUntils::hourEvent(now.getHours());
}

static void runningTick(int tick) {
  if (isPlaying()) {
    pollChat(tick);
    ClientHelper::reconnectTime = 0;
    pollNewsAtHome(tick);
  }
  if (isOnlogin && isBeatDue(tick)) {
    watchCalendar();
    sendHeartBeat({});
  }
  if (tick % 5 == 0) executePushResponse();
  if (tick % 300 == 0) networkType = JniHandler::getInstance()->getNetworkType();
}

static void pausedTick(int tick) {
  if (!isOnlogin) return;
  if (isPlaying() && isBeatDue(tick)) sendHeartBeat({});
  if (Clock::now() - pauseTime > 30 * kMinute) return linkBreak(CLOSE_LONG_PAUSE, {});
  if (ServerTime::now() > kickTime) linkBreak(CLOSE_NO_HEARTBEAT, {});
}

// Whether requests can be sent. While the game logs in again, they would only pile up.
static bool hasLink() {
  const ClientHelper* client = ClientHelper::getInstance();
  return client->bestServer && client->tcpClient.Connected() && !isReLogining;
}

// Tests the connection after the device has slept. A router may have forgotten it meanwhile. Then it only falls silent,
// and the game would wait for its replies for more than a minute.
static Routine checkLinkAfterSleep() {
  constexpr float patience = 10;
  ClientHelper* client = ClientHelper::getInstance();
  const int link = client->tcpClient.number();
  const int64_t lastMessage = ClientHelper::lastReviceTime;
  sendHeartBeat({});
  co_await seconds(patience);
  const bool isSilent = client->tcpClient.number() == link && ClientHelper::lastReviceTime == lastMessage;
  if (isSilent && isColudReLogin()) client->linkBreak();
}

Routine threadRun() {
  Log::write(Log::normal,
             "======================================threadRun Start.======================================");
  int64_t lastTick = Clock::now();
  for (int tick = 0; isThreadRun; ++tick) {
    const int64_t now = Clock::now();
    const int64_t sinceLastTick = now - lastTick;
    lastTick = now;
    // The device has slept and couldn't receive replies.
    if (sinceLastTick > kMinute) {
      renewKickTime();
      if (isOnlogin && hasLink()) start(UIHelp::getTopRoot(), checkLinkAfterSleep());
    }
    if (hasLink())
      guarded("heartbeat", [=] {
        if (isAppRunning)
          runningTick(tick);
        else
          pausedTick(tick);
      });
    co_await seconds(1);
  }
  Log::write(Log::normal, "线程结束=========================");
}

void startThread() {
  static auto* ticking = new RoutineRef;
  Log::write(Log::normal, "开启心跳线程");
  stop(*ticking);  // a routine that was told to stop may not have ended yet
  isThreadRun = true;
  *ticking = start(UIHelp::getTopRoot(), threadRun());
}

void stopThread() { isThreadRun = false; }

void setPaused(bool paused) {
  isAppRunning = !paused;
  pauseTime = Clock::now() + (paused ? kWeek : 0);
  if (!paused) ClientHelper::reviceMsgCount = 0;
  Log::write(Log::normal,
             paused ? "暂停游戏==========================False" : "恢复游戏==========================True");
}

// ---- the heartbeat

void renewKickTime() { kickTime = ServerTime::now() + 15 * kMinute; }

// Fetches what `resetAllowances` can't calculate. The daily tasks come last, because the red dots are counted with
// them.
static void fetchWhatIsNew() {
  send_Activity_GetActivity({});
  renewContractTasks();
  renewVillage();
  Activities::renewRanking();
  if (user->getUserData()->autoRefish) sendGetFishBox({});  // fish may have been returned to today's first feeders
  sendMonthCardSta({});                                     // neighbours may have harvested the diamond tree
  sendTask_CommonDailyTask(true);
}

static void beginDay(GetServerTimeResponse& reply) {
  Log::write(Log::normal, "跨天刷新！");
  GameData& data = *user->gameData;
  data.wheesItem = reply.wheelItems;
  wire::updateInPlace(data.dailyEvent, reply.dailyEvent);
  user->help.setBeHandleAction(make<HandleActionSet>());
  dayChange(reply.dayNum);
}

void sendHeartBeat(callbackInt callInt) {
  auto request = make<GetServerTimeRequest>();
  request->beat = true;
  request->isAppRunning = isAppRunning;
  request->firstUnanswered = ClientHelper::getInstance()->firstUnanswered();
  ask(request, signFor(callInt), [callInt, sentAt = Clock::now()](GetServerTimeResponse& reply) {
    if (reply.code != Response::SUCCESS) return Log::write(Log::normal, "同步服务器时间出错");
    // The time in a reply that took long has passed, e.g. if the phone slept meanwhile. The next reply will do.
    constexpr int64_t longestWay = 10 * kSecond;
    if (Clock::now() - sentAt < longestWay) ServerTime::set(reply.serverTime);
    Log::write(Log::normal,
               filled("revice beat heart data.    {0}     {1}", isOnlogin ? "True" : "False", reply.serverTime));
    if (isPlaying()) {
      renewKickTime();
      // Not with `dayNum`: it is tomorrow if the server's clock was ahead and has been set right. Then the server has
      // renewed the record already.
      renewAllowances(dayOf(reply.serverTime));
      if (isDayNew) beginDay(reply);
      lastDayNum = reply.dayNum;
    }
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendCommonInfo() { sendHeartBeat({}); }

int64_t endFromReply(const Response& reply, int64_t timeLeft) {
  sendHeartBeat({});
  return reply.cms + timeLeft;
}

void renewAllowances(int today) {
  if (!isOnlogin || lastDayNum == 0 || today <= lastDayNum) return;
  resetAllowances(*user->gameData, lastDayNum, today);
  updateHelpButtonsOfFriends(*user);
  user->setLoginRewardStatus(user->getUserData()->checkin_status);
  lastDayNum = today;
  isDayNew = true;
}

void dayChange(int today) {
  renewAllowances(today);
  isDayNew = false;
  fetchWhatIsNew();
}

}  // namespace game::NetSender
