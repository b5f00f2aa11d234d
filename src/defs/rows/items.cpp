/*
 * Prepares the rows of warehouse items, finds articles and works out what one piece brings when
 * sold. Reading a row turns its texts into lists; once the articles are loaded, those of four
 * types are also gathered in tables of their own. For a sale, the type picks the table, and the
 * unit price of the row found there goes through `FormulaHandle`.
 */
#include "defs/rows/items.h"

#include <algorithm>

#include "defs/numbers/item_types.h"
#include "defs/rows/costumes.h"
#include "defs/rules/formulas.h"
#include "engine/values/texts.h"

namespace game {

// Ignores outer blanks and case, so " NULL " counts too. The `unsigned char` matters:
// `std::tolower` is undefined for negative values, which bytes of UTF-8 text can have in a plain
// `char`.
static bool saysNull(const std::string& cell) {
  return std::ranges::equal(trimmed(cell), std::string_view("null"), {},
                            [](unsigned char c) { return std::tolower(c); });
}

// Other types keep `addProperty` empty, so `getProperty` gives 0 for them.
void P_ArticleBean::onRead() {
  if (Type == Statics::TYPE_POTION && !saysNull(effect2)) addProperty = wholeNumbers(effect2);
}

int P_ArticleBean::getProperty(STAFF_PROPERTYPE kind) const {
  if (kind == STAFF_PROPERTYPE::unknow) return 0;
  // Place 2 serves every kind that isn't named here. With {20, 5, 10}, cook gives 20, speed 5 and
  // another kind 10; a list that is too short gives 0.
  int place = 2;
  if (kind == STAFF_PROPERTYPE::cook) place = 0;
  if (kind == STAFF_PROPERTYPE::speed) place = 1;
  return place < addProperty.size() ? addProperty[place] : 0;
}

void P_Article::onLoaded() {
  const auto ofKind = [](int kind) { return [=](auto& row) { return row.Type == kind; }; };
  refill(datas_flower, datas, ofKind(Statics::TYPE_FLOWER));
  refill(datas_expbook, datas, ofKind(Statics::TYPE_EXP_BOOK));
  refill(datas_potion, datas, ofKind(Statics::TYPE_POTION));
  refill(datas_build, datas, ofKind(Statics::TYPE_BUILDMATERIAL));
}

// The row at index `id` counts only if both its type and its id match; otherwise the whole table
// is searched. Callers must expect null.
Ref<P_ArticleBean> P_Article::isArticle(int type, int id) {
  const auto isIt = [=](auto& row) { return row.Type == type && row.ID == id; };
  if (id >= 0 && id < datas.size() && isIt(*datas[id])) return datas[id];  // an article's id is usually its index
  return firstRow(datas, isIt);
}

// An unknown article counts as one that takes up room.
int P_Article::isArticleNeedStorage(int type, int id) {
  const auto article = isArticle(type, id);
  return article ? article->Storage : 1;
}

Ref<P_ChipBean> P_Chip::getChip(int staffId) {
  return firstRow(datas, [=](auto& row) { return row.StaffID == staffId; });
}
std::string P_Chip::getChipName(int staffId) {
  const auto chip = getChip(staffId);
  return chip ? chip->Name : "- ? -";
}

void P_PackDefBean::onRead() {
  rewards = RewardBean::decodeList(effectString);
  // A weight text without "|" leaves `rewardsWeight` empty, so check its size before pairing it
  // with `rewards`.
  if (rewardWeight.find('|') != std::string::npos) rewardsWeight = wholeNumbers(rewardWeight);
}

// ---- selling

bool isOutsideWarehouse(int type) {
  switch (type) {
    case Statics::TYPE_FLOWER:
    case Statics::TYPE_STAFF_PIECE:
    case Statics::TYPE_HEADRECT:
    case Statics::TYPE_FAMILY_MEDAL:
    case Statics::TYPE_MIC: return true;
    default: return false;
  }
}

template <class Row>
static int priceWhenSold(const Ref<Row>& row) {
  if (!row) return 0;
  int price = row->Price;
  // 105 coins for 10 pieces make 10 each, as the division drops the rest. A `Number` of 0 gives 0
  // instead of dividing by zero. `if constexpr` lets rows that aren't articles do without a
  // `Number`.
  if constexpr (std::is_base_of_v<P_ArticleBean, Row>) price = row->Number ? row->Price / row->Number : 0;
  return FormulaHandle::getItemSellPrice(row->CurrencyType, price);
}

int sellingPriceOf(int type, int id) {
  // Must come first: the default case below would find a flower among the articles and give it a
  // price.
  if (isOutsideWarehouse(type)) return 0;
  switch (type) {
    case Statics::TYPE_DRESS: return priceWhenSold(rowById(C_DressDef::datas, id));
    case Statics::TYPE_HEADWEAR: return priceWhenSold(rowById(C_HeadwearDef::datas, id));
    case Statics::TYPE_FACEWEAR: return priceWhenSold(rowById(C_FacewearDef::datas, id));
    case Statics::TYPE_STAFF_ROOM_ITEM: return priceWhenSold(rowById(C_RoomDef::datas, id));
    case Statics::TYPE_GAME_PACKAGE: return priceWhenSold(P_PackDef::getIdBean(id));
    default: return priceWhenSold(P_Article::isArticle(type, id));
  }
}

}  // namespace game
