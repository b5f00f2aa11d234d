// Where each kind of piece may be dragged. What belongs to a wall slides along it, and turns at the corner.
#include <optional>

#include "defs/rules/furniture_traits.h"
#include "model/rules/room_plan.h"
#include "restaurant/decoration/jj_config_node.h"
#include "restaurant/scene/actor_lists.h"

namespace game {

// All in cells.
namespace drag_bounds {

constexpr float W = CellData::CELLW;

struct Box {
  Vec2 least, most;

  // Returns the nearest position inside the box. If a piece is larger than the room, the upper bound wins.
  Vec2 clamp(Vec2 pos90) const {
    return {std::min(std::max(pos90.x, least.x * W), most.x * W), std::min(std::max(pos90.y, least.y * W), most.y * W)};
  }
};

Box boxOf(const CellArea& area, int width = 1, int length = 1) {
  return {{float(area.left), float(area.front)}, {float(area.right + 1 - width), float(area.back + 1 - length)}};
}

// A line along a wall. If the player pushes a piece past the corner, it goes on along the next wall.
struct Rail {
  Vec2 corner, otherEnd;
  int nextFacing;
  Vec2 afterTurn;

  Box box() const {
    return {{std::min(corner.x, otherEnd.x), std::min(corner.y, otherEnd.y)},
            {std::max(corner.x, otherEnd.x), std::max(corner.y, otherEnd.y)}};
  }
  bool isPastCorner(Vec2 pos90) const {
    const Vec2 outwards = corner - otherEnd, beyond = pos90 - corner * W;
    return outwards.x * beyond.x + outwards.y * beyond.y > 0;
  }
};

std::optional<Rail> railOfWall(const Box& room, int facing, bool hasFront) {
  constexpr float over = 0.4f;
  const auto [bx, by] = room.least;
  const auto [ex, ey] = room.most;
  const Vec2 backOfLeft{bx - 1, ey + over}, backOfRight{bx - over, ey + 1};
  const Vec2 frontOfLeft{ex + over, by - 1}, frontOfRight{ex + 1, by - over};
  if (facing == upperLeft) return Rail{backOfLeft, {bx - 1, by - over}, upperRight, backOfRight};
  if (facing == upperRight) return Rail{backOfRight, {ex + over, ey + 1}, upperLeft, backOfLeft};
  if (!hasFront) return std::nullopt;
  if (facing == lowerLeft) return Rail{frontOfLeft, {bx - over, by - 1}, lowerRight, frontOfRight};
  return Rail{frontOfRight, {ex + 1, ey + over}, lowerLeft, frontOfLeft};
}

std::optional<Rail> railOfOrnament(const Box& room, int facing) {
  const auto [bx, by] = room.least;
  const auto [ex, ey] = room.most;
  if (facing == upperLeft) return Rail{{bx - 1, ey + 0.5f}, {bx - 1, by}, upperRight, {bx, ey + 1}};
  if (facing == upperRight) return Rail{{bx - 0.5f, ey + 1}, {ex, ey + 1}, upperLeft, {bx - 1, ey + 0.5f}};
  return std::nullopt;
}

std::optional<Rail> railOfPastime(const Box& room, int facing, int length) {
  const auto [bx, by] = room.least;
  const auto [ex, ey] = room.most;
  const float row = ey + 1 - float(length);
  if (facing == lowerLeft) return Rail{{bx - 0.5f, row}, {ex, row}, upperLeft, {bx - 1, ey + 1}};
  if (facing == upperLeft) return Rail{{bx, ey + 0.5f}, {bx, by}, lowerLeft, {bx, ey + 1}};
  return std::nullopt;
}

std::optional<Rail> railOf(const JiaJu& piece, int facing) {
  const auto room = [](bool upflag) { return boxOf(CellData::plan().room(RoomPlan::floor(upflag))); };
  if (JJConfigNode::isWall(piece)) return railOfWall(room(piece.upflag), facing, !piece.upflag);
  if (piece.bigkind == JiaJu::JJK_QIANGSHI) return railOfOrnament(room(piece.upflag), facing);
  if (piece.bigkind == JiaJu::JJK_QIANGSHI1 && !isAtTheBack(facing)) return railOfWall(room(false), facing, true);
  if (piece.pastime.standsAtWall()) return railOfPastime(room(true), facing, piece.pastime.length());
  return std::nullopt;
}

// The cell of the piece's user must lie on the floor, too.
Box boxOfPastime(const JiaJu& piece) {
  const CellArea floor = CellData::plan().withBalcony(RoomPlan::floor(true));
  if (!piece.footprint.keepsUsersCell()) return boxOf(floor, piece.cellw, piece.cellh);
  const Vec2 user = piece.xdstandpointarray[piece.fx];
  const Box cells = boxOf(floor);
  return {cells.least - Vec2{user.x, 0}, cells.most - Vec2{0, user.y}};
}

std::optional<Box> boxOf(const JiaJu& piece, int counters) {
  using enum FurnitureTraits::Place;
  if (piece.bigkind == JiaJu::JJK_GONGNENG)
    return piece.pastime.standsAtWall() ? std::nullopt : std::optional(boxOfPastime(piece));
  const RoomPlan plan = CellData::plan();
  const byte floor = RoomPlan::floor(piece.upflag);
  switch (traitsOf(piece.jjbean->type)->place) {
    case standing:
    case carpet:
    case screen: return boxOf(plan.withBalcony(floor), piece.cellw, piece.cellh);
    case tile: return boxOf(plan.room(floor));
    case counter: return boxOf(RoomPlan::counters(counters), 1, 0);
    default: return std::nullopt;
  }
}

int facingTowards(const JiaJu& chair, const JiaJu& table) {
  const auto way = std::ranges::find(MapLayer::chairvstable, cellOfActor(table) - cellOfActor(chair));
  return int(way - MapLayer::chairvstable.begin()) % 4;
}

}  // namespace drag_bounds

void JJConfigNode::checkborder(Vec2 pos90) {
  using namespace drag_bounds;
  if (const auto rail = railOf(*nowjj, fx)) {
    if (!rail->isPastCorner(pos90)) autofxflag = true;
    pos90 = rail->box().clamp(pos90);
    if (autofxflag && getdis(pos90, rail->corner.x * W, rail->corner.y * W) < 1) {
      autofxflag = false;  // set twice, because `setfangxiang` may call this function again
      setfangxiang(rail->nextFacing);
      autofxflag = false;
      pos90 = rail->afterTurn * W;
      if (isWall(*nowjj) || nowjj->bigkind == JiaJu::JJK_QIANGSHI1) nowjj->dp = depthOfWall(fx);
    }
  } else if (const auto box = boxOf(*nowjj, maplayer->waimainum)) {
    pos90 = box->clamp(pos90);
  }
  setPosition2(pos90);
  follow();
  if (nowjj->upflag) return;
  faceTable();
  turnChairRound();
}

void JJConfigNode::checkborderend(Vec2& pos90) const {
  if (nowjj->bigkind != JiaJu::JJK_QIANGSHI) return;
  const CellArea room = CellData::plan().room(RoomPlan::floor(nowjj->upflag));
  if (fx == upperLeft) pos90 = drag_bounds::boxOf({room.left - 1, room.left - 1, room.front, room.back}).clamp(pos90);
  if (fx == upperRight)
    pos90 = drag_bounds::boxOf({room.left, room.right, room.back + 1, room.back + 1}, nowjj->cellw).clamp(pos90);
}

// ---- chairs and tables find each other

void JJConfigNode::faceTable() {
  const JiaJu* table = nowjj->bigkind == JiaJu::JJK_YIZI ? maplayer->getzhuozibyyizi(*nowjj) : nullptr;
  if (!table) return;
  if (const int facing = drag_bounds::facingTowards(*nowjj, *table); facing != nowjj->fx) setfangxiang(facing);
}

void JJConfigNode::turnChairRound() {
  JiaJu* chair = nowjj->bigkind == JiaJu::JJK_ZHUOZI ? maplayer->getyizibyzhuozi(*nowjj) : nullptr;
  if (!chair) return;
  chair->setfangxiang(drag_bounds::facingTowards(*chair, *nowjj));
  chair->resetstandpoint();
  chair->jjbean->direct = byte(chair->fx);
}

// While the player holds a chair next to a table that lacks one, or the other way round, hides the warnings of both.
void JJConfigNode::hidePartnerWarnings(bool fits) {
  JiaJu* partner = nullptr;
  if (fits && !nowjj->upflag) {
    if (nowjj->bigkind == JiaJu::JJK_YIZI) partner = maplayer->getzhuozibyyizi(*nowjj);
    if (nowjj->bigkind == JiaJu::JJK_ZHUOZI) partner = maplayer->getyizibyzhuozi(*nowjj);
  }
  if (partner == partner_) return;
  gantanhaotest();
  for (JiaJu* piece : {partner, nowjj.get()})
    if (piece) piece->setgantanhaovisible(false);
  partner_ = partner;
}

}  // namespace game
