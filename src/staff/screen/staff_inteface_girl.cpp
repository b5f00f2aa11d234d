// The left half of the girls' screen.
#include "model/girls/girl_care.h"
#include "model/girls/staff_formulas.h"
#include "player/user_bean.h"
#include "staff/screen/staff_inteface.h"
#include "text/names/general.h"
#include "text/names/staff.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/user_info.h"

namespace game {

void StaffInteface::prepareGirl(Node* side) {
  staffCard = PrefabLoader::add<StaffShow>(side, "Staff/StaffShow", 180, 50);
  staffInfo = side->child<StaffAttrCard>("StaffValue");
  staffInfo->init();
  label_Property = side->child<Label>("StaffValue/Label_Property");
  obj_FreePointTip = label_Property->node->child("Button/Tip");
  tween_addPoint = label_Property->node->child<ColourTween>("Button");
  storiesBut = side->child<StoriesButton>("Stories");

  state_Job = side->child<Staff_State_Job>("Staff_Job");
  state_Borrow = side->child<Staff_State_Borrow>("State_Borrow");
  state_Explore = side->child<Staff_State_Explore>("State_Explore");
  state_Order = side->child<Staff_State_Order>("State_Order");
  state_Working = side->child<Staff_State_Working>("State_Working");
  state_RequestWork = side->child<Staff_State_RequestWork>("State_RequestWork");
  state_FamilyCook = side->child<Staff_State_FamilyCook>("Staff_State_FamilyCook");

  obj_Faction = side->child("StaffFaction");
  clothBut = obj_Faction->child("Cloth");
  giftBut = obj_Faction->child("Gift");
  trainBut = obj_Faction->child("Train");
  callBut = obj_Faction->child("Call");
  label_Call = callBut->child<Label>("Label");
  icon_None = callBut->child("kongxian");  // "idle"
  icon_Out = callBut->child("kongxian2");
}

// ---- selecting a girl

void StaffInteface::refreshShowStaff() {
  if (!instance) return;
  instance->setShowStaff(Ref<StaffBean>(instance->seleStaff), instance->cardOf(instance->seleStaff));
  instance->updateStaffLimit();
}

Routine StaffInteface::setShowStaff(Ref<StaffBean> bean) {
  const int slot = listedGirls().indexOf(bean);
  if (slot < 0) co_return;
  PlatformTools::correctScrollItem_GridItem(staffGrid.get(), staffGrid->getDataList()[slot]);
  co_await frames(1);
  if (Node* card = cardOf(bean)) setShowStaff(bean, card);
}

void StaffInteface::setShowStaff(const Ref<StaffBean>& bean, Node* obj) {
  if (!bean) return;
  staffTransform = obj;
  seleStaff = bean;
  showStaffState(bean);
  staffInfo->setStaffBean(bean);
  staffCard->setStaffBean(bean, 1);
  showActions();
  if (const int slot = listedGirls().indexOf(bean); slot >= 0)
    itemRect->setPosition(staffGrid->node->position() + staffGrid->placeOf(slot));
  if (staffTransform) renewCard();
}

void StaffInteface::renewCard() {
  auto* card = staffTransform->get<StaffThumb>();
  card->setStaffBean(seleStaff, nullptr, card->type, GIVEN_SOLO,
                     [this, card](const Ref<Record>& girl) { setShowStaff(girl.as<StaffBean>(), card->node.get()); });
}

// ---- the girl's work, and the buttons for her

void StaffInteface::showStaffState(const Ref<StaffBean>& staffBean) {
  using S = UserStaff;
  const int work = seleStaff->getWorkTypeOnShow();
  if (staffBaseInfo) staffBaseInfo->setInfo(staffBean);
  storiesBut->setInfo(staffBean);

  const bool atHome = UserStaff::isInShopWork(work) || work == S::TYPE_REST || work == S::TYPE_STAFFROOM ||
                      (work >= S::TYPE_FACILITY_INGRE && work <= S::TYPE_FACILITY_TRAINING);
  state_Job->node->setActive(atHome);
  if (atHome) state_Job->setStaffFlag(seleStaff, work);

  const std::pair<int, AwayPanel*> panels[] = {
      {S::TYPE_EXPLORE, state_Explore.get()},     {S::TYPE_BORROWED, state_Borrow.get()},
      {S::TYPE_OUTSOURCING, state_Working.get()}, {S::TYPE_REQUESTING_WORK, state_RequestWork.get()},
      {S::TYPE_TAKEOUT, state_Order.get()},       {S::TYPE_FAMILY_COOKER, state_FamilyCook.get()}};
  for (const auto& [itsWork, panel] : panels) {
    panel->node->setActive(itsWork == work);
    if (itsWork == work) panel->setStaffBean(staffBean);
  }
}

void StaffInteface::showActions() {
  const bool isOwn = !UserBean::own()->girls.getBorrowedStaff(seleStaff->getUid());
  wakeSwitch->node->setActive(isOwn && hasTwoLooks(*seleStaff->bean));
  if (wakeSwitch->node->active()) wakeSwitch->setSelectedState(seleStaff->isSpecialAvatar());
  obj_Faction->setActive(isOwn);
  label_Property->node->setActive(isOwn);

  const bool idles = seleStaff->getWorkTypeOnShow() == UserStaff::TYPE_REST;
  icon_None->setActive(!idles);
  icon_Out->setActive(idles);
  label_Call->setText(textOf(idles ? WorkStateText::waiting : WorkStateText::atWork));

  clothBut->setActive(hasWardrobe(*seleStaff));
  obj_Faction->setPosition({clothBut->active() ? -218.f : -307.f, -284});
}

void StaffInteface::onFrame() {
  DialogBehaviour::onFrame();
  if (UserBean::own() && seleStaff) showFreePoints();
}

void StaffInteface::showFreePoints() {
  const int free = FormulaHandle::getStaff_PerprotyTotle(seleStaff) - seleStaff->bean->getFreUserd();
  label_Property->setText(textOf(LabelText::attributePoints) + std::to_string(free));
  obj_FreePointTip->setActive(free > 0);
  pulseAddPoint(free > 0 && !UIUntils::isTipAddPoint);
}

void StaffInteface::pulseAddPoint(bool pulses) {
  if (pulses == tween_addPoint->enabled()) return;
  if (pulses) return tween_addPoint->play();
  tween_addPoint->setEnabled(false);
  tween_addPoint->setValue(Colour());
}

}  // namespace game
