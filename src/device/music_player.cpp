#include "device/music_player.h"

#include "device/clips.h"
#include "engine/core/log.h"
#include "engine/scene/clock.h"

namespace game {

void MusicPlayer::onCreate() {
  instance = this;
  for (Ptr<AudioSource>* source : {&fading_, &audioSource}) {
    *source = node->add<AudioSource>();
    audioMixer = playThroughMixer(source->get(), "Audio/Bgm_Mixer");
  }
}

void MusicPlayer::setPlayering(bool flag) {
  isPlayering = flag;
  if (!flag && instance) instance->Stop();
}

void MusicPlayer::Play(const std::string& fileName, bool loop, callbackInt whenFinished) {
  change(fileName, loop, std::move(whenFinished), false);
}

void MusicPlayer::PlayW(const std::string& fileName, bool loop, callbackInt whenFinished) {
  if (change(fileName, loop, std::move(whenFinished), true)) setjiasu(1);
}

// Returns whether a track began.
bool MusicPlayer::change(const std::string& fileName, bool loop, callbackInt whenFinished, bool downloadedFirst) {
  if (!isPlayering) return false;
  if (ac && track_ != fileName) {
    ac->release();
    ac = nullptr;
  }
  track_ = fileName;
  if (!ac) ac = loadClip(musicPath + fileName, downloadedFirst);
  if (!ac) {
    Log::write(Log::warning, "加载不到该bgm====" + musicPath + fileName);
    Log::write(Log::warning, "始终没有找到该bgm，  不播放");
    return false;
  }
  if (audioSource->clip == ac && audioSource->playing()) return false;
  if (audioSource->playing()) fadeOut();
  audioSource->clip = ac;
  audioSource->loop = loop;
  audioSource->play(fileName == MusicEventer::bgm_Game ? resumeGame_ : 0);
  callFinish = std::move(whenFinished);
  Log::write(Log::normal, "Music Player play " + musicPath + fileName + "    " + ac->name);
  return true;
}

void MusicPlayer::fadeOut() {
  if (audioSource->clip->name == MusicEventer::bgm_Game) resumeGame_ = audioSource->position();
  std::swap(audioSource, fading_);
  fadesSince_ = Clock::time();
  fadesFrom_ = fading_->volume();
  audioSource->setVolume(fadesFrom_);
  audioSource->setPitch(fading_->pitch());
  audioSource->setMute(fading_->mute());
}

void MusicPlayer::Stop() {
  if (audioSource->playing()) fadeOut();
  audioSource->stop();
  Log::write(Log::normal, "Stop background music");
}

void MusicPlayer::setMixerValue(const std::string& flag, float value) {
  if (audioMixer) audioMixer->numbers[flag] = value;
}

void MusicPlayer::onFrame() {
  constexpr float fadeTime = 0.4f;
  if (fading_->playing()) {
    const float left = 1 - float(Clock::time() - fadesSince_) / fadeTime;
    if (left > 0)
      fading_->setVolume(fadesFrom_ * left);
    else
      fading_->stop();
  }
  const float heard = audioSource->position();
  const bool isPaused = heard > 0 && heard < audioSource->clip->length();
  if (callFinish && !audioSource->playing() && !isPaused) {
    const callbackInt finished = std::exchange(callFinish, nullptr);
    finished(Callback::SUCCESS);
  }
}

void MusicEventer::play_Title() { MusicPlayer::instance->Play(bgm_Title, true); }
void MusicEventer::play_Game() { MusicPlayer::instance->Play(bgm_Game, true); }
void MusicEventer::play_Party(callbackInt callFinish) {
  MusicPlayer::instance->Play(bgm_Party, false, std::move(callFinish));
}

}  // namespace game
