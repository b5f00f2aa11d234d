// How a node adapts to the shape of the screen. A template says it with <Adapted as="TYPE_TOP"/>, code with
// AdaptiveUI::adjustAdapter().
#pragma once
#include <optional>

#include "ui/blocks/resources/adaptive_screen.h"

namespace game {

struct ScreenShape {
  int width = 1600, height = 900;
  int notch = 0;

  static ScreenShape now();
  bool operator==(const ScreenShape&) const = default;
  int wider() const { return (width - 1600) / 2; }  // how much wider than designed, on each side
  int higher() const { return (height - 900) / 2; }
  float growth() const { return std::max(float(width) / 1600, float(height) / 900); }
};

class Adapted : public Component {
 public:
  AdaptiveType as = AdaptiveType::TYPE_BG;
  Ptr<Node> rows;  // for the window of a list: its rows, which are scaled with it
  bool isClearOfNotch = false;

  void follow();  // adapts the node to the present shape
  void onCreate() override { follow(); }
  void copyFrom(const Component& source) override { laidOutFor_ = dynamic_cast<const Adapted&>(source).laidOutFor_; }

 private:
  friend struct AdaptiveUI;
  std::optional<ScreenShape> laidOutFor_;  // the shape to which the node is adapted now; none: as designed
};

// For a picture as large as the screen: keeps its size while its dialog grows at the opening.
class Scenery : public Component {
 public:
  void onLateFrame() override {
    const float grown = node->parent()->worldScale().x;
    if (grown > 0) node->setScale(1 / grown);
  }
};

}  // namespace game
