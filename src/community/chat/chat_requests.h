// The requests that the chat's screens send. Those that poll for new lines are declared in api/chat.h.
#pragma once
#include "api/chat.h"
#include "model/beans/messages/chat.h"

namespace game {

struct PomPublicChannel;

namespace NetSender {

// ---- lines (chat_requests.cpp). The player's own line is added to its channel only when the reply arrives.
// A line from the player with the current time. The caller sets its channel.
Ref<ChatRecordBean> newChatLine(int type, const std::string& content);
bool mayPost(const ChatRecordBean& line);           // whether the player's level allows lines in this channel
bool mayPostOrExplain(const ChatRecordBean& line);  // if false, a toast has told the player which level is needed
void sendAddChatRec(const Ref<ChatRecordBean>& bean, callbackInt callInt);
void sendVoice(const Ref<ChatRecordBean>& bean);
// Whether the player hasn't blocked the writer. Lines of blocked players are stored, because no poll fetches a line
// twice, but they are neither shown nor counted until the player unblocks their writer.
bool couldShowChatRec(const Ref<ChatRecordBean>& bean);
inline int64_t lastPublicChatGetTime = 0, lastSystemChatGetTime = 0;

// ---- sound clips of spoken lines (clip_requests.cpp). Each is stored in a file of its own.
void keepClip(const std::string& name, const Array<byte>& clip);
// Downloads the clip if necessary, and plays it.
void sendDownloadVoiceChat(const Ref<ChatRecordBean>& bean, callbackInt callInt);

// ---- channels (channel_requests.cpp). Callbacks are called only on success.
void send_Channel_SelectSystemChannel(int channelID);
void send_Channel_Create(const std::string& channelName, const std::string& channelPwd, callbackInt callInt);
void send_Channel_Search(int channelID, std::function<void(const Ref<PomPublicChannel>&)> callObj);
void send_Channel_Inter(int channelID, const std::string& pwd, callbackInt callInt);  // joins a channel
void send_Channel_Remove(int channelID, callbackInt callInt);                         // leaves a channel
inline int64_t last_CreateChannelTime = 0;

}  // namespace NetSender

namespace FamilyNetSender {

// Gives pieces to the member who asked.
void send_Family_requestHelp(const Ref<ChatRecordBean>& bean, int helpSum, callbackInt callInt);

}  // namespace FamilyNetSender

}  // namespace game
