// "Staff/StaffList": a plainer sibling of the picker, which shows the tapped girl before she is chosen. It is there for
// scripts; none of the game's own screens opens it.
#pragma once
#include "model/girls/staff_order.h"
#include "staff/cards/small_cards.h"
#include "ui/blocks/buttons/popup_list.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class StaffListDialog : public DialogBehaviour {
 public:
  static StaffListDialog* getInstance() { return instance.get(); }
  void setCallBackObject(callbackObj call) { callObj = std::move(call); }  // gets none if he has tapped nobody
  void initList();
  void onEvent_Select(Node*);

  void onCreate() override;

  static inline Ptr<StaffListDialog> instance;
  int filterWorkType = UserStaff::TYPE_ALL;
  int filterOrder = StaffListOrder::STAFF_ORDER_STAR_DESC;
  Ref<StaffBean> seleStaff;
  callbackObj callObj;
  Ptr<PellixPopupList> popupList;  // named by the template

 private:
  void addTabs();

  Ptr<GridAdapter> grid_;
  Ptr<StaffCard> card_;
};

}  // namespace game
