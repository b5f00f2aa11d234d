/*
 * Plays requests against a test server and checks how accounts are created, bound to a phone,
 * opened, deleted and rewarded with gift codes. Most requests go through codeOf, which reduces a
 * reply to its code; the tests then look at the stored data, or try a name and password with
 * opens. Text messages arrive as files in the server's folder, where newCode picks out the digits.
 * setTime moves the clock for waiting and expiry, and restart shows what has been saved.
 */
#include <sys/stat.h>

#include <regex>

#include "model/beans/people/user.h"
#include "protocol/account.h"
#include "protocol/chat.h"
#include "protocol/friends.h"
#include "protocol/gifts.h"
#include "protocol/takeout.h"
#include "protocol/trees.h"
#include "protocol/visits.h"
#include "server/family/guild.h"
#include "server/town/new_player.h"
#include "tests/unit/with_server.h"

namespace game::server {

class ServerAccounts : public WithServer {
 protected:
  static constexpr int ok = Response::SUCCESS;
  const std::string phone = "13800001234";

  void SetUp() override {
    WithServer::SetUp();
    server->transact([&] {
      Account& account = createPlayer("DI#device", newPlayer);
      setPassword(account, "of the device");
      // Only the id is kept; the tests look the account up again, also after a restart.
      visitor = account.id;
    });
    other = prepared("new");
  }

  // The type of the request can't be deduced and is named in each call. The user id 0 stands for
  // someone who isn't logged in.
  template <class Asked>
  int codeOf(int userId, const std::function<void(Asked&)>& fill) {
    const auto request = make<Asked>();
    fill(*request);
    return server->answerAs(userId, request)->code;
  }
  int askForCode(int userId, const std::string& number, int smsType) {
    return codeOf<X10104Request>(userId, [&](auto& r) { r.phone = number, r.smsType = smsType; });
  }
  std::string message() const { return server->folder + "text_messages/" + phone + ".txt"; }
  // Returns the first six digits in a row from the message, or an empty text if there are none.
  std::string newCode(int userId, int smsType) {
    EXPECT_EQ(askForCode(userId, phone, smsType), ok);
    const std::string text = Files::read(message()).value_or("");
    std::smatch found;
    return std::regex_search(text, found, std::regex(R"(\d{6})")) ? found.str() : "";
  }
  int bind(int userId, const std::string& code, const std::string& password = "sugar123") {
    return codeOf<X10106Request>(userId, [&](auto& r) {
      r.phone = phone;
      r.security_code = code;
      r.new_password = password;
    });
  }
  int reset(const std::string& code, const std::string& password) {
    return codeOf<X10105Request>(0, [&](auto& r) {
      r.phone = phone;
      r.security_code = code;
      r.new_password = r.new_password_2 = password;
    });
  }
  int bindService(int userId, const std::string& service, const std::string& id) {
    return codeOf<X10107Request>(userId, [&](auto& r) { r.socialType = service, r.socialId = id; });
  }
  // Returns the id of the player who can log in like this; 0 for none.
  int opens(const std::string& name, const std::string& password) {
    int id = 0;
    server->transact([&] {
      if (const Account* account = playerNamed(name); account && hasPassword(*account, password, name))
        id = account->id;
    });
    return id;
  }

