// Private conversations. Each has a file of its own, and stays in memory once it has been loaded.
#pragma once
#include <map>

#include "api/chat.h"
#include "model/beans/messages/chat.h"

namespace game {

namespace NetSender {

inline std::map<std::string, Ref<ChatSessionBean>> privateChatRecords;  // key: `getSessionId`
inline int64_t lastPrivateMessageTime = 0;                              // epoch ms of the newest private line received

void sendDeleteChatSession(const Ref<UserInfoBean>& userInfo, callbackInt callInt);

}  // namespace NetSender

namespace Conversations {

void addOwnLine(const Ref<ChatRecordBean>& line);
// Fetches what was written while the player used another device. Only once per login.
void catchUp(int partnerId);
void forgetAll();  // for when another player logs in; the files stay

}  // namespace Conversations

}  // namespace game
