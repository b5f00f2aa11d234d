// How a person looks, the depths of her parts, and the glow of a selected person.
#include "anim/skeleton/apaint_node_skel.h"
#include "defs/rows/staff.h"
#include "engine/draw/panel.h"
#include "engine/motion/tween.h"
#include "engine/text/label.h"
#include "model/girls/staff_bean.h"
#include "resources/ct_global.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/depths.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/uniforms.h"
#include "ui/blocks/cells/head_icon.h"
#include "ui/core/staff_figure.h"

namespace game {

// ---- clothes and expression

int People::bodySkin(const UserStaff& girl) {
  const auto awake = girl.isWakeUp() && !girl.specialAvatar ? StaffAwakening::getStaffAwakeBean(girl.id) : nullptr;
  return awake ? awake->AwakeningID : StaffDef::datas[girl.id]->AnimaID;
}

void People::setCloth(int, int id) {
  if (spaintnode) spaintnode->setSkin(id, 0);
}

void People::setCloth(int layer, const Ref<StaffBean>& girl) {
  setCloth(layer, Uniforms::unlikeOthers(*maplayer, Uniforms::skinOf(*maplayer, *girl), *spaintnode));
}

void People::addCloth(int layer, int id) {
  if (bigkind != PPK_GUKE && spaintnode) spaintnode->addSkin(layer, id);
}

void People::resetcloth() {
  setCloth(1, ppbean);
  for (const auto& [layer, skin] : UIUntils::wornBy(*ppbean)) addCloth(layer, skin);
  if (!spaintnode) return;
  for (const Ptr<SPaintNode>& copy : {spaintnode->zuolinkspaintnode, spaintnode->halfspaintnode})
    if (copy) copy->resetcloth(*spaintnode);
  for (const Ptr<SPaintNode>& glow : sguanglist) glow->resetcloth(*spaintnode);
}

void People::setEmo(int time, int id) {
  emoTime = time;
  emoId = id;
  if (spaintnode) spaintnode->setEmo(id);
}

void People::setAlpha(int alpha) {
  const float share = float(alpha) / 255;
  spaintnode->setAlpha(alpha);
  for (const Ptr<PaintNode>& part :
       {paopaintnode, paoiconpaintnode, bqpaopaintnode, bqpaoiconpaintnode, duihuapaopaintnode, duihuapaopaintnode2,
        caipaintnode, erloupaopaintnode, erloupaoiconpaintnode, shejiaopaopaintnode, shejiaopaopaintnodeqian,
        weituopaopaintnode, weituopaoiconpaintnode, laifangpaopaintnode, sanpaintnode})
    if (part) part->setAlpha(alpha);
  for (const Ptr<Label>& text : {duihualabel, duihualabel2})
    if (text) text->setAlpha(share);
  for (const Ptr<ImgNode>& portrait : {shejiaoimg, laifangimg})
    if (portrait) portrait->node->get<Widget>()->setAlpha(share);
  yingzi->setAlpha(share);
  for (Widget* part : nameroot->all<Widget>(true)) part->setAlpha(share);
}

void People::xianshen(bool flag) {
  spaintnode->node->setActive(flag);
  yingzi->node->setActive(flag);
  nameroot->setActive(flag && (ppbean || laifangpaovisible));
  for (const Ptr<SPaintNode>& glow : sguanglist) glow->node->setActive(flag);
}

void People::setjielaide(bool borrowed) {
  jielaideflag = borrowed;
  jieicon->node->setActive(borrowed);
  placeBubbles();
}

void People::checkrect() {
  if (maplayer->twocengflag && !upflag && !autoflag && sta == STA_WALK && getneiwai() == inRestaurant)
    node->setActive(visible && !isUnderUpperFloor());
}

// ---- depth

void People::placeBubbles() {
  constexpr float belowFeet = 22, roomForMark = 20;
  if (!CTGlobal::paotootherpanel) return;
  const Vec3 place = node->position() + Vec3{0, upflag ? PMap::twocengypian : 0, 0};
  agroot1->setPosition(place);
  const Vec3 name{jielaideflag ? roomForMark : 0, -belowFeet, 0};
  nameroot->setPosition(CTGlobal::nametootherpanel ? place + name : name);
}

void People::setdepth(int depth) {
  if (!node->active()) {
    if (!sitflag) agroot1->setActive(false);  // somebody who sits may still talk
    return;
  }
  placeBubbles();
  Role::setdepth(depth);
  const int own = CTGlobal::addpanel ? 0 : depth;
  if (CTGlobal::addpanel) node->get<Panel>()->setDepth(depth);
  if (sitflag) return;
  setFigureDepths(own);
  if (CTGlobal::paotootherpanel) agroot1->setActive(areBubblesInSight() && !upingflag);
  if (agroot1->active()) setBubbleDepths(CTGlobal::paotootherpanel ? depth : own);
}

void People::setdepthsit(int depth) { Role::setdepth(depth); }

void People::setFigureDepths(int depth) {
  xgsetdepth();
  for (const Ptr<SPaintNode>& glow : sguanglist) glow->setdepth(depth + Step::behind);
  spaintnode->setdepth(depth + Step::figure);
  if (xgpaintnode->node->active()) xgpaintnode->setdepth(depth + Step::effect);
  if (Bubble::isShown(caipaintnode))
    caipaintnode->setdepth(depth + (caipaintnode->node->get<PositionTween>() ? Step::behind : Step::inHand));
  if (Bubble::isShown(sanpaintnode)) sanpaintnode->setdepth(depth + Step::inHand);
  if (upingflag) return;
  const bool behindHouse = PMap::dataArray(cellx, celly).behindwallflag;
  if (upflag)
    setyingzidepth(MapDepth::shadowsUpstairs);
  else
    setyingzidepth(behindHouse ? MapDepth::shadowsBehindHouse : MapDepth::shadowsOnGround);
}

void People::setyingzidepth(int depth) {
  if (!CTGlobal::addpanel) yingzi->setDepth(depth);
}

void People::setBubbleDepths(int depth) {
  const auto lay = [&](int step, const Ptr<PaintNode>& sheet, const auto&... onIt) {
    if (Bubble::isShown(sheet)) putAt(tempceng + depth + step, sheet, onIt...);
  };
  lay(Step::personsBubble, paopaintnode, paoiconpaintnode);
  lay(Step::personsBubble, bqpaopaintnode, bqpaoiconpaintnode);
  lay(Step::personsBubble, erloupaopaintnode, erloupaoiconpaintnode);
  lay(Step::personsBubble, weituopaopaintnode, weituopaoiconpaintnode);
  lay(Step::personsBubble, duihuapaopaintnode, duihualabel);
  lay(Step::personsBubble, duihuapaopaintnode2, duihualabel2);
  if (laifangimg) lay(Step::personsBubble, laifangpaopaintnode, laifangimg->targetRenderer);
  lay(Step::bubble, shejiaopaopaintnode, shejiaoicon, shejiaopaopaintnodeqian);
  lay(Step::burst, paobaopaintnode);
  if (!nameroot->active()) return;
  const int names = (CTGlobal::nametootherpanel ? tempceng0 : tempceng) + depth;
  nameplate->setDepth(names + Step::personsBubble - 1);  // below the tails of the bubbles
  putAt(names + Step::name, namelabel);
  putAt(names + Step::name, jieicon);
}

// ---- selection

void People::setSelect(bool selected) {
  constexpr int sides = 4;
  if (selected == selectflag) return;
  selectflag = selected;
  if (!selected) {
    maplayer->budazhaohu(this);
    for (const Ptr<SPaintNode>& glow : sguanglist) destroy(glow->node.get());
    return sguanglist.clear();
  }
  for (int side = 0; side < sides; ++side) {
    SPaintNode* glow = newPrefab<SPaintNode>("spaintnode");
    glow->create1(agroot.get());
    glow->setGuanData(spaintnode.get(), side, spaintnode->node->position());
    glow->playActionGuang(nowAction, fxzb.at(size_t(direct)));
    glow->node->setActive(spaintnode->node->active());
    sguanglist.add(glow);
  }
  greetPlayer();
}

// Lets a selected girl greet the player. She interrupts her event if it can be interrupted. A cook greets without
// leaving the stove.
void People::greetPlayer() {
  if (!isBusy()) return maplayer->dazhaohu(this);
  const int busyWith = nowevent ? nowevent->eid : -1;
  const bool isUpright = sta == STA_STAND || sta == STA_WALK;
  bool hasTime = false;
  if (bigkind == PPK_CHUSHI) hasTime = busyWith != CTEvent::EID_TOULAN && busyWith != CTEvent::EID_WENTI;
  if (bigkind == PPK_FUWUYUAN) hasTime = isUpright && !duanflag;
  if (bigkind == PPK_ERLOU) hasTime = isUpright;
  if (bigkind == PPK_CHUANDANYUAN) hasTime = busyWith != CTEvent::EID_FADAN;
  if (!hasTime) return;
  if (bigkind != PPK_CHUSHI) maplayer->clearEventByPP(this, false);
  maplayer->dazhaohu(this);
}

}  // namespace game
