// The player's own wish tree. Each open slot holds a wish until dew and friends' blessings have filled it.
// Pinyin here: shui water, jingyan experience, suo lock, wancheng finished, jiao to water, ling to claim, huan change.
#pragma once
#include "activity/trees/tree_parts.h"
#include "model/beans/belongings/wish.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/cells/reward_item_count.h"

namespace game {

Ref<RewardBean> wishedItem(int resId);  // `resId` is a row in the table of wishes
void showWishTreeIcon(const Ptr<UIDovPlayer>& tree);

class WishTreeInterface : public TreesDialog {
 public:
  static inline Ptr<WishTreeInterface> instance;
  static WishTreeInterface* getInstance() { return instance.get(); }
  static void refreshIfOpen(int = 0);  // can be passed to requests as a callback

  static int getlv();
  int getlvnum(int playerLevel) const;  // how many slots are open at that level
  void refreshUI();

  void onEvent_LevelUp();
  void onEvent_Records();
  void onEvent_Help();

  void onCreate() override;
  void onStart() override { refreshUI(); }

  static inline Array<int> lvzhiarray;  // "level values": the points at the end of each level
  Array<int> lvunlocklvarray;           // the levels at which the slots open
  Ptr<GridAdapter> grid;
  Ptr<Node> gridItem;
  Ptr<Label> lvlabel, shuilabel, tishilabel;  // level, dew, today's blessings
  Ptr<UIProgressNormal> jingyan;
  Ptr<Node> jilubut, shengjibut, helpbut;  // records, level up
  Ptr<UIDovPlayer> tree;

 private:
  void listSlots();
};

struct WishTreeItem_Data : GridItem_Data {
  Ref<PomWishTreeItem> bean;
  int unlocklv = -1;  // -1 if the slot is open
  int index = 0;
};

// What a row shows of a wish, here and on a friend's tree.
class WishRow : public GridItem {
 public:
  Ptr<Label> namelabel;
  Ptr<RewardItem_Count> reward;
  Ptr<UIProgressNormal> jingyan;

 protected:
  void showWish(const PomWishTreeItem& wish);
};

class WishTreeItem : public WishRow {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;

  void onEvent_Add();
  void onEvent_Change();
  void onEvent_Water();
  void onEvent_Claim();

  Ptr<Node> suonode, addnode, nosuonode;  // locked, empty, with a wish
  Ptr<Node> wanchengnode, nowanchangnode;
  Ptr<Label> suolabel;
  Ptr<Node> huanbut, jiaobutgen, lingbutgen;
  int index = 0;

 private:
  Ptr<PellixButton> water_;
};

class WishTreeLevelupDialog : public TreesDialog {
 public:
  void onEvent_Confirm(Node* clicked);

  void onCreate() override;
  void onStart() override;

  Array<int> lvlevelupshuiarray, lvlevelupqianarray;  // points and coins ("qian") that each level takes
  Ptr<Label> label_CurLv, label_NextLv, label_AddValue, label_Price;
  Ptr<Node> keyinode, nokeyinode;  // "keyi" means possible
  Ptr<Label> noleyilabel;
  Ptr<Node> but0gen, but1gen, but2gen;
};

}  // namespace game
