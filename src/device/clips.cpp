#include "device/clips.h"

#include "engine/host/resources.h"
#include "wire/resource_files.h"

namespace game {

Ref<AudioClip> loadClip(const std::string& path, bool downloadedFirst) {
  Ref<AudioClip> clip;
  guarded(path, [&] {
    if (!downloadedFirst)
      clip = load<AudioClip>(path);
    else if (const auto file = ResourceFiles::getSdCardResource(path + ".ogg"))
      clip = AudioClip::fromOgg(std::string(file->source().all()), path);
  });
  return clip;
}

Ref<Mixer> leadThroughMixer(AudioSource* source, const std::string& path) {
  const Ref<Mixer> mixer = load<Mixer>(path);
  if (mixer) source->group = "Master";
  return mixer;
}

}  // namespace game
