// A layered character for the developers' test scenes: a waiter ("fuwusheng") who bows and then stands still.
#pragma once
#include "engine/draw/widget.h"
#include "staff/figure/layer_base_model.h"

namespace game {

class LayerNode : public Widget {
 public:
  LayerNode() { isPellixDrawCall = true; }

  void init(const std::string& filename);  // `filename` has no effect: it is always the waiter
  void playAction(int action, bool loops);

  void onStart() override { init(""); }
  void onFrame() override;
  void emit(Batch& batch) override;  // draws the waiter as high as the widget

  bool initflag = false;
  int actionid = 0;
  bool loopflag = false;

 private:
  void startAction();

  Ref<LayerBaseModel> files_ = make<LayerBaseModel>();
  MotionQueue queue_;
};

}  // namespace game
