// What the pages of the activities' window are made of.
#pragma once
#include "defs/reading/cells.h"
#include "engine/draw/picture.h"
#include "model/beans/deeds/activity.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/entries.h"

namespace game {

// The head of most pages: when, what and for whom.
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

// The long description: a title, then texts and headings in turns, all joined by "|".
class ActivityTip : public DialogBehaviour {
 public:
  void setInfo(const Ref<PomActive>& pomActive);
  void onCreate() override;

  Ptr<Label> label_Title;
  Ptr<ScrollView> scrollView;
};

// The page of one of the server's activities. Its picture becomes the ground as soon as it has arrived.
class ActivityPage : public Component {
 public:
  virtual void setData(const Ref<PomActive>& activity);
  void onCreate() override;
  void onFrame() override;

  Ptr<Picture> tex_BG;
  Ptr<Activity_TopDetails> topDetails;  // where it has a head
  Ref<PomActive> pomActive;

 protected:
  void addTopDetails();
  GridAdapter* raiseList(const std::string& path);  // above the window
  bool isAnnounced() const;                         // not begun yet; he is told so
  Ref<PomActiveReward> firstRow() const;            // or none
  RewardList allRewards() const;
};

struct ActivityRow_Data : GridItem_Data {
  Ref<PomActive> pomActive;
  Ref<PomActiveReward> activeReward;
};

// One of an activity's rewards in a list. It follows the record by itself.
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
  bool isTooEarly() const;  // by the row's own window
  bool isTooLate() const;
  std::string exchangesLeft() const;
};

// ---- for pages and their dialogs

template <class Entry>
void listRewardRows(GridAdapter& list, const Ref<PomActive>& activity, const Ptr<Node>& row) {
  const auto fill = [&](Entry& entry, auto& reward) { entry.pomActive = activity, entry.activeReward = reward; };
  fillAnew(list, entriesFor<Entry>(activity->rewardList, fill), row);
}
void scrollToNextReward(GridAdapter& list, const Ref<PomActive>& activity);
void listRewardCells(GridAdapter& list, const RewardList& rewards, const Ptr<Node>& cell, bool withCounts);

void announceRewards(const RewardList& rewards);
std::string activityTimeText(const PomActive& activity);
bool countsToRefresh(int& delay, int maxLoop);  // true in every (maxLoop + 2)th frame

inline const std::string kNotBegun = "未开始";
void showNotBegun(PellixButton& button);

}  // namespace game
