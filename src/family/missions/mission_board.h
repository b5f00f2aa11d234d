// The contest's first tab: the family's board of missions, the chosen notice, and the player's own mission.
// Butzu: a group of buttons; jie: accept; biao, suo: lock; qubiao, jiesuo: unlock; jiasu: hurry; jinbi: the points.
#pragma once
#include "family/missions/mission_notice.h"
#include "ui/blocks/buttons/pellix_button.h"

namespace game {

class FamilyTaskPanel0 : public Component {
 public:
  enum View { noticeView, missionView };
  static inline Ptr<FamilyTaskPanel0> instance;

  // ---- fetching
  void refresh();          // requests everything about the contest
  void refreshlist2();     // for scripts
  void refreshlistsend();  // for scripts; only the board

  // ---- showing
  void refreshlist1();  // refreshes the board
  void refreshbut();    // refreshes the chosen notice
  void refreshmission();
  void refreshrecord();  // refreshes how many more missions the player may take
  void setselectmissionnotice(const Ref<PomFamilyMissionNotice>& notice, Node* row);
  void setlisttype(int view);

  // ---- the chosen notice
  void onEvent_buttonjie(Node*);
  void onEvent_buttondel(Node*);
  void onEvent_buttonsuo(Node*);
  void onEvent_buttonjiesuo(Node*);
  void onEvent_buttonjiasu(Node*);

  // ---- the player's own mission
  void onEvent_buttondelmission(Node*);
  void onEvent_buttonfinishmission(Node*);
  void onEvent_buttongomission(Node*);
  void onEvent_buttonrecord(Node*);

  void onCreate() override;
  void onFrame() override;

  Ptr<Node> nextnode, ingnode;  // shown between two contests, and during one
  Ptr<Label> nexttimelabel;
  Ptr<GridAdapter> grid;
  Ptr<Node> itemObject, selectkuang;  // kuang: frame
  Ptr<Toggle> typecheck0, typecheck1;
  Ptr<Node> list0, list1;
  int listtypeshow = -1;

  Ref<PomFamilyMissionNotice> selectmissionnotice;
  Ptr<FamilyTaskItem> selectitemnode;
  Ptr<Label> xunzhanglabel, jinbilabel, timelabel, neironglabel;
  Ptr<Node> butzu0, butzu1, butzu2;  // the buttons for a free notice, a locked one and a covered one
  Ptr<Node> butzu0delgen, butzu0jiegen, butzu0biaogen, butzu1delgen, butzu1jiegen, butzu1qubiaogen, butzu2jiasugen;
  Ptr<PellixButtonCurrency> jiasubut;

  Ptr<FamilyTaskItem> nowmissionitemnode;
  Ptr<Node> nomissionnode, havemissionnode;
  Ptr<Label> nowmissionneirong, nowmissionjindu, nowmissiontime, nowmissionxunzhanglabel, nowmissionjinbilabel;
  Ptr<Node> goorfinishgen, delgen;
  Ptr<PellixButton> delmissionbut, finishmissionbut, gomissionbut;
  Ptr<Label> recordlabel;
  Ptr<Node> recordbut;

 private:
  void refreshOtherPage();
  using Handler = void (FamilyTaskPanel0::*)(Node*);
  PellixButton* addButton(const Ptr<Node>& anchor, BUTTON_SIZE size, BUTTON_COLOR colour, const std::string& text,
                          Handler handler);
  callbackInt thenDo(std::initializer_list<void (FamilyTaskPanel0::*)()> steps);
  void showView(int view);
  void showPhase();
  void redrawNotices();
  void showOwnMission() { showView(missionView); }
  void followMission();

  int64_t askedAt_ = 0;
};

}  // namespace game
