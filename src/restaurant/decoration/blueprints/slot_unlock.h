// Asks how one more slot for blueprints is to be paid, and reports the currency; 0 for a slot that costs nothing.
#pragma once
#include "defs/numbers/item_types.h"
#include "defs/rows/restaurant.h"
#include "ui/blocks/cells/emoji_label.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class BlueUnlockDialog : public DialogBehaviour {
 public:
  void setBluePrint(const Ref<BlueprintLimitDefBean>& defBean, callbackInt callInt);
  void addButton(const Ref<RewardBean>& bean, int x, int y);  // none for a price in anything else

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
