// Shows the text of its node's label letter by letter.
#pragma once
#include "engine/scene/node.h"

namespace game {

class Typewriter : public Component {
 public:
  float speed = 20;     // letters a second
  Handlers<> finished;  // also called by finish()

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
