// The depths of a piece's parts, its fading, and the glow of a selected piece.
#include "anim/skeleton/apaint_node_skel.h"
#include "engine/motion/tween.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/depths.h"
#include "restaurant/scene/map_layer.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/core/small_widgets.h"

namespace game {

static constexpr int kGlowSides = 4;  // a glow consists of so many shifted copies

// ---- depth

void JiaJu::placeOverheadRoot() {
  if (agroot1 && agroot1->parent() != node.get())
    agroot1->setPosition(node->position() + Vec3{0, upflag ? PMap::twocengypian : 0, 0});
}

void JiaJu::setdepth(int depth) {
  if (!initover || !node->active()) return;
  dp = depth;
  for (int i = 0; i < guanglist.size(); ++i) {
    const PaintNode& layer = *paintnodearray[i / kGlowSides % paintnodeceng];
    guanglist[i]->node->setActive(layer.node->active());
    guanglist[i]->setFrameSpr(layer.actionid, layer.frameid);  // the piece may have been turned
    guanglist[i]->setdepth(depth + Step::behind);
  }
  for (const Ptr<SPaintNode>& glow : sguanglist) glow->setdepth(depth + Step::behind);
  setLayerDepths(depth);
  putAt(depth + Step::overAll, gantanhaopaintnode);
  putAt(depth + Step::bubble, work.dagongpaopaintnode, work.dagongicon, work.dagongpaopaintnodeqian);
  putAt(depth + Step::topmost, work.dagonglabel);
  if (!agroot1) return;
  placeOverheadRoot();
  if (bigkind == JJK_HUOJIA)
    paopaintnode->node->setActive(huojichoseoneflag && isInOwnRestaurant() && !maplayer->arranging.configflag);
  setBubbleDepths(bigkind == JJK_BOX ? 0 : depth);
  xgsetdepth();
}

// Whoever uses a piece is drawn between its first layer and the others. A stove is an exception: its cook stands beside
// it.
void JiaJu::setLayerDepths(int depth) {
  if (bigkind == JJK_CHUFANG) return putAt(depth + Step::back, paintnodearray[0], paintnodearray[1], yanpaintnode);
  static constexpr int layers[] = {Step::back, Step::front, Step::frontmost};
  for (int i = 0; i < paintnodeceng; ++i) paintnodearray[i]->setdepth(depth + layers[i]);
  if (bigkind == JJK_MEN || bigkind == JJK_QIANG) putAt(depth + Step::back + 1, paintnodeex);
  putAt(depth + Step::sitter - 1, yanpaintnode);
  putAt(depth + (bigkind == JJK_WAIMAI ? Step::behind : Step::sitter), renpaintnode);
  putAt(depth + Step::front, caipaintnode);
  putAt(depth + Step::front + 1, pastime.halfrenpaintnode);
  putAt(depth + Step::overAll, yanspaintnode);
}

void JiaJu::setBubbleDepths(int depth) {
  const int base = tempceng + depth;
  const int own = base + (bigkind == JJK_YIZI || bigkind == JJK_HUOJIA ? Step::bubble : Step::stateBubble);
  putAt(own, paopaintnode, paoiconpaintnode);
  if (bigkind == JJK_CHUFANG) putAt(own + 1, caipaintnode, yanspaintnode);  // the cooked dish
  putAt(base + Step::burst, paobaopaintnode);
  putAt(depth + Step::bubble, bqpaopaintnode, bqpaoiconpaintnode);
  if (nameroot->active()) putAt(depth + Step::name - 1, nameicon, namelabel);
  putAt(base + Step::comboBubble, combodi, comboloading, combonum, comboguang);
  if (laifangimg) putAt(base + Step::bubble, laifangpaopaintnode, Ptr(laifangimg->node->get<Widget>()));
  putAt(base + Step::bubble, duihuapaopaintnode, duihualabel);
  if (zuocaishejiaopaopaintnode) {
    const Ptr<Sprite> ring(&Bubble::ringOf(*zuocaishejiaopaopaintnode));
    putAt(base + Step::bubble, zuocaishejiaopaopaintnode, ring, zuocaishejiaocaipaintnode, zuocaishejiaopaolabel);
    putAt(base + Step::bubble + 2, zuocaishejiaotiaowendian);
  }
  putAt(base + Step::request, shejiaopaopaintnode, shejiaoicon, shejiaopaopaintnodeqian);
  putAt(base + Step::request + 1, shejiaopaolabel);
}

// ---- fading

void JiaJu::setAlpha(int alpha) {
  if (!initover) return;
  const float share = float(alpha) / 255;
  for (const Ptr<PaintNode>& layer : paintnodearray) layer->setAlpha(alpha);
  for (const Ptr<PaintNode>& part : {paintnodeex, paopaintnode, paoiconpaintnode, bqpaopaintnode, bqpaoiconpaintnode,
                                     caipaintnode, zuocaishejiaopaopaintnode, zuocaishejiaocaipaintnode,
                                     shejiaopaopaintnode, shejiaopaopaintnodeqian, laifangpaopaintnode})
    if (part) part->setAlpha(alpha);
  for (const Ptr<SPaintNode>& figure : {renpaintnode, pastime.halfrenpaintnode})
    if (figure && bigkind != JJK_WAIMAI) figure->setAlpha(alpha);
  for (const Ptr<Sprite>& part : {combodi, comboloading, combonum, comboguang, nameicon})
    if (part) part->setAlpha(share);
  for (const Ptr<ImgNode>& portrait : {shejiaoimg, laifangimg})
    if (portrait) portrait->node->get<Widget>()->setAlpha(share);
  if (zuocaishejiaotiaowendian) zuocaishejiaotiaowendian->setAlpha(alpha);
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

void JiaJu::setSelect(bool selected) {
  if (selected == selectflag) return;
  selectflag = selected;
  destroyGlows(guanglist);
  dropFigureGlow();
  guangflag = false;
  if (!selected) return;
  for (const Ptr<PaintNode>& layer : paintnodearray) addLayerGlow(layer->actionid, layer->frameid);
  if (Bubble::isShown(renpaintnode)) addFigureGlow();
  setdepth(dp);
  settan();
}

void JiaJu::setGuang(bool glows) {
  if (glows == guangflag || selectflag) return;  // a selected piece glows already
  guangflag = glows;
  if (!glows) return destroyGlows(guanglist);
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

// `renpaintnode` is a copy of the person on the piece. Only the girl at a take-out counter is no copy.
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
