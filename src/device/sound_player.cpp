#include "device/sound_player.h"

#include "device/button_sounds.h"
#include "device/clips.h"
#include "engine/core/log.h"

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
  if (isPlayering) sound(clipFor(fileName, usePool, false), loop, loudness);
}

void SoundPlayer::PlayW(const std::string& fileName, bool loop, bool usePool, float loudness) {
  if (isPlayering) sound(clipFor(fileName, usePool, true), loop, loudness);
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
  (usePool ? clipList : playedOnce_).add(clip);
  return clip;
}

void SoundPlayer::sound(const Ref<AudioClip>& clip, bool loop, float loudness) {
  if (!clip) return Log::write(Log::warning, "始终没有找到该音效，  不播放");
  for (const Ptr<AudioSource>& source : sourceList) {
    if (source->playing()) continue;
    source->clip = clip;
    source->loop = loop;
    source->setVolume(loudness);
    return source->play();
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

// ---- memory

void SoundPlayer::clear() {
  for (const Ref<AudioClip>& kept : clipList) playedOnce_.add(kept);
  clipList.clear();
}

bool SoundPlayer::isHeard(const Ref<AudioClip>& clip) const {
  for (const Ptr<AudioSource>& source : sourceList)
    if (source->clip == clip && source->playing()) return true;
  return false;
}

void SoundPlayer::onFrame() {
  for (int i = 0; i < playedOnce_.size(); ++i) {
    if (isHeard(playedOnce_[i])) continue;
    if (!clipList.contains(playedOnce_[i])) playedOnce_[i]->release();
    playedOnce_.removeAt(i);
    return;  // one a frame
  }
}

}  // namespace game
