// ren, "person": a girl of the team.
#pragma once
#include "fight/battle/fighters/fight_figure.h"

namespace game {

class FightRen : public FightFigure {
 public:
  void init(int id, int side, int slot) override;
  void setStaffBean(const Ref<StaffBean>& teamStaff);  // also restores her health
  void test(int id);                                   // for developers: without a record
  void setdao2();                                      // puts her weapons into her hands

  void reset() override;
  void reset(int slot) override;
  void booveraddhpmp() override;
  void HandleEvent(std::string name, int number, std::string text) override;

  void onFrame() override;

 private:
  void dress();
  void takeRow(const Ref<StaffFightDefBean>& row);
  void flash(bool toTheTarget);
};

}  // namespace game
