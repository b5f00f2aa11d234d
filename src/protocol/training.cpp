// What the training of a girl counts for.
#include "protocol/training.h"

#include "defs/numbers/item_types.h"
#include "defs/numbers/monitors.h"
#include "defs/rows/staff.h"
#include "model/beans/lists.h"
#include "model/girls/growth.h"
#include "model/player/player.h"

namespace game {

// ---- level, quality, stars, awakening

void X10311Request::countFor(Player& player, const Response& reply) const {
  if (costItems.first()->type == Statics::TYPE_EXP_BOOK_FIGHT) {
    for (const auto& book : costItems) player.reportAction({Monitor::fightBooks, book->sum, book->id});
    return Growth::reportFightLevels(player);
  }
  const UserStaff& girl = *reply.as<X10311Response>().staff;
  player.reportAction({Monitor::levelMaterials, costItems.size(), girl.id});
  player.reportTotal({Monitor::girlLevel, girl.getLevel(), girl.id});
}

static void countQuality(Player& player, int64_t staffUid) {
  const UserStaff& girl = *player.record().getStaff(staffUid);
  const StaffQualityBean& step = *StaffQualityDef::datas[girl.quality - 1];
  for (const auto& material : step.needMaterials[StaffDef::getRare(girl.id) - StaffRareDef::STAFF_RARE_R])
    player.reportAction({Monitor::qualityMaterials, material->getSum()});
  player.reportTotal({Monitor::girlQuality, girl.quality, girl.id});
}

void X10312Request::countFor(Player& player, const Response&) const { countQuality(player, staffUid); }
void DTAddStaffQualityRequest::countFor(Player& player, const Response&) const { countQuality(player, staffUid); }

void X10313Request::countFor(Player& player, const Response&) const {
  const UserStaff& girl = *player.record().getStaff(staffUid);
  player.reportTotal({Monitor::girlStar, girl.star, girl.id});
}

static void countAwakening(Player& player, int64_t staffUid) {
  const auto& girls = player.record().staffList;
  player.reportTotal({Monitor::girlAwake, 1, player.record().getStaff(staffUid)->id});
  player.reportTotal({Monitor::girlsAwake, countWith(girls, [](auto& girl) { return girl.isWakeUp(); })});
}

void X10314Request::countFor(Player& player, const Response&) const { countAwakening(player, staffUid); }
void DTWakeupStaffRequest::countFor(Player& player, const Response&) const { countAwakening(player, staffUid); }

// ---- skills and the weapon

void X10307Request::countFor(Player& player, const Response&) const { Growth::reportOldSkills(player); }
void X10328Request::countFor(Player& player, const Response&) const { Growth::reportWorkSkills(player); }

// No goal counts the first skill, which every girl has from the start.
void X10329Request::countFor(Player& player, const Response&) const {
  if (skillIndex < 1 || skillIndex >= std::ssize(Monitor::fightSkillRaised)) return;
  player.reportAction({Monitor::fightSkillRaised[skillIndex]});
  Growth::reportFightSkills(player, skillIndex);
}

void X10330Request::countFor(Player& player, const Response&) const {
  player.reportAction({Monitor::weaponsRaised});
  Growth::reportWeapons(player);
}

}  // namespace game
