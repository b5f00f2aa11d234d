// The page that awakens a girl. Some girls can be awakened once, which gives them a new look, a second skill and more
// energy.
#pragma once
#include "defs/rows/skills.h"
#include "staff/cards/train_page.h"

namespace game {

struct StaffAwakeningBean;

class Train_3Awake : public TrainPage {
 public:
  // Whether the player has the materials. With `isShowToast`, coins and hearts must be enough, too, and a message says
  // what is missing.
  static bool couldUpgrade(const Ref<StaffBean>& staff, bool isShowToast);

  void setStaffBean(const Ref<StaffBean>& staff) override;
  // The same with a skill of the old kind; for scripts.
  void setStaffBean_oldskill(const Ref<StaffBean>& staff);

  void onEvent_but_Confirm(Node*);

  void onCreate() override;

  Ref<StaffAwakeningBean> awakeBean;  // null if the girl can't be awakened
  Ref<Skill_workBean> skillBean_new;
  Ref<Staff_SkillBean> skillBean;

  Ptr<Label> label_Title, label_SillName, label_SkillDesc;
  Ptr<UIDovPlayer> playerSkill;
  Ptr<Node> obj_Center, obj_Bottom;
  List<Ptr<Train_MaterialItem>> train_Mat;
  Ptr<Label> label_Limit, label_Money, label_Favor;

 private:
  static bool hasFavourOrExplain(const StaffBean& girl, const StaffAwakeningBean& row);  // if not, a message says so
  void showAllButSkill(const Ref<StaffBean>& staff);
};

}  // namespace game
