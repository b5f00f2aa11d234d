// The loading screen between the restaurant and the family's village: doors that close and open.
#pragma once
#include "restaurant/scene/away_loading.h"

namespace game {

struct PomFamilyContest;

class FamilyLoading : public AwayLoading {
 public:
  static inline bool isInitScene = false;  // whether the restaurant's layer exists again, on the way home

  void resetData() override;
  // Remembers the contest as seen. Returns whether the player still has to be told how the last one ended.
  static bool markContestSeen(const PomFamilyContest& contest);

 private:
  void enterScene() override;
  bool isSceneThere() const override { return !isGoBack || isInitScene; }
  void doorsOpened() override;
};

}  // namespace game
