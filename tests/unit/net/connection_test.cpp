/*
 * Tests the path of a message between the client and a server, from the bytes of a frame through
 * real sockets up to ClientHelper, which matches replies with callbacks. The socket tests use a
 * listener on this machine and a replaced getaddrinfo. The tests of ConnectionTest replace the
 * network by pairs of memory links: the helper gets the client end, and the test plays the server
 * with the other end and can break the link through its faults. Work happens when helper.step() is
 * called, so a test first arranges requests, replies and faults, then steps, then looks at
 * counters. ClientHelper and NetSender keep their state in a singleton and in statics, which SetUp
 * and TearDown must put back.
 */
#include <arpa/inet.h>
#include <dlfcn.h>
#include <gtest/gtest.h>
#include <netdb.h>
#include <sys/socket.h>
#include <unistd.h>

#include <thread>

#include "api/connection.h"
#include "api/feedback.h"
#include "api/restaurant.h"
#include "api/story.h"
#include "engine/scene/clock.h"
#include "net/frame.h"
#include "net/memory_link.h"
#include "net/message_process.h"
#include "net/tcp_link.h"
#include "player/bean_instance.h"
#include "player/user_bean.h"
#include "protocol/servers.h"
#include "requests/client_helper.h"
#include "tests/unit/replaced_functions.h"

namespace game {

// The frames hold 5, 0 and 100,000 bytes of content. Pieces of 1 or 3 bytes split even the
// four-byte length, and pieces of 1000 bring the first two frames and the start of the third in
// one go, so next() is called until it has nothing more.
TEST(NetworkFrames, AreReassembledFromPiecesOfAnySize) {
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
  // A length of 0xFFFFFFFF must be refused at once; a cutter that waited for so many bytes would
  // block the stream for good.
  broken.add("\xFF\xFF\xFF\xFFxx");
  EXPECT_THROW(broken.next(), Failure);
  // The length 5 fits the content here, but the bytes were not made by packFrame, so unpackFrame
  // refuses them. The explicit 9 is needed because the literal starts with zero bytes.
  EXPECT_THROW(unpackFrame(std::string("\0\0\0\5hello", 9)), Failure);
}

// Returns the kinds of the link's events up to the first `last`, for at most some seconds. Keeps sending meanwhile.
static std::vector<Link::Event::Kind> eventsUpTo(Link& link, Link::Event::Kind last) {
  // A thousand rounds of 5 milliseconds give a limit of a little over five seconds. After that the
  // kinds received so far are returned, so a missing event shows up as a failed comparison and not
  // as a test that hangs.
  std::vector<Link::Event::Kind> received;
  for (int i = 0; i < 1000; ++i) {
    for (const Link::Event& event : link.events()) {
      // Events of the kind `written` are left out because their number depends on how many rounds
      // the loop has made.
      if (event.kind != Link::Event::written) received.push_back(event.kind);
      if (event.kind == last) return received;
    }
    link.send("anybody there?");
    std::this_thread::sleep_for(std::chrono::milliseconds(5));
  }
  return received;
}

TEST(TcpLinks, DropDamagedFramesAndCloseAfterATimeout) {
  using Event = Link::Event;
  // Port 0 lets the system pick a free port, so tests that run at the same time don't collide;
  // door.port() tells which one it is.
  TcpListener door(0);
  // The limit is a global that other tests use too, so the old value is kept and put back at the
  // end.
  const int usual = std::exchange(longestSilence, 500);
  auto link = connectTcp("http://localhost/", door.port());
  EXPECT_EQ(eventsUpTo(*link, Event::opened), std::vector{Event::opened});
  const int other = door.accept();
  // The damaged frame has a correct length, so the cutter still finds where the next one starts.
  // That is why the link reports `damaged` and then delivers "sound". Afterwards this end stays
  // silent, which leads to `lost`.
  const std::string bytes = std::string("\0\0\0\5hello", 9) + packFrame("sound");
  EXPECT_EQ(write(other, bytes.data(), bytes.size()), ssize_t(bytes.size()));
  EXPECT_EQ(eventsUpTo(*link, Event::lost), (std::vector{Event::damaged, Event::message, Event::lost}));
  link.reset();
  close(other);
  longestSilence = usual;
}

}  // namespace game

