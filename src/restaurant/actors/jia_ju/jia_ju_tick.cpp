// What happens on furniture in each tick: the person on it, steam and screens, the door, and the bubbles of the two
// trees.
#include "anim/skeleton/apaint_node_skel.h"
#include "defs/numbers/skills.h"
#include "defs/rows/global.h"
#include "defs/rows/kitchen.h"
#include "defs/server_time.h"
#include "engine/scene/clock.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/player/blocks/various.h"
#include "player/dish_bean.h"
#include "player/user_bean.h"
#include "restaurant/actors/bubble_icons.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/scene/map_layer.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- each tick

void JiaJu::logic() {
  if (bigkind == JJK_WAIMAI) work.stepWork();
  xglogic();
}

// Returns true on every path. While the piece is not ready or is paused, nothing moves, and the
// pictures later go on from where they stopped. Hidden pictures are skipped, apart from the glows;
// figures are given the length of the frame, the other pictures just take one step.
bool JiaJu::exMove() {
  if (!initover || pauseflag) return true;
  if (Bubble::isShown(renpaintnode)) renpaintnode->logic(Clock::frameTime());
  if (Bubble::isShown(pastime.halfrenpaintnode)) pastime.halfrenpaintnode->logic(Clock::frameTime());
  for (const Ptr<SPaintNode>& glow : sguanglist) glow->logic(Clock::frameTime());
  if (Bubble::isShown(yanspaintnode)) yanspaintnode->logic();
  if (Bubble::isShown(yanpaintnode)) yanpaintnode->logic();
  switch (bigkind) {
    case JJK_YIZI: stepChair(); break;
    case JJK_CHUFANG: stepStove(); break;
    case JJK_GONGNENG: pastime.stepPastime(); break;
    case JJK_WISHTREE: stepWishTree(); break;
    case JJK_TREE:
      if (isInOwnRestaurant())
        stepOwnTree();
      else
        stepFriendsTree();
      break;
    case JJK_MENKUANG: paintnodearray[0]->logic();
  }
  if (Bubble::isShown(paopaintnode)) paopaintnode->logic();
  if (Bubble::isShown(paobaopaintnode)) paobaopaintnode->logic();
  if (!touicon) return true;

  // A player's picture may be loaded long after the bubble has been shown.
  if (Bubble::isShown(shejiaopaopaintnode)) shejiaoimg->setImageNodeData(touicon->getImage());
  if (Bubble::isShown(work.dagongpaopaintnode)) work.dagongimg->setImageNodeData(touicon->getImage());
  if (Bubble::isShown(laifangpaopaintnode)) laifangimg->setImageNodeData(touicon->getImage());
  return true;
}

// ---- chairs

void JiaJu::stepChair() {
  constexpr int relishing = 4;
  // The two flags come from setskillxg. The face is set anew in each tick, so it changes as soon
  // as the guest starts or stops eating.
  if (pp && Bubble::isShown(renpaintnode) && (pp->visit.haopingchiflag || pp->visit.kuangchiflag))
    renpaintnode->setEmo(pp->sta == People::STA_EAT ? relishing : People::ownFace);
  repeatGuestsTalk();
}

// Repeats what the guest on this chair says, unless a bubble shows what the guest wants to eat.
void JiaJu::repeatGuestsTalk() {
  // An empty chair gives false, so the bubble closes when the guest leaves. As the next line
  // compares this with what is shown, the text is copied once, when the bubble opens, and not in
  // each tick.
  const bool talks = pp && pp->duihuapaovisible && !paopaintnode->node->active() && !combopao->active();
  if (talks == duihuapaopaintnode->node->active()) return;
  duihuapaopaintnode->node->setActive(talks);
  if (talks) Bubble::write(*duihuapaopaintnode, *duihualabel, pp->duihualabel->text());
}

