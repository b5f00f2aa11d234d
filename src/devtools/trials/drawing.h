// Each component tries out one way of drawing or moving.
#pragma once
#include "anim/paint_node.h"
#include "anim/particles/particle_2d.h"
#include "engine/draw/mesh.h"
#include "ui/blocks/cells/movers.h"

namespace game {

// ---- pictures and looks

// ag: action group.
class agtest : public Component {
 public:
  void onStart() override;
  void onFrame() override { paintNode->logic(); }

  Ptr<PaintNode> paintNode;
};

// Two half-transparent squares side by side. There must be no visible seam between them.
class alptextest : public Component {
 public:
  void onStart() override;

  Ptr<Picture> tex1, tex2;
};

// mengban: mask.
class mengbantest : public Component {
 public:
  void onStart() override;
};

// Uses a copy of a chair (yizi) as its glow (guang).
class shadertest : public Component {
 public:
  void onStart() override;

  Ptr<Node> yizi, yiziguang;
  std::string blurShader;
};

// A swirl whose angle (jiaodu) grows.
class shadertest1 : public Component {
 public:
  void onCreate() override;
  void onFrame() override;

  float jiaodu = 0;
  Ref<Look> mymat;
};

// shifang: release. L loads a picture, R releases it.
class shifangtest : public Component {
 public:
  void onFrame() override;

  Ptr<Picture> tex;
  Ref<Texture> t2d;
};

// The finger draws a fan of triangles.
class MeshTest : public Component {
 public:
  void onStart() override;
  void onFrame() override;

  int count = 0;
  Ref<Mesh> mesh;
  std::vector<Vec2> list;
};

// lizi: particle.
class lizitest : public Particle2D {
 public:
  void onStart() override { initwithplist("Effect/ButterFly.plist"); }

  static Array<byte> Compress(const Array<byte>& bytes);    // for scripts
  static Array<byte> DeCompress(const Array<byte>& bytes);  // for scripts
};

// ---- paths

// beisaier: Bézier.
class beisaiertest : public Component {
 public:
  void onStart() override;
  void onFrame() override { bb->logic(); }

  Ptr<BezierBy> bb;
};

// Dips first, then rises to `_delta`.
class jumptest : public Component {
 public:
  void onStart() override { _previousPos = _startPosition = node->position(); }
  void onFrame() override;

  float _height = -100, _heightback = -100;
  Vec3 _delta{-400, 400}, _previousPos, _startPosition;
  int _jumps = 1;
  float _elapsed = 0, _duration = 3.2f;
  float y0 = 0, y1 = 0, y2 = 0;  // the last heights, the newest first

 private:
  void step(float time);
};

// ---- trials that only write to the log. fanshe: reflection, of light (guang) and of a class

class guangfanshetest : public Component {
 public:
  void onStart() override;
};

struct fanshetest : Record {
  void fanshe() const;

  int z = 0;
  float f = 0.5f;
  std::string s = "hello";
};

// ---- values for a template to fill

class modrect : public Component {
 public:
  float x = 0, y = 0, w = 0, h = 0;
  int id = 0;
  std::string imgname;
};

class testnode : public Component {
 public:
  Ptr<Picture> test;
};

class texdata : public Component {
 public:
  int a = 0, f = 0, m = 0;
};

}  // namespace game
