// Small dialogs about what a girl is to do.
#pragma once
#include "api/staff.h"
#include "engine/text/label.h"
#include "model/girls/borrowed_staffs.h"
#include "model/girls/staff_bean.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// The five kinds of work, for a girl on the map. It changes nothing: its opener hears the index of the button.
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

// Where a friend's girl is to help.
class StaffAssignDialog : public DialogBehaviour {
 public:
  void setStaffBean(const Ref<StaffBean>& bean) { staff = bean; }
  int getBorroredStaffOnWork() const { return 0; }  // the limit is switched off: all of them may wait at tables

  // ---- those who wait at his tables are kept on the device
  static constexpr auto& getBorrowPath = BorrowedStaffs::getBorrowPath;
  static void delBorrowStaff(int64_t staffUid);

  void onEvent_Explore(Node* obj);
  void onEvent_but_Work(Node* obj);
  void onEvent_TakeOut(Node* obj);

  void onCreate() override;

  Ref<StaffBean> staff;
};

}  // namespace game
