// The two pictures of an activity: the banner on its tab and the background of its page. They come from the server and
// are kept on the device.
#pragma once
#include "engine/core/list.h"
#include "engine/draw/texture.h"

namespace game {

struct PomActive;
struct PomActiveImg;

// Owned by its activity. So it has no reference to the activity, only copies of what it needs.
struct ActiveImage : Record {
  ActiveImage() = default;
  explicit ActiveImage(const PomActive& pomActive);

  static std::string imgPath();
  static void dropOthers(const List<Ref<PomActive>>& activities);  // deletes the copies of activities that are over

  void tryGetImage();  // loads the pictures; only the first call has an effect
  Ref<Texture> getActiveImageTitle() const { return texture_0; }
  Ref<Texture> getActiveImageExplain();
  void OnDestroy();  // releases the pictures; widgets that still show one keep it

  bool isTryGetImage = false;
  Ref<Texture> texture_0, texture_1;

 private:
  std::string fileOf(int picture) const;  // empty if the uid can't be used as a file name
  bool loadCopies();
  void take(const PomActiveImg& files);

  std::string uid_;
  int64_t changed_ = 0;
  Array<byte> explainFile_;  // decoded only when its page is first shown, because most pages never are
};

}  // namespace game
