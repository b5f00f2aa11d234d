#include "server/visits/hosts.h"

#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/lists.h"
#include "model/beans/messages/mail.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/staff.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/takeout.h"
#include "model/player/blocks/various.h"
#include "model/rules/visit_rules.h"
#include "server/core/item_storage.h"
#include "server/core/relations.h"

namespace game::server {

Account& needHostWhoAllows(const Account& visitor, int hostId) {
  need(hostId != visitor.id);
  Account& host = needAccount(hostId);
  need(!hasBlocked(host, visitor.id), kIsBusy);
  return host;
}

// ---- what visitors see of a record. The copy begins blank, so that new fields stay private

static void showOwner(const UserData& owner, UserData& shown) {
  shown.userId = owner.userId;
  shown.nick_name = owner.nick_name;
  shown.cafe_name = owner.cafe_name;
  shown.gender = owner.gender;
  shown.exp2 = owner.exp2;
  shown.vip_exp = owner.vip_exp;
  shown.gp = owner.gp;
  shown.flower = owner.flower;
  shown.like_sum = owner.like_sum;
  shown.avatar_frame = owner.avatar_frame;
  shown.last_modify_avatar_time = owner.last_modify_avatar_time;
  shown.familyId = owner.familyId;
  shown.autoRefish = owner.autoRefish;
  shown.storageFish = std::min(owner.storageFish, 1);  // only whether there are any to give back
}

static void showHouse(const GameData& data, GameData& shown) {
  shown.restaurantXTileSum = data.restaurantXTileSum;
  shown.restaurantYTileSum = data.restaurantYTileSum;
  shown.staffRoomXTileSum = data.staffRoomXTileSum;
  shown.staffRoomYTileSum = data.staffRoomYTileSum;
  shown.storageFurnitureList = rowsWith(data.storageFurnitureList, [](auto& piece) { return piece.isPutUp(); });
  shown.baseBlock->wishTree = data.baseBlock->wishTree;
  shown.baseBlock->catBox = data.baseBlock->catBox;
  shown.takeoutBlock->rides = data.takeoutBlock->rides;
  shown.weather_type = data.weather_type;
  shown.weather_level = data.weather_level;
  shown.weather_wind_level = data.weather_wind_level;
  shown.messageAuthType = data.messageAuthType;
}

// Girls, clothes and dishes are also needed to compute a duel.
static void showBusiness(const GameData& data, GameData& shown) {
  shown.staffList = data.staffList;
  shown.staffBlock->trains = data.staffBlock->trains;
  shown.storageBlock->storageCostumeList = data.storageBlock->storageCostumeList;
  shown.menuList = data.menuList;
  shown.cookSequenceList = data.cookSequenceList;
  shown.dishUpgradeSequenceList = data.dishUpgradeSequenceList;
  shown.storageBlock->container = data.storageBlock->container;
  shown.dishPricePercent = data.dishPricePercent;
}

bool hasPacket(const Account& owner, int id) {
  if (owner.storage().getItem(Statics::TYPE_MIC, id)) return true;
  const auto isIt = [=](auto& reward) { return reward.type == Statics::TYPE_MIC && reward.id == id; };
  return anyWith(mails.list({"to", owner.id}), [&](auto& mail) {
    return mail.type == Mail::TYPE_SYSTEM_REWARD && mail.isVisible() && anyWith(mail.attachment->reward, isIt);
  });
}

// Shows which packets the owner has, but not how many.
static void showPackets(const Account& owner, GameData& shown) {
  for (int place = 0; place < VisitRules::kPackets; ++place)
    if (const int id = VisitRules::packetId(place); hasPacket(owner, id)) addStack(shown, {Statics::TYPE_MIC, id});
}

Ref<GameData> shownToVisitors(const Account& host) {
  const auto shown = make<GameData>();
  shown->userData = make<UserData>();
  showOwner(host.user(), *shown->userData);
  showHouse(*host.data, *shown);
  showBusiness(*host.data, *shown);
  showPackets(host, *shown);
  return shown;
}

}  // namespace game::server
