// Requests to choose a fixed public channel, and to create, find, join and leave channels of players.
#include "api/feedback.h"
#include "community/chat/channel_panels.h"
#include "community/chat/chat_dialog.h"
#include "community/chat/chat_requests.h"
#include "community/chat/own_channels.h"
#include "community/chat/send_bar.h"
#include "defs/booking_time.h"
#include "defs/server_time.h"
#include "protocol/chat.h"
#include "requests/at_logout.h"
#include "requests/net_sender.h"
#include "text/lan.h"

namespace game::NetSender {

static constexpr const char *kNoSuchChannel = "频道不存在", *kTooManyChannels = "用户频道数超出上限";

static Ref<PomPublicChannel> channelNamed(int id, const std::string& name, const std::string& password) {
  const auto channel = make<PomPublicChannel>();
  channel->id = id;
  channel->name = name;
  channel->pwd = password;
  return channel;
}

static void showChannelList() {
  if (Channel_ListDialog* list = Channel_ListDialog::getInstance()) list->initChannel();
}

void send_Channel_SelectSystemChannel(int channelID) {
  const auto request = make<X11614Request>();
  request->channelId = channelID;
  ask(request, [=](X11614Response& reply) {
    if (accepted(reply, {{reply.ERROR_NO_CHANNEL, kNoSuchChannel}})) user->gameData->developerChannel = channelID;
  });
}

static const AtLogout forgetFounding([] { last_CreateChannelTime = 0; });

void send_Channel_Create(const std::string& channelName, const std::string& channelPwd, callbackInt callInt) {
  const int64_t secondsLeft = ChatRules::secondsBetweenFoundings - (ServerTime::now() - last_CreateChannelTime) / 1000;
  if (secondsLeft > 0) return UIHelp::showToast(filled("不能频繁创建频道， 请{0}秒后再试", secondsLeft));
  const auto request = make<X11610Request>();
  request->channelName = channelName;
  request->channelPwd = channelPwd;
  ask(request, upToTenSeconds, [=](X11610Response& reply) {
    if (!accepted(reply, {{reply.ERROR_TOO_MANY, kTooManyChannels}})) return;
    last_CreateChannelTime = ServerTime::bookingTimeOrNow();
    const auto channel = channelNamed(reply.channelId, channelName, channelPwd);
    channel->user_id = user->getUserId();
    user->gameData->addChennelList(channel);
    showChannelList();
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_Channel_Search(int channelID, std::function<void(const Ref<PomPublicChannel>&)> callObj) {
  const auto request = make<X11611Request>();
  request->channelId = channelID;
  ask(request, upToTenSeconds, [=](X11611Response& reply) {
    if (!accepted(reply, {{reply.ERROR_NO_CHANNEL, kNoSuchChannel}, {reply.ERROR_TOO_MANY, kTooManyChannels}})) return;
    callBack(callObj, channelNamed(channelID, reply.channelName, reply.hasPwd ? "null" : ""));
  });
}

void send_Channel_Inter(int channelID, const std::string& pwd, callbackInt callInt) {
  if (user->gameData->channelList.size() >= ChatRules::mostChannels) return UIHelp::showToast("最多加入10个频道组");
  if (user->gameData->isInChennelList(channelID)) return UIHelp::showToast("已经加入了该频道");
  const auto request = make<X11612Request>();
  request->channelId = channelID;
  request->channelPwd = pwd;
  ask(request, upToTenSeconds, [=, mayTurn = Chat_SendBar::mayTurnLater()](X11612Response& reply) {
    if (!accepted(reply, {{reply.ERROR_NO_CHANNEL, kNoSuchChannel},
                          {reply.ERROR_WRONG_PASSWORD, "频道密码不正确"},
                          {reply.ERROR_TOO_MANY, kTooManyChannels}}))
      return;
    user->gameData->addChennelList(reply.channel);
    showChannelList();
    auto* dialog = ChatDialogInterface::getInstance();
    if (dialog && mayTurn())
      dialog->obj_Public->showChannel(reply.channel->id);
    else  // The polls bring only lines that are newer than those of the player's other channels.
      fetchNewLines(ChatRecordBean::CHANNEL_PUBLIC, reply.channel->id, true);
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_Channel_Remove(int channelID, callbackInt callInt) {
  const auto request = make<X11613Request>();
  request->channelId = channelID;
  ask(request, [=](X11613Response& reply) {
    if (!accepted(reply)) return;
    user->gameData->delChennelList(channelID);
    if (auto* dialog = ChatDialogInterface::getInstance()) dialog->obj_Public->delRecordChannel(channelID);
    MessageManager::delChannel(ChatRecordBean::CHANNEL_PUBLIC, channelID);
    showChannelList();
    callBack(callInt, Callback::SUCCESS);
  });
}

}  // namespace game::NetSender
