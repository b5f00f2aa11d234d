// Two ways to show an animation file as one mesh. If a template names the file, each copy of the template loads it for
// itself.
#pragma once
#include "anim/dov/dov_playerr.h"
#include "engine/touch/collider.h"

namespace game {

// Shows one still frame among the widgets of a screen. An action moves only if other code ticks and paints its
// `DovPlayerr`.
class UIDovPlayer2 : public Widget {
 public:
  const std::string& text() const { return mText; }
  void setText(const std::string& path);
  void loadBin(const std::string& path, bool centerRotate, bool enableFreeRotate, bool smooth);

  // ---- what it shows. If there is no such frame, the screen stays as it is.
  void setAction(int id, int loop);
  void setActionFrame(int actionId, int frameId);
  void setFrame(int id);  // by its index in the whole file
  Ref<DovFrame> getCurrFrame() const { return isFrame ? player->getFrame(curFrameIndex) : player->getCurrFrame(); }

  // ---- settings that apply from the next still frame on
  void setShowRectLimit(int size) { setShowRectLimit(size, size); }
  void setShowRectLimit(int sizex, int sizey) {
    rectLimitXSize = sizex;
    rectLimitYSize = sizey;
  }
  void setBoxCollider(Collider* collider) { uiCollider = collider; }

  void updateClip();  // passes the panel's clipping rectangle to the materials

  void onCreate() override;
  void onInit() override { isPellixDrawCall = true; }
  void onSortingChange(int order) override;
  void copyFrom(const Component& source) override;

  int rectLimitXSize = -1, rectLimitYSize = -1;  // -1 for no limit
  Ref<DovPlayerr> player;
  Ref<DovFrame> curFrame;
  Ptr<Collider> uiCollider;
  std::string mText;
  bool isFrame = false, isAction = false;
  int curFrameIndex = 0;

 private:
  void standStill(Ref<DovFrame> frame);
  void resetWigdetSize(const DovCollisionArea& area);
  void adjustLocalScale(const DovCollisionArea& area);
};

// Plays by itself, one tick a frame.
class SpriteDovPlayer : public Component {
 public:
  const std::string& text() const { return mText; }
  void setText(const std::string& path);
  void loadBin(const std::string& path, bool centerRotate, bool enableFreeRotate);
  void setAction(int id, int loop);
  void setFrame(int id);

  void onCreate() override;
  void onFrame() override;

  Ref<DovPlayerr> player;
  std::string mText;
  bool isFrame = false, isAction = false;
};

}  // namespace game
