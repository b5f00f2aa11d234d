// A spoken line carries only the name of its clip, which is kept as long as the line.
#include "protocol/chat.h"
#include "server/chat/chat.h"
#include "server/core/background_work.h"

namespace game::server::chat {

static const Shared<ChatClip> clips("chat clip", [](const ChatClip& clip) -> Listings {
  return {{{"by", clip.line->from_user_id}, clip.line->createTime}};
});

static void takeClip(Account&, const Line& sent, Line& line) {
  const int seconds = sent.voice.size() / ChatRules::clipBytesASecond;
  need(seconds > 0, AddChatRecResponse::ERROR_NO_VOICE);
  need(sent.voice.size() <= ChatRules::longestClipSeconds * ChatRules::clipBytesASecond);
  line.voice_sec = seconds;
  line.content = "chat_" + std::to_string(clips.nextId()) + "_" + std::to_string(line.createTime);
  ChatClip& clip = clips.put(line.content, make<ChatClip>());
  clip.samples = sent.voice;
  clip.line = line.makeCopy();
  clip.line->createTime = line.createTime;
}

void forgetClipOf(const Line& line) {
  if (line.type == Line::TYPE_USER_VOICE) clips.remove(line.content);
}

static void giveClip(Account& listener, DownloadVoiceChatRequest& request, DownloadVoiceChatResponse& reply) {
  const ChatClip& clip = need(clips.find(request.path), "这条语音已经过期了。");
  need(mayRead(listener, *clip.line), "这条语音已经过期了。");
  reply.data = clip.samples;
}

static bool removeClipsOf(int userId) { return clips.removeSome({"by", userId}); }

static const Answers chatClips = {cleanUpAfter(removeClipsOf), takeLines(Line::TYPE_USER_VOICE, takeClip),
                                  serve(giveClip)};

}  // namespace game::server::chat
