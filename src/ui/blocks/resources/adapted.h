// How a node follows the screen's shape, said by its template: <Adapted as="TYPE_TOP"/>.
#pragma once
#include "ui/blocks/resources/adaptive_screen.h"

namespace game {

class Adapted : public Component {
 public:
  AdaptiveType as = AdaptiveType::TYPE_BG;

  void onCreate() override { AdaptiveUI::adjustAdapter(node.get(), as); }
};

}  // namespace game
