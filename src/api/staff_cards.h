// A girl's card, the picker of girls and the dialog for energy, which many features use.
#pragma once
#include "api/callback.h"

namespace game {

class Node;
class PowerDialogInteface;
class SkillPushShow;
class StaffListGiven;
struct PomStaffSkill;
struct StaffBean;

enum GIVEN_TYPE { GIVEN_SOLO, GIVEN_MULT };  // how many girls are picked

// What a card shows beside the girl.
enum SHOW_TYPE {
  SHOW_TYPE_NONE,
  SHOW_TYPE_JOB,
  SHOW_TYPE_POWER,
  SHOW_TYPE_HEART,
  SHOW_TYPE_CHARM,
  SHOW_TYPE_SPEED,
  SHOW_TYPE_Cook,
  SHOW_TYPE_FightAndTeam,
  SHOW_TYPE_Fight,
  SHOW_TYPE_FightAndName
};

namespace UIHelp {

StaffListGiven* showStaffListGiven(const List<Ref<StaffBean>>& staffList, int needPower, GIVEN_TYPE givenType,
                                   SHOW_TYPE showType, callbackObj callObj);
PowerDialogInteface* showPowerDialog(const Ref<StaffBean>& bean, callbackInt callInt);
SkillPushShow* showSkillPushShow(const Ref<PomStaffSkill>& bean, const Ref<StaffBean>& staffBean, Node* obj);
SkillPushShow* showFightSkillPushShow(const Ref<StaffBean>& bean, int index, Node* obj);

}  // namespace UIHelp

namespace StaffCards {

void closePicker();  // closes the picker of girls, if it is open

}  // namespace StaffCards

}  // namespace game
