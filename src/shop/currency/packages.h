// Packages at a lower price. Most of them can be bought only so many times a day, a week or a month.
#pragma once
#include "anim/ui_dov_player.h"
#include "defs/rows/shops.h"
#include "ui/blocks/buttons/count_stepper.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/emoji_label.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class Panel_Package : public Component {
 public:
  static inline Ptr<Panel_Package> instance;

  void init();  // lists what is offered now
  void onCreate() override;

  Ptr<GridAdapter> grid;
  Ptr<Node> obj_Item;  // template
};

struct Package_ItemDate : GridItem_Data {
  Ref<DiscountPackageDefBean> defBean;
};

class Package_Item : public GridItem {
 public:
  void setInfo();
  void onEvent_Buy(Node*);

  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override;  // refreshes how many can still be bought

  Ref<Package_ItemDate> temp;
  Ref<DiscountPackageDefBean> bean;
  Ptr<Label> label_Title, label_Desc, label_Time, label_ShowPrice, label_RemainBuyTimes, label_ResetType;
  Ptr<UIDovPlayer> player;
  Ptr<PellixButtonCurrency> butPrice;

 private:
  void showPeriod();
};

// What the two dialogs that confirm a purchase share.
class PackageQuestion : public DialogBehaviour {
 public:
  Ref<DiscountPackageDefBean> bean;
  callbackInt buySuccessCallBack;
  Ptr<PellixButtonCurrency> confirmObject;

 protected:
  void addButtons(int y, ClickCallback confirm, ClickCallback cancel);
  void buy(int count);
};

// Confirms the purchase of one package and lists its contents.
class PackageBuyDialog : public PackageQuestion {
 public:
  void setBean(const Ref<DiscountPackageDefBean>& package, callbackInt bought);

  void onEvent_buttonConfrim(Node*) { buy(1); }
  void onEvent_buttonCenter(Node* obj) { closeDialog(obj); }
  void onEvent_buttonClose(Node* obj) { closeDialog(obj); }

  void onCreate() override;

  Ptr<Label> label_Title;
  Ptr<UIEmojiLabel> emojiLabel;
};

// Confirms the purchase of packages that cost crystals. The player chooses how many.
class PackageBuyCrystalDialog : public PackageQuestion {
 public:
  static inline Ptr<PackageBuyCrystalDialog> instance;
  static PackageBuyCrystalDialog* getInstance() { return instance.get(); }

  void setBean(const Ref<DiscountPackageDefBean>& package, callbackInt bought);
  void refreshInfo();

  void onEvent_but_addCount(Node*) { stepper_->stepUp(); }
  void onEvent_but_reduceCount(Node*) { stepper_->stepDown(); }
  void onEvent_max_addCount(Node*) { stepper_->toMost(); }  // for scripts
  void onEvent_but_Confrim(Node*) { buy(selectCount); }
  void onEvent_but_Centle(Node* obj) { closeDialog(obj); }

  void onCreate() override;

  int selectCount = 1, maxCount = 0;
  Ptr<Label> label_Name, label_selectPrice, label_selectCount;
  Ptr<UIDovPlayer> paintNode;

 private:
  Ptr<CountStepper> stepper_;
};

}  // namespace game
