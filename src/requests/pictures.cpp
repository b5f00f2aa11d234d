// Profile pictures and the restaurants' signs are fetched once and kept on the device.
#include "api/feedback.h"
#include "api/friends.h"
#include "common/codecs.h"
#include "common/file_limit.h"
#include "common/installation.h"
#include "defs/server_time.h"
#include "engine/core/log.h"
#include "engine/draw/texture.h"
#include "engine/host/files.h"
#include "model/beans/people/user.h"
#include "net/checksum.h"
#include "protocol/profile.h"
#include "requests/optimistic_update.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/blocks/cells/avatar.h"
#include "wire/file_handler.h"

namespace game::NetSender {

static const std::string kSignBoard = "SignBoard.png";

namespace {

// A picture that has to be fetched. The file time of the device's copy is the time of the owner's last change, and the
// copy is only valid if both are equal. Newer isn't better: if the server has restored a backup, the earlier picture is
// the right one.
struct WantedPicture {
  int userId, position, size;
  int64_t changeTime;
  callbackObj done;

  std::string file() const { return Avatar::fileOf(userId, position, size); }
  bool isUpToDate() const { return Files::lastWrite(file()) == changeTime; }
  void noteUpToDate() const { Files::setLastWrite(file(), changeTime); }
  std::string name() const {
    return filled("{0}/{1}{2}", user->friends.tryGetNickname(userId), position, Avatar::GetSuffix(true, size));
  }
  void note(const std::string& what) const {
    Log::write(Log::normal, filled("【用户{0}】{1}{2}", userId, what, name()));
  }

