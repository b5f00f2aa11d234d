// Another player in one of our lists: his profile, his picture, and what he is to us.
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
  Ref<ManagerSettings> managerSettings;  // and this with `initManagerSettings`
  int friendType = FRIEND_TYPE_NORMAL;

  // ---- his profile
  void setUserInfo(const Ref<UserInfo>& info);  // takes his picture from the cache
  void clear();                                 // gives it back
  Ref<UserInfo> getUserInfo() const { return userInfo; }
  Ref<Avatar> getAvatar() const { return avatar; }
  int getUserId() const { return userInfo ? userInfo->userId : 0; }
  int getGender() const { return userInfo->gender; }
  int getVipLevel() const;
  bool isFacebookLogin() const { return userInfo->social_type == "FB"; }  // for scripts
  Ref<ManagerSettings> initManagerSettings();                             // for scripts
  Ref<UserStaff> getFavUserStaff();  // only her looks and name; none if he shows no girl

  // ---- what he is to the own player. Each answer is kept until `resetStatus`
  bool isFriend();  // each follows the other
  bool isMyFolloww();
  bool isMyFanss();
  void resetStatus() { isMyFriend = isMyFollow = isMyFans = std::nullopt; }

  // ---- what may be done in his restaurant
  bool couldRequestWorkk() const;  // he has a vending machine, and it has rested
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

// By a friend's buttons, as far as he hasn't used it up.
void offerHelp(const UserBean& user, const Ref<UserInfoBean>& profile);
void offerHelpAnew(const UserBean& user);  // by all his friends', as he may do more now

}  // namespace game
