// The dialog that enlarges the room for items.
#pragma once
#include "ui/blocks/dialogs/upgrade_dialog.h"

namespace game {

class StoreItemLimitDialog : public UpgradeDialog {
 public:
  void setInfo(callbackInt done);
  void onEvent_but_confrim(Node* clicked) override;
  void onCreate() override;

  Ptr<PellixButtonCurrency> button;
  callbackInt callInt;

 private:
  void handIn(int agreedCrystals) override;
};

}  // namespace game
