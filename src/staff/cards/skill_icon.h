// A girl's skill as a picture with its level, and the bubble that explains it while a finger rests there.
#pragma once
#include "anim/ui_dov_player.h"
#include "engine/text/label.h"
#include "model/girls/staff_bean.h"
#include "ui/blocks/dialogs/hint_bubble.h"
#include "ui/blocks/scene/base_mono.h"

namespace game {

// "Staff/SkillIcon" is one.
class SkillIcon : public BaseMono {
 public:
  void init() override;
  void setRewardBean(const Ref<PomStaffSkill>& skill, const Ref<StaffBean>& girl);  // a skill for work
  void setRewardBean(const Ref<UserStaffSkill>& skill);                             // one of the first kind

  void onEvent_player_Press(Node* obj, bool state);
  void onEvent_player_Click(Node* obj);  // beside the training of skills it chooses this one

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

  // ---- what it explains; `obj` is the icon that it points at
  void setShowBean(const Ref<PomStaffSkill>& bean, const Ref<StaffBean>& staffBean, Node* obj);
  void setShowFightBean(const Ref<StaffBean>& bean, int index, Node* obj);
  void setShowBean_oldskill(const Ref<UserStaffSkill>& bean, Node* obj);  // for scripts

  using DialogBehaviour::closeDialog;
  static void closeDialog();  // the finger has left the icon
  static void forget();       // what it says may have changed

  void onCreate() override;

  Ptr<Label> label_lv;

 private:
  void showBeside(Node* obj, const std::string& file, int action);
};

}  // namespace game
