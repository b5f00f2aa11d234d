// The families' emblems: their cache, and the widget that shows one in the frame of its league.
#pragma once
#include <optional>

#include "ui/blocks/cells/head_icon.h"

namespace game {

// Shared by all who show it. They ask for its picture in every frame, for it may still be on its way.
struct FamilyAvatar : Record {
  explicit FamilyAvatar(const std::string& uid = "");
  Ref<ImgNodeData> getImage();        // the default one until its own has come, and if there is none
  void clear() { avatar = nullptr; }  // the picture goes with the last widget that shows it

  std::string avatarUid;
  Ref<ImgNodeData> avatar;
  int64_t createTime = 0;
  bool isLoadLocalSuccess = false;
};

struct FamilyAvatarManager {
  static Ref<FamilyAvatar> getFamilyAvatar(const std::string& uid);
  static void delFamilyAvatar(const std::string& uid);
  static void delFamilyAvatar(const Ref<FamilyAvatar>& avatar);
  static void clear();  // of too many, the newest go

  // ---- copies on the device
  static std::string FamilyAvatarRoot();
  static std::optional<std::string> fileOf(const std::string& uid);  // none unless it is a plain name

  static inline int64_t maxFamilyCount = 50;
  static inline List<Ref<FamilyAvatar>> avatars;
};

// "TavrFamily/Emblem" is one.
class FamilyHeadIcon : public Component {
 public:
  void setImgNode(const Ref<ImgNodeData>& imgData, int64_t danLevel);
  void setRect(int id);                                      // the league ("dan")
  void show(const Ref<FamilyAvatar>& emblem, int danLevel);  // none changes nothing
  void showOwn();

  void onCreate() override { bind(); }

  Ptr<ImgNode> imgNode;
  Ptr<UIDovPlayer> player;  // draws the frame
  int rectId = -1;

 private:
  void bind();
};

}  // namespace game
