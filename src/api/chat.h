// Chat, red packets and bullet comments.
#pragma once
#include "api/callback.h"

namespace game {

class ChatDialogInterface;
class ChatInter;
class DanMuManager;
class Node;
class UIRecordInterface;
struct ChatRecordBean;
struct GetHongbaoResultResponse;
struct Message;
struct RewardBean;
struct UserInfoBean;

namespace UIHelp {

// ---- chat
ChatDialogInterface* showChatDialog();
void showEmojiDialog(std::function<void(const std::string& key)> callObj);
void showChatRequestPieceDialog();
UIRecordInterface* showRecord();  // while a spoken message is recorded

// ---- red packets (hongbao)
void showHongBaoDialog();
void showChat_HongBaoListDialog(const Ref<ChatRecordBean>& bean, const Ref<GetHongbaoResultResponse>& response);
void showChat_HongBaoShow(const Ref<ChatRecordBean>& bean, const List<Ref<RewardBean>>& rewardBean);

// ---- bullet comments
DanMuManager* showBulletScreen();
void showBulletSetDialog();

}  // namespace UIHelp

namespace NetSender {

// `channel` is one of `ChatRecordBean`. Within three seconds of the last fetch, nothing is fetched unless `atOnce` is
// set.
void fetchNewLines(int channel, int subChannel, bool atOnce = false);
void fetchLastLines(int channel, int subChannel, int count);
// Does the same as both of these; scripts know this one. `type` is one of `GetChatRecRequest` and says by what the
// lines are chosen.
void sendGetChatRec(int channel, int subChannel, int type, int sum, int64_t from, int64_t to, bool popMessage,
                    bool scrollToEnd, bool isFoceSend);
void sendGetFamilyChatRecord(int familyId, int type, int sum, int64_t from, int64_t to);
void sendGetPrivateChatMessage(int friendId);  // -1 fetches those of all friends
void sendAddChatSession(int chatFriendId, bool force, callbackInt callInt);
// Also plays it; `content` is the name of the clip.
void sendDownloadVoice(const std::string& content, callbackInt callInt);
void send_qiangHongBao(const Ref<ChatRecordBean>& bean, callbackInt callInt);  // qiang: grabs a share

}  // namespace NetSender

namespace Chat {

void loadRecords();                            // `MessageManager::getInstance`
void clearMessages();                          // `MessageManager::clear`
void delChannel(int channel, int subChannel);  // `MessageManager::delChannel`; -1 means all channels
Ptr<ChatInter> buttonOn(const Node* node);
void hideTicker(const Ptr<ChatInter>& button);  // `ChatInter::setTweenGame`
void openPrivateChat(const Ref<UserInfoBean>& partner);
bool isDialogVisible();
int selectedChannel();                                              // the channel of the dialog's current tab
void clearFamilyMsg();                                              // only those in the dialog, if it exists
void startBullets(const List<Ref<Message>>& messages, bool isOwn);  // `showBulletScreen`, then `DanMuManager::init`
void showBullets(bool shown);                 // shows or hides the layer of `DanMuManager`, if there is one
void addBullet(const Ref<Message>& message);  // `DanMuManager::add`

}  // namespace Chat

// Records and plays spoken messages, with `RecordDrive`.
namespace Voice {

bool startRecord(callbackInt whenTimeIsUp);
bool stopRecord();
Array<byte> clipData();  // of the last recording; null if there is none
int recordedSeconds();
void play(const Array<byte>& clip, callbackInt whenOver);  // refuses an empty clip, and then doesn't call `whenOver`

}  // namespace Voice

}  // namespace game
