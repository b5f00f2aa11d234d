// The server over real ports, with the game and with malicious peers.
#include "server/core/ports.h"

#include <arpa/inet.h>
#include <openssl/evp.h>
#include <poll.h>
#include <sys/socket.h>

#include <thread>

#include "api/connection.h"
#include "common/installation.h"
#include "engine/host/settings.h"
#include "engine/scene/scene.h"
#include "engine/values/numbers.h"
#include "model/beans/people/user.h"
#include "net/frame.h"
#include "net/message_process.h"
#include "protocol/account.h"
#include "protocol/pushes.h"
#include "protocol/servers.h"
#include "protocol/shop.h"
#include "protocol/storage.h"
#include "requests/client_helper.h"
#include "server/core/limits.h"
#include "tests/unit/replaced_functions.h"
#include "tests/unit/with_server.h"

namespace game::server {

class ServerConnections : public WithServer {
 protected:
  void SetUp() override {
    WithServer::SetUp();
    Loop::frame();
    openDoors();
    functions.replace(NetSender::handleFreeResponse, [this](const Ref<Response>& message) { pushes.add(message); });
  }
  void TearDown() override {
    client().clearAllProtocal();
    client().closeLink(0);
    client().serverList = {};
    client().bestServer = nullptr;
    ports.reset();
    mostBytesAtOnce = SIZE_MAX;
    WithServer::TearDown();
  }

  void openDoors() {
    ports = std::make_unique<Ports>(*server, 0, 0, 0);
    PellixStatic::ServerPort = PellixStatic::backupServerPort = ports->loginPort();
  }

  static ClientHelper& client() { return *ClientHelper::getInstance(); }

