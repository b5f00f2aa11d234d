// One picture of an animation group: modules placed, turned, scaled and faded, and areas for touch and collision.
#pragma once
#include "anim/groups/module.h"

namespace game {

// An area that a frame carries, in the frame's pixels, y down.
struct CollisionArea : Record {
  enum Type { COLLISION, HURT, HURT_VERTIGO, HURT_FLY_UP, HURT_FLY_AWAY };
  int type = COLLISION;
  int x = 0, y = 0, width = 0, height = 0;
};

// The same with fractions: what surrounds a whole frame.
struct DovCollisionArea : Record {
  enum Type { COLLISION, HURT, HURT_VERTIGO, HURT_FLY_UP, HURT_FLY_AWAY };
  int type = COLLISION;
  float x = 0, y = 0, width = 0, height = 0;

  DovCollisionArea() = default;
  DovCollisionArea(float x, float y, float width, float height) : x(x), y(y), width(width), height(height) {}

  std::string toString() const;
  Ref<DovCollisionArea> clone() const { return make<DovCollisionArea>(*this); }
  Ref<DovCollisionArea> reform(int offx, int offy) const;             // moved
  Ref<DovCollisionArea> bigger(int moreWidth, int moreHeight) const;  // grown round its middle
  // Half the sum of place and size, not the middle: callers reckon with it.
  float centerX() const { return (x + width) * 0.5f; }
  float centerY() const { return (y + height) * 0.5f; }
};

struct Frame : Record {
  int id = 0;

  // ---- the placed modules, one entry of each list for each of them
  Array<Ref<Module>> modules;
  std::vector<float> locx, locy;  // upper left corner, y down
  std::vector<byte> rotate;       // above 3: lies on its side
  std::vector<float> moduleFreeRotate, moduleFreeRotateRefX, moduleFreeRotateRefY;
  std::vector<float> moduleTransparency, moduleScaleX, moduleScaleY;
  std::vector<float> modulePosX, modulePosY;

  // ---- of the whole frame
  int rotateAngle = 0, rotateRefX = 0, rotateRefY = 0;
  int frameScaleRefX = 0, frameScaleRefY = 0;
  float transparency = 1, frameScaleX = 1, frameScaleY = 1;
  Array<Ref<CollisionArea>> collides;

  void read(int number, JavaReader& in, const GroupFile& datas);

  // Round all modules as they were when first asked for.
  Ref<DovCollisionArea> getRectangle();
  Ref<CollisionArea> getCollisionArea(int index) const { return collides[index]; }  // for scripts
  Array<Ref<CollisionArea>> getCollisionAreas() const { return collides; }
  Array<Ref<CollisionArea>> getCollisionAreas(int start, int end) const;  // both included
  Array<Ref<CollisionArea>> getCollisionAreas(int type) const;

 protected:
  Ref<DovCollisionArea> bounds() const;

 private:
  void readPlaced(size_t place, JavaReader& in, const GroupFile& datas);

  Ref<DovCollisionArea> rectangle_;
};

}  // namespace game
