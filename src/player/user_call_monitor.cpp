#include "model/player/user_call_monitor.h"

#include "api/progress.h"
#include "model/player/user_bean.h"

namespace game::UserCallMonitor {

using Statics::TYPE_DRESS, Statics::TYPE_HEADWEAR, Statics::TYPE_FACEWEAR;

void check_MTYPE298() {
  const UserBean& user = *UserBean::own();
  for (int& flag : callMots) flag = 0;
  for (const auto& costume : user.gameData->getStorageCostumeList()) takeFlag(costume->type, costume->id);
  for (const int type : {TYPE_DRESS, TYPE_HEADWEAR, TYPE_FACEWEAR})
    for (const auto& item : user.getItems(type)) takeFlag(item->type, item->id);

  std::map<int, int> owned;
  for (int i = 0; i < callMots.size(); ++i) owned[goalOfPiece(i)] += callMots[i];
  for (const auto [monitor, pieces] : owned)
    NetSender::syncMonitor(monitor, Statics::MTYPE_DOTYPE_MAXVALUE, -1, pieces, -1, -1, {});
}

}  // namespace game::UserCallMonitor
