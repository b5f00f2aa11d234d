// The small moves that the events' steps are written in.
#pragma once
#include "api/outcomes.h"
#include "api/story.h"
#include "defs/rules/service.h"
#include "engine/scene/clock.h"
#include "model/player/user_bean.h"
#include "restaurant/actors/bubble_icons.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/map_layer.h"

namespace game {

inline bool chance(float percent) { return float(Random::range(0, 100)) < percent; }

// ---- questions to the player

inline constexpr int kQuestionTicks = 900;

// Another question or a story lies over the restaurant: his time to answer here doesn't run. In a lesson it does, for
// that may need whoever asks.
inline bool hasToAnswerElsewhere() {
  const Node* stage = Story::otherroot();
  return stage && stage->active() && !Story::isTutorialRunning() && !Story::isLessonRunning();
}

// Who waits for him takes up a table, or does no work, and he may have put the game down there. So everybody waits for
// a minute in all, which he regains once he is back.
inline constexpr int kPatience = 1800;
inline int patienceLeft = kPatience;
inline void countPatience() {  // once a tick
  patienceLeft = std::clamp(patienceLeft + (hasToAnswerElsewhere() ? -1 : 1), 0, kPatience);
}
inline bool isPutOff() { return hasToAnswerElsewhere() && patienceLeft > 0; }

// ---- ways

inline bool isCell(Vec2 cell) { return cell.x != -1; }  // a search for one has found it
inline void walkTo(People& person, Vec2 cell) { person.walkto(toInt(cell.x), toInt(cell.y)); }
inline void flashTo(People& person, Vec2 cell, bool upstairs = false) {
  person.shanto(toInt(cell.x), toInt(cell.y), upstairs);
}
inline void placeOn(People& person, Vec2 cell) { person.setPosition1(cell * CellData::CELLW); }
inline void getUpOn(People& person, Vec2 cell) { person.qishen(toInt(cell.x), toInt(cell.y), nullptr, nullptr); }

// One more cell at the end of her way. The same cell twice would count as having arrived.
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
  guest.bornindex = streetEnd;
  walkTo(guest, JiaJu::chushengpointarray.at(size_t(streetEnd)));
}

// ---- what is earned

inline void flyFrom(Role& from, FightXiaoGuo::Counter counter, int amount, int turn = 0) {
  from.maplayer->addXG(FightXiaoGuo::reward, counter, 0, &from, nullptr, turn, amount);
}

// What an answer has paid. By then he may have left, or put the piece away: then nothing flies.
inline void takePay(Ptr<Role> from, FightXiaoGuo::Counter counter, int amount, int turn = 0) {
  from ? flyFrom(*from, counter, amount, turn) : FightXiaoGuo::credit(*UserBean::own(), counter, amount);
}
inline callbackInt payFrom(Ptr<Role> from, FightXiaoGuo::Counter counter, int amount) {
  return [=](int) { takePay(from, counter, amount); };
}
// For a skill: coins or hearts.
inline void dropPay(Ptr<People> girl, const RewardList& pay) {
  for (const auto& item : pay) {
    const auto counter = item->type == Statics::TYPE_COINS ? FightXiaoGuo::coins : FightXiaoGuo::friendship;
    girl ? girl->diaoqian(counter, item->getItemSum())
         : FightXiaoGuo::credit(*UserBean::own(), counter, item->getItemSum());
  }
}

// ---- work and skills

// Work tires her, unless she is borrowed.
inline void reportService(const People& girl, int action) {
  if (!girl.jielaideflag) NetSender::sendStaffService(girl.ppbean, action);
}

// If it works now, the server hears of it. What it pays falls from her.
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
