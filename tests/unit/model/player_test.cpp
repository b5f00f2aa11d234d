#include <gtest/gtest.h>

#include "api/dispatch.h"
#include "api/feedback.h"
#include "api/progress.h"
#include "defs/numbers/skills.h"
#include "defs/rows/costumes.h"
#include "defs/rows/furniture.h"
#include "defs/rows/global.h"
#include "defs/rows/items.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/restaurant.h"
#include "defs/rows/shops.h"
#include "defs/rows/skills.h"
#include "defs/rows/staff.h"
#include "defs/rows/tasks.h"
#include "engine/core/log.h"
#include "model/beans/belongings/menu.h"
#include "model/beans/people/user.h"
#include "model/beans/records.h"
#include "model/beans/tasks/activity.h"
#include "model/beans/tasks/jobs.h"
#include "model/girls/staff_formulas.h"
#include "model/player/blocks/contract.h"
#include "model/player/blocks/family.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/tasks.h"
#include "model/player/blocks/various.h"
#include "player/dish_bean.h"
#include "player/family_data.h"
#include "player/own_formulas.h"
#include "tests/unit/own_player.h"
#include "tests/unit/replaced_functions.h"

namespace game {
namespace {

using namespace Statics;
using namespace Sample;

constexpr int cake = 0, pudding = 1, tea = 16;  // dishes of the kinds 1, 3 and 4

template <class Things>
Numbers idsOf(const Things& things) {
  return each(things, [](auto& thing) {
    if constexpr (requires { thing.getId(); })
      return thing.getId();
    else
      return thing.id;
  });
}

class OwnPlayer : public WithOwnPlayer {
 protected:
  void SetUp() override {
    WithOwnPlayer::SetUp();
    for (int foodType = 1; foodType <= 5; ++foodType) {
      data->storageBlock->dishCategories.add(make<PomStorageCategoryDishBean>());
      data->storageBlock->dishCategories.last()->foodType = foodType;
    }
    // Energy that a girl gains in an hour in the staff room.
    functions.replace(FormulaHandle::get_ReviseSpeed, [](bool) { return 10.f; });
    functions.replace(FormulaHandle::get_ReviseExp, [](bool) { return 40.f; });
    functions.replace(NetSender::sendRestaurantLevelUp,
                      [this](int64_t, int level, int, callbackInt) { levelsLeft.push_back(level); });
    functions.replace(NetSender::syncMonitor,
                      [this](int type, int, int, int value, int, int, callbackInt) { reported[type] = value; });
    functions.replace(UIHelp::showToast, [this](const std::string& text) { notices.push_back(text); });
    static const bool listening = (Log::listen([](auto& text, auto&, Log::Kind kind) {
                                     if (kind == Log::error || kind == Log::exception) errors.push_back(text);
                                   }),
                                   true);
    if (listening) errors.clear();
  }

  static int64_t expOfLevel(int level) { return Restaurant::datas[level - 1]->Exp2; }
  static void give(const char* code, bool showNotify = false, bool bought = false) {
    UserBean::own()->addRewards(RewardBean::decode(code), showNotify, bought);
  }

