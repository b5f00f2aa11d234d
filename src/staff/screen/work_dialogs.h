// Small dialogs that choose what a girl does.
#pragma once
#include "api/staff.h"
#include "engine/text/label.h"
#include "model/girls/staff_bean.h"
#include "player/borrowed_staffs.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// Five buttons for the kinds of work, for a girl on the map. The dialog changes nothing itself: it calls `onChoice`
// with the index of the button.
class StaffSwitchDialog : public DialogBehaviour {
 public:
  void setType(SWITCHTYPE type, int curType, callbackInt onChoice);
  void setStaffFlag(int workType);

  void onCreate() override;

  Ptr<Label> label_Title;
  Ptr<Node> obj_job;
  List<Ptr<Node>> jobFlag;
  callbackInt callInt;
  int targetWorkType = 0;
  Array<int> targetWork = {UserStaff::TYPE_COOK, UserStaff::TYPE_WAITER, UserStaff::TYPE_PROMOTER,
                           UserStaff::TYPE_STAFFROOM, UserStaff::TYPE_REST};

 private:
  void choose(int index);
};

// Chooses what a girl who is borrowed from a friend does.
class StaffAssignDialog : public DialogBehaviour {
 public:
  void setStaffBean(const Ref<StaffBean>& bean) { staff = bean; }
  int getBorroredStaffOnWork() const { return 0; }  // always 0, so there is no limit to borrowed waitresses

  // ---- the borrowed girls who work as waitresses; their list is stored on the device
  static constexpr auto& getBorrowPath = BorrowedStaffs::getBorrowPath;
  static void delBorrowStaff(int64_t staffUid);

  void onEvent_Explore(Node* obj);
  void onEvent_but_Work(Node* obj);
  void onEvent_TakeOut(Node* obj);

  void onCreate() override;

  Ref<StaffBean> staff;
};

}  // namespace game
