// The dialog for the next size of the store for dishes and ingredients.
#pragma once
#include "ui/blocks/dialogs/upgrade_dialog.h"

namespace game {

class GoodShelfUpgradeDialog : public UpgradeDialog {
 public:
  void setInfo(int kind, callbackInt done);
  void onEvent_but_confrim(Node* clicked) override;

  void onCreate() override;

  int menuKind = 0;     // only sent along: all kinds of dishes share the room
  callbackInt callInt;  // called on success

 protected:
  void handIn(int agreedCrystals) override;

 private:
  Ptr<PellixButton> confirm_;
};

}  // namespace game
