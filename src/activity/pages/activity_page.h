// The parts of which the pages of the activities' window are made.
#pragma once
#include "defs/reading/cells.h"
#include "engine/draw/picture.h"
#include "model/beans/tasks/activity.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/entries.h"

namespace game {

// The head of most pages: time, description and condition.
class Activity_TopDetails : public Component {
 public:
  void setData(const Ref<PomActive>& activity);
  void onCreate() override;

  Ptr<Label> label_Time, label_Desc, label_Cond, label_Details;
  Ref<PomActive> pomActive;
  std::string baseColor = "[05355b]";

 private:
  std::string condition() const;
};

// The dialog with the long description. Its text has a title, then texts and headings in turn, all joined by "|".
class ActivityTip : public DialogBehaviour {
 public:
  void setInfo(const Ref<PomActive>& pomActive);
  void onCreate() override;

  Ptr<Label> label_Title;
  Ptr<ScrollView> scrollView;
};

// The page of an activity that the server has sent. Its background picture appears as soon as it has been loaded.
class ActivityPage : public Component {
 public:
  virtual void setData(const Ref<PomActive>& activity);
  void onCreate() override;
  void onFrame() override;

  Ptr<Picture> tex_BG;
  Ptr<Activity_TopDetails> topDetails;  // null on pages without a head
  Ref<PomActive> pomActive;

 protected:
  void addTopDetails();
  GridAdapter* raiseList(const std::string& path);  // draws the list above the window
  bool isAnnounced() const;                         // if it hasn't begun yet, tells the player so and returns true
  Ref<PomActiveReward> firstRow() const;            // null if there is none
  RewardList allRewards() const;
};

struct ActivityRow_Data : GridItem_Data {
  Ref<PomActive> pomActive;
  Ref<PomActiveReward> activeReward;
};

// The row of one of an activity's rewards. It refreshes itself from the record.
class ActivityRow : public GridItem {
 public:
  virtual void setBean(const Ref<PomActive>& activity, const Ref<PomActiveReward>& reward);
  virtual void refreshShow() {}
  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override;

  Ref<PomActive> pomActive;
  Ref<PomActiveReward> activeReward;

 protected:
  void claim();
  bool isTooEarly() const;  // by the reward's own period
  bool isTooLate() const;
  std::string exchangesLeft() const;
};

// ---- functions for pages and their dialogs

template <class Entry>
void listRewardRows(GridAdapter& list, const Ref<PomActive>& activity, const Ptr<Node>& row) {
  const auto fill = [&](Entry& entry, auto& reward) {
    entry.pomActive = activity;
    entry.activeReward = reward;
  };
  refill(list, entriesFor<Entry>(activity->rewardList, fill), row);
}
void scrollToNextReward(GridAdapter& list, const Ref<PomActive>& activity);
void listRewardCells(GridAdapter& list, const RewardList& rewards, const Ptr<Node>& cell, bool withCounts);

void announceRewards(const RewardList& rewards);
std::string activityTimeText(const PomActive& activity);

inline const std::string kNotBegun = "未开始";
void showNotBegun(PellixButton& button);

}  // namespace game
