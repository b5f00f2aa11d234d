// The loading screen with the doors, between the restaurant and a scene away from home: the family's village, or a
// battle.
#pragma once
#include "ui/core/door_loading.h"

namespace game {

class AwayLoading : public DoorLoading {
 public:
  void onDestroy() override;

 protected:
  virtual void enterScene() = 0;  // loads the scene away from home
  void doorsClosed() override;
  void buildStage(int stage) override;
  void doorsOpening() override;
};

}  // namespace game
