#include "restaurant/scene/away_loading.h"

#include "api/main_screen.h"
#include "api/restaurant.h"
#include "engine/core/log.h"
#include "restaurant/scene/map_layer.h"
#include "ui/core/scene_switches.h"

namespace game {

void AwayLoading::doorsClosed() {
  if (isGoBack) return UIUntils::enterGame(/*isUseLoading=*/false, /*isFromLogin=*/false);
  RestaurantScene::prepareToLeave();
  SimpleGame::tp->clearall();
  enterScene();
}

void AwayLoading::buildStage(int stage) {
  if (isGoBack) RestaurantScene::buildStep(stage);
}

// A new main screen shows no row of buttons until it is told to.
void AwayLoading::doorsOpening() {
  MainScreen::setViewMode(MapLayer::viewAll);
  MainScreen::doShowNormal();
}

void AwayLoading::onDestroy() {
  Log::write(Log::normal, "------------99999999999999999------------------------OnDestory");
}

}  // namespace game
