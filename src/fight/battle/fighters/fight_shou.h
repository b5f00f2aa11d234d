// shou, "beast": a monster of a wave, or a creature that a skill has summoned.
#pragma once
#include "fight/battle/fighters/fight_figure.h"

namespace game {

class FightShou : public FightFigure {
 public:
  enum Rank { plain = 1, elite, boss, giant };

  void init(int id, int side, int slot) override;
  void setLevel(int rank, int id, int lv);
  void setdao2();  // puts its weapons into its hands

  using FightObject::reset;
  void reset() override;
  std::string getNowAction2() override;
  void HandleEvent(std::string name, int number, std::string text) override;

  void onFrame() override { castUltimateIfReady(); }

  float enemyscale = 1;  // depends on its rank

 protected:
  float halfWidth() const override { return kHalfWidth * enemyscale; }
};

}  // namespace game
