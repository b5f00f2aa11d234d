// The doors between the restaurant and a battle.
#pragma once
#include "ui/core/door_loading.h"

namespace game {

class FightLoading : public DoorLoading {
 public:
  static constexpr int kStageMap = -1;
  static inline int backtoui = kStageMap;  // what opens at home: that, or this tab of the training
  static inline bool isInitScene = false;  // on the way home: the restaurant's new layer is there

  static void leaveForStages();
  void resetData() override;

  void onDestroy() override;

 private:
  void doorsClosed() override;
  bool isSceneThere() const override { return !isGoBack || isInitScene; }
  void buildStage(int stage) override;
  void doorsOpening() override;
  void doorsOpened() override;
};

}  // namespace game
