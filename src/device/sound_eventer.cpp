#include "device/sound_eventer.h"

#include "device/sound_player.h"
#include "engine/touch/touch.h"

namespace game::SoundEventer {

void play(const std::string& name) {
  if (SoundPlayer::instance) SoundPlayer::instance->Play(name);
}

// The name is read at the press, since a script may change it.
static void playWhenPressed(Node* node, const std::string* name) {
  touch(node).press.add(node, [name](Node*, bool down) {
    if (down) play(*name);
  });
}

void add_But_ClickSound(Node* obj) { playWhenPressed(obj, &snd_but_Click); }
void add_But_ClickClose(Node* obj) { playWhenPressed(obj, &snd_but_Close); }
void add_Item_SelectSound(Node* obj) { playWhenPressed(obj, &snd_btn_deselect); }

}  // namespace game::SoundEventer
