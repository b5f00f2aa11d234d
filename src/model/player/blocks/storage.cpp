#include "model/player/blocks/storage.h"

#include "common/logger.h"
#include "defs/numbers/item_types.h"
#include "defs/numbers/monitors.h"
#include "defs/rows/kitchen.h"
#include "engine/core/log.h"
#include "model/beans/lists.h"

namespace game {

namespace {

using ItemList = List<Ref<StorageItem>>;

template <class Item>
Ref<Item> stackOf(const List<Ref<Item>>& stacks, int id) {
  return firstRow(stacks, [=](auto& stack) { return stack.id == id; });
}

Ref<StorageItem> itemIn(const ItemList& items, int type, int id) {
  return firstRow(items, [=](auto& item) { return item.type == type && item.id == id; });
}

ItemList itemsOfType(const ItemList& items, int type) {
  return rowsWith(items, [=](auto& item) { return item.type == type; });
}

bool takeFrom(ItemList& items, int type, int id, int sum) {
  const auto stack =
      firstRow(items, [=](auto& item) { return item.type == type && item.id == id && item.getSum() >= sum; });
  if (stack) stack->subSum(sum);
  removeAllWith(items, [](auto& item) { return item.getSum() < 1; });
  return bool(stack);
}

}  // namespace

// ---- dishes in the store

Ref<PomStorageCategoryDishBean> GameDataStorageBlock::getDishCategory(int foodType) const {
  return firstRow(dishCategories, [=](auto& category) { return category.foodType == foodType; });
}

Ref<StorageDish> GameDataStorageBlock::getStorageDish(int dishId) const {
  for (const auto& category : dishCategories)
    if (const auto stack = stackOf(category->items, dishId)) return stack;
  return nullptr;
}

void GameDataStorageBlock::addStorageDish(const Ref<StorageDish>& dish) {
  const bool known = dish->id >= 0 && dish->id < MenuDef::datas.size();
  const auto category = known ? getDishCategory(MenuDef::datas[dish->id]->FoodType) : nullptr;
  if (!category) return Log::write(Log::error, "未添加到菜品列表     UserBean-addStorageDish");
  const auto stack = stackOf(category->items, dish->id);
  if (!stack) {
    // Game and server create the stack separately. So its uid must follow from the dish, to be the same on both sides.
    dish->uid = dish->id + 1;
    return category->items.add(dish);
  }
  stack->addSum(dish->getSum());
  stack->shinningDishSum += dish->shinningDishSum;
}

void GameDataStorageBlock::subStorageDish(int dishId, int sum, bool isFirstUseSkin) {
  const auto stack = getStorageDish(dishId);
  if (!stack) return Log::write(Log::error, "未减成功     UserBean-subStorageDish");
  stack->subSum(sum);
  int& shining = stack->shinningDishSum;
  shining = isFirstUseSkin ? std::max(shining - sum, 0) : std::min(shining, stack->getSum());
  if (stack->getSum() >= 1) return;
  for (const auto& category : dishCategories) category->items.remove(stack);
}

// ---- dishes in the cabinets

Ref<StorageDish> GameDataStorageBlock::getShelfDish(int dishId) const { return stackOf(container, dishId); }

void GameDataStorageBlock::addShelfDish(const Ref<StorageDish>& storageBean) {
  constexpr int ruleLength = 56;
  if (const auto stack = getShelfDish(storageBean->id)) return stack->addSum(storageBean->getSum());
  Logger::Log("cainum" + std::string(ruleLength, '=') + std::to_string(storageBean->getSum()));  // cai: dish
  container.add(storageBean);
}

void GameDataStorageBlock::addShelfDish(int dishId, int sum) {
  if (const auto stack = getShelfDish(dishId)) stack->addSum(sum);
}

void GameDataStorageBlock::subShelfDish(int dishId, int sum) {
  const auto stack = getShelfDish(dishId);
  if (!stack) return;
  stack->subSum(sum);
  stack->shinningDishSum -= sum;
  if (stack->getSum() < 1) container.remove(stack);
}

// ---- ingredients

Ref<StorageMaterial> GameDataStorageBlock::getMaterial(int id) const {
  return stackOf(materialCategory->materials, id);
}

void GameDataStorageBlock::addMaterialCategories(const Ref<StorageMaterial>& item) {
  if (const auto stack = getMaterial(item->id)) return stack->addSum(item->getSum());
  materialCategory->materials.add(item);
}

void GameDataStorageBlock::subStorageMaterial(int id, int sum) {
  if (const auto stack = getMaterial(id)) return stack->subSum(sum);
  Log::write(Log::error, "未减少食材     UserBean-subStorageMaterial");
}

// ---- other items

bool GameDataStorageBlock::isUnlimited(int type, int id) {
  return isOutsideWarehouse(type) || !P_Article::isArticleNeedStorage(type, id);
}

Ref<StorageItem> GameDataStorageBlock::getItem(int type, int id) const {
  return isUnlimited(type, id) ? getnoLengthItem(type, id) : getStorageItem(type, id);
}

void GameDataStorageBlock::addItem(const Ref<StorageItem>& item) {
  isUnlimited(item->type, item->id) ? addnoLengthItemList(item) : addStorageItem(item);
}

void GameDataStorageBlock::addItemTo(ItemList items, const Ref<StorageItem>& item) {
  const auto stack = firstRow(items, [&](auto& held) { return held.type == item->type && held.id == item->id; });
  if (!stack) return items.add(item);
  stack->addSum(item->getSum());
  if (item->isNewed()) stack->setNew(true);
}

bool GameDataStorageBlock::subItem(int type, int id, int sum) {
  return isUnlimited(type, id) ? subNoLengthItem(type, id, sum) : subStorageItem(type, id, sum);
}

bool GameDataStorageBlock::subStorageItem(int itemType, int itemId, int sum) {
  return takeFrom(storageItemList, itemType, itemId, sum);
}
Ref<StorageItem> GameDataStorageBlock::getStorageItem(int type, int id) const {
  return itemIn(storageItemList, type, id);
}
ItemList GameDataStorageBlock::getStorageList(int itemType) const { return itemsOfType(storageItemList, itemType); }

int GameDataStorageBlock::getStorageItemSum() const {
  return sumOf(
      rowsWith(storageItemList, [](auto& item) { return P_Article::isArticleNeedStorage(item.type, item.id) == 1; }));
}

int GameDataStorageBlock::getStorageItemLimitSum() const { return Item_LimitDef::datas[itemStorageLevel]->Limit; }

bool GameDataStorageBlock::subNoLengthItem(int itemType, int itemId, int sum) {
  return takeFrom(noLengthItemList, itemType, itemId, sum);
}
Ref<StorageItem> GameDataStorageBlock::getnoLengthItem(int type, int id) const {
  return itemIn(noLengthItemList, type, id);
}
ItemList GameDataStorageBlock::getNoLengthItemList(int itemType) const {
  return itemsOfType(noLengthItemList, itemType);
}

}  // namespace game
