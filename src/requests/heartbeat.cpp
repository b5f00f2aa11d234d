#include "requests/heartbeat.h"

#include "defs/server_time.h"
#include "defs/shops.h"
#include "device/jni_handler.h"
#include "engine/core/log.h"
#include "engine/scene/clock.h"
#include "model/beans/user.h"
#include "model/player/blocks.h"
#include "net/client_helper.h"
#include "protocol/account.h"
#include "requests/login.h"
#include "ui/core/base_loading.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_help.h"

namespace game::NetSender {

static constexpr int64_t kMinute = 60'000;

static bool isPlaying() { return isOnlogin && !BaseLoading::loading; }

// ---- the ticks

static void pausedTick(bool beats) {
  if (!isOnlogin) return;
  if (beats && isPlaying()) sendCommonInfo();
  if (Clock::now() - pauseTime > 30 * kMinute) return linkBreak(CLOSE_LONG_PAUSE, {});
  if (ServerTime::now() > kickTime) linkBreak(CLOSE_NO_HEARTBEAT, {});
}

static void tick(int number) {
  if (!ClientHelper::getInstance()->tcpClient.Connected() || isReLogining) return;
  constexpr int beatEvery = 30, askNetworkEvery = 300;
  const bool beats = number % beatEvery == 0;
  if (!isAppRunning) return pausedTick(beats);
  if (isPlaying()) ClientHelper::reconnectTime = 0;
  if (beats && isOnlogin) sendCommonInfo();
  if (number % askNetworkEvery == 0) networkType = JniHandler::getInstance()->getNetworkType();
}

static Routine threadRun() {
  for (int number = 0;; ++number) {
    guarded("heartbeat", [&] { tick(number); });
    co_await seconds(1);
  }
}

static RoutineRef& ticking() {
  static auto* routine = new RoutineRef;
  return *routine;
}

void startThread() {
  Log::write(Log::normal, "开启心跳线程");
  stopThread();
  ticking() = start(UIHelp::getTopRoot(), threadRun());
}

void stopThread() { stop(ticking()); }

void setPaused(bool paused) {
  constexpr int64_t week = 7 * 24 * 60 * kMinute;
  isAppRunning = !paused;
  pauseTime = Clock::now() + (paused ? week : 0);
  if (!paused) ClientHelper::reviceMsgCount = 0;
  Log::write(Log::normal,
             paused ? "暂停游戏==========================False" : "恢复游戏==========================True");
}

// ---- the beat

void renewKickTime() { kickTime = ServerTime::now() + 15 * kMinute; }

static void beginDay(const GetServerTimeResponse& reply) {
  Log::write(Log::normal, "跨天刷新！");
  GameData& data = *user->gameData;
  data.wheesItem = reply.wheelItems;
  data.dailyEvent = reply.dailyEvent;
  data.baseBlock->wishDailyUserIdList.clear();
  dayChange();
}

void sendHeartBeat(callbackInt callInt) {
  auto request = make<GetServerTimeRequest>();
  request->beat = true;
  request->isAppRunning = isAppRunning;
  ask(request, [callInt](GetServerTimeResponse& reply) {
    if (reply.code != Response::SUCCESS) return Log::write(Log::normal, "同步服务器时间出错");
    ServerTime::set(reply.serverTime);
    if (isPlaying()) {
      renewKickTime();
      if (lastDayNum != 0 && lastDayNum < reply.dayNum) beginDay(reply);
      lastDayNum = reply.dayNum;
    }
    if (callInt) callInt(Callback::SUCCESS);
  });
}

void sendCommonInfo() { sendHeartBeat({}); }

void dayChange() {
  GameData& data = *user->gameData;
  UserStatus& status = *data.userData->userStatus;
  status.borrow_staff_available_sum = 0;
  status.request_work_available_sum = VIP::datas[data.getVipLevel()]->VendingNumber;
  status.send_free_flower_available_sum = 0;
  data.rollTime = 0;
  data.pkRec.clear();
  data.rateRecord = make<RateRecord>();
  data.dailyCoinsRemain = 10'000;
  data.dailyExpRemain = 1'000;
  data.dailyFVRemain = 3 * data.getFollowLimit();
  data.dailyGPRemain = 500;
  data.dailyFreeOrderRemain = 5 * std::max(data.getUnlockedParkingPlaceSum(), 1) + 5;
  data.dailyCrystalRefreshOrderTime = 0;
  data.dailyGrabCrystalsRemain = 20;
  data.dailyGrabGashaponRemain = 5;
  data.monthcardCrystalsPicked = data.monthcardGashaponPicked = false;
  data.dailyActive = 0;
  data.dailyRewardGetted = Array<bool>(5);
}

}  // namespace game::NetSender
