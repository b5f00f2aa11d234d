// Puts up more pieces like the one in the player's hand: the next one beside it, or a whole floor or wall.
#include "defs/rows/furniture.h"
#include "model/rules/room_plan.h"
#include "restaurant/decoration/jj_config_node.h"

namespace game {

// ---- the next place

static Vec3 placeFacing(int x, int y, int facing) { return {float(x), float(y), float(facing)}; }

// Goes up the left wall, down the right one, and begins again.
static Vec3 placeOnBackWalls(const CellArea& room, int x, int y, int facing) {
  if (facing == upperLeft && y > room.back) return placeFacing(room.left, room.back + 1, upperRight);
  if (facing != upperLeft && x > room.right) return placeFacing(room.left - 1, room.front, upperLeft);
  return placeFacing(x, y, facing);
}

Vec2 JJConfigNode::getFloorNextPos(int cellx, int celly, bool upflag) {
  const CellArea room = CellData::plan().room(RoomPlan::floor(upflag));
  if (cellx < room.right) return {float(cellx + 1), float(celly)};
  return {float(cellx), float(celly < room.back ? celly + 1 : celly)};
}

Vec3 JJConfigNode::getWallNextPos(int cellx, int celly, bool upflag) const {
  constexpr int doorWidth = RoomPlan::doorWidth;
  const CellArea room = CellData::plan().room(RoomPlan::floor(upflag));
  const int facing = nowjj->fx;
  if (isAtTheBack(facing)) {
    Vec3 next = placeOnBackWalls(room, cellx + (facing == upperRight), celly + (facing == upperLeft), facing);
    if (upflag && next.z == float(upperRight) && toInt(next.x) == CellData::uproommenx) next.x += doorWidth;
    return next;
  }
  if (upflag) return placeFacing(cellx, celly, facing);
  if (facing == lowerLeft)
    return cellx < room.right ? placeFacing(cellx + 1, celly, lowerLeft)
                              : placeFacing(room.right + 1, room.front, lowerRight);
  const int y = celly + 1 + (celly + 1 == CellData::roommeny ? doorWidth : 0);
  return y <= room.back ? placeFacing(cellx, y, lowerRight) : placeFacing(room.left, room.front - 1, lowerLeft);
}

Vec3 JJConfigNode::getJJNextPos(int cellx, int celly) const {
  const JiaJu& piece = *nowjj;
  const int facing = piece.fx;
  const Vec3 here = placeFacing(cellx, celly, facing);
  const auto alongWalls = [&](int facingOnRightWall) {
    const CellArea room = CellData::plan().room(RoomPlan::floor(piece.upflag));
    if (facing == upperLeft) return placeOnBackWalls(room, cellx, celly + piece.cellh, facing);
    return facing == facingOnRightWall ? placeOnBackWalls(room, cellx + piece.cellw, celly, facing) : here;
  };
  if (piece.bigkind == JiaJu::JJK_QIANGSHI || piece.bigkind == JiaJu::JJK_QIANGSHI1) return alongWalls(upperRight);
  if (piece.pastime.standsAtWall()) return piece.upflag ? alongWalls(lowerLeft) : here;
  if (piece.bigkind == JiaJu::JJK_WAIMAI) return celly < CellData::roomnowendy ? here + Vec3{0, 2, 0} : here;
  const CellArea floor = CellData::plan().withBalcony(RoomPlan::floor(piece.upflag));
  if (cellx + 2 * piece.cellw - 1 <= floor.right) return placeFacing(cellx + piece.cellw, celly, facing);
  if (celly + 2 * piece.cellh - 1 <= floor.back) return placeFacing(cellx, celly + piece.cellh, facing);
  return here;
}

// ---- placing. Pieces from the player's warehouse are used before any from the shop

void JJConfigNode::addnext() {
  if (!nowjj) return;
  setPositionToCellCenter2();
  const JiaJu& piece = *nowjj;
  const int type = piece.jjbean->type, id = piece.jjbean->id;
  const bool isTile = piece.bigkind == JiaJu::JJK_DIBAN;
  const bool goesOnAnyway = isTile || isWall(piece);
  Vec3 next;
  if (isWall(piece)) {
    next = getWallNextPos(piece.cellx, piece.celly, piece.upflag);
  } else if (isTile) {
    next = getFloorNextPos(piece.cellx, piece.celly, piece.upflag);
    next.z = piece.jjbean->direct;
  } else {
    next = getJJNextPos(piece.cellx, piece.celly);
  }
  const bool stands = gou(true);
  if (goesOnAnyway || (stands && type != F_MonthCardDef::type && type != F_FunctionDef::type))
    maplayer->arranging.addjiajufromshop(type, id, toInt(next.x), toInt(next.y), toInt(next.z), /*movescreenflag=*/true,
                                         /*byHand=*/true);
  if (nowjj) drop();
}

void JJConfigNode::addall() {
  if (!nowjj || !(isWall(*nowjj) || nowjj->bigkind == JiaJu::JJK_DIBAN)) return;
  const Ref<StorageFurniture> design = nowjj->jjbean->copy();
  const bool upflag = nowjj->upflag, ofWalls = isWall(*nowjj);
  const CellArea room = CellData::plan().room(RoomPlan::floor(upflag));
  const auto cover = [&](int x, int y) {
    const JiaJu* slot = ofWalls ? maplayer->getwallbycellxy(x, y, upflag) : maplayer->getfloorbycellxy(x, y, upflag);
    if (!slot || (slot->jjbean && slot->jjbean->id == design->id)) return;
    maplayer->arranging.addjiajufromshop(design->type, design->id, x, y, design->direct, false, ofWalls);
    gou(false);
  };
  asBatch([&] {
    putDownOrReturn();
    if (ofWalls) {
      for (int y = room.front; y <= room.back; ++y) cover(room.left - 1, y);
      for (int x = room.left; x <= room.right; ++x) cover(x, room.back + 1);
      return;
    }
    for (int x = room.left; x <= room.right; ++x)
      for (int y = room.front; y <= room.back; ++y) cover(x, y);
  });
  maplayer->camera.movescreentomid(upflag);
  hide();
}

}  // namespace game
