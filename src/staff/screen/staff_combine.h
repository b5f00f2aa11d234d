// Makes one girl or more of her pieces.
#pragma once
#include "staff/cards/staff_show.h"
#include "staff/cards/staff_thumb.h"
#include "ui/blocks/buttons/count_stepper.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class StaffCombineInteface : public DialogBehaviour {
 public:
  void setInfo(const Ref<StaffThumb_Data>& entry, callbackInt combined);  // it hears only of a success
  void refresh();
  void onEvent_Combine(Node*);

  void onCreate() override;
  void closeDilaogEvent() override;

  Ref<StaffThumb_Data> data;  // its `bean` is the girl to be, while this is open
  callbackInt callInt;
  int needPicec = 0;  // pieces for one girl
  int selectCount = 1, maxselecttCount = 1;

 private:
  int piecesHeld() const { return data->pieceBean->getSum(); }

  Ptr<StaffShow> card_;
  Ptr<Label> need_, pieces_;
  Ptr<UIDovPlayer> icon_;
  Ptr<CountStepper> stepper_;
  Ptr<PellixButton> combine_;
};

}  // namespace game
