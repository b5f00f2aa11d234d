// Profile pictures with their frames, and the signs above the restaurants' doors.
#include "common/codecs.h"
#include "defs/rows/restaurant.h"
#include "defs/rows/shops.h"
#include "defs/rules/friends.h"
#include "engine/draw/collage.h"
#include "engine/draw/sent_pictures.h"
#include "engine/host/files.h"
#include "model/beans/people/user.h"
#include "model/beans/people/user_info.h"
#include "model/player/blocks/storage.h"
#include "net/checksum.h"
#include "protocol/profile.h"
#include "server/core/disk.h"
#include "server/friends/friends.h"
#include "server/records/profile_picture.h"
#include "server/service/service.h"
#include "text/lan.h"

namespace game::server {

static constexpr int kShownSlot = 0, kPictureSlots = 9;

// A missing picture is no error: most players have none, and the game asks for nine at each login.
static void getPicture(Account& account, GetAvatarRequest& request, GetAvatarResponse& reply) {
  const bool mayLook = request.position == kShownSlot || request.friendId == account.id;
  const auto picture = mayLook ? profilePictures.find({request.friendId, request.position}) : nullptr;
  if (!picture)
    reply.code = GetAvatarResponse::NO_AVATAR;
  else if (request.md5 == checksumOf(viewOf(picture->file)))
    reply.code = GetAvatarResponse::NO_NEW_AVATAR;
  else
    reply.avatar = picture->file;
}

// ---- the player's own

static Key needSlot(const Account& account, int slot) {
  need(slot >= 0 && slot < kPictureSlots, Response::FAILED);
  return {account.id, slot};
}

Array<byte> portraitOf(const Array<byte>& file) {
  const Pixels whole = decodeSentPicture(viewOf(file));
  need(!whole.empty(), "这张图片打不开，换一张吧。");
  const int side = std::min(whole.width, whole.height);
  const Pixels square = whole.part((whole.width - side) / 2, (whole.height - side) / 2, side, side);
  return asBytes(encodePng(side > kWidestPicture ? resampled(square, kWidestPicture, kWidestPicture) : square));
}

static Array<byte> movingPictureOf(const Account& account, std::string_view file) {
  need(account.data->getVipDef()->HeadPortrait > 0 && file.size() <= kHeaviestMovingPicture, Response::FAILED);
  const auto frames = decodeGif(file);
  need(!frames.empty() && frames.size() <= kMostFrames, "这张动图打不开，或者太长了，换一张吧。");
  need(std::max(frames[0].first.width, frames[0].first.height) <= kWidestPicture, "这张动图太大了，换一张吧。");
  return asBytes(file);
}

static void uploadPicture(Account& account, UploadAvatarRequest& request, UploadAvatarResponse& reply) {
  constexpr int inARow = 10;
  limitRate(account, "pictures", 5 * kSecond, inARow);
  const std::string_view file = viewOf(request.avatar);
  const Array<byte> picture = file.starts_with("GIF") ? movingPictureOf(account, file) : portraitOf(request.avatar);
  needDiskFor(account, size_t(picture.size()));
  profilePictures.findOrAdd(needSlot(account, request.location)).file = reply.avatar = picture;
  account.user().last_modify_avatar_time = Clock::now();
}

static void showPictureIn(Account& account, int slot) {
  if (const auto chosen = profilePictures.find(needSlot(account, slot)))
    profilePictures.findOrAdd({account.id, kShownSlot}).file = chosen->file;
  else
    profilePictures.remove({account.id, kShownSlot});
  account.user().avatar = slot;
  account.user().last_modify_avatar_time = Clock::now();
}

static void choosePicture(Account& account, ChangeAvatarRequest& request, ChangeAvatarResponse&) {
  showPictureIn(account, request.location);
}

static void deletePicture(Account& account, DeleteAvatarRequest& request, DeleteAvatarResponse&) {
  profilePictures.remove(needSlot(account, request.location));
  if (request.location == account.user().avatar) showPictureIn(account, request.location);
}

// Everybody has the first frame.
static void chooseFrame(Account& account, X11503Request& request, X11503Response&) {
  const int id = request.avatarFrameId;
  need(id == 0 || account.storage().getItem(Statics::TYPE_HEADRECT, id), "你还没有这个头像框。");
  account.user().avatar_frame = id;
}

static void portrayResident(Account& account) {
  constexpr int slot = 1, levelsAFrame = 10;
  if (!account.isOfTheTown()) return;
  const auto file = Files::read(Files::packaged + filled("NUI/resident_{0}.png", account.id));
  if (!file) return;
  profilePictures.findOrAdd({account.id, slot}).file = asBytes(*file);
  showPictureIn(account, slot);
  account.user().avatar_frame = account.level() / levelsAFrame;
}

// ---- signs

static void getSignBoard(Account&, GetSignBoardRequest& request, GetSignBoardResponse& reply) {
  const std::string sign = signBoardOf(need(profileOf(request.visitId), Response::FAILED).cafe_name);
  if (request.md5 == checksumOf(sign))
    reply.code = GetSignBoardResponse::NO_NEW_SIGNBOARD;
  else
    reply.data = asBytes(sign);
}

static const Answers pictures = {
    serve(getPicture),
    serve(uploadPicture),
    serve(choosePicture),
    serve(deletePicture),
    serve(chooseFrame),
    serve(getSignBoard),
    prepare("portraits", portrayResident),
};

}  // namespace game::server
