// One of the player's slots for a profile picture, and the frame that he wears round it.
#pragma once
#include "defs/rows/items.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

struct RewardBean;

struct HeadIconRectItem_Data : GridItem_Data {
  Ref<P_FrameDefBean> def;
  bool isGet = false;  // he owns it
  std::function<void(Node* row)> callObj;
};

// A frame ("rect") in the list.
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

  // ---- pictures from elsewhere; what is no picture leaves the slot as it is
  static void UploadAvatar(int location, const Array<byte>& data);  // in place of the one that is there
  static Routine takePictureFromTheWeb(std::string url);            // into the first slot
  static std::string getAvatarHost();                               // of the random ones; "{0}" for the number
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
  void onPause(bool paused) override;
  void onDestroy() override;

  Ref<Avatar> avatar;
  int avatarIndex = FIRST_SLOT;
  int avatarFrameIndex = 0;  // in the preview
  Ptr<Node> obj_Rect;        // marks the chosen row
  Ptr<HeadIcon> headIcon;
  Ptr<Node> obj_Item;
  Ptr<GridAdapter> gridAdapter;
  Ptr<HeadIconRectItem> script;  // the chosen row

 private:
  void sendFrame() const;
  void addButtons();
  bool isFetching_ = false;     // a random picture is on its way
  bool isFrameChosen_ = false;  // the rows may be gone before the dialog is
};

}  // namespace game
