// Another player in one of the lists: profile, picture, and relation to the player of this device.
#pragma once
#include <optional>

#include "model/beans/people/user_info.h"

namespace game {

struct Avatar;
struct ManagerSettings;
struct RewardBean;
struct UserBean;
struct UserStaff;

struct UserInfoBean : PomBaseBean {
  static constexpr int FRIEND_TYPE_NORMAL = 0;
  static constexpr int FRIEND_TYPE_FACEBOOK = 1;

  bool couldBorrowStaff = true;
  bool couldRequestWork = true;
  bool couldHandleStaff = true;
  bool couldHandleKitchen = true;
  Ref<UserStaff> favStaff;               // read it with `getFavUserStaff`
  Ref<ManagerSettings> managerSettings;  // read it with `initManagerSettings`
  int friendType = FRIEND_TYPE_NORMAL;

  // ---- profile
  void setUserInfo(const Ref<UserInfo>& info);  // also acquires the picture from the cache
  void clear();                                 // releases the picture
  Ref<UserInfo> getUserInfo() const { return userInfo; }
  Ref<Avatar> getAvatar() const { return avatar; }
  int getUserId() const { return userInfo ? userInfo->userId : 0; }
  int getGender() const { return userInfo->gender; }
  int getVipLevel() const;
  bool isFacebookLogin() const { return userInfo->social_type == "FB"; }  // for scripts
  Ref<ManagerSettings> initManagerSettings();                             // for scripts
  Ref<UserStaff> getFavUserStaff();  // only her looks and name are set; null if the profile shows no girl

  // ---- relation to the player of this device. Each result is kept until `resetStatus`.
  bool isFriend();  // both follow each other
  bool isMyFolloww();
  bool isMyFanss();
  void resetStatus() { isMyFriend = isMyFollow = isMyFans = std::nullopt; }

  // ---- what can be done in that player's restaurant
  // Whether there is a take-out counter at which nobody has worked for four hours.
  bool couldRequestWorkk() const;
  bool couldBorrowStafff() const { return couldBorrowStaff; }
  bool couldHandleStafff() const { return couldHandleStaff; }
  bool couldHandleKitchenn() const { return couldHandleKitchen; }

  void setCouldRequestWork(bool value) { couldRequestWork = value; }
  int getFriendType() const { return friendType; }
  void setFriendType(int value) { friendType = value; }
  List<Ref<RewardBean>> getWishes() const { return wishes; }
  void setWishes(const List<Ref<RewardBean>>& value) { wishes = value; }
  bool isNewUnlockedd() const { return isNewUnlocked; }
  void setNewUnlockedd(bool value) { isNewUnlocked = value; }
  bool isFacebookFriendd() const { return isFacebookFriend; }
  void setFacebookFriend(bool value) { isFacebookFriend = value; }
  bool isNewMsged() const { return isNewMsg; }
  void setIsNewMsg(bool value) { isNewMsg = value; }

 private:
  bool isAmong(const List<Ref<UserInfoBean>>& players) const;

  Ref<Avatar> avatar;
  Ref<UserInfo> userInfo;
  std::optional<bool> isMyFriend, isMyFollow, isMyFans;
  List<Ref<RewardBean>> wishes;
  bool isNewUnlocked = false;
  bool isFacebookFriend = false;
  bool isNewMsg = false;
};

// Call `PlayerFriends::takeProfile` instead: each player has a single profile, which all lists and screens share.
template <>
Ref<UserInfoBean> make<UserInfoBean>() = delete;

// Sets which kinds of help the buttons for this friend offer: all that the player hasn't used up.
void updateHelpButtons(const UserBean& user, const Ref<UserInfoBean>& profile);
// The same for all friends, when the player may help more than before.
void updateHelpButtonsOfFriends(const UserBean& user);

}  // namespace game
