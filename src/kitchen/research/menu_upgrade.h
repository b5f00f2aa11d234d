// Two dialogs that compare a dish at two stars, side by side: one during its research, one when it has gained the star.
#pragma once
#include "ui/blocks/dialogs/dialog_pool.h"

namespace game {

class JiaJu;
class Label;
class PellixButtonCurrency;
class Sprite;
class UIDovPlayer;
struct DishUpgradeTask;
struct Menu;

// One side of the comparison.
class MenuUpgradeItem : public Component {
 public:
  void setMenuBean(const Ref<Menu>& menu, int star, bool isUpgradedItem);  // `isUpgradedItem` marks what has risen

  Array<Ptr<Sprite>> starList;
  Ptr<Label> label_Title, label_Exp, label_Price, label_Count, label_TempeCount;
  Ptr<UIDovPlayer> paintNode;
};

struct MenuPoolDat : BasePoolDat {
  Ref<Menu> menu;  // has its new star already

  void open() override;
};

class MenuUpgradeInteface : public DialogBehaviour {
 public:
  static MenuUpgradeInteface* getInstance() { return instance.get(); }

  void setMenuBean(const Ref<MenuPoolDat>& request);
  void onEvent_but_Contrim(Node*) { DialogPool::removeDialog(poolDat); }

  void onCreate() override;

  static inline Ptr<MenuUpgradeInteface> instance;
  Ptr<Label> label_Title;
  Ptr<MenuUpgradeItem> lastMenu, curMenu;
  Ref<MenuPoolDat> poolDat;
};

class MenuUpgradingDialog : public DialogBehaviour {
 public:
  void setInfo(Ptr<JiaJu> stove);
  void refreshInfo();  // closes the dialog when the time is up
  void uiUpdate() override { refreshInfo(); }
  void onEvent_AddSpeed(Node*);

  void onCreate() override;

  Ptr<MenuUpgradeItem> lastMenu, curMenu;
  Ptr<Label> label_RemainTime;
  Ptr<PellixButtonCurrency> but_Purches;
  Ptr<JiaJu> kitchen;
  Ref<DishUpgradeTask> cookTask;
};

}  // namespace game
