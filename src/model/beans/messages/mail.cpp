/*
 * Turns a mail's attachment into bytes or printable text and back, and derives from a mail's type,
 * status and time whether it is shown, claimable or expired. `encode` packs the attachment's bytes
 * and makes them text; `decode` undoes both steps and ends in `read`. Extra information is kept as
 * text, with its parsed pairs beside it.
 */
#include "model/beans/messages/mail.h"

#include <algorithm>

#include "common/codecs.h"
#include "defs/numbers/pellix_static.h"
#include "defs/reward_bean.h"
#include "model/girls/user_staff.h"

namespace game {

bool MailAttachment::write(JavaReader& out) {
  // A flag before each optional part tells `read` whether it follows, so order and conditions here
  // must match `read`.
  out.writeBoolean(bool(staff));
  if (staff && !staff->write(out)) return false;
  out.writeBoolean(!reward.isNull());
  if (!reward.isNull()) {
    out.writeInt(reward.size());
    for (const Ref<RewardBean>& item : reward)
      if (!item->write(out)) return false;
  }
  out.writeInt(device_type);
  out.writeBoolean(!voice.empty());
  if (!voice.empty()) out.writeUTF(voice);
  return true;
}

void MailAttachment::read(JavaReader& in) {
  if (in.readBoolean()) {
    staff = make<UserStaff>();
    staff->read(in);
  }
  if (in.readBoolean()) {
    const int count = in.readInt();
    // The count comes from the data, so the loop also ends when the bytes run out or the position
    // is lost. Items are added to those already in the list.
    for (int i = 0; i < count && in.available() > 0 && !in.isPositionLost; ++i) {
      auto item = make<RewardBean>();
      item->read(in);
      reward.add(item);
    }
  }
  device_type = in.readInt();
  if (in.readBoolean()) voice = in.readUTF(true);
}

std::string MailAttachment::encode() {
  const Array<byte> body = getData();
  if (body.isNull()) return "";
  const Array<byte> packed = ZipUtils::GZIPByte(body);
  // Unpacked bytes are used if packing gives null; `decode` tells the two forms apart by the two
  // bytes that open gzip data.
  return DovBase64::encode(packed.isNull() ? body : packed);
}

// If the text is incomplete, the attachment keeps what could be read.
void MailAttachment::decode(const std::string& text) {
  if (text.empty()) return;
  guarded("the text of an attachment", [&] {
    const Array<byte> bytes = DovBase64::decode(text);
    const bool isPacked = viewOf(bytes).starts_with("\x1f\x8b");
    const Array<byte> body = isPacked ? ZipUtils::UnZipByte(bytes) : bytes;
    if (!body.isNull()) read(body);
  });
}

// ---- the mail

Mail::Mail(int type, int64_t time, int from_user_id, const std::string& from_nick, int to_user_id,
           const std::string& to_nick, const std::string& title, const std::string& content, int status,
           const Ref<UserStaff>& staff, const List<Ref<RewardBean>>& reward)
    : from_user_id(from_user_id),
      to_user_id(to_user_id),
      type(type),
      time(time),
      status(status),
      from_nick(from_nick),
      to_nick(to_nick),
      title(title),
      content(content) {
  attachment->staff = staff;
  if (!reward.isNull()) attachment->reward = reward;
}

void Mail::setRead() {
  // Later states must survive reading: a mail with status 2, its reward obtained, stays at 2.
  if (status == STATUS_UNREAD) status = STATUS_READ;
}

bool Mail::isInVisibleStatus(int status) {
  // Hides 3 and the range 5 to 10; 0, 1, 2 and 4 stay visible.
  return status != STATUS_DELETED && (status < STATUS_BORROW_REFUSED || status > STATUS_WISH_REFUSED);
}

bool Mail::hasClaimableItems() const {
  return statusAfterClaim() == STATUS_DELETED || type == TYPE_SYSTEM_SEND_GIFT_TO_FRIEND ||
         type == TYPE_USER_WISH_REWARD;
}

int Mail::statusAfterClaim() const {
  const bool isOnlyWrapping = type == TYPE_SYSTEM_REWARD || type == TYPE_USER_PK || type == TYPE_REWARD_OVERFLOW;
  return isOnlyWrapping ? STATUS_DELETED : STATUS_REWARD_OBTAINED;
}

bool Mail::isExpiredRequest(int64_t now) const {
  return (type == TYPE_SYSTEM_BORROW_STAFF || type == TYPE_SYSTEM_REQUEST_WORK) &&
         time + PellixStatic::WORK_OVER_TIME_REQUEST < now;
}

std::string Mail::toString() const {
  return std::to_string(from_user_id) + " " + std::to_string(to_user_id) + " " + std::to_string(time) + " " + title +
         " " + content;
}

// ---- extra information

std::string Mail::getExtraInfo(const std::string& name, const std::string& defaultValue) const {
  // The text is a public field and may have changed since the last lookup, so the pairs are parsed
  // afresh.
  parseExtraInfo();
  return valueIn(extraInfos, name, defaultValue);
}

void Mail::setExtraInfo(const std::string& extraInfo) {
  extra_info = extraInfo;
  parseExtraInfo();  // logs a wrong text now, not when it is first needed
}

bool Mail::appendExtraInfo(const std::string& key, const std::string& value) {
  return addExtraInfo(extra_info, extraInfos, key, value);
}

int Mail::counterRow() const { return wholeNumberIn(getExtraInfo("furniture_y", "-1")).value_or(-1); }

Ref<Message> Message::copy() const {
  const auto line = make<Message>(*this);
  // The copy gets an empty clip of its own, so the original keeps its voice. The uuid stays the
  // same in both.
  line->voiceMsg = Array<byte>();
  line->reply.clear();
  return line;
}

}  // namespace game
