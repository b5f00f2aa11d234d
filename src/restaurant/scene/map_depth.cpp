// What is drawn over what. Inside the house every cell has a rank, worked out when furniture has moved, and whoever
// stands on a cell takes its depth from that. The few outside are sorted anew in every frame.
#include "engine/draw/panel.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"

namespace game {

namespace depth_order {

constexpr int behindHouse = 2000, groundFloor = 10000, upperFloor = 290000, street = 350100;
constexpr int perRank = 50;  // room for a piece's layers and for whoever sits on it

// ---- the order of rectangles of cells

// Not a strict order: pieces that can't hide each other may stand either way round.
template <class T>
bool isBefore(const T& v, const T& e) {
  if (v.celly < e.celly) return v.cellx + v.cellw > e.cellx || e.ytemp > v.ytemp;
  if (v.celly == e.celly) return e.cellx < v.cellx || (e.cellx == v.cellx && e.ytemp > v.ytemp);
  return v.cellx >= e.cellx + e.cellw && v.celly < e.celly + e.cellh;
}

bool isActorBefore(const Role& v, const Role& e) { return v.high == e.high ? isBefore(v, e) : e.high < v.high; }

// From back to front: each goes in ahead of the first that it stands before, and then the whole is turned round.
template <class T, class Before>
std::vector<T*> backToFront(const std::vector<T*>& things, Before before) {
  std::vector<T*> sorted;
  for (T* v : things) sorted.insert(std::ranges::find_if(sorted, [&](const T* e) { return before(*v, *e); }), v);
  std::ranges::reverse(sorted);
  return sorted;
}

void giveDepths(const std::vector<Role*>& actors, int first, int step) {
  for (Role* actor : backToFront(actors, isActorBefore)) actor->setdepth(std::exchange(first, first + step));
}

// ---- ranks of cells

int& rankAt(int x, int y, bool upflag) {
  CellData& cell = PMap::dataArray(x, y);
  return upflag ? cell.updepth : cell.depth;
}
int rankOf(const Role& actor) { return rankAt(actor.cellx, actor.celly, actor.upflag); }
int depthOfRank(int rank, bool upflag) { return (upflag ? upperFloor : groundFloor) + perRank * rank; }

bool hasRankOfItsOwn(const JiaJu& piece) {
  return piece.bigkind != JiaJu::JJK_PINGFENG && piece.bigkind != JiaJu::JJK_DITAN && piece.bigkind != JiaJu::JJK_LOUTI;
}

// All cells under one piece share a rank. The floor is given with the cells of its two back walls.
void rankCells(const List<Ptr<JiaJu>>& furniture, bool upflag, int firstx, int lastx, int firsty, int lasty) {
  constexpr int unranked = -1, taken = 1000;
  List<Ref<Rolepx>> kept;
  std::vector<Rolepx*> areas;
  const auto give = [&](const Rolepx& area, int rank) {
    for (int x = area.cellx; x < area.cellx + area.cellw; ++x)
      for (int y = area.celly; y < area.celly + area.cellh; ++y) rankAt(x, y, upflag) = rank;
  };
  const auto add = [&](int x, int y, int width, int height) {
    kept.add(make<Rolepx>());
    Rolepx& area = *areas.emplace_back(kept.last().get());
    area.cellx = x, area.celly = y, area.cellw = width, area.cellh = height;
    give(area, taken);
  };
  for (int x = firstx; x <= lastx; ++x)
    for (int y = firsty; y <= lasty; ++y) rankAt(x, y, upflag) = unranked;
  for (const Ptr<JiaJu>& piece : furniture)
    if (piece->upflag == upflag && hasRankOfItsOwn(*piece)) add(piece->cellx, piece->celly, piece->cellw, piece->cellh);
  for (int x = firstx; x <= lastx; ++x)
    for (int y = firsty; y <= lasty; ++y)
      if (rankAt(x, y, upflag) == unranked) add(x, y, 1, 1);

  areas = backToFront(areas, [](const Rolepx& v, const Rolepx& e) { return e.celly + e.cellh > v.celly + v.cellh; });
  int rank = 0;
  for (const Rolepx* area : backToFront(areas, isBefore<Rolepx>)) give(*area, rank++);
}

// ---- who is drawn where

bool standsInPanel(const JiaJu& piece) {
  const int kind = piece.bigkind;
  return kind != JiaJu::JJK_MEN && kind != JiaJu::JJK_QIANGSHI && kind != JiaJu::JJK_DITAN &&
         kind != JiaJu::JJK_LOUTI && kind != JiaJu::JJK_NIUDAN;
}

// None for furniture that stays where it is.
Node* layerOf(const Role& actor, const PMap& map) {
  if (actor.cellkind == Role::person) {
    const CellData& cell = PMap::dataArray(actor.cellx, actor.celly);
    if (actor.upflag) return map.nomaluplayer.get();
    if (cell.inorout == inRestaurant) return map.nomallayer.get();
    return (cell.behindwallflag ? map.nomalbackwallbacklayer : map.nomaloutsidelayer).get();
  }
  switch (actor.bigkind) {
    case JiaJu::JJK_DITAN: return (actor.upflag ? map.nomalupditanlayer : map.nomalditanlayer).get();
    case JiaJu::JJK_QIANGSHI: return actor.upflag ? nullptr : map.nomallayer1.get();
    case JiaJu::JJK_WAIMAI:
    case JiaJu::JJK_LOUTI: return map.nomalbackwallbacklayer.get();
    case JiaJu::JJK_NIUDAN: return map.nomaloutsidelayer.get();
  }
  return nullptr;
}

int depthInHouse(const Role& actor) {
  if (actor.high == JiaJu::doorHigh) return actor.upflag ? upperFloor + 10 : 6010;
  return depthOfRank(rankOf(actor), actor.upflag) - actor.fengflag;  // a screen stands behind the rest of its cell
}

// People pass through each other: of two on one cell the nearer is drawn later.
void givePeopleDepths(std::vector<Role*>& people) {
  std::ranges::stable_sort(people, {}, [](const Role* one) { return std::pair(depthInHouse(*one), -one->ytemp); });
  int last = 0;
  for (Role* one : people) one->setdepth(last = std::max(depthInHouse(*one), last + 1));
}

}  // namespace depth_order

void MapLayer::sortWalls(const List<Ptr<JiaJu>>& walls, int firstDepth) {
  std::vector<Role*> pieces;
  for (const Ptr<JiaJu>& wall : walls) pieces.push_back(wall.get());
  depth_order::giveDepths(pieces, firstDepth, 10);
}

void MapLayer::paixu() {
  using namespace depth_order;
  std::vector<Role*> behind, outside, inside;
  for (const Ptr<Role>& actor : rolelist) {
    if (!actor->node->active()) continue;
    Node* layer = layerOf(*actor, *pmap);
    if (layer && layer != actor->node->parent()) actor->node->setParent(layer);
    if (pmap->nomalbackwallbacklayer == layer)
      behind.push_back(actor.get());
    else if (pmap->nomaloutsidelayer == layer)
      outside.push_back(actor.get());
    else if (actor->cellkind == Role::person)
      inside.push_back(actor.get());
    else
      actor->setdepth(depthInHouse(*actor));
  }
  givePeopleDepths(inside);
  giveDepths(behind, behindHouse, 10);
  giveDepths(outside, street, 100);
}

void MapLayer::yupaixu(bool flag) {
  using C = CellData;
  depth_order::rankCells(jjlist, false, C::roomnowbeginx - 1, C::roomnowendx, C::roomnowbeginy, C::roomnowendy + 1);
  depth_order::rankCells(jjlist, true, C::uproomnowbeginx - 1, C::uproomnowendxex, C::uproomnowbeginyex,
                         C::uproomnowendy + 1);
  if (flag) banban();
}

// The old panels live to the end of the frame; by then their furniture has moved out.
void MapLayer::banban() {
  for (const Ptr<Node>& panel : banbanpanellist) destroy(panel.get());
  banbanpanellist.clear();
  addPanels(false);
  addPanels(true);
}

// Pieces share a panel as long as nobody can come between them. Somebody can stand on the cell of a screen.
void MapLayer::addPanels(bool upflag) {
  using namespace depth_order;
  std::vector<JiaJu*> pieces;
  for (const Ptr<JiaJu>& piece : jjlist)
    if (piece->upflag == upflag && standsInPanel(*piece)) pieces.push_back(piece.get());
  std::ranges::stable_sort(pieces, {}, [](const JiaJu* piece) { return depthInHouse(*piece); });

  const JiaJu* last = nullptr;
  for (JiaJu* piece : pieces) {
    const int gap = last ? rankOf(*piece) - rankOf(*last) : 0;
    if (!last || gap > (last->fengflag ? 0 : 1)) {
      banbanpanellist.add(addChild((upflag ? pmap->nomaluplayer : pmap->nomallayer).get(), "banban"));
      banbanpanellist.last()->add<Panel>()->setDepth(depthInHouse(*piece));
    }
    piece->node->setParent(banbanpanellist.last().get());
    last = piece;
  }
}

}  // namespace game
