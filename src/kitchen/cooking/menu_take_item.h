// The card of one dish on the cooking screen. It keeps no state: in each frame it reads the dish and the chosen stove.
#pragma once
#include "ui/blocks/lists/grid_item.h"

namespace game {

class Label;
class MenuViewer;
class Sprite;
class UIDovPlayer;
class UIProgressNormal;
struct DishBean;
struct RewardBean;
struct StaffBean;

struct MenuTakeItem_Data : GridItem_Data {
  Ref<DishBean> dishBean;
  int playerID = 0;  // index in the list
};

class MenuTakeItem : public GridItem {
 public:
  static std::string lockMessage(const Ref<DishBean>& dish);  // how the dish can be unlocked; empty if it is

  // ---- showing
  void initItem(const Ref<GridItem_Data>& data) override;
  void setMenuDef(const Ref<DishBean>& dish, int place);
  void uiUpdate() override;
  void refreshInfo();
  void showButton_Do();  // previews the dish on the stove's panel, and shows the button that orders it
  void hideButton_Do();

  // ---- taps
  void onEvent_butDo(Node*);  // orders the dish, or tells why that isn't possible
  void onEvent_Icon(Node* icon, bool isDown);
  void onEvent_rollDo(Node*);
  void onEvent_rollAdjust(Node*);
  void onEvent_rollgetMenu(Node*);
  void onEvent_rollAddSpeed(Node*);

  void onCreate() override;
  void onShow() override { setMenuDef(dishBean, playerID); }

  Ref<DishBean> dishBean;
  int playerID = 0;
  Ptr<Label> label_Title, label_Count, label_Remain;
  Ptr<UIDovPlayer> menuIcon;
  Array<Ptr<Sprite>> stars;
  Ptr<Node> obj_Shadow, obj_Unlock;
  Ptr<Node> obj_Bottom;  // the dish's values, hidden while a button is shown
  Ptr<UIProgressNormal> progress;
  Ptr<Label> label_Time, label_TempelCount, label_Exp, label_Money;
  Ptr<Node> objValue1, objValue2;  // the two ingredients
  Ptr<Label> label_Value1, label_Value2;
  Ptr<Node> obj_Power;
  Ptr<Label> label_Power, State_Label;
  Ptr<Node> but_Do, but_Adjust, but_getMenu, but_AddSpeed;

 private:
  struct Face {
    Node* button = nullptr;
    bool figures = false, energy = false, dimmed = false;
    std::string state;
  };
  Face faceFor(const MenuViewer& viewer) const;
  Face faceWhileMade(const MenuViewer& viewer) const;
  void showEnergy();
  bool lacksSkill(StaffBean& cook) const;
  bool hasIngredientsOrExplain() const;
};

}  // namespace game
