// Kinds of furniture, their making and their pictures.
#include "restaurant/actors/jia_ju.h"

#include "defs/furniture.h"
#include "model/beans/storage_furniture.h"
#include "model/player/game_data.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"

namespace game {

// ---- kinds

namespace {
// One row joins a kind of furniture to its record type, pictures and node name. furnitureKind()
// searches by kind, bigkinddy() by type.
struct FurnitureKind {
  int kind;
  int type;           // of the player's records
  const char* group;  // of pictures, after "Obj_"
  const char* name;   // of its nodes
  // initdata() copies this to the piece. Floor, wall, wall decorations and stairs have -5, -4, -3
  // and -2; doors have a constant of their own, and the rest 0.
  int high = 0;
};
// Several rows share this value, so a fitting's kind can't be found from its type.
constexpr int kFitting = -1;  // has no record
constexpr FurnitureKind kFurnitureKinds[] = {
    {JiaJu::JJK_YIZI, F_ChairDef::type, "Chair", "yizi"},
    {JiaJu::JJK_ZHUOZI, F_TableDef::type, "Table", "zhuozi"},
    {JiaJu::JJK_CHUFANG, F_KitchenDef::type, "Kitchen", "chufang"},
    {JiaJu::JJK_MEN, kFitting, "Out_Door", "men", JiaJu::doorHigh},
    {JiaJu::JJK_HUOJIA, F_ContainerDef::type, "DishContainer", "chugui"},
    {JiaJu::JJK_ZHUANGSHI, F_DecoDef::type, "Deco", "zhuangshi"},
    {JiaJu::JJK_SHELF, F_ShelfDef::type, "Shelf", "huojia"},
    {JiaJu::JJK_GONGNENG, F_SecondFloor::type, "SecondFloor", "erlou"},
    {JiaJu::JJK_QIANGSHI, F_WallDecoDef::type, "WallDeco", "qiangshi", -3},
    {JiaJu::JJK_DIBAN, F_FloorDef::type, "Floor", "diban", -5},
    {JiaJu::JJK_QIANG, F_WallDef::type, "Wall", "qiang", -4},
    {JiaJu::JJK_TREE, F_MonthCardDef::type, "MonthCard", "shu"},
    {JiaJu::JJK_WAIMAI, F_VendingDef::type, "Vending", "waimai"},
    {JiaJu::JJK_NIUDAN, F_GashaponDef::type, "Gashapon", ""},
    {JiaJu::JJK_PINGFENG, F_RailDef::type, "Rail", "weilan"},
    {JiaJu::JJK_DITAN, F_CarpetDef::type, "Carpet", "ditan"},
    {JiaJu::JJK_WISHTREE, F_FunctionDef::type, "function", ""},
    {JiaJu::JJK_LOUTI, kFitting, "OutDeco", "louti", -2},
    {JiaJu::JJK_MENKUANG, kFitting, "OutDeco", "menkuang"},
    {JiaJu::JJK_LANGAN, kFitting, "OutDeco", "langan"},
    {JiaJu::JJK_WEIQIANG, F_OutDeco::type, "OutDeco", "weiqiang"},
    {JiaJu::JJK_BOX, kFitting, "CatBox", "box"},
};

// The reference points into the constant table and so stays valid. A new kind needs a row there,
// or the search ends in fail().
const FurnitureKind& furnitureKind(int kind) {
  for (const FurnitureKind& row : kFurnitureKinds)
    if (row.kind == kind) return row;
  fail("there is no furniture of kind " + std::to_string(kind));
}

// Actions that are no designs: in the group of the doors, and in that of the house's theme.
constexpr int kDoorMat = 5, kSill = 17;
constexpr int kHouseFront = 0, kTerrace = 1, kStairs = 3;

// Pads the number to two digits: 7 gives "Obj_OutDeco_07", 12 gives "Obj_OutDeco_12".
std::string themeGroup(int theme) { return (theme < 10 ? "Obj_OutDeco_0" : "Obj_OutDeco_") + std::to_string(theme); }
}  // namespace

int JiaJu::bigkinddy(int type) {
  for (const FurnitureKind& row : kFurnitureKinds)
    if (row.type == type) return row.kind;
  return -1;
}

void JiaJu::getgongnengkind(int smallkind) {
  struct Use {
    bool carriesGirl;
    int facingRule, layers, length;
  };
  // Indexed by `smallkind`, so the order of the rows is fixed by the designs' ids.
  static constexpr Use byDesign[] = {
      {true, 0, 2, 2},   // treadmill
      {false, 1, 1, 1},  // practice counter
      {true, 2, 1, 2},   // dance machine
      {true, 0, 2, 2},   // desk
      {false, 1, 1, 1},  // coffee bar
      {true, 1, 2, 1},   // guitar
      {true, 0, 3, 2},   // computer
      {true, 1, 2, 2},   // massage chair
      {true, 0, 2, 1},   // sofa
      {true, 0, 2, 1},   // easy chair
      {true, 1, 1, 2},   // bed
      {false, 2, 1, 1},  // snack cabinet
      {false, 2, 1, 1},  // drinks cabinet
      {true, 2, 1, 2},   // television
      {false, 2, 1, 1},  // arcade machine
  };
  // The cast turns a negative number into a huge one, so a single test covers both ends. Outside 0
  // to 14 the fields keep their values.
  if (size_t(smallkind) >= std::size(byDesign)) return;
  const Use& use = byDesign[smallkind];
  gongnengjiarenflag = use.carriesGirl;
  gongnengmiankind = use.facingRule;
  gongnengpaintceng = use.layers;
  gongnnengcellh = use.length;
}

// ---- making

void JiaJu::create(int id, MapLayer* mapLayer, Node* target) {
  Role::create(id, mapLayer, target);
  cellkind = furniture;
}

void JiaJu::init(const Ref<StorageFurniture>& f, int where, bool uf) {
  jjbean = f;
  // Has to be set before iinit(), which reads it to decide on huaX().
  creatinwhere = where;
  const Ref<FurnitureDefBean> design = GameData::getFurnitureDef(f->type, f->id);
  iinit(bigkinddy(f->type), f->id, f->tileX, f->tileY, design->XTile, design->YTile, f->direct, uf);
}

// The order of the steps matters: initdata() settles the number of layers, initpaint() creates
// that many paint nodes, and paint() then chooses their frames.
void JiaJu::iinit(int k, int dj, int cx, int cy, int cw, int ch, int mx, bool uf) {
  const FurnitureKind& kind = furnitureKind(k);
  bigkind = k;
  smallkind = dj;
  fx = mx;
  upflag = uf;
  fengflag = k == JJK_PINGFENG;
  tanflag = k == JJK_DITAN;
  yuanshicellw = cw;
  yuanshicellh = ch;
  // An odd direction is a quarter turn, which swaps the sides: a design of 2 x 1 cells covers 1 x
  // 2. The unturned size stays in `yuanshicellw` and `yuanshicellh`.
  cellw = mx % 2 ? ch : cw;
  cellh = mx % 2 ? cw : ch;
  node->name =
      kind.name + std::to_string(maplayer->rolelist.size()) + "-" + std::to_string(cx) + "," + std::to_string(cy);
  putOnCell(cx, cy);
  initdata();
  if (creatinwhere == fromRecord) huaX();
  initpaint();
  paint();
}

void JiaJu::initdata() {
  high = furnitureKind(bigkind).high;
  // Overrides the length that iinit() worked out from the direction.
  if (bigkind == JJK_MEN && smallkind != balconyDoor) cellh = 2;
  if (bigkind == JJK_GONGNENG) getgongnengkind(smallkind);
  // Needs the layers that getgongnengkind() has just set. Chairs and kitchens have two, the
  // computer three, and a piece without a number of its own gets one.
  paintnodeceng = bigkind == JJK_YIZI || bigkind == JJK_CHUFANG ? 2 : std::max(gongnengpaintceng, 1);
  resetstandpoint();
}

void JiaJu::setsmallkind(int v) {
  smallkind = v;
  paint();
  // A tile in column 3 of row 5 gets 500 - 3 + 100 = 597, its neighbour in column 4 gets 596, and
  // the tile in row 6 gets 697. Later rows thus lie over earlier ones, as long as there are no
  // more than 100 columns.
  if (bigkind == JJK_DIBAN) setdepth(celly * 100 - cellx + 100);
}

// ---- pictures

std::string JiaJu::groupName() const {
  // Depends on the order of the enum: kinds from JJK_LOUTI upwards, except the box, take their
  // pictures from the house's theme. For theme 3 that is "Obj_OutDeco_03", not the bare group in
  // the table.
  if (bigkind >= JJK_LOUTI && bigkind != JJK_BOX) return themeGroup(maplayer->weiqiangbeanindex);
  return std::string("Obj_") + furnitureKind(bigkind).group;
}

void JiaJu::initpaint() {
  // All layers share this one object; they differ only in the frame that paint() gives them.
  agdata = make<Playerr>();
  agdata->init(groupName());
  agdata->cengnum = paintnodeceng;
  for (int layer = 0; layer < agdata->cengnum; ++layer) {
    paintnodearray.add(newPrefab<PaintNode>("vpaintnode"));
    paintnodearray.last()->create(agroot.get(), agdata, smallkind, 0, 1);
  }
  if (bigkind == JJK_MEN) setPaintVisible(false);  // its mat only warns the player who arranges the room
  initover = true;
}

void JiaJu::paint() {
  static constexpr int smallestHouse = 7 + 7;
  PaintNode& first = *paintnodearray[0];
  switch (bigkind) {
    case JJK_MEN: return first.setFrameSpr(kDoorMat, upflag);
    case JJK_QIANGSHI: return first.setFrameSpr(smallkind, fx % 2);
    case JJK_LOUTI: return first.setFrameSpr(kStairs, 0);
    case JJK_WEIQIANG:
      // The frame grows by one with each cell of width or depth: a room of 7 x 7 shows frame 0,
      // one of 9 x 8 shows 17 - 14 = 3.
      return first.setFrameSpr(kHouseFront, CellData::roomwidth + CellData::roomheight - smallestHouse);
  }
  const int layers = paintnodearray.size();
  // The frames are stored direction by direction, with the layers side by side: two layers in
  // direction 3 show frames 6 and 7.
  for (int layer = 0; layer < layers; ++layer) paintnodearray[layer]->setFrameSpr(smallkind, layer + fx * layers);
}

void JiaJu::setPaintVisible(bool v) {
  for (const Ptr<PaintNode>& layer : paintnodearray) layer->node->setActive(v);
}

void JiaJu::setdibanbian(CellGrid& dataArray, int weiqiangbeanindex) {
  // Far above the depths from setsmallkind(), where a tile in row 49 gets 5000 at most.
  static constexpr int overAllTiles = 100006;
  // Removes the edge of an earlier call first, so repeated calls don't pile up pictures. This
  // comes before the test of `upflag`, so a tile downstairs loses its edge too.
  if (paintnodeex) destroyNow(paintnodeex->node.get());
  if (!upflag) return;
  const auto lay = [&](const std::string& group, int action, int frame, int depth) {
    paintnodeex = newPrefab<PaintNode>("vpaintnode");
    paintnodeex->create(agroot.get(), group, action, frame, 1);
    paintnodeex->setdepthandframe(depth);
  };
  const auto isBalcony = [&](int x, int y) { return dataArray(x, y).upinorout == 1; };
  // The first case that fits wins, so a tile gets one picture at most. A balcony tile gets the
  // terrace; a tile beside the balcony gets a sill, one step higher. In the last case the row of
  // the upper door is left out.
  if (isBalcony(cellx, celly))
    lay(themeGroup(weiqiangbeanindex), kTerrace, 0, overAllTiles);
  else if (isBalcony(cellx, celly - 1))
    lay("Obj_Out_Door", kSill, 1, overAllTiles + 1);
  else if (isBalcony(cellx + 1, celly) && float(celly) != upytmenpointarray[0].y)
    lay("Obj_Out_Door", kSill, 0, overAllTiles + 1);
}

// Whoever sits on a piece is drawn between its first layer and the others.
void JiaJu::setdepth(int v) {
  // The gap between 1 and 30 leaves room for the sitter. Three entries match the largest number of
  // layers in use; a design with more needs more entries. Nobody sits on a kitchen, so its layers
  // follow each other directly.
  static constexpr int overSitter[] = {1, 30, 33};
  // A hidden piece keeps its old depth and `dp`, so the depth has to be set again once it is
  // shown.
  if (!node->active()) return;
  dp = v;
  for (int layer = 0; layer < paintnodearray.size(); ++layer)
    paintnodearray[layer]->setdepth(v + (bigkind == JJK_CHUFANG ? 1 + layer : overSitter[layer]));
}

// Reaches the layers only; the edge in `paintnodeex` keeps its own alpha.
void JiaJu::setAlpha(int v) {
  for (const Ptr<PaintNode>& layer : paintnodearray) layer->setAlpha(v);
}

}  // namespace game
