// The dialog for one of the player's profile pictures, and for the frame around it.
#pragma once
#include "defs/rows/items.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

struct RewardBean;

struct HeadIconRectItem_Data : GridItem_Data {
  Ref<P_FrameDefBean> def;
  bool isGet = false;  // whether the player owns it
  std::function<void(Node* row)> callObj;
};

// The row of a frame ("rect").
class HeadIconRectItem : public GridItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;

  void onEvent_ClickItem(Node* clicked);
  void onEvent_Icon(Node* pressed, bool state);

  Ptr<UIDovPlayer> player;
  Ptr<Node> obj_Lock;
  Ref<HeadIconRectItem_Data> temp;
  std::function<void(Node* row)> callObj;
  Ref<RewardBean> bean;
};

class Setting_HeadIconDialog : public DialogBehaviour {
 public:
  static constexpr int FIRST_SLOT = 1, LAST_SLOT = 8;

  // ---- pictures from elsewhere. If the data is no picture, the slot stays as it is.
  static void UploadAvatar(int location, const Array<byte>& data);  // replaces the slot's picture
  static Routine takePictureFromTheWeb(std::string url);            // into the first slot
  static std::string getAvatarHost();  // address of the random pictures; "{0}" stands for the number
  Routine getRandomAvatar(int location);

  void setHeadIcon(int index);
  void initList();
  void setRectPosition(Node* row);

  void onEvent_Random(Node* clicked);
  void onEvent_ChangeImage(Node* clicked);
  void onEvent_SetMain(Node* clicked);
  void onEvent_Delect(Node* clicked);
  void onEvent_Close(Node* clicked);
  void clickNullZone(Node* obj) override { onEvent_Close(obj); }

  void onCreate() override;
  void onStart() override { initList(); }
  void onFrame() override;
  void saveChanges() override;

  Ref<Avatar> avatar;
  int avatarIndex = FIRST_SLOT;
  int avatarFrameIndex = 0;  // the frame in the preview
  Ptr<Node> obj_Rect;        // marks the chosen row
  Ptr<HeadIcon> headIcon;
  Ptr<Node> obj_Item;
  Ptr<GridAdapter> gridAdapter;
  Ptr<HeadIconRectItem> script;  // the chosen row

 private:
  void addButtons();
  bool isFetching_ = false;  // whether a random picture is being downloaded
};

}  // namespace game
