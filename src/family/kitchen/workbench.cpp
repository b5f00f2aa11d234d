#include "family/kitchen/workbench.h"

#include "player/staff_order.h"
#include "staff/cards/staff_list_given.h"
#include "text/names/family.h"
#include "ui/core/item_icons.h"

namespace game::workbench {

int typeAt(int index) {
  constexpr auto types = PomFamilyBuilding::workbenchTypes();
  return size_t(index) < types.size() ? *ownFamily().building.*types[index] : -1;
}

const std::string& nameOf(int type) { return textOf(FamilyText::benches, type - 1); }

void draw(const Array<Ptr<UIDovPlayer>>& layers, int type) {
  for (int i = 0; i < layers.size(); ++i) {
    layers[i]->node->setActive(type >= 1);
    if (type >= 1) UIUntils::initPlayerNode(layers[i], "Fm_Container", type - 1, i);
  }
}

void pickCook(const std::function<bool(const Ref<StaffBean>&)>& wanted, SHOW_TYPE shown,
              std::function<void(const Ref<StaffBean>&)> picked) {
  using S = UserStaff;
  const auto atHome = make<StaffPickList>();
  for (const int work : {S::TYPE_REST, S::TYPE_STAFFROOM, S::TYPE_COOK, S::TYPE_PROMOTER, S::TYPE_WAITER,
                         S::TYPE_TRAINING, S::TYPE_FACILITY_TRAINING})
    atHome->addType(work);
  StaffList girls;
  for (const Ref<StaffBean>& girl : atHome->getStaffList())
    if (wanted(girl)) girls.add(girl);
  StaffListGiven::offerOrders({shown == SHOW_TYPE_Cook ? StaffListGiven::byCook : StaffListGiven::byEnergy});
  UIHelp::showStaffListGiven(girls, 0, GIVEN_SOLO, shown, [picked](const Ref<Record>& girl) {
    StaffCards::closePicker();
    if (girl) picked(girl.as<StaffBean>());
  });
}

}  // namespace game::workbench
