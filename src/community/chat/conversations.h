// Private conversations: each is held in memory once it was needed, and has a file of its own.
#pragma once
#include <map>

#include "api/chat.h"
#include "model/beans/letters/chat.h"

namespace game {

namespace NetSender {

inline std::map<std::string, Ref<ChatSessionBean>> privateChatRecords;  // by `getSessionId`
inline int64_t lastPrivateMessageTime = 0;                              // of the newest line that has come

void sendDeleteChatSession(const Ref<UserInfoBean>& userInfo, callbackInt callInt);

}  // namespace NetSender

namespace Conversations {

void addOwnLine(const Ref<ChatRecordBean>& line);
void catchUp(int partnerId);  // on what was said while he played on another device; once a login
void forgetAll();             // another player logs in; the files stay

}  // namespace Conversations

}  // namespace game
