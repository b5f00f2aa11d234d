// Sells coins for crystals, and packages on a second tab.
#pragma once
#include "anim/ui_dov_player.h"
#include "defs/rows/shops.h"
#include "engine/touch/buttons.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class ShopRecharge : public DialogBehaviour {
 public:
  enum Tab { coinPacks = 1, packages };

  static inline Ptr<ShopRecharge> instance;

  void setShowTabIndex(int id) { topTable->setShowItemIndex(id); }  // as if the player had tapped the tab
  void onToggle_TopEvent(int itemId) { switchTab(itemId); }
  void switchTab(int id);
  void onEvent_buttonClose(Node*);

  void onCreate() override;

  Ptr<Sprite> bg_Sprite;
  Ptr<IconTable> topTable;
  Ptr<Node> TopTab;  // template
  Ptr<IconGroup> iconGroup;
  List<Ptr<Node>> panelList;
};

class Panel_Coins : public Component {
 public:
  void initItem();

  void onCreate() override;
  void onStart() override { initItem(); }

  Ptr<Grid> grid;
  Ptr<Node> item;  // template
};

class CoinsItem : public Component {
 public:
  void setItemContent(const Ref<CurrencyBean>& pack, int place);
  void onEvent_but_buyCrystal(Node*);

  void onCreate() override;

  Ref<CurrencyBean> bean;
  int index = -1;
  Ptr<Label> label_Title, label_Dist;  // name of the pack; number of coins
  Ptr<Node> obj_Crystal;               // icon beside the number of coins
  Ptr<PellixButtonCurrency> button_But;
  Ptr<UIDovPlayer> paintNode;
};

}  // namespace game
