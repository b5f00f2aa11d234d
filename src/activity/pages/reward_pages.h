// Pages that list goals and their rewards: as wide rows, or as cards.
#pragma once
#include "activity/pages/activity_page.h"

namespace game {

class Grid;
class UIDovPlayer;

// A page with a head and a list below it.
class ActivityListPage : public ActivityPage {
 public:
  // Filled anew by each setData of the subclasses.
  Ptr<GridAdapter> gridAdapter;
  Ptr<Node> obj_RewardConvertItem;  // template of the rows

 protected:
  // Call it from onCreate with the path of the row prefab; the list functions need both fields it
  // sets.
  void setUpList(const std::string& rowTemplate);
};

// ---- wide rows. "dan" means list.

class Mode_Dan : public ActivityListPage {
 public:
  void setData(const Ref<PomActive>& activity) override;
  void initConvertList();
  void onCreate() override { setUpList("Activity/RewardItemDan"); }
};

// Adds no fields; it is the type that listRewardRows is given for these rows.
struct Activity_RewardItemDan_Data : ActivityRow_Data {};

class Activity_RewardItemDan : public ActivityRow {
 public:
  void setBean(const Ref<PomActive>& activity, const Ref<PomActiveReward>& reward) override;
  void refreshShow() override;
  void onEvent_but_Click(Node*);
  void onCreate() override;

  // Background of label_Desc; its width follows the text.
  Ptr<Sprite> sprite_Title;
  Ptr<Label> label_Desc;
  Ptr<Grid> grid;
  // obj_Reward is the template of a cell; obj_Finish replaces the button once the reward is
  // claimed.
  Ptr<Node> obj_Reward, obj_Finish;
  Ptr<PellixButton> button;

 private:
  bool isClaimable() const;
  // Returns caption and colour together, so that the two can't come from different cases.
  std::pair<std::string, BUTTON_COLOR> buttonLook() const;
};

// ---- cards

class ActivityCardPage : public ActivityListPage {
 public:
  void setData(const Ref<PomActive>& activity) override;
  void initList();
  void onCreate() override;

  Ptr<Label> label_Tip;
};

// The two pages behave alike and differ only in type.
class Mode_CheckIn : public ActivityCardPage {};
class Mode_NewPlayer : public ActivityCardPage {};

struct Activity_CardItem_Data : ActivityRow_Data {};

class Activity_CardItem : public ActivityRow {
 public:
  void setBean(const Ref<PomActive>& activity, const Ref<PomActiveReward>& reward) override;
  void refreshShow() override;
  void onEvent_but_Click(Node*);
  void onEvent_Icon(Node* icon, bool down);
  void onCreate() override;

  Ptr<Sprite> bg;
  Ptr<Label> label_Title, label_Desc, label_Count, label_Flag;
  // Icon of the first reward; pressing it explains the item, clicking it acts like the card.
  Ptr<UIDovPlayer> player;
  Ptr<Node> obj_Flag;

 private:
  void describeDay();
  void describeGoal();
  void showGrey(bool grey);
  // Serves both the flag and the toast.
  std::string whyClosed() const;
};

}  // namespace game
