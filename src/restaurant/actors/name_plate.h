// The name below a person's feet. It lies over all figures, so it fades out while it would cover somebody who stands in
// front.
#pragma once
#include "engine/draw/widget.h"

namespace game {

class MapLayer;

class NamePlate : public Widget {
 public:
  static void giveRoom(const MapLayer& scene);  // called once a frame, when all names and bubbles are shown

  void onShow() override;
  void onHide() override { std::erase(inScene_, this); }
  ~NamePlate() { std::erase(inScene_, this); }  // a patch may have replaced onHide()

 private:
  Rect covered() const;
  bool isLegible() const;

  static inline std::vector<NamePlate*> inScene_;

  int framesHidden_ = 0;  // frames for which the name stays hidden
};

}  // namespace game