  // Runs game and server until the condition is true; returns false if that takes too long.
  template <class Condition>
  bool until(Condition condition) {
    // Long, because on a busy machine the links' threads have to wait.
    constexpr auto patience = std::chrono::seconds(40);
    for (const auto began = std::chrono::steady_clock::now(); std::chrono::steady_clock::now() - began < patience;) {
      if (condition()) return true;
      ports->step();
      server->step();
      Loop::frame();
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return false;
  }

  // Sends a request and waits for the reply; null if none comes.
  template <class Reply, class Asked>
  Ref<Reply> ask(const Ref<Asked>& request, bool atOnce = false) {
    Ref<Response> reply;
    const auto callback = NettyCallback::create([&](const Ref<Response>& came) { reply = came; });
    request->msgId = callback->callbackId;
    if (atOnce)
      client().sendImmediatelyMessage(request, callback);
    else
      client().sendMessage(request, callback);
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

  Ref<X10102Response> logIn(const std::string& name, const std::string& password = "secret", bool reLogin = false) {
    auto request = make<X10102Request>();
    request->reLogin = reLogin;
    request->account = name;
    request->loginTime = ++loginTime;
    const std::string text = std::to_string(loginTime) + password + std::to_string(loginTime);
    unsigned char digest[16], proof[32];
    EVP_Digest(text.data(), text.size(), digest, nullptr, EVP_md5(), nullptr);
    request->password.assign(reinterpret_cast<char*>(proof), size_t(EVP_EncodeBlock(proof, digest, 16)));
    return ask<X10102Response>(request, true);
  }

  // Sends the bytes, again and again if `endlessly`, and reads nothing. Returns whether the server closes the link.
  bool hangsUpOn(const std::string& bytes, bool endlessly) {
    const int peer = socket(AF_INET, SOCK_STREAM, 0), small = 4096;
    setsockopt(peer, SOL_SOCKET, SO_RCVBUF, &small, sizeof small);
    sockaddr_in address{.sin_family = AF_INET, .sin_port = htons(uint16_t(server->gamePort))};
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    EXPECT_EQ(connect(peer, reinterpret_cast<sockaddr*>(&address), sizeof address), 0);
    size_t sent = 0;
    const bool hungUp = until([&] {
      if (endlessly && sent == bytes.size()) sent = 0;
      sent += size_t(
          std::max<ssize_t>(::send(peer, bytes.data() + sent, bytes.size() - sent, MSG_DONTWAIT | MSG_NOSIGNAL), 0));
      pollfd end{peer, POLLRDHUP, 0};
      return poll(&end, 1, 0) == 1;
    });
    close(peer);
    return hungUp;
  }

  std::unique_ptr<Ports> ports;
  List<Ref<Response>> pushes;
  ReplacedFunctions functions;
  int64_t loginTime = 1234567;
};

TEST_F(ServerConnections, APlayerCanFindTheServerRegisterAndLogIn) {
  mostBytesAtOnce = 700;  // frames arrive in pieces
  ASSERT_TRUE(findServer());
  EXPECT_EQ(client().getBestServer()->limit, 500);
  EXPECT_EQ(signUp("annabel"), Response::SUCCESS);
  EXPECT_EQ(logIn("annabel", "wrong")->code, 100);

  const auto login = logIn("annabel");
  ASSERT_EQ(login->code, Response::SUCCESS);
  EXPECT_EQ(signUp("annabel"), 100);  // the name is taken
  EXPECT_EQ(login->bean->restaurantXTileSum, 7);
  EXPECT_EQ(login->bean->staffList.size(), 5);
  EXPECT_GT(login->bean->storageFurnitureList.size(), 80);
  EXPECT_EQ(login->gd_coins_pro, login->bean->userData->coinsPro);
  EXPECT_GT(ask<GetServerTimeResponse>(make<GetServerTimeRequest>())->dayNum, 0);

  auto notice = make<ServerBroadcastResponse>();
  notice->notice = "欢迎";
  server->transact([&] { sendPushToAll(notice); });
  // Other pushes may come before this one.
  ASSERT_TRUE(until([&] { return !pushes.empty() && pushes.last().as<ServerBroadcastResponse>(); }));
  EXPECT_EQ(pushes.last().as<ServerBroadcastResponse>()->notice, "欢迎");
}

TEST_F(ServerConnections, ARepeatedRequestCountsOnceAfterAServerCrash) {
  ASSERT_TRUE(findServer());
  const int player = prepared("settled");
  const auto crystals = [&] { return server->dataOf(player)->userData->reward_crystals; };
  ASSERT_EQ(logIn("settled.player")->code, Response::SUCCESS);

  constexpr int price = 18;
  const int before = crystals();
  int replies = 0;
  const auto callback = NettyCallback::create([&](const Ref<Response>& reply) {
    EXPECT_EQ(reply.as<X11109Response>()->gd_crystals, before - price);
    ++replies;
  });
  const auto purchase = make<X11109Request>();
  purchase->sum = 1;
  purchase->msgId = callback->callbackId;
  server->connections.lost = 1;
  client().sendMessage(purchase, callback);
  ASSERT_TRUE(until([&] { return crystals() < before; }));

  functions.replace(NetSender::isColudReLogin, [] { return !NetSender::isReLogining; });
  functions.replace(NetSender::reLogin, [] { NetSender::isReLogining = true; });
  ports.reset();
  restart();
  openDoors();
  client().bestServer->logic_port = server->gamePort;
  ASSERT_TRUE(until([] { return NetSender::isReLogining; }));
  EXPECT_EQ(logIn("settled.player", "secret", true)->bean->userData->reward_crystals, before - price);
  NetSender::isReLogining = false;
  client().sendLostAgain();
  EXPECT_GT(ask<GetServerTimeResponse>(make<GetServerTimeRequest>())->dayNum, 0);
  EXPECT_EQ(replies, 1);
  EXPECT_EQ(crystals(), before - price);
}

TEST_F(ServerConnections, LinksThatWouldFillTheMemoryAreClosed) {
  JavaReader crowded;  // a list of 100,000 empty records
  crowded.initBinaryWrite();
  crowded.writeInt(UpdateFurnituresRequest::TYPE_NUMBER);
  crowded.writeUTF("list");
  crowded.writeByte(SerializableBean::TYPE_BEAN_ARRAYLIST);
  crowded.writeInt(100'000);
  for (int i = 0; i < 100'000; ++i) crowded.sink().add(std::string_view("\0\0\0\4\0\1Z\xFF", 8));
  EXPECT_TRUE(hangsUpOn(packFrame(crowded.sink().all()), false));
  EXPECT_TRUE(hangsUpOn(packFrame(std::string(Limits::longestRequest + 1, 'x')), false))
      << "a message that is longer than allowed once unpacked";
  EXPECT_TRUE(hangsUpOn(std::string("\0\x70\0\0...", 7), false)) << "a frame of 7 MB";

  overrideSetting("links_of_an_address", "5");  // so that one link gets all the memory that an address may use
  EXPECT_TRUE(hangsUpOn(std::string("\0\x0F\0\0", 4) + std::string(900'000, 'x'), false))
      << "a message of which only half arrives";
  overrideSetting("links_of_an_address", "200");

  std::string noise(100'000, 0);
  for (char& one : noise) one = char(Random::range(0, 256));
  Files::write(server->published.folder + "noise", noise);
  const auto download = make<DownloadResRequest>();
  download->path = "noise";
  download->type = -1;
  download->length = int(noise.size());
  EXPECT_TRUE(hangsUpOn(packFrame(MessageProcess::toBytes(Ref<Request>(download))), true)) << "a peer that never reads";
}

}  // namespace game::server
