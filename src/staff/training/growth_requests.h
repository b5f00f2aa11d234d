// Requests that only the training screens and scripts send; the others are in api/training.h. Unless stated otherwise,
// callbacks are called only after success.
#pragma once
#include "api/training.h"
#include "defs/reading/cells.h"

namespace game {

struct UserStaffSkill;

namespace NetSender {

// ---- quality, stars, awakening. Materials are removed from the player's records after success
void sendStaffUpgrade_Quality(const Ref<StaffBean>& staffBean, const RewardList& items, callbackInt callInt);
void sendStaffUpgrade_Star(const Ref<StaffBean>& staffBean, const List<Ref<PomItem>>& costItems, callbackInt callInt);
void sendStaffAwake(const Ref<StaffBean>& staffBean, const RewardList& useList, callbackObj callObject);

// ---- free points; these two also call back after a failure
void sendAddStaffProperity(const Ref<StaffBean>& staffBean, int addCook, int addCharm, int addSpeed,
                           callbackInt callInt);
void sendResetStaffProperity(const Ref<StaffBean>& staffBean, callbackInt callInt);

// ---- for scripts: an earlier form of training, which no screen offers
void sendDTAddStaffQuality(const Ref<StaffBean>& bean, const List<Ref<StorageItem>>& items, callbackObj callObj);
void sendDTWakeupStaff(const Ref<StaffBean>& bean, const List<Ref<StorageItem>>& items, callbackObj callObj);
void sendDTTrainStaff(const Ref<StaffBean>& bean, int trainType);

// ---- skills (skill_requests.cpp); "New" stands for the skills for work
void sendStaffSkill_LvUpgrade(const List<Ptr<Train_MaterialItem>>& matList, const Ref<StaffBean>& staffBean,
                              callbackInt callInt);  // for scripts
void sendStaffSkill_LvUpgrade_New(const List<Ptr<Train_MaterialItem>>& matList, const Ref<StaffBean>& staffBean,
                                  int skillid, callbackInt callInt);
void sendStaffSkill_Reset(const Ref<StaffBean>& staffBean, const Ref<UserStaffSkill>& userStaffSkill,
                          const Ref<RewardBean>& item, callbackInt callInt);
// `callObj` gets the random values that the skill has drawn, or a null list after a failure.
void sendStaffSkill_Use(const Ref<StaffBean>& staffBean, const Ref<UserStaffSkill>& userStaffSkill,
                        std::function<void(const List<float>&)> callObj);  // for scripts

}  // namespace NetSender

}  // namespace game
