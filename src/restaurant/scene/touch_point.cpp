#include "restaurant/scene/touch_point.h"

#include "anim/skeleton/apaint_node_skel_t.h"
#include "restaurant/actors/mao.h"
#include "restaurant/actors/overhead.h"
#include "restaurant/effects/diao_wu.h"
#include "restaurant/grid/pmap.h"

namespace game {

Vec2 TouchPoint::onMap() const { return map.pmap->node->toLocal(world); }
Vec2 TouchPoint::cell() const { return PMap::to90cellpos(onMap()); }

bool TouchPoint::isNear(const Node& place, float reach) const {
  return (onMap() - map.pmap->node->toLocal(place.worldPosition())).length() < reach / map.fingers.mapscale;
}

bool TouchPoint::hits(const Ptr<PaintNode>& bubble, float reach) const {
  return bubble && bubble->node->activeInScene() && isNear(*bubble->node, reach);
}

bool TouchPoint::hits(const Ptr<PaintNode>& bubble) const {
  return hits(bubble, Role::qipaor) && Overhead::isMeant(*bubble->node, world);
}

bool TouchPoint::isInView(const Role& actor) const {
  return map.shitukind != (actor.cellkind == Role::furniture ? MapLayer::viewPeople : MapLayer::viewFurniture);
}

bool TouchPoint::isBesideFigure(const Role& actor) const {
  const TwoSided* figure = nullptr;
  if (const auto* person = dynamic_cast<const People*>(&actor)) figure = person->spaintnode.get();
  if (const auto* cat = dynamic_cast<const Mao*>(&actor)) figure = cat->spaintnode.get();
  return figure && hits(actor) && !figure->covers(world);
}

Role* TouchPoint::pickedGirl(Role& actor, bool borrowedToo) const {
  const auto* person = dynamic_cast<People*>(&actor);
  const bool free = person ? !person->autoflag && (borrowedToo || !person->jielaideflag) : actor.cellkind == Role::cat;
  return free && actor.ppbean && hits(actor) ? &actor : nullptr;
}

People* TouchPoint::girlOn(Role& actor) const {
  const auto* piece = dynamic_cast<JiaJu*>(&actor);
  if (!piece || piece->bigkind != JiaJu::JJK_GONGNENG || piece->upflag != map.twocengflag) return nullptr;
  return piece->pastime.gongnengjiarenflag && hits(*piece) ? piece->pp.get() : nullptr;
}

bool TouchPoint::onDrop() const {
  for (const Ptr<DiaoWu>& drop : map.dlwlist)
    if (isNear(*drop->node)) {
      drop->piao(DiaoWu::floating);
      return true;
    }
  return false;
}

}  // namespace game
