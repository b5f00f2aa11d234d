// The dialog that asks how the player wants to pay for another slot for blueprints. Calls back with the currency, or
// with 0 if the slot costs nothing.
#pragma once
#include "defs/numbers/item_types.h"
#include "defs/rows/restaurant.h"
#include "ui/blocks/cells/emoji_label.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class BlueUnlockDialog : public DialogBehaviour {
 public:
  void setBluePrint(const Ref<BlueprintLimitDefBean>& defBean, callbackInt callInt);
  // Adds nothing if the price is in any other currency than those below.
  void addButton(const Ref<RewardBean>& bean, int x, int y);

  void onEvent_CallBack(Node* obj) { report(0, obj); }
  void onEvent_CallBackCoins(Node* obj) { report(Statics::TYPE_COINS, obj); }
  void onEvent_CallBackCrystsal(Node* obj) { report(Statics::TYPE_CRYSTALS, obj); }
  void onEvent_CallBackFriendShip(Node* obj) { report(Statics::TYPE_FRIENDSHIP, obj); }

  void onCreate() override;

  Ptr<UIEmojiLabel> label_Content;
  Ref<BlueprintLimitDefBean> defBean;
  callbackInt callInt;

 private:
  void report(int currency, Node* button);
};

}  // namespace game
