#include "restaurant/scene/map_layer.h"

#include "engine/core/log.h"
#include "engine/touch/collider.h"
#include "engine/touch/touch.h"
#include "model/player/user_bean.h"
#include "resources/res_manager.h"
#include "restaurant/grid/path_search.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_manager.h"
#include "ui/core/ui_pellix_drive.h"
#include "wire/resource_files.h"

namespace game {

MapLayer* MapLayer::getInstance() {
  return SimpleGame::instance && SimpleGame::instance->map ? SimpleGame::instance->map->map.get() : nullptr;
}

void MapLayer::onCreate() {
  TouchEvents& events = touch(node.get());
  events.press.add(this, &MapLayer::onPress);
  events.drag.add(this, &MapLayer::onDrag);
  events.wheel.add(this, &MapLayer::onWheel);
}

// ---- the build

// Within the layer the screen's lower left corner is the origin.
void MapLayer::iinityibu(MapManager* ms, const Ref<UserBean>& vb, byte) {
  mm = ms;
  visitbean = vb;
  gameData = vb->gameData;
  zijiflag = vb == UserBean::own();
  width = CTGlobal::realWidth;
  height = CTGlobal::realHeight;
  node->setParent(ms->node.get());
  node->setPosition(screenMiddle() * -1);
  Collider& area = *node->get<Collider>();
  area.centre = screenMiddle();
  area.size = {float(width), float(height)};
}

// Spread over the frames of the loading screen, so that it keeps moving.
void MapLayer::init2(int jinduzhi2) {
  if (std::exchange(tempjinduzhi, jinduzhi2) == jinduzhi2) return;
  switch (jinduzhi2) {
    case 11:
      if (ResourceFiles::useStreamingAssets) ResManager::wwwsrcpath = ResManager::wwwsrcpath1;
      return mm->loadui(visitbean);
    case 15:
      SPaintNode::getagall();
      ResManager::readalllua();
      return UIPellixDrive::loadResource();
    case 18: return buildGrid();
    case 20: return buildHouse();
    case 30: return addStaff();
    case 60: return settwoceng(false, false);
    case 95: return finishBuild();
    case 99: initover = loadingover = true; return;
    case 100: return SimpleGame::updatetp();
  }
}

// The plot and the pictures of the house hold no other sizes.
static int roomSide(int cells, int least, int most) {
  if (cells < least || cells > most) Log::write(Log::error, "no room can be " + std::to_string(cells) + " cells long");
  return std::clamp(cells, least, most);
}

void MapLayer::buildGrid() {
  static constexpr int smallest = 7, largest = CellData::ROOMENDX - CellData::ROOMBEGINX, balcony = 4;
  CellData::roomwidth = roomSide(gameData->restaurantXTileSum, smallest, largest);
  CellData::roomheight = roomSide(gameData->restaurantYTileSum, smallest, largest);
  CellData::uproomwidth = roomSide(gameData->staffRoomXTileSum, smallest - balcony, CellData::roomwidth - balcony);
  CellData::uproomheight = roomSide(gameData->staffRoomYTileSum, smallest - balcony, CellData::roomheight - balcony);
  pmap->maplayer = this;
  pmap->iinit();
  PathSearchInfo::pmap = pmap;
}

void MapLayer::finishBuild() {
  yupaixu(true);
  paixu();
  PMap::mapscale = 1;
  centreOn(middleOfFloor(twocengflag));
}

}  // namespace game
