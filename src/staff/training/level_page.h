// Books and common girls give her experience, stones give her attributes.
#pragma once
#include "staff/cards/slot_page.h"
#include "staff/cards/small_cards.h"

namespace game {

// Its slots keep what they hold when the tab or the girl changes.
class Train_4LevelUp : public SlotPage {
 public:
  void setStaffBean(const Ref<StaffBean>& staff) override;
  void refreshNeedCoins();  // and what she would become
  void sendLevelUp(const List<Ref<PomItem>>& items);

  void onEvent_AutoAdd(Node*);
  void onEvent_Confirm(Node*);

  void onCreate() override;

  Ptr<Label> label_coinsValue;
  Ptr<StaffProperty> staffProperty1;
  int needCoins = 0;
  int totleExp = 0;

 private:
  void slotsChanged() override { refreshNeedCoins(); }
  void showLevelToCome();
};

}  // namespace game
