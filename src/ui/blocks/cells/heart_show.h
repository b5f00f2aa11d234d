// Shows how fond a girl is of the player: five hearts that fill one after the other.
#pragma once
#include "engine/draw/picture.h"

namespace game {

struct StaffBean;

// The template names the five sprites.
class HeartShow1 : public Component {
 public:
  virtual void setShowValue(float favorProgress);  // 0 to 1

  List<Ptr<Sprite>> favorList;
};

// Its sprites are its children "star1" to "star5", as in "Unit/Hearts".
class HeartShow : public HeartShow1 {
 public:
  void setShowValue(float favorProgress) override;
  void setShowValue(const Ref<StaffBean>& bean);

  void onCreate() override { findHearts(); }

 private:
  void findHearts();
};

}  // namespace game
