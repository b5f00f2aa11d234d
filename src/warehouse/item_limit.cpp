#include "warehouse/item_limit.h"

#include "api/shelves.h"
#include "api/shop.h"
#include "api/warehouse.h"
#include "defs/rows/items.h"
#include "model/player/blocks/storage.h"
#include "player/user_bean.h"
#include "ui/core/ui_help.h"

namespace game {

StoreItemLimitDialog* UIHelp::showStoreItemLimitDialog(callbackInt callInt) {
  auto* dialog = open<StoreItemLimitDialog>("Store/StoreItemLimit");
  if (dialog) dialog->setInfo(std::move(callInt));
  return dialog;
}

void StoreItemLimitDialog::onCreate() {
  UpgradeDialog::onCreate();
  button = addConfirmForCoins();
}

void StoreItemLimitDialog::setInfo(callbackInt done) {
  callInt = std::move(done);
  const GameDataStorageBlock& storage = *UserBean::own()->gameData->storageBlock;
  const auto& sizes = Item_LimitDef::datas;
  const int level = storage.itemStorageLevel;
  showStoreStep(level, sizes[level]->UnlockLv,
                level + 1 < sizes.size() ? std::optional(sizes[level + 1]->Limit) : std::nullopt);
  showMaterials(sizes[level]->needMaterials, storage.itemStorageRoundUp);
  button->setPrice(float(sizes[level]->Gold));
  judge(button->node, sizes[level]->UnlockLv);
}

void StoreItemLimitDialog::handIn(int agreedCrystals) {
  const auto fillAgain = [dialog = Ptr(this)](int) {
    if (dialog) dialog->setInfo(dialog->callInt);
  };
  NetSender::sendStore_UpgradePullMat(fillAgain, agreedCrystals);
}

void StoreItemLimitDialog::onEvent_but_confrim(Node* clicked) {
  const auto step = Item_LimitDef::datas[UserBean::own()->gameData->storageBlock->itemStorageLevel];
  if (!mayUpgradeOrExplain(step->Gold, step->UnlockLv)) return;
  closeDialog(clicked);
  NetSender::sendStorageItemExpand(step, callInt);
}

}  // namespace game
