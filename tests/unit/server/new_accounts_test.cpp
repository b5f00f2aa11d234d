// What players can do to others with accounts that they create only for this.
#include "server/core/new_accounts.h"

#include "defs/rows/furniture.h"
#include "defs/rows/items.h"
#include "defs/rows/restaurant.h"
#include "model/beans/people/user.h"
#include "model/rules/visit_rules.h"
#include "protocol/chat.h"
#include "protocol/family.h"
#include "protocol/friends.h"
#include "protocol/gifts.h"
#include "protocol/mail.h"
#include "protocol/market.h"
#include "protocol/storage.h"
#include "protocol/visits.h"
#include "server/core/relations.h"
#include "server/market/market.h"
#include "server/service/posts.h"
#include "tests/unit/server_peer.h"
#include "tests/unit/with_server.h"

namespace game::server {

class NewAccounts : public WithServer {
 protected:
  void SetUp() override {
    WithServer::SetUp();
    anna = prepared("rich");
    lots = ask<X11002Response>(anna, make<X11002Request>())->marketItems;
  }

  // Creates an account and gives it all that a new player can get in the first seconds.
  int newcomer(const std::string& name, const std::string& address) {
    const auto registration = make<X10101Request>();
    registration->phone = name;
    registration->password = "secret";
    Peer peer(*server, address);
    EXPECT_EQ(peer.codeFor(registration), Response::SUCCESS);
    EXPECT_EQ(peer.codeFor(Peer::login(name)), Response::SUCCESS);
    int id = 0;
    server->transact([&] {
      Account& account = *playerNamed(name);
      id = account.id;
      account.user().exp2 = Restaurant::datas[20]->Exp2;
      account.user().coinsPro = 1'000'000;
      account.user().bought_crystals = 1000;
      grant(account, Item{Statics::TYPE_FIREWORKS, P_Article::firework, 20});
    });
    return id;
  }

  Ref<Response> buy(int userId, int lot) {
    return send<X11006Request>(userId, [&](auto& it) {
      it.targetUserId = anna;
      it.marketItemId = lots[lot]->bean_id;
      it.passwd = lots[lot]->passwd;
    });
  }
  Ref<Response> like(int userId) {
    return send<RateUserRequest>(userId, [&](auto& it) { it.friendId = anna, it.like = true; });
  }
  Ref<Response> giveFlower(int userId) {
    constexpr int freeFlower = 5;
    send<FollowRequest>(userId, [&](auto& it) { it.friendId = anna; });
    return send<SendFlowerRequest>(userId, [&](auto& it) {
      it.friendId = anna;
      it.id = freeFlower;
      it.free = true;
    });
  }
  Ref<Response> givePack(int userId) {
    const auto chair = firstRow(F_ChairDef::datas, [](auto& row) { return VisitRules::isGift(row.type, row.Id); });
    return send<SendGiftToFriendRequest>(
        userId, [&](auto& it) { it.friendUserId = anna, it.beans = {make<RewardBean>(chair->type, chair->Id, 1)}; });
  }
  Ref<Response> speakToAll(int userId) {
    return send<AddChatRecRequest>(
        userId, [](auto& it) { it.bean->channel = ChatRecordBean::CHANNEL_PUBLIC, it.bean->content = "有人吗"; });
  }
  Ref<Response> postRedPacket(int userId) {
    return send<AddChatRecRequest>(userId, [](auto& it) {
      it.bean->type = ChatRecordBean::TYPE_USER_HONGBAO, it.bean->channel = ChatRecordBean::CHANNEL_PUBLIC;
      it.bean->content = "恭喜发财", it.bean->hbType = ChatRecordBean::PACKAGE_NORMAL;
      it.bean->hbSum = 5, it.bean->hbTC = 10;
    });
  }
  Ref<Response> orderGoods(int userId) {
    return send<X11010Request>(userId, [](auto& it) {
      it.itemType = Statics::TYPE_DISH_MATERIAL;
      it.itemId = 4;
      it.itemSum = 10;
      it.purchasingPrice = 30;
    });
  }
  Ref<Response> lightFirework(int userId) {
    return send<X11404Request>(userId, [](auto& it) { it.content = "便宜卖金币"; });
  }

