// Nobody can get rich only by buying and selling, whatever is made of the goods in between.
#include <map>

#include "defs/rows/activities.h"
#include "defs/rows/family.h"
#include "defs/rows/furniture.h"
#include "defs/rows/global.h"
#include "defs/rows/items.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/shops.h"
#include "defs/rules/formulas.h"
#include "defs/rules/furniture_traits.h"
#include "defs/rules/supplies.h"
#include "model/player/game_data.h"
#include "server/market/market.h"
#include "tests/unit/empty_tables.h"

namespace game::server {
namespace {

using namespace Statics;

// Runs for several VIP levels, as these give discounts.
class Prices : public WithShippedTables, public testing::WithParamInterface<int> {
 protected:
  using Kind = std::pair<int, int>;  // type and id
  static constexpr double kNotForSale = 1e12;

  void SetUp() override {
    for (const int type :
         {TYPE_TABLE, TYPE_CHAIR, TYPE_KITCHEN, TYPE_CONTAINER, TYPE_VENDING, TYPE_FLOOR, TYPE_WALL, TYPE_DECO,
          TYPE_WALLDECO, TYPE_F_SECONDFLOOR, TYPE_SHELF, TYPE_F_OUTWALL, TYPE_F_RAIL, TYPE_F_CARPET})
      for (const auto& row : GameData::getFurnitureDefList(type))
        if (row->salesType) sells(type, row->Id, row->CurrencyType, row->priceInSale(1));
    for (const auto& row : P_Article::datas)
      if (row->SalesType && row->Number > 0) sells(row->Type, row->ID, row->CurrencyType, row->Price, row->Number);
    for (const auto& row : MysticShopDef::datas)
      sells(row->type, row->ItemID, row->CurrencyType, row->priceFor(GetParam()), row->Number);
    for (const auto& row : MainIngreShopDef::datas)
      sells(TYPE_DISH_MATERIAL, row->ID, row->CurrencyType1,
            Supplies::priceForVip(row->Number * row->Price1, GetParam()), row->Number);
    for (const int type : {TYPE_STORAGE_DISH, TYPE_DISH_MATERIAL, TYPE_BUILDMATERIAL})
      for (const int id : idsOf(type)) {
        constexpr int pieces = 1000;  // the tax of a single one would be rounded off
        const int percentAsked = GlobalDef::getValue("SERVER_NEIGHBOURS_ASK_VALUE");
        sells(type, id, TYPE_COINS, Trade::basePrice(type, id) * percentAsked, 100);
        sells(type, id, TYPE_COINS, Trade::withTax(Trade::taxRate(), market::suppliersLowestPrice(type, id), pieces),
              pieces);
      }
    for (const auto& swap : ActivityRewardDef::datas)
      if (swap->Times == 0 && swap->Costs != "null")
        for (const auto& goods : countedRewards(swap->Rewards))
          sells(goods->type, goods->id, TYPE_COINS, costOf(countedRewards(swap->Costs)), goods->getItemSum());
    brewAll();
  }

  void sells(int type, int id, int currency, double price, int count = 1) {
    if (currency == TYPE_CRYSTALS) price *= FormulaHandle::crystalToCoins(1);
    if (currency != TYPE_COINS && currency != TYPE_CRYSTALS) return;  // other currencies are earned by playing
    double& least = costs_.try_emplace({type, id}, kNotForSale).first->second;
    least = std::min(least, price / count);
  }

  // Adds the products of all recipes. They may be ingredients of further recipes, so this is repeated.
  void brewAll() {
    for (int i = 0; i < RecipeDef::datas.size(); ++i)
      for (const auto& recipe : RecipeDef::datas)
        for (const auto& made : recipe->rewards)
          sells(made->type, made->id, TYPE_COINS, costOf(recipe->formulaReward), made->getItemSum());
  }

  double costOf(int type, int id) const {
    if (type == TYPE_COINS) return 1;
    const auto found = costs_.find({type, id});
    return found == costs_.end() ? kNotForSale : found->second;
  }
  double costOf(const RewardList& items) const {
    double cost = 0;
    for (const auto& item : items) cost += costOf(item->type, item->id) * item->getItemSum();
    return cost;
  }

  // The highest price that anybody pays for one piece.
  double worthOf(int type, int id) const {
    if (type == TYPE_COINS) return 1;
    if (type == TYPE_CRYSTALS) return FormulaHandle::crystalToCoins(1);
    if (isFurniture(type)) return GameData::getFurnitureDef(type, id)->sellingPrice();
    return std::max(sellingPriceOf(type, id), market::neighboursBid(type, id, GetParam()));
  }
  double worthOf(const P_PackDefBean& package) const {
    double all = 0, best = 0;
    for (const auto& item : package.rewards) {
      const double worth = worthOf(item->type, item->id) * item->getItemSum();
      all += worth;
      best = std::max(best, worth);
    }
    return package.ObtainType == P_PackDefBean::TYPE_OBTAINALL ? all : best;
  }

  std::map<Kind, double> costs_;
};

TEST_P(Prices, NothingSellsForMoreThanItCosts) {
  ASSERT_GT(costs_.size(), 200u);
  for (const auto& [kind, cost] : costs_)
    EXPECT_LE(worthOf(kind.first, kind.second), cost) << RewardBean::getItemName(kind.first, kind.second);
  for (const auto& offer : DiscountPackageDef::datas) {
    if (offer->CurrencyType == TYPE_FRIENDSHIP) continue;
    const int coinsEach = offer->CurrencyType == TYPE_CRYSTALS ? FormulaHandle::crystalToCoins(1) : 1;
    EXPECT_LE(worthOf(*P_PackDef::datas[offer->ItemID]), offer->priceOf(1) * coinsEach) << offer->Name;
  }
}

// Whoever keeps the price that the market's dialogs suggest finds somebody to trade with, also without other players.
TEST_P(Prices, NeighboursTradeAtTheSuggestedPrice) {
  for (const int type : {TYPE_STORAGE_DISH, TYPE_DISH_MATERIAL, TYPE_BUILDMATERIAL})
    for (const int id : idsOf(type)) {
      EXPECT_LE(Trade::suggestedPrice(type, id, GetParam()), market::neighboursBid(type, id, GetParam()));
      EXPECT_GE(Trade::basePrice(type, id), market::suppliersLowestPrice(type, id));
    }
}

// The family's bank gives medals for donations, and the family's shop sells things for medals.
TEST_P(Prices, MedalsBuyNoMoreThanWasDonatedForThem) {
  constexpr int million = 1'000'000;
  double medal = double(million) / FamilyRules::gainFromMoney(TYPE_COINS, million).medals;
  const Fm_ContributionBean& terms = *Fm_Contribution::datas.first();
  for (const auto& [kind, medals] : {std::pair{terms.plainMaterials, FamilyRules::medalsForPlain},
                                     {terms.fineMaterials, FamilyRules::medalsForFine}})
    for (const auto& gift : terms.gifts(kind)) medal = std::min(medal, costOf(gift->type, gift->id) / medals);
  for (const auto& row : Fm_PShopDef::datas)
    EXPECT_LE(worthOf(row->ItemType, row->ItemID) * row->ItemNumber, medal * row->Price) << row->Name;
  for (const auto& row : Fm_ShopDef::datas)
    EXPECT_LE(worthOf(row->Type, row->ItemId) * row->Number, medal * row->price) << row->Name;
}

INSTANTIATE_TEST_SUITE_P(Vip, Prices, testing::Values(0, 20));

}  // namespace
}  // namespace game::server
