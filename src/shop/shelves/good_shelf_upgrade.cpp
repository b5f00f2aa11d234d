#include "shop/shelves/good_shelf_upgrade.h"

#include "api/shelves.h"
#include "defs/rows/items.h"
#include "model/player/blocks/storage.h"
#include "player/user_bean.h"
#include "shop/shelves/shelf_requests.h"
#include "text/lan.h"
#include "ui/core/ui_help.h"

namespace game {

GoodShelfUpgradeDialog* UIHelp::showGoodShelfUpgradeDialog(int menuKind, callbackInt callInt) {
  auto* dialog = open<GoodShelfUpgradeDialog>("Shelf/GoodShelfUpgradeDialog");
  if (dialog) dialog->setInfo(menuKind, std::move(callInt));
  return dialog;
}

void GoodShelfUpgradeDialog::onCreate() {
  UpgradeDialog::onCreate();
  confirm_ = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::upgrade, 122, kButtonRow,
                                     [this](Node* button) { onEvent_but_confrim(button); });
}

void GoodShelfUpgradeDialog::setInfo(int kind, callbackInt done) {
  menuKind = kind;
  callInt = std::move(done);
  const Ref<GameDataStorageBlock> storage = UserBean::own()->gameData->storageBlock;
  const auto& sizes = F_ShelfLimitDef::datas;
  const int steps = storage->addStorageLengthTimes;
  showStoreStep(steps, sizes[steps]->UnlockLv,
                steps + 1 < sizes.size() ? std::optional(sizes[steps + 1]->Limit) : std::nullopt);
  showMaterials(sizes[steps]->needMaterials, storage->addStorageLengthRoundUp);
  judge(confirm_->node, sizes[steps]->UnlockLv);
}

void GoodShelfUpgradeDialog::handIn(int agreedCrystals) {
  const auto fillAgain = [dialog = Ptr(this)](int) {
    if (dialog) dialog->setInfo(dialog->menuKind, dialog->callInt);
  };
  NetSender::sendShelf_UpgradePullMat(fillAgain, agreedCrystals);
}

void GoodShelfUpgradeDialog::onEvent_but_confrim(Node* clicked) {
  const auto step = F_ShelfLimitDef::datas[UserBean::own()->gameData->storageBlock->addStorageLengthTimes];
  if (!mayUpgradeOrExplain(0, step->UnlockLv)) return;
  closeDialog(clicked);
  NetSender::sendStorageMenuExpand(step->needMaterials, menuKind, callInt);
}

}  // namespace game
