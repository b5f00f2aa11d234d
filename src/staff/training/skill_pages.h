// The two pages of skills. Her skills for work are raised; those of the first kind ("old") can be drawn anew.
#pragma once
#include "anim/paint_node.h"
#include "defs/rows/skills.h"
#include "engine/touch/buttons.h"
#include "staff/cards/train_page.h"

namespace game {

// One skill on a card, and below it what the next step costs.
class SkillPage : public TrainPage {
 public:
  Ptr<Node> obj_Top, obj_Items, obj_Bottom;
  Ptr<Label> label_Upgrade_SkillName, label_Upgrade_SkillDes, label_Upgrade_SkillLv, label_Limit;
  Ptr<UIDovPlayer> skill_Icon;
  Ref<UserStaffSkill> normalSkill;

 protected:
  void findSkillCard();
  void writeSkill(const std::string& name, const std::string& effect, const std::string& level);
  void offer(bool isPossible);  // the costs and the button, or else the note
};

// The frame on her card of attributes chooses which of the two it shows. No skill rises above her quality.
class Train_0Skill : public SkillPage {
 public:
  static inline const Array<std::string> pinzhi = {"", "绿色", "蓝色", "紫色", "金色"};  // qualities, from the first

  static bool couldUpgrade(const Ref<StaffBean>& staff) { return couldUpgrade1(staff) || couldUpgrade2(staff); }
  static bool couldUpgrade1(const Ref<StaffBean>& staff) { return couldRaise(*staff, UserStaff::SKILL_PASSIVE); }
  static bool couldUpgrade2(const Ref<StaffBean>& staff) { return couldRaise(*staff, UserStaff::SKILL_ACTIVE); }
  static bool couldUpgrade_oldskill(const Ref<StaffBean>& staff);  // for scripts

  void setStaffBean(const Ref<StaffBean>& staff) override;
  void setStaffBean_oldskill(const Ref<StaffBean>& staff);  // for scripts
  void changeskill(int index);                              // 0 her first, 1 that of her awakening

  void onEvent_but_Upgrade(Node*);

  void onCreate() override;

  Ref<PomStaffSkill> normalSkill_new;  // the one that is shown
  int skilltypeidtemp = 0;             // the index of the one that was last asked for
  List<Ptr<Train_MaterialItem>> matList;
  Ptr<PellixButton> but_upgrade;

 private:
  static bool couldRaise(const StaffBean& girl, int kind);
  void showWorkSkill(int kind);
  void showNoSkill();
};

class Train_5SkillReset : public SkillPage {
 public:
  void setStaffBean(const Ref<StaffBean>& staff) override;

  void onToggle_Change();
  void onEvent_but_Reset(Node*);

  void onCreate() override;

  int selectSkill = 1;             // its group
  Ref<UserStaffSkill> advenSkill;  // that of her awakening

  Ptr<Node> defalutIcon;  // in place of a skill that she hasn't got
  Ptr<Label> label_Tab1, label_Tab2;
  Ptr<Toggle> toggle;  // of the first tab
  Ptr<Train_MaterialItem> propsItem;
  Ptr<PellixButton> but_reset;

 private:
  Ref<UserStaffSkill> chosenSkill() const;
};

// A skill of the first kind as a row, for templates that want one.
class Train_Skill_Item : public Component {
 public:
  void setSkillData(const Ref<UserStaffSkill>& skill);  // for scripts

  void onCreate() override;
  void onStart() override;

  Ptr<Label> label_Title, label_Name, label_Des;
  Ptr<Node> skillRect;
  Ptr<PaintNode> paintNode;
};

}  // namespace game
