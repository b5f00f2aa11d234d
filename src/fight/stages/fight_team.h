// The player's three teams, and the way into a battle. Every change is sent to the server at once.
#pragma once
#include "defs/rows/fight.h"
#include "engine/touch/buttons.h"
#include "staff/cards/staff_thumb.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// "Dui": team; "ren": person.
class FightTeamInterface : public DialogBehaviour {
 public:
  using Team = Array<Ref<StaffBean>>;  // null for a free place

  static inline Ptr<FightTeamInterface> instance;

  void setdata(const Ref<FightPointDefBean>& stage);
  void setduiindex(int index);
  bool isinteam(const Ref<StaffBean>& staff) const;  // whether she is in any of the three teams

  // ---- after a change
  void sortorder();  // girls with the shortest reach come first
  void sendtoserver();
  void refreshAddStaffButton();

  // ---- buttons
  void showStaffListGiven(int slot);
  void showStaffListGiven2(const Ref<StaffBean>& staff);  // lets the player replace this girl
  void onEvent_QuickTeam(Node*);
  void onEvent_Clear(Node*);
  void onEvent_Depart(Node*);

  void onCreate() override;

  static inline int jinfightteamindex = 0;  // the team that was shown last
  Array<Team> teamStaff;
  int duiindex = 0, renindex = 0;
  Ref<FightPointDefBean> fightPointDefBean;
  List<Ptr<StaffThumb>> staffThumbs;
  Ptr<PellixButton> kuaisubianduibutton;  // "quick formation"
  Ptr<PellixButtonCurrency> button;

  // ---- set by the template
  List<Ptr<Toggle>> checkboxarray;
  List<Ptr<Node>> butarray;  // the buttons of the free places, under `butsgen`
  Ptr<Node> butsgen, zhanlinode;
  Ptr<Node> but0gen, but1gen, but2gen;

 private:
  void addButtons();
  void preparePlaces();
  void readTeams();
  void place(const Ref<StaffBean>& girl);
  void teamChanged();
  Team shownTeam() const { return teamStaff[duiindex]; }
};

}  // namespace game
