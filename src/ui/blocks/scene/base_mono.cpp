#include "ui/blocks/scene/base_mono.h"

namespace game {

void BaseMono::init() {
  if (_isInit) return;
  _isInit = true;
  if (!_isInitResource) {
    _isInitResource = true;
    initResource();
  }
  if (!_isInitData) {
    _isInitData = true;
    initData();
  }
}

void BaseMono::setDepth(int layer, int order) {
  sortingLayerID = layer;
  sortingOrder = order;
}

void BaseMono::casePaint() {
  if (isRepaint) {
    isRepaint = false;
    paint();
  }
}

void BaseMono::setVisiable(bool shown) {
  visible = shown;
  node->setActive(shown);
}

void BaseMono::onFrame() {
  if (_isEnableLogic) logic();
}

}  // namespace game
