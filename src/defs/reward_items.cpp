// What the tables say of items. Each kind of item has its table; what has none is an article or only a kind.
#include "defs/costumes.h"
#include "defs/furniture.h"
#include "defs/item_types.h"
#include "defs/items.h"
#include "defs/kitchen.h"
#include "defs/reward_bean.h"
#include "defs/shops.h"
#include "defs/staff.h"
#include "defs/tasks.h"
#include "engine/values/numbers.h"

namespace game {

namespace {

constexpr int notForSale = 9999999;

struct ItemFacts {
  std::string name, desc;
  int quality = 0;
  int currency = -1;
  int price = notForSale;
};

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

ItemFacts kindOnly(int type) {
  const TypeBean& kind = *TypeDef::datas[type - 1];
  return {kind.Name, kind.Desc1};
}

ItemFacts articleOrKind(int type, int id) {
  const Ref<P_ArticleBean> article = P_Article::isArticle(type, id);
  if (!article) return kindOnly(type);
  const int price = article->Number == 0 ? 0 : article->Price / article->Number;  // of one piece
  return {article->Name, article->Desc, article->Quality, article->CurrencyType, price};
}

// Throws for an id that the table doesn't have.
ItemFacts itemFacts(int type, int id) {
  using namespace Statics;
  const bool points = type >= TYPE_RESTAURANT_EXP && type <= TYPE_FAMOUS_SCORE_EXPIRED;
  const bool plain = type <= TYPE_POPULARITY || type == TYPE_SP_CUSTOMER_FAVOR || points || type == TYPE_FLOWER;
  if (id < 0 || plain) return kindOnly(type);
  switch (type) {
    case TYPE_TABLE: return factsOf(F_TableDef::datas, id);
    case TYPE_CHAIR: return factsOf(F_ChairDef::datas, id);
    case TYPE_KITCHEN: return factsOf(F_KitchenDef::datas, id);
    case TYPE_CONTAINER: return factsOf(F_ContainerDef::datas, id);
    case TYPE_VENDING: return factsOf(F_VendingDef::datas, id);
    case TYPE_FLOOR: return factsOf(F_FloorDef::datas, id);
    case TYPE_WALL: return factsOf(F_WallDef::datas, id);
    case TYPE_DECO: return factsOf(F_DecoDef::datas, id);
    case TYPE_WALLDECO: return factsOf(F_WallDecoDef::datas, id);
    case TYPE_F_SECONDFLOOR:
      return id < F_SecondFloor::datas.size() ? factsOf(F_SecondFloor::datas, id) : kindOnly(type);
    case TYPE_SHELF: return factsOf(F_ShelfDef::datas, id);
    case TYPE_MONTHCARD: return factsOf(F_MonthCardDef::datas, id);
    case TYPE_VEHICLE: return factsOf(Order_Ride::datas, id);
    case TYPE_STORAGE_DISH:  // cooked dishes are priced by their star
    case TYPE_UNLOCK_DISH: return factsOf(MenuDef::datas, id);
    case TYPE_GIFT: {
      ItemFacts gift = factsOf(GiftDef::datas, id);
      gift.currency = gift.price = 0;
      return gift;
    }
    case TYPE_DRESS: return withoutQuality(factsOf(C_DressDef::datas, id));
    case TYPE_HEADWEAR: return withoutQuality(factsOf(C_HeadwearDef::datas, id));
    case TYPE_FACEWEAR: return withoutQuality(factsOf(C_FacewearDef::datas, id));
    case TYPE_STAFF: {
      const StaffDefBean& girl = *StaffDef::datas[id];
      return {girl.Name, girl.introduction};
    }
    case TYPE_STAFF_PIECE: return withoutPrice(factsOf(P_Chip::datas, id));
    case TYPE_GAME_PACKAGE: return factsOf(P_PackDef::datas, id);
    case TYPE_DISH_MATERIAL: return factsOf(M_MainIngreDef::datas, id);
    case TYPE_VIP: {  // VIP levels
      ItemFacts vip = kindOnly(type);
      const std::string level = " " + std::to_string(id + 1);
      vip.name += level;
      vip.desc += level;
      return vip;
    }
    case TYPE_F_OUTWALL: return factsOf(F_OutDeco::datas, id);
    case TYPE_STAFF_ROOM_ITEM: return withoutPrice(factsOf(C_RoomDef::datas, id));
    case TYPE_HEADRECT: return factsOf(P_FrameDef::datas, id);
    case TYPE_F_RAIL: return factsOf(F_RailDef::datas, id);
    case TYPE_F_CARPET: return id < F_CarpetDef::datas.size() ? factsOf(F_CarpetDef::datas, id) : kindOnly(type);
    case TYPE_ART: {
      ItemFacts art = articleOrKind(type, id);
      if (const auto piece = P_Collection::getCollection(id)) art.quality = piece->Quality;
      return art;
    }
    case TYPE_FUNCTION: return factsOf(F_FunctionDef::datas, id);
    default: return articleOrKind(type, id);
  }
}

ItemFacts factsOrNone(int type, int id) {
  ItemFacts facts;
  facts.name = facts.desc = "type=" + std::to_string(type) + " id=" + std::to_string(id);
  guarded([=] { return "item " + std::to_string(type) + "_" + std::to_string(id); },
          [&] { facts = itemFacts(type, id); });
  return facts;
}

}  // namespace

std::string RewardBean::getItemName(int type, int id) { return factsOrNone(type, id).name; }
std::string RewardBean::getItemDesc(int type, int id) { return factsOrNone(type, id).desc; }
int RewardBean::getItemQuality(int type, int id) { return type == 999 ? 5 : factsOrNone(type, id).quality; }
std::string RewardBean::getTypeName() const { return kindOnly(type).name; }

std::string RewardBean::getDescription() {
  std::string text;
  guarded("RewardBean::getDescription",
          [&] { text = getTypeName() + "概率：" + general(baseProb) + " 数量：" + std::to_string(getSum()); });
  return text;
}

int RewardBean::getPriceCurrency() const {
  return type == Statics::TYPE_STORAGE_DISH ? Statics::TYPE_COINS : factsOrNone(type, id).currency;
}

int RewardBean::getSinglePrice() const {
  if (type != Statics::TYPE_STORAGE_DISH) return factsOrNone(type, id).price;
  int price = notForSale;
  guarded("the price of a dish", [&] { price = MenuDef::datas[id]->Price[getItemStar() - 1]; });
  return price;
}

}  // namespace game
