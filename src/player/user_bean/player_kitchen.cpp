// What the player can cook, and the stock of dishes and ingredients.
#include "api/progress.h"
#include "defs/numbers/skills.h"
#include "defs/rows/furniture.h"
#include "defs/rows/items.h"
#include "defs/rows/kitchen.h"
#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/player/blocks/storage.h"
#include "model/rules/dish_stock.h"
#include "player/dish_bean.h"
#include "player/served_portions.h"
#include "player/user_bean.h"

namespace game {

// Lets the counts below return 0 for something that the player has no stack of.
template <class Item>
static int countIn(const Ref<Item>& stack) {
  return stack ? stack->getSum() : 0;
}

// Ids are indexes into the table, so the range check keeps an unknown id from reading outside it.
// Callers must handle the null.
static Ref<MenuDefBean> dishRow(int id) { return id >= 0 && id < MenuDef::datas.size() ? MenuDef::datas[id] : nullptr; }

// ---- the menu

void PlayerKitchen::listDishes() {
  // Emptied first, so that a second call doesn't list each dish twice.
  for (DishList* list :
       {&dishesList, &dishesListJapan, &dishesListEuro, &dishesListDessert, &dishesListDrink, &spListDrink})
    list->clear();
  auto& menus = user.gameData->menuList;
  // `menus` refers to the player's record, so this reorders `menuList` itself, not a copy. The
  // lists below take their order from it.
  exchangeSort(menus,
               [](auto& a, auto& b) { return MenuDef::datas[a->id]->Sequence < MenuDef::datas[b->id]->Sequence; });
  for (const auto& menu : menus) {
    auto dish = make<DishBean>();
    dish->setMenu(menu);
    dishesList.add(dish);
    // `kind` shares its content with the member list, so adding to it fills that list. For a type
    // without a list of its own it is null, and the dish is then only in `dishesList`.
    if (DishList kind = getDishesList(dish->getFoodType()); !kind.isNull()) kind.add(dish);
  }
}

// The names of the lists don't tell their content: cakes are in `dishesListJapan`, pastries in
// `dishesListEuro`, and party dishes in `spListDrink`.
DishList PlayerKitchen::getDishesList(int type) const {
  switch (type) {
    case MenuDef::cakes: return dishesListJapan;
    case MenuDef::pastries: return dishesListEuro;
    case MenuDef::coldDesserts: return dishesListDessert;
    case MenuDef::drinks: return dishesListDrink;
    case MenuDef::partyDishes: return spListDrink;
    default: return nullptr;
  }
}

Ref<DishBean> PlayerKitchen::getDish(int id) const {
  return firstRow(dishesList, [=](auto& dish) { return dish.getId() == id; });
}

bool PlayerKitchen::isMenuUnlocked(int id) const { return user.gameData->isMenuUnlocked(id); }

float PlayerKitchen::getMinMenuEnergyCost() const {
  return dishesList.empty() ? 0 : float(dishesList.first()->getAPCost());
}

int PlayerKitchen::getRandomAvailableDish() const {
  const int level = user.getRestaurantLevel();
  const auto dish = randomRow(rowsWith(dishesList, [=](auto& known) { return known.getUnlockLv() <= level; }));
  return dish ? dish->getId() : -1;
}

// Passes this player's own level. `DishBean::isUnlocked` would use that of this device's player, and so unlock a
// visitor's dishes for the host.
Ref<DishBean> PlayerKitchen::getRandomAvailableDishBean() const {
  return randomRow(rowsWith(
      dishesList, [=, level = user.getRestaurantLevel()](auto& dish) { return dish.getMenu()->isUnlocked(level); }));
}

// Leaves out `fromLevel` but includes `toLevel`, so that successive level-ups don't report a dish
// twice: from 4 to 6 gives the dishes of levels 5 and 6. Dishes that are unlocked by other means
// than the level are left out.
DishList PlayerKitchen::getUnlockedDishesBetween(int fromLevel, int toLevel) const {
  return rowsWith(dishesList, [=](auto& dish) {
    return dish.getUnlockType() == MenuDef::UNLOCK_TYPE_LEVEL && fromLevel < dish.getUnlockLv() &&
           dish.getUnlockLv() <= toLevel;
  });
}

// ---- dishes in the cabinets

List<Ref<StorageDish>> PlayerKitchen::getShelfDishKind(int foodType) const {
  return rowsWith(user.storage().container,
                  [=](auto& stack) { return MenuDef::datas[stack.id]->FoodType == foodType; });
}

Ref<StorageDish> PlayerKitchen::getShelfDishItem(int id) const { return user.storage().getShelfDish(id); }
// The storage's `getShelfCapacity` serves here as the number of dishes in the cabinets. The room
// in them comes from the method of the same name below.
int PlayerKitchen::getStorageDishOnContainerSum() const { return user.ownPlayer().storage().getShelfCapacity(); }

// Adds up the cabinets placed in the café and the bonus of girls at work. Cabinets for 20 and 30
// dishes and a working girl with a bonus of 5 give 55. The result drops when that girl goes to
// rest or a cabinet is put away.
int PlayerKitchen::getShelfCapacity() const {
  int capacity = 0;
  for (const auto& set : user.furniture.containers)
    for (const auto& piece : set->furnitures)
      if (piece->useType == StorageFurniture::USE_IN_CAFE)
        capacity += F_ContainerDef::datas[piece->id]->ContainerCapacity;
  for (const auto& girl : user.girls.staffList)
    if (girl->getWorkType() != UserStaff::TYPE_REST && girl->havenewskillcanuse(WorkSkill::moreShelfRoom))
      capacity += girl->getnewskillcanusenum(WorkSkill::moreShelfRoom, 0);
  return capacity;
}

// ---- dishes in the store

Ref<PomStorageCategoryDishBean> PlayerKitchen::getStorageDishKind(int foodType) const {
  return user.storage().getDishCategory(foodType);
}

Ref<StorageDish> PlayerKitchen::getStorageDishItem(int id) const { return user.storage().getStorageDish(id); }

int PlayerKitchen::getStorageDishCount(int id) const { return countIn(getStorageDishItem(id)); }
int PlayerKitchen::getStorageAllDish() const { return sumOf(user.storage().dishCategories); }

List<Ref<StorageMaterial>> PlayerKitchen::getStorageMaterials() const {
  return rowsWith(user.storage().materialCategory->materials, [](auto& stack) { return stack.getSum() > 0; });
}

Ref<StorageMaterial> PlayerKitchen::getStorageMaterialItem(int id) const { return user.storage().getMaterial(id); }

int PlayerKitchen::getStorageMaterialCount(int id) const { return countIn(getStorageMaterialItem(id)); }
int PlayerKitchen::getStorageAllMaterial() const { return user.storage().getAllMaterialCount(); }

int PlayerKitchen::getShelfStoreCapacity() const {
  // The number of extensions bought is the row in the table of limits. It is read from this
  // device's player, even if this object belongs to someone else.
  return F_ShelfLimitDef::datas[user.ownPlayer().storage().addStorageLengthTimes]->Limit;
}

void PlayerKitchen::addStorageDish(const Ref<StorageDish>& dish) {
  // The change is passed to `Served::changeStock` along with the player's record, as in `subDish`.
  // Ingredients go to the storage directly.
  Served::changeStock(user.gameData, [&] { user.storage().addStorageDish(dish); });
}

void PlayerKitchen::addStorageMaterial(const Ref<StorageMaterial>& item) { user.storage().addMaterialCategories(item); }

// ---- taking dishes out

void PlayerKitchen::subDish(int id, int sum, bool isFirstUseShin) {
  Served::changeStock(user.gameData, [&] { takeDish(user.storage(), id, sum, isFirstUseShin); });
}

// Decides two things: what `subMaterial` accepts, and which costs `subMaterials` may reduce.
static bool isIngredient(int type, int id) {
  return type == Statics::TYPE_STORAGE_DISH || type == Statics::TYPE_DISH_MATERIAL || P_Article::isArticle(type, id);
}

// Dishes and raw ingredients have their own stocks and are dealt with first, so the check after
// them lets through only articles, which `subItem` takes. For anything else, an error is logged
// and nothing is taken.
void PlayerKitchen::subMaterial(int itemType, int itemId, int sum) {
  if (itemType == Statics::TYPE_STORAGE_DISH) return subDish(itemId, sum, false);
  if (itemType == Statics::TYPE_DISH_MATERIAL) return user.storage().subStorageMaterial(itemId, sum);
  if (!isIngredient(itemType, itemId))
    return Log::write(Log::error, "消耗了未知的材料" + std::to_string(itemType) + " " + std::to_string(itemId) + " " +
                                      std::to_string(sum));
  user.subItem(itemType, itemId, sum);
}

void PlayerKitchen::subMaterials(const RewardList& costs, float savedShare) {
  for (const auto& cost : costs) {
    // Other costs than ingredients are charged in full, whatever `savedShare` is. With a share of
    // 0.25, a cost of 8 ingredients saves 2 and takes 6.
    const int saved = isIngredient(cost->type, cost->id) ? toInt(float(cost->getSum()) * savedShare) : 0;
    subMaterial(cost->type, cost->id, cost->getSum() - saved);
  }
}

void PlayerKitchen::removeStorageMaterial(const Ref<StorageMaterial>& item) {
  // Looks up the player's own stack by id, so `item` may be a different object. The whole stack
  // goes, whatever its amount.
  if (!user.storage().materialCategory->materials.remove(getStorageMaterialItem(item->id)))
    Log::write(Log::error, "未删除食材     UserBean-removeStorageMaterial");
}

void PlayerKitchen::removeStorageDish(const Ref<StorageDish>& dish) {
  const auto row = dishRow(dish->id);
  const auto category = row ? getStorageDishKind(row->FoodType) : nullptr;
  // Reached both for an id outside the table and for a food type without a category in the store.
  if (!category) return Log::write(Log::error, "未删除菜品     UserBean-removeStorageDish");
  // Goes by the dish's id, not its uid, and removes the stack with all its portions.
  removeFirstWith(category->items, [id = dish->id](auto& stack) { return stack.id == id; });
}

// The category of the dish isn't known here, so the categories are searched. Returns whether one
// of them held a matching stack.
template <class Wanted>
static bool removeStoredDish(const GameDataStorageBlock& storage, Wanted wanted) {
  return anyWith(storage.dishCategories, [&](auto& category) { return removeFirstWith(category.items, wanted); });
}

// Mind the overloads: with one argument the number is the uid of a stack, with two it is the id of
// a dish.
bool PlayerKitchen::removeStorageDish(int64_t dishUid) {
  return removeStoredDish(user.storage(), [=](auto& stack) { return stack.uid == dishUid; });
}

bool PlayerKitchen::removeStorageDish(int64_t dishId, int sum) {
  const auto stack = getStorageDishItem(int(dishId));
  if (!stack || stack->getSum() < sum) return false;
  // An exact match removes the stack, so that no empty one stays behind. From a stack of 5, taking
  // 5 removes it, taking 3 leaves 2, and taking 6 returns false and changes nothing.
  if (stack->getSum() == sum) return removeStoredDish(user.storage(), [=](auto& held) { return held.id == dishId; });
  stack->subSum(sum);
  return true;
}

// ---- ingredients that a dish needs

static RewardList lackingOf(const RewardList& needed) {
  RewardList lacking;
  // `fill_OrderMenu` serves here as the amount that the player has. With 3 of 4 needed, the item
  // is listed with 4, not with the missing 1; with exactly 4 it isn't listed.
  for (const auto& item : needed)
    if (NetSender::fill_OrderMenu(item->type, item->id) < item->getSum())
      lacking.add(make<RewardBean>(item->type, item->id, item->getSum()));
  return lacking;
}

// `needed` picks the column of ingredients, so one lookup serves both kitchens. Null means an
// unknown dish, while an empty list means that nothing is lacking.
static RewardList lackingFor(int menuId, RewardList MenuDefBean::* needed) {
  if (const auto row = dishRow(menuId)) return lackingOf((*row).*needed);
  Log::write(Log::normal, "没有id  超出菜品范围.");
  return nullptr;
}

// An unknown dish gives null, which must not pass for "enough"; hence the null check before
// `empty()`.
static bool lacksNothing(const RewardList& lacking) { return !lacking.isNull() && lacking.empty(); }

RewardList PlayerKitchen::getLassStudyMaterials(const Ref<DishBean>& dish) const {
  // The need depends on the dish's current star. Unlike `lackingFor`, this doesn't return null, so
  // `isEnoughStudyMaterials` can call `empty()` on it directly.
  return lackingOf(dish->getMenuDef()->getStudyMaterial(dish->getStar()));
}

bool PlayerKitchen::isEnoughMakeMaterials(int menuId) const { return lacksNothing(getLassMakeMaterials(menuId)); }
bool PlayerKitchen::isEnoughMakeMaterialsfm(int menuId) const { return lacksNothing(getLassMakeMaterialsfm(menuId)); }
RewardList PlayerKitchen::getLassMakeMaterials(int menuId) const { return lackingFor(menuId, &MenuDefBean::materials); }
RewardList PlayerKitchen::getLassMakeMaterialsfm(int menuId) const {
  return lackingFor(menuId, &MenuDefBean::fmmaterials);
}

}  // namespace game
