// A girl's level, stars, quality, skills and awakening.
#pragma once
#include "api/callback.h"

namespace game {

class ExpBookSelector;
class StaffAdjustProDialog;
class StaffAttrCard;
class StaffTrainAnimation;
class TrainInstance;
class Train_MaterialItem;
struct PomItem;
struct StaffBean;
struct StorageItem;

namespace UIHelp {

TrainInstance* showStaffTrain(const Ref<StaffBean>& bean);
StaffAdjustProDialog* showStaffAdjustProDialog(const Ref<StaffBean>& staffBean);
ExpBookSelector* showExpBookSelector(callbackObj callObj, const List<Ref<PomItem>>& remItems, int maxCount,
                                     const Ref<StaffBean>& girl, int kind);
StaffTrainAnimation* showStaffTrainAnimation();

}  // namespace UIHelp

namespace Training {

// ---- functions of `TrainInstance`, which do nothing while it is closed
void showTabView(int index);  // 0 level, 1 quality, 2 stars, 3 awakening, 4 skills, 5 a new skill
void refresh();               // called after each training: refreshes the page for the girl whom it shows by then

}  // namespace Training

// Training requests that other features send, too. They call back only on success.
namespace NetSender {

inline constexpr int LEVEL_OF_WORK = 0, LEVEL_OF_FIGHTS = 1;
void sendStaffUpgrade_Level(const Ref<StaffBean>& staffBean, int type, const List<Ref<PomItem>>& costItems,
                            callbackInt callInt);
// Makes girls from their pieces.
void sendChipSwitchStaff(int staffId, int needComposePiece, int num, callbackObj callObj);
// Gives the girl a costume or a furnishing from the warehouse, which then belongs to her.
void sendUseStaffItem(const Ref<StaffBean>& staffbean, const Ref<StorageItem>& bean, callbackInt callInt);

void sendStaffSkill_LvUpgrade_Fight(const List<Ptr<Train_MaterialItem>>& matList, const Ref<StaffBean>& staffBean,
                                    int skillindex, callbackInt callInt);
void sendStaffWeapon_LvUpgrade(const List<Ptr<Train_MaterialItem>>& matList, const Ref<StaffBean>& staffBean,
                               int nextlv, callbackInt callInt);
// `locks` has a "1" for each hole that stays as it is, and a "0" for the others.
void sendStaffWeapon_RefreshHole(const Ref<StaffBean>& staffBean, const std::string& locks, callbackInt callInt);

}  // namespace NetSender

// `Train_0Skill`, the page of skills in the training screen, for the card of attributes.
namespace SkillTraining {

bool couldUpgrade1(const Ref<StaffBean>& bean);  // whether the girl's first skill can be raised now
bool couldUpgrade2(const Ref<StaffBean>& bean);
void changeskill(int index);
StaffAttrCard* cardBesideIt();  // the card beside the page of skills; null unless the page is shown

}  // namespace SkillTraining

}  // namespace game
