// The girls' screen. On the right is the list of all girls; on the left the selected girl, her work, and buttons for
// what can be done with her. Changes of work are shown at once, but sent to the server together when the player leaves
// the screen.
#pragma once
#include "engine/motion/tween.h"
#include "engine/scene/routine.h"
#include "player/staff_order.h"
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
  static void refreshShowStaff();  // does nothing if the screen isn't open

  // ---- the list (staff_inteface.cpp)
  void initList(bool keepsPlace = false);  // true: the list stays where it is, and the selected girl selected
  void onToggle_TopEvent(int itemId);
  Routine setShowTabIndex(int index);
  void removeStaffFormList(int64_t bean_id);
  void updateStaffLimit();
  static int getPopupIndex(int order);
  static SHOW_TYPE showTypeOf(int order);  // SHOW_TYPE_NONE for an order that this screen doesn't offer
  StaffList listedGirls() const;           // one for each cell; null for pieces

  // ---- the selected girl (staff_inteface_girl.cpp)
  void setShowStaff(const Ref<StaffBean>& bean, Node* obj);  // `obj`: the girl's card in the list
  Routine setShowStaff(Ref<StaffBean> bean);                 // scrolls to the girl's card first
  void showStaffState(const Ref<StaffBean>& staffBean);

  // ---- buttons (staff_inteface_actions.cpp)
  static void changeWorkType(const Ref<StaffBean>& girl, int targetWorkType);
  // Gives an idle girl her last work again; others become idle.
  void onEvent_buttonCall(Node*);
  void onEvent_buttonCloth(Node*);
  void onEvent_buttonGift(Node*);
  void onEvent_buttonTrain(Node*);
  void onEvent_buttonAddPoint(Node*);
  void onEvent_buttonKuo(Node*);  // "kuo": to enlarge. Buys places for more girls
  void onEvent_Switch_Wake(Node* obj, bool flag);

  void onCreate() override;
  void onFrame() override;

  static inline Ptr<StaffInteface> instance;
  static inline int filterOrder = StaffListOrder::STAFF_ORDER_Rare_DESC;
  static inline int filterOrder1 = 0;  // shown rarity: 0 for all, then 1 for UR, 2 for SSR and so on
  int filterWorkType = UserStaff::TYPE_ALL;
  Ref<StaffBean> seleStaff;
  // The girl's card when she was selected. Since then the list may have used it for another girl.
  Ptr<Node> staffTransform;

  // ---- set by the template
  Ptr<PellixPopupList> popupList, popupList1;  // sort order; rarity
  Ptr<Node> kuobut;
  Ptr<UISwitchButton> wakeSwitch;  // if on, an awakened girl looks as before her awakening

  // ---- found by name in the template
  Ptr<Node> topTitle, TopTab;
  Ptr<IconTable> topTable;
  Ptr<IconGroup> iconGroup;
  Ptr<GridAdapter> staffGrid;
  Ptr<Node> itemStaff, itemRect;
  Ptr<Node> obj_StaffLimit, obj_CatCount;
  Ptr<Label> label_StaffShow, label_CatCount;

  Ptr<StaffShow> staffCard;
  Ptr<StaffAttrCard> staffInfo;
  Ptr<StaffStoryNode> staffBaseInfo;  // null if the screen isn't high enough for it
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
  Node* cardOf(const Ref<StaffBean>& girl) const;  // null while the list hasn't built the card
  void selectFirst(const StaffList& listed);
  std::string headCount() const;
  void showActions();
  void renewCard();
  void showFreePoints();
  void pulseAddPoint(bool pulses);
};

}  // namespace game
