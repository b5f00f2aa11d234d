#include "family/emblems.h"

#include "anim/ui_dov_player.h"
#include "common/installation.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/scene/clock.h"
#include "family/family_requests.h"
#include "player/family_data.h"
#include "requests/at_logout.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/core/item_icons.h"

namespace game {

// ---- one emblem

FamilyAvatar::FamilyAvatar(const std::string& uid) : avatarUid(uid), createTime(Clock::now()) {}

Ref<ImgNodeData> FamilyAvatar::getImage() {
  if (avatar) return avatar;
  avatar = ImgNodeData::defaultHead();
  if (isLoadLocalSuccess) return avatar;
  const auto path = FamilyAvatarManager::fileOf(avatarUid);
  if (const auto file = path ? Files::read(*path) : std::nullopt) {
    isLoadLocalSuccess = true;
    avatar = Avatar::pictureOf(*file);
    Log::write(Log::normal, "从本地加载图片=====" + *path);
    return avatar;
  }
  FamilyNetSender::send_Family_getAvatar(avatarUid, [self = Ref<FamilyAvatar>(this)](const Array<byte>& bytes) {
    self->avatar = Avatar::createImageNodeData();
    self->avatar->setImgFromData(bytes);
    Log::write(Log::normal, "从网络加载图片=====" + FamilyAvatarManager::FamilyAvatarRoot() + self->avatarUid);
  });
  return avatar;
}

// ---- the cache

static Ref<FamilyAvatar> cachedEmblem(const std::string& uid) {
  return firstRow(FamilyAvatarManager::avatars, [&](auto& entry) { return entry.avatarUid == uid; });
}

Ref<FamilyAvatar> FamilyAvatarManager::getFamilyAvatar(const std::string& uid) {
  if (!cachedEmblem(uid)) avatars.add(make<FamilyAvatar>(uid));
  return cachedEmblem(uid);
}

void FamilyAvatarManager::delFamilyAvatar(const std::string& uid) { delFamilyAvatar(cachedEmblem(uid)); }

void FamilyAvatarManager::delFamilyAvatar(const Ref<FamilyAvatar>& avatar) {
  const Ref<FamilyAvatar> entry = avatar;  // a copy, because `avatar` may be the list's own element
  if (avatars.remove(entry)) entry->clear();
}

void FamilyAvatarManager::clear() {
  if (avatars.size() <= maxFamilyCount) return;
  exchangeSort(avatars, [](auto& one, auto& other) { return one->createTime < other->createTime; });
  while (avatars.size() >= maxFamilyCount) delFamilyAvatar(avatars.last());
}

static const AtLogout forgetFamilies([] {
  FamilyAvatarManager::avatars.clear();
  TavrFamilyData::getInstance()->familyData = make<PomFamilyData>();
  TavrFamilyData::getInstance()->familyAvatar = nullptr;
});

std::string FamilyAvatarManager::FamilyAvatarRoot() { return PellixStatic::mainArchivePath + "/FamilyRoot/"; }

std::optional<std::string> FamilyAvatarManager::fileOf(const std::string& uid) {
  return plainName(uid) ? std::optional(FamilyAvatarRoot() + uid) : std::nullopt;
}

bool FamilyEmblems::shows(const Ref<FamilyAvatar>& entry, const std::string& familyIcon) {
  return entry && entry->avatarUid == familyIcon;
}

Ref<FamilyAvatar> FamilyEmblems::exchange(const Ref<FamilyAvatar>& held, const std::string& familyIcon) {
  FamilyAvatarManager::delFamilyAvatar(held);
  return FamilyAvatarManager::getFamilyAvatar(familyIcon);
}

// ---- the widget

void FamilyHeadIcon::bind() {
  if (imgNode) return;
  imgNode = node->child<ImgNode>("ImgNode");
  player = node->child<UIDovPlayer>("rect");
}

void FamilyHeadIcon::setImgNode(const Ref<ImgNodeData>& imgData, int64_t danLevel) {
  bind();
  imgNode->setImageNodeData(imgData);
  setRect(int(danLevel));
}

void FamilyHeadIcon::setRect(int id) {
  constexpr float framedWidth = 170;
  if (rectId == id) return;
  rectId = id;
  const Picture* picture = imgNode->node->get<Picture>();
  UIUntils::initPlayerNode(player, "Fm_Farme", id, 0);
  player->setDepth(picture->depth() + 1);
  const float scale = float(picture->width()) / framedWidth;
  player->node->setScale({scale, scale, 0});
}

void FamilyHeadIcon::show(const Ref<FamilyAvatar>& emblem, int danLevel) {
  if (emblem) setImgNode(emblem->getImage(), danLevel);
}

void FamilyHeadIcon::showOwn() { show(TavrFamilyData::getInstance()->familyAvatar, ownFamily().family->danLevel); }

}  // namespace game
