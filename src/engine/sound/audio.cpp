/*
 * Decodes Ogg Vorbis clips into 16-bit samples and plays them through one OpenAL context. A clip
 * loaded from a file keeps its compressed bytes and decodes them on demand; sources share the
 * resulting Samples, which upload themselves on first use. An AudioSource reckons its position
 * from the game clock, not from OpenAL, so playback advances even without a sound device.
 * startSound creates the context and endSound tears it down, so sound can be heard only between
 * the two.
 */
#include "engine/sound/audio.h"

#include <AL/al.h>
#include <AL/alc.h>
#include <vorbis/vorbisfile.h>

#include <algorithm>
#include <chrono>
#include <cmath>
#include <cstring>

#include "engine/core/log.h"
#include "engine/host/resources.h"
#include "engine/scene/clock.h"
#include "engine/sound/microphone.h"

namespace game {

static ALCcontext* device = nullptr;
static bool isMuted = false;

struct Samples {
  std::vector<int16_t> data;
  int channels = 1;
  int rate = 44100;
  ALuint buffer = 0;

  ALuint onDevice() {
    // OpenAL never gives out the id 0, so it marks samples not yet uploaded; later calls reuse the
    // one buffer.
    if (buffer || !device) return buffer;
    // Copy a single channel to both sides: the device would place mono sound in a 3D space and play it softer.
    std::vector<int16_t> both;
    if (channels == 1)
      for (const int16_t sample : data) both.insert(both.end(), 2, sample);
    const std::vector<int16_t>& heard = channels == 1 ? both : data;
    alGenBuffers(1, &buffer);
    alBufferData(buffer, AL_FORMAT_STEREO16, heard.data(), ALsizei(heard.size() * sizeof(int16_t)), rate);
    return buffer;
  }
  ~Samples() {
    if (buffer && device) alDeleteBuffers(1, &buffer);
  }
};

// ---- reading

namespace {
struct OggBytes {
  const std::string& bytes;
  size_t at = 0;
};
size_t readOgg(void* to, size_t size, size_t count, void* source) {
  auto& from = *static_cast<OggBytes*>(source);
  const size_t n = std::min(size * count, from.bytes.size() - from.at);
  std::memcpy(to, from.bytes.data() + from.at, n);
  from.at += n;
  return size ? n / size : 0;
}
int seekOgg(void* source, ogg_int64_t way, int whence) {
  auto& from = *static_cast<OggBytes*>(source);
  const auto size = ogg_int64_t(from.bytes.size());
  if (whence == SEEK_CUR) way += ogg_int64_t(from.at);
  if (whence == SEEK_END) way += size;
  // The end itself is a valid position: vorbisfile seeks there and asks tellOgg for it to learn
  // the size.
  if (way < 0 || way > size) return -1;
  from.at = size_t(way);
  return 0;
}
long tellOgg(void* source) { return long(static_cast<OggBytes*>(source)->at); }

class OggFile {
 public:
  // Keeps only a reference to the bytes, so they must outlive this object. vorbisfile holds the
  // address of source_, so the object must not be moved.
  explicit OggFile(const std::string& bytes) : source_{bytes} {
    if (ov_open_callbacks(&source_, &file_, nullptr, 0, {readOgg, seekOgg, nullptr, tellOgg}) != 0)
      fail("this is no ogg sound");
  }
  ~OggFile() { ov_clear(&file_); }
  double length() { return ov_time_total(&file_, -1); }

  std::shared_ptr<Samples> decode() {
    auto samples = std::make_shared<Samples>();
    samples->channels = ov_info(&file_, -1)->channels;
    samples->rate = int(ov_info(&file_, -1)->rate);
    if (samples->channels > 2) fail("a sound with more than two channels");
    char piece[8192];
    int section = 0;
    // Asks for little-endian, 16-bit, signed values. ov_read counts in bytes, so a result of 4096
    // adds 2048 values to data.
    const auto readPiece = [&] { return ov_read(&file_, piece, sizeof piece, 0, 2, 1, &section); };
    for (long n = readPiece(); n > 0; n = readPiece()) {
      const size_t before = samples->data.size();
      samples->data.resize(before + size_t(n) / sizeof(int16_t));
      std::memcpy(samples->data.data() + before, piece, size_t(n));
    }
    return samples;
  }

