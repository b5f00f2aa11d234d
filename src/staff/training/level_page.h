// The page that raises a girl's level. Books and common girls give her experience, stones give her attributes.
#pragma once
#include "staff/cards/slot_page.h"
#include "staff/cards/small_cards.h"

namespace game {

// The slots keep their contents when the tab or the girl changes.
class Train_4LevelUp : public SlotPage {
 public:
  void setStaffBean(const Ref<StaffBean>& staff) override;
  void refreshNeedCoins();  // refreshes the price, and the level that would be reached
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