  // Accounts that Anna follows, and some that only know her name, each with an address of its own.
  int annasFriend(const std::string& name) {
    const int id = newcomer(name, "10.0.1.1");
    server->change(anna, [=](Account& account) { follow(account, id); });
    return id;
  }
  std::vector<int> strangers(int count) {
    std::vector<int> ids;
    for (int i = 1; i <= count; ++i)
      ids.push_back(newcomer("stranger" + std::to_string(i), "10.0.0." + std::to_string(i)));
    return ids;
  }

  int anna = 0;
  List<Ref<PomMarketItem>> lots;  // Anna's
};

TEST_F(NewAccounts, GiveNobodyAnAdvantageInTheirFirstMinutes) {
  const int newcomer = this->newcomer("DI#device", "10.0.0.1");
  const std::function<Ref<Response>()> actions[] = {
      [&] { return buy(newcomer, 1); },     [&] { return like(newcomer); },
      [&] { return givePack(newcomer); },   [&] { return postRedPacket(newcomer); },
      [&] { return orderGoods(newcomer); }, [&] { return lightFirework(newcomer); },
      [&] { return speakToAll(newcomer); },
  };
  EXPECT_EQ(giveFlower(newcomer)->code, Response::SUCCESS);
  for (int minute = 1; minute < 8; ++minute) {
    serveGuestsFor(1, newcomer);
    for (int i = 0; i < 1000; ++i) server->change(newcomer, noteGuest);  // more guests in the same minute don't count
  }
  for (const auto& action : actions) {
    const auto refusal = action();
    EXPECT_EQ(refusal->code, Response::FAILED) << &action - actions;
    EXPECT_EQ(refusal->codeInfo, "你的餐厅刚开张，再招待1分钟客人就可以了。") << &action - actions;
  }
  restart();
  serveGuestsFor(1, newcomer);
  for (const auto& action : actions) EXPECT_EQ(action()->code, Response::SUCCESS) << &action - actions;
}

TEST_F(NewAccounts, OfOneAddressTogetherCountLikeAFewFriends) {
  constexpr int few = 5;
  const auto likes = [&] { return server->dataOf(anna)->userData->like_sum; };
  const auto flowers = [&] { return server->dataOf(anna)->userData->flower; };
  const int likesBefore = likes(), flowersBefore = flowers();
  std::vector<int> accounts;
  for (int i = 0; i < 20; ++i) {
    accounts.push_back(newcomer("robot." + std::to_string(i), "10.0.0.1"));
    serveGuestsFor(8, accounts.back());
  }
  const int line = speakToAll(anna).as<AddChatRecResponse>()->id;
  int packets = 0;
  for (const int id : accounts) {
    like(id);
    giveFlower(id);
    speakToAll(id);
    speakToAll(id);
    const int packet = postRedPacket(id).as<AddChatRecResponse>()->id;
    packets += send<QiangHongbaoRequest>(anna, [&](auto& it) { it.id = packet; })->code == Response::SUCCESS;
  }
  EXPECT_EQ(likes(), likesBefore + few);
  EXPECT_EQ(flowers(), flowersBefore + few);
  EXPECT_EQ(packets, few);
  const auto said =
      send<GetChatRecRequest>(
          anna, [](auto& it) { it.channel = ChatRecordBean::CHANNEL_PUBLIC, it.requestType = it.TYPE_ID; })
          .as<GetChatRecResponse>()
          ->beans;
  EXPECT_TRUE(anyWith(said, [&](auto& one) { return one.from_user_id == accounts.back(); }));
  EXPECT_TRUE(anyWith(said, [&](auto& one) { return one.id == line; }))
      << "many new accounts displace only each other's lines";
  const int annasFriend = newcomer("friend", "10.0.0.2");
  serveGuestsFor(8, annasFriend);
  EXPECT_EQ(like(annasFriend)->code, Response::SUCCESS);

  EXPECT_EQ(buy(accounts[0], 1)->code, Response::SUCCESS) << "an account that already counts may go on";
  EXPECT_EQ(buy(accounts.back(), 2)->codeInfo, "今天从同一个网络来的店长已经够多了，5小时后再来吧。");
  setTime(Clock::now() + 5 * kHour);
  EXPECT_EQ(buy(accounts.back(), 2)->code, Response::SUCCESS);
}

TEST_F(NewAccounts, DontDisplaceTheLinesOfFriends) {
  const auto write = [&](int userId, const std::string& words) {
    return send<SendMessageRequest>(userId,
                                    [&](auto& it) {
                                      it.msg = make<Message>();
                                      it.msg->toUserId = anna;
                                      it.msg->content = words;
                                    })
        ->code;
  };
  const int ben = annasFriend("friend1");
  ASSERT_EQ(write(ben, "from a friend"), Response::SUCCESS);
  std::string last;
  for (const int stranger : strangers(6))
    for (int line = 0; line < 10; ++line) {
      setTime(Clock::now() + kSecond);
      ASSERT_EQ(write(stranger, last = std::to_string(stranger) + std::to_string(line)), Response::SUCCESS);
    }
  const auto lines = send<GetMessageRequest>(anna, [&](auto& it) { it.targetUserId = anna; })
                         .as<GetMessageResponse>()
                         ->bean->messageList;
  EXPECT_TRUE(anyWith(lines, [](auto& line) { return line.content == "from a friend"; }));
  EXPECT_EQ(lines.last()->content, last);
  EXPECT_EQ(lines.size(), 1 + 50);
}

TEST_F(NewAccounts, GiveUpTheirPlacesAtCountersToFriends) {
  const auto counters = rowsWith(server->dataOf(anna)->storageFurnitureList, [](auto& piece) {
    return piece.type == Statics::TYPE_VENDING && piece.useType != StorageFurniture::NOT_IN_USE;
  });
  const auto apply = [&](int userId, const Ref<StorageFurniture>& counter) {
    return send<X11601Request>(userId,
                               [&](auto& it) {
                                 it.toUserId = anna, it.targetFurniture = counter;
                                 it.staffUid = server->dataOf(userId)->staffList.first()->uid;
                               })
        ->code;
  };
  const auto taken = [&](int userId) {
    return send<VisitRequest>(userId, [&](auto& it) { it.toUserId = anna; }).as<VisitResponse>()->works.size();
  };
  server->transact([&] {
    for (const auto& work : worksAt(anna)) turnDownWork(*player(anna), work->furniture_y);
  });
  const int ben = annasFriend("friend1"), other = annasFriend("friend2"), all = counters.size();
  const auto crowd = strangers(all + 1);
  for (int i = 0; i < all; ++i) ASSERT_EQ(apply(crowd[size_t(i)], counters[i]), Response::SUCCESS);
  EXPECT_EQ(apply(crowd.back(), counters[0]), X11601Response::ERROR_PLACE_TAKEN);
  EXPECT_EQ(taken(crowd.back()), all);
  EXPECT_EQ(taken(ben), 0);

  server->change(anna, [&](Account& account) { agreeToWork(account, counters[1]->tileY); });
  EXPECT_EQ(apply(ben, counters[1]), X11601Response::ERROR_PLACE_TAKEN)
      << "the counter's owner has agreed to this girl";
  ASSERT_EQ(apply(ben, counters[0]), Response::SUCCESS);
  EXPECT_EQ(server->dataOf(crowd[0])->staffList.first()->workType, UserStaff::TYPE_REST);
  EXPECT_EQ(apply(other, counters[0]), X11601Response::ERROR_PLACE_TAKEN) << "another friend came first";
}

// What Anna offers to friends is open to all whom she follows, even if their accounts are new.
TEST_F(NewAccounts, NeverTakeTheLastOfWhatIsOfferedToFriends) {
  send<X12101Request>(anna, [](auto& it) { it.name = "闺蜜家族", it.intro = "只有朋友"; });
  const int packet = postRedPacket(anna).as<AddChatRecResponse>()->id;
  const struct {
    const char* what;
    std::function<Ref<Response>(int userId)> take;
  } cases[] = {
      {"a girl to borrow",
       [&](int userId) {
         return send<SendMailRequest>(userId, [&](auto& it) {
           it.mail->type = Mail::TYPE_SYSTEM_BORROW_STAFF, it.mail->to_user_id = anna;
           it.mail->attachment->staff = server->dataOf(anna)->staffList.last();
         });
       }},
      {"a diamond of her tree",
       [&](int userId) {
         send<FollowRequest>(userId, [&](auto& it) { it.friendId = anna; });
         return send<GetFriendMonthCardRewardRequest>(userId, [&](auto& it) { it.friendId = anna; });
       }},
      {"a share of her red packet",
       [&](int userId) { return send<QiangHongbaoRequest>(userId, [&](auto& it) { it.id = packet; }); }},
      {"room in her family's mail box",
       [&](int userId) {
         return send<X12106Request>(userId, [&](auto& it) { it.familyId = server->dataOf(anna)->userData->familyId; });
       }},
  };
  const auto crowd = strangers(11);
  const int ben = annasFriend("friend1");
  for (const auto& [what, take] : cases) {
    int codeOfTheLast = 0;
    for (const int stranger : crowd) codeOfTheLast = take(stranger)->code;
    EXPECT_NE(codeOfTheLast, Response::SUCCESS) << what;
    const auto reply = take(ben);
    EXPECT_EQ(reply->code, Response::SUCCESS) << what << ": " << reply->codeInfo;
  }
  EXPECT_NE(cases[0].take(annasFriend("friend2"))->code, Response::SUCCESS) << "another friend came first";
}

TEST_F(NewAccounts, AreListedLast) {
  const auto rename = [&](int userId, const std::string& name) {
    server->change(userId, [&](Account& account) { account.user().nick_name = name; });
  };
  const int ben = newcomer("friend", "10.0.1.1");
  rename(ben, "爱吃栗子蛋糕的小本");
  serveGuestsFor(8, ben);
  const auto crowd = strangers(31);
  for (const int id : crowd) rename(id, "小本" + std::to_string(id));
  rename(crowd.back(), "小本");

  const auto found = send<GetUserByNameRequest>(anna, [](auto& it) { it.nick = "小本"; }).as<GetUserByNameResponse>();
  ASSERT_EQ(found->users.size(), 30);
  EXPECT_EQ(found->users[0]->userId, crowd.back()) << "an exact match comes first";
  EXPECT_EQ(found->users[1]->userId, ben);
  const auto recommended = ask<GetRecommendUsersResponse>(anna, make<GetRecommendUsersRequest>())->bean;
  EXPECT_EQ(recommended.first()->userId, ben);
  EXPECT_EQ(recommended[1]->userId, crowd.back()) << "then the newest account";
}

TEST_F(NewAccounts, CantTryOutThePasswordOfALot) {
  constexpr int locked = 1;
  server->change(anna, [&](Account&) { market::lots.find(lots[locked]->bean_id)->goods->passwd = "0815"; });
  const auto crowd = strangers(2);
  const int neighbour = newcomer("neighbour", "10.0.0.1");
  for (const int id : {crowd[0], crowd[1], neighbour}) serveGuestsFor(8, id);
  lots[locked]->passwd = "0000";
  for (int guess = 0; guess < 10; ++guess) EXPECT_EQ(buy(crowd[0], locked)->code, X11006Response::ERROR_PASSWD);
  lots[locked]->passwd = "0815";
  for (const int id : {crowd[0], neighbour}) EXPECT_EQ(buy(id, locked)->codeInfo, "密码错了太多次，10分钟后再试吧。");
  EXPECT_EQ(buy(crowd[1], locked)->code, Response::SUCCESS) << "wrong passwords block only the address that sent them";
}

}  // namespace game::server
