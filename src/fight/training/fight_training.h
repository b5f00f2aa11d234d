// The screen for a girl's fight training: her cards on the left, and on the right a page for her level, her weapon or
// her skills.
#pragma once
#include "fight/training/attribute_cards.h"
#include "fight/training/fight_staff_show.h"
#include "staff/cards/staff_story_node.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class FightStaffTrain0;
class FightStaffTrain1;
class FightStaffTrain2;

class FightStaffTrainInterface : public DialogBehaviour {
 public:
  static constexpr byte Train_TYPE_LevelUp = 0, Train_TYPE_Weapon = 1, Train_TYPE_Skill = 2;

  static inline Ptr<FightStaffTrainInterface> instance;
  static FightStaffTrainInterface* getInstance() { return instance.get(); }
  // Updates the cards of the shown girl on this screen and on `FightStaffInterface`, if they are open. By the time of a
  // reply the player may have moved on to another girl.
  static void showTrainedGirl();

  void setTrainStaffBean(const Ref<StaffBean>& staff);
  void showTabView(int index);
  void refreshskillicon();  // updates her two cards
  // The girl before or after the shown one, ordered by stars; after the last comes the first. Null if the shown girl
  // isn't the player's.
  Ref<StaffBean> getPickStaffBean(bool next) const;

  void initTrain();  // adds the tabs
  void showContentView(int index);
  void setjiantouvisible(bool shown);  // "jiantou": arrow

  // ---- tabs and buttons
  void onEvent_Tab(int id);
  void onEvent_ArrowLeft(Node*) { browse(false); }
  void onEvent_ArrowRight(Node*) { browse(true); }

  void uiUpdate() override;
  void onCreate() override;

  int itemId = Train_TYPE_LevelUp;  // the page that is shown
  Ref<StaffBean> staffBean;

  Ptr<Node> TopTab;  // template of a tab
  Ptr<IconTable> topTable;
  Ptr<IconGroup> iconGroup;

  Ptr<Node> Staff_Info, obj_ArrowLeft, obj_ArrowRight;
  Ptr<FightStaffAttrCard> staffAttr;
  Ptr<FightStaffShow> staffShow;
  Ptr<StaffStoryNode> staffBaseInfo;  // only where a high screen leaves room

  List<Ptr<Node>> groupList;  // the pages
  Ptr<FightStaffTrain0> train_lv;
  Ptr<FightStaffTrain2> train_weapon;
  Ptr<FightStaffTrain1> train_skill;

 private:
  void findParts();
  void browse(bool next);
  void leave();
};

}  // namespace game
