// The doors between the restaurant and the family's village.
#pragma once
#include "restaurant/scene/away_loading.h"

namespace game {

struct PomFamilyContest;

class FamilyLoading : public AwayLoading {
 public:
  static inline bool isInitScene = false;  // on the way home: the restaurant's new layer is there

  void resetData() override;
  // Notes the contest as seen. Whether the player has yet to learn how the last one ended.
  static bool catchUpWithContest(const PomFamilyContest& contest);

 private:
  void enterScene() override;
  bool isSceneThere() const override { return !isGoBack || isInitScene; }
  void doorsOpened() override;
};

}  // namespace game
