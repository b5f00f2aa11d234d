// The dialog for the next level of the ingredient shop.
#pragma once
#include "defs/rows/shops.h"
#include "ui/blocks/dialogs/upgrade_dialog.h"

namespace game {

class MaterialUpgrade : public UpgradeDialog {
 public:
  void setInfo();
  void onEvent_but_confrim(Node* clicked) override;

  void onCreate() override;
  void onStart() override;

  Ref<MainIngreCommodityBean> def;  // what the next level costs and requires
  Ptr<PellixButtonCurrency> button;

 protected:
  void handIn(int agreedCrystals) override;
};

}  // namespace game
