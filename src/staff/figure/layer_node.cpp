#include "staff/figure/layer_node.h"

#include "engine/scene/clock.h"

namespace game {

static const std::string kWaiter = "layer2d/fuwusheng/";

void LayerNode::init(const std::string&) {
  if (initflag) return;
  initflag = true;
  files_->loadfromassetflag = true;
  files_->loadModelData(kWaiter + "fuwusheng.model.bytes");
  files_->loadTexture1(0, kWaiter + "fuwusheng.1024/texture_00.png");
  playAction(1, false);
}

void LayerNode::playAction(int action, bool loops) {
  if (action != 0 && action == actionid) return;
  actionid = action;
  loopflag = loops;
  startAction();
}

void LayerNode::startAction() {
  const std::string name = "idle" + std::to_string(actionid + 1);
  if (const auto motion = files_->loadMotion(name, kWaiter + "motions/idle/" + name + ".mtn.bytes"))
    queue_.start(motion, MotionQueue::force);
}

void LayerNode::onFrame() {
  const Ref<Puppet> puppet = files_->getPuppet();
  if (!puppet) return;
  if (queue_.finished()) {
    if (loopflag)
      startAction();
    else
      playAction(0, true);
  }
  queue_.advance(*puppet, Clock::frameTime());
  puppet->update();
}

void LayerNode::emit(Batch& batch) {
  if (const auto puppet = files_->getPuppet()) puppet->draw(batch, float(height()) / 2, colour(), look().get());
}

}  // namespace game
