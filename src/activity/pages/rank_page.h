// An activity that ranks the players by their points.
#pragma once
#include "activity/pages/activity_page.h"
#include "activity/ranks/ranked_row.h"

namespace game {

struct Activity_RankItem_Data : GridItem_Data {
  Ref<PomActiveRank> rankBean;
};

class Activity_RankItem : public RankedRow {
 public:
  void setUserInfo(const Ref<PomActiveRank>& place);
  void initItem(const Ref<GridItem_Data>& data) override { setUserInfo(data.as<Activity_RankItem_Data>()->rankBean); }
  void onEvent_ClickHead(Node*);
  void onCreate() override;

  Ptr<Label> label_Score;
  Ref<PomActiveRank> rankBean;
};

// The activity's page: the rewards, and the player's own place.
class Mode_Rank : public ActivityPage {
 public:
  void setData(const Ref<PomActive>& activity) override;
  void initActivePropsList();
  void onEvent_but_checkRank(Node*);
  void onCreate() override;

  Ptr<GridAdapter> havedGrid;
  Ptr<Node> rewardItem;
  Ptr<Activity_RankItem> selfRank;
};

// The dialog with all places. At the end of the list it fetches more.
class ActivityRankDialog : public DialogBehaviour {
 public:
  void setBean(const Ref<PomActive>& activity, const List<Ref<PomActiveRank>>& rankBeans);
  void onCreate() override;
  void onFrame() override;

  Ptr<GridAdapter> grid;
  Ptr<Node> item;
  Ref<PomActive> pomActive;
  int page = 2;              // the next page to fetch
  bool isRefulshEnd = true;  // whether there may be another page that wasn't requested yet
};

}  // namespace game
