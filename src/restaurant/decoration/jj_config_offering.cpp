// Where a new piece is put at first. Most players leave it there, so it must not block anybody's way.
#include <optional>
#include <ranges>

#include "api/teaching.h"
#include "model/rules/room_plan.h"
#include "restaurant/decoration/jj_config_node.h"
#include "restaurant/grid/path_search.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/free_cells.h"

namespace game {

namespace offering {

bool standsInTheWay(const JiaJu& piece) {
  return piece.bigkind != JiaJu::JJK_DITAN && piece.bigkind != JiaJu::JJK_QIANGSHI;
}

// Whether nothing stands beside the piece, except for walls.
bool hasAir(const JiaJu& piece) {
  const CellArea floor = CellData::plan().withBalcony(RoomPlan::floor(piece.upflag));
  for (int x = piece.cellx - 1; x <= piece.cellx + piece.cellw; ++x)
    for (int y = piece.celly - 1; y <= piece.celly + piece.cellh; ++y)
      if (floor.has({x, x, y, y}) && PMap::haveX(piece.upflag, x, y)) return false;
  return true;
}

// Returns the cells that people can reach while the piece stands there, perhaps together with a chair.
Reach waysRound(const JiaJu& piece, std::optional<Vec2> chair = {}) {
  std::vector<CellData> before;
  const auto take = [&](Vec2 place) {
    CellData& cell = PMap::dataArray(toInt(place.x), toInt(place.y));
    before.push_back(cell);
    piece.bigkind == JiaJu::JJK_PINGFENG ? cell.setFengX(piece, 1) : cell.setX(piece);
  };
  for (int x = 0; x < piece.cellw; ++x)
    for (int y = 0; y < piece.cellh; ++y) take(cellOfActor(piece) + Vec2{float(x), float(y)});
  if (piece.footprint.keepsUsersCell()) take(piece.standpointarray[piece.fx]);
  if (chair) take(*chair);
  const Reach ways = PMap::reachOfFloor(piece.upflag);
  for (const CellData& cell : before | std::views::reverse) PMap::dataArray(cell.xindex, cell.yindex) = cell;
  return ways;
}

// Returns all pieces that people can reach without the new one. Tables aren't among them, because they are used from
// the chairs.
List<Ptr<JiaJu>> inReach(const MapLayer& map, const JiaJu& added) {
  const Reach ways = PMap::reachOfFloor(added.upflag);
  return actorsWith(map.jjlist, [&](const JiaJu& piece) {
    return &piece != &added && piece.visible && piece.upflag == added.upflag && piece.bigkind != JiaJu::JJK_ZHUOZI &&
           piece.isReachedBy(ways);
  });
}

// Tries the piece at one place after another.
class Trial {
 public:
  Trial(const MapLayer& map, JiaJu& piece)
      : piece_(piece), facing_(piece.fx), plan_(*map.gameData), used_(inReach(map, piece)) {}

  // Whether the piece can stand there. What hangs on one wall can also be tried on the other.
  bool stands(int x, int y) {
    if (piece_.bigkind != JiaJu::JJK_QIANGSHI) return stands(x, y, facing_);
    return stands(x, y, upperLeft) || stands(x, y, upperRight);
  }
  bool stands(int x, int y, int facing) {
    const StorageFurniture& record = *piece_.jjbean;
    if (!plan_.hasPlaceFor({record.type, record.id, x, y, facing}, RoomPlan::floor(piece_.upflag))) return false;
    if (facing != piece_.fx) piece_.setfangxiang(facing);
    piece_.putOnCell(x, y);
    piece_.resetstandpoint();
    return !piece_.footprint.nowposhaveX();
  }

  // Returns how many pieces people couldn't reach any more, including this one. A table also needs room for its chair.
  int countUnreachable() const {
    if (!standsInTheWay(piece_)) return 0;
    const Reach ways = waysRound(piece_);
    const bool isUsed = !piece_.standpointarray.empty();
    const bool isTable = piece_.bigkind == JiaJu::JJK_ZHUOZI;
    int least = lostBy(ways) + (isUsed && (isTable || !piece_.isReachedBy(ways)));
    for (const Vec2 chair : piece_.standpointarray)
      if (isTable && ways.has(toInt(chair.x), toInt(chair.y)))
        least = std::min(least, lostBy(waysRound(piece_, chair)));
    return least;
  }

  // Whether a chair can stand at this table.
  bool joinsTable(const JiaJu& table) {
    if (table.bigkind != JiaJu::JJK_ZHUOZI || !table.visible || table.tabledechair) return false;
    for (int facing = 0; facing < int(MapLayer::chairvstable.size()); ++facing) {
      const Vec2 cell = cellOfActor(table) - MapLayer::chairvstable[size_t(facing)];
      if (stands(toInt(cell.x), toInt(cell.y), facing) && countUnreachable() == 0) return true;
    }
    return false;
  }

  // Whether a table can stand where this chair looks.
  bool joinsChair(const JiaJu& chair) {
    if (chair.bigkind != JiaJu::JJK_YIZI || !chair.visible || chair.chairdetable || chair.upflag != piece_.upflag)
      return false;
    const Vec2 cell = cellOfActor(chair) + MapLayer::chairvstable[size_t(chair.fx)];
    return stands(toInt(cell.x), toInt(cell.y)) && lostBy(waysRound(piece_)) == 0;
  }

 private:
  int lostBy(const Reach& ways) const {
    return int(std::ranges::count_if(used_.raw(), [&](const Ptr<JiaJu>& piece) { return !piece->isReachedBy(ways); }));
  }

  JiaJu& piece_;
  int facing_;  // the facing that the piece had at first
  RoomPlan plan_;
  List<Ptr<JiaJu>> used_;
};

}  // namespace offering

// Puts a chair at a table that lacks one, a table at a chair that lacks one, and any other piece at the nearest of the
// best places.
void JJConfigNode::findPlace(bool withAir) {
  if (!nowjj) return;
  JiaJu& piece = *nowjj;
  if (Teaching::teachzhishijj || isSlot(piece) || piece.bigkind == JiaJu::JJK_QIANGSHI1 || piece.pastime.standsAtWall())
    return;
  offering::Trial trial(*maplayer, piece);
  struct {
    int x, y, facing, faults = INT_MAX;
  } best{piece.cellx, piece.celly, piece.fx};
  const auto joins = [&](const JiaJu& other) {
    if (piece.bigkind == JiaJu::JJK_YIZI) return trial.joinsTable(other);
    return piece.bigkind == JiaJu::JJK_ZHUOZI && trial.joinsChair(other);
  };
  if (firstActor(maplayer->jjlist, joins)) return;
  nearestCellThat(best.x, best.y, [&](int x, int y) {
    if (!trial.stands(x, y)) return false;
    const bool isCramped = withAir && offering::standsInTheWay(piece) && !offering::hasAir(piece);
    if (isCramped >= best.faults) return false;
    const int faults = 2 * trial.countUnreachable() + isCramped;
    if (faults < best.faults) best = {x, y, piece.fx, faults};
    return faults == 0;
  });
  piece.setfangxiang(best.facing);
  piece.putOnCell(best.x, best.y);
}

}  // namespace game
