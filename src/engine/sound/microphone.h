// Records one clip at a time. With the setting `microphone_file` it hears that ogg file instead, round and round and by
// the game's clock; a game without a window hears nothing else.
#pragma once
#include "engine/sound/audio.h"

namespace game {

struct Microphone {
  static std::vector<std::string> names();

  static Ref<AudioClip> start(int seconds, int rate);  // silent until it is filled; none if the device refuses
  static bool recording();                             // also once the clip is full, until `end`
  static int position();                               // fills the clip so far, and tells how many samples that are
  static void end();

  static inline bool mayUseDevice = false;
};

}  // namespace game
