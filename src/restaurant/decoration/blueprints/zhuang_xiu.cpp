/*
 * Turns furniture records into pieces on a stage of their own, orders them by depth and
 * photographs the result. `init` first marks the whole grid for both floors, then adds fittings
 * and records, because both are placed and turned by those marks. The two `addjiajuyulan` sort the
 * pieces into lists, from which `paixuyulan` sets the depths at the end. `paizhao` can be used
 * once, as taking the picture destroys the stage.
 */
#include "restaurant/decoration/blueprints/zhuang_xiu.h"

#include "defs/numbers/statics.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/scene/clock.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/decoration/blueprints/layout_stage.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/depths.h"
#include "restaurant/scene/map_layer.h"

namespace game {

namespace miniature {

// These values serve twice: they choose the floor in a `RoomPlan`, and they are compared with the
// `useType` of the records.
constexpr byte below = StorageFurniture::USE_IN_CAFE, above = StorageFurniture::USE_IN_STAFFROOM;
using enum CellData::Mark;
using Mark = CellData::Mark;

bool holds(const CellArea& area, int x, int y) { return area.has({x, x, y, y}); }

// Returns which of the walls around the area stands on the cell.
Mark wallOf(const CellArea& area, int x, int y) {
  // For an area of x 2 to 5 and y 3 to 6, cell (1, 4) is the left wall, (3, 7) the right, (3, 2)
  // the front and (6, 4) the side. A corner such as (1, 7) touches the area on no side and is
  // blocked.
  if (holds(area, x, y)) return free;
  if (holds(area, x + 1, y)) return leftWall;
  if (holds(area, x, y - 1)) return rightWall;
  if (holds(area, x, y + 1)) return frontWall;
  return holds(area, x - 1, y) ? sideWall : blocked;
}

bool isWall(int kind) { return kind == JiaJu::JJK_QIANG || kind == JiaJu::JJK_QIANG1; }

void logTime(const std::string& step, int64_t began) {
  Log::write(Log::normal, "preview " + step + ": " + std::to_string(Clock::now() - began) + " ms");
}

}  // namespace miniature

// ---- from a layout

ZhuangXiu::ZhuangXiu(int width, int height, int upperWidth, int upperHeight,
                     const List<Ref<StorageFurniture>>& storageFurnitureList, bool upflag)
    : roomw(width),
      roomh(height),
      uproomw(upperWidth),
      uproomh(upperHeight),
      storageFurnitureList(storageFurnitureList),
      upflag(upflag) {}

ZhuangXiu::ZhuangXiu(const Ref<PomBlueprint>& blueprint)
    : blueprint(blueprint), upflag(Layouts::isUpstairs(*blueprint)) {
  // The area of an upstairs blueprint leaves out the balcony, while `roomw` and `roomh` include
  // it. An upstairs `area_x` of 10 gives a `uproomw` of 10 again; on the ground floor `uproomw` is
  // smaller than the area by the balcony.
  roomw = blueprint->area_x + (upflag ? RoomPlan::balconyWidth : 0);
  roomh = blueprint->area_y + (upflag ? RoomPlan::balconyWidth : 0);
  uproomw = roomw - RoomPlan::balconyWidth;
  uproomh = roomh - RoomPlan::balconyWidth;
  // The records get made-up ids that differ from one another: -10000, -10001 and so on downwards.
  int64_t uid = -10000;
  for (const Ref<PomSimpleFurniture>& line : blueprint->furnitures) {
    if (!Layouts::hasPlaceFor(*blueprint, *line)) continue;
    // The outer wall belongs to the ground floor even in an upstairs layout, which is why
    // `addRecords` picks it by type and not by floor.
    const byte floor = line->type == Statics::TYPE_F_OUTWALL ? miniature::below : Layouts::floorOf(*blueprint);
    storageFurnitureList.add(make<StorageFurniture>(line->id, uid--, byte(line->type), floor, byte(line->tileX),
                                                    byte(line->tileY), byte(line->direct)));
  }
  init();
}

void ZhuangXiu::init() {
  const int64_t began = Clock::now();
  // Restored below, because no cabinet of the miniature may take the bubble of the real ones.
  const bool hadCabinet = JiaJu::choseoneflag;
  Node* holder = setUpStage();
  for (int x = 0; x < CellGrid::width; ++x)
    for (int y = 0; y < CellGrid::height; ++y) {
      CellData& cell = dataArray1(x, y) = {};
      // The indexes must be set before the two calls below, which read the position from the cell.
      cell.xindex = x;
      cell.yindex = y;
      markGroundFloor(cell);
      markUpperFloor(cell);
    }
  // Comes before the records, because a record of the outer wall repaints the fittings that are
  // made here.
  if (upflag) buildUpperFloor(holder);
  addRecords(holder);
  paixuyulan();
  JiaJu::choseoneflag = hadCabinet;
  miniature::logTime("built", began);
}

Node* ZhuangXiu::setUpStage() {
  const Layouts::Framing framing = Layouts::framingOf(plan(), upflag);
  otherroot0 = LayoutStage::open();
  cam = LayoutStage::cameraOf(otherroot0.get());
  Node* holder = LayoutStage::addHolder(otherroot0.get(), framing);
  // Brings the middle of the layout to the stage's origin. The pieces are scaled but the holder's
  // own position is not, hence the factor: a middle of (400, 200) at scale 0.5 puts the holder at
  // (-200, -100).
  holder->setPosition(LayoutStage::middleOf(framing) * -framing.scale);
  return holder;
}

// ---- its own grid, which knows only walls: nobody walks here

void ZhuangXiu::markGroundFloor(CellData& cell) const {
  using namespace miniature;
  using C = CellData;
  const int x = cell.xindex, y = cell.yindex;
  const Mark wall = wallOf(plan().room(below), x, y);
  if (holds({C::ROOMBEGINX, C::ROOMENDX, C::ROOMBEGINY, C::ROOMENDY}, x, y)) {
    cell.inorout = inRestaurant;
    cell.zhi = cell.szhi = wall;
  } else {
    const bool isDoor = holds({C::roommenx + 1, C::roommenx + 1, C::roommeny, C::roommeny + 1}, x, y);
    cell.inorout = onStreet;
    // Outside the restaurant's fixed bounds, the front and side walls of the house are kept, with
    // a gap of two cells for the door. Other cells there count as free in `zhi` but as blocked in
    // `szhi`.
    cell.zhi = (wall == frontWall || wall == sideWall) && !isDoor ? wall : free;
    cell.szhi = blocked;
    cell.behindwallflag = x < C::ROOMBEGINX;
  }
  // True where no wall stands, whether the cell is free or blocked.
  cell.qiangxzhi = cell.zhi == free || cell.zhi == blocked;
  constexpr int counters = RoomPlan::columnOfCounters;
  cell.waimaizhi =
      y % 2 == 0 && holds({counters, counters, RoomPlan::rowOfCounter(0), RoomPlan::rowOfCounter(3)}, x, y);
}

void ZhuangXiu::markUpperFloor(CellData& cell) const {
  using namespace miniature;
  const int x = cell.xindex, y = cell.yindex;
  const CellArea floor = plan().withBalcony(above);
  // The room fills the back left corner of the floor, and the balcony takes what is left over.
  // With `floor.left` 0, `floor.back` 9 and both room sizes 7, the room has columns 0 to 6 and
  // rows 3 to 9.
  const CellArea room{floor.left, floor.left + uproomw - 1, floor.back - uproomh + 1, floor.back};
  const Mark ofRoom = wallOf(room, x, y), ofFloor = wallOf(floor, x, y);
  // Upstairs `frontWall` and `sideWall` are swapped.
  constexpr Mark byOuterWall[] = {free, sideWall, leftRailing, rightRailing, frontWall};
  cell.upflag = true;
  // The first `doorWidth` cells of the room's right wall stay blocked, at the corner where
  // `buildUpperFloor` puts the door frame. Elsewhere the room's left and right walls come first,
  // and then the floor's own edge, translated by the table. The table is indexed by mark, so it
  // has to follow the order of `Mark`.
  if (ofFloor == blocked || (ofRoom == rightWall && x < room.left + RoomPlan::doorWidth))
    cell.upzhi = blocked;
  else
    cell.upzhi = ofRoom == leftWall || ofRoom == rightWall ? ofRoom : byOuterWall[ofFloor];
  cell.qiangupxzhi = cell.upzhi == free || cell.upzhi == blocked;
  // Inside the room this is -1, on the balcony 1; cells off the floor keep the default.
  if (ofFloor == free) cell.upinorout = ofRoom == free ? -1 : 1;
  // Where the balcony runs along these walls, its cells are free in `upzhi` so that they get a
  // tile. The edge of the room is therefore noted separately.
  if (ofRoom == frontWall || ofRoom == sideWall) cell.upbianfx = ofRoom;
}

// ---- pieces

void ZhuangXiu::buildUpperFloor(Node* holder) {
  using namespace miniature;
  constexpr int railing = 2;
  // The stairs and the front are placed by the ground floor's room, the door frame by the upper
  // floor.
  const CellArea house = plan().room(below), floor = plan().withBalcony(above);
  addjiajuyulan(house.left, house.back + 1, JiaJu::JJK_LOUTI, 0, 0, false, holder);
  addjiajuyulan(floor.left, floor.back, JiaJu::JJK_MENKUANG, 0, 0, true, holder);
  addjiajuyulan(house.right, house.front, JiaJu::JJK_WEIQIANG, 0, 0, false, holder);
  // Lays a bare tile on each free cell, balcony included.
  for (int x = 0; x < CellGrid::width; ++x)
    for (int y = CellGrid::height - 1; y >= 0; --y)
      if (dataArray1(x, y).upzhi == miniature::free) addjiajuyulan(x, y, JiaJu::JJK_DIBAN, 0, upperLeft, true, holder);
  for (const CellData& cell : dataArray1.cells)
    if (cell.upzhi == leftRailing || cell.upzhi == rightRailing)
      addjiajuyulan(cell.xindex, cell.yindex, JiaJu::JJK_LANGAN, railing,
                    cell.upzhi == leftRailing ? upperLeft : upperRight, true, holder);
}

// All pieces are drawn at the height of the ground floor. For the upper floor, the front of the house is lowered
// instead.
void ZhuangXiu::addRecords(Node* holder) {
  const byte floor = upflag ? miniature::above : miniature::below;
  // The `false` holds for upstairs records too, so their tiles go into `floorlist1` and their
  // walls into `walllist1`, apart from the bare fittings.
  for (const Ref<StorageFurniture>& f : storageFurnitureList)
    if (f->useType == floor && f->type != Statics::TYPE_VENDING && f->type != Statics::TYPE_F_OUTWALL)
      addjiajuyulan(f, false, holder);
  // Runs last: an outer wall adds no piece, but repaints the tiles and fittings already in the
  // lists. A ground floor layout has no such fittings.
  for (const Ref<StorageFurniture>& f : storageFurnitureList)
    if (upflag && f->type == Statics::TYPE_F_OUTWALL) addjiajuyulan(f, false, holder);
}

// Returns an empty piece, which is also the result for the kinds that a miniature leaves out. It is destroyed together
// with the stage.
static JiaJu* blankPiece(Node* holder) {
  JiaJu* piece = newPrefab<JiaJu>("vzhuotest");
  piece->node->setParent(holder);
  return piece;
}

JiaJu* ZhuangXiu::addjiajuyulan(int x, int y, int kind, int design, int facing, bool upflag, Node* parent) {
  JiaJu* piece = blankPiece(parent);
  if (kind == JiaJu::JJK_QIANGSHI1 || kind == JiaJu::JJK_WAIMAI) return piece;
  piece->create(0, nullptr, parent);
  piece->creatinwhere = JiaJu::fromWarehouse;  // otherwise the piece would take its cells in the real restaurant
  piece->iinit(kind, design, x, y, 1, 1, facing, upflag);
  // A range test, so it depends on the numeric order of the kinds. What is listed here gets
  // repainted by an outer wall.
  if (kind >= JiaJu::JJK_LOUTI && kind <= JiaJu::JJK_WEIQIANG) zhutilist1.add(piece);
  if (kind == JiaJu::JJK_DIBAN) {
    if (upflag) piece->setdibanbian(dataArray1, 0);
    (upflag ? upfloorlist1 : floorlist1).add(piece);
  } else if (miniature::isWall(kind) || kind == JiaJu::JJK_LANGAN) {
    (upflag ? upwalllist1 : walllist1).add(piece);
  } else if (kind == JiaJu::JJK_MENKUANG || kind == JiaJu::JJK_WEIQIANG) {
    // The depth is fixed here because `paixuyulan` doesn't go through `otherjjlist1`.
    piece->setdepth(kind == JiaJu::JJK_MENKUANG ? MapDepth::doorFrame : MapDepth::frontOfHouse);
    otherjjlist1.add(piece);
  } else {
    // `paixuyulan` takes the free-standing pieces from this list; a piece left out of it would get
    // no depth there.
    rolelist1.add(piece);
    jjlist1.add(piece);
  }
  if (kind == JiaJu::JJK_WEIQIANG) {
    piece->paintnodearray[0]->setFrameSpr(0, JiaJu::frameOfFront(roomw, roomh));
    piece->node->setPosition(piece->node->position() - Vec3{0, PMap::twocengypian, 0});
  }
  return piece;
}

JiaJu* ZhuangXiu::addjiajuyulan(const Ref<StorageFurniture>& record, bool upflag, Node* parent) {
  const int kind = JiaJu::bigkinddy(record->type);
  // A record without a definition also gives null, so a caller that uses the result must check it.
  if (!GameData::getFurnitureDef(record->type, record->id)) return nullptr;
  if (kind == JiaJu::JJK_WEIQIANG) {
    // The record's id selects the new look; the front, stairs and door frame are reached through
    // `zhutilist1`.
    for (const List<Ptr<JiaJu>>& fittings : {upfloorlist1, zhutilist1})
      for (const Ptr<JiaJu>& fitting : fittings) fitting->resetpaint(record->id, dataArray1);
    return nullptr;
  }
  JiaJu* piece = blankPiece(parent);
  if (kind == JiaJu::JJK_WAIMAI) return piece;
  const bool isWall = miniature::isWall(kind) || kind == JiaJu::JJK_LANGAN;
  // The direction of a wall or railing follows from the cell it stands on, not from what the
  // record says. It is written into the shared record itself, and before `init` receives that
  // record.
  if (const CellData& cell = dataArray1(record->tileX, record->tileY); isWall)
    record->direct = cell.zhi == miniature::rightWall || cell.upzhi == miniature::rightWall ? upperRight : upperLeft;
  piece->create(0, nullptr, parent);
  piece->init(record, JiaJu::fromWarehouse, upflag);
  if (kind == JiaJu::JJK_DIBAN) {
    (upflag ? upfloorlist1 : floorlist1).add(piece);
  } else if (isWall) {
    walllist1.add(piece);
  } else {
    rolelist1.add(piece);
    jjlist1.add(piece);
  }
  return piece;
}

// ---- the order of drawing

int ZhuangXiu::inserttotemp(const List<Ptr<Role>>& templist, const Role& actor) const {
  return MapOrder::inserttotemp(templist, actor);
}

// Sorts the pieces by insertion, then numbers them from the end of the list. Three pieces with
// `first` 100 and `step` 10 get 120, 110 and 100 in list order. A step of 0 puts them all at the
// same depth.
void ZhuangXiu::giveDepths(const std::vector<JiaJu*>& pieces, int first, int step) const {
  List<Ptr<Role>> frontToBack;
  for (JiaJu* piece : pieces) frontToBack.insert(inserttotemp(frontToBack, *piece), piece);
  for (int i = 0; i < frontToBack.size(); ++i) frontToBack[frontToBack.size() - 1 - i]->setdepth(first + step * i);
}

void ZhuangXiu::paixuyulan() {
  constexpr int overTiles = 9000, underFurniture = 9500;
  std::vector<JiaJu*> walls, stairs, carpets, downstairs, upstairs;
  for (const List<Ptr<JiaJu>>& list : {walllist1, upwalllist1})
    for (const Ptr<JiaJu>& wall : list) walls.push_back(wall.get());
  for (const List<Ptr<JiaJu>>& list : {floorlist1, upfloorlist1})
    for (const Ptr<JiaJu>& tile : list) {
      // Tiles need no sorting: their depth follows from the cell.
      tile->setdepth(MapDepth::ofTile(tile->cellx, tile->celly));
      if (tile->paintnodeex) tile->paintnodeex->setdepth(overTiles);
    }
  const auto groupOf = [&](const JiaJu& piece) -> std::vector<JiaJu*>& {
    // The first match decides, so a piece of the upper floor goes to `upstairs` even if it is a
    // stair or a carpet.
    if (piece.upflag) return upstairs;
    if (piece.bigkind == JiaJu::JJK_LOUTI) return stairs;
    return piece.tanflag ? carpets : downstairs;
  };
  for (const Ptr<JiaJu>& piece : rolelist1) {
    const int kind = piece->bigkind;
    // Pieces that are skipped keep the depth they had, so a piece has to be active in the scene
    // before this runs.
    if (!piece->node->activeInScene() || miniature::isWall(kind) || (kind == JiaJu::JJK_QIANGSHI1 && !piece->upflag))
      continue;
    groupOf(*piece).push_back(piece.get());
  }
  giveDepths(walls, MapDepth::walls, MapDepth::narrow);
  giveDepths(stairs, MapDepth::behindHouse, MapDepth::narrow);
  // Carpets share one depth, 9500, which lies above the 9000 of the tiles' extra nodes.
  giveDepths(carpets, underFurniture, 0);
  giveDepths(downstairs, MapDepth::groundFloor, MapDepth::wide);
  giveDepths(upstairs, MapDepth::upperFloor, MapDepth::wide);
}

// ---- the picture

std::string ZhuangXiu::picturePath() { return Files::data + "suoluetu.jpg"; }

Routine ZhuangXiu::paizhao() {
  // Keeps the miniature alive while the routine waits for the frame, even if the caller has let go
  // of it.
  const Ref<ZhuangXiu> self(this);
  LayoutStage::aim(*cam);
  co_await frameDrawn();
  // The stage is gone by the time the file is written, so after a failed write the miniature can't
  // be photographed again; the failure is logged.
  if (!Files::write(picturePath(), encodeJpeg(LayoutStage::takeAndClose(*cam))))
    Log::write(Log::error, "can't write " + picturePath());
}

Routine ZhuangXiu::paizhao(Ref<Texture> tex) {
  const Ref<ZhuangXiu> self(this);
  const int64_t began = Clock::now();
  // The target takes the texture's own size, so that the picture set at (0, 0) fills it exactly.
  LayoutStage::aim(*cam, tex->width(), tex->height());
  co_await frameDrawn();
  tex->setBlock(0, 0, LayoutStage::takeAndClose(*cam));
  tex->upload();
  miniature::logTime("photographed", began);
}

}  // namespace game
