// Posting and polling. From a posted line the server takes only the text and the channel. It fills in the writer
// itself.
#include "defs/rows/sensitive_words.h"
#include "engine/values/texts.h"
#include "model/beans/people/user.h"
#include "protocol/chat.h"
#include "server/chat/chat.h"
#include "server/core/background_work.h"
#include "server/core/disk.h"
#include "server/core/new_accounts.h"
#include "server/core/relations.h"
#include "server/family/guild.h"
#include "server/service/service.h"
#include "server/settings.h"
#include "text/names/community.h"

namespace game::server::chat {

static Key listOfChannel(int channel, int subChannel, int guildId) {
  return {"in", channel, channel == Line::CHANNEL_FAMILY ? guildId : 0, subChannel};
}
static Key listOf(const Line& line) { return listOfChannel(line.channel, line.subChannel, line.family); }

static Listings listingsOf(const Line& line) { return {{listOf(line), line.id}, {{"by", line.from_user_id}, line.id}}; }
const Shared<Line> lines("chat line", listingsOf, forgetClipOf);

Ref<Line> lineBy(int userId, int channel, int subChannel, const std::string& content, int type) {
  const Ref<UserInfo> writer = profileOf(userId);
  const auto line = make<Line>();
  line->from_user_id = userId;
  line->from_user_nick = writer->nick_name;
  line->gender = writer->gender;
  line->family = writer->familyId;
  line->avatar_frame = writer->avatar_frame;
  line->avatar_update_time = writer->last_modify_avatar_time;
  line->channel = channel;
  line->subChannel = subChannel;
  line->type = type;
  line->content = content;
  line->createTime = line->time = Clock::now();
  return line;
}

void postLine(const Ref<Line>& line) {
  if (line->channel == Line::CHANNEL_PRIVATE) return postPrivateLine(line);
  line->id = lines.nextId();
  lines.put(line->id, line);
  lines.keepOnly(listOf(*line), ChatRules::linesAChannel);
}

Lines linesBeside(const Line& line, const Page& page) {
  if (line.channel == Line::CHANNEL_PRIVATE) return linesBetween(line.from_user_id, line.to_user_id, page);
  return lines.list(listOf(line), page);
}

void forgetLinesIn(int channel, int subChannel, int guildId) {
  lines.keepOnly(listOfChannel(channel, subChannel, guildId), 0);
}

static bool isOpenTo(const Account& account, int publicSubChannel) {
  return Line::isPublicSystemChannel(publicSubChannel) || account.data->isInChennelList(publicSubChannel);
}

bool mayRead(const Account& reader, const Line& line) {
  if (line.channel != Line::CHANNEL_PRIVATE && isBanned(line.from_user_id)) return false;
  switch (line.channel) {
    case Line::CHANNEL_PUBLIC: return isOpenTo(reader, line.subChannel);
    case Line::CHANNEL_FAMILY: return line.family == reader.user().familyId;
    case Line::CHANNEL_PRIVATE: return reader.id == line.from_user_id || reader.id == line.to_user_id;
    default: return true;
  }
}

// ---- steps that other files register

namespace {

struct LineHooks {
  std::map<int, LineStep> kinds;
  Steps<Account&, const Line&> posted;
  Steps<Account&, int, int> reading;
};
LineHooks& lineHooks() {
  static LineHooks hooks;
  return hooks;
}

}  // namespace

Registered takeLines(int type, LineStep step) {
  lineHooks().kinds[type] = step;
  return {};
}
Registered onLinePosted(Steps<Account&, const Line&>::Step step) { return lineHooks().posted.add(std::move(step)); }
Registered beforeReading(Steps<Account&, int, int>::Step step) { return lineHooks().reading.add(std::move(step)); }
void runReadingSteps(Account& reader, int channel, int subChannel) {
  lineHooks().reading.run(reader, channel, subChannel);
}

// ---- posting

// Fills in the receiver of a private line. Both games identify the line by the sender's time, so that is kept if it is
// plausible.
static void addressToFriend(const Account& writer, const Line& sent, Line& line) {
  const Account& receiver = needAccount(sent.to_user_id);
  needToTalkTo(writer, receiver);
  line.subChannel = 0;
  line.to_user_id = receiver.id;
  line.to_user_nick = receiver.user().nick_name;
  if (sent.time > line.time - kDay && sent.time < line.time + kMinute) line.time = sent.time;
}

static void needToSpeakToAll(const Account& writer) {
  need(writer.level() >= ChatRules::levelForPublicLines, textOf(ChatText::needsLevel));
  needPlayingTime(writer);
}

// Everybody reads the fixed channels, and they keep only their newest lines. So all players at one address together
// have half of a channel: with more lines they remove only their own older ones.
static void leaveRoomForOthers(const Account& writer, const Line& line) {
  if (!line.isPublicSystemChannel() || !addressOf(writer)) return;
  const Ranking said({"said from an address", addressOf(writer), line.subChannel});
  said.set(line.id, line.id);
  for (const Ranking::Entry& earlier : said.list({.skip = ChatRules::linesAChannel / 2})) {
    said.remove(earlier.id);
    lines.remove(earlier.id);
  }
}

static void address(Account& writer, const Line& sent, Line& line) {
  switch (sent.channel) {
    case Line::CHANNEL_PUBLIC:
      need(isOpenTo(writer, sent.subChannel), "先加入这个频道再发言吧。");
      if (sent.isPublicSystemChannel()) needToSpeakToAll(writer);
      return;
    case Line::CHANNEL_FAMILY:
      line.family = needGuild(writer).id();
      return need(sent.subChannel >= 0 && sent.subChannel <= Line::FAMILY_SELL);
    case Line::CHANNEL_PRIVATE: return addressToFriend(writer, sent, line);
    default: refuse(AddChatRecResponse::ERROR_CANT_SEND_SYSTEM_MSG);
  }
}

static std::string cleanText(const std::string& written) {
  constexpr int longestLine = 300;  // a full input field, and what emoji and mentions add to it
  need(!written.empty());
  need(length16(written) <= longestLine, "这句话太长了，分成两句吧。");
  return SensitiveWords::replaceIllegalWord2Level(replaced(replaced(repaired(written), "\n", " "), "\r", " "));
}

static void post(Account& writer, AddChatRecRequest& request, AddChatRecResponse& reply) {
  constexpr int inARow = 10;
  const Line& sent = need(request.bean);
  need(sent.type != Line::TYPE_SYSTEM && sent.type != Line::TYPE_SYSTEM_MESSAGE, reply.ERROR_CANT_SEND_SYSTEM_MSG);
  need(lineHooks().kinds.contains(sent.type));
  limitRate(writer, "chat", kSecond, inARow);
  const Ref<Line> line = lineBy(writer.id, sent.channel, sent.subChannel, cleanText(sent.content), sent.type);
  line->vipLevel = writer.data->getVipLevel();
  address(writer, sent, *line);
  needDiskFor(writer, *request.bean);
  lineHooks().kinds[sent.type](writer, sent, *line);
  postLine(line);
  leaveRoomForOthers(writer, *line);
  lineHooks().posted.run(writer, *line);
  reply.id = line->id;
  reply.type = line->type;
  if (line->type == Line::TYPE_USER_VOICE) reply.voiceName = line->content;
}

// ---- polling

static void addLinesAfter(int heldId, const Key& list, const GetChatRecRequest& request, Lines found) {
  const int most = request.requestType == request.TYPE_SUM ? std::max(request.sum, 0) : INT_MAX;
  for (const Ref<Line>& line : lines.list(list, {.most = most, .from = int64_t(heldId) + 1})) {
    if (request.requestType == request.TYPE_TIME && (line->time < request.from || line->time > request.to)) continue;
    found.add(line);
    // When a request for pieces has changed, games get it once more.
    const bool isUpdate = line->type == Line::TYPE_FAMILY_STAFF_CHIP_UPDATE && line->updateChatId <= heldId;
    if (const Ref<Line> changed = isUpdate ? lines.find(line->updateChatId) : nullptr) found.add(changed);
  }
}

static void collectNewLines(Account& reader, const GetChatRecRequest& request, GetChatRecResponse& reply) {
  const int channel = request.channel, guildId = reader.user().familyId;
  const auto read = [&](int subChannel, int heldId) {
    runReadingSteps(reader, channel, subChannel);
    addLinesAfter(heldId, listOfChannel(channel, subChannel, guildId), request, reply.beans);
  };
  if (channel == Line::CHANNEL_SYSTEM) return read(0, request.dcid);
  if (channel == Line::CHANNEL_FAMILY) {
    if (guildId <= 0) return;  // players without a family ask, too
    for (int subChannel = 0; subChannel <= Line::FAMILY_SELL; ++subChannel) read(subChannel, request.ccid);
    return;
  }
  need(channel == Line::CHANNEL_PUBLIC);
  if (isOpenTo(reader, request.subChannel)) read(request.subChannel, request.dcid);
  for (const auto& joined : reader.data->channelList)
    if (joined->id != request.subChannel) read(joined->id, request.ccid);
}

static void sendNewLines(Account& reader, GetChatRecRequest& request, GetChatRecResponse& reply) {
  collectNewLines(reader, request, reply);
  removeAllWith(reply.beans, [](auto& line) { return isBanned(line.from_user_id); });
}

static void forgetLinesOfGuild(const Guild& guild) {
  for (int subChannel = 0; subChannel <= Line::FAMILY_SELL; ++subChannel)
    forgetLinesIn(Line::CHANNEL_FAMILY, subChannel, guild.id());
}

static bool removeLinesOf(int userId) { return lines.removeSome({"by", userId}); }

static const Answers chatLines = {cleanUpAfter(removeLinesOf), serve(post), serve(sendNewLines),
                                  onGuildDissolved(forgetLinesOfGuild),
                                  takeLines(Line::TYPE_USER_TEXT, [](Account&, const Line&, Line&) {})};

}  // namespace game::server::chat
