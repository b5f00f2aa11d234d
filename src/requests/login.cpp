#include "requests/login.h"

#include "api/account.h"
#include "api/chat.h"
#include "api/friends.h"
#include "api/main_screen.h"
#include "api/outcomes.h"
#include "api/restaurant.h"
#include "api/settings.h"
#include "api/staff_work.h"
#include "api/story.h"
#include "common/installation.h"
#include "common/loom.h"
#include "defs/calendar.h"
#include "defs/numbers/login_types.h"
#include "defs/numbers/statics.h"
#include "defs/server_time.h"
#include "device/jni_handler.h"
#include "engine/core/analytics.h"
#include "engine/core/log.h"
#include "engine/host/host_app.h"
#include "engine/scene/clock.h"
#include "engine/values/texts.h"
#include "model/beans/people/user.h"
#include "net/login_proof.h"
#include "player/bean_instance.h"
#include "protocol/account.h"
#include "requests/arrival.h"
#include "requests/at_logout.h"
#include "requests/client_helper.h"
#include "requests/heartbeat.h"
#include "requests/known_server.h"
#include "requests/pushes.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "text/names/general.h"
#include "ui/core/request_origin.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game::NetSender {

namespace {

struct Login {
  std::string account, password, type;
  int source = 0;
  bool isReLogin = false;
  callbackInt done;

  bool isOfOwnRestaurant() const { return account.starts_with(type + "#"); }  // without a typed account
  void tell(int result) const { callBack(done, result); }
};

}  // namespace

static void askToLogIn(const Login& login);

