// Cameras. Ordinary ones all show the one main view, in which the panels of all trees sort together. A stage camera
// shows only its own tree, centred on its root wherever that lies: over the main view, or into a picture.
#pragma once
#include <memory>

#include "engine/draw/texture.h"
#include "engine/scene/node.h"

namespace game {

class Batch;
class DrawList;

// A texture that a stage camera draws into.
class Target : public Texture {
 public:
  Target(int width, int height);
  ~Target();
  Pixels read(Rect area) const;  // after frameDrawn()
  void begin();                  // what is drawn next goes here
  void resume();                 // likewise, over what it shows
  void copyToWindow() const;     // pixel by pixel, so it must have the size of the picture there; cheaper than drawing

 private:
  unsigned frame_ = 0;
};

class Camera : public Component {
 public:
  Camera();
  ~Camera();

  int depth = 0;  // stages: 1 and more lie over the main view, 0 and less are never on the screen
  bool stage = false;
  static constexpr float kUsualHeight = 900;
  float viewHeight = kUsualHeight;

  Ref<Target> target() const { return target_; }
  void setTarget(Ref<Target> target);  // filled in this frame, once
  void render();                       // fills it again, at once

  bool onScreen() const { return !stage || (depth > 0 && !target_); }
  Node* root() const;  // of the tree it shows
  Vec2 toWorld(Vec2 pixel) const;
  Vec2 toScreen(Vec2 point) const;

  static std::vector<Camera*> all();         // those of the scene, by depth
  static Camera* stageOf(const Node* node);  // the stage that shows it; none in the main view
  static Camera* current();                  // that of the node being touched, else the main one
  static void setCurrent(Camera* camera);
  static Vec2 worldAt(Vec2 pixel);  // by the current one

  void copyFrom(const Component& source) override;

  // ---- the drawing's own: the trees of stages are no part of the main view
  static std::vector<const Node*> stageRoots();
  static void layOutStages();
  static void writeStages();
  static void drawStages();
  static void renderNewTargets();

 private:
  Vec2 centre() const;
  Vec2 viewSize() const;
  void write();

  Ref<Target> target_;
  bool targetIsNew_ = false;
  std::unique_ptr<DrawList> list_;
  std::unique_ptr<Batch> batch_;
};

}  // namespace game
