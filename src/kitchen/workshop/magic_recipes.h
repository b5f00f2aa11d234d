// What can go into the cauldron: the list of recipes, and how often one of them is to be made.
#pragma once
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

class PellixButton;
class CountStepper;
class GridAdapter;
class Label;
class PaintNode;
class RewardItem_Count;
struct P_ArticleBean;
struct RecipeDefBean;

// Lists the recipes that the alchemist's favour has unlocked, and the next one.
class MagicRecipeDialog : public DialogBehaviour {
 public:
  void onCreate() override;
  void onStart() override;

  Ptr<Node> obj_Item;
  Ptr<GridAdapter> grid;
  static inline Ptr<MagicRecipeDialog> instance;
};

struct MagicRecipeItem_Data : GridItem_Data {
  Ref<RecipeDefBean> bean;
  bool isUnlock = false;
};

class MagicRecipeItem : public GridItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;

  Ptr<Label> label_Name, label_Time;
  Ptr<Label> label_RemainTime;  // how often it can still be made
  Array<Ptr<RewardItem_Count>> rewardItems;
  Ptr<RewardItem_Count> rewardFinish;
  Ref<MagicRecipeItem_Data> temp;

 private:
  Ptr<PellixButton> make_;
};

class MagicRecipeSelectDialog : public DialogBehaviour {
 public:
  void setInfo(const Ref<RecipeDefBean>& recipe);

  void onCreate() override;

  Ptr<Label> label_Name, label_Time;
  Array<Ptr<RewardItem_Count>> rewardItems;
  Ptr<RewardItem_Count> rewardFinish;
  Ptr<Label> label_selectCount;
  Ptr<CountStepper> stepper;
  int selectCount = 1, maxselecttCount = 1;
  Ref<RecipeDefBean> bean;

 private:
  void choose(int count);
  void begin();
};

// An article with its name and how many of it the player has. A tap chooses it. Its template is
// "MagicDialog/MagicStickDialogItem".
class MagicStickDialogItem : public Component {
 public:
  void setStick(const Ref<P_ArticleBean>& article, callbackObj onChoice);  // for scripts

  void onCreate() override;

  Ptr<Label> label_Name, label_Count;
  Ptr<PaintNode> paintNode;
  Ref<P_ArticleBean> def;
  callbackObj callObject;

 private:
  int held() const;
};

}  // namespace game
