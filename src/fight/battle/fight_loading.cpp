#include "fight/battle/fight_loading.h"

#include "api/fight.h"
#include "defs/rows/global.h"
#include "device/music_player.h"
#include "engine/scene/scene.h"
#include "fight/battle/fight_manager.h"
#include "player/user_bean.h"
#include "ui/core/scene_switches.h"

namespace game {

void Fight::setInitScene(bool isThere) { FightLoading::isInitScene = isThere; }

void FightLoading::leaveForStages() {
  backtoui = kStageMap;
  UIUntils::enterFightLoading(true);
}

void FightLoading::resetData() {
  AwayLoading::resetData();
  isInitScene = false;
}

void FightLoading::enterScene() { UIUntils::enterFightScene(); }

void FightLoading::doorsOpening() {
  if (sceneName() != UIUntils::kRestaurantScene) return;
  AwayLoading::doorsOpening();
  guarded("the screen after a fight", [] {  // guarded, so that an error can't keep the doors closed
    if (backtoui != kStageMap)
      UIHelp::showFightStaffTrain(UserBean::own()->girls.getStaffList().first(), backtoui);
    else if (GlobalDef::getfightisopen())
      UIHelp::showStage();
  });
  MusicEventer::play_Game();
}

void FightLoading::doorsOpened() {
  if (sceneName() == UIUntils::kBattleScene) FightManager::instance->runscript(FightManager::opening);
}

}  // namespace game
