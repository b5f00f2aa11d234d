// How the server handles presents, stories, letters, looks, places and paintings.
#include "defs/rows/staff.h"
#include "model/beans/people/user.h"
#include "model/beans/records.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/tasks.h"
#include "player/user_bean.h"
#include "protocol/staff.h"
#include "protocol/staff_care.h"
#include "protocol/storage.h"
#include "server/staff/collection.h"
#include "tests/unit/with_server.h"

namespace game::server {
namespace {

class CareOfGirls : public WithServer {
 protected:
  void SetUp() override {
    WithServer::SetUp();
    playerId = prepared("settled");
  }

  template <class Asked, class Fill>
  int codeOf(Fill fill) {
    const auto request = make<Asked>();
    fill(*request);
    return ask<Response>(playerId, request)->code;
  }
  Ref<GameData> data() { return server->dataOf(playerId); }
  int64_t uidOf(int id) { return data()->getStaffById(id)->uid; }

  int playerId = 0;
};

TEST_F(CareOfGirls, PresentsReachOnlyOwnGirlsAndOnlyWhileInStock) {
  const auto give = [&](int64_t uid, int present) {
    return codeOf<SendGiftRequest>([&](auto& r) {
      r.personId = uid;
      r.giftId = present;
      r.type = r.TYPE_STAFF;
    });
  };
  server->change(playerId, [](Account& account) { account.data->getGift(0)->sum = 1; });
  const float before = data()->getStaffById(1)->favorability;
  EXPECT_EQ(give(987654, 0), SendGiftResponse::PERSON_NOT_EXIST);
  EXPECT_EQ(give(uidOf(1), -1), SendGiftResponse::ERROR_NO_TIMES);
  EXPECT_EQ(give(uidOf(1), 0), Response::SUCCESS);
  EXPECT_EQ(give(uidOf(1), 0), SendGiftResponse::ERROR_NO_TIMES);
  EXPECT_EQ(data()->getStaffById(1)->favorability, before + 30);
}

// For example, the operator goes back to the tables of yesterday, and later to those of today.
TEST_F(CareOfGirls, AGirlMissingInTheTablesIsKeptUntilTheyHaveHerAgain) {
  playerId = prepared("rich");
  const Ref<StaffDefBean> row = StaffDef::datas.last();
  const int64_t uid = uidOf(row->Id);
  const int exp = data()->getStaff(uid)->exp, girls = data()->staffList.size();
  server->change(playerId, [=](Account& account) { account.data->getStaff(uid)->workType = UserStaff::TYPE_REST; });

  const auto startAnew = [&] {
    restart();
    setTime(Clock::now() + kDay);
  };
  startAnew();
  StaffDef::datas.removeAt(row->Id);
  const bool plays = guarded("the day without her", [&] {
    EXPECT_EQ(codeOf<HandleStaffRequest>([&](auto& r) { r.staffUid = uidOf(0), r.handleType = r.TOUCH_HEAD; }), 1000);
    EXPECT_EQ(data()->staffList.size(), girls - 1);
  });
  startAnew();
  StaffDef::datas.add(row);
  EXPECT_TRUE(plays);
  EXPECT_EQ(data()->staffList.size(), girls);
  EXPECT_EQ(data()->getStaff(uid)->exp, exp);
}

TEST_F(CareOfGirls, AHeartGainedByAPatCountsTowardsGoals) {
  const auto goal = [&] { return data()->taskBlock->dailies.last(); };
  server->change(playerId, [](Account& account) {
    account.data->getStaffById(0)->favorability = 749;
    const auto watching = make<PomTask>();
    watching->templateId = 0;
    watching->monitorType = Monitor::girlHearts;
    watching->monitorValue = 3;
    account.data->taskBlock->dailies.add(watching);
  });
  EXPECT_TRUE(goal()->isNotFinish());
  codeOf<HandleStaffRequest>([&](auto& r) { r.staffUid = uidOf(0), r.handleType = r.TOUCH_HEAD; });
  EXPECT_TRUE(goal()->isFinish());
}

TEST_F(CareOfGirls, AStoryUnlocksOnceAndOnlyWhenItsConditionIsMet) {
  constexpr int byHearts = 1, byBirthday = 2;
  const auto open = [&](int id) { return codeOf<X10320Request>([&](auto& r) { r.staffStoryId = id; }); };
  server->change(playerId, [](Account& account) { account.data->getStaffById(0)->favorability = 749; });
  EXPECT_EQ(open(byHearts), Response::FAILED);
  server->change(playerId, [](Account& account) { account.data->getStaffById(0)->favorability = 750; });
  EXPECT_EQ(open(byHearts), Response::SUCCESS);
  EXPECT_EQ(open(byHearts), Response::FAILED);
  EXPECT_EQ(open(byBirthday), Response::FAILED);
  EXPECT_EQ(open(9999), Response::ERROR_WRONG_PARAM);
}

TEST_F(CareOfGirls, AGirlTakesOneBirthdayLetterAYear) {
  constexpr int taro = 1, chestnut = 0;  // born on 14 February and 12 September
  const auto write = [&](int id, const std::string& words) {
    return codeOf<X10341Request>([&](auto& r) { r.staffId = id, r.wishes = words; });
  };
  setTime(kStart + 10 * kDay);
  EXPECT_EQ(write(chestnut, "早"), Response::FAILED);
  EXPECT_EQ(write(taro, std::string(301, 'a')), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(write(taro, ""), Response::SUCCESS);
  EXPECT_EQ(write(taro, "又"), Response::FAILED);
  setTime(kStart + 375 * kDay);
  EXPECT_EQ(write(taro, "又"), Response::SUCCESS);
}

TEST_F(CareOfGirls, LooksAndExpansionsCantBeTakenOutOfOrder) {
  EXPECT_EQ(codeOf<X10342Request>([&](auto& r) { r.staffUid = uidOf(9), r.specialAvatar = true; }), Response::FAILED);
  const auto expand = [&](int level) { return codeOf<X10343Request>([&](auto& r) { r.nextStaffLimitLevel = level; }); };
  EXPECT_EQ(expand(StaffLimit::datas.size()), Response::FAILED);
  playerId = prepared("new");
  EXPECT_EQ(expand(2), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(expand(1), Response::SUCCESS);
  EXPECT_EQ(expand(1), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(data()->getTotalCrystals(), 150);
}

TEST_F(CareOfGirls, OnlyPaintingsThatWereOfferedCanBeTakenAndThreeADay) {
  const auto take = [&](int id) { return codeOf<X11405Request>([&](auto& r) { r.collectId = id; }); };
  const auto claim = [&](int id) { return codeOf<X11406Request>([&](auto& r) { r.collectId = id; }); };
  const auto find = [&] {
    int id = -1;
    while (id < 0) server->change(playerId, [&](Account& account) { id = offerPainting(account); });
    return id;
  };
  playerId = prepared("new");
  EXPECT_EQ(take(11), Response::FAILED);
  const int first = find();
  EXPECT_EQ(claim(first), X11406Response::ERROR_100);
  EXPECT_EQ(take(first), Response::SUCCESS);
  EXPECT_EQ(take(first), Response::FAILED);
  EXPECT_EQ(claim(first), Response::SUCCESS);
  EXPECT_EQ(claim(first), X11406Response::ERROR_101);
  EXPECT_EQ(take(find()), Response::SUCCESS);
  EXPECT_EQ(take(find()), Response::SUCCESS);
  EXPECT_EQ(take(find()), X11405Response::ERROR_100);
  setTime(kStart + kDay);
  EXPECT_EQ(take(find()), Response::SUCCESS);

  playerId = prepared("rich");
  const int64_t coins = data()->userData->coinsPro;
  EXPECT_EQ(take(find()), Response::SUCCESS);
  EXPECT_GT(data()->userData->coinsPro, coins);
  EXPECT_EQ(data()->storageBlock->collect.size(), 12);
}

}  // namespace
}  // namespace game::server
