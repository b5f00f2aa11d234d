#include "model/girls/removed_girls.h"

#include <set>

#include "model/beans/lists.h"
#include "model/beans/people/fight.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/fight.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/tasks.h"
#include "model/player/game_data.h"

namespace game {

template <class Thing>
static void freeUnless(const std::set<int64_t>& here, const List<Ref<Thing>>& things) {
  for (const auto& thing : things)
    if (!here.contains(thing->staffUid)) thing->staffUid = -1;
}

void releaseThingsOfRemovedGirls(GameData& data) {
  std::set<int64_t> here;
  for (const auto& girl : data.staffList) here.insert(girl->uid);
  freeUnless(here, data.storageBlock->storageCostumeList);
  freeUnless(here, data.storageBlock->storageStaffRoomItemList);
}

void dropCommissionsOfRemovedGirls(GameData& data) {
  removeAllWith(data.taskBlock->claimStaffTaskList,
                [&](auto& favour) { return !data.getStaffById(favour.staffId) && !favour.isFinish(); });
}

void takeRemovedGirlsOutOfTeams(GameData& data) {
  for (const auto& team : data.fightBlock->fightTeamList)
    for (const int64_t uid : team->staffUidList.copy())
      if (!data.getStaff(uid)) team->staffUidList.remove(uid);
}

}  // namespace game
