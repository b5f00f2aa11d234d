// The bubbles over furniture: putting them up, and their size and rank in each frame.
#include "api/teaching.h"
#include "defs/rows/kitchen.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"
#include "ui/blocks/cells/avatar.h"

namespace game {

// ---- of a guest

void JiaJu::setcaipao(bool flag, int cid) {
  if (!initover || !isInOwnRestaurant()) return;
  paopaintnode->setAction(Bubble::opening);
  paopaintnode->node->setActive(paovisible = flag);
  if (const Ref<MenuDefBean> dish = flag ? dishRow(cid) : nullptr)
    paoiconpaintnode->setFrameSpr(dish->FoodType, dish->MonitorID);
}

void JiaJu::setcombopao(int v, bool b) {
  combopao->setActive(b);
  combonum->setSprite("combo" + std::to_string(v));
  combonum->pixelPerfect();
}

void JiaJu::setcombopaotime(float waittime) {
  constexpr float patience = 300;  // ticks
  comboloading->setAmount(waittime / patience);
}

// ---- of any piece

// Without an icon it has room for a time.
void JiaJu::setshejiaopao(bool f, int hid, int qid, const Ref<Avatar>& touicon, bool iconvisible) {
  if (!initover || (Teaching::teachflag && hid != Bubble::opening)) return;
  PaintNode &bubble = *shejiaopaopaintnode, &icon = *shejiaopaopaintnodeqian;
  if (f == shejiaopaovisible && hid == bubble.actionid && qid == icon.frameid) return;
  this->touicon = touicon;
  bubble.node->setActive(shejiaopaovisible = f);
  if (bigkind == JJK_YIZI) yizishejiaopaoflag = f;
  if (!f) return;
  const bool showsTime = qid == -1;
  bubble.setAction(hid);
  icon.node->setActive(!showsTime);
  icon.setFrameSpr(Bubble::icons, qid);
  shejiaopaolabel->node->setActive(showsTime);
  if (showsTime) styleCountdown(*shejiaopaolabel);
  shejiaoicon->node->setActive(iconvisible);
  if (touicon) shejiaoimg->setImageNodeData(touicon->getImage());
}

void JiaJu::setgantanhaovisible(bool v) {
  if (gantanhaopaintnode) gantanhaopaintnode->node->setActive(v);
}

// Whoever waited for the end of an earlier burst hears no more of this one.
void JiaJu::paobao(int id) {
  paobaopaintnode->setAction(id);
  paobaopaintnode->node->setActive(true);
  paobaopaintnode->onFinished.clear();
  paobaopaintnode->onFinished.add(this, [this] { paobaopaintnode->node->setActive(false); });
}

// ---- a frame

void JiaJu::onFrame() {
  if (!initover) return;
  if (!agroot1 && !dagongpaopaintnode) return Component::onFrame();  // tiles and walls are not asked again
  paintpao();
}

// It keeps its size on the screen when the map is zoomed out, and its tail stays where it is.
static void standOnTail(Node* bubble, Vec2 tip) {
  const float scale = 1 / std::min(PMap::mapscale, 1.f);
  bubble->setScale({scale, scale, 1});
  bubble->setPosition(tip + Vec2{0, Bubble::tail * scale});
}

static void standOnTail(const Ptr<PaintNode>& bubble, Vec2 tip) {
  if (Bubble::isShown(bubble)) standOnTail(bubble->node.get(), tip);
}

// Of those that are wanted, the first.
static void showOneBubble(std::initializer_list<std::pair<PaintNode*, bool>> byRank) {
  const auto* chosen = std::ranges::find_if(byRank, [](const auto& bubble) { return bubble.second; });
  if (chosen == byRank.end()) return;
  for (const auto& bubble : byRank) bubble.first->node->setActive(&bubble == chosen);
}

void JiaJu::paintpao() {
  if (bigkind == JJK_CHUFANG)
    showOneBubble({{shejiaopaopaintnode.get(), shejiaopaovisible},
                   {zuocaishejiaopaopaintnode.get(), zuocaishejiaopaovisible},
                   {paopaintnode.get(), paovisible}});
  if (bigkind == JJK_TREE)
    showOneBubble({{paobaopaintnode.get(), Bubble::isShown(paobaopaintnode)},
                   {shejiaopaopaintnode.get(), shejiaopaovisible},
                   {paopaintnode.get(), paovisible}});

  constexpr Vec2 overFurniture{0, jjqipaohigh - Bubble::tail}, overHead{0, qipaohigh - Bubble::tail};
  constexpr Vec2 overCabinet{32, overFurniture.y}, overBox{0, 135}, overCounter{25, 222};
  standOnTail(paopaintnode, bigkind == JJK_HUOJIA ? overCabinet : overFurniture);
  standOnTail(paobaopaintnode, bigkind == JJK_BOX ? overBox : overFurniture);
  standOnTail(shejiaopaopaintnode, bigkind == JJK_BOX ? overBox : overFurniture);
  standOnTail(zuocaishejiaopaopaintnode, overFurniture);
  standOnTail(laifangpaopaintnode, overFurniture);
  standOnTail(bqpaopaintnode, overHead);
  standOnTail(duihuapaopaintnode, overHead);
  standOnTail(dagongpaopaintnode, overCounter);
  if (combopao && combopao->active()) standOnTail(combopao.get(), overFurniture);
}

}  // namespace game
