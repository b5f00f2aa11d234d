// Sparks, signs and numbers of a fighter. No rule depends on them.
#include "fight/battle/battle_parts.h"
#include "fight/battle/fight_control.h"
#include "fight/battle/fight_xg.h"
#include "fight/battle/fighters/fight_object.h"
#include "restaurant/actors/prefabs.h"

namespace game {

static FightXG* addEffect(List<Ptr<FightXG>>& list, const char* prefab, Node* parent) {
  auto* effect = newPrefab<FightXG>(prefab);
  effect->create(0, nullptr, parent);
  list.add(effect);
  return effect;
}

// ---- creating effects

void FightObject::addxgpiaozi(int kind, int subKind, int otherKind, int delaytotal) {
  if (!node->activeInScene()) return;
  // A number already on show may take this hit in, and then no new one appears.
  for (const Ptr<FightXG>& shown : xgzilist)
    if (shown->addSimultaneousHit(subKind, otherKind == FightXG::critical, delaytotal)) return;
  // Numbers are reused: idle ones wait in xgzichilist, visible ones are in xgzilist. A new one is
  // built just when none is idle. Its parent is the node of the fight, not of the fighter.
  if (xgzichilist.empty()) addEffect(xgzichilist, "vfxgzi", fc->node.get());
  const Ptr<FightXG> number = xgzichilist.first();
  xgzichilist.removeAt(0);
  number->node->setActive(true);
  // The size is read before the number joins the list, so the first one gets 0 and the third gets
  // 2.
  number->iinit(kind, subKind, otherKind, this, nullptr, xgzilist.size(), delaytotal);
  xgzilist.add(number);
}

void FightObject::addxgaida(int bulletId) {
  addEffect(xglist, "vfxg", agroot1.get())->iinit4fly(this, FightBulletDef::datas[bulletId]->ActionBeHit, 100);
}

void FightObject::addxgnohit(const std::string& actionname) {
  addEffect(xglist, "vfxg", agroot1.get())->iinit4fly(this, actionname, 0);
}

void FightObject::addxgtoworld(const std::string& actionname) {
  addEffect(fc->xglist, "vfxg", fc->node.get())->iinittoworld(this, actionname);
}

// A lasting effect is shown once per action name, so a second stun doesn't stack a second sign on
// the first.
void FightObject::addactxg(const std::string& actionname) {
  for (const Ptr<FightXG>& effect : xglist)
    if (effect->bigkind == FightXG::lasting && effect->actionname == actionname) return;
  addEffect(xglist, "vfxg", agroot1.get())->iinit3buf(this, actionname);
}

// ---- ending effects

void FightObject::delactxg() {
  removeIf(xglist, [](FightXG& effect) { return effect.bigkind == FightXG::lasting; });
}

// Marks the matching effects as over and leaves them in the list, whereas delactxg() takes its
// effects out at once.
void FightObject::delxg2(int kind, int subKind, int otherKind) {
  for (const Ptr<FightXG>& effect : xglist)
    if (effect->bigkind == kind && effect->smallkind == subKind && effect->otherkind == otherKind) effect->over = true;
}

void FightObject::clearxg() {
  for (const Ptr<FightXG>& number : xgzichilist)
    if (number) destroy(number->node.get());  // null if it was destroyed with its scene
  xgzichilist.clear();
}

// ---- a step

void FightObject::xglogic(float dt) {
  updateAndRemove(xglist, dt);
  // Runs over a copy, because finished numbers leave xgzilist inside the loop. They are hidden and
  // go back to the idle ones, where addxgpiaozi() picks them up again.
  for (const Ptr<FightXG>& number : xgzilist.copy()) {
    number->logic(dt);
    if (!number->over) continue;
    number->node->setActive(false);
    xgzilist.remove(number);
    xgzichilist.add(number);
  }
  for (const auto& effect : {xgpaintnode, buffxgpaintnode}) {
    if (!effect->node->active()) continue;
    effect->logic();
    // These two figures belong to the fighter and are reused, so they are hidden at the end of
    // their action instead of being removed. Looping actions go on until other code hides them.
    if (effect->isCurrEnd && !effect->isloop) effect->node->setActive(false);
  }
}

void FightObject::xgsetdepth() {
  for (const Ptr<FightXG>& effect : xglist) effect->setdepth(0);
  for (const Ptr<FightXG>& number : xgzilist) number->setdepth(0);
  for (const auto& effect : {xgpaintnode, buffxgpaintnode})
    if (effect->node->active()) effect->setdepth(10);
}

}  // namespace game
