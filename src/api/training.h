// A girl's level, stars, quality, skills and awakening.
#pragma once
#include "api/callback.h"

namespace game {

class ExpBookSelector;
class StaffAdjustProDialog;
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

}  // namespace game
