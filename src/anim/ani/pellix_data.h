// The parts of an ".ani" file: modules cut from built-in pictures, frames made of modules, actions made of frames.
// tools/groups/ani.py writes such files.
#pragma once
#include "anim/mesh/mesh_group.h"
#include "wire/java_reader.h"

namespace game {

struct PellixModule : Record {
  void read(JavaReader& in, Ref<Texture> texture, Ref<Look> look);
  void setRegion(int left, int top, int wide, int high, Ref<Texture> texture);

  // Draws the module with its middle at (dx, dy).
  void paint(Ref<MeshGroup> meshDrawer, float dx, float dy, float scaleX, float scaleY, float rotate, float alpha);
  void paint(Ref<MeshGroup> meshDrawer, int dx, int dy) { paint(meshDrawer, float(dx), float(dy), 1, 1, 0, 1); }

  Ref<TextureRegion> region;
  Ref<Look> material;
  int x = 0, y = 0, width = 0, height = 0;
};

struct PellixFrame : Record {
  // The columns of a part's row. X and Y are its upper left corner, y down; alpha and the scales are in tenths.
  enum Column { MODULE, X, Y, ROTATION, ALPHA, SCALE_X, SCALE_Y, COLUMNS };

  PellixFrame(Array<Ref<PellixModule>> modules, Ref<MeshGroup> meshDrawer)
      : moduleLib(modules), meshDrawer(meshDrawer) {}
  void setMeshDrawer(Ref<MeshGroup> drawer) { meshDrawer = drawer; }
  void read(JavaReader& in);

  Ref<PellixModule> getFrameModule(int i) const { return moduleLib[pos[i][MODULE]]; }
  Ref<PellixModule> getPlayModule(int i) const { return moduleLib[i]; }  // for scripts

  // ---- rectangles for callers; drawing doesn't use them
  Array<Rect> getRectangles() const { return rect; }
  Rect getRectangle(int id) const { return rect[id]; }
  Rect getRectangle(int id, int x, int y) const;                                // relative to (x, y)
  Rect getCenterRectangle(int) const { return {}; }                             // for scripts
  Array<Rect> getCenterRectangles() const { return Array<Rect>(rect.size()); }  // for scripts

  // ---- painting, one pass a call. With `CenterRotate` the parts turn about the origin, else about their own middles.
  void paint() { paint(0, 0); }
  void paint(float x, float y) { paint(x, y, 1, 1, 0, false); }
  void paint(float x, float y, float scaleX, float scaleY, float rotate, bool CenterRotate);
  void paint(float x, float y, float scaleX, float scaleY, float rotate, bool CenterRotate, bool colorFilter);
  void paint(float x, float y, int offsetX, int offsetY, float scaleX, float scaleY, float rotate, bool CenterRotate);

  Array<Array<int16_t>> pos;  // one row for each part, see Column
  int16_t ModuleSize = 0;
  Array<Rect> rect;
  Array<Ref<PellixModule>> moduleLib;
  Ref<MeshGroup> meshDrawer;

 private:
  struct Painting {
    Vec2 at, scale;
    float rotate = 0;
    bool roundOrigin = false;
    bool wholeHalves = false;  // whether half of an odd size is rounded down
    Vec2 offset;               // added before a part turns about the origin
  };
  Vec2 middleOf(int part, const Painting& how) const;
  void paintParts(const Painting& how);
};

struct PellixAction : Record {
  enum Column { FRAME, TICKS, COLUMNS };  // of a step's row in `framedata`

  explicit PellixAction(Array<Ref<PellixFrame>> frames) : fFrame(frames) {}
  void read(JavaReader& in);

  Ref<PellixFrame> getFrame(int id) const { return fFrame[framedata[id][FRAME]]; }  // the one that step `id` shows
  Ref<PellixFrame> getFrameId(int id) const { return fFrame[id]; }                  // by its index in the whole file
  int getFrameCount() const { return framedata.size(); }

  Array<Ref<PellixFrame>> fFrame;
  Array<Array<int16_t>> framedata;  // one row for each step, see Column
  int16_t FrameSize = 0;
  int16_t offsetx = 0, offsety = 0;
  float ScaleX = 0, ScaleY = 0;
  int rotate = 0;
};

}  // namespace game
