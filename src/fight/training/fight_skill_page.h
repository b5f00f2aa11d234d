// The page where headbands raise one of a girl's two skills. The skill is chosen on her card.
#pragma once
#include "staff/cards/train_page.h"

namespace game {

class FightStaffTrain1 : public TrainPage {
 public:
  void setStaffBean(const Ref<StaffBean>& staff) override;
  void changeskill(int selectskillindex);
  static bool couldUpgrade(const Ref<StaffBean>& staff) { return false; }  // always false, so its tab is never marked

  void onEvent_Confirm(Node*);

  void onCreate() override;

  int skillid = 1;

  // ---- set by the template
  Ptr<Label> namelabel, jieshaolabel;  // "jieshao": description
  Ptr<Node> nomaxnode, maxnode, obj_Bot;
  Ptr<UIDovPlayer> player;
  List<Ptr<Train_MaterialItem>> train_Mat;

 private:
  std::string describe(int level) const;
  bool canRise() const { return staffBean->getfightskilllv(skillid) < staffBean->getfightskilllvlimit(skillid); }
};

}  // namespace game
