// Shelves, ingredients and upgrades on the server: prices, and what the server refuses to a manipulated game.
#include "defs/rules/supplies.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/shops.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/material_shop.h"
#include "model/player/blocks/storage.h"
#include "protocol/ingredients.h"
#include "protocol/kitchen.h"
#include "protocol/shop.h"
#include "protocol/storage.h"
#include "server/service/service.h"
#include "tests/unit/with_server.h"

namespace game::server {

class ServerSupplies : public WithServer {
 protected:
  static constexpr int cake = 0, flour = 0, lemons = 9;

  template <class Asked>
  int move(int dishId, int sum) {
    const auto request = make<Asked>();
    request->dishId = dishId;
    request->sum = sum;
    return server->answerAs(userId, request)->code;
  }
  template <class Asked>
  int aboutSlot(int itemId) {
    const auto request = make<Asked>();
    request->itemId = itemId;
    return server->answerAs(userId, request)->code;
  }
  template <class Asked>
  int send() {
    return server->answerAs(userId, make<Asked>())->code;
  }
  Ref<GameData> data() { return server->dataOf(userId); }

  int userId = 0;
};

TEST_F(ServerSupplies, DishesAreMovedOnlyIfStockAndRoomSuffice) {
  constexpr int tooFew = X10903Response::ERROR_NOT_ENOUGH;
  userId = prepared("new");
  server->change(userId, [](Account& account) {
    account.storage().getStorageDish(cake)->sum = 10;
    account.storage().getStorageDish(cake)->shinningDishSum = 8;
    account.storage().addShelfDish(cake, roomInCabinets(account) + tablesOf(account) - 4);
    account.storage().getMaterial(flour)->sum += int(roomFor(account, Statics::TYPE_DISH_MATERIAL));
  });
  for (const auto& [dishId, sum, code] : {std::tuple{cake, 5, Response::ERROR_NO_CONTAINER_SPACE},
                                          {cake, -1, Response::FAILED},
                                          {999, 1, tooFew},
                                          {cake, 0, Response::SUCCESS},
                                          {cake, 4, Response::SUCCESS},
                                          {cake, 1, Response::ERROR_NO_CONTAINER_SPACE}})
    EXPECT_EQ(move<X10903Request>(dishId, sum), code) << sum << " of " << dishId;
  EXPECT_EQ(data()->storageBlock->getStorageDish(cake)->shinningDishSum, 6);

  EXPECT_EQ(move<X10904Request>(cake, 5), Response::ERROR_NO_STORAGE_SPACE) << "the warehouse has room for only four";
  EXPECT_EQ(move<X10904Request>(cake, -5), Response::FAILED);
  EXPECT_EQ(move<X10905Request>(cake, -5), Response::FAILED);
  EXPECT_EQ(move<X10905Request>(cake, 999), Response::FAILED);
  server->change(userId, [](Account& account) { account.storage().getShelfDish(cake)->shinningDishSum = 3; });
  EXPECT_EQ(move<X10904Request>(cake, 4), Response::SUCCESS);
  EXPECT_EQ(data()->storageBlock->getStorageDish(cake)->sum, 10);
  EXPECT_EQ(data()->storageBlock->getStorageDish(cake)->shinningDishSum, 6 + 3);
}

TEST_F(ServerSupplies, PricesAndSalesStayWithinTheirRules) {
  userId = prepared("new");
  const auto price = make<X10910Request>();
  for (const auto& [asked, kept] : {std::pair{0.5f, 0.5f}, {1.234f, 1.2f}, {2.1f, 1.2f}, {0.f, 1.2f}, {NAN, 1.2f}}) {
    price->percent = asked;
    server->answerAs(userId, price);
    EXPECT_EQ(data()->dishPricePercent, kept) << asked;
  }
  const auto twice = make<ImmediatelySellStorageDishRequest>();
  for (int i = 0; i < 2; ++i) twice->dishUids.add(data()->storageBlock->getStorageDish(cake)->uid);
  EXPECT_EQ(server->answerAs(userId, twice)->code, Response::FAILED);
  EXPECT_TRUE(data()->storageBlock->getStorageDish(cake));
  server->change(userId, [](Account& account) { account.data->getMenu(cake)->star = Menu::MAX_STAR; });
  const int64_t coins = data()->userData->coinsPro, portions = data()->storageBlock->getStorageDish(cake)->sum;
  twice->dishUids.removeAt(0);
  EXPECT_EQ(server->answerAs(userId, twice)->code, Response::SUCCESS);
  EXPECT_EQ(data()->userData->coinsPro - coins, portions * MenuDef::datas[cake]->Price[0])
      << "dishes sell at the price of the market";

  const auto recipe = make<X11103Request>();
  recipe->menuId = 26;
  EXPECT_EQ(server->answerAs(userId, recipe)->code, Response::FAILED) << "this recipe is unlocked by a level";
}

TEST_F(ServerSupplies, AnIngredientIsSoldOnceAndOnlyIfThereIsRoom) {
  userId = prepared("new");
  EXPECT_EQ(aboutSlot<X10602Request>(lemons), X10602Response::ERROR_ITEM_ISLOCK);
  EXPECT_EQ(aboutSlot<X10602Request>(-1), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(aboutSlot<X10604Request>(flour), X10604Response::ERROR_COOLDOWN_IS_OVER);
  EXPECT_EQ(aboutSlot<X10602Request>(flour), Response::SUCCESS);
  restart();
  EXPECT_EQ(aboutSlot<X10602Request>(flour), X10602Response::ERROR_COOLDOWN_NOT_OVER);

  setTime(kStart + 4 * kMinute);
  server->change(userId, [](Account& account) {
    account.storage().getMaterial(flour)->sum += int(roomFor(account, Statics::TYPE_DISH_MATERIAL)) - 9;
  });
  const int64_t coins = data()->userData->coinsPro;
  EXPECT_EQ(aboutSlot<X10602Request>(flour), Response::ERROR_NO_STORAGE_SPACE);
  EXPECT_EQ(data()->userData->coinsPro, coins);
}

TEST_F(ServerSupplies, AnUpgradeTakesItsMaterialsOnce) {
  userId = prepared("new");
  EXPECT_EQ(send<X10603Request>(), X10603Response::ERROR_LOW_LEVEL);
  EXPECT_EQ(send<X10801Request>(), Response::FAILED);
  server->change(userId, [](Account& account) { grant(account, {experience(2000), coins(9000)}); });
  EXPECT_EQ(send<X10603Request>(), Response::ERROR_NO_ENOUGH_ITEMS);
  EXPECT_EQ(send<X10801Request>(), Response::ERROR_NO_ENOUGH_ITEMS);
  const auto free = make<X10606Request>();
  free->agreedCrystals = 0;
  EXPECT_EQ(server->answerAs(userId, free)->code, Response::FAILED) << "the screen showed that nothing was missing";
  EXPECT_EQ(send<X10606Request>(), Response::SUCCESS);
  EXPECT_EQ(send<X10606Request>(), Response::FAILED);
  EXPECT_EQ(send<X10603Request>(), Response::SUCCESS);
  EXPECT_EQ(send<X10603Request>(), Response::ERROR_NO_ENOUGH_ITEMS);

  userId = prepared("rich");
  EXPECT_EQ(send<X10603Request>(), X10603Response::ERROR_NO_NEXT_LEVEL);
  for (const int code : {send<X10606Request>(), send<X10801Request>(), send<X10805Request>(), send<X10806Request>()})
    EXPECT_EQ(code, Response::ERROR_OUT_OF_LIMIT);
  const auto slot = data()->matshopBlock->getMatShopItem_ById(flour);
  const auto buy = make<X10602Request>();
  EXPECT_EQ(ask<X10602Response>(userId, buy)->price, slot->price * 8 / 10) << "at VIP level 20";
}

TEST_F(ServerSupplies, DiscountsAndPricesOfMissingMaterialsAreRounded) {
  for (const auto& [price, vip, paid] : {std::tuple{101, 10, 101}, {101, 11, 99}, {101, 20, 81}})
    EXPECT_EQ(Supplies::priceForVip(price, vip), paid);
  const auto planks = make<RewardBean>(Statics::TYPE_BUILDMATERIAL, 15, 9);  // 1200 coins for each
  for (const auto& [missing, crystals] : {std::pair{-1, 0}, {4, 4}, {5, 6}})
    EXPECT_EQ(Supplies::crystalsFor(*planks, missing), crystals);
  for (const auto& [crystals, price] : {std::pair{0, 0}, {6, 8}, {1000, 500}})
    EXPECT_EQ(Supplies::makeUpPrice(crystals), price);
}

TEST_F(ServerSupplies, TheShopSellsEveryIngredientSoonAfterADishNeedsIt) {
  for (const auto& dish : MenuDef::datas) {
    if (dish->UnlockType != MenuDef::UNLOCK_TYPE_LEVEL) continue;
    for (const auto& ingredient : dish->materials) {
      const int shopLevel = MainIngreShopDef::unlockLv(ingredient->id);
      EXPECT_LE(MainIngreCommodityDef::datas[shopLevel - 1]->UnlockLv, dish->UnlockId + 1) << dish->Name;
    }
  }
}

}  // namespace game::server
