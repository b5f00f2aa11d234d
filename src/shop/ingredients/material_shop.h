// The shop for ingredients ("materials"). Each is sold in one lot, and is then sold out for a while.
#pragma once
#include "anim/ui_dov_player.h"
#include "defs/rows/items.h"
#include "engine/touch/buttons.h"
#include "model/beans/belongings/shops.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_attach.h"

namespace game {

class MaterialShopInteface : public DialogBehaviour {
 public:
  static MaterialShopInteface* getInstance() { return instance.get(); }
  static void refreshShop();            // does nothing unless the shop is open
  static void showNewGoods(int level);  // scrolls the lists to what the shop's new level has unlocked

  void onEvent_BuyAll(Node*);
  void onEvent_Upgrade(Node*);
  void onEvent_Notice();
  void onEvent_ArrowLeft(Node* arrow) { scrollBeside(arrow, kArrowSteps); }
  void onEvent_ArrowRight(Node* arrow) { scrollBeside(arrow, -kArrowSteps); }

  void closeDialog(Node* obj) override;
  void onCreate() override;
  void uiUpdate() override { showArrows(); }

  static inline Ptr<MaterialShopInteface> instance;
  Ptr<PellixButton> buyallbut;

  // The template sets these.
  Ptr<GridAttach> gridBase, gridSenior;  // everyday ingredients; fine ones
  Ptr<Node> item;                        // template of a card
  Ptr<Label> label_Lv;
  Ptr<Toggle> noticeToggle;  // whether the main screen shows how many goods are on sale

 private:
  static constexpr float kArrowSteps = 2.2f;

  void fill(GridAttach& list, bool withFineOnes);
  void showLevel();
  void scrollBeside(const Node* arrow, float steps);
  void showArrows();
};

// The card of one ingredient.
class MaterialItem : public Component {
 public:
  void setData(const Ref<ItemDefBean>& def, const Ref<PomMatshopItemBean>& slot);
  void refreshState();
  void onEvent_Click(Node*);

  void onCreate() override;
  void onFrame() override;

  Ref<ItemDefBean> itemDef;
  Ref<PomMatshopItemBean> itemBean;
  Ptr<UIDovPlayer> player;

 private:
  void showLock();
  int delay_ = 0;
};

// The dialog for an ingredient that is sold out. The player can restock it at once for crystals, and then buy it here.
class MaterialBuyDialog : public DialogBehaviour {
 public:
  static MaterialBuyDialog* getInstance() { return instance.get(); }
  static void refreshDefBean();  // called when a reply has brought new slots

  void setData(const Ref<ItemDefBean>& def, const Ref<PomMatshopItemBean>& slot);
  void refreshState();
  void onEvent_but_Confrim(Node* button);
  void onEvent_but_Supply(Node*);

  void closeDialog(Node* obj) override;
  void onCreate() override;
  void uiUpdate() override { refreshState(); }

  static inline Ptr<MaterialBuyDialog> instance;
  Ref<ItemDefBean> itemDef;
  Ref<PomMatshopItemBean> itemBean;
  Ptr<PellixButton> but_Confirm;
  Ptr<PellixButtonCurrency> but_Supply;
};

}  // namespace game
