// What everybody may see of a player. A profile is renewed whenever the account is saved, so lists, searches and
// rankings needn't load any account. These functions return copies: the caller can fill in what depends on who looks.
#pragma once
#include "server/core/shared.h"
#include "server/core/steps.h"

namespace game {
struct UserInfo;
}

namespace game::server {

using Profiles = List<Ref<UserInfo>>;

Ref<UserInfo> profileOf(int userId);            // null if there is no such player
Profiles profilesOf(const List<int>& userIds);  // leaves out players who don't exist

// For `lastLogin`, new players (new_accounts.h) count as having logged in a week earlier.
enum class ProfileOrder { experience, lastLogin, flowers, likes, socialScore, cafeScore };
Profiles profilesBy(ProfileOrder order, const Page& page);
int countAbove(ProfileOrder order, int64_t score);  // number of players with a higher score
// Players with `part` in their names: first those with exactly this name, then the shortest names. New players come
// last.
Profiles profilesNamed(const std::string& part, int most);
// Whether another player has this name or one that looks like it.
bool isNameOfAnother(const std::string& name, int userId);

// Registers a step that fills in a feature's own fields of the profile. It must not change the account.
Registered inProfile(Steps<const Account&, UserInfo&>::Step step);

// Registers a step that updates a feature's own lists. It runs whenever the account is saved, whoever has changed it.
Registered withProfile(Steps<const Account&>::Step step);

// Called when the server starts. Lists all profiles anew after an update that lists them by other rules.
void renewProfileLists();
void renewProfile(const Account& account);  // called by the transaction when it saves the account
void forgetProfile(int userId);

}  // namespace game::server
