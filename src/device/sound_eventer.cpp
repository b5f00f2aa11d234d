#include "device/sound_eventer.h"

#include <array>
#include <cmath>

#include "device/press_sound.h"
#include "device/sound_player.h"
#include "engine/scene/clock.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"

namespace game::SoundEventer {

void play(const std::string& name) {
  if (SoundPlayer::instance) SoundPlayer::instance->Play(name);
}

void play_tap(const std::string& name) {
  constexpr float semitone = 1.06f;
  if (SoundPlayer::instance) SoundPlayer::instance->PlayAt(name, Random::range(1 / semitone, semitone));
}

void play_coins() {
  constexpr double quick = 0.6;  // longest pause between two coins of a series, in seconds
  // Semitones, in the key of the music that plays by day.
  constexpr std::array steps = {0.0f, 3.0f, 5.0f, 7.0f, 10.0f, 12.0f};
  static double last = 0;
  static size_t landed = 0;
  const bool goesOn = Clock::time() - last < quick;
  last = Clock::time();
  landed = goesOn ? std::min(landed + 1, steps.size() - 1) : size_t(Random::range(0, 3));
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
  if (down && name) SoundEventer::play_tap(*name);
}

}  // namespace game
