#include "device/button_sounds.h"

#include "device/sound_player.h"
#include "engine/touch/touch.h"

namespace game {

void ButtonSounds::playNow(const std::string& name) {
  if (SoundPlayer::instance) SoundPlayer::instance->Play(name);
}

void ButtonSounds::add(Node* node, const std::string& name) {
  touch(node).press.add(node, [name](Node*, bool down) {
    if (down) playNow(name);
  });
}

}  // namespace game
