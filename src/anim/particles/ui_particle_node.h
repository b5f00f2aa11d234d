// Draws the particles on and below its node in one order with the widgets, at its own depth. In templates:
//   <particles depth="5"> <Particles effect="Effect/hearts.plist"/> </particles>
#pragma once
#include "engine/draw/drawing.h"

namespace game {

class UIParticleNode : public Widget {
 public:
  UIParticleNode() { width_ = height_ = 0; }  // because lists measure their content by its widgets

  Ptr<Renderer> renderer;  // on the same node

  void onInit() override;
  void onFrame() override { onSortingChange(0); }
  void onSortingChange(int order) override;
};

}  // namespace game
