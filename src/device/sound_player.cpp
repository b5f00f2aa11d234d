#include "device/sound_player.h"

#include "device/clips.h"
#include "engine/core/log.h"
#include "engine/scene/clock.h"
#include "text/lan.h"

namespace game {

void SoundPlayer::onCreate() {
  instance = this;
  for (int i = 0; i < soundMaxLength; ++i) sourceList.add(node->add<AudioSource>());
}

void SoundPlayer::setPlayering(bool flag) {
  isPlayering = flag;
  if (!flag && instance) instance->Stop();
}

// ---- playing

void SoundPlayer::Play(const std::string& fileName, bool loop, bool usePool, float loudness) {
  if (isPlayering) sound(clipFor(fileName, usePool, false), loop, usePool, loudness);
}

void SoundPlayer::PlayAt(const std::string& fileName, float pitch) {
  if (isPlayering)
    sound(clipFor(fileName, /*usePool=*/true, /*downloadedFirst=*/false), /*loop=*/false, /*usePool=*/true, kLoudness,
          pitch);
}

void SoundPlayer::PlayW(const std::string& fileName, bool loop, bool usePool, float loudness) {
  if (isPlayering) sound(clipFor(fileName, usePool, true), loop, usePool, loudness);
}

Ref<AudioClip> SoundPlayer::clipFor(const std::string& fileName, bool usePool, bool downloadedFirst) {
  for (const Ref<AudioClip>& kept : clipList)
    if (kept->name == fileName) return kept;
  const Ref<AudioClip> clip = loadClip(soundPath + fileName, downloadedFirst);
  if (!clip) {
    Log::write(Log::normal, "加载不到该音效====" + (downloadedFirst ? "" : soundPath) + fileName);
    return nullptr;
  }
  clip->name = fileName;
  if (usePool) clipList.add(clip);
  return clip;
}

void SoundPlayer::sound(const Ref<AudioClip>& clip, bool loop, bool usePool, float loudness, float pitch) {
  if (!clip) return Log::write(Log::warning, "始终没有找到该音效，  不播放");
  for (const Ptr<AudioSource>& source : sourceList) {
    if (source->playing()) continue;
    source->clip = clip;
    source->loop = loop;
    source->setVolume(loudness);
    source->setPitch(pitch);
    source->play();
    if (!usePool) releaseLater(clip);
    return;
  }
  Log::write(Log::normal, "音效太多 忽略了此音效=" + clip->name);
}

void SoundPlayer::Stop(const std::string& name) {
  for (const Ptr<AudioSource>& source : sourceList)
    if (source->playing() && source->clip->name == name) source->stop();
}

void SoundPlayer::Stop() {
  for (const Ptr<AudioSource>& source : sourceList) source->stop();
}

void SoundPlayer::Pause() {
  for (const Ptr<AudioSource>& source : sourceList)
    if (source->playing()) source->pause();
}

void SoundPlayer::Resume() {
  for (const Ptr<AudioSource>& source : sourceList) source->resume();
}

void SoundPlayer::setVolume(float loudness) {
  volume = loudness;
  for (const Ptr<AudioSource>& source : sourceList) source->setVolume(volume);
}

void SoundPlayer::addAudioMixer(AudioSource* audioSource) {
  audioMixer = playThroughMixer(audioSource, "Audio/Snd_Mixer");
}

void SoundPlayer::setMixerValue(const std::string& flag, float value) {
  if (audioMixer) audioMixer->numbers[flag] = value;
}

// ---- memory

void SoundPlayer::clear() {
  for (const Ref<AudioClip>& kept : clipList) kept->release();
  clipList.clear();
  acdatalist.clear();
}

void SoundPlayer::releaseLater(const Ref<AudioClip>& clip) {
  Log::write(Log::normal, filled("ac.length={0}   {1} {2}", clip->length(), clip->sampleCount(), Clock::now()));
  const auto played = make<acdata>();
  played->ac = clip;
  played->begintime = Clock::now();
  acdatalist.add(played);
}

// Whether a clip has ended. Its length isn't enough to tell, because it may loop or have been started again.
bool SoundPlayer::isOver(const acdata& played) const {
  constexpr float msWithSlack = 1010;
  if (float(Clock::now() - played.begintime) <= played.ac->length() * msWithSlack) return false;
  for (const Ptr<AudioSource>& source : sourceList)
    if (source->clip == played.ac && source->playing()) return false;
  return true;
}

void SoundPlayer::onFrame() {
  for (int i = 0; i < acdatalist.size(); ++i) {
    if (!isOver(*acdatalist[i])) continue;
    const Ref<AudioClip> clip = acdatalist[i]->ac;
    acdatalist.removeAt(i);
    if (!clipList.contains(clip)) clip->release();
    // "xiaohui": destroyed. At most one clip is released in each frame.
    return Log::write(Log::normal, filled("xiaohui={0} {1}", clip->length(), Clock::now()));
  }
}

}  // namespace game
