// One picture of an animation group: modules placed, turned, scaled and faded, and areas for touch and collision.
#pragma once
#include "anim/groups/module.h"

namespace game {

// An area that belongs to a frame, in the frame's pixels, y down.
struct CollisionArea : Record {
  enum Type { COLLISION, HURT, HURT_VERTIGO, HURT_FLY_UP, HURT_FLY_AWAY };
  int type = COLLISION;
  int x = 0, y = 0, width = 0, height = 0;
};

// The same with fractions of a pixel. It also serves as the rectangle around a whole frame.
struct DovCollisionArea : Record {
  enum Type { COLLISION, HURT, HURT_VERTIGO, HURT_FLY_UP, HURT_FLY_AWAY };
  int type = COLLISION;
  float x = 0, y = 0, width = 0, height = 0;

  DovCollisionArea() = default;
  DovCollisionArea(float x, float y, float width, float height) : x(x), y(y), width(width), height(height) {}

  std::string toString() const;
  Ref<DovCollisionArea> clone() const { return make<DovCollisionArea>(*this); }
  Ref<DovCollisionArea> reform(int offx, int offy) const;             // a moved copy
  Ref<DovCollisionArea> bigger(int moreWidth, int moreHeight) const;  // a copy that has grown on all sides
  // Half the sum of position and size, which is not the middle. Callers rely on this.
  float centerX() const { return (x + width) * 0.5f; }
  float centerY() const { return (y + height) * 0.5f; }
};

struct Frame : Record {
  int id = 0;

  // ---- the placed modules. Each list has one entry for each of them.
  Array<Ref<Module>> modules;
  std::vector<float> locx, locy;  // upper left corner, y down
  std::vector<byte> rotate;       // above 3: turned on its side
  std::vector<float> moduleFreeRotate, moduleFreeRotateRefX, moduleFreeRotateRefY;
  std::vector<float> moduleTransparency, moduleScaleX, moduleScaleY;
  std::vector<float> modulePosX, modulePosY;

  // ---- of the whole frame
  int rotateAngle = 0, rotateRefX = 0, rotateRefY = 0;
  int frameScaleRefX = 0, frameScaleRefY = 0;
  float transparency = 1, frameScaleX = 1, frameScaleY = 1;
  Array<Ref<CollisionArea>> collides;

  void read(int number, JavaReader& in, const GroupFile& datas);

  // Returns the rectangle around all modules. It is computed at the first call and stays the same after that.
  Ref<DovCollisionArea> getRectangle();
  Ref<CollisionArea> getCollisionArea(int index) const { return collides[index]; }  // for scripts
  Array<Ref<CollisionArea>> getCollisionAreas() const { return collides; }
  Array<Ref<CollisionArea>> getCollisionAreas(int start, int end) const;  // `start` and `end` included
  Array<Ref<CollisionArea>> getCollisionAreas(int type) const;

 protected:
  Ref<DovCollisionArea> bounds() const;

 private:
  void readPlaced(size_t place, JavaReader& in, const GroupFile& datas);

  Ref<DovCollisionArea> rectangle_;
};

}  // namespace game
