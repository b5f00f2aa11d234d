/*
 * Reads the modules and frames of a group and works out a frame's bounding rectangle and collision
 * areas. The group's options decide the layout: with free rotation a frame has extra fields at its
 * start and more values per module, and with smooth some of these are floats instead of shorts.
 * The per-module lists run parallel to `modules`, so one index fits them all. The reads must keep
 * the order of the file, since nothing in the data marks a field.
 */
#include "anim/groups/frame.h"

#include <climits>

#include "anim/groups/group_file.h"
#include "engine/values/numbers.h"

namespace game {

// ---- module

void Module::read(int number, JavaReader& in, const GroupFile& data, bool longImageArray) {
  id = number;
  type = in.readByte();
  // Other types have no more data here, and reading on would eat into the next module.
  if (type == TYPE_IMG) readPart(in, data, longImageArray);
}

void Module::readPart(JavaReader& in, const GroupFile& data, bool longImageArray) {
  // The `back` fields keep the values from the file beside the ones in use.
  backx = x = in.readShort();
  backy = y = in.readShort();
  backwidth = width = in.readShort();
  backheight = height = in.readShort();
  imgIndex = longImageArray ? in.readInt() : in.readByte();
  // The image names must have been read by now, since their number is the limit.
  if (imgIndex < 0 || imgIndex >= data.imgPath.size()) badIndex(imgIndex, data.imgPath.size());
  floatx = float(x);
  floaty = float(y);
  halfW = float(width) * 0.5f;
  halfH = float(height) * 0.5f;
}

// ---- areas

std::string DovCollisionArea::toString() const {
  return "[" + general(x) + "," + general(y) + "," + general(width) + "," + general(height) + "]";
}

Ref<DovCollisionArea> DovCollisionArea::reform(int offx, int offy) const {
  // Works on a clone, so the area it is called on stays as it is.
  auto moved = clone();
  moved->x += float(offx);
  moved->y += float(offy);
  return moved;
}

Ref<DovCollisionArea> DovCollisionArea::bigger(int moreWidth, int moreHeight) const {
  // Half of the growth goes to the left and top, in whole numbers. With 5 more in width, x moves
  // by -2 and the right edge by 3.
  auto grown = reform(-(moreWidth / 2), -(moreHeight / 2));
  grown->width += float(moreWidth);
  grown->height += float(moreHeight);
  return grown;
}

// ---- frame

void Frame::readPlaced(size_t place, JavaReader& in, const GroupFile& datas) {
  const auto whole = [&] { return float(in.readShort()); };
  const auto number = [&] { return datas.smooth ? in.readFloat() : whole(); };
  // The short layout has two positions and a rotation byte. The other lists keep the defaults that
  // read() gave them.
  if (!datas.enableFreeRotate) {
    locx[place] = whole();
    locy[place] = whole();
    rotate[place] = in.readByte();
    return;
  }
  // The lists are named in file order, so changing their order here would mix up the values.
  for (auto* list : {&locx, &locy, &moduleFreeRotate, &moduleFreeRotateRefX, &moduleFreeRotateRefY})
    (*list)[place] = number();
  for (auto* list : {&moduleTransparency, &moduleScaleX, &moduleScaleY}) (*list)[place] = in.readFloat();
  for (auto* list : {&modulePosX, &modulePosY}) (*list)[place] = number();
}

void Frame::read(int number, JavaReader& in, const GroupFile& datas) {
  id = number;
  if (datas.enableFreeRotate) {
    rotateAngle = in.readShort();
    rotateRefX = in.readShort();
    rotateRefY = in.readShort();
    transparency = in.readFloat();
    frameScaleX = in.readFloat();
    frameScaleY = in.readFloat();
    frameScaleRefX = in.readShort();
    frameScaleRefY = in.readShort();
  }

  modules = Array<Ref<Module>>(in.readShort());
  const size_t count = size_t(modules.size());
  for (auto* list :
       {&locx, &locy, &moduleFreeRotate, &moduleFreeRotateRefX, &moduleFreeRotateRefY, &modulePosX, &modulePosY})
    list->assign(count, 0);
  // Opacity and scales start at 1, so modules from the short layout keep their full size.
  for (auto* list : {&moduleTransparency, &moduleScaleX, &moduleScaleY}) list->assign(count, 1);
  rotate.assign(count, 0);
  for (size_t i = 0; i < count; ++i) {
    // The frame refers to the group's module and has no copy of its own.
    modules[long(i)] = datas.modules[in.readShort()];
    readPlaced(i, in, datas);
  }

  collides = Array<Ref<CollisionArea>>(in.readByte());
  for (Ref<CollisionArea>& area : collides) {
    area = make<CollisionArea>();
    for (int* value : {&area->type, &area->x, &area->y, &area->width, &area->height}) *value = in.readShort();
  }
}

// Worked out at the first call and then kept, so later changes to the positions don't show.
// Callers get the kept object itself and would change it for others.
Ref<DovCollisionArea> Frame::getRectangle() {
  if (!rectangle_) rectangle_ = bounds();
  return rectangle_;
}

Ref<DovCollisionArea> Frame::bounds() const {
  int left = INT_MAX, top = INT_MAX, right = INT_MIN, bottom = INT_MIN;
  for (int i = 0; i < modules.size(); ++i) {
    const Module& module = *modules[i];
    const float x = locx[size_t(i)], y = locy[size_t(i)];
    // Above 3 the module lies on its side, so width and height change places. A 30 x 10 module at
    // (5, 5) with rotation 4 reaches to (15, 35).
    const bool lies = rotate[size_t(i)] > 3;
    // Compared as double, because a float can't hold INT_MAX exactly and would round it up out of
    // the int range.
    left = toInt(std::min(double(x), double(left)));
    top = toInt(std::min(double(y), double(top)));
    right = toInt(std::max(double(x) + (lies ? module.height : module.width), double(right)));
    bottom = toInt(std::max(double(y) + (lies ? module.width : module.height), double(bottom)));
  }
  // Without modules the start values would remain, and right - left would overflow.
  if (modules.empty()) left = top = right = bottom = 0;
  return make<DovCollisionArea>(float(left), float(top), float(right - left), float(bottom - top));
}

// Both ends are included, and the range isn't checked here. The areas are the frame's own objects.
Array<Ref<CollisionArea>> Frame::getCollisionAreas(int start, int end) const {
  Array<Ref<CollisionArea>> found(end - start + 1);
  for (int i = 0; i < found.size(); ++i) found[i] = collides[start + i];
  return found;
}

Array<Ref<CollisionArea>> Frame::getCollisionAreas(int type) const {
  Array<Ref<CollisionArea>> found;
  for (const Ref<CollisionArea>& area : collides)
    if (area->type == type) found.raw().push_back(area);
  return found;
}

}  // namespace game
