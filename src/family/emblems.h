// The families' emblems: their cache, and the widget that shows one in the frame of its league.
#pragma once
#include <optional>

#include "ui/blocks/cells/head_icon.h"

namespace game {

// One family's emblem, shared by all widgets that show it. They call `getImage` in every frame, because the picture may
// still be loading.
struct FamilyAvatar : Record {
  explicit FamilyAvatar(const std::string& uid = "");
  Ref<ImgNodeData> getImage();        // the default picture until the emblem is loaded
  void clear() { avatar = nullptr; }  // the picture is freed with the last widget that shows it

  std::string avatarUid;
  Ref<ImgNodeData> avatar;
  int64_t createTime = 0;
  bool isLoadLocalSuccess = false;
};

struct FamilyAvatarManager {
  static Ref<FamilyAvatar> getFamilyAvatar(const std::string& uid);
  static void delFamilyAvatar(const std::string& uid);
  static void delFamilyAvatar(const Ref<FamilyAvatar>& avatar);
  static void clear();  // if there are too many, removes the newest

  // ---- copies on the device
  static std::string FamilyAvatarRoot();
  static std::optional<std::string> fileOf(const std::string& uid);  // none if `uid` isn't a plain file name

  static inline int64_t maxFamilyCount = 50;
  static inline List<Ref<FamilyAvatar>> avatars;
};

// The widget that shows an emblem, as in "TavrFamily/Emblem".
class FamilyHeadIcon : public Component {
 public:
  void setImgNode(const Ref<ImgNodeData>& imgData, int64_t danLevel);
  void setRect(int id);                                      // the league ("dan"), which decides the frame
  void show(const Ref<FamilyAvatar>& emblem, int danLevel);  // null changes nothing
  void showOwn();

  void onCreate() override { bind(); }

  Ptr<ImgNode> imgNode;
  Ptr<UIDovPlayer> player;  // draws the frame
  int rectId = -1;

 private:
  void bind();
};

}  // namespace game
