#include "family/village/family_loading.h"

#include "api/family.h"
#include "api/main_screen.h"
#include "api/restaurant.h"
#include "api/story.h"
#include "engine/core/log.h"
#include "engine/scene/scene.h"
#include "model/player/family_data.h"
#include "model/player/user_bean.h"
#include "restaurant/scene/simple_game.h"
#include "ui/core/scene_switches.h"

namespace game {

void FamilyScene::setInitScene(bool isThere) { FamilyLoading::isInitScene = isThere; }

void FamilyLoading::resetData() {
  DoorLoading::resetData();
  isInitScene = false;
}

void FamilyLoading::doorsClosed() {
  if (isGoBack) return UIUntils::enterGame(false, false);
  RestaurantScene::prepareToLeave();
  SimpleGame::tp->clearall();
  UIUntils::enterFamilyScene();
}

void FamilyLoading::buildStage(int stage) {
  if (isGoBack) RestaurantScene::buildStep(stage);
}

// A new main screen shows no row of buttons until it is told to.
void FamilyLoading::doorsOpening() {
  MainScreen::setViewMode(0);
  MainScreen::doShowNormal();
}

void FamilyLoading::doorsOpened() {
  if (sceneName() != "Family") return;
  const bool hasNews = catchUpWithContest(*ownFamily().contest);
  if (Story::isFamilyLessonDue()) return Story::loadluajq("tut_family.lua");
  if (hasNews) UIHelp::showFamilyTaskLevelChange();
}

bool FamilyLoading::catchUpWithContest(const PomFamilyContest& contest) {
  constexpr int none = -1;
  const int64_t now = UserBean::getCurrTimeMM();
  const bool runs = contest.startTime < now && now < contest.endTime;
  const bool isOver = contest.startTime < now && contest.endTime < now && now < contest.nextTime;
  if (!runs && !isOver) return true;

  const int present = runs ? contest.id : none;
  const int seen = std::exchange(UserBean::own()->gameData->familyBlock->lastFamilyContestId, present);
  if (seen == present) return false;
  FamilyNetSender::send_MissionLastId(TavrFamilyData::getInstance()->getFamilyId(), present, {});
  return seen != none;
}

void FamilyLoading::onDestroy() {
  Log::write(Log::normal, "------------99999999999999999------------------------OnDestory");
}

}  // namespace game
