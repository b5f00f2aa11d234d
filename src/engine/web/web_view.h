// Shows a web page inside the game, in place of a browser: a plain text that scrolls within its node's collider.
#pragma once
#include <optional>

#include "engine/scene/node.h"

namespace game {

class Label;

class WebView : public Component {
 public:
  // Finds a page that comes with the game, by the last word of its address: "privacy" for ".../privacy.html?v=2".
  static inline std::function<std::optional<std::string>(const std::string& name)> findPage;

  void setFrame(Rect pixels);             // in place of the collider's area; origin top left
  void load(const std::string& address);  // an unknown page stays blank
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
