#include "family/village/family_loading.h"

#include "api/family.h"
#include "api/story.h"
#include "defs/server_time.h"
#include "engine/scene/scene.h"
#include "model/player/blocks/family.h"
#include "player/family_data.h"
#include "player/user_bean.h"
#include "ui/core/scene_switches.h"

namespace game {

void FamilyScene::setInitScene(bool isThere) { FamilyLoading::isInitScene = isThere; }

void FamilyLoading::resetData() {
  AwayLoading::resetData();
  isInitScene = false;
}

void FamilyLoading::enterScene() { UIUntils::enterFamilyScene(); }

void FamilyLoading::doorsOpened() {
  if (sceneName() != UIUntils::kVillageScene) return;
  const bool hasNews = markContestSeen(*ownFamily().contest);
  if (Story::isFamilyLessonDue()) return Story::loadluajq("tut_family.lua");
  if (hasNews) UIHelp::showFamilyTaskLevelChange();
}

bool FamilyLoading::markContestSeen(const PomFamilyContest& contest) {
  constexpr int none = -1;
  const int64_t now = ServerTime::now();
  const bool runs = contest.startTime < now && now < contest.endTime;
  const bool isOver = contest.startTime < now && contest.endTime < now && now < contest.nextTime;
  if (!runs && !isOver) return true;

  const int present = runs ? contest.id : none;
  const int seen = std::exchange(UserBean::own()->gameData->familyBlock->lastFamilyContestId, present);
  if (seen == present) return false;
  FamilyNetSender::send_MissionLastId(TavrFamilyData::getInstance()->getFamilyId(), present, {});
  return seen != none;
}

}  // namespace game
