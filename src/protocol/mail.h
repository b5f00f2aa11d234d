// Mail.
#pragma once
#include "defs/reward_bean.h"
#include "model/beans/messages/mail.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct StorageCostume;
struct StorageFurniture;
struct UserStaff;

// Sends a mail.
struct SendMailRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_MAIL;
  Ref<Mail> mail = make<Mail>();
  bool isBlocked = false;
  SendMailRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
  void blankVolatileFields() override {
    mail->time = mail->createTime = 0;
    mail->uuid.clear();
  }
};

// The reply contains the mail as the server has stored it (`response`), and the player's social points.
struct SendMailResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_MAIL;
  static constexpr int ERROR_OTHER_REQUESTING_OR_WORKING = 1;
  int socialPt = 0;
  Ref<Mail> response = make<Mail>();
};

// Fetches all mails except for those that the game already has.
struct AllMailRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_ALLMAIL;
  List<std::string> excepts;
  AllMailRequest() { msgType = TYPE_NUMBER; }
};

struct AllMailResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_ALLMAIL;
  List<Ref<Mail>> mails;
  Array<int> status = {0};
  int flowers = 0;
};

// Sets the status of the mail `uuid`. `type` is the kind of mail.
struct UpdateMailStatusRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_UPDATE_MAIL_STATUS;
  std::string uuid;
  int status = 0;
  int type = 0;
  UpdateMailStatusRequest() { msgType = TYPE_NUMBER; }
};

struct UpdateMailStatusResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_UPDATE_MAIL_STATUS;
  static constexpr int STATUS_ALREADY_CHANGED = 0;
  static constexpr int STATUS_MAIL_NOT_EXIST = 1;
  static constexpr int STATUS_REQUEST_CANCELLED = 2;
  static constexpr int STATUS_REQUEST_FAILED = 3;
  int socialPt = 0;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
  int workId = 0;
};

// Marks the listed mails as read.
struct ReadMailRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_READ_MAILS;
  List<std::string> uuids;
  ReadMailRequest() { msgType = TYPE_NUMBER; }
};

struct ReadMailResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_READ_MAILS;
};

// Claims the attachments of mail `uuid`.
struct GetMailRewardRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_MAIL_REWARD;
  std::string uuid;
  int status = 0;
  GetMailRewardRequest() { msgType = TYPE_NUMBER; }
};

struct GetMailRewardResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_MAIL_REWARD;
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;
  static constexpr int STATUS_ALREADY_CHANGED = 10;
  static constexpr int STATUS_MAIL_NOT_EXIST = 11;
  static constexpr int STATUS_REQUEST_CANCELLED = 12;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
};

// Gives items to a friend, perhaps in answer to a mail.
struct SendGiftToFriendRequest : FormRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_GIFT_TO_FRIEND;
  List<Ref<RewardBean>> beans;
  int friendUserId = 0;
  std::string content;
  Array<byte> voiceMsg = {0};
  bool containsVoiceMsg = false;
  std::string mailUUID;
  SendGiftToFriendRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

struct SendGiftToFriendResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_GIFT_TO_FRIEND;
  List<Ref<RewardBean>> rewards;
};

// Claims the attachments of all listed mails.
struct BatchGetMailRewardRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_BATCH_MAIL_REWARD;
  List<std::string> uuids;
  BatchGetMailRewardRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the attachments. The game then deletes the mails in `deleteMailIds`.
struct BatchGetMailRewardResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_BATCH_MAIL_REWARD;
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;
  static constexpr int STATUS_ALREADY_CHANGED = 10;
  static constexpr int STATUS_MAIL_NOT_EXIST = 11;
  static constexpr int STATUS_REQUEST_CANCELLED = 12;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
  List<std::string> deleteMailIds;
  BatchGetMailRewardResponse() { msgType = TYPE_NUMBER; }
};

// Sets the status of several mails. `allStatus` has their new status in the same order.
struct BatchUpdateMailStatusRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_BATCH_UPDATE_MAIL_STATUS;
  List<std::string> uuids;
  List<int> allStatus;
  BatchUpdateMailStatusRequest() { msgType = TYPE_NUMBER; }
};

struct BatchUpdateMailStatusResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_BATCH_UPDATE_MAIL_STATUS;
  static constexpr int STATUS_ALREADY_CHANGED = 0;
  static constexpr int STATUS_MAIL_NOT_EXIST = 1;
  static constexpr int STATUS_REQUEST_CANCELLED = 2;
  static constexpr int STATUS_REQUEST_FAILED = 3;
  int socialPt = 0;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
  int workId = 0;
  List<std::string> refusedUuids;  // requests that the player can't answer any more
};

}  // namespace game
