// The wish tree of a visited restaurant, and the record of friends who have helped with the player's own tree.
#pragma once
#include "activity/trees/wish_tree.h"
#include "ui/blocks/cells/emoji_label.h"

namespace game {

struct X11517Response;

class WishTreeInterfaceFriend : public TreesDialog {
 public:
  static inline Ptr<WishTreeInterfaceFriend> instance;
  static WishTreeInterfaceFriend* getInstance() { return instance.get(); }

  void refreshUI();
  void onEvent_Bless();

  void onCreate() override;
  void onStart() override { refreshUI(); }

  Ptr<GridAdapter> grid;
  Ptr<Node> gridItem;
  Ptr<UIDovPlayer> tree;
  Ptr<Node> wishbut;  // parent of `zhenbut`
  Ptr<PellixButton> zhenbut;
};

struct WishTreeFriendItem_Data : GridItem_Data {
  Ref<PomWishTreeItem> bean;
  int index = 0;
};

class WishTreeFriendItem : public WishRow {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void onEvent_Help();

  Ptr<Label> zuanlabel;  // "zuan" means crystals
  Ptr<Node> songbut;     // "song" means give
};

// Asks whether to fulfil a friend's wish with bought crystals.
class WishTreeHelpDialog : public DialogBehaviour {
 public:
  void setdata(const Ref<PomWishTreeItem>& wish, int place);
  void onEvent_Help();
  void onEvent_GiveUp() { closeDialog(fangqibut.get()); }

  void onCreate() override { setShowAnim(true); }
  void onStart() override;
  void onFrame() override;

  Ptr<UIEmojiLabel> label;
  Ptr<RewardItem_Count> reward;
  Ptr<Label> shuilabel, chongzhizuanlabel;  // the dew that the player gets; the player's bought crystals
  Ptr<Node> songbut, fangqibut;
  Ref<PomWishTreeItem> bean;
  int index = 0;
  int askedFor = -1;  // the wish whose price the player has seen; the friend can replace it meanwhile
};

class WishTreeRecordInterface : public TreesDialog {
 public:
  void setdata(const Ref<X11517Response>& response);
  void onCreate() override {
    setShowAnim(true);
    addCloseButton(428, 305);
  }

  Ptr<GridAdapter> grid;
  Ptr<Node> gridItem;
};

struct WishTreeRecordItem_Data : GridItem_Data {
  Ref<PomWishTreeLog> bean;
  Ref<UserInfo> userinfo;
};

class WishTreeRecordItem : public GridItem {
 public:
  static std::string withoutColours(std::string name);

  void initItem(const Ref<GridItem_Data>& data) override;
  void onEvent_Head();

  Ptr<ImgNode> touicon;
  Ptr<Label> timelabel, xxlabel;
};

}  // namespace game
