// Rewards that pop out of an actor and fly to the player's counters.
#include "api/outcomes.h"
#include "defs/booking_time.h"
#include "device/sound_eventer.h"
#include "engine/text/label.h"
#include "player/user_bean.h"
#include "resources/ct_global.h"
#include "restaurant/actors/overhead.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/effects/icons.h"
#include "restaurant/effects/jump_to.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"

namespace game {

namespace {

enum Stage { poppingOut, resting, flying, bursting };

constexpr int kFramesApart = 5;  // between rewards that start together
constexpr int kBurstFrames = 8;
constexpr float kFlightSeconds = 1.8f;

// Returns where a counter's icon is on the main screen, measured from the screen's lower left corner. The counters are
// anchored to the upper corners, so this depends on the size of the screen.
std::optional<Vec2> placeOfCounter(int counter) {
  const auto right = float(CTGlobal::realWidth), top = float(CTGlobal::realHeight);
  switch (counter) {
    case FightXiaoGuo::popularity:
    case FightXiaoGuo::praise: return Vec2{right - 311, top - 93};
    case FightXiaoGuo::experience: return Vec2{104, top - 95};
    case FightXiaoGuo::coins: return Vec2{right - 515, top - 41};
    case FightXiaoGuo::fever: return Vec2{146, top - 121};
    case FightXiaoGuo::friendship: return Vec2{right - 143, top - 41};
  }
  return std::nullopt;
}

// Counts the amounts that are still flying. The totals in the server's replies already contain them, but the main
// screen mustn't show them before they land.
void countInTheAir(int counter, int amount) {
  if (counter == FightXiaoGuo::coins) MapLayer::tempcoin += amount;
  if (counter == FightXiaoGuo::friendship) MapLayer::tempaixin += amount;
  if (counter == FightXiaoGuo::experience) MapLayer::tempexp += amount;
}

bool liesOnBubble(Vec2 place) {
  return std::ranges::any_of(Overhead::inSight(), [=](const Rect& bubble) { return bubble.contains(place); });
}

// Lets a reward hop to the floor beside its table, each of several a little higher. It hops to the left, or to the
// right if a bubble is in the way.
void hopAside(JumpTo& jump, int turn) {
  const Vec2 foot = Vec2{-74, -84 + 34 * float(turn)} * PMap::mapscale;
  const Vec2 start = jump.node->position();
  const bool isFree = !liesOnBubble(jump.node->parent()->toWorld(start + foot));
  jump.creat(start + Vec2{isFree ? foot.x : -foot.x, foot.y}, 60, 3, 1.2f, /*lowers=*/true, /*startsSlowly=*/false);
}

// Lets a reward fly to its counter. It approaches along the top edge of the screen, so that it covers nobody's face for
// long.
void flyToCounter(JumpTo& jump, int counter) {
  const auto place = placeOfCounter(counter);
  if (!place) return;
  const float rise = place->y - jump.node->position().y;
  jump.creat(*place, std::max(rise, 0.f) / 4, 1, kFlightSeconds, /*lowers=*/false, /*startsSlowly=*/true);
}

}  // namespace

void FightXiaoGuo::credit(UserBean& player, int counter, int amount) {
  switch (counter) {
    case popularity:
    case praise: return NetSender::gainPopularity(amount);
    case experience: return player.addExp(amount);
    case coins: return player.addCoins(amount);
    case fever: return NetSender::gainFever(amount);
    case friendship: return player.addFriendshipValue(amount);
  }
}

// Puts the effect `height` above its actor, in the coordinates of `within`.
void FightXiaoGuo::popOut(Node* within, float height) {
  node->setPosition(within->toLocal(rolefrom->node->worldPosition()) + Vec2{0, height});
  jt = node->add<JumpTo>();
  actiondelay = kFramesApart * delayindex;
}

// ---- in the player's own restaurant

void FightXiaoGuo::beginReward() {
  constexpr int fromBubble = 10;  // party points that a tapped bubble gives
  paintnode = EffectIcons::still(agroot.get(), "texiao.bin", smallkind, otherkind);
  popOut(maplayer->xgpanel.get(), smallkind == fever && delaytotal == fromBubble ? 230 : EffectIcons::tableTop.y);
  if (smallkind == fever)
    flyToCounter(*jt, fever);
  else
    hopAside(*jt, delayindex);
  booked = ServerTime::bookingTime();
  countInTheAir(smallkind, delaytotal);
  node->setActive(actiondelay == 0);
}

bool FightXiaoGuo::tryToMerge(int counter, const Role* from, int amount, bool isCrowded) {
  constexpr float halfSecond = 0.5f;
  if (bigkind != reward || smallkind != counter || counter == fever || sta == bursting) return false;
  const bool isFresh = sta == poppingOut && jt->_elapsed < halfSecond && rolefrom.get() == from;
  if (!isFresh && !isCrowded) return false;
  delaytotal += amount;
  booked = std::min(booked, ServerTime::bookingTime());
  countInTheAir(smallkind, amount);
  return true;
}

void FightXiaoGuo::stepReward() {
  constexpr int restFrames = 10;
  if (actiondelay > 0) return node->setActive(--actiondelay == 0);
  jt->logic();
  setdepth(EffectIcons::overAll);
  switch (sta) {
    case poppingOut:
      delay = restFrames;
      if (jt->overflag) sta = smallkind == fever ? flying : resting;
      return;
    case resting:
      if (--delay < 0) leaveForCounter();
      return;
    case flying:
      if (jt->overflag) land();
      return;
    case bursting:
      setAlpha(delay * 255 / kBurstFrames);
      node->setScale(1 + float(kBurstFrames - delay) / 6);
      over = --delay <= 0;
  }
}

void FightXiaoGuo::leaveForCounter() {
  sta = flying;
  flyToCounter(*jt, smallkind);
  maplayer->addXG(amountLabel, smallkind, otherkind, this, nullptr, 0, delaytotal);
}

void FightXiaoGuo::land() {
  SoundEventer::play_coins();
  arrive();
}

void FightXiaoGuo::arrive() {
  if (bigkind != reward || sta == bursting) return;
  sta = bursting;  // set first: if something below fails, the reward must not be credited again
  delay = kBurstFrames;
  countInTheAir(smallkind, -delaytotal);
  const ServerTime::ProcessingReply at(booked);
  credit(*maplayer->visitbean, smallkind, delaytotal);
}

void FightXiaoGuo::beginAmountLabel() {
  addAmount(smallkind == popularity ? praise : smallkind);
  riseClearOf(maplayer->fxglist, rolefrom->node->position(), 1.6f);
}

// ---- on a visit: one point each for the visitor, who gets them when the server has confirmed the help

void FightXiaoGuo::beginVisitReward() {
  paintnode = EffectIcons::still(agroot.get(), "texiao.bin", smallkind, otherkind);
  popOut(maplayer->xgpanel.get(), 215);
  hopAside(*jt, delayindex);
}

void FightXiaoGuo::stepVisitReward() {
  jt->logic();
  setdepth(EffectIcons::overAll);
  if (!jt->overflag) return;
  if (sta == poppingOut) {
    if (actiondelay-- > 0) return;
    sta = flying;
    const Vec2 wayHome{float(CTGlobal::realWidth) - 50, 50};
    jt->creat(wayHome, smallkind == friendship ? 200 : 0, 1, 1, /*lowers=*/false, /*startsSlowly=*/false);
    return;
  }
  over = true;
  SoundEventer::play_coins();
}

// ---- ingredients that a skill has saved. `otherkind` is their number, `delaytotal` their type

void FightXiaoGuo::beginMaterial() {
  paintnode = EffectIcons::item(agroot.get(), delaytotal, smallkind);
  addLabel(agroot.get(), "+" + std::to_string(otherkind));
  labelgen->setPosition({44, 0});
  labelgen->setActive(false);
  popOut(maplayer->pmap->nomallayer.get(), 50);
  jt->creat(Vec2(node->position()) + Vec2{70 + 30 * float(delayindex), 0}, 100, 2, 0.6f, /*lowers=*/true,
            /*startsSlowly=*/false);
}

void FightXiaoGuo::stepMaterial() {
  if (actiondelay > 0) {
    --actiondelay;
    return;
  }
  jt->logic();
  setdepth(EffectIcons::overAll);
  if (sta == flying) {
    setAlpha(toInt((1 - jt->_elapsed / jt->_duration) * 255));
    over = jt->overflag;
  } else if (jt->overflag) {
    sta = flying;
    jt->creat(Vec2(node->position()) + Vec2{0, 100}, 0, 1, 1.2f, /*lowers=*/false, /*startsSlowly=*/false);
    labelgen->setActive(true);
  }
}

}  // namespace game
