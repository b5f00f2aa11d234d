#include "staff/screen/work_dialogs.h"

#include "api/dispatch.h"
#include "api/staff_work.h"
#include "device/sound_eventer.h"
#include "model/beans/lists.h"
#include "player/borrowed_staffs.h"
#include "player/user_bean.h"
#include "protocol/staff.h"
#include "restaurant/scene/map_layer.h"
#include "staff/screen/staff_inteface.h"
#include "text/names/staff.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- choosing another work

StaffSwitchDialog* UIHelp::showStaffSwitch(SWITCHTYPE type, int curType, callbackInt callInt) {
  auto* dialog = open<StaffSwitchDialog>("Staff/StaffSwitchDialog", true, 0.01f);
  if (dialog) dialog->setType(type, curType, std::move(callInt));
  return dialog;
}

void StaffSwitchDialog::onCreate() {
  setShowAnim(true);
  label_Title = node->child<Label>("Title");
  obj_job = node->child("StaffJob");
  for (const char* name : {"Job_Cook0", "Job_Server1", "Job_Promo2", "Job_Rest3", "Job_Null4"}) {
    Node* button = obj_job->child(name);
    touch(button).click.set(this, [this, index = jobFlag.size()](Node*) { choose(index); });
    SoundEventer::add_But_ClickSound(button);
    jobFlag.add(button);
  }
}

void StaffSwitchDialog::setType(SWITCHTYPE, int curType, callbackInt onChoice) {
  label_Title->setText(textOf(WorkText::changeJob));
  obj_job->setActive(true);
  setStaffFlag(curType);
  callInt = std::move(onChoice);
}

void StaffSwitchDialog::setStaffFlag(int workType) {
  for (int i = 0; i < jobFlag.size(); ++i) {
    lightJobFlag(*jobFlag[i], targetWork[i] == workType);
    if (targetWork[i] == workType) targetWorkType = workType;
  }
}

void StaffSwitchDialog::choose(int index) {
  const callbackInt chosen = callInt;
  UIHelp::removeNotification(this);
  if (chosen) chosen(index);
}

// ---- a girl who is borrowed from a friend

StaffAssignDialog* UIHelp::showStaffAssign(const Ref<StaffBean>& bean) {
  auto* dialog = open<StaffAssignDialog>("Staff/StaffAssign");
  if (dialog) dialog->setStaffBean(bean);
  return dialog;
}

void StaffScreen::delBorrowStaff(int64_t staffUid) { StaffAssignDialog::delBorrowStaff(staffUid); }

static void changeWaiters(const std::function<void(List<Ref<UserStaff>>&)>& change) {
  guarded("the borrowed girls", [&] {
    const Ref<BorrowedStaffs> file = BorrowedStaffs::load();
    change(file->staffs);
    file->store();
  });
}

void StaffAssignDialog::delBorrowStaff(int64_t staffUid) {
  changeWaiters(
      [=](auto& waiters) { removeFirstWith(waiters, [=](auto& girl) { return girl.getUid() == staffUid; }); });
}

void StaffAssignDialog::onCreate() {
  setShowAnim(true);
  touch(node->child("But_Explore")).click.set(this, &StaffAssignDialog::onEvent_Explore);
  touch(node->child("But_Work")).click.set(this, &StaffAssignDialog::onEvent_but_Work);
  touch(node->child("But_TakeOut")).click.set(this, &StaffAssignDialog::onEvent_TakeOut);
  addCloseButton(440, 209);
}

void StaffAssignDialog::onEvent_Explore(Node* obj) {
  UIHelp::showPublicity();
  closeDialog(obj);
}

void StaffAssignDialog::onEvent_TakeOut(Node* obj) {
  UIHelp::showTakeOut();
  closeDialog(obj);
}

static void beginWaiting(const Ref<StaffBean>& girl) {
  UserBean::own()->girls.removeBorrowedStaff(girl->bean);
  if (StaffInteface* screen = StaffInteface::getInstance()) screen->initList();
  girl->setWorkType(UserStaff::TYPE_WAITER);
  if (MapLayer* map = MapLayer::own()) map->borrowppaddtomap(girl);
  changeWaiters([&](auto& waiters) { waiters.add(girl->bean); });
  StaffScreen::removeStaffFormList(girl->getUid());
}

// The girl's work changes only after the server has accepted it.
void StaffAssignDialog::onEvent_but_Work(Node* obj) {
  constexpr int kMostAtWork = 3;
  if (getBorroredStaffOnWork() >= kMostAtWork) return UIHelp::showToast(textOf(StaffText::tooManyAtWork));
  NetSender::sendSendStaffToWork(staff->bean, SendStaffToWorkRequest::TYPE_WAITER,
                                 [girl = staff](int) { beginWaiting(girl); });
  closeDialog(obj);
}

}  // namespace game
