// What the other floors ask of the main screen.
#include "api/main_screen.h"
#include "restaurant/hud/game_icon_groups.h"
#include "restaurant/hud/game_ui.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"

namespace game {

GameUIInteface* UIHelp::addGameUI() { return PrefabLoader::add<GameUIInteface>(getUIRoot(), "GameUI"); }

bool MainScreen::exists() { return bool(GameUIInteface::instance); }

Ptr<GameUIInteface> MainScreen::renew() {
  if (exists()) destroyNow(GameUIInteface::instance->node.get());
  return UIHelp::addGameUI();
}

void MainScreen::LoadingFinish() { GameUIInteface::LoadingFinish(); }

bool MainScreen::areIconsShown() { return GameIconGroups::isShowGroup(GameIconGroups::ICON_GROUP_NORMAL); }

void MainScreen::showIcons() {
  if (exists()) GameIconGroups::showGroup(GameIconGroups::ICON_GROUP_NORMAL);
}

void MainScreen::doShowNormal() {
  if (exists()) GameUIInteface::instance->doShowNormal();
}

void MainScreen::doHideNormal() {
  if (exists()) GameUIInteface::instance->doHideNormal();
}

}  // namespace game
