// A peer with many links and accounts. Whatever it does uses up the limits of its own address, and harms nobody at
// another one.
#include <list>
#include <regex>

#include "common/codecs.h"
#include "engine/draw/sent_pictures.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "protocol/blueprints.h"
#include "protocol/family.h"
#include "protocol/friends.h"
#include "protocol/profile.h"
#include "protocol/pushes.h"
#include "protocol/servers.h"
#include "server/core/limits.h"
#include "tests/unit/log_lines.h"
#include "tests/unit/server_peer.h"
#include "tests/unit/with_server.h"

namespace game::server {
namespace {

const std::string crowded = "10.0.0.1", elsewhere = "10.0.0.2";

class AddressLimits : public WithServer {
 protected:
  void TearDown() override {
    overrideSetting("links_of_an_address", "200");
    WithServer::TearDown();
  }
  static bool isOpen(Peer& peer) {
    peer.received();
    return peer.link->isOpen();
  }
  int linksLeft() {
    return int(std::ranges::count_if(links, [](Peer& peer) { return isOpen(peer); }));
  }
  void call(int count, const std::string& address = crowded) {
    for (int i = 0; i < count; ++i) links.emplace_back(*server, address);
  }
  static Ref<X10101Request> registration(const std::string& name) {
    const auto request = make<X10101Request>();
    request->phone = name;
    request->password = "secret";
    return request;
  }

