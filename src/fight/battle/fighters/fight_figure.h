// What girls and monsters share: a slot, a body with named actions, and blows that are dealt at events of these
// actions.
#pragma once
#include "fight/battle/fighters/fight_object.h"

namespace game {

class FightFigure : public FightObject {
 public:
  void setAction2() override;
  std::string getNowAction2() override;
  int getNowAction() const;  // the number of the present action
  void setAction();
  void setdao(int kind, const std::string& name);  // for scripts; dao: knife; one weapon
  virtual void HandleEvent(std::string name, int number, std::string text) = 0;

 protected:
  static constexpr float kBodyScale = 1.3f;

  // ---- set-up
  void buildBody(const std::string& picture, const std::string& model, float scale);
  void takeStartValues(int id, int side, int slot);
  void takeSkills(const Array<std::string>& skills);
  void takePassiveSkill();
  void startCooldown();
  static int stepsOf(float milliseconds);

  // ---- its slot
  void goToSlot(int slot);
  void restartAt(int distance, float ground);  // for developers
  void startWalkingIn();

  // ---- events
  void takeCommonEvent(const std::string& name, const std::string& text);
  void shoot(const std::string& muzzle, float scale);
  void hit(bool isSpell);
  void castUltimateIfReady();
};

}  // namespace game