// While `resolvesToTwo` is set, every name has the addresses 127.0.0.3 and 127.0.0.1.
static bool resolvesToTwo = false;
// A definition in the program takes precedence over the one in the C library, so connectTcp gets
// this function. RTLD_NEXT finds the library's own, which does the lookups.
extern "C" int getaddrinfo(const char* name, const char* port, const addrinfo* wanted, addrinfo** found) {
  static const auto usual = reinterpret_cast<decltype(&getaddrinfo)>(dlsym(RTLD_NEXT, "getaddrinfo"));
  if (!resolvesToTwo) return usual(name, port, wanted, found);
  const int error = usual("127.0.0.3", port, wanted, found);
  return error ? error : usual("127.0.0.1", port, wanted, &(*found)->ai_next);
}

namespace game {

TEST(TcpLinks, TryTheNextAddressIfTheFirstIsSilent) {
  TcpListener door(0);
  const sockaddr_in silent{
      .sin_family = AF_INET, .sin_port = htons(uint16_t(door.port())), .sin_addr = {htonl(0x7F000003)}, .sin_zero = {}};
  std::vector<int> sockets;  // the first one listens but never accepts, and the others fill its queue
  // Socket 0 is bound and listens with the smallest queue, and sockets 1 to 3 connect to it. They
  // don't block, because a connect that finds the queue full would otherwise wait here.
  for (int i = 0; i < 4; ++i) {
    sockets.push_back(socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK, 0));
    (i ? connect : bind)(sockets.back(), reinterpret_cast<const sockaddr*>(&silent), sizeof silent);
    if (!i) listen(sockets.back(), 0);
  }
  resolvesToTwo = true;
  auto link = connectTcp("a.server.with.two.addresses", door.port());
  // The expected list has one entry, so the failed attempt with the first address must not be
  // reported as a lost link.
  EXPECT_EQ(eventsUpTo(*link, Link::Event::opened), std::vector{Link::Event::opened});
  resolvesToTwo = false;
  for (const int one : sockets) close(one);
}

// The connection of a player who is logged in. The test has the other ends of all links.
class ConnectionTest : public testing::Test {
 protected:
  // The order matters: linkInside must be in place before initLinkGame, which opens links[0]
  // through it. Each test thus starts with a chosen server and one link.
  void SetUp() override {
    helper.clearAllProtocal();  // drops what earlier tests have sent without a link
    Clock::runWithFrames(0);
    // Each connection adds a pair to `links`, so the index is the order in which links were
    // opened. The client end is moved out to the helper, while the server end and the faults stay
    // with the test.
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
    helper.initLinkGame(false);
    helper.step();
    functions.replace(NetSender::isColudReLogin, [] { return !NetSender::isReLogining; });
    functions.replace(NetSender::reLogin, [this] {
      ++reLogins;
      NetSender::isReLogining = true;
    });
    functions.replace(NetSender::handleFreeResponse, [this](const Ref<Response>&) { ++pushes; });
    functions.replace(UIHelp::showToast, [this](const std::string& text) { toasts.push_back(text); });
  }
  // The helper outlives the fixture, so requests, links, servers and flags are taken back here.
  // linkInside holds a pointer to this fixture and must be cleared before it is destroyed.
  void TearDown() override {
    helper.clearAllProtocal();
    helper.closeLink(0);
    helper.serverList = {};
    helper.bestServer = helper.lastConnectServer = nullptr;
    NetSender::isAppRunning = true;
    NetSender::isReLogining = false;
    BeanInstance::getInstance()->setUserBean(nullptr);
    PellixSyncTcpClient::linkInside = nullptr;
  }

