// Floor tiles and walls are the most numerous actors, so they are created once and reused by every restaurant until the
// game ends.
#include "api/decoration.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/map_manager.h"

namespace game {

static constexpr int kSpareDesign = -1;

// Fills the pools. Also replaces pieces that were destroyed together with their scene.
void MapLayer::getjjbuffer() {
  static constexpr int side = 18, tiles = 2 * side * side, walls = 2 * 34;
  const auto fill = [&](List<Ptr<JiaJu>>& pool, int kind, int count) {
    while (pool.remove(nullptr)) continue;
    while (pool.size() < count) {
      pool.add(newPrefab<JiaJu>("vzhuotest"));
      pool.last()->create(0, this, mm->mload.get());
      pool.last()->iinit(kind, kSpareDesign, 0, 0, 1, 1, 0, false);
    }
  };
  fill(floorbuffer, JiaJu::JJK_DIBAN, tiles);
  fill(wallbuffer, JiaJu::JJK_QIANG, walls);
}

void MapLayer::addjiajufrombuffer(int x, int y, int kind, int design, int facing, bool upflag) {
  if (kind != JiaJu::JJK_DIBAN && kind != JiaJu::JJK_QIANG) return;
  for (const Ptr<JiaJu>& piece : kind == JiaJu::JJK_DIBAN ? floorbuffer : wallbuffer) {
    if (!piece || piece->smallkind != kSpareDesign) continue;
    piece->createfrombuffer(this, layerFor(kind, facing, upflag));
    piece->initfrombuffer(x, y, kind, design, facing, upflag);
    for (const Ptr<PaintNode>& picture : piece->paintnodearray) picture->paintforce();  // from the new atlas
    return file(piece.get(), kind, upflag);
  }
}

// Called whenever a restaurant is closed. That can also happen when the player is thrown out or the connection is lost,
// so nobody can be asked about unsaved changes here.
void MapLayer::returejjbuffer() {
  if (arranging.configflag) Decoration::clearall();
  arranging.configflag = false;
  for (const List<Ptr<JiaJu>>& pool : {floorbuffer, wallbuffer})
    for (const Ptr<JiaJu>& piece : pool) {
      if (!piece) continue;
      piece->node->setParent(mm->mload.get());
      piece->node->setActive(true);
      piece->jjbean = nullptr;
      piece->smallkind = kSpareDesign;
      piece->visible = true;
    }
}

}  // namespace game
