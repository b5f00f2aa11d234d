#include "staff/training/reply_steps.h"

#include "api/training.h"

namespace game::NetSender {

void takeMaterials(const RewardList& materials) {
  for (const auto& material : materials) user->subItem(material->type, material->id, material->getSum());
}

StaffTrainAnimation* showResultOf(const Ref<StaffBean>& girl, const Abilities& before) {
  StaffTrainAnimation* show = UIHelp::showStaffTrainAnimation();
  if (!show) return nullptr;
  show->showStaff(girl);
  show->compareWith(before);
  return show;
}

}  // namespace game::NetSender
