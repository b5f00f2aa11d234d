// How a node follows the screen's shape, said by its template: <Adapted as="TYPE_TOP"/>, or by
// AdaptiveUI::adjustAdapter.
#pragma once
#include <optional>

#include "ui/blocks/resources/adaptive_screen.h"

namespace game {

struct ScreenShape {
  int width = 1600, height = 900;
  int notch = 0;

  static ScreenShape now();
  bool operator==(const ScreenShape&) const = default;
  int wider() const { return (width - 1600) / 2; }  // on each side
  int higher() const { return (height - 900) / 2; }
  float growth() const { return std::max(float(width) / 1600, float(height) / 900); }
};

class Adapted : public Component {
 public:
  AdaptiveType as = AdaptiveType::TYPE_BG;
  Ptr<Node> rows;  // of a list's window: they grow with it
  bool isClearOfNotch = false;

  void follow();  // into the present shape
  void onCreate() override { follow(); }
  void copyFrom(const Component& source) override { laidOutFor_ = static_cast<const Adapted&>(source).laidOutFor_; }

 private:
  friend struct AdaptiveUI;
  std::optional<ScreenShape> laidOutFor_;  // none: as it was designed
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
