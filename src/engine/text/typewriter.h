// Writes the text of the label beside it letter by letter.
#pragma once
#include "engine/scene/node.h"

namespace game {

class Typewriter : public Component {
 public:
  float speed = 20;     // letters a second
  Handlers<> finished;  // also when finished by hand

  void restart();
  void finish();
  bool writing() const { return writing_; }

  void onStart() override;
  void onFrame() override;

 private:
  float written_ = 0;
  bool writing_ = false;
};

}  // namespace game
