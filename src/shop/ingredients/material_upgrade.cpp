/*
 * Shows what the next shop level costs and brings, takes in materials for it, and sends the
 * upgrade. onCreate makes the button that setInfo fills from onStart, and setInfo runs again after
 * materials were handed in. The row kept in def is both what is displayed and what is checked and
 * sent.
 */
#include "shop/ingredients/material_upgrade.h"

#include "api/feedback.h"
#include "defs/numbers/pellix_static.h"
#include "model/player/blocks/material_shop.h"
#include "player/user_bean.h"
#include "shop/ingredients/material_requests.h"
#include "shop/shelves/shelf_requests.h"
#include "text/lan.h"
#include "text/names/trade.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

// The shop may have reached its highest level already: the warehouse opens this dialog from any building material.
MaterialUpgrade* UIHelp::showMaterialUpgrade() {
  if (UserBean::own()->gameData->getMatshopBlock()->shopLevel < PellixStatic::MAXLevel_MaterialShop)
    return open<MaterialUpgrade>("MaterialShop/MaterialUpgrade");
  showToast(textOf(IngredientText::shopIsLargest));
  return nullptr;
}

void MaterialUpgrade::onCreate() {
  UpgradeDialog::onCreate();
  button = addConfirmForCoins();
}

void MaterialUpgrade::onStart() {
  if (UserBean::own()) setInfo();  // else `--show` displays the template alone
}

void MaterialUpgrade::setInfo() {
  constexpr int lastWithNewIngredients = 9;
  const Ref<GameDataMatshopBlock> shop = UserBean::own()->gameData->getMatshopBlock();
  const int next = shop->shopLevel + 1;
  // Rows count from 0, so the current level is the index of the next one: at level 3 this reads
  // row 3, for level 4. showMaterialUpgrade keeps the highest level out.
  def = MainIngreCommodityDef::datas[shop->shopLevel];
  label_Condition->setText(filled(textOf(IngredientText::needsLevel), def->UnlockLv));
  label_Lv->setText(UIUntils::levelText(next));
  // Level 9 promises new ingredients and larger lots, level 10 only larger lots.
  label_Effect->setText((next <= lastWithNewIngredients ? textOf(IngredientText::newIngredients) + "," : "") +
                        textOf(IngredientText::largerLots));
  button->setPrice(float(def->Gold));
  showMaterials(def->rewards, shop->levelUpRoundUp);
  judge(button->node, def->UnlockLv);
}

void MaterialUpgrade::handIn(int agreedCrystals) {
  // The player may close the dialog before the reply, so the pointer is tested before the dialog
  // is filled again.
  const auto fillAgain = [dialog = Ptr(this)](int) {
    if (dialog) dialog->setInfo();
  };
  NetSender::sendMaterial_UpgradePullMat(fillAgain, agreedCrystals);
}

void MaterialUpgrade::onEvent_but_confrim(Node* clicked) {
  if (!mayUpgradeOrExplain(def->Gold, def->UnlockLv)) return;
  closeDialog(clicked);
  NetSender::sendMaterial_UpgradeShop(def);
}

}  // namespace game
