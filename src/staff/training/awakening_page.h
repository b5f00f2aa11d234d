// Some girls can be awakened, once: to a new look, a second skill and more energy.
#pragma once
#include "defs/rows/skills.h"
#include "staff/cards/train_page.h"

namespace game {

struct StaffAwakeningBean;

class Train_3Awake : public TrainPage {
 public:
  // Without toasts only the materials count; with them, coins and hearts too.
  static bool couldUpgrade(const Ref<StaffBean>& staff, bool isShowToast);

  void setStaffBean(const Ref<StaffBean>& staff) override;
  void setStaffBean_oldskill(const Ref<StaffBean>& staff);  // for scripts; with a skill of the first kind

  void onEvent_but_Confirm(Node*);

  void onCreate() override;

  Ref<StaffAwakeningBean> awakeBean;  // none if she can't be
  Ref<Skill_workBean> skillBean_new;
  Ref<Staff_SkillBean> skillBean;

  Ptr<Label> label_Title, label_SillName, label_SkillDesc;
  Ptr<UIDovPlayer> playerSkill;
  Ptr<Node> obj_Center, obj_Bottom;
  List<Ptr<Train_MaterialItem>> train_Mat;
  Ptr<Label> label_Limit, label_Money, label_Favor;

 private:
  static bool hasFavour(const StaffBean& girl, const StaffAwakeningBean& row);  // tells him if she hasn't
  void showAllButSkill(const Ref<StaffBean>& staff);
};

}  // namespace game