  // Passes the picture to the callback; null if there is none or it can't be read.
  void handOver(const std::optional<std::string>& bytes) const {
    Ref<ImgNodeData> picture;
    if (bytes) guarded(file(), [&] { picture = Avatar::pictureOf(*bytes); });
    callBack(done, picture);
  }
};

}  // namespace

// Whether a folder has only copies of another player's pictures. Folders of the player's own accounts have other files,
// too, and must stay.
static bool isStrangersFolder(const std::string& path) {
  const auto isCopy = [](const std::string& name) { return name == "avatar" || name == kSignBoard; };
  return Files::isFolder(path) && std::ranges::all_of(Files::list(path), isCopy);
}

// Removes the oldest folders of other players if there are too many. Checking them all takes time, so about a hundred
// are removed at once.
static void makeRoomForStranger(int userId) {
  constexpr size_t most = 1000, left = 900;
  const std::string& folders = PellixStatic::mainArchivePath;
  if (Files::isFolder(folders + std::to_string(userId)) || Files::list(folders).size() < most) return;
  keepNewest(folders, left, isStrangersFolder);
}

static void keepPicture(const WantedPicture& wanted, const Array<byte>& received) {
  const std::string bytes(received.raw().begin(), received.raw().end());
  makeRoomForStranger(wanted.userId);
  Files::makeFolders(Avatar::folderOf(wanted.userId));
  if (Files::write(wanted.file(), bytes)) wanted.noteUpToDate();
  wanted.handOver(bytes);
}

static void takePicture(const WantedPicture& wanted, const GetAvatarResponse& reply) {
  switch (reply.code) {
    case Response::SUCCESS: wanted.note("头像更新，从网络加载："); return keepPicture(wanted, reply.avatar);
    case GetAvatarResponse::NO_NEW_AVATAR:
      wanted.note("服务器没有更新头像资源，从本地加载：");
      wanted.noteUpToDate();
      return wanted.handOver(Files::read(wanted.file()));
    case GetAvatarResponse::NO_AVATAR:
      Log::write(Log::normal, "没有头像，需要删除本地的缓存头像");
      for (const bool isGif : {true, false})
        Files::remove(Avatar::fileOf(wanted.userId, wanted.position, wanted.size, isGif));
      break;
    default: wanted.note("网络无法获取头像：");
  }
  wanted.handOver(std::nullopt);
}

void sendGetAvatar(const Ref<Avatar>& avatar, int userId, int64_t last_modify_avatar_time, int position, int size,
                   bool needRefresh, bool forceLoadGif, bool immediately, callbackObj callobj, callbackInt callint) {
  constexpr int askAgainIn = 5000;
  if (!immediately) return callBack(callint, askAgainIn);
  const WantedPicture wanted{userId, position, size, last_modify_avatar_time, std::move(callobj)};
  Log::write(Log::normal, "----------------准备载入头像：" + wanted.name());
  const auto copy = Files::read(wanted.file());
  if (copy && !needRefresh) return wanted.handOver(copy);
  if (copy && wanted.isUpToDate()) {
    Log::write(Log::normal, "【用户不需要更新头像资源，从本地加载：" + wanted.name());
    return wanted.handOver(copy);
  }
  auto request = make<GetAvatarRequest>();
  request->friendId = userId;
  request->position = position;
  request->size = size;
  request->isGif = true;
  if (copy) request->md5 = checksumOf(*copy);
  const auto onReply = [=](GetAvatarResponse& reply) {
    takePicture(wanted, reply);
    if (avatar && reply.code == Response::SUCCESS) avatar->isJpgButHaveGif = reply.isJpgButHaveGif;
  };
  ask(request, onReply, SendPath::second);
}

// ---- the player's own pictures

static std::string ownFile(int slot, const std::string& suffix = "") {
  return Avatar::folderOf(user->getUserId()) + std::to_string(slot) + suffix;
}

static Ref<Avatar> ownPicture(int slot, int size) {
  return Avatar::getAvatar(user->getUserId(), Avatar::TYPE_USER, user->getUserData()->last_modify_avatar_time, slot,
                           size, true);
}

static void letGoOfSlot(int slot) {
  if (const Ref<Avatar> held = user->avatarList[slot]) held->clear();
}

static void emptySlot(int slot) {
  letGoOfSlot(slot);
  for (const char* suffix : {"", "m", "s", "_gif", "m_gif", "s_gif"}) Files::remove(ownFile(slot, suffix));
}

// Shows the picture of this slot wherever the player appears, as the server does; the standard one if the slot is
// empty.
static void showPictureOf(int location) {
  if (location != 0) {
    emptySlot(0);
    for (const char* suffix : {"", "_gif"})
      if (Files::exists(ownFile(location, suffix))) Files::copy(ownFile(location, suffix), ownFile(0, suffix));
  }
  user->setAvatar(location);
  user->getUserData()->last_modify_avatar_time = ServerTime::now();
  if (const Ref<Avatar> shown = user->avatarList[0]) shown->reload();
  for (const int size : {Avatar::SIZE_MEDIUM, Avatar::SIZE_SMALL}) ownPicture(location, size)->getImage();
}

void sendChangeAvatar(int location, callbackInt callInt) {
  const auto request = make<ChangeAvatarRequest>();
  request->location = location;
  ask(request, [=](ChangeAvatarResponse& reply) {
    if (reply.code != Response::SUCCESS) return;
    showPictureOf(location);
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendDeleteAvatar(int location, callbackInt callInt) {
  const auto request = make<DeleteAvatarRequest>();
  request->location = location;
  ask(request, [=](DeleteAvatarResponse& reply) {
    if (reply.code != Response::SUCCESS) return;
    emptySlot(location);
    if (location == user->getAvatar()) showPictureOf(location);
    callBack(callInt, Callback::SUCCESS);
  });
}

static void takeUploaded(int location, const Array<byte>& bytes) {
  user->getUserData()->last_modify_avatar_time = ServerTime::now();
  const FileHandler file(ownFile(location));
  file.create();
  file.writeBytesUseTime(bytes, true);
  if (user->getAvatar() == 0 || user->getAvatar() == location) sendChangeAvatar(location, {});
  if (!user->avatarList[location]) user->avatarList[location] = ownPicture(location, Avatar::SIZE_BIG);
  user->avatarList[location]->setAvatar(Avatar::pictureOf(viewOf(bytes)));
}

void sendUploadAvatar(const Array<byte>& data, int location, bool isGif, callbackInt callInt) {
  const auto request = make<UploadAvatarRequest>();
  if (!data.empty()) request->avatar = data;
  request->location = location;
  request->isGif = isGif;
  ask(request, whileUploading, [=](UploadAvatarResponse& reply) {
    if (reply.code == Response::FAILED) callBack(callInt, Callback::FAILED);
    if (reply.code != Response::SUCCESS) return;
    emptySlot(location);
    takeUploaded(location, reply.avatar);
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_Avatar_RectRevise(int avatarFrameId, callbackInt callInt) {
  const auto request = make<X11503Request>();
  request->avatarFrameId = avatarFrameId;
  askToSet(request, user->getUserData(), &UserData::avatar_frame, avatarFrameId, [=](int code) {
    if (code == Callback::SUCCESS) callBack(callInt, code);
  });
}

// ---- the signs of restaurants

std::string signBoardFileOf(int userId) {
  return PellixStatic::mainArchivePath + std::to_string(userId) + "/" + kSignBoard;
}

void sendGetSignBoard(int visitId, std::function<void(const Ref<Texture>&)> callObj) {
  const FileHandler file(signBoardFileOf(visitId));
  const std::optional<std::string> copy = Files::read(file.file);
  const auto request = make<GetSignBoardRequest>();
  request->visitId = visitId;
  if (copy) request->md5 = checksumOf(*copy);
  ask(request, [=](GetSignBoardResponse& reply) {
    const bool isNew = reply.code == Response::SUCCESS && !reply.data.empty();
    if (!isNew && reply.code != GetSignBoardResponse::NO_NEW_SIGNBOARD) return;
    if (isNew) {
      makeRoomForStranger(visitId);
      file.create();
      file.writeBytesUseTime(reply.data, true);
    }
    const auto picture = make<Texture>(1, 1);
    if (!picture->load(isNew ? std::string(viewOf(reply.data)) : copy.value_or("")))
      Log::write(Log::normal, isNew ? "网络无法获取招牌" : "本地无法获取招牌");
    callBack(callObj, picture);
  });
}

}  // namespace game::NetSender