  ReplacedFunctions functions;
  Numbers levelsLeft;
  std::map<int, int> reported;
  std::vector<std::string> notices;
  static inline std::vector<std::string> errors;
};

// ---- from the record to the model

TEST_F(OwnPlayer, ListsTheRecordsContentInTheOrderOfTheScreens) {
  for (int id : {4, tea, cake, 3}) data->menuList.add(make<Menu>(id, 1, 0));
  data->storageFurnitureList = {piece(TYPE_CHAIR, 2, 1), piece(TYPE_CHAIR, 0, 2, StorageFurniture::USE_IN_CAFE),
                                piece(TYPE_CHAIR, 0, 3), piece(TYPE_THEME_ROBOT, 0, 4)};
  data->storageBlock->storageCostumeList = {costume(TYPE_DRESS, 2), costume(TYPE_HEADWEAR, 1), costume(TYPE_DRESS, 0),
                                            costume(TYPE_DRESS, 2), costume(TYPE_STAFF, 0)};
  const auto player = logIn();
  EXPECT_EQ(idsOf(player->kitchen.dishesList), (Numbers{cake, 3, tea, 4}));
  EXPECT_EQ(idsOf(player->kitchen.getDishesList(1)), (Numbers{cake, 3}));
  EXPECT_EQ(player->kitchen.getDishesList(4)[0], player->kitchen.getDish(tea));
  EXPECT_EQ(idsOf(player->wardrobe.cloth), (Numbers{0, 2}));
  EXPECT_EQ(player->wardrobe.cloth[1]->getSum(), 2);
  EXPECT_EQ(idsOf(player->furniture.chairs), (Numbers{0, 2}));
  EXPECT_EQ(player->furniture.getFurnitureSum(TYPE_CHAIR, 0), 1);
  EXPECT_EQ(player->furniture.getFurnitureSumShop(TYPE_CHAIR, 0), 2);

  // The player already has a piece with the uid 1.
  player->furniture.addFurnitures({piece(TYPE_CHAIR, 3, 5), piece(TYPE_CHAIR, 1, 1)}, true);
  EXPECT_EQ(idsOf(player->furniture.chairs), (Numbers{3, 0, 2}));
  player->furniture.removeStorageFurniture(1);
  EXPECT_EQ(idsOf(player->furniture.chairs), (Numbers{3, 0}));
  EXPECT_TRUE(data->chairs.isSameList(player->furniture.chairs)) << "the record and the player share one list";
  EXPECT_EQ(each(data->storageFurnitureList, [](auto& owned) { return owned.uid; }), (Numbers{2, 3, 4, 5}));
}

TEST_F(OwnPlayer, DropsThingsWhoseIdIsBeyondTheTables) {
  const int girls = StaffDef::datas.size(), dishes = MenuDef::datas.size(), tables = F_TableDef::datas.size(),
            faces = C_FacewearDef::datas.size(), gifts = GiftDef::datas.size(), packs = P_PackDef::datas.size();
  GameDataStorageBlock& storage = *data->storageBlock;
  for (int beyond : {0, 1, -1}) {
    data->staffList.add(girl(girls + beyond, 10 + beyond));
    data->menuList.add(make<Menu>(dishes + beyond, 1, 0));
    data->cookSequenceList.add(make<CookingSequence>());
    data->cookSequenceList.last()->dishId = dishes + beyond;
    data->storageFurnitureList.add(piece(TYPE_TABLE, tables + beyond, 10 + beyond));
    data->addGift(gifts + beyond);
    storage.storageCostumeList.add(costume(TYPE_FACEWEAR, faces + beyond));
    storage.storageItemList.add(make<StorageItem>(TYPE_GAME_PACKAGE, packs + beyond, 1));
    storage.container.add(make<StorageDish>(dishes + beyond, 1, 0));
    storage.dishCategories[0]->items.add(make<StorageDish>(dishes + beyond, 1, 0));
  }
  data->storageFurnitureList.add(piece(TYPE_F_OUTWINDOW, 0, 20));  // a type without a table
  storage.storageItemList.add(make<StorageItem>(TYPE_FORTUNE_CAT, 9999, 1));
  const auto player = logIn();
  EXPECT_EQ(idsOf(player->girls.staffList), Numbers{girls - 1});
  EXPECT_EQ(idsOf(player->kitchen.dishesList), Numbers{dishes - 1});
  EXPECT_EQ(data->cookSequenceList.size(), 1);
  EXPECT_EQ(idsOf(data->storageFurnitureList), Numbers{tables - 1});
  EXPECT_EQ(idsOf(data->gifts), Numbers{gifts - 1});
  EXPECT_EQ(idsOf(player->wardrobe.facewear), Numbers{faces - 1});
  EXPECT_EQ(idsOf(storage.storageItemList), (Numbers{packs - 1, 9999}));
  EXPECT_EQ(idsOf(storage.container), Numbers{dishes - 1});
  EXPECT_EQ(player->kitchen.getStorageAllDish(), 1);
}

TEST_F(OwnPlayer, DropsDishesWithNegativeIds) {
  data->menuList = {make<Menu>(-1, 1, 0), make<Menu>(cake, 1, 0)};
  data->storageBlock->container.add(make<StorageDish>(-2, 1, 0));
  const auto player = logIn();
  EXPECT_EQ(idsOf(player->kitchen.dishesList), Numbers{cake});
  EXPECT_TRUE(player->kitchen.getShelfDishKind(1).empty());
}

TEST_F(OwnPlayer, ReloadsWalletAndGirlsInPlace) {
  data->staffList = {girl(chestnut, 1), girl(taro, 2)};
  data->menuList.add(make<Menu>(cake, 1, 0));
  const auto player = logIn();
  const auto onTheMap = player->girls.getStaff(1L);

  auto newer = make<GameData>();
  newer->userData->coinsPro = 77;
  newer->staffList = {girl(StaffDef::datas.size(), 4), girl(chestnut, 1, UserStaff::TYPE_COOK), girl(taro, 3)};
  player->reload(newer);
  EXPECT_EQ(player->getCoins(), 77);
  EXPECT_EQ(player->girls.getStaffList(UserStaff::TYPE_COOK)[0], onTheMap);
  EXPECT_EQ(onTheMap->bean, data->staffList[0]);
  EXPECT_EQ(each(player->girls.staffList, [](auto& someGirl) { return someGirl.getUid(); }), (Numbers{1, 2, 3}));
  EXPECT_EQ(data->staffList.size(), 3);
  EXPECT_EQ(data->menuList.size(), 1);
}

// ---- wallet and level

TEST_F(OwnPlayer, SpendsEarnedCrystalsFirstAndShowsDebtsAsZero) {
  const auto player = logIn();
  const struct {
    int earned, spent, earnedLeft, boughtLeft;
  } cases[] = {{50, 30, 20, 100}, {20, 30, 0, 90}, {0, 130, 0, -30}};
  for (const auto& c : cases) {
    player->setRewardCrystals(c.earned);
    player->setBoughtCrystals(100);
    player->subCurrendy(TYPE_CRYSTALS, c.spent);
    EXPECT_EQ(data->userData->reward_crystals, c.earnedLeft);
    EXPECT_EQ(data->userData->bought_crystals, c.boughtLeft);
  }
  player->subCurrendy(TYPE_COINS, 5);
  EXPECT_EQ(player->getCoins(), 0);
  player->addCurrendy(TYPE_COINS, 7);
  EXPECT_EQ(player->getCoins(), 2);
}

TEST_F(OwnPlayer, HasPopularityLimitedByTheFurnitureInTheRestaurant) {
  data->storageFurnitureList = {piece(TYPE_TABLE, 1, 1, StorageFurniture::USE_IN_CAFE), piece(TYPE_TABLE, 1, 2),
                                piece(TYPE_DECO, 0, 3, StorageFurniture::USE_IN_STAFFROOM)};
  const auto player = logIn();
  player->addGp(10'000);
  EXPECT_EQ(player->getGp(), F_TableDef::datas[1]->GP);
  data->userData->vip_exp = VIP::datas[2]->Exp;
  EXPECT_EQ(player->getGpLimit(), F_TableDef::datas[1]->GP + VIP::datas[2]->Popular);
  player->addGp(-10'000);
  EXPECT_EQ(player->getGp(), 0);
}

TEST_F(OwnPlayer, ReportsNewLevels) {
  data->userData->exp2 = expOfLevel(3);
  const auto player = logIn();
  player->addExp(int(expOfLevel(4) - expOfLevel(3) - 1));
  EXPECT_EQ(player->getRestaurantLevel(), 3);
  player->addExp(int(expOfLevel(6) - player->getExp()));
  EXPECT_EQ(levelsLeft, (Numbers{3, 4, 5}));
  player->setExp(expOfLevel(9));
  player->setExp(expOfLevel(8));
  make<UserBean>(make<GameData>())->addExp(100'000);  // another player's level isn't reported
  EXPECT_EQ(levelsLeft, (Numbers{3, 4, 5, 6}));
}

TEST_F(OwnPlayer, ShowsAVisitedPlayersOwnProgress) {
  data->userData->exp2 = INT64_MAX;
  EXPECT_EQ(logIn()->getRestaurantLevelPercent(), 100);
  const auto visited = make<UserBean>(make<GameData>());
  visited->setExp((expOfLevel(2) + expOfLevel(3)) / 2);
  EXPECT_EQ(visited->getRestaurantLevelPercent(), 50);
}

// ---- rewards

TEST_F(OwnPlayer, ReceivesEveryKindOfReward) {
  data->menuList.add(make<Menu>(tea, 0, 0));
  data->storageFurnitureList.add(piece(TYPE_TABLE, 0, 1, StorageFurniture::USE_IN_CAFE));
  data->userData->userStatus->send_free_flower_available_sum = 5;
  const auto activity = make<PomActive>();
  activity->scoreId = 7;
  data->taskBlock->actives.add(activity);
  const auto season = make<PomContract>();
  season->endTime = start + hour;
  data->contractBlock->contractList.add(season);
  const auto player = logIn();
  const auto family = TavrFamilyData::getInstance();
  family->familyData = make<PomFamilyData>();
  give("72_0_9");  // the player isn't in a family yet
  data->userData->familyId = 1;
  int vouchers = 0;
  functions.replace(NetSender::sendTakeOut_BuyVchieve, [&](int id, bool useItem, callbackInt, bool autouse) {
    vouchers += id == 2 && useItem && autouse;
  });
  const auto unlimited = [&] { return sumOf(data->storageBlock->noLengthItemList); };

  const struct {
    const char* reward;
    std::function<int64_t()> where;
    int then;
  } cases[] = {
      {"1_0_500", [&] { return player->getCoins(); }, 500},
      {"2_0_10", [&] { return data->userData->reward_crystals; }, 10},
      {"3_0_7", [&] { return player->getFriendshipValue(); }, 7},
      {"5_0_2", [&] { return player->getGp(); }, 2},
      {"22_0_9", [&] { return player->getExp(); }, 9},
      {"21_1_35", [&] { return player->kitchen.getStorageDishCount(pudding); },
       5},  // adds five dishes with three stars
      {"21_1_4", [&] { return player->kitchen.getStorageDishCount(pudding); }, 9},
      {"21_0_212", [&] { return player->kitchen.getStorageDishItem(cake)->star; }, 2},
      {"42_3_6", [&] { return player->kitchen.getStorageMaterialCount(3); }, 6},
      {"42_3_2", [&] { return player->kitchen.getStorageAllMaterial(); }, 8},
      {"31_1_3", [&] { return sumOf(data->storageBlock->storageItemList); }, 3},
      {"31_1_2", [&] { return player->getItemSum(TYPE_EXP_BOOK, 1); }, 5},
      {"37_5_2", unlimited, 2},
      {"75_25_1", unlimited, 3},
      {"33_1_1", [&] { return player->getItem(TYPE_DRESS, 1)->isNewed(); }, true},
      {"30_0_2", [&] { return data->userData->userStatus->send_free_flower_available_sum; }, 3},
      {"32_1_2", [&] { return data->gifts[0]->sum; }, 2},
      {"32_1_1", [&] { return data->gifts[0]->sum; }, 3},
      {"41_16_1", [&] { return player->kitchen.getDish(tea)->isUnlocked() * player->kitchen.getDish(tea)->getStar(); },
       1},
      {"44_0_10", [&] { return data->userData->vip_exp; }, 10},
      {"49_7_4", [&] { return activity->score; }, 4},
      {"49_8_4", [&] { return activity->score; }, 4},
      {"73_0_6", [&] { return data->familyBlock->badge; }, 6},
      {"72_0_8", [&] { return family->getFamilyCoins(); }, 8},
      {"74_2_3", [&] { return family->getFamilyStorageItemSum(TYPE_FAMILY_ITEM, 2); }, 3},
      {"74_2_4", [&] { return family->getFamilyStorageItemSum(TYPE_FAMILY_ITEM, 2); }, 7},
      {"19_2_3", [&] { return vouchers; }, 3},
      {"75_139_30", [&] { return season->exp; }, 30},
      {"75_140_1", [&] { return season->signType; }, 1},
      {"6_0_1", [&] { return data->storageFurnitureList.size(); }, 1},
      {"36_0_11", [&] { return player->girls.staffList.size(); }, 0},
  };
  for (const auto& c : cases) {
    give(c.reward);
    EXPECT_EQ(c.where(), c.then) << c.reward;
  }
  EXPECT_EQ(errors, std::vector<std::string>{});
  EXPECT_TRUE(notices.empty());
}

TEST_F(OwnPlayer, ShowsGainsAndLogsInvalidRewards) {
  const auto player = logIn();
  give("2_0_60", true, true);
  give("22_0_5", true);
  give("42_0_5", true);
  EXPECT_EQ(notices, (std::vector<std::string>{"获得60钻石", "获得5经验值"}));
  EXPECT_EQ(data->userData->bought_crystals, 60);
  EXPECT_EQ(player->getCrystals(), 60);

  give("1_0_0", true);
  give("43_0_1", true);
  EXPECT_EQ(errors.size(), 2u);
  EXPECT_EQ(notices.size(), 2u);
}

// ---- stock

TEST_F(OwnPlayer, UsesDishesOfTheShelvesFirstAndItemsOnlyIfThereAreEnough) {
  const auto player = logIn();
  data->storageBlock->addShelfDish(make<StorageDish>(cake, 3, 1));
  player->kitchen.addStorageDish(make<StorageDish>(cake, 10, 2));
  player->kitchen.addStorageMaterial(make<StorageMaterial>(TYPE_DISH_MATERIAL, 0, 8));
  player->addItem(TYPE_EXP_BOOK, 0, 3, false);
  player->kitchen.subMaterials(RewardBean::decodeList("21_0_6|42_0_10|31_0_6"), 0.25f);  // a quarter less: 5, 8 and 5
  EXPECT_FALSE(player->kitchen.getShelfDishItem(cake));
  EXPECT_EQ(player->kitchen.getStorageDishCount(cake), 8);
  EXPECT_TRUE(player->kitchen.getStorageMaterials().empty());
  EXPECT_EQ(player->getItemSum(TYPE_EXP_BOOK, 0), 3);

  player->kitchen.subDish(cake, 8, false);
  EXPECT_TRUE(player->subItem(TYPE_EXP_BOOK, 0, 3));
  EXPECT_FALSE(player->kitchen.getStorageDishItem(cake));
  EXPECT_FALSE(player->getItem(TYPE_EXP_BOOK, 0));
}

TEST_F(OwnPlayer, ListsMissingIngredients) {
  MenuDef::datas[pudding]->materials = RewardBean::decodeList("42_0_5|21_0_5|42_1_2");
  const auto player = logIn();
  player->kitchen.addStorageMaterial(make<StorageMaterial>(TYPE_DISH_MATERIAL, 0, 3));
  player->kitchen.addStorageMaterial(make<StorageMaterial>(TYPE_DISH_MATERIAL, 1, 2));
  data->storageBlock->addShelfDish(make<StorageDish>(cake, 2, 1));
  player->kitchen.addStorageDish(make<StorageDish>(cake, 4, 2));
  const auto lacking = [&] {
    return each(player->kitchen.getLassMakeMaterials(pudding),
                [](auto& item) { return item.type * 100 + item.getSum(); });
  };
  EXPECT_EQ(lacking(), Numbers{4205});
  EXPECT_FALSE(player->kitchen.removeStorageDish(cake, 5));
  EXPECT_TRUE(player->kitchen.removeStorageDish(cake, 4));
  EXPECT_FALSE(player->kitchen.getStorageDishItem(cake));
  EXPECT_EQ(lacking(), (Numbers{4205, 2105}));
  EXPECT_FALSE(player->kitchen.isEnoughMakeMaterials(pudding));
  EXPECT_FALSE(player->kitchen.isEnoughMakeMaterials(9999));
}

TEST_F(OwnPlayer, CountsTheFurnitureThatABlueprintMayUse) {
  int64_t uid = 0;
  for (const int type : {TYPE_FLOOR, TYPE_F_OUTWALL})
    for (const byte where : {0, 1, 1, 2}) data->storageFurnitureList.add(piece(type, 0, ++uid, where));
  const auto player = logIn();
  EXPECT_EQ(player->furniture.getFurnitureAllSum(TYPE_FLOOR, 0, 0), 3);
  EXPECT_EQ(player->furniture.getFurnitureAllSum(TYPE_FLOOR, 0, 1), 2);
  EXPECT_EQ(player->furniture.getFurnitureAllSum(TYPE_F_OUTWALL, 0, 1), 4);
  EXPECT_EQ(player->furniture.getFurnitureSetSum(), 1);  // the bare floor doesn't count
  player->furniture.setAllStatus(TYPE_FLOOR, StorageFurniture::USE_IN_CAFE, StorageFurniture::NOT_IN_USE);
  EXPECT_EQ(player->furniture.getStorageFurnitureSum(), 4);
}

TEST_F(OwnPlayer, ChecksInByDaysOfThePlayersTimeZone) {
  data->userData->checkin_status = std::string(14, '1') + "00";
  const auto player = logIn();
  player->reCheckIn(true);  // checks in for the 15th, which is today
  EXPECT_EQ(data->userData->checkin_status.substr(13), "110");
  ServerTime::set(start + 8 * hour - 1);
  EXPECT_FALSE(player->loginRewardAvailable());
  ServerTime::set(start + 8 * hour);
  EXPECT_TRUE(player->loginRewardAvailable());
}

TEST_F(OwnPlayer, OffersOnlyDishesThatThePlayersLevelUnlocks) {
  data->menuList.add(make<Menu>(tea, 0, 0));
  const auto player = logIn();
  EXPECT_FALSE(player->kitchen.getRandomAvailableDishBean());
  player->setExp(expOfLevel(MenuDef::datas[tea]->UnlockId));
  EXPECT_EQ(player->kitchen.getRandomAvailableDishBean()->getStar(), 1);
}

// ---- girls

TEST_F(OwnPlayer, ListsGirlsByWorkEnergyAndQuality) {
  constexpr int cook = UserStaff::TYPE_COOK, waiter = UserStaff::TYPE_WAITER;
  data->staffList = {girl(chestnut, 1, cook), girl(taro, 2), girl(taro, 3),
                     girl(taro, 4),           girl(taro, 5), girl(taro, 6)};
  data->staffList[1]->quality = 1;
  data->staffList[2]->star = 2;
  data->staffList[3]->lockFlag = true;
  data->staffList[4]->form = UserStaff::FORM_CAT;
  data->staffList[4]->energy = 5;
  data->baseBlock->favStaffUid = 6;
  const auto player = logIn();
  EXPECT_EQ(uidsOf(player->girls.getStaffList(waiter, 6)), (Numbers{2, 3, 4, 6}));
  EXPECT_EQ(uidsOf(player->girls.getStaffList(Array<int>{waiter, cook}, 6)), (Numbers{2, 3, 4, 6, 1}));
  EXPECT_EQ(uidsOf(player->girls.getStaffList2(UserStaff::TYPE_NO_N, 99)), Numbers{3});
  EXPECT_EQ(uidsOf(player->girls.getStaffListRareStar(StaffDef::datas[taro]->Rare, 1)), (Numbers{5, 2}));
  EXPECT_EQ(player->girls.getStaffSum({cook, waiter}), 5);
  EXPECT_EQ(player->girls.getCatCount(false), 1);
  EXPECT_THROW(player->girls.getStaffList(Array<int>{cook, UserStaff::TYPE_ALL}, 0), Failure);

  List<Ref<PomTaskStaff>>& commissions = data->taskBlock->claimStaffTaskList;
  for (const int asker : {chestnut, taro}) {
    commissions.add(make<PomTaskStaff>());
    commissions.last()->staffId = asker;
    commissions.last()->tasks.add(goalOf(Monitor::visits));
  }
  player->girls.removeStaff(player->girls.staffList[0]);
  EXPECT_EQ(commissions.size(), 1) << "the commission of a removed girl is dropped";
  EXPECT_EQ(player->girls.getPrevStaff(player->girls.getStaff(taro))->getUid(), 6);
  EXPECT_EQ(data->staffList.size(), 5);
}

TEST_F(OwnPlayer, HasGirlsWhoRecoverByWholeMinutesInTheStaffRoom) {
  const struct {
    int work, form;
    int64_t after;
    float energy;
    int exp;
  } cases[] = {
      {UserStaff::TYPE_STAFFROOM, UserStaff::FORM_PERSON, minute - 1, 20, 300},
      {UserStaff::TYPE_STAFFROOM, UserStaff::FORM_PERSON, 90 * minute, 35, 360},
      {UserStaff::TYPE_STAFFROOM, UserStaff::FORM_PERSON, 10 * hour, 70, 700},  // her energy is full
      {UserStaff::TYPE_STAFFROOM, UserStaff::FORM_PERSON, -5 * hour, 20, 300},  // the device's clock is behind
      {UserStaff::TYPE_STAFFROOM, UserStaff::FORM_CAT, hour, 20, 300},
      {UserStaff::TYPE_OUTSOURCING, UserStaff::FORM_PERSON, hour, 30, 300},
      {UserStaff::TYPE_WAITER, UserStaff::FORM_PERSON, hour, 20, 300},
  };
  for (const auto& c : cases) {
    const auto someGirl = girl(chestnut, 1, c.work);
    someGirl->form = c.form;
    ServerTime::set(start + c.after);
    EXPECT_FLOAT_EQ(someGirl->getEnergy(ServerTime::now()), c.energy) << c.work << " after " << c.after;
    EXPECT_EQ(someGirl->getExp(), c.exp) << c.work << " after " << c.after;
  }
}

TEST_F(OwnPlayer, AddsTheExperienceOfARestOnlyOnce) {
  data->staffList.add(girl(chestnut, 1, UserStaff::TYPE_STAFFROOM));
  const auto player = logIn();
  const auto someGirl = player->girls.getStaff(1L);
  ServerTime::set(start + 3 * hour);  // 420 experience: the second level begins at 460
  for (int i = 0; i < 2; ++i) player->girls.replaceUserStaff(girl(chestnut, 1, UserStaff::TYPE_STAFFROOM));
  EXPECT_EQ(someGirl->getExp(), 420);
  PomFormula::fixFinish(ServerTime::now());
  EXPECT_EQ(someGirl->getExp(), 420);
  EXPECT_EQ(someGirl->getEnergy(), 50);
}

TEST_F(OwnPlayer, HasGirlsWhoGainExperienceByWorkAndLoseFavourWhenExhausted) {
  data->staffList = {girl(chestnut, 1), girl(chestnut, 2), girl(taro, 3)};
  for (const auto& staff : data->staffList) staff->favorability = 55;
  const auto someGirl = logIn()->girls.getStaff(1L);
  someGirl->subEnergy(7.9f);
  EXPECT_EQ(someGirl->getExp(), 307);
  someGirl->subEnergy(22.2f);
  EXPECT_EQ(someGirl->getEnergy(), 0);
  EXPECT_EQ(someGirl->getExp(), 319);
  EXPECT_EQ(each(data->staffList, [](auto& staff) { return staff.favorability; }), (Numbers{44, 44, 55}));
  EXPECT_EQ(each(data->staffList, [](auto& staff) { return staff.getFavorabilityHeartSum(); }), (Numbers{0, 0, 1}));

  EXPECT_TRUE(someGirl->bean->addExp(1'000'000));
  EXPECT_EQ(someGirl->getLevel(), 10);   // the highest level with one star
  EXPECT_EQ(someGirl->getEnergy(), 54);  // each new level has given its own number in energy: 2 + 3 + ... + 10
  EXPECT_FALSE(someGirl->bean->addExp(1'000'000));
  EXPECT_EQ(someGirl->getExp(), StaffLv::datas[9]->Exp);
}

TEST_F(OwnPlayer, HasGirlsWhoseSpeedSumsTrainingClothesAndPotions) {
  data->staffList.add(girl(taro, 1));
  const auto someGirl = logIn()->girls.getStaff(1L);
  UserStaff& staff = *someGirl->bean;
  int speed = 1 + GlobalDef::getValue("STAFF_STARSTAT_RSECOND_VALUE");  // of one level and one star
  EXPECT_EQ(someGirl->getSpeed(true), speed);

  staff.speed = 100;
  staff.freeSpeed = 200;
  staff.cook = staff.charm = 5000;
  staff.quality = 2;
  staff.favorability = 3000;  // adds only to her best attribute, which isn't speed
  someGirl->setClothes(costume(TYPE_DRESS, 0), false);
  speed += 300 + 2 * 2 * 5 + C_DressDef::datas[0]->Service;
  staff.buffItemId = 10;
  staff.buffOverTime = start + hour;
  EXPECT_EQ(someGirl->getSpeed(false), speed);
  EXPECT_EQ(someGirl->getSpeed(true), speed + 20);
  ServerTime::set(start + hour);
  EXPECT_EQ(someGirl->getSpeed(true), speed);
}

TEST_F(OwnPlayer, HasGirlsWhoseSkillsWorkAfterTheirPauseAlsoDuringVisits) {
  constexpr int skill = WorkSkill::instantCooking;
  data->staffList.add(girl(chestnut, 1, Skill_workDef::datas[skill]->Position));
  const auto someGirl = logIn()->girls.getStaff(1L);
  someGirl->bean->passiveSkill->templateId = someGirl->bean->activeSkill->templateId = skill;
  EXPECT_TRUE(someGirl->havenewskillcanuse(skill));
  EXPECT_FALSE(someGirl->havenewskillcanuse(skill + 1));
  someGirl->bean->passiveSkill->nextCDOverTime = start + hour;
  EXPECT_FALSE(someGirl->havenewskillcanuse(skill));
  someGirl->bean->wakeup = true;  // an awakened girl can use the skill a second time
  EXPECT_TRUE(someGirl->havenewskillcanuse(skill));
  BeanInstance::getInstance()->setVisitUserBean(make<UserBean>(make<GameData>()));
  EXPECT_TRUE(someGirl->havenewskillcanuse(skill));
}

TEST_F(OwnPlayer, MovesADressFromOneGirlToAnotherWithItsEffects) {
  data->staffList = {girl(chestnut, 1), girl(taro, 2)};
  const auto player = logIn();
  const auto first = player->girls.getStaff(1L), second = player->girls.getStaff(2L);
  const auto sailor = costume(TYPE_DRESS, 0), gown = costume(TYPE_DRESS, 1);
  const int undressed = first->getSpeed(false);
  player->wardrobe.changeClothes(first, sailor);
  player->wardrobe.changeClothes(second, gown);
  player->wardrobe.changeClothes(second, sailor);
  EXPECT_EQ(first->getClothesAnim(), -1);
  EXPECT_EQ(first->getSpeed(false), undressed);
  EXPECT_EQ(second->getClothesAnim(), C_DressDef::datas[0]->MonitorID);
  EXPECT_EQ(sailor->staffUid, 2);
  EXPECT_EQ(gown->staffUid, -1);

  player->wardrobe.removeClothes(second);
  EXPECT_EQ(second->bean->clothId, -1);
  EXPECT_EQ(sailor->staffUid, -1);
}

}  // namespace
}  // namespace game