  std::list<Peer> links;
};

TEST_F(AddressLimits, TheAddressWithTheMostLinksLosesOneWhenAllAreTaken) {
  call(1, elsewhere);
  prepared("new");
  Peer player(*server, crowded);
  EXPECT_EQ(player.codeFor(Peer::login("new.player")), Response::SUCCESS);
  setTime(kStart + kMinute);
  call(Limits::linksOfAnAddress());
  EXPECT_FALSE(isOpen(player)) << "the link that was silent for longest is closed";
  EXPECT_EQ(linksLeft(), Limits::linksOfAnAddress() + 1);

  overrideSetting("links_of_an_address", "10000");
  call(int(Limits::links));
  EXPECT_EQ(linksLeft(), Limits::links);
  Peer newcomer(*server, "10.0.0.3");
  EXPECT_EQ(newcomer.codeFor(Peer::login("new.player")), Response::SUCCESS);
  EXPECT_TRUE(isOpen(links.front()));
}

TEST_F(AddressLimits, AllLinksOfAnAddressShareItsProcessorTime) {
  static double secondsPerReply = 0.001;
  server->connections.stopwatch = [] {
    static double seconds = 0;
    return seconds += secondsPerReply;
  };
  call(100);
  for (Peer& peer : links)
    for (int i = 0; i < 3; ++i) peer.send(make<GetServerTimeRequest>());
  Peer other(*server, elsewhere);
  int answers = 0;
  for (int step = 1; step <= 40; ++step) {
    EXPECT_EQ(other.codeFor(make<GetServerTimeRequest>()), Response::SUCCESS);
    for (Peer& peer : links) answers += peer.received().size();
    EXPECT_LE(answers, step * (Limits::secondsInAStep / secondsPerReply + 1));
  }
  EXPECT_EQ(answers, 300);

  secondsPerReply = 0.1;  // a reply that takes this long uses up the address's time for ten steps
  for (Peer& peer : links) peer.send(make<GetServerTimeRequest>());
  for (int step = 0; step < 30; ++step) server->step();
  for (Peer& peer : links) answers += peer.received().size();
  EXPECT_LE(answers, 300 + 4);
}

TEST_F(AddressLimits, AnAddressCreatesFewAccountsAndUnusedOnesAreDeleted) {
  Peer robot(*server, crowded), family(*server, elsewhere);
  const auto madeBy = [&](Peer& peer, const std::string& name, int tries) {
    int made = 0;
    for (int i = 0; i < tries; ++i) made += peer.codeFor(registration(name + std::to_string(i))) == Response::SUCCESS;
    return made;
  };
  const auto accounts = [&] { return server->store.file.number("SELECT count(*) FROM account"); };
  const int64_t before = accounts();
  EXPECT_EQ(madeBy(robot, "robot.a", 30), 20);
  EXPECT_EQ(madeBy(family, "child", 5), 5);
  setTime(kStart + kMinute);
  EXPECT_EQ(madeBy(robot, "robot.b", 30), 3);
  EXPECT_EQ(accounts(), before + 28);
  overrideSetting("new_accounts_at_once", "0");
  family.send(registration("latecomer"));
  EXPECT_EQ(family.receive().last()->codeInfo, "这家服务器暂时不接待新店长。");
  overrideSetting("new_accounts_at_once", "20");

  // A player who has entered the restaurant once keeps the account. A damaged record doesn't keep other accounts from
  // being deleted.
  EXPECT_EQ(family.codeFor(Peer::login("child0")), Response::SUCCESS);
  server->store.file.run("UPDATE account SET record = 'x' WHERE name = 'robot.a0'");
  server->store.file.run(
      "UPDATE shared SET record = 'x' WHERE kind = 'profile' AND key = "
      "(SELECT id || '/' FROM account WHERE name = 'robot.a1')");
  restart();
  setTime(kStart + 4 * kDay);
  Peer next(*server, elsewhere);
  EXPECT_EQ(madeBy(next, "later", 15), 15);
  for (int step = 0; step < 50; ++step) {
    server->step();
    setTime(Clock::now() + kMinute);
  }
  EXPECT_EQ(accounts(), before + 15 + 2);
  EXPECT_EQ(Peer(*server, elsewhere).codeFor(Peer::login("child0")), Response::SUCCESS);
}

TEST_F(AddressLimits, WrongPasswordsDelayOnlyTheirSender) {
  prepared("new");
  const auto ownersLogin = [] {
    const auto login = Peer::login("new.player");
    login->idfv = "the owner's phone";
    return login;
  };
  EXPECT_EQ(Peer(*server, crowded).codeFor(ownersLogin()), Response::SUCCESS);

  int answers = 0;
  for (int second = 0; second < 60; ++second) {
    setTime(kStart + second * kSecond);
    while (links.size() < 100) call(1);
    for (Peer& guesser : links) guesser.send(Peer::login("new.player", "guess"));
    server->step();
    for (Peer& guesser : links) answers += guesser.received().size();
    std::erase_if(links, [](const Peer& guesser) { return !guesser.link->isOpen(); });
  }
  EXPECT_GE(answers, 10);
  EXPECT_LE(answers, 10 + 12);
  EXPECT_EQ(Peer(*server, crowded).codeFor(ownersLogin()), Response::SUCCESS);
  EXPECT_EQ(Peer(*server, elsewhere).codeFor(Peer::login("new.player")), Response::SUCCESS);

  Peer slow(*server, crowded);  // another player, who shares the address of the one who guesses passwords
  EXPECT_EQ(slow.codeFor(Peer::login("new.player")), 0);
  for (const Peer& guesser : links) guesser.faults->cut = true;
  setTime(kStart + 2 * kMinute);
  const auto answer = slow.receive();
  ASSERT_EQ(answer.size(), 1);
  EXPECT_EQ(answer.first()->code, Response::SUCCESS);
}

TEST_F(AddressLimits, RepliesDontRevealWhichPhonesHaveAccounts) {
  const std::string free = "13900005678", taken = "13800001234";
  server->change(prepared("new"), [&](Account& owner) {
    addName(owner, taken);
    setPassword(owner, "sugar123", taken);
    owner.data->reg_phone = taken;
  });
  const auto answersAbout = [&](const std::string& phone, const std::string& address) {
    std::vector<int> codes;
    const auto ask = [&](const Ref<Request>& request) { codes.push_back(Peer(*server, address).codeFor(request)); };
    for (const int type : {SmsType::newPassword, SmsType::registering}) {
      const auto code = make<X10104Request>();
      code->phone = phone, code->smsType = type;
      ask(code);
    }
    const auto reset = make<X10105Request>();
    reset->phone = phone;
    reset->security_code = "guess";
    reset->new_password = reset->new_password_2 = "honey456";
    for (int guess = 0; guess < 25; ++guess) ask(reset);
    for (int guess = 0; guess < 15; ++guess) ask(Peer::login(phone, "guess"));
    return codes;
  };
  EXPECT_EQ(answersAbout(free, crowded), answersAbout(taken, elsewhere));
  setTime(kStart + 11 * kMinute);
  EXPECT_EQ(answersAbout(free, crowded), answersAbout(taken, elsewhere))
      << "the replies are the same after the code has expired";

  int revealed = 0;
  for (int i = 0; i < 50; ++i)
    revealed += Peer(*server, "10.0.0.3").codeFor(registration(taken)) != X10101Response::ERROR_TOO_MANY_ACCOUNTS;
  EXPECT_EQ(revealed, 20);
}

// After a host has begun anew, each friend's game first asks whether the old restaurant still exists.
TEST_F(AddressLimits, AskingForALostRestaurantIsNoNewAccount) {
  int opened = 0;
  for (int friends = 0; friends < 20; ++friends) {
    const auto request = registration("DI#device" + std::to_string(friends));
    request->isReturning = true;
    EXPECT_EQ(Peer(*server, crowded).codeFor(request), X10101Response::ERROR_GONE) << friends;
    request->isReturning = false;
    opened += Peer(*server, crowded).codeFor(request) == Response::SUCCESS;
  }
  EXPECT_EQ(opened, 20);
}

TEST_F(AddressLimits, WrongCodesForAPhoneBlockOnlyTheSendersAddress) {
  const std::string phone = "13800001234";
  server->change(prepared("new"), [&](Account& owner) {
    addName(owner, phone);
    setPassword(owner, "sugar123", phone);
    owner.data->reg_phone = phone;
  });
  const auto askForCode = [&](const std::string& address) {
    const auto request = make<X10104Request>();
    request->phone = phone;
    request->smsType = SmsType::newPassword;
    return Peer(*server, address).codeFor(request);
  };
  const auto setPasswordBy = [&](const std::string& address, const std::string& code) {
    const auto request = make<X10105Request>();
    request->phone = phone;
    request->security_code = code;
    request->new_password = request->new_password_2 = "honey456";
    return Peer(*server, address).codeFor(request);
  };
  const auto codeOnThePhone = [&] {
    const std::string text = Files::read(server->folder + "text_messages/" + phone + ".txt").value_or("");
    std::smatch found;
    return std::regex_search(text, found, std::regex(R"(\d{6})")) ? found.str() : "";
  };
  for (int minute = 0; minute < 15; ++minute) {
    setTime(kStart + minute * kMinute);
    EXPECT_EQ(askForCode(crowded), minute < 10 ? Response::SUCCESS : X10104Response::ERROR_TOO_SOON);
  }
  EXPECT_EQ(askForCode(elsewhere), Response::SUCCESS);
  int sent = 0;
  for (int phone = 0; phone < 30; ++phone) {
    const auto request = make<X10104Request>();
    request->phone = std::to_string(13900000000 + phone);
    request->smsType = SmsType::registering;
    sent += Peer(*server, "10.0.0.3").codeFor(request) == Response::SUCCESS;
  }
  EXPECT_EQ(sent, 20) << "an address may send codes to twenty new phones";
  for (int guess = 0; guess < 20; ++guess) EXPECT_EQ(setPasswordBy(crowded, "guess"), X10105Response::ERROR_WRONG_CODE);
  EXPECT_EQ(setPasswordBy(crowded, codeOnThePhone()), X10105Response::ERROR_OLD_CODE);
  EXPECT_EQ(setPasswordBy(elsewhere, codeOnThePhone()), Response::SUCCESS);
}

TEST_F(AddressLimits, BrokenRequestsDontFillTheLog) {
  LogLines log;
  for (int link = 0; link < 100; ++link) {
    Peer robot(*server, crowded);
    for (int i = 1; i < Limits::brokenRequests; ++i) robot.codeFor("nonsense");
  }
  EXPECT_LT(log.take().size(), 500);
}

TEST_F(AddressLimits, RepeatedNotificationsAreCombined) {
  const int victim = prepared("new"), follower = prepared("settled");
  Peer peer(*server, elsewhere);
  ASSERT_EQ(peer.codeFor(Peer::login("new.player")), Response::SUCCESS);
  const auto follow = make<FollowRequest>();
  const auto leave = make<CancelFollowRequest>();
  follow->friendId = leave->friendId = victim;
  const auto newsAfter = [&](int64_t time) {
    setTime(kStart + time);
    const auto all = peer.receive();
    return countWith(all, [](auto& news) { return news.msgType == X11309Response::TYPE_NUMBER; });
  };
  newsAfter(0);
  for (int i = 0; i < 50; ++i) {
    EXPECT_EQ(ask<Response>(follower, follow)->code, Response::SUCCESS);
    EXPECT_EQ(ask<Response>(follower, leave)->code, Response::SUCCESS);
  }
  EXPECT_EQ(newsAfter(kSecond), 1);
  EXPECT_EQ(newsAfter(4 * kSecond), 0);
  EXPECT_EQ(newsAfter(6 * kSecond), 1);
  EXPECT_EQ(newsAfter(kMinute), 0);
}

TEST_F(AddressLimits, APictureThatIsTooLargeIsRefusedByItsHeader) {
  const int player = prepared("rich");
  // The picture is valid except for its size, so only that can be the reason to refuse it.
  const Pixels vast(2049, 2048, {255, 255, 255, 255});
  for (const std::string& file : {encodePng(vast), encodeJpeg(vast)}) {
    EXPECT_FALSE(decodePicture(file).empty());
    EXPECT_TRUE(decodeSentPicture(file).empty());
    const auto portrait = make<UploadAvatarRequest>();
    portrait->location = 1;
    portrait->avatar = asBytes(file);
    EXPECT_EQ(ask<Response>(player, portrait)->code, Response::FAILED);
    constexpr int mayor = 22;
    const auto emblem = make<X12104Request>();
    emblem->familyId = server->dataOf(mayor)->userData->familyId;
    emblem->familyIconImg = asBytes(file);
    EXPECT_EQ(ask<Response>(mayor, emblem)->code, Response::FAILED);
  }
}

}  // namespace
}  // namespace game::server
