// The functions of the main screen that other modules call.
#include "api/main_screen.h"
#include "engine/touch/taps.h"
#include "engine/touch/touch.h"
#include "player/user_bean.h"
#include "restaurant/hud/game_icon_groups.h"
#include "restaurant/hud/game_ui.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/request_origin.h"
#include "ui/core/small_widgets.h"
#include "ui/core/ui_help.h"

namespace game {

GameUIInteface* UIHelp::addGameUI() { return PrefabLoader::add<GameUIInteface>(getUIRoot(), "GameUI"); }

bool MainScreen::exists() { return bool(GameUIInteface::instance); }
Node* MainScreen::root() { return GameUIInteface::instance->node.get(); }

Ptr<GameUIInteface> MainScreen::renew() {
  if (exists()) destroyNow(GameUIInteface::instance->node.get());
  return UIHelp::addGameUI();
}

void MainScreen::LoadingFinish() { GameUIInteface::LoadingFinish(); }

void MainScreen::TeachFinish() { GameUIInteface::TeachFinish(); }
void MainScreen::flushGameUI() {
  if (const auto screen = GameUIInteface::getInstance()) screen->flushGameUI();
}
void MainScreen::destoryGameUI() { GameUIInteface::destoryGameUI(); }

bool MainScreen::isLoadFinished() { return GameUIInteface::loadFinished; }
void MainScreen::setLoadFinished(bool finished) { GameUIInteface::loadFinished = finished; }

bool MainScreen::areIconsShown() { return GameIconGroups::isShowGroup(GameIconGroups::ICON_GROUP_NORMAL); }

bool MainScreen::isOtherRowShown() {
  return !areIconsShown() && !GameIconGroups::isShowGroup(GameIconGroups::Icon_Group_Hide);
}

void MainScreen::showIcons() {
  if (exists()) GameIconGroups::showGroup(GameIconGroups::ICON_GROUP_NORMAL);
}

void MainScreen::doShowNormal() {
  if (exists()) GameUIInteface::instance->doShowNormal();
}

void MainScreen::doHideNormal() {
  if (exists()) GameUIInteface::instance->doHideNormal();
}

void MainScreen::tapButtonAt(Vec2 pixel) {
  Node* button = exists() ? Touch::at(pixel) : nullptr;
  if (!button || !button->isUnder(GameUIInteface::instance->objIcon_Normal.get())) return;
  Taps::willClick(button, pixel);
  touch(button).click(button);
}

void MainScreen::refreshLockFation() {
  if (exists()) GameUIInteface::instance->refreshLockFation();
}

void MainScreen::doShowFixup() {
  if (exists()) GameUIInteface::instance->doShowFixup();
}

void MainScreen::doHideFixup() {
  if (exists()) GameUIInteface::instance->doHideFixup();
}

bool MainScreen::handleBackKey() {
  const Ref<GameIconGroups> row = exists() ? GameIconGroups::getGameIconGroups(GameIconGroups::showGroupId) : nullptr;
  const Ptr<Node> button = row ? row->rootObject->find("back") : nullptr;
  if (button) touch(button.get()).click(button.get());
  return bool(button);
}

void MainScreen::setModeIndex(int index) {
  if (exists()) GameUIInteface::instance->setModeIndex(index);
}

void MainScreen::doShow_Node_StaffInfo(const Ref<StaffBean>& bean) {
  if (exists()) GameUIInteface::instance->doShow_Node_StaffInfo(bean);
}

void MainScreen::showGirlAfterReply(const Ref<StaffBean>& girl) {
  if (areIconsShown() && !ReplyScope::isStale()) doShow_Node_StaffInfo(girl);
}

void MainScreen::closeRowOf(const Ref<StaffBean>& girl) {
  if (exists() && GameUIInteface::instance->showStaff_Bean == girl) doShowNormal();
}

void MainScreen::refreshSkillicon(const Ref<StaffBean>& bean) {
  if (exists()) GameUIInteface::instance->refreshSkillicon(bean);
}

void MainScreen::setViewMode(int index) {
  if (exists()) GameUIInteface::instance->setViewMode(index);
}

void MainScreen::addxg(int kind, int subKind, int otherKind, int place) {
  if (exists()) GameUIInteface::instance->addxg(kind, subKind, otherKind, place);
}

void MainScreen::showMenuDialog() { GameUIInteface::showMenuDialog(); }

void MainScreen::showContestScore() {
  if (GameUIInteface* screen = GameUIInteface::getInstance())
    screen->obj_Match->child<laohuji>("Score")->setnum(UserBean::own()->getContestScore(), false);
}
int MainScreen::soldGoods() { return RedDots::sellCount0; }
int MainScreen::endedOrders() { return RedDots::sellCount1; }

void MainScreen::refresh_Tip_LeaveWord(bool isShow, int addCount) { RedDots::refresh_Tip_LeaveWord(isShow, addCount); }

}  // namespace game
