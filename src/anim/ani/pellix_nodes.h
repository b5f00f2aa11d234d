// Two nodes that show an ".ani" file. Both get their player when they start; a file named before is loaded then.
#pragma once
#include "anim/ani/pellix_player.h"

namespace game {

class PellixHost : public Widget {
 public:
  const std::string& text() const { return mText; }
  void setText(const std::string& path);
  void loadBin(const std::string& path, bool centerRotate, bool enableFreeRotate);  // and plays action 0 for ever
  void setAction(int id, int loop);
  virtual void setFrame(int id);

  Ref<PellixPlayer> player;
  std::string mText;
  bool isAction = false, isFrame = false;
};

// A mesh on the node. It moves only if somebody ticks its player.
class PellixPlayerNode : public PellixHost {
 public:
  void onInit() override { isPellixDrawCall = true; }
  void onStart() override;
};

// A widget that plays by itself: in its own colour, and all from the first picture of the file.
class UIPellixPlayerNode : public PellixHost {
 public:
  void setFrame(int id) override;
  Ref<Look> material() const;
  void setLook(Ref<Look>) override { markChanged(); }  // it keeps the file's

  void onStart() override;
  void onLateFrame() override;
  void onFill(Geometry& quads) override;
  Texture* picture() const override { return material() ? material()->texture.get() : nullptr; }
};

}  // namespace game
