#include "ui/blocks/scene/base_mono.h"

namespace game {

void BaseMono::init() {
  if (std::exchange(_isInit, true)) return;
  if (!std::exchange(_isInitResource, true)) initResource();
  if (!std::exchange(_isInitData, true)) initData();
}

void BaseMono::setDepth(int layer, int order) {
  sortingLayerID = layer;
  sortingOrder = order;
}

void BaseMono::casePaint() {
  if (std::exchange(isRepaint, false)) paint();
}

void BaseMono::setVisiable(bool shown) {
  visible = shown;
  node->setActive(shown);
}

void BaseMono::onFrame() {
  if (_isEnableLogic) logic();
}

}  // namespace game
