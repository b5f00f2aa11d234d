// The menu for one workbench of the family's kitchen: the player chooses what a girl makes there. Yulan: the preview;
// zuocai: cook.
#pragma once
#include "family/kitchen/workbench.h"
#include "ui/blocks/buttons/pellix_button.h"

namespace game {

struct FamilyWorkSpaceMenuItem_Data : GridItem_Data {
  Ref<DishBean> dishBean;
  int playerID = 0;  // its index in the list
};

// A dish's card.
class FamilyWorkSpaceMenuItem : public GridItem {
 public:
  static std::string lockMessage(const Ref<DishBean>& dish);  // how the dish is unlocked; empty if it is unlocked

  // ---- showing
  void initItem(const Ref<GridItem_Data>& data) override;
  void setMenuDef(const Ref<DishBean>& dish, int place);
  void uiUpdate() override;
  void refreshInfo();
  void setStaffStar(int star);
  void showButton_Do();
  void hideButton_Do();

  // ---- taps
  void onEvent_butDo(Node*);  // chooses the dish, or tells why that isn't possible
  void onEvent_Icon(Node* icon, bool isDown);
  void onEvent_rollDo(Node* button);

  void onCreate() override;
  void onShow() override { setMenuDef(dishBean, playerID); }

  Ref<DishBean> dishBean;
  int playerID = 0;
  Ptr<Label> label_Title, label_Remain, label_Count;
  Ptr<UIDovPlayer> sprite_Icon_dov;
  Array<Ptr<Sprite>> starList;
  Ptr<Node> obj_Unlock, obj_Shadow;
  // The numbers, which are hidden while the button is shown, and the button.
  Ptr<Node> obj_Bottom, but_Do;
  Ptr<Label> label_Time, label_TempelCount, label_Exp, label_Money;
  Ptr<Node> obj_Power, objValue1, objValue2;
  Ptr<Label> label_Power, label_Mat1, label_Mat2;

 private:
  bool hasIngredientsOrExplain() const;
  bool lacksSkill() const;
};

class FamilyWorkSpaceMenu : public DialogBehaviour {
 public:
  static inline Ptr<FamilyWorkSpaceMenu> instance;

  void refresh(int type, int index, const Ref<StaffBean>& cook);
  int getnum(const Ref<DishBean>& dish) const;  // portions that the chosen girl would make
  void yulan();
  void showWhatIsMissing();

  void showTakeItem(FamilyWorkSpaceMenuItem* item);
  void setSelectDish(const Ref<DishBean>& dish);
  void setselectren(const Ref<StaffBean>& cook);
  void onEvent_SelectStaff(Node*);
  void onEvent_button(Node*);  // the girl begins to cook

  void onCreate() override;

  int foodType = 0, wzindex = 0;
  Ref<DishBean> selectdish;
  Ref<StaffBean> selectstaffbean;
  Ptr<FamilyWorkSpaceMenuItem> showItem;

  Ptr<GridAdapter> grid;
  Ptr<Node> itemObject, butgen;
  Ptr<PellixButton> zuocaibut;
  Ptr<Label> timelabel, yulannamelabel, yulannumlabel;
  Ptr<UIDovPlayer> yulanicon, paintNode_StaffIcon;
  Ptr<Node> but_seleStaff, item0AddSprite;
  Ptr<Label> label_StaffName, label_Limit;
};

}  // namespace game
