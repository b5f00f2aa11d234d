/*
 * Turns the offers in chat messages into text and back, and keeps conversations in order. Offers
 * travel in `attach` as pieces "a_b_c" joined by "|"; `parseAttachInfo` turns them into goods or
 * counters and settles the message's type. A conversation takes messages through `addOrUpdate`,
 * which filters repeats, and then sorts and trims the list if something new came in.
 */
#include "model/beans/messages/chat.h"

#include "common/logger.h"
#include "defs/reading/cells.h"
#include "engine/values/texts.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/lists.h"

namespace game {

// A missing third part means row 0, and parts after the third are ignored. Too few parts make `at`
// throw, which ends in the same log line and null as a bad number.
Ref<ChatVenderBean> ChatVenderBean::parseVender(const std::string& code) {
  try {
    const std::vector<std::string> parts = split(code, "_");
    const auto counter = make<ChatVenderBean>();
    counter->id = parseInt(parts.at(0));
    counter->uid = parseLong(parts.at(1));
    const int row = parts.size() > 2 ? parseInt(parts[2]) : 0;
    counter->y = byte(row);
    // A row that doesn't fit in a byte, such as 300, comes back changed from the cast and is
    // rejected.
    if (counter->y == row) return counter;
  } catch (const std::exception&) {
  }
  Logger::LogE("解析失败=" + code);
  return nullptr;
}

// ---- one message

int ChatRecordBean::offerTypeOf(int channel, int subChannel) {
  if (channel != CHANNEL_PUBLIC && channel != CHANNEL_FAMILY) return TYPE_USER_TEXT;
  const bool isPublic = channel == CHANNEL_PUBLIC;
  // Sub-channel numbers overlap, so the channel must be known: 3 is `FAMILY_SELL` in the family
  // channel but `CHANNEL_PLAY` in the public one.
  if (subChannel == (isPublic ? CHANNEL_SELL : FAMILY_SELL)) return TYPE_SELL;
  return subChannel == (isPublic ? CHANNEL_WORK : FAMILY_WORK) ? TYPE_WORK : TYPE_USER_TEXT;
}

std::string ChatRecordBean::getTimeStr() {
  // The text is built once and kept; after a change of `time` it stays until `setTimeStr` replaces
  // it.
  if (timeStr.empty()) setTimeStr(Date(time, true).toYearDay());
  return timeStr;
}

// Two calls with 5, 12, 3 and 5, 13, 1 give "5_12_3|5_13_1".
void ChatRecordBean::attachPiece(int64_t first, int64_t second, int64_t third) {
  if (!attach.empty()) attach += "|";
  attach += std::to_string(first) + "_" + std::to_string(second) + "_" + std::to_string(third);
}

void ChatRecordBean::attachGoods(const List<Ref<PomMarketItem>>& lots) {
  constexpr int mostGoods = 6;
  int attached = 0;
  for (const Ref<PomMarketItem>& lot : lots) {
    if (attached == mostGoods) return;
    // Sold lots and lots with a password are skipped before counting, so they don't use up the six
    // places.
    if (lot->isSold || !lot->passwd.empty()) continue;
    attachPiece(lot->type, lot->id, lot->getSum());
    ++attached;
  }
}

void ChatRecordBean::attachCounter(int furnitureId, int64_t uid, int row) { attachPiece(furnitureId, uid, row); }

void ChatRecordBean::parseAttachInfo() {
  static const List<int> kindsWithoutAttachment = {TYPE_USER_HONGBAO, TYPE_ADD_CHANNEL, TYPE_SYSTEM_MESSAGE,
                                                   TYPE_FAMILY_STAFF_CHIP};
  // With an attachment of at most one character, only the listed kinds keep their type; a
  // `TYPE_SELL` message without goods becomes text.
  const bool keepsKind = length16(attach) > 1 ? guarded("the offer of a chat line", [this] { parseOffer(); })
                                              : kindsWithoutAttachment.contains(type);
  if (!keepsKind) type = TYPE_USER_TEXT;
}

void ChatRecordBean::parseOffer() {
  // Pieces may be separated by "|" or by a space. Types other than work and sell pass through
  // unchanged.
  const std::vector<std::string> pieces = split(replaced(attach, "|", " "), " ");
  if (type == TYPE_WORK) {
    vendingIds.clear();
    for (const std::string& piece : pieces)
      if (const auto counter = ChatVenderBean::parseVender(piece)) vendingIds.add(counter);
    // Unreadable counters are dropped one by one; the message becomes text only if none is left.
    if (vendingIds.empty()) type = TYPE_USER_TEXT;
  } else if (type == TYPE_SELL) {
    // Emptied first, so that parsing the same message again doesn't double its goods.
    goods.clear();
    for (const std::string& piece : pieces) {
      const auto item = make<RewardBean>();
      item->parse(piece);
      goods.add(make<PomMarketItem>());
      goods.last()->type = item->type;
      goods.last()->id = item->id;
      goods.last()->sum = item->finalSum;
    }
  }
}

void ChatRecordBean::setChipBean(int chipId, int wantCount, int giveCount) {
  staffChipId = chipId;
  staffChipWantCount = wantCount;
  staffChipGiveCount = giveCount;
}

void ChatRecordBean::reform() {
  if (voice.isNull()) voice = Array<byte>(1);
}

// Leaves a one-byte array behind, as `reform` does for a null clip, so `voice` isn't null
// afterwards.
Array<byte> ChatRecordBean::takeClip() { return std::exchange(voice, Array<byte>(1)); }

Ref<ChatRecordBean> ChatRecordBean::makeCopy() const {
  const auto copy = make<ChatRecordBean>();
  const auto take = [&](auto... fields) { ((*copy.*fields = this->*fields), ...); };
  using Line = ChatRecordBean;
  // Fields that aren't listed here keep their defaults in the copy, among them `createTime`,
  // `requested`, the family advertisement and the parsed offers. The copy needs its own
  // `parseAttachInfo` before `getGoods` returns anything. A new field that copies should carry
  // must be added here.
  take(&Line::id, &Line::channel, &Line::subChannel, &Line::type, &Line::time, &Line::content, &Line::attach,
       &Line::lan);
  take(&Line::from_user_id, &Line::from_user_nick, &Line::to_user_id, &Line::to_user_nick, &Line::gender, &Line::family,
       &Line::vipLevel, &Line::avatar_update_time, &Line::avatar_frame);
  take(&Line::voice, &Line::voice_sec, &Line::hbType, &Line::hbSum, &Line::hbTC, &Line::staffChipGUserIds);
  copy->setChipBean(staffChipId, staffChipWantCount, staffChipGiveCount);
  return copy;
}

// ---- a conversation

std::string ChatSessionBean::sessionIdOf(int userId, int otherId) {
  return "p_" + std::to_string(std::min(userId, otherId)) + "_" + std::to_string(std::max(userId, otherId));
}

// The id from the server is higher than the next one here if the other player has written meanwhile.
int ChatSessionBean::addChatRecords(const Ref<ChatRecordBean>& bean) {
  // After a last id of 8, a message with id 0 gets 9, and one with id 11 keeps 11.
  bean->id = std::max(bean->id, records.empty() ? 1 : records.last()->id + 1);
  addChatRecord(bean);
  return bean->id;
}

bool ChatSessionBean::addChatRecord(const Ref<ChatRecordBean>& record) {
  if (!addOrUpdate(record)) return false;
  sortAndTrim();
  return true;
}

bool ChatSessionBean::addAllChatRecords(const List<Ref<ChatRecordBean>>& arrivals) {
  bool isAnyNew = false;
  // `|=` evaluates its right side even when the flag is already true, so no arrival is skipped;
  // `||` would stop adding after the first new one.
  for (const Ref<ChatRecordBean>& record : arrivals) isAnyNew |= addOrUpdate(record);
  // An empty batch also leaves here, which makes `arrivals.last()` below valid.
  if (!isAnyNew) return false;
  sortAndTrim();
  // Replaces the time that `sortAndTrim` has just set: after a batch, the last arrival counts,
  // even if an older message came last.
  lastAddRecTime = arrivals.last()->time;
  return true;
}

// Messages are told apart by sender and time. Their ids can be equal for a while if both players write at once.
bool ChatSessionBean::addOrUpdate(const Ref<ChatRecordBean>& record) {
  const auto held = firstRow(
      records, [&](auto& line) { return line.from_user_id == record->from_user_id && line.time == record->time; });
  // A repeat only passes on its id; the held record keeps its other fields.
  if (held)
    held->id = record->id;
  else
    records.add(record);
  return !held;
}

void ChatSessionBean::sortAndTrim() {
  // Sorting must come first, because `trimTo` removes from the front, where the oldest messages
  // then are.
  exchangeSort(records, [](auto& one, auto& other) { return one->time < other->time; });
  trimTo(maxRecords);
  lastAddRecTime = records.last()->time;
}

void ChatSessionBean::sortById() {
  if (records.empty()) return;
  // Until the next `sortAndTrim`, the front holds the lowest ids, so `trimTo` would drop those.
  exchangeSort(records, [](auto& one, auto& other) { return one->id < other->id; });
  lastAddRecTime = records.last()->time;
}

void ChatSessionBean::trimTo(int sum) {
  while (records.size() > sum) records.removeAt(0);
}

void ChatSessionBean::removeRecBefore(int64_t lastChatTime) {
  // A message sent exactly at `lastChatTime` stays.
  removeAllWith(records, [=](auto& line) { return line.time < lastChatTime; });
}

Ref<ChatSessionBean> ChatSessionBean::makeCopy() const {
  const auto copy = make<ChatSessionBean>(*this);
  copy->records = records.copy();
  // Both times restart at 0 although the messages are carried over.
  copy->lastAddRecTime = copy->lastSaveTime = 0;
  return copy;
}

}  // namespace game
