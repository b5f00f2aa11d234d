// Sitting down and getting up, carrying a dish, and using the furniture upstairs.
#include "restaurant/scene/map_layer.h"

namespace game {

// ---- seats. The piece of furniture draws the person meanwhile.

void People::luozuo(int cellx, int celly, int direction) {
  putOnCell(cellx, celly);
  sitflag = true;
  nameroot->setActive(false);
  setActive(false);
  setDirect(direction);
  setSta(STA_ZUO);
}

void People::shangji(Ptr<JiaJu> piece, int direction) {
  jiarenjiaju = piece;
  sitflag = true;
  nameroot->setActive(false);
  setActive(false);
  setDirect(direction);
}

void People::qishen(int cellx, int celly, Ptr<JiaJu>, Ptr<JiaJu>) {
  if (cellx != this->cellx || celly != this->celly) putOnCell(cellx, celly);
  sitflag = false;
  if (laifangpaovisible) nameroot->setActive(true);
  setActive(true);
  setSta(STA_STAND);
}

// ---- carrying a dish

void People::setDuan(int dishId, bool carries) {
  duanflag = carries;
  spaintnode->setcai(carries ? dishId : -1);
  if (!carries && pickingUp) stop(pickingUp);
}

void People::setDuanAction(Ptr<JiaJu>, int action, int dishId) {
  constexpr double reaching = 0.8;  // seconds until the dish is in her hand
  if (action != STA_GETCAI || !maplayer->loadingover) return;
  if (pickingUp) stop(pickingUp);
  pickingUp = after(this, reaching, [this, dishId] { setDuan(dishId, true); });
}

// ---- pastimes

namespace pastime {

enum Smoke { asItIs, on, off };  // the effect on the piece: a screen, steam, or notes
struct Poses {
  int begin;
  Smoke atBegin;
  int end;
  Smoke atEnd;
};

constexpr Poses byDesign[] = {
    {People::STA_PAOJI0, asItIs, People::STA_PAOJI2, asItIs},
    {People::STA_CAITAI0, on, People::STA_CAITAI2, on},
    {People::STA_TIAOJI0, on, People::STA_TIAOJI2, off},
    {People::STA_READ0, on, People::STA_READ2, on},
    {People::STA_CAFF0, asItIs, People::STA_CAFF2, asItIs},
    {People::STA_JITA0, on, People::STA_JITA2, on},
    {People::STA_PC0, on, People::STA_PC2, off},
    {People::STA_ANYI0, asItIs, People::STA_ANYI2, asItIs},
    {People::STA_SHAFA0, on, People::STA_SHAFA2, on},  // the sofa
    {People::STA_SHAFA0, on, People::STA_SHAFA2, on},  // and the easy chair
    {People::STA_CHUANG0, asItIs, People::STA_CHUANG2, asItIs},
    {People::STA_CHIGUI, off, People::STA_STAND, asItIs},
    {People::STA_HEGUI, on, People::STA_STAND, asItIs},
    {People::STA_TV0, asItIs, People::STA_TV2, asItIs},
    {People::STA_JIEJI0, asItIs, People::STA_JIEJI2, off},
};

const Poses* at(const JiaJu& piece) {
  return size_t(piece.smallkind) < std::size(byDesign) ? &byDesign[piece.smallkind] : nullptr;
}

}  // namespace pastime

void People::setwansta(Ptr<JiaJu> piece) {
  wanjj = piece;
  delay = 0;
  const pastime::Poses* poses = pastime::at(*piece);
  if (!poses) return;
  setSta(poses->begin);
  if (poses->atBegin != pastime::asItIs) piece->pastime.setyanvisible(poses->atBegin == pastime::on);
  // So that the two halves of her figure fit together.
  if (piece->smallkind == PastimePiece::JJK_SK_CAFF) putOnCell(cellx, celly);
  piece->pastime.setInUse(true, *this);
}

void People::setwanendsta(Ptr<JiaJu> piece) {
  delay = 0;
  const pastime::Poses* poses = pastime::at(*piece);
  setSta(poses ? poses->end : STA_STAND);
  if (poses && poses->atEnd != pastime::asItIs) piece->pastime.setyanvisible(poses->atEnd == pastime::on);
  if (piece->smallkind == PastimePiece::JJK_SK_ANYI) piece->pastime.setdou(false);
}

}  // namespace game
