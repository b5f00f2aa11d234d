// A higher quality gives her attributes and energy, and lets her skills rise further.
#pragma once
#include "staff/cards/train_page.h"

namespace game {

struct StaffQualityBean;

class Train_2QualityUp : public TrainPage, public AttributeLines {
 public:
  static bool couldUpgrade(const Ref<StaffBean>& staff);  // he has the materials, whatever his coins

  void setStaffBean(const Ref<StaffBean>& staff) override;
  void refreshInfo();

  void onEvent_but_Confirm(Node*);

  void onCreate() override;
  void onFrame() override { refreshInfo(); }

  Ref<StaffQualityBean> qualityDef, nextQualityDef;  // no next one at her limit
  Ptr<Label> label_v_power, label_Limit, label_Coins;
  Ptr<Train_MaterialItem> needItem;
  Ptr<Node> obj_Bot;

 private:
  void showNextStep();
  Ref<RewardBean> price() const;
};

}  // namespace game