  int visitor = 0, other = 0;
};

TEST_F(ServerAccounts, ABoundPhoneOpensTheAccountWithItsOwnPassword) {
  const std::string code = newCode(visitor, SmsType::binding);
  struct stat file{};
  ASSERT_EQ(stat(message().c_str(), &file), 0);
  // The mask keeps the rights of the group and of others, which must all be off: 0600 passes,
  // while 0644 would leave 044.
  EXPECT_EQ(file.st_mode & 077, 0u);
  // A password that is too short must not use up the code, since the next line still succeeds with
  // it.
  EXPECT_EQ(bind(visitor, code, "short"), Response::FAILED);
  EXPECT_EQ(bind(visitor, code), ok);
  EXPECT_FALSE(Files::exists(message()));
  EXPECT_EQ(bind(visitor, code), X10106Response::ERROR_BOUND);
  EXPECT_EQ(bind(other, code), X10106Response::ERROR_WRONG_CODE);

  const std::string next = newCode(0, SmsType::newPassword);
  for (int time = 0; time < 2; ++time)
    EXPECT_EQ(reset(next, "honey456"), ok) << "the first reply may be lost, so the request succeeds again";
  // A used code is accepted again only with the same password as before.
  EXPECT_EQ(reset(next, "stolen789"), X10105Response::ERROR_WRONG_CODE);
  restart();
  EXPECT_EQ(opens(phone, "honey456"), visitor);
  EXPECT_EQ(opens("DI#device", "of the device"), visitor);
  // opens gives 0 for a failure, so the sum is 0 if neither password fits the phone.
  EXPECT_EQ(opens(phone, "sugar123") + opens(phone, "of the device"), 0);
}

TEST_F(ServerAccounts, CodesAreSentOnlyToAllowedNumbersWithoutRevealingIt) {
  server->transact([] { createPlayer("13900005678", newPlayer); });
  // The order matters, as all cases run on one server: the one message really sent starts the
  // waiting time, which then stops the visitor's next two requests, even for another number. Where
  // `ok` stands without isSent, the asker gets the usual reply but no message is written.
  const struct {
    int asker;
    std::string number;
    int smsType, code;
    bool isSent = false;
  } cases[] = {
      {visitor, "../../accounts", SmsType::binding, X10104Response::ERROR_NO_PHONE},
      {visitor, "13900005678", SmsType::binding, ok},
      {0, "13900005678", SmsType::registering, ok},
      // The number is only the name of an account, and was never confirmed.
      {0, "13900005678", SmsType::newPassword, ok},
      {0, "13700000000", SmsType::newPassword, ok},
      {0, "13700000000", SmsType::binding, Response::ERROR_NEED_RELOGIN},
      {visitor, "13700000000", 7, Response::ERROR_WRONG_PARAM},
      {visitor, "13700000000", SmsType::binding, ok, true},
      {visitor, "13700000000", SmsType::binding, X10104Response::ERROR_TOO_SOON},
      {visitor, "13900005678", SmsType::binding, X10104Response::ERROR_TOO_SOON},
  };
  for (const auto& one : cases) {
    SCOPED_TRACE(one.number + " " + std::to_string(one.smsType));
    const std::string file = server->folder + "text_messages/" + one.number + ".txt";
    // A file left by an earlier case would look like a message sent in this one.
    Files::remove(file);
    EXPECT_EQ(askForCode(one.asker, one.number, one.smsType), one.code);
    EXPECT_EQ(Files::exists(file), one.isSent);
  }
}

TEST_F(ServerAccounts, ACodeExpiresAndCantBeGuessedOrUsedForSomethingElse) {
  std::string code = newCode(visitor, SmsType::binding);
  // After so many wrong guesses even the right code is refused as old.
  for (int guess = 0; guess < 20; ++guess) EXPECT_EQ(bind(visitor, "guess"), X10106Response::ERROR_WRONG_CODE);
  EXPECT_EQ(bind(visitor, code), X10106Response::ERROR_OLD_CODE);

  setTime(kStart + kMinute);
  code = newCode(visitor, SmsType::binding);
  // The code was made in minute 1, so it is now ten minutes old and no longer valid.
  setTime(kStart + 11 * kMinute);
  EXPECT_EQ(bind(visitor, code), X10106Response::ERROR_OLD_CODE);
  EXPECT_EQ(bind(visitor, newCode(0, SmsType::registering)), X10106Response::ERROR_WRONG_CODE);

  // Three codes have been sent to this phone so far, in the lines with newCode above. The loop
  // asks 28 more times, a minute apart, which is long enough between two messages. Only 7 may
  // succeed, which makes 10 in all.
  int sent = 3;
  for (int minute = 12; minute < 40; ++minute) {
    setTime(kStart + minute * kMinute);
    sent += askForCode(visitor, phone, SmsType::binding) == ok;
  }
  EXPECT_EQ(sent, 10);
}

TEST_F(ServerAccounts, AVisitorsAccountIsCreatedOnlyOnRequest) {
  const auto enter = [&](const char* name, const char* password, bool isReturning) {
    return codeOf<X10101Request>(0, [=](auto& r) {
      r.phone = name;
      r.password = password;
      r.isReturning = isReturning;
    });
  };
  using Reply = X10101Response;
  EXPECT_EQ(enter("DI#device", "another", false), Reply::ERROR_NAME_TAKEN);
  EXPECT_EQ(enter("DI#device", "another", true), ok) << "a returning visitor doesn't send the password";
  EXPECT_EQ(opens("DI#device", "of the device"), visitor);
  // A returning visitor whose account is unknown is turned away, and the next line makes sure that
  // no account was created.
  EXPECT_EQ(enter("DI#other", "another", true), Reply::ERROR_GONE);
  EXPECT_EQ(opens("DI#other", "another"), 0);
}

TEST_F(ServerAccounts, ANewPlayerGetsAUniqueName) {
  const auto enter = [&](const char* name) {
    EXPECT_EQ(codeOf<X10101Request>(0, [=](auto& r) { r.phone = name, r.password = "sugar123"; }), ok);
    return opens(name, "sugar123");
  };
  const int first = enter("DI#first");
  // The name the next player would get from her id. The first player takes it beforehand, so the
  // server has to find another one.
  const std::string awaited = "店长" + std::to_string(first + 1);
  server->change(first, [&](Account& account) { account.user().nick_name = awaited; });
  const int second = enter("DI#second");
  // If the ids didn't follow each other, the wrong name would be taken and the last check would
  // prove nothing.
  ASSERT_EQ(second, first + 1);
  EXPECT_NE(server->dataOf(second)->userData->nick_name, awaited);
}

TEST_F(ServerAccounts, AServiceBelongsToOneAccount) {
  EXPECT_EQ(bindService(0, "QQ", "lili"), X10107Response::ERROR_NO_LOGIN);
  EXPECT_EQ(bindService(other, "DI", "device2"), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(bindService(visitor, "QQ", "lili"), ok);
  EXPECT_EQ(bindService(other, "QQ", "lili"), X10107Response::ERROR_TAKEN);
  // Any refusal will do here. After it and the successful binding above, social_id must still be
  // empty.
  EXPECT_NE(bindService(visitor, "WB", "lili"), ok);
  EXPECT_EQ(server->dataOf(visitor)->userData->social_id, "");
}

TEST_F(ServerAccounts, ADeletedAccountFreesItsNamesAndLeavesEveryList) {
  ASSERT_EQ(bind(visitor, newCode(visitor, SmsType::binding)), ok);
  int guild = 0;
  server->change(visitor, [&](Account& account) {
    account.user().nick_name = "莉莉";
    guild = foundGuild(account, "莉莉的家", "").id();
  });
  ASSERT_EQ(codeOf<X10116Request>(visitor, [](auto&) {}), ok);
  restart();
  server->transact([&] {
    // The account could be found by its phone and its device before; the third is the name it has
    // after the deletion.
    for (const std::string& name : {phone, std::string("DI#device"), player(visitor)->name})
      EXPECT_FALSE(playerNamed(name)) << name;
    EXPECT_FALSE(guildWith(guild));
    EXPECT_TRUE(profilesNamed("莉莉", 5).empty());
    EXPECT_TRUE(profilesNamed(kDeletedName, 5).empty());
    EXPECT_EQ(player(visitor)->data->reg_phone, "");
  });
  // The freed number can be bound to another account at once.
  EXPECT_EQ(bind(other, newCode(other, SmsType::binding)), ok);

  // Her friends' games still list the player who has deleted her account. They show the text of the reply only with the
  // code FAILED.
  const auto ask = [&](auto request, auto... idOfDeletedPlayer) {
    ((*request.*idOfDeletedPlayer = visitor), ...);
    const auto reply = server->answerAs(other, request);
    EXPECT_EQ(reply->code, Response::FAILED) << classOf(*request).name;
    EXPECT_EQ(reply->codeInfo, "这位店长已经注销账号，离开小镇了。") << classOf(*request).name;
  };
  ask(make<SendFlowerRequest>(), &SendFlowerRequest::friendId);
  ask(make<AddChatSessionRequest>(), &AddChatSessionRequest::chatUserId);
  ask(make<X11513Request>(), &X11513Request::friendId);
  ask(make<X11521Request>(), &X11521Request::friendId);
  ask(make<X10512Request>(), &X10512Request::targetUserId);
  ask(make<VisitRequest>(), &VisitRequest::toUserId);
  ask(make<FollowRequest>(), &FollowRequest::friendId);
  ask(make<RateUserRequest>(), &RateUserRequest::friendId);
  // The id is inside msg and not in the request itself, so it is set here and `ask` gets no member
  // to fill.
  const auto line = make<SendMessageRequest>();
  line->msg->toUserId = visitor;
  line->msg->content = "你好";
  ask(line);
}

TEST_F(ServerAccounts, AGiftCodeWorksOnceForEachPlayerAndUntilItExpires) {
  const auto redeem = [&](int userId, const char* code) {
    return codeOf<CheckRedeemCodeRequest>(userId, [&](auto& r) { r.code = code; });
  };
  const int64_t coins = server->dataOf(visitor)->userData->coinsPro;
  EXPECT_EQ(redeem(visitor, "RONGLING"), ok);
  // Small letters and a space at the end still mean the same code, so it counts as used and the
  // 400 coins are paid once.
  EXPECT_EQ(redeem(visitor, "rongling "), CheckRedeemCodeResponse::ERROR_USED);
  EXPECT_EQ(server->dataOf(visitor)->userData->coinsPro, coins + 400);
  EXPECT_EQ(redeem(other, "RONGLING"), ok);
  for (const char* code : {"", "SPRING2027"})
    EXPECT_EQ(redeem(visitor, code), CheckRedeemCodeResponse::ERROR_NOT_EXIST);
}

}  // namespace game::server
