#include "server/core/profiles.h"

#include "common/durations.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "model/beans/people/user_info.h"
#include "server/core/names.h"
#include "server/core/new_accounts.h"
#include "server/core/pushes.h"
#include "server/core/transaction.h"
#include "server/records/stored_profile.h"
#include "server/town/town.h"

namespace game::server {

static Key listOf(ProfileOrder order) { return {"by", int(order)}; }

// The lists that a profile is in. Strangers find each other by name and by latest login, so there new accounts
// (new_accounts.h) rank lower: nobody can fill these lists by making a hundred accounts.
static const Shared<StoredProfile> storedProfiles("profile", [](const StoredProfile& profile) -> Listings {
  using enum ProfileOrder;
  if (profile.nick_name == kDeletedName) return {};
  const Listing looks = {{"looks", looksOf(profile.nick_name)}};
  const Resident* resident = residentOf(profile.userId);
  if (resident && resident->role != Role::neighbour)
    return {looks, {{"name", profile.nick_name}}};  // the guide and showrooms aren't ranked
  const Listing name = {{"name", profile.nick_name}, profile.isKnown ? profile.exp2 : -1};
  if (!resident && !profile.last_login_time) return {looks, name};  // registered, but has never entered a restaurant
  return {looks,
          name,
          {listOf(experience), profile.exp2},
          {listOf(lastLogin), profile.last_login_time - (profile.isKnown ? 0 : kWeek)},
          {listOf(flowers), profile.flower_score},
          {listOf(likes), profile.like_sum},
          {listOf(socialScore), profile.social_score},
          {listOf(cafeScore), profile.cafe_score}};
});

void renewProfileLists() {
  constexpr int rules = 1;  // whoever changes the lists above, or looksOf(), raises this number
  if (firstTime({"profiles listed by rules", rules})) storedProfiles.rebuildLists();
}

static Steps<const Account&, UserInfo&>& profileSteps() {
  static Steps<const Account&, UserInfo&> steps;
  return steps;
}
Registered inProfile(Steps<const Account&, UserInfo&>::Step step) { return profileSteps().add(std::move(step)); }

// Returns the player's profile. It has nothing that the player logs in with or can be reached by outside the game.
static Ref<StoredProfile> described(const Account& account) {
  const UserData& user = account.user();
  const auto profile = make<StoredProfile>();
  static_cast<UserInfo&>(*profile) = *user.getUserInfo();
  profile->isKnown = hasPlayedEnough(account);
  profile->lan = user.lan;
  profile->flower_score = user.flower;
  profile->like_sum = user.like_sum;
  profile->dislike_sum = user.dislike_sum;
  profile->social_score = user.socialPt;
  profile->cafe_score = user.cafeScore;
  profile->visible = user.profile_visible;
  profile->last_modify_avatar_time = user.last_modify_avatar_time;
  profile->reg_time = account.note("registered");
  profile->last_login_time = user.last_login_time;
  profile->familyId = user.familyId;
  profile->familyName = user.familyName;
  profile->contribution = user.contribution;
  profile->showIncodeOn = account.data->showIncodeOn;
  profile->showFamilyOn = account.data->showFamilyOn;
  profileSteps().run(account, *profile);
  return profile;
}

static Steps<const Account&>& listSteps() {
  static Steps<const Account&> steps;
  return steps;
}

Registered withProfile(Steps<const Account&>::Step step) { return listSteps().add(std::move(step)); }

void renewProfile(const Account& account) {
  storedProfiles.put(account.id, described(account));
  listSteps().run(account);
}

void forgetProfile(int userId) { storedProfiles.remove(userId); }

// Renews the profiles of all accounts that the running request has fetched, because it may have changed them.
static const Shared<StoredProfile>& currentProfiles() {
  for (int id : Transaction::current().fetchedAccounts()) renewProfile(*player(id));
  return storedProfiles;
}

static Ref<UserInfo> shown(const StoredProfile& stored) {
  const auto profile = make<UserInfo>(stored);
  profile->online = isOnline(profile->userId);
  return profile;
}

static Profiles shown(const List<Ref<StoredProfile>>& stored) {
  Profiles profiles;
  for (const auto& profile : stored) profiles.add(shown(*profile));
  return profiles;
}

// A damaged profile is made again from the account.
Ref<UserInfo> profileOf(int userId) {
  if (currentProfiles().isDamaged(userId)) {
    const Account* described = playerIfReadable(userId);
    if (!described) return nullptr;
    renewProfile(*described);
  }
  const auto stored = storedProfiles.find(userId);
  return stored ? shown(*stored) : nullptr;
}

Profiles profilesOf(const List<int>& userIds) {
  Profiles profiles;
  for (int id : userIds)
    if (const auto profile = profileOf(id)) profiles.add(profile);
  return profiles;
}

Profiles profilesBy(ProfileOrder order, const Page& page) { return shown(currentProfiles().list(listOf(order), page)); }
int countAbove(ProfileOrder order, int64_t score) { return currentProfiles().count(listOf(order), score + 1); }
Profiles profilesNamed(const std::string& part, int most) {
  return shown(currentProfiles().search("name", part, most));
}

bool isNameOfAnother(const std::string& name, int userId) {
  return anyWith(currentProfiles().list({"looks", looksOf(name)}),
                 [=](auto& profile) { return profile.userId != userId; });
}

}  // namespace game::server
