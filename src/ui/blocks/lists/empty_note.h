// Shown by a list without rows (the template "GridNull"). It says that there is nothing, or that the player has to
// wait: as long as a request from before is pending, its reply may bring rows. Lists needn't say which.
#pragma once
#include "engine/scene/node.h"

namespace game {

class EmptyNote : public Component {
 public:
  void onShow() override { isNew_ = true; }
  void onFrame() override;
  void fit(Vec2 view);  // shrinks the note for a small list, but keeps the words readable

  // The template names these.
  Ptr<Node> words, waiting;

 private:
  bool isNew_ = true;
  int nextRequest_ = 0;  // number of the next request when the note appeared
  double cameUp_ = 0;
};

}  // namespace game
