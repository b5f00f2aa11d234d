#include <gtest/gtest.h>
#include <unistd.h>

#include <thread>

#include "engine/scene/clock.h"
#include "net/client_helper.h"
#include "net/frame.h"
#include "net/memory_link.h"
#include "net/message_process.h"
#include "net/tcp_link.h"
#include "protocol/account.h"

namespace game {

TEST(Frames, ArriveWholeHoweverTheyWereSplit) {
  const std::string frames = packFrame("first") + packFrame("") + packFrame(std::string(100'000, 'x'));
  for (size_t piece : {1, 3, 4, 5, 28, 60, 1000}) {
    FrameCutter cutter;
    std::vector<size_t> lengths;
    for (size_t at = 0; at < frames.size(); at += piece) {
      cutter.add(frames.substr(at, piece));
      while (const auto frame = cutter.next()) lengths.push_back(unpackFrame(*frame).size());
    }
    EXPECT_EQ(lengths, (std::vector<size_t>{5, 0, 100'000})) << "pieces of " << piece;
  }
  FrameCutter broken;
  broken.add("\xFF\xFF\xFF\xFFxx");
  EXPECT_THROW(broken.next(), Failure);
  EXPECT_THROW(unpackFrame(std::string("\0\0\0\5hello", 9)), Failure);
}

// What a link tells within some seconds, up to the first event of the kind; it keeps talking meanwhile.
static std::vector<Link::Event::Kind> heardUpTo(Link& link, Link::Event::Kind last) {
  std::vector<Link::Event::Kind> heard;
  for (int i = 0; i < 1000; ++i) {
    for (const Link::Event& event : link.events()) {
      if (event.kind != Link::Event::written) heard.push_back(event.kind);
      if (event.kind == last) return heard;
    }
    link.send("anybody there?");
    std::this_thread::sleep_for(std::chrono::milliseconds(5));
  }
  return heard;
}

TEST(TcpLinks, DropDamagedFramesAndEndInSilence) {
  using Event = Link::Event;
  TcpDoor door(0);
  const int usual = std::exchange(longestSilence, 500);
  auto link = connectTcp("http://localhost/", door.port());
  EXPECT_EQ(heardUpTo(*link, Event::opened), std::vector{Event::opened});
  const int other = door.accept();
  const std::string bytes = std::string("\0\0\0\5hello", 9) + packFrame("sound");
  EXPECT_EQ(write(other, bytes.data(), bytes.size()), ssize_t(bytes.size()));
  EXPECT_EQ(heardUpTo(*link, Event::lost), (std::vector{Event::damaged, Event::message, Event::lost}));
  link.reset();
  close(other);
  longestSilence = usual;
}

// The connection of a player who is logged in, over links that the test holds at their other end.
class ConnectionTest : public testing::Test {
 protected:
  void SetUp() override {
    Clock::runWithFrames(0);
    PellixSyncTcpClient::linkInside = [this](const std::string&, int) {
      links.push_back(makeMemoryLink());
      return std::move(links.back().client);
    };
    auto server = make<ServerDefBean>();
    server->ping = 5;
    helper.serverList = {server};
    helper.bestServer = server;
    ClientHelper::reviceMsgCount = 1;
    ClientHelper::isForceReLink = false;
    ClientHelper::needs = {};
    ClientHelper::needs.isColudReLogin = [] { return true; };
    ClientHelper::needs.reLogin = [this] { ++reLogins; };
    ClientHelper::needs.leaveForCover = [this](int code) { covers.push_back(code); };
    ClientHelper::needs.push = [this](const Ref<Response>&) { ++pushes; };
  }
  void TearDown() override {
    helper.clearAllProtocal();
    helper.closeLink(0);
    helper.serverList = {};
    helper.bestServer = nullptr;
    ClientHelper::needs = {};
    PellixSyncTcpClient::linkInside = nullptr;
  }

  // Gives the request's id.
  int send(std::function<void()> replied = [] {}) {
    const auto callback = NettyCallback::create([=](const Ref<Response>&) { replied(); });
    auto request = make<GetServerTimeRequest>();
    request->msgId = callback->callbackId;
    helper.sendMessage(request, callback);
    helper.step();
    return callback->callbackId;
  }
  void reply(int id, size_t link = 0, int code = Response::UNCERTAIN) {
    auto response = make<GetServerTimeResponse>();
    response->msgType = response->TYPE_NUMBER;
    response->msgId = id;
    response->code = code;
    links[link].server->send(MessageProcess::toBytes(response));
  }

  ClientHelper& helper = *ClientHelper::getInstance();
  std::vector<LinkPair> links;
  int reLogins = 0, pushes = 0;
  std::vector<int> covers;
};

TEST_F(ConnectionTest, ClosedOnPurposeIsNotLost) {
  const int first = send();
  helper.closeLink(122);
  helper.connect("elsewhere", 1);
  reply(first, 0);  // into the closed link
  const int second = send();
  reply(second, 1);
  helper.step();
  EXPECT_TRUE(helper.tcpClient.Connected() && ClientHelper::isLink);
  EXPECT_EQ(reLogins + int(covers.size()) + pushes, 0);
}

TEST_F(ConnectionTest, TellsOnceThatItIsLost) {
  send();
  links[0].weather->refuseAll = true;
  for (int i = 0; i < 3; ++i) send();
  helper.step();
  EXPECT_EQ(reLogins, 1);
  EXPECT_FALSE(ClientHelper::isLink);

  send();  // connects anew
  EXPECT_EQ(links.size(), 2U);
  links[1].weather->cut = true;
  ClientHelper::needs.isAppRunning = [] { return false; };
  for (int i = 0; i < 3; ++i) helper.step();
  EXPECT_EQ(reLogins, 1);
  EXPECT_EQ(covers, std::vector{30});
}

TEST_F(ConnectionTest, ForgetsAllWhoWaitWhenAReplyLeadsToTheCover) {
  int later = 0;
  const int first = send([&] {
    helper.clearAllProtocal();
    helper.closeLink(1);
  });
  const int second = send([&] { ++later; });
  reply(first);
  reply(second);
  for (int i = 0; i < 3; ++i) helper.step();
  EXPECT_EQ(later, 0);
  EXPECT_FALSE(helper.tcpClient.Connected());
}

TEST_F(ConnectionTest, GivesRepliesToTheirAskersAndTheRestToThePushes) {
  int replies = 0;
  const int id = send([&] {
    ++replies;
    fail("a broken handler");
  });
  reply(id);
  reply(id);  // nobody waits any more
  helper.step();
  EXPECT_EQ(replies, 1);
  EXPECT_EQ(pushes, 1);
}

TEST_F(ConnectionTest, TakesCurrenciesFromTheNewestSuccessOnly) {
  std::vector<int> taken;
  ClientHelper::needs.applyCurrency = [&](const Response& response) { return taken.push_back(response.msgId), true; };
  ClientHelper::commonCurrencyMaxId = -1;
  const int overtaken = send(), good = send(), refused = send();
  reply(good, 0, Response::SUCCESS);
  reply(overtaken, 0, Response::SUCCESS);
  reply(refused, 0, Response::FAILED);
  helper.step();
  EXPECT_EQ(taken, std::vector{good});
}

TEST_F(ConnectionTest, TellsOfUnknownMessagesAndGoesOn) {
  std::vector<std::string> toasts;
  ClientHelper::needs.showToast = [&](const std::string& text) { toasts.push_back(text); };
  int replies = 0;
  const int id = send([&] { ++replies; });
  for (const std::string& message : {std::string("\0\0\4\x50", 4), std::string("\0\x0F\x42\x3F", 4), std::string("x")})
    links[0].server->send(message);  // 1104, 999999, too short
  reply(id);
  helper.step();
  EXPECT_EQ(toasts, std::vector<std::string>{"收到未知协议=  msgType=999999"});
  EXPECT_EQ(replies, 1);
}

TEST_F(ConnectionTest, AsksForNoSecondListOnceAServerHasAnswered) {
  helper.initLinkLogin();
  helper.step();
  helper.step();
  EXPECT_EQ(links.size(), 1U);
  EXPECT_FALSE(helper.tcpClient.Connected());
}

TEST_F(ConnectionTest, ChoosesTheQuickestServerWithRoom) {
  const struct {
    std::vector<std::array<int, 3>> servers;  // ping, players, limit
    int best;
  } cases[] = {{{{200, 600, 500}, {100, 499, 500}, {300, 10, 500}}, 1},
               {{{90, 530, 500}, {70, 529, 500}, {80, 520, 500}}, 1},
               {{{50, 530, 500}, {70, 529, 500}}, 1},
               {{{15'000, 0, 500}}, -1}};
  for (const auto& one : cases) {
    helper.bestServer = nullptr;
    helper.serverList = {};
    for (const auto& [ping, players, limit] : one.servers) {
      auto server = make<ServerDefBean>();
      server->ping = ping;
      server->onlines = players;
      server->limit = limit;
      helper.serverList.add(server);
    }
    EXPECT_EQ(helper.serverList.indexOf(helper.getBestServer()), one.best);
  }
}

}  // namespace game
