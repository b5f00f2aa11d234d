// Short effects by name, a few at a time.
#pragma once
#include "engine/sound/audio.h"

namespace game {

class SoundPlayer : public Component {
 public:
  // A clip that isn't kept: its samples go when it has ended.
  struct acdata : Record {
    Ref<AudioClip> ac;
    int64_t begintime = 0;
  };

  static inline Ptr<SoundPlayer> instance;
  static inline bool isPlayering = true;  // the player's switch
  static Ptr<SoundPlayer> getInstance() { return instance; }
  static void setPlayering(bool flag);

  static constexpr float kLoudness = 0.8f;
  // Dropped while all sources are busy. `usePool` keeps the clip for the next time.
  void Play(const std::string& fileName, bool loop = false, bool usePool = true, float loudness = kLoudness);
  void PlayAt(const std::string& fileName, float pitch);                             // 1 as it is, 2 an octave higher
  void PlayW(const std::string& fileName, bool loop, bool usePool, float loudness);  // a downloaded copy first
  void Stop(const std::string& name);
  void Stop();
  void Pause();
  void Resume();

  void setVolume(float loudness);  // of those that play now
  float getVolume() const { return volume; }
  void setMixerValue(const std::string& flag, float value);
  void addAudioMixer(AudioSource* audioSource);  // for scripts
  void clear();                                  // forgets the kept clips

  void onCreate() override;
  void onFrame() override;

  std::string soundPath = "Audio/";
  int soundMaxLength = 8;  // effects at a time
  float volume = 1;
  List<Ptr<AudioSource>> sourceList;
  List<Ref<AudioClip>> clipList;  // the kept ones
  List<Ref<acdata>> acdatalist;
  Ref<Mixer> audioMixer;  // none until a source is led through it

 private:
  Ref<AudioClip> clipFor(const std::string& fileName, bool usePool, bool downloadedFirst);
  void sound(const Ref<AudioClip>& clip, bool loop, bool usePool, float loudness, float pitch = 1);
  void releaseLater(const Ref<AudioClip>& clip);
  bool isOver(const acdata& played) const;
};

}  // namespace game
