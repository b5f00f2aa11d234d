// Shows an animation file inside a screen: icons of things in rows and cells, effects. One still frame, fitted into a
// size if wished, or an action that plays one step a frame.
#pragma once
#include "anim/paint_node.h"
#include "engine/touch/collider.h"

namespace game {

class UIDovPlayer : public PaintNode {
 public:
  // ---- the file
  const std::string& text() const { return text_; }
  void setText(const std::string& playerPath);
  void setText(const std::string& playerPath, bool useInImgs);
  void loadBin(const std::string& path, bool centerRotate, bool enableFreeRotate, bool smooth, bool useInImgs);

  // ---- what it shows
  void setAction(int id, int loop);  // plays
  // Shows a still frame; with action -1, `frameId` is an index in the whole file.
  void setActionFrame(int actionId, int frameId);
  void setFrame(int id);  // the same, of the action shown so far
  Ref<Frame> getCurrFrame() const;

  // ---- sizes, from the next still frame on. A limit only makes it smaller; a full rectangle also makes it larger.
  void setShowRectLimit(int size) { setShowRectLimit(size, size); }
  void setShowRectLimit(int sizex, int sizey);
  void setShowFullRect(int size) { rectFullXSize = rectFullYSize = size; }
  // gets the size and position of each still frame
  void setBoxCollider(Ptr<Collider> collider) { uiCollider = collider; }

  // ---- looks
  int depth() const { return depth_; }
  void setDepth(int depth);
  float alpha() const { return alpha_; }
  using PaintNode::setAlpha;   // 0 to 255
  void setAlpha(float alpha);  // 0 to 1
  Colour color() const { return color_; }
  void setColor(Colour color);

  void onFrame() override;
  void copyFrom(const Component& source) override;

  Ref<Playerr> player;
  Ref<Frame> curFrame;
  Ptr<Collider> uiCollider;
  int rectLimitXSize = -1, rectLimitYSize = -1;  // -1 for none
  int rectFullXSize = -1, rectFullYSize = -1;
  int curFrameIndex = 0;
  int dovActionId = -1, dovFrameId = -1;  // the last still frame that was asked for
  bool isInit = false, isFrame = false, isAction = false;

 private:
  void standStill(Ref<Frame> frame);
  void fit(const DovCollisionArea& area);

  std::string text_;
  int depth_ = 0;
  float alpha_ = 0;
  Colour color_{0, 0, 0, 0};
};

}  // namespace game
