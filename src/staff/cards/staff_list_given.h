// The dialog in which the player picks a girl, for whatever purpose. The caller prepares the list and the static
// settings below, and opens the dialog with UIHelp::showStaffListGiven. With `GIVEN_SOLO` the caller also closes it
// after a girl was picked.
#pragma once
#include "player/staff_order.h"
#include "staff/cards/staff_thumb.h"
#include "ui/blocks/buttons/popup_list.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/core/small_widgets.h"

namespace game {

// What the callback gets with `GIVEN_MULT`. With `GIVEN_SOLO` it gets a `StaffBean`, or null for "leave the team".
struct PickedStaff : Record {
  StaffList staffList;
};

class StaffListGiven : public DialogBehaviour {
 public:
  static constexpr int NO_POWER_NEEDED = -999;  // as `needPower`: neither the energy nor the work of the girls matters

  // ---- settings of the dialog that opens next. It copies and resets them when it is created
  // Sets the sort orders that the player can choose from; the first one is selected. If both orders for fights are
  // given, the dialog picks a girl for a fight.
  enum Order { byRarity, byStar, byLevel, byQuality, byCharm, bySpeed, byEnergy, byCook, byFightPower, byFightLevel };
  static void offerOrders(std::initializer_list<Order> orders);
  // Does the same as offerOrders(), with one flag for each order.
  static void setGivenButton(bool rare, bool star, bool level, bool quality, bool charm, bool speed, bool power,
                             bool cook, bool fightpower, bool fightlv);
  static void resetGivenButton();
  static inline int filterOrder = StaffListOrder::STAFF_ORDER_Rare_DESC;
  static inline Array<bool> button_State = {true, true, true, true, false, false, false, false, false, false};
  static inline bool isUsePotion = false;  // whether to leave out girls who do nothing
  static inline bool isTeam = false;       // whether a place in a team is being filled

  // ---- the dialog that is open
  static inline Ptr<StaffListGiven> instance;
  static StaffListGiven* getInstance() { return instance.get(); }
  void setCallBackObject(StaffList girls, int energy, GIVEN_TYPE picking, SHOW_TYPE view, callbackObj onPick);
  void setMaxSelect(int current, int max);
  void initList();

  // ---- taps
  void onEvent_ShowBusy(Node*);
  void onEvent_ExtraCook(Node*);
  void onEvent_LeaveTeam(Node*);
  void onEvent_Confirm(Node*);

  void uiUpdate() override;
  void onCreate() override;
  void onStart() override;

  GIVEN_TYPE givenType = GIVEN_SOLO;
  SHOW_TYPE showType = SHOW_TYPE_NONE;  // what the cells show below the face; depends on the selected order
  int needPower = 0;
  // How many were already picked elsewhere; how many are allowed in total.
  int curSelect = 0, maxSelect = INT32_MAX;
  callbackObj callObj;
  int filterOrder1 = 0;       // shown rarity: 0 for all, then 1 for UR, 2 for SSR and so on
  bool fightuseflag = false;  // whether a girl for a fight is picked

  StaffList backupsourceStaffList;  // the list from the caller
  StaffList sourceStaffList;        // the girls of the selected rarity
  StaffList staffList;              // the girls who are shown

  Ptr<GridAdapter> grid;
  Ptr<PellixPopupList> popupList;  // set by the template

 private:
  void prepareOrders();
  void prepareBoxes();
  void chooseOrder(int button);
  void chooseRow(int row);
  bool isListed(const StaffBean& girl) const;
  void pick(const StaffThumb_Data& entry);
  StaffList selectedStaff() const;

  int order_ = 0;
  bool forPotion_ = false, forTeam_ = false;
  int row_ = 0;  // row in the fight; 0 for all
  List<Ptr<UISwitchButton>> orderButtons_;
  List<Ptr<Node>> rowBoxes_;
  Ptr<Node> showBusy_, extraCook_, confirm_;
};

}  // namespace game
