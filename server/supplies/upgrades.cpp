/*
 * Collects the building materials for upgrades, in one of two ways that share a flag kept with the
 * player's data. handIn takes what the player has, charges crystals for the rest and sets the
 * flag; useUpMaterials, called at the upgrade itself, takes the full materials if the flag isn't
 * set, and clears it for the next step. The handlers for the stores look up the present step with
 * needStep and pass their own flag, so both calls for one upgrade must use the same one.
 */
#include "server/supplies/upgrades.h"

#include "defs/rows/items.h"
#include "defs/rules/supplies.h"
#include "model/player/blocks/storage.h"
#include "protocol/storage.h"
#include "text/lan.h"

namespace game::server {

Ref<PomPrice> handIn(Account& account, const RewardList& materials, bool& areHandedIn, List<Ref<PomItem>>& taken,
                     int agreedCrystals) {
  // Sets the flag, and refuses if it was set already, so materials for one step aren't taken
  // twice.
  markOnce(areHandedIn, "材料已经交齐了。");
  int crystals = 0;
  for (const Ref<RewardBean>& material : materials) {
    // Cut to what is needed before the cast, so a large stock can't overflow the int. If 30 are
    // needed and the player has 12, then 12 are taken and 18 are charged in crystals; with 500 in
    // stock, 30 are taken.
    const int own = int(std::min<int64_t>(held(account, material->type, material->id), material->finalSum));
    crystals += Supplies::crystalsFor(*material, material->finalSum - own);
    // Nothing to take, but the crystals for it are already counted above. Skipping keeps empty
    // entries out of `taken`.
    if (own == 0) continue;
    pay(account, Item{material->type, material->id, own});
    taken.add(make<PomItem>(material->type, material->id, own));
  }
  const int price = Supplies::makeUpPrice(crystals);
  // The limit guards against paying for a dearer step than the one shown to the player. A lower
  // price passes.
  need(agreedCrystals == -1 || price <= agreedCrystals, "刚刚已经升过级了，补齐的花费也变了，再看看吧。");
  return payPrice(account, Statics::TYPE_CRYSTALS, price);
}

void useUpMaterials(Account& account, const RewardList& materials, bool& wereHandedIn) {
  if (!wereHandedIn) pay(account, materials);
  // Cleared in both cases, so the next step needs its materials again.
  wereHandedIn = false;
}

// ---- the stores

static void handInForDishStore(Account& account, X10805Request& request, X10805Response& reply) {
  GameDataStorageBlock& storage = account.storage();
  const RewardList materials = needStep(F_ShelfLimitDef::datas, storage.addStorageLengthTimes).needMaterials;
  reply.costPrice =
      handIn(account, materials, storage.addStorageLengthRoundUp, reply.costItems, request.agreedCrystals);
}

static void handInForItemStore(Account& account, X10806Request& request, X10806Response& reply) {
  GameDataStorageBlock& storage = account.storage();
  const RewardList materials = needStep(Item_LimitDef::datas, storage.itemStorageLevel).needMaterials;
  reply.costPrice = handIn(account, materials, storage.itemStorageRoundUp, reply.costItems, request.agreedCrystals);
}

// Enlarging the store costs no coins, because the dialog shows no price.
static void enlargeDishStore(Account& account, X10801Request& request, X10801Response& reply) {
  GameDataStorageBlock& storage = account.storage();
  // The type is only checked, and 0 stands for no particular category: the new size applies to all
  // of them below.
  need(request.foodType == 0 || storage.getDishCategory(request.foodType), X10801Response::ERROR_NOT_FOUND);
  const F_ShelfLimitBean& step = needStep(F_ShelfLimitDef::datas, storage.addStorageLengthTimes);
  need(account.level() >= step.UnlockLv, filled("餐厅达到{0}级才能继续扩大。", step.UnlockLv));
  useUpMaterials(account, step.needMaterials, storage.addStorageLengthRoundUp);
  // Counts the step and then reads the new size: going from 2 to 3 takes the Limit of row 3.
  // needStep has made sure that this row exists.
  reply.max = F_ShelfLimitDef::datas[++storage.addStorageLengthTimes]->Limit;
  reply.currencyType = Statics::TYPE_COINS;
  for (const auto& category : storage.dishCategories) category->max = reply.max;
}

static const Answers storeUpgrades = {serve(handInForDishStore), serve(handInForItemStore), serve(enlargeDishStore)};

}  // namespace game::server
