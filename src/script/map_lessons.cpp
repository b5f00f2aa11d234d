// Chooses the lesson that begins when the restaurant has been built, or has reached a new level.
#include <deque>
#include <limits>
#include <map>

#include "api/activity.h"
#include "api/fight.h"
#include "api/story.h"
#include "defs/numbers/item_types.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/global.h"
#include "defs/rows/restaurant.h"
#include "device/sound_player.h"
#include "engine/template/template.h"
#include "model/beans/records.h"
#include "model/player/blocks/fight.h"
#include "player/user_bean.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/map_manager.h"
#include "script/fades.h"
#include "script/script_manager.h"
#include "script/script_names.h"
#include "ui/core/base_loading.h"

namespace game {

static constexpr const char* kLessonOfRuins = "edu_fight";

static bool fightsAreOpen() { return GlobalDef::getfightisopen() && UserBean::own()->gameData->fightBlock->fightOpen; }
static bool isStillToTeach(const std::string& lesson) {
  return !ScriptNames::isFinished(lesson) && (lesson != kLessonOfRuins || fightsAreOpen());
}

// ---- lessons after a new level or a visit. Most begin by closing all dialogs, so they wait until none is open.

namespace {

struct DueLesson {
  int userId, level;
  std::function<void(MapLayer& map, int level)> begin;
};
std::deque<DueLesson> dueLessons;

// Puts a lesson into the queue. The player may reach a second level before confirming the first, and each level has its
// own lesson.
void queueLesson(std::function<void(MapLayer&, int)> begin, int level = 0) {
  const UserBean& player = *UserBean::own();
  dueLessons.push_back({player.getUserId(), level > 0 ? level : player.getRestaurantLevel(), std::move(begin)});
}

// The diamond tree is a reward for this level.
int levelOfDiamondTree() {
  const auto isTree = [](const RewardBean& item) { return item.type == Statics::TYPE_MONTHCARD; };
  const auto row = firstRow(Restaurant::datas, [&](auto& row) { return anyWith(row.rewards, isTree); });
  return row ? row->id + 1 : std::numeric_limits<int>::max();
}

using Lessons = std::map<int, std::string>;  // index: the level that unlocks what the lesson teaches
const Lessons& lessonsOfLevels() {
  static const Lessons lessons = {
      {levelOfDiamondTree(), "edu_MonthCard"},          {PellixStatic::LOCK_LV_ORDER, "edu_order"},
      {PellixStatic::LOCK_LV_MARKET, "edu_market"},     {PellixStatic::LOCK_LV_XIAOFASHI, "edu_Recipe"},
      {PellixStatic::LOCK_LV_WISHTREE, "edu_wishtree"}, {PellixStatic::LOCK_LV_FIGHT, kLessonOfRuins}};
  return lessons;
}
const Lessons& lessonsOfUnlocked() {
  static const Lessons lessons = {{PellixStatic::LOCK_LV_EXPULISH, "edu_explore"},
                                  {PellixStatic::LOCK_LV_DOWORK, "edu_work"},
                                  {PellixStatic::LOCK_LV_LIMITSHOP, "edu_MysticShop"}};
  return lessons;
}

void teach(MapLayer& map, const std::string& lesson) {
  if (isStillToTeach(lesson)) map.mm->sm->loadluajq(lesson + ".lua");
}

void showWhatIsNew(MapLayer& map, int level) {
  if (level == PellixStatic::LOCK_LV_XIAOFASHI) map.scenery.setfashivisible(true);
  if (const auto lesson = lessonsOfLevels().find(level); lesson != lessonsOfLevels().end()) teach(map, lesson->second);
  if (level == PellixStatic::LOCK_LV_MATCH) NetSender::send_Contest_GetContest({});
}

void showWhatIsUnlocked(MapLayer& map, int level) {
  const auto lesson = lessonsOfUnlocked().find(level);
  if (lesson != lessonsOfUnlocked().end()) teach(map, lesson->second);
}

// Repeats a lesson that the player has left before its end, or before it began. Only one at a time, the earliest first.
void makeUpForLesson(MapLayer& restaurant) {
  const UserBean& own = *UserBean::own();
  // A founder's lesson, which begins in the village. Only founders have this record.
  if (own.isScriptFinished(ScriptNames::familyLesson)) ScriptManager::getteachstatefm();
  Lessons lessons = lessonsOfLevels();
  lessons.insert(lessonsOfUnlocked().begin(), lessonsOfUnlocked().end());
  const bool hasPlantedUntaught = restaurant.getWishTree() && !own.isScriptFinished("edu_wishtree");
  if (hasPlantedUntaught) lessons.erase(PellixStatic::LOCK_LV_WISHTREE);
  for (const auto& [level, lesson] : lessons) {
    if (level > own.getRestaurantLevel() || !isStillToTeach(lesson)) continue;
    return queueLesson([lesson](MapLayer& map, int) { teach(map, lesson); });
  }
}

}  // namespace

void MapLayer::loadeduscript(int level) { queueLesson(showWhatIsNew, level); }
void MapLayer::loadeduscript2(int level) { queueLesson(showWhatIsUnlocked, level); }
void Story::loadAtHome(const std::string& script) {
  queueLesson([script](MapLayer& map, int) { map.mm->sm->loadluajq(script); });
}

void MapLayer::runscript() {
  if (!Teaching::staticscript.empty()) return mm->sm->loadluajq(std::string(Teaching::staticscript));
  const Ref<UserBean> own = UserBean::own();
  dagongjiaoxueflag = !ScriptNames::isFinished("edu_Contest");
  if (Teaching::teachflag) {
    mm->sm->loadluajq("tut_start.lua");
    return jianxian();
  }
  if (gameData == own->gameData) makeUpForLesson(*this);

  if (!openstageflag) return;
  openstageflag = false;
  if (!fightsAreOpen()) return;
  SoundPlayer::getInstance()->Play("select");
  UIHelp::showStage();
}

void MapLayer::beginDueLesson() {
  // After loading, the dialogs with the player's news open first.
  if (dueLessons.empty() || BaseLoading::loading) return;
  const DueLesson next = dueLessons.front();
  dueLessons.pop_front();
  if (next.userId == UserBean::own()->getUserId()) next.begin(*this, next.level);
}

void MapLayer::jianxian() {
  const Ptr<Node> overlay = mm->sm->otherroot;
  overlay->setActive(true);
  Node* veil = addChild(overlay.get(), templateNode("Prefabs/mengban"));
  Picture* black = veil->all<Picture>(true).at(0);
  black->setTexture(Texture::black());
  fade(black->node.get(), {1, 0, 1.5f}, [=] {
    destroy(veil);
    if (!Teaching::teachflag && !Teaching::scriptrunflag) overlay->setActive(false);
  });
}

int MapLayer::getscritestep(const std::string& script) const {
  const auto record = firstRow(gameData->finishedTutor, [&](auto& one) { return one.tutor_name == script; });
  return record ? record->step : -1;
}

void MapLayer::keydownk() { UIHelp::showStage(); }

}  // namespace game
