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

// ---- red packets ("hongbao")
void showHongBaoDialog();
void showChat_HongBaoListDialog(const Ref<ChatRecordBean>& bean, const Ref<GetHongbaoResultResponse>& response);
void showChat_HongBaoShow(const Ref<ChatRecordBean>& bean, const List<Ref<RewardBean>>& rewardBean);

// ---- bullet comments
DanMuManager* showBulletScreen();
void showBulletSetDialog();

}  // namespace UIHelp

namespace NetSender {

// `channel`: one of `ChatRecordBean`. Within three seconds of the last time it is fetched only `atOnce`.
void fetchNewLines(int channel, int subChannel, bool atOnce = false);
void fetchLastLines(int channel, int subChannel, int count);
// Both of these, as scripts know it; `type`: of `GetChatRecRequest`, by what the lines are chosen.
void sendGetChatRec(int channel, int subChannel, int type, int sum, int64_t from, int64_t to, bool popMessage,
                    bool scrollToEnd, bool isFoceSend);
void sendGetFamilyChatRecord(int familyId, int type, int sum, int64_t from, int64_t to);
void sendGetPrivateChatMessage(int friendId);  // -1: of all friends
void sendAddChatSession(int chatFriendId, bool force, callbackInt callInt);
void sendDownloadVoice(const std::string& content, callbackInt callInt);       // and plays it; `content` names the clip
void send_qiangHongBao(const Ref<ChatRecordBean>& bean, callbackInt callInt);  // "qiang": grabs a share

}  // namespace NetSender

namespace Chat {

void loadRecords();                            // `MessageManager::getInstance`
void clearMessages();                          // `MessageManager::clear`
void delChannel(int channel, int subChannel);  // `MessageManager`'s; -1: all of them
Ptr<ChatInter> buttonOn(const Node* node);
void hideTicker(const Ptr<ChatInter>& button);  // `ChatInter::setTweenGame`
void openPrivateChat(const Ref<UserInfoBean>& partner);
bool isDialogVisible();
int selectedChannel();                                              // that of the dialog's tab
void clearFamilyMsg();                                              // in the dialog, if there is one
void startBullets(const List<Ref<Message>>& messages, bool isOwn);  // `showBulletScreen`, then `DanMuManager::init`
void showBullets(bool shown);                                       // the layer of `DanMuManager`, if there is one
void addBullet(const Ref<Message>& message);                        // `DanMuManager::add`

}  // namespace Chat

// The microphone and the loudspeaker of spoken lines: `RecordDrive`.
namespace Voice {

bool startRecord(callbackInt whenTimeIsUp);
bool stopRecord();
Array<byte> clipData();  // of the last recording; null if there is none
int recordedSeconds();
void play(const Array<byte>& clip, callbackInt whenOver);  // an empty one is refused, and `whenOver` not called

}  // namespace Voice

}  // namespace game
