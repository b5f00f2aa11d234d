// How presents, furnishings, clothes and outings for the girls count for the player's goals.
#include "protocol/staff_care.h"

#include "defs/numbers/monitors.h"
#include "defs/rows/staff.h"
#include "model/beans/belongings/items.h"
#include "model/beans/lists.h"
#include "model/girls/girl_care.h"
#include "model/girls/outfits.h"
#include "model/player/player.h"

namespace game {

void SendGiftRequest::countFor(Player& player, const Response&) const {
  const int girl = idOfGirl(player, personId);
  player.reportAction({Monitor::presentsGiven, 1, girl, girl});
  if (girl >= 0 && anyWith(StaffDef::datas[girl]->likeGift, [this](auto& liked) { return liked.id == giftId; }))
    player.reportAction({Monitor::likedPresentsGiven});
}

void X10310Request::countFor(Player& player, const Response&) const {
  for (const auto& item : staffRoomItems) player.reportAction({Monitor::roomFurnished, 1, item->id});
  player.reportAction({Monitor::roomFurnished, 1, idOfGirl(player, staffUid)});
}

void X10316Request::countFor(Player& player, const Response&) const {
  for (const auto& piece : costumes) {
    player.reportAction(
        {.monitorType = wearKindOf(piece->type)->putOnMonitor, .id = piece->id, .itemType = piece->type});
    player.reportAction({Monitor::costumesPutOn});
  }
}

void X12001Request::countFor(Player& player, const Response& reply) const {
  const int girl = idOfGirl(player, staffUid);
  player.reportAction({Monitor::dates, 1, girl, girl});
  player.reportAction({Monitor::datesAtPlace, 1, shoppingId});
  if (reply.as<X12001Response>().allClear) player.reportAction({Monitor::perfectDates});
}

}  // namespace game
