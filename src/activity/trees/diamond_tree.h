// The diamond tree's dialog: its level, and the points that harvesting friends leave towards a bonus.
#pragma once
#include "activity/trees/tree_parts.h"
#include "ui/blocks/cells/progress.h"

namespace game {

class TreeDialog : public TreesDialog {
 public:
  int getlv() const;
  float getvalue() const;  // of the way to the next level, in whole hundredths
  void onEvent_Claim();

  void onCreate() override;
  void onStart() override;

  Array<int> lvzhiarray, lvzuanarray;  // of each level: the experience that ends it, the diamonds it brings a day
  Ptr<Label> levellabel, infolabel, zuanlabel;
  Ptr<UIProgressNormal> jingyan, leiji;  // experience; points
  Ptr<Node> rewardItem;                  // a friend's row
  Ptr<GridAdapter> grid;
  Ptr<Node> butgen;
  Ptr<PellixButton> but;

 private:
  std::pair<int, int> wayToNextLevel() const;  // the experience gained in this one, and what it takes
  void showPoints();
  void listHarvesters();
};

struct TreeTouItem_Data : FriendTouItem_Data {};

class TreeTouItem : public FriendTouItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void refreshFlag();

  Ptr<Node> zuan;  // he has a tree too
};

}  // namespace game
