// The bubbles over furniture: showing them, and choosing and scaling the visible one in each frame.
#include "api/teaching.h"
#include "defs/rows/kitchen.h"
#include "restaurant/actors/bubble_icons.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"
#include "ui/blocks/cells/avatar.h"

namespace game {

// ---- bubbles of a guest

void JiaJu::setcaipao(bool flag, int dishId) {
  if (!initover || !isInOwnRestaurant()) return;
  paopaintnode->setAction(Bubble::opening);
  paovisible = flag;
  paopaintnode->node->setActive(flag);
  if (const Ref<MenuDefBean> dish = flag ? dishRow(dishId) : nullptr)
    paoiconpaintnode->setFrameSpr(dish->FoodType, dish->MonitorID);
}

void JiaJu::setcombopao(int count, bool shown) {
  combopao->setActive(shown);
  combonum->setSprite("combo" + std::to_string(count));
  combonum->pixelPerfect();
}

void JiaJu::setcombopaotime(float waittime) {
  constexpr float patience = 300;  // ticks that a guest waits for another helping
  comboloading->setAmount(waittime / patience);
}

// ---- bubbles of any piece

// If `iconId` is -1, the bubble shows a countdown instead of an icon.
void JiaJu::setshejiaopao(bool shown, int bubbleId, int iconId, const Ref<Avatar>& avatar, bool iconvisible) {
  if (!initover || (Teaching::teachflag && bubbleId != Bubble::opening)) return;
  PaintNode &bubble = *shejiaopaopaintnode, &icon = *shejiaopaopaintnodeqian;
  const bool isSame = !shown || (bubbleId == bubble.actionid && iconId == icon.frameid);
  if (shown == shejiaopaovisible && isSame) return;
  this->touicon = avatar;
  shejiaopaovisible = shown;
  bubble.node->setActive(shown);
  if (bigkind == JJK_YIZI) yizishejiaopaoflag = shown;
  if (!shown) return;
  const bool showsTime = iconId == -1;
  bubble.setAction(bubbleId);
  icon.node->setActive(!showsTime);
  icon.setFrameSpr(Bubble::icons, iconId);
  shejiaopaolabel->node->setActive(showsTime);
  if (showsTime) styleCountdown(*shejiaopaolabel);
  shejiaoicon->node->setActive(iconvisible);
  if (avatar) shejiaoimg->setImageNodeData(avatar->getImage());
}

void JiaJu::setgantanhaovisible(bool shown) {
  if (gantanhaopaintnode) gantanhaopaintnode->node->setActive(shown);
}

// Removes the callbacks of an earlier burst, so that they aren't called at the end of this one.
void JiaJu::paobao(int id) {
  paobaopaintnode->setAction(id);
  paobaopaintnode->node->setActive(true);
  paobaopaintnode->onFinished.clear();
  paobaopaintnode->onFinished.add(this, [this] { paobaopaintnode->node->setActive(false); });
}

// ---- each frame

void JiaJu::onFrame() {
  if (!initover) return;
  // Tiles and walls have no bubbles. The base method switches off further calls of onFrame() for them.
  if (!agroot1 && !work.dagongpaopaintnode) return Component::onFrame();
  paintpao();
}

// Scales a bubble so that it keeps its size on the screen when the map is zoomed out. The tip of its tail stays at
// `tip`.
static void scaleAroundTail(Node* bubble, Vec2 tip) {
  const float scale = 1 / std::min(PMap::mapscale, 1.f);
  bubble->setScale({scale, scale, 1});
  bubble->setPosition(tip + Vec2{0, Bubble::tail * scale});
}

static void scaleAroundTail(const Ptr<PaintNode>& bubble, Vec2 tip) {
  if (Bubble::isShown(bubble)) scaleAroundTail(bubble->node.get(), tip);
}

// Shows the first bubble whose flag is set, and hides the others. If no flag is set, changes nothing.
static void showOneBubble(std::initializer_list<std::pair<PaintNode*, bool>> byRank) {
  const auto* chosen = std::ranges::find_if(byRank, [](const auto& bubble) { return bubble.second; });
  if (chosen == byRank.end()) return;
  for (const auto& bubble : byRank) bubble.first->node->setActive(&bubble == chosen);
}

void JiaJu::paintpao() {
  if (bigkind == JJK_HUOJIA && Bubble::isShown(paopaintnode))
    paoiconpaintnode->setFrameSpr(Bubble::icons, getcainum() > 0 ? BubbleIcon::stock : BubbleIcon::noStock);
  if (bigkind == JJK_CHUFANG)
    showOneBubble({{shejiaopaopaintnode.get(), shejiaopaovisible},
                   {zuocaishejiaopaopaintnode.get(), zuocaishejiaopaovisible},
                   {paopaintnode.get(), paovisible}});
  if (bigkind == JJK_TREE)
    showOneBubble({{paobaopaintnode.get(), Bubble::isShown(paobaopaintnode)},
                   {shejiaopaopaintnode.get(), shejiaopaovisible},
                   {paopaintnode.get(), paovisible}});

  constexpr Vec2 overFurniture{0, jjqipaohigh - Bubble::tail}, overHead{0, qipaohigh - Bubble::tail};
  constexpr Vec2 overCabinet{32, overFurniture.y}, overBox{0, 48}, overCounter{25, 222};
  scaleAroundTail(paopaintnode, bigkind == JJK_HUOJIA ? overCabinet : overFurniture);
  scaleAroundTail(paobaopaintnode, bigkind == JJK_BOX ? overBox : overFurniture);
  scaleAroundTail(shejiaopaopaintnode, bigkind == JJK_BOX ? overBox : overFurniture);
  scaleAroundTail(zuocaishejiaopaopaintnode, overFurniture);
  scaleAroundTail(laifangpaopaintnode, overFurniture);
  scaleAroundTail(bqpaopaintnode, overHead);
  scaleAroundTail(duihuapaopaintnode, overHead);
  scaleAroundTail(work.dagongpaopaintnode, overCounter);
  if (combopao && combopao->active()) scaleAroundTail(combopao.get(), overFurniture);
}

}  // namespace game
