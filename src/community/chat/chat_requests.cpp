#include "community/chat/chat_requests.h"

#include "api/feedback.h"
#include "common/logger.h"
#include "community/chat/chat_inter.h"
#include "community/chat/conversations.h"
#include "community/chat/message_manager.h"
#include "defs/booking_time.h"
#include "defs/rows/staff.h"
#include "defs/server_time.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/family.h"
#include "protocol/chat.h"
#include "protocol/family.h"
#include "requests/at_logout.h"
#include "requests/net_sender.h"
#include "text/names/community.h"
#include "text/names/general.h"

namespace game {

namespace NetSender {

// ---- posting

Ref<ChatRecordBean> newChatLine(int type, const std::string& content) {
  const auto line = make<ChatRecordBean>();
  line->type = type;
  line->content = content;
  line->time = ServerTime::now();
  line->from_user_id = user->getUserId();
  line->from_user_nick = user->getNickName();
  line->family = user->getFamilyId();
  line->vipLevel = user->getVipLevel();
  line->gender = user->getUserData()->gender;
  line->avatar_frame = user->getUserData()->avatar_frame;
  line->avatar_update_time = user->getUserData()->last_modify_avatar_time;
  return line;
}

bool mayPost(const ChatRecordBean& line) {
  return !line.isPublicSystemChannel() || user->getRestaurantLevel() >= ChatRules::levelForPublicLines;
}

bool mayPostOrExplain(const ChatRecordBean& line) {
  if (mayPost(line)) return true;
  UIHelp::showToast(textOf(ChatText::needsLevel));
  return false;
}

static Ref<AddChatRecRequest> postOf(const Ref<ChatRecordBean>& line) {
  const auto request = make<AddChatRecRequest>();
  request->bean = line;
  return request;
}

static void keepOwnLine(const Ref<ChatRecordBean>& line) {
  if (line->channel == ChatRecordBean::CHANNEL_PRIVATE) Conversations::addOwnLine(line);
  MessageManager::getInstance()->addRecord(line);
}

void sendAddChatRec(const Ref<ChatRecordBean>& bean, callbackInt callInt) {
  if (!mayPostOrExplain(*bean)) return callBack(callInt, Callback::FAILED);
  bean->avatar_update_time = user->getUserData()->last_modify_avatar_time;
  ask(postOf(bean), inBackground, [=](AddChatRecResponse& reply) {
    if (reply.code == reply.ERROR_NO_VOICE) return;
    if (!accepted(reply, {{reply.ERROR_CANT_SEND_SYSTEM_MSG, "不能发送系统消息"}}))
      return callBack(callInt, Callback::FAILED);
    if (bean->type == ChatRecordBean::TYPE_FAMILY_STAFF_CHIP) {
      GameDataFamilyBlock& family = *user->gameData->familyBlock;
      family.lastStaffChipSeekHelpTime = ServerTime::bookingTimeOrNow();
      family.staffChipSeekHelpDailyTime->addOneTime();
      bean->createTime = family.lastStaffChipSeekHelpTime;  // otherwise the player's own request would show as expired
    }
    bean->id = reply.id;
    bean->type = reply.type;
    callBack(callInt, Callback::SUCCESS);
    keepOwnLine(bean);
  });
}

void sendVoice(const Ref<ChatRecordBean>& bean) {
  if (!mayPostOrExplain(*bean)) return;
  ask(postOf(bean), visibleAtOnceUpToTenSeconds, [=](AddChatRecResponse& reply) {
    if (!accepted(reply)) return;
    bean->id = reply.id;
    bean->content = reply.voiceName;
    keepClip(reply.voiceName, bean->takeClip());
    keepOwnLine(bean);
  });
}

// ---- polling

bool couldShowChatRec(const Ref<ChatRecordBean>& bean) {
  const int writer = bean->from_user_id;
  const bool isPrivate = bean->channel == ChatRecordBean::CHANNEL_PRIVATE;
  return isPrivate ? !UserBean::own()->friends.isBlockUser(writer) : !Chat::hidesWordsOf(writer);
}

static void showInTicker(const ChatRecordBean& line) {
  const bool isSpoken = line.type == ChatRecordBean::TYPE_USER_VOICE;
  ChatInter::showNewMsg(line.type == ChatRecordBean::TYPE_SYSTEM ? ChatInter::SYSTEM_LINE : ChatInter::PLAIN_LINE,
                        line.from_user_nick + ":" + (isSpoken ? textOf(GeneralText::voiceMessage) : line.content));
}

static void storeLines(ChatLines& lines, bool popMessage) {
  const Ref<MessageManager> store = MessageManager::getInstance();
  exchangeSort(lines, [](auto& one, auto& other) { return one->id < other->id; });
  for (const Ref<ChatRecordBean>& line : lines) {
    line->setReviceTrue();
    line->checkAtFlag();
    if (line->isOffer()) line->parseAttachInfo();
  }
  const auto talk = firstRow(lines, [](auto& line) { return line.isPublicSystemChannel(); });
  if (talk && !MessageManager::getChannel(talk->channel, talk->subChannel)->isAddMsgByNet) dropOldPublicLines(lines);
  const auto first = firstRow(lines, [](auto& line) { return couldShowChatRec(Ref(&line)); });
  for (const Ref<ChatRecordBean>& line : lines) {
    const bool isNew = store->addRecord(line);
    if (popMessage && isNew && line == first) showInTicker(*line);
  }
}

static Ref<GetChatRecRequest> pollOf(int channel, int type, int sum, int64_t from, int64_t to) {
  const auto request = make<GetChatRecRequest>();
  request->channel = channel;
  request->requestType = type;
  request->sum = sum;
  request->from = from;
  request->to = to;
  request->ccid = channel == ChatRecordBean::CHANNEL_FAMILY ? MessageManager::getChannelMaxId(channel, 0)
                                                            : MessageManager::getChannel_CustomMaxId();
  return request;
}

// The next player's first lines don't wait for the pause after the last player's poll.
static const AtLogout forgetPolls([] { lastPublicChatGetTime = lastSystemChatGetTime = 0; });

// System lines are requested in the same tick as public ones, so each kind has a minimum pause of its own.
void fetchNewLines(int channel, int subChannel, bool atOnce) {
  sendGetChatRec(channel, subChannel, GetChatRecRequest::TYPE_ID, 0, 0, 0, /*popMessage=*/true, /*scrollToEnd=*/false,
                 atOnce);
}

void fetchLastLines(int channel, int subChannel, int count) {
  sendGetChatRec(channel, subChannel, GetChatRecRequest::TYPE_SUM, count, 0, 0, /*popMessage=*/false,
                 /*scrollToEnd=*/true, /*isFoceSend=*/false);
}

void sendGetChatRec(int channel, int subChannel, int type, int sum, int64_t from, int64_t to, bool popMessage, bool,
                    bool isFoceSend) {
  constexpr int64_t pause = 3000;
  const bool isOfSystem = channel == ChatRecordBean::CHANNEL_SYSTEM;
  int64_t& lastPoll = isOfSystem ? lastSystemChatGetTime : lastPublicChatGetTime;
  // If the server's clock was set back, or this is another server, the last poll seems to be in the future.
  if (!isFoceSend && std::abs(ServerTime::now() - lastPoll) < pause) return;
  lastPoll = ServerTime::now();
  const auto request = pollOf(channel, type, sum, from, to);
  request->subChannel = subChannel;
  if (isOfSystem) request->dcid = MessageManager::getChannelMaxId(channel, MessageManager::ANY_SUB_CHANNEL);
  if (channel == ChatRecordBean::CHANNEL_PUBLIC) request->dcid = MessageManager::getChannelMaxId(channel, subChannel);
  // This type is sent once after each login. It asks for all lines of the channels that players have created, because
  // the player may have joined one on another device.
  if (type == GetChatRecRequest::TYPE_SUM) request->ccid = 0;
  ask(request, [=](GetChatRecResponse& reply) {
    if (reply.code != Response::SUCCESS) return;
    Logger::Log("收到的消息的个数=======" + std::to_string(reply.beans.size()));
    storeLines(reply.beans, popMessage);
  });
}

void sendGetFamilyChatRecord(int familyId, int type, int sum, int64_t from, int64_t to) {
  const auto request = pollOf(ChatRecordBean::CHANNEL_FAMILY, type, sum, from, to);
  request->familyId = familyId;
  ask(request, [=](GetChatRecResponse& reply) {
    // After a reconnect the reply can be late, and the player may have left that family.
    const bool isStillOwnFamily = familyId == user->getFamilyId();
    if (accepted(reply) && isStillOwnFamily) storeLines(reply.beans, true);
  });
}

}  // namespace NetSender

bool Chat::hidesWordsOf(int userId) {
  return UserBean::own()->friends.isBlockUser(userId) ||
         NetSender::serverValues.getBoolean(ChatRules::banOf(userId), false);
}

void FamilyNetSender::send_Family_requestHelp(const Ref<ChatRecordBean>& bean, int helpSum, callbackInt callInt) {
  using NetSender::user;
  const int girl = bean->staffChipId;
  if (girl == -1) return UIHelp::showToast("该请求无效");
  const auto request = make<X12144Request>();
  request->chatId = bean->getId();
  NetSender::ask(request, [=](X12144Response& reply) {
    if (reply.code == reply.ERROR_101) {
      bean->setChipBean(girl, bean->staffChipWantCount, bean->staffChipWantCount);
      bean->setUpdate(true);
    }
    if (!NetSender::accepted(reply, {{reply.ERROR_100, "没有找到该消息"},
                                     {reply.ERROR_101, "该求助已经被其他人完成了哦~"},
                                     {reply.ERROR_102, "今天已经完成过其他人的救助了，请明天再试吧~"},
                                     {reply.ERROR_103, "不可以完成自己的求助哦~"},
                                     {reply.ERROR_104, "已捐赠过该请求了哦~"}}))
      return;
    bean->setChipBean(girl, bean->staffChipWantCount, bean->staffChipGiveCount + helpSum);
    user->subItem(Statics::TYPE_STAFF_PIECE, girl, helpSum);
    if (const auto today = user->gameData->familyBlock->piecesGiven(StaffDef::getRare(girl))) today->addTimes(helpSum);
    bean->staffChipGUserIds.add(user->getUserId());
    UIHelp::showToast("帮助成功");
    callBack(callInt, Callback::SUCCESS);
  });
}

}  // namespace game
