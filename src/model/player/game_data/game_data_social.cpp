// What a player's record has on chat and market, markers for things that happen only once, and the manager's looks.
#include "defs/numbers/item_types.h"
#include "defs/reading/cells.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/lists.h"
#include "model/beans/messages/chat.h"
#include "model/beans/people/manager_settings.h"
#include "model/beans/people/user.h"
#include "model/beans/people/user_block_status.h"
#include "model/player/game_data.h"

namespace game {

// ---- other players

Ref<PomPublicChannel> GameData::channelOf(int channelId) const {
  return firstRow(channelList, [=](auto& channel) { return channel.id == channelId; });
}

void GameData::setFollowCount(int count) { followCount = userData->follow_count = count; }

void GameData::setBlockInfo(const Ref<UserBlockStatusBean>& bean) {
  if (bean) blockBean->takeOver(*bean);
}

void GameData::addPrivateChatSession(int userId) {
  if (!chatList.contains(userId)) chatList.add(userId);
  chatToTop(userId);
}

void GameData::chatToTop(int userId) {
  constexpr int mostPartners = 25;
  if (!chatList.remove(userId)) return;
  chatList.insert(0, userId);
  while (chatList.size() > mostPartners) chatList.removeAt(mostPartners);
}

// ---- the market

void GameData::removeMyMarketGoods(const Ref<PomMarketItem>& item) {
  removeFirstWith(goods, [&](auto& offered) { return offered.bean_id == item->bean_id; });
}

void GameData::removeMyMarketWants(const Ref<PomMarketBuy>& order) {
  removeFirstWith(buyList, [&](auto& placed) { return placed.id == order->id; });
}

int GameData::getMyMarketWantPrice(int type, int id) const {
  const auto price = firstRow(priceList, [=](auto& item) { return item.type == type && item.id == id; });
  return price ? price->getSum() : 0;
}

// ---- markers for what happens only once, the manager's looks, the advert

static bool markOnce(List<std::string>& markers, const std::string& marker) {
  if (markers.contains(marker)) return false;
  markers.add(marker);
  return true;
}

bool GameData::addSysMailRecord(const std::string& marker) { return markOnce(sysMailRecord, marker); }
bool GameData::addOneTimeRecord(const std::string& marker) { return markOnce(oneTimeRecord, marker); }

void GameData::setManager(const std::string& managerStr) {
  using namespace Statics;
  ManagerSettings& look = *managerSettings;
  look.parse(managerStr);
  const std::pair<int, int> parts[] = {{TYPE_DRESS_HAIR, look.hair},   {TYPE_DRESS_COLOR, look.color},
                                       {TYPE_DRESS_FACE, look.face},   {TYPE_DRESS, look.dress},
                                       {TYPE_FACEWEAR, look.facewear}, {TYPE_HEADWEAR, look.headwear}};
  const Ref<GameData> self(this);
  for (const auto& [type, id] : parts)
    if (!look.isOwned(self, type, id)) look.addAvatar(self, type, id, getNextUID());
}

void GameData::startAds(int adsId, int level, int64_t finishTime) {
  currAdsId = adsId;
  currAdsLevel = level;
  adsFinishTime = finishTime;
}

}  // namespace game
