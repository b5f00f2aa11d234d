// Requests for other players' profiles, and for changing the player's own.
#include "api/feedback.h"
#include "common/durations.h"
#include "common/logger.h"
#include "community/friends/friend_requests.h"
#include "defs/server_time.h"
#include "device/jni_handler.h"
#include "engine/scene/clock.h"
#include "model/beans/people/user.h"
#include "player/user_info_bean.h"
#include "protocol/friends.h"
#include "protocol/profile.h"
#include "protocol/restaurant.h"
#include "requests/at_logout.h"
#include "text/names/community.h"
#include "text/names/general.h"
#include "ui/core/ui_untils.h"

namespace game::NetSender {

// ---- profiles by id

void sendGetUserInfos(int userId, callbackUsers callObj) { sendGetUserInfos(List<int>{userId}, std::move(callObj)); }

void sendGetUserInfos(const List<int>& userIds, callbackUsers callObj) {
  const auto request = make<GetUserInfosRequest>();
  request->userIds = userIds;
  request->maxResult = -1;
  ask(request, [=](GetUserInfosResponse& reply) {
    callBack(callObj, reply.code == Response::SUCCESS ? reply.userInfos : nullptr);
  });
}

void sendGetDetailedUserInfo(int visitId, callbackObj callObj) {
  const auto request = make<GetDetailedUserInfoRequest>();
  request->visitId = visitId;
  ask(request, [=](GetDetailedUserInfoResponse& reply) {
    callBack(callObj, reply.code == Response::SUCCESS ? reply.info : nullptr);
  });
}

// ---- strangers

void sendGetUserByName(const std::string& searchName, callbackUsers callObj) {
  static constexpr int64_t pause = 3000;
  if (Clock::now() - lastSearchTime < pause) return UIHelp::showToast(textOf(GeneralText::tooFast));
  if (searchName.empty()) return callBack(callObj, nullptr);
  lastSearchTime = Clock::now();
  const auto request = make<GetUserByNameRequest>();
  request->nick = searchName;
  ask(request, [=](GetUserByNameResponse& reply) {
    if (!accepted(reply)) return callBack(callObj, nullptr);
    if (reply.users.empty())
      UIHelp::showToast(textOf(FriendText::nobodyFound));
    else
      callBack(callObj, reply.users);
  });
}

static const AtLogout forgetStrangers([] {
  nearbyUserGetted = searchingNearbyUsers = false;
  lastGetRecommendTime = 0;
});

static bool isPlace(const List<double>& place) { return place.size() >= 2 && place[0] != 0 && place[1] != 0; }

void sendGetNearbyUsers() {
  constexpr int wanted = 15;
  const UserExtraInfo& registered = *user->getUserData()->userExtraInfo;
  List<double> place = {registered.latitude, registered.lontitude};
  if (!isPlace(place)) place = JniHandler::getInstance()->getGISLocationBySystem();
  if (!isPlace(place) || nearbyUserGetted) return;
  nearbyUserGetted = true;
  Logger::Log("开始获取附近的好友");
  const auto request = make<GetNearbyUsersRequest>();
  request->latitude = place[0];
  request->lontitude = place[1];
  request->sum = wanted;
  ask(request, [](GetNearbyUsersResponse& reply) {
    if (reply.code != Response::SUCCESS) return Logger::Log("获取附近的好友失败");
    for (int i = 0; i < reply.userInfos.size(); ++i) reply.userInfos[i]->setDistance(reply.distances[i]);
    user->friends.setNearbyUsers(reply.userInfos);
  });
}

void sendGetRecommendUsers() {
  constexpr int64_t goodFor = kMinute;
  if (ServerTime::now() < lastGetRecommendTime + goodFor) return;
  lastGetRecommendTime = ServerTime::now();
  const auto request = make<GetRecommendUsersRequest>();
  request->excepts.add(user->getUserId());
  for (const Ref<UserInfoBean>& entry : user->friends.follow) request->excepts.add(entry->getUserId());
  ask(request, [](GetRecommendUsersResponse& reply) {
    if (reply.code == Response::SUCCESS) user->friends.setRecommandUsers(reply.bean);
  });
}

// ---- the player's own profile

// Requests the numbers of fans, visitors and followed players. The game's own lists can't tell them: fans are loaded
// page by page, and the server sends no notice when one leaves.
void requestOwnCounts(std::function<void()> counted) {
  sendGetDetailedUserInfo(user->getUserId(), [=](const Ref<Record>& found) {
    if (!found) return;
    const auto own = found.as<DetailedUserInfo>();
    UserData& me = *user->getUserData();
    me.fans_count = own->fansSum;
    me.visitor_count = own->visitorSum;
    user->gameData->setFollowCount(own->followSum);
    callBack(counted);
  });
}

void sendChangeSign(const std::string& sign, callbackInt callInt) {
  const auto request = make<ChangeSignRequest>();
  request->newSign = UIUntils::removeUiSymbolsEffect(sign, false);
  ask(request, [=](ChangeSignResponse& reply) {
    if (!accepted(reply)) return;
    user->getUserData()->signType = UserData::SIGN_TYPE_TEXT;
    user->setSign(request->newSign);
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendSetProfile(int gender, int age, const std::string& phone, const std::string& qq, const std::string& email,
                    const std::string& visible, callbackInt callInt) {
  const auto request = make<SetProfileRequest>();
  request->gender = gender;
  request->age = age;
  request->phoneNumber = phone;
  request->qq = qq;
  request->email = email;
  request->visible = visible;
  ask(request, [=](SetProfileResponse& reply) {
    if (!accepted(reply, {{Response::FAILED, textOf(GeneralText::notUpdated)}}))
      return callBack(callInt, Callback::FAILED);
    request->applyTo(*user->getUserData());
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendSetManager(const std::string& nickname, bool male, int hair, int color, int face, int dress) {
  const auto request = make<SetManagerRequest>();
  ManagerSettings& look = *request->settings;
  look.inited = true;
  look.hair = hair;
  look.color = color;
  look.face = face;
  look.dress = dress;
  request->nickname = nickname;
  request->gender = male ? UserData::MALE : UserData::FEMALE;
  ask(request, [=](SetManagerResponse& reply) {
    if (reply.code != Response::SUCCESS) return;
    UserData& me = *user->getUserData();
    user->gameData->managerSettings = request->settings;
    me.managerStr = request->settings->getSettingStr();
    me.gender = request->gender;
    me.setNickName(nickname);
  });
}

}  // namespace game::NetSender
