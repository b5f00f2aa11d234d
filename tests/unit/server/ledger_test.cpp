#include "defs/rows/items.h"
#include "defs/rows/staff.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/messages/mail.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/activity.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/tasks.h"
#include "server/core/guilds.h"
#include "tests/unit/with_server.h"

namespace game::server {
namespace {

using namespace Statics;

class Ledger : public WithServer {
 protected:
  void SetUp() override {
    WithServer::SetUp();
    anna = prepared("new");
  }
  static std::string codesOf(const RewardList& rewards) {
    std::string codes;
    for (const auto& reward : rewards) codes += reward->getCode() + (reward->addStorageSuccess ? " " : "! ");
    return codes;
  }
  int anna = 0;
};

TEST_F(Ledger, AcceptsPaymentsUpToWhatThePlayerHas) {
  server->change(anna, [](Account& account) {
    account.user().familyId = 7;
    guilds.findOrAdd(7);
    account.data->taskBlock->actives.add(make<PomActive>());
    account.data->taskBlock->actives.last()->scoreId = 3;
  });
  const struct {
    int type, id, lacking;
  } cases[] = {{TYPE_COINS, 0, 1002},         {TYPE_CRYSTALS, 0, 1003},     {TYPE_FRIENDSHIP, 0, 1004},
               {TYPE_CHAIR, 1, 1018},         {TYPE_VEHICLE, 1, 1018},      {TYPE_STORAGE_DISH, 0, 1018},
               {TYPE_EXP_BOOK, 1, 1018},      {TYPE_GIFT, 1, 1018},         {TYPE_STAFF_PIECE, 2, 1018},
               {TYPE_DISH_MATERIAL, 2, 1018}, {TYPE_SCORE, 3, 1018},        {TYPE_FAMILY_CONTRIBUTION, 0, 1014},
               {TYPE_FAMILY_Funds, 0, 1022},  {TYPE_FAMILY_MEDAL, 0, 1018}, {TYPE_FAMILY_ITEM, 57, 1023},
               {TYPE_MIC, 54, 1018}};
  for (const auto& one : cases) {
    SCOPED_TRACE(one.type);
    Item all{one.type, one.id};
    server->change(anna, [&](Account& account) {
      all.count = held(account, one.type, one.id) + 12;
      grant(account, Item{one.type, one.id, 12});
    });
    EXPECT_EQ(attempt(anna, [&](Account& account) { pay(account, Items{all, {one.type, one.id, 1}}); }), one.lacking);
    EXPECT_EQ(attempt(anna, [&](Account& account) { pay(account, all); }), Response::SUCCESS);
    server->change(anna, [&](Account& account) { EXPECT_EQ(held(account, one.type, one.id), 0); });
  }
}

TEST_F(Ledger, BoughtCrystalsPayOnlyWhatTheEarnedOnesLack) {
  constexpr int refused = Response::ERROR_NO_CRYSTALS, paid = Response::SUCCESS;
  const struct {
    int price, code, earnedLeft, boughtLeft;
  } cases[] = {{20, paid, 10, 50}, {30, paid, 0, 50}, {31, paid, 0, 49}, {80, paid, 0, 0}, {81, refused, 30, 50}};
  for (const auto& one : cases) {
    SCOPED_TRACE(one.price);
    server->change(anna, [](Account& account) {
      account.user().reward_crystals = 30;
      account.user().bought_crystals = 50;
    });
    EXPECT_EQ(attempt(anna, [&](Account& account) { pay(account, crystals(one.price)); }), one.code);
    const Ref<GameData> left = server->dataOf(anna);
    EXPECT_EQ(left->getRewardCrystals(), one.earnedLeft);
    EXPECT_EQ(left->getBoughtCrystals(), one.boughtLeft);
  }
}

TEST_F(Ledger, RefusesInvalidAmountsAndItems) {
  const std::pair<std::function<void(Account&)>, int> cases[] = {
      {[](Account& a) { pay(a, coins(0)); }, 1007},
      {[](Account& a) { pay(a, coins(-5)); }, 1007},
      {[](Account& a) { payPrice(a, TYPE_COINS, -5); }, 1007},
      {[](Account& a) { payPrice(a, TYPE_COINS, 0); }, 1000},
      {[](Account& a) { pay(a, times({coins(2)}, INT_MAX)); }, 1002},
      {[](Account& a) { pay(a, times({coins(-2)}, -1)); }, 1007},
      {[](Account& a) { pay(a, experience(1)); }, 1018},
      {[](Account& a) { pay(a, Item{TYPE_FAMILY_Funds}); }, 1022},
      {[](Account& a) { grant(a, coins(0)); }, 1007},
      {[](Account& a) { grant(a, crystals(INT_MAX)); }, 1005},
      {[](Account& a) { grant(a, friendship(INT_MAX)); }, 1005},
      {[](Account& a) { grant(a, Item{TYPE_DOLLAR}); }, 1007},
      {[](Account& a) { grant(a, Item{TYPE_CHAIR, 999}); }, 1017},
      {[](Account& a) { grant(a, Item{TYPE_CONSUMABLE, -1}); }, 1017},
      {[](Account& a) { grant(a, Item{TYPE_DISH_MATERIAL, 0, 9999}, IfFull::refuse); }, 1016},
      {[](Account& a) { grant(a, Item{TYPE_EXP_BOOK, 0, 9999}, IfFull::refuse); }, 1019},
  };
  for (const auto& one : cases) EXPECT_EQ(attempt(anna, one.first), one.second) << &one - cases;
}

TEST_F(Ledger, SendsItemsWithoutRoomByMail) {
  server->change(anna, [&](Account& account) {
    grant(account, Item{TYPE_DISH_MATERIAL, 0, roomFor(account, TYPE_DISH_MATERIAL) - 5});
    grant(account, Item{TYPE_EXP_BOOK, 0, roomFor(account, TYPE_EXP_BOOK, 0)});
    const Granted granted = grant(account, RewardBean::decodeList("21_0_312|31_1_2|37_0_500"));
    EXPECT_EQ(codesOf(granted.rewards), "21_0_35 21_0_37! 31_1_2! 37_0_500 ");
    const auto mail = mails.list({"to", anna}, {.most = 1}).first();
    EXPECT_EQ(mail->type, Mail::TYPE_REWARD_OVERFLOW);
    EXPECT_EQ(codesOf(mail->attachment->reward), "21_0_37 31_1_2 ");
  });
}

TEST_F(Ledger, GrantsGirlsAndFurnitureAsRecordsAndARareGirlOnlyOnce) {
  server->change(anna, [](Account& account) {
    const int pages = account.data->collectionList.size();
    const Granted granted = grant(account, RewardBean::decodeList("36_5_41|36_0_1|36_5_1|7_2_2"));
    ASSERT_EQ(granted.staffs.size(), 2);
    EXPECT_EQ(granted.staffs[0]->star, 4);
    EXPECT_EQ(account.data->collectionList.size(), pages + 1);
    EXPECT_EQ(granted.rewards[2]->getPieceStaffId(), 5);
    EXPECT_EQ(held(account, TYPE_STAFF_PIECE, P_Chip::getChip(5)->ID), StaffDef::datas[5]->DecomposePiece);
    ASSERT_EQ(granted.furnitures.size(), 2);
    EXPECT_NE(granted.furnitures[0]->uid, granted.furnitures[1]->uid);
  });
}

TEST_F(Ledger, DrawsRewardsByTheirChancesWithoutChangingTheTable) {
  const RewardList row = RewardBean::decodeList("42_3_2.25|31_-2_1|1_0_0");
  std::map<int, int> counts;
  for (int i = 0; i < 2000; ++i)
    for (const Item& item : drawn(row)) {
      counts[item.type] += int(item.count);
      if (item.type == TYPE_EXP_BOOK) ASSERT_EQ(RewardBean::getItemQuality(item.type, item.id), 2);
    }
  EXPECT_NEAR(counts[TYPE_DISH_MATERIAL], 1000, 200);
  EXPECT_EQ(counts[TYPE_EXP_BOOK], 2000);
  EXPECT_EQ(counts[TYPE_COINS], 0);
}

}  // namespace
}  // namespace game::server
