// "Staff/StaffList": a simple list of girls. A tap on a girl shows her card; a button then selects her. For scripts:
// the game itself never opens it.
#pragma once
#include "player/staff_order.h"
#include "staff/cards/small_cards.h"
#include "ui/blocks/buttons/popup_list.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class StaffListDialog : public DialogBehaviour {
 public:
  static StaffListDialog* getInstance() { return instance.get(); }
  // `call` gets null if the player has tapped no girl.
  void setCallBackObject(callbackObj call) { callObj = std::move(call); }
  void initList();
  void onEvent_Select(Node*);

  void onCreate() override;

  static inline Ptr<StaffListDialog> instance;
  int filterWorkType = UserStaff::TYPE_ALL;
  int filterOrder = StaffListOrder::STAFF_ORDER_STAR_DESC;
  Ref<StaffBean> seleStaff;
  callbackObj callObj;
  Ptr<PellixPopupList> popupList;  // set by the template

 private:
  void addTabs();

  Ptr<GridAdapter> grid_;
  Ptr<StaffCard> card_;
};

}  // namespace game
