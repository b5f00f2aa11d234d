// How a node follows the screen's shape, said by its template: <Adapted as="TYPE_TOP"/>.
#pragma once
#include "ui/blocks/resources/adaptive_screen.h"

namespace game {

class Adapted : public Component {
 public:
  AdaptiveType as = AdaptiveType::TYPE_BG;

  void onCreate() override { AdaptiveUI::adjustAdapter(node.get(), as); }
};

// As large as the screen: it doesn't grow along when its dialog opens.
class Scenery : public Component {
 public:
  void onLateFrame() override {
    const float grown = node->parent()->worldScale().x;
    if (grown > 0) node->setScale(1 / grown);
  }
};

}  // namespace game
