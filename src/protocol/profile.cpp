// How a request changes the player's profile, and how this counts for the player's goals.
#include "protocol/profile.h"

#include "common/codecs.h"
#include "defs/numbers/monitors.h"
#include "model/beans/people/user.h"
#include "model/player/player.h"

namespace game {

void SetProfileRequest::applyTo(UserData& profile) const {
  profile.gender = gender;
  profile.age = age;
  profile.phone_no = phoneNumber;  // only shown in the profile; the player logs in with `reg_phone`
  profile.qq = qq;
  profile.email = email;
  profile.profile_visible = visible;
}

void ChangeAvatarRequest::countFor(Player& player, const Response&) const {
  player.reportAction({Monitor::picturesChosen});
}

void ChangeSignRequest::countFor(Player& player, const Response&) const {
  player.reportAction({Monitor::signsWritten});
}

// Only moving pictures count. The server stores a GIF that doesn't move as another kind of picture, so the reply's
// picture decides.
void UploadAvatarRequest::countFor(Player& player, const Response& reply) const {
  const bool moves = viewOf(reply.as<UploadAvatarResponse>().avatar).starts_with("GIF");
  if (moves) player.reportAction({Monitor::movingPicturesUploaded});
}

}  // namespace game
