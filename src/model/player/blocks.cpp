#include "model/player/blocks.h"

#include "defs/item_types.h"
#include "defs/kitchen.h"
#include "defs/server_time.h"
#include "engine/core/log.h"
#include "model/beans/records.h"

namespace game {

template <class Item>
static Ref<Item> stackOf(const List<Ref<Item>>& stacks, int id) {
  return firstRow(stacks, [=](auto& stack) { return stack.id == id; });
}

bool GameDataBlock::geticonvisible() const {
  return bool(firstRow(customerList, [](auto& customer) { return customer.unlock; }));
}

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
  if (!stack) return category->items.add(dish);
  stack->addSum(dish->getSum());
  stack->shinningDishSum += dish->shinningDishSum;
}

void GameDataStorageBlock::subStorageDish(int dishId, int sum, bool isFirstUseSkin) {
  const auto stack = getStorageDish(dishId);
  if (!stack) return Log::write(Log::error, "未减成功     UserBean-subStorageDish");
  stack->subSum(sum);
  int& shining = stack->shinningDishSum;
  shining = isFirstUseSkin ? shining - sum : std::min(shining, stack->getSum());
  if (stack->getSum() >= 1) return;
  for (const auto& category : dishCategories) category->items.remove(stack);
}

// ---- dishes on the shelves

Ref<StorageDish> GameDataStorageBlock::getShelfDish(int dishId) const { return stackOf(container, dishId); }

void GameDataStorageBlock::addShelfDish(const Ref<StorageDish>& dish) {
  if (const auto stack = getShelfDish(dish->id)) return stack->addSum(dish->getSum());
  container.add(dish);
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

List<Ref<StorageItem>> GameDataStorageBlock::itemListOf(int type, int id) const {
  switch (type) {
    case Statics::TYPE_FLOWER:
    case Statics::TYPE_STAFF_PIECE:
    case Statics::TYPE_HEADRECT:
    case Statics::TYPE_FAMILY_MEDAL:
    case Statics::TYPE_MIC: return noLengthItemList;
    default: return P_Article::isArticleNeedStorage(type, id) ? storageItemList : noLengthItemList;
  }
}

Ref<StorageItem> GameDataStorageBlock::getItem(int type, int id) const {
  return firstRow(itemListOf(type, id), [=](auto& item) { return item.type == type && item.id == id; });
}

void GameDataStorageBlock::addItem(const Ref<StorageItem>& item) {
  const auto stack = getItem(item->type, item->id);
  if (!stack) return itemListOf(item->type, item->id).add(item);
  stack->addSum(item->getSum());
  if (item->isNewed()) stack->setNew(true);
}

bool GameDataStorageBlock::subItem(int type, int id, int sum) {
  const auto stack = getItem(type, id);
  if (!stack || stack->getSum() < sum) return false;
  stack->subSum(sum);
  if (stack->getSum() < 1) itemListOf(type, id).remove(stack);
  return true;
}

// ---- the contract

int GameDataContractBlock::getnowindex() const {
  const int64_t now = ServerTime::now();
  for (int i = 0; i < contractList.size(); ++i)
    if (contractList[i]->startTime < now && now < contractList[i]->endTime) return i;
  return -1;
}

}  // namespace game
