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

// Sets the list from which the card was opened; a visit goes on to the next player in it.
void setVisitType(PlayerInfo* card, int type);
void insertReply(const Ref<Message>& message);  // adds a reply to the open message board
void setShowItemType(int tab);                  // shows this tab of the open friends' screen
void closeAtOnce();                             // closes the friends' screen at once, if it is open
void askToReport(int userId);                   // asks whether to report the player, and then why

// Lets the player pick one of the friends in `userList`. `callObj` gets the friend's `UserInfoBean`.
void pickFriend(const List<Ref<UserInfoBean>>& userList, const List<Ref<UserInfoBean>>& exceptList,
                callbackObj callObj);

// Returns the other one of the two drop-down lists above the followed players; null if `list` is neither.
PellixPopupList* otherDropDown(const PellixPopupList* list);

}  // namespace Friends

namespace NetSender {

using callbackUsers = std::function<void(const List<Ref<UserInfo>>& users)>;  // null if the request failed

// ---- profiles
void sendGetUserInfos(int userId, callbackUsers callObj);
void sendGetUserInfos(const List<int>& userIds, callbackUsers callObj);
void sendGetDetailedUserInfo(int visitId, callbackObj callObj);  // `callObj` gets a `DetailedUserInfo`, or null
void sendGetSignBoard(int visitId, std::function<void(const Ref<Texture>&)> callObj);
std::string signBoardFileOf(int userId);  // the path of the sign board's copy on this device
void sendReportUser(int friendUserId, const std::string& reason, callbackInt callInt = {});

// ---- the player's own profile
// Counts the player's fans, visitors and followed players.
void requestOwnCounts(std::function<void()> counted);
void sendChangeSign(const std::string& sign, callbackInt callInt);  // `callInt` is only called on success
void sendSetProfile(int gender, int age, const std::string& phone, const std::string& qq, const std::string& email,
                    const std::string& visible, callbackInt callInt);
void sendSetManager(const std::string& nickname, bool male, int hair, int color, int face, int dress);  // for scripts

// ---- who follows whom
void sendFollow(const Ref<UserBean>& visit, callbackInt callInt);
// One of the two records is enough; the other can be null.
void sendFollow(const Ref<UserInfoBean>& userInfoBean, callbackInt callInt, const Ref<DetailedUserInfo>& detailsBean);
void sendCancelFollow(const Ref<UserBean>& visit, callbackInt callInt);
void sendCancelFollow(const Ref<UserInfoBean>& userInfoBean, callbackInt callInt);
List<int> getMyFriendsList();
void sendGetFollowList(bool showNotify, callbackInt callInt, callbackUsers callObj);
void updateFollowStateList();
void sendAllFans(bool showNotify, callbackInt callInt, callbackUsers callObj);
inline int lastDataId = 0;  // the id at which the next page of fans begins
void sendGetNewFollow();
// Counts fans, and marks those in `news` as new. The server names each new fan only once. `news` may be null.
void storeNewFans(const Ref<UserIdListBean>& news);
void noteRenamedFriend();
// Fetches the girls whom friends have lent to the player. `userId` has no effect.
void sendGetBorrowedStaff(int userId);

// ---- the block list
// `callObj` gets the entry of the blocked player.
void sendAddToBlockList(const Ref<UserInfo>& userInfo, callbackInt callInt, callbackObj callObj);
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
