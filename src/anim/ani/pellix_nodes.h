// Two nodes that show an ".ani" file. Both create their `PellixPlayer` when they start; a file set before is loaded
// then.
#pragma once
#include "anim/ani/pellix_player.h"

namespace game {

class PellixHost : public Widget {
 public:
  const std::string& text() const { return mText; }
  void setText(const std::string& path);
  void loadBin(const std::string& path, bool centerRotate, bool enableFreeRotate);  // also plays action 0 endlessly
  void setAction(int id, int loop);
  virtual void setFrame(int id);

  Ref<PellixPlayer> player;
  std::string mText;
  bool isAction = false, isFrame = false;
};

// Shows the file as a mesh on its node. It moves only if other code calls playAction() of its `PellixPlayer`.
class PellixPlayerNode : public PellixHost {
 public:
  void onInit() override { isPellixDrawCall = true; }
  void onStart() override;
};

// A widget that plays by itself. It is drawn in the widget's colour, and only with the first picture of the file.
class UIPellixPlayerNode : public PellixHost {
 public:
  void setFrame(int id) override;
  Ref<Look> material() const;
  void setLook(Ref<Look>) override { markChanged(); }  // ignored: it keeps the file's material

  void onStart() override;
  void onLateFrame() override;
  void onFill(Geometry& quads) override;
  Texture* picture() const override { return material() ? material()->texture.get() : nullptr; }
};

}  // namespace game
