#include "community/chat/conversations.h"

#include <set>

#include "api/feedback.h"
#include "api/friends.h"
#include "common/installation.h"
#include "common/logger.h"
#include "community/chat/chat_dialog.h"
#include "community/chat/message_manager.h"
#include "community/chat/private_panel.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "device/sound_player.h"
#include "engine/host/files.h"
#include "protocol/chat.h"
#include "requests/net_sender.h"
#include "wire/file_handler.h"

namespace game {

using NetSender::privateChatRecords;

// ---- memory and files

static std::string sessionIdWith(int partnerId) {
  return ChatSessionBean::sessionIdOf(UserBean::own()->getUserId(), partnerId);
}

static std::string sessionFile(int partnerId) {
  return PellixStatic::mainArchivePath + std::to_string(UserBean::own()->getUserId()) + "/chat/private/" +
         sessionIdWith(partnerId);
}

static Ref<ChatSessionBean> heldSession(int partnerId) {
  const auto held = privateChatRecords.find(sessionIdWith(partnerId));
  return held == privateChatRecords.end() ? nullptr : held->second;
}

static Ref<ChatSessionBean> knownSession(int partnerId) {
  if (const auto held = heldSession(partnerId)) return held;
  const std::string file = sessionFile(partnerId);
  const auto bytes = Files::read(file);
  if (!bytes) return nullptr;
  const auto session = make<ChatSessionBean>();
  if (!guarded(file, [&] { readStored(*session, *bytes); })) {
    Files::remove(file);
    return nullptr;
  }
  session->trimTo(ChatSessionBean::maxRecords);
  return privateChatRecords[sessionIdWith(partnerId)] = session;
}

static Ref<ChatSessionBean> sessionWith(int partnerId, const std::string& partnerName) {
  if (const auto known = knownSession(partnerId)) return known;
  const auto session = make<ChatSessionBean>();
  session->fromUser = partnerId;
  session->fromUserName = partnerName;
  session->toUser = UserBean::own()->getUserId();
  session->toUserName = UserBean::own()->getNickName();
  return privateChatRecords[sessionIdWith(partnerId)] = session;
}

static void saveSession(int partnerId) {
  const Ref<ChatSessionBean> session = heldSession(partnerId);
  session->setLastSaveTime(ServerTime::now());
  FileHandler::writeByte(sessionFile(partnerId), session->getData(), false);
}

Ref<ChatSessionBean> ChatSessionBean::getChatRecordsBy(const Ref<UserInfoBean>& userInfo) {
  return knownSession(userInfo->getUserId());
}

void Conversations::addOwnLine(const Ref<ChatRecordBean>& line) {
  sessionWith(line->to_user_id, line->to_user_nick)->addChatRecords(line);
  saveSession(line->to_user_id);
}

static std::set<int> upToDate;  // ids of the partners whose lines have been fetched since the login

void Conversations::forgetAll() {
  privateChatRecords.clear();
  upToDate.clear();
  NetSender::lastPrivateMessageTime = 0;
}

// ---- requests

// Stores the received lines. Returns whether any was new.
static bool storeConversation(int partnerId, const ChatSessionBean& sent) {
  Logger::Log("返回session：" + std::to_string(sent.records.size()));
  const bool isAnyNew = sessionWith(partnerId, sent.fromUserName)->addAllChatRecords(sent.records);
  saveSession(partnerId);
  return isAnyNew;
}

void Conversations::catchUp(int partnerId) {
  if (!upToDate.insert(partnerId).second) return;
  const auto request = make<AddChatSessionRequest>();
  request->chatUserId = partnerId;
  NetSender::ask(request, inBackground, [=](AddChatSessionResponse& reply) {
    if (reply.code != Response::SUCCESS) return;  // the partner is no longer a friend
    const bool isAnyNew = storeConversation(partnerId, *reply.session);
    if (auto* dialog = ChatDialogInterface::getInstance(); dialog && isAnyNew) dialog->obj_Private->refresh(partnerId);
  });
}

namespace NetSender {

void sendAddChatSession(int chatFriendId, bool force, callbackInt callInt) {
  constexpr int64_t freshFor = 30'000;
  const Ref<ChatSessionBean> held = heldSession(chatFriendId);
  if (held && !force && ServerTime::now() - held->getLastSaveTime() <= freshFor)
    return callBack(callInt, Callback::SUCCESS);
  const auto request = make<AddChatSessionRequest>();
  request->chatUserId = chatFriendId;
  request->lastChatTime = held ? held->getLastAddRecTime() : 0;
  ask(request, force ? inBackground : whileBooked, [=](AddChatSessionResponse& reply) {
    if (reply.code != Response::SUCCESS) {
      UIHelp::showToast("创建私聊失败");
      callBack(callInt, Callback::FAILED);
      return explain(reply);
    }
    user->gameData->addPrivateChatSession(chatFriendId);
    storeConversation(chatFriendId, *reply.session);
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendDeleteChatSession(const Ref<UserInfoBean>& userInfo, callbackInt callInt) {
  const int partnerId = userInfo->getUserId();
  const auto request = make<DeleteChatSessionRequest>();
  request->chatUserId = partnerId;
  ask(request, [=](DeleteChatSessionResponse& reply) {
    if (!accepted(reply)) return;
    Logger::Log("删除成功");
    privateChatRecords.erase(sessionIdWith(partnerId));
    user->gameData->removePrivateChatSession(partnerId);
    Files::remove(sessionFile(partnerId));
    callBack(callInt, Callback::SUCCESS);
  });
}

static void showConversation(int partnerId, bool showMessage) {
  if (auto* dialog = ChatDialogInterface::getInstance()) dialog->obj_Private->refrePrivateMsg(partnerId, showMessage);
}

static void storePrivateLines(const ChatLines& lines) {
  Logger::Log("返回私聊信息" + std::to_string(lines.size()) + "条");
  List<int> senders;
  bool isAnyNew = false;
  for (const Ref<ChatRecordBean>& line : lines) {
    const int sender = line->from_user_id;
    if (user->friends.isBlockUser(sender)) continue;
    lastPrivateMessageTime = std::max(lastPrivateMessageTime, line->time);
    user->gameData->addPrivateChatSession(sender);
    if (sessionWith(sender, line->from_user_nick)->addChatRecord(line)) {
      Chat_Panel_Private::addNewMsg(sender);
      isAnyNew = true;
    }
    if (!senders.contains(sender)) senders.add(sender);
  }
  if (isAnyNew) SoundPlayer::getInstance()->Play(SoundEventer::snd_privatemsg);
  for (const int sender : senders) {
    saveSession(sender);
    showConversation(sender, false);
  }
  // Store now that the lines are unread, because the server doesn't send them again after the next start.
  if (isAnyNew) MessageManager::saveInfo();
}

void sendGetPrivateChatMessage(int friendId) {
  const auto request = make<GetPrivateChatMessageRequest>();
  request->fromUserId = friendId;
  request->lastMessageTime = lastPrivateMessageTime;
  request->friends = getMyFriendsList();
  ask(request, [=](GetPrivateChatMessageResponse& reply) {
    if (reply.code != Response::SUCCESS) return;
    if (reply.msgBySql) return storePrivateLines(reply.beans);
    if (!reply.privateChat) return;
    for (const int sender : friendId == -1 ? reply.fromUsers : List<int>{friendId})
      sendAddChatSession(sender, true, [=](int result) {
        if (result == Callback::SUCCESS) showConversation(sender, true);
      });
  });
}

}  // namespace NetSender

}  // namespace game
