// The girls' screen: all of them on the right, and on the left the chosen one with her work and what can be done for
// her. Changes of work show at once, and go to the server together when the player leaves.
#pragma once
#include "engine/motion/tween.h"
#include "engine/scene/routine.h"
#include "model/girls/staff_order.h"
#include "staff/cards/staff_attr_card.h"
#include "staff/cards/staff_show.h"
#include "staff/cards/staff_story_node.h"
#include "staff/cards/staff_thumb.h"
#include "staff/screen/state_panels.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/buttons/popup_list.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/core/small_widgets.h"

namespace game {

class StaffInteface : public DialogBehaviour {
 public:
  static StaffInteface* getInstance() { return instance.get(); }
  void closeDilaogEvent() override;
  static void refreshShowStaff();  // if it is open

  // ---- the list (staff_inteface.cpp)
  void initList();
  void onToggle_TopEvent(int itemId);
  Routine setShowTabIndex(int index);
  void removeStaffFormList(int64_t bean_id);
  void updateStaffLimit();
  static int getPopupIndex(int order);
  static SHOW_TYPE showTypeOf(int order);  // none for an order that isn't offered here
  StaffList listedGirls() const;           // by cell; none for pieces

  // ---- the chosen girl (staff_inteface_girl.cpp)
  void setShowStaff(const Ref<StaffBean>& bean, Node* obj);  // `obj`: her card
  Routine setShowStaff(Ref<StaffBean> bean);                 // scrolls to her first
  void showStaffState(const Ref<StaffBean>& staffBean);

  // ---- the player's hand (staff_inteface_actions.cpp)
  static void changeWorkType(const Ref<StaffBean>& girl, int targetWorkType);
  void onEvent_buttonCall(Node*);  // to her last work, or away from the present one
  void onEvent_buttonCloth(Node*);
  void onEvent_buttonGift(Node*);
  void onEvent_buttonTrain(Node*);
  void onEvent_buttonAddPoint(Node*);
  void onEvent_buttonKuo(Node*);  // "kuo": to enlarge; room for more girls
  void onEvent_Switch_Wake(Node* obj, bool flag);

  void onCreate() override;
  void onFrame() override;

  static inline Ptr<StaffInteface> instance;
  static inline int filterOrder = StaffListOrder::STAFF_ORDER_Rare_DESC;
  static inline int filterOrder1 = 0;  // the rarity: 0 for all, then from UR down
  int filterWorkType = UserStaff::TYPE_ALL;
  Ref<StaffBean> seleStaff;
  Ptr<Node> staffTransform;  // her card when she was chosen; the list may have given it to another girl since

  // ---- named by the template
  Ptr<PellixPopupList> popupList, popupList1;  // order, rarity
  Ptr<Node> kuobut;
  Ptr<UISwitchButton> wakeSwitch;  // on: an awakened girl looks as she did before

  // ---- found by their names
  Ptr<Node> topTitle, TopTab;
  Ptr<IconTable> topTable;
  Ptr<IconGroup> iconGroup;
  Ptr<GridAdapter> staffGrid;
  Ptr<Node> itemStaff, itemRect;
  Ptr<Node> obj_StaffLimit, obj_CatCount;
  Ptr<Label> label_StaffShow, label_CatCount;

  Ptr<StaffShow> staffCard;
  Ptr<StaffAttrCard> staffInfo;
  Ptr<StaffStoryNode> staffBaseInfo;  // only where the screen is high enough
  Ptr<StoriesButton> storiesBut;
  Ptr<Label> label_Property;
  Ptr<Node> obj_FreePointTip;
  Ptr<ColourTween> tween_addPoint;
  Ptr<Node> obj_Faction, clothBut, giftBut, callBut, trainBut;
  Ptr<Label> label_Call;
  Ptr<Node> icon_None, icon_Out;

  Ptr<Staff_State_Job> state_Job;
  Ptr<Staff_State_Borrow> state_Borrow;
  Ptr<Staff_State_Explore> state_Explore;
  Ptr<Staff_State_Order> state_Order;
  Ptr<Staff_State_Working> state_Working;
  Ptr<Staff_State_RequestWork> state_RequestWork;
  Ptr<Staff_State_FamilyCook> state_FamilyCook;

 private:
  void findList();
  void prepareGirl(Node* side);
  void bindActions();
  void adaptToScreen();
  void addTabs();
  void leave();

  Ref<StaffThumb_Data> entryOf(const Ref<StaffBean>& girl);
  Ref<StaffThumb_Data> entryOf(const Ref<StorageItem>& piece);
  Node* cardOf(const Ref<StaffBean>& girl) const;  // none while it isn't built
  std::string headCount() const;
  void showActions();
  void markCard();
  void showFreePoints();
  void pulseAddPoint(bool pulses);
};

}  // namespace game
