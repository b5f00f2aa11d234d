// Visits on the server: what a visitor is told, the daily limits, and what the server refuses to a manipulated game.
#include "protocol/visits.h"
#include "defs/rows/costumes.h"
#include "defs/rows/furniture.h"
#include "defs/rows/shops.h"
#include "model/beans/people/user.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/tasks.h"
#include "model/rules/visit_rules.h"
#include "protocol/chat.h"
#include "protocol/mail.h"
#include "protocol/restaurant.h"
#include "protocol/servers.h"
#include "protocol/tasks.h"
#include "server/core/relations.h"
#include "server/core/store.h"
#include "server/records/help_received.h"
#include "server/tasks/goals.h"
#include "server/visits/hosts.h"
#include "tests/unit/server_peer.h"
#include "tests/unit/with_server.h"

namespace game::server {

class ServerVisits : public WithServer {
 protected:
  static constexpr int ok = Response::SUCCESS, tooOften = Response::ERROR_OUT_OF_LIMIT,
                       wrong = Response::ERROR_WRONG_PARAM, unwelcome = Response::FAILED;
  static constexpr int freeFlower = 5, rose = 12, bouquet = 13, sunflower = 161;

  void SetUp() override {
    WithServer::SetUp();
    visitor = prepared("settled");
    host = prepared("rich");
    server->change(visitor, [&](Account& account) { follow(account, host); });
  }

  template <class Request>
  Ref<Response> send(std::type_identity_t<std::function<void(Request&)>> fill) {
    const auto request = make<Request>();
    fill(*request);
    return server->answerAs(visitor, request);
  }
  Ref<VisitResponse> visit(int id) {
    return send<VisitRequest>([&](auto& asked) { asked.toUserId = id; }).as<VisitResponse>();
  }
  int like(int id) {
    return send<RateUserRequest>([&](auto& asked) { asked.friendId = id, asked.like = true; })->code;
  }
  int duel(int id) {
    return send<PKRequest>([&](auto& asked) { asked.friendUserId = id; })->code;
  }
  int giveFlower(int to, int kind, bool free = false) {
    return send<SendFlowerRequest>([&](auto& asked) {
             asked.friendId = to;
             asked.id = kind;
             asked.free = free;
           })
        ->code;
  }
  int givePack(const RewardList& gifts, const std::string& words = "", const std::string& answered = "") {
    return send<SendGiftToFriendRequest>([&](auto& asked) {
             asked.friendUserId = host;
             asked.beans = gifts;
             asked.content = words;
             asked.mailUUID = answered;
           })
        ->code;
  }
  // Cheers up this player's girls with these indices in the list. A negative number is sent as the uid itself.
  int cheer(int id, const std::vector<int>& places, int refused = 0) {
    const auto reply = send<UploadHandleRequest>([&](auto& asked) {
                         asked.beHandledUserId = id;
                         for (const int place : places) {
                           asked.actions.add(make<HandleAction>());
                           HandleAction& help = *asked.actions.last();
                           help.type = HandleAction::HANDLE_STAFF;
                           help.beHandledUserId = id;
                           help.crit = true;
                           help.uid = place < 0 ? place : server->dataOf(id)->staffList[place]->uid;
                         }
                       }).template as<UploadHandleResponse>();
    if (reply->code == ok) EXPECT_EQ(reply->refusedUids.size(), refused);
    return reply->code;
  }
  static Ref<RewardBean> anyGift(int count = 1) {
    const auto chair = firstRow(F_ChairDef::datas, [](auto& row) { return VisitRules::isGift(row.type, row.Id); });
    return make<RewardBean>(chair->type, chair->Id, count);
  }
  Ref<UserData> userOf(int id) { return server->dataOf(id)->userData; }

