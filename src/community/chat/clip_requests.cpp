// Sound clips of spoken lines. A line arrives without its clip, which is downloaded when the player wants to hear it.
// The newest clips are kept on the device.
#include "api/feedback.h"
#include "common/file_limit.h"
#include "common/installation.h"
#include "community/chat/chat_requests.h"
#include "device/music_player.h"
#include "protocol/chat.h"
#include "requests/net_sender.h"
#include "text/names/general.h"
#include "wire/file_handler.h"

namespace game::NetSender {

static std::string clipFolder() { return PellixStatic::mainArchivePath + "voice/"; }
static FileHandler clipFile(const std::string& name) { return FileHandler(clipFolder() + name + ".wav"); }

void keepClip(const std::string& name, const Array<byte>& clip) {
  constexpr size_t mostKept = 200;  // clips of up to 320 kB each
  if (!FileHandler::isPlainName(name)) return;
  FileHandler::writeByte(clipFile(name).file, clip, false);
  keepNewest(clipFolder(), mostKept);
}

// The player can start another clip while one is playing. The music resumes after the last one.
static void playClip(const Array<byte>& clip) {
  static int clipsPlaying = 0;
  const auto resumeMusic = [](int) {
    if (--clipsPlaying == 0) MusicPlayer::getInstance()->Resume();
  };
  if (clip.empty()) return Voice::play(clip, {});  // only shows a toast; the music needn't pause
  ++clipsPlaying;
  MusicPlayer::getInstance()->Pause();
  if (guarded("playing a spoken line", [&] { Voice::play(clip, resumeMusic); })) return;
  UIHelp::showToast(textOf(GeneralText::clipUnplayable));
  resumeMusic(0);
}

static void fetchAndPlay(const std::string& name, Busy busy, callbackInt callInt) {
  if (!FileHandler::isPlainName(name)) {  // the name comes from another player and could lead out of the folder
    UIHelp::showToast(textOf(GeneralText::clipUnplayable));
    return callBack(callInt, Callback::FAILED);
  }
  if (clipFile(name).exist()) {
    playClip(clipFile(name).getData());
    return callBack(callInt, Callback::SUCCESS);
  }
  const auto request = make<DownloadVoiceChatRequest>();
  request->path = name;
  ask(request, busy, [=](DownloadVoiceChatResponse& reply) {
    if (!accepted(reply)) return callBack(callInt, Callback::FAILED);
    keepClip(name, reply.data);
    playClip(reply.data);
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendDownloadVoiceChat(const Ref<ChatRecordBean>& bean, callbackInt callInt) {
  fetchAndPlay(bean->content, visibleAtOnce, callInt);
}

void sendDownloadVoice(const std::string& content, callbackInt callInt) {
  fetchAndPlay(content, inBackground, callInt);
}

}  // namespace game::NetSender
