// What players say about themselves.
#include "defs/rows/sensitive_words.h"
#include "defs/rules/friends.h"
#include "defs/rules/names.h"
#include "engine/values/texts.h"
#include "model/beans/people/user.h"
#include "protocol/profile.h"
#include "protocol/restaurant.h"
#include "server/answers.h"

namespace game::server {

static void changeSign(Account& account, ChangeSignRequest& request, ChangeSignResponse&) {
  need(request.type == UserData::SIGN_TYPE_TEXT && length16(request.newSign) <= kMaskedGrowth * kLongestTypedLine);
  account.user().signType = request.type;
  account.user().sign = SensitiveWords::replaceIllegalWord2Level(request.newSign);
}

static int needGender(int gender) {
  need(gender == UserData::MALE || gender == UserData::FEMALE);
  return gender;
}

static void needContact(const std::string& text) {
  constexpr int longest = 64;
  need(length16(text) <= longest);
  need(faultOfText(text).empty(), faultOfText(text));
}

static void changeProfile(Account& account, SetProfileRequest& request, SetProfileResponse&) {
  constexpr int oldest = 999;
  need(request.age >= 0 && request.age <= oldest);
  need(request.visible.size() <= size_t(ProfileDetail::count) &&
       request.visible.find_first_not_of("01") == std::string::npos);
  needGender(request.gender);
  for (const std::string& contact : {request.phoneNumber, request.qq, request.email}) needContact(contact);
  request.applyTo(account.user());
}

// The name must stay the same. Otherwise this request would change it without paying.
static void changeManager(Account& account, SetManagerRequest& request, SetManagerResponse&) {
  need(request.nickname == account.user().nick_name, Response::FAILED);
  account.user().gender = needGender(request.gender);
  account.user().managerStr = need(request.settings).getSettingStr();
  account.data->managerSettings = request.settings;
}

static const Answers ownProfile = {serve(changeSign), serve(changeProfile), serve(changeManager)};

}  // namespace game::server
