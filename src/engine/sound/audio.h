// Sounds and music. The game's clock decides whether a sound is playing and when it ends, not the sound device. So the
// game never waits for a device: without one, and in tests that run faster than real time, sounds end all the same.
#pragma once
#include <future>
#include <map>
#include <memory>

#include "engine/scene/node.h"

namespace game {

struct Samples;  // decoded; shared by the clip and the sources that play it

class AudioClip : public Record {
 public:
  static Ref<AudioClip> fromOgg(const std::string& bytes, const std::string& path);
  static Ref<AudioClip> fromSamples(std::vector<float> mono, int rate);

  std::string name;                         // file name without folder and ending
  float length() const { return length_; }  // seconds
  void release();                           // frees the decoded samples; the next play decodes them again

  // ---- samples of the first channel. Positions outside the clip are skipped
  int rate();
  int sampleCount();
  std::vector<float> read(int from, int count);
  void write(const std::vector<float>& mono, int at);  // sources that are playing go on with the old samples

 private:
  friend class AudioSource;
  std::shared_ptr<Samples> samples();
  bool isReady();  // false while another thread decodes: a long clip takes longer than a frame
  std::string ogg_;
  std::shared_ptr<Samples> samples_;
  float length_ = 0;
  // Must be the last member: its destructor waits for the thread, which reads the others.
  std::future<std::shared_ptr<Samples>> decoding_;
};

class AudioSource : public Component {
 public:
  Ref<AudioClip> clip;
  bool loop = false;
  std::string group;  // of a mixer; stored, no effect

  float volume() const { return volume_; }
  void setVolume(float volume);  // clamped to 0..1
  float pitch() const { return pitch_; }
  void setPitch(float speed);
  bool mute() const { return mute_; }
  void setMute(bool mute);

  void play(float from = 0);  // `from`: seconds after the clip's beginning
  void pause();
  void resume();  // only what pause() stopped
  void stop();
  bool playing() const;                            // false while paused, stopped or ended
  float position() const;                          // seconds
  std::vector<float> lastPlayed(int count) const;  // the samples heard last; empty while it is silent

  void onFrame() override;
  void onDestroy() override;
  ~AudioSource();

 private:
  void playOnDevice();
  void updateDevice();
  float volume_ = 1;
  float pitch_ = 1;
  bool mute_ = false;
  bool started_ = false;
  bool paused_ = false;
  bool awaitsClip_ = false;
  double playingSince_ = 0;  // game time at which the position below was stored
  float secondsBefore_ = 0;  // position in the clip at that time, in seconds
  std::shared_ptr<Samples> samples_;
  unsigned device_ = 0;  // source of the sound device, 0 = none
};

// The settings of a mixer by name; stored, no effect.
class Mixer : public Record {
 public:
  std::map<std::string, float> numbers;
};

void startSound(bool audible);  // registers the loader for clips; if `audible`, opens the sound device if there is one
void muteDevice(bool muted);    // silences the device while the game is in the background; sounds go on playing
void endSound();

}  // namespace game
