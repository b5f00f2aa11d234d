#include "restaurant/scene/map_layer.h"
#include "model/rules/room_plan.h"

#include "anim/sources.h"
#include "api/connection.h"
#include "api/decoration.h"
#include "api/tasks.h"
#include "api/teaching.h"
#include "common/tool.h"
#include "engine/core/log.h"
#include "engine/draw/decode_ahead.h"
#include "engine/draw/window.h"
#include "engine/host/settings.h"
#include "engine/scene/clock.h"
#include "engine/text/zoomed_by_hand.h"
#include "engine/touch/collider.h"
#include "player/user_bean.h"
#include "resources/res_manager.h"
#include "restaurant/actors/theme_file.h"
#include "restaurant/grid/path_search.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/cached_comfort.h"
#include "restaurant/scene/lin_node.h"
#include "restaurant/scene/map_manager.h"
#include "ui/core/ui_pellix_drive.h"
#include "wire/resource_files.h"

namespace game {

// ---- creation and destruction

MapLayer* MapLayer::shown() {
  return SimpleGame::instance && SimpleGame::instance->map ? SimpleGame::instance->map->map.get() : nullptr;
}

MapLayer* MapLayer::own() {
  MapLayer* map = shown();
  return map && map->zijiflag ? map : nullptr;
}

MapLayer* MapLayer::getInstance() { return shown(); }

bool MapLayer::isOwnRestaurant() const { return gameData == UserBean::own()->gameData; }

void MapLayer::onCreate() { fingers.listen(); }

// Begins to decode pictures before they are needed. Only for the first restaurant after the game's start, where
// decoding would take most of the time; later ones find the pictures loaded.
static void expectAtFirst(std::initializer_list<std::string> pictures) {
  if (SPaintNode::zhengag) return;
  for (const std::string& path : pictures) AnimationSources::decodeSmallPictureAhead(path);
}

void MapLayer::iinityibu(MapManager* manager, const Ref<UserBean>& owner, byte) {
  mm = manager;
  node->setParent(manager->node.get());
  const auto coverScreen = [this] {  // the origin of the layer is its lower left corner
    width = CTGlobal::realWidth;
    height = CTGlobal::realHeight;
    node->setPosition(camera.screenMiddle() * -1);
    Collider& area = *node->get<Collider>();
    area.centre = camera.screenMiddle();
    area.size = {float(width), float(height)};
  };
  coverScreen();
  Window::sizeFollowed.add(this, [this, coverScreen] {
    const Vec2 middle = camera.middle();
    coverScreen();
    PMap::mapscale = camera.allowedZoom(PMap::mapscale);
    camera.centreOn(middle);
  });

  pmap->expectGround();
  SPaintNode::decodePictureAhead();
  expectAtFirst({"Expro/Eff", "spriteH/Obj_Dish", "spriteH/qipao2", "spriteH/Effects", "spriteH/Map"});

  Tool::setRandomSeed();
  visitbean = owner;
  gameData = owner->gameData;
  zijiflag = owner == UserBean::own();
  getteachstate();
  lifting.lintipoverflag = Preferences::get(LinTip::keyOfSilenced(), 0) != 0;
  // The people who were talking in the last restaurant are gone.
  People::nowdhnum = People::nowdhnumgk = 0;
  JiaJu::yizishejiaopaoflag = false;
  MapManager::destroyover = true;
}

void MapLayer::clear() { rolelist.clear(); }

// The actors and their lists are destroyed together with the layer. This is what is stored elsewhere.
void MapLayer::onDestroy() {
  for (const Ref<CTEvent>& event : eventlist) event->returnPortion();
  GuestVisit::gukelist.clear();
  destroyNodeOf(arranging.jjconfignode);
  weather.removeWeather();
  scenery.unload();
}

// ---- building the scene

// The build is spread over the frames of the loading screen, so that the screen keeps moving.
void MapLayer::init2(int progress) {
  struct Stage {
    int progress;
    const char* name;
    void (MapLayer::*work)();
  };
  static constexpr Stage stages[] = {
      {11, "main screen", &MapLayer::putUpScreen}, {15, "figures and weather", &MapLayer::loadShared},
      {18, "grid", &MapLayer::buildGrid},          {20, "house", &MapLayer::buildHouse},
      {30, "girls", &MapLayer::addStaff},          {40, "stoves", &MapLayer::resumeStoves},
      {50, "vehicles", &MapLayer::addHelpers},     {60, "view", &MapLayer::showGroundFloor},
      {80, "first guests", &MapLayer::warmUp},     {90, "friends and timers", &MapLayer::resumeDealings},
      {95, "depths", &MapLayer::finishBuild},      {99, "opening", &MapLayer::open},
      {100, "stories", &MapLayer::beginStories}};
  if (std::exchange(tempjinduzhi, progress) == progress) return;
  const Stage* stage = std::ranges::find(stages, progress, &Stage::progress);
  if (stage == std::end(stages)) return;
  const double began = Clock::sinceStart();
  (this->*stage->work)();
  const double ms = (Clock::sinceStart() - began) * 1000;
  buildTime += ms;
  Log::write(Log::normal, "restaurant: " + std::string(stage->name) + " " + fixed(ms, 1) + " ms, " +
                              fixed(buildTime, 1) + " ms in all");
}

void MapLayer::putUpScreen() {
  if (ResourceFiles::useStreamingAssets) ResManager::wwwsrcpath = ResManager::wwwsrcpath1;
  mm->loadui(visitbean);
}

void MapLayer::loadShared() {
  gameData = visitbean->gameData;
  findTheme();
  expectAtFirst({"spriteH/" + fileOfTheme(weiqiangbeanindex)});
  SPaintNode::getagall();
  ResManager::readalllua();
  UIPellixDrive::loadResource();
  Tasks::forgetContractRewards();
  weather.begin();
}

// Limits the length of a room to the sizes for which the ground has space and the house has pictures.
static int roomSide(int cells, int least, int most) {
  if (cells < least || cells > most) Log::write(Log::error, "no room can be " + std::to_string(cells) + " cells long");
  return std::clamp(cells, least, most);
}

void MapLayer::buildGrid() {
  static constexpr int smallest = GameData::firstRestaurantSide, largest = CellData::ROOMENDX - CellData::ROOMBEGINX,
                       balcony = RoomPlan::balconyWidth;
  if (Teaching::teachflag) shrinkForTutorial();
  CellData::roomwidth = roomSide(gameData->restaurantXTileSum, smallest, largest);
  CellData::roomheight = roomSide(gameData->restaurantYTileSum, smallest, largest);
  CellData::uproomwidth = roomSide(gameData->staffRoomXTileSum, smallest - balcony, CellData::roomwidth - balcony);
  CellData::uproomheight = roomSide(gameData->staffRoomYTileSum, smallest - balcony, CellData::roomheight - balcony);
  pmap->maplayer = this;
  pmap->node->ensure<ZoomedByHand>();
  pmap->iinit();
  camera.centreOn(MapCamera::middleOfFloor(false));
  PathSearchInfo::pmap = pmap;
  getjjbuffer();
}

void MapLayer::addHelpers() {
  for (const Ptr<JiaJu>& piece : jjlist) piece->backuplinkjj();
  if (!isVisiting()) arranging.jjconfignode = Decoration::addController(this);
  scenery.addche();
}

void MapLayer::showGroundFloor() {
  order.paixu();
  settwoceng(/*upstairs=*/false, /*movemapflag=*/true);
  setshitu(viewAll);
}

// Runs the restaurant for some time in advance, so that the player at once sees it at work.
void MapLayer::warmUp() {
  static constexpr int atHome = 1300, onAVisit = 600, ticksPerGuest = 100, spareGuests = 35;
  GuestVisit::addgkbuffer(this, spareGuests);
  const int ticks = isVisiting() ? onAVisit : atHome;
  const CachedComfort meanwhile;
  for (int tick = 0; tick < ticks; ++tick) {
    if (tick % ticksPerGuest == 0) guests.addGKLoading(1);
    logic();
  }
}

void MapLayer::finishBuild() {
  order.yupaixu(true);
  order.paixu();
  baiwaimai();
  PMap::mapscale = 1;
  camera.centreOn(MapCamera::middleOfFloor(twocengflag));
  camera.movescreentomid(twocengflag);
}

void MapLayer::open() {
  DecodeAhead::forget();
  visit.autoshouqu = false;
  initover = loadingover = true;
  setpeoplestop1(/*stopped=*/false, /*withBubbles=*/false);  // releases everybody, unless the connection is lost
}

void MapLayer::beginStories() {
  SimpleGame::updatetp();
  runscript();
}

}  // namespace game
