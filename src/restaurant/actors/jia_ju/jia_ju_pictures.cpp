// The pictures that each kind of furniture is made of. Most are hidden until somebody uses the piece.
#include "anim/skeleton/apaint_node_skel.h"
#include "engine/motion/tween.h"
#include "restaurant/actors/bubble_icons.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/depths.h"
#include "restaurant/scene/map_layer.h"

namespace game {

namespace furniture_parts {

// Actions that aren't designs. The first belongs to the group of the doors, the second to that of a theme.
constexpr int doorMat = 5, stairs = 3;

PaintNode* hiddenPicture(Node* parent, const std::string& name, const std::string& file, int action, int frame,
                         Vec2 at) {
  PaintNode* picture = Bubble::addPicture(parent, file, action, frame, at);
  picture->node->name = name;
  picture->node->setActive(false);
  return picture;
}

PaintNode* hiddenEffect(Node* parent, int action, Vec2 at) {
  PaintNode* effect = hiddenPicture(parent, "yanpaintnode", "texiao.bin", action, 0, at);
  effect->setAction(action);
  return effect;
}

APaintNodeSkel* hiddenSkeleton(Node* parent, int action, Vec2 at) {
  APaintNodeSkel* effect = newPrefab<APaintNodeSkel>("vapaintnodeskel");
  effect->create1(parent, "Eff", "Eff");
  effect->playAction(action, true);
  effect->node->name = "yanspaintnode";
  effect->node->setPosition(at);
  effect->node->setActive(false);
  return effect;
}

// Returns the effect over a piece's screen while that is switched on, or -1 if the piece has none.
int effectOfPastime(int design) {
  switch (design) {
    case PastimePiece::JJK_SK_TIAOJI: return 8;
    case PastimePiece::JJK_SK_JIEJI: return 9;
    case PastimePiece::JJK_SK_PC: return 10;
    case PastimePiece::JJK_SK_TV: return 11;
    default: return -1;
  }
}

}  // namespace furniture_parts

// ---- creation

void JiaJu::initpaint() {
  createLayers(maplayer ? maplayer->weiqiangbeanindex : 0);
  if (bigkind == JJK_DIBAN || bigkind == JJK_QIANG || bigkind == JJK_QIANG1 || bigkind == JJK_LANGAN)
    destroyNow(agroot->get<ScaleTween>());  // a single tile or wall that bounces would come apart from its neighbours
  if (!hasOverheadRoot()) destroyNow(agroot1.get());
  switch (bigkind) {
    case JJK_YIZI: createChairParts(); break;
    case JJK_ZHUOZI: createTableParts(); break;
    case JJK_CHUFANG: createStoveParts(); break;
    case JJK_MEN: createDoorParts(); break;
    case JJK_GONGNENG: createPastimeParts(); break;
    case JJK_WAIMAI: createCounterParts(); break;
    case JJK_DIBAN:
      footprint.addMarker({}, Footprint::coloractionid[JJK_DIBAN], MapDepth::marksOfCells(upflag) - 1);
      break;
    case JJK_HUOJIA:
      createExclamation();
      createStateBubble(Bubble::opening, BubbleIcon::stock);
      break;
    case JJK_TREE:
    case JJK_NIUDAN:
    case JJK_WISHTREE:
    case JJK_BOX:
      createStateBubble(Bubble::plain, BubbleIcon::readyToCook);
      creatsjnode(jjqipaohigh);
      break;
  }
  if (bigkind == JJK_NIUDAN) shejiaopaopaintnodeqian->create2(nullptr, "qipao_niudan.bin", Bubble::icons, -1, 1);
  placeOverheadRoot();
  initover = true;
}

void JiaJu::createLayers(int theme) {
  agdata = make<Playerr>();
  agdata->init(groupName(theme));
  agdata->setAction(0);
  agdata->cengnum = paintnodeceng;
  paintnodearray.clear();
  for (int i = 0; i < paintnodeceng; ++i) {
    PaintNode* layer = newPrefab<PaintNode>("vpaintnode");
    layer->create(agroot.get(), agdata, smallkind, i, 1);
    layer->node->name = "paintnodearray" + std::to_string(i);
    paintnodearray.add(layer);
  }
}

void JiaJu::createFigure(Ptr<SPaintNode>& figure, Vec2 at) {
  figure = newPrefab<SPaintNode>("spaintnode");
  figure->create1(agroot.get());
  figure->node->setPosition(at);
  figure->node->setActive(false);
  figure->backuppos();
}

void JiaJu::createStateBubble(int action, int icon) {
  paopaintnode = Bubble::add(agroot1.get(), "paopaintnode", Bubble::Action(action), jjqipaohigh, Overhead::asks);
  paoiconpaintnode = Bubble::addPicture(paopaintnode->node.get(), Bubble::file, Bubble::icons, icon, {});
  paoiconpaintnode->node->name = "paoiconpaintnode";
}

void JiaJu::createExclamation() {
  using namespace furniture_parts;
  gantanhaopaintnode =
      hiddenPicture(agroot.get(), "gantanhaopaintnode", Bubble::file, Bubble::icons, BubbleIcon::warning, {0, 60});
}

// A chair shows the bubbles of the guest who sits on it.
void JiaJu::createChairParts() {
  createFigure(renpaintnode, {});
  paopaintnode = Bubble::add(agroot1.get(), "paopaintnode", Bubble::plain, jjqipaohigh, Overhead::wishes);
  paoiconpaintnode = Bubble::addPicture(paopaintnode->node.get(), "Icon_Dish.bin", 1, 2, {0, 5});
  paoiconpaintnode->node->setScale(0.5f);

  combopao = ResManager::getGameObject("allpre", "combopao");
  combopao->setPosition({0, jjqipaohigh});
  combopao->setActive(false);
  Overhead::of(agroot1.get()).hang(combopao.get(), Overhead::asks);
  Overhead::of(agroot1.get()).hangLower();
  comboloading = combopao->child<Sprite>("comboloading");
  combonum = combopao->child<Sprite>("combonum");
  combodi = combopao->child<Sprite>("Sprite");
  comboguang = combopao->child<Sprite>("Sprite (1)");

  creatdhnode(agroot1.get());
  creatsjnode(jjqipaohigh);
  creatlfnode(jjqipaohigh);
  nameroot->setPosition({0, -22});  // below the feet of the guest who sits there, because the bubble is above the head
  createExclamation();
}

void JiaJu::createTableParts() {
  using namespace furniture_parts;
  constexpr int wiping = 7;
  createExclamation();
  caipaintnode = hiddenPicture(agroot.get(), "caipaintnode", "Obj_Dish.bin", 1, 2, {0, 68});
  yanspaintnode = hiddenSkeleton(agroot.get(), wiping, {0, 65});
}

// The dish that a stove has cooked is shown in the stove's bubble.
void JiaJu::createStoveParts() {
  using namespace furniture_parts;
  constexpr int shining = 1, steam = 2;
  createStateBubble(Bubble::plain, BubbleIcon::readyToCook);
  creatsjnode(jjqipaohigh);
  creatzuocaisjnode(jjqipaohigh);
  caipaintnode = hiddenPicture(paopaintnode->node.get(), "caipaintnode", "Icon_Dish.bin", 1, 2, {});
  caipaintnode->node->setScale(0.5f);
  yanspaintnode = hiddenSkeleton(paopaintnode->node.get(), shining, {});
  yanpaintnode = hiddenEffect(agroot.get(), steam, {0, 65});
}

// Doors are only visible while the player rearranges the room: as mats on the cells that must stay free.
void JiaJu::createDoorParts() {
  constexpr Vec2 nextAlongX{60, -30}, nextAlongY{60, 30};
  if (upflag && smallkind != mainDoor)
    paintnodearray[0]->node->setPosition(nextAlongX);
  else
    paintnodeex =
        Bubble::addPicture(agroot.get(), doorGroup, furniture_parts::doorMat, upflag, upflag ? nextAlongX : nextAlongY);
  setPaintVisible(false);
}

void JiaJu::createPastimeParts() {
  using namespace furniture_parts;
  if (pastime.gongnengjiarenflag) {
    createFigure(renpaintnode, {});
    pastime.seatFigure();
    nameroot->setPosition({pastime.length() == 2 ? 33.f : 0.f, 175});
  }
  if (smallkind == PastimePiece::JJK_SK_CAFF || smallkind == PastimePiece::JJK_SK_PC)
    createFigure(pastime.halfrenpaintnode, {0, 94});
  if (const int effect = effectOfPastime(smallkind); effect >= 0) {
    yanpaintnode = hiddenEffect(agroot.get(), effect, {86, 117});
    yanpaintnode->logic();
  }
  createbqnode();
}

void JiaJu::createCounterParts() {
  work.createBubbleOfWork();
  createFigure(renpaintnode, {0, 30});
  renpaintnode->node->setScale({-1, 1, 1});
  renpaintnode->setSkin("Skin_01", 0);
  renpaintnode->playAction(STA_STAND, true, 0);
}

// ---- showing

void JiaJu::paint() {
  using namespace furniture_parts;
  if (!initover || smallkind == -1) return;
  PaintNode& first = *paintnodearray[0];
  switch (bigkind) {
    case JJK_MEN: first.setFrameSpr(doorMat, upflag); break;
    case JJK_QIANGSHI:
    case JJK_QIANGSHI1: first.setFrameSpr(smallkind, fx % 2); break;
    case JJK_QIANG1: break;
    case JJK_LOUTI: first.setFrameSpr(stairs, 0); break;
    case JJK_WEIQIANG: resetweiqiang(); break;
    case JJK_MENKUANG:
      first.lastframestop = true;
      first.setPaintNodeAction(frameAtRest, 0);
      break;
    case JJK_NIUDAN: setshejiaopao(true, Bubble::opening, BubbleIcon::readyToCook, nullptr, false); [[fallthrough]];
    default:
      for (int i = 0; i < paintnodeceng; ++i) paintnodearray[i]->setFrameSpr(smallkind, i + fx * paintnodeceng);
  }
}

void JiaJu::setPaintVisible(bool shown) {
  paintnodearray[0]->node->setActive(shown);
  if (bigkind == JJK_MEN && paintnodeex) paintnodeex->node->setActive(shown);
  if (bigkind == JJK_YIZI) paintnodearray[1]->node->setActive(shown);
  if (bigkind == JJK_YIZI && pp) renpaintnode->node->setActive(shown);
  if (caipaintnode) caipaintnode->node->setActive(shown);
}

void JiaJu::skelrepaint() {
  for (const Ptr<SPaintNode>& figure : {renpaintnode, pastime.halfrenpaintnode})
    if (Bubble::isShown(figure)) figure->apply(0);
  if (Bubble::isShown(yanspaintnode)) yanspaintnode->logic(0);
}

}  // namespace game
