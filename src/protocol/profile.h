// The player's profile, which others see (name, pictures, signature), and the player's settings.
#pragma once
#include "model/beans/people/staff.h"
#include "model/beans/people/user_extra_info.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct UserData;

// Sets the frame of the player's profile picture.
struct X11503Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x11503;
  int avatarFrameId = 0;
  X11503Request() { msgType = TYPE_NUMBER; }
};

struct X11503Response : Response {
  static constexpr int TYPE_NUMBER = 0x11503;
  X11503Response() { msgType = TYPE_NUMBER; }
};

struct UploadPictureRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPLOAD_PICTURE;
  Array<byte> data = {0};
  Ref<StaffSnapshotBean> bean = make<StaffSnapshotBean>();
  UploadPictureRequest() { msgType = TYPE_NUMBER; }
};

struct UploadPictureResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPLOAD_PICTURE;
};

// Changes or deletes a picture, as `action` says: `ACTION_UPDATE` or `ACTION_DELETE`.
struct ChangePictureRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHANGE_PICTURE;
  static constexpr int ACTION_UPDATE = 0;
  static constexpr int ACTION_DELETE = 1;
  Ref<StaffSnapshotBean> bean = make<StaffSnapshotBean>();
  int action = 0;
  ChangePictureRequest() { msgType = TYPE_NUMBER; }
};

struct ChangePictureResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHANGE_PICTURE;
};

// Changes the profile. `visible` has one character for each of gender, age, phone, QQ and e-mail: "1" if other players
// may see it, else "0".
struct SetProfileRequest : SettingRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SET_PROFILE;
  static constexpr int VISIBLE_ALL = 0;
  static constexpr int VISIBLE_FRIENDS = 1;
  static constexpr int VISIBLE_NONE = 2;
  int gender = 0;
  int age = 0;
  std::string phoneNumber;
  std::string qq;
  std::string email;
  std::string visible;
  SetProfileRequest() { msgType = TYPE_NUMBER; }
  void applyTo(UserData& profile) const;
};

struct SetProfileResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SET_PROFILE;
};

struct FillUserInfoRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_FILL_USERINFO;
  std::string nickName;
  int gender = 0;
  FillUserInfoRequest() { msgType = TYPE_NUMBER; }
};

struct FillUserInfoResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_FILL_USERINFO;
  static constexpr int NICKNAME_DUPLICATE = 100;
};

struct SetNickNameRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SET_NICKNAME;
  std::string newNickName;
  int gender = 0;
  int agreedPrice = -1;  // the crystals that the player has agreed to pay; 0 for a rename card; -1 = any
  SetNickNameRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the price paid for the new name. `currencyType` is 1 for coins, 2 for crystals.
struct SetNickNameResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_SET_NICKNAME;
  static constexpr int ERROR_NEED_MORE_CAT = 1;
  static constexpr int ERROR_ILLEGAL_WORDS = 2;
  int currencyType = 0;
  int price = 0;
};

// Chooses the picture in slot `location` as the player's profile picture.
struct ChangeAvatarRequest : SettingRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHANGE_AVATAR;
  int location = 0;
  ChangeAvatarRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

struct ChangeAvatarResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHANGE_AVATAR;
};

// Changes the signature: `type` 0 is a text, 1 a voice clip.
struct ChangeSignRequest : SettingRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHANGE_SIGN;
  int type = 0;
  std::string newSign;
  Array<byte> newVoiceSign = {0};
  ChangeSignRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

struct ChangeSignResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_CHANGE_SIGN;
};

// Fetches the picture in slot `position` of player `friendId`. `md5` is the checksum of the copy that the game has: the
// server doesn't send the same picture again.
struct GetAvatarRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_AVATAR;
  static constexpr int TYPE_USER = 0;
  static constexpr int TYPE_FAMILY = 1;
  int type = 0;
  int friendId = 0;
  int position = 0;
  int size = 0;
  std::string md5;
  bool isGif = false;
  GetAvatarRequest() { msgType = TYPE_NUMBER; }
};

struct GetAvatarResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_AVATAR;
  static constexpr int NO_NEW_AVATAR = 0;
  static constexpr int NO_AVATAR = 1;
  Array<byte> avatar = {0};
  bool isJpgButHaveGif = false;
};

// Uploads the picture for slot `location`.
struct UploadAvatarRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPLOAD_AVATAR;
  Array<byte> avatar = {0};
  int location = 0;
  bool isGif = false;
  UploadAvatarRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

struct UploadAvatarResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPLOAD_AVATAR;
  Array<byte> avatar = {0};
};

// Deletes the picture of slot `location`.
struct DeleteAvatarRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_DELETE_AVATAR;
  int location = 0;
  DeleteAvatarRequest() { msgType = TYPE_NUMBER; }
};

struct DeleteAvatarResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_DELETE_AVATAR;
};

// Fetches the sign board of player `visitId`. `md5` is the checksum of the copy that the game has: the server doesn't
// send the same picture again.
struct GetSignBoardRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_CAFE_NAME;
  int visitId = 0;
  std::string md5;
  GetSignBoardRequest() { msgType = TYPE_NUMBER; }
};

struct GetSignBoardResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_GET_CAFE_NAME;
  static constexpr int NO_NEW_SIGNBOARD = 0;
  Array<byte> data = {0};
};

// Stores the player's settings that are on or off.
struct UpdateSettingsRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPDATE_SETTINGS;
  bool danmuOn = false;
  bool pushAPOn = false;
  bool pushCookOn = false;
  bool pushExploreOn = false;
  bool pushSellOutOn = false;
  bool autoOfflineSellOn = false;
  bool dishToContainerOn = false;
  bool fireworksOn = false;
  bool showIncodeOn = false;
  bool showFamilyOn = false;
  UpdateSettingsRequest() { msgType = TYPE_NUMBER; }
};

// Copies the switches of `UpdateSettingsRequest` from the request to the player's record, or the other way round.
template <class From, class To>
void copySwitches(const From& from, To& to) {
  to.danmuOn = from.danmuOn;
  to.pushAPOn = from.pushAPOn;
  to.pushCookOn = from.pushCookOn;
  to.pushExploreOn = from.pushExploreOn;
  to.pushSellOutOn = from.pushSellOutOn;
  to.autoOfflineSellOn = from.autoOfflineSellOn;
  to.dishToContainerOn = from.dishToContainerOn;
  to.fireworksOn = from.fireworksOn;
  to.showIncodeOn = from.showIncodeOn;
  to.showFamilyOn = from.showFamilyOn;
}

struct UpdateSettingsResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPDATE_SETTINGS;
};

struct UpdateUserExtraInfoRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPDATE_EXTRA_INFO;
  Ref<UserExtraInfo> extraInfo = make<UserExtraInfo>();
  UpdateUserExtraInfoRequest() { msgType = TYPE_NUMBER; }
};

struct UpdateUserExtraInfoResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::USER_UPDATE_EXTRA_INFO;
};

}  // namespace game
