// The dialog in which a girl offers the player a commission. Only accepting or refusing closes it.
#pragma once
#include "engine/text/label.h"
#include "model/beans/tasks/goals.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class StaffEntrustDialog : public DialogBehaviour {
 public:
  void setEstustBean(const Ref<PomTaskStaff>& commission);
  void onEvent_Accept(Node*);
  void onEvent_Refuse(Node*);

  void onCreate() override;

  Ref<PomTaskStaff> taskStaff;

 private:
  Ptr<Label> content_, favour_;
  Ptr<GridAdapter> rewards_;
};

}  // namespace game
