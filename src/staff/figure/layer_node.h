// One fixed layered character for the developers' scenes: a waiter ("fuwusheng") who bows and then stands about.
#pragma once
#include "engine/draw/widget.h"
#include "staff/figure/layer_base_model.h"

namespace game {

class LayerNode : public Widget {
 public:
  LayerNode() { isPellixDrawCall = true; }

  void init(const std::string& filename);  // it is always the waiter
  void playAction(int action, bool loops);

  void onStart() override { init(""); }
  void onFrame() override;
  void emit(Batch& batch) override;  // as high as the widget

  bool initflag = false;
  int actionid = 0;
  bool loopflag = false;

 private:
  void startAction();

  Ref<LayerBaseModel> files_ = make<LayerBaseModel>();
  MotionQueue queue_;
};

}  // namespace game
