// What players change in their profile, and what that counts for.
#include "protocol/profile.h"

#include "common/codecs.h"
#include "defs/numbers/monitors.h"
#include "model/beans/people/user.h"
#include "model/player/player.h"

namespace game {

void SetProfileRequest::applyTo(UserData& profile) const {
  profile.gender = gender;
  profile.age = age;
  profile.phone_no = phoneNumber;  // not the number that the player logs in with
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

// The reply has the picture as the server keeps it: one that doesn't move is no GIF any more.
void UploadAvatarRequest::countFor(Player& player, const Response& reply) const {
  const bool moves = viewOf(reply.as<UploadAvatarResponse>().avatar).starts_with("GIF");
  if (moves) player.reportAction({Monitor::movingPicturesUploaded});
}

}  // namespace game
