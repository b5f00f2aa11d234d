// Cameras. All ordinary cameras show the same main view, in which the panels of all trees are sorted together. A stage
// camera shows only its own tree, centred on the root of that tree, either over the main view or into a texture.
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
  Pixels read(Rect area) const;  // complete after frameDrawn()
  void begin();                  // clears it; what is drawn next goes here
  void resume();                 // the same without clearing
  void copyToWindow() const;     // cheaper than drawing, but the target must have the size of Window::drawnArea()

 private:
  unsigned frame_ = 0;
};

class Camera : public Component {
 public:
  Camera();
  ~Camera();

  int depth = 0;  // of a stage camera: if above 0 it is drawn over the main view, else not on the screen at all
  bool stage = false;
  static constexpr float kUsualHeight = 900;
  float viewHeight = kUsualHeight;

  Ref<Target> target() const { return target_; }
  void setTarget(Ref<Target> target);  // the camera draws into it once, in this frame
  void render();                       // draws into the target again, at once

  bool onScreen() const { return !stage || (depth > 0 && !target_); }
  Node* root() const;  // root of the tree that it shows
  Vec2 toWorld(Vec2 pixel) const;
  Vec2 toScreen(Vec2 point) const;

  static std::vector<Camera*> all();         // those that are active, sorted by depth
  static Camera* stageOf(const Node* node);  // the stage camera that shows the node; null if the main view does
  static Camera* current();                  // the camera that shows the node being touched, else the main one
  static void setCurrent(Camera* camera);
  static Vec2 worldAt(Vec2 pixel);  // as the current camera sees it

  void copyFrom(const Component& source) override;

  // ---- for drawing.cpp. The trees of stage cameras aren't part of the main view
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
