/*
 * Reads modules, frames and actions from a stream and paints frames into a mesh. The levels are
 * linked by index: a step of an action names a frame, and a part of a frame names a module. These
 * indexes are checked while reading, so the lower table has to be complete first. The paint()
 * overloads of a frame end in paintParts(), which works out the middle of each part and lets its
 * module draw there.
 */
#include "anim/ani/pellix_data.h"

namespace game {

// ---- reading

// Reads rows of numbers. The first number of a row is an index into another table. It is checked here, so that drawing
// can't fail later.
static Array<Array<int16_t>> readRows(JavaReader& in, int columns, int tableSize) {
  Array<Array<int16_t>> rows(in.readShort());
  for (Array<int16_t>& row : rows) {
    row = Array<int16_t>(columns);
    for (int16_t& number : row) number = in.readShort();
    // With an empty table, a row fails even if its index is 0.
    if (row[0] < 0 || row[0] >= tableSize) badIndex(row[0], tableSize);
  }
  return rows;
}

void PellixModule::read(JavaReader& in, Ref<Texture> texture, Ref<Look> look) {
  material = look;
  // The order of this list is the order of the numbers in the stream.
  for (int* value : {&x, &y, &width, &height}) *value = in.readShort();
  setRegion(x, y, width, height, texture);
}

void PellixModule::setRegion(int left, int top, int wide, int high, Ref<Texture> texture) {
  region = make<TextureRegion>(texture, left, top, wide, high);
}

void PellixFrame::read(JavaReader& in) {
  pos = readRows(in, COLUMNS, moduleLib.size());
  ModuleSize = int16_t(pos.size());
  rect = Array<Rect>(in.readShort());
  for (Rect& area : rect)
    for (float* value : {&area.x, &area.y, &area.width, &area.height}) *value = in.readShort();
}

void PellixAction::read(JavaReader& in) {
  // Reading it moves the stream on to the offsets.
  in.readUTF(false);  // its name, which isn't used
  offsetx = in.readShort();
  offsety = in.readShort();
  ScaleX = in.readFloat();
  ScaleY = in.readFloat();
  // The sign is turned: 90 in the file becomes -90. The negation runs in 64 bits because the
  // smallest int has no positive counterpart.
  rotate = int(-int64_t(in.readInt()));
  framedata = readRows(in, COLUMNS, fFrame.size());
  FrameSize = int16_t(framedata.size());
}

Rect PellixFrame::getRectangle(int id, int x, int y) const {
  return {rect[id].x - float(x), rect[id].y - float(y), rect[id].width, rect[id].height};
}

// ---- painting

void PellixModule::paint(Ref<MeshGroup> meshDrawer, float dx, float dy, float scaleX, float scaleY, float rotate,
                         float alpha) {
  // drawModule() gets a corner, not the middle. A module 20 wide with scale 2 at dx = 50 is 40
  // wide and starts at 30.
  const float w = float(width) * scaleX, h = float(height) * scaleY;
  meshDrawer->drawModule(material, region, dx - w * 0.5f, dy - h * 0.5f, w, h, rotate, alpha);
}

void PellixFrame::paint(float x, float y, float scaleX, float scaleY, float rotate, bool CenterRotate) {
  // Half of an odd size is rounded down only when the parts turn about the origin: half of 5 is
  // then 2, else 2.5.
  paintParts({{x, y}, {scaleX, scaleY}, rotate, CenterRotate, CenterRotate, {}});
}

void PellixFrame::paint(float x, float y, float scaleX, float scaleY, float rotate, bool CenterRotate, bool) {
  paint(x, y, scaleX, scaleY, rotate, CenterRotate);
}

void PellixFrame::paint(float x, float y, int offsetX, int offsetY, float scaleX, float scaleY, float rotate,
                        bool CenterRotate) {
  // The rounding is the other way round than in the overload without offsets. The offsets
  // themselves count only with `CenterRotate`, because middleOf() adds them just before the turn.
  paintParts({{x, y}, {scaleX, scaleY}, rotate, CenterRotate, !CenterRotate, {float(offsetX), float(offsetY)}});
}

Vec2 PellixFrame::middleOf(int part, const Painting& how) const {
  const PellixModule& module = *getFrameModule(part);
  const auto half = [&](int size) { return how.wholeHalves ? float(size / 2) : float(size) * 0.5f; };
  // The corner plus half the size, then scaled: X = 10, width 20 and scale 2 give (10 + 10) * 2 =
  // 40.
  Vec2 middle{(pos[part][X] + half(module.width)) * how.scale.x, (pos[part][Y] + half(module.height)) * how.scale.y};
  // The scale is already applied here, so the offset itself isn't scaled, but it does turn with
  // the part.
  if (how.roundOrigin) middle = Placing::of({}, 90 - how.rotate, {1, 1, 1})(middle + how.offset);
  // Parts count y downwards and the mesh upwards, hence the minus: a middle 40 below at.y = 100
  // lies at 60.
  return {how.at.x + middle.x, how.at.y - middle.y};
}

void PellixFrame::paintParts(const Painting& how) {
  for (int i = 0; i < ModuleSize; ++i) {
    const Array<int16_t>& part = pos[i];
    const Vec2 middle = middleOf(i, how);
    // Tenths become factors: a stored 15 with a scale of 2 gives 3, and an alpha of 5 gives 0.5. A
    // stored turn of 90 becomes 270, the same as -90.
    getFrameModule(i)->paint(meshDrawer, middle.x, middle.y, part[SCALE_X] * how.scale.x / 10,
                             part[SCALE_Y] * how.scale.y / 10, float(360 - part[ROTATION]) + how.rotate,
                             float(part[ALPHA]) / 10);
  }
  meshDrawer->endDrawed();
}

}  // namespace game
