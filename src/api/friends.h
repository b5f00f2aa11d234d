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
struct Message;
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

// The page of those we follow has two drop-down lists. Given one of them: the other; else none.
PellixPopupList* listBeside(const PellixPopupList* list);

}  // namespace Friends

}  // namespace game
