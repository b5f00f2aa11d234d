// Small functions that the steps of many events use.
#pragma once
#include "api/outcomes.h"
#include "api/story.h"
#include "defs/rules/service.h"
#include "engine/scene/clock.h"
#include "player/user_bean.h"
#include "restaurant/actors/bubble_icons.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/map_layer.h"

namespace game {

inline bool chance(float percent) { return float(Random::range(0, 100)) < percent; }

// ---- questions to the player

inline constexpr int kQuestionTicks = 900;

// Whether another question or a story covers the restaurant. Meanwhile the player's time to answer here doesn't run.
// During a lesson it does, because the lesson may need the person who asks.
inline bool isCoveredByQuestion() {
  const Node* stage = Story::otherroot();
  return stage && stage->active() && !Story::isTutorialRunning() && !Story::isLessonRunning();
}

// For how many ticks people still wait while the player has to answer elsewhere. Whoever waits takes up a table or does
// no work, and the player may have put the device down. So all of them together wait for a minute at most, which fills
// up again when the player is back.
inline constexpr int kPatience = 1800;
inline int ticksToWait = kPatience;
inline void updateTicksToWait() {  // called once a tick
  ticksToWait = std::clamp(ticksToWait + (isCoveredByQuestion() ? -1 : 1), 0, kPatience);
}
inline bool isWaitSuspended() { return isCoveredByQuestion() && ticksToWait > 0; }

// ---- walking

inline bool isCell(Vec2 cell) { return cell.x != -1; }  // whether a search has found a cell
inline void walkTo(People& person, Vec2 cell) { person.walkto(toInt(cell.x), toInt(cell.y)); }
inline void flashTo(People& person, Vec2 cell, bool upstairs = false) {
  person.shanto(toInt(cell.x), toInt(cell.y), upstairs);
}
inline void placeOn(People& person, Vec2 cell) { person.setPosition1(cell * CellData::CELLW); }
inline void getUpOn(People& person, Vec2 cell) { person.qishen(toInt(cell.x), toInt(cell.y), nullptr, nullptr); }

// Adds a cell to the end of the person's path, unless the path already ends there: that would count as having arrived.
inline void walkOnTo(People& person, Vec2 cell) {
  const Vec2 last = person.pIndex < person.path.size() ? person.path.last() : cellOfActor(person);
  if (isCell(cell) && cell != last) person.path.add(cell);
}

inline bool hasArrived(const People& person) {
  return person.sta == Role::STA_STAND && person.pIndex == person.path.size();
}

inline Vec2 insideDoor(const People& person) { return JiaJu::menpointarray[person.menrdmpoint]; }
inline Vec2 outsideDoor(const People& person) { return JiaJu::menpointarray[person.menrdmpoint + 2]; }

inline constexpr int kStreetEnds = 4;
inline int anyStreetEnd() { return Random::range(0, kStreetEnds); }
inline void walkHome(People& guest, int streetEnd = anyStreetEnd()) {
  guest.visit.bornindex = streetEnd;
  walkTo(guest, JiaJu::chushengpointarray.at(size_t(streetEnd)));
}

// ---- rewards

inline void flyFrom(Role& from, FightXiaoGuo::Counter counter, int amount, int turn = 0) {
  from.maplayer->addXG(FightXiaoGuo::reward, counter, 0, &from, nullptr, turn, amount);
}

// Shows what the player has earned by a reply. If the actor is gone by then, because the player has left or has put the
// piece away, it is credited at once.
inline void takePay(Ptr<Role> from, FightXiaoGuo::Counter counter, int amount, int turn = 0) {
  if (from)
    flyFrom(*from, counter, amount, turn);
  else
    FightXiaoGuo::credit(*UserBean::own(), counter, amount);
}
inline callbackInt payFrom(Ptr<Role> from, FightXiaoGuo::Counter counter, int amount) {
  return [=](int) { takePay(from, counter, amount); };
}
// Lets the pay for a skill pop out of the girl: coins or hearts.
inline void dropPay(Ptr<People> girl, const RewardList& pay) {
  for (const auto& item : pay) {
    const auto counter = item->type == Statics::TYPE_COINS ? FightXiaoGuo::coins : FightXiaoGuo::friendship;
    if (girl)
      girl->diaoqian(counter, item->getItemSum());
    else
      FightXiaoGuo::credit(*UserBean::own(), counter, item->getItemSum());
  }
}

// ---- work and skills

// Reports the girl's work, which costs her energy. Borrowed girls don't tire.
inline void reportService(const People& girl, int action) {
  if (!girl.jielaideflag) NetSender::sendStaffService(girl.ppbean, action);
}

// Uses a skill if it works now, and reports it to the server. What it pays pops out of the girl. Returns whether it
// worked.
inline bool useSkill(People& girl, int skill) {
  if (!girl.havenewskillcanuse(skill)) return false;
  NetSender::sendUseNewSkill(girl.ppbean->getUid(), skill, false,
                             [girl = Ptr(&girl)](bool used, const RewardList& pay) {
                               if (used) dropPay(girl, pay);
                             });
  return true;
}

inline void reportLuck(const People& girl, int skill, callbackInt booked = {}) {
  NetSender::reportLuck(girl.ppbean->getUid(), skill, std::move(booked));
}

inline void strikePose(People& girl, int action) {
  girl.skillindex = action;
  girl.setSta(People::STA_SKILL2);
}

// ---- tables and stoves

inline bool showsDish(const JiaJu& table) { return table.caipaintnode && table.caipaintnode->node->active(); }

inline void turnToStove(People& girl) {
  if (girl.bigkind == People::PPK_CHUSHI && girl.chushidechufang) girl.setDirectByJiaJu(*girl.chushidechufang);
}

inline void showEnergyGained(People& girl, int energy) {
  girl.addxg(FightXiaoGuo::valueBubble, FightXiaoGuo::Gain::energy, energy);
}

}  // namespace game
