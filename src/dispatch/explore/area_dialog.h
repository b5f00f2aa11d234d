// The dialog of one area. The player picks a team and sends it out. Later the dialog shows the time left, and the
// player can speed up the run or collect its rewards.
#pragma once
#include "dispatch/explore/area_rewards.h"
#include "dispatch/explore/areas.h"
#include "staff/cards/staff_thumb.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

// A slot without a girl: open or locked.
class PublicityReadyStaffItem : public Component {
 public:
  void showOpen(const std::string& caption, int leastCharm);
  void showLocked(int opensAtLevel);

  void onCreate() override;

  Ptr<Sprite> sprite_BG;
  Ptr<Label> label_BT, label_LimitCharm;
  Ptr<Node> obj_Add, obj_Lock;

 private:
  void show(bool isOpen, const std::string& caption);
};

class PublicityReadyInteface : public DialogBehaviour {
 public:
  static inline Ptr<PublicityReadyInteface> instance;
  static PublicityReadyInteface* getInstance() { return instance.get(); }

  void setExploreData(const Ref<ExploreSequence>& run, const Ref<ExploreBean>& area);
  Array<Ref<StaffBean>> getExploreStaffs() const { return exploreStaff; }
  void clearData();  // empties the slots

  // ---- buttons
  void onEvent_Slot(Node* obj);
  void onEvent_Go(Node*);
  void onEvent_FinishNow(Node*);
  void onEvent_Collect(Node*);
  void onEvent_Close(Node* obj);

  void onCreate() override;
  void onFrame() override;

  Ref<ExploreBean> def;
  Ref<ExploreSequence> esBean;  // the area's run; null if there is none
  Array<Ref<StaffBean>> exploreStaff = Array<Ref<StaffBean>>(ExploreRules::slots);

  Ptr<Label> label_ZoneName, label_ZoneLv, label_Time, label_PublicityTime, label_rewardTitle;
  Ptr<UIProgressBuff> progress_exp;
  Ptr<Node> obj_MaxLv;
  Ptr<PublicityRewardItem_SP> reward_Sp;
  List<Ptr<PublicityRewardItem>> reward_normal;
  List<Ptr<PublicityRewardItem_Procent>> reward_procent;
  List<Ptr<PublicityReadyStaffItem>> addStaffButList;
  Ptr<Node> staffHead;
  List<Ptr<StaffThumb>> staffThumb;
  Ptr<PellixButtonCurrency> but_Go, but_Im;
  Ptr<PellixButton> but_Finish;

 private:
  void addSlots();
  void addButtons();
  bool hasBegun() const { return esBean && esBean->startTime > 0; }
  void takeTeamOfRun();
  void showSlots();
  void showSlot(int slot);
  void previewExp();
  void showLevel();
  StaffList team() const;
  bool refusesChanges() const;
  StaffList candidatesFor(int slot) const;
  void pickFor(int slot);
  void send(const Ref<ExploreSequence>& run);
  void removeDepartedGirl();
  void showStoredRun();
  int priceOfHurrying() const;
};

}  // namespace game
