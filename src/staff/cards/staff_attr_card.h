// What a girl can do, beside her large card: attributes with their bonuses, energy, favourite presents and skills.
// "Staff/StaffValue" is one, 380 x 500. Its screen calls init() first.
#pragma once
#include "staff/cards/skill_icon.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/cells/reward_cells.h"

namespace game {

class StaffAttrCard : public BaseMono {
 public:
  void init() override;
  void setStaffBean(const Ref<StaffBean>& bean);

  // ---- the frame round the skill that is being trained
  void setskillrect(bool shown);  // shown, it begins on a skill that can be raised
  void setskillrectindex(int id);

  void onEvent_AddPower(Node*);

  void onFrame() override { refresh(); }

  Ref<StaffBean> staffBean;
  int selectskillindex = 0;

  Ptr<Label> label_Cook, label_Speed, label_Server;  // "server": charm
  Ptr<UIProgressNormal> progress_Power;
  Ptr<Node> addPower;
  List<Ptr<RectIcon>> likeIcon;
  List<Ptr<SkillIcon>> skillIcon;
  Ptr<Node> skillrect;  // named by the template, if it has one

 private:
  void refresh();
};

}  // namespace game
