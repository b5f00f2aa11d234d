// Base of cells and cards that set themselves up when they are first needed, and may have work in every frame.
#pragma once
#include "engine/scene/node.h"

namespace game {

class BaseMono : public Component {
 public:
  virtual void init();  // the first call runs initResource(), then initData()
  virtual void initData() {}
  virtual void initResource() {}
  virtual void reset() {}
  virtual void setDepth(int layer, int order);

  virtual void paint() {}
  virtual void repaint() { isRepaint = true; }
  // For scripts. Calls paint() if repaint() was called before. The owner has to call it.
  virtual void casePaint();

  virtual void logic() {}  // called in every frame after setEnableLogic(true)
  void setEnableLogic(bool isEnable) { _isEnableLogic = isEnable; }

  void setVisiable(bool shown);  // for scripts
  bool isVisiable() const { return visible; }
  virtual void beDestroy() { destroy = true; }

  void onFrame() override;

  int sortingLayerID = 0, sortingOrder = 0;
  bool _isEnableLogic = false, _isInit = false, _isInitData = false, _isInitResource = false;
  bool visible = true;
  bool isRepaint = false;
  // Only a mark. It hides the function of this name, so these classes have to call game::destroy().
  bool destroy = false;
};

}  // namespace game
