// What a list without rows shows ("GridNull"): that there is nothing; or that he has to wait, as long as something that
// was asked before it came up isn't answered, for that may bring the rows. Lists needn't say which.
#pragma once
#include "engine/scene/node.h"

namespace game {

class EmptyNote : public Component {
 public:
  void onShow() override { isNew_ = true; }
  void onFrame() override;

  // The template names these.
  Ptr<Node> words, waiting;

 private:
  bool isNew_ = true;
  int nextRequest_ = 0;  // when it came up
  double cameUp_ = 0;
};

}  // namespace game
