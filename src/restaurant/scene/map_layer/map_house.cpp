// Builds the house: the fittings that every restaurant has, and the furniture in the owner's record.
#include "api/decoration.h"
#include "defs/rows/furniture.h"
#include "engine/core/log.h"
#include "model/beans/belongings/storage_furniture.h"
#include "player/user_bean.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/depths.h"
#include "restaurant/scene/map_layer.h"

namespace game {

void MapLayer::buildHouse() {
  addFittings();
  scenery.addScenery();
  creatwall(true);
  for (const Ref<StorageFurniture>& f : gameData->storageFurnitureList) addStoredFurniture(f);
}

// ---- one piece

Node* MapLayer::layerFor(int kind, int facing, bool upflag) const {
  const auto byFloor = [&](const Ptr<Node>& upstairs, const Ptr<Node>& downstairs) {
    return (upflag ? upstairs : downstairs).get();
  };
  switch (kind) {
    case JiaJu::JJK_DIBAN: return byFloor(pmap->nomalupfloorlayer, pmap->nomalbackfloorlayer);
    case JiaJu::JJK_QIANG:
    case JiaJu::JJK_QIANG1:
    case JiaJu::JJK_LANGAN:
      if (isAtTheBack(facing)) return byFloor(pmap->nomalupwalllayer, pmap->nomalbackwalllayer);
      return byFloor(pmap->nomalupfrontwalllayer, pmap->nomalfrontwalllayer);
    case JiaJu::JJK_WAIMAI: return pmap->nomalbackwallbacklayer.get();
    case JiaJu::JJK_MENKUANG: return pmap->nomalfrontjjlayer.get();
    case JiaJu::JJK_WEIQIANG: return pmap->nomalupfrontwalllayer.get();
    default: return byFloor(pmap->nomaluplayer, pmap->nomallayer);
  }
}

// Adds a piece to the lists of its kind.
void MapLayer::file(JiaJu* piece, int kind, bool upflag) {
  if (kind >= JiaJu::JJK_LOUTI && kind <= JiaJu::JJK_WEIQIANG) zhutilist.add(piece);
  switch (kind) {
    case JiaJu::JJK_DIBAN: return (upflag ? upfloorlist : floorlist).add(piece);
    case JiaJu::JJK_QIANG:
    case JiaJu::JJK_QIANG1:
    case JiaJu::JJK_LANGAN: return (upflag ? upwalllist : walllist).add(piece);
    case JiaJu::JJK_MENKUANG:
    case JiaJu::JJK_WEIQIANG: return otherjjlist.add(piece);
  }
  rolelist.add(piece);
  (kind == JiaJu::JJK_WAIMAI ? waimailist : jjlist).add(piece);
}

JiaJu* MapLayer::addjiaju(int x, int y, int kind, int design, int facing, bool upflag) {
  JiaJu* piece = newPrefab<JiaJu>("vzhuotest");
  piece->create(0, this, layerFor(kind, facing, upflag));
  piece->iinit(kind, design, x, y, 1, kind == JiaJu::JJK_WAIMAI ? 2 : 1, facing, upflag);
  file(piece, kind, upflag);
  if (kind == JiaJu::JJK_DIBAN && upflag) piece->setdibanbian(PMap::dataArray, weiqiangbeanindex);
  if (kind == JiaJu::JJK_MENKUANG) piece->setdepth(MapDepth::doorFrame);
  if (kind == JiaJu::JJK_WEIQIANG) piece->resetweiqiang();
  return piece;
}

// ---- what every restaurant has

void MapLayer::addFittings() {
  using C = CellData;
  static constexpr int shutDoor = 4;
  JiaJu::choseoneflag = false;
  men = addjiaju(C::roommenx, C::roommeny, JiaJu::JJK_MEN, JiaJu::mainDoor, upperRight, false);
  upmen = addjiaju(C::uproommenx, C::uproommeny, JiaJu::JJK_MEN, JiaJu::mainDoor, upperRight, true);
  upytmen = addjiaju(C::uproomyangtaimenx, C::uproomyangtaimeny, JiaJu::JJK_MEN, JiaJu::balconyDoor, upperRight, true);
  louti = addjiaju(C::uproommenx + 4, C::uproommeny - 3, JiaJu::JJK_LOUTI, 0, 0, false);
  upmenkuang = addjiaju(C::uproommenx, C::uproommeny, JiaJu::JJK_MENKUANG, shutDoor, 0, true);
  weiqiang = addjiaju(C::roomnowendx, C::roomnowbeginy, JiaJu::JJK_WEIQIANG, 0, 0, false);
  weiqianghei = addjiaju(C::roomnowendx, C::roomnowbeginy, JiaJu::JJK_WEIQIANG, 0, 0, false);
  weiqianghei->node->setActive(false);
}

void MapLayer::creatwall(bool withCounter) {
  waimainum = 0;
  layShell(withCounter);
}

// Adds tiles, walls and railings wherever there are none yet.
void MapLayer::layShell(bool withCounters) {
  using enum CellData::Mark;
  static constexpr int railing = 2;
  const List<Ptr<JiaJu>> tiles[] = {floorlist.copy(), upfloorlist.copy()},
                         walls[] = {walllist.copy(), upwalllist.copy()};
  const auto lay = [&](int x, int y, int kind, int facing, bool upflag) {
    if (!MapArranging::getnojj(x, y, (kind == JiaJu::JJK_DIBAN ? tiles : walls)[upflag])) return;
    if (kind == JiaJu::JJK_LANGAN)
      addjiaju(x, y, kind, railing, facing, upflag)->backupsk();
    else if ((kind == JiaJu::JJK_DIBAN ? floorbuffer : wallbuffer).empty())
      addjiaju(x, y, kind, 0, facing, upflag);
    else
      addjiajufrombuffer(x, y, kind, 0, facing, upflag);
  };
  for (int x = 0; x < PMap::mapWidth; ++x)
    for (int y = PMap::mapHeight - 1; y >= 0; --y) {
      const CellData& cell = PMap::dataArray(x, y);
      if (cell.inorout == inRestaurant && cell.szhi == CellData::free) lay(x, y, JiaJu::JJK_DIBAN, upperRight, false);
      if (cell.zhi == leftWall || cell.zhi == rightWall)
        lay(x, y, JiaJu::JJK_QIANG, cell.zhi == leftWall ? upperLeft : upperRight, false);
      if (withCounters && cell.waimaizhi) addjiaju(x, y, JiaJu::JJK_WAIMAI, 0, 0, false);
      if (!cell.upflag) continue;
      if (cell.upzhi == CellData::free) lay(x, y, JiaJu::JJK_DIBAN, upperLeft, true);
      if (cell.upzhi == leftWall || cell.upzhi == rightWall)
        lay(x, y, JiaJu::JJK_QIANG, cell.upzhi == leftWall ? upperLeft : upperRight, true);
      if (cell.upzhi == leftRailing || cell.upzhi == rightRailing)
        lay(x, y, JiaJu::JJK_LANGAN, cell.upzhi == leftRailing ? upperLeft : upperRight, true);
    }
  order.sortWalls(walllist, MapDepth::walls);
  order.sortWalls(upwalllist, MapDepth::upperWalls);
}

// ---- floors, walls and counters exist without a record. A record only gives them their design

static bool isDownstairs(const StorageFurniture& record) { return record.useType == StorageFurniture::USE_IN_CAFE; }

// Returns null if the cell has no fitting of the record's kind: e.g. a railing takes no wallpaper.
static JiaJu* dressFitting(const List<Ptr<JiaJu>>& fittings, const Ref<StorageFurniture>& record) {
  JiaJu* fitting = actorOnCell(fittings, record->tileX, record->tileY);
  if (!fitting || fitting->bigkind != JiaJu::bigkinddy(record->type)) return nullptr;
  fitting->setjjbean(record);
  fitting->setsmallkind(record->id);
  return fitting;
}

void MapLayer::setdibanbean(const Ref<StorageFurniture>& record) {
  JiaJu* tile = dressFitting(isDownstairs(*record) ? floorlist : upfloorlist, record);
  if (tile && arranging.configflag) tile->backupsk();
}

void MapLayer::setwallbean(const Ref<StorageFurniture>& record) {
  JiaJu* wall = dressFitting(isDownstairs(*record) ? walllist : upwalllist, record);
  if (wall && arranging.configflag) wall->backupsk();
}

void MapLayer::setwmbean(const Ref<StorageFurniture>& record) {
  JiaJu* counter = isDownstairs(*record) ? dressFitting(waimailist, record) : nullptr;
  if (!counter) return;
  if (!PlayerFriends::isThemeAccount(visitbean->getUserId()))
    counter->work.setdagongpao(/*shown=*/true, CounterWork::offered, nullptr, /*iconvisible=*/false);
  ++waimainum;
}

void MapLayer::baiwaimai(const Ref<StorageFurniture>& record) {
  JiaJu* counter = dressFitting(actorsWith(waimailist, [](const JiaJu& place) { return !place.jjbean; }), record);
  if (!counter) return;
  ++waimainum;
  counter->backupsk();
  if (arranging.configflag) NetSender::addprepareDataBeforeCafeArrangement({record});
}

// ---- the owner's furniture

// Whether a record can be shown. It may come from a newer version of the game, or be damaged. The owner keeps such a
// piece, but it isn't put up.
static bool canBeBuilt(const StorageFurniture& record) {
  const bool known = JiaJu::bigkinddy(record.type) >= 0 && GameData::getFurnitureDef(record.type, record.id);
  if (known && record.direct <= lowerRight && CellGrid::has(record.tileX, record.tileY)) return true;
  Log::write(Log::error, "furniture " + std::to_string(record.uid) + " of type " + std::to_string(record.type) +
                             ", design " + std::to_string(record.id) + " can't be put up");
  return false;
}

void MapLayer::findTheme() {
  for (const Ref<StorageFurniture>& f : gameData->storageFurnitureList)
    if (f->type == F_OutDeco::type && isDownstairs(*f) && canBeBuilt(*f)) {
      weiqiangbean = f;
      weiqiangbeanindex = arranging.weiqiangbeanindexconfiging = f->id;
    }
}

void MapLayer::addStoredFurniture(const Ref<StorageFurniture>& record) {
  const bool upstairs = record->useType == StorageFurniture::USE_IN_STAFFROOM;
  if (record->type == F_GashaponDef::type) {  // always stands at the same place before the house
    record->tileX = CellData::ROOMENDX + 1;
    record->tileY = CellData::ROOMBEGINY;
  } else if (record->type == F_OutDeco::type || !(isDownstairs(*record) || upstairs)) {
    return;
  }
  if (!canBeBuilt(*record)) return;
  const auto putUp = [&](bool upflag) {
    return addjiaju(record, JiaJu::fromRecord, upflag, /*movescreenflag=*/false, /*byHand=*/true);
  };
  switch (record->type) {
    case F_FloorDef::type: return setdibanbean(record);
    case F_WallDef::type: return setwallbean(record);
    case F_VendingDef::type: return setwmbean(record);
    case F_GashaponDef::type: niudan = putUp(false); return;
    case F_ShelfDef::type:
      if (!upstairs) putUp(false);
      return;
    default: putUp(upstairs);
  }
}

}  // namespace game
