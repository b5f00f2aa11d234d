#include "fight/battle/fight_loading.h"

#include "api/fight.h"
#include "api/main_screen.h"
#include "api/restaurant.h"
#include "defs/rows/global.h"
#include "device/music_player.h"
#include "engine/core/log.h"
#include "engine/scene/scene.h"
#include "fight/battle/fight_manager.h"
#include "model/player/user_bean.h"
#include "restaurant/scene/simple_game.h"
#include "ui/core/scene_switches.h"

namespace game {

void Fight::setInitScene(bool isThere) { FightLoading::isInitScene = isThere; }

void FightLoading::leaveForStages() {
  backtoui = kStageMap;
  UIUntils::enterFightLoading(true);
}

void FightLoading::resetData() {
  DoorLoading::resetData();
  isInitScene = false;
}

void FightLoading::doorsClosed() {
  if (isGoBack) return UIUntils::enterGame(false, false);
  RestaurantScene::prepareToLeave();
  SimpleGame::tp->clearall();
  UIUntils::enterFightScene();
}

void FightLoading::buildStage(int stage) {
  if (isGoBack) RestaurantScene::buildStep(stage);
}

// A new main screen shows no row of buttons until it is told to.
void FightLoading::doorsOpening() {
  if (sceneName() != "zhende") return;
  MainScreen::setViewMode(0);
  MainScreen::doShowNormal();
  guarded("the screen after a fight", [] {  // the doors open all the same
    if (backtoui != kStageMap)
      UIHelp::showFightStaffTrain(UserBean::own()->getStaffList().first(), backtoui);
    else if (GlobalDef::getfightisopen())
      UIHelp::showStage();
  });
  MusicEventer::play_Game();
}

void FightLoading::doorsOpened() {
  if (sceneName() == "canting") FightManager::instance->runscript(FightManager::opening);
}

void FightLoading::onDestroy() {
  Log::write(Log::normal, "------------99999999999999999------------------------OnDestory");
}

}  // namespace game
