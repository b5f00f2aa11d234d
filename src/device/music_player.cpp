#include "device/music_player.h"

#include "device/clips.h"
#include "engine/core/log.h"

namespace game {

void MusicPlayer::onCreate() {
  instance = this;
  audioSource = node->add<AudioSource>();
  audioMixer = leadThroughMixer(audioSource.get(), "Audio/Bgm_Mixer");
}

void MusicPlayer::setPlayering(bool flag) {
  isPlayering = flag;
  if (!flag && instance) instance->Stop();
}

void MusicPlayer::Play(const std::string& fileName, bool loop, callbackInt finish) {
  change(fileName, loop, std::move(finish), false);
}

void MusicPlayer::PlayW(const std::string& fileName, bool loop, callbackInt finish) {
  if (change(fileName, loop, std::move(finish), true)) setjiasu(1);
}

// Tells whether a track began.
bool MusicPlayer::change(const std::string& fileName, bool loop, callbackInt finish, bool downloadedFirst) {
  if (!isPlayering) return false;
  if (ac && track_ != fileName) std::exchange(ac, nullptr)->release();
  track_ = fileName;
  if (!ac) ac = loadClip(musicPath + fileName, downloadedFirst);
  if (!ac) {
    Log::write(Log::warning, "加载不到该bgm====" + musicPath + fileName);
    Log::write(Log::warning, "始终没有找到该bgm，  不播放");
    return false;
  }
  if (audioSource->clip == ac && audioSource->playing()) return false;
  audioSource->clip = ac;
  audioSource->loop = loop;
  audioSource->play();
  callFinish = std::move(finish);
  Log::write(Log::normal, "Music Player play " + musicPath + fileName + "    " + ac->name);
  return true;
}

void MusicPlayer::Stop() {
  audioSource->stop();
  Log::write(Log::normal, "Stop background music");
}

void MusicPlayer::setMixerValue(const std::string& flag, float value) {
  if (audioMixer) audioMixer->numbers[flag] = value;
}

void MusicPlayer::onFrame() {
  if (callFinish && !audioSource->playing()) std::exchange(callFinish, nullptr)(Callback::SUCCESS);
}

void MusicEventer::play_Title() { MusicPlayer::instance->Play(bgm_Title, true); }
void MusicEventer::play_Game() { MusicPlayer::instance->Play(bgm_Game, true); }
void MusicEventer::play_Party(callbackInt callFinish) {
  MusicPlayer::instance->Play(bgm_Party, false, std::move(callFinish));
}

}  // namespace game
