#include "api/chat.h"

#include "unbuilt/unwritten.h"

namespace game {

ChatDialogInterface* UIHelp::showChatDialog() { return showUnwritten("Chat/ChatDialog", "聊天", "icon_chat"); }
void UIHelp::showEmojiDialog(std::function<void(const std::string& key)>) {
  showUnwritten("Chat/EmojiDialog", "聊天", "icon_chat");
}
void UIHelp::showChatRequestPieceDialog() { showUnwritten("Chat/ChatRequestPieceDialog", "聊天", "icon_chat"); }
void UIHelp::showHongBaoDialog() { showUnwritten("Chat/HongBaoDialog", "聊天", "icon_chat"); }
void UIHelp::showChat_HongBaoListDialog(const Ref<ChatRecordBean>&, const Ref<GetHongbaoResultResponse>&) {
  showUnwritten("Chat/Chat_HongBaoListDialog", "聊天", "icon_chat");
}
void UIHelp::showChat_HongBaoShow(const Ref<ChatRecordBean>&, const List<Ref<RewardBean>>&) {
  showUnwritten("Chat/HongbaoShowDialog", "聊天", "icon_chat");
}
DanMuManager* UIHelp::showBulletScreen() { return nullptr; }
void UIHelp::showBulletSetDialog() { showUnwritten("Visit/BulletScreenSetDialog", "聊天", "icon_chat"); }

UIRecordInterface* UIHelp::showRecord() { return nullptr; }  // "RecordDrive", without a shadow

void Chat::clearMessages() {}

void NetSender::sendGetChatRec(int, int, int, int, int64_t, int64_t, bool, bool, bool) {}
void NetSender::sendGetFamilyChatRecord(int, int, int, int64_t, int64_t) {}
void NetSender::sendGetPrivateChatMessage(int) {}

void Chat::loadRecords() {}
void Chat::delChannel(int, int) {}
bool Chat::isDialogVisible() { return false; }
int Chat::selectedChannel() { return 0; }
void Chat::clearFamilyMsg() {}
void Chat::startBullets(const List<Ref<Message>>&, bool) {}
void Chat::addBullet(const Ref<Message>&) {}

}  // namespace game
