/*
 * Plays a named sound when a node is pressed, not when it is released, and stays silent while
 * `play` is unset.
 */
#include "ui/blocks/button_sounds.h"

#include "engine/touch/touch.h"

namespace game {

void ButtonSounds::playNow(const std::string& name) {
  if (play) play(name);
}

void ButtonSounds::add(Node* node, const std::string& name) {
  touch(node).press.add(node, [name](Node*, bool down) {
    if (down) playNow(name);
  });
}

}  // namespace game
