// The parts of an ".ani" file: modules cut from built-in pictures, frames made of modules, actions made of frames.
// tools/groups/ani.py writes such files.
#pragma once
#include "anim/mesh/mesh_group.h"
#include "wire/java_reader.h"

namespace game {

struct PellixModule : Record {
  void read(JavaReader& in, Ref<Texture> texture, Ref<Look> look);
  void setRegion(int left, int top, int wide, int high, Ref<Texture> texture);

  // With its middle at the given place.
  void paint(Ref<MeshGroup> meshDrawer, float dx, float dy, float scaleX, float scaleY, float rotate, float alpha);
  void paint(Ref<MeshGroup> meshDrawer, int dx, int dy) { paint(meshDrawer, float(dx), float(dy), 1, 1, 0, 1); }

  Ref<TextureRegion> region;
  Ref<Look> material;
  int x = 0, y = 0, width = 0, height = 0;
};

struct PellixFrame : Record {
  // The numbers of a part. Its place is that of its upper left corner, y down; the last three are tenths.
  enum Column { MODULE, X, Y, ROTATION, ALPHA, SCALE_X, SCALE_Y, COLUMNS };

  PellixFrame(Array<Ref<PellixModule>> modules, Ref<MeshGroup> meshDrawer)
      : moduleLib(modules), meshDrawer(meshDrawer) {}
  void setMeshDrawer(Ref<MeshGroup> drawer) { meshDrawer = drawer; }
  void read(JavaReader& in);

  Ref<PellixModule> getFrameModule(int i) const { return moduleLib[pos[i][MODULE]]; }
  Ref<PellixModule> getPlayModule(int i) const { return moduleLib[i]; }  // for scripts

  // ---- rectangles for its owner; drawing doesn't use them
  Array<Rect> getRectangles() const { return rect; }
  Rect getRectangle(int id) const { return rect[id]; }
  Rect getRectangle(int id, int x, int y) const;                                // as seen from there
  Rect getCenterRectangle(int) const { return {}; }                             // for scripts
  Array<Rect> getCenterRectangles() const { return Array<Rect>(rect.size()); }  // for scripts

  // ---- painting: one whole pass. With `CenterRotate` the parts go round the origin; else each turns where it is.
  void paint() { paint(0, 0); }
  void paint(float x, float y) { paint(x, y, 1, 1, 0, false); }
  void paint(float x, float y, float scaleX, float scaleY, float rotate, bool CenterRotate);
  void paint(float x, float y, float scaleX, float scaleY, float rotate, bool CenterRotate, bool colorFilter);
  void paint(float x, float y, int offsetX, int offsetY, float scaleX, float scaleY, float rotate, bool CenterRotate);

  Array<Array<int16_t>> pos;  // the parts
  int16_t ModuleSize = 0;
  Array<Rect> rect;
  Array<Ref<PellixModule>> moduleLib;
  Ref<MeshGroup> meshDrawer;

 private:
  struct Painting {
    Vec2 at, scale;
    float rotate = 0;
    bool roundOrigin = false;
    bool wholeHalves = false;  // half an odd size is rounded down
    Vec2 offset;               // before going round
  };
  Vec2 middleOf(int part, const Painting& how) const;
  void paintParts(const Painting& how);
};

struct PellixAction : Record {
  enum Column { FRAME, TICKS, COLUMNS };  // of a step

  explicit PellixAction(Array<Ref<PellixFrame>> frames) : fFrame(frames) {}
  void read(JavaReader& in);

  Ref<PellixFrame> getFrame(int id) const { return fFrame[framedata[id][FRAME]]; }  // of a step
  Ref<PellixFrame> getFrameId(int id) const { return fFrame[id]; }                  // of the whole file
  int getFrameCount() const { return framedata.size(); }

  Array<Ref<PellixFrame>> fFrame;
  Array<Array<int16_t>> framedata;  // the steps
  int16_t FrameSize = 0;
  int16_t offsetx = 0, offsety = 0;
  float ScaleX = 0, ScaleY = 0;
  int rotate = 0;
};

}  // namespace game
