#include "activity/window/active_image.h"

#include "activity/window/activity_requests.h"
#include "common/codecs.h"
#include "common/installation.h"
#include "defs/numbers/pellix_static.h"
#include "engine/host/files.h"
#include "model/beans/lists.h"
#include "model/beans/tasks/activity.h"
#include "resources/res_manager.h"
#include "wire/file_handler.h"

namespace game {

Ref<ActiveImage> ActiveImages::create(const PomActive& active) { return make<ActiveImage>(active); }
void ActiveImages::tryGetImage(const Ref<ActiveImage>& image) { image->tryGetImage(); }
void ActiveImages::OnDestroy(const Ref<ActiveImage>& image) { image->OnDestroy(); }

// Null if the file is no picture.
static Ref<Texture> activityPicture(const Array<byte>& file) {
  const auto picture = make<Texture>(Pixels());
  picture->setReadable(ResManager::halftexhuodongflag);
  if (file.empty() || !picture->load(viewOf(file))) return nullptr;
  if (!ResManager::halftexhuodongflag) return picture;
  return ResManager::ScaleTexture(picture, picture->width() / 2, picture->height() / 2);
}

ActiveImage::ActiveImage(const PomActive& pomActive) : uid_(pomActive.uid), changed_(pomActive.activeImgUpdateTime) {}

std::string ActiveImage::imgPath() { return PellixStatic::mainArchivePath + "active/"; }

void ActiveImage::dropOthers(const List<Ref<PomActive>>& activities) {
  for (const std::string& name : Files::list(imgPath()))
    if (!anyWith(activities, [&](auto& one) { return name == one.uid + "0.png" || name == one.uid + "1.png"; }))
      Files::remove(imgPath() + name);
}

std::string ActiveImage::fileOf(int picture) const {
  return plainName(uid_) ? imgPath() + uid_ + std::to_string(picture) + ".png" : "";
}

void ActiveImage::tryGetImage() {
  if (isTryGetImage) return;
  isTryGetImage = true;
  if (loadCopies()) return;
  NetSender::send_Activity_GetActiveImage(uid_, [image = Ref(this)](const Ref<PomActiveImg>& files) {
    if (files && !files->activeTitleImg.empty()) image->take(*files);
  });
}

bool ActiveImage::loadCopies() {
  const FileHandler title(fileOf(0)), explanation(fileOf(1));
  if (!title.exist() || Files::lastWrite(title.file) <= changed_) return false;
  texture_0 = activityPicture(title.getData());
  if (explanation.exist()) explainFile_ = explanation.getData();
  return bool(texture_0);
}

void ActiveImage::take(const PomActiveImg& files) {
  for (const int picture : {0, 1}) {
    const FileHandler copy(fileOf(picture));
    if (copy.file.empty()) break;
    copy.create();
    copy.writeBytesUseTime(picture == 0 ? files.activeTitleImg : files.activeExplainImg, true);
  }
  texture_0 = activityPicture(files.activeTitleImg);
  explainFile_ = files.activeExplainImg;
}

Ref<Texture> ActiveImage::getActiveImageExplain() {
  if (!explainFile_.empty()) {
    texture_1 = activityPicture(explainFile_);
    explainFile_ = {};
  }
  return texture_1;
}

void ActiveImage::OnDestroy() {
  texture_0 = texture_1 = nullptr;
  explainFile_ = {};
}

}  // namespace game
