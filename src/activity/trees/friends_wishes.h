// The wish tree between friends: that of a visited restaurant, and the record of who has helped the own.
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
  Ptr<Node> wishbut;  // holds the next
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

  Ptr<Label> zuanlabel;  // zuan: crystals
  Ptr<Node> songbut;     // song: to give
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
  Ptr<Label> shuilabel, chongzhizuanlabel;  // the dew that he gets; his bought crystals
  Ptr<Node> songbut, fangqibut;
  Ref<PomWishTreeItem> bean;
  int index = 0;
  int askedFor = -1;  // the wish that he was told the price of: the friend may hang up another meanwhile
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
