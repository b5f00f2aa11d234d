#include "activity/ranks/rank_requests.h"
#include "api/friends.h"
#include "api/help.h"
#include "api/market.h"
#include "api/recruitment.h"
#include "api/restaurant.h"
#include "api/staff.h"
#include "api/staff_work.h"
#include "api/warehouse.h"
#include "defs/rows/items.h"
#include "defs/rows/staff.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/storage.h"
#include "net/login_proof.h"
#include "protocol/pushes.h"
#include "protocol/restaurant.h"
#include "protocol/shop.h"
#include "protocol/staff.h"
#include "protocol/staff_care.h"
#include "requests/known_server.h"
#include "tests/unit/with_login.h"
#include "ui/core/ui_loading.h"

namespace game::NetSender {

// ---- every request

TEST_F(RequestsTest, OfTwoLoginsInARowTheLastOneCounts) {
  for (const char* name : {"WX#1", "QQ#2"}) sendLogin(name, "", "", 0, false, {});
  for (const int id : {1001, 1002}) {
    const auto reply = make<X10102Response>();
    reply->bean = server::newPlayer(id);
    answerLogin(Response::SUCCESS, reply);
  }
  EXPECT_EQ(user->getUserId(), 1002) << "the server books everything for the last login";
}

TEST_F(RequestsTest, EachErrorCodeShowsItsText) {
  logIn();
  auto& storage = *user->gameData->storageBlock;
  const int lastShelf = F_ShelfLimitDef::datas.size() - 1, lastStore = Item_LimitDef::datas.last()->ID;
  const struct {
    int code;
    std::string info;
    int upgradesLeft;
    std::string words;
  } cases[] = {
      {1000, "", 0, ""},
      {1002, "not this", 0, "糟糕，金币不够了，要抓紧赚钱了哦！|"},
      {1004, "", 0, "友情值不太够呢，不要害羞，多与朋友交流就可以获得哦！|"},
      {1005, "", 0, "超越了上限值|"},
      {1006, "", 0, "无法扣除游戏币|"},
      {1007, "", 0, "参数错误|"},
      {1008, "", 0, "未知错误|"},
      {1010, "", 0, "目前不可用|"},
      {1011, "", 0, "精力不足|"},
      {1017, "", 0, "资源模板异常|"},
      {1018, "", 0, "没有足够的道具|"},
      {1020, "", 0, "橱柜容量不足|"},
      {1024, "", 0, "送礼钻石不够啦，10级起每天第一次拜访铃铛总店都能领到哦。?|"},
      {1016, "", 0, "甜品仓库容量不足|"},
      {1016, "", 1, "甜品仓库容量不足，是否升级？?|"},
      {1019, "", 0, "道具仓库容量不足|"},
      {1019, "", 1, "道具仓库容量不足，是否升级？?|"},
      {1013, "", 0, "你已经不在这个家族里了|"},
      {1014, "没有这样的东西", 0, "没有这样的东西|"},
      {1014, "", 0,
       "未知错误  类型=905  消息id=77     错误码 = 1014   邀请码 = " + user->getPromoCode() + "   version=11121|"},
  };
  for (const auto& one : cases) {
    storage.addStorageLengthTimes = lastShelf - one.upgradesLeft;
    storage.itemStorageLevel = lastStore - one.upgradesLeft;
    const auto reply = make<Response>();
    reply->code = one.code;
    reply->codeInfo = one.info;
    reply->msgType = 905;
    reply->msgId = 77;
    EXPECT_EQ(accepted(*reply), one.code == 1000);
    EXPECT_EQ(takeMessages(), one.words) << one.code;
  }
}

TEST_F(RequestsTest, ARefusalShowsOneMessageAndNoneInTheBackground) {
  logIn();
  const auto messagesAfterRefusal = [this](Busy sign, const std::function<void(GetServerTimeResponse&)>& handler) {
    ask(make<GetServerTimeRequest>(), sign, handler);
    const auto reply = make<GetServerTimeResponse>();
    reply->codeInfo = "今天不行";
    send(reply, next<GetServerTimeRequest>()->msgId, Response::FAILED);
    return takeMessages();
  };
  const auto silent = [](GetServerTimeResponse&) {};
  EXPECT_EQ(messagesAfterRefusal(whileBooked, silent), "今天不行|");
  EXPECT_EQ(messagesAfterRefusal(whileBooked, [](auto&) { UIHelp::showToast("有新邮件"); }), "有新邮件|今天不行|");
  EXPECT_EQ(messagesAfterRefusal(whileBooked, [](auto& reply) { explain(reply, "没有成功"); }), "今天不行|");
  EXPECT_EQ(messagesAfterRefusal(whileBooked, [](auto& reply) { reply.wasExplained = true; }), "");
  EXPECT_EQ(messagesAfterRefusal(inBackground, silent), "");
}

TEST_F(RequestsTest, AFullItemStorageOpensTheWarehouseUnlessItIsOpen) {
  logIn();
  watch(static_cast<void (*)(int, const Ref<Record>&)>(MonitorJumper::jump_ToID), "jump");
  functions.replace(UIHelp::showStoreItemLimitDialog, [&](callbackInt) { return calls += "limit|", nullptr; });
  for (const bool isShown : {false, true}) {
    functions.replace(Warehouse::isShown, [=] { return isShown; });
    showItemStorageFull();
    pass(0.5);
    UIHelp::find<Tip>()->onEvent_buttonConfrim(nullptr);
    pass(1);
    EXPECT_EQ(called(), isShown ? "limit|" : "jump 61|limit|");
  }
}

TEST_F(RequestsTest, TheHandlerRunsAfterTheBusySignClosesAndBeforeTheBalanceChanges) {
  logIn();
  user->setCoins(7);
  int64_t seen = 0;
  ask(make<GetServerTimeRequest>(), whileBooked, [&](GetServerTimeResponse&) {
    seen = user->getCoins();
    EXPECT_FALSE(UILoading::getInstance());  // gone, so that the callback can show one of its own
  });
  Clock::jump(60'000);
  pass(0.1);
  EXPECT_TRUE(UILoading::getInstance()) << "the time while the device slept doesn't count as waiting";
  const auto reply = make<GetServerTimeResponse>();
  reply->gd_coins_pro = 5000;
  const int64_t exp = user->getExp();
  send(reply, next<GetServerTimeRequest>()->msgId);
  EXPECT_EQ(seen, 7);
  EXPECT_EQ(user->getCoins(), 5000);
  EXPECT_EQ(user->getExp(), exp);
}

TEST_F(RequestsTest, APendingPurchaseIsNotSentTwiceWhileReportsAllAre) {
  logIn();
  std::string answered;
  const auto buy = [&](const std::string& buyer, int pack) {
    auto request = make<BuyCurrencyRequest>();
    request->currencyId = pack;
    request->orderId = buyer;  // a random id, which differs between two equal purchases
    ask(request, whileBooked, [&answered, buyer](BuyCurrencyResponse&) { answered += buyer + "|"; });
  };
  buy("first", 1);
  const int msgId = next<BuyCurrencyRequest>()->msgId;
  pass(70);
  EXPECT_FALSE(UILoading::getInstance());
  buy("second", 1);
  EXPECT_TRUE(UILoading::getInstance());
  EXPECT_FALSE(next<BuyCurrencyRequest>());

  buy("other", 2);
  const int other = next<BuyCurrencyRequest>()->msgId;
  send(make<BuyCurrencyResponse>(), msgId);
  EXPECT_EQ(answered, "second|");
  EXPECT_TRUE(UILoading::getInstance()) << "the busy sign stays for the other purchase";
  send(make<BuyCurrencyResponse>(), other);
  EXPECT_FALSE(UILoading::getInstance());
  buy("third", 1);
  EXPECT_TRUE(next<BuyCurrencyRequest>()) << "after its reply, the same purchase can be made again";

  for (int i = 0; i < 2; ++i) ask(make<AddFeverProgressRequest>(), inBackground, [](AddFeverProgressResponse&) {});
  for (int i = 0; i < 2; ++i) EXPECT_TRUE(next<AddFeverProgressRequest>());
}

TEST_F(RequestsTest, WithAnOlderServerACookRequestsANewStoveOnlyIfHersIsTaken) {
  using S = UserStaff;
  logIn();
  const Ref<StaffBean> cook = user->girls.getStaffList(S::TYPE_COOK).first();
  const auto turn = [&](int form) {
    sendStaffForm(cook->getUid(), form, [=](int) { cook->getUserStaff()->form = form; });
    send(make<X10325Response>(), next<X10325Request>()->msgId);
    return next<X10301Request>();
  };
  const int64_t stove = cook->getUserStaff()->furnitureUid;
  EXPECT_FALSE(turn(S::FORM_CAT)) << "the cook still has her stove";
  EXPECT_FALSE(turn(S::FORM_PERSON)) << "the cook still has her stove";

  sendSyncStaffWork();
  const auto jobs = make<SyncStaffWorkResponse>();
  for (const Ref<StaffBean>& girl : user->girls.staffList) {
    jobs->staffUids.add(girl->getUid());
    jobs->workTypes.add(girl->getWorkType());
  }
  send(jobs, next<SyncStaffWorkRequest>()->msgId);
  EXPECT_EQ(cook->getUserStaff()->furnitureUid, stove);

  turn(S::FORM_CAT);
  const Ref<StaffBean> heir = user->girls.getStaffList(S::TYPE_WAITER).first();
  heir->setWorkType(S::TYPE_COOK);
  heir->getUserStaff()->furnitureUid = stove;
  const auto request = turn(S::FORM_PERSON);
  ASSERT_TRUE(request);
  EXPECT_EQ(request->paramList.first()->staffWorkType, S::TYPE_COOK) << "another stove is free";
}

TEST_F(RequestsTest, RewardsWithoutRoomAreNotGrantedAndReportedOnce) {
  logIn();
  user->setCoins(0);
  const auto rewards = RewardBean::decodeList("1_0_5|1_0_60|1_0_700");
  rewards[0]->addStorageSuccess = rewards[2]->addStorageSuccess = false;
  addReward(rewards);
  EXPECT_EQ(user->getCoins(), 60);
  EXPECT_EQ(takeMessages(), "仓库已满，奖励暂存在邮件中。|");
}

TEST_F(RequestsTest, PiecesThatCompleteAGirlPresentHerEvenIfTheyFoundNoRoom) {
  logIn();
  using Entrance = void(const Ref<StaffBean>&, callbackInt, bool, const Ref<Record>&);
  Ref<StaffBean> shown;
  functions.replace(static_cast<Entrance*>(UIHelp::showStaffRecruitStaffAnimation),
                    [&](const Ref<StaffBean>& girl, callbackInt, bool, const Ref<Record>&) { shown = girl; });
  const Ref<RewardBean> pieces = RewardBean::decodeList("37_12_5").first();
  pieces->addStorageSuccess = false;
  pieces->extend = "staffId=12";
  addReward(List<Ref<RewardBean>>{pieces});  // in a list, pieces that found no room are skipped
  pass(1);
  EXPECT_FALSE(shown);
  EXPECT_FALSE(addReward(pieces));
  pass(1);
  EXPECT_EQ(shown->bean->id, 12);
  EXPECT_EQ(shown->bean->getLevel(), 1);
  EXPECT_EQ(user->getItemSum(37, 12), 0);
}

// ---- logging in

TEST_F(RequestsTest, ARefusedLoginStaysOnTheCoverScreen) {
  const struct {
    int code;
    std::string words;
  } cases[] = {
      {102, "登录失败，用户名或密码错误|"},
      {101, "该账号因为违规已经被封禁，封禁原因：偷吃?|"},
      {103, "当前游戏版本【11121】太低，已经停用，是否立刻更新至最新版本【20000】？?|"},
      {106, "服务器维护中，预计一小时后重新开启，请耐心等待。?|"},
      {10102108, "当前客户端版本与账号信息不匹配，请使用最新版本客户端登录游戏。|"},
      {Response::FAILED, "一小时|"},  // the text that the server has sent
  };
  for (const auto& one : cases) {
    const auto reply = make<X10102Response>();
    reply->blockReason = "偷吃";
    reply->codeInfo = "一小时";
    reply->latestVersion = 20000;
    beginLogin();
    answerLogin(one.code, reply);
    EXPECT_EQ(results, std::vector{Callback::FAILED}) << one.code;
    EXPECT_EQ(takeMessages(), one.words);
    EXPECT_FALSE(isOnlogin);
    EXPECT_TRUE(UIUntils::isCovering());
  }
}

TEST_F(RequestsTest, ARedirectIsFollowedOrTheLoginForcedIfTheTargetIsDown) {
  beginLogin();
  for (const char* host : {"gone", "other"}) {
    const auto reply = make<X10102Response>();
    reply->login_server = serverAt(host);
    // The server "gone" can't be reached, so the second login is forced.
    EXPECT_EQ(answerLogin(10102107, reply)->force, host == std::string("other"));
  }
  EXPECT_FALSE(answerLogin(Response::SUCCESS)->force);
  EXPECT_EQ(joined, "other");
  EXPECT_EQ(results, std::vector{Callback::SUCCESS});
}

TEST_F(RequestsTest, EndlessRedirectsEndTheLogin) {
  beginLogin();
  const auto reply = make<X10102Response>();
  for (int i = 0; i < 6; ++i) {
    EXPECT_TRUE(results.empty());
    reply->login_server = serverAt(i % 2 ? "gone" : "other");
    answerLogin(10102107, reply);
  }
  EXPECT_EQ(results, std::vector{Callback::FAILED});
  EXPECT_EQ(takeMessages(), "无法连接服务器，请重试。|");
  EXPECT_FALSE(next<X10102Request>());
  EXPECT_FALSE(isLoginForce);
}

TEST_F(RequestsTest, AVisitorKeepsThePasswordForEachServer) {
  const auto passwordAt = [this](const std::string& address, int server) {
    PellixStatic::joinedServer = address;
    PellixStatic::recallServer();
    client().getBestServer()->Id = server;
    KnownServer::ifGenuine([] {});
    pass(1);
    if (Tip* hasMoved = UIHelp::find<Tip>()) hasMoved->onEvent_buttonConfrim(nullptr);
    pass(1);
    KnownServer::noteRestaurant("DI#device");
    return *KnownServer::visitorPassword();
  };
  // What the first builds of the game have stored.
  Credentials::put("visitor at 8", "sweet.tooth");
  Preferences::set("old.example 7050 at 8", 1);
  for (const char* server : {"8", "old.example 7050"})
    Preferences::set(std::string("restaurants at ") + server, "|QQ#lili|DI#device|");
  KnownServer::readNotesOfFirstBuilds();
  EXPECT_EQ(passwordAt("old.example 7050", 8), "sweet.tooth");
  EXPECT_TRUE(KnownServer::hasRestaurant("QQ#lili"));

  const std::string password = passwordAt("friend.example 7050", 5);
  EXPECT_NE(passwordAt("friend.example 7050", 6), password);
  EXPECT_NE(passwordAt("stranger.example 7050", 7), password);
  for (const char* address : {"friend.example 7050", "new.example 7050"}) EXPECT_EQ(passwordAt(address, 5), password);
  PellixStatic::joinedServer.clear();
}

TEST_F(RequestsTest, AVisitorsPasswordIsSentOnlyWhenTheAccountIsOpened) {
  std::vector<int> outcomes;
  const auto sentPassword = [&](int answer) {
    sendRegisterDevice("DI", 0, "DI#device", "sweet.tooth", "", "", "",
                       [&](int result) { outcomes.push_back(result); });
    pass(1);
    const auto request = next<X10101Request>();
    send(make<X10101Response>(), request->msgId, answer);
    return request->password;
  };
  EXPECT_EQ(sentPassword(Response::SUCCESS), "sweet.tooth");
  KnownServer::noteRestaurant("DI#device");
  for (const int answer : {int(Response::SUCCESS), X10101Response::ERROR_NAME_TAKEN})  // the latter from older servers
    EXPECT_NE(sentPassword(answer), "sweet.tooth");
  EXPECT_EQ(outcomes, std::vector(3, int(Callback::SUCCESS))) << "the login follows";
  EXPECT_EQ(takeMessages(), "");
}

struct DeadLink : Link {
  bool isOpen() const override { return false; }
  void send(std::string) override {}
  std::vector<Event> events() override { return {{Event::notOpened, "refused"}}; }
};

TEST_F(RequestsTest, AServerThatCantBeReachedIsSkipped) {
  const auto joinAlive = PellixSyncTcpClient::linkInside;
  PellixSyncTcpClient::linkInside = [=](const std::string& host, int port) -> std::unique_ptr<Link> {
    if (host == "dead") return std::make_unique<DeadLink>();
    return joinAlive(host, port);
  };
  client().serverList = {serverAt("dead"), serverAt("alive")};
  sendCommonInfo();
  pass(1);
  sendCommonInfo();
  EXPECT_TRUE(next<GetServerTimeRequest>());
  EXPECT_EQ(joined, "alive");
}

// ---- after a broken link

TEST_F(RequestsTest, AReLoginUpdatesThePlayerInPlace) {
  logIn();
  const Ref<UserBean> before = user;
  std::vector<bool> stops;
  functions.replace(RestaurantScene::setPaused, [&](bool waiting) { stops.push_back(waiting); });
  for (const int exp : {3, 4}) {
    link.reset();
    const auto reply = make<X10102Response>();
    reply->bean = server::newPlayer(1001);
    reply->bean->userData->exp2 = exp;
    reply->bean->userData->familyId = 7;  // the player was accepted into a family while the link was broken
    EXPECT_TRUE(answerLogin(Response::SUCCESS, reply)->reLogin);
    EXPECT_EQ(user, before);
    EXPECT_TRUE(UIUntils::isMapScene());
    EXPECT_EQ(user->getExp(), exp);
    EXPECT_EQ(user->getFamilyId(), 7);
  }
  EXPECT_EQ(stops, std::vector({true, false, true, false}));
  EXPECT_FALSE(next<X10102Request>());
}

TEST_F(RequestsTest, OnlyTheFirstOfSeveralReLoginRepliesIsUsed) {
  logIn();
  link.reset();
  const auto first = next<X10102Request>();
  pass(20);
  EXPECT_TRUE(asked.empty()) << "on a slow connection, each further attempt would transfer the whole record again";
  pass(15);
  const auto second = next<X10102Request>();
  for (const auto& attempt : {first, second}) {
    const auto reply = make<X10102Response>();
    reply->bean = server::newPlayer(1001);
    reply->bean->userData->exp2 = attempt == first ? 3 : 4;
    send(reply, attempt->msgId);
  }
  EXPECT_EQ(user->getExp(), 3);
}

TEST_F(RequestsTest, RequestsWaitForTheReLogin) {
  logIn();
  link.reset();
  pass(0.5);
  asked.clear();
  sendCommonInfo();
  pass(1);
  EXPECT_TRUE(asked.empty());
  answerLogin(Response::SUCCESS);
  EXPECT_TRUE(next<GetServerTimeRequest>());
}

TEST_F(RequestsTest, ARefusedReLoginReturnsToTheCoverScreen) {
  logIn();
  pwdErrorTarget.add(11);
  nearbyUserGetted = true;
  ranks[0]->lastRefreshTime = 1;
  link.reset();
  answerLogin(100);
  EXPECT_FALSE(isOnlogin);
  EXPECT_TRUE(UIUntils::isCovering());
  EXPECT_TRUE(pwdErrorTarget.empty());
  EXPECT_FALSE(nearbyUserGetted);
  EXPECT_EQ(ranks[0]->lastRefreshTime, 0);
}

TEST_F(RequestsTest, AfterSomeFailedReLoginsThePlayerCanLeave) {
  logIn();
  link.reset();
  pass(7);
  EXPECT_FALSE(UIHelp::find<Tip>());
  for (const auto press : {&Tip::onEvent_buttonConfrim, &Tip::onEvent_buttonCenter}) {
    pass(2);
    ASSERT_TRUE(UIHelp::find<Tip>());
    ASSERT_TRUE(isOnlogin);
    (UIHelp::find<Tip>()->*press)(nullptr);
  }
  EXPECT_TRUE(UIUntils::isCovering());
  asked.clear();
  pass(5);
  EXPECT_TRUE(asked.empty());
}

TEST_F(RequestsTest, MovingToAnotherServerNeedsNoSavedPassword) {
  UIUntils::setRecordPwd(false);
  logIn();
  const Ref<UserBean> before = user;
  const auto move = make<MoveToTargetServerResponse>();
  move->targetServer = serverAt("other");
  constexpr int untilOldAnswersAreGivenUp = 16;
  send(move);
  pass(untilOldAnswersAreGivenUp);
  const auto request = answerLogin(Response::SUCCESS);
  EXPECT_EQ(joined + " " + request->account, "other lili");
  EXPECT_EQ(request->password, loginProof("sweet", request->loginTime));
  EXPECT_EQ(user, before);
  EXPECT_TRUE(isColudReLogin());

  send(move);
  pass(untilOldAnswersAreGivenUp);
  answerLogin(101);
  EXPECT_TRUE(UIUntils::isCovering());
}

TEST_F(RequestsTest, AnUnansweredMoveToAnotherServerEndsOnTheCoverScreen) {
  logIn();
  moveToServer(serverAt("other"));
  pass(31);
  EXPECT_TRUE(UIUntils::isCovering());
}

}  // namespace game::NetSender
