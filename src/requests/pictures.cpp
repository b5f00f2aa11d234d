// Profile pictures are fetched once and kept on the device.
#include "defs/server_time.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "net/checksum.h"
#include "protocol/user.h"
#include "requests/net_sender.h"
#include "text/lan.h"
#include "ui/blocks/cells/avatar.h"

namespace game::NetSender {

namespace {

struct WantedPicture {
  int userId, position, size;
  callbackObj done;

  std::string file() const { return Avatar::fileOf(userId, position, size); }
  std::string name() const {
    return filled("{0}/{1}{2}", user->tryGetNickname(userId), position, Avatar::GetSuffix(true, size));
  }
  void note(const std::string& what) const {
    Log::write(Log::normal, filled("【用户{0}】{1}{2}", userId, what, name()));
  }

  // A picture that can't be read is as good as none.
  void handOver(const std::optional<std::string>& bytes) const {
    Ref<ImgNodeData> picture;
    if (bytes) guarded(file(), [&] { picture = Avatar::pictureOf(*bytes); });
    callBack(done, picture);
  }
};

}  // namespace

static void keepPicture(const WantedPicture& wanted, const Array<byte>& received) {
  const std::string bytes(received.raw().begin(), received.raw().end());
  Files::makeFolders(Avatar::folderOf(wanted.userId));
  if (Files::write(wanted.file(), bytes)) Files::setLastWrite(wanted.file(), ServerTime::now());
  wanted.handOver(bytes);
}

static void takePicture(const WantedPicture& wanted, const GetAvatarResponse& reply) {
  switch (reply.code) {
    case Response::SUCCESS: wanted.note("头像更新，从网络加载："); return keepPicture(wanted, reply.avatar);
    case GetAvatarResponse::NO_NEW_AVATAR:
      wanted.note("服务器没有更新头像资源，从本地加载：");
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
  const WantedPicture wanted{userId, position, size, std::move(callobj)};
  Log::write(Log::normal, "----------------准备载入头像：" + wanted.name());
  const auto copy = Files::read(wanted.file());
  if (copy && !needRefresh) return wanted.handOver(copy);
  if (copy && Files::lastWrite(wanted.file()) > last_modify_avatar_time) {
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

}  // namespace game::NetSender
