/*
 * Keeps a shared list of avatars, so that cells that show the same picture use one entry and one
 * download. getAvatar() finds or creates the entry without loading anything; the first getImage()
 * returns the default head and starts the loading, whose result later calls return. A picture
 * comes from the server, or from a file if it was recycled before and a copy can be read. Users of
 * an entry are counted in `holders`: getAvatar() adds one for an entry it finds and clear() takes
 * one away.
 */
#include "ui/blocks/cells/avatar.h"

#include <algorithm>

#include "api/connection.h"
#include "common/installation.h"
#include "common/loom.h"
#include "defs/date.h"
#include "defs/server_time.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/scene/clock.h"
#include "player/user_bean.h"
#include "text/lan.h"

namespace game {

// ---- the cache

std::string Avatar::GetSuffix(int size) {
  constexpr int localNetwork = 1;
  const Ref<UserBean> own = UserBean::own();
  // On the local network animated pictures are always allowed, elsewhere only if the player has
  // switched them on. Without a user the setting counts as off.
  return GetSuffix(NetSender::networkType == localNetwork || (own && own->gameData->loadGifOnMobileNetwork), size);
}

Ref<Avatar> Avatar::getAvatar(int userId, int type, int64_t last_modify_avatar_time, int location, int size,
                              bool needRefresh) {
  // Has to come before the search, so that an entry found below has already lost a picture that is
  // too old.
  checkUpdateAvate(userId, last_modify_avatar_time);
  // The "f" keeps a family apart from a user with the same number: "f42-0" and "42-0", each
  // followed by the suffix. `needRefresh` isn't part of the key, so a known entry keeps the value
  // of its first request.
  const std::string key = filled("{0}{1}-{2}{3}", type == TYPE_FAMILY ? "f" : "", userId, location, GetSuffix(size));
  for (const Ref<Avatar>& known : avatars) {
    if (known->avatarId != key) continue;
    ++known->holders;
    return known;
  }
  const auto entry = make<Avatar>();
  entry->avatarId = key;
  entry->type = type;
  entry->userId = userId;
  entry->location = location;
  entry->size = size;
  entry->needRefresh = needRefresh;
  entry->last_modify_avatar_time = last_modify_avatar_time;
  // Counts as used now, so that clearNoUse() sorts the new entry among the latest.
  entry->lastUseTime = ServerTime::now();
  avatars.add(entry);
  clearNoUse();
  return entry;
}

void Avatar::checkUpdateAvate(int userId, int64_t last_modify_avatar_time) {
  for (const Ref<Avatar>& entry : avatars)
    if (entry->userId == userId && entry->last_modify_avatar_time < last_modify_avatar_time)
      entry->outdate(last_modify_avatar_time);
}

void Avatar::outdate(int64_t changeTime) {
  Log::write(Log::normal, filled("检查到需要更新的头像    {0}     {1}", Date(last_modify_avatar_time, false).toString(),
                                 Date(changeTime, false).toString()));
  last_modify_avatar_time = changeTime;
  dropPicture();
  // Clears whatever could keep the old state: the mark for "has none", the use of the copy on file
  // and, below, the waiting time. The next getImage() can then ask the server at once.
  noAvatar = couldLoadImage = avatarLoading = false;
  nextCheckTime = 0;
}

void Avatar::changeAllAvatarImg(const std::string& avatarId, const Ref<ImgNodeData>& img) {
  for (const Ref<Avatar>& entry : avatars)
    if (entry->avatarId == avatarId) entry->avatar = img;
}

void Avatar::clearNoUse() {
  constexpr int most = 500, spared = 399;
  constexpr int64_t pause = 5000;
  if (avatars.size() <= most || (lastClearTime != -1 && Clock::now() - lastClearTime <= pause)) return;
  lastClearTime = Clock::now();
  std::vector<Ref<Avatar>> byUse;
  for (const Ref<Avatar>& entry : avatars) byUse.push_back(entry);
  // Sorts the longest unused first and leaves out the last 399: of 501 entries, clear() is called
  // for 102. The separate list is needed because clear() removes entries from `avatars`.
  std::ranges::stable_sort(byUse, {}, [](const Ref<Avatar>& entry) { return entry->lastUseTime; });
  byUse.resize(byUse.size() - spared);
  for (const Ref<Avatar>& entry : byUse) entry->clear();
}

void Avatar::clearAll() {
  for (const Ref<Avatar>& entry : avatars) entry->dropPicture();
  avatars.clear();
}

// ---- files and pictures

std::string Avatar::folderOf(int userId) { return PellixStatic::mainArchivePath + std::to_string(userId) + "/avatar/"; }

std::string Avatar::fileOf(int userId, int location, int size, bool isGif) {
  return folderOf(userId) + std::to_string(location) + GetSuffix(isGif, size);
}

bool Avatar::IsGif(const Array<byte>& data) {
  // The size is checked first, so shorter data is never read beyond its end.
  return data.size() >= 3 && data[0] == 'G' && data[1] == 'I' && data[2] == 'F';
}

Ref<ImgNodeData> Avatar::pictureOf(std::string_view file) {
  Array<byte> bytes;
  bytes.raw().assign(file.begin(), file.end());
  const Ref<ImgNodeData> picture = createImageNodeData();
  picture->setImgFromData(bytes);
  return picture;
}

// ---- one entry

Ref<ImgNodeData> Avatar::getImage() {
  lastUseTime = ServerTime::now();
  // A user without an avatar isn't asked for again until outdate(), setAvatar() or reload() resets
  // the mark.
  if (noAvatar) return ImgNodeData::defaultHead();
  if (!avatar) {
    // Doubles as the mark that loading was requested: later calls find a picture and don't post
    // another task. The task holds a reference, so the entry outlives its removal from the list.
    avatar = ImgNodeData::defaultHead();
    PellixRunnable::postRunnable([self = Ref<Avatar>(this)] { self->load(); });
  }
  return avatar;
}

bool Avatar::loadingAvatar() const { return avatarLoading || Clock::now() < nextCheckTime; }

void Avatar::load() {
  if (isRecycledImage && couldLoadImage) return loadCopy();
  if (Clock::now() < nextCheckTime) avatar = ImgNodeData::defaultHead();
  if (loadingAvatar()) return;
  Log::write(Log::normal, "loading image " + avatarId);
  avatarLoading = true;
  const Ref<Avatar> self(this);
  NetSender::sendGetAvatar(
      self, userId, last_modify_avatar_time, location, size, needRefresh, forceLoadGif, true,
      [self](const Ref<Record>& picture) { self->loaded(picture.as<ImgNodeData>()); },
      [self](int delay) {
        self->avatarLoading = false;
        // From here the waiting time blocks requests instead of `avatarLoading`. With a delay of
        // 3000, load() returns early until the clock has advanced by 3000.
        self->nextCheckTime = Clock::now() + delay;
      });
}

void Avatar::loadCopy() {
  if (const auto file = Files::read(fileOf(userId, location, size)))
    avatar = pictureOf(*file);
  else
    couldLoadImage = false;
}

void Avatar::loaded(const Ref<ImgNodeData>& picture) {
  avatarLoading = false;
  if (picture)
    avatar = picture;
  else
    noAvatar = true;
  Log::write(Log::normal,
             filled("{0}{1}-{2}{3}", picture ? "获取头像成功：" : "无法获取头像：", userId, location, GetSuffix(size)));
}

void Avatar::setAvatar(const Ref<ImgNodeData>& picture) {
  noAvatar = false;
  avatar = picture;
}

void Avatar::dropPicture() {
  if (!avatar) return;
  avatar->recycle();
  avatar = nullptr;
}

void Avatar::clear() {
  avatarLoading = false;
  if (!avatar) return;
  // Keeps this object alive after the list gives up its reference, since dropPicture() still runs
  // on it.
  const Ref<Avatar> self(this);
  // With two holders the first call leaves the picture alone and the second removes it. An entry
  // that clearAll() took off the list isn't counted any more.
  if (avatars.contains(self) && --holders > 0) return;
  avatars.remove(self);
  dropPicture();
}

void Avatar::reload() {
  noAvatar = false;
  clear();
}

void Avatar::loadGif() {
  // Works once for each entry; the flag goes along with the next request to the server.
  if (!forceLoadGif) {
    forceLoadGif = true;
    reload();
  }
}

void Avatar::recycleImage() {
  if (!avatar) return;
  // The entry stays in the list without its picture, and load() may now read the copy on file.
  isRecycledImage = true;
  dropPicture();
}

// ---- functions that lower layers call

Ref<Avatar> Avatars::getAvatar(int userId, int type, int64_t last_modify_avatar_time, int location, int size,
                               bool needRefresh) {
  return Avatar::getAvatar(userId, type, last_modify_avatar_time, location, size, needRefresh);
}
// Called for its effect: getImage() starts the loading if there is no picture yet.
void Avatars::load(const Ref<Avatar>& avatar) { avatar->getImage(); }
void Avatars::clear(const Ref<Avatar>& avatar) { avatar->clear(); }
void Avatars::clearAll() { Avatar::clearAll(); }

}  // namespace game
