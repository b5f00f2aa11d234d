/*
 * Places a girl on a piece of furniture and moves or hides the piece's parts while she uses it.
 * getgongnengkind has to run first, because the stand points, the seat and the half figure depend
 * on the values it copies from the design. Seats are then read from the stand points stored in the
 * piece, so those must be filled before a girl is seated. setInUse switches loose parts and the
 * half figure together, and stepPastime keeps faces, shaking and bubbles going in each tick.
 */
#include "restaurant/actors/jia_ju/pastime_piece.h"

#include "defs/rows/furniture.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/grid/cell_data.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/map_layer.h"

namespace game {

// Until this has run, length() is 0, which standPointsOfUse treats like a longer piece and
// seatCell like a piece of one cell.
void PastimePiece::getgongnengkind(int smallkind) {
  const PastimeUse use = PastimeUse::of(smallkind);
  gongnengjiarenflag = use.carriesGirl;
  gongnengmiankind = use.facingRule;
  gongnengpaintceng = use.layers;
  gongnnengcellh = use.length;
}

// A type other than F_SecondFloor gives null, so callers have to expect a piece without an event.
Ref<Furniture_EventBean> PastimePiece::geteventbean(byte type, int id) {
  const Ref<FurnitureDefBean> design = type == F_SecondFloor::type ? rowById(F_SecondFloor::datas, id) : nullptr;
  return design ? rowById(Furniture_EventDef::datas, design->eventId) : nullptr;
}

// ---- where the girl is

// A piece of one cell has a stand point for each facing. The last one of a longer piece is its seat.
List<Vec2> PastimePiece::standPointsOfUse() const {
  // For one cell, fx picks the entry. With looksToFront and the girl not drawn on the piece, fx 1
  // gives {0, 1}, so a piece on cell (5, 7) is used from (5, 8).
  const int fx = piece.fx;
  if (length() == 1) {
    if (gongnengmiankind == PastimeUse::looksToFront && gongnengjiarenflag) return {{1, 0}, {0, -1}, {1, 0}, {0, -1}};
    if (gongnengmiankind == PastimeUse::looksToFront) return {{-1, 0}, {0, 1}, {-1, 0}, {0, 1}};
    if (gongnengmiankind == PastimeUse::looksAnywhere && !gongnengjiarenflag) return {{0, -1}, {-1, 0}, {0, 1}, {1, 0}};
    return {{0, -1}, {1, 0}, {0, 1}, {-1, 0}};
  }
  // A bed has six entries instead of four, and seatCell takes the last: a turned bed on (4, 6) has
  // its seat at (5, 7).
  if (piece.smallkind == JJK_SK_CHUANG) {
    if (isTurned(fx)) return {{1, -1}, {2, 0}, {2, 1}, {1, 0}, {1, 2}, {1, 1}};
    return {{-1, 0}, {0, -1}, {1, -1}, {0, 0}, {2, 0}, {0, 0}};
  }
  // These two facings are tested first, since the general lists below would otherwise take them.
  if (gongnengmiankind == PastimeUse::looksAnywhere && fx == upperLeft) return {{0, -1}, {-1, 0}, {0, 1}, {0, 0}};
  if (gongnengmiankind == PastimeUse::looksAnywhere && fx == upperRight) return {{-1, 1}, {0, 2}, {1, 1}, {0, 1}};
  if (isTurned(fx)) return {{1, -1}, {2, 0}, {1, 1}, {1, 0}};
  return {{-1, 0}, {0, -1}, {1, 0}, {0, 0}};
}

Vec2 PastimePiece::seatCell() const { return length() == 2 ? piece.standpointarray.last() : cellOfActor(piece); }

// The seat is a cell of the grid, so the piece's own cell is subtracted to get an offset for the
// picture. backuppos follows the move because shiftParts shakes the figure around its saved
// position.
void PastimePiece::seatFigure() {
  if (!piece.renpaintnode) return;
  const Vec2 seat = (seatCell() - cellOfActor(piece)) * CellData::CELLW;
  piece.renpaintnode->node->setPosition(JiaJu::xiuzheng(seat.x, seat.y));
  piece.renpaintnode->backuppos();
}

// A bed is too wide for one step, so the girl is put onto it at once.
void PastimePiece::shangji(Ptr<People> person) {
  piece.pp = person;
  // Old steps must go first, or she would walk them before stepping onto the seat.
  person->clearpath();
  const Vec2 seat = seatCell();
  if (piece.smallkind == JJK_SK_CHUANG)
    person->shanto1(int(seat.x), int(seat.y));
  else
    person->path.add(seat);
}

// A null person ends the use: the figure is unhooked from the half picture, which goes back to
// standing.
void PastimePiece::sethalfpp(bool shown, Ptr<SPaintNode> figure, Ptr<People> person) {
  const int fx = piece.fx;
  const bool isBeforeDesk = piece.smallkind == JJK_SK_PC && (fx == lowerLeft || fx == lowerRight);
  if (!halfrenpaintnode || isBeforeDesk) return;
  halfpp = person;
  if (figure) figure->setHalfData(person ? halfrenpaintnode.get() : nullptr);
  if (!person) halfrenpaintnode->playAction(Role::STA_STAND, true, 0);

  const Vec2 at = piece.xdstandpointarray[gongnengjiarenflag ? seatOfLongPiece : fx] * CellData::CELLW;
  const bool mirrored = gongnengjiarenflag ? fx == upperLeft : !isTurned(fx);
  halfrenpaintnode->node->setPosition(JiaJu::xiuzheng(at.x, at.y));
  halfrenpaintnode->node->setScale({mirrored ? -1.f : 1.f, 1, 1});
  halfrenpaintnode->node->setActive(shown);
  // exMove skips this picture while it is hidden, so a step of no length brings it up to date at
  // once.
  if (shown) halfrenpaintnode->logic(0);
}

// ---- the piece meanwhile

void PastimePiece::stepPastime() {
  if (Bubble::isShown(piece.renpaintnode)) piece.renpaintnode->setLinkEmo();
  if (piece.maplayer->arranging.configflag) return;
  // The counter runs only while the piece is in use and shaking. With an offset of 0.5, tick 2
  // shifts by -0.5, tick 4 by 0.5, and odd ticks change nothing.
  if (piece.isInUse() && douflag && ++doudelay % 2 == 0) shiftParts(doudelay % 4 == 0 ? douoffx : -douoffx);
  piece.bqpaologic();
}

void PastimePiece::setdou(bool shakes) {
  // A repeated call must not restart the counter. Stopping puts the parts back, as they may be off
  // their places just then.
  if (shakes == douflag) return;
  douflag = shakes;
  doudelay = 0;
  douoffx = 0.5f;
  if (!shakes) shiftParts(0);
}

void PastimePiece::shiftParts(float dx) {
  // Counting from the saved position, not the present one, keeps the shifts from adding up.
  const auto shift = [&](const auto& part) { part->node->setPosition(part->paintnodebackposbackup + Vec3{dx, 0, 0}); };
  for (const auto& part : piece.paintnodearray) shift(part);
  for (const auto& part : piece.guanglist) shift(part);
  for (const auto& part : piece.sguanglist) shift(part);
  if (piece.renpaintnode) shift(piece.renpaintnode);
}

void PastimePiece::setyanvisible(bool shown) {
  struct Places {
    int design;
    Vec2 plain, mirrored;
  };
  static constexpr Places screens[] = {{JJK_SK_TIAOJI, {81, 114}, {-21, 84}},
                                       {JJK_SK_PC, {65, 131}, {-6, 101}},
                                       {JJK_SK_TV, {85, 103}, {-24, 74}},
                                       {JJK_SK_JIEJI, {-1, 70}, {-5, 69}}};
  if (!piece.initover || !piece.yanpaintnode) return;
  const bool isUpstairs = piece.bigkind == JiaJu::JJK_GONGNENG;
  const Places* screen = isUpstairs ? std::ranges::find(screens, piece.smallkind, &Places::design) : nullptr;
  // The computer's screen cannot be seen from behind, so these facings hide it even when shown is
  // true.
  const bool facesAway = screen && piece.smallkind == JJK_SK_PC && (piece.fx == upperLeft || piece.fx == upperRight);
  Node& effect = *piece.yanpaintnode->node;
  effect.setActive(shown && !facesAway);
  if (!screen) return;
  effect.setPosition(isTurned(piece.fx) ? screen->mirrored : screen->plain);
  effect.setScale({isTurned(piece.fx) ? -1.f : 1.f, 1, 1});
}

// The figure is passed on release too, as sethalfpp needs it to unhook the half picture.
void PastimePiece::setInUse(bool inUse, People& girl) {
  setjitavisible(!inUse);
  setshubiao(!inUse);
  sethalfpp(inUse, girl.spaintnode, inUse ? &girl : nullptr);
}

void PastimePiece::setjitavisible(bool shown) {
  if (piece.bigkind == JiaJu::JJK_GONGNENG && piece.smallkind == JJK_SK_JITA)
    piece.paintnodearray[1]->node->setActive(shown);
}

// These are the facings for which sethalfpp does nothing, so a computer either loses this layer or
// shows the half figure, not both.
void PastimePiece::setshubiao(bool shown) {
  if (piece.bigkind == JiaJu::JJK_GONGNENG && piece.smallkind == JJK_SK_PC &&
      (piece.fx == lowerLeft || piece.fx == lowerRight))
    piece.paintnodearray[1]->node->setActive(shown);
}

}  // namespace game
