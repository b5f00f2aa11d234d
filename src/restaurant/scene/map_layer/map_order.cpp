#include "restaurant/scene/map_layer/map_order.h"

#include "engine/draw/panel.h"
#include "restaurant/actors/mao.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/depths.h"
#include "restaurant/scene/map_layer.h"

namespace game {

namespace depth_order {

using Actors = List<Ptr<Role>>;
using Areas = List<Ref<Rolepx>>;

using namespace MapDepth;

// ---- the order of rectangles of cells

// Whether `one` belongs in front of `other`. This is no strict order: pieces that can't hide each other may come in
// either order.
template <class T>
bool isBefore(const T& one, const T& other) {
  if (one.celly < other.celly) return one.cellx + one.cellw > other.cellx || other.ytemp > one.ytemp;
  if (one.celly == other.celly) return other.cellx < one.cellx || (other.cellx == one.cellx && other.ytemp > one.ytemp);
  return one.cellx >= other.cellx + other.cellw && one.celly < other.celly + other.cellh;
}

template <class Things, class Test>
int placeOfFirst(const Things& things, Test test) {
  int place = 0;
  while (place < things.size() && !test(*things[place])) ++place;
  return place;
}

template <class Things, class T>
int placeByFarEdge(const Things& things, const T& thing) {
  return placeOfFirst(things, [&](const T& e) { return e.celly + e.cellh > thing.celly + thing.cellh; });
}

template <class Things>
void turnRound(Things& things) {
  std::ranges::reverse(things.raw());
}

void insertByPlace(Actors& actors, Role& actor) { actors.insert(MapOrder::inserttotemp(actors, actor), &actor); }

// `actors` is sorted from front to back, so the last one gets the lowest depth.
void giveDepths(const Actors& actors, int first, int step) {
  int depth = first;
  for (int i = actors.size() - 1; i >= 0; --i) {
    actors[i]->setdepth(depth);
    depth += step;
  }
}

// Gives panels to the furniture outdoors. People and vehicles have their own, and would otherwise be drawn over
// furniture even when they are behind it.
void givePanels(const auto& outdoors) {
  for (const auto& actor : outdoors)
    if (actor->cellkind == Role::furniture) actor->node->template ensure<Panel>()->setDepth(actor->dp);
}

// ---- ranks of cells

int& rankAt(int x, int y, bool upflag) {
  CellData& cell = PMap::dataArray(x, y);
  return upflag ? cell.updepth : cell.depth;
}
int rankOf(const Role& actor) { return rankAt(actor.cellx, actor.celly, actor.upflag); }
int depthOfRank(int rank, bool upflag) { return (upflag ? upperFloor : groundFloor) + perRank * rank; }

int placeByRank(const Actors& actors, const Role& actor, bool upflag) {
  const int rank = rankAt(actor.cellx, actor.celly, upflag);
  return placeOfFirst(actors, [&](const Role& e) { return rankAt(e.cellx, e.celly, upflag) > rank; });
}

bool isWall(const Role& piece) {
  return piece.bigkind == JiaJu::JJK_QIANG || piece.bigkind == JiaJu::JJK_QIANG1 ||
         (piece.bigkind == JiaJu::JJK_QIANGSHI1 && !piece.upflag);
}

bool hasRankOfItsOwn(const JiaJu& piece) {
  const int kind = piece.bigkind;
  return !isWall(piece) && kind != JiaJu::JJK_QIANGSHI1 && kind != JiaJu::JJK_PINGFENG && kind != JiaJu::JJK_DITAN &&
         kind != JiaJu::JJK_LOUTI;
}

Areas backToFront(const Areas& areas, int (*placeOf)(const Areas&, const Rolepx&)) {
  Areas sorted;
  for (const Ref<Rolepx>& area : areas) sorted.insert(placeOf(sorted, *area), area);
  turnRound(sorted);
  return sorted;
}

// Gives a rank to all cells of a floor, including those of its two back walls. All cells under one piece share a rank.
void rankCells(const List<Ptr<JiaJu>>& furniture, bool upflag, int firstx, int lastx, int firsty, int lasty) {
  constexpr int unranked = -1, taken = 1000;
  Areas areas;
  const auto give = [&](const Rolepx& area, int rank) {
    for (int x = area.cellx; x < area.cellx + area.cellw; ++x)
      for (int y = area.celly; y < area.celly + area.cellh; ++y) rankAt(x, y, upflag) = rank;
  };
  const auto add = [&](int x, int y, int width, int height) {
    areas.add(make<Rolepx>());
    Rolepx& area = *areas.last();
    area.cellx = x;
    area.celly = y;
    area.cellw = width;
    area.cellh = height;
    give(area, taken);
  };
  for (int x = firstx; x <= lastx; ++x)
    for (int y = firsty; y <= lasty; ++y) rankAt(x, y, upflag) = unranked;
  for (const Ptr<JiaJu>& piece : furniture)
    if (piece->upflag == upflag && hasRankOfItsOwn(*piece)) add(piece->cellx, piece->celly, piece->cellw, piece->cellh);
  for (int x = firstx; x <= lastx; ++x)
    for (int y = firsty; y <= lasty; ++y)
      if (rankAt(x, y, upflag) == unranked) add(x, y, 1, 1);

  int rank = 0;
  for (const Ref<Rolepx>& area : backToFront(backToFront(areas, MapOrder::inserttotempy), MapOrder::inserttotemp))
    give(*area, rank++);
}

// ---- the layer of each actor

enum Zone { nowhere, behind, inside, outside, upstairs };

Zone zoneOfFurniture(const Role& piece) {
  if (isWall(piece)) return nowhere;
  if (piece.upflag) return upstairs;
  if (piece.bigkind == JiaJu::JJK_WAIMAI || piece.bigkind == JiaJu::JJK_LOUTI) return behind;
  return piece.bigkind == JiaJu::JJK_NIUDAN ? outside : inside;
}

Zone zoneOf(const Role& actor) {
  if (actor.cellkind == Role::furniture) return zoneOfFurniture(actor);
  if (actor.cellkind == Role::car || actor.upingflag) return behind;
  if (actor.upflag) return upstairs;
  if (dynamic_cast<const Walker&>(actor).getneiwai() == inRestaurant) return inside;
  const bool isHidden = PMap::dataArray(actor.cellx, actor.celly).behindwallflag;
  return isHidden && actor.cellkind != Role::cat ? behind : outside;
}

// Returns null for furniture that stays in the panel of its group. While the room is rearranged there are no groups.
Node* layerOf(const Role& actor, Zone zone, const MapLayer& scene) {
  const PMap& map = *scene.pmap;
  if (zone == behind) return map.nomalbackwallbacklayer.get();
  if (zone == outside) return map.nomaloutsidelayer.get();
  const bool up = zone == upstairs;
  if (actor.cellkind == Role::furniture) {
    if (actor.bigkind == JiaJu::JJK_DITAN) return (up ? map.nomalupditanlayer : map.nomalditanlayer).get();
    if (actor.bigkind == JiaJu::JJK_QIANGSHI && !up) return map.nomallayer1.get();
    if (!scene.arranging.configflag) return nullptr;
    if (actor.bigkind == JiaJu::JJK_PINGFENG) return (up ? map.nomaltemp44layer : map.nomaltemp33layer).get();
  }
  return (up ? map.nomaluplayer : map.nomallayer).get();
}

void moveUnder(Role& actor, Node* layer, Zone zone) {
  if (!layer || layer == actor.node->parent()) return;
  actor.node->setParent(layer);
  if (actor.cellkind == Role::person && actor.sta == People::STA_SHANYOU && zone != behind)
    actor.putOnCell(actor.cellx, actor.celly);
}

int depthInHouse(const Role& actor) {
  if (actor.high == JiaJu::doorHigh) return actor.upflag ? upperDoorMat : doorMat;
  // A folding screen is drawn behind the rest of its cell.
  return depthOfRank(rankOf(actor), actor.upflag) - actor.fengflag;
}

// People can walk through each other. Of two on the same cell, the nearer one is drawn later.
void giveWalkersDepths(std::vector<Role*>& walkers) {
  std::ranges::stable_sort(walkers, {}, [](const Role* one) { return std::pair(depthInHouse(*one), -one->ytemp); });
  int last = 0;
  for (Role* one : walkers) one->setdepth(last = std::max(depthInHouse(*one), last + 1));
}

// During a party (`crowded`) there are too many people to be sorted.
void giveStreetDepths(const std::vector<Role*>& actors, bool crowded) {
  Actors sorted;
  for (Role* actor : actors)
    if (crowded)
      actor->setdepth(street + wide * actor->cellx - actor->celly);
    else
      insertByPlace(sorted, *actor);
  giveDepths(sorted, street + wide, wide);
  givePanels(actors);
}

bool standsInPanel(const JiaJu& piece) {
  const int kind = piece.bigkind;
  return !isWall(piece) && kind != JiaJu::JJK_MEN && kind != JiaJu::JJK_QIANGSHI && kind != JiaJu::JJK_DITAN &&
         kind != JiaJu::JJK_LOUTI && kind != JiaJu::JJK_NIUDAN;
}

}  // namespace depth_order

// ---- finding the index in a list

int MapOrder::inserttotemp(const List<Ptr<Role>>& templist, const Role& actor) {
  return depth_order::placeOfFirst(templist, [&](const Role& e) {
    return actor.high == e.high ? depth_order::isBefore(actor, e) : e.high < actor.high;
  });
}

int MapOrder::inserttotemp(const List<Ref<Rolepx>>& templist, const Rolepx& square) {
  return depth_order::placeOfFirst(templist, [&](const Rolepx& e) { return depth_order::isBefore(square, e); });
}

int MapOrder::inserttotempy(const List<Ptr<Role>>& templist, const Role& actor) {
  return depth_order::placeByFarEdge(templist, actor);
}

int MapOrder::inserttotempy(const List<Ref<Rolepx>>& templist, const Rolepx& square) {
  return depth_order::placeByFarEdge(templist, square);
}

int MapOrder::inserttotemp1(const List<Ptr<Role>>& templist, const Role& actor) {
  return depth_order::placeByRank(templist, actor, false);
}

int MapOrder::inserttotemp1up(const List<Ptr<Role>>& templist, const Role& actor) {
  return depth_order::placeByRank(templist, actor, true);
}

// ---- sorting

void MapOrder::sortWalls(const List<Ptr<JiaJu>>& walls, int firstDepth) {
  depth_order::Actors sorted;
  for (const Ptr<JiaJu>& wall : walls) depth_order::insertByPlace(sorted, *wall);
  depth_order::giveDepths(sorted, firstDepth, MapDepth::narrow);
}

void MapOrder::paixu() {
  using namespace depth_order;
  Actors behindIt, rearranged;
  std::vector<Role*> walkers, inStreet;
  for (const Ptr<Role>& listed : map.rolelist) {
    Role& actor = *listed;
    if (!std::exchange(actor.upflagchangflag, false) && !actor.node->active()) continue;
    const Zone zone = zoneOf(actor);
    if (zone == nowhere) continue;
    moveUnder(actor, layerOf(actor, zone, map), zone);
    if (zone == behind)
      insertByPlace(behindIt, actor);
    else if (zone == outside)
      inStreet.push_back(&actor);
    // Until the room is finished, the cells have the ranks of the old arrangement.
    else if (map.arranging.configflag && (zone == upstairs) == map.twocengflag)
      insertByPlace(rearranged, actor);
    else if (actor.cellkind == Role::furniture)
      actor.setdepth(depthInHouse(actor));
    else
      walkers.push_back(&actor);
  }
  giveDepths(behindIt, behindHouse, narrow);
  givePanels(behindIt);
  giveDepths(rearranged, map.twocengflag ? upperFloor : groundFloor, wide);
  giveWalkersDepths(walkers);
  giveStreetDepths(inStreet, map.partyflag && !map.arranging.configflag);
}

void MapOrder::paixu1() {
  using namespace depth_order;
  for (Actors* list : {&backwallbackpaintlist1, &insidepaintlist1, &outsidepaintlist1, &upinsidepaintlist1})
    list->clear();
  for (const Ptr<Role>& actor : map.rolelist) {
    if (!actor->node->active()) continue;
    Zone zone = zoneOf(*actor);
    if (zone == behind && actor->cellkind == Role::person && !actor->upingflag) zone = outside;
    if (zone == behind && actor->cellkind == Role::furniture && actor->bigkind == JiaJu::JJK_LOUTI) zone = inside;
    if (zone == behind) insertByPlace(backwallbackpaintlist1, *actor);
    if (zone == outside) insertByPlace(outsidepaintlist1, *actor);
    if (zone == inside) insidepaintlist1.insert(inserttotemp1(insidepaintlist1, *actor), actor);
    if (zone == upstairs) upinsidepaintlist1.insert(inserttotemp1up(upinsidepaintlist1, *actor), actor);
  }
  turnRound(backwallbackpaintlist1);
  turnRound(outsidepaintlist1);
}

void MapOrder::yupaixu(bool flag) {
  using C = CellData;
  depth_order::rankCells(map.jjlist, false, C::roomnowbeginx - 1, C::roomnowendx, C::roomnowbeginy, C::roomnowendy + 1);
  depth_order::rankCells(map.jjlist, true, C::uproomnowbeginx - 1, C::uproomnowendxex, C::uproomnowbeginyex,
                         C::uproomnowendy + 1);
  if (flag) banban();
}

// The old panels are only destroyed at the end of the frame. By then the furniture has moved into the new ones.
void MapOrder::banban() {
  for (const Ptr<Node>& panel : banbanpanellist) destroy(panel.get());
  banbanpanellist.clear();
  addPanels(false);
  addPanels(true);
}

// Pieces share a panel as long as nobody can stand between them. On the cell of a folding screen somebody can.
void MapOrder::addPanels(bool upflag) {
  using namespace depth_order;
  std::vector<JiaJu*> pieces;
  for (const Ptr<JiaJu>& piece : map.jjlist)
    if (piece->upflag == upflag && standsInPanel(*piece)) pieces.push_back(piece.get());
  std::ranges::stable_sort(pieces, {}, [](const JiaJu* piece) { return depthInHouse(*piece); });

  const JiaJu* last = nullptr;
  for (JiaJu* piece : pieces) {
    const int gap = last ? rankOf(*piece) - rankOf(*last) : 0;
    if (!last || gap > (last->fengflag ? 0 : 1)) {
      banbanpanellist.add(addChild((upflag ? map.pmap->nomaluplayer : map.pmap->nomallayer).get(), "banban"));
      banbanpanellist.last()->add<Panel>()->setDepth(depthInHouse(*piece));
    }
    piece->node->setParent(banbanpanellist.last().get());
    last = piece;
  }
}

}  // namespace game
