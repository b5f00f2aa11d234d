// The page where books on fighting raise a girl's fight level.
#pragma once
#include "fight/training/attribute_cards.h"
#include "staff/cards/material_selector.h"
#include "staff/cards/slot_page.h"

namespace game {

// Its slots keep their books when the tab or the girl changes.
class FightStaffTrain0 : public SlotPage {
 public:
  void setStaffBean(const Ref<StaffBean>& staff) override;
  void refreshNeedCoins();  // updates the price and the level that the girl would reach
  void sendLevelUp(const List<Ref<PomItem>>& books);

  void onEvent_AutoAdd(Node*);
  void onEvent_Confirm(Node*);

  void onCreate() override;

  Ptr<Label> label_coinsValue;
  Ptr<FightStaffProperty> staffProperty1;
  int needCoins = 0;
  int totleExp = 0;

 private:
  void slotsChanged() override { refreshNeedCoins(); }
  void showLevelToCome();
  bool isAtLevelLimit() const { return staffBean->getFightLv(false) >= staffBean->getFightLevelLimit(); }
};

class FightTrain_MaterialAddItem : public MaterialSlot {
 public:
  void setLevelUp(FightStaffTrain0* page, int place);
  void refreshInfo() override;
  void setQuality(const Ref<PomItem>& book);

  Ptr<FightStaffTrain0> levelUp;

 private:
  SlotPage& page() const override { return *levelUp; }
  void openSelector(callbackObj take) override;
};

class FightExpBookSelector : public MaterialSelector {
 public:
  static inline Ptr<FightExpBookSelector> instance;
  static FightExpBookSelector* getInstance() { return instance.get(); }

  void initList() override;
  void onCreate() override;
};

}  // namespace game
