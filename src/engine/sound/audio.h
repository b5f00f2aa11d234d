// Sounds and music. What plays and when it ends follows the game's clock, so nothing waits for a loudspeaker: without
// a sound device, and in a test that runs faster than life, time passes all the same.
#pragma once
#include <future>
#include <map>
#include <memory>

#include "engine/scene/node.h"

namespace game {

struct Samples;  // decoded, shared by the clip and whoever plays it

class AudioClip : public Record {
 public:
  static Ref<AudioClip> fromOgg(const std::string& bytes, const std::string& path);
  static Ref<AudioClip> fromSamples(std::vector<float> mono, int rate);

  std::string name;                         // file name without folder and ending
  float length() const { return length_; }  // seconds
  void release();                           // frees the decoded samples; a later play decodes again

  // ---- the samples of its first channel. What lies beyond its ends is left out
  int rate();
  int sampleCount();
  std::vector<float> read(int from, int count);
  void write(const std::vector<float>& mono, int at);  // who plays it just now keeps the old ones

 private:
  friend class AudioSource;
  std::shared_ptr<Samples> samples();
  bool isReady();  // else they are being decoded on another thread: a whole tune takes longer than a frame may
  std::string ogg_;
  std::shared_ptr<Samples> samples_;
  float length_ = 0;
  std::future<std::shared_ptr<Samples>> decoding_;  // the last member: it waits for the thread, which reads the others
};

class AudioSource : public Component {
 public:
  Ref<AudioClip> clip;
  bool loop = false;
  std::string group;  // of a mixer; stored

  float volume() const { return volume_; }
  void setVolume(float volume);  // clamped to 0..1
  float pitch() const { return pitch_; }
  void setPitch(float speed);
  bool mute() const { return mute_; }
  void setMute(bool mute);

  void play(float from = 0);  // seconds after its beginning
  void pause();
  void resume();  // only what pause() stopped
  void stop();
  bool playing() const;                            // false while paused, stopped or ended
  float position() const;                          // seconds
  std::vector<float> lastPlayed(int count) const;  // what could be heard: none while it is silent

  void onFrame() override;
  void onDestroy() override;
  ~AudioSource();

 private:
  void playOnDevice();
  void tellDevice();
  float volume_ = 1;
  float pitch_ = 1;
  bool mute_ = false;
  bool started_ = false;
  bool paused_ = false;
  bool awaitsClip_ = false;
  double since_ = 0;  // game time of the last start
  float before_ = 0;  // seconds played until then
  std::shared_ptr<Samples> samples_;
  unsigned device_ = 0;  // source of the sound device, 0 = none
};

// Numbers by name, stored.
class Mixer : public Record {
 public:
  std::map<std::string, float> numbers;
};

void startSound(bool audible);  // the loader for clips; opens the sound device if there is one
void hushSound(bool hushed);    // while his phone shows something else. All goes on playing, and nobody hears it
void endSound();

}  // namespace game
