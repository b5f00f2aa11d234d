// A slot for material on the pages for levels and stars, e.g. "StaffTrain/Slot".
#pragma once
#include "staff/cards/slot_page.h"

namespace game {

class Train_1StarUp;
class Train_4LevelUp;

class Train_MaterialAddItem : public MaterialSlot {
 public:
  void setLevelUp(Train_4LevelUp* page, int place);
  void setStarUp(Train_1StarUp* page, int place);

  Ptr<Train_4LevelUp> levelUp;  // the slot's page is one of these two; the other is null
  Ptr<Train_1StarUp> starUp;

 private:
  SlotPage& page() const override;
  void openSelector(callbackObj take) override;
};

}  // namespace game
