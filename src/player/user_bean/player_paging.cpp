// The "next" button of a visit goes through the list from which the visit began.
#include <optional>

#include "api/activity.h"
#include "defs/rows/shops.h"
#include "player/family_data.h"
#include "player/user_bean.h"
#include "player/user_info_bean.h"

namespace game {

template <class Entry, class IdOf>
static List<int> idsIn(const List<Ref<Entry>>& list, IdOf idOf) {
  List<int> ids;
  for (const auto& entry : list) ids.add(std::invoke(idOf, *entry));
  return ids;
}

// Returns the id after `userId`. Starts again with the first one at the end of the list, or if `ownId` would be next.
static int idAfter(const List<int>& ids, int userId, std::optional<int> ownId) {
  for (int i = 0; i + 1 < ids.size(); ++i)
    if (ids[i] == userId && ids[i + 1] != ownId) return ids[i + 1];
  return ids.empty() ? userId : ids.first();
}

int PlayerFriends::nextIn(const ProfileList& list, int userId) const {
  return idAfter(idsIn(list, &UserInfoBean::getUserId), userId, user.ownPlayer().getUserId());
}

int PlayerFriends::getNextMatchUserId(int userId) const {
  return idAfter(idsIn(matchUsers, &PomContestRank::getUser_id), userId, user.ownPlayer().getUserId());
}

int PlayerFriends::getNextFamilyMember(int userId) const {
  const auto members = TavrFamilyData::getInstance()->getPomFamilyData()->memberList;
  return idAfter(idsIn(members, &PomFamilyMember::getUserId), userId, user.ownPlayer().getUserId());
}

int PlayerFriends::getNextVisitUserId(int userId) const { return idAfter(visit, userId, std::nullopt); }

// In a ranking the player of this device is skipped.
int PlayerFriends::getNextTotalRankUserId(int userId, int rankType) const {
  const List<int> ids = idsIn(Activities::rankedUsers(rankType), &UserInfo::userId);
  const int place = ids.indexOf(userId);
  if (place >= 0 && place + 1 < ids.size() && ids[place + 1] == user.ownPlayer().getUserId())
    return ids[(place + 2) % ids.size()];
  return idAfter(ids, userId, std::nullopt);
}

int PlayerFriends::getNextThemeListUserId(int id) const {
  const auto& themes = ThemePoolTypeDef::datas;
  for (int i = 0; i + 1 < themes.size(); ++i) {
    if (themes[i]->ShopId != id) continue;
    for (int step = 1; step <= themes.size(); ++step) {
      const auto& theme = themes[(i + step) % themes.size()];
      if (ThemePoolTypeDef::isShow(theme) && theme->ShopId != user.ownPlayer().getUserId()) return theme->ShopId;
    }
  }
  return themes.empty() ? id : themes.first()->ShopId;
}

}  // namespace game
