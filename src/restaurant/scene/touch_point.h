// A point of the world under a finger, and what it hits.
#pragma once
#include "restaurant/scene/map_layer.h"

namespace game {

class TouchPoint {
 public:
  TouchPoint(MapLayer& map, Vec3 world) : map(map), world(world) {}

  Vec2 onMap() const;
  Vec2 cell() const;  // (-1, -1) off the grid

  // Within so many units of the screen, or of the map while that is shown larger.
  bool isNear(const Node& place, float reach = Role::qipaor) const;
  bool hits(const Ptr<PaintNode>& bubble) const;               // if it is shown, and no other bubble is nearer
  bool hits(const Ptr<PaintNode>& bubble, float reach) const;  // if it is shown
  bool hits(const Role& body) const { return body.containspoint(world); }

  bool onDrop() const;  // collects it

  // Offers the actors of one class to `take`, from front to back, until it takes one. The view leaves out what it
  // has faded.
  template <class T = Role, class Take>
  bool offer(const List<Ptr<Role>>& actors, Take take) const {
    for (int i = actors.size() - 1; i >= 0; --i)
      if (T* actor = dynamic_cast<T*>(actors[i].get()); actor && isInView(*actor) && take(*actor)) return true;
    return false;
  }

  // The same for bodies. Whom the point really shows comes before who only has it in her box: that covers half of her
  // neighbour behind.
  template <class Take>
  bool offerBodies(const List<Ptr<Role>>& actors, Take take) const {
    return offer(actors, [&](Role& actor) { return !isBesideFigure(actor) && take(actor); }) || offer(actors, take);
  }

  // The girl or cat that the player may pick here; none if the actor is no such one. Upstairs borrowed girls count.
  Role* pickedGirl(Role& actor, bool borrowedToo = false) const;
  People* girlOn(Role& actor) const;  // who is drawn by this piece upstairs

 protected:
  MapLayer& map;
  const Vec3 world;

 private:
  bool isInView(const Role& actor) const;
  bool isBesideFigure(const Role& actor) const;
};

}  // namespace game
