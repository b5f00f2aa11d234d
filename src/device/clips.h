// Where music and effects come from.
#pragma once
#include "engine/sound/audio.h"

namespace game {

// By its path without ending; none if it is missing or damaged.
Ref<AudioClip> loadClip(const std::string& path, bool downloadedFirst);

// Into the mixer's group "Master". Gives the mixer; none if there is none at this path.
Ref<Mixer> leadThroughMixer(AudioSource* source, const std::string& path);

}  // namespace game
