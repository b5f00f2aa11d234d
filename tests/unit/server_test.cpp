#include <gtest/gtest.h>
#include <openssl/evp.h>

#include <filesystem>

#include "api/connection.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/scene/scene.h"
#include "net/client_helper.h"
#include "net/message_process.h"
#include "protocol/account.h"
#include "protocol/blueprint_misc.h"
#include "protocol/user.h"
#include "server/answers.h"
#include "server/doors.h"
#include "tests/unit/empty_tables.h"
#include "tests/unit/stand_ins.h"

namespace game::server {

// A game and its server, over real ports.
class ServerTest : public WithShippedTables {
 protected:
  void SetUp() override {
    Clock::runWithFrames(0);
    folder_ = std::filesystem::temp_directory_path() / ("server_test" + std::to_string(getpid()));
    Files::data = folder_.string() + "/";
    start();
    client().serverList = {};
    client().bestServer = nullptr;
    standIns.put(NetSender::handleFreeResponse, [this](const Ref<Response>& message) { pushes.add(message); });
  }
  void TearDown() override {
    client().clearAllProtocal();
    client().closeLink(0);
    doors.reset();
    server.reset();
    std::filesystem::remove_all(folder_);
    mostBytesAtOnce = SIZE_MAX;
  }

  void start() {
    server = std::make_unique<Server>(Files::data + "server/");
    doors = std::make_unique<Doors>(*server, 0, 0, 0);
    overrideSetting("login_port", std::to_string(doors->loginPort()));
  }

  static ClientHelper& client() { return *ClientHelper::getInstance(); }

  // Runs both sides until it is so.
  template <class Condition>
  bool until(Condition condition) {
    for (int i = 0; i < 4000; ++i) {
      if (condition()) return true;
      doors->step();
      server->step();
      Loop::frame();
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return false;
  }

  // Sends a request and waits for the reply; none if it doesn't come.
  template <class Reply, class Asked>
  Ref<Reply> ask(const Ref<Asked>& request, bool atOnce = false) {
    Ref<Response> reply;
    const auto callback = NettyCallback::create([&](const Ref<Response>& came) { reply = came; });
    request->msgId = callback->callbackId;
    atOnce ? client().sendImmediatelyMessage(request, callback) : client().sendMessage(request, callback);
    until([&] { return bool(reply); });
    return reply.as<Reply>();
  }

  bool findServer() {
    return until([&] { return client().isServerReady(); });
  }

  int signUp(const std::string& name) {
    auto request = make<X10101Request>();
    request->phone = name;
    request->password = "secret";
    return ask<X10101Response>(request)->code;
  }

  Ref<X10102Response> logIn(const std::string& name, const std::string& password = "secret") {
    auto request = make<X10102Request>();
    request->account = name;
    request->loginTime = 1234567;
    const std::string text = "1234567" + password + "1234567";
    unsigned char digest[16], proof[32];
    EVP_Digest(text.data(), text.size(), digest, nullptr, EVP_md5(), nullptr);
    request->password.assign(reinterpret_cast<char*>(proof), size_t(EVP_EncodeBlock(proof, digest, 16)));
    return ask<X10102Response>(request, true);
  }

  std::filesystem::path folder_;
  std::unique_ptr<Server> server;
  std::unique_ptr<Doors> doors;
  List<Ref<Response>> pushes;
  StandIns standIns;
};

TEST_F(ServerTest, LeadsFromTheListIntoTheRestaurant) {
  mostBytesAtOnce = 700;  // frames arrive in pieces
  ASSERT_TRUE(findServer());
  EXPECT_EQ(client().getBestServer()->limit, 500);
  EXPECT_EQ(signUp("anna"), Response::SUCCESS);
  EXPECT_EQ(signUp("anna"), 100);  // taken
  EXPECT_EQ(logIn("anna", "wrong")->code, 100);

  const auto login = logIn("anna");
  ASSERT_EQ(login->code, Response::SUCCESS);
  EXPECT_EQ(login->bean->restaurantXTileSum, 7);
  EXPECT_EQ(login->bean->staffList.size(), 5);
  EXPECT_GT(login->bean->storageFurnitureList.size(), 80);
  EXPECT_EQ(login->gd_coins_pro, 20'000);
  EXPECT_GT(ask<GetServerTimeResponse>(make<GetServerTimeRequest>())->dayNum, 0);

  auto notice = make<ServerBroadcastResponse>();
  notice->notice = "欢迎";
  server->push(*server->store.find("anna"), notice);
  ASSERT_TRUE(until([&] { return !pushes.empty(); }));
  EXPECT_EQ(pushes[0].as<ServerBroadcastResponse>()->notice, "欢迎");
}

// Stands for any answer that somebody writes.
static int fate = 0;
static const Answers test = {serve([](Account& account, X11309Request&, X11309Response& reply) {
  account.payCoins(500);
  if (fate == Response::ERROR_UNKNOWN) fail("a broken answer");
  reply.code = fate;
})};

TEST_F(ServerTest, KeepsWhatWasDoneAndNothingOfWhatFailed) {
  ASSERT_TRUE(findServer());
  signUp("anna");
  const auto play = [&](int wanted) {
    fate = wanted;
    const auto reply = ask<X11309Response>(make<X11309Request>());
    return std::pair(reply->code, reply->gd_coins_pro);
  };
  EXPECT_EQ(play(1000).first, Response::ERROR_NEED_RELOGIN);
  logIn("anna");
  EXPECT_EQ(play(Response::SUCCESS), std::pair(1000, int64_t(19'500)));
  EXPECT_EQ(play(Response::ERROR_UNKNOWN), std::pair(1008, int64_t(19'500)));
  server->refusals = 1;
  EXPECT_EQ(play(Response::SUCCESS), std::pair(1010, int64_t(19'500)));

  int breaks = 0;
  standIns.put(NetSender::isColudReLogin, [&] { return ++breaks, false; });
  doors.reset();
  server.reset();  // killed
  start();
  client().bestServer->logic_port = server->gamePort;
  ASSERT_TRUE(until([&] { return breaks == 1; }));
  const auto login = logIn("anna");
  ASSERT_TRUE(login);
  EXPECT_EQ(login->bean->userData->coinsPro, 19'500);
  EXPECT_EQ(breaks, 1);
}

}  // namespace game::server
