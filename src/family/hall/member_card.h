// The card of a member that officers see: the days on which the member has checked in, and buttons to promote, demote
// or expel.
#pragma once
#include "defs/date.h"
#include "family/family_parts.h"
#include "ui/blocks/buttons/pellix_button.h"

namespace game {

class FamilyPlayerInfoDay : public Component {
 public:
  // A day after the end of the month is shown as one of the next.
  void setDay(int day, int monthDays, bool isCheck, int weekIndex);

  Ptr<Label> label_Day;
  Ptr<Sprite> sprite_Check;
};

class FamilyPlayerInfo : public DialogBehaviour {
 public:
  void setPomFamilyMember(const Ref<PomFamilyMember>& shown);
  void refreshInfo();

  void onEvent_Visit(Node*);
  void onEvent_Position(Node*);
  void onEvent_Kick(Node*);
  void onEvent_CheckInfo(Node*);

  void onCreate() override;
  void onFrame() override;

  Ref<PomFamilyMember> member;
  Ptr<HeadIcon> headIcon;
  Ptr<Label> label_Lv, label_Name, label_todayVisit, label_follow, label_Fans;
  Ptr<Node> obj_Sex_Boy, obj_Sex_Girl;
  Ptr<Node> obj_roleType_Founder, obj_roleType_Admin, obj_roleType_Member;
  Ptr<Label> label_Active, label_Month, label_JoinTime;
  Ptr<Node> obj_Days, obj_ItemDay;
  Ptr<PellixButton> but_Position, but_Kick;
  Date date;  // today

 private:
  void addCalendar();
  void showPost();
};

}  // namespace game