 private:
  OggBytes source_;
  OggVorbis_File file_{};
};
}  // namespace

Ref<AudioClip> AudioClip::fromOgg(const std::string& bytes, const std::string& path) {
  auto clip = make<AudioClip>();
  clip->name = path.substr(path.rfind('/') + 1);
  clip->length_ = float(OggFile(bytes).length());
  clip->ogg_ = bytes;
  return clip;
}

// Samples may come from outside, so they can be NaN or out of range.
static int16_t toSample(float value) { return std::isnan(value) ? 0 : int16_t(std::clamp(value, -1.0f, 1.0f) * 32767); }

Ref<AudioClip> AudioClip::fromSamples(std::vector<float> mono, int rate) {
  auto clip = make<AudioClip>();
  clip->samples_ = std::make_shared<Samples>();
  clip->samples_->rate = rate;
  for (const float sample : mono) clip->samples_->data.push_back(toSample(sample));
  clip->length_ = float(mono.size()) / float(std::max(rate, 1));
  return clip;
}

// Decodes on the calling thread, or waits in get() if isReady() has already started a decode.
// get() leaves decoding_ invalid, so a released clip can be decoded afresh.
std::shared_ptr<Samples> AudioClip::samples() {
  if (!samples_) samples_ = decoding_.valid() ? decoding_.get() : OggFile(ogg_).decode();
  return samples_;
}

bool AudioClip::isReady() {
  constexpr float longestAtOnce = 5;  // seconds; longer clips are decoded on another thread
  if (samples_ || length_ <= longestAtOnce) return true;
  // The thread reads ogg_ through this, so ogg_ must not change until it finishes.
  if (!decoding_.valid()) decoding_ = std::async(std::launch::async, [this] { return OggFile(ogg_).decode(); });
  return decoding_.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
}

void AudioClip::release() {
  // A clip made by fromSamples() has no ogg_ to decode again, so it keeps its samples.
  if (!ogg_.empty()) samples_ = nullptr;  // sources that are playing hold the samples, too
}

int AudioClip::rate() { return samples()->rate; }
int AudioClip::sampleCount() { return int(samples()->data.size()) / samples_->channels; }

std::vector<float> AudioClip::read(int from, int count) {
  std::vector<float> mono;
  // The end is reckoned from the unclamped start: from -100 with count 300 gives samples 0 to 199.
  // Only the first channel is read.
  for (int at = std::max(from, 0), end = std::min(from + count, sampleCount()); at < end; ++at)
    mono.push_back(float(samples_->data[at * samples_->channels]) / 32767);
  return mono;
}

void AudioClip::write(const std::vector<float>& mono, int at) {
  const int count = std::min(int(mono.size()), sampleCount() - at);
  if (at < 0 || count <= 0) return;
  // Sources may still be playing the old samples, so the change goes into a copy. The copy must
  // forget the buffer id, or both destructors would delete one buffer and the new data would never
  // be uploaded.
  samples_ = std::make_shared<Samples>(*samples_);
  samples_->buffer = 0;
  for (int i = 0; i < count; ++i) samples_->data[(at + i) * samples_->channels] = toSample(mono[i]);
}

// ---- playing

std::vector<float> AudioSource::lastPlayed(int count) const {
  if (!playing() || mute_ || isMuted) return {};
  return clip->read(int(position() * float(clip->rate())) - count, count);
}

float AudioSource::position() const {
  if (!started_ || !clip) return 0;
  // secondsBefore_ is clip time already banked; clock time since playingSince_ is added at the
  // current pitch. With 2 s banked and 3 s since at pitch 1.5 this is 6.5 s, or 1.5 s into a
  // looping 5 s clip.
  const float played = secondsBefore_ + (paused_ ? 0 : float(Clock::time() - playingSince_) * pitch_);
  return loop && clip->length() > 0 ? std::fmod(played, clip->length()) : std::min(played, clip->length());
}

bool AudioSource::playing() const {
  return started_ && !paused_ && clip &&
         (loop || secondsBefore_ + float(Clock::time() - playingSince_) * pitch_ < clip->length());
}

void AudioSource::play(float from) {
  stop();
  if (!clip) return;
  secondsBefore_ = from;
  started_ = true;
  playingSince_ = Clock::time();
  awaitsClip_ = device;
  // A clip that is ready starts within this call; otherwise later onFrame() calls keep asking
  // while position() already advances.
  onFrame();
}

void AudioSource::onFrame() {
  if (awaitsClip_ && clip && clip->isReady()) playOnDevice();
}

void AudioSource::playOnDevice() {
  awaitsClip_ = false;
  samples_ = clip->samples();
  if (!device_) alGenSources(1, &device_);
  alSourcei(device_, AL_BUFFER, ALint(samples_->onDevice()));
  alSourcei(device_, AL_LOOPING, loop);
  updateDevice();
  alSourcef(device_, AL_SEC_OFFSET, position());  // skips what should have been heard while the clip was being decoded
  if (!paused_) alSourcePlay(device_);
}

void AudioSource::pause() {
  if (!playing()) return;
  // Must come before paused_ is set, because position() then leaves out the time since
  // playingSince_.
  secondsBefore_ = position();
  paused_ = true;
  if (device_) alSourcePause(device_);
}

void AudioSource::resume() {
  if (!paused_) return;
  paused_ = false;
  playingSince_ = Clock::time();
  if (device_) alSourcePlay(device_);
}

void AudioSource::stop() {
  started_ = paused_ = awaitsClip_ = false;
  secondsBefore_ = 0;
  if (device_) {
    alSourceStop(device_);
    // OpenAL refuses to delete a buffer attached to a source, so it is detached before samples_,
    // perhaps its last owner, lets go.
    alSourcei(device_, AL_BUFFER, 0);
  }
  samples_ = nullptr;
}

void AudioSource::updateDevice() {
  if (!device_) return;
  alSourcef(device_, AL_GAIN, mute_ ? 0 : volume_);
  alSourcef(device_, AL_PITCH, pitch_);
}

void AudioSource::setVolume(float volume) {
  volume_ = std::clamp(volume, 0.0f, 1.0f);
  updateDevice();
}
void AudioSource::setMute(bool mute) {
  mute_ = mute;
  updateDevice();
}
void AudioSource::setPitch(float speed) {
  // Banks the time played at the old pitch before changing it. After 2 s at pitch 1 and 1 s at
  // pitch 2 the position is 4 s; without this it would jump to 6 s.
  secondsBefore_ = position();
  playingSince_ = Clock::time();
  pitch_ = speed;
  updateDevice();
}

void AudioSource::onDestroy() { stop(); }
AudioSource::~AudioSource() {
  if (device_) alDeleteSources(1, &device_);
}

void startSound(bool audible) {
  resourceKind(typeid(AudioClip), {".ogg"},
               [](const std::string& bytes, const std::string& path) { return AudioClip::fromOgg(bytes, path); });
  resourceKind(typeid(Mixer), {".mixer"}, [](const std::string&, const std::string&) { return make<Mixer>(); });
  Microphone::mayUseDevice = audible;
  // The resource kinds are registered by now, so a silent run can still load clips and know their
  // lengths.
  if (!audible) return;
  ALCdevice* found = alcOpenDevice(nullptr);
  if (!found) return Log::write(Log::warning, "no sound device: the game plays without sound");
  device = alcCreateContext(found, nullptr);
  alcMakeContextCurrent(device);
}

void muteDevice(bool muted) {
  isMuted = muted;
  if (device) alListenerf(AL_GAIN, muted ? 0 : 1);
}

void endSound() {
  if (!device) return;
  // The context must be asked for its device before it is destroyed, and the device can be closed
  // only once it has no context. With device null, Samples destroyed later make no OpenAL calls.
  ALCdevice* opened = alcGetContextsDevice(device);
  alcMakeContextCurrent(nullptr);
  alcDestroyContext(device);
  device = nullptr;
  alcCloseDevice(opened);
}

}  // namespace game
