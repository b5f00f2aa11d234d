// The page that raises a girl's quality. This increases her attributes, her energy and the highest level of her skills.
#pragma once
#include "staff/cards/train_page.h"

namespace game {

struct StaffQualityBean;

class Train_2QualityUp : public TrainPage, public AttributeLines {
 public:
  static bool couldUpgrade(const Ref<StaffBean>& staff);  // whether the player has the materials; ignores coins

  void setStaffBean(const Ref<StaffBean>& staff) override;
  void refreshInfo();

  void onEvent_but_Confirm(Node*);

  void onCreate() override;
  void onFrame() override { refreshInfo(); }

  Ref<StaffQualityBean> qualityDef, nextQualityDef;  // `nextQualityDef` is null at the girl's limit
  Ptr<Label> label_v_power, label_Limit, label_Coins;
  Ptr<Train_MaterialItem> needItem;
  Ptr<Node> obj_Bot;

 private:
  void showNextStep();
  Ref<RewardBean> price() const;
};

}  // namespace game
