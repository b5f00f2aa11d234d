// Requests about a restaurant's message board: visitors' messages, and the owner's answers.
#include "api/chat.h"
#include "api/feedback.h"
#include "api/friends.h"
#include "api/mail.h"
#include "api/progress.h"
#include "common/installation.h"
#include "common/logger.h"
#include "defs/rows/sensitive_words.h"
#include "defs/server_time.h"
#include "model/beans/lists.h"
#include "protocol/friends.h"
#include "requests/net_sender.h"
#include "text/names/general.h"
#include "wire/file_handler.h"

namespace game::NetSender {

void sendGetMessage(int targetId, bool own, const List<std::string>& exceptUUids,
                    std::function<void(const Ref<UserMessageBean>&)> callObj) {
  const auto request = make<GetMessageRequest>();
  request->targetUserId = targetId;
  request->own = own;
  if (!exceptUUids.isNull()) request->exceptUUids = exceptUUids;
  ask(request, [=](GetMessageResponse& reply) {
    if (reply.code != Response::SUCCESS) return Logger::Log("无法获取店内留言");
    callBack(callObj, reply.bean);
  });
}

void sendRemoveMessage(const std::string& uuid, callbackInt callInt) {
  const auto request = make<RemoveMessageRequest>();
  request->uuid = uuid;
  ask(request, [=](RemoveMessageResponse& reply) {
    if (reply.code != Response::SUCCESS) return Logger::Log("无法删除留言");
    UIHelp::showToast(textOf(GeneralText::deleted));
    removeFirstWith(user->mail.messageBean->messageList, [&](auto& line) { return line.uuid == uuid; });
    callBack(callInt, Callback::SUCCESS);
  });
}

static bool isLineTaken(const SendMessageResponse& reply) {
  const std::map<int, std::string> closed = {
      {SendMessageResponse::ERROR_AUTH_NOT_FOLLOW, "该玩家没有关注您哦，不能留言~"},
      {SendMessageResponse::ERROR_AUTH_NONE, "该玩家不允许留言哦~"}};
  if (accepted(reply, closed)) return true;
  if (!closed.contains(reply.code)) Logger::Log("无法发送留言");
  return false;
}

// Adds the player's new message to the board of the visited restaurant, and shows it unless the visit is over.
static void showOwnLine(const Ref<Message>& line, const Ref<UserBean>& host) {
  if (host) host->mail.messageBean->add(line);
  if (host && host == BeanInstance::getInstance()->visitBean) Chat::addBullet(line);
  reportAction(Monitor::linesLeftOnVisits);
  if (line->type == Message::TYPE_VOICE && FileHandler::isPlainName(line->content))
    FileHandler::writeByte(PellixStatic::mainArchivePath + "voice/" + line->content + ".wav", line->voiceMsg, false);
}

static Ref<Message> ownLine(const std::string& content, int toUserId) {
  const auto line = make<Message>();
  line->time = ServerTime::now();
  line->fromUserId = user->getUserId();
  line->fromUserName = user->getNickName();
  line->toUserId = toUserId;
  line->content = SensitiveWords::replaceIllegalWord2Level(content);
  return line;
}

static void post(const Ref<Message>& line, const Ref<Message>& repliedTo, bool refreshDanmu,
                 const std::function<void()>& refused) {
  const Ref<UserBean> host = BeanInstance::getInstance()->visitBean;
  const auto request = make<SendMessageRequest>();
  request->msg = line;
  request->isBlocked = host && host->hosting.isBlocked;
  request->isReply = bool(repliedTo);
  if (repliedTo) request->replyUuid = repliedTo->uuid;
  ask(request, [=](SendMessageResponse& reply) {
    if (!isLineTaken(reply)) {
      if (refused) refused();
      return;
    }
    UIHelp::showToast(textOf(GeneralText::sent));
    if (repliedTo) {
      repliedTo->reply = line->content;
      Friends::insertReply(repliedTo);
    } else if (refreshDanmu) {
      showOwnLine(line, host);
    }
  });
}

void answerLine(const Ref<Message>& line, const std::string& answer) {
  post(ownLine(answer, line->fromUserId), line, false, {});
}

void leaveBulletComment(const std::string& text, int style, int color, bool isPrivate, std::function<void()> refused) {
  const Ref<Message> line = ownLine(text, BeanInstance::getInstance()->visitBean->getUserId());
  line->style = style;
  line->color = color;
  line->isPrivate = isPrivate;
  post(line, nullptr, true, refused);
}

void sendSendMessage(const Ref<Message>& message, const std::string& content, const Array<byte>& voiceMsg, int toUserId,
                     int type, int style, int color, bool isPrivate, const std::string&, bool isReply,
                     bool refreshDanmu) {
  const Ref<Message> line = ownLine(content, toUserId);
  line->style = style;
  line->color = color;
  line->isPrivate = isPrivate;
  line->type = type;
  if (type == Message::TYPE_VOICE) line->voiceMsg = voiceMsg;
  post(line, isReply ? message : nullptr, refreshDanmu, {});
}

}  // namespace game::NetSender
