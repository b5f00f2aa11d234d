#include "player/served_portions.h"

#include "defs/reading/cells.h"
#include "model/beans/lists.h"
#include "model/player/blocks/storage.h"
#include "model/player/game_data.h"
#include "model/rules/dish_stock.h"

namespace game::Served {

namespace {

// Where the server still counts the portion: on the shelves or, if a delivery has emptied them, in the store. Nowhere
// if the player has cleared out both.
enum class Place { inCabinets, inStore, nowhere };

struct ServedPortion : Record {
  Ref<GameData> owner;
  Ref<StorageDish> portion;
  Place place = Place::inCabinets;

  GameDataStorageBlock& storage() const { return *owner->storageBlock; }
  void putBack() const;
  void takeOut();
};

void ServedPortion::putBack() const {
  if (place == Place::nowhere) return;
  const auto one = make<StorageDish>(*portion);
  if (place == Place::inStore) {
    one->shinningDishSum = 0;  // the store gives out shining dishes last, so this portion wasn't a shining one
    storage().addStorageDish(one);
  } else if (const auto stack = storage().getShelfDish(one->id)) {
    ++stack->sum;
    ++stack->shinningDishSum;  // `subShelfDish` counts each dish as a shining one, too
  } else {
    storage().addShelfDish(one);
  }
}

void ServedPortion::takeOut() {
  if (storage().getShelfDish(portion->id))
    place = Place::inCabinets;
  else
    place = storage().getStorageDish(portion->id) ? Place::inStore : Place::nowhere;
  if (place != Place::nowhere) takeDish(storage(), portion->id, 1);
}

List<Ref<ServedPortion>> servedPortions() {
  static auto* all = new List<Ref<ServedPortion>>;
  return *all;
}

List<Ref<ServedPortion>> carriedAt(const Ref<GameData>& owner) {
  return rowsWith(servedPortions(), [&](auto& one) { return one.owner == owner; });
}

}  // namespace

void changeStock(const Ref<GameData>& owner, const std::function<void()>& change) {
  for (const auto& one : carriedAt(owner)) one->putBack();
  change();
  for (const auto& one : carriedAt(owner)) one->takeOut();
}

void addBatchLikeServer(const Ref<GameData>& owner, const Ref<StorageDish>& batch, int shelved, bool toCabinets) {
  GameDataStorageBlock& storage = *owner->storageBlock;
  changeStock(owner, [&] {
    if (shelved >= 0) return storage.addDishSplit(batch, shelved);
    if (toCabinets)
      storage.addDish(batch);
    else
      storage.addDish2(batch);
  });
}

Ref<StorageDish> carry(const Ref<GameData>& owner, const StorageDish& stack) {
  const auto one = make<ServedPortion>();
  one->owner = owner;
  one->portion = make<StorageDish>(stack);
  one->portion->sum = 1;
  one->portion->shinningDishSum = stack.shinningDishSum > 0;
  servedPortions().add(one);
  return one->portion;
}

void finishPortion(const Ref<StorageDish>& portion, bool isPaid) {
  const auto known = firstRow(servedPortions(), [&](auto& one) { return one.portion == portion; });
  if (!known) return;  // the portion is from before the last login
  changeStock(known->owner, [&] {
    servedPortions().remove(known);
    if (isPaid) takeDish(known->storage(), portion->id, 1);
  });
}

void dropPortionsOf(const Ref<GameData>& owner) {
  removeAllWith(servedPortions(), [&](auto& one) { return one.owner == owner; });
}

}  // namespace game::Served
