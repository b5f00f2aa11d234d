// The weekly contest in a group of restaurants. Its tabs show the tasks that earn points, the ranking, the rewards of
// each tier, and how often the player has reached each tier.
#pragma once
#include "defs/reading/cells.h"
#include "engine/scene/routine.h"
#include "engine/touch/scroll_view.h"
#include "model/beans/tasks/goals.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class HeadIcon;
class RewardItem_Count;

using ContestRanks = List<Ref<PomContestRank>>;

// The row of a task.
class MatchItem0 : public Component {
 public:
  void setdata(int index, const List<Ref<PomTaskContest>>& tasks);

  Ptr<Label> label0, label1, label2, label3;  // task; its points; points earned with it; bonus
};

// The row of a player. "fen" means points.
class MatchItem1 : public Component {
 public:
  void setdata(int index, const ContestRanks& ranks);
  void onEvent_ClickHead();

  Ptr<HeadIcon> headicon;
  Array<Ptr<Node>> iconarray;  // badges of the four tiers, then the number of the place
  Ptr<Label> namelabel, fenlabel;
  float backupy = 0;  // the row's y if there is no gap above it
  int userid = 0;

 private:
  void showBadge(const PomContestRank& line);
};

class MatchTierRow : public Component {
 public:
  Array<Ptr<Node>> iconarray;
  Ptr<Label> namelabel;

 protected:
  void showTier(int tier);
};

// The row with the rewards of a tier.
class MatchItem2 : public MatchTierRow {
 public:
  void setdata(int tier, const RewardList& rewards);

  Array<Ptr<RewardItem_Count>> reward;
};

// The row that tells how often the player has reached a tier.
class MatchItem3 : public MatchTierRow {
 public:
  void setdata(int tier, int count);

  Ptr<Label> fenlabel;
};

class MatchInteface : public DialogBehaviour {
 public:
  static inline Ptr<MatchInteface> instance;
  static MatchInteface* getInstance() { return instance.get(); }
  // Sorts and numbers `all`; returns the best ones and those around the player.
  static ContestRanks shownOf(ContestRanks& all, int userId);

  void switchTab(int index);
  Routine setShowTabIndex(int index);
  void sortranks(ContestRanks list);
  void panel0refresh();
  void panel1refresh();
  void panel2refresh();
  void panel3refresh();
  void updateLimitLabel();

  void onCreate() override;
  void onStart() override;
  void onFrame() override;

  int tabIndex = 0;
  Ptr<IconTable> topTable;
  Ptr<Node> TopTab;
  ContestRanks ranks;                      // the players that are shown
  Array<int> chengjiuzhi = Array<int>(4);  // "chengjiu" means achievement: how often the player has reached each tier
  Ptr<Label> LimitLabel;
  List<Ptr<MatchItem0>> panel0itemarray;
  List<Ptr<MatchItem1>> panel1itemarray;
  List<Ptr<MatchItem2>> panel2itemarray;
  List<Ptr<MatchItem3>> panel3itemarray;
  Ptr<Node> panel1diannode, panel1diannode2;  // "dian" means dots: for places that are left out, and at the end

  // ---- set by the template
  Array<Ptr<Node>> panelList;
  Ptr<Node> tempitem0, tempitem1, tempitem2, tempitem3, tempitemdian;
  Ptr<Node> panel0timenode, panel0normalnode, matchlasttimenode;
  Ptr<Label> panel0timelabel;
  Ptr<ScrollView> panel1scollview;

 private:
  void fetch();
  void showDots(Ptr<Node>& dots, int row, float lower);

  bool wasPausing_ = false;
};

}  // namespace game
