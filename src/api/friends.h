// Lists of players, their profiles and message boards.
#pragma once
#include "api/callback.h"

namespace game {

class FriendGroupDialog;
class FriendHandleDialog;
class FriendInterface;
class FriendSelectDialog;
class FriendUserInfoDialog;
class InviteDialogInterface;
class LeaveDialogHandler;
class LeaveDialogInterface;
class Node;
class PellixPopupList;
class PlayerInfo;
class Texture;
struct DetailedUserInfo;
struct Message;
struct PomInvite;
struct UserBean;
struct UserIdListBean;
struct UserInfo;
struct UserInfoBean;
struct UserMessageBean;

namespace UIHelp {

// ---- lists
FriendInterface* showFriend();
FriendHandleDialog* showFriendHandleDialog(Node* transform, const Ref<UserInfoBean>& userInfoBean, int type);
FriendGroupDialog* showFriendGroupDialog(const Ref<UserInfo>& userInfoBean);
FriendSelectDialog* showFriendSelectDialog();
InviteDialogInterface* showInviteDialog();
void showFansTipDialog();

// ---- profiles
PlayerInfo* showPlayerInfo(int visitId);
PlayerInfo* showPlayerInfo(const Ref<UserInfoBean>& userInfo);
FriendUserInfoDialog* showFriendUserInfoDialog(const Ref<UserInfo>& userInfo);
void selectAvatar();  // for scripts

// ---- the message board
LeaveDialogInterface* showLevelWord(const Ref<UserMessageBean>& messageBean, bool isSelfWord);
LeaveDialogHandler* showLeaveDialogHandler(Node* trans, const Ref<Message>& message, callbackInt callInt);

}  // namespace UIHelp

namespace Friends {

void setVisitType(PlayerInfo* card, int type);     // `PlayerInfo::setVisitType`
void insertReply(const Ref<Message>& message);     // `LeaveDialogInterface`'s, if it is open
void setShowItemType(int tab);                     // of `FriendInterface`, if it is open
void closeAtOnce();                                // `FriendInterface`, if it is open
void askToReport(int userId);                      // whether, and then why
void showBlocked(const Ref<UserInfoBean>& entry);  // moves him to the block list of `FriendInterface`, if it is shown

// `UIHelp::showFriendSelectDialog` with the friends among `userList`. `callObj` gets the `UserInfoBean` that is picked.
void pickFriend(const List<Ref<UserInfoBean>>& userList, const List<Ref<UserInfoBean>>& exceptList,
                callbackObj callObj);

// The page of those we follow has two drop-down lists. Given one of them: the other; else none.
PellixPopupList* listBeside(const PellixPopupList* list);

}  // namespace Friends

namespace NetSender {

using callbackUsers = std::function<void(const List<Ref<UserInfo>>& users)>;  // the null list if they can't be had

// ---- profiles
void sendGetUserInfos(int userId, callbackUsers callObj);
void sendGetUserInfos(const List<int>& userIds, callbackUsers callObj);
void sendGetDetailedUserInfo(int visitId, callbackObj callObj);  // a `DetailedUserInfo`, or none
void sendGetSignBoard(int visitId, std::function<void(const Ref<Texture>&)> callObj);
std::string signBoardFileOf(int userId);  // the copy on this device
void sendReportUser(int friendUserId, const std::string& reason, callbackInt callInt = {});

// ---- the own one
void countOwnPeople(std::function<void()> counted);                 // his fans, his visitors, and whom he follows
void sendChangeSign(const std::string& sign, callbackInt callInt);  // it hears only of success
void sendSetProfile(int gender, int age, const std::string& phone, const std::string& qq, const std::string& email,
                    const std::string& visible, callbackInt callInt);
void sendSetManager(const std::string& nickname, bool male, int hair, int color, int face, int dress);  // for scripts

// ---- who follows whom
void sendFollow(const Ref<UserBean>& visit, callbackInt callInt);
// Of the two records one is enough.
void sendFollow(const Ref<UserInfoBean>& userInfoBean, callbackInt callInt, const Ref<DetailedUserInfo>& detailsBean);
void sendCancelFollow(const Ref<UserBean>& visit, callbackInt callInt);
void sendCancelFollow(const Ref<UserInfoBean>& userInfoBean, callbackInt callInt);
List<int> getMyFriendsList();
void sendGetFollowList(bool showNotify, callbackInt callInt, callbackUsers callObj);
void updateFollowStateList();
void sendAllFans(bool showNotify, callbackInt callInt, callbackUsers callObj);
inline int lastDataId = 0;  // where the next page of fans begins
void sendGetNewFollow();
void greetNewFans(const Ref<UserIdListBean>& news);  // the server names each fan once; perhaps nobody
void noteRenamedFriend();
void sendGetBorrowedStaff(int userId);  // the girls whom friends have lent the own player, whatever the id

// ---- the block list
void sendAddToBlockList(const Ref<UserInfo>& userInfo, callbackInt callInt, callbackObj callObj);  // gets his entry
void sendAddToBlockList(int userId, callbackInt callInt);
void sendDeleteBlackList(const List<int>& friendId, callbackInt callInt);

// ---- strangers
void sendGetRecommendUsers();
inline int64_t lastGetRecommendTime = 0;
inline bool nearbyUserGetted = false, searchingNearbyUsers = false;

// ---- invitations
void sendUsePromoCode(const std::string& code, callbackInt callInt);
void sendGetInviteList(bool showNotify, callbackInt callInt, callbackObj callObj);
void sendFriend_InvitList(std::function<void(const List<Ref<PomInvite>>&)> callObj);

}  // namespace NetSender

}  // namespace game