  // Sends a request and returns its id.
  int send(std::function<void()> replied = [] {}) {
    // The handler is copied into the callback, because it runs in a later step, when send has long
    // returned.
    const auto callback = NettyCallback::create([=](const Ref<Response>&) { replied(); });
    auto request = make<GetServerTimeRequest>();
    // The id of the callback travels as msgId, and a reply that carries the same id finds its way
    // back to it.
    request->msgId = callback->callbackId;
    helper.sendMessage(request, callback);
    // This step hands the request to the link, so a test can answer or cut right after send.
    helper.step();
    return callback->callbackId;
  }
  // Puts a reply into the server end of the given link; it is handled at the next helper.step().
  // The type number must be set because the client picks the class of the reply by it.
  void reply(int id, size_t link = 0, int code = Response::UNCERTAIN, int coins = -1) {
    auto response = make<GetServerTimeResponse>();
    response->msgType = response->TYPE_NUMBER;
    response->msgId = id;
    response->code = code;
    response->gd_coins_pro = coins;
    links[link].server->send(MessageProcess::toBytes(response));
  }

  ClientHelper& helper = *ClientHelper::getInstance();
  std::vector<LinkPair> links;
  int reLogins = 0, pushes = 0;
  std::vector<std::string> toasts;
  ReplacedFunctions functions;
};

// The late reply to the first request must vanish with its link. If it were still delivered, or
// counted as a push, or if closing were taken for a loss, the sum at the end would not be 0.
TEST_F(ConnectionTest, ClosingALinkOnPurposeCausesNoReLogin) {
  const int first = send();
  helper.closeLink(122);
  helper.connect("elsewhere", 1);
  reply(first, 0);  // sent into the link that is closed
  const int second = send();
  reply(second, 1);
  helper.step();
  EXPECT_TRUE(helper.tcpClient.Connected());
  EXPECT_TRUE(ClientHelper::isLink);
  EXPECT_EQ(reLogins + pushes, 0);
}

TEST_F(ConnectionTest, ALostLinkCausesOneReLogin) {
  send();
  links[0].faults->refuseAll = true;
  // Each of the three sends steps the helper over the refusing link, yet one re-login results, as
  // the first one sets isReLogining.
  for (int i = 0; i < 3; ++i) send();
  helper.step();
  EXPECT_EQ(reLogins, 1);
  EXPECT_FALSE(ClientHelper::isLink);

  helper.initLinkGame(false);
  // Without this the replaced isColudReLogin would refuse the second re-login, and the count would
  // stay at 1.
  NetSender::isReLogining = false;
  links[1].faults->cut = true;
  NetSender::isAppRunning = false;
  ClientHelper::reviceMsgCount = 0;
  for (int i = 0; i < 3; ++i) helper.step();
  EXPECT_EQ(reLogins, 2) << "a link that is lost in the background causes a re-login, too";
}

TEST_F(ConnectionTest, AServerThatDoesNotKnowTheLoginAnyMoreCausesOneReLogin) {
  const int first = send(), second = send();  // heartbeats, which show no refusal
  // Both refusals wait in the link and are handled in the same step. The second finds a re-login
  // already running.
  for (int id : {first, second}) reply(id, 0, Response::ERROR_NEED_RELOGIN);
  helper.step();
  EXPECT_EQ(reLogins, 1);
}

TEST_F(ConnectionTest, RepliesReceivedBeforeTheLinkEndedAreHandledFirst) {
  // The value -1 tells a handler that has not run from one that ran before the loss was counted,
  // which stores 0.
  int reLoginsBefore = -1;
  const int id = send([&] { reLoginsBefore = reLogins; });
  reply(id);
  // The server end disappears with its reply still undelivered. A single step has to handle the
  // reply first and then notice the loss.
  links[0].server.reset();
  helper.step();
  EXPECT_EQ(reLoginsBefore, 0);
  EXPECT_EQ(reLogins, 1);
}

TEST_F(ConnectionTest, NoRequestIsSentOverANewLinkBeforeTheReLogin) {
  links[0].faults->cut = true;
  int replies = 0;
  const int id = send([&] { ++replies; });  // the client hasn't noticed the broken link yet
  EXPECT_EQ(reLogins, 1);
  helper.initLinkGame(false);
  for (int i = 0; i < 3; ++i) helper.step();
  EXPECT_EQ(links[1].server->events().size(), 1u) << "the only event is the opening of the link";
  // With the flag cleared, the next step sends the waiting request over links[1] under its old id,
  // so the reply given there still reaches the callback from before the loss.
  NetSender::isReLogining = false;
  helper.step();
  reply(id, 1);
  helper.step();
  EXPECT_EQ(replies, 1);
}