static void logInOnCover(const Login& login) {
  showConnectDialog(textOf(CoverText::loggingIn), 0, 10'000, /*couldCancel=*/true, /*notAllowClose=*/false);
  askToLogIn(login);
}

// ---- successful logins

static void takeServerValues(const X10102Response& reply) {
  serverValues.clear();
  for (int i = 0; i < std::min(reply.serverParamName.size(), reply.serverParamValue.size()); ++i) {
    serverValues.put(reply.serverParamName[i], reply.serverParamValue[i]);
    Log::write(Log::normal, reply.serverParamName[i] + "-" + reply.serverParamValue[i]);
  }
  ClientHelper::publicKey = reply.publicKey;
}

static void takeNeighbourhood(const X10102Response& reply) {
  user->friends.setBlockList(reply.blockList);
  if (reply.visitor) user->friends.setVisitor(reply.visitor->userDatas);
  if (reply.newFans) user->friends.setNewFansRec(reply.newFans->userDatas);
  reply.bean->myHandleAction->cutRec(ServerTime::now(), reply.bean->getTimeZone());
  user->help.setHandleAction(reply.bean->myHandleAction);
  if (reply.actions) user->help.setBeHandleAction(reply.actions);
  user->help.setRequestWorkStaffStatus(reply.requestRecord);
  user->help.setWorkBeans(reply.works);
  user->help.setWorkRequestBeans(reply.workRequests);
  user->help.adjustHelpList = reply.adjustHelpList;
  reply.bean->setMyMarketGoods(reply.myMarketGoods);
}

static void takeNews(const X10102Response& reply) {
  UserBean::settings = reply.settings;
  user->settingFuncs = reply.settingFuncs;
  user->setQQGroupInfo(reply.groups);
  user->setActivityPromote(reply.promote);
  user->setLoginRewardStatus(reply.bean->userData->checkin_status);
  Log::write(Log::normal,
             filled("离线数据 ============={0}     {1}", reply.offlineOperateCoins, reply.offlineOperateSellNum));
  user->offlineTotalEarnedMoney = reply.offlineOperateCoins;
  user->offlineTotalSellDishSum = reply.offlineOperateSellNum;
  user->offlineTotleTime = reply.offlineTotalTime;
}

static void takePlayer(const X10102Response& reply) {
  Log::write(Log::normal, "载入游戏中...");
  user->clear();
  clearWorkChange();
  // Removes the former record first. Otherwise code that asks for the player's own record, while the new one is being
  // created, would get the former one.
  BeanInstance::getInstance()->setUserBean(nullptr);
  user = make<UserBean>(reply.bean);
  BeanInstance::getInstance()->setUserBean(user);
  lastDayNum = dayOf(reply.bean->loginTime);
  isDayNew = false;
  reply.bean->userData->source = JniHandler::getInstance()->getUserSource();
  reply.bean->userData->setRegTime(reply.regTime);
  takeNeighbourhood(reply);
  takeNews(reply);
}

static void sendPlayerToHost() {
  const Ref<ServerDefBean> server = ClientHelper::getInstance()->lastConnectServer;
  JniHandler::getInstance()->setPomUserId(isFristRegister, user->getUserId(), user->getNickName(),
                                          std::to_string(server->Id), server->Name, user->getRestaurantLevel());
}

static void countLogin() {
  Analytics::event("__login", "userid", std::to_string(user->getUserId()));
  if (isFristRegister) Analytics::event("__create_role", "role", user->getNickName());
}

static void renewPlayer(const X10102Response& reply) {
  user->reload(reply.bean);
  takePopularity(reply.bean->userData->gp);
  sendSyncStaffWork();
}

static void goOnAfterLostLink(const X10102Response& reply) {
  // The tutorial has hidden a part of the player's goods, which would be added twice.
  if (!Story::isTutorialRunning()) renewPlayer(reply);
  makeUpForMissedNews(*reply.bean);
  storeNewFans(reply.newFans);
}

// Sets the clock and the time zone before anything is calculated from the record, because the device's own may be
// wrong.
static void takeServerTime(const GameData& record) {
  townZone = record.getTimeZone();
  if (record.loginTime > 0) ServerTime::set(record.loginTime);
}

static void loggedIn(const Login& login, X10102Response& reply) {
  takeServerTime(*reply.bean);
  if (login.isReLogin) ClientHelper::getInstance()->sendLostAgain();
  // The player's record comes first: if it can't be used, this must not count as a login.
  if (login.isReLogin)
    goOnAfterLostLink(reply);
  else
    takePlayer(reply);
  takeServerValues(reply);
  Chat::followBlockList();  // the host may have banned players since the game received their lines
  isOnlogin = true;
  renewKickTime();
  Log::write(Log::normal, "登录成功    " + std::to_string(Clock::now()));
  isByLogin = true;
  isJustTaught = false;
  std::tie(reLoginAccount, reLoginPwd, reLoginType, reLoginSource) =
      std::tie(login.account, login.password, login.type, login.source);
  UIUntils::setUserAccountPwd(login.account, login.password);
  KnownServer::noteRestaurant(login.account);
  login.tell(Callback::SUCCESS);
  if (login.isReLogin)
    MainScreen::flushGameUI();
  else
    realNameAndEnterGame(Ref<X10102Response>(&reply));
  if (!login.isReLogin) UIHelp::showToast(textOf(LoginText::loggedIn));
  countLogin();
  sendPlayerToHost();
  if (!login.isReLogin) JniHandler::getInstance()->closePush();  // the player is here, so no notification has to call
}

// ---- refused logins

static void offerNewVersion(const X10102Response& reply) {
  const Texts words = rowOf(DialogText::newVersion);
  const std::string question = filled(words[0], JniHandler::getInstance()->getVersionCode(), reply.latestVersion);
  UIHelp::showTip(question, words[1], words[2], ifConfirmed([address = reply.upgradeUrl] { openBrowser(address); }));
}

static void showBan(const std::string& account, const std::string& reason) {
  const Texts words = rowOf(DialogText::isBanned);
  UIHelp::showTip(filled(words[0], reason), words[1], words[2], [account](int button) {
    if (button == Tip::TIP_CANCEL)
      JniHandler::getInstance()->sendFeedback(filled(textOf(LoginText::wronglyBanned), account));
  });
}

// A player who is logged out may have put the phone away. So the reason is shown in a dialog, which stays open.
static void explainOtherRefusal(const Login& login, const X10102Response& reply) {
  if (!login.isReLogin || reply.codeInfo.empty()) return explain(reply);
  UIHelp::showTip_NoTitle(reply.codeInfo, Lan::but_confirm, {}, {});
}

static void explainRefusal(const Login& login, const X10102Response& reply) {
  const Texts words = rowOf(LoginText::loggedIn);
  switch (reply.code) {
    case X10102Response::ERROR_WRONG_PASSWORD:
    case X10102Response::ERROR_NO_ACCOUNT: return UIHelp::showToast(words[1]);
    case X10102Response::ERROR_BANNED: return showBan(login.account, reply.blockReason);
    case X10102Response::ERROR_TOO_OLD: return offerNewVersion(reply);
    case X10102Response::ERROR_MAINTENANCE:
      return void(UIHelp::showTip(filled(words[2], reply.codeInfo), Lan::but_confirm, {}, {}));
    case X10102Response::ERROR_OTHER_VERSION: return UIHelp::showToast(words[3]);
    case Response::ERROR_NEED_RELOGIN: return showLoggedInElsewhere();
    default: explainOtherRefusal(login, reply);
  }
}

static void loginRefused(const Login& login, X10102Response& reply) {
  constexpr int untilCoverIsThere = 1000;  // ms; when the cover appears, it closes all questions
  const auto explain = [login, refusal = Ref(&reply)] { explainRefusal(login, *refusal); };
  login.tell(Callback::FAILED);
  if (login.isReLogin)
    PellixRunnable::postRunnableDelay(explain, untilCoverIsThere);
  else
    explain();
}

// ---- changing the server

// Changes to another server, if it answers. `then` gets whether it did.
static void changeServer(const Ref<ServerDefBean>& server, int closeCode, std::function<void(bool changed)> then) {
  ClientHelper* client = ClientHelper::getInstance();
  client->pingIp(server, [=](bool isReachable) {
    if (isReachable) {
      client->setBestServer(server);
      client->closeLink(closeCode);  // the next request connects to the new server
    } else {
      Log::write(Log::normal, "ping exception ");
    }
    then(isReachable);
  });
}

static int redirectsInARow = 0;

static void giveUp(const Login& login) {
  redirectsInARow = 0;
  UIHelp::showToast(textOf(GeneralText::noServer));
  login.tell(Callback::FAILED);
}

// Brings the game's files up to date with the present server, and then logs in again. The player was sent on to this
// server, or it was restarted with new tables since the cover has loaded them.
static void beginAgain(const Login& login) {
  Cover::updateAgain([login] {
    if (!isChosenAccount(login.account)) return;
    if (login.isOfOwnRestaurant())
      Cover::enterWithoutPassword(login.type, login.account);
    else
      logInOnCover(login);
  });
}

static void followRedirect(const Login& login, const Ref<ServerDefBean>& server) {
  constexpr int mostRedirects = 5;  // else servers that disagree could redirect the player endlessly
  if (++redirectsInARow > mostRedirects) return giveUp(login);
  // A reconnection succeeds only where the player's record has moved to, and that server has kept its id.
  if (login.isReLogin) server->Id = ClientHelper::getInstance()->getBestServer()->Id;
  changeServer(server, CLOSE_REDIRECTED, [=](bool changed) {
    isLoginForce = !changed;
    if (!changed || login.isReLogin) return askToLogIn(login);
    ClientHelper::getInstance()->serverList = {server};
    beginAgain(login);
  });
}

namespace {

struct ServerMove {
  RoutineRef work, timeLimit;
};

}  // namespace

static ServerMove& serverMove() {
  static auto* move = new ServerMove;
  return *move;
}

static const AtLogout endServerMove([] {
  stop(serverMove().work);
  stop(serverMove().timeLimit);
});

// Changes the server as soon as the old one has replied to all requests. Requests that are made meanwhile wait for the
// new server. There the game continues as after a lost connection, and the player notices nothing.
static Routine moveOnceAnswered(Ref<ServerDefBean> server) {
  constexpr int64_t longest = 15'000;
  const auto isAnswered = [since = Clock::now()] {
    return ClientHelper::getInstance()->isAllAnswered() || Clock::now() - since > longest;
  };
  if (!isAnswered()) co_await until(isAnswered);
  changeServer(server, CLOSE_SERVER_MOVE, [](bool) {
    if (!isOnlogin) return;
    sendLoginAgain(true, [](int result) {
      stop(serverMove().timeLimit);
      if (result != Callback::SUCCESS) linkBreak(CLOSE_MOVE_FAILED, {});
    });
  });
}

void moveToServer(const Ref<ServerDefBean>& server) {
  if (!isOnlogin) return;
  Log::write(Log::normal, "===========================静默切换服务器==============================");
  isReLogining = true;
  // Meanwhile no lost connection is restored, so the change needs a time limit of its own.
  stop(serverMove().timeLimit);
  serverMove().timeLimit = after(UIHelp::getTopRoot(), 30, [] {
    if (isReLogining) linkBreak(CLOSE_MOVE_FAILED, {});
  });
  serverMove().work = start(UIHelp::getTopRoot(), moveOnceAnswered(server));
}

// ---- sending a login

// The time of the last login. A re-login sends it, so that the server only lets the game continue that logged in last.
// If the server doesn't know that login, it has restored a backup.
static int64_t lastLogin = 0;

static void takeSwitches(const X10102Response& reply) {
  Statics::START_USER_ID = reply.startUserId;
  Statics::ENABLE_ADS = reply.enableAds;
  Statics::MIN_SHOW_ADS_VIP_EXP = reply.minShowAdsVipExp;
  Statics::EXP_MULTI_RATE = reply.expMultiRate;
  Statics::ENABLE_CHANGENAME = !reply.hiddenChangeAwatar;
  Statics::ENABLE_ERWEIMA = !reply.hiddenQRCode;
  Statics::ENABLE_DELUSER = reply.needDeleteUserMod;
}

static const AtLogout forgetUnheard([] {
  newPwd.clear();
  isClosingAccount = false;
});

// Tries the new password if the old one is wrong. The server may have changed it, and the connection may have been lost
// before the reply came.
static bool triesNewPassword(Login login, const X10102Response& reply) {
  const bool isWrong = login.isReLogin && reply.code == reply.ERROR_WRONG_PASSWORD;
  if (!isWrong || newPwd.empty() || login.password == newPwd) return false;
  login.password = newPwd;
  askToLogIn(login);
  return true;
}

void forgetClosedAccount() {
  UIUntils::loginType = UIUntils::LOGIN_TYPE_NORMAL;  // else the next tap on the cover would open a new account
  UIUntils::user_Account = UIUntils::user_Pwd = "";
  UIUntils::saveInfo();
  Settings::isActiveSwitch = true;  // else the saved id of an account service would open a new account at once
  JniHandler::getInstance()->exitLogin();
  Log::write(Log::normal, "删除账号成功！！！");
}

// Whether the login failed because the player has closed the account. The connection may have been lost before the
// reply about that came. No message about a wrong password is shown then.
static bool findsAccountClosed(const Login& login, const X10102Response& reply) {
  if (!login.isReLogin || !isClosingAccount || reply.code != reply.ERROR_WRONG_PASSWORD) return false;
  forgetClosedAccount();
  login.tell(Callback::FAILED);
  return true;
}

static void processLoginReply(const Login& login, X10102Response& reply) {
  // The server uses the account that was chosen last, so the game does, too.
  if (!login.isReLogin && !isChosenAccount(login.account)) return Log::write(Log::normal, "玩家又选了别的登录方式");
  loginRewards = reply.rewards;
  if (login.isReLogin && UIUntils::isCovering())
    return Log::write(Log::normal, "============重登+在封面=====   不登录");
  Log::write(Log::normal, ">>>Method_LoginResponse" + std::to_string(reply.code));
  ClientHelper::couldSend = isLogined = true;
  takeSwitches(reply);
  // Another attempt has restored the connection.
  if (login.isReLogin && !isReLogining) return login.tell(Callback::SUCCESS);
  if (reply.code == X10102Response::ERROR_OTHER_SERVER) return followRedirect(login, reply.login_server);
  redirectsInARow = 0;
  if (triesNewPassword(login, reply)) return;
  isReLogining = false;
  RestaurantScene::setPaused(false);
  if (findsAccountClosed(login, reply)) return;
  if (reply.code == X10102Response::ERROR_OTHER_TABLES && !login.isReLogin) return beginAgain(login);
  if (reply.code != Response::SUCCESS) return loginRefused(login, reply);
  lastLogin = reply.bean->loginTime;
  if (isOnlogin && !login.isReLogin) return login.tell(Callback::SUCCESS);  // the login was sent twice
  loggedIn(login, reply);
}

static void askToLogIn(const Login& login) {
  loginType = login.type;
  if (!ClientHelper::getInstance()->isServerReady()) return giveUp(login);
  UIUntils::loginType = login.type;
  const auto host = JniHandler::getInstance();
  auto request = make<X10102Request>();
  request->account = trimmed(login.account);
  request->loginTime = Clock::now();
  request->password = loginProof(login.password, request->loginTime);
  request->loginType = login.type;
  request->source = login.source;
  request->reLogin = login.isReLogin;
  request->lastLogin = login.isReLogin ? lastLogin : 0;
  request->tables = tables;
  request->force = std::exchange(isLoginForce, false);
  request->testLogin = true;
  request->versionCode = host->getVersionCode();
  request->packageName = host->getPackageName();
  request->deviceType = getDeviceType();
  request->timeZone = timeZone;
  request->countryCode = host->getUserCountry();
  request->lan = Lan::TYPE;
  request->idfa = host->getISubscriberId();
  request->idfv = host->getDeviceId();
  logDevice(request->idfa, request->idfv);
  ask(request, [login](X10102Response& reply) { processLoginReply(login, reply); }, SendPath::immediately);
}

// Calls `then` as soon as the player may leave the restaurant and the server has booked all that was done there. Over a
// slow connection the player may be doing something else by then, such as rearranging the room, which would be lost. In
// this case `then` isn't called.
static void leaveOnceBooked(const std::function<void()>& then) {
  RestaurantScene::leave([then] {
    sendHeartBeat([then](int) {
      if (!ReplyScope::isStale()) then();
    });
  });
}

// The server books all requests of a link for the account that logged in over it last. So the old account's link is
// closed before the player logs in to another one.
static void changeAccount(const Login& login) {
  if (UIUntils::isCovering()) {
    linkBreak(CLOSE_LOGOUT, {});
    return logInOnCover(login);
  }
  hideConnectDialog();  // the busy sign would cover the question whether to leave
  leaveOnceBooked([login] { linkBreak(CLOSE_LOGOUT, [login](int) { logInOnCover(login); }); });
}

void sendLogin(const std::string& account, const std::string& pwd, const std::string& loginType, int source,
               bool reLogin, callbackInt callInt) {
  if (!reLogin) choose(account);
  const Login login{account, pwd, loginType, source, reLogin, std::move(callInt)};
  const bool isAnother = isOnlogin && !reLogin && trimmed(account) != trimmed(reLoginAccount);
  if (isAnother)
    changeAccount(login);
  else
    askToLogIn(login);
}

void sendLoginAgain(bool reLogin, callbackInt callInt) {
  sendLogin(reLoginAccount, reLoginPwd, reLoginType, reLoginSource, reLogin, std::move(callInt));
}

static void logOut(const callbackInt& callInt) {
  ask(make<LogoutRequest>(), [](LogoutResponse&) {});  // is sent just before the connection is closed
  JniHandler::getInstance()->exitLogin();
  linkBreak(CLOSE_LOGOUT, callInt);
  Log::write(Log::normal, "下线成功！！！");
}

// On the cover nothing has been done yet that the server would have to book, and the next tap there logs in.
void sendLogout(bool isFromCover, callbackInt callInt) {
  if (isFromCover) return logOut(callInt);
  leaveOnceBooked([callInt] { logOut(callInt); });
}

}  // namespace game::NetSender
