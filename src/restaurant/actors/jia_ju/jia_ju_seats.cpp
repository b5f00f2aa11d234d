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

// Whether the sitter is drawn mirrored. On most furniture upstairs that depends on the piece, not on the sitter's
// direction.
static bool mirrorsSitter(const JiaJu& piece, const People& sitter) {
  if (piece.bigkind == JiaJu::JJK_GONGNENG) {
    const int rule = piece.pastime.gongnengmiankind;
    if (rule == PastimeUse::looksAnywhere && piece.pastime.length() == 2)
      return piece.fx == lowerLeft || piece.fx == upperLeft;
    if (rule == PastimeUse::looksToFront) return isTurned(piece.fx);
    if (rule == PastimeUse::looksAtWall) return !isTurned(piece.fx);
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

}  // namespace game
