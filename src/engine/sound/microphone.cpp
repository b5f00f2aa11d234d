/*
 * Fills the clip of a recording on demand: samples reach it only when position() runs. start()
 * makes a silent clip of full length and opens a source for it, the capture device or a file. Each
 * position() then appends at `filled` what has come in since the last call, and end() fetches once
 * more before it closes the device.
 */
#include "engine/sound/microphone.h"

#include <AL/al.h>
#include <AL/alc.h>

#include <cstring>
#include <optional>

#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/scene/clock.h"

namespace game {

namespace {

struct Take {
  Ref<AudioClip> clip;
  int rate = 0, filled = 0;
  ALCdevice* capture = nullptr;
  Ref<AudioClip> file;  // if set, recorded in place of the device
  double since = Clock::time();

  std::vector<float> fromDevice(int most) const {
    ALCint waiting = 0;
    alcGetIntegerv(capture, ALC_CAPTURE_SAMPLES, 1, &waiting);
    std::vector<int16_t> heard(std::clamp(waiting, 0, most));
    alcCaptureSamples(capture, heard.data(), ALCsizei(heard.size()));
    std::vector<float> samples;
    for (const int16_t sample : heard) samples.push_back(float(sample) / 32768);
    return samples;
  }

  std::vector<float> fromFile(int most) const {
    const std::vector<float> all = file->read(0, file->sampleCount());
    // Never past the clip's room, however late the call comes. The loop takes the sample at the
    // same moment of the file: at 16000 a second from a file of 48000, sample 100 is the file's
    // 300. start() refuses an empty file, so the remainder below has a divisor.
    const int due = std::min(int((Clock::time() - since) * rate), filled + most);
    std::vector<float> samples;
    for (int at = filled; at < due; ++at)
      samples.push_back(all[size_t(int64_t(at) * file->rate() / rate) % all.size()]);
    return samples;
  }
};

std::optional<Take> take;
std::string microphoneFile() { return setting("microphone_file"); }

}  // namespace

std::vector<std::string> Microphone::names() {
  if (!microphoneFile().empty()) return {microphoneFile()};
  std::vector<std::string> found;
  const char* name = mayUseDevice ? alcGetString(nullptr, ALC_CAPTURE_DEVICE_SPECIFIER) : nullptr;
  for (; name && *name; name += std::strlen(name) + 1) found.push_back(name);
  return found;
}

Ref<AudioClip> Microphone::start(int seconds, int rate) {
  end();
  Take next{AudioClip::fromSamples(std::vector<float>(size_t(seconds * rate)), rate), rate};
  if (const std::string path = microphoneFile(); !path.empty()) {
    if (const auto bytes = Files::read(path)) next.file = AudioClip::fromOgg(*bytes, path);
    if (!next.file || next.file->sampleCount() == 0) return nullptr;
  } else {
    // The device's buffer has a second more than the clip, 176000 samples against 160000 for 10
    // seconds at 16000, because nothing empties it between calls of position().
    if (mayUseDevice) next.capture = alcCaptureOpenDevice(nullptr, rate, AL_FORMAT_MONO16, (seconds + 1) * rate);
    if (!next.capture) return nullptr;
    alcCaptureStart(next.capture);
  }
  take = next;
  return take->clip;
}

bool Microphone::recording() { return take.has_value(); }

int Microphone::position() {
  if (!take) return 0;
  const int room = take->clip->sampleCount() - take->filled;
  const std::vector<float> heard = take->capture ? take->fromDevice(room) : take->fromFile(room);
  take->clip->write(heard, take->filled);
  return take->filled += int(heard.size());
}

void Microphone::end() {
  position();
  if (take && take->capture) alcCaptureCloseDevice(take->capture);
  take.reset();
}

}  // namespace game
