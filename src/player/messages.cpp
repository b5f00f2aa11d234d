// The message board, and which of its messages have scrolled over this device's screen.
#include "model/beans/lists.h"
#include "model/beans/messages/mail.h"
#include "player/user_bean.h"
#include "wire/data_base.h"

namespace game {

namespace {

DataBase shownMessagesFile() {
  DataBase file(PellixStatic::mainArchivePath + std::to_string(UserBean::own()->getUserId()) + "/", "userMsg");
  file.setAntiCrack(true);
  return file;
}

// Returns the ids that can be read. If the file is damaged, this is logged.
List<std::string> loadShownMessages() {
  List<std::string> uuids;
  const DataBase file = shownMessagesFile();
  if (!file.exists()) return uuids;
  guarded("the record of shown messages", [&] {
    JavaReader in = file.getDataInputStream();
    for (int left = in.readInt(); left > 0; --left) uuids.add(in.readUTF(false));
    if (in.available() != DataBase::kChecksumLength || !file.isLegal()) fail("it is damaged");
  });
  return uuids;
}

void storeShownMessages(const List<std::string>& uuids) {
  constexpr int newestKept = 200;
  const int first = std::max(uuids.size() - newestKept, 0);
  guarded("storing the shown messages", [&] {
    DataBase file = shownMessagesFile();
    file.putInt(uuids.size() - first);
    for (int i = first; i < uuids.size(); ++i) file.putUTF(uuids[i]);
    file.storeRec();
  });
}

auto sameMessageAs(const Ref<Message>& msg) {
  return [=](const Message& other) { return other.uuid == msg->uuid; };
}

}  // namespace

bool UserMessageBean::remove(const Ref<Message>& msg) { return removeFirstWith(messageList, sameMessageAs(msg)); }

void UserMessageBean::removePrivateMessage() {
  removeAllWith(messageList, [](auto& msg) { return msg.isPrivate; });
}

List<Ref<Message>> UserMessageBean::addMsg(const List<Ref<Message>>& newList) {
  List<Ref<Message>> added;
  for (const auto& msg : newList) {
    if (anyWith(messageList, sameMessageAs(msg))) continue;
    messageList.add(msg);
    added.add(msg);
  }
  return added;
}

List<Ref<Message>> UserMessageBean::checkCouldScrollMessage(const List<Ref<Message>>& list) {
  List<std::string> shown = loadShownMessages();
  List<Ref<Message>> unseen;
  for (const auto& msg : list) {
    if (shown.contains(msg->uuid)) continue;
    shown.add(msg->uuid);
    unseen.add(msg);
  }
  if (!unseen.empty()) storeShownMessages(shown);
  return unseen;
}

}  // namespace game
