// The loading screen between the restaurant and a battle: doors that close and open.
#pragma once
#include "restaurant/scene/away_loading.h"

namespace game {

class FightLoading : public AwayLoading {
 public:
  static constexpr int kStageMap = -1;
  // What opens in the restaurant: the map of stages, or this tab of the training.
  static inline int backtoui = kStageMap;
  static inline bool isInitScene = false;  // whether the restaurant's layer exists again, on the way home

  static void leaveForStages();
  void resetData() override;

 private:
  void enterScene() override;
  bool isSceneThere() const override { return !isGoBack || isInitScene; }
  void doorsOpening() override;
  void doorsOpened() override;
};

}  // namespace game
