// The layered characters of all canvases, in the order in which they were added. Passes touches on to those that are
// visible.
#pragma once
#include "staff/figure/layer_model_proxy.h"

namespace game {

class LayerManager {
 public:
  static void AddModel(LayerModelProxy* character);
  static void RemoveModel(LayerModelProxy* character);
  static LayerModelProxy* at(int place);

  static void TouchesBegan(Vec2 pixels) { pass(&LayerModel::TouchesBegan, pixels); }
  static void TouchesMoved(Vec2 pixels) { pass(&LayerModel::TouchesMoved, pixels); }
  static void TouchesEnded(Vec2 pixels) { pass(&LayerModel::TouchesEnded, pixels); }

  static inline int sceneNo = 0;  // only characters with this `sceneNo` are shown
  static inline bool drawHitAreas = false;

 private:
  static void showThoseOfTheScene();
  static void pass(void (LayerModel::*touches)(Vec2), Vec2 pixels);
};

}  // namespace game
