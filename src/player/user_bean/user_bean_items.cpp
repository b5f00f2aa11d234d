// The player's items. Each is in one of two lists: that of the warehouse, which has a limit, or one without a limit.
#include "defs/numbers/pellix_static.h"
#include "defs/rows/items.h"
#include "engine/core/analytics.h"
#include "model/player/blocks/shop.h"
#include "model/player/blocks/storage.h"
#include "player/user_bean.h"

namespace game {

Ref<StorageItem> UserBean::addItem(int itemType, int itemId, int sum, bool isNew) {
  auto item = make<StorageItem>(itemType, itemId, sum);
  item->setNew(isNew);
  storage().addItem(item);
  return item;
}

static void countUse(int type, int id, int sum) {
  constexpr int bell = 22, bow = 23, lastExpBook = 4;
  const auto tell = [=](const std::string& what) { Analytics::event("use_" + what, "sum", std::to_string(sum)); };
  if (type == Statics::TYPE_CONSUMABLE || id == bell) return tell("bell");
  if (id == PellixStatic::ID_PERPROTY_COOK) return tell("chef_stones");
  if (id == bow) return tell("bow");
  if (type == Statics::TYPE_EXP_BOOK) return tell("exp_book_0");
  if (id >= 0 && id <= lastExpBook) return tell("exp_book_" + std::to_string(id));
  if (id == PellixStatic::ID_PERPROTY_SPEED) return tell("waiter_stones");
  if (id == PellixStatic::ID_PERPROTY_CHARM) return tell("promoter_stones");
  if (id == PellixStatic::ID_RESET_FREEPOINT) Analytics::event("use_retro_potion");
}

static bool isCurrency(int itemType) {
  constexpr std::array purse = {Statics::TYPE_COINS, Statics::TYPE_CRYSTALS, Statics::TYPE_FRIENDSHIP,
                                Statics::TYPE_FAMILY_MEDAL};
  return std::ranges::count(purse, itemType) != 0;
}

bool UserBean::subItem(int itemType, int itemId, int sum) {
  if (isCurrency(itemType)) {  // a list of materials can contain coins
    subCurrendy(itemType, sum);
    return true;
  }
  if (itemType == Statics::TYPE_MIC && itemId == PellixStatic::ID_MAGICSTORE)
    gameData->shopBlock->smeltFavorability += sum;  // each one spent raises the alchemist's favour
  countUse(itemType, itemId, sum);
  return storage().subItem(itemType, itemId, sum);
}

Ref<StorageItem> UserBean::getItem(int itemType, int itemId) const { return storage().getItem(itemType, itemId); }

int UserBean::getItemSum(int itemType, int itemId) const {
  const auto stack = getItem(itemType, itemId);
  return stack ? stack->getSum() : 0;
}

// ---- lists for the tabs of the warehouse

static ItemList joined(std::initializer_list<ItemList> lists) {
  ItemList all;
  for (const ItemList& list : lists) all.addAll(list);
  return all;
}

static ItemList warehouseItems(const GameDataStorageBlock& storage) {
  return joined({storage.storageItemList, storage.getNoLengthItemList(Statics::TYPE_CONSUMABLE)});
}

static bool belongsToTab(const StorageItem& item, int place) {
  const auto article = P_Article::isArticle(item.type, item.id);
  return article && article->Place == place;
}

static ItemList fightItems(const GameDataStorageBlock& storage) {
  constexpr int tabOfFights = 6;
  return joined({rowsWith(warehouseItems(storage), [](auto& item) { return belongsToTab(item, tabOfFights); }),
                 storage.getNoLengthItemList(Statics::TYPE_EXP_BOOK_FIGHT),
                 storage.getNoLengthItemList(Statics::TYPE_CATBOX)});
}

ItemList UserBean::getItems(int itemType) const {
  using namespace Statics;
  switch (itemType) {
    case TYPE_FLOWER:
    case TYPE_STAFF_PIECE:
    case TYPE_HEADRECT:
    case TYPE_FAMILY_MEDAL:
    case TYPE_MIC:
    case TYPE_EXP_BOOK_FIGHT: return storage().getNoLengthItemList(itemType);
    case TYPE_CONSUMABLE: return joined({storage().getNoLengthItemList(itemType), storage().getStorageList(itemType)});
    case TYPE_FIGHT: return fightItems(ownPlayer().storage());
    default: return storage().getStorageList(itemType);
  }
}

ItemList UserBean::getStorageExpteItem(const List<int>& types, int place) const {
  return rowsWith(warehouseItems(ownPlayer().storage()),
                  [&](auto& item) { return !types.contains(item.type) && !belongsToTab(item, place); });
}

}  // namespace game
