// The two pictures of an activity: the banner on its tab and the ground of its page. They come from the server and are
// kept on the device.
#pragma once
#include "engine/core/list.h"
#include "engine/draw/texture.h"

namespace game {

struct PomActive;
struct PomActiveImg;

// The activity owns it, so it keeps only what it needs of the activity.
struct ActiveImage : Record {
  ActiveImage() = default;
  explicit ActiveImage(const PomActive& pomActive);

  static std::string imgPath();
  static void dropOthers(const List<Ref<PomActive>>& activities);  // the copies of those that are over

  void tryGetImage();  // once
  Ref<Texture> getActiveImageTitle() const { return texture_0; }
  Ref<Texture> getActiveImageExplain();
  void OnDestroy();  // widgets that show one of them keep it

  bool isTryGetImage = false;
  Ref<Texture> texture_0, texture_1;

 private:
  std::string fileOf(int picture) const;  // empty where the uid is no name for a file
  bool loadCopies();
  void take(const PomActiveImg& files);

  std::string uid_;
  int64_t changed_ = 0;
  Array<byte> explainFile_;  // decoded when its page is first shown: most never are
};

}  // namespace game
