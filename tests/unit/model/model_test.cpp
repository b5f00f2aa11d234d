#include <gtest/gtest.h>

#include "defs/booking_time.h"
#include "defs/date.h"
#include "defs/reward_bean.h"
#include "defs/rows/furniture.h"
#include "defs/rows/items.h"
#include "defs/server_time.h"
#include "engine/scene/clock.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/counters.h"
#include "model/girls/user_staff.h"
#include "tests/unit/device_zone.h"

namespace game {
namespace {

TEST(RewardBean, ParsesListsOfRewards) {
  struct Item {
    int type, id, quality, sum;
    double chance;
  };
  const struct {
    const char* text;
    std::vector<Item> items;
  } cases[] = {
      {"", {}},
      {"-1", {}},
      {"5", {}},
      {"1_0_500|2_0_10", {{1, 0, 1, 500, 1}, {2, 0, 1, 10, 1}}},
      {"1_0_100||2_0_5|3_0_7 22_0_9", {{1, 0, 1, 100, 1}, {2, 0, 1, 5, 1}, {3, 0, 1, 7, 1}, {22, 0, 1, 9, 1}}},
      {"36_12_0.5", {{36, 12, 1, 1, 0.5}}},
      {"42_3_2.5", {{42, 3, 1, 2, 0.5}}},
      {"42_3_2.0", {{42, 3, 1, 2, 0}}},
      {"42_3_0", {{42, 3, 1, 1, 0}}},
      {"31_-4_1", {{31, -1, -4, 1, 1}}},
      {"1_0_16777217", {{1, 0, 1, 16777217, 1}}},  // more than a float can hold
  };
  for (const auto& each : cases) {
    const List<Ref<RewardBean>> rewards = RewardBean::decodeList(each.text);
    ASSERT_EQ(rewards.size(), int(each.items.size())) << each.text;
    for (int i = 0; i < rewards.size(); ++i) {
      const Item& wanted = each.items[size_t(i)];
      EXPECT_EQ(rewards[i]->type, wanted.type) << each.text;
      EXPECT_EQ(rewards[i]->id, wanted.id) << each.text;
      EXPECT_EQ(rewards[i]->quality, wanted.quality) << each.text;
      EXPECT_EQ(rewards[i]->finalSum, wanted.sum) << each.text;
      EXPECT_EQ(rewards[i]->baseProb, wanted.chance) << each.text;
    }
  }
  for (const char* wrong : {"1_0_5 ", "1_0", "a_0_5"}) EXPECT_THROW(RewardBean::decodeList(wrong), std::exception);
  EXPECT_EQ(RewardBean::decode("1_5")->getItemSum(), -1);
  EXPECT_EQ(RewardBean::decode("1_5_0")->getItemSum(), 0);
  EXPECT_EQ(make<RewardBean>("31_-4_2", 3)->getCode(), "31_-4_2");
  EXPECT_EQ(make<RewardBean>("31_4_2_1", 3)->getCode(), "0_-1_-1");
}

TEST(RewardBean, KeepsADishsStarWhenItsNumberChanges) {
  auto dishes = make<RewardBean>(21, 4, 35);
  EXPECT_EQ(dishes->getItemStar(), 3);
  dishes->subSum(2);
  EXPECT_EQ(dishes->getItemSum(), 33);
  dishes->setSum(14);
  EXPECT_EQ(dishes->getCode(), "21_4_314");
}

TEST(RewardBean, ReturnsNameQualityAndPriceFromTheTables) {
  for (int type = 1; type <= 84; ++type) {
    auto kind = make<TypeBean>();
    kind->Name = "kind " + std::to_string(type);
    TypeDef::datas.add(kind);
  }
  auto chair = make<FurnitureDefBean>();
  chair->Name = "chair";
  chair->CurrencyType = 2;
  chair->Price = 30;
  F_ChairDef::datas.add(chair);
  auto flour = make<P_ArticleBean>();
  flour->Type = 66;
  flour->ID = 8;
  flour->Name = "flour";
  flour->Quality = 3;
  flour->CurrencyType = 1;
  flour->Price = 100;
  flour->Number = 10;
  P_Article::datas.add(flour);

  const struct {
    int type, id;
    const char* name;
    int quality, currency, price;
  } cases[] = {
      {7, 0, "chair", 0, 2, 30},
      {7, 1, "type=7 id=1", 0, -1, 9999999},  // the table has no such chair
      {7, -1, "kind 7", 0, -1, 9999999},
      {66, 8, "flour", 3, 1, 10},            // 100 for ten pieces
      {31, 0, "flour", 0, 1, 100},           // a book's id is its index in the table, and its price is for one piece
      {76, 900, "kind 76", 0, -1, 9999999},  // a carpet that only a newer version knows
      {999, 0, "type=999 id=0", 5, -1, 9999999},
      {44, 2, "kind 44", 0, -1, 9999999},
      {1, 0, "kind 1", 0, -1, 9999999},
  };
  for (const auto& each : cases) {
    const auto reward = make<RewardBean>(each.type, each.id, 1);
    EXPECT_EQ(RewardBean::getItemName(each.type, each.id), each.name);
    EXPECT_EQ(RewardBean::getItemQuality(each.type, each.id), each.quality) << each.name;
    EXPECT_EQ(reward->getPriceCurrency(), each.currency) << each.name;
    EXPECT_EQ(reward->getSinglePrice(), each.price) << each.name;
  }
  TypeDef::datas.clear();
  F_ChairDef::datas.clear();
  P_Article::datas.clear();
}

std::string hex(const Array<byte>& bytes) {
  std::string text;
  for (byte b : bytes) {
    text += "0123456789ABCDEF"[b >> 4];
    text += "0123456789ABCDEF"[b & 15];
  }
  return text;
}

TEST(StorageFurniture, HasAFixedEncoding) {
  auto table = make<StorageFurniture>(3, 0x0102030405060708, 6, StorageFurniture::USE_IN_CAFE, 15, 9, 2);
  table->status = 7;
  table->monthCard->id = 5;
  const std::string placed =
      "E3CAAF45"
      "00000003"
      "0102030405060708"
      "0601"      // a table in the restaurant
      "070F0902"  // status, place, direction
      "00"        // nothing stands on it
      "01"
      "00026964"
      "0300000005"
      "00086F76657274696D65"
      "050000000000000000"
      "00015AFF";
  EXPECT_EQ(hex(table->getData()), placed);

  table->monthCard->id = -1;
  table->setUseType(StorageFurniture::NOT_IN_USE);
  EXPECT_EQ(hex(table->getData()),
            "E3CAAF450000000301020304050607080600"
            "0000");

  auto back = make<StorageFurniture>();
  back->read(make<StorageFurniture>(3, 4, 6, 1, 15, 9, 2)->getData());
  EXPECT_TRUE(back->sameAs(make<StorageFurniture>(3, 4, 6, 1, 15, 9, 2)));
}

TEST(UserStaff, EncodesItsFirstFieldsWithoutNames) {
  auto girl = make<UserStaff>();
  girl->id = 5;
  girl->uid = 6;
  girl->name = "绒";
  girl->wakeup = true;
  girl->freeCook = 3;
  const std::string bytes = hex(girl->getData());
  EXPECT_EQ(bytes.substr(0, 48),
            "00000005"
            "0000000000000006"
            "00000000"
            "00000001"
            "00000000");
  EXPECT_EQ(bytes.substr(60 * 2, 14),
            "0000"
            "0003"
            "E7BB92");  // no extra info, then her name
  EXPECT_EQ(bytes.substr(136 * 2, 30),
            "01"
            "0007636C6F74684964"
            "03FFFFFFFF");  // awake, then clothId

  auto back = make<UserStaff>();
  back->read(girl->getData());
  EXPECT_EQ(back->name, "绒");
  EXPECT_EQ(back->trainRemain, 100);
  EXPECT_EQ(back->freeCook, 3);
  EXPECT_EQ(hex(back->getData()), bytes);
}

TEST(PomDailyTimes, ResetInTheTownsTimeZoneOnEveryDevice) {
  const struct {
    int type, hour;
    const char* next;
  } cases[] = {{PomDailyTimes::RECOVER_TYPE_DAY, 0, "202602010000"},
               {PomDailyTimes::RECOVER_TYPE_DAY, 5, "202601310500"},
               {PomDailyTimes::RECOVER_TYPE_WEEK, 0, "202602020000"},
               {PomDailyTimes::RECOVER_TYPE_MONTH, 5, "202602010500"},
               {PomDailyTimes::RECOVER_TYPE_NONE, 0, ""}};
  for (const char* rule : {"AAA-8", "AAA8"}) {
    const DeviceZone zone(rule);
    for (const auto& [type, hour, next] : cases) {
      ServerTime::set(Date::parseDate("202601310300", true));  // a Saturday
      const auto counter = make<PomDailyTimes>(type, hour);
      counter->times = 9;
      counter->addOneTime();
      EXPECT_EQ(counter->getTimes(), 1) << type;
      EXPECT_EQ(counter->recoverTimestamp, *next ? Date::parseDate(next, true) : INT64_MAX) << type << rule;
      ServerTime::set(counter->recoverTimestamp);
      EXPECT_EQ(counter->getTimes(), 0) << type;
      const ServerTime::ProcessingReply before(ServerTime::now() - 1);
      counter->addOneTime();
      counter->takeTimes(3);
      EXPECT_EQ(counter->getTimes(), 0) << "what the server booked before the reset counts for the last period";
    }
  }
  ServerTime::set(Clock::now());
}

}  // namespace
}  // namespace game
