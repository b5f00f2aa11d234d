// The fittings of the house that change with its theme, and still copies of furniture.
#include "model/player/game_data.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/actors/theme_file.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/depths.h"
#include "restaurant/scene/map_layer.h"

namespace game {

namespace house_theme {
constexpr int front = 0, planks = 1;  // actions of a theme's group of pictures
constexpr int sill = 17;              // action of the doors' group of pictures
constexpr int overAllTiles = 100006;

bool isBalconyTile(const JiaJu& piece, CellGrid& cells) {
  const CellData& cell = cells(piece.cellx, piece.celly);
  return piece.bigkind == JiaJu::JJK_DIBAN && piece.upflag && cell.upflag && cell.upperLayer() == onBalcony;
}
}  // namespace house_theme

std::string JiaJu::themeGroup(int theme) { return fileOfTheme(theme) + ".bin"; }

// ---- changing the theme

void JiaJu::resetpaint(int theme) {
  using namespace house_theme;
  if (isBalconyTile(*this, PMap::dataArray)) layEdge(themeGroup(theme), planks, 0, overAllTiles);
  if (bigkind < JJK_LOUTI || bigkind > JJK_WEIQIANG) return;
  const int alpha = paintnodearray[0]->myalpha;
  for (const Ptr<PaintNode>& layer : paintnodearray) destroyNow(layer->node.get());
  createLayers(theme);
  paintnodearray[0]->setdepth(dp + Step::back);
  paintnodearray[0]->setAlpha(alpha);
  paint();
}

// For the preview of a theme, whose house has a size and depths of its own.
void JiaJu::resetpaint(int theme, CellGrid& dataArray) {
  using namespace house_theme;
  if (bigkind == JJK_DIBAN) {
    if (isBalconyTile(*this, dataArray)) layEdge(themeGroup(theme), planks, 0, paintnodearray[0]->dp + 1);
    return;
  }
  const int size = paintnodearray.last()->frameid, depth = dp;
  resetpaint(theme);
  if (bigkind != JJK_WEIQIANG) return;
  paintnodearray[0]->setFrameSpr(front, size);
  setdepth(depth);
}

// Returns the frame of the house's front. Each size of the house has one.
int JiaJu::frameOfFront(int width, int height) { return width + height - 2 * GameData::firstRestaurantSide; }

void JiaJu::resetweiqiang() {
  if (!initover) return;
  paintnodearray[0]->setFrameSpr(house_theme::front, frameOfFront(CellData::roomwidth, CellData::roomheight));
  setdepth(MapDepth::frontOfHouse);
}

// ---- edges of the upper floor's tiles

void JiaJu::layEdge(const std::string& group, int action, int frame, int depth) {
  if (paintnodeex) destroyNow(paintnodeex->node.get());
  paintnodeex = Bubble::addPicture(agroot.get(), group, action, frame, {});
  paintnodeex->setdepthandframe(depth);
}

void JiaJu::setdibanbian(CellGrid& dataArray, int theme) {
  using namespace house_theme;
  if (paintnodeex) destroyNow(paintnodeex->node.get());
  if (!upflag) return;
  const CellData& cell = dataArray(cellx, celly);
  if (isBalconyTile(*this, dataArray) && cell.upzhi == CellData::free)
    layEdge(themeGroup(theme), planks, 0, overAllTiles);
  if (cell.upperLayer() != inStaffRoom) return;
  const bool isDoorway = float(celly) == upytmenpointarray[0].y;
  if (dataArray(cellx, celly - 1).upperLayer() == onBalcony)
    layEdge(doorGroup, sill, 1, overAllTiles + 1);
  else if (dataArray(cellx + 1, celly).upperLayer() == onBalcony && !isDoorway)
    layEdge(doorGroup, sill, 0, overAllTiles + 1);
}

// ---- still copies

// Returns the furniture that covers the cell on which a folding screen stands, or null.
static const JiaJu* pieceBefore(const JiaJu& screen) {
  constexpr std::array flatOrFixed = {JiaJu::JJK_MEN,      JiaJu::JJK_QIANGSHI, JiaJu::JJK_DIBAN,
                                      JiaJu::JJK_QIANG,    JiaJu::JJK_QIANG1,   JiaJu::JJK_QIANGSHI1,
                                      JiaJu::JJK_PINGFENG, JiaJu::JJK_DITAN,    JiaJu::JJK_LOUTI,
                                      JiaJu::JJK_MENKUANG, JiaJu::JJK_LANGAN,   JiaJu::JJK_WEIQIANG};
  if (!screen.maplayer) return nullptr;
  return firstActor(screen.maplayer->jjlist, [&](const JiaJu& piece) {
    const int x = screen.cellx - piece.cellx, y = screen.celly - piece.celly;
    return piece.upflag == screen.upflag && x >= 0 && x < piece.cellw && y >= 0 && y < piece.cellh &&
           std::ranges::count(flatOrFixed, piece.bigkind) == 0;
  });
}

void JiaJu::painttotex(Node* target, Vec2 middle) {
  constexpr int underAllFurniture = MapDepth::groundFloor - 1;
  if (!node->active()) return;
  if (bigkind == JJK_WEIQIANG) middle.y += PMap::twocengypian;
  const JiaJu* cover = bigkind == JJK_PINGFENG ? pieceBefore(*this) : nullptr;
  for (const Ptr<PaintNode>& layer : paintnodearray) {
    int depth = cover ? cover->dp - 1 : layer->dp;
    if (tanflag) depth = underAllFurniture;
    layer->painttotex(node.get(), target, middle, depth);
  }
  if (paintnodeex) paintnodeex->painttotex(node.get(), target, middle);
}

}  // namespace game
