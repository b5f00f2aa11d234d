// How a person walks to a cell, to another person or to furniture, and in which direction she looks.
#include "api/outcomes.h"
#include "defs/numbers/skills.h"
#include "engine/values/numbers.h"
#include "model/girls/staff_bean.h"
#include "restaurant/grid/path_search.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/map_layer.h"

namespace game {

namespace ways {

// The first two places in `JiaJu::chushengpointarray` lie far beyond the streets. Guests come from there in one
// straight step to the place whose index is `toApproach` higher.
constexpr int distantPlaces = 2, toApproach = 4;
constexpr int kerb = 4;  // added to a lane's index: the door's stand points at the kerb

const CellData& groundAt(Vec2 cell) { return PMap::dataArray(toInt(cell.x), toInt(cell.y)); }
int upperLayerAt(Vec2 cell) { return groundAt(cell).upperLayer(); }
Vec2 approachOf(int place) { return JiaJu::chushengpointarray.at(size_t(place + toApproach)); }

bool isCutOff(Vec2 cell, const JiaJu& piece) {
  return piece.standpointyoufeng(cell, upperLayerAt(cell)) || PMap::haveX(piece, toInt(cell.x), toInt(cell.y));
}

}  // namespace ways

// ---- stopping

void People::clearpath() {
  Walker::clearpath();
  putOnCell(cellx, celly);
}

// ---- to a cell

void People::searchWayTo(Vec2 cell) {
  if (!CellGrid::has(toInt(cell.x), toInt(cell.y))) return findNoWay();
  PathSearchInfo::AStar(*this, toInt(cell.x), toInt(cell.y), getneiwai());
}

void People::walkto(int cellX, int cellY) {
  using namespace ways;
  halt();
  if (!CellGrid::has(cellX, cellY)) return findNoWay();
  if (upflag) return walkUpstairs(cellX, cellY);
  const Vec2 goal{float(cellX), float(cellY)};
  for (int place = 0; place < distantPlaces; ++place) {
    if (bigkind != PPK_GUKE || goal != JiaJu::chushengpointarray.at(size_t(place))) continue;
    walkOnGround(toInt(approachOf(place).x), toInt(approachOf(place).y));
    if (!zhaobudao) path.add(goal);
    return;
  }
  walkOnGround(cellX, cellY);
}

void People::runto(int cellX, int cellY) {
  shantocellx = cellX;
  shantocelly = cellY;
}

void People::jinmen(const JiaJu& door, int) { path.add(door.standpointarray[menrdmpoint]); }

void People::setluxiangyongflag(int stage) {
  enum { takesPlace, setsOut };
  if (stage == setsOut) path.add(filmEnd);
  if (stage != takesPlace) return;
  maplayer->clearEventByPP(this, false);
  luxiangyongflag = true;
  ppsta = busy;
  putOnCell(toInt(filmStart.x), toInt(filmStart.y));
  clearpath();
}

// ---- to another person

Vec2 People::getstandpoint(Vec2 from) const {
  Vec2 best{-100, -100};
  float shortest = INFINITY;
  for (const Vec2 side : {Vec2{0, -1}, Vec2{0, 1}, Vec2{-1, 0}, Vec2{1, 0}}) {
    const Vec2 cell = cellOfActor(*this) + side;
    const Vec2 way = cell - from;
    const float distance = way.x * way.x + way.y * way.y;
    if (ways::groundAt(cell).zhi != 0 || distance >= shortest) continue;
    best = cell;
    shortest = distance;
  }
  return best;
}

void People::walkto(const People& person) {
  halt();
  searchWayTo(person.getstandpoint(cellOfActor(*this)));
}

// ---- to furniture

void People::walkto(Ptr<JiaJu> from, Ptr<JiaJu> to) {
  halt();
  jjwalkto = to;
  const Vec2 here = cellOfActor(*this);
  switch (to->bigkind) {
    case JiaJu::JJK_YIZI:
      searchWayTo(to->getstandpoint(here));
      if (!zhaobudao) path.add(cellOfActor(*to));
      return;
    case JiaJu::JJK_ZHUOZI: {
      const Vec2 beside = to->getstandpoint(here);
      return hurryTo(beside.x == -1 && to->tabledechair ? to->tabledechair->getstandpoint(here) : beside);
    }
    case JiaJu::JJK_HUOJIA:
    case JiaJu::JJK_CHUGUI_FEIQI: return hurryTo(to->getstandpoint(here));
    case JiaJu::JJK_MEN:
      if (!to->upflag) return walkToStreetDoor(from.get(), *to);
      if (!from) return walkto(toInt(to->standpointarray[0].x), toInt(to->standpointarray[0].y));
      if (from->bigkind == JiaJu::JJK_LOUTI) path.add(to->standpointarray[0]);
      return;
    case JiaJu::JJK_WAIMAI: return path.add(to->standpointarray[0]);
    case JiaJu::JJK_GONGNENG: return to->pastime.length() == 2 ? walkBeside(*to) : walkToPlaceAt(*to);
  }
}

// A waitress can use skills to get there faster. If there is no path, she vanishes and appears there.
void People::hurryTo(Vec2 cell) {
  if (bigkind != PPK_FUWUYUAN) return searchWayTo(cell);
  if (cell.x == -1) return findNoWay();
  const auto blink = [&] { shanto(toInt(cell.x), toInt(cell.y), false); };
  path.clear();
  pIndex = 0;
  zhaobudao = false;
  for (const int skill : {WorkSkill::teleports, WorkSkill::teleportsToo}) {
    if (!havenewskillcanuse(skill)) continue;
    NetSender::sendUseNewSkill(ppbean->getUid(), skill, false, nullptr);
    teshushanflag = !isAt(cell);
    return blink();
  }
  if (haveskillcanuse(ChanceSkill::blinks)) return blink();
  if (haveskillcanuse(ChanceSkill::hurries)) setrun(true);
  if (havenewskillcanuse(WorkSkill::sprints)) {
    setrun(true);
    v = vbackup * getnewskillcanusenumF(WorkSkill::sprints, 0);
  }
  searchWayTo(cell);
  if (zhaobudao) blink();
}

void People::walkToStreetDoor(const JiaJu* from, const JiaJu& door) {
  using namespace ways;
  if (from && from->bigkind != JiaJu::JJK_YIZI) return;
  if (from) {
    const Vec2 beside = from->getstandpoint(cellOfActor(door));
    if (beside.x == -1) return findNoWay();
    putOnCell(toInt(beside.x), toInt(beside.y));
  }
  if (getneiwai() == inRestaurant) return searchWayTo(door.standpointarray[menrdmpoint]);
  const Vec2 goal = door.standpointarray[menrdmpoint + kerb];
  if (bigkind != PPK_GUKE || visit.bornindex >= distantPlaces || visit.shouguodanflag) return searchWayTo(goal);
  const Vec2 approach = approachOf(visit.bornindex);
  path.add(approach);
  PathSearchInfo::AStar0(*this, toInt(approach.x), toInt(approach.y), toInt(goal.x), toInt(goal.y), onStreet,
                         path.size());
}

void People::walkto(const JiaJu& stairs, bool up) {
  halt();
  path.add(stairs.standpointarray[2]);
  if (up) path.add(stairs.standpointarray[1]);
  path.add(stairs.standpointarray[up ? 0 : 3]);
}

// ---- to furniture upstairs. The sides of a piece are tried in turn, beginning with a random one.

// Returns false if the cell and the piece lie on different sides of the wall between staff room and balcony.
bool People::findsWayTo(Vec2 cell, const JiaJu& piece) {
  if (ways::upperLayerAt(cell) != ways::upperLayerAt(cellOfActor(piece))) return false;
  walkto(toInt(cell.x), toInt(cell.y));
  return !zhaobudao;
}

void People::walkBeside(const JiaJu& piece) {
  const int sides = piece.smallkind == PastimePiece::JJK_SK_CHUANG ? 4 : 3;
  const int first = Random::range(0, 3);
  findNoWay();
  for (int i = 0; i < sides; ++i) {
    const Vec2 cell = piece.standpointarray[(first + i) % sides];
    if (!ways::isCutOff(cell, piece) && findsWayTo(cell, piece)) return;
  }
}

// The place in front of the piece is kept free for its user, so no search leads onto it. The path goes to a cell beside
// it and ends with a single step.
void People::walkToPlaceAt(const JiaJu& piece) {
  using namespace ways;
  static constexpr Vec2 sides[] = {{1, 0}, {-1, 0}, {0, 1}, {0, -1}};
  const Vec2 place = piece.standpointarray[piece.fx];
  const bool isKeptFree = piece.pastime.needsPlaceInFront();
  findNoWay();
  if (upperLayerAt(place) != upperLayerAt(cellOfActor(piece)) || (!isKeptFree && isCutOff(place, piece))) return;
  const int first = Random::range(0, 4);
  for (int i = 0; i < 4; ++i) {
    const Vec2 cell = place + sides[(first + i) % 4];
    const int x = toInt(cell.x), y = toInt(cell.y);
    if (PathSearchInfo::AStarHaveFeng(toInt(place.x), toInt(place.y), x, y, upperLayerAt(cell))) continue;
    if (!PMap::haveX(piece, x, y) && findsWayTo(cell, piece)) return path.add(place);
  }
}

// ---- where a person is

bool People::onRoad() const { return CellData::isRoad(cellx, celly); }

bool People::inlastpathpoint() {
  if (path.empty() || !isAt(path.last())) return false;
  path.clear();
  return true;
}

bool People::gezizhongxin() const {
  const Vec3 off = node->position() - getpos45by90();
  return std::hypot(off.x, off.y) < v;
}

bool People::canyidong() const { return nowevent && nowevent->eid == CTEvent::EID_ZHAOHU; }

// ---- in which direction a person looks

// Turns somebody towards another actor. Returns false if that one stands in neither the same column nor the same row.
static bool turnsAlongGrid(Role& who, const Role& other) {
  if (other.cellx == who.cellx)
    who.direct = other.celly < who.celly ? Role::minusY : Role::plusY;
  else if (other.celly == who.celly)
    who.direct = other.cellx < who.cellx ? Role::minusX : Role::plusX;
  return other.cellx == who.cellx || other.celly == who.celly;
}

void People::setDirectByPeople(const People& person) { turnsAlongGrid(*this, person); }

void People::setDirectByJiaJu(const JiaJu& piece) {
  // The direction in which to look, for each stand point of a piece of two cells. The piece lies along x or along y.
  static constexpr std::array twogedirect13 = {plusX, minusX, plusY, minusY, plusY, minusY};
  static constexpr std::array twogedirect24 = {plusY, minusY, plusX, minusX, plusX, minusX};
  const bool inLine = turnsAlongGrid(*this, piece);
  if (piece.cellw == 2 || piece.cellh == 2) {
    const auto& directions = isTurned(piece.fx) ? twogedirect13 : twogedirect24;
    const int point = piece.standpointarray.indexOf(cellOfActor(*this));
    if (point >= 0 && point < std::min(piece.standpointarraylenght, int(directions.size()))) {
      direct = directions[size_t(point)];
      return;
    }
  }
  if (!inLine && piece.bigkind == JiaJu::JJK_ZHUOZI && piece.tabledechair) setDirectByJiaJu(*piece.tabledechair);
}

void People::setDirectByJiaJu2(const JiaJu& piece) {
  const Vec2 way = cellOfActor(piece) * CellData::CELLW - getPosition1();
  setDirect(getDirectByJiao(getJiao(way.x, way.y)));
}

}  // namespace game
