// Records one clip at a time. If the setting `microphone_file` names an ogg file, that is recorded instead of the
// device, in a loop and at the speed of the game's clock. A game without a window can record nothing else.
#pragma once
#include "engine/sound/audio.h"

namespace game {

struct Microphone {
  static std::vector<std::string> names();

  static Ref<AudioClip> start(int seconds, int rate);  // fills up while it records; null if the device refuses
  static bool recording();                             // stays true when the clip is full, until end()
  static int position();  // copies what was recorded so far into the clip; returns the number of its samples
  static void end();

  static inline bool mayUseDevice = false;
};

}  // namespace game
