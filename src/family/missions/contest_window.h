// The families' weekly contest: the window, and its tabs of ranking and honours. The first tab is the mission board.
#pragma once
#include "family/emblems.h"
#include "family/missions/contest_parts.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/cells/progress.h"

namespace game {

class FamilyTaskBarInteface : public DialogBehaviour {
 public:
  static inline Ptr<FamilyTaskBarInteface> instance;
  // Where to jump when the player is back in the restaurant; -1 for nowhere.
  static inline int familymissionjumpid = -1;

  void initTopTab();
  void onToggle_TopEvent(int index) { switchTab(index); }
  void switchTab(int index);
  void refreshPage();  // refreshes the open tab

  void onCreate() override;
  void onFrame() override;

  Ptr<Node> TopTab;
  Ptr<IconTable> topTable;
  int tabIndex = 0;
  Ptr<Node> lasttimenode;
  Ptr<Label> lasttimelabel;
  Array<Ptr<Node>> panelList;
};

// The row of one family in the group. Fen: points; bao: box; paizi: sign.
class FamilyTaskRankItem : public Component {
 public:
  void setdata(int index, const List<Ref<PomFamilyContestRank>>& list);
  void onFrame() override { imgNode->show(familyAvatar, danLevel); }

  Ptr<Label> namelabel, levellabel, fenlabel, baolabel;
  Ptr<FamilyHeadIcon> imgNode;
  Ref<FamilyAvatar> familyAvatar;
  int danLevel = 0;
  Array<Ptr<Node>> iconarray;  // 1 to 3: medals; 4: the number for all other places
  Ptr<Sprite> paizinode;       // whether the family would rise, stay or fall

 private:
  void showPlace(int place);
};

// The family's points, the boxes that they open, and its rivals.
class FamilyTaskPanel1 : public Component {
 public:
  void refresh();
  void onEvent_BoxPress(Node* box, bool isDown);
  void onCreate() override;

  Ptr<Grid> rankgrid, baogrid;
  Ptr<Node> rankitem, baoitem;
  Ptr<Label> fenlabel;
  Ptr<UIProgressNormal> jindutiao;  // "progress bar"

 private:
  void showBoxes(int score);
  void showRanking(const List<Ref<PomFamilyContestRank>>& ranking);
};

// How often the family has come first, second and third in each league ("duan"), the highest first.
class FamilyTaskPanel2 : public Component {
 public:
  void refresh();
  void onStart() override { refresh(); }
  void onFrame() override;

  Array<Ptr<Label>> label, duannamelabel;
  Array<Ptr<FamilyHeadIcon>> imgNode;
};

}  // namespace game
