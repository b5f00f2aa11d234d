#include "net/checksum.h"
#include "protocol/user.h"
#include "server/answers.h"
#include "server/records/profile_picture.h"

namespace game::server {

// Having none is no refusal: most players have none, and the game asks for nine at each login.
static void getPicture(Account&, GetAvatarRequest& request, GetAvatarResponse& reply) {
  const auto picture = profilePictures.find({request.friendId, request.position});
  if (!picture)
    reply.code = GetAvatarResponse::NO_AVATAR;
  else if (request.md5 == checksumOf(std::string(picture->file.raw().begin(), picture->file.raw().end())))
    reply.code = GetAvatarResponse::NO_NEW_AVATAR;
  else
    reply.avatar = picture->file;
}

static const Answers pictures = {serve(getPicture)};

}  // namespace game::server
