// A girl's level, stars, quality, skills and awakening.
#pragma once
#include "api/callback.h"

namespace game {

class ExpBookSelector;
class StaffAdjustProDialog;
class StaffAttrCard;
class StaffTrainAnimation;
class TrainInstance;
struct PomItem;
struct StaffBean;

namespace UIHelp {

TrainInstance* showStaffTrain(const Ref<StaffBean>& bean);
StaffAdjustProDialog* showStaffAdjustProDialog(const Ref<StaffBean>& staffBean);
ExpBookSelector* showExpBookSelector(callbackObj callObj, const List<Ref<PomItem>>& remItems, int maxCount,
                                     const Ref<StaffBean>& sb, int t);
StaffTrainAnimation* showStaffTrainAnimation();

}  // namespace UIHelp

namespace NetSender {

// Makes `num` girls of their pieces. `callObj` gets the new one.
void sendChipSwitchStaff(int staffId, int needComposePiece, int num, callbackObj callObj);

}  // namespace NetSender

// The training screen's page of skills, `Train_0Skill`, as the card of attributes needs it.
namespace SkillTraining {

bool couldUpgrade1(const Ref<StaffBean>& bean);  // her first skill can be raised now
bool couldUpgrade2(const Ref<StaffBean>& bean);
void changeskill(int index);
StaffAttrCard* cardBesideIt();  // none unless the page is shown

}  // namespace SkillTraining

}  // namespace game
