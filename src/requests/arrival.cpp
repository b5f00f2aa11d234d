#include "requests/arrival.h"

#include "api/activity.h"
#include "api/chat.h"
#include "api/friends.h"
#include "api/mail.h"
#include "api/market.h"
#include "api/pop_ups.h"
#include "api/progress.h"
#include "api/store.h"
#include "api/tasks.h"
#include "api/visits.h"
#include "defs/numbers/monitors.h"
#include "defs/numbers/statics.h"
#include "defs/rows/shops.h"
#include "defs/server_time.h"
#include "engine/core/log.h"
#include "engine/draw/texture.h"
#include "model/beans/messages/chat.h"
#include "model/girls/staff_bean.h"
#include "player/own_formulas.h"
#include "requests/at_logout.h"
#include "requests/heartbeat.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game::NetSender {

// ---- fetching

static void fetchFollowsAndFans() {
  const auto ignore = [](int) {};
  sendGetUserInfos(Statics::DEVELOPER_USER_ID, [](const UserInfoList& found) {
    if (!found.empty()) user->friends.setDeveloperInfo(found.first());
  });
  sendGetFollowList(false, ignore, [](const UserInfoList& follows) {
    user->friends.setFollowList(follows);
    Chat::markUnreadPartners();
  });
  lastDataId = 0;
  sendAllFans(false, ignore, [](const UserInfoList& fans) {
    user->friends.setFansList(fans);
    const List<int>& newAndUnlisted = user->friends.newFansIds;  // this page has only the latest fans
    if (!newAndUnlisted.empty())
      sendGetUserInfos(newAndUnlisted, [](const UserInfoList& others) { user->friends.addNewFans(others); });
    sendGetRecommendUsers();
  });
}

static void fetchBlockedAndVisitors() {
  sendGetUserInfos(user->friends.blockList, [](const UserInfoList& blocked) {
    if (blocked.empty()) return;
    user->friends.setBlackList(blocked);
    Chat::followBlockList();
  });
  sendGetVisitors();
}

void initDialogData() {
  Market::clearStalls();
  loadLocalMails();
  initialRequest();
  sendGetBorrowedStaff(user->getUserId());
  fetchFollowsAndFans();
  fetchBlockedAndVisitors();
  PellixStatic::sendPlayerToStore();
}

void initialRequest() {
  constexpr int chatLines = 100;
  sendCommonInfo();
  entrustTime = ServerTime::now();
  Chat::loadRecords();
  fetchLastLines(ChatRecordBean::CHANNEL_PUBLIC, user->gameData->developerChannel, chatLines);
  sendGetSignBoard(user->getUserId(), [](const Ref<Texture>& picture) {
    if (picture) user->signBoard = picture;
  });
  getNewMails({});
  sendTask_CommonDailyTask(false);
  sendGetInviteList(false, {}, {});
  sendFriend_InvitList({});
  initTaskEvent();
}

// ---- pop-ups after a login

static void (*nextPopUp)() = nullptr;
static const AtLogout forgetNextPopUp([] { nextPopUp = nullptr; });

// The pop-ups ask the server what to show, so they wait until a lost connection is restored.
bool showNextPopUp() {
  if (isReLogining) return false;
  const auto showPopUp = std::exchange(nextPopUp, nullptr);
  if (showPopUp) showPopUp();
  return showPopUp;
}

// Lets the player play. The wheel and the activities pop up later. After the tutorial they wait for the next login, so
// that a new player can begin.
static void letPlayerIn() {
  if (isJustTaught) return tryShowGetReward();
  nextPopUp = [] { showRollWheelDialog(false); };
}

// Requests rewards of levels that were missed. Usually the game does this when the player's level rises. But it doesn't
// notice that while it is closed, nor each of several levels gained at once, nor new levels in the tables for which the
// player already has the experience.
static void celebrateMissedLevels() {
  for (int level = user->gameData->lastRewardLevel; level < user->getRestaurantLevel(); ++level)
    user->upgradeLevel(level);
}

void showCheckinDialog() {
  if (!isByLogin) return;
  isByLogin = false;
  celebrateMissedLevels();
  DialogBehaviour* checkIn = user->loginRewardAvailable() ? Tasks::popUpCheckIn() : nullptr;
  if (!checkIn) return letPlayerIn();
  checkIn->setDialogCallInt([](int) { letPlayerIn(); });
}

void showRollWheelDialog(bool isForceShow) {
  constexpr int fieldsOfTheWheel = 12;
  const GameData& data = *user->gameData;
  const bool isDue = isForceShow || data.rollTime < data.getVipDef()->Turntable;
  DialogBehaviour* wheel = isDue && data.wheesItem.size() == fieldsOfTheWheel ? Activities::popUpWheel() : nullptr;
  if (!wheel) return showActiveNew();
  if (!Activities::fillWheel(data.wheesItem)) return UIHelp::removeNotification(wheel);
  wheel->setCloseCallback([=](int) {
    if (isForceShow)
      showActiveNew();
    else
      nextPopUp = showActiveNew;
  });
}

void showActiveNew() {
  if (UIUntils::isSilent(UIUntils::nonActivityTip)) {
    Log::write(Log::normal, "今日不再提醒");
    return tryShowGetReward();
  }
  UIUntils::setNonActivityTip(-1);
  if (!Activities::popUp()) tryShowGetReward();
}

// Also called when the player has opened the activities by hand: then they needn't pop up any more.
void tryShowGetReward() {
  nextPopUp = nullptr;
  const RewardList rewards = std::exchange(loginRewards, {});
  if (!rewards.empty()) UIHelp::showReward(rewards, "");
}

}  // namespace game::NetSender
