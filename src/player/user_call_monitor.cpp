#include "player/user_call_monitor.h"

#include "api/progress.h"
#include "player/user_bean.h"

namespace game::UserCallMonitor {

using Statics::TYPE_DRESS, Statics::TYPE_HEADWEAR, Statics::TYPE_FACEWEAR;

void takeFlag(int itemType, int itemId) {
  for (int i = 0; i < callMots.size(); ++i)
    if (GoalRules::kOutfitPieces[i].type == itemType && GoalRules::kOutfitPieces[i].id == itemId) callMots[i] = 1;
}

void check_MTYPE298() {
  const UserBean& user = *UserBean::own();
  for (int& flag : callMots) flag = 0;
  for (const auto& costume : user.gameData->getStorageCostumeList()) takeFlag(costume->type, costume->id);
  for (const int type : {TYPE_DRESS, TYPE_HEADWEAR, TYPE_FACEWEAR})
    for (const auto& item : user.getItems(type)) takeFlag(item->type, item->id);

  std::map<int, int> owned;
  for (int i = 0; i < callMots.size(); ++i) owned[GoalRules::kOutfitPieces[i].monitorType] += callMots[i];
  for (const auto [monitor, pieces] : owned)
    NetSender::syncMonitor(monitor, Statics::MTYPE_DOTYPE_MAXVALUE, -1, pieces, -1, -1, {});
}

}  // namespace game::UserCallMonitor
