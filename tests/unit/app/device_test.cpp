/*
 * Tests the bridge between the game and the device it runs on, in both directions. Calls on
 * JniHandler reach HostApp, whose log lines are examined, and messages sent by HostApp lead to
 * requests that the tests fetch with next and answer with send. A test logs in first where a
 * request needs an account.
 */
#include "api/device.h"
#include "account/settings/settings_requests.h"
#include "device/ios_platform.h"
#include "device/jni_handler.h"
#include "engine/tables/method.h"
#include "protocol/account.h"
#include "protocol/profile.h"
#include "protocol/restaurant.h"
#include "tests/unit/log_lines.h"
#include "tests/unit/with_login.h"

namespace game::NetSender {

class Device : public RequestsTest {
 protected:
  void SetUp() override {
    RequestsTest::SetUp();
    JniRevicer::listen();
    HostApp::picturePicker = nullptr;
  }
  void TearDown() override {
    overrideSetting("place", "");
    JniHandler::userSource = JniHandler::NOT_ASKED;
    RequestsTest::TearDown();
  }
  // Lets 0.2 s pass, so that the message has been handled when the caller looks at its result.
  void sendFromHost(const std::string& message, const std::string& text) {
    HostApp::send(message, text);
    pass(0.2);
  }
  // take() hands over the lines collected so far, so a count covers those since the previous call.
  int linesWith(const std::string& words) {
    return int(std::ranges::count_if(log.take(), [&](auto& line) { return line.find(words) != line.npos; }));
  }
  LogLines log;
};

// HostApp throws on a name or an argument that it doesn't know.
TEST_F(Device, TheHostAcceptsEveryCallOfTheBridge) {
  JniHandler::userSource = 101010;
  HostApp::receiver = nullptr;
  JniHandler& host = *JniHandler::getInstance();
  host.login_hw();
  host.login_uc();
  host.login_anysdk();
  host.initLocationSDK();
  host.startRecord();
  host.jumpPermissionPage();
  host.rateToStore();
  host.uploadMyLocation(1, 2, "city", "street");
  host.getNearbyUsers(1, 2, 3);
  host.updateToStore("game", "store", "address");
  host.Event("plain");
  host.Event("labelled", "label");
  host.Event("described", HostMap{{"key", "value"}});
  EXPECT_EQ(linesWith("host: Event"), 3);
  EXPECT_TRUE(host.finishRecord().empty());

  JniHandler::userSource = 0;
  host.ReyunReport("event_1");
  EXPECT_EQ(linesWith("event_1"), 0);
  host.openPush(1, 2, 3, 4);
  const auto lines = log.take();
  // openPush closes the earlier notices before it opens new ones, so the order of the two lines
  // matters.
  EXPECT_EQ(std::vector(lines.end() - 2, lines.end()),
            (std::vector<std::string>{"host: closePush", "host: openPush 1 2 3 4"}));
  EXPECT_TRUE(host.containsMethods("getUserCountry"));
  EXPECT_TRUE(host.containsField("USER_UC"));
  EXPECT_FALSE(host.containsMethods("getusercountry"));
  EXPECT_FALSE(host.containsField("killPid"));
}

TEST_F(Device, AServicesIdBindsTheAccountAndIsNeverLogged) {
  logIn();
  UIUntils::openId_Weibo = "kept";
  sendFromHost("revice_login_Weibo", "");
  // The text says that no openId was found. An empty message is reported and leaves the earlier id
  // in place.
  EXPECT_EQ(takeMessages(), "没有找到openId|");
  EXPECT_EQ(UIUntils::openId_Weibo, "kept");
  for (const char* nonsense : {"", "[1]", R"({"name": "x"})"}) sendFromHost("revice_login_QQ", nonsense);
  EXPECT_FALSE(next<X10107Request>());

  sendFromHost("revice_login_QQ", R"({"ret": 0, "openid": "A1B2C3D4E5"})");
  const auto request = next<X10107Request>();
  EXPECT_EQ(request->socialType + request->socialId, "QQA1B2C3D4E5");
  send(make<X10107Response>(), request->msgId);
  EXPECT_EQ(takeMessages(), "绑定成功|");
  // Searches for a part of the id, so that a shortened one in the log is found too.
  EXPECT_EQ(linesWith("A1B2C3"), 0);
  EXPECT_NE(UIUntils::openId_QQ, "A1B2C3D4E5");
}

TEST_F(Device, TheDevicesLocationIsSentByEitherBridgeAfterTheLogin) {
  // Latitude, then longitude. Both numbers are exact in binary, so they can be compared with
  // EXPECT_EQ.
  overrideSetting("place", "31.25,-121.5");
  JniHandler::getInstance()->startLocate();
  EXPECT_FALSE(next<UpdateUserExtraInfoRequest>()) << "a location isn't sent before the login";
  logIn();
  JniHandler::getInstance()->startLocate();
  EXPECT_EQ(next<UpdateUserExtraInfoRequest>()->extraInfo->lontitude, -121.5);
  start(sceneRoot(), IosPlatform::StartGPS());
  EXPECT_EQ(next<UpdateUserExtraInfoRequest>()->extraInfo->latitude, 31.25);
  sendFromHost("revice_UserExtraInfo", "AAAA");
  EXPECT_FALSE(next<UpdateUserExtraInfoRequest>()) << "an incomplete location isn't sent";
}

TEST_F(Device, ASmallGainTakesTheTotalsOfTheReplyOrElseTheTablesAmount) {
  logIn();
  // Totals above zero in the reply replace the user's; zeros leave it to the table. So 500 coins
  // become 600 by the 100 for type 14, and type 42 takes one gp, from 3 to 2. The calls build on
  // each other, so their order matters.
  const auto gain = [&](int type, int coins, int gp) {
    sendUpdateUserDate(type);
    const auto reply = make<UpdateUserDataResponse>();
    reply->coins = coins;
    reply->gp = gp;
    send(reply, next<UpdateUserDataRequest>()->msgId);
    return std::pair(int(user->getCoins()), user->getGp());
  };
  EXPECT_EQ(gain(14, 500, 3), std::pair(500, 3));
  EXPECT_EQ(gain(14, 0, 0), std::pair(600, 3));
  EXPECT_EQ(gain(42, 0, 0), std::pair(600, 2));
}

}  // namespace game::NetSender
