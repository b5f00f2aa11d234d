// Channels that players create. Each member's record has a copy of the channel. When the last member leaves, the
// channel is deleted.
#include "defs/rows/sensitive_words.h"
#include "engine/values/texts.h"
#include "protocol/chat.h"
#include "server/chat/chat.h"
#include "server/core/new_accounts.h"
#include "server/service/service.h"

namespace game::server::chat {

static const Shared<PomPublicChannel> channels("chat channel");  // by id; `load` is the number of members

static bool hasRoomForChannel(const Account& account) {
  return account.data->channelList.size() < ChatRules::mostChannels;
}

static Ref<PomPublicChannel> admit(Account& account, PomPublicChannel& channel) {
  ++channel.load;
  account.data->addChennelList(make<PomPublicChannel>(channel));
  postLine(lineBy(account.id, Line::CHANNEL_PUBLIC, channel.id, "进入了该频道", Line::TYPE_ADD_CHANNEL));
  return account.data->channelList.last();
}

int foundChannel(Account& founder, const std::string& name, const std::string& password) {
  // Players type this number to join, so it is short: 10001, 10002 ... No device keeps lines of a channel that the
  // player isn't in, so after a backup was restored a number may be used again.
  constexpr int beforeFirstId = 10'000;
  const int id = beforeFirstId + int(countUp({"last id", channels.name}));
  PomPublicChannel& channel = channels.put(id, make<PomPublicChannel>());
  channel.id = id;
  channel.name = name;
  channel.pwd = password;
  channel.user_id = founder.id;
  return admit(founder, channel)->id;
}

static void found(Account& account, X11610Request& request, X11610Response& reply) {
  const std::string name = SensitiveWords::replaceIllegalWord2Level(trimmed(repaired(request.channelName)));
  const std::string& password = request.channelPwd;
  need(!name.empty() && length16(name) <= ChatRules::longestChannelName);
  need(password.empty() || (password.size() == ChatRules::passwordLength && ChatRules::isAllDigits(password)));
  need(hasRoomForChannel(account), reply.ERROR_TOO_MANY);
  limitRate(account, "founding channels", ChatRules::secondsBetweenFoundings * kSecond, 1);
  reply.channelId = foundChannel(account, name, password);
}

static void lookUp(Account& account, X11611Request& request, X11611Response& reply) {
  const PomPublicChannel& channel = need(channels.find(request.channelId), reply.ERROR_NO_CHANNEL);
  reply.channelName = channel.name;
  reply.hasPwd = !channel.pwd.empty();
}

static void join(Account& account, X11612Request& request, X11612Response& reply) {
  constexpr int triesInARow = 10;
  PomPublicChannel& channel = need(channels.find(request.channelId), reply.ERROR_NO_CHANNEL);
  need(!account.data->isInChennelList(channel.id), "你已经在这个频道里了。");
  need(hasRoomForChannel(account), reply.ERROR_TOO_MANY);
  limitRate(account, "joining channels", 10 * kSecond, triesInARow);
  if (channel.pwd.empty() || checkDigits(account, {"channel", channel.id}, request.channelPwd == channel.pwd))
    reply.channel = admit(account, channel);
  else
    reply.code = reply.ERROR_WRONG_PASSWORD;  // a refusal would undo the count of wrong attempts
}

static void release(Account& account, int channelId) {
  account.data->delChennelList(channelId);
  if (--channels.find(channelId)->load > 0) return;
  channels.remove(channelId);
  forgetLinesIn(Line::CHANNEL_PUBLIC, channelId);
}

static void leave(Account& account, X11613Request& request, X11613Response&) {
  need(account.data->isInChennelList(request.channelId));
  release(account, request.channelId);
}

static void leaveAll(Account& account) {
  for (const auto& joined : account.data->channelList.copy()) release(account, joined->id);
}

static void chooseFixed(Account& account, X11614Request& request, X11614Response& reply) {
  need(Line::isPublicSystemChannel(request.channelId), reply.ERROR_NO_CHANNEL);
  account.data->developerChannel = request.channelId;
}

static const Answers chatChannels = {serve(found), serve(lookUp),      serve(join),
                                     serve(leave), serve(chooseFixed), when(Moment::deleted, leaveAll)};

}  // namespace game::server::chat
