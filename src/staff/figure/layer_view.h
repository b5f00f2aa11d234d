// Converts the touches of one character into taps, flicks and a direction in which the character looks.
#pragma once
#include "engine/scene/node.h"

namespace game {

class LayerModel;

class LayerView {
 public:
  explicit LayerView(LayerModel& model) : model_(model) {}

  void touchesBegan(Vec2 pixels);
  void touchesMoved(Vec2 pixels);
  void touchesEnded(Vec2 pixels);
  void update(Vec2 acceleration, float seconds);

  // From the character's face to the finger, in halves of the canvas; follows the finger smoothly.
  Vec2 drag() const { return drag_; }
  Vec2 acceleration() const { return acceleration_; }

 private:
  Vec2 onCanvas(Vec2 pixels) const;
  void lookAt(Vec2 pixels);

  LayerModel& model_;
  Vec2 start_, target_, drag_, acceleration_;
  bool touched_ = false, mayFlick_ = false;
};

}  // namespace game
