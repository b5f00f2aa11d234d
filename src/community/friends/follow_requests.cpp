// Requests about following, fans and the block list.
#include "api/chat.h"
#include "api/feedback.h"
#include "api/visits.h"
#include "common/logger.h"
#include "community/friends/friend_requests.h"
#include "engine/scene/clock.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/various.h"
#include "player/user_info_bean.h"
#include "protocol/friends.h"
#include "protocol/staff.h"
#include "protocol/visits.h"
#include "restaurant/scene/map_layer.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "text/names/general.h"
#include "text/names/staff.h"

namespace game::NetSender {

Ref<UserInfo> bestKnown(const Ref<UserInfo>& told) {
  const auto profile = user->friends.getUserInfoBean(told->userId);
  return profile ? profile->getUserInfo() : told;
}

// Requests a player's full profile. A visit and some lists only have a part of what the player's card shows.
static void requestFullProfile(int userId) {
  sendGetDetailedUserInfo(userId, [](const Ref<Record>& details) {
    if (details) user->friends.takeProfile(details.as<UserInfo>());
  });
}

// ---- following

// `followed` is called with the number of players whom the player now follows.
static void askToFollow(int userId, callbackInt callInt, std::function<void(int)> followed) {
  if (userId == user->getUserId()) return UIHelp::showToast(textOf(GeneralText::cantFollowOneself));
  const auto request = make<FollowRequest>();
  request->friendId = userId;
  ask(request, [=](FollowResponse& reply) {
    if (accepted(reply, {{Response::FAILED, textOf(GeneralText::linkFailed)},
                         {Response::ERROR_OUT_OF_LIMIT, textOf(FriendText::followsAreFull)}}))
      followed(reply.followCount);
    else
      callBack(callInt, Callback::FAILED);
  });
}

// The first page of fans lists all friends. The server sends no notice when a friend unfollows, so whoever is missing
// from that page is removed here.
static void renewFriends() {
  ask(make<AllFansRequest>(), [](AllFansResponse& reply) {
    if (reply.code != Response::SUCCESS) return;
    user->friends.addNewFans(reply.fansList);
    for (const Ref<UserInfoBean>& entry : user->friends.getFriendList())
      if (!anyWith(reply.fansList, [&](auto& fan) { return fan.userId == entry->getUserId(); }))
        user->friends.removeFans(entry->getUserId());
    user->getUserData()->fans_count = reply.fansCount;
  });
}

static void noteFollow(const Ref<UserInfo>& info, int followCount) {
  user->friends.addFollow(info);
  requestFullProfile(info->userId);
  if (user->friends.fans.size() < user->getUserData()->fans_count) renewFriends();
  UIHelp::showToast(textOf(FriendText::followed));
  user->gameData->setFollowCount(followCount);
}

void sendFollow(const Ref<UserBean>& visit, callbackInt callInt) {
  askToFollow(visit->getUserId(), callInt, [=](int followCount) {
    visit->friends.setMyFollow(true);
    noteFollow(bestKnown(visit->getUserData()->getUserInfo()), followCount);
    MapLayer* map = MapLayer::shown();
    if (map && BeanInstance::getInstance()->visitBean == visit) map->maopao();  // the visit may be over by now
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendFollow(const Ref<UserInfoBean>& userInfoBean, callbackInt callInt, const Ref<DetailedUserInfo>& detailsBean) {
  const int userId = detailsBean ? detailsBean->userId : userInfoBean->getUserId();
  const Ref<UserInfo> known = detailsBean ? Ref<UserInfo>(detailsBean) : userInfoBean->getUserInfo();
  askToFollow(userId, callInt, [=](int followCount) {
    noteFollow(known, followCount);
    callBack(callInt, Callback::SUCCESS);
  });
}

static void askToUnfollow(int userId, callbackInt callInt) {
  const auto request = make<CancelFollowRequest>();
  request->friendId = userId;
  ask(request, [=](CancelFollowResponse& reply) {
    if (reply.code == Response::FAILED) callBack(callInt, Callback::FAILED);
    if (reply.code != Response::SUCCESS) return;
    user->friends.removeFollow(userId);
    Visits::noteUnfollow();
    UIHelp::showToast(textOf(FriendText::unfollowed));
    user->gameData->setFollowCount(user->gameData->followCount - 1);
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendCancelFollow(const Ref<UserBean>& visit, callbackInt callInt) {
  askToUnfollow(visit->getUserId(), [=](int code) {
    visit->friends.checkIsMyFollow(user->friends.follow);
    callBack(callInt, code);
  });
}

void sendCancelFollow(const Ref<UserInfoBean>& userInfoBean, callbackInt callInt) {
  askToUnfollow(userInfoBean->getUserId(), std::move(callInt));
}

List<int> getMyFriendsList() {
  List<int> ids;
  for (const Ref<UserInfoBean>& entry : user->friends.getFriendList()) ids.add(entry->getUserId());
  return ids;
}

// ---- groups

void sendFriendGroup(const Ref<UserInfo>& player, int groupid, callbackInt callInt) {
  const auto request = make<X11621Request>();
  request->friendId = player->userId;
  request->fanGroup = groupid;
  ask(request, [=](X11621Response& reply) {
    if (reply.code != Response::SUCCESS) return callBack(callInt, Callback::FAILED);
    for (const Ref<UserInfoBean>& entry : user->friends.follow)
      if (entry->getUserId() == player->userId) entry->getUserInfo()->fanGroup = groupid;
    player->fanGroup = groupid;
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendFriendGroupName(int groupid, const std::string& groupname, callbackInt callInt) {
  const auto request = make<X11622Request>();
  request->fanGroup = groupid;
  request->name = groupname;
  ask(request, [=](X11622Response& reply) {
    if (reply.code != Response::SUCCESS) return callBack(callInt, Callback::FAILED);
    user->gameData->baseBlock->fanGroupName[groupid] = groupname;
    callBack(callInt, Callback::SUCCESS);
  });
}

// ---- lists

static bool listAccepted(const Response& reply, bool showNotify, const callbackInt& callInt) {
  if (reply.code != Response::FAILED) return reply.code == Response::SUCCESS;
  if (showNotify) UIHelp::showToast(textOf(GeneralText::listFailed));
  callBack(callInt, Callback::FAILED);
  return false;
}

void sendGetFollowList(bool showNotify, callbackInt callInt, callbackUsers callObj) {
  ask(make<AllFollowRequest>(), [=](AllFollowResponse& reply) {
    if (listAccepted(reply, showNotify, callInt)) callBack(callObj, reply.followList);
  });
}

void updateFollowStateList() {
  constexpr int64_t goodFor = 300'000;
  if (Clock::now() - updateFollowTime < goodFor) return;
  updateFollowTime = Clock::now();
  sendGetFollowList(false, {}, [](const UserInfoList& fresh) {
    for (const Ref<UserInfo>& info : fresh) user->friends.takeProfile(info);
  });
  renewFriends();
}

void noteRenamedFriend() {
  updateFollowTime = 0;
  updateFollowStateList();
}

void sendAllFans(bool showNotify, callbackInt callInt, callbackUsers callObj) {
  const auto request = make<AllFansRequest>();
  request->lastDataId = lastDataId;
  ask(request, [=](AllFansResponse& reply) {
    if (!listAccepted(reply, showNotify, callInt)) return;
    callBack(callObj, reply.fansList);
    lastDataId = reply.lastDataId;
    user->getUserData()->fans_count = reply.fansCount;
  });
}

void sendGetNewFollow() {
  ask(make<X11620Request>(), [](X11620Response& reply) {
    if (accepted(reply)) storeNewFans(reply.newFans);
  });
}

// Requests the number of fans instead of adding the new ones to it, because others may have left.
void storeNewFans(const Ref<UserIdListBean>& news) {
  requestOwnCounts({});
  if (!news || news->userDatas.empty()) return;
  user->friends.setNewFansRec(news->userDatas);
  sendGetUserInfos(news->userDatas, [](const UserInfoList& fans) { user->friends.addNewFans(fans); });
}

void sendGetRecentVisit(bool showNotify, callbackInt callInt, callbackObj callObj) {
  ask(make<GetRecentVisitRequest>(), [=](GetRecentVisitResponse& reply) {
    if (listAccepted(reply, showNotify, callInt)) callBack(callObj, reply.userList);
  });
}

void sendGetBorrowedStaff(int) {
  ask(make<GetBorrowedStaffRequest>(), [](GetBorrowedStaffResponse& reply) {
    if (reply.code != Response::SUCCESS) return UIHelp::showToast(textOf(WorkText::noLoansToBeHad));
    user->girls.initBorrowedStaff(reply.bean);
  });
}

// ---- the block list

static void askToBlock(int userId, std::function<void()> blocked) {
  const auto request = make<AddToBlockListRequest>();
  request->toUserId = userId;
  ask(request, [=](AddToBlockListResponse& reply) {
    if (reply.code != Response::SUCCESS) return;
    UIHelp::showToast(textOf(FriendText::done));
    user->friends.addBlockList(userId);
    blocked();
  });
}

// Removes an earlier entry first. With two entries for a player, unblocking would leave one.
static Ref<UserInfoBean> listAsBlocked(const Ref<UserInfo>& info) {
  const Ref<UserInfoBean> entry = user->friends.takeProfile(info);
  user->friends.removeBlockedUser({info->userId});
  user->friends.blockedUsers.add(entry);
  Chat::followBlockList();
  return entry;
}

void sendAddToBlockList(const Ref<UserInfo>& userInfo, callbackInt callInt, callbackObj callObj) {
  askToBlock(userInfo->userId, [=] {
    const Ref<UserInfoBean> entry = listAsBlocked(bestKnown(userInfo));
    requestFullProfile(userInfo->userId);
    callBack(callInt, Callback::SUCCESS);
    callBack(callObj, entry);
  });
}

void sendAddToBlockList(int userId, callbackInt callInt) {
  askToBlock(userId, [=] {
    sendGetUserInfos(userId, [](const UserInfoList& found) {
      if (!found.empty()) listAsBlocked(found.first());
    });
    Logger::Log(filled("将{0}加入黑名单", userId));
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendDeleteBlackList(const List<int>& friendId, callbackInt callInt) {
  const auto request = make<DeleteBlackListRequest>();
  request->friendIds = friendId;
  ask(request, [=](DeleteBlackListResponse& reply) {
    if (reply.code == Response::FAILED) callBack(callInt, Callback::FAILED);
    if (reply.code != Response::SUCCESS) return;
    for (const int id : request->friendIds) {
      user->friends.removeBlockList(id);
      user->friends.removeBlockedUser({id});  // it removes only one player per call, even from a list
    }
    Chat::followBlockList();
    UIHelp::showToast(textOf(FriendText::deleted));
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendReportUser(int friendUserId, const std::string& reason, callbackInt callInt) {
  const auto request = make<ReportUserRequest>();
  request->toUserId = friendUserId;
  request->reason = reason;
  ask(request, [=](ReportUserResponse& reply) {
    if (!accepted(reply)) return;
    UIHelp::showToast(textOf(FriendText::done));
    callBack(callInt, Callback::SUCCESS);
  });
}

}  // namespace game::NetSender
