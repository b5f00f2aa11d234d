// Looks up items in the tables. Most types have a table of their own. The others are articles, or only a type, such as
// coins.
#include <optional>

#include "common/logger.h"
#include "defs/numbers/item_types.h"
#include "defs/reward_bean.h"
#include "defs/rows/costumes.h"
#include "defs/rows/items.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/shops.h"
#include "defs/rows/staff.h"
#include "defs/rows/tasks.h"
#include "defs/rules/furniture_traits.h"
#include "engine/values/numbers.h"

namespace game {

namespace {

struct ItemCost {
  int currency = -1;
  int price = 9'999'999;  // means: not for sale
};

struct ItemFacts {
  std::string name, desc;
  int quality = 0;
  ItemCost cost;
};

template <class Row>
ItemFacts factsOf(const Rows<Row>& table, int id) {
  const Row& row = *table[id];
  ItemFacts facts{row.Name, row.Desc};
  if constexpr (requires { row.Quality; }) facts.quality = row.Quality;
  if constexpr (requires { row.CurrencyType; }) facts.cost = {row.CurrencyType, row.Price};
  return facts;
}

// None if the type has no table of its own. Throws if the table doesn't have the id.
std::optional<ItemFacts> factsInOwnTable(int type, int id) {
  using namespace Statics;
  if (const FurnitureTraits* traits = traitsOf(type); traits && type != TYPE_THEME_ROBOT)
    return factsOf(traits->designs, id);
  switch (type) {
    case TYPE_VEHICLE: return factsOf(Order_Ride::datas, id);
    case TYPE_STORAGE_DISH:
    case TYPE_UNLOCK_DISH: return factsOf(MenuDef::datas, id);
    case TYPE_EXP_BOOK:
    case TYPE_POTION:
    case TYPE_EXP_BOOK_FIGHT: return factsOf(P_Article::datas, id);
    case TYPE_GIFT: return factsOf(GiftDef::datas, id);
    case TYPE_DRESS: return factsOf(C_DressDef::datas, id);
    case TYPE_HEADWEAR: return factsOf(C_HeadwearDef::datas, id);
    case TYPE_FACEWEAR: return factsOf(C_FacewearDef::datas, id);
    case TYPE_STAFF: return ItemFacts{StaffDef::datas[id]->Name, StaffDef::datas[id]->简介};
    case TYPE_STAFF_PIECE: return factsOf(P_Chip::datas, id);
    case TYPE_GAME_PACKAGE: return factsOf(P_PackDef::datas, id);
    case TYPE_DISH_MATERIAL: return factsOf(M_MainIngreDef::datas, id);
    case TYPE_STAFF_ROOM_ITEM: return factsOf(C_RoomDef::datas, id);
    case TYPE_HEADRECT: return factsOf(P_FrameDef::datas, id);
    default: return std::nullopt;
  }
}

// Whether it is a type like currencies and points, for which the id has no meaning.
bool isOnlyAKind(int type) {
  using namespace Statics;
  const bool currency = type >= TYPE_COINS && type <= TYPE_POPULARITY;
  const bool points = type >= TYPE_RESTAURANT_EXP && type <= TYPE_FAMOUS_SCORE_EXPIRED;
  return currency || points || type == TYPE_SP_CUSTOMER_FAVOR || type == TYPE_FLOWER;
}

// Whether it is a carpet that our tables don't have. The server may have newer tables.
bool isUnknownCarpet(int type, int id) { return type == Statics::TYPE_F_CARPET && id >= F_CarpetDef::datas.size(); }
bool isUnknownUpstairs(int type, int id) {
  return type == Statics::TYPE_F_SECONDFLOOR && id >= F_SecondFloor::datas.size();
}

ItemFacts factsOfKind(int type) {
  const TypeBean& kind = *TypeDef::datas[type - 1];
  return {kind.Name, kind.Desc1};
}

ItemFacts factsOfItem(int type, int id) {
  if (id < 0 || isOnlyAKind(type) || isUnknownCarpet(type, id) || isUnknownUpstairs(type, id)) return factsOfKind(type);
  if (const auto facts = factsInOwnTable(type, id)) return *facts;
  const auto article = P_Article::isArticle(type, id);
  return article ? ItemFacts{article->Name, article->Desc} : factsOfKind(type);
}

int qualityOfItem(int type, int id) {
  using namespace Statics;
  constexpr int inviteReward = 999, bestQuality = 5;
  if (id < 0) return 0;
  switch (type) {
    case TYPE_STORAGE_DISH:
    case TYPE_UNLOCK_DISH: return 0;
    case TYPE_STAFF_PIECE: return id < P_Chip::datas.size() ? P_Chip::datas[id]->Quality : 0;
    case TYPE_VEHICLE:
    case TYPE_GIFT:
    case TYPE_GAME_PACKAGE:
    case TYPE_DISH_MATERIAL:
    case TYPE_STAFF_ROOM_ITEM:
    case TYPE_HEADRECT: return factsInOwnTable(type, id)->quality;
    case TYPE_ART: return P_Collection::getCollection(id)->Quality;
    case inviteReward: return bestQuality;
  }
  const auto article = P_Article::isArticle(type, id);
  return article ? article->Quality : 0;
}

ItemCost costOfArticle(int type, int id) {
  const auto article = P_Article::isArticle(type, id);
  if (!article) return {};
  return {article->CurrencyType, article->Number == 0 ? 0 : article->Price / article->Number};
}

// The price of one piece. Not for cooked dishes, whose price depends on their star.
ItemCost costOfItem(int type, int id) {
  using namespace Statics;
  if (isOnlyAKind(type) || isUnknownCarpet(type, id)) return {};
  switch (type) {
    case TYPE_STAFF:
    case TYPE_STAFF_PIECE:
    case TYPE_UNLOCK_DISH:
    case TYPE_VIP: return {};
    case TYPE_GIFT: return {0, 0};
    case TYPE_STAFF_ROOM_ITEM:
    case TYPE_EXP_BOOK_FIGHT: return costOfArticle(type, id);
  }
  const auto facts = factsInOwnTable(type, id);
  return facts ? facts->cost : costOfArticle(type, id);
}

std::string unknownItem(int type, int id) { return "type=" + std::to_string(type) + " id=" + std::to_string(id); }

// If the tables don't know the item, this is logged, and the screen that shows it gets `otherwise`.
template <class Value, class Lookup>
Value lookedUp(int type, int id, Value otherwise, Lookup lookup) {
  guarded([=] { return "item " + unknownItem(type, id); }, [&] { otherwise = lookup(); });
  return otherwise;
}

}  // namespace

std::string RewardBean::getItemName(int type, int id) {
  return lookedUp(type, id, unknownItem(type, id), [=] { return factsOfItem(type, id).name; });
}

std::string RewardBean::getItemDesc(int type, int id) {
  return lookedUp(type, id, unknownItem(type, id),
                  [=] { return (type == Statics::TYPE_GASHAPON ? factsOfKind(type) : factsOfItem(type, id)).desc; });
}

int RewardBean::getItemQuality(int type, int id) {
  return lookedUp(type, id, 0, [=] { return qualityOfItem(type, id); });
}

std::string RewardBean::getTypeName() const { return factsOfKind(type).name; }

std::string RewardBean::getDescription() {
  try {
    return getTypeName() + "概率：" + general(baseProb) + " 数量：" + std::to_string(getSum());
  } catch (const Failure& failure) {
    Logger::Log(failure.what());  // the text was only wanted for the log
    return "";
  }
}

int RewardBean::getPriceCurrency() const {
  if (type == Statics::TYPE_STORAGE_DISH) return Statics::TYPE_COINS;
  return lookedUp(type, id, ItemCost().currency, [&] { return costOfItem(type, id).currency; });
}

int RewardBean::getSinglePrice() const {
  return lookedUp(type, id, ItemCost().price, [&] {
    return type == Statics::TYPE_STORAGE_DISH ? MenuDef::datas[id]->Price[getItemStar() - 1]
                                              : costOfItem(type, id).price;
  });
}

}  // namespace game
