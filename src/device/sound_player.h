// Short effects by name, a few at a time.
#pragma once
#include "engine/sound/audio.h"

namespace game {

class SoundPlayer : public Component {
 public:
  static inline Ptr<SoundPlayer> instance;
  static inline bool isPlayering = true;  // the player's switch
  static Ptr<SoundPlayer> getInstance() { return instance; }
  static void setPlayering(bool flag);

  // Dropped while all sources are busy. `usePool` keeps the clip for the next time.
  void Play(const std::string& fileName, bool loop = false, bool usePool = true, float volume = 0.8f);
  void PlayW(const std::string& fileName, bool loop, bool usePool, float volume);  // a downloaded copy first
  void Stop(const std::string& name);
  void Stop();
  void Pause();
  void Resume();

  void setVolume(float volume);  // of those that play now
  float getVolume() const { return volume; }
  void clear();  // forgets the kept clips

  void onCreate() override;
  void onFrame() override;

  std::string soundPath = "Audio/";
  int soundMaxLength = 8;  // effects at a time
  float volume = 1;
  List<Ptr<AudioSource>> sourceList;
  List<Ref<AudioClip>> clipList;  // the kept ones

 private:
  Ref<AudioClip> clipFor(const std::string& fileName, bool usePool, bool downloadedFirst);
  void sound(const Ref<AudioClip>& clip, bool loop, float loudness);
  bool isHeard(const Ref<AudioClip>& clip) const;

  List<Ref<AudioClip>> playedOnce_;  // their samples go when they have ended
};

}  // namespace game
