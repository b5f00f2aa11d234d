// Plays the music, one track at a time, by its name.
#pragma once
#include "api/callback.h"
#include "engine/sound/audio.h"

namespace game {

class MusicPlayer : public Component {
 public:
  static inline Ptr<MusicPlayer> instance;
  static inline bool isPlayering = true;  // the player's setting
  static Ptr<MusicPlayer> getInstance() { return instance; }
  static void setPlayering(bool flag);  // switching it on doesn't start a track

  // Plays a track. If it is playing already, it just goes on. Another track fades out. The restaurant's track resumes
  // where it was interrupted. `whenFinished` is called once, when the track has ended or was stopped.
  void Play(const std::string& fileName, bool loop, callbackInt whenFinished = {});
  void PlayW(const std::string& fileName, bool loop, callbackInt whenFinished);  // prefers a downloaded copy
  void Pause() { audioSource->pause(); }
  void Resume() { audioSource->resume(); }
  void Stop();

  void setjiasu(int speed) { audioSource->setPitch(float(speed)); }  // jiasu: speed up; 1 is normal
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
  Ptr<AudioSource> fading_;  // plays the previous track while it fades out
  double fadesSince_ = 0;
  float fadesFrom_ = 0;   // volume of that track when it began to fade
  float resumeGame_ = 0;  // seconds into the restaurant's track at which it resumes
  std::string track_;     // name of the current track as it was asked for; the clip's own name has no folder
};

namespace MusicEventer {

inline std::string bgm_Title = "bgm_cover", bgm_Game = "bgm", bgm_Party = "bgm_fever";
void play_Title();
void play_Game();
void play_Party(callbackInt callFinish);  // plays it once

}  // namespace MusicEventer

}  // namespace game
