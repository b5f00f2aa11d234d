// The house: what every restaurant has, and in it the furniture of its owner's record.
#include "defs/furniture.h"
#include "engine/core/log.h"
#include "engine/draw/picture.h"
#include "engine/template/template.h"
#include "engine/text/label.h"
#include "model/beans/storage_furniture.h"
#include "model/beans/user.h"
#include "model/player/game_data.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"

namespace game {

void MapLayer::buildHouse() {
  findTheme();
  addFittings();
  addScenery();
  creatwall(true);
  for (const Ref<StorageFurniture>& f : gameData->storageFurnitureList) addStoredFurniture(f);
}

// ---- one piece

// In its layer and its lists, but not yet anything.
JiaJu* MapLayer::newJiaJu(int kind, bool upflag) {
  JiaJu* piece = newPrefab<JiaJu>("vzhuotest");
  const auto put = [&](const Ptr<Node>& upstairs, const Ptr<Node>& downstairs) {
    piece->create(0, this, (upflag ? upstairs : downstairs).get());
  };
  switch (kind) {
    case JiaJu::JJK_DIBAN:
      put(pmap->nomalupfloorlayer, pmap->nomalbackfloorlayer);
      (upflag ? upfloorlist : floorlist).add(piece);
      break;
    case JiaJu::JJK_QIANG:
    case JiaJu::JJK_LANGAN:
      put(pmap->nomalupwalllayer, pmap->nomalbackwalllayer);
      (upflag ? upwalllist : walllist).add(piece);
      break;
    case JiaJu::JJK_MENKUANG: piece->create(0, this, pmap->nomalfrontjjlayer.get()); break;
    case JiaJu::JJK_WEIQIANG: piece->create(0, this, pmap->nomalupfrontwalllayer.get()); break;
    default:
      put(pmap->nomaluplayer, pmap->nomallayer);
      rolelist.add(piece);
      (kind == JiaJu::JJK_WAIMAI ? waimailist : jjlist).add(piece);
  }
  return piece;
}

JiaJu* MapLayer::addjiaju(int i, int j, int k, int sk, int fx, bool upflag) {
  JiaJu* piece = newJiaJu(k, upflag);
  piece->iinit(k, sk, i, j, 1, k == JiaJu::JJK_WAIMAI ? 2 : 1, fx, upflag);
  if (k == JiaJu::JJK_DIBAN) piece->setdibanbian(PMap::dataArray, weiqiangbeanindex);
  return piece;
}

JiaJu* MapLayer::addjiaju(const Ref<StorageFurniture>& f, int where, bool upflag, bool, bool) {
  JiaJu* piece = newJiaJu(JiaJu::bigkinddy(f->type), upflag);
  piece->wherecomefrom = where;
  piece->init(f, where, upflag);
  return piece;
}

// ---- what every restaurant has

void MapLayer::addFittings() {
  using C = CellData;
  static constexpr int shutDoor = 4, doorFrameDepth = 249000, frontDepth = 310001;
  men = addjiaju(C::roommenx, C::roommeny, JiaJu::JJK_MEN, 0, 2, false);
  upmen = addjiaju(C::uproommenx, C::uproommeny, JiaJu::JJK_MEN, 0, 2, true);
  upytmen = addjiaju(C::uproomyangtaimenx, C::uproomyangtaimeny, JiaJu::JJK_MEN, JiaJu::balconyDoor, 2, true);
  louti = addjiaju(C::uproommenx + 4, C::uproommeny - 3, JiaJu::JJK_LOUTI, 0, 0, false);
  upmenkuang = addjiaju(C::uproommenx, C::uproommeny, JiaJu::JJK_MENKUANG, shutDoor, 0, true);
  upmenkuang->setdepth(doorFrameDepth);
  weiqiang = addjiaju(C::roomnowendx, C::roomnowbeginy, JiaJu::JJK_WEIQIANG, 0, 0, false);
  weiqiang->setdepth(frontDepth);
}

void MapLayer::addScenery() {
  Node* sign = addChild(pmap->nomalupfrontwalllayer.get(), templateNode("Prefabs/zhaopai"));
  sign->setPosition(PMap::getpos45by90(CellData::roommenx, CellData::roommeny));
  zhaopai = sign->child<Picture>("Container/name");
  refreshzhaopai();

  // What passers-by walk behind needs a panel of its own, since they have theirs.
  static constexpr int overTheStreet = 360000;
  PaintNode* top = newPrefab<PaintNode>("vpaintnode");
  maptopceng = top;
  top->node->name = "maptopceng";
  top->create(pmap->nomaloutsidelayer.get(), "Map.bin", 0, 0, 0);
  top->node->setPosition({0, PMap::mappixheight});
  top->setdepthandframe(0);
  top->setdepthkind(0);
  top->setdepth(overTheStreet);
}

void MapLayer::refreshzhaopai() { zhaopai->node->child<Label>("Label")->setText(gameData->userData->cafe_name); }

void MapLayer::creatwall(bool waimaiflag) {
  static constexpr int leftWall = 2, rightWall = 3, leftRailing = 20, rightRailing = 30, railing = 2;
  for (int x = 0; x < PMap::mapWidth; ++x)
    for (int y = PMap::mapHeight - 1; y >= 0; --y) {
      const CellData& cell = PMap::dataArray(x, y);
      if (cell.inorout == inRestaurant && cell.szhi == 0) addjiaju(x, y, JiaJu::JJK_DIBAN, 0, 2, false);
      if (cell.zhi == leftWall || cell.zhi == rightWall)
        addjiaju(x, y, JiaJu::JJK_QIANG, 0, cell.zhi == leftWall ? 1 : 2, false);
      if (cell.upzhi == 0) addjiaju(x, y, JiaJu::JJK_DIBAN, 0, 1, true);
      if (cell.upzhi == leftWall || cell.upzhi == rightWall)
        addjiaju(x, y, JiaJu::JJK_QIANG, 0, cell.upzhi == leftWall ? 1 : 2, true);
      if (cell.upzhi == leftRailing || cell.upzhi == rightRailing)
        addjiaju(x, y, JiaJu::JJK_LANGAN, railing, cell.upzhi == leftRailing ? 1 : 2, true);
      if (waimaiflag && cell.waimaizhi == 1) addjiaju(x, y, JiaJu::JJK_WAIMAI, 0, 0, false);
    }
  sortWalls(walllist, 2010);
  sortWalls(upwalllist, 10);
}

// ---- the owner's furniture

// A record may come from a newer game, or be damaged. It stays its owner's, but isn't shown.
static bool canBeBuilt(const StorageFurniture& f) {
  const bool known = JiaJu::bigkinddy(f.type) >= 0 && GameData::getFurnitureDef(f.type, f.id);
  if (known && f.direct < 4 && CellGrid::has(f.tileX, f.tileY)) return true;
  Log::write(Log::error, "furniture " + std::to_string(f.uid) + " of type " + std::to_string(f.type) + ", design " +
                             std::to_string(f.id) + " can't be put up");
  return false;
}

void MapLayer::findTheme() {
  for (const Ref<StorageFurniture>& f : gameData->storageFurnitureList)
    if (f->type == F_OutDeco::type && f->useType == StorageFurniture::USE_IN_CAFE && canBeBuilt(*f))
      weiqiangbeanindex = f->id;
}

// Floors, walls and counters are there without a record; one only gives them their design.
static void dressFitting(const List<Ptr<JiaJu>>& fittings, const Ref<StorageFurniture>& f) {
  for (const Ptr<JiaJu>& fitting : fittings) {
    if (fitting->cellx != f->tileX || fitting->celly != f->tileY) continue;
    if (fitting->bigkind != JiaJu::bigkinddy(f->type)) continue;
    fitting->jjbean = f;
    return fitting->setsmallkind(f->id);
  }
}

void MapLayer::addStoredFurniture(const Ref<StorageFurniture>& f) {
  const bool downstairs = f->useType == StorageFurniture::USE_IN_CAFE;
  const bool upstairs = f->useType == StorageFurniture::USE_IN_STAFFROOM;
  if (f->type == F_GashaponDef::type) {  // has its place before the house, wherever its owner wants it
    f->tileX = CellData::ROOMENDX + 1;
    f->tileY = CellData::ROOMBEGINY;
  } else if (f->type == F_OutDeco::type || !(downstairs || upstairs)) {
    return;
  }
  if (!canBeBuilt(*f)) return;
  switch (f->type) {
    case F_FloorDef::type: return dressFitting(upstairs ? upfloorlist : floorlist, f);
    case F_WallDef::type: return dressFitting(upstairs ? upwalllist : walllist, f);
    case F_VendingDef::type:
      if (downstairs) dressFitting(waimailist, f);
      return;
    case F_ShelfDef::type:
      if (downstairs) addjiaju(f, JiaJu::fromRecord, false, false, true);
      return;
    default: addjiaju(f, JiaJu::fromRecord, upstairs && f->type != F_GashaponDef::type, false, true);
  }
}

}  // namespace game
