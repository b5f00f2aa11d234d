// The music: one track at a time, by name.
#pragma once
#include "api/callback.h"
#include "engine/sound/audio.h"

namespace game {

class MusicPlayer : public Component {
 public:
  static inline Ptr<MusicPlayer> instance;
  static inline bool isPlayering = true;  // the player's switch
  static Ptr<MusicPlayer> getInstance() { return instance; }
  static void setPlayering(bool flag);  // switching it on starts nothing

  // A track that plays already goes on; another fades out. The restaurant's own goes on where it was left.
  // `whenFinished` is called once, when it has ended or was stopped.
  void Play(const std::string& fileName, bool loop, callbackInt whenFinished = {});
  void PlayW(const std::string& fileName, bool loop, callbackInt whenFinished);  // a downloaded copy first
  void Pause() { audioSource->pause(); }
  void Resume() { audioSource->resume(); }
  void Stop();

  void setjiasu(int speed) { audioSource->setPitch(float(speed)); }  // "speed up" by this "speed"; 1 is normal
  void setVolume(float volume) { audioSource->setVolume(volume); }
  float getVolume() const { return audioSource->volume(); }
  void setMixerValue(const std::string& flag, float value);

  void onCreate() override;
  void onFrame() override;

  std::string musicPath = "Audio/";
  Ref<Mixer> audioMixer;
  Ptr<AudioSource> audioSource;
  Ref<AudioClip> ac;  // the current track
  callbackInt callFinish;

 private:
  void fadeOut();
  bool change(const std::string& fileName, bool loop, callbackInt whenFinished, bool downloadedFirst);
  Ptr<AudioSource> fading_;  // the track before
  double fadesSince_ = 0;
  float fadesFrom_ = 0;   // its volume
  float resumeGame_ = 0;  // seconds into the restaurant's own track
  std::string track_;     // as it was asked for: a clip's own name has no folder
};

namespace MusicEventer {

inline std::string bgm_Title = "bgm_cover", bgm_Game = "bgm", bgm_Party = "bgm_fever";
void play_Title();
void play_Game();
void play_Party(callbackInt callFinish);  // once

}  // namespace MusicEventer

}  // namespace game
