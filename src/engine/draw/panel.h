// A panel orders and clips what is drawn below its node. All panels on the screen are sorted by depth, wherever they
// are in the tree. Panels of equal depth are drawn one after another, the older one first.
#pragma once
#include "engine/draw/clip.h"
#include "engine/scene/node.h"

namespace game {

class Panel : public Component {
 public:
  Panel();

  int depth() const { return depth_; }
  void setDepth(int depth);
  float alpha() const { return alpha_; }
  void setAlpha(float alpha);
  float finalAlpha() const;  // multiplied by that of all widgets and panels above

  // ---- clip window, in the panel's own units: base centre + offset
  bool clipping() const { return clipping_; }
  void setClipping(bool on);
  Vec4 baseRegion() const { return baseRegion_; }  // centre x, centre y, width, height
  void setBaseRegion(Vec4 region);
  Vec2 clipOffset() const { return clipOffset_; }
  void setClipOffset(Vec2 offset);
  Vec2 softness() const { return softness_; }  // width of the edges that fade inwards
  void setSoftness(Vec2 softness);
  Vec2 viewSize() const;      // of the clip window; without clipping that of the screen
  Rect clipRect() const;      // the clip window in the panel's units
  ClipWindow window() const;  // the clip window in world units, cut by those of all panels above
  bool unclipped = false;     // isn't cut by the panels above, e.g. while it is dragged out of a list

  // ---- place in the whole order
  bool isAbove(const Panel& other) const;  // whether it is drawn later
  int renderQueue() const { return order_; }
  int sortingOrder = 0;     // stored, no effect
  bool tianqiflag = false;  // weather panel; stored, no effect

  static Panel* of(const Node* node);  // the nearest at or above the node; null if there is none

  void copyFrom(const Component& source) override;

 private:
  friend class DrawList;
  ClipWindow ownWindow() const;

  uint32_t creation_ = 0;
  int order_ = 3000;
  int depth_ = 0;
  float alpha_ = 1;
  bool clipping_ = false;
  Vec4 baseRegion_{0, 0, 300, 200};
  Vec2 clipOffset_;
  Vec2 softness_;
};

}  // namespace game
