// What fights change in the player's record, and how they count for the goals.
#include "protocol/fight.h"

#include "defs/numbers/monitors.h"
#include "defs/rows/fight.h"
#include "model/beans/people/fight.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/fight.h"
#include "model/player/game_data.h"
#include "model/player/player.h"

namespace game {

void X12201Request::bookWin(GameData& data, const FightPointDefBean& stage) const {
  PomFightPoint& record = data.fightBlock->recordOfWonStage(stage);
  record.star1 |= star1;
  record.star2 |= star2;
  record.star3 |= star3;
  for (const int64_t uid : staffUidList)
    if (const Ref<UserStaff> girl = data.getStaff(uid)) girl->addFightExp(stage.FightEXP * (uid == mvpUid ? 2 : 1));
}

void X12201Request::countFor(Player& player, const Response&) const {
  const int stage = player.record().fightBlock->getFightPoint(point, pointChild)->templateId;
  player.reportAction({Monitor::stagesWon, 1, stage});
}

void X12205Request::countFor(Player& player, const Response&) const {
  const int stage = player.record().fightBlock->getFightPoint(point, pointChild)->templateId;
  player.reportAction({Monitor::stagesWon, fightCount, stage});
}

}  // namespace game
