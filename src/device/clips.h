// Loading music and sound effects.
#pragma once
#include "engine/sound/audio.h"

namespace game {

// Returns a clip by its path without ending, null if it is missing or damaged.
Ref<AudioClip> loadClip(const std::string& path, bool downloadedFirst);

// Plays the source through the group "Master" of the mixer at this path. Returns the mixer, or null if there is none.
Ref<Mixer> playThroughMixer(AudioSource* source, const std::string& path);

}  // namespace game
