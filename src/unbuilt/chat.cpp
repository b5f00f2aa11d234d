#include "api/chat.h"

#include "unbuilt/unwritten.h"

namespace game {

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

bool Voice::startRecord(callbackInt) { return false; }
bool Voice::stopRecord() { return false; }
Array<byte> Voice::clipData() { return nullptr; }
int Voice::recordedSeconds() { return 0; }
void Voice::play(const Array<byte>&, callbackInt whenOver) { whenOver(Callback::SUCCESS); }

void NetSender::send_qiangHongBao(const Ref<ChatRecordBean>&, callbackInt) {}

void Chat::startBullets(const List<Ref<Message>>&, bool) {}
void Chat::addBullet(const Ref<Message>&) {}

}  // namespace game