  int visitor = 0, host = 0;
};

TEST_F(ServerVisits, AVisitorGetsOnlyTheDataThatTheScreensShow) {
  server->change(host, [](Account& account) {
    UserData& user = account.user();
    user.phone_no = user.qq = user.email = user.social_id = user.userExtraInfo->imei = user.userExtraInfo->ip =
        account.data->reg_phone = "hush-hush";
    account.data->channelList.add(make<PomPublicChannel>());
    account.data->channelList.last()->pwd = "hush-hush";
  });
  const auto reply = visit(host);
  const std::string sent = bytesOf(*reply);
  for (const char* hidden : {"hush-hush", "rich.player"}) EXPECT_EQ(sent.find(hidden), sent.npos) << hidden;

  const GameData& shown = *reply->bean;
  EXPECT_EQ(shown.userData->coinsPro + shown.getTotalCrystals(), 0);
  EXPECT_LE(shown.storageBlock->storageItemList.size(), VisitRules::kPackets);
  EXPECT_TRUE(shown.taskBlock->dailies.empty());
  EXPECT_EQ(shown.getCafeTotalScore(), server->dataOf(host)->getCafeTotalScore());
}

TEST_F(ServerVisits, DailyLimitsHoldUntilMidnight) {
  for (const int64_t now : {kStart, kStart + kDay}) {
    setTime(now);
    EXPECT_TRUE(visit(host)->shouldRec);
    EXPECT_FALSE(visit(host)->shouldRec);
    for (int id = 11; id <= 22; ++id) {
      EXPECT_EQ(like(id), id < 11 + 11 ? ok : unwelcome) << id;
      EXPECT_EQ(duel(id), id < 11 + 5 ? ok : unwelcome) << id;
      if (id == 11) {
        EXPECT_EQ(like(id), unwelcome);
        EXPECT_EQ(duel(id), unwelcome);
      }
    }
    for (int left = server->dataOf(visitor)->getVipDef()->FreeFlower; left >= 0; --left)
      EXPECT_EQ(giveFlower(host, freeFlower, true), left ? ok : Response::ERROR_NOT_AVAILABLE);
    EXPECT_EQ(cheer(host, {0, 1, 2}), ok);
    EXPECT_EQ(cheer(host, {3}), tooOften);
  }
}

TEST_F(ServerVisits, HelpIsCheckedAndRecordedForTheHost) {
  const int before = userOf(visitor)->friendship;
  EXPECT_EQ(cheer(host, {-1}), unwelcome) << "the girl may just have left";
  EXPECT_EQ(cheer(host, {}), wrong);
  EXPECT_EQ(cheer(101, {0}), unwelcome);
  EXPECT_EQ(userOf(visitor)->friendship, before);

  EXPECT_EQ(cheer(host, {0, -1, 0, 1, 2, 3}, 3), ok)
      << "one girl has left, one is named twice, and three may be helped";
  EXPECT_EQ(cheer(22, {0, 1, 2}), ok);
  EXPECT_EQ(userOf(visitor)->friendship, before + 5 * 10 + 1 + 6)
      << "five lucky actions add 10 each, the sixth adds 1, and so does the thanks for each";
  server->transact([&] { EXPECT_EQ(helpReceived.find(host)->staffActions.size(), 3); });
}

TEST_F(ServerVisits, FlowersArePaidForAndCountForBothPlayers) {
  server->change(visitor, [](Account& account) {
    for (const int kind : {freeFlower, rose, bouquet, sunflower})
      if (const int64_t count = held(account, Statics::TYPE_FLOWER, kind))
        pay(account, Item{Statics::TYPE_FLOWER, kind, count});
    account.user().bought_crystals = 889;
  });
  const auto giver = userOf(visitor), receiver = userOf(host);
  EXPECT_EQ(giveFlower(visitor, rose), SendFlowerResponse::ERROR_SEND_TO_SELF);
  EXPECT_EQ(giveFlower(host, bouquet, true), wrong);
  EXPECT_EQ(giveFlower(host, freeFlower), Response::ERROR_NOT_AVAILABLE);
  EXPECT_EQ(giveFlower(host, 0), wrong);
  EXPECT_EQ(giveFlower(host, bouquet), ok);
  EXPECT_EQ(giveFlower(host, rose), Response::ERROR_NO_BOUGHT_CRYSTALS);
  EXPECT_EQ(giveFlower(host, sunflower), ok);
  EXPECT_EQ(userOf(visitor)->flower, giver->flower + 100);
  EXPECT_EQ(userOf(host)->flower, receiver->flower + 100);
  EXPECT_EQ(userOf(visitor)->coinsPro, giver->coinsPro - 5000);
  server->change(visitor, [](Account& account) { account.user().vip_exp = 0, account.user().bought_crystals = 10; });
  EXPECT_EQ(giveFlower(host, rose), Response::ERROR_NO_PERMISSION);
}

TEST_F(ServerVisits, AGiftPackHoldsOnlyWhatCanBeChosen) {
  const int before = userOf(visitor)->bought_crystals;
  const auto gift = anyGift();
  const std::vector<RewardList> wrongPacks = {{},
                                              {anyGift(0)},
                                              {anyGift(-1)},
                                              {anyGift(2)},
                                              {make<RewardBean>(Statics::TYPE_CRYSTALS, 0, 1)},
                                              {make<RewardBean>(F_ChairDef::type, 9999, 1)},
                                              {make<RewardBean>(C_DressDef::type, 9999, 1)},
                                              {gift, gift, gift, gift, gift, gift, gift, gift, gift}};
  for (const RewardList& pack : wrongPacks) EXPECT_EQ(givePack(pack), wrong);
  EXPECT_EQ(givePack({gift}, std::string(41, 'a')), wrong);
  EXPECT_EQ(givePack({gift}, "", "no such mail"), wrong);
  EXPECT_EQ(userOf(visitor)->bought_crystals, before);
  EXPECT_EQ(givePack({gift, gift}), ok);
  EXPECT_EQ(userOf(visitor)->bought_crystals, before - 2 * gift->getPrice());
}

TEST_F(ServerVisits, RepeatedGiftsOfOneKindAreCombinedInOneLetter) {
  const auto letters = [&](int type) {
    return rowsWith(ask<AllMailResponse>(host, make<AllMailRequest>())->mails,
                    [&](auto& mail) { return mail.type == type && mail.from_user_id == visitor; });
  };
  for (int day = 0; day < 3; ++day) {
    setTime(kStart + day * kDay);
    EXPECT_EQ(duel(host), ok);
    EXPECT_EQ(giveFlower(host, freeFlower, true), ok);
    EXPECT_EQ(givePack({anyGift(), anyGift()}, day == 1 ? "" : "第" + std::to_string(day) + "天"), ok);
  }
  EXPECT_EQ(letters(Mail::TYPE_SYSTEM_NOTIFY).size(), 1);
  const auto flowers = letters(Mail::TYPE_SYSTEM_FLOWER_REPLY), packs = letters(Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND);
  ASSERT_EQ(flowers.size(), 1);
  ASSERT_EQ(packs.size(), 1);
  EXPECT_NE(flowers.first()->content.find("送你3朵鲜花"), std::string::npos);
  EXPECT_EQ(packs.first()->content, "第2天\n第0天");

  const auto claim = [&](const Ref<Mail>& pack) {
    const auto request = make<GetMailRewardRequest>();
    request->uuid = pack->uuid;
    return ask<GetMailRewardResponse>(host, request)->furnitures.size();
  };
  EXPECT_EQ(claim(packs.first()), 6);
  EXPECT_EQ(givePack({anyGift()}), ok);
  EXPECT_EQ(claim(letters(Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND).first()), 1) << "claimed presents aren't given again";
}

TEST_F(ServerVisits, AGiftIsReturnedOnceEvenIfAnotherArrivesMeanwhile) {
  const auto receivePack = [&] {
    std::swap(visitor, host);
    EXPECT_EQ(givePack({anyGift()}), ok);
    std::swap(visitor, host);
    std::string uuid;
    server->transact(
        [&] { uuid = mails.list({"of a kind", visitor, host, Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND}).first()->uuid; });
    return uuid;
  };
  server->change(host, [&](Account& account) { follow(account, visitor); });
  const std::string answered = receivePack();
  receivePack();
  for (const int code : {ok, unwelcome}) EXPECT_EQ(givePack({anyGift()}, "", answered), code);
  EXPECT_EQ(givePack({anyGift()}, "", receivePack()), ok);
}

TEST_F(ServerVisits, ABlockedPlayerCanVisitButNotAct) {
  server->change(host, [&](Account& account) { setBlocked(account, visitor, true); });
  EXPECT_TRUE(visit(host)->isBlocked);
  for (const int code : {like(host), giveFlower(host, freeFlower, true), givePack({anyGift()}), cheer(host, {0})})
    EXPECT_EQ(code, unwelcome);
  server->transact([&] { EXPECT_FALSE(visitorsOf(host)->userDatas.contains(visitor)); });
}

TEST_F(ServerVisits, OnlySparePacketsCanBeGivenAndOnlyDuringTheirEvent) {
  const auto give = [&](int id, int to = 22) {
    return send<X11506Request>([&](auto& asked) { asked.targetUserId = to, asked.item = make<PomItem>(75, id, 9); })
        ->code;
  };
  server->change(visitor, [](Account& account) {
    grant(account, Item{75, 137, 2});
    grant(account, Item{75, 136, 2});
    account.storage().getItem(75, 137)->sum = 2;
  });
  setTime(kStart + 5 * kDay);
  EXPECT_EQ(give(124), X11506Response::ERROR_100);
  EXPECT_EQ(give(137), ok);
  EXPECT_EQ(give(137), X11506Response::ERROR_101);
  const int newcomer = prepared("new");
  EXPECT_EQ(give(136, newcomer), ok);
  EXPECT_EQ(give(136, newcomer), Response::FAILED) << "the receiver already has one in the mail";
  visitor = newcomer;
  setTime(kStart + 20 * kDay);
  EXPECT_EQ(give(137), X11506Response::ERROR_102);
}

TEST_F(ServerVisits, TwoNeighboursVisitEveryDay) {
  const auto before = userOf(visitor);
  const auto packs = [&] {
    return rowsWith(ask<AllMailResponse>(visitor, make<AllMailRequest>())->mails,
                    [](auto& mail) { return mail.type == Mail::TYPE_SYSTEM_SEND_GIFT_TO_FRIEND; })
        .size();
  };
  const int packsBefore = packs();
  for (int day = 1; day <= 5; ++day) {
    setTime(kStart + day * kDay);
    EXPECT_EQ(userOf(visitor)->like_sum, before->like_sum + 2 * day);
  }
  EXPECT_EQ(userOf(visitor)->visitor_count, before->visitor_count + 10);
  EXPECT_EQ(packs(), packsBefore + 1) << "of all gifts, only one can be returned";
  EXPECT_GT(userOf(visitor)->flower, before->flower);
  server->transact([&] {
    EXPECT_EQ(visitorsOf(visitor)->userDatas.last(), neighboursOfTheDay(*player(visitor)).back());
    EXPECT_EQ(helpReceived.find(visitor)->kitchenActions.size(), 1);
  });
}

TEST_F(ServerVisits, GirlsSellDuringVisitsAndSleepAsAfterALogout) {
  int64_t now = kStart;
  int left = server->dataOf(visitor)->storageBlock->getShelfCapacity();
  const auto after = [&](int minutes, bool isHome) {
    setTime(now += minutes * kMinute);
    return send<X10109Request>([&](auto& asked) { asked.isHome = isHome; }).as<X10109Response>()->soldPortions;
  };
  const auto remain = [&](int portions) {
    EXPECT_EQ(server->dataOf(visitor)->storageBlock->getShelfCapacity(), left = portions);
  };
  EXPECT_EQ(after(0, false), 0);
  EXPECT_EQ(after(2, false), 0) << "the player goes on to the next friend";
  EXPECT_EQ(after(3, true), 5);
  remain(left - 5);
  const auto playFor = [&](int minutes) {
    for (; minutes > 0; --minutes) {
      setTime(now += kMinute);
      send<GetServerTimeRequest>([](auto&) {});
    }
  };
  playFor(10);
  EXPECT_EQ(after(0, true), 0) << "at home the game itself sells the dishes";
  remain(left);

  // The player's device sleeps.
  setTime(now += 19 * kMinute);
  playFor(1);
  EXPECT_EQ(after(0, true), 19);
  EXPECT_EQ(after(0, true), 0);
  remain(left - 19);

  // The player ends the game while visiting a friend.
  const auto coinsFromGuests = [&] {
    const auto goal = make<PomTask>();
    goal->monitorType = Monitor::mealCoins;
    int64_t coins = 0;
    server->change(visitor, [&](Account& account) { coins = doneSoFar(account, *goal); });
    return coins;
  };
  const int64_t before = coinsFromGuests();
  after(0, false);
  setTime(now += 4 * kMinute);
  EXPECT_EQ(Peer(*server).codeFor(Peer::login("settled.player")), ok);
  remain(left - 4);
  EXPECT_GT(coinsFromGuests(), before) << "these sales count towards goals";
  EXPECT_EQ(after(0, true), 0);
  remain(left);
}

TEST_F(ServerVisits, TheTutorialsCakeIsNotSoldWhileTheDeviceSleeps) {
  overrideSetting("lessons", "on");
  visitor = prepared("new");
  const int cakes = server->dataOf(visitor)->storageBlock->getShelfCapacity();
  ASSERT_GT(cakes, 0);
  const auto comeHome = [&] { send<X10109Request>([](auto& asked) { asked.isHome = true; }); };
  for (int hour = 1; hour <= 2; ++hour) {
    setTime(kStart + hour * kHour);
    send<GetServerTimeRequest>([](auto&) {});
    if (hour == 1) comeHome();
  }
  send<ExecuteScriptRequest>([](auto& lesson) { lesson.scriptName = "tut_start", lesson.step = 100; });
  comeHome();
  EXPECT_EQ(server->dataOf(visitor)->storageBlock->getShelfCapacity(), cakes);
}

}  // namespace game::server
