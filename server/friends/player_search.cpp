// Finding other players: by id, by name, nearby, and by the server's recommendation.
#include <cmath>

#include "defs/rules/friends.h"
#include "engine/values/texts.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "protocol/friends.h"
#include "server/friends/friends.h"
#include "server/records/last_location.h"
#include "server/service/service.h"
#include "server/settings.h"
#include "text/lan.h"

namespace game::server {

static constexpr int kPlayersShown = 15;

// ---- what players see of others

// The time shown as a neighbour's latest login. Each neighbour opens at a different hour.
static int64_t lastOpeningOf(int neighbourId) {
  const int64_t opening = startOfDay(today()) + (neighbourId * 7 % 24) * kHour;
  return opening > Clock::now() ? opening - kDay : opening;
}

static void showTo(const Account& viewer, UserInfo& profile) {
  if (profile.userId == viewer.id) return;
  profile.reg_time = 0;
  if (!isPublished(profile.visible, ProfileDetail::gender)) profile.gender = UserData::BOTH;
  if (!profile.showFamilyOn) {
    profile.familyId = profile.contribution = 0;
    profile.familyName = "";
  }
  if (residentOf(profile.userId)) profile.last_login_time = lastOpeningOf(profile.userId);
  if (const Ref<Follow> one = followOf(viewer.id, profile.userId)) {
    profile.fanGroup = one->group;
    profile.friendship = one->intimacy;
  }
}

Profiles asSeenBy(const Account& viewer, const Profiles& profiles) {
  for (const Ref<UserInfo>& profile : profiles) showTo(viewer, *profile);
  return profiles;
}

// Adds only what the player has entered in the profile and made public there.
static void addContacts(const UserData& user, UserInfo& profile) {
  using enum ProfileDetail;
  if (user.profile_visible.empty()) return;
  if (isPublished(user.profile_visible, age)) profile.age = user.age;
  if (isPublished(user.profile_visible, phone)) profile.phoneNumber = user.phone_no;
  if (isPublished(user.profile_visible, qq)) profile.qq = user.qq;
  if (isPublished(user.profile_visible, email)) profile.email = user.email;
}

static void showOnePlayer(Account& account, GetDetailedUserInfoRequest& request, GetDetailedUserInfoResponse& reply) {
  const Account& other = need(player(request.visitId), "找不到这位店长。");
  static_cast<UserInfo&>(*reply.info) = *profileOf(other.id);
  showTo(account, *reply.info);
  if (!hasBlocked(other, account.id)) addContacts(other.user(), *reply.info);
}

static void showPlayers(Account& account, GetUserInfosRequest& request, GetUserInfosResponse& reply) {
  constexpr int most = 300;
  need(request.userIds.size() <= most);
  reply.userInfos = asSeenBy(account, profilesOf(request.userIds));
}

// ---- finding them

static void searchByName(Account& account, GetUserByNameRequest& request, GetUserByNameResponse& reply) {
  constexpr int most = 30, inARow = 3;
  const std::string part = trimmed(request.nick);  // a phone's keyboard adds a blank after each word
  need(!part.empty() && length16(part) <= kLongestTypedLine,
       filled("请输入店长的名字，最多{0}个字。", kLongestTypedLine));
  limitRate(account, "searches", 2 * kSecond, inARow);
  reply.users =
      asSeenBy(account, rowsWith(profilesNamed(part, most), [&](auto& found) {
                 return found.userId != account.id && livesLikeAPlayer(found.userId) && !isBanned(found.userId);
               }));
}

static bool mayMeet(const Account& account, int userId) {
  return userId != account.id && !follows(account, userId) && !followOf(userId, account.id) &&
         !hasBlocked(account, userId) && !isBanned(userId);
}

// Players who logged in last come first, but a third of the places is for the town.
static void recommend(Account& account, GetRecommendUsersRequest& request, GetRecommendUsersResponse& reply) {
  constexpr int considered = 100, mostPlayers = kPlayersShown * 2 / 3;
  List<int> ids;
  const auto consider = [&](int id, int most) {
    if (ids.size() < most && mayMeet(account, id) && !request.excepts.contains(id)) ids.add(id);
  };
  for (const Ref<UserInfo>& profile : profilesBy(ProfileOrder::lastLogin, {.most = considered}))
    if (!residentOf(profile->userId)) consider(profile->userId, mostPlayers);
  for (const int id : neighbourIds()) consider(id, kPlayersShown);
  reply.bean = asSeenBy(account, profilesOf(ids));
}

static int64_t rankOfLatitude(double degrees) { return std::llround(degrees * 1e4); }
static const Shared<LastLocation> lastLocations("whereabouts", [](const LastLocation& place) -> Listings {
  return {{"by latitude", rankOfLatitude(place.latitude)}};
});

// Rounds to about a kilometre. Otherwise somebody could find a player's home by asking from three places.
static double roughly(double degrees) { return std::round(degrees * 100) / 100; }

static void findNearby(Account& account, GetNearbyUsersRequest& request, GetNearbyUsersResponse& reply) {
  constexpr int eachWay = 100, metresFromDoorToDoor = 130;
  need(std::abs(request.latitude) <= 90 && std::abs(request.lontitude) <= 180);
  LastLocation& here = lastLocations.findOrAdd(account.id);
  here.userId = account.id;
  here.latitude = roughly(request.latitude);
  here.longitude = roughly(request.lontitude);

  const int64_t rank = rankOfLatitude(here.latitude);
  auto places = lastLocations.list("by latitude", {.most = eachWay, .lowestFirst = true, .from = rank});
  places.addAll(lastLocations.list("by latitude", {.most = eachWay, .to = rank - 1}));
  std::multimap<int, int> byMetres;
  for (const auto& place : places)
    byMetres.emplace(
        int(1000 * Tool::distanceOnEarth(here.latitude, here.longitude, place->latitude, place->longitude)),
        place->userId);
  int metres = 0;  // the town is near wherever the player lives
  for (const int id : neighbourIds()) {
    metres += metresFromDoorToDoor;
    byMetres.emplace(metres, id);
  }

  for (const auto& [distance, id] : byMetres) {
    if (reply.userInfos.size() >= std::min(request.sum, kPlayersShown)) break;
    if (!mayMeet(account, id)) continue;
    reply.userInfos.add(profileOf(id));
    reply.distances.add(distance);
  }
  asSeenBy(account, reply.userInfos);
}

static const Answers strangers = {
    serve(showOnePlayer), serve(showPlayers),
    serve(searchByName),  serve(recommend),
    serve(findNearby),    when(Moment::deleted, [](Account& account) { lastLocations.remove(account.id); })};

}  // namespace game::server
