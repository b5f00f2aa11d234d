// The parts of the player's record.
#include <gtest/gtest.h>

#include "defs/rows/kitchen.h"
#include "defs/rows/shops.h"
#include "model/beans/people/fight.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/takeout.h"
#include "model/player/blocks/fight.h"
#include "model/player/blocks/staff.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/takeout.h"
#include "model/player/blocks/tasks.h"
#include "model/player/blocks/work.h"
#include "tests/unit/own_player.h"

namespace game {
namespace {

using namespace Statics;
using namespace Sample;

class Blocks : public WithOwnPlayer {
 protected:
  void SetUp() override {
    WithOwnPlayer::SetUp();
    logIn();
  }
};

Numbers portionsAndShining(const Ref<StorageDish>& stack) {
  return stack ? Numbers{stack->sum, stack->shinningDishSum} : Numbers{};
}

TEST_F(Blocks, SplitACookedBatchThatFitsOnlyPartly) {
  constexpr int cake = 0, other = 1;
  const struct {
    int room, shining;
    Numbers fitting, overflow;
  } cases[] = {
      {10, 4, {10, 4}, {}}, {3, 10, {3, 3}, {7, 7}}, {3, 5, {3, 0}, {7, 2}}, {0, 4, {}, {10, 4}}, {-2, 4, {}, {10, 4}},
  };
  for (const auto& each : cases)
    for (const bool toShelves : {true, false}) {
      const auto storage = data->storageBlock = make<GameDataStorageBlock>();
      storage->dishCategories.add(make<PomStorageCategoryDishBean>());
      storage->dishCategories[0]->foodType = MenuDef::datas[cake]->FoodType;
      if (toShelves)
        storage->container.add(make<StorageDish>(other, UserBean::own()->kitchen.getShelfCapacity() - each.room, 1));
      else
        storage->addMaterialCategories(
            make<StorageMaterial>(TYPE_DISH_MATERIAL, 0, UserBean::own()->kitchen.getShelfStoreCapacity() - each.room));

      const auto batch = make<StorageDish>(cake, 1, 2, 10, 0.f, 0.f, each.shining, 0.f, false);
      if (toShelves)
        storage->addDish(batch);
      else
        storage->addDish2(batch);
      EXPECT_EQ(portionsAndShining(storage->getShelfDish(cake)), toShelves ? each.fitting : each.overflow) << each.room;
      EXPECT_EQ(portionsAndShining(storage->getStorageDish(cake)), toShelves ? each.overflow : each.fitting)
          << each.room;
    }
}

TEST_F(Blocks, RemoveItemsAllOrNoneAndDropEmptyStacks) {
  GameDataStorageBlock& storage = *data->storageBlock;
  for (const auto& [id, count] : {std::pair{0, 2}, {1, 0}, {0, 1}})
    storage.addStorageItem(make<StorageItem>(TYPE_EXP_BOOK, id, count));
  storage.addnoLengthItemList(make<StorageItem>(TYPE_EXP_BOOK, 0, 50));

  EXPECT_FALSE(storage.subStorageItem(TYPE_EXP_BOOK, 0, 5));
  EXPECT_EQ(valuesOf(storage.getStorageList(TYPE_EXP_BOOK), &PomItem::sum), Numbers{3});
  EXPECT_TRUE(storage.subStorageItem(TYPE_EXP_BOOK, 0, 3));
  EXPECT_TRUE(storage.storageItemList.empty());
  EXPECT_EQ(storage.getnoLengthItem(TYPE_EXP_BOOK, 0)->sum, 50);
}

TEST_F(Blocks, AssignTheNewestValidVehicleToOpenOrders) {
  GameDataTakeoutBlock& takeout = *data->takeoutBlock;
  const auto order = [](int64_t id, int64_t arrives) {
    auto made = make<PomTakeoutOrderBean>();
    made->bean_id = id;
    made->vehicle_uid = -1;
    made->send_time = made->send_over = arrives;
    return made;
  };
  const auto rent = [&](int64_t kind, int64_t since, int64_t until) {
    auto ride = make<PomTakeoutOrderRide>();
    ride->template_id = kind;
    ride->createTime = since;
    ride->rentTime = until;
    takeout.setRide(ride);
  };
  const auto vehicles = [&] { return valuesOf(takeout.orders, &PomTakeoutOrderBean::vehicle_uid); };

  takeout.setOrders({order(1, 0), order(2, start + hour)});
  EXPECT_EQ(vehicles(), (std::vector<int64_t>{0, -1}));
  rent(1, 10, -1);
  rent(2, 20, start);
  rent(3, 30, start - 1);
  takeout.setOrder(order(9, 0));  // an order that the player doesn't have
  EXPECT_EQ(vehicles(), (std::vector<int64_t>{2, -1}));
  rent(3, 40, start + hour);
  takeout.setOrder(order(2, 0));
  EXPECT_EQ(vehicles(), (std::vector<int64_t>{3, 3}));
  EXPECT_EQ(takeout.rides.size(), 3);
}

TEST_F(Blocks, LimitHelpAndWorkByTheVipLevel) {
  const VIPBean& vip = *VIP::datas[5];
  data->userData->vip_exp = vip.Exp;
  data->takeoutBlock->seekHelpDailyTimes->addTimes(2);
  data->workBlock->subTimes();
  EXPECT_EQ(data->takeoutBlock->getSeekHelpCount(), vip.HelpTimes - 2);
  EXPECT_EQ(data->workBlock->getTimess(), vip.VendingNumber - 1);
  ServerTime::set(start + 2 * day);
  EXPECT_EQ(data->workBlock->getTimess(), vip.VendingNumber);
}

TEST_F(Blocks, KeepAGirlsBestOutingAndThisYearsBirthday) {
  GameDataStaffBlock& girls = *data->staffBlock;
  for (int star : {2, 3, 1}) girls.setshoppingstar(4, 1, star);
  girls.setshoppingstar(1, 4, 5);
  EXPECT_EQ(girls.getshoppingstar(4, 1), 3);
  EXPECT_EQ(girls.getshoppingstar(4, 4), 0);
  EXPECT_EQ(girls.shoppingList.size(), 2);

  for (int year : {2026, 2027}) {
    girls.birthdayList.add(make<PomStaffBirthday>());
    girls.birthdayList.last()->staffId = 4;
    girls.birthdayList.last()->year = year;
  }
  EXPECT_EQ(girls.getBirthday(4)->year, 2027);
  EXPECT_FALSE(girls.getBirthday(5));
}

TEST_F(Blocks, OpenABranchTaskOnceAndRememberItsEnd) {
  GameDataTaskBlock& tasks = *data->taskBlock;
  for (int row : {3, 3, 4}) {
    auto task = make<PomTask>();
    task->templateId = row;
    tasks.addBranchTask(task);
  }
  tasks.finishBranchTask(tasks.branchTaskList[0]);
  EXPECT_EQ(valuesOf(tasks.branchTaskList, &PomTask::templateId), Numbers{4});
  EXPECT_EQ(tasks.overBranchTaskIdList.raw(), Numbers{3});
}

TEST_F(Blocks, CountStarsByChapterAndTeamsFromOne) {
  GameDataFightBlock& fights = *data->fightBlock;
  for (int chapter : {1, 1, 2}) {
    auto stage = make<PomFightPoint>();
    stage->point = chapter;
    stage->star1 = stage->star3 = true;
    fights.fightPointList.add(stage);
    fights.fightTeamList.add(make<PomFightTeam>());
  }
  fights.fightTeamList[1]->staffUidList.add(70'000'000'001);
  EXPECT_EQ(fights.getFightPointStarNum(1), 4);
  EXPECT_EQ(fights.getTeamByUid(70'000'000'001), 2);
  EXPECT_EQ(fights.getTeamByUid(1), 0);
}

}  // namespace
}  // namespace game
