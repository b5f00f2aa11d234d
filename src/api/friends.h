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
struct Message;
struct PomInvite;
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
void selectAvatar();

// ---- the message board
LeaveDialogInterface* showLevelWord(const Ref<UserMessageBean>& messageBean, bool isSelfWord);
LeaveDialogHandler* showLeaveDialogHandler(Node* trans, const Ref<Message>& message, callbackInt callInt);

}  // namespace UIHelp

namespace Friends {

void setVisitType(PlayerInfo* card, int type);  // `PlayerInfo::setVisitType`
void insertReply(const Ref<Message>& message);  // `LeaveDialogInterface`'s, if it is open
void setShowItemType(int tab);                  // of `FriendInterface`, if it is open
void pickFriend(const List<Ref<UserInfoBean>>& userList, const List<Ref<UserInfoBean>>& exceptList,
                callbackObj callObj);
void closeAtOnce();  // `FriendInterface`, if it is open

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

// ---- who follows whom
void sendGetFollowList(bool showNotify, callbackInt callInt, callbackUsers callObj);
void updateFollowStateList();
void sendAllFans(bool showNotify, callbackInt callInt, callbackUsers callObj);
inline int lastDataId = 0;  // where the next page of fans begins
void sendGetNewFollow();

// ---- strangers
void sendGetRecommendUsers();
inline int64_t lastGetRecommendTime = 0;
inline bool nearbyUserGetted = false, searchingNearbyUsers = false;

// ---- invitations
void sendGetInviteList(bool showNotify, callbackInt callInt, callbackObj callObj);
void sendFriend_InvitList(std::function<void(const List<Ref<PomInvite>>&)> callObj);

}  // namespace NetSender

}  // namespace game
