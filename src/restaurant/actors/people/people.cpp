// Creating and destroying a person.
#include "restaurant/actors/people.h"
#include "restaurant/actors/bubble_icons.h"

#include "anim/skeleton/apaint_node_skel.h"
#include "engine/draw/panel.h"
#include "engine/text/label.h"
#include "engine/values/numbers.h"
#include "model/girls/staff_bean.h"
#include "resources/ct_global.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"

namespace game {

static constexpr Colour nameColour(uint32_t rgb) {
  return {float(rgb >> 16) / 255, float(rgb >> 8 & 0xFF) / 255, float(rgb & 0xFF) / 255, 0.4f};
}
const std::array<Colour, 10> People::namecolor = {
    nameColour(0x333333), nameColour(0x00AA00), nameColour(0x0077BB), nameColour(0xBB22BB), nameColour(0xFF3300),
    nameColour(0xB790FF), nameColour(0xFFA0A4), nameColour(0x3183FF), nameColour(0xFF3F5F), nameColour(0xFF7E00)};

static std::string nodeNameOf(int kind) {
  switch (kind) {
    case People::PPK_: return " ";
    case People::PPK_CHUSHI: return "chushi";
    case People::PPK_FUWUYUAN: return "fuwuyuan";
    case People::PPK_CHUANDANYUAN: return "chuandan";
    case People::PPK_GUKE: return "guke";
    case People::PPK_ZHISHI: return "zhishi";
    default: return "";
  }
}

void People::create(int id, MapLayer* mapLayer, Node* target) {
  Role::create(id, mapLayer, target);
  cellkind = person;
  ppsta = free;
  sitflag = false;
  xgroot = agroot1;
  if (CTGlobal::addpanel) node->ensure<Panel>();
  if (!CTGlobal::paotootherpanel) return;
  agroot1->setParent(mapLayer->pmap->nomaltemp2layer.get());
  agroot1->setActive(false);  // hidden until she has a position and a depth
  CTGlobal::nametootherpanel = getnametootherpanel();
  if (CTGlobal::nametootherpanel) nameroot->setParent(mapLayer->pmap->nomaltemp1layer.get());
}

void People::setbean(const Ref<StaffBean>& girl) {
  ppbean = girl;
  resetbean(girl);
}

void People::resetbean(const Ref<StaffBean>&) {
  constexpr int gap = 20;
  const int quality = std::clamp(ppbean->getQuality(), 1, int(namecolor.size()));
  showName(ppbean->getName(), namecolor[size_t(quality - 1)]);
  jieicon->node->setPosition({float(-(namelabel->width() / 4) - gap), 0});  // the letters are drawn at half size
}

void People::iinit(int kind, int subKind, int otherKind, int cellX, int cellY, int direction) {
  constexpr int guestSkin = 300, guideSkin = 401;
  bigkind = kind;
  smallkind = subKind;
  otherkind = otherKind;
  upflag = false;
  direct = direction;
  sta = STA_STAND;
  v = vbackup = 2;
  menrdmpoint = Random::range(0, 2);
  node->name = nodeNameOf(kind) + std::to_string(maplayer->rolelist.size());
  jieicon->node->setActive(false);
  nameroot->setActive(bool(ppbean));

  spaintnode = newPrefab<SPaintNode>("spaintnode");
  spaintnode->create1(agroot.get());
  creatxgnode();
  paopaintnode = Bubble::add(agroot1.get(), "paopaintnode", Bubble::tinted, qipaohigh, Overhead::asks);
  paoiconpaintnode = Bubble::addPicture(paopaintnode->node.get(), Bubble::file, Bubble::icons, 2, {});
  createbqnode();
  Overhead::of(agroot1.get()).hangLower();
  if (kind == PPK_GUKE)
    createGuestParts();
  else
    createGirlParts();
  creatdhnode(agroot1.get());

  putOnCell(cellX, cellY);
  high = 0;
  height = 160;
  resetbian();
  setEmo(0, ownFace);
  if (ppbean)
    resetcloth();
  else
    setCloth(1, kind == PPK_ZHISHI ? guideSkin : guestSkin);
  waitForNextLine();
  setAction();
  spaintnode->logic(Random::range(0.f, 3.f));  // a random start, or else everybody would breathe and blink together
  setAlpha(maplayer->alphaOfPeople);
}

void People::createGuestParts() {
  sanpaintnode = Bubble::addPicture(agroot.get(), "Effects.bin", umbrellas, 0, {-15, 59});
  sanpaintnode->node->name = "sanpaintnode";
  sanpaintnode->node->setActive(false);
  creatlfnode(qipaohigh);
}

void People::createGirlParts() {
  caipaintnode = Bubble::addPicture(agroot.get(), "Obj_Dish.bin", 1, 2, {-40, 0});
  caipaintnode->node->setActive(false);
  erloupaopaintnode = Bubble::add(agroot1.get(), "erloupaopaintnode", Bubble::ready, qipaohigh, Overhead::ready);
  erloupaoiconpaintnode = Bubble::addPicture(erloupaopaintnode->node.get(), "Icon_SecondFloor.bin", 0, 0, {0, 8});
  weituopaopaintnode = Bubble::add(agroot1.get(), "weituopaopaintnode", Bubble::opening, qipaohigh, Overhead::asks);
  weituopaoiconpaintnode =
      Bubble::addPicture(weituopaopaintnode->node.get(), Bubble::file, Bubble::icons, BubbleIcon::commission, {0, 8});
  creatsjnode(qipaohigh);
  creatdhnode2(agroot1.get());
}

void People::appearAnew(Vec2 cell) {
  useflag = true;
  over = zhaobudao = sitflag = pauseflag = false;
  shanmeiflag = shanyouflag = false;
  dhci = 0;
  setPPSta(free, nullptr, true);
  setPosition1(cell * CellData::CELLW);

  clearxg();
  setbiaoqingpao(false, Bubble::icons, 2, 0);
  setEmo(0, ownFace);
  xgpaintnode->node->setActive(false);
  sanpaintnode->node->setActive(false);
  xianshen(true);
  nameroot->setActive(false);
  setAlpha(maplayer->alphaOfPeople);
  visible = true;
  node->setActive(true);
}

// The bubbles are children of another layer, so they have to be hidden separately.
void People::onHide() {
  if (agroot1) agroot1->setActive(false);
}

void People::onDestroy() {
  countAsTalker(false);
  delcanying();
  destroy(nameroot.get());
  destroy(agroot1.get());
  nowevent = nullptr;
}

}  // namespace game
