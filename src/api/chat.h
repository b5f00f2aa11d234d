// Chat, red packets and bullet comments.
#pragma once
#include "engine/core/core.h"

namespace game {

class ChatDialogInterface;
class DanMuManager;
class UIRecordInterface;
struct ChatRecordBean;
struct GetHongbaoResultResponse;
struct RewardBean;

namespace UIHelp {

// ---- chat
ChatDialogInterface* showChatDialog();
void showEmojiDialog(std::function<void(const std::string& key)> callObj);
void showChatRequestPieceDialog();
UIRecordInterface* showRecord();  // while a spoken message is recorded

// ---- red packets ("hongbao")
void showHongBaoDialog();
void showChat_HongBaoListDialog(const Ref<ChatRecordBean>& bean, const Ref<GetHongbaoResultResponse>& response);
void showChat_HongBaoShow(const Ref<ChatRecordBean>& bean, const List<Ref<RewardBean>>& rewardBean);

// ---- bullet comments
DanMuManager* showBulletScreen();
void showBulletSetDialog();

}  // namespace UIHelp

namespace Chat {

void clearMessages();  // `MessageManager::clear`

}  // namespace Chat

}  // namespace game
