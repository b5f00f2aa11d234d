// The bubbles over a person's head, of which only one is visible at a time, and what else a person does in every frame.
#include "anim/skeleton/flourish.h"
#include "api/teaching.h"
#include "defs/numbers/skills.h"
#include "engine/text/label.h"
#include "model/beans/tasks/goals.h"
#include "model/girls/staff_bean.h"
#include "player/bean_instance.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"
#include "ui/blocks/cells/avatar.h"

namespace game {

static void openBubble(PaintNode& bubble, bool shown, Bubble::Action look = Bubble::opening) {
  bubble.node->setActive(shown);
  bubble.setAction(look);
}

// ---- showing and hiding

void People::setpao(bool shown, int id, int) {
  if (!maplayer->zijiflag || shown == paovisible) return;
  paovisible = shown;
  openBubble(*paopaintnode, shown);
  if (shown) paoiconpaintnode->setFrameSpr(Bubble::icons, id);
}

void People::seterloupao(bool shown, int id) {
  constexpr float iconSize = 80;
  if (!maplayer->zijiflag || shown == erloupaovisible) return;
  // The bubble looks urgent, since she begins no other pastime until the player taps it.
  erloupaovisible = shown;
  openBubble(*erloupaopaintnode, shown, Bubble::ready);
  if (!shown) return seterlouiconpao(0);
  erloupaoiconpaintnode->setPaintNodeAction(id, 0);
  if (erloupaoiconpaintnode->texlist.empty()) return;
  const Picture& icon = *erloupaoiconpaintnode->texlist[0];
  erloupaoiconpaintnode->node->setScale(iconSize / float(std::max(icon.width(), icon.height())));
}

void People::seterlouiconpao(int) {
  for (size_t gain = 0; gain < trainzhi.size(); ++gain) {
    const int points = std::exchange(trainzhi[gain], 0);
    if (points > 0) addxg(FightXiaoGuo::valueBubble, int(gain), points);
  }
}

void People::setweituopao(bool shown, const Ref<PomTaskStaff>& commission, int ticks) {
  if (isVisiting()) return;
  weituopaovisible = shown;
  openBubble(*weituopaopaintnode, shown);
  this->mts = commission;
  this->weituodelay = ticks;
}

void People::setshejiaopao(bool shown, int bubbleId, int iconId, const Ref<Avatar>& avatar, bool iconvisible) {
  if (Teaching::teachflag) return;
  this->touicon = avatar;
  shejiaopaovisible = shown;
  shejiaopaopaintnode->node->setActive(shown);
  if (!shown) return;
  shejiaopaopaintnode->setAction(bubbleId);
  shejiaopaopaintnodeqian->setFrameSpr(Bubble::icons, iconId);
  shejiaoicon->node->setActive(iconvisible);
  if (avatar) shejiaoimg->setImageNodeData(avatar->getImage());
}

void People::paobao(int id) {
  paobaopaintnode->node->setActive(true);
  paobaopaintnode->setAction(id);
}

void People::paobao(std::function<void()> whenOver) {
  paobao(Bubble::burst);
  if (whenOver) paobaopaintnode->onFinished.add(this, std::move(whenOver), true);
}

// ---- each tick

void People::testtilipao() {
  if (!ppbean || maplayer->partyflag) return;
  if (upflag || upingflag || maplayer->arranging.configflag)
    setpao(false, 0, forever);
  else if (!runflag)
    v = vbackup;
}

void People::stepBubbles() {
  testtilipao();
  bqpaologic();
  // A commission that the player has neither accepted nor refused ends with its day.
  if (weituopaovisible && (--weituodelay < 0 || !maplayer->haveweituo(ppbean))) setweituopao(false, nullptr, -1);
  for (const Ptr<PaintNode>& bubble : {paopaintnode, weituopaopaintnode, erloupaopaintnode, paobaopaintnode})
    if (Bubble::isShown(bubble)) bubble->logic();
  dhlogic();
  if (!sitflag) return;

  // The seat draws a person who sits. A chair also repeats what its guest says, but girls have their own bubbles even
  // while they sit.
  agroot1->setActive(bigkind != PPK_GUKE && duihuapaovisible && areBubblesInSight());
  if (!agroot1->active()) return;
  placeBubbles();
  paintpao();
}

// ---- each frame

static bool leavesAfterimages(People& waitress) {
  if (waitress.havenewskillcanuse(WorkSkill::leavesTrail)) return true;
  return waitress.runflag && waitress.havenewskillcanuse(WorkSkill::sprints);
}

void People::onFrame() {
  constexpr int framesBetweenImages = 4;
  if (!spaintnode) return;
  if (luxiangyongflag) {
    maplayer->camera.movePMapTo(xtemp, ytemp, PMap::mapscale);
    luxiangyongflag = !isAt(filmEnd);
  }
  if (!pauseflag) {
    if (bigkind == PPK_FUWUYUAN) {
      ++delay;
      const bool isDue = delay % framesBetweenImages == 0 && sta == STA_WALK;
      if (isDue && leavesAfterimages(*this)) addXG(FightXiaoGuo::afterimage, 0, 0, this, nullptr, 0, 0);
    }
    for (const Ptr<FightXiaoGuo>& image : fxglist)
      if (image) image->logic();
  }
  if (!xglist.empty() && !havenewskillinuse(WorkSkill::timedBoost))
    for (const int aura : {Flourish::bestSkillSparks, Flourish::bestSkillFloor}) endFlourish(*this, aura);
  paintpao();
}

// Scales a bubble so that it keeps its size on the screen when the map is zoomed out. The tip of its tail stays in
// place.
static void enlargeBubble(const Ptr<PaintNode>& bubble, float times) {
  if (!Bubble::isShown(bubble)) return;
  const float scale = times / std::min(PMap::mapscale, 1.f);
  bubble->node->setScale({scale, scale, 1});
  bubble->node->setPosition({0, Role::qipaohigh + Bubble::tail * (scale - 1)});
}

bool People::hasName() const { return !namelabel->text().empty() && (bigkind != PPK_GUKE || laifangpaovisible); }

void People::paintpao() {
  constexpr int loudestComplaint = 3;
  const std::pair<const Ptr<PaintNode>&, bool> byRank[] = {
      {shejiaopaopaintnode, shejiaopaovisible}, {paopaintnode, paovisible},
      {weituopaopaintnode, weituopaovisible},   {erloupaopaintnode, erloupaovisible},
      {duihuapaopaintnode2, duihuapaovisible2}, {duihuapaopaintnode, duihuapaovisible},
      {bqpaopaintnode, bqpaovisible},           {laifangpaopaintnode, laifangpaovisible}};
  const auto* chosen = std::ranges::find_if(byRank, [](const auto& bubble) { return bubble.second; });
  if (chosen != std::end(byRank)) {
    for (const auto& bubble : byRank)
      if (bubble.first) bubble.first->node->setActive(&bubble == chosen);
    const bool complains = chosen->first == duihuapaopaintnode2;
    enlargeBubble(chosen->first, complains ? float(std::clamp(tsindex, 1, loudestComplaint)) : 1);
    if (touicon && shejiaopaovisible) shejiaoimg->setImageNodeData(touicon->getImage());
    if (touicon && Bubble::isShown(laifangpaopaintnode)) laifangimg->setImageNodeData(touicon->getImage());
  }
  enlargeBubble(paobaopaintnode, 1);

  nameroot->setActive(hasName() && agroot1->active() && spaintnode->node->activeInScene());
  // A bubble that has just appeared needs its depth before the next sorting.
  if (agroot1->active()) setBubbleDepths(dp);
}

}  // namespace game
