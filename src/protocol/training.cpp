// How the training of a girl counts for the player's goals.
#include "protocol/training.h"

#include "defs/numbers/item_types.h"
#include "defs/numbers/monitors.h"
#include "defs/rows/staff.h"
#include "model/beans/belongings/items.h"
#include "model/girls/user_staff.h"
#include "model/player/game_data.h"
#include "model/player/player.h"

namespace game {

// ---- level and quality

void X10311Request::countFor(Player& player, const Response& reply) const {
  if (costItems.first()->type == Statics::TYPE_EXP_BOOK_FIGHT) {
    for (const auto& book : costItems) player.reportAction({Monitor::fightBooks, book->sum, book->id});
  } else {
    player.reportAction({Monitor::levelMaterials, costItems.size(), reply.as<X10311Response>().staff->id});
  }
}

static void countQuality(Player& player, int64_t staffUid) {
  const UserStaff& girl = *player.record().getStaff(staffUid);
  const StaffQualityBean& step = *StaffQualityDef::datas[girl.quality - 1];
  for (const auto& material : step.needMaterials[StaffDef::getRare(girl.id) - StaffRareDef::STAFF_RARE_R])
    player.reportAction({Monitor::qualityMaterials, material->getSum()});
}

void X10312Request::countFor(Player& player, const Response&) const { countQuality(player, staffUid); }
void DTAddStaffQualityRequest::countFor(Player& player, const Response&) const { countQuality(player, staffUid); }

// ---- skills and the weapon

// No goal counts the first skill, which every girl has from the start.
void X10329Request::countFor(Player& player, const Response&) const {
  if (skillIndex >= 1 && skillIndex < std::ssize(Monitor::fightSkillRaised))
    player.reportAction({Monitor::fightSkillRaised[skillIndex]});
}

void X10330Request::countFor(Player& player, const Response&) const { player.reportAction({Monitor::weaponsRaised}); }

}  // namespace game
