// Chat: messages, channels, private conversations, red packets.
#pragma once
#include "defs/reward_bean.h"
#include "model/beans/messages/chat.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct PomItem;
struct UserInfo;

// Posts a message in the chat.
struct AddChatRecRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_ADD_CHAT_REC;
  Ref<ChatRecordBean> bean = make<ChatRecordBean>();
  AddChatRecRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the `id` and `voiceName` that the server has given the new message.
struct AddChatRecResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_ADD_CHAT_REC;
  static constexpr int ERROR_NO_VOICE = 101;
  static constexpr int ERROR_CANT_SEND_SYSTEM_MSG = 102;
  int id = 0;
  int type = 0;
  std::string voiceName;
};

// Fetches messages of a channel. `requestType` says how they are chosen: by number, time or id.
struct GetChatRecRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_CHAT_REC;
  static constexpr int TYPE_SUM = 0;
  static constexpr int TYPE_TIME = 1;
  static constexpr int TYPE_ID = 2;
  int requestType = 0;
  int channel = 0;
  int subChannel = 0;
  int familyId = 0;
  int sum = 0;
  int64_t from = 0;
  int64_t to = 0;
  int dcid = 0;
  int ccid = 0;
  GetChatRecRequest() { msgType = TYPE_NUMBER; }
};

struct GetChatRecResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_CHAT_REC;
  List<Ref<ChatRecordBean>> beans;
};

// Downloads a voice clip.
struct DownloadVoiceChatRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_DOWNLOAD_VOICE_CHAT;
  std::string path;
  DownloadVoiceChatRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the bytes of the voice clip.
struct DownloadVoiceChatResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_DOWNLOAD_VOICE_CHAT;
  Array<byte> data = {0};
};

// Opens a private chat session with player `chatUserId`.
struct AddChatSessionRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_ADD_CHAT_SESSION;
  int chatUserId = 0;
  int64_t lastChatTime = 0;
  AddChatSessionRequest() { msgType = TYPE_NUMBER; }
};

struct AddChatSessionResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_ADD_CHAT_SESSION;
  Ref<ChatSessionBean> session = make<ChatSessionBean>();
};

// Fetches private messages from player `fromUserId` (or from the listed players) newer than `lastMessageTime`.
struct GetPrivateChatMessageRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_PRIVATE_CHAT_MSG;
  int fromUserId = 0;
  int64_t lastMessageTime = 0;
  List<int> friends;
  GetPrivateChatMessageRequest() { msgType = TYPE_NUMBER; }
};

struct GetPrivateChatMessageResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_PRIVATE_CHAT_MSG;
  bool privateChat = false;
  bool msgBySql = false;
  List<int> fromUsers;
  List<Ref<ChatRecordBean>> beans;
};

// Grabs a share of the red packet `id` posted in a chat record.
struct QiangHongbaoRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_QIANGHONGBAO;
  int id = 0;
  QiangHongbaoRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the player's share of the red packet.
struct QiangHongbaoResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_QIANGHONGBAO;
  static constexpr int ERROR_ALREADY_GET = 1;
  List<Ref<RewardBean>> bean;
};

// Asks who got what from red packet `hbId`.
struct GetHongbaoResultRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_HONGBAO_RESULT;
  int hbId = 0;
  GetHongbaoResultRequest() { msgType = TYPE_NUMBER; }
};

struct GetHongbaoResultResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_HONGBAO_RESULT;
  List<Ref<HongbaoRecBean>> rec;
  List<Ref<UserInfo>> infos;
};

// Deletes the private chat session with player `chatUserId`.
struct DeleteChatSessionRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_DELETE_CHAT_SESSION;
  int chatUserId = 0;
  DeleteChatSessionRequest() { msgType = TYPE_NUMBER; }
};

struct DeleteChatSessionResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_DELETE_CHAT_SESSION;
};

// Creates a player chat channel, with or without a password.
struct X11610Request : Request {
  static constexpr int TYPE_NUMBER = 0x11610;
  std::string channelName;
  std::string channelPwd;
  X11610Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the id of the new channel.
struct X11610Response : Response {
  static constexpr int TYPE_NUMBER = 0x11610;
  static constexpr int ERROR_TOO_MANY = 11610100;
  int channelId = 0;
  X11610Response() { msgType = TYPE_NUMBER; }
};

// Looks a channel up by its id.
struct X11611Request : Request {
  static constexpr int TYPE_NUMBER = 0x11611;
  int channelId = 0;
  X11611Request() { msgType = TYPE_NUMBER; }
};

struct X11611Response : Response {
  static constexpr int TYPE_NUMBER = 0x11611;
  static constexpr int ERROR_NO_CHANNEL = 11611100;
  static constexpr int ERROR_TOO_MANY = 11611101;
  std::string channelName;
  bool hasPwd = false;
  X11611Response() { msgType = TYPE_NUMBER; }
};

// Joins a channel.
struct X11612Request : Request {
  static constexpr int TYPE_NUMBER = 0x11612;
  int channelId = 0;
  std::string channelPwd;
  X11612Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the channel that the player has joined. The game adds it to the player's list.
struct X11612Response : Response {
  static constexpr int TYPE_NUMBER = 0x11612;
  static constexpr int ERROR_NO_CHANNEL = 11612100;
  static constexpr int ERROR_WRONG_PASSWORD = 11612101;
  static constexpr int ERROR_TOO_MANY = 11612102;
  Ref<PomPublicChannel> channel;
  X11612Response() { msgType = TYPE_NUMBER; }
};

// Removes a channel from the player's list.
struct X11613Request : Request {
  static constexpr int TYPE_NUMBER = 0x11613;
  int channelId = 0;
  X11613Request() { msgType = TYPE_NUMBER; }
};

struct X11613Response : Response {
  static constexpr int TYPE_NUMBER = 0x11613;
  X11613Response() { msgType = TYPE_NUMBER; }
};

// Chooses one of the game's public channels for the player.
struct X11614Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x11614;
  int channelId = 0;
  X11614Request() { msgType = TYPE_NUMBER; }
};

struct X11614Response : Response {
  static constexpr int TYPE_NUMBER = 0x11614;
  static constexpr int ERROR_NO_CHANNEL = 11614100;
  X11614Response() { msgType = TYPE_NUMBER; }
};

// Gives a red-packet item to another player.
struct X11506Request : Request {
  static constexpr int TYPE_NUMBER = 0x11506;
  Ref<PomItem> item;
  int targetUserId = 0;
  X11506Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the items that the player has given away, and the rewards for this.
struct X11506Response : Response {
  static constexpr int TYPE_NUMBER = 0x11506;
  static constexpr int ERROR_100 = 11506100;  // the item cannot be traded
  // The item is a red packet with words, of which the player has only this one. It can't be traded.
  static constexpr int ERROR_101 = 11506101;
  static constexpr int ERROR_102 = 11506102;  // trading isn't allowed at this time
  List<Ref<PomItem>> costItems;
  List<Ref<RewardBean>> rewards;
  X11506Response() { msgType = TYPE_NUMBER; }
};

}  // namespace game
