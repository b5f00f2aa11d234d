#include "device/clips.h"

#include "engine/host/resources.h"
#include "resources/res_manager.h"

namespace game {

Ref<AudioClip> loadClip(const std::string& path, bool downloadedFirst) {
  return downloadedFirst ? ResManager::getAC(path + ".ogg") : load<AudioClip>(path);
}

Ref<Mixer> playThroughMixer(AudioSource* source, const std::string& path) {
  const Ref<Mixer> mixer = load<Mixer>(path);
  if (mixer) source->group = "Master";
  return mixer;
}

}  // namespace game
