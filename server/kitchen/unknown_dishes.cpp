// The operator may go back to older tables that don't have a dish yet. Whatever looks for its row would fail, even the
// login. So all that a player has of such dishes is kept outside of the record until the tables have them again.
#include "server/records/unknown_dishes.h"
#include "defs/rows/kitchen.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/lists.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/storage.h"
#include "server/answers.h"
#include "server/kitchen/cooking.h"

namespace game::server {

static const Shared<UnknownDishes> unknownDishes("dishes laid aside");

static bool isKnownDish(int id) { return id < MenuDef::datas.size(); }
static bool isUnknownDish(int id) { return !isKnownDish(id); }

template <class Entry, class Owner>
static List<Ref<Entry>> takeOut(List<Ref<Entry>>& entries, int Owner::* dish, bool (*isMeant)(int dishId)) {
  const auto matches = [=](const Entry& entry) { return isMeant(entry.*dish); };
  const auto taken = rowsWith(entries, matches);
  removeAllWith(entries, matches);
  return taken;
}

static bool hasUnknownDish(const Account& account) {
  const auto isUnknown = [](const auto& dish) { return isUnknownDish(dish.id); };
  return anyWith(account.data->menuList, isUnknown) || anyWith(account.storage().container, isUnknown);
}

static void setAside(Account& account, UnknownDishes& waiting) {
  GameData& data = *account.data;
  waiting.recipes.addAll(takeOut(data.menuList, &Menu::id, isUnknownDish));
  waiting.shelved.addAll(takeOut(account.storage().container, &StorageDish::id, isUnknownDish));
  for (const auto& category : account.storage().dishCategories)
    waiting.stored.addAll(takeOut(category->items, &StorageDish::id, isUnknownDish));
  waiting.batches.addAll(takeOut(data.cookSequenceList, &CookingSequence::dishId, isUnknownDish));
  waiting.researches.addAll(takeOut(data.dishUpgradeSequenceList, &DishUpgradeSequence::dishId, isUnknownDish));
}

// A job is lost if its stove was put away meanwhile. If another dish is on the stove by now, the old job waits until
// the stove is free.
template <class Job>
static void backToStoves(Account& account, List<Ref<Job>>& waiting, int64_t Job::* stove, List<Ref<Job>>& jobs) {
  for (const auto& job : takeOut(waiting, &Job::dishId, isKnownDish)) {
    const Ref<StorageFurniture> itsStove = account.data->getStorageFurniture(job.get()->*stove);
    if (!itsStove || !itsStove->isPutUp()) continue;
    const Ref<UserStaff> cook = account.data->getStaff(job->staffUid);
    const bool isFree = cook && isKitchenFree(*account.data, *cook, job.get()->*stove);
    (isFree ? jobs : waiting).add(job);
  }
}

static void bringBack(Account& account, UnknownDishes& waiting) {
  account.data->menuList.addAll(takeOut(waiting.recipes, &Menu::id, isKnownDish));
  for (const auto& stack : takeOut(waiting.shelved, &StorageDish::id, isKnownDish))
    account.storage().addShelfDish(stack);
  for (const auto& stack : takeOut(waiting.stored, &StorageDish::id, isKnownDish))
    account.storage().addStorageDish(stack);
  backToStoves(account, waiting.batches, &CookingSequence::furnitureUid, account.data->cookSequenceList);
  backToStoves(account, waiting.researches, &DishUpgradeSequence::kitchenUid, account.data->dishUpgradeSequenceList);
}

static void followTables(Account& account) {
  if (hasUnknownDish(account)) setAside(account, unknownDishes.findOrAdd(account.id));
  const auto waiting = unknownDishes.find(account.id);
  if (!waiting) return;
  bringBack(account, *waiting);
  if (waiting->recipes.empty() && waiting->batches.empty() && waiting->researches.empty())
    unknownDishes.remove(account.id);
}

static constexpr int kBeforeAllWhoLookAtDishes = -2;
static const Answers dishesOfLostRows = {
    when(Moment::loaded, followTables, kBeforeAllWhoLookAtDishes),
    when(Moment::deleted, [](Account& account) { unknownDishes.remove(account.id); }),
};

}  // namespace game::server
