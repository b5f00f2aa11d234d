// A player's profile picture. All widgets that show it share one entry. A widget takes the entry once with `getAvatar`,
// shows `getImage` at every refresh, and releases the entry with `clear`.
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
  // Call it with the time of the player's last change. Older pictures are loaded again.
  static void checkUpdateAvate(int userId, int64_t last_modify_avatar_time);
  static void changeAllAvatarImg(const std::string& avatarId, const Ref<ImgNodeData>& img);  // for scripts
  // If there are too many entries, releases those that haven't been shown for the longest time.
  static void clearNoUse();
  static void clearAll();  // entries that are still in use keep working
  static inline List<Ref<Avatar>> avatars;
  static inline int64_t lastClearTime = -1;

  // ---- copies on the device
  // Index: size of the picture.
  static inline const Array<std::string> suffix = {"", "m", "s_gif"}, gifSuffix = {"_gif", "m_gif", "s_gif"};
  static std::string GetSuffix(bool isGif, int size) { return (isGif ? gifSuffix : suffix)[size]; }
  static std::string folderOf(int userId);
  // The loader always uses the names with "gif".
  static std::string fileOf(int userId, int location, int size, bool isGif = true);

  // ---- pictures
  static bool IsGif(const Array<byte>& data);
  static Ref<ImgNodeData> createImageNodeData() { return make<ImgNodeData>(); }
  static Ref<ImgNodeData> pictureOf(std::string_view file);

  // ---- one entry
  Ref<ImgNodeData> getImage();  // the default picture until the real one has been loaded, or if there is none
  bool loadingAvatar() const;
  bool isNoAvatar() const { return noAvatar; }
  int getUserId() const { return userId; }
  void setAvatar(const Ref<ImgNodeData>& picture);
  void clear();  // does nothing if the entry has never been shown
  void reload();
  void loadGif();
  // For scripts. Saves memory; the picture is read again from the device when it is needed.
  void recycleImage();

  int type = TYPE_USER;
  Ref<ImgNodeData> avatar;  // null until a widget has requested the picture
  int userId = 0;
  int location = 0;  // index among the player's pictures; other players see the first
  bool avatarLoading = false;
  // Whether a copy on the device counts only if it is newer than the player's last change.
  bool needRefresh = false;
  int size = SIZE_BIG;
  std::string avatarId;  // the entry's key in the cache
  bool isJpgButHaveGif = false;
  bool noAvatar = false;
  int64_t last_modify_avatar_time = 0;
  int64_t nextCheckTime = 0;  // time on the device's clock; nothing is loaded before it
  bool forceLoadGif = false;
  bool couldLoadImage = true;  // whether a recycled picture can be read from the device
  bool isRecycledImage = false;
  int64_t lastUseTime = -1;
  int holders = 1;

 private:
  static std::string GetSuffix(int size);  // animated pictures are too large for a mobile network
  void dropPicture();
  void outdate(int64_t changeTime);
  void load();
  void loadCopy();
  void loaded(const Ref<ImgNodeData>& picture);
};

}  // namespace game
