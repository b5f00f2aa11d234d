// What the player can cook, and what he holds in stacks: dishes, ingredients, items.
#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "model/player/user_bean.h"

namespace game {

// ---- the menu

void UserBean::listDishes() {
  // Sorts the menu in `gameData` itself. The lists below are filled in one pass over it and so
  // come out in the same order. They aren't emptied first, so this expects them to be empty.
  exchangeSort(gameData->menuList,
               [](auto& a, auto& b) { return MenuDef::datas[a->id]->Sequence < MenuDef::datas[b->id]->Sequence; });
  for (const auto& menu : gameData->menuList) {
    auto dish = make<DishBean>();
    dish->setMenu(menu);
    dishesList.add(dish);
    // A food type outside 1 to 5 has no list of its own; such a dish stands in `dishesList` alone.
    if (DishList kind = getDishesList(dish->getFoodType()); !kind.isNull()) kind.add(dish);
  }
}

DishList UserBean::getDishesList(int foodType) const {
  switch (foodType) {
    case 1: return dishesListJapan;
    case 2: return dishesListEuro;
    case 3: return dishesListDessert;
    case 4: return dishesListDrink;
    case 5: return spListDrink;
    default: return nullptr;
  }
}

Ref<DishBean> UserBean::getDish(int id) const {
  return firstRow(dishesList, [=](auto& dish) { return dish.getId() == id; });
}

// Gives null while no dish is unlocked, which also keeps an empty range from being drawn.
Ref<DishBean> UserBean::getRandomAvailableDishBean() const {
  const DishList known = rowsWith(dishesList, [](auto& dish) { return dish.isUnlocked(); });
  return known.empty() ? nullptr : known[Random::range(0, known.size())];
}

// The lower level is left out and the upper one included: from 4 to 6 gives the dishes of levels 5
// and 6. A rise from 6 to 8 then doesn't repeat those of level 6.
DishList UserBean::getUnlockedDishesBetween(int fromLevel, int toLevel) const {
  return rowsWith(dishesList, [=](auto& dish) {
    return dish.getUnlockType() == MenuDef::UNLOCK_TYPE_LEVEL && fromLevel < dish.getUnlockLv() &&
           dish.getUnlockLv() <= toLevel;
  });
}

// ---- what there is

template <class Item>
static int countIn(const Ref<Item>& stack) {
  // A lookup that finds no stack counts as 0, so the counting methods below needn't check for
  // null.
  return stack ? stack->getSum() : 0;
}

List<Ref<StorageDish>> UserBean::getShelfDishKind(int foodType) const {
  return rowsWith(storage().container, [=](auto& stack) { return MenuDef::datas[stack.id]->FoodType == foodType; });
}

// Adds up the containers that stand in the café and what the skills of the girls contribute:
// containers of 10 and 20 and a skill worth 5 give 35. Containers that aren't placed and girls at
// rest add nothing.
int UserBean::getShelfCapacity() const {
  const Ref<UserBean> visited = BeanInstance::getInstance()->visitBean;  // the main screen shows the room on the screen
  int capacity = 0;
  for (const auto& set : visited ? visited->containers : containers)
    for (const auto& piece : set->furnitures)
      if (piece->useType == StorageFurniture::USE_IN_CAFE)
        capacity += F_ContainerDef::datas[piece->id]->ContainerCapacity;
  for (const auto& girl : staffList)
    if (girl->getWorkType() != UserStaff::TYPE_REST && girl->havenewskillcanuse(WorkSkill::moreShelfRoom))
      capacity += girl->getnewskillcanusenum(WorkSkill::moreShelfRoom, 0);
  return capacity;
}

int UserBean::getStorageDishCount(int id) const { return countIn(getStorageDishItem(id)); }

// Leaves out stacks that have run down to zero, as these may still be listed in the category.
List<Ref<StorageMaterial>> UserBean::getStorageMaterials() const {
  return rowsWith(storage().materialCategory->materials, [](auto& stack) { return stack.getSum() > 0; });
}

int UserBean::getStorageMaterialCount(int id) const { return countIn(getStorageMaterialItem(id)); }
// `addStorageLengthTimes` is itself the row number, so the table needs a row for each value it can
// reach.
int UserBean::getShelfStoreCapacity() const { return F_ShelfLimitDef::datas[storage().addStorageLengthTimes]->Limit; }
int UserBean::getItemSum(int type, int id) const { return countIn(getItem(type, id)); }

// ---- putting in and taking out

Ref<StorageItem> UserBean::addItem(int type, int id, int sum, bool isNew) {
  auto item = make<StorageItem>(type, id, sum);
  item->setNew(isNew);
  storage().addItem(item);
  return item;
}

void UserBean::subDish(int id, int sum, bool isFirstUseShin) {
  // Must be read before the shelves are emptied, because the shortfall is worked out from it. With
  // 3 on the shelves and 5 wanted, `subShelfDish` is asked for all 5 and the storage then gives
  // the remaining 2.
  const int onShelves = countIn(getShelfDishItem(id));
  storage().subShelfDish(id, sum);
  if (onShelves < sum) storage().subStorageDish(id, sum - onShelves, isFirstUseShin);
}

bool UserBean::subItem(int type, int id, int sum) {
  constexpr int workshopItem = 54;  // each one spent earns the favour of the alchemist
  // If the storage refuses, nothing further happens, so the favour grows only for items that were
  // really spent.
  if (!storage().subItem(type, id, sum)) return false;
  if (type == Statics::TYPE_MIC && id == workshopItem) gameData->shopBlock->smeltFavorability += sum;
  return true;
}

// Sends each cost to the store that holds its type. The result of `subItem` is dropped, so a
// shortage isn't reported: check the stock before calling.
void UserBean::subMaterial(int type, int id, int sum) {
  if (type == Statics::TYPE_STORAGE_DISH) return subDish(id, sum, false);
  if (type == Statics::TYPE_DISH_MATERIAL) return storage().subStorageMaterial(id, sum);
  if (P_Article::isArticle(type, id)) return void(subItem(type, id, sum));
  Log::write(Log::error,
             "消耗了未知的材料" + std::to_string(type) + " " + std::to_string(id) + " " + std::to_string(sum));
}

// `saved` is the share that needn't be paid, and 0 means the full price. The saving is made whole
// for each cost separately: a cost of 10 with 0.5 saves 5 and takes 5.
void UserBean::subMaterials(const RewardList& costs, float saved) {
  for (const auto& cost : costs)
    subMaterial(cost->type, cost->id, cost->getSum() - toInt(float(cost->getSum()) * saved));
}

}  // namespace game
