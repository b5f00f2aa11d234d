// The training screen. On the left are the cards of one girl, on the right a page for each way in which she can grow.
#pragma once
#include "defs/rows/staff.h"
#include "staff/cards/staff_attr_card.h"
#include "staff/cards/staff_show.h"
#include "staff/cards/staff_story_node.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class Train_0Skill;
class Train_1StarUp;
class Train_2QualityUp;
class Train_3Awake;
class Train_4LevelUp;
class Train_5SkillReset;

class TrainInstance : public DialogBehaviour {
 public:
  // The last page has no tab: it opens only when the player uses its item in the warehouse.
  static constexpr byte Train_TYPE_LevelUp = 0, Train_TYPE_QualityUp = 1, Train_TYPE_StarUp = 2, Train_TYPE_Awake = 3,
                        Train_TYPE_Skill = 4, Train_TYPE_SkillReset = 5;

  static inline Ptr<TrainInstance> instance;
  static TrainInstance* getInstance() { return instance.get(); }

  void setTrainStaffBean(const Ref<StaffBean>& staff);  // also called after each training, to refresh the screen
  void showTabView(int index);

  // ---- the girls that the arrows lead to, in the order that they had when the screen opened
  void initpicklist();
  Ref<StaffBean> getPickStaffBean(bool next) const;  // null if the girl on the screen isn't in the list
  void removeLeftRightStaff(int64_t uid);

  // ---- taps
  void onEvent_Tab(int id);
  void onEvent_switch_Staff(Node*);
  void onEvent_ArrowLeft(Node*) { browse(false); }
  void onEvent_ArrowRight(Node*) { browse(true); }

  void uiUpdate() override;  // marks the tabs where something can be raised
  void onCreate() override;

  int itemId = Train_TYPE_LevelUp;  // index of the visible page
  Ref<StaffBean> staffBean;
  StaffList leftrightlist;

  Ptr<Node> TopTab;  // template of a tab
  Ptr<IconTable> topTable;
  Ptr<IconGroup> iconGroup;

  Ptr<Node> Staff_Info;
  Ptr<StaffAttrCard> staffAttr;
  Ptr<StaffShow> staffShow;
  Ptr<StaffStoryNode> staffBaseInfo;  // null if the screen isn't high enough for it
  Ptr<StoriesButton> storiesBut;
  Ptr<PellixButton> switchbut;
  Ptr<Node> obj_ArrowLeft, obj_ArrowRight;

  List<Ptr<Node>> groupList;  // the pages
  Ptr<Train_4LevelUp> train_LevelUp;
  Ptr<Train_2QualityUp> train_QualityUp;
  Ptr<Train_1StarUp> train_StarUp;
  Ptr<Train_3Awake> train_Awake;
  Ptr<Train_0Skill> train_Skill;
  Ptr<Train_5SkillReset> train_LevelReset;

 private:
  void prepareCards();
  void findPages();
  void initTrain();
  bool isCommonGirl() const { return staffBean && staffBean->def->Rare == StaffRareDef::STAFF_RARE_N; }
  void browse(bool next);
  void leave();
};

}  // namespace game
