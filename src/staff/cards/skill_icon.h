// A girl's skill as an icon with its level, and the bubble that explains it while the player holds the icon down.
#pragma once
#include "anim/ui_dov_player.h"
#include "engine/text/label.h"
#include "model/girls/staff_bean.h"
#include "ui/blocks/dialogs/hint_bubble.h"
#include "ui/blocks/scene/base_mono.h"

namespace game {

// The icon, e.g. "Staff/SkillIcon".
class SkillIcon : public BaseMono {
 public:
  void init() override;
  void setRewardBean(const Ref<PomStaffSkill>& skill, const Ref<StaffBean>& girl);  // a skill for work
  void setRewardBean(const Ref<UserStaffSkill>& skill);                             // a skill of the old kind

  void onEvent_player_Press(Node* obj, bool state);
  void onEvent_player_Click(Node* obj);  // on the training page for skills, selects this skill

  Ptr<Sprite> bgSprite;
  Ptr<UIDovPlayer> iconPlayer;
  Ptr<Label> label_Lv;
  Ref<PomStaffSkill> beannew;
  Ref<StaffBean> staffBean;
  Ref<UserStaffSkill> bean;

 private:
  void showSkill(int level, const std::string& file, int action, float shareOfFrame);
};

class SkillPushShow : public HintBubble {
 public:
  static inline Ptr<SkillPushShow> instance;
  static SkillPushShow* getInstance() { return instance.get(); }

  // ---- contents of the bubble; `obj` is the icon at which it points
  void setShowBean(const Ref<PomStaffSkill>& bean, const Ref<StaffBean>& staffBean, Node* obj);
  void setShowFightBean(const Ref<StaffBean>& bean, int index, Node* obj);
  void setShowBean_oldskill(const Ref<UserStaffSkill>& bean, Node* obj);  // for scripts

  using DialogBehaviour::closeDialog;
  static void closeDialog();  // called when the finger leaves the icon
  static void forget();       // closes the bubble, because its text may be out of date

  void onCreate() override;

  Ptr<Label> label_lv;

 private:
  void showBeside(Node* obj, const std::string& file, int action);
};

}  // namespace game
