// Effects that fly over the map, and things that are dropped on it.
#include "api/staff.h"
#include "player/user_bean.h"
#include "protocol/storage.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/effects/diao_wu.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/map_layer.h"

namespace game {

static Node* parentOfEffect(const MapLayer& map, int kind, Ptr<Role> from) {
  switch (kind) {
    case FightXiaoGuo::reward:
    case FightXiaoGuo::visitReward:
    case FightXiaoGuo::amountLabel: return map.xg1panel.get();
    case FightXiaoGuo::dishFromHand:
    case FightXiaoGuo::dishToHand:
    case FightXiaoGuo::afterimage: return from->node->parent();
    default: return map.pmap->nomaltemp2layer.get();
  }
}

static bool joinsAnother(const List<Ptr<FightXiaoGuo>>& effects, int counter, const Role* from, int amount) {
  constexpr int most = 8;
  int inTheAir = 0;
  for (const Ptr<FightXiaoGuo>& one : effects) inTheAir += one && one->bigkind == FightXiaoGuo::reward;
  for (const Ptr<FightXiaoGuo>& one : effects)
    if (one && one->tryToMerge(counter, from, amount, inTheAir >= most)) return true;
  return false;
}

// While the upper floor is shown, no effects are created, but the rewards from the ground floor are still credited.
void MapLayer::addXG(int kind, int subKind, int otherKind, Ptr<Role> from, Ptr<Role> to, int delayIndex, int amount) {
  if (!zijiflag && kind != FightXiaoGuo::visitReward) return;
  if (twocengflag) {
    if (kind == FightXiaoGuo::reward && otherKind == 0) FightXiaoGuo::credit(*visitbean, subKind, amount);
    return;
  }
  if (kind == FightXiaoGuo::reward && joinsAnother(fxglist, subKind, from.get(), amount)) return;
  FightXiaoGuo* effect = newPrefab<FightXiaoGuo>("vxiaoguo");
  effect->create(0, this, parentOfEffect(*this, kind, from));
  effect->iinit(kind, subKind, otherKind, from, to, false, delayIndex, amount);
  fxglist.add(effect);
}

static DiaoWu* placeDrop(MapLayer& map, int kind, int subKind, int otherKind, Ptr<Role> from) {
  DiaoWu* drop = newPrefab<DiaoWu>("vdiaoluo");
  drop->create(0, &map, map.pmap->exlayer.get());
  drop->iinit(kind, subKind, otherKind, from);
  map.dlwlist.add(drop);
  return drop;
}

void MapLayer::addDW(int kind, int subKind, int otherKind, Ptr<Role> from) {
  placeDrop(*this, kind, subKind, otherKind, from);
  if (twocengflag) DiaoWu::removeAllDrops(*this);
}

// Returns a waitress or cook whom the player can see. Returns null if the player looks at the upper floor, is about to
// leave, or has left.
static People* girlSeenAtWork() {
  const BeanInstance& whereabouts = *BeanInstance::getInstance();
  const MapLayer* map = MapLayer::shown();
  const Ref<UserBean> host = whereabouts.visitBean ? whereabouts.visitBean : whereabouts.userBean;
  if (!map || map->twocengflag || map->visitbean != host) return nullptr;
  return firstActor(map->pplist, [](const People& one) {
    return one.bigkind == People::PPK_FUWUYUAN || one.bigkind == People::PPK_CHUSHI;
  });
}

void MapLayer::diaoart(int collectId) {
  NetSender::send_GetCollect(collectId, {}, [=](const Ref<X11405Response>& reply) {
    if (!reply) return;
    if (People* girl = girlSeenAtWork())
      placeDrop(*girl->maplayer, DiaoWu::collectible, collectId, 0, girl)->response = reply;
    else
      Collection::announce(collectId, *reply);
  });
}

}  // namespace game
