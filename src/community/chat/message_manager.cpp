#include "community/chat/message_manager.h"

#include "common/installation.h"
#include "common/logger.h"
#include "community/chat/chat_dialog.h"
#include "community/chat/chat_requests.h"
#include "engine/host/files.h"
#include "model/beans/lists.h"
#include "player/user_bean.h"
#include "ui/core/user_info.h"

namespace game {

// Checks the end first: a file that was cut off would log an error for each incomplete record in it.
void readStored(SerializableBean& record, std::string_view bytes) {
  if (!bytes.ends_with(char(SerializableBean::TYPE_END))) fail("a record breaks off");
  JavaReader in;
  in.setBinaryReader(ByteSource::over(bytes));
  record.read(in);
  if (in.hasErrors) fail("a record is damaged");
}

// ---- one channel

bool isOwnLine(const ChatRecordBean& line) { return line.from_user_id == UserBean::own()->getUserId(); }

static bool isHidden(ChatRecordBean& line) { return !NetSender::couldShowChatRec(Ref(&line)); }

// Whether the line is unread when it arrives. The player's own lines never are, e.g. that the player has joined.
static bool isNews(ChatRecordBean& line) {
  return line.type != ChatRecordBean::TYPE_FAMILY_STAFF_CHIP_UPDATE && !isOwnLine(line) && !isHidden(line);
}

// Returns the index of the line that is removed first: the oldest of a writer who has more than half of a fixed public
// channel, or else the oldest of all. So nobody can push out what all others have said. The server has the same limit
// for all players at one address.
static int firstToDrop(const ChatLines& lines) {
  const auto linesBy = [&](int writer) {
    return countWith(lines, [=](auto& line) { return line.from_user_id == writer; });
  };
  const int ofTalker = firstIndexWith(
      lines, [&](auto& line) { return line.isPublicSystemChannel() && linesBy(line.from_user_id) > lines.size() / 2; });
  return std::max(ofTalker, 0);
}

void dropOldPublicLines(ChatLines& lines) {
  constexpr int linesAtFirst = 11;
  ChatLines talk = rowsWith(lines, [](auto& line) { return line.isPublicSystemChannel() && !isHidden(line); });
  while (talk.size() > linesAtFirst) {
    const int old = firstToDrop(talk), named = firstIndexWith(talk, [](auto& line) { return line.isAtmeMsgg(); });
    if (named >= 0 && named <= old) return;
    lines.remove(talk[old]);
    talk.removeAt(old);
  }
}

Ref<ChannelRecords> ChannelRecords::addChannelRecords(int channel, int subChannel) {
  return make<ChannelRecords>(channel, subChannel);
}

// Removes the oldest hidden line, if there is one: blocked players don't push out what others have said. The newest
// line stays, because the next poll starts after it.
static void dropOldLine(ChatLines& lines) {
  const int hidden = firstIndexWith(lines, isHidden);
  lines.removeAt(hidden >= 0 && hidden < lines.size() - 1 ? hidden : firstToDrop(lines));
}

bool ChannelRecords::addRecord(const Ref<ChatRecordBean>& bean, bool isFlagNew) {
  if (bean->channel == ChatRecordBean::CHANNEL_PRIVATE) return true;
  isAddMsgByNet = true;
  if (const auto held = firstRow(chatPublicLists, [&](auto& line) { return line.id == bean->id; })) {
    held->type = bean->type;
    held->setChipBean(bean->staffChipId, bean->staffChipWantCount, bean->staffChipGiveCount);
    held->setUpdate(true);
    if (bean->isRevicedMessage()) held->setReviceTrue();
    return false;
  }
  // A late reply to an earlier poll can repeat lines that `dropOldPublicLines` has removed. They are ignored.
  if (bean->isPublicSystemChannel() && bean->isRevicedMessage() && bean->id < getMaxId()) return false;
  // An update of a request for pieces replaces the one before, as on the server. Otherwise the updates would push the
  // requests out of the channel.
  if (bean->type == ChatRecordBean::TYPE_FAMILY_STAFF_CHIP_UPDATE)
    removeAllWith(chatPublicLists,
                  [&](auto& line) { return line.type == bean->type && line.updateChatId == bean->updateChatId; });
  // The player's own lines are added at once, and what others had said before them arrives later.
  chatPublicLists.add(bean);
  exchangeSort(chatPublicLists, [](auto& one, auto& other) { return one->id < other->id; });
  if (chatPublicLists.size() > MessageManager::maxMessageCount) dropOldLine(chatPublicLists);
  if (!chatPublicLists.contains(bean)) return false;  // the channel is full of newer lines
  maxId = std::max(maxId, bean->id);
  if (isFlagNew && isNews(*bean) && !std::exchange(hasNewMsg, true)) firstNewId = bean->id;
  MessageManager::refreshNewCount();
  return true;
}

int ChannelRecords::getMaxId() const {
  int highest = 0;
  for (const Ref<ChatRecordBean>& line : chatPublicLists)
    if (line->isRevicedMessage()) highest = std::max(highest, line->id);
  return highest;
}

void ChannelRecords::setHasNewMsg(bool flag) {
  hasNewMsg = flag;
  MessageManager::refreshNewCount();
}

void ChannelRecords::forgetHiddenNews() {
  hasNewMsg &= anyWith(chatPublicLists, [this](auto& line) { return line.id >= firstNewId && isNews(line); });
}

bool ChannelRecords::isHasAtMe() const {
  return anyWith(chatPublicLists, [](auto& line) { return line.isAtmeMsgg() && !isHidden(line); });
}

void ChannelRecords::saveData(JavaReader& writer) const {
  for (const int number : {channel, subChannel, maxId, chatPublicLists.size()}) writer.writeInt(number);
  for (const Ref<ChatRecordBean>& line : chatPublicLists) {
    const Array<byte> bytes = line->getData();
    writer.writeInt(bytes.size());
    writer.write(bytes);
  }
}

// Whether lines with lower ids may still be missing. That can happen before the player's own lines and before copied
// red packets, so the next poll doesn't start after such a line.
static bool mayFollowMissingLines(const ChatRecordBean& line) {
  const bool isCopy = line.type == ChatRecordBean::TYPE_USER_HONGBAO && line.subChannel == ChatRecordBean::CHANNEL_PLAY;
  return isCopy || isOwnLine(line);
}

// True for lines of other channels, too. Since the file was written, the player may have changed or left the family.
static bool isOfOwnFamily(const ChatRecordBean& line) {
  return line.channel != ChatRecordBean::CHANNEL_FAMILY || line.family == UserBean::own()->getFamilyId();
}

void ChannelRecords::loadData(JavaReader& reader) {
  constexpr int mostDropped = 100;
  for (int* number : {&channel, &subChannel, &maxId}) *number = reader.readInt();
  Clear();
  for (int left = reader.readInt(); left > 0; --left) {
    const auto length = size_t(reader.readInt());
    const auto line = make<ChatRecordBean>();
    readStored(*line, reader.source().take(length));
    if (line->isOffer()) line->parseAttachInfo();
    if (!mayFollowMissingLines(*line)) line->setReviceTrue();
    if (isOfOwnFamily(*line)) chatPublicLists.add(line);
  }
  for (int dropped = 0; dropped < mostDropped && chatPublicLists.size() > MessageManager::maxMessageCount; ++dropped)
    chatPublicLists.removeAt(0);
}

void ChannelRecords::saveNews(JavaReader& writer) const {
  const auto named = firstRow(chatPublicLists, [](auto& line) { return line.isAtmeMsgg(); });
  writer.writeBoolean(hasNewMsg);
  writer.writeInt(named ? named->id : INT_MAX);
}

void ChannelRecords::loadNews(JavaReader& reader) {
  hasNewMsg = reader.readBoolean() && !chatPublicLists.empty();
  const int named = reader.readInt();
  for (const Ref<ChatRecordBean>& line : chatPublicLists)
    if (line->id >= named) line->checkAtFlag();
}

// ---- all channels

Ref<MessageManager> MessageManager::getInstance() {
  if (instance) return instance;
  readInfo();
  instance = make<MessageManager>();
  return instance;
}

void MessageManager::clear() {
  for (const Ref<ChannelRecords>& records : channelsRecords) records->Clear();
  channelsRecords.clear();
  unreadPartners.clear();
  refreshNewCount();
  instance = nullptr;
}

static bool storeAndShow(const Ref<ChatRecordBean>& line, bool isFlagNew) {
  if (!MessageManager::getChannel(line->channel, line->subChannel)->addRecord(line, isFlagNew)) return false;
  if (ChatDialogInterface* dialog = ChatDialogInterface::getInstance()) dialog->addRecord(line);
  return true;
}

bool MessageManager::addRecord(const Ref<ChatRecordBean>& bean) {
  checkToPlayChannel(bean);
  return storeAndShow(bean, true);
}

void MessageManager::checkToPlayChannel(const Ref<ChatRecordBean>& bean) {
  const bool isPublicPacket =
      bean->channel == ChatRecordBean::CHANNEL_PUBLIC && bean->type == ChatRecordBean::TYPE_USER_HONGBAO;
  if (!isPublicPacket || bean->subChannel == ChatRecordBean::CHANNEL_PLAY) return;
  const Ref<ChatRecordBean> copy = bean->makeCopy();
  copy->subChannel = ChatRecordBean::CHANNEL_PLAY;
  storeAndShow(copy, false);
}

void MessageManager::makeHongbaoGeted(const Ref<ChatRecordBean>& getedBean) {
  for (const Ref<ChannelRecords>& records : channelsRecords)
    for (const Ref<ChatRecordBean>& line : records->chatPublicLists)
      if (line->id == getedBean->id) line->setRequested(true);
}

List<Ref<ChannelRecords>> MessageManager::channelsOf(int channel, int subChannel) {
  return rowsWith(channelsRecords, [=](auto& records) {
    return records.channel == channel && (subChannel == ANY_SUB_CHANNEL || records.subChannel == subChannel);
  });
}

Ref<ChannelRecords> MessageManager::getChannel(int channel, int subChannel) {
  const auto found = channelsOf(channel, subChannel);
  return found.empty() ? addRecordToChannel(channel, subChannel) : found.first();
}

Ref<ChannelRecords> MessageManager::addRecordToChannel(int channel, int subChannel) {
  channelsRecords.add(ChannelRecords::addChannelRecords(channel, subChannel));
  return channelsRecords.last();
}

void MessageManager::delChannel(int channel, int subChannel) {
  for (const Ref<ChannelRecords>& records : channelsOf(channel, subChannel)) channelsRecords.remove(records);
  refreshNewCount();
  saveInfo();
}

static int highestIdIn(const List<Ref<ChannelRecords>>& channels) {
  int highest = 0;
  for (const Ref<ChannelRecords>& records : channels) highest = std::max(highest, records->getMaxId());
  return highest;
}

int MessageManager::getChannelMaxId(int channel, int subChannel) {
  return highestIdIn(channelsOf(channel, channel == ChatRecordBean::CHANNEL_FAMILY ? ANY_SUB_CHANNEL : subChannel));
}

int MessageManager::getChannel_CustomMaxId() {
  return highestIdIn(rowsWith(channelsOf(ChatRecordBean::CHANNEL_PUBLIC), [](auto& records) {
    return !ChatRecordBean::isPublicSystemChannel(records.subChannel);
  }));
}

void MessageManager::refreshNewCount() {
  Channel_Public_System_NewCount = Channel_Public_Config_NewCount = 0;
  Channel_System_NewCount = Channel_Family_NewCount = 0;
  for (const Ref<ChannelRecords>& records : channelsRecords) {
    const bool isNew = records->isHasNewMsg(), mentionsPlayer = records->isHasAtMe();
    switch (records->channel) {
      case ChatRecordBean::CHANNEL_PUBLIC:
        if (ChatRecordBean::isPublicSystemChannel(records->subChannel))
          Channel_Public_System_NewCount += mentionsPlayer;
        else
          Channel_Public_Config_NewCount += isNew || mentionsPlayer;
        break;
      case ChatRecordBean::CHANNEL_SYSTEM: Channel_System_NewCount += isNew; break;
      case ChatRecordBean::CHANNEL_FAMILY:
        Channel_Family_NewCount |= mentionsPlayer || (isNew && UIUntils::isShowMiniChat);
    }
  }
}

void MessageManager::followBlockList() {
  for (const Ref<ChannelRecords>& records : channelsRecords) records->forgetHiddenNews();
  refreshNewCount();
}

// ---- the file

static std::string channelFile() {
  return PellixStatic::serverArchivePath + MessageManager::userFile + "_" +
         std::to_string(UserBean::own()->getUserId());
}

void MessageManager::saveInfo() {
  guarded("saving the chat", [] {
    JavaReader out;
    out.initBinaryWrite();
    out.writeInt(channelsRecords.size());
    for (const Ref<ChannelRecords>& records : channelsRecords) records->saveData(out);
    // Behind all channels, because games that don't write these parts stop reading there.
    for (const Ref<ChannelRecords>& records : channelsRecords) records->saveNews(out);
    out.writeInt(unreadPartners.size());
    for (const int partner : unreadPartners) out.writeInt(partner);
    if (!Files::write(channelFile(), out.sink().all())) Logger::Log("写入失败!");
  });
}

// If the file is damaged, the channels before the damage are kept, and the file is rewritten without the rest. The next
// polls fetch the missing lines again.
void MessageManager::readInfo() {
  const auto bytes = Files::read(channelFile());
  if (!bytes) return Logger::Log("读取失败!");
  channelsRecords.clear();
  const bool isSound = guarded(channelFile(), [&] {
    JavaReader in;
    in.setBinaryReader(ByteSource::over(*bytes));
    List<Ref<ChannelRecords>> all;
    for (int left = in.readInt(); left > 0; --left) {
      const auto records = ChannelRecords::addChannelRecords(0, 0);
      all.add(records);
      records->loadData(in);
      if (ChatRecordBean::isPublicSystemChannel(records->subChannel) ||
          UserBean::own()->gameData->isInChennelList(records->subChannel))
        channelsRecords.add(records);
    }
    if (in.available() > 0)
      for (const Ref<ChannelRecords>& records : all) records->loadNews(in);
    if (in.available() > 0)
      for (int left = in.readInt(); left > 0; --left) unreadPartners.add(in.readInt());
  });
  refreshNewCount();
  if (!isSound) saveInfo();
}

}  // namespace game
