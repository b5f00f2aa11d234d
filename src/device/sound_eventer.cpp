#include "device/sound_eventer.h"

#include <array>
#include <cmath>

#include "device/press_sound.h"
#include "device/sound_player.h"
#include "engine/scene/clock.h"
#include "engine/touch/touch.h"

namespace game::SoundEventer {

void play(const std::string& name) {
  if (SoundPlayer::instance) SoundPlayer::instance->Play(name);
}

void play_coins() {
  constexpr double quick = 0.6;                                        // seconds from one to the next
  constexpr std::array steps = {0.0f, 2.0f, 4.0f, 7.0f, 9.0f, 12.0f};  // semitones
  static double last = 0;
  static size_t landed = 0;
  landed = Clock::time() - std::exchange(last, Clock::time()) < quick ? std::min(landed + 1, steps.size() - 1) : 0;
  if (SoundPlayer::instance) SoundPlayer::instance->PlayAt("pop_coins", std::exp2(steps.at(landed) / 12));
}

static void playWhenPressed(Node* node, const std::string* name) { node->ensure<PressSound>()->name = name; }

void add_But_ClickSound(Node* obj) { playWhenPressed(obj, &snd_but_Click); }
void add_But_ClickClose(Node* obj) { playWhenPressed(obj, &snd_but_Close); }
void add_Item_SelectSound(Node* obj) { playWhenPressed(obj, &snd_btn_deselect); }

}  // namespace game::SoundEventer

namespace game {

void PressSound::onCreate() { touch(node.get()).press.add(this, &PressSound::heard); }
void PressSound::heard(Node*, bool down) {
  if (down && name) SoundEventer::play(*name);
}

}  // namespace game
