// The effects that play on an actor. They are destroyed together with it.
#include "api/kitchen.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/scene/map_layer.h"

namespace game {

// These three numbers are what `addxg2` and `delxg2` take as the same effect. Delay and amount
// don't count.
static bool isEffectOf(const FightXiaoGuo& effect, int kind, int subKind, int otherKind) {
  return effect.bigkind == kind && effect.smallkind == subKind && effect.otherkind == otherKind;
}

// Just the rising labels are held back for an actor that isn't active in the scene; other kinds
// start anyway.
static bool isNotVisible(const Role& actor, int kind) {
  return kind == FightXiaoGuo::risingLabel && !actor.node->activeInScene();
}

// Most furniture has no root for effects (`root` is null) and shows none.
void Role::startEffect(Node* root, int kind, int subKind, int otherKind, int delay, int amount) {
  if (!root) return;
  FightXiaoGuo* made = newPrefab<FightXiaoGuo>("vxiaoguo");
  made->create(0, maplayer.get(), root);
  made->iinit(kind, subKind, otherKind, this, nullptr, false, delay, amount);
  // The list is what `xglogic` goes through, so an effect left out of it would not be advanced or
  // removed there.
  xglist.add(made);
}

void Role::addxg(int kind, int subKind, int otherKind) {
  if (isNotVisible(*this, kind)) return;
  startEffect(xgroot.get(), kind, subKind, otherKind, 0, 0);
  // The copy on the kitchen's screen is started even if this actor has no root for effects. The
  // version with delay and amount makes no such copy.
  if (uicf) Kitchen::addxg(uicf, kind, subKind, otherKind);
}

void Role::addxg(int kind, int subKind, int otherKind, int delay, int amount) {
  startEffect(xgroot.get(), kind, subKind, otherKind, delay, amount);
}

void Role::addxg2(int kind, int subKind, int otherKind) {
  if (isNotVisible(*this, kind)) return;
  // An effect that `delxg2` has ended still counts as playing until `xglogic` takes it off the
  // list.
  for (const Ptr<FightXiaoGuo>& playing : xglist)
    if (playing && isEffectOf(*playing, kind, subKind, otherKind)) return;
  startEffect(agroot.get(), kind, subKind, otherKind, 0, 0);
}

void Role::delxg2(int kind, int subKind, int otherKind) {
  // Marks all matching effects and leaves the list alone, so this can be called while `xglogic` is
  // looping.
  for (const Ptr<FightXiaoGuo>& playing : xglist)
    if (playing && isEffectOf(*playing, kind, subKind, otherKind)) playing->over = true;
}

// Loops by index, because an effect may start another one.
void Role::xglogic() {
  for (int i = 0; i < xglist.size();) {
    const Ptr<FightXiaoGuo> playing = xglist[i];
    if (playing) playing->logic();
    if (playing && !playing->over) {
      ++i;
      continue;
    }
    // The index stays after a removal, because the next effect moves into the gap. With A, B, C
    // and B over at index 1, C is then at 1 and still gets its turn in this tick.
    if (playing) destroy(playing->node.get());
    xglist.remove(playing);
  }
}

void Role::xgsetdepth() {
  for (const Ptr<FightXiaoGuo>& playing : xglist)
    if (playing) playing->setdepth(0);
}

// Destroys the effects at once instead of marking them for `xglogic`.
void Role::clearxg() {
  for (const Ptr<FightXiaoGuo>& playing : xglist)
    if (playing) destroy(playing->node.get());
  xglist.clear();
}

}  // namespace game
