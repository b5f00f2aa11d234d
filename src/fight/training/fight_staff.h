// The girls as fighters: all of them on the right, the chosen one on the left, with the ways to her training.
#pragma once
#include "engine/scene/routine.h"
#include "fight/training/attribute_cards.h"
#include "fight/training/fight_staff_show.h"
#include "model/girls/staff_order.h"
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
  void initTopShop();  // the tabs
  void initList();
  void updateStaffLimit();
  void removeStaffFormList(int64_t uid);
  Routine setShowTabIndex(int index);
  static int getPopupIndex(int order);

  // ---- the chosen girl
  void setShowStaff(const Ref<StaffBean>& staff, Node* cell);
  Routine setShowStaff(Ref<StaffBean> staff);
  void showStaffState(const Ref<StaffBean>& staff) {}
  void refreshskillicon();         // her two cards, after a training
  static void refreshShowStaff();  // if it is open
  static void changeWorkType(const Ref<StaffBean>& staff, int targetWorkType);

  // ---- the player's hand
  void onToggle_TopEvent(int itemId);
  void onEvent_PopupEvent(int index);
  void onEvent_buttonCloth(Node*);  // to her level
  void onEvent_buttonGift(Node*);   // her weapon
  void onEvent_buttonTrain(Node*);  // her skills

  void onCreate() override;
  void onStart() override { initTopShop(); }

  static inline int filterOrder = StaffListOrder::STAFF_ORDER_Rare_DESC;
  int filterWorkType = UserStaff::TYPE_ALL;
  Ref<StaffBean> seleStaff;
  Ptr<Node> staffTransform;  // her cell when she was chosen; the list may have given it to another girl since

  // ---- found by their names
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
  Node* cellOf(const Ref<StaffBean>& girl) const;  // none while it isn't built
};

}  // namespace game
