// Two ways to show an animation file as one mesh. A file that a template names is loaded by each copy for itself.
#pragma once
#include "anim/dov/dov_playerr.h"
#include "engine/touch/collider.h"

namespace game {

// One still frame among the widgets of a screen. An action moves only if somebody ticks and paints its player.
class UIDovPlayer2 : public Widget {
 public:
  const std::string& text() const { return mText; }
  void setText(const std::string& path);
  void loadBin(const std::string& path, bool centerRotate, bool enableFreeRotate, bool smooth);

  // ---- what it shows; a frame that isn't there changes nothing on the screen
  void setAction(int id, int loop);
  void setActionFrame(int actionId, int frameId);
  void setFrame(int id);  // of the whole file
  Ref<DovFrame> getCurrFrame() const { return isFrame ? player->getFrame(curFrameIndex) : player->getCurrFrame(); }

  // ---- for the next still frame
  void setShowRectLimit(int size) { setShowRectLimit(size, size); }
  void setShowRectLimit(int sizex, int sizey) { rectLimitXSize = sizex, rectLimitYSize = sizey; }
  void setBoxCollider(Collider* collider) { uiCollider = collider; }

  void updateClip();  // tells the materials of the panel's window

  void onCreate() override;
  void onInit() override { isPellixDrawCall = true; }
  void onSortingChange(int order) override;
  void copyFrom(const Component& source) override;

  int rectLimitXSize = -1, rectLimitYSize = -1;  // -1: none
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
