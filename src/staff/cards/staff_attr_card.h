// What a girl can do: her attributes with bonuses, her energy, her favourite presents and her skills. The card stands
// beside her large card, e.g. "Staff/StaffValue", 380 x 500. The screen that contains it must call init() first.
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
  void setskillrect(bool shown);  // when shown, it begins at a skill that can be raised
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
  Ptr<Node> skillrect;  // set by the template; null if it has none

 private:
  void refresh();
};

}  // namespace game
