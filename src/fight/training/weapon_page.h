// The page for a girl's weapon. One sheet raises the weapon's level, the other draws new attributes for its holes.
#pragma once
#include "engine/touch/buttons.h"
#include "staff/cards/train_page.h"

namespace game {

struct FightWeaponDefBean;

// One hole. The player can lock it, so that it keeps its attribute.
class FightStaffTrain2Item : public Component {
 public:
  void setdata(const std::string& text, bool placeholder, bool atMax);
  void setSelect(bool locked);

  void press(bool over);  // shows what lifting the finger would do
  void release();
  bool containspoint2(Vec2 point) const;  // `point` is in world coordinates
  void onEvent_but(Node*) { release(); }

  void onStart() override;

  bool selectflag = false;  // locked
  bool kongflag = false;    // "kong": empty; it only tells what opens the next hole
  bool maxflag = false;

  // ---- set by the template
  Ptr<Node> selectnode, dinode;
  Ptr<Label> label;
};

// Sheet 0 strengthens, sheet 1 refines ("xi", "XL").
class FightStaffTrain2 : public TrainPage {
 public:
  void setStaffBean(const Ref<StaffBean>& staff) override;  // unlocks all holes if it is another girl
  void refreshInfo();                                       // updates what refining costs
  void settabindex(int tab);
  static bool couldUpgrade(const Ref<StaffBean>& staff) { return false; }  // always false, so its tab is never marked

  // ---- buttons and touches
  void onEvent_Confirm(Node*);
  void onEvent_ConfirmXL(Node*);
  void onNodePress(Node*, bool pressed);
  void onNodeDrag(Node*, Vec2);
  void onPointerDown();  // for scripts

  void onCreate() override;

  Vec2 pressPoint;
  // The attributes that are shown, and their icons: first for a physical weapon, then for a magic one.
  Array<int> eattrid1 = {0, 1, 3, 4}, eattrid2 = {0, 2, 3, 4};
  Array<int> staffattr1fighticon1 = {3, 4, 6, 7}, staffattr1fighticon2 = {3, 5, 6, 7};

  // ---- set by the template: the weapon
  Ptr<Label> namelabel;
  Ptr<UIDovPlayer> icon;
  Ptr<Sprite> icondi;
  List<Ptr<Label>> baseattrlabel, exattrlabel;
  List<Ptr<Toggle>> checkboxarray;
  Ptr<Node> node0, node1, obj_Bot;

  // ---- strengthening
  Ptr<Node> node0maxnode, node0nomaxnode;
  Ptr<Label> node0lv0label, node0lv1label, needcoinlabel;
  Ptr<Label> jieshaolabel;  // the attributes of all holes
  List<Ptr<Label>> lvaddattrlabel;
  List<Ptr<Train_MaterialItem>> train_Mat;

  // ---- refining; "shuijing": crystal
  List<Ptr<FightStaffTrain2Item>> xiitem;
  Ptr<Node> pressdragnode;
  Ptr<Label> xilabel, xishuijingnumlabel, needcoinlabel1;

 private:
  Ptr<PellixButton> refine_;

  PomWeapon& weapon() const { return *staffBean->bean->weapon; }
  const FightWeaponDefBean& row() const;
  bool canGrow() const { return weapon().level < staffBean->getFightLv(false); }

  void showWeapon();
  void showAttributes();
  void showHoles();
  void showNextLevel();

  std::string locks() const;  // a "1" for each locked hole, a "0" for the others
  int lockedHoles() const;
  bool hasHoleToDraw() const { return lockedHoles() < staffBean->getweaponattrbopennum(); }
  bool risksABestHole() const;
  void refine(const std::string& locks);
};

}  // namespace game
