// Whoever sits or lies on a piece is hidden. Instead, the piece draws a copy of that person between its layers.
#include "restaurant/grid/cell_data.h"
#include "restaurant/scene/map_layer.h"

namespace game {

void JiaJu::luozuo(Ptr<People> person) {
  this->pp = person;
  if (chairdetable) chairdetable->pp = person;
  person->luozuo(cellx, celly, renzuofx.at(size_t(fx)));
  setzuopp(true, person);
  person->visit.gukedeyizi = this;
}

// Lets a girl step onto the piece. A bed is too wide for one step, so she is put onto it at once.
void JiaJu::shangji(Ptr<People> person) {
  this->pp = person;
  person->clearpath();
  const Vec2 seat = seatCell();
  if (smallkind == JJK_SK_CHUANG)
    person->shanto1(int(seat.x), int(seat.y));
  else
    person->path.add(seat);
}

// Whether the sitter is drawn mirrored. On most furniture upstairs that depends on the piece, not on the sitter's
// direction.
static bool mirrorsSitter(const JiaJu& piece, const People& sitter) {
  if (piece.bigkind == JiaJu::JJK_GONGNENG) {
    if (piece.gongnengmiankind == 0 && piece.gongnnengcellh == 2) return piece.fx < 2;
    if (piece.gongnengmiankind == 1) return piece.fx % 2 == 1;
    if (piece.gongnengmiankind == 2) return piece.fx % 2 == 0;
  }
  return Role::fxrotx.at(size_t(sitter.direct)) == 1;
}

void JiaJu::setzuopp(bool seated, Ptr<People> person) {
  if (!initover) return;
  this->pp = person;
  ppbean = seated ? person->ppbean : nullptr;
  if (!renpaintnode) return;  // the girl stands before the piece
  renpaintnode->setLinkData(seated ? person->spaintnode.get() : nullptr);
  renpaintnode->node->setActive(seated);
  if (!seated) {
    renpaintnode->setEmo(People::ownFace);
    return dropFigureGlow();
  }
  renpaintnode->logic(1);
  renpaintnoderot = mirrorsSitter(*this, *person) ? -1 : 1;
  renpaintnode->node->setScale({float(renpaintnoderot), 1, 1});
}

// Shows a girl's arms on a desk that hides the rest of her.
void JiaJu::sethalfpp(bool shown, Ptr<SPaintNode> figure, Ptr<People> person) {
  const bool isBeforeDesk = smallkind == JJK_SK_PC && (fx == 0 || fx == 3);
  if (!halfrenpaintnode || isBeforeDesk) return;
  halfpp = person;
  if (figure) figure->setHalfData(person ? halfrenpaintnode.get() : nullptr);
  if (!person) halfrenpaintnode->playAction(STA_STAND, true, 0);

  const Vec2 at = xdstandpointarray[gongnengjiarenflag ? 3 : fx] * CellData::CELLW;
  const bool mirrored = gongnengjiarenflag ? fx == 1 : fx % 2 == 0;
  halfrenpaintnode->node->setPosition(xiuzheng(at.x, at.y));
  halfrenpaintnode->node->setScale({mirrored ? -1.f : 1.f, 1, 1});
  halfrenpaintnode->node->setActive(shown);
  if (shown) halfrenpaintnode->logic(0);
}

}  // namespace game
