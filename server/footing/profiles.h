// What anybody may see of a player. It is renewed whenever his account is saved, so that lists, searches and rankings
// load no accounts. What these functions give are copies: fill in what depends on who looks.
#pragma once
#include "server/footing/shared.h"
#include "server/footing/steps.h"

namespace game {
struct UserInfo;
}

namespace game::server {

using Profiles = List<Ref<UserInfo>>;

Ref<UserInfo> profileOf(int userId);            // none if there is no such player
Profiles profilesOf(const List<int>& userIds);  // without those who don't exist

// Who is new (standing.h) counts as having logged in a week earlier.
enum class ProfileOrder { experience, lastLogin, flowers, likes, socialScore, cafeScore };
Profiles profilesBy(ProfileOrder order, const Page& page);
int countAbove(ProfileOrder order, int64_t score);          // how many have more
Profiles profilesNamed(const std::string& part, int most);  // this very name, then the closest; who is new comes last
bool isNameOfAnother(const std::string& name, int userId);  // than this player, or looks like it

// A feature's own fields of the profile. The step only reads.
Served inProfile(Steps<const Account&, UserInfo&>::Step step);

// For a feature's own lists, which must follow the account whoever changes it.
Served withProfile(Steps<const Account&>::Step step);

void renewProfile(const Account& account);  // the transaction's own
void forgetProfile(int userId);

}  // namespace game::server