// Only the two gains use amount. Praise and greed leave a flag on the guest instead, which
// stepChair reads later; on an empty chair that flag is dropped.
void JiaJu::setskillxg(int skill, int amount) {
  const auto showGain = [&](int variant) {
    addxg(FightXiaoGuo::skeleton, Flourish::paysMore, variant);
    addxg(FightXiaoGuo::risingLabel, variant, amount);
  };
  switch (skill) {
    case ChanceSkill::pleases: return addxg(FightXiaoGuo::skeleton, Flourish::pleased, 0);
    case ChanceSkill::paysMore: return showGain(0);
    case ChanceSkill::multipliesPay: return showGain(1);
    case ChanceSkill::praise:
    case ChanceSkill::praiseOfAll:
      addxg(FightXiaoGuo::skeleton, Flourish::smitten, 0);
      if (pp) pp->visit.haopingchiflag = true;
      return;
    case ChanceSkill::greed:
    case ChanceSkill::greedOfAll:
      if (pp) pp->visit.kuangchiflag = true;
      return;
    case ChanceSkill::returnsIngredients:
      // caibean must be set here, as its dish names the ingredients. turn goes up for an empty
      // slot too: with material0 null, material1 still gets turn 1.
      const MenuDefBean& dish = *caibean->getMenuDef();
      int turn = 0;
      for (const Ref<RewardBean>& one : {dish.material0, dish.material1}) {
        if (one) maplayer->addXG(FightXiaoGuo::material, one->id, one->finalSum, this, nullptr, turn, one->type);
        ++turn;
      }
  }
}

// ---- the staff room's door

void JiaJu::kaimen() {
  // The test leaves an opening that already runs alone, so the call may be repeated.
  if (paintnodearray[0]->actionid != frameOpening) paintnodearray[0]->setAction(frameOpening);
}

void JiaJu::guanmen() {
  if (paintnodearray[0]->actionid != frameShutting) paintnodearray[0]->setAction(frameShutting);
}

// ---- trees

static constexpr int kNoIcon = -1;

void JiaJu::stepOwnTree() {
  if (maplayer->arranging.configflag) return;
  const GameData& data = *maplayer->gameData;
  const int64_t now = ServerTime::now();
  // The single crystal goes first, even when the heap is full. Both ends are exclusive: with
  // monthCardCD at 1000 and an overtime of 5000 it shows from 1001 to 4999. Without the return,
  // the last call would replace the icon or hide the bubble.
  if (now > data.monthCardCD && now < jjbean->monthCard->getOvertime()) return setzuocaipao(true, BubbleIcon::crystal);
  const bool full = data.baseBlock->selfMonthCard->heapReapTimes >= GlobalDef::getValue("DIAMONDTREE_POINT_MAX_VALUE");
  setzuocaipao(full, full ? BubbleIcon::crystals : BubbleIcon::crystal);
}

void JiaJu::stepFriendsTree() {
  constexpr int harvestsADay = 30;
  if (maplayer->arranging.configflag) return;
  const Ref<UserBean> player = UserBean::own(), host = maplayer->visitbean;
  const int64_t now = ServerTime::now(), wait = host->hosting.nextReapMonthCardTime - now;
  const auto show = [&](bool shown, int icon) { setshejiaopao(shown, Bubble::opening, icon, nullptr, false); };
  // One of these is enough to hide the bubble, such as a 30th harvest already counted. A visible
  // paobaopaintnode also wins, so the two bubbles do not stay up together.
  if (now >= host->hosting.monthCardOverTime || !player->friends.isMyFolloww2(host) || !host->hosting.canUseMonthCard ||
      player->gameData->reapFriendMonthCardTimes->getTimes() >= harvestsADay || Bubble::isShown(paobaopaintnode))
    return show(false, BubbleIcon::crystal);
  // A negative wait means that the time has passed: 5000 - 5200 gives -200. The bubble then shows
  // unless geleflag is set; canReapMonthCard shows it in either case.
  if (host->hosting.canReapMonthCard || wait < 0)
    return show(host->hosting.canReapMonthCard || !host->hosting.geleflag, BubbleIcon::crystal);
  // What is left is a wait of zero or more, so the remaining time takes the place of the icon.
  show(true, kNoIcon);
  shejiaopaolabel->setText(UIUntils::timeText(wait));
  shejiaopaolabel->node->setPosition({shejiaopaolabel->node->position().x, 4});
}

void JiaJu::stepWishTree() {
  const Ref<UserBean> player = UserBean::own(), host = maplayer->visitbean;
  // The player's own restaurant is ruled out before host is dereferenced. Returning here leaves
  // the bubble as it is.
  if (maplayer->arranging.configflag || isInOwnRestaurant() || !player->friends.isMyFolloww2(host)) return;
  const bool mayGrant = !host->gameData->baseBlock->wishTree->treeItems.empty() &&
                        player->gameData->baseBlock->canwish(host->getUserId());
  setshejiaopao(mayGrant, Bubble::opening, BubbleIcon::wish, nullptr, false);
}

}  // namespace game
