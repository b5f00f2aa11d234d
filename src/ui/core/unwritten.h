// Stands in for a template that nobody has written yet: tells its name and closes what was opened.
#pragma once
#include "engine/text/label.h"

namespace game {

class UnwrittenScreen : public Component {
 public:
  Ptr<Label> title;
  void close(Node* clicked);
  void onStart() override;
};

}  // namespace game
