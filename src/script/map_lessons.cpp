// Which lesson is due when the restaurant stands, or has reached a new level.
#include <deque>
#include <map>

#include "api/activity.h"
#include "api/fight.h"
#include "api/story.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/global.h"
#include "device/sound_player.h"
#include "engine/template/template.h"
#include "model/beans/records.h"
#include "model/player/blocks.h"
#include "model/player/user_bean.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/map_manager.h"
#include "script/fades.h"
#include "script/script_manager.h"

namespace game {

static bool fightsAreOpen() { return GlobalDef::getfightisopen() && UserBean::own()->gameData->fightBlock->fightOpen; }

// Its last minute is too short for a lesson.
static bool contestHasTimeLeft() {
  constexpr int64_t lastMinute = 60'000;
  const GameDataContestBlock& contest = *UserBean::own()->gameData->contestBlock;
  const int64_t now = UserBean::getCurrTimeMM();
  return now > contest.createTime && now < contest.end_time - lastMinute;
}

void MapLayer::runscript() {
  if (!Teaching::staticscript.empty()) return mm->sm->loadluajq(std::string(Teaching::staticscript));
  dagongjiaoxueflag = true;
  if (Teaching::teachflag) {
    mm->sm->loadluajq("tut_start.lua");
    return jianxian();
  }

  struct Lesson {
    std::string name;
    int level;
    bool fits;
  };
  const Ref<UserBean> own = UserBean::own();
  for (const Lesson& lesson : {Lesson{"edu_Contest", PellixStatic::LOCK_LV_MATCH, contestHasTimeLeft()},
                               Lesson{"edu_Recipe", PellixStatic::LOCK_LV_XIAOFASHI, true},
                               Lesson{"edu_wishtree", PellixStatic::LOCK_LV_WISHTREE, !getWishTree()}}) {
    if (own->isTutFinished(lesson.name))
      dagongjiaoxueflag = false;
    else if (gameData == own->gameData && own->getRestaurantLevel() >= lesson.level && lesson.fits)
      return mm->sm->loadluajq(lesson.name + ".lua");
  }

  if (!std::exchange(openstageflag, false) || !fightsAreOpen()) return;
  SoundPlayer::getInstance()->Play("select");
  UIHelp::showStage();
}

// ---- after a new level, or a visit. Most of these begin by closing what is open, so they wait until nothing is.

namespace {

struct DueLesson {
  int userId, level;
  std::function<void(MapLayer& map, int level)> begin;
};
std::deque<DueLesson> dueLessons;

void becomeDue(std::function<void(MapLayer&, int)> begin) {
  const UserBean& player = *UserBean::own();
  dueLessons.push_back({player.getUserId(), player.getRestaurantLevel(), std::move(begin)});
}

void showWhatIsNew(MapLayer& map, int level) {
  static const std::map<int, std::string> lessons = {{PellixStatic::LOCK_LV_ORDER, "edu_order.lua"},
                                                     {PellixStatic::LOCK_LV_MARKET, "edu_market.lua"},
                                                     {PellixStatic::LOCK_LV_XIAOFASHI, "edu_Recipe.lua"},
                                                     {PellixStatic::LOCK_LV_WISHTREE, "edu_wishtree.lua"}};
  if (level == PellixStatic::LOCK_LV_XIAOFASHI) map.setfashivisible(true);
  if (lessons.contains(level))
    map.mm->sm->loadluajq(lessons.at(level));
  else if (fightsAreOpen())
    map.setcuansongmenvisible(true);
  else if (level == PellixStatic::LOCK_LV_MATCH)
    NetSender::send_Contest_GetContest({});
}

void showWhatIsUnlocked(MapLayer& map, int level) {
  static const std::map<int, std::string> lessons = {{PellixStatic::LOCK_LV_EXPULISH, "edu_explore.lua"},
                                                     {PellixStatic::LOCK_LV_DOWORK, "edu_work.lua"},
                                                     {PellixStatic::LOCK_LV_LIMITSHOP, "edu_MysticShop.lua"}};
  const auto lesson = lessons.find(level);
  if (lesson != lessons.end()) map.mm->sm->loadluajq(lesson->second);
}

}  // namespace

void MapLayer::loadeduscript() { becomeDue(showWhatIsNew); }
void MapLayer::loadeduscript2() { becomeDue(showWhatIsUnlocked); }
void Story::loadAtHome(const std::string& script) {
  becomeDue([script](MapLayer& map, int) { map.mm->sm->loadluajq(script); });
}

void MapLayer::beginDueLesson() {
  if (dueLessons.empty()) return;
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

int MapLayer::getscritestep(const std::string& v) const {
  const auto record = firstRow(gameData->finishedTutor, [&](auto& one) { return one.tutor_name == v; });
  return record ? record->step : -1;
}

void MapLayer::keydownk() { UIHelp::showStage(); }

}  // namespace game
