// The kinds of furniture, and how a piece is created and changed.
#include "restaurant/actors/jia_ju.h"

#include <ranges>

#include "defs/rules/furniture_traits.h"
#include "engine/core/log.h"
#include "engine/scene/clock.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/player/game_data.h"
#include "resources/ct_global.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/depths.h"
#include "restaurant/scene/map_layer.h"

namespace game {

// ---- kinds

namespace {
constexpr int kFitting = -1;       // the type of a fitting, which has no record
constexpr int kOuterWindows = 57;  // a type of record that has no designs yet
constexpr int kUsualHeight = 60, kWallHeight = 240, kFlat = 5, kHeightOfDesign = -1;

struct KindOnMap {
  int kind;
  // The type of these pieces in the player's records. `traitsOf(type)` returns their other properties.
  int type;
  const char* name;  // prefix of the names of its nodes
  int height = kUsualHeight;
  int high = 0;
  // The group of pictures of a fitting, without "Obj_".
  const char* drawings = "";
};
constexpr KindOnMap kKindsOnMap[] = {
    {JiaJu::JJK_YIZI, F_ChairDef::type, "yizi"},
    {JiaJu::JJK_ZHUOZI, F_TableDef::type, "zhuozi"},
    {JiaJu::JJK_CHUFANG, F_KitchenDef::type, "chufang", 110},
    {JiaJu::JJK_MEN, kFitting, "men", 2, JiaJu::doorHigh, "Out_Door"},
    {JiaJu::JJK_HUOJIA, F_ContainerDef::type, "chugui", 120},
    {JiaJu::JJK_ZHUANGSHI, F_DecoDef::type, "zhuangshi", kHeightOfDesign},
    {JiaJu::JJK_SHELF, F_ShelfDef::type, "huojia"},
    {JiaJu::JJK_GONGNENG, F_SecondFloor::type, "erlou"},
    {JiaJu::JJK_MENWAI, kFitting, "menwai", kUsualHeight, 0, "Outdoor"},
    {JiaJu::JJK_QIANGSHI, F_WallDecoDef::type, "qiangshi", kWallHeight, -3},
    {JiaJu::JJK_DIBAN, F_FloorDef::type, "diban", kFlat, -5},
    {JiaJu::JJK_QIANG, F_WallDef::type, "qiang", kWallHeight, -4},
    {JiaJu::JJK_QIANG1, kFitting, "waiqiang", kWallHeight, -4, "Out_Wall"},
    {JiaJu::JJK_QIANGSHI1, kOuterWindows, "waichuang", kWallHeight, -3, "Out_Window"},
    {JiaJu::JJK_TREE, F_MonthCardDef::type, "shu", kHeightOfDesign},
    {JiaJu::JJK_WAIMAI, F_VendingDef::type, "waimai", 110},
    {JiaJu::JJK_NIUDAN, F_GashaponDef::type, ""},
    {JiaJu::JJK_PINGFENG, F_RailDef::type, "weilan", kHeightOfDesign},
    {JiaJu::JJK_DITAN, F_CarpetDef::type, "ditan"},
    {JiaJu::JJK_WISHTREE, F_FunctionDef::type, "", kHeightOfDesign},
    {JiaJu::JJK_LOUTI, kFitting, "louti", kUsualHeight, 1},
    {JiaJu::JJK_MENKUANG, kFitting, "menkuang"},
    {JiaJu::JJK_LANGAN, kFitting, "langan"},
    {JiaJu::JJK_WEIQIANG, F_OutDeco::type, "weiqiang"},
    {JiaJu::JJK_BOX, kFitting, "", kUsualHeight, 0, "CatBox"},
};

static_assert(std::ranges::equal(kKindsOnMap, std::views::iota(0, int(std::size(kKindsOnMap))), {}, &KindOnMap::kind),
              "a kind is found by its place");

const KindOnMap& onMap(int kind) {
  if (size_t(kind) >= std::size(kKindsOnMap)) fail("there is no furniture of kind " + std::to_string(kind));
  return kKindsOnMap[kind];
}

float heightOf(const JiaJu& piece) {
  const int height = onMap(piece.bigkind).height;
  if (piece.bigkind == JiaJu::JJK_DITAN && piece.jjbean) return kFlat;
  if (height != kHeightOfDesign) return float(height);
  return float(piece.jjbean ? GameData::getFurnitureDef(piece.jjbean->type, piece.jjbean->id)->Height : kUsualHeight);
}

int drawingClassOf(const JiaJu& piece) {
  constexpr int upperFloor = 2;
  return piece.bigkind == JiaJu::JJK_DIBAN && piece.upflag ? upperFloor : onMap(piece.bigkind).high;
}

constexpr float kThin = 0.2f;  // the thickness of walls, in cells

void logMakingTime(const std::string& before) {
  if (SimpleGame::testflag)
    Log::write(Log::normal, before + ": " + std::to_string(Clock::now() - SimpleGame::btime) + " ms");
}
}  // namespace

int JiaJu::bigkinddy(int type) {
  if (type < 0) return -1;
  for (const KindOnMap& row : kKindsOnMap)
    if (row.type == type) return row.kind;
  return type > F_FunctionDef::type ? -1 : type;
}

std::string JiaJu::groupName(int theme) const {
  if (bigkind >= JJK_LOUTI && bigkind <= JJK_WEIQIANG) return themeGroup(theme);
  const KindOnMap& kind = onMap(bigkind);
  const FurnitureTraits* traits = traitsOf(kind.type);
  return std::string("Obj_") + (traits ? traits->drawings : kind.drawings) + ".bin";
}

bool JiaJu::hasOverheadRoot() const {
  constexpr std::array kinds = {JJK_YIZI, JJK_ZHUOZI, JJK_CHUFANG,  JJK_HUOJIA, JJK_GONGNENG,
                                JJK_TREE, JJK_NIUDAN, JJK_WISHTREE, JJK_BOX};
  return std::ranges::count(kinds, bigkind) > 0;
}

bool JiaJu::isWallPiece() const {
  return bigkind == JJK_QIANGSHI || bigkind == JJK_QIANG || bigkind == JJK_QIANG1 || bigkind == JJK_QIANGSHI1;
}

bool JiaJu::isInOwnRestaurant() const { return maplayer && maplayer->zijiflag; }

// ---- creation. `mapLayer` is null for the pieces in the picture of a blueprint

void JiaJu::create(int id, MapLayer* mapLayer, Node* target) {
  Role::create(id, mapLayer, target);
  jjsta = free;
  cellkind = furniture;
  if (CTGlobal::paotootherpanel && mapLayer && agroot1) agroot1->setParent(mapLayer->pmap->nomaltemp2layer.get());
  xgroot = agroot1;
}

void JiaJu::init(const Ref<StorageFurniture>& record, int where, bool upstairs) {
  jjbean = record;
  creatinwhere = where;
  const Ref<FurnitureDefBean> design = GameData::getFurnitureDef(record->type, record->id);
  iinit(bigkinddy(record->type), record->id, record->tileX, record->tileY, design->XTile, design->YTile, record->direct,
        upstairs);
}

void JiaJu::iinit(int kind, int design, int cellX, int cellY, int width, int height, int facing, bool upstairs) {
  constexpr int firstDelay = 60, faded = 120;
  bigkind = kind;
  smallkind = design;
  upflag = upstairs;
  fengflag = kind == JJK_PINGFENG;
  tanflag = kind == JJK_DITAN;
  yuanshicellw = width;
  yuanshicellh = height;
  turnCells(facing);
  putOnCell(cellX, cellY);
  backupcell();
  node->name = onMap(kind).name + (maplayer ? std::to_string(maplayer->rolelist.size()) : "") + "-" +
               std::to_string(cellX) + "," + std::to_string(cellY);

  logMakingTime("initdata");
  initdata();
  logMakingTime("initpaint");
  initpaint();
  logMakingTime("paint");
  paint();
  sta = STA_STAND;
  delay = firstDelay;
  if (creatinwhere == fromRecord) footprint.huaX();
  resetbian();
  if (maplayer && maplayer->shitukind == MapLayer::viewPeople) setAlpha(faded);
  logMakingTime("done");
  if (SimpleGame::testflag) SimpleGame::btime = Clock::now();
}

void JiaJu::initdata() {
  height = heightOf(*this);
  high = drawingClassOf(*this);
  if (bigkind == JJK_MEN) cellh = upflag && smallkind == balconyDoor ? 1 : 2;
  if (bigkind == JJK_WAIMAI) cellh = 2;
  if (bigkind == JJK_GONGNENG) pastime.getgongnengkind(smallkind);
  if (bigkind == JJK_GONGNENG && jjbean) pastime.eventbean = pastime.geteventbean(jjbean->type, jjbean->id);
  if (bigkind == JJK_HUOJIA && !choseoneflag) huojichoseoneflag = choseoneflag = true;
  paintnodeceng = bigkind == JJK_YIZI || bigkind == JJK_CHUFANG ? 2 : std::max(pastime.gongnengpaintceng, 1);
  resetstandpoint();
}

// The bubbles are children of another layer, so they have to be destroyed separately.
void JiaJu::onDestroy() {
  destroy(agroot1.get());
  nowevent = nullptr;
  jjbean = jjbeanbackup = nullptr;
}

// ---- changes

void JiaJu::turnCells(int facing) {
  fx = facing;
  cellw = isTurned(fx) ? yuanshicellh : yuanshicellw;
  cellh = isTurned(fx) ? yuanshicellw : yuanshicellh;
  cellwhou = float(cellw);
  cellhhou = float(cellh);
  if (isWallPiece()) (isTurned(fx) ? cellwhou : cellhhou) = kThin;
}

void JiaJu::setfangxiang(int facing) {
  if (!initover) return;
  turnCells(facing);
  if (bigkind == JJK_PINGFENG && !isTurned(facing)) cellwhou = kThin;
  if (bigkind == JJK_PINGFENG && isTurned(facing)) cellhhou = -kThin;
  resetbian();
  if (bigkind == JJK_QIANG1) paintnodearray[0]->setFrameSpr(smallkind, facing);
  paint();
  if (bigkind == JJK_GONGNENG) resetgongnengstandpoint();
}

// Returns the frame of an outer wall. The ends of the outer walls have pictures of their own.
static int outerWallFrame(const JiaJu& wall) {
  using C = CellData;
  const std::pair<int, int> ends[] = {{C::roomnowbeginx, C::roomnowbeginy - 1},
                                      {C::roomnowendx, C::roomnowbeginy - 1},
                                      {C::roomnowendx + 1, C::roomnowendy},
                                      {C::roomnowendx + 1, C::roomnowbeginy}};
  constexpr int firstEnd = 4;
  const auto* end = std::ranges::find(ends, std::pair(wall.cellx, wall.celly));
  return end == std::end(ends) ? wall.fx : firstEnd + int(end - ends);
}

void JiaJu::setsmallkind(int design) {
  if (!initover) return;
  smallkind = design;
  // Makes `paint` load the picture again: a reused tile has lost its place on the atlas.
  paintnodearray[0]->paintactionid = -1;
  paint();
  if (bigkind == JJK_QIANG1) paintnodearray[0]->setFrameSpr(design, outerWallFrame(*this));
  if (bigkind == JJK_DIBAN) setdepth(MapDepth::ofTile(cellx, celly));
}

// ---- reusing the tiles and walls of an earlier scene

void JiaJu::createfrombuffer(MapLayer* mapLayer, Node* target) { Role::create(0, mapLayer, target); }

void JiaJu::initfrombuffer(int x, int y, int kind, int design, int facing, bool upflag) {
  if (kind != JJK_QIANG && kind != JJK_DIBAN) return;
  this->upflag = upflag;
  high = drawingClassOf(*this);
  putOnCell(x, y);
  setsmallkind(design);
  backupsk();
  if (kind == JJK_QIANG && paintnodeex) destroyNow(paintnodeex->node.get());
  if (kind == JJK_QIANG) return setfangxiang(facing);
  setdibanbian(PMap::dataArray, maplayer->weiqiangbeanindex);
  setpingmode(false);
  for (const Ptr<PaintNode>& marker : footprint.xgezilist)
    marker->paintactionid = -1;  // painted again when the marker is shown
}

}  // namespace game
