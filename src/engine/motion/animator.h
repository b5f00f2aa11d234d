// Plays short scalings by name: how a button shrinks and springs back under a finger.
#pragma once
#include "engine/scene/node.h"

namespace game {

class Animator : public Component {
 public:
  // "AnimatorController/" and one of ButtonPressController, ButtonReleaseController, TabPressController,
  // TabReleaseController; an unknown one does nothing.
  const std::string& controller() const { return controller_; }
  void setController(const std::string& name);  // starts from the beginning, also with the same name

  void onMotion() override;

 private:
  std::string controller_;
  float time_ = 0;
};

}  // namespace game
