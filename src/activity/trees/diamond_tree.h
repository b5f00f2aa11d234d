// The dialog of the diamond tree. It shows the tree's level, and the points towards a bonus, which friends earn by
// harvesting.
#pragma once
#include "activity/trees/tree_parts.h"
#include "ui/blocks/cells/progress.h"

namespace game {

class TreeDialog : public TreesDialog {
 public:
  int getlv() const;
  float getvalue() const;  // share of the way to the next level, in steps of 0.01
  void onEvent_Claim();
  void refresh();  // shows the level, the points and the friends who have harvested

  void onCreate() override;
  void onStart() override;

  Array<int> lvzhiarray, lvzuanarray;  // for each level: the experience that ends it; its diamonds a day
  Ptr<Label> levellabel, infolabel, zuanlabel;
  Ptr<UIProgressNormal> jingyan, leiji;  // experience; points
  Ptr<Node> rewardItem;                  // template of a friend's row
  Ptr<GridAdapter> grid;
  Ptr<Node> butgen;
  Ptr<PellixButton> but;

 private:
  std::pair<int, int> wayToNextLevel() const;  // experience gained in this level; experience that the level takes
  void showPoints();
  void listHarvesters();
};

struct TreeTouItem_Data : FriendTouItem_Data {};

class TreeTouItem : public FriendTouItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void refreshFlag();

  Ptr<Node> zuan;  // shown if this friend has a tree, too
};

}  // namespace game
