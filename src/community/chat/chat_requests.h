// What the chat's screens ask of the server. The polls are in api/chat.h.
#pragma once
#include "api/chat.h"
#include "model/beans/letters/chat.h"

namespace game {

struct PomPublicChannel;

namespace NetSender {

// ---- lines (chat_requests.cpp). Only the reply puts an own line into its channel
Ref<ChatRecordBean> newChatLine(int type, const std::string& content);  // of the player, now; its channel is still open
bool mayPost(const ChatRecordBean& line);  // if not, the player has been told from which level on
void sendAddChatRec(const Ref<ChatRecordBean>& bean, callbackInt callInt);
void sendVoice(const Ref<ChatRecordBean>& bean);
bool couldShowChatRec(const Ref<ChatRecordBean>& bean);
inline int64_t lastPublicChatGetTime = 0, lastSystemChatGetTime = 0;

// ---- clips (clip_requests.cpp). They lie in files of their own
void keepClip(const std::string& name, const Array<byte>& clip);
void sendDownloadVoiceChat(const Ref<ChatRecordBean>& bean, callbackInt callInt);  // and plays it

// ---- channels (channel_requests.cpp). Callbacks hear only of success
void send_Channel_SelectSystemChannel(int channelID);
void send_Channel_Create(const std::string& channelName, const std::string& channelPwd, callbackInt callInt);
void send_Channel_Search(int channelID, std::function<void(const Ref<PomPublicChannel>&)> callObj);
void send_Channel_Inter(int channelID, const std::string& pwd, callbackInt callInt);  // joins
void send_Channel_Remove(int channelID, callbackInt callInt);                         // leaves
inline int64_t last_CreateChannelTime = 0;

}  // namespace NetSender

namespace FamilyNetSender {

void send_Family_requestHelp(const Ref<ChatRecordBean>& bean, int helpSum, callbackInt callInt);  // gives pieces

}  // namespace FamilyNetSender

}  // namespace game
