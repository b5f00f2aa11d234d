#include "model/beans/people/staff.h"
#include "model/girls/user_staff.h"
#include "protocol/staff_care.h"
#include "tests/unit/with_server.h"

namespace game::server {

struct Outings : WithServer {
  enum Spot { street = 0, lighthouse = 2, square = 4 };
  static constexpr int kGuide = 21, kWithoutOutings = 0;

  void SetUp() override {
    WithServer::SetUp();
    player = prepared("settled");
    attempt(player, [&](Account& account) { girl = account.data->getStaffById(kWithoutOutings)->uid; });
  }
  void leaveGuides(int count) {
    attempt(player, [=](Account& account) {
      grant(account, Item{Statics::TYPE_CONSUMABLE, kGuide, count + 1});
      pay(account, Item{Statics::TYPE_CONSUMABLE, kGuide, held(account, Statics::TYPE_CONSUMABLE, kGuide) - count});
    });
  }
  Ref<X12001Response> goOut(int spot, int64_t with) {
    const auto request = make<X12001Request>();
    request->staffUid = with;
    request->shoppingId = spot;
    return ask<X12001Response>(player, request);
  }

  int player = 0;
  int64_t girl = 0;
};

TEST_F(Outings, NeedAnUnlockedPlaceAGirlAndAGuidebook) {
  leaveGuides(1);
  EXPECT_EQ(goOut(street, -5)->code, Response::FAILED);
  for (const int spot : {int(square), int(lighthouse), -1, 6}) EXPECT_NE(goOut(spot, girl)->code, Response::SUCCESS);
  EXPECT_EQ(goOut(street, girl)->code, Response::SUCCESS) << "refused outings use up no guidebook";
  EXPECT_EQ(goOut(street, girl)->code, X12001Response::ERROR_NO_SHOPPING_ITEMS);
}

TEST_F(Outings, UnlockTheNextPlaceAfterThreeAndNeverLoseStars) {
  leaveGuides(30);
  for (const int spot : {0, 4, 3, 1, 5}) {
    int best = 0;
    for (int outing = 0; outing < 3; ++outing) {
      const auto reply = goOut(spot, girl);
      ASSERT_EQ(reply->code, Response::SUCCESS) << spot;
      best = std::max(best, reply->branchList.size());
      EXPECT_EQ(reply->shopping->shoppingStar, best);
      EXPECT_EQ(reply->branchList.last()->rewards.size(), int(reply->branchList.size() == 3))
          << "only a complete outing has rewards";
    }
    EXPECT_EQ(best, 3);
  }
}

}  // namespace game::server
