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
UIRecordInterface* showRecord();  // shown while the player records a voice message

// ---- red packets (hongbao): crystals in a chat message, of which everybody can grab a share
void showHongBaoDialog();
void showChat_HongBaoListDialog(const Ref<ChatRecordBean>& bean, const Ref<GetHongbaoResultResponse>& response);
void showChat_HongBaoShow(const Ref<ChatRecordBean>& bean, const List<Ref<RewardBean>>& rewardBean);

// ---- bullet comments
DanMuManager* showBulletScreen();
void showBulletSetDialog();

}  // namespace UIHelp

namespace NetSender {

// Fetches new lines of a channel; `channel` is one of `ChatRecordBean`. Does nothing within three seconds of the last
// fetch, unless `atOnce` is set.
void fetchNewLines(int channel, int subChannel, bool atOnce = false);
void fetchLastLines(int channel, int subChannel, int count);
// Fetches lines. Scripts call this directly; the game uses `fetchNewLines` and `fetchLastLines`. `type` is one of
// `GetChatRecRequest` and says by what the lines are chosen.
void sendGetChatRec(int channel, int subChannel, int type, int sum, int64_t from, int64_t to, bool popMessage,
                    bool scrollToEnd, bool isFoceSend);
void sendGetFamilyChatRecord(int familyId, int type, int sum, int64_t from, int64_t to);
void sendGetPrivateChatMessage(int friendId);  // -1 fetches the messages of all friends
void sendAddChatSession(int chatFriendId, bool force, callbackInt callInt);
// Downloads the voice clip with the name `content` and plays it.
void sendDownloadVoice(const std::string& content, callbackInt callInt);
void send_qiangHongBao(const Ref<ChatRecordBean>& bean, callbackInt callInt);  // qiang: grabs a share

}  // namespace NetSender

namespace Chat {

void loadRecords();                            // reads the chat's lines that are kept on this device
void markUnreadPartners();                     // marks whose private lines are still unread; needs the followed players
void clearMessages();                          // drops all lines and conversations in memory
void delChannel(int channel, int subChannel);  // drops the lines of a channel; -1 means all channels
Ptr<ChatInter> buttonOn(const Node* node);
void hideTicker(const Ptr<ChatInter>& button);  // stops showing new lines beside the chat button
void openPrivateChat(const Ref<UserInfoBean>& partner);
bool isDialogVisible();
int selectedChannel();     // the channel of the dialog's current tab
int fixedPublicChannel();  // the one that the dialog shows, or else the one that the player has chosen last
// Hides the lines of blocked players and shows those of unblocked ones. To be called after each change of the block
// list.
void followBlockList();
// Whether the player has blocked this writer, or the server's host has banned the writer.
bool hidesWordsOf(int userId);
void clearFamilyMsg();  // drops the lines of the family's channel that the chat dialog shows, if it exists
// Shows these bullet comments, which fly across the screen.
void startBullets(const List<Ref<Message>>& messages, bool isOwn);
void showBullets(bool shown);                 // shows or hides the layer of `DanMuManager`, if there is one
void addBullet(const Ref<Message>& message);  // adds a bullet comment to those that fly across the screen

}  // namespace Chat

// Records and plays spoken messages, with `RecordDrive`.
namespace Voice {

bool startRecord(callbackInt whenTimeIsUp);
bool stopRecord();
Array<byte> clipData();  // the sound of the last recording; null if there is none
int recordedSeconds();
void play(const Array<byte>& clip, callbackInt whenOver);  // refuses an empty clip, and then doesn't call `whenOver`

}  // namespace Voice

}  // namespace game
