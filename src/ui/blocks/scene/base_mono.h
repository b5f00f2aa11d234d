// For cells and cards that set themselves up once, when they are first needed, and may have work in every frame.
#pragma once
#include "engine/scene/node.h"

namespace game {

class BaseMono : public Component {
 public:
  virtual void init();  // the first time: initResource, then initData
  virtual void initData() {}
  virtual void initResource() {}
  virtual void reset() {}
  virtual void setDepth(int layer, int order);

  virtual void paint() {}
  virtual void repaint() { isRepaint = true; }
  virtual void casePaint();  // for scripts; paints if a repaint was asked for; for the owner to call

  virtual void logic() {}  // every frame while it is switched on
  void setEnableLogic(bool isEnable) { _isEnableLogic = isEnable; }

  void setVisiable(bool shown);  // for scripts
  bool isVisiable() const { return visible; }
  virtual void beDestroy() { destroy = true; }

  void onFrame() override;

  int sortingLayerID = 0, sortingOrder = 0;
  bool _isEnableLogic = false, _isInit = false, _isInitData = false, _isInitResource = false;
  bool visible = true;
  bool isRepaint = false;
  bool destroy = false;  // only a mark; in these classes the function is game::destroy
};

}  // namespace game
