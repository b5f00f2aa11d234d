#include "staff/training/reply_steps.h"

#include "api/training.h"
#include "common/logger.h"

namespace game::NetSender {

bool acceptedOrLogged(const Response& reply, const std::map<int, std::string>& lines) {
  const auto own = lines.find(reply.code);
  if (own == lines.end()) return accepted(reply);
  Logger::Log(own->second);
  return false;
}

void takeMaterials(const RewardList& materials) {
  for (const auto& material : materials) user->subItem(material->type, material->id, material->getSum());
}

StaffTrainAnimation* showResultOf(const Ref<StaffBean>& girl, const Abilities& before, const Wish& wish) {
  if (wish.isOutdated()) return nullptr;
  StaffTrainAnimation* show = UIHelp::showStaffTrainAnimation();
  show->showStaff(girl);
  show->compareWith(before);
  return show;
}

void reportReached(int monitor, int total) { user->reportTotal(monitor, total); }

}  // namespace game::NetSender
