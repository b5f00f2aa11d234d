// The sounds of buttons: they are heard when the finger goes down.
#pragma once
#include <string>

#include "engine/scene/node.h"

namespace game {

struct ButtonSounds {
  static void addClick(Node* node) { add(node, "btn_bubble2"); }
  static void addClose(Node* node) { add(node, "btn_close"); }
  static void add(Node* node, const std::string& name);
  static void playNow(const std::string& name);
};

}  // namespace game
