// The one dialog in which the player picks a girl for anything. The caller prepares the list and the statics below,
// opens it with UIHelp::showStaffListGiven, and closes it himself when he has got his girl.
#pragma once
#include "model/girls/staff_order.h"
#include "staff/cards/staff_thumb.h"
#include "ui/blocks/buttons/popup_list.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/core/small_widgets.h"

namespace game {

// What the callback gets with `GIVEN_MULT`. With `GIVEN_SOLO` it gets a `StaffBean`; none for "leave the team".
struct PickedStaff : Record {
  StaffList staffList;
};

class StaffListGiven : public DialogBehaviour {
 public:
  static constexpr int NO_POWER_NEEDED = -999;  // as `needPower`: nor does it matter whether she is busy

  // ---- for the next one that opens. It takes them with it, so that one which is still closing can't undo them.
  // The orders that he can choose from; the first is chosen. Both of the last two: it picks for a fight.
  enum Order { byRarity, byStar, byLevel, byQuality, byCharm, bySpeed, byEnergy, byCook, byFightPower, byFightLevel };
  static void offerOrders(std::initializer_list<Order> orders);
  // the same, one for each
  static void setGivenButton(bool rare, bool star, bool level, bool quality, bool charm, bool speed, bool power,
                             bool cook, bool fightpower, bool fightlv);
  static void resetGivenButton();
  static inline int filterOrder = StaffListOrder::STAFF_ORDER_Rare_DESC;
  static inline Array<bool> button_State = {true, true, true, true, false, false, false, false, false, false};
  static inline bool isUsePotion = false;  // girls who do nothing are left out
  static inline bool isTeam = false;       // a place in a team is being filled

  // ---- the open one
  static inline Ptr<StaffListGiven> instance;
  static StaffListGiven* getInstance() { return instance.get(); }
  void setCallBackObject(StaffList girls, int energy, GIVEN_TYPE picking, SHOW_TYPE view, callbackObj onPick);
  void setMaxSelect(int current, int max);
  void initList();

  // ---- the player's hand
  void onEvent_ShowBusy(Node*);
  void onEvent_ExtraCook(Node*);
  void onEvent_LeaveTeam(Node*);
  void onEvent_Confirm(Node*);

  void uiUpdate() override;
  void onCreate() override;
  void onStart() override;

  GIVEN_TYPE givenType = GIVEN_SOLO;
  SHOW_TYPE showType = SHOW_TYPE_NONE;  // follows the order that is chosen
  int needPower = 0;
  int curSelect = 0, maxSelect = INT32_MAX;  // picked elsewhere already; the most in all
  callbackObj callObj;
  int filterOrder1 = 0;       // the rarity: 0 for all, then from UR down
  bool fightuseflag = false;  // it picks for a fight

  StaffList backupsourceStaffList;  // the caller's own
  StaffList sourceStaffList;        // those of the chosen rarity
  StaffList staffList;              // those who are shown

  Ptr<GridAdapter> grid;
  Ptr<PellixPopupList> popupList;  // named by the template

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
  int row_ = 0;  // of the fight; 0 for all
  List<Ptr<UISwitchButton>> orderButtons_;
  List<Ptr<Node>> rowBoxes_;
  Ptr<Node> showBusy_, extraCook_, confirm_;
};

}  // namespace game