TEST_F(ConnectionTest, ARequestLostWithItsLinkCanBeSentAgainFromTheCoverScreen) {
  // No re-login is possible here, so a lost request has no chance of being repeated by the client.
  // Its callback must then be forgotten, or its duplicateKey would still count as pending when the
  // player tries again.
  functions.replace(NetSender::isColudReLogin, [] { return false; });
  for (const bool wasSent : {true, false}) {
    const auto asker = NettyCallback::create({});
    asker->duplicateKey = "a new password";
    helper.sendMessage(make<GetServerTimeRequest>(), asker);
    if (wasSent) helper.step();
    links.back().faults->cut = true;
    helper.step();
    EXPECT_FALSE(helper.callbackFor(asker->duplicateKey, false)) << (wasSent ? "sent" : "no server was reached");
  }
}

TEST_F(ConnectionTest, PendingCallbacksAreDroppedWhenAReplyLeadsToTheCoverScreen) {
  int later = 0;
  // The first handler clears the callbacks and closes the link in the middle of a step, while the
  // second reply is already waiting. That reply must not run its handler, neither in this step nor
  // in the later ones.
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

TEST_F(ConnectionTest, RepliesReachTheirCallbackOnceAndOtherMessagesThePushHandler) {
  int replies = 0;
  // The handler fails after it has counted. The callback is used up all the same, and step goes on
  // to the second reply, which ends at the push handler.
  const int id = send([&] {
    ++replies;
    fail("a broken handler");
  });
  reply(id);
  reply(id);  // the second reply finds no callback
  helper.step();
  EXPECT_EQ(replies, 1);
  EXPECT_EQ(pushes, 1);
}

TEST_F(ConnectionTest, TheBalanceIsTakenOnlyFromTheNewestSuccessfulReply) {
  const auto player = make<UserBean>(make<GameData>());
  BeanInstance::getInstance()->setUserBean(player);
  // This static keeps the highest id seen by earlier tests, so it is set back to let the ids of
  // this test count as newer.
  ClientHelper::commonCurrencyMaxId = -1;
  const int overtaken = send(), good = send(), refused = send();
  // The ids grow in the order of sending, but the replies arrive as good, overtaken, refused. The
  // 100 is ignored because its id is older than that of the 200, and the 300 because its request
  // failed.
  reply(good, 0, Response::SUCCESS, 200);
  reply(overtaken, 0, Response::SUCCESS, 100);
  reply(refused, 0, Response::FAILED, 300);
  helper.step();
  EXPECT_EQ(player->getCoins(), 200);

  // With 30 coins still flying, a reported balance of 400 is stored as 400 - 30 = 370.
  functions.replace(RestaurantScene::flyingCoins, [] { return 30; });
  reply(send(), 0, Response::SUCCESS, 400);
  helper.step();
  EXPECT_EQ(player->getCoins(), 370) << "coins that still fly across the screen count when they land";

  // While a tutorial runs, the balance of 500 is not taken and 370 stays.
  functions.replace(Story::isTutorialRunning, [] { return true; });
  reply(send(), 0, Response::SUCCESS, 500);
  helper.step();
  EXPECT_EQ(player->getCoins(), 370);
}

TEST_F(ConnectionTest, StoriesAreNotifiedOfRepliesAfterTheHandlerAndNeverOfPushes) {
  std::string order;
  functions.replace(Story::responsecome, [&](const Ref<Response>&) { order += "story|"; });
  const int id = send([&] { order += "handler|"; });
  reply(id);
  // No callback has the id 0, so this message counts as a push and adds nothing to the order.
  reply(0);
  helper.step();
  EXPECT_EQ(order, "handler|story|");
}

TEST_F(ConnectionTest, AnUnknownMessageIsReportedAndTheNextOnesAreHandled) {
  int replies = 0;
  const int id = send([&] { ++replies; });
  for (const std::string& message : {std::string("\0\0\4\x50", 4), std::string("\0\x0F\x42\x3F", 4), std::string("x")})
    links[0].server->send(message);  // the numbers 1104 and 999999, and a message that is too short
  reply(id);
  helper.step();
  // Only 999999 causes a message to the player. The number 1104 and the short message pass without
  // one, and none of the three stops the reply that follows.
  EXPECT_EQ(toasts, std::vector<std::string>{"收到未知协议=  msgType=999999"});
  EXPECT_EQ(replies, 1);
}

TEST_F(ConnectionTest, ARequestOvertakesPendingPictures) {
  std::vector<int> pictures;
  for (int i = 0; i < 6; ++i) {
    const auto callback = NettyCallback::create({});
    const auto request = make<GetServerTimeRequest>();
    request->msgId = callback->callbackId;
    helper.sendMessageSecond(request, callback);
    pictures.push_back(request->msgId);
  }
  // Steps once and counts the messages that have reached the server since the last call, because
  // events() hands out each event once.
  const auto arrived = [&] {
    helper.step();
    return std::ranges::count(links[0].server->events(), Link::Event::message, &Link::Event::kind);
  };
  // Of six pictures two are sent, and the others wait for replies. The request sent next is not
  // held back by that limit, and the reply to pictures[0] then frees a place for one more picture.
  EXPECT_EQ(arrived(), 2);
  send();
  EXPECT_EQ(arrived(), 1);
  reply(pictures[0]);
  EXPECT_EQ(arrived(), 1);
  links[0].faults->cut = true;
  helper.step();
  helper.initLinkGame(false);
  helper.sendLostAgain();
  NetSender::isReLogining = false;
  helper.step();
  // Two pictures and the ordinary request, which was not answered either, make three.
  EXPECT_EQ(std::ranges::count(links[1].server->events(), Link::Event::message, &Link::Event::kind), 3)
      << "after a re-login, too, only two pictures are requested at a time";
}

TEST_F(ConnectionTest, TheServerListIsNotRequestedAgainOnceAServerHasAnswered) {
  helper.initLinkLogin();
  helper.step();
  helper.step();
  // One link comes from SetUp and one from this login; the two steps must not open a third.
  EXPECT_EQ(links.size(), 2U);
  EXPECT_FALSE(helper.tcpClient.Connected());
}

TEST_F(ConnectionTest, TheSecondListServerIsTriedIfTheFirstIsSilentOrHangsUp) {
  for (const bool hangsUp : {false, true}) {
    links.clear();
    toasts.clear();
    helper.serverList = {};
    // These are frames for twenty seconds, enough for both list servers to be given up. In the
    // first round the links stay open without an answer; in the second each new link is cut after
    // the step that opened it.
    for (int frame = 0; frame < 20 * kFramesPerSecond; ++frame) {
      Clock::nextFrame();
      EXPECT_FALSE(helper.isServerReady());
      helper.step();
      if (hangsUp && !links.empty()) links.back().faults->cut = true;
    }
    EXPECT_GE(links.size(), 2U);
    EXPECT_FALSE(toasts.empty()) << "the player is told that neither server answers";
  }
}

TEST_F(ConnectionTest, TheFastestServerThatIsNotFullIsChosen) {
  // The third case shows where a server counts as full: with a limit of 500, 530 players are too
  // many and 529 are not, so the slower server wins. In the last case a ping of 15,000 rules out
  // the sole server, and -1 stands for no choice.
  const struct {
    std::vector<std::array<int, 3>> servers;  // ping, players, limit
    int best;
  } cases[] = {{{{200, 600, 500}, {100, 499, 500}, {300, 10, 500}}, 1},
               {{{90, 530, 500}, {70, 529, 500}, {80, 520, 500}}, 1},
               {{{50, 530, 500}, {70, 529, 500}}, 1},
               {{{15'000, 0, 500}}, -1}};
  for (const auto& one : cases) {
    // The previous choice is dropped so that each case is decided from its own list.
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
