#include "model/player/user_call_monitor.h"

#include <algorithm>
#include <map>

#include "api/progress.h"
#include "model/player/user_bean.h"

namespace game::UserCallMonitor {

using Statics::TYPE_DRESS, Statics::TYPE_HEADWEAR, Statics::TYPE_FACEWEAR;

static constexpr struct {
  int type, id, monitor;
} kOutfitPieces[] = {
    {TYPE_DRESS, 25, 298},    {TYPE_DRESS, 26, 298},    {TYPE_DRESS, 24, 298},
    {TYPE_HEADWEAR, 8, 298},  {TYPE_HEADWEAR, 12, 299}, {TYPE_DRESS, 31, 299},  //
    {TYPE_HEADWEAR, 13, 300}, {TYPE_DRESS, 32, 300},                            //
    {TYPE_DRESS, 33, 303},    {TYPE_DRESS, 34, 303},    {TYPE_DRESS, 13, 303},
    {TYPE_HEADWEAR, 14, 303}, {TYPE_HEADWEAR, 15, 303},
};

int piecesOfOutfit(int monitorType) {
  return int(std::ranges::count_if(kOutfitPieces, [=](auto& piece) { return piece.monitor == monitorType; }));
}

void check_MTYPE298() {
  const UserBean& user = *UserBean::own();
  for (int& flag : callMots) flag = 0;
  for (const auto& costume : user.gameData->getStorageCostumeList()) takeFlag(costume->type, costume->id);
  for (const int type : {TYPE_DRESS, TYPE_HEADWEAR, TYPE_FACEWEAR})
    for (const auto& item : user.getItems(type)) takeFlag(item->type, item->id);

  std::map<int, int> owned;
  for (int i = 0; i < callMots.size(); ++i) owned[kOutfitPieces[i].monitor] += callMots[i];
  for (const auto [monitor, pieces] : owned)
    NetSender::syncMonitor(monitor, Statics::MTYPE_DOTYPE_MAXVALUE, -1, pieces, -1, -1, {});
}

void takeFlag(int itemType, int itemId) {
  for (int i = 0; i < callMots.size(); ++i)
    if (kOutfitPieces[i].type == itemType && kOutfitPieces[i].id == itemId) callMots[i] = 1;
}

}  // namespace game::UserCallMonitor
