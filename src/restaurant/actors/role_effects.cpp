// The effects that play on an actor and end with it.
#include "api/kitchen.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/scene/map_layer.h"

namespace game {

static bool isEffectOf(const FightXiaoGuo& effect, int bk, int sk, int ok) {
  return effect.bigkind == bk && effect.smallkind == sk && effect.otherkind == ok;
}

static bool wouldGoUnseen(const Role& actor, int bk) {
  return bk == FightXiaoGuo::risingLabel && !actor.node->activeInScene();
}

// Most furniture has no root for effects, and shows none.
void Role::startEffect(Node* root, int bk, int sk, int ok, int delay, int k) {
  if (!root) return;
  FightXiaoGuo* made = newPrefab<FightXiaoGuo>("vxiaoguo");
  made->create(0, maplayer.get(), root);
  made->iinit(bk, sk, ok, this, nullptr, false, delay, k);
  xglist.add(made);
}

void Role::addxg(int bk, int sk, int ok) {
  if (wouldGoUnseen(*this, bk)) return;
  startEffect(xgroot.get(), bk, sk, ok, 0, 0);
  if (uicf) Kitchen::addxg(uicf, bk, sk, ok);
}

void Role::addxg(int bk, int sk, int ok, int delay, int k) { startEffect(xgroot.get(), bk, sk, ok, delay, k); }

void Role::addxg2(int bk, int sk, int ok) {
  if (wouldGoUnseen(*this, bk)) return;
  for (const Ptr<FightXiaoGuo>& playing : xglist)
    if (playing && isEffectOf(*playing, bk, sk, ok)) return;
  startEffect(agroot.get(), bk, sk, ok, 0, 0);
}

void Role::delxg2(int bk, int sk, int ok) {
  for (const Ptr<FightXiaoGuo>& playing : xglist)
    if (playing && isEffectOf(*playing, bk, sk, ok)) playing->over = true;
}

// By index, since an effect may start another.
void Role::xglogic() {
  for (int i = 0; i < xglist.size();) {
    const Ptr<FightXiaoGuo> playing = xglist[i];
    if (playing) playing->logic();
    if (playing && !playing->over) {
      ++i;
      continue;
    }
    if (playing) destroy(playing->node.get());
    xglist.remove(playing);
  }
}

void Role::xgsetdepth() {
  for (const Ptr<FightXiaoGuo>& playing : xglist)
    if (playing) playing->setdepth(0);
}

void Role::clearxg() {
  for (const Ptr<FightXiaoGuo>& playing : xglist)
    if (playing) destroy(playing->node.get());
  xglist.clear();
}

}  // namespace game
