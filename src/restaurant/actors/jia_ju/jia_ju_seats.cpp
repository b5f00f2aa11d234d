// Whoever sits or lies on a piece is hidden, and the piece draws a copy of her between its layers.
#include "restaurant/grid/cell_data.h"
#include "restaurant/scene/map_layer.h"

namespace game {

void JiaJu::luozuo(Ptr<People> pp) {
  this->pp = pp;
  if (chairdetable) chairdetable->pp = pp;
  pp->luozuo(cellx, celly, renzuofx.at(size_t(fx)));
  setzuopp(true, pp);
  pp->gukedeyizi = this;
}

// She steps onto it; a bed is too wide for that.
void JiaJu::shangji(Ptr<People> pp) {
  this->pp = pp;
  pp->clearpath();
  const Vec2 seat = seatCell();
  if (smallkind == JJK_SK_CHUANG)
    pp->shanto1(int(seat.x), int(seat.y));
  else
    pp->path.add(seat);
}

// Upstairs most pieces decide it for her.
static bool mirrorsSitter(const JiaJu& piece, const People& sitter) {
  if (piece.bigkind == JiaJu::JJK_GONGNENG) {
    if (piece.gongnengmiankind == 0 && piece.gongnnengcellh == 2) return piece.fx < 2;
    if (piece.gongnengmiankind == 1) return piece.fx % 2 == 1;
    if (piece.gongnengmiankind == 2) return piece.fx % 2 == 0;
  }
  return Role::fxrotx.at(size_t(sitter.direct)) == 1;
}

void JiaJu::setzuopp(bool v, Ptr<People> pp) {
  if (!initover) return;
  this->pp = pp;
  ppbean = v ? pp->ppbean : nullptr;
  if (!renpaintnode) return;  // she stands before it
  renpaintnode->setLinkData(v ? pp->spaintnode.get() : nullptr);
  renpaintnode->node->setActive(v);
  if (!v) {
    renpaintnode->setEmo(People::ownFace);
    return dropFigureGlow();
  }
  renpaintnode->logic(1);
  renpaintnoderot = mirrorsSitter(*this, *pp) ? -1 : 1;
  renpaintnode->node->setScale({float(renpaintnoderot), 1, 1});
}

// Her arms, which lie on a desk that hides the rest of her.
void JiaJu::sethalfpp(bool v, Ptr<SPaintNode> ragdata, Ptr<People> pp) {
  const bool isBeforeDesk = smallkind == JJK_SK_PC && (fx == 0 || fx == 3);
  if (!halfrenpaintnode || isBeforeDesk) return;
  halfpp = pp;
  if (ragdata) ragdata->setHalfData(pp ? halfrenpaintnode.get() : nullptr);
  if (!pp) halfrenpaintnode->playAction(STA_STAND, true, 0);

  const Vec2 at = xdstandpointarray[gongnengjiarenflag ? 3 : fx] * CellData::CELLW;
  const bool mirrored = gongnengjiarenflag ? fx == 1 : fx % 2 == 0;
  halfrenpaintnode->node->setPosition(xiuzheng(at.x, at.y));
  halfrenpaintnode->node->setScale({mirrored ? -1.f : 1.f, 1, 1});
  halfrenpaintnode->node->setActive(v);
  if (v) halfrenpaintnode->logic(0);
}

}  // namespace game
