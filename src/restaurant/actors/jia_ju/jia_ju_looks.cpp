// What is drawn over what of a piece, how it fades, and its glow when it is selected.
#include "anim/skeleton/apaint_node_skel.h"
#include "engine/motion/tween.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/core/small_widgets.h"

namespace game {

static constexpr int kGlowSides = 4;  // an outline is as many shifted copies

// ---- depth

// Of the parts that this kind has.
template <class T>
static void putAtDepth(const Ptr<T>& part, int depth) {
  if (!part) return;
  if constexpr (std::is_base_of_v<Widget, T>)
    part->setDepth(depth);
  else
    part->setdepth(depth);
}

void JiaJu::placeOverheadRoot() {
  if (agroot1 && agroot1->parent() != node.get())
    agroot1->setPosition(node->position() + Vec3{0, upflag ? PMap::twocengypian : 0, 0});
}

// Whoever sits on a piece is drawn between its first layer and the others.
void JiaJu::setdepth(int v) {
  static constexpr int overSitter[] = {1, 30, 33};
  if (!initover || !node->active()) return;
  dp = v;
  for (int i = 0; i < guanglist.size(); ++i) {
    const PaintNode& layer = *paintnodearray[i / kGlowSides % paintnodeceng];
    guanglist[i]->node->setActive(layer.node->active());
    guanglist[i]->setFrameSpr(layer.actionid, layer.frameid);  // it may have been turned
    guanglist[i]->setdepth(v);
  }
  for (const Ptr<SPaintNode>& glow : sguanglist) glow->setdepth(v);
  for (int i = 0; i < paintnodeceng; ++i)
    paintnodearray[i]->setdepth(v + (bigkind == JJK_CHUFANG ? 1 + i : overSitter[i]));
  if (bigkind == JJK_MEN || bigkind == JJK_QIANG) putAtDepth(paintnodeex, v + 2);
  putAtDepth(yanpaintnode, bigkind == JJK_CHUFANG ? v + 3 : v + 4);
  putAtDepth(renpaintnode, bigkind == JJK_WAIMAI ? v : v + 5);
  putAtDepth(halfrenpaintnode, v + 31);
  putAtDepth(caipaintnode, bigkind == JJK_CHUFANG ? tempceng + v + 26 : v + 30);
  putAtDepth(yanspaintnode, bigkind == JJK_CHUFANG ? tempceng + v + 27 : v + 37);
  putAtDepth(gantanhaopaintnode, v + 37);
  if (dagongpaopaintnode) {
    dagongpaopaintnode->setdepth(v + 35);
    dagongicon->setDepth(v + 36);
    dagongpaopaintnodeqian->setdepth(v + 37);
    dagonglabel->setDepth(v + 40);
  }
  if (!agroot1) return;
  placeOverheadRoot();
  if (bigkind == JJK_HUOJIA)
    paopaintnode->node->setActive(huojichoseoneflag && isInOwnRestaurant() && !maplayer->configflag);
  setBubbleDepths(bigkind == JJK_BOX ? 0 : v);
  xgsetdepth();
}

void JiaJu::setBubbleDepths(int v) {
  const int base = tempceng + v;
  const int own = base + (bigkind == JJK_YIZI || bigkind == JJK_HUOJIA ? 35 : 25);
  putAtDepth(paopaintnode, own);
  putAtDepth(paoiconpaintnode, own + 1);
  putAtDepth(paobaopaintnode, base + 37);
  putAtDepth(bqpaopaintnode, v + 35);
  putAtDepth(bqpaoiconpaintnode, v + 36);
  if (nameroot->active()) {
    nameicon->setDepth(v + 7);
    namelabel->setDepth(v + 8);
  }
  if (combopao) {
    int depth = base + 30;
    for (const Ptr<Sprite>& part : {combodi, comboloading, combonum, comboguang}) part->setDepth(depth++);
    laifangpaopaintnode->setdepth(base + 35);
    laifangimg->node->get<Widget>()->setDepth(base + 36);
    duihuapaopaintnode->setdepth(base + 35);
    duihualabel->setDepth(base + 36);
  }
  if (zuocaishejiaopaopaintnode) {
    zuocaishejiaopaopaintnode->setdepth(base + 35);
    Bubble::ringOf(*zuocaishejiaopaopaintnode).setDepth(base + 36);
    zuocaishejiaopaolabel->setDepth(base + 38);
    zuocaishejiaocaipaintnode->setdepth(base + 37);
    zuocaishejiaotiaowendian->setdepth(base + 37);
  }
  if (shejiaopaopaintnode) {
    shejiaopaopaintnode->setdepth(base + 38);
    shejiaoicon->setDepth(base + 39);
    shejiaopaolabel->setDepth(base + 39);
    shejiaopaopaintnodeqian->setdepth(base + 40);
  }
}

// ---- fading

void JiaJu::setAlpha(int v) {
  if (!initover) return;
  const float share = float(v) / 255;
  for (const Ptr<PaintNode>& layer : paintnodearray) layer->setAlpha(v);
  for (const Ptr<PaintNode>& part : {paintnodeex, paopaintnode, paoiconpaintnode, bqpaopaintnode, bqpaoiconpaintnode,
                                     caipaintnode, zuocaishejiaopaopaintnode, zuocaishejiaocaipaintnode,
                                     shejiaopaopaintnode, shejiaopaopaintnodeqian, laifangpaopaintnode})
    if (part) part->setAlpha(v);
  for (const Ptr<SPaintNode>& figure : {renpaintnode, halfrenpaintnode})
    if (figure && bigkind != JJK_WAIMAI) figure->setAlpha(v);
  for (const Ptr<Sprite>& part : {combodi, comboloading, combonum, comboguang, nameicon})
    if (part) part->setAlpha(share);
  for (const Ptr<ImgNode>& portrait : {shejiaoimg, laifangimg})
    if (portrait) portrait->node->get<Widget>()->setAlpha(share);
  if (zuocaishejiaotiaowendian) zuocaishejiaotiaowendian->setAlpha(v);
  if (zuocaishejiaopaopaintnode) Bubble::ringOf(*zuocaishejiaopaopaintnode).setAlpha(share);
  if (namelabel) namelabel->setAlpha(share);
}

void JiaJu::settwoceng() {
  constexpr int lastCoveredX = 22, firstCoveredY = 28;
  agroot->setActive(!maplayer->twocengflag || upflag || cellx > lastCoveredX || celly < firstCoveredY);
}

// ---- selection

template <class T>
static void destroyGlows(List<Ptr<T>>& glows) {
  for (const Ptr<T>& glow : glows) destroy(glow->node.get());
  glows.clear();
}

void JiaJu::setSelect(bool s) {
  if (s == selectflag) return;
  selectflag = s;
  destroyGlows(guanglist);
  dropFigureGlow();
  guangflag = false;
  if (!s) return;
  for (const Ptr<PaintNode>& layer : paintnodearray) addLayerGlow(layer->actionid, layer->frameid);
  if (Bubble::isShown(renpaintnode)) addFigureGlow();
  setdepth(dp);
  settan();
}

void JiaJu::setGuang(bool gf) {
  if (gf == guangflag || selectflag) return;  // a selected piece glows already
  guangflag = gf;
  if (!gf) return destroyGlows(guanglist);
  addLayerGlow(paintnodearray[0]->actionid, paintnodearray[0]->frameid);
}

void JiaJu::addLayerGlow(int action, int frame) {
  for (int side = 1; side <= kGlowSides; ++side) {
    PaintNode* glow = newPrefab<PaintNode>("vpaintnode");
    glow->create(agroot.get(), agdata, action, frame, 1, side);
    glow->setShader("myshader/yellow");
    guanglist.add(glow);
  }
}

// The girl at a take-out counter is nobody's copy.
void JiaJu::addFigureGlow() {
  SPaintNode& figure = renpaintnode->linkspaintnode ? *renpaintnode->linkspaintnode : *renpaintnode;
  for (int side = 0; side < kGlowSides; ++side) {
    SPaintNode* glow = newPrefab<SPaintNode>("spaintnode");
    glow->create1(agroot.get());
    glow->setGuanData(&figure, side, renpaintnode->node->position());
    glow->playActionGuang(figure.actionid, figure.zhengbei);
    glow->node->setScale(renpaintnode->node->scale());
    sguanglist.add(glow);
  }
}

void JiaJu::dropFigureGlow() { destroyGlows(sguanglist); }

void JiaJu::settan() {
  ScaleTween* bounce = agroot->get<ScaleTween>();
  if (!bounce) return;
  bounce->reset();
  bounce->play();
}

}  // namespace game
