#include "restaurant/effects/diao_wu.h"

#include "api/staff.h"
#include "defs/rows/items.h"
#include "defs/rows/stories.h"
#include "engine/core/log.h"
#include "engine/motion/tween.h"
#include "protocol/storage.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/effects/icons.h"
#include "restaurant/effects/jump_to.h"
#include "restaurant/scene/map_layer.h"
#include "ui/blocks/dialogs/notify_message.h"

namespace game {

static constexpr float kFloatHeight = 60;

static Ref<RewardBean> giftOf(int guestId) {
  const Ref<Staff_CustomerBean> guest = rowById(Staff_CustomerDef::datas, guestId);
  return guest ? guest->dropItem : nullptr;
}

void DiaoWu::create(int id, MapLayer* mapLayer, Node* target) {
  Role::create(id, mapLayer, target);
  cellkind = drop;
}

void DiaoWu::iinit(int kind, int subKind, int otherKind, Ptr<Role> from) {
  bigkind = kind;
  smallkind = subKind;
  otherkind = otherKind;
  rolefrom = from;
  node->name = "diaoluowu";
  sta = poppingOut;
  over = !(kind == collectible ? showCollectible() : kind == gift && showGift());
  if (over)
    return Log::warnMissing("what is dropped as " + std::to_string(kind) + "_" +
                            std::to_string(kind == gift ? otherKind : subKind));
  const Vec2 start = Vec2(rolefrom->node->position()) + EffectIcons::tableTop;
  node->setPosition(start);
  jt = node->add<JumpTo>();
  jt->creat(start + Vec2{100, 50}, 100, 2, 0.8f, /*lowers=*/true, /*startsSlowly=*/false);
}

bool DiaoWu::showCollectible() {
  const Ref<P_CollectionBean> piece = P_Collection::getCollection(smallkind);
  if (!piece) return false;
  paintnode = newPrefab<PaintNode>("vart");
  paintnode->create(agroot.get(), "Icon_Collection.bin", piece->Icon, 0, 0);
  paintnode->paint();
  paintnode->setdepth(10);
  guang = paintnode->node->child("Sprite");
  guang->setActive(false);
  return true;
}

bool DiaoWu::showGift() {
  if (const Ref<RewardBean> item = giftOf(otherkind)) paintnode = EffectIcons::item(agroot.get(), item->type, item->id);
  return bool(paintnode);
}

void DiaoWu::logic() {
  constexpr int framesOnTheFloor = 300;
  if (over) return;
  if (sta == floating) return paintnode->setAlpha(toInt((1 - paintnode->node->position().y / kFloatHeight) * 255));
  if (sta == lying) {
    if (--delay < 0) piao(floating);
    return;
  }
  setdepth(EffectIcons::overAll);
  jt->logic();
  if (!jt->overflag) return;
  sta = lying;
  delay = framesOnTheFloor;
  if (bigkind == collectible) piao(floating);
}

void DiaoWu::piao(int state) {
  if (sta != lying) return;
  sta = state;
  PositionTween* rise = tween<PositionTween>(paintnode->node.get(), 0.6f, Vec3{0, kFloatHeight});
  rise->delay = 0.1f;
  rise->whileHidden = true;
  rise->finished.add(this, [this] { over = true; });
  if (bigkind == gift) return announceGift();
  Collection::showFound(smallkind, response);
}

void DiaoWu::removeAllDrops(MapLayer& map) {
  for (const Ptr<DiaoWu>& drop : map.dlwlist) {
    if (!drop->over && drop->sta != floating) {
      if (drop->bigkind == gift)
        drop->announceGift();
      else
        Collection::announce(drop->smallkind, *drop->response);
    }
    destroy(drop->node.get());
  }
  map.dlwlist.clear();
  for (const auto& event : map.eventlist) {
    const RewardList unseen = std::exchange(event->skillrewards, {});
    NotifyMessage::showPresents(unseen);
  }
  for (const auto& person : map.pplist) person->visit.nameUnseenPresents();
}

void DiaoWu::announceGift() const { NotifyMessage::showPresents({giftOf(otherkind)}); }

}  // namespace game
