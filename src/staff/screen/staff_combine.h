// The dialog that combines pieces of a girl into one girl or more.
#pragma once
#include "staff/cards/staff_show.h"
#include "staff/cards/staff_thumb.h"
#include "ui/blocks/buttons/count_stepper.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class StaffCombineInteface : public DialogBehaviour {
 public:
  // `combined` is called only after success.
  void setInfo(const Ref<StaffThumb_Data>& entry, callbackInt combined);
  void refresh();
  void onEvent_Combine(Node*);

  void onCreate() override;
  void closeDilaogEvent() override;

  Ref<StaffThumb_Data> data;  // while the dialog is open, its `bean` is a preview of the girl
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
