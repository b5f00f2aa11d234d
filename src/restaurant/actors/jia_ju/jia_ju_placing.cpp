// Moving a piece: while the player rearranges the room, and when the room grows.
#include "defs/rules/furniture_traits.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/rules/room_plan.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/map_layer.h"

namespace game {

void JiaJu::standOn(int cellX, int cellY) {
  putOnCell(cellX, cellY);
  visible = true;
  aida();
  resetstandpoint();
  footprint.huaX();
  backupcell();
}

// The facing of a tile isn't written, because a tile looks the same from all sides.
void JiaJu::noteInRecord() const {
  if (!jjbean) return;
  jjbean->useType = RoomPlan::floor(upflag);
  jjbean->tileX = byte(cellx);
  jjbean->tileY = byte(celly);
  if (bigkind != JJK_DIBAN) jjbean->direct = byte(fx);
}

void JiaJu::backupsk() {
  skbackup = smallkind;
  jjbeanbackup = jjbean;
  if (jjbean) usetypebackup = jjbean->useType;
}

void JiaJu::setpingmode(bool flat) {
  if (bigkind == JJK_MEN || bigkind == JJK_LOUTI || isWallPiece()) return;
  agroot->setActive(!flat);
  if (agroot1) agroot1->setActive(!flat && visible && isOnShownFloor());
  for (const Ptr<PaintNode>& marker : footprint.xgezilist) marker->node->setActive(flat);
}

// ---- when the room grows

// Whether the piece moves together with the back wall. What belongs to the front of the house stays.
bool JiaJu::movesWithWall(bool alongX) const {
  switch (bigkind) {
    case JJK_QIANG1:
    case JJK_QIANGSHI1:
    case JJK_NIUDAN:
    case JJK_WAIMAI: return false;
    case JJK_MEN: return upflag && smallkind != balconyDoor;
    case JJK_LANGAN: return fx == (alongX ? upperLeft : upperRight);
    default: return true;
  }
}

static bool standsOnBalcony(const JiaJu& piece) {
  return piece.upflag && PMap::dataArray(piece.cellx, piece.celly).upperLayer() == onBalcony && piece.jjbean &&
         traitsOf(piece.jjbean->type)->staysOnBalcony();
}

// The larger room begins with free cells, so a piece that stays where it is takes its cells again, too.
void JiaJu::kuojian(bool alongX) {
  if (!movesWithWall(alongX)) return footprint.huaX();
  if (!standsOnBalcony(*this)) {
    if (alongX)
      putOnCell(cellx - 1, celly);
    else
      putOnCell(cellx, celly + 1);
  }
  if (jjbean) {
    jjbean->tileX = cellx;
    jjbean->tileY = celly;
  }
  resetstandpoint();
  footprint.huaX();
  backupcell();
  if (bigkind == JJK_CHUFANG && chufangdechushi) chufangdechushi->setPosition1(standpointarray[fx] * CellData::CELLW);
  if (bigkind == JJK_DIBAN) setdibanbian(PMap::dataArray, maplayer->weiqiangbeanindex);
}

}  // namespace game
