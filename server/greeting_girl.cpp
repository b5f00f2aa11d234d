// The girl who greets a player at the login.
#include "model/beans/people/user_info.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/various.h"
#include "protocol/account.h"
#include "protocol/staff.h"
#include "server/answers.h"
#include "server/core/profiles.h"
#include "text/lan.h"

namespace game::server {

static void chooseReceptionist(Account& account, X10340Request& request, X10340Response&) {
  account.data->baseBlock->favStaffUid = needGirl(account, request.staffUid).uid;
}

// The girl whom the player has chosen, or the player's first girl if none is chosen or the chosen one has left.
static Ref<UserStaff> receptionistOf(const GameData& data) {
  const Ref<UserStaff> chosen = data.getStaff(data.baseBlock->favStaffUid);
  return chosen || data.staffList.empty() ? chosen : data.staffList.first();
}

static void findReceptionist(Account& account, X10102Response&) {
  if (const Ref<UserStaff> girl = receptionistOf(*account.data)) account.data->baseBlock->favStaffUid = girl->uid;
}

// Describes the girl for `UserInfoBean::getFavUserStaff`. Strangers see her among their guests in place of the player.
static void describeReceptionist(const Account& account, UserInfo& profile) {
  const Ref<UserStaff> girl = receptionistOf(*account.data);
  if (!girl) return;
  std::string name = girl->name;
  std::erase_if(name, [](char letter) { return letter == ';' || letter == '='; });
  const auto worn = [](bool isShown, int costume) { return isShown ? costume : -1; };
  profile.favStaffStr =
      filled("id={0};sp={1};s={2};q={3};d={4};h={5};f={6};n={7}", girl->id, int(girl->wakeup), girl->star,
             girl->quality, worn(girl->showBodyWear, girl->clothId), worn(girl->showHeadWear, girl->headwearId),
             worn(girl->showFaceWear, girl->facewearId), name);
}

static const Answers reception = {atLogin(findReceptionist), inProfile(describeReceptionist),
                                  serve(chooseReceptionist)};

}  // namespace game::server
