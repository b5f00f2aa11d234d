/*
 * Checks the player's data from reading and login to the rating and the small lists. Most tests
 * fill the shared data object of WithOwnPlayer directly and then ask it for results; those that
 * call logIn() also cover the correction of the records, which happens in place. Time comes from
 * ServerTime and begins at start, so a test moves the clock itself where a period has to end.
 */
#include "model/player/game_data.h"

#include "api/pop_ups.h"
#include "api/progress.h"
#include "defs/numbers/monitors.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/costumes.h"
#include "defs/rows/fight.h"
#include "defs/rows/furniture.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/restaurant.h"
#include "defs/rows/shops.h"
#include "defs/rows/skills.h"
#include "defs/rows/staff.h"
#include "model/beans/belongings/menu.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/people/user.h"
#include "model/beans/records.h"
#include "model/player/blocks/contest.h"
#include "model/player/blocks/storage.h"
#include "tests/unit/own_player.h"
#include "tests/unit/replaced_functions.h"

namespace game {
namespace {

using namespace Statics;
using namespace Sample;

class PlayersRecord : public WithOwnPlayer {};

constexpr byte placed = StorageFurniture::USE_IN_CAFE;

TEST_F(PlayersRecord, IsSentWithoutTheGamesOwnLists) {
  data->uid = 41;
  data->userData->userId = 12345;
  data->addFurniture(piece(TYPE_CHAIR, 0, 1));
  data->setMyMarketGoods({make<PomMarketItem>()});
  const auto back = make<GameData>();
  back->read(data->getData());
  // The next id is the user's id times 10^10 plus the raised counter: 12345 * 10^10 + (41 + 1).
  EXPECT_EQ(back->getNextUID(), 123'450'000'000'042);
  EXPECT_TRUE(back->getMyMarketGoods().empty());
  // The furniture sets aren't part of the sent data. They can't be found after read() until trim()
  // builds them from the furniture list.
  EXPECT_FALSE(back->getFurnitureSet(TYPE_CHAIR, 0));
  back->trim();
  EXPECT_EQ(back->getFurnitureSet(TYPE_CHAIR, 0)->getSum(), 1);
}

TEST_F(PlayersRecord, DropsInvalidEntriesAtTheLogin) {
  data->storageBlock->storageCostumeList = {costume(TYPE_DRESS, -1)};
  // The score has to be asked for before logIn(), which removes this costume from the list.
  EXPECT_GE(data->getStaffScore(), 0) << "the server keeps the costume, but rates the player without it";
  // Only the first girl is dropped. NO_DESIGN is a permitted value, and the login gives that girl
  // the first row of StaffDef.
  data->staffList = {girl(-2, 1), girl(UserStaff::NO_DESIGN, 2)};
  data->menuList = {make<Menu>(-1, 1, 0), make<Menu>(0, 1, 0)};
  // An id equal to the size of the table is the smallest one past its end, so this catches a limit
  // that is off by one.
  data->storageBlock->noLengthItemList = {make<StorageItem>(TYPE_STAFF_PIECE, StaffDef::datas.size(), 1)};
  data->storageBlock->storageStaffRoomItemList = {
      make<StorageStaffRoomItem>(C_RoomDef::datas.size(), TYPE_STAFF_ROOM_ITEM, -1)};
  data->storageBlock->collect = {make<PomCollect>()};
  const auto player = logIn();
  EXPECT_EQ(uidsOf(player->girls.staffList), Numbers{2});
  EXPECT_EQ(player->girls.staffList[0]->getDef(), StaffDef::datas[0]);
  EXPECT_EQ(data->menuList.size(), 1);
  EXPECT_TRUE(data->getStorageCostumeList().empty());
  EXPECT_TRUE(data->storageBlock->noLengthItemList.empty());
  EXPECT_TRUE(data->storageBlock->storageStaffRoomItemList.empty());
  EXPECT_TRUE(data->storageBlock->collect.empty());
}

TEST_F(PlayersRecord, GivesEveryGirlAtLeastOneStar) {
  const auto someGirl = girl(0, 1);
  // Without a correction of the zero at the login, the girl's cooking value wouldn't be above
  // zero.
  someGirl->star = 0;
  data->staffList = {someGirl};
  EXPECT_GT(logIn()->girls.staffList[0]->getCook(true), 0);
}

// Levels, stars and ids beyond the tables count as the highest that the tables have.
TEST_F(PlayersRecord, LimitsLevelsBeyondTheTablesToTheHighestOnes) {
  const auto someGirl = girl(0, 1);
  someGirl->star = someGirl->quality = someGirl->weapon->level = someGirl->buffItemId = someGirl->skillBuffId =
      someGirl->clothId = 9999;
  // The end times lie in the far future so that the buffs with the unknown ids are still running
  // when the values are computed.
  someGirl->buffOverTime = someGirl->skillBuffOverTime = INT64_MAX;
  someGirl->passiveSkill->templateId = 0;
  someGirl->passiveSkill->skillLevel = 9999;
  data->staffList = {someGirl};
  data->menuList = {make<Menu>(0, 9999, 0)};
  data->storageBlock->itemStorageLevel = data->storageBlock->addStorageLengthTimes = 9999;
  const auto player = logIn();
  EXPECT_GE(player->girls.staffList[0]->getCook(true), player->girls.staffList[0]->getCook(false));
  EXPECT_EQ(someGirl->weapon->level, FightWeaponLvDef::datas.size() - 1);
  // The limits differ: the quality may equal the number of rows, while the levels of the weapon
  // and of the storage stop one below it.
  EXPECT_EQ(someGirl->quality, StaffQualityDef::datas.size());
  // The skill's level must be lowered far enough for the table to return a row for it. A null here
  // would fail the check.
  EXPECT_TRUE(Skill_workDef::datas[0]->getLvEffectBean(someGirl->passiveSkill->skillLevel));
  EXPECT_EQ(data->menuList[0]->star, Menu::MAX_STAR);
  EXPECT_EQ(data->storageBlock->itemStorageLevel, Item_LimitDef::datas.size() - 1);
}

// ---- furniture

TEST_F(PlayersRecord, CountsEachFurnitureDesignOnceAndNeverTheBareFloor) {
  const auto stored = piece(TYPE_CHAIR, 0, 1);
  for (const auto& owned :
       {stored, piece(TYPE_CHAIR, 0, 2, placed), piece(TYPE_TABLE, 0, 3), piece(TYPE_TABLE, 0, 4),
        piece(TYPE_FLOOR, 0, 5), piece(TYPE_FLOOR, 1, 6), piece(TYPE_F_RAIL, 0, 7), piece(TYPE_THEME_ROBOT, 0, 8)})
    data->addFurniture(owned);
  EXPECT_EQ(data->getFurnitureSetSum(), 3);
  // Two stored tables of one design share a set, whose sum is the number of pieces.
  EXPECT_EQ(data->getFurnitureSetByList(TYPE_TABLE, 0)->getSum(), 2);
  EXPECT_TRUE(data->getFurnitureSetList(TYPE_THEME_ROBOT).isNull());
  // The count falls from 3 to 2 although another chair of this design is still placed. Placed
  // pieces therefore don't keep a set alive, and only stored ones count.
  data->removeFurniture(stored);
  EXPECT_EQ(data->getFurnitureSetSum(), 2);
  EXPECT_FALSE(data->getFurniture(1));
}

TEST_F(PlayersRecord, RefusesFurnitureThatTheTablesDontHave) {
  EXPECT_THROW(data->addFurniture(piece(TYPE_CHAIR, F_ChairDef::datas.size(), 1)), Failure);
  // The check comes before any change, so a refused piece is neither in the list nor in the index
  // by type.
  EXPECT_TRUE(data->storageFurnitureList.empty());
  EXPECT_TRUE(data->chairs.empty());
}

TEST_F(PlayersRecord, FindsTheStovesWithoutACook) {
  // Stove 1 isn't placed and thus is never offered, although nobody uses it.
  data->storageFurnitureList = {piece(TYPE_KITCHEN, 0, 1), piece(TYPE_KITCHEN, 0, 2, placed),
                                piece(TYPE_KITCHEN, 0, 3, placed)};
  data->staffList = {girl(chestnut, 10, UserStaff::TYPE_COOK), girl(taro, 11, UserStaff::TYPE_WAITER)};
  data->staffList[0]->setFurnitureUid(2);
  data->staffList[1]->setFurnitureUid(3);  // the stove at which she worked as a cook before
  EXPECT_EQ(data->getFreeKitchen()->uid, 3);
  // Changing the work keeps the girl's furniture uid. As soon as she is a cook again, stove 3
  // counts as taken, and no placed one is left.
  data->staffList[1]->setWorkType(UserStaff::TYPE_COOK);
  EXPECT_FALSE(data->getFreeKitchen());
  // The cooks named in the argument are treated as if they had no stove, so the one of girl 10
  // becomes free.
  EXPECT_EQ(data->getFreeKitchen({10}).first()->uid, 2);
}

TEST_F(PlayersRecord, AllowsUsingAPieceOfFurnitureAgainOnlyAfterItsPause) {
  FurnitureDefBean& sofa = *F_SecondFloor::datas[0];
  sofa.CD = 60;
  sofa.EffectType = FurnitureDefBean::EFF_AP;
  sofa.EffectSum = 5;
  const auto used = piece(TYPE_F_SECONDFLOOR, 0, 1);
  const auto someGirl = girl(chestnut, 1);
  // A use adds 5 energy. The refused one just before the minute is over changes nothing and
  // doesn't restart the pause, so the third works exactly at one minute. The fourth comes far too
  // early, but the server's permission overrides the pause.
  const struct {
    int64_t after;
    bool allowedByServer, works;
    float energy;
  } uses[] = {
      {0, false, true, 25}, {minute - 1, false, false, 25}, {minute, false, true, 30}, {minute + 1, true, true, 35}};
  for (const auto& use : uses) {
    EXPECT_EQ(data->useFurniture(used, someGirl, start + use.after, use.allowedByServer), use.works) << use.after;
    EXPECT_EQ(someGirl->energy, use.energy) << use.after;
  }
  EXPECT_EQ(data->getLastUseTime(1), start + minute + 1);
  // Later uses of a piece update its entry instead of adding another.
  EXPECT_EQ(data->furnitureCds.size(), 1);
}

// ---- girls, dishes, levels

TEST_F(PlayersRecord, OrdersTheCollectionByIdAndGirlsByFavour) {
  // Id 1 comes twice: the collection keeps one page for it, but the list of girls takes both
  // entries. The favour is id % 7, so girl 7 has 0, the girls with id 1 have 1, and girl 3 has 3.
  for (int id : {7, 1, 3, 1}) {
    const auto page = make<StaffCollectionInfo>();
    page->id = id;
    data->addCollection(page);
    data->addUserStaff(girl(id, id));
    data->staffList.last()->setFavorabilityPoint(float(id % 7));
  }
  EXPECT_EQ(data->getStaffCollectionListSum(), 3);
  EXPECT_EQ(data->getPrevCollection(7)->id, 3);
  EXPECT_EQ(data->getNextCollection(1)->id, 3);
  EXPECT_FALSE(data->getNextCollection(7));
  EXPECT_EQ(data->getTopFavStaff(0)->id, 3);
  EXPECT_EQ(data->getTopFavStaff(3)->id, 7);
  EXPECT_FALSE(data->getTopFavStaff(4));
  // Sorting by favour works on its own order. The list of girls stays as it was filled.
  EXPECT_EQ(data->staffList.first()->id, 7);
}

TEST_F(PlayersRecord, FindsTheBestDishAndADishsPointsInTheContest) {
  for (int id : {0, 1, 2}) {
    data->menuList.add(make<Menu>(id, 2, 0));
    data->unlockMenu(id);
    // Price is indexed by the star minus one, so this sets the price at two stars. Dishes 1 and 2
    // tie at 20, and the earlier one wins.
    MenuDef::datas[id]->Price[1] = id == 0 ? 10 : 20;
  }
  EXPECT_EQ(data->getBestMenu()->id, 1);
  data->getMenu(0)->star = 3;
  EXPECT_EQ(data->getBestMenu()->id, 0);

  const auto task = make<PomTaskContest>();
  task->monitorType = 290;
  task->itemId = 2;
  task->score = 8;
  data->contestBlock->taskList = {task};
  // The end is exclusive: the points still count at start, but at start + 1 the contest is over.
  // The result -1 means that the dish has no points to give, which differs from a score of 0.
  data->contestBlock->end_time = start + 1;
  EXPECT_EQ(data->contestContainDish(2), 8);
  EXPECT_EQ(data->contestContainDish(1), -1);
  ServerTime::set(start + 1);
  EXPECT_EQ(data->contestContainDish(2), -1);
}

TEST_F(PlayersRecord, ReturnsTheVipLevelForThePlayersPoints) {
  const int third = VIP::datas[3]->Exp;
  // One point below the threshold still gives the level before; the exact number of points reaches
  // it.
  EXPECT_EQ(GameData::getVipLevel(third - 1), 2);
  data->addVipExp(third);
  EXPECT_EQ(data->getVipLevel(), 3);
  EXPECT_EQ(data->getVIPPercent(), 100);
  EXPECT_EQ(GameData::getVipLevel(INT32_MAX), std::min(VIP::datas.last()->ID, 20));
}

TEST_F(PlayersRecord, ShowsANewLevelOnlyAfterTheServersSuccess) {
  Numbers shown;
  ReplacedFunctions functions;
  functions.replace(static_cast<void (*)(const RewardList&, int)>(UIHelp::showLevelUp),
                    [&](const RewardList& rewards, int level) {
                      EXPECT_TRUE(rewards.isSameList(Restaurant::datas[3]->rewards));
                      shown.push_back(level);
                    });
  // The replacement answers at once, inside upgradeLevel(). The step from 2 asks for level 3 and
  // fails, the step from 3 asks for level 4 and succeeds, so only 4 may be shown.
  functions.replace(NetSender::sendRestaurantLevelUp, [](int64_t, int, int level, callbackInt done) {
    done(level == 4 ? Callback::SUCCESS : Callback::FAILED);
  });
  const auto player = logIn();
  for (const int from : {2, 3}) player->upgradeLevel(from);
  EXPECT_EQ(shown, Numbers{4});
}

// ---- the rating

TEST_F(PlayersRecord, RatesDishesGirlsAndFurniture) {
  EXPECT_EQ(data->getCafeTotalScore(), 0);
  data->menuList = {make<Menu>(0, 1, 0)};
  data->unlockMenu(0);
  EXPECT_EQ(data->getDishScore(), 27);

  FurnitureDefBean& table = *F_TableDef::datas[0];
  table.CurrencyType = TYPE_COINS;
  table.Price = 500'999;
  data->storageFurnitureList = {piece(TYPE_TABLE, 0, 1, placed), piece(TYPE_TABLE, 0, 2, placed),
                                piece(TYPE_TABLE, 0, 3)};
  EXPECT_EQ(data->getFurnitureScore(), 27);

  // Only the twenty dearest costumes count, and of them only those that are worn.
  for (int id : {0, 1}) {
    C_DressDef::datas[id]->CurrencyType = TYPE_CRYSTALS;
    C_DressDef::datas[id]->Price = id == 0 ? 5000 : 9000;
  }
  // Seven costumes at 5000 are worn, and eighteen at 9000 are not. The twenty dearest are all
  // eighteen and two of the worn ones, so just two costumes add to the score.
  for (int i = 0; i < 25; ++i) {
    data->addCostume(costume(TYPE_DRESS, i < 7 ? 0 : 1));
    if (i < 7) data->getStorageCostumeList().last()->staffUid = i;
  }
  EXPECT_EQ(data->getStaffScore(), 35);

  // This agrees with the mean of the three scores without its fraction: (27 + 27 + 35) / 3 = 29.
  EXPECT_EQ(data->getCafeTotalScore(), 29);
  EXPECT_EQ(data->getCafeRateLevel(), RestaurantScoreDef::datas[1]->ID);
  EXPECT_EQ(data->getStaffRateLevel(), 2);
  data->menuList[0]->star = 1000;
  EXPECT_EQ(data->getDishScore(), 200);
  EXPECT_EQ(data->getDishRateLevel(), RestaurantScoreDef::datas.size() - 1);
}

TEST_F(PlayersRecord, RatesOnlyTheTwentyBestGirls) {
  const auto best = girl(taro, 100);
  best->setQuality(2);
  best->setFavorabilityPoint(50);
  best->setTrainCook(1000);
  // Nineteen equal girls and the best one make exactly twenty, so ofTwenty includes everybody.
  for (int uid = 0; uid < 19; ++uid) data->addUserStaff(girl(chestnut, uid));
  data->addUserStaff(best);
  const int ofTwenty = data->getStaffScore();
  const int sideTalents = best->getSpeed(true) + best->getCharm(true);
  // The quality counts from one here, hence 2 + 1. Speed and charm have half the weight of the
  // first part.
  EXPECT_EQ(best->getStaffScore(), 10 * (best->getLevelLimit() * 5 + 10 * (2 + 1) + 5) + 5 * sideTalents);
  // The forty new girls go to the front. If the score took the first twenty of the list instead of
  // the best, it would lose the best girl and drop.
  for (int uid = 20; uid < 60; ++uid) data->staffList.insert(0, girl(chestnut, uid));
  EXPECT_EQ(data->getStaffScore(), ofTwenty);
}

TEST_F(PlayersRecord, RatesARoomLargerThanTheTablesLikeTheLargest) {
  data->restaurantXTileSum = data->restaurantYTileSum = PellixStatic::MAX_RESTAURANT_TILE_SUMX;
  const int largest = data->getFurnitureScore();
  data->restaurantXTileSum += 3;
  EXPECT_EQ(data->getFurnitureScore(), largest);
  // From 3 above the maximum, this leads to 3 below it, where the width matters again.
  data->restaurantXTileSum -= 6;
  EXPECT_LT(data->getFurnitureScore(), largest);
}

// ---- the small lists

TEST_F(PlayersRecord, KeepsTheLastTwentyFiveChatPartners) {
  for (int userId = 1; userId <= 26; ++userId) data->addPrivateChatSession(userId);
  // A partner who is already in the list moves to the front instead of appearing twice. The order
  // is then 7, 26, 25 and so on down to 2.
  data->addPrivateChatSession(7);
  data->chatToTop(1);  // has no effect: the first partner has dropped out of the list
  EXPECT_EQ(data->chatList.size(), 25);
  EXPECT_EQ(data->chatList.first(), 7);
  EXPECT_EQ(data->chatList[1], 26);
  EXPECT_EQ(data->chatList.last(), 2);
}

TEST_F(PlayersRecord, RefusesAListOfWishesWithAnInvalidEntry) {
  data->setWishes("42_3_5_1|63_44_1");
  // The fourth number tells whether the wish was sent. It may be absent from the text and is then
  // written as 0.
  EXPECT_EQ(data->getMyWishStr(), "42_3_5_1|63_44_1_0");
  // Too few numbers, a letter and an empty last entry each refuse the whole text. The former
  // wishes stay, as the next steps need them.
  for (const char* wrong : {"1_0_5|2_0", "1_0_x", "1_0_5|"}) EXPECT_THROW(data->setWishes(wrong), Failure) << wrong;
  // The wish is found by its first three numbers; its mark as sent doesn't matter.
  data->removeMyWish(make<RewardBean>(42, 3, 5));
  data->setWishSend(data->myWish[0]);
  EXPECT_EQ(data->getMyWishStr(), "63_44_1_1");
}

TEST_F(PlayersRecord, CountsGiftsDrawsAndPurchases) {
  data->addGift(4);
  data->addGift(4);
  for (int i = 0; i < 2; ++i) EXPECT_TRUE(data->subGift(4));
  // The second removal used up the last gift, and with it the entry disappears, so getGift()
  // returns null rather than a zero count.
  EXPECT_FALSE(data->subGift(4));
  EXPECT_FALSE(data->getGift(4));

  Numbers draws;
  for (int i = 0; i < 11; ++i) {
    // The number is read before the draw is counted. After ten draws the cycle begins again at 1.
    draws.push_back(data->getRollSpec(2));
    data->addRollSpecTimes(2);
  }
  EXPECT_EQ(draws, (Numbers{1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 1}));

  // The count of the package with UnlockType 2 ends with its day, while the other package, which
  // keeps the default values, holds its count for good in this test.
  const auto daily = make<DiscountPackageDefBean>(), once = make<DiscountPackageDefBean>();
  daily->ID = 5;
  daily->UnlockType = 2;
  for (const auto& package : {daily, daily, once}) data->getPackAgeBuyTime(package)->addOneTime();
  EXPECT_EQ(data->getPackAgeBuyTime(5), 2);
  ServerTime::set(start + 2 * day);
  EXPECT_EQ(data->getPackAgeBuyTime(5), 0);
  EXPECT_EQ(data->getPackAgeBuyTime(0), 1);
}

TEST_F(PlayersRecord, ListsIncomeByDaysOfThePlayersTimeZone) {
  // In the player's time zone, eight hours ahead, this is the sixth already.
  data->addRevenue(5 * day + 17 * hour, Revenue::R_DISH, 30);
  const auto days = data->getRevenues(5, 7);
  // Both ends of the range are included, and a day without income appears with zeros. The sum is
  // on day 6, as 17 + 8 hours is one hour past midnight.
  EXPECT_EQ(each(days, [](auto& income) { return income.day; }), (Numbers{5, 6, 7}));
  EXPECT_EQ(each(days, [](auto& income) { return income.revenue[Revenue::R_DISH]; }), (Numbers{0, 30, 0}));
  // Asking for the range also stores the empty days in the record.
  EXPECT_EQ(data->revenueRec->revenues.size(), 3);
}

}  // namespace
}  // namespace game
