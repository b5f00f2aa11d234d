// An animation of several steps, one after another or together, on any nodes:
//   Sequence::on(node).scale(icon, 1, 0.3f).along(icon, points, 2).together(1.7f).fade(icon, 0, 0.3f).call(done);
// It starts in the next frame, goes on while its nodes are hidden, and ends when its owner is destroyed. A step begins
// with the state in which it finds its node, and slows down towards its end. If the node has been destroyed, the step
// only waits for its time to pass.
#pragma once
#include "engine/scene/node.h"

namespace game {

class Sequence : public Record {
 public:
  static Sequence& on(const Thing* owner);  // starts a new one; keep a Ref to stop it

  // ---- steps
  Sequence& move(Node* target, Vec3 to, float seconds);
  Sequence& moveInWorld(Node* target, Vec3 to, float seconds);
  // On a smooth curve from where the node is through all points.
  Sequence& along(Node* target, List<Vec3> points, float seconds);
  Sequence& alongInWorld(Node* target, List<Vec3> points, float seconds);
  Sequence& scale(Node* target, float to, float seconds);
  Sequence& turn(Node* target, float degrees, float seconds);
  Sequence& fade(Node* target, float alpha, float seconds);  // the alpha of its panel if it has one, else of its widget
  Sequence& wait(float seconds);
  Sequence& call(std::function<void()> call);

  Sequence& together(float delay = 0);  // the next step begins with the last one, not after it
  void stop() { stopped_ = true; }      // nodes stay as they are, and no further call is made

 private:
  using Apply = std::function<void(float share)>;
  struct Step {
    float start = 0, seconds = 0;
    std::function<Apply()> begin;
    Apply apply;
    bool done = false;
  };
  Sequence& add(float seconds, std::function<Apply()> begin);
  Sequence& change(Node* target, float seconds, std::function<Apply(Node&)> begin);
  static Routine run(Ref<Sequence> self, AnyPtr owner);
  void advance(size_t index);

  std::vector<Step> steps_;
  float nextStart_ = 0, length_ = 0;
  float time_ = 0;
  bool stopped_ = false;
};

// Points that a template stores at a node, for `Sequence::along`: <Waypoints points="0,120|200,160|380,0"/>
class Waypoints : public Component {
 public:
  List<Vec3> points;
};

}  // namespace game
