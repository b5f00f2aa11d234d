// The screen with the girls as fighters: the list on the right, and on the left the chosen girl with buttons for her
// training.
#pragma once
#include "engine/scene/routine.h"
#include "fight/training/attribute_cards.h"
#include "fight/training/fight_staff_show.h"
#include "player/staff_order.h"
#include "staff/cards/staff_story_node.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/buttons/popup_list.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class FightStaffInterface : public DialogBehaviour {
 public:
  static inline Ptr<FightStaffInterface> instance;
  static FightStaffInterface* getInstance() { return instance.get(); }
  void closeDilaogEvent() override;

  // ---- the list
  void initTopShop();  // adds the tabs
  void initList();
  void updateStaffLimit();
  void removeStaffFormList(int64_t uid);
  Routine setShowTabIndex(int index);
  static int getPopupIndex(int order);

  // ---- the chosen girl
  void setShowStaff(const Ref<StaffBean>& staff, Node* cell);
  Routine setShowStaff(Ref<StaffBean> staff);
  void showStaffState(const Ref<StaffBean>& staff) {}
  void refreshskillicon();         // updates her two cards after a training
  static void refreshShowStaff();  // does nothing if the screen isn't open
  static void changeWorkType(const Ref<StaffBean>& staff, int targetWorkType);

  // ---- tabs and buttons
  void onToggle_TopEvent(int itemId);
  void onEvent_PopupEvent(int index);
  void onEvent_buttonCloth(Node*);  // opens the training of the girl's level
  void onEvent_buttonGift(Node*);   // opens the training of her weapon
  void onEvent_buttonTrain(Node*);  // opens the training of her skills

  void onCreate() override;
  void onStart() override { initTopShop(); }

  static inline int filterOrder = StaffListOrder::STAFF_ORDER_Rare_DESC;
  int filterWorkType = UserStaff::TYPE_ALL;
  Ref<StaffBean> seleStaff;
  // The cell in which she was chosen. The list may show another girl in it by now.
  Ptr<Node> staffTransform;

  // ---- parts of the template, found by their names
  Ptr<Node> topTitle, TopTab;
  Ptr<IconTable> topTable;
  Ptr<IconGroup> iconGroup;
  Ptr<GridAdapter> staffGrid;
  Ptr<Node> itemStaff, itemRect;
  Ptr<PellixPopupList> popupList;
  Ptr<Label> label_StaffShow;

  Ptr<FightStaffShow> staffCard;
  Ptr<FightStaffAttrCard> staffInfo;
  Ptr<StaffStoryNode> staffBaseInfo;  // only where the screen is high enough
  Ptr<Node> obj_Faction, clothBut, giftBut, callBut;

 private:
  void findList();
  void prepareGirl(Node* side);
  void adaptToScreen(Node* side);
  void leave();
  void train(int tab);

  StaffList listedGirls() const;
  Node* cellOf(const Ref<StaffBean>& girl) const;  // null if her cell isn't built
};

}  // namespace game
