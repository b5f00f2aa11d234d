#pragma once
#include "server/core/shared.h"
#include "wire/pom_base_bean.h"

namespace game::server {

struct ProfilePicture : PomBaseBean {
  Array<byte> file;  // PNG, JPEG or GIF; the same for all sizes
};

// By {userId, slot}. Slot 0 is the picture that the player shows.
inline const Shared<ProfilePicture> profilePictures("profile picture");

}  // namespace game::server
