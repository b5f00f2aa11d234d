/*
 * Opens the friend, player and message-board screens through showUnwritten, and gives empty bodies
 * to the friend-list actions and to nearly all the user and follow requests. No list is fetched or
 * kept here, so callbacks are dropped without being run, except in sendGetDetailedUserInfo, which
 * answers with null.
 */
#include "api/friends.h"

#include "unbuilt/unwritten.h"

namespace game {

FriendInterface* UIHelp::showFriend() { return showUnwritten("Friend/Friend", "好友", "icon_friend"); }
FriendHandleDialog* UIHelp::showFriendHandleDialog(Node*, const Ref<UserInfoBean>&, int) {
  return showUnwritten("Friend/FriendHandleDialog", "好友", "icon_friend");
}
FriendGroupDialog* UIHelp::showFriendGroupDialog(const Ref<UserInfo>&) {
  return showUnwritten("Friend/FriendGroupDialog", "好友", "icon_friend");
}
FriendSelectDialog* UIHelp::showFriendSelectDialog() {
  return showUnwritten("Chat/FriendSelectDialog", "好友", "icon_friend");
}
InviteDialogInterface* UIHelp::showInviteDialog() {
  return showUnwritten("Friend/InviteDialog", "好友", "icon_friend");
}
void UIHelp::showFansTipDialog() {}
PlayerInfo* UIHelp::showPlayerInfo(int) { return showUnwritten("PlayerInfo", "好友", "icon_friend"); }
// Opens the same path as the overload that takes a number, so the two calls cannot be told apart
// by the screen they ask for.
PlayerInfo* UIHelp::showPlayerInfo(const Ref<UserInfoBean>&) {
  return showUnwritten("PlayerInfo", "好友", "icon_friend");
}
FriendUserInfoDialog* UIHelp::showFriendUserInfoDialog(const Ref<UserInfo>&) {
  return showUnwritten("Set/FriendUserInfoDialog", "好友", "icon_friend");
}
void UIHelp::selectAvatar() {}
// Has its own label, 留言板 (message board), and a pencil icon, where the other screens here use 好友
// (friends).
LeaveDialogInterface* UIHelp::showLevelWord(const Ref<UserMessageBean>&, bool) {
  return showUnwritten("Set/LeaveWord", "留言板", "icon_pencil");
}
LeaveDialogHandler* UIHelp::showLeaveDialogHandler(Node*, const Ref<Message>&, callbackInt) {
  return showUnwritten("Set/LeaveWordHandle", "好友", "icon_friend");
}
void Friends::setVisitType(PlayerInfo*, int) {}
void Friends::insertReply(const Ref<Message>&) {}
void Friends::setShowItemType(int) {}
void Friends::pickFriend(const List<Ref<UserInfoBean>>&, const List<Ref<UserInfoBean>>&, callbackObj) {}
void Friends::closeAtOnce() {}
// Null for any list passed in, so the result needs a test before it is used.
PellixPopupList* Friends::listBeside(const PellixPopupList*) { return nullptr; }

// Neither overload runs its callback, so work that must happen in any case belongs outside it.
void NetSender::sendGetUserInfos(int, callbackUsers) {}
void NetSender::sendGetUserInfos(const List<int>&, callbackUsers) {}
// Answers on the caller's own stack, before returning. callObj is called untested, so it must hold
// a function, and that function must cope with null.
void NetSender::sendGetDetailedUserInfo(int, callbackObj callObj) { callObj(nullptr); }
void NetSender::sendGetSignBoard(int, std::function<void(const Ref<Texture>&)>) {}
void NetSender::sendGetFollowList(bool, callbackInt, callbackUsers) {}
void NetSender::updateFollowStateList() {}
void NetSender::sendAllFans(bool, callbackInt, callbackUsers) {}
void NetSender::sendGetNewFollow() {}
void NetSender::sendGetRecommendUsers() {}
void NetSender::sendGetInviteList(bool, callbackInt, callbackObj) {}
void NetSender::sendFriend_InvitList(std::function<void(const List<Ref<PomInvite>>&)>) {}

}  // namespace game
