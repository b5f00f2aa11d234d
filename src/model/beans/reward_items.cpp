// What the tables say of items. Each kind of item has its table; what has none is an article or only a kind.
#include "defs/costumes.h"
#include "defs/furniture.h"
#include "defs/items.h"
#include "defs/kitchen.h"
#include "defs/shops.h"
#include "defs/staff.h"
#include "defs/tasks.h"
#include "engine/values/numbers.h"
#include "model/beans/reward_bean.h"

namespace game {

namespace {

// Price of whatever has no price of its own. It goes with currency -1, and both stay in place when
// a lookup fails.
constexpr int notForSale = 9999999;

struct ItemFacts {
  std::string name, desc;
  int quality = 0;
  int currency = -1;
  int price = notForSale;
};

// Copies one row into the common form. The `requires` tests are settled at compile time, so one
// template serves tables with and without these columns; a missing column leaves the default. A
// row type with `CurrencyType` must also have a `Price` that fits an int, or this doesn't compile.
template <class Row>
ItemFacts factsOf(const Rows<Row>& table, int id) {
  const Row& row = *table[id];
  ItemFacts facts{row.Name, row.Desc};
  if constexpr (requires { row.Quality; }) facts.quality = row.Quality;
  if constexpr (requires { row.CurrencyType; }) {
    facts.currency = row.CurrencyType;
    facts.price = row.Price;
  }
  return facts;
}

ItemFacts withoutQuality(ItemFacts facts) {
  facts.quality = 0;
  return facts;
}

ItemFacts withoutPrice(ItemFacts facts) {
  facts.currency = -1;
  facts.price = notForSale;
  return facts;
}

// Type codes count from 1 and rows from 0, so type 6 reads row 5. Quality, currency and price keep
// their defaults.
ItemFacts kindOnly(int type) {
  const TypeBean& kind = *TypeDef::datas[type - 1];
  return {kind.Name, kind.Desc1};
}

ItemFacts articleOrKind(int type, int id) {
  const Ref<P_ArticleBean> article = P_Article::isArticle(type, id);
  if (!article) return kindOnly(type);
  // Whole-number division drops the rest: 100 for 3 pieces gives 33. A `Number` of 0 gives price
  // 0, as dividing by it would be undefined.
  const int price = article->Number == 0 ? 0 : article->Price / article->Number;  // of one piece
  return {article->Name, article->Desc, article->Quality, article->CurrencyType, price};
}

// Throws for an id that the table doesn't have.
ItemFacts itemFacts(int type, int id) {
  // These types are described by their kind alone, whatever the id. A negative id takes the same
  // way for every type, so it never reaches a table below.
  const bool plain = type <= 5 || type == 20 || (type >= 22 && type <= 27) || type == 30;  // coins, points, flowers
  if (id < 0 || plain) return kindOnly(type);
  switch (type) {
    case 6: return factsOf(F_TableDef::datas, id);
    case 7: return factsOf(F_ChairDef::datas, id);
    case 8: return factsOf(F_KitchenDef::datas, id);
    case 9: return factsOf(F_ContainerDef::datas, id);
    case 10: return factsOf(F_VendingDef::datas, id);
    case 11: return factsOf(F_FloorDef::datas, id);
    case 12: return factsOf(F_WallDef::datas, id);
    case 13: return factsOf(F_DecoDef::datas, id);
    case 14: return factsOf(F_WallDecoDef::datas, id);
    // An id past the end falls back to the kind here, while most other tables are asked directly
    // and throw.
    case 15: return id < F_SecondFloor::datas.size() ? factsOf(F_SecondFloor::datas, id) : kindOnly(type);
    case 17: return factsOf(F_ShelfDef::datas, id);
    case 18: return factsOf(F_MonthCardDef::datas, id);
    case 19: return factsOf(Order_Ride::datas, id);
    case 21:  // cooked dishes are priced by their star
    case 41: return factsOf(MenuDef::datas, id);
    case 32: {
      ItemFacts gift = factsOf(GiftDef::datas, id);
      // Gifts report 0 for both, in place of -1 and `notForSale`.
      gift.currency = gift.price = 0;
      return gift;
    }
    case 33: return withoutQuality(factsOf(C_DressDef::datas, id));
    case 34: return withoutQuality(factsOf(C_HeadwearDef::datas, id));
    case 35: return withoutQuality(factsOf(C_FacewearDef::datas, id));
    case 36: {
      const StaffDefBean& girl = *StaffDef::datas[id];
      return {girl.Name, girl.introduction};
    }
    case 37: return withoutPrice(factsOf(P_Chip::datas, id));
    case 39: return factsOf(P_PackDef::datas, id);
    case 42: return factsOf(M_MainIngreDef::datas, id);
    case 44: {  // VIP levels
      ItemFacts vip = kindOnly(type);
      // Ids count from 0 but levels from 1: id 0 adds " 1" to the name and the description.
      const std::string level = " " + std::to_string(id + 1);
      vip.name += level;
      vip.desc += level;
      return vip;
    }
    case 55: return factsOf(F_OutDeco::datas, id);
    case 65: return withoutPrice(factsOf(C_RoomDef::datas, id));
    case 69: return factsOf(P_FrameDef::datas, id);
    case 70: return factsOf(F_RailDef::datas, id);
    case 76: return id < F_CarpetDef::datas.size() ? factsOf(F_CarpetDef::datas, id) : kindOnly(type);
    case 81: {
      ItemFacts art = articleOrKind(type, id);
      // The collection's quality wins over the article's; name, text and price stay as the article
      // or the kind gave them.
      if (const auto piece = P_Collection::getCollection(id)) art.quality = piece->Quality;
      return art;
    }
    case 83: return factsOf(F_FunctionDef::datas, id);
    default: return articleOrKind(type, id);
  }
}

ItemFacts factsOrNone(int type, int id) {
  ItemFacts facts;
  // Set before the lookup, so that a failure leaves a readable text such as "type=6 id=999".
  // `facts` is replaced only after `itemFacts` has returned, so it is never half filled.
  facts.name = facts.desc = "type=" + std::to_string(type) + " id=" + std::to_string(id);
  guarded([=] { return "item " + std::to_string(type) + "_" + std::to_string(id); },
          [&] { facts = itemFacts(type, id); });
  return facts;
}

}  // namespace

std::string RewardBean::getItemName(int type, int id) { return factsOrNone(type, id).name; }
std::string RewardBean::getItemDesc(int type, int id) { return factsOrNone(type, id).desc; }
// Type 999 has a fixed quality and skips the lookup.
int RewardBean::getItemQuality(int type, int id) { return type == 999 ? 5 : factsOrNone(type, id).quality; }
std::string RewardBean::getTypeName() const { return kindOnly(type).name; }

std::string RewardBean::getDescription() {
  std::string text;
  // The text is assigned in one step at the end, so it stays empty if any part of it fails.
  guarded("RewardBean::getDescription",
          [&] { text = getTypeName() + "概率：" + general(baseProb) + " 数量：" + std::to_string(getSum()); });
  return text;
}

// Dishes have a fixed currency, since their price comes from the star list in `getSinglePrice`.
// Both methods must single out the same type.
int RewardBean::getPriceCurrency() const { return type == 21 ? 1 : factsOrNone(type, id).currency; }

int RewardBean::getSinglePrice() const {
  if (type != 21) return factsOrNone(type, id).price;
  int price = notForSale;
  // Stars count from 1 and the list from 0: a dish with three stars costs `Price[2]`. If the row
  // or the star can't be read, the price stays `notForSale`.
  guarded("the price of a dish", [&] { price = MenuDef::datas[id]->Price[getItemStar() - 1]; });
  return price;
}

}  // namespace game
