// The doors between the restaurant and a battle.
#pragma once
#include "restaurant/scene/away_loading.h"

namespace game {

class FightLoading : public AwayLoading {
 public:
  static constexpr int kStageMap = -1;
  static inline int backtoui = kStageMap;  // what opens at home: that, or this tab of the training
  static inline bool isInitScene = false;  // on the way home: the restaurant's new layer is there

  static void leaveForStages();
  void resetData() override;

 private:
  void enterScene() override;
  bool isSceneThere() const override { return !isGoBack || isInitScene; }
  void doorsOpening() override;
  void doorsOpened() override;
};

}  // namespace game
