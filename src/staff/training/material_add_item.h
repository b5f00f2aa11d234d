// A slot of the pages for level and stars. "StaffTrain/Slot" is one.
#pragma once
#include "staff/cards/slot_page.h"

namespace game {

class Train_1StarUp;
class Train_4LevelUp;

class Train_MaterialAddItem : public MaterialSlot {
 public:
  void setLevelUp(Train_4LevelUp* page, int place);
  void setStarUp(Train_1StarUp* page, int place);

  Ptr<Train_4LevelUp> levelUp;  // one of these two
  Ptr<Train_1StarUp> starUp;

 private:
  SlotPage& page() const override;
  void openSelector(callbackObj take) override;
};

}  // namespace game
