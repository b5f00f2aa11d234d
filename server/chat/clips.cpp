// A spoken line carries only the name of its clip, which is kept as long as the line.
#include "model/beans/people/user_info.h"
#include "protocol/chat.h"
#include "server/chat/chat.h"
#include "server/core/background_work.h"
#include "server/server.h"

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

// ---- clips from older versions, which kept a player's newest 40 clips even if their lines were gone

static const Key kHasBegun = "clips checked";
static const Ranking speakersToCheck({"clips to check"});  // by player; all scores are 0

static void removeClipsWithoutLine(int speaker) {
  for (const Ref<ChatClip>& clip : clips.list({"by", speaker})) {
    const std::string& name = clip->line->content;
    if (!anyWith(linesBeside(*clip->line), [&](auto& line) { return line.content == name; })) clips.remove(name);
  }
}

// Checks one player at a time, because the clips of all players could be too large for the memory.
static bool removeOldClips(Server& server) {
  bool hasFoundPlayer = false;
  server.transact([&] {
    if (!counted(kHasBegun)) {
      countUp(kHasBegun);
      for (const auto& player : profilesBy(ProfileOrder::lastLogin, {})) speakersToCheck.set(player->userId, 0);
    }
    for (const Ranking::Entry& speaker : speakersToCheck.list({.most = 1})) {
      removeClipsWithoutLine(speaker.id);
      speakersToCheck.remove(speaker.id);
      hasFoundPlayer = true;
    }
  });
  return hasFoundPlayer;
}

static const Answers chatClips = {cleanUpAfter(removeClipsOf), inBackground(removeOldClips),
                                  takeLines(Line::TYPE_USER_VOICE, takeClip), serve(giveClip)};

}  // namespace game::server::chat
