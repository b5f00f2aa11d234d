/*
 * Stores and loads mail attachments, and keeps a mail's status and its "key=value;" texts. `write`
 * and `read` must handle the same fields in the same order, each optional part behind a flag.
 */
#include "model/beans/mail.h"

#include "defs/reward_bean.h"
#include "model/player/user_staff.h"

namespace game {

// On false, the part written so far stays in `out`.
bool MailAttachment::write(JavaReader& out) {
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
    // The count comes from the data, so the loop also ends when the input runs out or derails.
    for (int i = 0; i < count && in.available() > 0 && !in.derailed; ++i) {
      auto item = make<RewardBean>();
      item->read(in);
      reward.add(item);
    }
  }
  device_type = in.readInt();
  if (in.readBoolean()) voice = in.readUTF(true);
}

void Mail::setRead() {
  if (status == STATUS_UNREAD) status = STATUS_READ;
}

// Hides deleted mails and the whole range from `STATUS_BORROW_REFUSED` to `STATUS_WISH_REFUSED`,
// both ends included.
bool Mail::isInVisibleStatus(int status) {
  return status != STATUS_DELETED && (status < STATUS_BORROW_REFUSED || status > STATUS_WISH_REFUSED);
}

std::string Mail::getExtraInfo(const std::string& key, const std::string& otherwise) const {
  return extraInfoOf(extra_info, key, otherwise);
}

// In front of the rest: of a key that comes twice only the first is read.
void Mail::appendExtraInfo(const std::string& key, const std::string& value) {
  // An empty value counts as absent here.
  if (!getExtraInfo(key, "").empty()) fail("the mail has a " + key + " already");
  extra_info = key + "=" + value + ";" + extra_info;
}

}  // namespace game
