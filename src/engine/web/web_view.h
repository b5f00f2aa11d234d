// Takes the place of a browser inside the game: a plain text that scrolls, inside its node's collider.
#pragma once
#include <optional>

#include "engine/scene/node.h"

namespace game {

class Label;

class WebView : public Component {
 public:
  // The pages that the game brings along, by the last word of their address: "privacy" for ".../privacy.html?v=2".
  static inline std::function<std::optional<std::string>(const std::string& name)> findPage;

  void setFrame(Rect pixels);             // elsewhere than its collider; origin top left
  void load(const std::string& address);  // a page that isn't there stays blank
  void destroy();                         // takes the page away

  int fontSize = 22;
  Colour colour{0, 0, 0, 1};

 private:
  Node* addWindow(Rect area);
  Label* addText(Node* window, float width);

  std::optional<Rect> frame_;  // in the node's units
  Ptr<Node> window_;
};

}  // namespace game
