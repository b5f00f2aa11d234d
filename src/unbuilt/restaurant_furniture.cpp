/*
 * Covers furniture pieces (JiaJu) and the tile geometry of CObject. A piece gets its Role base
 * from createfrombuffer, then its facing, cell and small kind from initfrombuffer, and these two
 * are the only functions here that change anything. The rest are empty or return fixed results, so
 * dishes, seats, bubbles and painting leave no trace on the piece.
 */
#include "restaurant/actors/c_object.h"
#include "restaurant/actors/jia_ju.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"

namespace game {

// ---- jia_ju.cpp
Ref<Furniture_EventBean> JiaJu::geteventbean(byte type, int id) { return nullptr; }
void JiaJu::setfangxiang(int fx) {}
// Sets up the Role part alone; the cell, small kind and facing come later from initfrombuffer.
void JiaJu::createfrombuffer(MapLayer* mapLayer, Node* target) { Role::create(0, mapLayer, target); }
void JiaJu::initfrombuffer(int x, int y, int k, int sk, int fx, bool upflag) {
  // The parameters hide the fields of the same names, so without this-> these two lines would
  // assign the parameters to themselves. Both fields are set before putOnCell and setsmallkind, so
  // those calls run with the new values.
  this->fx = fx;
  this->upflag = upflag;
  putOnCell(x, y);
  setsmallkind(sk);
  // Needed only for kind JJK_DIBAN. It reads maplayer untested, so the piece must already belong
  // to a layer, and it comes last so that cell and small kind are set first.
  if (k == JJK_DIBAN) setdibanbian(PMap::dataArray, maplayer->weiqiangbeanindex);
}
void JiaJu::skelrepaint() {}
void JiaJu::setSelect(bool s) {}
void JiaJu::setGuang(bool gf) {}
void JiaJu::settan() {}
void JiaJu::settwoceng() {}

// ---- jia_ju_cells.cpp
void JiaJu::resetgongnengstandpoint() {}
// Both standpoint getters return {-1, -1} for any input. Test for it before using the pair as a
// cell index, since a negative index falls outside an array.
Vec2 JiaJu::getstandpoint(Vec2 pppos) const { return {-1, -1}; }
Vec2 JiaJu::getkongstandpoint() const { return {-1, -1}; }
// Both overloads answer false for any point and ignore nw.
bool JiaJu::standpointyoufeng(Vec2 sp, int nw) const { return false; }
bool JiaJu::standpointyoufeng(Vec2 sp0, Vec2 sp, int nw) const { return false; }
void JiaJu::kuojian(bool yibianflag) {}

// ---- jia_ju_theme.cpp
void JiaJu::resetpaint(int k) {}
void JiaJu::resetpaint(int k, CellGrid& dataArray) {}
void JiaJu::resetweiqiang() {}
void JiaJu::painttotex(Node* target, Vec2 midpos) {}

// ---- jia_ju_tick.cpp
bool JiaJu::exMove() { return true; }
void JiaJu::logic() {}
// Takes the flag without storing it, so setting true and then false leaves the piece the same as
// no call.
void JiaJu::setdou(bool f) {}
void JiaJu::setyanvisible(bool v) {}
void JiaJu::setjitavisible(bool v) {}
void JiaJu::setshubiao(bool f) {}
void JiaJu::kaimen() {}
void JiaJu::guanmen() {}
void JiaJu::setskillxg(int k, int exnum) {}

// ---- jia_ju_bubbles.cpp
void JiaJu::setcaipao(bool flag, int cid) {}
void JiaJu::setcombopao(int v, bool b) {}
void JiaJu::setcombopaotime(float waittime) {}
void JiaJu::setshejiaopao(bool f, int hid, int qid, const Ref<Avatar>& touicon, bool iconvisible) {}
void JiaJu::setgantanhaovisible(bool v) {}
void JiaJu::paobao(int id) {}
void JiaJu::paintpao() {}
void JiaJu::onFrame() {}

// ---- jia_ju_stove.cpp
void JiaJu::zuocai(bool flag, bool yanfaflag) {}
void JiaJu::setzuocaipao(bool f, int id) {}
void JiaJu::setzuocaishejiaopao(bool f, int hid, int qid, const Ref<Avatar>& touicon, bool iconvisible) {}

// ---- jia_ju_dishes.cpp
int JiaJu::getcainum() const { return 0; }
// No count is kept: after addcai(5, cid), getcainum still returns 0.
void JiaJu::addcai(int num, int cid) {}
void JiaJu::addcaivnum(int num, int cid) {}
void JiaJu::refreshcai(int cb, int caiid) {}
void JiaJu::youcai(int cid) {}
void JiaJu::wucai(int exindex) {}
void JiaJu::shengcai() {}
float JiaJu::gethaoping() const { return 0; }
void JiaJu::shoushi(bool flag) {}
void JiaJu::zzwucai() {}
void JiaJu::zzreset() {}

// ---- jia_ju_seats.cpp
void JiaJu::luozuo(Ptr<People> pp) {}
// pp is not stored, so sitting down creates no link between person and furniture that would need
// undoing.
void JiaJu::shangji(Ptr<People> pp) {}
void JiaJu::setzuopp(bool v, Ptr<People> pp) {}
void JiaJu::sethalfpp(bool v, Ptr<SPaintNode> ragdata, Ptr<People> pp) {}

// ---- c_object.cpp
CObject::Tiles CObject::tiles(int width, int rows) { return {}; }
// Zero agrees with the empty result of tiles, so code that loops by length or over the tiles does
// no passes.
int CObject::getTileLength() const { return 0; }
void CObject::faceTo(const CObject& obj) {}
Array<int> CObject::getFaceToTile() { return {}; }
int CObject::getOppositeDirect() const { return 0; }
int CObject::getBottomTileXInt() const { return 0; }
int CObject::getBottomTileYInt() const { return 0; }
float CObject::getDepth() const { return 0; }
// a.deeper(b) and b.deeper(a) are both false, so a sort using this treats all objects as equal.
// That is a valid ordering, but std::sort may then leave them in any order, while std::stable_sort
// keeps the one they had.
bool CObject::deeper(const CObject& n) const { return false; }
void CObject::clear() {}
// Each table holds 90 empty strings, so valid indexes run from 0 to 89.
const std::array<std::string, 90> CObject::typeName{}, CObject::typeStr{};
// Sixty zeros: any index from 0 to 59 gives 0, and 60 is already out of range.
const std::array<int, 60> CObject::FURNITURE_MAX{};

}  // namespace game
