// The point of the world under a finger, and what it hits.
#pragma once
#include "restaurant/scene/map_layer.h"

namespace game {

class TouchPoint {
 public:
  TouchPoint(MapLayer& map, Vec3 world) : map(map), world(world) {}

  Vec2 onMap() const;
  Vec2 cell() const;  // (-1, -1) outside the grid

  // Whether the node is less than `reach` away, in units of the screen, or in those of the map while the map is
  // enlarged.
  bool isNear(const Node& place, float reach = Role::qipaor) const;
  bool hits(const Ptr<PaintNode>& bubble) const;               // if the bubble is visible and no other one is nearer
  bool hits(const Ptr<PaintNode>& bubble, float reach) const;  // if the bubble is visible
  bool hits(const Role& body) const { return body.containspoint(world); }

  bool onDrop() const;  // also collects the dropped thing

  // Offers the actors of class T to `take`, from front to back, until it returns true. Leaves out the actors that the
  // present view fades.
  template <class T = Role, class Take>
  bool offer(const List<Ptr<Role>>& actors, Take take) const {
    for (int i = actors.size() - 1; i >= 0; --i)
      if (T* actor = dynamic_cast<T*>(actors[i].get()); actor && isInView(*actor) && take(*actor)) return true;
    return false;
  }

  // Like `offer`, for taps on bodies. A person's box also covers half of the neighbour behind her, so actors whose
  // picture is really at this point are offered first.
  template <class Take>
  bool offerBodies(const List<Ptr<Role>>& actors, Take take) const {
    return offer(actors, [&](Role& actor) { return !isBesideFigure(actor) && take(actor); }) || offer(actors, take);
  }

  // Returns the actor if it is a girl or cat that the player may pick and the finger hits her, or else null.
  // `borrowedToo`: also returns borrowed girls.
  Role* pickedGirl(Role& actor, bool borrowedToo = false) const;
  People* girlOn(Role& actor) const;  // the girl whom this piece upstairs draws, or null

 protected:
  MapLayer& map;
  const Vec3 world;

 private:
  bool isInView(const Role& actor) const;
  bool isBesideFigure(const Role& actor) const;
};

}  // namespace game
