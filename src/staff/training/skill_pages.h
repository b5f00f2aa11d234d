// The two pages about skills. One raises a girl's skills for work. The other replaces a skill of the old kind by a
// random one.
#pragma once
#include "anim/paint_node.h"
#include "defs/rows/skills.h"
#include "engine/touch/buttons.h"
#include "staff/cards/train_page.h"

namespace game {

// Base of both pages: one skill on a card, and below it what the next step costs.
class SkillPage : public TrainPage {
 public:
  Ptr<Node> obj_Top, obj_Items, obj_Bottom;
  Ptr<Label> label_Upgrade_SkillName, label_Upgrade_SkillDes, label_Upgrade_SkillLv, label_Limit;
  Ptr<UIDovPlayer> skill_Icon;
  Ref<UserStaffSkill> normalSkill;

 protected:
  void findSkillCard();
  void writeSkill(const std::string& name, const std::string& effect, const std::string& level);
  void offer(bool isPossible);  // shows the costs and the button, or otherwise the note
};

// The frame on the card with the girl's attributes selects which of her two skills is shown. The level of a skill can't
// exceed the girl's quality.
class Train_0Skill : public SkillPage {
 public:
  // Names of the qualities, from the lowest.
  static inline const Array<std::string> pinzhi = {"", "绿色", "蓝色", "紫色", "金色"};

  static bool couldUpgrade(const Ref<StaffBean>& staff) { return couldUpgrade1(staff) || couldUpgrade2(staff); }
  static bool couldUpgrade1(const Ref<StaffBean>& staff) { return couldRaise(*staff, UserStaff::SKILL_PASSIVE); }
  static bool couldUpgrade2(const Ref<StaffBean>& staff) { return couldRaise(*staff, UserStaff::SKILL_ACTIVE); }
  static bool couldUpgrade_oldskill(const Ref<StaffBean>& staff);  // for scripts

  void setStaffBean(const Ref<StaffBean>& staff) override;
  void setStaffBean_oldskill(const Ref<StaffBean>& staff);  // for scripts
  void changeskill(int index);                              // 0: the girl's first skill, 1: that of her awakening

  void onEvent_but_Upgrade(Node*);

  void onCreate() override;

  Ref<PomStaffSkill> normalSkill_new;  // the skill that is shown
  int skilltypeidtemp = 0;             // index of the skill that was raised last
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

  int selectSkill = 1;             // group of the selected skill
  Ref<UserStaffSkill> advenSkill;  // the skill of the girl's awakening

  Ptr<Node> defalutIcon;  // shown if the girl doesn't have the selected skill
  Ptr<Label> label_Tab1, label_Tab2;
  Ptr<Toggle> toggle;  // the first tab
  Ptr<Train_MaterialItem> propsItem;
  Ptr<PellixButton> but_reset;

 private:
  Ref<UserStaffSkill> chosenSkill() const;
};

// A row that shows a skill of the old kind, for templates that need one.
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
