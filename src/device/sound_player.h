// Plays short effects by name, a few at the same time.
#pragma once
#include "engine/sound/audio.h"

namespace game {

class SoundPlayer : public Component {
 public:
  // A clip that isn't cached. Its samples are released when it has ended.
  struct acdata : Record {
    Ref<AudioClip> ac;
    int64_t begintime = 0;
  };

  static inline Ptr<SoundPlayer> instance;
  static inline bool isPlayering = true;  // the player's setting
  static Ptr<SoundPlayer> getInstance() { return instance; }
  static void setPlayering(bool flag);

  static constexpr float kLoudness = 0.8f;
  // Plays an effect, unless all sources are busy. `usePool` caches the clip for the next time.
  void Play(const std::string& fileName, bool loop = false, bool usePool = true, float loudness = kLoudness);
  void PlayAt(const std::string& fileName, float pitch);  // `pitch` is 1 for normal, 2 for an octave higher
  void PlayW(const std::string& fileName, bool loop, bool usePool, float loudness);  // prefers a downloaded copy
  void Stop(const std::string& name);
  void Stop();
  void Pause();
  void Resume();

  void setVolume(float loudness);  // changes only the effects that are playing now
  float getVolume() const { return volume; }
  void setMixerValue(const std::string& flag, float value);
  void addAudioMixer(AudioSource* audioSource);  // for scripts
  void clear();                                  // releases the cached clips

  void onCreate() override;
  void onFrame() override;

  std::string soundPath = "Audio/";
  int soundMaxLength = 8;  // effects at the same time
  float volume = 1;
  List<Ptr<AudioSource>> sourceList;
  List<Ref<AudioClip>> clipList;  // the cached clips
  List<Ref<acdata>> acdatalist;
  Ref<Mixer> audioMixer;  // null until addAudioMixer()

 private:
  Ref<AudioClip> clipFor(const std::string& fileName, bool usePool, bool downloadedFirst);
  void sound(const Ref<AudioClip>& clip, bool loop, bool usePool, float loudness, float pitch = 1);
  void releaseLater(const Ref<AudioClip>& clip);
  bool isOver(const acdata& played) const;
};

}  // namespace game
