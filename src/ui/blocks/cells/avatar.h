// A player's profile picture, shared by all who show it. A holder takes it once with `getAvatar`, shows `getImage` at
// every refresh and gives it back with `clear`.
#pragma once
#include "api/avatars.h"
#include "ui/blocks/cells/head_icon.h"

namespace game {

struct Avatar : Record {
  static constexpr int TYPE_USER = Avatars::TYPE_USER, TYPE_FAMILY = Avatars::TYPE_FAMILY;
  static constexpr int SIZE_BIG = Avatars::SIZE_BIG, SIZE_MEDIUM = Avatars::SIZE_MEDIUM,
                       SIZE_SMALL = Avatars::SIZE_SMALL;

  // ---- the cache
  static Ref<Avatar> getAvatar(int userId, int type, int64_t last_modify_avatar_time, int location, int size,
                               bool needRefresh);
  static void checkUpdateAvate(int userId, int64_t last_modify_avatar_time);  // his older pictures are loaded anew
  static void changeAllAvatarImg(const std::string& avatarId, const Ref<ImgNodeData>& img);  // for scripts
  static void clearNoUse();  // of too many, those that were not shown for longest lose a holder
  static void clearAll();    // entries that are still held go on working by themselves
  static inline List<Ref<Avatar>> avatars;
  static inline int64_t lastClearTime = -1;

  // ---- copies on the device
  static inline const Array<std::string> suffix = {"", "m", "s_gif"},
                                         gifSuffix = {"_gif", "m_gif", "s_gif"};  // by size
  static std::string GetSuffix(bool isGif, int size) { return (isGif ? gifSuffix : suffix)[size]; }
  static std::string folderOf(int userId);
  static std::string fileOf(int userId, int location, int size, bool isGif = true);  // the loader's are all "gif"

  // ---- pictures
  static bool IsGif(const Array<byte>& data);
  static Ref<ImgNodeData> createImageNodeData() { return make<ImgNodeData>(); }
  static Ref<ImgNodeData> pictureOf(std::string_view file);

  // ---- one entry
  Ref<ImgNodeData> getImage();  // the default one until its own has come, and if there is none
  bool loadingAvatar() const;
  bool isNoAvatar() const { return noAvatar; }
  int getUserId() const { return userId; }
  void setAvatar(const Ref<ImgNodeData>& picture);
  void clear();  // an entry that has never been shown doesn't notice
  void reload();
  void loadGif();
  void recycleImage();  // for scripts; saves memory; the device's copy brings it back

  int type = TYPE_USER;
  Ref<ImgNodeData> avatar;  // none: nothing has been asked for yet
  int userId = 0;
  int location = 0;  // among his slots; others see the first
  bool avatarLoading = false;
  bool needRefresh = false;  // the device's copy counts only if it is newer than his last change
  int size = SIZE_BIG;
  std::string avatarId;  // its key in the cache
  bool isJpgButHaveGif = false;
  bool noAvatar = false;
  int64_t last_modify_avatar_time = 0;
  int64_t nextCheckTime = 0;  // device time before which nothing is loaded
  bool forceLoadGif = false;
  bool couldLoadImage = true;  // from the device's copy, once it was recycled
  bool isRecycledImage = false;
  int64_t lastUseTime = -1;
  int holders = 1;

 private:
  static std::string GetSuffix(int size);  // moving pictures cost too much on a mobile network
  void dropPicture();
  void outdate(int64_t changeTime);
  void load();
  void loadCopy();
  void loaded(const Ref<ImgNodeData>& picture);
};

}  // namespace game
